// Written by `npm run icons` from ../drawings/navigation.ts; changes belong there.
export const arrowBackwardM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M15 9H5.828L8.914 12.086L7.5 13.5L2 8L7.5 2.5L8.914 3.914L5.828 7H15C18.866 7 22 10.134 22 14C22 17.866 18.866 21 15 21H6V19H15C17.761 19 20 16.761 20 14C20 11.239 17.761 9 15 9Z" fill="currentColor"/>
</svg>
`;
export const arrowBackwardS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10 6H4.828L5.914 7.086L4.5 8.5L1 5L4.5 1.5L5.914 2.914L4.828 4H10C12.761 4 15 6.239 15 9C15 11.761 12.761 14 10 14H4V12H10C11.657 12 13 10.657 13 9C13 7.343 11.657 6 10 6Z" fill="currentColor"/>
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
<path d="M18.172 9H9C6.239 9 4 11.239 4 14C4 16.761 6.239 19 9 19H18V21H9C5.134 21 2 17.866 2 14C2 10.134 5.134 7 9 7H18.172L15.086 3.914L16.5 2.5L22 8L16.5 13.5L15.086 12.086Z" fill="currentColor"/>
</svg>
`;
export const arrowForwardS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.172 6H6C4.343 6 3 7.343 3 9C3 10.657 4.343 12 6 12H12V14H6C3.239 14 1 11.761 1 9C1 6.239 3.239 4 6 4H11.172L10.086 2.914L11.5 1.5L15 5L11.5 8.5L10.086 7.086Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftDoubleM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.293 12L11.293 5L12.707 6.414L7.121 12L12.707 17.586L11.293 19ZM11.293 12L18.293 5L19.707 6.414L14.121 12L19.707 17.586L18.293 19Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftDoubleS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2.293 8L7.293 3L8.707 4.414L5.121 8L8.707 11.586L7.293 13ZM7.293 8L12.293 3L13.707 4.414L10.121 8L13.707 11.586L12.293 13Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftRightM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.828 16H21V18H6.828L9.414 20.586L8 22L3 17L8 12L9.414 13.414ZM17.172 8H3V6H17.172L14.586 3.414L16 2L21 7L16 12L14.586 10.586Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftRightS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.828 10H14V12H5.828L7.414 13.586L6 15L2 11L6 7L7.414 8.414ZM10.172 6H2V4H10.172L8.586 2.414L10 1L14 5L10 9L8.586 7.586Z" fill="currentColor"/>
</svg>
`;
export const arrowRightDoubleM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.707 5L19.707 12L12.707 19L11.293 17.586L16.879 12L11.293 6.414ZM5.707 5L12.707 12L5.707 19L4.293 17.586L9.879 12L4.293 6.414Z" fill="currentColor"/>
</svg>
`;
export const arrowRightDoubleS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8.707 3L13.707 8L8.707 13L7.293 11.586L10.879 8L7.293 4.414ZM3.707 3L8.707 8L3.707 13L2.293 11.586L5.879 8L2.293 4.414Z" fill="currentColor"/>
</svg>
`;
export const arrowUpDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16 17.172V3H18V17.172L20.586 14.586L22 16L17 21L12 16L13.414 14.586ZM8 6.828V21H6V6.828L3.414 9.414L2 8L7 3L12 8L10.586 9.414Z" fill="currentColor"/>
</svg>
`;
export const arrowUpDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10 10.172V2H12V10.172L13.586 8.586L15 10L11 14L7 10L8.414 8.586ZM6 5.828V14H4V5.828L2.414 7.414L1 6L5 2L9 6L7.586 7.414Z" fill="currentColor"/>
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
<path d="M2 4H10L6 8Z" fill="currentColor"/>
</svg>
`;
export const chevronLeftXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 2V10L4 6Z" fill="currentColor"/>
</svg>
`;
export const chevronRightXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 10V2L8 6Z" fill="currentColor"/>
</svg>
`;
export const chevronUpXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10 8H2L6 4Z" fill="currentColor"/>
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
<path d="M6.793 8L11.793 3L13.207 4.414L9.621 8L13.207 11.586L11.793 13ZM3 3H5V13H3Z" fill="currentColor"/>
</svg>
`;
export const skipRightM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.207 5L14.207 12L7.207 19L5.793 17.586L11.379 12L5.793 6.414ZM17 5H19V19H17Z" fill="currentColor"/>
</svg>
`;
export const skipRightS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.207 3L9.207 8L4.207 13L2.793 11.586L6.379 8L2.793 4.414ZM11 3H13V13H11Z" fill="currentColor"/>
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
