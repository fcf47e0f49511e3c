// Written by `npm run icons` from ../drawings/system.ts; changes belong there.
export const homeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 2L21 9.5V20C21 20.552 20.552 21 20 21H14V14H10V21H4C3.448 21 3 20.552 3 20V9.5Z" fill="currentColor"/>
</svg>
`;
export const homeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12 2L21 9.5V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20V9.5ZM19 10.437L12 4.603L5 10.437V19H8V12H16V19H19ZM10 19H14V14H10Z" fill="currentColor"/>
</svg>
`;
export const layoutColumnS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V14C15 14.552 14.552 15 14 15H2C1.448 15 1 14.552 1 14ZM7 3H3V13H7ZM13 3H9V13H13Z" fill="currentColor"/>
</svg>
`;
export const layoutRowS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V14C15 14.552 14.552 15 14 15H2C1.448 15 1 14.552 1 14ZM13 3H3V7H13ZM13 13V9H3V13Z" fill="currentColor"/>
</svg>
`;
export const settingsM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M9.744 5.057L9.859 1.925H14.141L14.256 5.057L16.885 6.575L19.654 5.108L21.796 8.817L19.14 10.482V13.518L21.796 15.183L19.654 18.892L16.885 17.425L14.256 18.943L14.141 22.075H9.859L9.744 18.943L7.115 17.425L4.346 18.892L2.204 15.183L4.86 13.518V10.482L2.204 8.817L4.346 5.108L7.115 6.575ZM12 17.2C14.872 17.2 17.2 14.872 17.2 12C17.2 9.128 14.872 6.8 12 6.8C9.128 6.8 6.8 9.128 6.8 12C6.8 14.872 9.128 17.2 12 17.2ZM14 12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12C10 10.895 10.895 10 12 10C13.105 10 14 10.895 14 12Z" fill="currentColor"/>
</svg>
`;
export const timeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 17.523 17.523 22 12 22C6.477 22 2 17.523 2 12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12ZM12 20C16.418 20 20 16.418 20 12C20 7.582 16.418 4 12 4C7.582 4 4 7.582 4 12C4 16.418 7.582 20 12 20ZM11 13V6H13V11H17V13Z" fill="currentColor"/>
</svg>
`;

export const system = {
  'home-active-m': homeActiveM,
  'home-m': homeM,
  'layout-column-s': layoutColumnS,
  'layout-row-s': layoutRowS,
  'settings-m': settingsM,
  'time-m': timeM,
};
