// Written by `npm run icons` from ../drawings/charts.ts; changes belong there.
export const barChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20ZM9 14H7V17H9ZM14 7H12V17H14ZM19 11H17V17H19Z" fill="currentColor"/>
</svg>
`;
export const barChartActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H13C13.552 2 14 2.448 14 3V13C14 13.552 13.552 14 13 14H3C2.448 14 2 13.552 2 13ZM7 8H5V11H7ZM10 4H8V11H10ZM13 6H11V11H13Z" fill="currentColor"/>
</svg>
`;
export const barChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 21V3H5V19H21V21ZM7 14H9V17H7ZM12 7H14V17H12ZM17 11H19V17H17Z" fill="currentColor"/>
</svg>
`;
export const barChartS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 14V2H4V12H14V14ZM5 8H7V11H5ZM8 4H10V11H8ZM11 6H13V11H11Z" fill="currentColor"/>
</svg>
`;
export const inputChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V10H15.434L13.239 13.657L9.634 3.357L3 17.511ZM21 12V20C21 20.552 20.552 21 20 21H4C3.866 21 3.734 20.973 3.61 20.921L9.366 8.643L12.761 18.343L16.566 12Z" fill="currentColor"/>
</svg>
`;
export const inputChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 21V3H5V15.943L9.495 2.958L13.239 13.657L15.434 10H22V12H16.566L12.761 18.343L9.505 9.042L6.058 19H21V21Z" fill="currentColor"/>
</svg>
`;
export const lineChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V4.563L20.747 4.341L14.451 11.537L10.88 7.965L6.191 14.412L7.809 15.588L11.12 11.035L14.549 14.463L21 7.09V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20Z" fill="currentColor"/>
</svg>
`;
export const lineChartActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3C2 2.448 2.448 2 3 2H13C13.552 2 14 2.448 14 3V3.067L13.744 2.846L9.904 7.283L7.33 5.018L4.186 9.419L5.814 10.581L7.67 7.982L10.096 10.117L14 5.606V13C14 13.552 13.552 14 13 14H3C2.448 14 2 13.552 2 13Z" fill="currentColor"/>
</svg>
`;
export const lineChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 21V3H5V19H21V21ZM11.12 11.035L7.809 15.588L6.191 14.412L10.88 7.965L14.451 11.537L20.747 4.341L22.253 5.659L14.549 14.463Z" fill="currentColor"/>
</svg>
`;
export const lineChartS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 14V2H4V12H14V14ZM7.67 7.982L5.814 10.581L4.186 9.419L7.33 5.018L9.904 7.283L13.744 2.846L15.256 4.154L10.096 10.117Z" fill="currentColor"/>
</svg>
`;
export const noiseChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20ZM8 4H6V18H8ZM11 9H9V13H11ZM14 7H12V15H14ZM17 10H15V14H17ZM20 6H18V14H20Z" fill="currentColor"/>
</svg>
`;
export const noiseChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 21V3H5V19H21V21ZM6 4H8V18H6ZM9 9H11V13H9ZM12 7H14V15H12ZM15 10H17V14H15ZM18 6H20V14H18Z" fill="currentColor"/>
</svg>
`;
export const pieChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M21.95 13C21.753 14.954 20.986 16.808 19.743 18.329L14.414 13ZM18.329 19.743C15.015 22.451 10.346 22.751 6.714 20.489C3.081 18.226 1.291 13.904 2.26 9.736C3.229 5.568 6.742 2.478 11 2.05V12C11 12.265 11.105 12.52 11.293 12.707ZM13 2.05C17.732 2.526 21.474 6.268 21.95 11H13Z" fill="currentColor"/>
</svg>
`;
export const pieChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 17.425 17.674 21.861 12.25 21.997C6.827 22.133 2.284 17.919 2.013 12.501C1.741 7.082 5.839 2.435 11.249 2.028C16.659 1.621 21.407 5.602 21.95 11C21.983 11.332 22 11.666 22 12ZM18.32 16.905C19.199 15.772 19.758 14.423 19.937 13H14.414ZM16.905 18.32L11.293 12.707C11.105 12.52 11 12.265 11 12V4.063C7.652 4.485 4.929 6.961 4.193 10.254C3.456 13.547 4.865 16.947 7.714 18.755C10.563 20.563 14.24 20.388 16.905 18.32ZM19.937 11C19.481 7.375 16.625 4.519 13 4.063V11Z" fill="currentColor"/>
</svg>
`;
export const pulseActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H7.583L5.25 11H3ZM11.146 3H20C20.552 3 21 3.448 21 4V11H17.25L14.662 19.874ZM21 13V20C21 20.552 20.552 21 20 21H16.417L18.75 13ZM12.854 21H4C3.448 21 3 20.552 3 20V13H6.75L9.338 4.126Z" fill="currentColor"/>
</svg>
`;
export const pulseM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.67 13H1V11H5.33L9.657 0.491L14.657 17.491L17.33 11H23V13H18.67L14.343 23.509L9.343 6.509Z" fill="currentColor"/>
</svg>
`;
export const searchPulseActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M17.532 16.117L22.007 20.593L20.593 22.007L16.117 17.532C13.556 19.578 10.085 20.069 7.056 18.815C4.027 17.56 1.92 14.758 1.556 11.5H7.112L8.661 8.469L11.918 17.12L14.447 11.5H16.5V9.5H13.153L12.082 11.88L8.939 3.531L5.888 9.5H1.556C1.981 5.697 4.764 2.579 8.495 1.726C12.225 0.874 16.087 2.473 18.122 5.714C20.157 8.955 19.92 13.128 17.532 16.117Z" fill="currentColor"/>
</svg>
`;
export const searchPulseM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M17.532 16.117L22.007 20.593L20.593 22.007L16.117 17.532C13.556 19.578 10.085 20.069 7.056 18.815C4.027 17.56 1.92 14.758 1.556 11.5H1.5V9.5H1.556C1.981 5.697 4.764 2.579 8.495 1.726C12.225 0.874 16.087 2.473 18.122 5.714C20.157 8.955 19.92 13.128 17.532 16.117ZM8.989 3.665L12.082 11.88L13.153 9.5H15.8V11.5H14.447L11.918 17.12L8.661 8.469L7.112 11.5H3.572C3.983 14.349 6.096 16.656 8.899 17.314C11.701 17.973 14.62 16.849 16.258 14.481C17.895 12.114 17.916 8.985 16.31 6.596C14.705 4.207 11.8 3.044 8.989 3.665ZM8.854 3.696C6.073 4.369 3.981 6.667 3.572 9.5H5.888Z" fill="currentColor"/>
</svg>
`;
export const sinWaveActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V4.5H20.8V5.088L20.563 4.6L20.136 4.808L19.492 5.32L18.994 6.122L18.578 7.015L18.183 8.055L17.798 9.207L17.418 10.444L16.668 12.979L16.298 14.182L15.933 15.273L15.578 16.207L15.244 16.925L15 17.317L15.035 17.375L15.162 17.499L15 17.443L14.838 17.499L14.965 17.375L15 17.317L14.756 16.925L14.422 16.207L14.067 15.273L13.702 14.182L13.332 12.979L12.582 10.444L12.202 9.207L11.817 8.055L11.422 7.015L11.006 6.122L10.535 5.364L9.912 4.755L9 4.443L8.088 4.755L7.465 5.364L6.994 6.122L6.578 7.015L6.183 8.055L5.798 9.207L5.418 10.444L4.668 12.979L4.298 14.182L3.933 15.273L3.578 16.207L3.244 16.925L3 17.317ZM21 6.683V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20V19.5H3.2V18.912L3.437 19.4L3.864 19.192L4.508 18.68L5.006 17.878L5.422 16.985L5.817 15.945L6.202 14.793L6.582 13.556L7.332 11.021L7.702 9.818L8.067 8.727L8.422 7.793L8.756 7.075L9 6.683L8.965 6.625L8.838 6.501L9 6.557L9.162 6.501L9.035 6.625L9 6.683L9.244 7.075L9.578 7.793L9.933 8.727L10.298 9.818L10.668 11.021L11.418 13.556L11.798 14.793L12.183 15.945L12.578 16.985L12.994 17.878L13.465 18.636L14.088 19.245L15 19.557L15.912 19.245L16.535 18.636L17.006 17.878L17.422 16.985L17.817 15.945L18.202 14.793L18.582 13.556L19.332 11.021L19.702 9.818L20.067 8.727L20.422 7.793L20.756 7.075Z" fill="currentColor"/>
</svg>
`;
export const sinWaveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.864 19.192L3.437 19.4L3.2 18.912V19.5H1V17.5H2.77L2.792 17.489L2.992 17.33L3.244 16.925L3.578 16.207L3.933 15.273L4.298 14.182L4.668 12.979L5.418 10.444L5.798 9.207L6.183 8.055L6.578 7.015L6.994 6.122L7.465 5.364L8.088 4.755L9 4.443L9.912 4.755L10.535 5.364L11.006 6.122L11.422 7.015L11.817 8.055L12.202 9.207L12.582 10.444L13.332 12.979L13.702 14.182L14.067 15.273L14.422 16.207L14.756 16.925L15 17.317L15.244 16.925L15.578 16.207L15.933 15.273L16.298 14.182L16.668 12.979L17.418 10.444L17.798 9.207L18.183 8.055L18.578 7.015L18.994 6.122L19.492 5.32L20.136 4.808L20.563 4.6L20.8 5.088V4.5H23V6.5H21.23L21.208 6.511L21.008 6.67L20.756 7.075L20.422 7.793L20.067 8.727L19.702 9.818L19.332 11.021L18.582 13.556L18.202 14.793L17.817 15.945L17.422 16.985L17.006 17.878L16.535 18.636L15.912 19.245L15 19.557L14.088 19.245L13.465 18.636L12.994 17.878L12.578 16.985L12.183 15.945L11.798 14.793L11.418 13.556L10.668 11.021L10.298 9.818L9.933 8.727L9.578 7.793L9.244 7.075L9 6.683L8.756 7.075L8.422 7.793L8.067 8.727L7.702 9.818L7.332 11.021L6.582 13.556L6.202 14.793L5.817 15.945L5.422 16.985L5.006 17.878L4.508 18.68ZM9 6.683L9.035 6.625L9.162 6.501L9 6.557L8.838 6.501L8.965 6.625ZM15 17.317L14.965 17.375L14.838 17.499L15 17.443L15.162 17.499L15.035 17.375Z" fill="currentColor"/>
</svg>
`;
export const soundWaveActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H15.5V21H4C3.448 21 3 20.552 3 20V14H4V10H3ZM17.5 3H20C20.552 3 21 3.448 21 4V10H20V14H21V20C21 20.552 20.552 21 20 21H17.5ZM8.5 6H6.5V18H8.5ZM13 8H11V16H13Z" fill="currentColor"/>
</svg>
`;
export const soundWaveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 10H4V14H2ZM6.5 6H8.5V18H6.5ZM11 8H13V16H11ZM15.5 3H17.5V21H15.5ZM20 10H22V14H20Z" fill="currentColor"/>
</svg>
`;

export const charts = {
  'bar-chart-active-m': barChartActiveM,
  'bar-chart-active-s': barChartActiveS,
  'bar-chart-m': barChartM,
  'bar-chart-s': barChartS,
  'input-chart-active-m': inputChartActiveM,
  'input-chart-m': inputChartM,
  'line-chart-active-m': lineChartActiveM,
  'line-chart-active-s': lineChartActiveS,
  'line-chart-m': lineChartM,
  'line-chart-s': lineChartS,
  'noise-chart-active-m': noiseChartActiveM,
  'noise-chart-m': noiseChartM,
  'pie-chart-active-m': pieChartActiveM,
  'pie-chart-m': pieChartM,
  'pulse-active-m': pulseActiveM,
  'pulse-m': pulseM,
  'search-pulse-active-m': searchPulseActiveM,
  'search-pulse-m': searchPulseM,
  'sin-wave-active-m': sinWaveActiveM,
  'sin-wave-m': sinWaveM,
  'sound-wave-active-m': soundWaveActiveM,
  'sound-wave-m': soundWaveM,
};
