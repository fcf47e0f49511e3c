// Written by `npm run icons` from ../drawings/charts.ts; changes belong there.
export const barChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20ZM9 14H7V17H9ZM14 7H12V17H14ZM19 11H17V17H19Z" fill="currentColor"/>
</svg>
`;
/**
 * The fill rule is even-odd, so the three bars lying inside the rounded panel become see-through
 * holes. The last bar spans x 11 to 13, which leaves one unit of panel before its right edge at
 * 14.
 */
export const barChartActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H13C13.552 2 14 2.448 14 3V13C14 13.552 13.552 14 13 14H3C2.448 14 2 13.552 2 13ZM7 8H5V11H7ZM10 4H8V11H10ZM13 6H11V11H13Z" fill="currentColor"/>
</svg>
`;
/**
 * The axis and the three bars are separate shapes that never overlap, so the default fill rule is
 * enough. The bars stop at y 17, two units above the axis top at 19.
 */
export const barChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 21V3H5V19H21V21ZM7 14H9V17H7ZM12 7H14V17H12ZM17 11H19V17H17Z" fill="currentColor"/>
</svg>
`;
/**
 * This is redrawn for the 16 grid rather than scaled. Bars and axis stay 2 units thick, where
 * shrinking a 24-unit drawing would give about 1.33. The gap between bars and axis drops to one
 * unit.
 */
export const barChartS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 14V2H4V12H14V14ZM5 8H7V11H5ZM8 4H10V11H8ZM11 6H13V11H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The trace is the empty band between two filled pieces, not a hole, so no fill rule is set. At
 * its peak, y 3.357, the upper piece is a strip just 0.357 units high under the panel edge at 3.
 * Moving that point up would split the piece in two.
 */
export const inputChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V10H15.434L13.239 13.657L9.634 3.357L3 17.511ZM21 12V20C21 20.552 20.552 21 20 21H4C3.866 21 3.734 20.973 3.61 20.921L9.366 8.643L12.761 18.343L16.566 12Z" fill="currentColor"/>
</svg>
`;
/**
 * Axis and trace form one outline. The trace leaves the vertical axis at y 15.943 and meets the
 * horizontal one at x 6.058, so there is no overlap to resolve. Its right end reaches x 22, one
 * unit past the axis.
 */
export const inputChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 21V3H5V15.943L9.495 2.958L13.239 13.657L15.434 10H22V12H16.566L12.761 18.343L9.505 9.042L6.058 19H21V21Z" fill="currentColor"/>
</svg>
`;
/**
 * A single contour draws both panel and line. The line is a slot that enters through the right
 * edge between y 4.563 and 7.09, runs down to the lower left and comes back. Because the slot is
 * open at the edge, no even-odd rule is needed.
 */
export const lineChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V4.563L20.747 4.341L14.451 11.537L10.88 7.965L6.191 14.412L7.809 15.588L11.12 11.035L14.549 14.463L21 7.09V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20Z" fill="currentColor"/>
</svg>
`;
/**
 * As in the 24-unit drawing, the line is a slot, here open on the right edge from y 3.067 to
 * 5.606. The rounded corner ends at y 3, so the slot starts right beneath it and can hardly move
 * higher.
 */
export const lineChartActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3C2 2.448 2.448 2 3 2H13C13.552 2 14 2.448 14 3V3.067L13.744 2.846L9.904 7.283L7.33 5.018L4.186 9.419L5.814 10.581L7.67 7.982L10.096 10.117L14 5.606V13C14 13.552 13.552 14 13 14H3C2.448 14 2 13.552 2 13Z" fill="currentColor"/>
</svg>
`;
/**
 * The line is a closed outline, not a stroke, so its thickness lives in the points. From 7.809
 * 15.588 to 6.191 14.412 is 1.618 across and 1.176 down, a length of 2. Moving one side alone
 * makes the line uneven.
 */
export const lineChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 21V3H5V19H21V21ZM11.12 11.035L7.809 15.588L6.191 14.412L10.88 7.965L14.451 11.537L20.747 4.341L22.253 5.659L14.549 14.463Z" fill="currentColor"/>
</svg>
`;
/**
 * The line keeps the 2-unit thickness of the larger size: its lower end measures 1.628 by 1.162,
 * which is a length of 2. Its upper end reaches x 15.256, past the axis end at 14 but still inside
 * the view box.
 */
