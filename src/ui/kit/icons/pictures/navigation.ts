// Written by `npm run icons` from ../drawings/navigation.ts; changes belong there.
export const arrowBackwardM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.828 9L8.914 12.086L7.5 13.5L2 8L7.5 2.5L8.914 3.914L5.828 7H16C19.314 7 22 9.686 22 13V15C22 18.314 19.314 21 16 21H6V19H16C18.209 19 20 17.209 20 15V13C20 10.791 18.209 9 16 9Z" fill="currentColor"/>
</svg>
`;
export const arrowBackwardS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.828 6.333L6.248 7.752L4.833 9.167L1 5.333L4.833 1.5L6.248 2.914L4.828 4.333H10.667C13.06 4.333 15 6.273 15 8.667V9.667C15 12.06 13.06 14 10.667 14H4V12H10.667C11.955 12 13 10.955 13 9.667V8.667C13 7.378 11.955 6.333 10.667 6.333Z" fill="currentColor"/>
</svg>
`;
export const arrowDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 16.172V4H13V16.172L17.586 11.586L19 13L12 20L5 13L6.414 11.586Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.828 11H20V13H7.828L12.414 17.586L11 19L4 12L11 5L12.414 6.414Z" fill="currentColor"/>
</svg>
`;
export const arrowRightM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16.172 13H4V11H16.172L11.586 6.414L13 5L20 12L13 19L11.586 17.586Z" fill="currentColor"/>
</svg>
`;
export const arrowUpM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M13 7.828V20H11V7.828L6.414 12.414L5 11L12 4L19 11L17.586 12.414Z" fill="currentColor"/>
</svg>
`;
export const arrowDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 10.172V2H9V10.172L12.586 6.586L14 8L8 14L2 8L3.414 6.586Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.828 7H14V9H5.828L9.414 12.586L8 14L2 8L8 2L9.414 3.414Z" fill="currentColor"/>
</svg>
`;
export const arrowRightS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.172 9H2V7H10.172L6.586 3.414L8 2L14 8L8 14L6.586 12.586Z" fill="currentColor"/>
</svg>
`;
export const arrowUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9 5.828V14H7V5.828L3.414 9.414L2 8L8 2L14 8L12.586 9.414Z" fill="currentColor"/>
</svg>
`;
export const arrowForwardM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M18.172 9H8C5.791 9 4 10.791 4 13V15C4 17.209 5.791 19 8 19H18V21H8C4.686 21 2 18.314 2 15V13C2 9.686 4.686 7 8 7H18.172L15.086 3.914L16.5 2.5L22 8L16.5 13.5L15.086 12.086Z" fill="currentColor"/>
</svg>
`;
export const arrowForwardS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.172 6.333H5.333C4.045 6.333 3 7.378 3 8.667V9.667C3 10.955 4.045 12 5.333 12H12V14H5.333C2.94 14 1 12.06 1 9.667V8.667C1 6.273 2.94 4.333 5.333 4.333H11.172L9.752 2.914L11.167 1.5L15 5.333L11.167 9.167L9.752 7.752Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftDoubleM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.293 12L11.293 5L12.707 6.414L7.121 12L12.707 17.586L11.293 19ZM11.293 12L18.293 5L19.707 6.414L14.121 12L19.707 17.586L18.293 19Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftDoubleS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2.46 8L7.126 3.333L8.54 4.748L5.288 8L8.54 11.252L7.126 12.667ZM7.46 8L12.126 3.333L13.54 4.748L10.288 8L13.54 11.252L12.126 12.667Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftRightM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.828 16H21V18H6.828L9.414 20.586L8 22L3 17L8 12L9.414 13.414ZM17.172 8H3V6H17.172L14.586 3.414L16 2L21 7L16 12L14.586 10.586Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftRightS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.828 10.333H14V12.333H5.828L6.914 13.419L5.5 14.833L2 11.333L5.5 7.833L6.914 9.248ZM10.172 5.667H2V3.667H10.172L9.086 2.581L10.5 1.167L14 4.667L10.5 8.167L9.086 6.752Z" fill="currentColor"/>
</svg>
`;
export const arrowRightDoubleM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.707 5L19.707 12L12.707 19L11.293 17.586L16.879 12L11.293 6.414ZM5.707 5L12.707 12L5.707 19L4.293 17.586L9.879 12L4.293 6.414Z" fill="currentColor"/>
</svg>
`;
export const arrowRightDoubleS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8.874 3.333L13.54 8L8.874 12.667L7.46 11.252L10.712 8L7.46 4.748ZM3.874 3.333L8.54 8L3.874 12.667L2.46 11.252L5.712 8L2.46 4.748Z" fill="currentColor"/>
</svg>
`;
export const arrowUpDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16 17.172V3H18V17.172L20.586 14.586L22 16L17 21L12 16L13.414 14.586ZM8 6.828V21H6V6.828L3.414 9.414L2 8L7 3L12 8L10.586 9.414Z" fill="currentColor"/>
</svg>
`;
export const arrowUpDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.333 10.172V2H12.333V10.172L13.419 9.086L14.833 10.5L11.333 14L7.833 10.5L9.248 9.086ZM5.667 5.828V14H3.667V5.828L2.581 6.914L1.167 5.5L4.667 2L8.167 5.5L6.752 6.914Z" fill="currentColor"/>
</svg>
`;
export const chevronDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 16.207L5 9.207L6.414 7.793L12 13.379L17.586 7.793L19 9.207Z" fill="currentColor"/>
</svg>
`;
export const chevronLeftM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.793 12L14.793 5L16.207 6.414L10.621 12L16.207 17.586L14.793 19Z" fill="currentColor"/>
</svg>
`;
export const chevronRightM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16.207 12L9.207 19L7.793 17.586L13.379 12L7.793 6.414L9.207 5Z" fill="currentColor"/>
</svg>
`;
export const chevronUpM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 7.793L19 14.793L17.586 16.207L12 10.621L6.414 16.207L5 14.793Z" fill="currentColor"/>
</svg>
`;
export const chevronDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 11.207L3 6.207L4.414 4.793L8 8.379L11.586 4.793L13 6.207Z" fill="currentColor"/>
</svg>
`;
export const chevronLeftS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.793 8L9.793 3L11.207 4.414L7.621 8L11.207 11.586L9.793 13Z" fill="currentColor"/>
</svg>
`;
export const chevronRightS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.207 8L6.207 13L4.793 11.586L8.379 8L4.793 4.414L6.207 3Z" fill="currentColor"/>
</svg>
`;
export const chevronUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 4.793L13 9.793L11.586 11.207L8 7.621L4.414 11.207L3 9.793Z" fill="currentColor"/>
</svg>
`;
export const chevronDownXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10 4L6 8L2 4Z" fill="currentColor"/>
</svg>
`;
export const chevronLeftXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 10L4 6L8 2Z" fill="currentColor"/>
</svg>
`;
export const chevronRightXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 2L8 6L4 10Z" fill="currentColor"/>
</svg>
`;
export const chevronUpXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 8L6 4L10 8Z" fill="currentColor"/>
</svg>
`;
export const nextStepM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 13V11H11.172L7.586 7.414L9 6L14 11H17.172L13.586 7.414L15 6L21 12L15 18L13.586 16.586L17.172 13H14L9 18L7.586 16.586L11.172 13Z" fill="currentColor"/>
</svg>
`;
export const skipLeftM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.793 12L16.793 5L18.207 6.414L12.621 12L18.207 17.586L16.793 19ZM5 5H7V19H5Z" fill="currentColor"/>
</svg>
`;
export const skipLeftS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.293 8L10.96 3.333L12.374 4.748L9.121 8L12.374 11.252L10.96 12.667ZM3.333 3.333H5.333V12.667H3.333Z" fill="currentColor"/>
</svg>
`;
export const skipRightM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.207 5L14.207 12L7.207 19L5.793 17.586L11.379 12L5.793 6.414ZM17 5H19V19H17Z" fill="currentColor"/>
</svg>
`;
export const skipRightS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.04 3.333L9.707 8L5.04 12.667L3.626 11.252L6.879 8L3.626 4.748ZM10.667 3.333H12.667V12.667H10.667Z" fill="currentColor"/>
</svg>
`;

export const navigation = {
  'arrow-backward-m': arrowBackwardM,
  'arrow-backward-s': arrowBackwardS,
  'arrow-down-m': arrowDownM,
  'arrow-left-m': arrowLeftM,
  'arrow-right-m': arrowRightM,
  'arrow-up-m': arrowUpM,
  'arrow-down-s': arrowDownS,
  'arrow-left-s': arrowLeftS,
  'arrow-right-s': arrowRightS,
  'arrow-up-s': arrowUpS,
  'arrow-forward-m': arrowForwardM,
  'arrow-forward-s': arrowForwardS,
  'arrow-left-double-m': arrowLeftDoubleM,
  'arrow-left-double-s': arrowLeftDoubleS,
  'arrow-left-right-m': arrowLeftRightM,
  'arrow-left-right-s': arrowLeftRightS,
  'arrow-right-double-m': arrowRightDoubleM,
  'arrow-right-double-s': arrowRightDoubleS,
  'arrow-up-down-m': arrowUpDownM,
  'arrow-up-down-s': arrowUpDownS,
  'chevron-down-m': chevronDownM,
  'chevron-left-m': chevronLeftM,
  'chevron-right-m': chevronRightM,
  'chevron-up-m': chevronUpM,
  'chevron-down-s': chevronDownS,
  'chevron-left-s': chevronLeftS,
  'chevron-right-s': chevronRightS,
  'chevron-up-s': chevronUpS,
  'chevron-down-xs': chevronDownXs,
  'chevron-left-xs': chevronLeftXs,
  'chevron-right-xs': chevronRightXs,
  'chevron-up-xs': chevronUpXs,
  'next-step-m': nextStepM,
  'skip-left-m': skipLeftM,
  'skip-left-s': skipLeftS,
  'skip-right-m': skipRightM,
  'skip-right-s': skipRightS,
};
