// Written by `npm run icons` from ../drawings/media.ts; changes belong there.
export const equalizerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.172 5H1V3H3.172C3.659 1.622 5.067 0.796 6.507 1.043C7.947 1.29 9 2.539 9 4C9 5.461 7.947 6.71 6.507 6.957C5.067 7.204 3.659 6.378 3.172 5ZM6 5C6.552 5 7 4.552 7 4C7 3.448 6.552 3 6 3C5.448 3 5 3.448 5 4C5 4.552 5.448 5 6 5ZM10 3H15V5H10ZM12.828 11H15V13H12.828C12.341 14.378 10.933 15.204 9.493 14.957C8.053 14.71 7 13.461 7 12C7 10.539 8.053 9.29 9.493 9.043C10.933 8.796 12.341 9.622 12.828 11ZM10 11C9.448 11 9 11.448 9 12C9 12.552 9.448 13 10 13C10.552 13 11 12.552 11 12C11 11.448 10.552 11 10 11ZM6 13H1V11H6Z" fill="currentColor"/>
</svg>
`;
export const playM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 4.232C5 3.875 5.191 3.545 5.5 3.366C5.809 3.187 6.191 3.187 6.5 3.366L19.954 11.134C20.264 11.313 20.454 11.643 20.454 12C20.454 12.357 20.264 12.687 19.954 12.866L6.5 20.634C6.191 20.813 5.809 20.813 5.5 20.634C5.191 20.455 5 20.125 5 19.768ZM17.454 12L7 5.964V18.036Z" fill="currentColor"/>
</svg>
`;
export const playS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 3.232C3 2.875 3.191 2.545 3.5 2.366C3.809 2.187 4.191 2.187 4.5 2.366L12.758 7.134C13.068 7.313 13.258 7.643 13.258 8C13.258 8.357 13.068 8.687 12.758 8.866L4.5 13.634C4.191 13.813 3.809 13.813 3.5 13.634C3.191 13.455 3 13.125 3 12.768ZM10.258 8L5 4.964V11.036Z" fill="currentColor"/>
</svg>
`;
export const repeatS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 5H5V7.5L1 4L5 0.5V3H14V8H12ZM4 11H11V8.5L15 12L11 15.5V13H2V8H4Z" fill="currentColor"/>
</svg>
`;
export const skipBackS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12.5 2.366C12.809 2.187 13.191 2.187 13.5 2.366C13.809 2.545 14 2.875 14 3.232V12.768C14 13.125 13.809 13.455 13.5 13.634C13.191 13.813 12.809 13.813 12.5 13.634L4.242 8.866C4.151 8.814 4.07 8.748 4 8.671V14H2V2H4V7.329C4.07 7.252 4.151 7.186 4.242 7.134ZM12 4.964L6.742 8L12 11.036Z" fill="currentColor"/>
</svg>
`;
export const skipForwardS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3.232C2 2.875 2.191 2.545 2.5 2.366C2.809 2.187 3.191 2.187 3.5 2.366L11.758 7.134C11.849 7.186 11.93 7.252 12 7.329V2H14V14H12V8.671C11.93 8.748 11.849 8.814 11.758 8.866L3.5 13.634C3.191 13.813 2.809 13.813 2.5 13.634C2.191 13.455 2 13.125 2 12.768ZM9.258 8L4 4.964V11.036Z" fill="currentColor"/>
</svg>
`;
export const stopS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H13C13.552 2 14 2.448 14 3V13C14 13.552 13.552 14 13 14H3C2.448 14 2 13.552 2 13ZM12 4H4V12H12Z" fill="currentColor"/>
</svg>
`;
export const volumeMuteS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 5H3.5L8 1V15L3.5 11H1ZM4.26 7H3V9H4.26L6 10.546V5.454ZM10.362 4.747L12.2 6.586L14.038 4.747L15.453 6.162L13.614 8L15.453 9.838L14.038 11.253L12.2 9.414L10.362 11.253L8.947 9.838L10.786 8L8.947 6.162Z" fill="currentColor"/>
</svg>
`;
export const volumeUpActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 8H5L11 3V21L5 16H1ZM14.857 16.596L13.571 15.064C14.477 14.304 15 13.182 15 12C15 10.818 14.477 9.696 13.571 8.936L14.857 7.404C16.215 8.544 17 10.226 17 12C17 13.774 16.215 15.456 14.857 16.596ZM16.464 5.489L17.749 3.957C20.127 5.952 21.5 8.896 21.5 12C21.5 15.104 20.127 18.048 17.749 20.043L16.464 18.511C18.388 16.896 19.5 14.513 19.5 12C19.5 9.487 18.388 7.104 16.464 5.489Z" fill="currentColor"/>
</svg>
`;
export const volumeUpM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 8H5L11 3V21L5 16H1ZM3 10V14H5.724L9 16.73V7.27L5.724 10ZM14.857 16.596L13.571 15.064C14.477 14.304 15 13.182 15 12C15 10.818 14.477 9.696 13.571 8.936L14.857 7.404C16.215 8.544 17 10.226 17 12C17 13.774 16.215 15.456 14.857 16.596ZM16.464 5.489L17.749 3.957C20.127 5.952 21.5 8.896 21.5 12C21.5 15.104 20.127 18.048 17.749 20.043L16.464 18.511C18.388 16.896 19.5 14.513 19.5 12C19.5 9.487 18.388 7.104 16.464 5.489Z" fill="currentColor"/>
</svg>
`;
export const volumeUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 5H3.5L8 1V15L3.5 11H1ZM3 7V9H4.26L6 10.546V5.454L4.26 7ZM10.571 11.064L9.286 9.532C9.738 9.152 10 8.591 10 8C10 7.409 9.738 6.848 9.286 6.468L10.571 4.936C11.477 5.696 12 6.818 12 8C12 9.182 11.477 10.304 10.571 11.064ZM11.535 3.787L12.821 2.255C14.519 3.68 15.5 5.783 15.5 8C15.5 10.217 14.519 12.32 12.821 13.745L11.535 12.213C12.781 11.168 13.5 9.626 13.5 8C13.5 6.374 12.781 4.832 11.535 3.787Z" fill="currentColor"/>
</svg>
`;

export const media = {
  'equalizer-s': equalizerS,
  'play-m': playM,
  'play-s': playS,
  'repeat-s': repeatS,
  'skip-back-s': skipBackS,
  'skip-forward-s': skipForwardS,
  'stop-s': stopS,
  'volume-mute-s': volumeMuteS,
  'volume-up-active-m': volumeUpActiveM,
  'volume-up-m': volumeUpM,
  'volume-up-s': volumeUpS,
};