export const lineChartS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 14V2H4V12H14V14ZM7.67 7.982L5.814 10.581L4.186 9.419L7.33 5.018L9.904 7.283L13.744 2.846L15.256 4.154L10.096 10.117Z" fill="currentColor"/>
</svg>
`;
/**
 * Five holes, each 2 wide, repeat every 3 units from x 6 to 20, so one unit of panel is left
 * between neighbours and before the right edge.
 */
export const noiseChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20ZM8 4H6V18H8ZM11 9H9V13H11ZM14 7H12V15H14ZM17 10H15V14H17ZM20 6H18V14H20Z" fill="currentColor"/>
</svg>
`;
/**
 * The bars have the same coordinates as the holes in the active drawing, so the two line up when
 * one takes the place of the other. The first bar sits one unit from the axis on both sides, at x
 * 6 and y 18.
 */
export const noiseChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 21V3H5V19H21V21ZM6 4H8V18H6ZM9 9H11V13H9ZM12 7H14V15H12ZM15 10H17V14H15ZM18 6H20V14H18Z" fill="currentColor"/>
</svg>
`;
/**
 * Three separate slices leave 2-unit gaps: x 11 to 13, y 11 to 13, and a diagonal. The diagonal
 * edges follow y = x - 1.414 and y = x + 1.414, which are also 2 units apart when measured at
 * right angles.
 */
export const pieChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M21.95 13C21.753 14.954 20.986 16.808 19.743 18.329L14.414 13ZM18.329 19.743C15.015 22.451 10.346 22.751 6.714 20.489C3.081 18.226 1.291 13.904 2.26 9.736C3.229 5.568 6.742 2.478 11 2.05V12C11 12.265 11.105 12.52 11.293 12.707ZM13 2.05C17.732 2.526 21.474 6.268 21.95 11H13Z" fill="currentColor"/>
</svg>
`;
/**
 * A full disc of radius 10 is cut by three even-odd holes, and what remains is the rim and the
 * dividers. The holes reach radius 8: the point 19.937 13 lies 7.937 and 1 from the centre 12 12.
 * The rim is therefore 2 units thick.
 */
export const pieChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 17.425 17.674 21.861 12.25 21.997C6.827 22.133 2.284 17.919 2.013 12.501C1.741 7.082 5.839 2.435 11.249 2.028C16.659 1.621 21.407 5.602 21.95 11C21.983 11.332 22 11.666 22 12ZM18.32 16.905C19.199 15.772 19.758 14.423 19.937 13H14.414ZM16.905 18.32L11.293 12.707C11.105 12.52 11 12.265 11 12V4.063C7.652 4.485 4.929 6.961 4.193 10.254C3.456 13.547 4.865 16.947 7.714 18.755C10.563 20.563 14.24 20.388 16.905 18.32ZM19.937 11C19.481 7.375 16.625 4.519 13 4.063V11Z" fill="currentColor"/>
</svg>
`;
/**
 * Four panel pieces surround an empty pulse. The drawing is unchanged by a half turn about 12 12,
 * so points come in pairs that add up to 24, such as 11.146 and 12.854. A change to one point
 * needs the same change in its partner.
 */
export const pulseActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H7.583L5.25 11H3ZM11.146 3H20C20.552 3 21 3.448 21 4V11H17.25L14.662 19.874ZM21 13V20C21 20.552 20.552 21 20 21H16.417L18.75 13ZM12.854 21H4C3.448 21 3 20.552 3 20V13H6.75L9.338 4.126Z" fill="currentColor"/>
</svg>
`;
/**
 * One contour traces both sides of the pulse. It has the same half-turn symmetry, with 9.657 0.491
 * paired with 14.343 23.509. These tips sit about half a unit inside the view box, so making the
 * spikes taller would soon clip them.
 */
