// Written by `npm run icons` from ../drawings/miscellaneous.ts; changes belong there.
export const auctionS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 13H9V15H1ZM6.929 0.687C7.32 0.296 7.953 0.296 8.344 0.687L10.889 3.232C11.28 3.623 11.28 4.256 10.889 4.646L9.475 6.061L14.778 11.364L13.364 12.778L8.061 7.475L6.293 9.243C5.902 9.633 5.269 9.633 4.879 9.243L2.333 6.697C1.943 6.307 1.943 5.673 2.333 5.283ZM8.768 3.939L7.636 2.808L4.454 5.99L5.586 7.121Z" fill="currentColor"/>
</svg>
`;
export const graduationCapM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12 3L23 9V17H21V10.091L19 11.182V14.851C19 15.918 18.433 16.905 17.512 17.443L14.519 19.188C12.963 20.096 11.037 20.096 9.481 19.188L6.488 17.443C5.567 16.905 5 15.918 5 14.851V11.182L1 9ZM17 12.273L12 15L7 12.273V14.851C7 15.207 7.189 15.536 7.496 15.715L10.488 17.461C11.422 18.005 12.578 18.005 13.512 17.461L16.504 15.715C16.811 15.536 17 15.207 17 14.851ZM18.8 9L12 5.3L5.2 9L12 12.7Z" fill="currentColor"/>
</svg>
`;
export const keyM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M10.617 11.969L19.874 2.711L21.289 4.126L20.581 4.833L22.703 6.954L21.289 8.368L19.167 6.247L17.753 7.661L19.874 9.782L18.46 11.197L16.339 9.075L12.031 13.383C13.643 15.725 13.203 18.909 11.018 20.728C8.832 22.546 5.621 22.399 3.611 20.389C1.601 18.379 1.454 15.168 3.272 12.982C5.091 10.797 8.275 10.357 10.617 11.969ZM7.5 20C9.433 20 11 18.433 11 16.5C11 14.567 9.433 13 7.5 13C5.567 13 4 14.567 4 16.5C4 18.433 5.567 20 7.5 20Z" fill="currentColor"/>
</svg>
`;
export const lightbulbFlashM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M16 15.928V18H15.866C15.954 18.152 16 18.324 16 18.5V19H8V18.5C8 18.324 8.046 18.152 8.134 18H8V15.928C4.864 14.118 3.335 10.427 4.273 6.929C5.21 3.432 8.379 1 12 1C15.621 1 18.79 3.432 19.727 6.929C20.665 10.427 19.136 14.118 16 15.928ZM10 14.657V16H14V14.657C16.755 13.683 18.408 10.866 17.914 7.985C17.419 5.105 14.922 3 12 3C9.078 3 6.581 5.105 6.086 7.985C5.592 10.866 7.245 13.683 10 14.657ZM16 20V21C16 21.552 15.552 22 15 22H9C8.448 22 8 21.552 8 21V20ZM13 4L12.7 8.5H15.5L11 15L11.3 10.5H8.5Z" fill="currentColor"/>
</svg>
`;
export const lightbulbM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M16 15.928V18H15.866C15.954 18.152 16 18.324 16 18.5V19H8V18.5C8 18.324 8.046 18.152 8.134 18H8V15.928C4.864 14.118 3.335 10.427 4.273 6.929C5.21 3.432 8.379 1 12 1C15.621 1 18.79 3.432 19.727 6.929C20.665 10.427 19.136 14.118 16 15.928ZM10 14.657V16H11V10H13V16H14V14.657C16.755 13.683 18.408 10.866 17.914 7.985C17.419 5.105 14.922 3 12 3C9.078 3 6.581 5.105 6.086 7.985C5.592 10.866 7.245 13.683 10 14.657ZM16 20V21C16 21.552 15.552 22 15 22H9C8.448 22 8 21.552 8 21V20Z" fill="currentColor"/>
</svg>
`;
export const lightbulbS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11 10.61V11.5H10.866C10.954 11.652 11 11.824 11 12V12.3H5V12C5 11.824 5.046 11.652 5.134 11.5H5V10.61C2.959 9.282 2.035 6.77 2.727 4.435C3.42 2.101 5.565 0.5 8 0.5C10.435 0.5 12.58 2.101 13.273 4.435C13.965 6.77 13.041 9.282 11 10.61ZM7 9.354V9.5H7.25V7H8.75V9.5H9V9.354C10.665 8.858 11.714 7.214 11.463 5.495C11.212 3.775 9.738 2.5 8 2.5C6.262 2.5 4.788 3.775 4.537 5.495C4.286 7.214 5.335 8.858 7 9.354ZM11 13.1V14C11 14.552 10.552 15 10 15H6C5.448 15 5 14.552 5 14V13.1Z" fill="currentColor"/>
</svg>
`;
export const placeholderActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M19.743 18.329L13.414 12L19.743 5.671C22.752 9.354 22.752 14.646 19.743 18.329ZM18.329 19.743C14.646 22.752 9.354 22.752 5.671 19.743L12 13.414ZM4.257 18.329C1.248 14.646 1.248 9.354 4.257 5.671L10.586 12ZM5.671 4.257C9.354 1.248 14.646 1.248 18.329 4.257L12 10.586Z" fill="currentColor"/>
</svg>
`;
export const placeholderActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M13.606 12.192L9.414 8L13.606 3.808C15.465 6.294 15.465 9.706 13.606 12.192ZM12.192 13.606C9.706 15.465 6.294 15.465 3.808 13.606L8 9.414ZM2.394 12.192C0.535 9.706 0.535 6.294 2.394 3.808L6.586 8ZM3.808 2.394C6.294 0.535 9.706 0.535 12.192 2.394L8 6.586Z" fill="currentColor"/>
</svg>
`;
export const placeholderM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 16.865 18.499 21.024 13.705 21.854C8.911 22.683 4.216 19.942 2.581 15.36C0.947 10.777 2.847 5.683 7.084 3.292C11.321 0.9 16.664 1.905 19.743 5.671C21.203 7.458 22 9.693 22 12ZM18.32 16.905C20.56 14.019 20.56 9.981 18.32 7.095L13.414 12ZM16.905 18.32L12 13.414L7.095 18.32C9.981 20.56 14.019 20.56 16.905 18.32ZM5.68 16.905L10.586 12L5.68 7.095C3.44 9.981 3.44 14.019 5.68 16.905ZM7.095 5.68L12 10.586L16.905 5.68C14.019 3.44 9.981 3.44 7.095 5.68Z" fill="currentColor"/>
</svg>
`;
export const placeholderS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15 8C15 11.42 12.529 14.339 9.156 14.904C5.783 15.469 2.496 13.514 1.382 10.28C0.268 7.047 1.653 3.482 4.658 1.849C7.663 0.217 11.408 0.994 13.514 3.688C14.477 4.919 15 6.437 15 8ZM12.3 11.098C13.633 9.248 13.633 6.752 12.3 4.902L9.202 8ZM11.098 12.3L8 9.202L4.902 12.3C6.752 13.633 9.248 13.633 11.098 12.3ZM3.7 11.098L6.798 8L3.7 4.902C2.367 6.752 2.367 9.248 3.7 11.098ZM4.902 3.7L8 6.798L11.098 3.7C9.248 2.367 6.752 2.367 4.902 3.7Z" fill="currentColor"/>
</svg>
`;
export const placeholderXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11 6C11 8.442 9.236 10.527 6.828 10.931C4.419 11.335 2.071 9.941 1.274 7.632C0.477 5.324 1.464 2.778 3.608 1.609C5.752 0.441 8.427 0.993 9.934 2.914C10.625 3.795 11 4.881 11 6ZM9.078 8.229C10.041 6.899 10.041 5.101 9.078 3.771L6.849 6ZM8.229 9.078L6 6.849L3.771 9.078C5.101 10.041 6.899 10.041 8.229 9.078ZM2.922 8.229L5.151 6L2.922 3.771C1.959 5.101 1.959 6.899 2.922 8.229ZM3.771 2.922L6 5.151L8.229 2.922C6.899 1.959 5.101 1.959 3.771 2.922Z" fill="currentColor"/>
</svg>
`;
export const plugS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.5 1H5.5V4H8.5V1H10.5V4H11.5C12.052 4 12.5 4.448 12.5 5V10C12.5 10.552 12.052 11 11.5 11H8V12.5C8 12.776 8.224 13 8.5 13H15V15H8.5C7.119 15 6 13.881 6 12.5V11H2.5C1.948 11 1.5 10.552 1.5 10V5C1.5 4.448 1.948 4 2.5 4H3.5ZM10.5 6H3.5V9H10.5ZM8 7.5C8 8.052 7.552 8.5 7 8.5C6.448 8.5 6 8.052 6 7.5C6 6.948 6.448 6.5 7 6.5C7.552 6.5 8 6.948 8 7.5Z" fill="currentColor"/>
</svg>
`;
export const resizeHandleS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14.707 2.707L2.707 14.707L1.293 13.293L13.293 1.293ZM14.707 8.707L8.707 14.707L7.293 13.293L13.293 7.293Z" fill="currentColor"/>
</svg>
`;
export const toolsM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.423 8.302L20.132 18.01C20.718 18.596 20.718 19.546 20.132 20.132C19.546 20.718 18.596 20.718 18.01 20.132L8.302 10.423C6.365 11.433 3.998 11.069 2.454 9.525C0.91 7.981 0.547 5.614 1.556 3.678L5.282 7.404L7.404 5.282L3.678 1.556C5.614 0.547 7.981 0.91 9.525 2.454C11.069 3.998 11.433 6.365 10.423 8.302ZM7.05 13.414C7.636 12.828 8.586 12.828 9.172 13.414L10.586 14.828C11.172 15.414 11.172 16.364 10.586 16.95L6.343 21.192C5.757 21.778 4.808 21.778 4.222 21.192L2.808 19.778C2.222 19.192 2.222 18.243 2.808 17.657ZM19.071 6.343L14.828 10.586L13.414 9.172L17.657 4.929L20.132 1.04L22.96 3.868Z" fill="currentColor"/>
</svg>
`;

export const miscellaneous = {
  'auction-s': auctionS,
  'graduation-cap-m': graduationCapM,
  'key-m': keyM,
  'lightbulb-flash-m': lightbulbFlashM,
  'lightbulb-m': lightbulbM,
  'lightbulb-s': lightbulbS,
  'placeholder-active-m': placeholderActiveM,
  'placeholder-active-s': placeholderActiveS,
  'placeholder-m': placeholderM,
  'placeholder-s': placeholderS,
  'placeholder-xs': placeholderXs,
  'plug-s': plugS,
  'resize-handle-s': resizeHandleS,
  'tools-m': toolsM,
};
