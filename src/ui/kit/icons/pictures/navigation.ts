// Written by `npm run icons` from ../drawings/navigation.ts; changes belong there.
export const arrowDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 10.172V2H9V10.172L12.586 6.586L14 8L8 14L2 8L3.414 6.586Z" fill="currentColor"/>
</svg>
`;
export const arrowLeftRightM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M17.172 18H3V16H17.172L14.586 13.414L16 12L21 17L16 22L14.586 20.586ZM6.828 6H21V8H6.828L9.414 10.586L8 12L3 7L8 2L9.414 3.414Z" fill="currentColor"/>
</svg>
`;
export const arrowRightM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16.172 13H4V11H16.172L11.586 6.414L13 5L20 12L13 19L11.586 17.586Z" fill="currentColor"/>
</svg>
`;
export const arrowUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9 5.828V14H7V5.828L3.414 9.414L2 8L8 2L14 8L12.586 9.414Z" fill="currentColor"/>
</svg>
`;
export const chevronDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 16.207L5 9.207L6.414 7.793L12 13.379L17.586 7.793L19 9.207Z" fill="currentColor"/>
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
<path d="M6.207 3L11.207 8L6.207 13L4.793 11.586L8.379 8L4.793 4.414Z" fill="currentColor"/>
</svg>
`;
export const chevronRightXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 2L8 6L4 10Z" fill="currentColor"/>
</svg>
`;
export const chevronUpM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 7.793L19 14.793L17.586 16.207L12 10.621L6.414 16.207L5 14.793Z" fill="currentColor"/>
</svg>
`;
export const chevronUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 4.793L13 9.793L11.586 11.207L8 7.621L4.414 11.207L3 9.793Z" fill="currentColor"/>
</svg>
`;

export const navigation = {
  'arrow-down-s': arrowDownS,
  'arrow-left-right-m': arrowLeftRightM,
  'arrow-right-m': arrowRightM,
  'arrow-up-s': arrowUpS,
  'chevron-down-m': chevronDownM,
  'chevron-down-s': chevronDownS,
  'chevron-left-s': chevronLeftS,
  'chevron-right-s': chevronRightS,
  'chevron-right-xs': chevronRightXs,
  'chevron-up-m': chevronUpM,
  'chevron-up-s': chevronUpS,
};