export const pulseM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.67 13H1V11H5.33L9.657 0.491L14.657 17.491L17.33 11H23V13H18.67L14.343 23.509L9.343 6.509Z" fill="currentColor"/>
</svg>
`;
/**
 * The lens is a disc of radius 9 around 10.5 10.5, and the handle belongs to the same contour. The
 * pulse is a slot open on the left rim between y 9.5 and 11.5. It stops at x 16.5, which keeps the
 * right rim whole.
 */
export const searchPulseActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M17.532 16.117L22.007 20.593L20.593 22.007L16.117 17.532C13.556 19.578 10.085 20.069 7.056 18.815C4.027 17.56 1.92 14.758 1.556 11.5H7.112L8.661 8.469L11.918 17.12L14.447 11.5H16.5V9.5H13.153L12.082 11.88L8.939 3.531L5.888 9.5H1.556C1.981 5.697 4.764 2.579 8.495 1.726C12.225 0.874 16.087 2.473 18.122 5.714C20.157 8.955 19.92 13.128 17.532 16.117Z" fill="currentColor"/>
</svg>
`;
/**
 * Holes of radius 7 inside the radius 9 lens leave a 2-unit rim. The pulse joins the rim on the
 * left but ends at x 15.8, so the areas above and below it connect on the right and form one large
 * hole. The upper left area is a second hole.
 */
export const searchPulseM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M17.532 16.117L22.007 20.593L20.593 22.007L16.117 17.532C13.556 19.578 10.085 20.069 7.056 18.815C4.027 17.56 1.92 14.758 1.556 11.5H1.5V9.5H1.556C1.981 5.697 4.764 2.579 8.495 1.726C12.225 0.874 16.087 2.473 18.122 5.714C20.157 8.955 19.92 13.128 17.532 16.117ZM8.989 3.665L12.082 11.88L13.153 9.5H15.8V11.5H14.447L11.918 17.12L8.661 8.469L7.112 11.5H3.572C3.983 14.349 6.096 16.656 8.899 17.314C11.701 17.973 14.62 16.849 16.258 14.481C17.895 12.114 17.916 8.985 16.31 6.596C14.705 4.207 11.8 3.044 8.989 3.665ZM8.854 3.696C6.073 4.369 3.981 6.667 3.572 9.5H5.888Z" fill="currentColor"/>
</svg>
`;
/**
 * The wave is the gap between an upper and a lower panel piece, built from short straight segments
 * instead of curves. At the crest, x 9, it runs from y 3.934 to 6.234. The trough at x 15 mirrors
 * this, from 17.766 to 20.066.
 */
export const sinWaveActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4H20.8V4.618L20.537 4.114L20.108 4.338L19.469 4.885L18.98 5.733L18.568 6.685L18.176 7.798L17.792 9.036L17.412 10.365L16.662 13.095L16.292 14.393L15.926 15.572L15.568 16.585L15.23 17.367L15 17.766L15.057 17.864L15.189 18.004L15 17.934L14.811 18.004L14.943 17.864L15 17.766L14.77 17.367L14.432 16.585L14.074 15.572L13.708 14.393L13.338 13.095L12.588 10.365L12.208 9.036L11.824 7.798L11.432 6.685L11.02 5.733L10.557 4.93L9.939 4.281L9 3.934L8.061 4.281L7.443 4.93L6.98 5.733L6.568 6.685L6.176 7.798L5.792 9.036L5.412 10.365L4.662 13.095L4.292 14.393L3.926 15.572L3.568 16.585L3.23 17.367L3 17.766ZM21 6.234V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20H3.2V19.382L3.463 19.886L3.892 19.662L4.531 19.115L5.02 18.267L5.432 17.315L5.824 16.202L6.208 14.964L6.588 13.635L7.338 10.905L7.708 9.607L8.074 8.428L8.432 7.415L8.77 6.633L9 6.234L8.943 6.136L8.811 5.996L9 6.066L9.189 5.996L9.057 6.136L9 6.234L9.23 6.633L9.568 7.415L9.926 8.428L10.292 9.607L10.662 10.905L11.412 13.635L11.792 14.964L12.176 16.202L12.568 17.315L12.98 18.267L13.443 19.07L14.061 19.719L15 20.066L15.939 19.719L16.557 19.07L17.02 18.267L17.432 17.315L17.824 16.202L18.208 14.964L18.588 13.635L19.338 10.905L19.708 9.607L20.074 8.428L20.432 7.415L20.77 6.633Z" fill="currentColor"/>
</svg>
`;
/**
 * The main contour runs along one side of the wave and returns along the other, with flat ends at
 * x 1 and 23. It reuses the edge points of the active drawing, so a change to the curve has to be
 * made in both.
 */
