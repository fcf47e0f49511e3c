// Written by `npm run icons` from ../drawings/devices.ts; changes belong there.
export const batteryChargeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 7C1 6.448 1.448 6 2 6H9.194L8.444 8H3V16H5.444L4.694 18H2C1.448 18 1 17.552 1 17ZM18.806 6H20C20.552 6 21 6.448 21 7V10H23V14H21V17C21 17.552 20.552 18 20 18H14.306L15.056 16H19V8H18.056ZM13 3L11.5 11H15.5L9 21L10.5 13H6.5Z" fill="currentColor"/>
</svg>
`;
export const batteryFullM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 7C1 6.448 1.448 6 2 6H20C20.552 6 21 6.448 21 7V10H23V14H21V17C21 17.552 20.552 18 20 18H2C1.448 18 1 17.552 1 17ZM19 8H3V16H19ZM4 9H18V15H4Z" fill="currentColor"/>
</svg>
`;
export const batteryFullS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M0.5 5C0.5 4.448 0.948 4 1.5 4H12.5C13.052 4 13.5 4.448 13.5 5V11C13.5 11.552 13.052 12 12.5 12H1.5C0.948 12 0.5 11.552 0.5 11ZM11.5 6H2.5V10H11.5ZM3.5 7H10.5V9H3.5ZM14 6.5H15.5V9.5H14Z" fill="currentColor"/>
</svg>
`;
export const batteryLowM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 7C1 6.448 1.448 6 2 6H20C20.552 6 21 6.448 21 7V10H23V14H21V17C21 17.552 20.552 18 20 18H2C1.448 18 1 17.552 1 17ZM19 8H3V16H19ZM4 9H7V15H4Z" fill="currentColor"/>
</svg>
`;
export const batteryOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 7C1 6.448 1.448 6 2 6H2.464L4.464 8H3V16H12.464L14.464 18H2C1.448 18 1 17.552 1 17ZM9.536 6H20C20.552 6 21 6.448 21 7V10H23V14H21V17C21 17.133 20.974 17.264 20.922 17.387L19 15.464V8H11.536ZM2.293 3.707L3.707 2.293L21.707 20.293L20.293 21.707Z" fill="currentColor"/>
</svg>
`;
export const bluetoothM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M10.291 11.993L6.312 8.226L7.688 6.774L11 9.91V0.786L16.4 6.186L16.411 6.175L16.827 6.613L17.107 6.893L17.1 6.9L17.789 7.625L13.197 11.99L17.834 16.38L11 23.214V14.078L7.689 17.225L6.311 15.775ZM11.745 13.37L13 14.558V18.386L14.966 16.42L13 14.558V12.177ZM13 5.614V9.417L14.95 7.564ZM11 9.91V11.318L11.742 10.613Z" fill="currentColor"/>
</svg>
`;
export const bluetoothSignalHighM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2.312 8.226L3.688 6.774L7 9.91V0.786L12.4 6.186L12.411 6.175L12.827 6.613L13.107 6.893L13.1 6.9L13.789 7.625L9.197 11.99L13.834 16.38L7 23.214V14.078L3.689 17.225L2.311 15.775L6.291 11.993ZM7.745 13.37L9 14.558V18.386L10.966 16.42L9 14.558V12.177ZM9 9.417L10.95 7.564L9 5.614ZM7 9.91V11.318L7.742 10.613ZM15 14V10C16.105 10 17 10.895 17 12C17 13.105 16.105 14 15 14ZM18.036 15.536L16.621 14.121C17.793 12.95 17.793 11.05 16.621 9.879L18.036 8.464C19.988 10.417 19.988 13.583 18.036 15.536ZM19.096 7.404L20.51 5.99C23.83 9.309 23.83 14.691 20.51 18.01L19.096 16.596C21.635 14.058 21.635 9.942 19.096 7.404Z" fill="currentColor"/>
</svg>
`;
export const bluetoothSignalLowM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6.291 11.993L2.312 8.226L3.688 6.774L7 9.91V0.786L12.4 6.186L12.411 6.175L12.827 6.613L13.107 6.893L13.1 6.9L13.789 7.625L9.197 11.99L13.834 16.38L7 23.214V14.078L3.689 17.225L2.311 15.775ZM7.745 13.37L9 14.558V18.386L10.966 16.42L9 14.558V12.177ZM9 5.614V9.417L10.95 7.564ZM7 9.91V11.318L7.742 10.613ZM15 14V10C16.105 10 17 10.895 17 12C17 13.105 16.105 14 15 14Z" fill="currentColor"/>
</svg>
`;
export const bluetoothSignalMediumM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6.291 11.993L2.312 8.226L3.688 6.774L7 9.91V0.786L12.4 6.186L12.411 6.175L12.827 6.613L13.107 6.893L13.1 6.9L13.789 7.625L9.197 11.99L13.834 16.38L7 23.214V14.078L3.689 17.225L2.311 15.775ZM7.745 13.37L9 14.558V18.386L10.966 16.42L9 14.558V12.177ZM9 5.614V9.417L10.95 7.564ZM7 9.91V11.318L7.742 10.613ZM15 14V10C16.105 10 17 10.895 17 12C17 13.105 16.105 14 15 14ZM18.036 15.536L16.621 14.121C17.793 12.95 17.793 11.05 16.621 9.879L18.036 8.464C19.988 10.417 19.988 13.583 18.036 15.536Z" fill="currentColor"/>
</svg>
`;
export const bluetoothSignalOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6.291 11.993L2.312 8.226L3.688 6.774L7 9.91V0.786L12.4 6.186L12.411 6.175L12.827 6.613L13.107 6.893L13.1 6.9L13.789 7.625L9.197 11.99L13.834 16.38L7 23.214V14.078L3.689 17.225L2.311 15.775ZM7.745 13.37L9 14.558V18.386L10.966 16.42L9 14.558V12.177ZM9 5.614V9.417L10.95 7.564ZM7 9.91V11.318L7.742 10.613ZM16.379 8.464L18.5 10.586L20.621 8.464L22.036 9.879L19.914 12L22.036 14.121L20.621 15.536L18.5 13.414L16.379 15.536L14.964 14.121L17.086 12L14.964 9.879Z" fill="currentColor"/>
</svg>
`;
export const calculatorActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM17 5H7V8H17ZM9 11H7V13H9ZM13 11H11V13H13ZM17 11H15V13H17ZM9 14.5H7V16.5H9ZM13 14.5H11V16.5H13ZM17 14.5H15V16.5H17ZM9 18H7V20H9ZM13 18H11V20H13ZM17 18H15V20H17Z" fill="currentColor"/>
</svg>
`;
export const calculatorM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM18 4H6V20H7V18H9V20H11V18H13V20H15V18H17V20H18ZM7 5H17V8H7ZM7 11H9V13H7ZM11 11H13V13H11ZM15 11H17V13H15ZM7 14.5H9V16.5H7ZM11 14.5H13V16.5H11ZM15 14.5H17V16.5H15Z" fill="currentColor"/>
</svg>
`;
export const cameraActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 7C2 6.448 2.448 6 3 6H7L9 3H15L17 6H21C21.552 6 22 6.448 22 7V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM12 17.5C14.485 17.5 16.5 15.485 16.5 13C16.5 10.515 14.485 8.5 12 8.5C9.515 8.5 7.5 10.515 7.5 13C7.5 15.485 9.515 17.5 12 17.5ZM14.5 13C14.5 14.381 13.381 15.5 12 15.5C10.619 15.5 9.5 14.381 9.5 13C9.5 11.619 10.619 10.5 12 10.5C13.381 10.5 14.5 11.619 14.5 13Z" fill="currentColor"/>
</svg>
`;
export const cameraM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 7C2 6.448 2.448 6 3 6H7L9 3H15L17 6H21C21.552 6 22 6.448 22 7V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM8.07 8H4V19H20V8H15.93L13.93 5H10.07ZM16.5 13C16.5 15.485 14.485 17.5 12 17.5C9.515 17.5 7.5 15.485 7.5 13C7.5 10.515 9.515 8.5 12 8.5C14.485 8.5 16.5 10.515 16.5 13ZM12 15.5C13.381 15.5 14.5 14.381 14.5 13C14.5 11.619 13.381 10.5 12 10.5C10.619 10.5 9.5 11.619 9.5 13C9.5 14.381 10.619 15.5 12 15.5Z" fill="currentColor"/>
</svg>
`;
export const cameraActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1.333 4.667C1.333 4.298 1.632 4 2 4H4.667L6 2H10L11.333 4H14C14.368 4 14.667 4.298 14.667 4.667V13.333C14.667 13.702 14.368 14 14 14H2C1.632 14 1.333 13.702 1.333 13.333ZM8 10.867C9.215 10.867 10.2 9.882 10.2 8.667C10.2 7.452 9.215 6.467 8 6.467C6.785 6.467 5.8 7.452 5.8 8.667C5.8 9.882 6.785 10.867 8 10.867Z" fill="currentColor"/>
</svg>
`;
export const cameraS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1.333 4.667C1.333 4.298 1.632 4 2 4H4.667L6 2H10L11.333 4H14C14.368 4 14.667 4.298 14.667 4.667V13.333C14.667 13.702 14.368 14 14 14H2C1.632 14 1.333 13.702 1.333 13.333ZM5.737 6H3.333V12H12.667V6H10.263L8.93 4H7.07ZM10.2 8.667C10.2 9.882 9.215 10.867 8 10.867C6.785 10.867 5.8 9.882 5.8 8.667C5.8 7.452 6.785 6.467 8 6.467C9.215 6.467 10.2 7.452 10.2 8.667Z" fill="currentColor"/>
</svg>
`;
export const cloudActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 20C4.035 20 1.514 17.834 1.068 14.902C0.622 11.97 2.385 9.152 5.217 8.271C6.093 4.833 9.404 2.594 12.921 3.061C16.439 3.528 19.05 6.553 18.999 10.101C21.514 10.614 23.233 12.948 22.975 15.502C22.717 18.056 20.567 20 18 20Z" fill="currentColor"/>
</svg>
`;
export const cloudM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7 20C4.035 20 1.514 17.834 1.068 14.902C0.622 11.97 2.385 9.152 5.217 8.271C6.093 4.833 9.404 2.594 12.921 3.061C16.439 3.528 19.05 6.553 18.999 10.101C21.514 10.614 23.233 12.948 22.975 15.502C22.717 18.056 20.567 20 18 20ZM7 18H18C19.287 18 20.43 17.179 20.842 15.96C21.254 14.741 20.843 13.395 19.82 12.615C18.797 11.834 17.39 11.793 16.323 12.513C17.38 10.694 17.186 8.408 15.836 6.794C14.487 5.179 12.272 4.582 10.294 5.3C8.317 6.017 7 7.896 7 10C4.791 10 3 11.791 3 14C3 16.209 4.791 18 7 18Z" fill="currentColor"/>
</svg>
`;
export const cloudOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 20C4.106 20 1.624 17.934 1.1 15.088C0.575 12.242 2.156 9.427 4.859 8.395L6.496 10.032C4.402 10.298 2.875 12.145 3.008 14.252C3.141 16.359 4.889 18 7 18H14.464L16.464 20ZM18.999 10.101C20.736 10.455 22.156 11.703 22.73 13.38C23.305 15.057 22.948 16.913 21.793 18.258L20.372 16.837C21.274 15.672 21.197 14.025 20.19 12.949C19.183 11.874 17.544 11.689 16.323 12.513C17.481 10.519 17.127 7.992 15.464 6.395C13.802 4.797 11.262 4.544 9.317 5.781L7.878 4.342C10.021 2.781 12.863 2.564 15.219 3.784C17.574 5.003 19.037 7.449 18.999 10.101ZM2.293 3.707L3.707 2.293L21.707 20.293L20.293 21.707Z" fill="currentColor"/>
</svg>
`;
export const cloudS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 13C2.946 13 1.226 11.444 1.02 9.401C0.814 7.357 2.19 5.49 4.203 5.08C4.846 3.035 6.869 1.751 8.993 2.04C11.117 2.329 12.724 4.107 12.797 6.249C14.356 6.871 15.254 8.512 14.937 10.161C14.62 11.809 13.178 13 11.5 13ZM6.732 10C7.044 9.459 7.086 8.804 6.845 8.228C7.779 9.023 9.163 8.985 10.052 8.141C10.942 7.296 11.052 5.917 10.306 4.942C9.561 3.968 8.201 3.712 7.153 4.349C6.105 4.987 5.706 6.312 6.228 7.422C5.538 6.885 4.579 6.858 3.86 7.357C3.142 7.855 2.83 8.762 3.091 9.597C3.352 10.432 4.125 11 5 11H11.5C12.153 11 12.732 10.577 12.93 9.954C13.127 9.332 12.9 8.652 12.366 8.275C11.833 7.898 11.116 7.91 10.595 8.304C10.074 8.698 9.868 9.384 10.086 10Z" fill="currentColor"/>
</svg>
`;
export const computerActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V16C22 16.552 21.552 17 21 17H13V20H16V22H8V20H11V17H3C2.448 17 2 16.552 2 16Z" fill="currentColor"/>
</svg>
`;
export const computerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V16C22 16.552 21.552 17 21 17H13V20H16V22H8V20H11V17H3C2.448 17 2 16.552 2 16ZM20 5H4V15H20Z" fill="currentColor"/>
</svg>
`;
export const computerActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V10.333C15 10.886 14.552 11.333 14 11.333H9V13H10.667V15H5.333V13H7V11.333H2C1.448 11.333 1 10.886 1 10.333Z" fill="currentColor"/>
</svg>
`;
export const computerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V10.333C15 10.886 14.552 11.333 14 11.333H9V13H10.667V15H5.333V13H7V11.333H2C1.448 11.333 1 10.886 1 10.333ZM13 4H3V9.333H13Z" fill="currentColor"/>
</svg>
`;
export const datacenterActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H12C12.552 2 13 2.448 13 3V8H21C21.552 8 22 8.448 22 9V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM13 21V9H11V21ZM9 6H6V8H9ZM9 10H6V12H9ZM9 14H6V16H9ZM9 18H6V20H9ZM18.5 12H15.5V14H18.5ZM18.5 16H15.5V18H18.5Z" fill="currentColor"/>
</svg>
`;
export const datacenterM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H12C12.552 2 13 2.448 13 3V8H21C21.552 8 22 8.448 22 9V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM13 10V20H20V10ZM11 20V4H4V20H6V18H9V20ZM6 6H9V8H6ZM6 10H9V12H6ZM6 14H9V16H6ZM15.5 12H18.5V14H15.5ZM15.5 16H18.5V18H15.5Z" fill="currentColor"/>
</svg>
`;
export const fingerprintM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2.603 7.58C4.041 3.629 7.796 1 12 1C16.204 1 19.959 3.629 21.397 7.58L19.987 8.093C18.765 4.735 15.573 2.5 12 2.5C8.427 2.5 5.235 4.735 4.013 8.093ZM17.745 15H19V19H17.5V15.33C17.455 15.387 17.409 15.444 17.362 15.5L16.213 14.535C17.775 12.674 17.93 10.008 16.595 7.978C15.26 5.947 12.75 5.034 10.423 5.731C8.095 6.428 6.5 8.57 6.5 11V15H5V11C5 7.985 6.931 5.308 9.792 4.357C12.654 3.406 15.803 4.395 17.608 6.81C19.412 9.226 19.468 12.525 17.745 15ZM8 11C8 8.791 9.791 7 12 7C14.209 7 16 8.791 16 11V18H14.5V11C14.5 9.619 13.381 8.5 12 8.5C10.619 8.5 9.5 9.619 9.5 11V19H8ZM11.25 10H12.75V22H11.25Z" fill="currentColor"/>
</svg>
`;
export const headphoneActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 13H6C6.552 13 7 13.448 7 14V20.5C7 21.052 6.552 21.5 6 21.5H3C2.448 21.5 2 21.052 2 20.5V13C2 7.477 6.477 3 12 3C17.523 3 22 7.477 22 13V20.5C22 21.052 21.552 21.5 21 21.5H18C17.448 21.5 17 21.052 17 20.5V14C17 13.448 17.448 13 18 13H20C20 8.582 16.418 5 12 5C7.582 5 4 8.582 4 13Z" fill="currentColor"/>
</svg>
`;
export const headphoneM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 13H6C6.552 13 7 13.448 7 14V20.5C7 21.052 6.552 21.5 6 21.5H3C2.448 21.5 2 21.052 2 20.5V13C2 7.477 6.477 3 12 3C17.523 3 22 7.477 22 13V20.5C22 21.052 21.552 21.5 21 21.5H18C17.448 21.5 17 21.052 17 20.5V14C17 13.448 17.448 13 18 13H20C20 8.582 16.418 5 12 5C7.582 5 4 8.582 4 13ZM4 15V19.5H5V15ZM20 15H19V19.5H20Z" fill="currentColor"/>
</svg>
`;
export const headphoneActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3.336 8.5H4.833C5.386 8.5 5.833 8.948 5.833 9.5V13.167C5.833 13.719 5.386 14.167 4.833 14.167H2.333C1.781 14.167 1.333 13.719 1.333 13.167V8.667C1.333 4.985 4.318 2 8 2C11.682 2 14.667 4.985 14.667 8.667V13.167C14.667 13.719 14.219 14.167 13.667 14.167H11.167C10.614 14.167 10.167 13.719 10.167 13.167V9.5C10.167 8.948 10.614 8.5 11.167 8.5H12.664C12.574 5.989 10.512 4 8 4C5.488 4 3.426 5.989 3.336 8.5Z" fill="currentColor"/>
</svg>
`;
export const headphoneS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.336 8.5H4.833C5.386 8.5 5.833 8.948 5.833 9.5V13.167C5.833 13.719 5.386 14.167 4.833 14.167H2.333C1.781 14.167 1.333 13.719 1.333 13.167V8.667C1.333 4.985 4.318 2 8 2C11.682 2 14.667 4.985 14.667 8.667V13.167C14.667 13.719 14.219 14.167 13.667 14.167H11.167C10.614 14.167 10.167 13.719 10.167 13.167V9.5C10.167 8.948 10.614 8.5 11.167 8.5H12.664C12.574 5.989 10.512 4 8 4C5.488 4 3.426 5.989 3.336 8.5ZM3.333 10.5V12.167H3.833V10.5ZM12.667 10.5H12.167V12.167H12.667Z" fill="currentColor"/>
</svg>
`;
export const headsetMicActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 13H6C6.552 13 7 13.448 7 14V20.5C7 21.052 6.552 21.5 6 21.5H3C2.448 21.5 2 21.052 2 20.5V13C2 7.477 6.477 3 12 3C17.523 3 22 7.477 22 13V20.5C22 21.052 21.552 21.5 21 21.5H20.936C20.708 22.383 19.912 23 19 23H13V21H17.134C17.046 20.848 17 20.676 17 20.5V14C17 13.448 17.448 13 18 13H20C20 8.582 16.418 5 12 5C7.582 5 4 8.582 4 13Z" fill="currentColor"/>
</svg>
`;
export const headsetMicM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 13H6C6.552 13 7 13.448 7 14V20.5C7 21.052 6.552 21.5 6 21.5H3C2.448 21.5 2 21.052 2 20.5V13C2 7.477 6.477 3 12 3C17.523 3 22 7.477 22 13V20.5C22 21.052 21.552 21.5 21 21.5H20.936C20.708 22.383 19.912 23 19 23H13V21H17.134C17.046 20.848 17 20.676 17 20.5V14C17 13.448 17.448 13 18 13H20C20 8.582 16.418 5 12 5C7.582 5 4 8.582 4 13ZM4 15V19.5H5V15ZM20 15H19V19.5H20Z" fill="currentColor"/>
</svg>
`;
export const micActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 5C8 2.791 9.791 1 12 1C14.209 1 16 2.791 16 5V11C16 13.209 14.209 15 12 15C9.791 15 8 13.209 8 11ZM19.5 11C19.5 14.756 16.722 17.932 13 18.433V22.9H11V18.433C7.278 17.932 4.5 14.756 4.5 11H6.5C6.5 14.038 8.962 16.5 12 16.5C15.038 16.5 17.5 14.038 17.5 11Z" fill="currentColor"/>
</svg>
`;
export const micM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M8 5C8 2.791 9.791 1 12 1C14.209 1 16 2.791 16 5V11C16 13.209 14.209 15 12 15C9.791 15 8 13.209 8 11ZM10 5V11C10 12.105 10.895 13 12 13C13.105 13 14 12.105 14 11V5C14 3.895 13.105 3 12 3C10.895 3 10 3.895 10 5ZM19.5 11C19.5 14.756 16.722 17.932 13 18.433V22.9H11V18.433C7.278 17.932 4.5 14.756 4.5 11H6.5C6.5 14.038 8.962 16.5 12 16.5C15.038 16.5 17.5 14.038 17.5 11Z" fill="currentColor"/>
</svg>
`;
export const micActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 3.5C5 1.843 6.343 0.5 8 0.5C9.657 0.5 11 1.843 11 3.5V7C11 8.657 9.657 10 8 10C6.343 10 5 8.657 5 7ZM14.5 7C14.5 10.204 12.166 12.93 9 13.423V15.4H7V13.423C3.834 12.93 1.5 10.204 1.5 7H3.1C3.1 9.706 5.294 11.9 8 11.9C10.706 11.9 12.9 9.706 12.9 7Z" fill="currentColor"/>
</svg>
`;
export const micS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 3.5C5 1.843 6.343 0.5 8 0.5C9.657 0.5 11 1.843 11 3.5V7C11 8.657 9.657 10 8 10C6.343 10 5 8.657 5 7ZM7 3.5V7C7 7.552 7.448 8 8 8C8.552 8 9 7.552 9 7V3.5C9 2.948 8.552 2.5 8 2.5C7.448 2.5 7 2.948 7 3.5ZM14.5 7C14.5 10.204 12.166 12.93 9 13.423V15.4H7V13.423C3.834 12.93 1.5 10.204 1.5 7H3.1C3.1 9.706 5.294 11.9 8 11.9C10.706 11.9 12.9 9.706 12.9 7Z" fill="currentColor"/>
</svg>
`;
export const phoneActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2.5 3.5C2.5 2.948 2.948 2.5 3.5 2.5H9L11 9L8.8 10.8L13.2 15.2L15 13L21.5 15V20.5C21.5 21.052 21.052 21.5 20.5 21.5H15.743C14.947 21.5 14.184 21.184 13.621 20.621L3.379 10.379C2.816 9.816 2.5 9.053 2.5 8.257Z" fill="currentColor"/>
</svg>
`;
export const phoneM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2.5 3.5C2.5 2.948 2.948 2.5 3.5 2.5H9L11 9L8.8 10.8L13.2 15.2L15 13L21.5 15V20.5C21.5 21.052 21.052 21.5 20.5 21.5H15.743C14.947 21.5 14.184 21.184 13.621 20.621L3.379 10.379C2.816 9.816 2.5 9.053 2.5 8.257ZM7.523 4.5H4.5V8.257C4.5 8.523 4.605 8.777 4.793 8.964L6.184 10.356L8.693 8.303ZM6.184 10.356L5.823 10.652L13.348 18.177L13.644 17.816L15.036 19.207C15.223 19.395 15.477 19.5 15.743 19.5H19.5V16.477L15.697 15.307L13.644 17.816Z" fill="currentColor"/>
</svg>
`;
export const radarActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M20.995 14.995C16.856 19.135 10.144 19.135 6.005 14.995C1.865 10.856 1.865 4.144 6.005 0.005L12.793 6.793L16.745 2.841C17.155 2.092 17.994 1.685 18.836 1.828C19.677 1.972 20.335 2.633 20.474 3.476C20.612 4.318 20.2 5.156 19.449 5.561C18.697 5.966 17.772 5.849 17.144 5.27L14.207 8.207ZM2 22L6.2 16.4L7.8 17.6L6 20H14V22Z" fill="currentColor"/>
</svg>
`;
export const radarM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M20.995 14.995C16.856 19.135 10.144 19.135 6.005 14.995C1.865 10.856 1.865 4.144 6.005 0.005L12.793 6.793L16.745 2.841C17.155 2.092 17.994 1.685 18.836 1.828C19.677 1.972 20.335 2.633 20.474 3.476C20.612 4.318 20.2 5.156 19.449 5.561C18.697 5.966 17.772 5.849 17.144 5.27L14.207 8.207ZM18 14.829L6.171 3C4.089 6.391 4.605 10.767 7.419 13.581C10.233 16.395 14.609 16.911 18 14.829ZM2 22L6.2 16.4L7.8 17.6L6 20H14V22Z" fill="currentColor"/>
</svg>
`;
export const rfidM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14 12C14 12.954 13.326 13.775 12.39 13.962C11.454 14.148 10.517 13.647 10.152 12.765C9.787 11.884 10.096 10.867 10.889 10.337C11.682 9.807 12.74 9.911 13.414 10.586C13.789 10.961 14 11.47 14 12ZM16.313 16.313L14.899 14.899C16.5 13.298 16.5 10.702 14.899 9.101L16.313 7.687C18.696 10.069 18.696 13.931 16.313 16.313ZM7.687 16.313C5.304 13.931 5.304 10.069 7.687 7.687L9.101 9.101C7.5 10.702 7.5 13.298 9.101 14.899ZM18.081 5.919L19.495 4.505C23.635 8.644 23.635 15.356 19.495 19.495L18.081 18.081C21.44 14.723 21.44 9.277 18.081 5.919ZM4.505 19.495C0.365 15.356 0.365 8.644 4.505 4.505L5.919 5.919C2.56 9.277 2.56 14.723 5.919 18.081Z" fill="currentColor"/>
</svg>
`;
export const rfidOffS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.213 8.677L9.768 6.232L11.017 4.983C11.985 5.951 12.43 7.325 12.213 8.677ZM4.983 11.017C4.015 10.049 3.57 8.675 3.787 7.323L6.232 9.768ZM11.724 4.276L13.138 2.862C15.294 5.018 15.875 8.291 14.592 11.057L13.046 9.51C13.601 7.655 13.093 5.645 11.724 4.276ZM2.862 13.138C0.706 10.982 0.125 7.709 1.408 4.943L2.954 6.49C2.399 8.345 2.907 10.355 4.276 11.724ZM1.293 2.707L2.707 1.293L14.707 13.293L13.293 14.707Z" fill="currentColor"/>
</svg>
`;
export const rfidS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.333 8C9.333 8.636 8.884 9.184 8.26 9.308C7.636 9.432 7.012 9.098 6.768 8.51C6.525 7.923 6.73 7.245 7.259 6.891C7.788 6.538 8.493 6.607 8.943 7.057C9.193 7.307 9.333 7.646 9.333 8ZM11.017 11.017L9.603 9.603C10.488 8.718 10.488 7.282 9.603 6.397L11.017 4.983C12.683 6.649 12.683 9.351 11.017 11.017ZM4.983 11.017C3.317 9.351 3.317 6.649 4.983 4.983L6.397 6.397C5.512 7.282 5.512 8.718 6.397 9.603ZM11.724 4.276L13.138 2.862C15.976 5.7 15.976 10.3 13.138 13.138L11.724 11.724C13.781 9.667 13.781 6.333 11.724 4.276ZM2.862 13.138C0.024 10.3 0.024 5.7 2.862 2.862L4.276 4.276C2.219 6.333 2.219 9.667 4.276 11.724Z" fill="currentColor"/>
</svg>
`;
export const sensorActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 13C4 12.448 4.448 12 5 12H19C19.552 12 20 12.448 20 13V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM13.873 17.7C14.18 16.881 13.918 15.958 13.228 15.421C12.537 14.884 11.578 14.858 10.86 15.357C10.141 15.855 9.83 16.763 10.091 17.597C10.352 18.432 11.126 19 12 19C12.835 19 13.581 18.482 13.873 17.7ZM7.085 8.559C8.208 6.955 10.042 6 12 6C13.958 6 15.792 6.955 16.915 8.559L15.277 9.706C14.528 8.637 13.305 8 12 8C10.695 8 9.472 8.637 8.723 9.706ZM5.037 7.125L3.399 5.977C5.364 3.171 8.574 1.5 12 1.5C15.426 1.5 18.636 3.171 20.601 5.977L18.963 7.125C17.372 4.853 14.773 3.5 12 3.5C9.227 3.5 6.628 4.853 5.037 7.125Z" fill="currentColor"/>
</svg>
`;
export const sensorM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 13C4 12.448 4.448 12 5 12H19C19.552 12 20 12.448 20 13V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM6 14V20H18V14ZM14 17C14 17.969 13.306 18.798 12.352 18.969C11.398 19.139 10.46 18.602 10.124 17.693C9.788 16.784 10.152 15.765 10.988 15.275C11.823 14.785 12.89 14.964 13.52 15.7C13.83 16.062 14 16.523 14 17ZM7.085 8.559C8.208 6.955 10.042 6 12 6C13.958 6 15.792 6.955 16.915 8.559L15.277 9.706C14.528 8.637 13.305 8 12 8C10.695 8 9.472 8.637 8.723 9.706ZM5.037 7.125L3.399 5.977C5.364 3.171 8.574 1.5 12 1.5C15.426 1.5 18.636 3.171 20.601 5.977L18.963 7.125C17.372 4.853 14.773 3.5 12 3.5C9.227 3.5 6.628 4.853 5.037 7.125Z" fill="currentColor"/>
</svg>
`;
export const simCardActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H15L20 7V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM16 11H8V14.2H11.2V13H12.8V14.2H16ZM16 19V15.8H12.8V19ZM8 19H11.2V15.8H8Z" fill="currentColor"/>
</svg>
`;
export const simCardM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H15L20 7V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM14.172 4H6V20H18V7.828ZM8 11H16V14.2H12.8V13H11.2V14.2H8ZM16 15.8V19H12.8V15.8ZM11.2 19H8V15.8H11.2Z" fill="currentColor"/>
</svg>
`;
export const smartphoneActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 2C5 1.448 5.448 1 6 1H18C18.552 1 19 1.448 19 2V22C19 22.552 18.552 23 18 23H6C5.448 23 5 22.552 5 22ZM13.5 18H10.5V20H13.5Z" fill="currentColor"/>
</svg>
`;
export const smartphoneM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 2C5 1.448 5.448 1 6 1H18C18.552 1 19 1.448 19 2V22C19 22.552 18.552 23 18 23H6C5.448 23 5 22.552 5 22ZM17 3H7V21H17ZM10.5 18H13.5V20H10.5Z" fill="currentColor"/>
</svg>
`;
export const smartphoneActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 1.667C3 1.114 3.448 0.667 4 0.667H12C12.552 0.667 13 1.114 13 1.667V14.333C13 14.886 12.552 15.333 12 15.333H4C3.448 15.333 3 14.886 3 14.333ZM9 12H7V13.2H9Z" fill="currentColor"/>
</svg>
`;
export const smartphoneS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 1.667C3 1.114 3.448 0.667 4 0.667H12C12.552 0.667 13 1.114 13 1.667V14.333C13 14.886 12.552 15.333 12 15.333H4C3.448 15.333 3 14.886 3 14.333ZM11 2.667H5V13.333H11ZM7 12H9V13.2H7Z" fill="currentColor"/>
</svg>
`;
export const tvActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 8C2 7.448 2.448 7 3 7H10.194L6.26 2.673L7.74 1.327L12 6.013L16.26 1.327L17.74 2.673L13.806 7H21C21.552 7 22 7.448 22 8V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20Z" fill="currentColor"/>
</svg>
`;
export const tvM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 8C2 7.448 2.448 7 3 7H10.194L6.26 2.673L7.74 1.327L12 6.013L16.26 1.327L17.74 2.673L13.806 7H21C21.552 7 22 7.448 22 8V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM20 9H4V19H20Z" fill="currentColor"/>
</svg>
`;
export const usbActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M23 12C23 18.075 18.075 23 12 23C5.925 23 1 18.075 1 12C1 5.925 5.925 1 12 1C18.075 1 23 5.925 23 12ZM13 12.432V7H14.5L12 3.5L9.5 7H11V13.932L8.8 12.557V11.186C9.427 10.824 9.733 10.085 9.545 9.386C9.358 8.686 8.724 8.2 8 8.2C7.276 8.2 6.642 8.686 6.455 9.386C6.267 10.085 6.573 10.824 7.2 11.186V13.443L11 15.818V16.268C10.216 16.721 9.834 17.643 10.068 18.518C10.302 19.392 11.095 20 12 20C12.905 20 13.698 19.392 13.932 18.518C14.166 17.643 13.784 16.721 13 16.268V14.318L16.8 11.943V10.4H17.4V7.6H14.6V10.4H15.2V11.057Z" fill="currentColor"/>
</svg>
`;
export const usbM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M23 12C23 18.075 18.075 23 12 23C5.925 23 1 18.075 1 12C1 5.925 5.925 1 12 1C18.075 1 23 5.925 23 12ZM12 21C16.971 21 21 16.971 21 12C21 7.029 16.971 3 12 3C7.029 3 3 7.029 3 12C3 16.971 7.029 21 12 21ZM13 7V12.432L15.2 11.057V10.4H14.6V7.6H17.4V10.4H16.8V11.943L13 14.318V16.268C13.784 16.721 14.166 17.643 13.932 18.518C13.698 19.392 12.905 20 12 20C11.095 20 10.302 19.392 10.068 18.518C9.834 17.643 10.216 16.721 11 16.268V15.818L7.2 13.443V11.186C6.573 10.824 6.267 10.085 6.455 9.386C6.642 8.686 7.276 8.2 8 8.2C8.724 8.2 9.358 8.686 9.545 9.386C9.733 10.085 9.427 10.824 8.8 11.186V12.557L11 13.932V7H9.5L12 3.5L14.5 7Z" fill="currentColor"/>
</svg>
`;
export const wifiM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14 19C14 19.988 13.279 20.827 12.303 20.977C11.326 21.126 10.387 20.541 10.092 19.598C9.796 18.656 10.233 17.639 11.12 17.204C12.007 16.769 13.078 17.047 13.642 17.858C13.875 18.193 14 18.592 14 19ZM7.05 14.55C9.784 11.817 14.216 11.817 16.95 14.55L15.536 15.964C13.583 14.012 10.417 14.012 8.464 15.964ZM5.282 12.782L3.868 11.368C8.359 6.877 15.641 6.877 20.132 11.368L18.718 12.782C15.008 9.073 8.992 9.073 5.282 12.782ZM2.101 9.601L0.686 8.186C6.935 1.938 17.065 1.938 23.314 8.186L21.899 9.601C16.432 4.133 7.568 4.133 2.101 9.601Z" fill="currentColor"/>
</svg>
`;
export const wifiOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14 19C14 19.988 13.279 20.827 12.303 20.977C11.326 21.126 10.387 20.541 10.092 19.598C9.796 18.656 10.233 17.639 11.12 17.204C12.007 16.769 13.078 17.047 13.642 17.858C13.875 18.193 14 18.592 14 19ZM7.05 14.55C7.946 13.655 9.068 13.019 10.296 12.71L8.325 10.739C7.188 11.217 6.155 11.91 5.282 12.782L3.868 11.368C4.732 10.504 5.728 9.784 6.819 9.233L4.976 7.39C3.925 7.999 2.959 8.742 2.101 9.601L0.686 8.186C1.542 7.33 2.492 6.574 3.519 5.933L1.293 3.707L2.707 2.293L5.358 4.944C5.888 4.702 6.431 4.489 6.984 4.307L8.499 5.945C7.95 6.087 7.41 6.262 6.883 6.469L8.853 8.439C9.39 8.286 9.938 8.173 10.492 8.099L12.253 10.003C11.676 9.988 11.099 10.025 10.529 10.115L12.984 12.569C13.815 12.687 14.618 12.954 15.354 13.356L16.695 14.805L15.957 15.543L20.707 20.293L19.293 21.707L12.087 14.501C10.731 14.477 9.423 15.006 8.464 15.964Z" fill="currentColor"/>
</svg>
`;

