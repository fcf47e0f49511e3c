// Written by `npm run icons` from ../drawings/actions.ts; changes belong there.
export const addM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 11H11V5H13V11H19V13H13V19H11V13H5Z" fill="currentColor"/>
</svg>
`;
export const addS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 7H7V2H9V7H14V9H9V14H7V9H2Z" fill="currentColor"/>
</svg>
`;
export const attachmentM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.982 17.571L17.571 11.018L19.209 12.165L14.621 18.718C12.72 21.432 8.979 22.092 6.264 20.192C3.55 18.291 2.89 14.55 4.791 11.835L10.24 4.053C11.665 2.017 14.471 1.523 16.507 2.948C18.543 4.374 19.038 7.18 17.612 9.215L12.163 16.997L10.525 15.85L15.974 8.068C16.766 6.937 16.491 5.378 15.36 4.586C14.229 3.794 12.67 4.069 11.878 5.2L6.429 12.982C5.162 14.792 5.602 17.286 7.411 18.553C9.221 19.82 11.715 19.381 12.982 17.571Z" fill="currentColor"/>
</svg>
`;
export const attachmentS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 10V6H13V10C13 12.761 10.761 15 8 15C5.239 15 3 12.761 3 10V4.75C3 2.679 4.679 1 6.75 1C8.821 1 10.5 2.679 10.5 4.75V10H8.5V4.75C8.5 3.784 7.716 3 6.75 3C5.784 3 5 3.784 5 4.75V10C5 11.657 6.343 13 8 13C9.657 13 11 11.657 11 10Z" fill="currentColor"/>
</svg>
`;
export const cartAddM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3.712 4H1V2H5.288L6.248 6H9.017C9.062 6.682 9.201 7.355 9.429 8H6.728L8.288 14.5H18.252L18.799 12.639C19.707 12.347 20.551 11.884 21.285 11.275L19.748 16.5H6.712ZM11.1 20.5C11.1 21.66 10.16 22.6 9 22.6C7.84 22.6 6.9 21.66 6.9 20.5C6.9 19.34 7.84 18.4 9 18.4C10.16 18.4 11.1 19.34 11.1 20.5ZM19.6 20.5C19.6 21.66 18.66 22.6 17.5 22.6C16.34 22.6 15.4 21.66 15.4 20.5C15.4 19.34 16.34 18.4 17.5 18.4C18.66 18.4 19.6 19.34 19.6 20.5ZM11.5 4.5H15.5V0.5H17.5V4.5H21.5V6.5H17.5V10.5H15.5V6.5H11.5Z" fill="currentColor"/>
</svg>
`;
export const cartAddS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2.212 3H0.667V1H3.788L4.428 3.667H6C6 4.355 6.142 5.036 6.417 5.667H4.908L5.788 9.333H11.918L12.154 8.532C13.121 8.302 13.997 7.79 14.672 7.061L13.415 11.333H4.212ZM7.433 13.667C7.433 14.458 6.792 15.1 6 15.1C5.208 15.1 4.567 14.458 4.567 13.667C4.567 12.875 5.208 12.233 6 12.233C6.792 12.233 7.433 12.875 7.433 13.667ZM13.1 13.667C13.1 14.458 12.458 15.1 11.667 15.1C10.875 15.1 10.233 14.458 10.233 13.667C10.233 12.875 10.875 12.233 11.667 12.233C12.458 12.233 13.1 12.875 13.1 13.667ZM7.667 2.667H10V0.333H12V2.667H14.333V4.667H12V7H10V4.667H7.667Z" fill="currentColor"/>
</svg>
`;
export const cartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.712 4H1V2H5.288L6.248 6H22V7.147L22.459 7.282L19.748 16.5H6.712ZM18.252 14.5L20.164 8H6.728L8.288 14.5ZM11.1 20.5C11.1 21.66 10.16 22.6 9 22.6C7.84 22.6 6.9 21.66 6.9 20.5C6.9 19.34 7.84 18.4 9 18.4C10.16 18.4 11.1 19.34 11.1 20.5ZM19.6 20.5C19.6 21.66 18.66 22.6 17.5 22.6C16.34 22.6 15.4 21.66 15.4 20.5C15.4 19.34 16.34 18.4 17.5 18.4C18.66 18.4 19.6 19.34 19.6 20.5Z" fill="currentColor"/>
</svg>
`;
export const cartS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2.212 3H0.667V1H3.788L4.428 3.667H14.667V4.765L15.293 4.949L13.415 11.333H4.212ZM11.918 9.333L12.997 5.667H4.908L5.788 9.333ZM7.433 13.667C7.433 14.458 6.792 15.1 6 15.1C5.208 15.1 4.567 14.458 4.567 13.667C4.567 12.875 5.208 12.233 6 12.233C6.792 12.233 7.433 12.875 7.433 13.667ZM13.1 13.667C13.1 14.458 12.458 15.1 11.667 15.1C10.875 15.1 10.233 14.458 10.233 13.667C10.233 12.875 10.875 12.233 11.667 12.233C12.458 12.233 13.1 12.875 13.1 13.667Z" fill="currentColor"/>
</svg>
`;
export const castM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 7H2V2H22V21H15V19H20V4H4ZM5 20C5 21.105 4.105 22 3 22C1.895 22 1 21.105 1 20C1 18.895 1.895 18 3 18C4.105 18 5 18.895 5 20ZM2 13.5C6.142 13.5 9.5 16.858 9.5 21H7.5C7.5 17.962 5.038 15.5 2 15.5ZM2 11V9C8.627 9 14 14.373 14 21H12C12 15.477 7.523 11 2 11Z" fill="currentColor"/>
</svg>
`;
export const castS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 3V4.667H1V1H15V14H10V12H13V3ZM3.333 13C3.333 13.736 2.736 14.333 2 14.333C1.264 14.333 0.667 13.736 0.667 13C0.667 12.264 1.264 11.667 2 11.667C2.736 11.667 3.333 12.264 3.333 13ZM1 9C3.761 9 6 11.239 6 14H4C4 12.343 2.657 11 1 11ZM1 8V6C5.418 6 9 9.582 9 14H7C7 10.686 4.314 8 1 8Z" fill="currentColor"/>
</svg>
`;
export const centerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M13.6 12C13.6 12.884 12.884 13.6 12 13.6C11.116 13.6 10.4 12.884 10.4 12C10.4 11.116 11.116 10.4 12 10.4C12.884 10.4 13.6 11.116 13.6 12ZM16.828 5.757L19.884 2.702L21.298 4.116L18.243 7.172H20.893V9.172H14.828V3.107H16.828ZM18.243 16.828L21.298 19.884L19.884 21.298L16.828 18.243V20.893H14.828V14.828H20.893V16.828ZM7.172 18.243L4.116 21.298L2.702 19.884L5.757 16.828H3.107V14.828H9.172V20.893H7.172ZM5.757 7.172L2.702 4.116L4.116 2.702L7.172 5.757V3.107H9.172V9.172H3.107V7.172Z" fill="currentColor"/>
</svg>
`;
export const centerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.6 8C9.6 8.884 8.884 9.6 8 9.6C7.116 9.6 6.4 8.884 6.4 8C6.4 7.116 7.116 6.4 8 6.4C8.884 6.4 9.6 7.116 9.6 8ZM5.879 10.121L4.677 15.283L0.717 11.323ZM5.879 5.879L0.717 4.677L4.677 0.717ZM10.121 5.879L11.323 0.717L15.283 4.677ZM10.121 10.121L15.283 11.323L11.323 15.283Z" fill="currentColor"/>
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
export const collapseAllM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 6.172V1H13V6.172L15.586 3.586L17 5L12 10L7 5L8.414 3.586ZM13 17.828V23H11V17.828L8.414 20.414L7 19L12 14L17 19L15.586 20.414Z" fill="currentColor"/>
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
export const doubleCheckM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.25 17.914L1.043 12.707L2.457 11.293L6.25 15.086L14.543 6.793L15.957 8.207ZM13.25 17.914L11.561 16.225L12.975 14.811L13.25 15.086L21.543 6.793L22.957 8.207Z" fill="currentColor"/>
</svg>
`;
export const doubleCheckS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M0.21 8.707L1.624 7.293L4.083 9.752L5.002 8.833L4.876 8.707L6.29 7.293L6.417 7.419L9.71 4.126L11.124 5.54L4.083 12.581ZM8.75 12.581L7.874 11.705L14.914 4.664L15.79 5.54Z" fill="currentColor"/>
</svg>
`;
export const downloadM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 21V16H4V19H20V16H22V21ZM11 12.172V2H13V12.172L17.086 8.086L18.5 9.5L12 16L5.5 9.5L6.914 8.086Z" fill="currentColor"/>
</svg>
`;
export const downloadS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 14V10.667H3V12H13V10.667H15V14ZM7 6.838V1H9V6.838L11.086 4.752L12.5 6.167L8 10.667L3.5 6.167L4.914 4.752Z" fill="currentColor"/>
</svg>
`;
export const dragM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.4 6C10.4 7.049 9.549 7.9 8.5 7.9C7.451 7.9 6.6 7.049 6.6 6C6.6 4.951 7.451 4.1 8.5 4.1C9.549 4.1 10.4 4.951 10.4 6ZM10.4 12C10.4 13.049 9.549 13.9 8.5 13.9C7.451 13.9 6.6 13.049 6.6 12C6.6 10.951 7.451 10.1 8.5 10.1C9.549 10.1 10.4 10.951 10.4 12ZM10.4 18C10.4 19.049 9.549 19.9 8.5 19.9C7.451 19.9 6.6 19.049 6.6 18C6.6 16.951 7.451 16.1 8.5 16.1C9.549 16.1 10.4 16.951 10.4 18ZM17.4 6C17.4 7.049 16.549 7.9 15.5 7.9C14.451 7.9 13.6 7.049 13.6 6C13.6 4.951 14.451 4.1 15.5 4.1C16.549 4.1 17.4 4.951 17.4 6ZM17.4 12C17.4 13.049 16.549 13.9 15.5 13.9C14.451 13.9 13.6 13.049 13.6 12C13.6 10.951 14.451 10.1 15.5 10.1C16.549 10.1 17.4 10.951 17.4 12ZM17.4 18C17.4 19.049 16.549 19.9 15.5 19.9C14.451 19.9 13.6 19.049 13.6 18C13.6 16.951 14.451 16.1 15.5 16.1C16.549 16.1 17.4 16.951 17.4 18Z" fill="currentColor"/>
</svg>
`;
export const dragS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.067 4C7.067 4.773 6.44 5.4 5.667 5.4C4.893 5.4 4.267 4.773 4.267 4C4.267 3.227 4.893 2.6 5.667 2.6C6.44 2.6 7.067 3.227 7.067 4ZM7.067 8C7.067 8.773 6.44 9.4 5.667 9.4C4.893 9.4 4.267 8.773 4.267 8C4.267 7.227 4.893 6.6 5.667 6.6C6.44 6.6 7.067 7.227 7.067 8ZM7.067 12C7.067 12.773 6.44 13.4 5.667 13.4C4.893 13.4 4.267 12.773 4.267 12C4.267 11.227 4.893 10.6 5.667 10.6C6.44 10.6 7.067 11.227 7.067 12ZM11.733 4C11.733 4.773 11.107 5.4 10.333 5.4C9.56 5.4 8.933 4.773 8.933 4C8.933 3.227 9.56 2.6 10.333 2.6C11.107 2.6 11.733 3.227 11.733 4ZM11.733 8C11.733 8.773 11.107 9.4 10.333 9.4C9.56 9.4 8.933 8.773 8.933 8C8.933 7.227 9.56 6.6 10.333 6.6C11.107 6.6 11.733 7.227 11.733 8ZM11.733 12C11.733 12.773 11.107 13.4 10.333 13.4C9.56 13.4 8.933 12.773 8.933 12C8.933 11.227 9.56 10.6 10.333 10.6C11.107 10.6 11.733 11.227 11.733 12Z" fill="currentColor"/>
</svg>
`;
export const editM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 22V17L16.293 2.707C16.683 2.317 17.317 2.317 17.707 2.707L21.293 6.293C21.683 6.683 21.683 7.317 21.293 7.707L7 22ZM4 17.828V20H6.172L16.379 9.793L14.207 7.621ZM17 4.828L15.621 6.207L17.793 8.379L19.172 7Z" fill="currentColor"/>
</svg>
`;
export const editS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 15V10L9.293 1.707C9.683 1.317 10.317 1.317 10.707 1.707L14.293 5.293C14.683 5.683 14.683 6.317 14.293 6.707L6 15ZM3 10.828V13H5.172L10.879 7.293L8.707 5.121Z" fill="currentColor"/>
</svg>
`;
export const expandAllM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 19.172V14H13V19.172L15.586 16.586L17 18L12 23L7 18L8.414 16.586ZM13 4.828V10H11V4.828L8.414 7.414L7 6L12 1L17 6L15.586 7.414Z" fill="currentColor"/>
</svg>
`;
export const expandM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M19.68 5.734L14.121 11.293L12.707 9.879L18.266 4.32H13.789V2.32H21.68V10.211H19.68ZM4.32 18.266L9.879 12.707L11.293 14.121L5.734 19.68H10.211V21.68H2.32V13.789H4.32Z" fill="currentColor"/>
</svg>
`;
export const expandS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.689 4.725L10.121 7.293L8.707 5.879L11.275 3.311H9.428V1.311H14.689V6.572H12.689ZM3.311 11.275L5.879 8.707L7.293 10.121L4.725 12.689H6.572V14.689H1.311V9.428H3.311Z" fill="currentColor"/>
</svg>
`;
export const exportM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 2H13V4H4V20H13V22H2ZM19.172 13H8V11H19.172L16.086 7.914L17.5 6.5L23 12L17.5 17.5L16.086 16.086Z" fill="currentColor"/>
</svg>
`;
export const exportS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 1H8.667V3H3V13H8.667V15H1ZM11.505 9H5.333V7H11.505L10.086 5.581L11.5 4.167L15.333 8L11.5 11.833L10.086 10.419Z" fill="currentColor"/>
</svg>
`;
export const feedbackM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V16C22 16.552 21.552 17 21 17H11.6L6 21V17H3C2.448 17 2 16.552 2 16ZM20 4H4V15H8V17.114L10.959 15H20ZM11 5.3H13V11.8H11ZM11 12.8H13V14.8H11Z" fill="currentColor"/>
</svg>
`;
export const feedbackS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V10C15 10.552 14.552 11 14 11H7.4L3.667 13.667V11H2C1.448 11 1 10.552 1 10ZM13 3H3V9H5.667V9.78L6.759 9H7V8.133H9V9H13ZM7 3.633H9V7.133H7Z" fill="currentColor"/>
</svg>
`;
export const filterAiM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V6L18.263 10.004C16.115 10.083 14.145 11.218 13 13.036V12.712L20 5.212V5H4V5.212L11 12.712V18.264L12.113 17.707C12.239 18.371 12.467 19.012 12.79 19.605L9 21.5V13.5L2 6ZM18 11.2L19.23 15.77L23.8 17L19.23 18.23L18 22.8L16.77 18.23L12.2 17L16.77 15.77Z" fill="currentColor"/>
</svg>
`;
export const filterAiS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V4.5L13.003 6.719C11.173 6.432 9.364 7.341 8.5 8.979V8.733L12.759 4H3.241L7.5 8.733V12.046L8.077 11.815C8.205 12.479 8.486 13.105 8.898 13.641L5.5 15V9.5L1 4.5ZM3 4H3.241L3 3.733ZM12.759 4H13V3.733ZM12 7.467L12.82 10.513L15.867 11.333L12.82 12.154L12 15.2L11.18 12.154L8.133 11.333L11.18 10.513Z" fill="currentColor"/>
</svg>
`;
export const filterOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.536 3H21C21.552 3 22 3.448 22 4V6L15.983 12.447L14.568 11.032L20 5.212V5H8.536ZM14.976 18.512L9 21.5V13.5L2 6V5.536L11 14.536V18.264L13 17.264V16.536ZM2.293 3.707L3.707 2.293L21.707 20.293L20.293 21.707Z" fill="currentColor"/>
</svg>
`;
export const filterOffS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5.536 2H14C14.552 2 15 2.448 15 3V4.5L11.701 8.166L10.285 6.749L12.759 4H7.536ZM9.76 13.296L5.5 15V9.5L1.32 4.855L7.5 11.036V12.046L8.222 11.757ZM12.759 4H13V3.733ZM1.293 2.707L2.707 1.293L14.707 13.293L13.293 14.707Z" fill="currentColor"/>
</svg>
`;
export const focusM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M19.937 13C19.481 16.625 16.625 19.481 13 19.937V23H11V19.937C7.375 19.481 4.519 16.625 4.063 13H1V11H4.063C4.519 7.375 7.375 4.519 11 4.063V1H13V4.063C16.625 4.519 19.481 7.375 19.937 11H23V13ZM13 17.916C15.518 17.49 17.49 15.518 17.916 13H17V11H17.916C17.49 8.482 15.518 6.51 13 6.084V7H11V6.084C8.482 6.51 6.51 8.482 6.084 11H7V13H6.084C6.51 15.518 8.482 17.49 11 17.916V17H13ZM14 12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12C10 10.895 10.895 10 12 10C13.105 10 14 10.895 14 12Z" fill="currentColor"/>
</svg>
`;
export const focusS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M13.239 9C12.829 11.148 11.148 12.829 9 13.239V15.333H7V13.239C4.852 12.829 3.171 11.148 2.761 9H0.667V7H2.761C3.171 4.852 4.852 3.171 7 2.761V0.667H9V2.761C11.148 3.171 12.829 4.852 13.239 7H15.333V9ZM8 11.333C9.841 11.333 11.333 9.841 11.333 8C11.333 6.159 9.841 4.667 8 4.667C6.159 4.667 4.667 6.159 4.667 8C4.667 9.841 6.159 11.333 8 11.333ZM9.333 8C9.333 8.736 8.736 9.333 8 9.333C7.264 9.333 6.667 8.736 6.667 8C6.667 7.264 7.264 6.667 8 6.667C8.736 6.667 9.333 7.264 9.333 8Z" fill="currentColor"/>
</svg>
`;
export const forbiddenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 17.523 17.523 22 12 22C6.477 22 2 17.523 2 12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12ZM18.32 16.905C20.792 13.721 20.508 9.194 17.657 6.343C14.806 3.492 10.279 3.208 7.095 5.68ZM16.905 18.32L5.68 7.095C3.208 10.279 3.492 14.806 6.343 17.657C9.194 20.508 13.721 20.792 16.905 18.32Z" fill="currentColor"/>
</svg>
`;
export const forbiddenS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15 8C15 11.866 11.866 15 8 15C4.134 15 1 11.866 1 8C1 4.134 4.134 1 8 1C11.866 1 15 4.134 15 8ZM12.171 10.757C13.481 8.775 13.216 6.145 11.536 4.464C9.855 2.784 7.225 2.519 5.243 3.829ZM10.757 12.171L3.829 5.243C2.519 7.225 2.784 9.855 4.464 11.536C6.145 13.216 8.775 13.481 10.757 12.171Z" fill="currentColor"/>
</svg>
`;
export const fullscreenExitM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 7V3H9V9H3V7ZM17 7H21V9H15V3H17ZM17 17V21H15V15H21V17ZM7 17H3V15H9V21H7Z" fill="currentColor"/>
</svg>
`;
export const fullscreenExitS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.5 4.5V1H6.5V6.5H1V4.5ZM11.5 4.5H15V6.5H9.5V1H11.5ZM11.5 11.5V15H9.5V9.5H15V11.5ZM4.5 11.5H1V9.5H6.5V15H4.5Z" fill="currentColor"/>
</svg>
`;
export const fullscreenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 5V9H3V3H9V5ZM19 5H15V3H21V9H19ZM19 19V15H21V21H15V19ZM5 19H9V21H3V15H5Z" fill="currentColor"/>
</svg>
`;
export const fullscreenS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 3V5.5H1V1H5.5V3ZM13 3H10.5V1H15V5.5H13ZM13 13V10.5H15V15H10.5V13ZM3 13H5.5V15H1V10.5H3Z" fill="currentColor"/>
</svg>
`;
export const historyM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8.751 3.073L9.435 4.952C5.543 6.369 3.536 10.673 4.952 14.565C6.369 18.457 10.673 20.464 14.565 19.048C18.457 17.631 20.464 13.327 19.048 9.435L16.511 10.358L18.406 4.747L23.464 7.827L20.927 8.751C22.722 13.681 20.179 19.133 15.249 20.927C10.319 22.722 4.867 20.179 3.073 15.249C1.278 10.319 3.821 4.867 8.751 3.073ZM11 7H13V11.446L16.53 13.652L15.47 15.348L11 12.554Z" fill="currentColor"/>
</svg>
`;
export const historyS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.834 2.049L6.518 3.928C4.269 4.747 3.109 7.233 3.928 9.482C4.747 11.731 7.233 12.891 9.482 12.072C11.731 11.253 12.891 8.767 12.072 6.518L10.694 7.02L11.957 3.279L15.33 5.332L13.951 5.834C15.148 9.121 13.453 12.755 10.166 13.951C6.879 15.148 3.245 13.453 2.049 10.166C0.852 6.879 2.547 3.245 5.834 2.049ZM7 4.667H9V7.446L11.197 8.819L10.137 10.515L7 8.554Z" fill="currentColor"/>
</svg>
`;
export const importM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 2H22V22H11V20H20V4H11ZM13.172 13H1V11H13.172L10.086 7.914L11.5 6.5L17 12L11.5 17.5L10.086 16.086Z" fill="currentColor"/>
</svg>
`;
export const importS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.333 1H15V15H7.333V13H13V3H7.333ZM7.505 9H0.667V7H7.505L6.086 5.581L7.5 4.167L11.333 8L7.5 11.833L6.086 10.419Z" fill="currentColor"/>
</svg>
`;
export const indeterminateS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 7H14V9H2Z" fill="currentColor"/>
</svg>
`;
export const installM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 5C2 4.448 2.448 4 3 4H8V6H4V16.5H20V6H16V4H21C21.552 4 22 4.448 22 5V17.5C22 18.052 21.552 18.5 21 18.5H13V20H17V22H7V20H11V18.5H3C2.448 18.5 2 18.052 2 17.5ZM11 0H13V9.172L15.086 7.086L16.5 8.5L12 13L7.5 8.5L8.914 7.086L11 9.172Z" fill="currentColor"/>
</svg>
`;
export const installS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3.333C1 2.781 1.448 2.333 2 2.333H5.333V4H7V0H9V4H10.667V2.333H14C14.552 2.333 15 2.781 15 3.333V11.167C15 11.719 14.552 12.167 14 12.167H9V13H11.333V15H4.667V13H7V12.167H2C1.448 12.167 1 11.719 1 11.167ZM6 4.333H3V10.167H13V4.333H10L11.167 5.5L8 8.667L4.833 5.5ZM7 4.333H6.495L7 4.838ZM9.505 4.333H9V4.838Z" fill="currentColor"/>
</svg>
`;
export const linkExternalM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4H11V6H4V20H18V13H20V22H2ZM20 5.414L11.707 13.707L10.293 12.293L18.586 4H15V2H22V9H20Z" fill="currentColor"/>
</svg>
`;
export const linkExternalS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3H7.333V5H3V13H11V8.667H13V15H1ZM13 4.414L8.04 9.374L6.626 7.96L11.586 3H10V1H15V6H13Z" fill="currentColor"/>
</svg>
`;
export const linkM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.052 7.517C11.263 6.97 11.586 6.474 12 6.06L14.899 3.161C16.539 1.521 19.199 1.521 20.839 3.161C22.479 4.801 22.479 7.461 20.839 9.101L17.94 12C17.526 12.414 17.03 12.737 16.483 12.948L14.755 11.22C15.41 11.284 16.06 11.051 16.525 10.586L19.425 7.687C20.284 6.827 20.284 5.435 19.425 4.575C18.565 3.716 17.173 3.716 16.313 4.575L13.414 7.475C12.949 7.94 12.716 8.59 12.78 9.245ZM12.948 16.483C12.737 17.03 12.414 17.526 12 17.94L9.101 20.839C7.461 22.479 4.801 22.479 3.161 20.839C1.521 19.199 1.521 16.539 3.161 14.899L6.06 12C6.474 11.586 6.97 11.263 7.517 11.052L9.245 12.78C8.59 12.716 7.94 12.949 7.475 13.414L4.575 16.313C3.716 17.173 3.716 18.565 4.575 19.425C5.435 20.284 6.827 20.284 7.687 19.425L10.586 16.525C11.051 16.06 11.284 15.41 11.22 14.755ZM8.818 13.768L13.768 8.818L15.182 10.232L10.232 15.182Z" fill="currentColor"/>
</svg>
`;
export const linkS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.192 4.835C7.343 4.321 7.621 3.853 8 3.475L9.367 2.107C10.617 0.858 12.643 0.858 13.893 2.107C15.142 3.357 15.142 5.383 13.893 6.633L12.525 8C12.147 8.379 11.679 8.657 11.165 8.808L9.886 7.529L7.529 9.886L8.808 11.165C8.657 11.679 8.379 12.147 8 12.525L6.633 13.893C5.383 15.142 3.357 15.142 2.107 13.893C0.858 12.643 0.858 10.617 2.107 9.367L3.475 8C3.853 7.621 4.321 7.343 4.835 7.192L6.114 8.471L8.471 6.114ZM9.414 4.889C9.183 5.12 9.056 5.436 9.063 5.763L10.237 6.937C10.564 6.944 10.88 6.817 11.111 6.586L12.478 5.219C12.947 4.75 12.947 3.99 12.478 3.522C12.01 3.053 11.25 3.053 10.781 3.522ZM6.586 11.111C6.817 10.88 6.944 10.564 6.937 10.237L5.763 9.063C5.436 9.056 5.12 9.183 4.889 9.414L3.522 10.781C3.053 11.25 3.053 12.01 3.522 12.478C3.99 12.947 4.75 12.947 5.219 12.478Z" fill="currentColor"/>
</svg>
`;
export const linkUnlinkM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.566 5.495L15.465 2.595C17.105 0.955 19.764 0.955 21.405 2.595C23.045 4.236 23.045 6.895 21.405 8.535L18.505 11.434L17.091 10.02L19.99 7.121C20.849 6.262 20.849 4.869 19.99 4.01C19.131 3.151 17.738 3.151 16.879 4.01L13.98 6.909ZM11.434 18.505L8.535 21.405C6.895 23.045 4.236 23.045 2.595 21.405C0.955 19.764 0.955 17.105 2.595 15.465L5.495 12.566L6.909 13.98L4.01 16.879C3.151 17.738 3.151 19.131 4.01 19.99C4.869 20.849 6.262 20.849 7.121 19.99L10.02 17.091Z" fill="currentColor"/>
</svg>
`;
export const linkUnlinkS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8.144 3.43C8.266 3.242 8.407 3.067 8.566 2.909L9.933 1.542C11.182 0.292 13.209 0.292 14.458 1.542C15.708 2.791 15.708 4.818 14.458 6.067L13.091 7.434C12.933 7.593 12.758 7.734 12.57 7.856L11.063 6.349C11.295 6.302 11.509 6.188 11.677 6.02L13.044 4.653C13.513 4.184 13.513 3.425 13.044 2.956C12.575 2.487 11.816 2.487 11.347 2.956L9.98 4.323C9.812 4.491 9.698 4.705 9.651 4.937ZM7.856 12.57C7.734 12.758 7.593 12.933 7.434 13.091L6.067 14.458C4.818 15.708 2.791 15.708 1.542 14.458C0.292 13.209 0.292 11.182 1.542 9.933L2.909 8.566C3.067 8.407 3.242 8.266 3.43 8.144L4.937 9.651C4.705 9.698 4.491 9.812 4.323 9.98L2.956 11.347C2.487 11.816 2.487 12.575 2.956 13.044C3.425 13.513 4.184 13.513 4.653 13.044L6.02 11.677C6.188 11.509 6.302 11.295 6.349 11.063Z" fill="currentColor"/>
</svg>
`;
export const listSettingsM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2H22V4H2ZM2 11H11V13H2ZM2 20H9V22H2ZM16.57 13.25L16.713 11.742H19.287L19.43 13.25L20.965 14.137L22.343 13.506L23.63 15.736L22.396 16.614V18.386L23.63 19.264L22.343 21.494L20.965 20.863L19.43 21.75L19.287 23.258H16.713L16.57 21.75L15.035 20.863L13.657 21.494L12.37 19.264L13.604 18.386V16.614L12.37 15.736L13.657 13.506L15.035 14.137ZM18 19.3C18.994 19.3 19.8 18.494 19.8 17.5C19.8 16.506 18.994 15.7 18 15.7C17.006 15.7 16.2 16.506 16.2 17.5C16.2 18.494 17.006 19.3 18 19.3Z" fill="currentColor"/>
</svg>
`;
export const listSettingsS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 1H14.333V3H1ZM1 7H7V9H1ZM1 13H5.667V15H1ZM11.014 8.737L11.113 7.698H12.887L12.986 8.737L14.044 9.348L14.993 8.914L15.881 10.451L15.03 11.056V12.278L15.881 12.883L14.993 14.419L14.044 13.985L12.986 14.596L12.887 15.635H11.113L11.014 14.596L9.956 13.985L9.007 14.419L8.119 12.883L8.97 12.278V11.056L8.119 10.451L9.007 8.914L9.956 9.348ZM12 12.867C12.663 12.867 13.2 12.329 13.2 11.667C13.2 11.004 12.663 10.467 12 10.467C11.337 10.467 10.8 11.004 10.8 11.667C10.8 12.329 11.337 12.867 12 12.867Z" fill="currentColor"/>
</svg>
`;
export const logInM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M20 4H12V2H22V22H12V20H20ZM13.172 13H2V11H13.172L10.586 8.414L12 7L17 12L12 17L10.586 15.586Z" fill="currentColor"/>
</svg>
`;
export const logInS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M13 3H8V1H15V15H8V13H13ZM7.505 9H1V7H7.505L6.419 5.914L7.833 4.5L11.333 8L7.833 11.5L6.419 10.086Z" fill="currentColor"/>
</svg>
`;
export const logOutM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 2H12V4H4V20H12V22H2ZM18.172 13H7V11H18.172L15.586 8.414L17 7L22 12L17 17L15.586 15.586Z" fill="currentColor"/>
</svg>
`;
export const logOutS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 1H8V3H3V13H8V15H1ZM11.172 9H4.667V7H11.172L10.086 5.914L11.5 4.5L15 8L11.5 11.5L10.086 10.086Z" fill="currentColor"/>
</svg>
`;
export const mailM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM20 5H4V5.032L12 11.698L20 5.032ZM20 19V7.635L12 14.302L4 7.635V19Z" fill="currentColor"/>
</svg>
`;
export const mailS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13ZM12.038 4H3.962L8 7.365ZM13 12V5.802L8 9.968L3 5.802V12Z" fill="currentColor"/>
</svg>
`;
export const mailSupportM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V10H20V7.635L17.162 10H14.038L20 5.032V5H4V5.032L12 11.698L13 10.865V13.468L12 14.302L4 7.635V19H13V21H3C2.448 21 2 20.552 2 20ZM19 19H17V16H18C18.552 16 19 15.552 19 15C19 14.448 18.552 14 18 14C17.448 14 17 14.448 17 15H15C15 13.474 16.145 12.192 17.661 12.019C19.177 11.847 20.581 12.839 20.923 14.326C21.266 15.813 20.438 17.32 19 17.828ZM17 20.5H19V22.5H17Z" fill="currentColor"/>
</svg>
`;
export const mailSupportS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V4.5H11.438L12.038 4H3.962L8 7.365L8.8 6.698V9.302L8 9.968L3 5.802V12H8.8V14H2C1.448 14 1 13.552 1 13ZM13.357 11.496V12.5H11.643V9.929H12.5C12.973 9.929 13.357 9.545 13.357 9.071C13.357 8.598 12.973 8.214 12.5 8.214C12.027 8.214 11.643 8.598 11.643 9.071H9.929C9.929 7.764 10.91 6.664 12.209 6.516C13.509 6.369 14.712 7.22 15.006 8.494C15.299 9.768 14.59 11.06 13.357 11.496ZM11.643 13.786H13.357V15.5H11.643Z" fill="currentColor"/>
</svg>
`;
export const menuM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 2H22V4H2ZM2 11H22V13H2ZM2 20H22V22H2Z" fill="currentColor"/>
</svg>
`;
export const menuS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 1H15V3H1ZM1 7H15V9H1ZM1 13H15V15H1Z" fill="currentColor"/>
</svg>
`;
export const messageM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V16C22 16.552 21.552 17 21 17H11.6L6 21V17H3C2.448 17 2 16.552 2 16ZM20 4H4V15H8V17.114L10.959 15H20Z" fill="currentColor"/>
</svg>
`;
export const messageS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V10C15 10.552 14.552 11 14 11H7.4L3.667 13.667V11H2C1.448 11 1 10.552 1 10ZM13 3H3V9H5.667V9.78L6.759 9H13Z" fill="currentColor"/>
</svg>
`;
export const minimizeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M15.061 7.525L20.266 2.32L21.68 3.734L16.475 8.939H20.952V10.939H13.061V3.048H15.061ZM8.939 16.475L3.734 21.68L2.32 20.266L7.525 15.061H3.048V13.061H10.939V20.952H8.939Z" fill="currentColor"/>
</svg>
`;
export const minimizeS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.061 3.525L13.275 1.311L14.689 2.725L12.475 4.939H14.322V6.939H9.061V1.678H11.061ZM4.939 12.475L2.725 14.689L1.311 13.275L3.525 11.061H1.678V9.061H6.939V14.322H4.939Z" fill="currentColor"/>
</svg>
`;
export const moreIosM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 12C7 13.105 6.105 14 5 14C3.895 14 3 13.105 3 12C3 10.895 3.895 10 5 10C6.105 10 7 10.895 7 12ZM14 12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12C10 10.895 10.895 10 12 10C13.105 10 14 10.895 14 12ZM21 12C21 13.105 20.105 14 19 14C17.895 14 17 13.105 17 12C17 10.895 17.895 10 19 10C20.105 10 21 10.895 21 12Z" fill="currentColor"/>
</svg>
`;
export const moreIosS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.833 8C4.833 8.828 4.162 9.5 3.333 9.5C2.505 9.5 1.833 8.828 1.833 8C1.833 7.172 2.505 6.5 3.333 6.5C4.162 6.5 4.833 7.172 4.833 8ZM9.5 8C9.5 8.828 8.828 9.5 8 9.5C7.172 9.5 6.5 8.828 6.5 8C6.5 7.172 7.172 6.5 8 6.5C8.828 6.5 9.5 7.172 9.5 8ZM14.167 8C14.167 8.828 13.495 9.5 12.667 9.5C11.838 9.5 11.167 8.828 11.167 8C11.167 7.172 11.838 6.5 12.667 6.5C13.495 6.5 14.167 7.172 14.167 8Z" fill="currentColor"/>
</svg>
`;
export const moreM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14 5C14 6.105 13.105 7 12 7C10.895 7 10 6.105 10 5C10 3.895 10.895 3 12 3C13.105 3 14 3.895 14 5ZM14 12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12C10 10.895 10.895 10 12 10C13.105 10 14 10.895 14 12ZM14 19C14 20.105 13.105 21 12 21C10.895 21 10 20.105 10 19C10 17.895 10.895 17 12 17C13.105 17 14 17.895 14 19Z" fill="currentColor"/>
</svg>
`;
export const moreS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.5 3.333C9.5 4.162 8.828 4.833 8 4.833C7.172 4.833 6.5 4.162 6.5 3.333C6.5 2.505 7.172 1.833 8 1.833C8.828 1.833 9.5 2.505 9.5 3.333ZM9.5 8C9.5 8.828 8.828 9.5 8 9.5C7.172 9.5 6.5 8.828 6.5 8C6.5 7.172 7.172 6.5 8 6.5C8.828 6.5 9.5 7.172 9.5 8ZM9.5 12.667C9.5 13.495 8.828 14.167 8 14.167C7.172 14.167 6.5 13.495 6.5 12.667C6.5 11.838 7.172 11.167 8 11.167C8.828 11.167 9.5 11.838 9.5 12.667Z" fill="currentColor"/>
</svg>
`;
export const panelCollapseM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM7 4H4V20H7ZM20 4H9V20H20ZM13.5 12L17.4 8.1L18.814 9.514L16.328 12L18.814 14.486L17.4 15.9Z" fill="currentColor"/>
</svg>
`;
export const panelCollapseS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V14C15 14.552 14.552 15 14 15H2C1.448 15 1 14.552 1 14ZM4.667 3H3V13H4.667ZM13 3H6.667V13H13V9.467L11.733 10.733L9 8L11.733 5.267L13 6.533ZM13 9.172V6.828L11.828 8Z" fill="currentColor"/>
</svg>
`;
export const panelOpenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM7 4H4V20H7ZM20 4H9V20H20ZM17.5 12L13.6 15.9L12.186 14.486L14.672 12L12.186 9.514L13.6 8.1Z" fill="currentColor"/>
</svg>
`;
export const panelOpenS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V14C15 14.552 14.552 15 14 15H2C1.448 15 1 14.552 1 14ZM4.667 3H3V13H4.667ZM13 3H6.667V13H13ZM11.667 8L8.933 10.733L7.519 9.319L8.838 8L7.519 6.681L8.933 5.267Z" fill="currentColor"/>
</svg>
`;
export const powerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.838 5.628L7.985 7.266C5.482 9.018 4.405 12.191 5.324 15.105C6.243 18.019 8.945 20 12 20C15.055 20 17.757 18.019 18.676 15.105C19.595 12.191 18.518 9.018 16.015 7.266L17.162 5.628C20.38 7.881 21.765 11.96 20.583 15.706C19.402 19.453 15.928 22 12 22C8.072 22 4.598 19.453 3.417 15.706C2.235 11.96 3.62 7.881 6.838 5.628ZM11 2H13V12H11Z" fill="currentColor"/>
</svg>
`;
export const powerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.559 3.752L5.706 5.39C4.276 6.391 3.66 8.205 4.185 9.869C4.71 11.534 6.254 12.667 8 12.667C9.746 12.667 11.29 11.534 11.815 9.869C12.34 8.205 11.724 6.391 10.294 5.39L11.441 3.752C13.587 5.254 14.51 7.973 13.722 10.471C12.935 12.968 10.619 14.667 8 14.667C5.381 14.667 3.065 12.968 2.278 10.471C1.49 7.973 2.413 5.254 4.559 3.752ZM7 1.333H9V8H7Z" fill="currentColor"/>
</svg>
`;
export const printerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M8 4V7H16V4ZM18 2V7H21C21.552 7 22 7.448 22 8V17C22 17.552 21.552 18 21 18H18V21C18 21.552 17.552 22 17 22H7C6.448 22 6 21.552 6 21V18H3C2.448 18 2 17.552 2 17V8C2 7.448 2.448 7 3 7H6V2ZM20 9H4V16H6V14C6 13.448 6.448 13 7 13H17C17.552 13 18 13.448 18 14V16H20ZM16 15H8V20H16Z" fill="currentColor"/>
</svg>
`;
export const printerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5.667 3V4.667H10.333V3ZM12.333 1V4.667H14C14.552 4.667 15 5.114 15 5.667V11C15 11.552 14.552 12 14 12H12V13.667C12 14.219 11.552 14.667 11 14.667H5C4.448 14.667 4 14.219 4 13.667V12H2C1.448 12 1 11.552 1 11V5.667C1 5.114 1.448 4.667 2 4.667H3.667V1ZM13 6.667H3V10H4V9.667C4 9.114 4.448 8.667 5 8.667H11C11.552 8.667 12 9.114 12 9.667V10H13ZM10 10.667H6V12.667H10Z" fill="currentColor"/>
</svg>
`;
export const questionAnswerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H15C15.552 1 16 1.448 16 2V10C16 10.552 15.552 11 15 11H9.4L4.5 14.5V11H2C1.448 11 1 10.552 1 10ZM14 3H3V9H6.5V10.614L8.759 9H14ZM22 10C22.552 10 23 10.448 23 11V18C23 18.552 22.552 19 22 19H19.5V22.5L14.6 19H12C11.448 19 11 18.552 11 18V12H13V17H15.241L17.5 18.614V17H21V12H17V10Z" fill="currentColor"/>
</svg>
`;
export const questionAnswerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M0.667 1.667C0.667 1.114 1.114 0.667 1.667 0.667H9.667C10.219 0.667 10.667 1.114 10.667 1.667V6.333C10.667 6.886 10.219 7.333 9.667 7.333H6.667L3.167 9.833V7.333H1.667C1.114 7.333 0.667 6.886 0.667 6.333ZM8.667 2.667H2.667V5.333H5.167V5.947L6.026 5.333H8.667ZM14.333 6.667C14.886 6.667 15.333 7.114 15.333 7.667V11.667C15.333 12.219 14.886 12.667 14.333 12.667H12.833V15.167L9.333 12.667H8.333C7.781 12.667 7.333 12.219 7.333 11.667V8H11.333V6.667ZM13.333 8.667H9.333V10.667H9.974L10.833 11.28V10.667H13.333Z" fill="currentColor"/>
</svg>
`;
export const questionM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 17.523 17.523 22 12 22C6.477 22 2 17.523 2 12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12ZM12 20C16.418 20 20 16.418 20 12C20 7.582 16.418 4 12 4C7.582 4 4 7.582 4 12C4 16.418 7.582 20 12 20ZM13.048 12.606V13.833H10.952V10.69H12C12.579 10.69 13.048 10.221 13.048 9.643C13.048 9.064 12.579 8.595 12 8.595C11.421 8.595 10.952 9.064 10.952 9.643H8.857C8.857 8.045 10.057 6.701 11.645 6.52C13.233 6.339 14.704 7.379 15.063 8.937C15.422 10.494 14.555 12.073 13.048 12.606ZM10.952 15.405H13.048V17.5H10.952Z" fill="currentColor"/>
</svg>
`;
export const questionS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15 8C15 11.866 11.866 15 8 15C4.134 15 1 11.866 1 8C1 4.134 4.134 1 8 1C11.866 1 15 4.134 15 8ZM8 13C10.761 13 13 10.761 13 8C13 5.239 10.761 3 8 3C5.239 3 3 5.239 3 8C3 10.761 5.239 13 8 13ZM8.75 8.484V9.333H7.25V7.19H8V7.119C8.355 7.119 8.643 6.831 8.643 6.476C8.643 6.121 8.355 5.833 8 5.833C7.645 5.833 7.357 6.121 7.357 6.476H5.857C5.857 5.391 6.668 4.478 7.745 4.349C8.822 4.22 9.826 4.916 10.082 5.97C10.338 7.024 9.766 8.104 8.75 8.484ZM7.25 10.405H8.75V11.833H7.25Z" fill="currentColor"/>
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
export const resetM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.35 2.644L10.698 4.614C7.593 5.161 5.161 7.593 4.614 10.698C4.066 13.803 5.519 16.919 8.25 18.495C10.981 20.072 14.406 19.772 16.821 17.745C19.236 15.719 20.126 12.398 19.048 9.435L16.229 10.461L18.277 4.394L23.746 7.725L20.927 8.751C22.293 12.504 21.166 16.71 18.106 19.277C15.047 21.845 10.709 22.224 7.25 20.227C3.791 18.23 1.951 14.283 2.644 10.35C3.338 6.417 6.417 3.338 10.35 2.644Z" fill="currentColor"/>
</svg>
`;
export const resetS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.9 1.763L7.248 3.732C5.453 4.049 4.049 5.453 3.732 7.248C3.416 9.042 4.256 10.842 5.833 11.753C7.411 12.664 9.39 12.491 10.785 11.32C12.181 10.149 12.695 8.23 12.072 6.518L10.506 7.088L11.872 3.044L15.518 5.264L13.951 5.834C14.862 8.336 14.111 11.14 12.071 12.852C10.031 14.563 7.139 14.816 4.833 13.485C2.528 12.154 1.301 9.522 1.763 6.9C2.225 4.278 4.278 2.225 6.9 1.763Z" fill="currentColor"/>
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
export const searchM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M17.532 16.117L22.007 20.593L20.593 22.007L16.117 17.532C12.386 20.513 6.976 20.06 3.792 16.5C0.608 12.94 0.759 7.513 4.136 4.136C7.513 0.759 12.94 0.608 16.5 3.792C20.06 6.976 20.513 12.386 17.532 16.117ZM10.5 17.5C14.366 17.5 17.5 14.366 17.5 10.5C17.5 6.634 14.366 3.5 10.5 3.5C6.634 3.5 3.5 6.634 3.5 10.5C3.5 14.366 6.634 17.5 10.5 17.5Z" fill="currentColor"/>
</svg>
`;
export const searchS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.89 10.476L14.907 13.493L13.493 14.907L10.476 11.89C7.934 13.698 4.431 13.255 2.417 10.873C0.404 8.491 0.552 4.963 2.757 2.757C4.963 0.552 8.491 0.404 10.873 2.417C13.255 4.431 13.698 7.934 11.89 10.476ZM7 11C9.209 11 11 9.209 11 7C11 4.791 9.209 3 7 3C4.791 3 3 4.791 3 7C3 9.209 4.791 11 7 11Z" fill="currentColor"/>
</svg>
`;
export const sendM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2.5L22.5 12L2 21.5L5.5 12ZM17.743 12L5.55 6.349L7.263 11H14.5V13H7.263L5.55 17.651Z" fill="currentColor"/>
</svg>
`;
export const sendS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1.333 1.667L15 8L1.333 14.333L3.667 8ZM8.085 7L4.883 5.516L5.43 7ZM10.243 8L9.667 7.733V8.267ZM4.883 10.484L8.085 9H5.43Z" fill="currentColor"/>
</svg>
`;
export const shareM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8.393 9.446L14.599 5.826C14.189 4.138 15.08 2.404 16.691 1.754C18.303 1.104 20.148 1.735 21.023 3.236C21.899 4.738 21.54 6.654 20.182 7.737C18.823 8.82 16.875 8.742 15.607 7.554L9.401 11.174C9.533 11.717 9.533 12.283 9.401 12.826L15.607 16.446C16.875 15.258 18.823 15.18 20.182 16.263C21.54 17.346 21.899 19.262 21.023 20.764C20.148 22.265 18.303 22.896 16.691 22.246C15.08 21.596 14.189 19.862 14.599 18.174L8.393 14.554C7.004 15.855 4.83 15.808 3.499 14.448C2.167 13.088 2.167 10.912 3.499 9.552C4.83 8.192 7.004 8.145 8.393 9.446Z" fill="currentColor"/>
</svg>
`;
export const shareS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.317 6.074L9.675 3.532C9.582 2.445 10.255 1.438 11.296 1.109C12.336 0.779 13.466 1.215 14.015 2.158C14.565 3.1 14.388 4.298 13.59 5.041C12.791 5.785 11.584 5.875 10.683 5.259L6.325 7.802C6.336 7.934 6.336 8.066 6.325 8.198L10.683 10.741C11.584 10.125 12.791 10.215 13.59 10.959C14.388 11.702 14.565 12.9 14.015 13.842C13.466 14.785 12.336 15.221 11.296 14.891C10.255 14.562 9.582 13.555 9.675 12.468L5.317 9.926C4.345 10.591 3.031 10.427 2.251 9.545C1.472 8.662 1.472 7.338 2.251 6.455C3.031 5.573 4.345 5.409 5.317 6.074Z" fill="currentColor"/>
</svg>
`;
export const sidebarFoldM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3H22V5H2ZM2 11H12V13H2ZM2 19H22V21H2ZM16.5 12L22 8V16Z" fill="currentColor"/>
</svg>
`;
export const sidebarFoldS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H15V4H1ZM1 7H7.667V9H1ZM1 12H15V14H1ZM10.833 8L14.667 5.333V10.667Z" fill="currentColor"/>
</svg>
`;
export const sidebarUnfoldM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3H22V5H2ZM2 11H12V13H2ZM2 19H22V21H2ZM22.5 12L17 16V8Z" fill="currentColor"/>
</svg>
`;
export const sidebarUnfoldS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H15V4H1ZM1 7H7.667V9H1ZM1 12H15V14H1ZM15.167 8L11.333 10.667V5.333Z" fill="currentColor"/>
</svg>
`;
export const sortDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3H13V5H2ZM2 11H10V13H2ZM2 19H7V21H2ZM17 17.172V3H19V17.172L20.986 15.186L22.4 16.6L18 21L13.6 16.6L15.014 15.186Z" fill="currentColor"/>
</svg>
`;
export const sortDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H8.333V4H1ZM1 7H6.333V9H1ZM1 12H4.333V14H1ZM11 10.172V2H13V10.172L13.652 9.519L15.067 10.933L12 14L8.933 10.933L10.348 9.519Z" fill="currentColor"/>
</svg>
`;
export const sortM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16 17.172V3H18V17.172L20.586 14.586L22 16L17 21L12 16L13.414 14.586ZM8 6.828V21H6V6.828L3.414 9.414L2 8L7 3L12 8L10.586 9.414Z" fill="currentColor"/>
</svg>
`;
export const sortS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 2L12 7H4ZM8 14L4 9H12Z" fill="currentColor"/>
</svg>
`;
export const sortUpM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3H7V5H2ZM2 11H10V13H2ZM2 19H13V21H2ZM19 6.828V21H17V6.828L15.014 8.814L13.6 7.4L18 3L22.4 7.4L20.986 8.814Z" fill="currentColor"/>
</svg>
`;
export const sortUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H4.333V4H1ZM1 7H6.333V9H1ZM1 12H8.333V14H1ZM13 5.828V14H11V5.828L10.348 6.481L8.933 5.067L12 2L15.067 5.067L13.652 6.481Z" fill="currentColor"/>
</svg>
`;
export const Subtract = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 11H19V13H5Z" fill="currentColor"/>
</svg>
`;
export const uninstallM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 5C2 4.448 2.448 4 3 4H6V6H4V16.5H20V6H18V4H21C21.552 4 22 4.448 22 5V17.5C22 18.052 21.552 18.5 21 18.5H13V20H17V22H7V20H11V18.5H3C2.448 18.5 2 18.052 2 17.5ZM13 13H11V3.828L8.914 5.914L7.5 4.5L12 0L16.5 4.5L15.086 5.914L13 3.828Z" fill="currentColor"/>
</svg>
`;
export const uninstallS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3.333C1 2.781 1.448 2.333 2 2.333H4V4H5.667L4.833 3.167L8 0L11.167 3.167L10.333 4H12V2.333H14C14.552 2.333 15 2.781 15 3.333V11.167C15 11.719 14.552 12.167 14 12.167H9V13H11.333V15H4.667V13H7V12.167H2C1.448 12.167 1 11.719 1 11.167ZM6 4.333H3V10.167H13V4.333H10L9.752 4.581L9.505 4.333H9V8.667H7V4.333H6.495L6.248 4.581ZM9 4H9.172L9 3.828ZM6.828 4H7V3.828Z" fill="currentColor"/>
</svg>
`;
export const uploadM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 21V16H4V19H20V16H22V21ZM13 5.128V15.3H11V5.128L6.914 9.214L5.5 7.8L12 1.3L18.5 7.8L17.086 9.214Z" fill="currentColor"/>
</svg>
`;
export const uploadS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 14V10.667H3V12H13V10.667H15V14ZM9 4.795V10.633H7V4.795L4.914 6.881L3.5 5.467L8 0.967L12.5 5.467L11.086 6.881Z" fill="currentColor"/>
</svg>
`;
export const visibilityOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1.046 12C1.997 10.511 3.242 9.232 4.705 8.24L6.149 9.685C5.153 10.311 4.263 11.092 3.515 12C5.706 14.656 9.015 16.133 12.455 15.991L14.266 17.801C9.091 18.717 3.875 16.428 1.046 12ZM9.734 6.199C14.909 5.283 20.125 7.572 22.954 12C22.003 13.489 20.758 14.768 19.295 15.76L17.851 14.315C18.847 13.689 19.737 12.908 20.485 12C18.294 9.344 14.985 7.867 11.545 8.009ZM11.405 14.94C10.223 14.701 9.299 13.777 9.06 12.595ZM12.595 9.06C13.777 9.299 14.701 10.223 14.94 11.405ZM2.293 3.707L3.707 2.293L21.707 20.293L20.293 21.707Z" fill="currentColor"/>
</svg>
`;
export const visibilityOffS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M0.697 8C1.179 7.246 1.775 6.571 2.463 5.999L3.886 7.421C3.658 7.6 3.442 7.793 3.239 8C4.061 8.839 5.091 9.446 6.223 9.759L8.453 11.988C5.338 12.151 2.376 10.628 0.697 8ZM7.547 4.012C10.662 3.849 13.624 5.372 15.303 8C14.821 8.754 14.225 9.429 13.537 10.001L12.114 8.579C12.342 8.4 12.558 8.207 12.761 8C11.939 7.161 10.909 6.554 9.777 6.241ZM1.293 2.707L2.707 1.293L14.707 13.293L13.293 14.707Z" fill="currentColor"/>
</svg>
`;
export const visibilityOnM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1.046 12C3.434 8.262 7.564 6 12 6C16.436 6 20.566 8.262 22.954 12C20.566 15.738 16.436 18 12 18C7.564 18 3.434 15.738 1.046 12ZM3.515 12C5.604 14.533 8.716 16 12 16C15.284 16 18.396 14.533 20.485 12C18.396 9.467 15.284 8 12 8C8.716 8 5.604 9.467 3.515 12ZM15 12C15 13.657 13.657 15 12 15C10.343 15 9 13.657 9 12C9 10.343 10.343 9 12 9C13.657 9 15 10.343 15 12ZM12 13.3C12.718 13.3 13.3 12.718 13.3 12C13.3 11.282 12.718 10.7 12 10.7C11.282 10.7 10.7 11.282 10.7 12C10.7 12.718 11.282 13.3 12 13.3Z" fill="currentColor"/>
</svg>
`;
export const visibilityS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M0.697 8C2.289 5.508 5.043 4 8 4C10.957 4 13.711 5.508 15.303 8C13.711 10.492 10.957 12 8 12C5.043 12 2.289 10.492 0.697 8ZM3.239 8C4.493 9.279 6.209 10 8 10C9.791 10 11.507 9.279 12.761 8C11.507 6.721 9.791 6 8 6C6.209 6 4.493 6.721 3.239 8ZM10 8C10 9.105 9.105 10 8 10C6.895 10 6 9.105 6 8C6 6.895 6.895 6 8 6C9.105 6 10 6.895 10 8Z" fill="currentColor"/>
</svg>
`;
export const zoomInM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M17.532 16.117L22.007 20.593L20.593 22.007L16.117 17.532C12.386 20.513 6.976 20.06 3.792 16.5C0.608 12.94 0.759 7.513 4.136 4.136C7.513 0.759 12.94 0.608 16.5 3.792C20.06 6.976 20.513 12.386 17.532 16.117ZM10.5 17.5C14.366 17.5 17.5 14.366 17.5 10.5C17.5 6.634 14.366 3.5 10.5 3.5C6.634 3.5 3.5 6.634 3.5 10.5C3.5 14.366 6.634 17.5 10.5 17.5ZM6.5 9.5H9.5V6.5H11.5V9.5H14.5V11.5H11.5V14.5H9.5V11.5H6.5Z" fill="currentColor"/>
</svg>
`;
export const zoomInS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.89 10.476L14.907 13.493L13.493 14.907L10.476 11.89C7.934 13.698 4.431 13.255 2.417 10.873C0.404 8.491 0.552 4.963 2.757 2.757C4.963 0.552 8.491 0.404 10.873 2.417C13.255 4.431 13.698 7.934 11.89 10.476ZM7 11C9.209 11 11 9.209 11 7C11 4.791 9.209 3 7 3C4.791 3 3 4.791 3 7C3 9.209 4.791 11 7 11ZM4.333 6.25H6.25V4.333H7.75V6.25H9.667V7.75H7.75V9.667H6.25V7.75H4.333Z" fill="currentColor"/>
</svg>
`;
export const zoomOutM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M17.532 16.117L22.007 20.593L20.593 22.007L16.117 17.532C12.386 20.513 6.976 20.06 3.792 16.5C0.608 12.94 0.759 7.513 4.136 4.136C7.513 0.759 12.94 0.608 16.5 3.792C20.06 6.976 20.513 12.386 17.532 16.117ZM10.5 17.5C14.366 17.5 17.5 14.366 17.5 10.5C17.5 6.634 14.366 3.5 10.5 3.5C6.634 3.5 3.5 6.634 3.5 10.5C3.5 14.366 6.634 17.5 10.5 17.5ZM6.5 9.5H14.5V11.5H6.5Z" fill="currentColor"/>
</svg>
`;
export const zoomOutS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.89 10.476L14.907 13.493L13.493 14.907L10.476 11.89C7.934 13.698 4.431 13.255 2.417 10.873C0.404 8.491 0.552 4.963 2.757 2.757C4.963 0.552 8.491 0.404 10.873 2.417C13.255 4.431 13.698 7.934 11.89 10.476ZM7 11C9.209 11 11 9.209 11 7C11 4.791 9.209 3 7 3C4.791 3 3 4.791 3 7C3 9.209 4.791 11 7 11ZM4.333 6.25H9.667V7.75H4.333Z" fill="currentColor"/>
</svg>
`;