export const sinWaveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.892 19.662L3.463 19.886L3.2 19.382V20H1V18H2.754L2.764 17.995L2.969 17.819L3.23 17.367L3.568 16.585L3.926 15.572L4.292 14.393L4.662 13.095L5.412 10.365L5.792 9.036L6.176 7.798L6.568 6.685L6.98 5.733L7.443 4.93L8.061 4.281L9 3.934L9.939 4.281L10.557 4.93L11.02 5.733L11.432 6.685L11.824 7.798L12.208 9.036L12.588 10.365L13.338 13.095L13.708 14.393L14.074 15.572L14.432 16.585L14.77 17.367L15 17.766L15.23 17.367L15.568 16.585L15.926 15.572L16.292 14.393L16.662 13.095L17.412 10.365L17.792 9.036L18.176 7.798L18.568 6.685L18.98 5.733L19.469 4.885L20.108 4.338L20.537 4.114L20.8 4.618V4H23V6H21.246L21.236 6.005L21.031 6.181L20.77 6.633L20.432 7.415L20.074 8.428L19.708 9.607L19.338 10.905L18.588 13.635L18.208 14.964L17.824 16.202L17.432 17.315L17.02 18.267L16.557 19.07L15.939 19.719L15 20.066L14.061 19.719L13.443 19.07L12.98 18.267L12.568 17.315L12.176 16.202L11.792 14.964L11.412 13.635L10.662 10.905L10.292 9.607L9.926 8.428L9.568 7.415L9.23 6.633L9 6.234L8.77 6.633L8.432 7.415L8.074 8.428L7.708 9.607L7.338 10.905L6.588 13.635L6.208 14.964L5.824 16.202L5.432 17.315L5.02 18.267L4.531 19.115ZM9 6.234L9.057 6.136L9.189 5.996L9 6.066L8.811 5.996L8.943 6.136ZM15 17.766L14.943 17.864L14.811 18.004L15 17.934L15.189 18.004L15.057 17.864Z" fill="currentColor"/>
</svg>
`;
/**
 * The tallest bar, x 15 to 17, is as high as the panel, so it splits the panel in two instead of
 * being a hole. The outer bars are notches in the side edges, and just the two bars at x 7 and 11
 * rely on the even-odd rule.
 */
export const soundWaveActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H15V21H4C3.448 21 3 20.552 3 20V14H5V10H3ZM17 3H20C20.552 3 21 3.448 21 4V10H19V14H21V20C21 20.552 20.552 21 20 21H17ZM9 6H7V18H9ZM13 8H11V16H13Z" fill="currentColor"/>
</svg>
`;
/**
 * Five bars 2 wide repeat every 4 units. Each is centred on y 12, so its top and bottom add up to
 * 24, for example 6 and 18.
 */
export const soundWaveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 10H5V14H3ZM7 6H9V18H7ZM11 8H13V16H11ZM15 3H17V21H15ZM19 10H21V14H19Z" fill="currentColor"/>
</svg>
`;

/**
 * Each key is the constant's name in kebab case, so barChartActiveM becomes bar-chart-active-m.
 * With no type annotation, the keys stay literal and can be used as a union type through keyof
 * typeof. Bar and line charts alone have an s size; reading a key that is absent gives undefined
 * at run time. The drawings use currentColor, so when placed inline they take the text colour
 * around them.
 */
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
