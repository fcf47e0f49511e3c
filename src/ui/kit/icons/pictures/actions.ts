// Written by `npm run icons` from ../drawings/actions.ts; changes belong there.
export const addM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 11H11V5H13V11H19V13H13V19H11V13H5Z" fill="currentColor"/>
</svg>
`;
export const addS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 7H7V2H9V7H14V9H9V14H7V9H2Z" fill="currentColor"/>
</svg>
`;
export const Checkmark = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10 17.314L5.293 12.607L6.707 11.193L10 14.486L17.293 7.193L18.707 8.607Z" fill="currentColor"/>
</svg>
`;
export const checkS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.5 12.814L2.293 8.607L3.707 7.193L6.5 9.986L12.293 4.193L13.707 5.607Z" fill="currentColor"/>
</svg>
`;
export const closeCircleS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15 8C15 11.866 11.866 15 8 15C4.134 15 1 11.866 1 8C1 4.134 4.134 1 8 1C11.866 1 15 4.134 15 8ZM8 6.586L5.879 4.464L4.464 5.879L6.586 8L4.464 10.121L5.879 11.536L8 9.414L10.121 11.536L11.536 10.121L9.414 8L11.536 5.879L10.121 4.464Z" fill="currentColor"/>
</svg>
`;
export const closeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.05 5.636L12 10.586L16.95 5.636L18.364 7.05L13.414 12L18.364 16.95L16.95 18.364L12 13.414L7.05 18.364L5.636 16.95L10.586 12L5.636 7.05Z" fill="currentColor"/>
</svg>
`;
export const closeS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.111 2.697L8 6.586L11.889 2.697L13.303 4.111L9.414 8L13.303 11.889L11.889 13.303L8 9.414L4.111 13.303L2.697 11.889L6.586 8L2.697 4.111Z" fill="currentColor"/>
</svg>
`;
export const copyM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 8C4 7.448 4.448 7 5 7H8V3C8 2.448 8.448 2 9 2H19C19.552 2 20 2.448 20 3V16C20 16.552 19.552 17 19 17H16V21C16 21.552 15.552 22 15 22H5C4.448 22 4 21.552 4 21ZM10 7H15C15.552 7 16 7.448 16 8V15H18V4H10ZM6 9V20H14V9Z" fill="currentColor"/>
</svg>
`;
export const copyS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 6C2 5.448 2.448 5 3 5H5V2C5 1.448 5.448 1 6 1H13C13.552 1 14 1.448 14 2V10C14 10.552 13.552 11 13 11H11V14C11 14.552 10.552 15 10 15H3C2.448 15 2 14.552 2 14ZM7 5H10C10.552 5 11 5.448 11 6V9H12V3H7ZM4 7V13H9V7Z" fill="currentColor"/>
</svg>
`;
export const deleteM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M9 4V6H15V4ZM17 2V6H22V8H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V8H2V6H7V2ZM18 8H6V20H18ZM9 11H11V17H9ZM13 11H15V17H13Z" fill="currentColor"/>
</svg>
`;
export const deleteS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 1H11V3H5ZM1 4H15V6H13V14C13 14.552 12.552 15 12 15H4C3.448 15 3 14.552 3 14V6H1ZM11 6H5V13H11ZM6 8H7V11H6ZM9 8H10V11H9Z" fill="currentColor"/>
</svg>
`;
export const downloadM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 12.172V2H13V12.172L16.586 8.586L18 10L12 16L6 10L7.414 8.586ZM2 21V15H4V19H20V15H22V21Z" fill="currentColor"/>
</svg>
`;
export const downloadS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 7.172V1H9V7.172L11.586 4.586L13 6L8 11L3 6L4.414 4.586ZM1 15V11H3V13H13V11H15V15Z" fill="currentColor"/>
</svg>
`;
export const editS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 15V10L9.293 1.707C9.683 1.317 10.317 1.317 10.707 1.707L14.293 5.293C14.683 5.683 14.683 6.317 14.293 6.707L6 15ZM3 10.828V13H5.172L10.879 7.293L8.707 5.121Z" fill="currentColor"/>
</svg>
`;
export const focusM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M19.937 13C19.481 16.625 16.625 19.481 13 19.937V23H11V19.937C7.375 19.481 4.519 16.625 4.063 13H1V11H4.063C4.519 7.375 7.375 4.519 11 4.063V1H13V4.063C16.625 4.519 19.481 7.375 19.937 11H23V13ZM13 17.916C15.518 17.49 17.49 15.518 17.916 13H17V11H17.916C17.49 8.482 15.518 6.51 13 6.084V7H11V6.084C8.482 6.51 6.51 8.482 6.084 11H7V13H6.084C6.51 15.518 8.482 17.49 11 17.916V17H13ZM14 12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12C10 10.895 10.895 10 12 10C13.105 10 14 10.895 14 12Z" fill="currentColor"/>
</svg>
`;
export const fullscreenExitM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 7V3H9V9H3V7ZM17 7H21V9H15V3H17ZM17 17V21H15V15H21V17ZM7 17H3V15H9V21H7Z" fill="currentColor"/>
</svg>
`;
export const fullscreenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 5V9H3V3H9V5ZM19 5H15V3H21V9H19ZM19 19V15H21V21H15V19ZM5 19H9V21H3V15H5Z" fill="currentColor"/>
</svg>
`;
export const mailSupportM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V10H20V7.456L16.477 10H13.061L19.984 5H4.016L12 10.766L13 10.044V12.511L12 13.234L4 7.456V18H13V20H3C2.448 20 2 19.552 2 19ZM19 17.828V19H17V16H18C18.552 16 19 15.552 19 15C19 14.448 18.552 14 18 14C17.448 14 17 14.448 17 15H15C15 13.474 16.145 12.192 17.661 12.019C19.177 11.847 20.581 12.839 20.923 14.326C21.266 15.813 20.438 17.32 19 17.828ZM17 20.5H19V22.5H17Z" fill="currentColor"/>
</svg>
`;
export const powerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.838 5.628L7.985 7.266C5.482 9.018 4.405 12.191 5.324 15.105C6.243 18.019 8.945 20 12 20C15.055 20 17.757 18.019 18.676 15.105C19.595 12.191 18.518 9.018 16.015 7.266L17.162 5.628C20.38 7.881 21.765 11.96 20.583 15.706C19.402 19.453 15.928 22 12 22C8.072 22 4.598 19.453 3.417 15.706C2.235 11.96 3.62 7.881 6.838 5.628ZM11 2H13V12H11Z" fill="currentColor"/>
</svg>
`;
export const refreshM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M20.457 15.078C19.309 18.232 16.502 20.485 13.175 20.923C9.847 21.361 6.553 19.911 4.628 17.162L2.58 18.596L2.937 13.005L8.314 14.581L6.266 16.015C7.763 18.153 10.326 19.281 12.914 18.94C15.502 18.599 17.685 16.847 18.578 14.394ZM3.543 8.922C4.691 5.768 7.498 3.515 10.825 3.077C14.153 2.639 17.447 4.089 19.372 6.838L21.42 5.404L21.063 10.995L15.686 9.419L17.734 7.985C16.237 5.847 13.674 4.719 11.086 5.06C8.498 5.401 6.315 7.153 5.422 9.606Z" fill="currentColor"/>
</svg>
`;
export const refreshS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14.578 10.394C13.685 12.847 11.502 14.599 8.914 14.94C6.326 15.281 3.763 14.153 2.266 12.015L0.628 13.162L0.934 8.37L5.543 9.721L3.904 10.868C4.974 12.395 6.804 13.201 8.653 12.957C10.501 12.714 12.061 11.462 12.698 9.71ZM1.422 5.606C2.315 3.153 4.498 1.401 7.086 1.06C9.674 0.719 12.237 1.847 13.734 3.985L15.372 2.838L15.066 7.63L10.457 6.279L12.096 5.132C11.026 3.605 9.196 2.799 7.347 3.043C5.499 3.286 3.939 4.538 3.302 6.29Z" fill="currentColor"/>
</svg>
`;
export const saveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H16L21 8V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20ZM15.172 5H5V19H7V13H17V19H19V8.828ZM9 19H15V15H9ZM7 7H14V9H7Z" fill="currentColor"/>
</svg>
`;
export const saveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H11L15 5V14C15 14.552 14.552 15 14 15H2C1.448 15 1 14.552 1 14ZM10.172 3H3V13H4V8H12V13H13V5.828ZM6 13H10V10H6ZM5 4H9V6H5Z" fill="currentColor"/>
</svg>
`;
export const searchS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.89 10.476L14.907 13.493L13.493 14.907L10.476 11.89C7.934 13.698 4.431 13.255 2.417 10.873C0.404 8.491 0.552 4.963 2.757 2.757C4.963 0.552 8.491 0.404 10.873 2.417C13.255 4.431 13.698 7.934 11.89 10.476ZM7 11C9.209 11 11 9.209 11 7C11 4.791 9.209 3 7 3C4.791 3 3 4.791 3 7C3 9.209 4.791 11 7 11Z" fill="currentColor"/>
</svg>
`;
export const Subtract = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 11H19V13H5Z" fill="currentColor"/>
</svg>
`;

export const actions = {
  'add-m': addM,
  'add-s': addS,
  'check-m': Checkmark,
  'check-s': checkS,
  'close-circle-s': closeCircleS,
  'close-m': closeM,
  'close-s': closeS,
  'copy-m': copyM,
  'copy-s': copyS,
  'delete-m': deleteM,
  'delete-s': deleteS,
  'download-m': downloadM,
  'download-s': downloadS,
  'edit-s': editS,
  'focus-m': focusM,
  'fullscreen-exit-m': fullscreenExitM,
  'fullscreen-m': fullscreenM,
  'mail-support-m': mailSupportM,
  'power-m': powerM,
  'refresh-m': refreshM,
  'refresh-s': refreshS,
  'save-m': saveM,
  'save-s': saveS,
  'search-s': searchS,
  'subtract-m': Subtract,
};
