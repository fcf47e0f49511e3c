// Written by `npm run icons` from ../drawings/documents.ts; changes belong there.
export const documentM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM8 12H16V14H8ZM8 16H16V18H8Z" fill="currentColor"/>
</svg>
`;
export const folderOpenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5V14.5L6 9H18V7H11.086L9.086 5ZM20 5V9H23L20.201 19.263C20.082 19.698 19.687 20 19.236 20H3C2.448 20 2 19.552 2 19V4C2 3.448 2.448 3 3 3H9.914L11.914 5ZM20.381 11H7.401L4.855 18H18.472Z" fill="currentColor"/>
</svg>
`;
export const folderOpenS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4V8.667L4 6H11V5H6.586L5.586 4ZM13 3V6H16L13.719 13.298C13.589 13.716 13.202 14 12.765 14H2C1.448 14 1 13.552 1 13V3C1 2.448 1.448 2 2 2H6.414L7.414 3ZM13.28 8H5.386L3.886 12H12.03Z" fill="currentColor"/>
</svg>
`;
export const libraryS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 1.5L8 4L15 1.5V12L8 14.5L1 12ZM7 5.767L3 4.338V10.591L7 12.019ZM13 4.338L9 5.767V12.019L13 10.591Z" fill="currentColor"/>
</svg>
`;
export const listIndefiniteActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 2H8V8H2ZM8 19C8 20.657 6.657 22 5 22C3.343 22 2 20.657 2 19C2 17.343 3.343 16 5 16C6.657 16 8 17.343 8 19ZM11 4H22V6H11ZM11 11H22V13H11ZM11 18H22V20H11Z" fill="currentColor"/>
</svg>
`;
export const listIndefiniteM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2H8V8H2ZM6 4H4V6H6ZM8 19C8 20.657 6.657 22 5 22C3.343 22 2 20.657 2 19C2 17.343 3.343 16 5 16C6.657 16 8 17.343 8 19ZM5 20C5.552 20 6 19.552 6 19C6 18.448 5.552 18 5 18C4.448 18 4 18.448 4 19C4 19.552 4.448 20 5 20ZM11 4H22V6H11ZM11 11H22V13H11ZM11 18H22V20H11Z" fill="currentColor"/>
</svg>
`;

export const documents = {
  'document-m': documentM,
  'folder-open-m': folderOpenM,
  'folder-open-s': folderOpenS,
  'library-s': libraryS,
  'list-indefinite-active-m': listIndefiniteActiveM,
  'list-indefinite-m': listIndefiniteM,
};
