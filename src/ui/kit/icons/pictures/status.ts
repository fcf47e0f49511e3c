// Written by `npm run icons` from ../drawings/status.ts; changes belong there.
export const checkCircleS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M13.187 3.299L7.2 9.286L4.707 6.793L3.293 8.207L7.2 12.114L14.321 4.993C15.897 8.305 14.649 12.272 11.46 14.085C8.272 15.898 4.225 14.943 2.184 11.895C0.143 8.848 0.8 4.742 3.69 2.484C6.58 0.226 10.724 0.581 13.187 3.299Z" fill="currentColor"/>
</svg>
`;
export const checkRoundM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 17.523 17.523 22 12 22C6.477 22 2 17.523 2 12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12ZM12 20C16.418 20 20 16.418 20 12C20 7.582 16.418 4 12 4C7.582 4 4 7.582 4 12C4 16.418 7.582 20 12 20ZM10.667 17.081L6.793 13.207L8.207 11.793L10.667 14.252L16.293 8.626L17.707 10.04Z" fill="currentColor"/>
</svg>
`;
export const circleOutlineXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11 6C11 8.761 8.761 11 6 11C3.239 11 1 8.761 1 6C1 3.239 3.239 1 6 1C8.761 1 11 3.239 11 6ZM6 9C7.657 9 9 7.657 9 6C9 4.343 7.657 3 6 3C4.343 3 3 4.343 3 6C3 7.657 4.343 9 6 9Z" fill="currentColor"/>
</svg>
`;
export const circleXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 6C11 8.761 8.761 11 6 11C3.239 11 1 8.761 1 6C1 3.239 3.239 1 6 1C8.761 1 11 3.239 11 6Z" fill="currentColor"/>
</svg>
`;
export const dotXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9 6C9 7.657 7.657 9 6 9C4.343 9 3 7.657 3 6C3 4.343 4.343 3 6 3C7.657 3 9 4.343 9 6Z" fill="currentColor"/>
</svg>
`;
export const errorM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.293 1.393C11.683 1.003 12.317 1.003 12.707 1.393L22.607 11.293C22.997 11.683 22.997 12.317 22.607 12.707L12.707 22.607C12.317 22.997 11.683 22.997 11.293 22.607L1.393 12.707C1.003 12.317 1.003 11.683 1.393 11.293ZM20.485 12L12 3.515L3.515 12L12 20.485ZM11 7H13V14H11ZM11 15H13V17H11Z" fill="currentColor"/>
</svg>
`;
export const errorS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.293 0.929C7.683 0.538 8.317 0.538 8.707 0.929L15.071 7.293C15.462 7.683 15.462 8.317 15.071 8.707L8.707 15.071C8.317 15.462 7.683 15.462 7.293 15.071L0.929 8.707C0.538 8.317 0.538 7.683 0.929 7.293ZM9 4H7V9H9ZM9 10H7V12H9Z" fill="currentColor"/>
</svg>
`;
export const highlightM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M8 7L21 2.5V18.5L11.979 15.377L13.202 22H6.67L5.17 14H4C3.448 14 3 13.552 3 13V8C3 7.448 3.448 7 4 7ZM9.916 14.663L8 14H7.205L8.33 20H10.798L9.817 14.682ZM19 5.309L8.336 9H5V12H8.336L19 15.691Z" fill="currentColor"/>
</svg>
`;
export const highlightS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 4L15 1V13L7 10ZM1 5C1 4.448 1.448 4 2 4H5C5.552 4 6 4.448 6 5V9C6 9.489 5.647 9.906 5.164 9.986L6 15H3L2.167 10H2C1.448 10 1 9.552 1 9Z" fill="currentColor"/>
</svg>
`;
export const infoM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 17.523 17.523 22 12 22C6.477 22 2 17.523 2 12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12ZM12 20C16.418 20 20 16.418 20 12C20 7.582 16.418 4 12 4C7.582 4 4 7.582 4 12C4 16.418 7.582 20 12 20ZM11 7H13V9H11ZM11 11H13V17H11Z" fill="currentColor"/>
</svg>
`;
export const infoS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15 8C15 11.866 11.866 15 8 15C4.134 15 1 11.866 1 8C1 4.134 4.134 1 8 1C11.866 1 15 4.134 15 8ZM9 4H7V6H9ZM9 7H7V12H9Z" fill="currentColor"/>
</svg>
`;
export const infoXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7 10.899V5H5V10.899C2.485 10.386 0.767 8.051 1.025 5.497C1.283 2.944 3.433 1 6 1C8.567 1 10.717 2.944 10.975 5.497C11.233 8.051 9.515 10.386 7 10.899ZM7 2H5V4H7Z" fill="currentColor"/>
</svg>
`;
export const warningM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.139 2.961C11.318 2.656 11.646 2.469 12 2.469C12.354 2.469 12.682 2.656 12.861 2.961L22.611 19.492C22.793 19.801 22.796 20.184 22.618 20.496C22.44 20.808 22.108 21 21.749 21H2.251C1.892 21 1.56 20.808 1.382 20.496C1.204 20.184 1.207 19.801 1.389 19.492ZM19.999 19L12 5.437L4.001 19ZM11 9H13V14H11ZM11 15H13V17H11Z" fill="currentColor"/>
</svg>
`;
export const warningS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.124 2.087C7.3 1.768 7.636 1.57 8 1.57C8.364 1.57 8.7 1.768 8.876 2.087L15.182 13.517C15.353 13.827 15.347 14.204 15.167 14.508C14.987 14.813 14.66 15 14.306 15H1.694C1.34 15 1.013 14.813 0.833 14.508C0.653 14.204 0.647 13.827 0.818 13.517ZM9 5H7V10H9ZM9 11H7V13H9Z" fill="currentColor"/>
</svg>
`;

export const status = {
  'check-circle-s': checkCircleS,
  'check-round-m': checkRoundM,
  'circle-outline-xs': circleOutlineXs,
  'circle-xs': circleXs,
  'dot-xs': dotXs,
  'error-m': errorM,
  'error-s': errorS,
  'highlight-m': highlightM,
  'highlight-s': highlightS,
  'info-m': infoM,
  'info-s': infoS,
  'info-xs': infoXs,
  'warning-m': warningM,
  'warning-s': warningS,
};