export const actions = {
  'add-m': addM,
  'add-s': addS,
  'attachment-m': attachmentM,
  'attachment-s': attachmentS,
  'cart-add-m': cartAddM,
  'cart-add-s': cartAddS,
  'cart-m': cartM,
  'cart-s': cartS,
  'cast-m': castM,
  'cast-s': castS,
  'center-m': centerM,
  'center-s': centerS,
  'check-m': Checkmark,
  'check-s': checkS,
  'close-circle-s': closeCircleS,
  'close-m': closeM,
  'close-s': closeS,
  'collapse-all-m': collapseAllM,
  'copy-m': copyM,
  'copy-s': copyS,
  'delete-m': deleteM,
  'delete-s': deleteS,
  'double-check-m': doubleCheckM,
  'double-check-s': doubleCheckS,
  'download-m': downloadM,
  'download-s': downloadS,
  'drag-m': dragM,
  'drag-s': dragS,
  'edit-m': editM,
  'edit-s': editS,
  'expand-all-m': expandAllM,
  'expand-m': expandM,
  'expand-s': expandS,
  'export-m': exportM,
  'export-s': exportS,
  'feedback-m': feedbackM,
  'feedback-s': feedbackS,
  'filter-ai-m': filterAiM,
  'filter-ai-s': filterAiS,
  'filter-off-m': filterOffM,
  'filter-off-s': filterOffS,
  'focus-m': focusM,
  'focus-s': focusS,
  'forbidden-m': forbiddenM,
  'forbidden-s': forbiddenS,
  'fullscreen-exit-m': fullscreenExitM,
  'fullscreen-exit-s': fullscreenExitS,
  'fullscreen-m': fullscreenM,
  'fullscreen-s': fullscreenS,
  'history-m': historyM,
  'history-s': historyS,
  'import-m': importM,
  'import-s': importS,
  'indeterminate-s': indeterminateS,
  'install-m': installM,
  'install-s': installS,
  'link-external-m': linkExternalM,
  'link-external-s': linkExternalS,
  'link-m': linkM,
  'link-s': linkS,
  'link-unlink-m': linkUnlinkM,
  'link-unlink-s': linkUnlinkS,
  'list-settings-m': listSettingsM,
  'list-settings-s': listSettingsS,
  'log-in-m': logInM,
  'log-in-s': logInS,
  'log-out-m': logOutM,
  'log-out-s': logOutS,
  'mail-m': mailM,
  'mail-s': mailS,
  'mail-support-m': mailSupportM,
  'mail-support-s': mailSupportS,
  'menu-m': menuM,
  'menu-s': menuS,
  'message-m': messageM,
  'message-s': messageS,
  'minimize-m': minimizeM,
  'minimize-s': minimizeS,
  'more-ios-m': moreIosM,
  'more-ios-s': moreIosS,
  'more-m': moreM,
  'more-s': moreS,
  'panel-collapse-m': panelCollapseM,
  'panel-collapse-s': panelCollapseS,
  'panel-open-m': panelOpenM,
  'panel-open-s': panelOpenS,
  'power-m': powerM,
  'power-s': powerS,
  'printer-m': printerM,
  'printer-s': printerS,
  'question-answer-m': questionAnswerM,
  'question-answer-s': questionAnswerS,
  'question-m': questionM,
  'question-s': questionS,
  'refresh-m': refreshM,
  'refresh-s': refreshS,
  'reset-m': resetM,
  'reset-s': resetS,
  'save-m': saveM,
  'save-s': saveS,
  'search-m': searchM,
  'search-s': searchS,
  'send-m': sendM,
  'send-s': sendS,
  'share-m': shareM,
  'share-s': shareS,
  'sidebar-fold-m': sidebarFoldM,
  'sidebar-fold-s': sidebarFoldS,
  'sidebar-unfold-m': sidebarUnfoldM,
  'sidebar-unfold-s': sidebarUnfoldS,
  'sort-down-m': sortDownM,
  'sort-down-s': sortDownS,
  'sort-m': sortM,
  'sort-s': sortS,
  'sort-up-m': sortUpM,
  'sort-up-s': sortUpS,
  'subtract-m': Subtract,
  'uninstall-m': uninstallM,
  'uninstall-s': uninstallS,
  'upload-m': uploadM,
  'upload-s': uploadS,
  'visibility-off-m': visibilityOffM,
  'visibility-off-s': visibilityOffS,
  'visibility-on-m': visibilityOnM,
  'visibility-s': visibilityS,
  'zoom-in-m': zoomInM,
  'zoom-in-s': zoomInS,
  'zoom-out-m': zoomOutM,
  'zoom-out-s': zoomOutS,
};
