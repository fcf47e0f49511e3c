// Written by `npm run icons` from ../drawings/charts.ts; changes belong there.
export const barChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 21V3H5V19H21V21ZM7 14H9V17H7ZM12 7H14V17H12ZM17 11H19V17H17Z" fill="currentColor"/>
</svg>
`;

export const charts = {
  'bar-chart-m': barChartM,
};
