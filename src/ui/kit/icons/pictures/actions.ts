// Written by `npm run icons` from ../drawings/actions.ts; changes belong there.
export const Checkmark = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10 17.314L5.293 12.607L6.707 11.193L10 14.486L17.293 7.193L18.707 8.607Z" fill="currentColor"/>
</svg>
`;
export const Subtract = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 11H19V13H5Z" fill="currentColor"/>
</svg>
`;

export const actions = {
  'check-m': Checkmark,
  'subtract-m': Subtract,
};
