// Written by `npm run icons` from ../drawings/marking.ts; changes belong there.
export const bookmarkActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 3C5 2.448 5.448 2 6 2H18C18.552 2 19 2.448 19 3V22L12 17L5 22Z" fill="currentColor"/>
</svg>
`;
export const bookmarkM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 3C5 2.448 5.448 2 6 2H18C18.552 2 19 2.448 19 3V22L12 17L5 22ZM17 4H7V18.114L12 14.542L17 18.114Z" fill="currentColor"/>
</svg>
`;
export const bookmarkActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 2C3 1.448 3.448 1 4 1H12C12.552 1 13 1.448 13 2V15L8 11.5L3 15Z" fill="currentColor"/>
</svg>
`;
export const bookmarkS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 2C3 1.448 3.448 1 4 1H12C12.552 1 13 1.448 13 2V15L8 11.5L3 15ZM11 3H5V11.159L8 9.059L11 11.159Z" fill="currentColor"/>
</svg>
`;
export const compareActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 5C2 4.448 2.448 4 3 4H9V20H3C2.448 20 2 19.552 2 19ZM15 4H21C21.552 4 22 4.448 22 5V19C22 19.552 21.552 20 21 20H15ZM11 1H13V23H11Z" fill="currentColor"/>
</svg>
`;
export const compareM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 5C2 4.448 2.448 4 3 4H11V1H13V4H21C21.552 4 22 4.448 22 5V19C22 19.552 21.552 20 21 20H13V23H11V20H3C2.448 20 2 19.552 2 19ZM11 6H4V18H11ZM20 6H13V18H20Z" fill="currentColor"/>
</svg>
`;
export const filterActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V6L15 13.5V18.5L9 21.5V13.5L2 6Z" fill="currentColor"/>
</svg>
`;
export const filterM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V6L15 13.5V18.5L9 21.5V13.5L2 6ZM20 5H4V5.212L11 12.712V18.264L13 17.264V12.712L20 5.212Z" fill="currentColor"/>
</svg>
`;
export const filterActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V4.5L10.5 9.5V13L5.5 15V9.5L1 4.5Z" fill="currentColor"/>
</svg>
`;
export const filterS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V4.5L10.5 9.5V13L5.5 15V9.5L1 4.5ZM3 4H3.241L7.5 8.733V12.046L8.5 11.646V8.733L12.759 4H3.241L3 3.733ZM12.759 4H13V3.733Z" fill="currentColor"/>
</svg>
`;
export const flagActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6 3H21L17 9L21 15H6V22H4V2H6Z" fill="currentColor"/>
</svg>
`;
export const flagM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6 3H21L17 9L21 15H6V22H4V2H6ZM17.263 5H6V13H17.263L14.596 9Z" fill="currentColor"/>
</svg>
`;
export const flagActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 1H15L12 5.5L15 10H4V16H2V0H4Z" fill="currentColor"/>
</svg>
`;
export const flagS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 1H15L12 5.5L15 10H4V16H2V0H4ZM11.263 3H4V8H11.263L9.596 5.5Z" fill="currentColor"/>
</svg>
`;
export const lockActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 11C4 10.448 4.448 10 5 10H7V7C7 4.239 9.239 2 12 2C14.761 2 17 4.239 17 7V10H19C19.552 10 20 10.448 20 11V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM9 10H15V7C15 5.343 13.657 4 12 4C10.343 4 9 5.343 9 7ZM13 14H11V18H13Z" fill="currentColor"/>
</svg>
`;
export const lockM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 11C4 10.448 4.448 10 5 10H7V7C7 4.239 9.239 2 12 2C14.761 2 17 4.239 17 7V10H19C19.552 10 20 10.448 20 11V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM9 10H15V7C15 5.343 13.657 4 12 4C10.343 4 9 5.343 9 7ZM6 12V20H18V12ZM11 14H13V18H11Z" fill="currentColor"/>
</svg>
`;
export const lockActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 8C2 7.448 2.448 7 3 7H4V5C4 2.791 5.791 1 8 1C10.209 1 12 2.791 12 5V7H13C13.552 7 14 7.448 14 8V14C14 14.552 13.552 15 13 15H3C2.448 15 2 14.552 2 14ZM6 7H10V5C10 3.895 9.105 3 8 3C6.895 3 6 3.895 6 5ZM9 10H7V12H9Z" fill="currentColor"/>
</svg>
`;
export const lockS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 8C2 7.448 2.448 7 3 7H4V5C4 2.791 5.791 1 8 1C10.209 1 12 2.791 12 5V7H13C13.552 7 14 7.448 14 8V14C14 14.552 13.552 15 13 15H3C2.448 15 2 14.552 2 14ZM6 7H10V5C10 3.895 9.105 3 8 3C6.895 3 6 3.895 6 5ZM4 9V13H12V9ZM7 10H9V12H7Z" fill="currentColor"/>
</svg>
`;
export const pinActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16.243 0.686L23.314 7.757L21.192 9.879L19.071 9.172L16.243 12V17.657L14.121 19.778L9.879 15.536L4.575 20.839L3.161 19.425L8.464 14.121L4.222 9.879L6.343 7.757H12L14.828 4.929L14.121 2.808Z" fill="currentColor"/>
</svg>
`;
export const pinM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M16.243 0.686L23.314 7.757L21.192 9.879L19.071 9.172L16.243 12V17.657L14.121 19.778L9.879 15.536L4.575 20.839L3.161 19.425L8.464 14.121L4.222 9.879L6.343 7.757H12L14.828 4.929L14.121 2.808ZM16.243 3.515L16.576 3.849L17.117 5.469L12.828 9.757H7.172L7.05 9.879L14.121 16.95L14.243 16.828V11.172L18.531 6.883L20.151 7.424L16.576 3.849L16.41 3.348ZM20.151 7.424L20.485 7.757L20.652 7.59Z" fill="currentColor"/>
</svg>
`;
export const pinActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.546 0.222L15.778 5.454L14.364 7.293H12.95L11.536 8.707L11.889 11.889L9.768 14.01L6.586 10.828L3.168 14.246L1.754 12.832L5.172 9.414L1.99 6.232L4.111 4.111L7.293 4.464L8.707 3.05V1.636Z" fill="currentColor"/>
</svg>
`;
export const pinS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M10.546 0.222L15.778 5.454L14.364 7.293H12.95L11.536 8.707L11.889 11.889L9.768 14.01L6.586 10.828L3.168 14.246L1.754 12.832L5.172 9.414L1.99 6.232L4.111 4.111L7.293 4.464L8.707 3.05V1.636ZM10.373 2.878L10.707 3.212V3.879L8.027 6.558L4.845 6.205L4.818 6.232L9.768 11.182L9.795 11.155L9.442 7.973L12.121 5.293H12.788L10.707 3.212V2.621ZM12.788 5.293L13.122 5.627L13.379 5.293Z" fill="currentColor"/>
</svg>
`;
export const starActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 1.8L15.039 8.617L22.462 9.401L16.917 14.398L18.466 21.699L12 17.97L5.534 21.699L7.083 14.398L1.538 9.401L8.961 8.617Z" fill="currentColor"/>
</svg>
`;
export const starActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 0.7L10.155 5.534L15.418 6.09L11.487 9.633L12.585 14.81L8 12.166L3.415 14.81L4.513 9.633L0.582 6.09L5.845 5.534Z" fill="currentColor"/>
</svg>
`;
export const starM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12 1.8L15.039 8.617L22.462 9.401L16.917 14.398L18.466 21.699L12 17.97L5.534 21.699L7.083 14.398L1.538 9.401L8.961 8.617ZM13.682 10.485L12 6.712L10.318 10.485L6.21 10.919L9.279 13.684L8.422 17.725L12 15.661L15.578 17.725L14.721 13.684L17.79 10.919Z" fill="currentColor"/>
</svg>
`;
export const starS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M8 0.7L10.155 5.534L15.418 6.09L11.487 9.633L12.585 14.81L8 12.166L3.415 14.81L4.513 9.633L0.582 6.09L5.845 5.534ZM9.137 6.935L8 4.384L6.863 6.935L4.086 7.228L6.16 9.098L5.581 11.83L8 10.434L10.419 11.83L9.84 9.098L11.914 7.228Z" fill="currentColor"/>
</svg>
`;
export const thumbDownActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.5 22.5L7.5 14V2.5H18.721C19.458 2.5 20.086 3.035 20.202 3.763L21.722 13.263C21.791 13.697 21.667 14.139 21.382 14.473C21.097 14.807 20.68 15 20.241 15H15L15.873 19.804C15.949 20.221 15.754 20.641 15.386 20.851ZM2 2.5H5.5V14H2Z" fill="currentColor"/>
</svg>
`;
export const thumbDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12.5 22.5L7.5 14V2.5H18.721C19.458 2.5 20.086 3.035 20.202 3.763L21.722 13.263C21.791 13.697 21.667 14.139 21.382 14.473C21.097 14.807 20.68 15 20.241 15H15L15.873 19.804C15.949 20.221 15.754 20.641 15.386 20.851ZM9.5 13.455L13.223 19.784L13.779 19.466L12.604 13H19.655L18.295 4.5H9.5ZM2 2.5H5.5V14H2Z" fill="currentColor"/>
</svg>
`;
export const thumbDownActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.333 15L5 9.333V1.667H12.804C13.3 1.667 13.72 2.03 13.793 2.52L14.83 9.52C14.873 9.808 14.788 10.1 14.598 10.32C14.408 10.54 14.132 10.667 13.841 10.667H11L11.544 13.659C11.576 13.836 11.536 14.019 11.431 14.165C11.327 14.312 11.167 14.41 10.99 14.438ZM1.333 1.667H3.667V9.333H1.333Z" fill="currentColor"/>
</svg>
`;
export const thumbDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.333 15L5 9.333V1.667H12.804C13.3 1.667 13.72 2.03 13.793 2.52L14.83 9.52C14.873 9.808 14.788 10.1 14.598 10.32C14.408 10.54 14.132 10.667 13.841 10.667H11L11.544 13.659C11.576 13.836 11.536 14.019 11.431 14.165C11.327 14.312 11.167 14.41 10.99 14.438ZM7 8.938L8.584 12.784L9.331 12.669L8.604 8.667H12.682L11.941 3.667H7ZM1.333 1.667H3.667V9.333H1.333Z" fill="currentColor"/>
</svg>
`;
export const thumbUpActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.5 10L12.5 1.5L15.386 3.149C15.754 3.359 15.949 3.779 15.873 4.196L15 9H20.241C20.68 9 21.097 9.193 21.382 9.527C21.667 9.861 21.791 10.303 21.722 10.737L20.202 20.237C20.086 20.965 19.458 21.5 18.721 21.5H7.5ZM2 10H5.5V21.5H2Z" fill="currentColor"/>
</svg>
`;
export const thumbUpM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.5 10L12.5 1.5L15.386 3.149C15.754 3.359 15.949 3.779 15.873 4.196L15 9H20.241C20.68 9 21.097 9.193 21.382 9.527C21.667 9.861 21.791 10.303 21.722 10.737L20.202 20.237C20.086 20.965 19.458 21.5 18.721 21.5H7.5ZM13.223 4.216L9.5 10.545V19.5H18.295L19.655 11H12.604L13.779 4.534ZM2 10H5.5V21.5H2Z" fill="currentColor"/>
</svg>
`;
export const thumbUpActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 6.667L7.333 1L10.99 1.562C11.167 1.59 11.327 1.688 11.431 1.835C11.536 1.981 11.576 2.164 11.544 2.341L11 5.333H13.841C14.132 5.333 14.408 5.46 14.598 5.68C14.788 5.9 14.873 6.192 14.83 6.48L13.793 13.48C13.72 13.97 13.3 14.333 12.804 14.333H5ZM1.333 6.667H3.667V14.333H1.333Z" fill="currentColor"/>
</svg>
`;
export const thumbUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 6.667L7.333 1L10.99 1.562C11.167 1.59 11.327 1.688 11.431 1.835C11.536 1.981 11.576 2.164 11.544 2.341L11 5.333H13.841C14.132 5.333 14.408 5.46 14.598 5.68C14.788 5.9 14.873 6.192 14.83 6.48L13.793 13.48C13.72 13.97 13.3 14.333 12.804 14.333H5ZM8.584 3.216L7 7.062V12.333H11.941L12.682 7.333H8.604L9.331 3.331ZM1.333 6.667H3.667V14.333H1.333Z" fill="currentColor"/>
</svg>
`;
export const unlockActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 11C4 10.448 4.448 10 5 10H7V7C7 4.656 8.629 2.626 10.918 2.119C13.207 1.611 15.541 2.762 16.532 4.887L14.719 5.732C14.124 4.457 12.724 3.767 11.351 4.071C9.977 4.376 9 5.593 9 7V10H19C19.552 10 20 10.448 20 11V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM13 14H11V18H13Z" fill="currentColor"/>
</svg>
`;
export const unlockM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 11C4 10.448 4.448 10 5 10H7V7C7 4.656 8.629 2.626 10.918 2.119C13.207 1.611 15.541 2.762 16.532 4.887L14.719 5.732C14.124 4.457 12.724 3.767 11.351 4.071C9.977 4.376 9 5.593 9 7V10H19C19.552 10 20 10.448 20 11V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM6 12V20H18V12ZM11 14H13V18H11Z" fill="currentColor"/>
</svg>
`;

