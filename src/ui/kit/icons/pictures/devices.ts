// Written by `npm run icons` from ../drawings/devices.ts; changes belong there.
export const cloudM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7 20C4.035 20 1.514 17.834 1.068 14.902C0.622 11.97 2.385 9.152 5.217 8.271C6.093 4.833 9.404 2.594 12.921 3.061C16.439 3.528 19.05 6.553 18.999 10.101C21.514 10.614 23.233 12.948 22.975 15.502C22.717 18.056 20.567 20 18 20ZM7 18H18C19.287 18 20.43 17.179 20.842 15.96C21.254 14.741 20.843 13.395 19.82 12.615C18.797 11.834 17.39 11.793 16.323 12.513C17.38 10.694 17.186 8.408 15.836 6.794C14.487 5.179 12.272 4.582 10.294 5.3C8.317 6.017 7 7.896 7 10C4.791 10 3 11.791 3 14C3 16.209 4.791 18 7 18Z" fill="currentColor"/>
</svg>
`;

export const devices = {
  'cloud-m': cloudM,
};