export const devices = {
  'battery-charge-m': batteryChargeM,
  'battery-full-m': batteryFullM,
  'battery-full-s': batteryFullS,
  'battery-low-m': batteryLowM,
  'battery-off-m': batteryOffM,
  'bluetooth-m': bluetoothM,
  'bluetooth-signal-high-m': bluetoothSignalHighM,
  'bluetooth-signal-low-m': bluetoothSignalLowM,
  'bluetooth-signal-medium-m': bluetoothSignalMediumM,
  'bluetooth-signal-off-m': bluetoothSignalOffM,
  'calculator-active-m': calculatorActiveM,
  'calculator-m': calculatorM,
  'camera-active-m': cameraActiveM,
  'camera-m': cameraM,
  'camera-active-s': cameraActiveS,
  'camera-s': cameraS,
  'cloud-active-m': cloudActiveM,
  'cloud-m': cloudM,
  'cloud-off-m': cloudOffM,
  'cloud-s': cloudS,
  'computer-active-m': computerActiveM,
  'computer-m': computerM,
  'computer-active-s': computerActiveS,
  'computer-s': computerS,
  'datacenter-active-m': datacenterActiveM,
  'datacenter-m': datacenterM,
  'fingerprint-m': fingerprintM,
  'headphone-active-m': headphoneActiveM,
  'headphone-m': headphoneM,
  'headphone-active-s': headphoneActiveS,
  'headphone-s': headphoneS,
  'headset-mic-active-m': headsetMicActiveM,
  'headset-mic-m': headsetMicM,
  'mic-active-m': micActiveM,
  'mic-m': micM,
  'mic-active-s': micActiveS,
  'mic-s': micS,
  'phone-active-m': phoneActiveM,
  'phone-m': phoneM,
  'radar-active-m': radarActiveM,
  'radar-m': radarM,
  'rfid-m': rfidM,
  'rfid-off-s': rfidOffS,
  'rfid-s': rfidS,
  'sensor-active-m': sensorActiveM,
  'sensor-m': sensorM,
  'sim-card-active-m': simCardActiveM,
  'sim-card-m': simCardM,
  'smartphone-active-m': smartphoneActiveM,
  'smartphone-m': smartphoneM,
  'smartphone-active-s': smartphoneActiveS,
  'smartphone-s': smartphoneS,
  'tv-active-m': tvActiveM,
  'tv-m': tvM,
  'usb-active-m': usbActiveM,
  'usb-m': usbM,
  'wifi-m': wifiM,
  'wifi-off-m': wifiOffM,
};