export const marking = {
  'bookmark-active-m': bookmarkActiveM,
  'bookmark-m': bookmarkM,
  'bookmark-active-s': bookmarkActiveS,
  'bookmark-s': bookmarkS,
  'compare-active-m': compareActiveM,
  'compare-m': compareM,
  'filter-active-m': filterActiveM,
  'filter-m': filterM,
  'filter-active-s': filterActiveS,
  'filter-s': filterS,
  'flag-active-m': flagActiveM,
  'flag-m': flagM,
  'flag-active-s': flagActiveS,
  'flag-s': flagS,
  'lock-active-m': lockActiveM,
  'lock-m': lockM,
  'lock-active-s': lockActiveS,
  'lock-s': lockS,
  'pin-active-m': pinActiveM,
  'pin-m': pinM,
  'pin-active-s': pinActiveS,
  'pin-s': pinS,
  'star-active-m': starActiveM,
  'star-active-s': starActiveS,
  'star-m': starM,
  'star-s': starS,
  'thumb-down-active-m': thumbDownActiveM,
  'thumb-down-m': thumbDownM,
  'thumb-down-active-s': thumbDownActiveS,
  'thumb-down-s': thumbDownS,
  'thumb-up-active-m': thumbUpActiveM,
  'thumb-up-m': thumbUpM,
  'thumb-up-active-s': thumbUpActiveS,
  'thumb-up-s': thumbUpS,
  'unlock-active-m': unlockActiveM,
  'unlock-m': unlockM,
};
