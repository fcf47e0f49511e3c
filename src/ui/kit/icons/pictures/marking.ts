// Written by `npm run icons` from ../drawings/marking.ts; changes belong there.
export const filterM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V6L15 13.5V18.5L9 21.5V13.5L2 6ZM20 5H4V5.212L11 12.712V18.264L13 17.264V12.712L20 5.212Z" fill="currentColor"/>
</svg>
`;
export const starActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 0.7L10.175 5.507L15.418 6.09L11.519 9.643L12.585 14.81L8 12.2L3.415 14.81L4.481 9.643L0.582 6.09L5.825 5.507Z" fill="currentColor"/>
</svg>
`;
export const starS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M8 0.7L10.175 5.507L15.418 6.09L11.519 9.643L12.585 14.81L8 12.2L3.415 14.81L4.481 9.643L0.582 6.09L5.825 5.507ZM9.16 6.903L8 4.339L6.84 6.903L4.042 7.214L6.123 9.11L5.554 11.867L8 10.474L10.446 11.867L9.877 9.11L11.958 7.214Z" fill="currentColor"/>
</svg>
`;

export const marking = {
  'filter-m': filterM,
  'star-active-s': starActiveS,
  'star-s': starS,
};
