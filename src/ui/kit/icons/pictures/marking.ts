// Written by `npm run icons` from ../drawings/marking.ts; changes belong there.
export const bookmarkActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 3C5 2.448 5.448 2 6 2H18C18.552 2 19 2.448 19 3V22L12 17L5 22Z" fill="currentColor"/>
</svg>
`;
/**
 * The even-odd rule counts how many contours enclose a point and paints only odd counts, so the
 * second contour, lying inside the first, becomes a hole. The walls are 2 units thick: outer x
 * runs from 5 to 19, inner x from 7 to 17. Along the slanted notch, 2 units measured square to the
 * edge need a vertical offset of 2.458 (17 against 14.542).
 */
export const bookmarkM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 3C5 2.448 5.448 2 6 2H18C18.552 2 19 2.448 19 3V22L12 17L5 22ZM17 4H7V18.114L12 14.542L17 18.114Z" fill="currentColor"/>
</svg>
`;
/**
 * Redrawn for a 16-unit grid, not scaled: two thirds of the larger drawing's radius-1 corner would
 * be 0.667, while this one keeps radius 1. The curve handles sit 0.552 from their end points (2 to
 * 1.448), the usual Bézier approximation of a quarter circle, so a changed radius must scale that
 * figure too.
 */
export const bookmarkActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 2C3 1.448 3.448 1 4 1H12C12.552 1 13 1.448 13 2V15L8 11.5L3 15Z" fill="currentColor"/>
</svg>
`;
/**
 * The wall stays 2 units as on the 24 grid, which leaves a cavity only 6 wide (5 to 11) and makes
 * the line relatively heavier at this size.
 */
export const bookmarkS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 2C3 1.448 3.448 1 4 1H12C12.552 1 13 1.448 13 2V15L8 11.5L3 15ZM11 3H5V11.159L8 9.059L11 11.159Z" fill="currentColor"/>
</svg>
`;
/**
 * Three separate shapes, two panels and a bar, with 2-unit gaps at x 9 to 11 and 13 to 15. They
 * don't overlap, so no fill rule is needed.
 */
export const compareActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 5C2 4.448 2.448 4 3 4H9V20H3C2.448 20 2 19.552 2 19ZM15 4H21C21.552 4 22 4.448 22 5V19C22 19.552 21.552 20 21 20H15ZM11 1H13V23H11Z" fill="currentColor"/>
</svg>
`;
/**
 * Here the bar and the frame are one outline, with the bar standing out 3 units above and below.
 * The two holes stop at x 11 and start again at 13, and what they leave between them is the bar,
 * so moving either edge changes its width.
 */
export const compareM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 5C2 4.448 2.448 4 3 4H11V1H13V4H21C21.552 4 22 4.448 22 5V19C22 19.552 21.552 20 21 20H13V23H11V20H3C2.448 20 2 19.552 2 19ZM11 6H4V18H11ZM20 6H13V18H20Z" fill="currentColor"/>
</svg>
`;
/**
 * The bowl narrows to a spout 6 units wide (x 9 to 15). Its foot is cut on a slant, ending at y
 * 18.5 on the right and 21.5 on the left.
 */
export const filterActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V6L15 13.5V18.5L9 21.5V13.5L2 6Z" fill="currentColor"/>
</svg>
`;
/**
 * Two walls of 2 units leave a channel 2 wide in the 6-unit spout (11 to 13). The short drop from
 * y 5 to 5.212 at the rim is where the slanted inner edge, kept 2 units from the outer one, meets
 * the side wall.
 */
export const filterM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V6L15 13.5V18.5L9 21.5V13.5L2 6ZM20 5H4V5.212L11 12.712V18.264L13 17.264V12.712L20 5.212Z" fill="currentColor"/>
</svg>
`;
/**
 * The spout is 5 units wide here (5.5 to 10.5), not 4 as plain scaling of the 24-unit drawing
 * would give; the outlined picture needs that width for its channel.
 */
export const filterActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V4.5L10.5 9.5V13L5.5 15V9.5L1 4.5Z" fill="currentColor"/>
</svg>
`;
/**
 * With 2-unit walls the 5-unit spout keeps a channel just 1 unit wide (7.5 to 8.5). Any thicker
 * wall or narrower spout would soon close it.
 */
export const filterS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V4.5L10.5 9.5V13L5.5 15V9.5L1 4.5ZM3 4H3.241L7.5 8.733V12.046L8.5 11.646V8.733L12.759 4H3.241L3 3.733ZM12.759 4H13V3.733Z" fill="currentColor"/>
</svg>
`;
/**
 * Pole and cloth are a single contour. The pole spans x 4 to 6 and starts at y 2, one unit above
 * the cloth, whose free edge is notched from x 21 back to 17.
 */
export const flagActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6 3H21L17 9L21 15H6V22H4V2H6Z" fill="currentColor"/>
</svg>
`;
/**
 * The hole begins at x 6, the pole's right edge, so the pole itself serves as the left wall. At
 * the notch the horizontal offset is 2.404 (17 to 14.596), which is 2 units square to the slanted
 * edge.
 */
export const flagM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6 3H21L17 9L21 15H6V22H4V2H6ZM17.263 5H6V13H17.263L14.596 9Z" fill="currentColor"/>
</svg>
`;
/**
 * Same construction on the small grid: the pole keeps its 2-unit width (x 2 to 4) and the notch
 * reaches back 3 units, from 15 to 12.
 */
export const flagActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 2H15L12 6L15 10H4V15H2V1H4Z" fill="currentColor"/>
</svg>
`;
/**
 * The notch edge falls 4 for every 3 across, so a 2-unit wall takes a horizontal offset of exactly
 * 2.5: 12 becomes 9.5, and 13.5 at the y 4 level becomes 11.
 */
export const flagS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 2H15L12 6L15 10H4V15H2V1H4ZM11 4H4V8H11L9.5 6Z" fill="currentColor"/>
</svg>
`;
/**
 * Even the filled lock needs holes: the opening under the shackle and the keyhole. The shackle is
 * two arcs around (12, 7) with radii 5 and 3, giving a 2-unit band, and its opening ends at y 10,
 * where the body starts.
 */
export const lockActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 11C4 10.448 4.448 10 5 10H7V7C7 4.239 9.239 2 12 2C14.761 2 17 4.239 17 7V10H19C19.552 10 20 10.448 20 11V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM9 10H15V7C15 5.343 13.657 4 12 4C10.343 4 9 5.343 9 7ZM13 14H11V18H13Z" fill="currentColor"/>
</svg>
`;
/**
 * The keyhole is inverted against the filled lock. It lies inside the body outline and the body
 * cavity, so three contours enclose it, the count is odd and it is painted. Removing the cavity
 * contour would turn it back into a hole.
 */
export const lockM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 11C4 10.448 4.448 10 5 10H7V7C7 4.239 9.239 2 12 2C14.761 2 17 4.239 17 7V10H19C19.552 10 20 10.448 20 11V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM9 10H15V7C15 5.343 13.657 4 12 4C10.343 4 9 5.343 9 7ZM6 12V20H18V12ZM11 14H13V18H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The shackle radii are 4 and 2 around (8, 5), and the keyhole shrinks to a 2 by 2 square.
 */
export const lockActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 8C2 7.448 2.448 7 3 7H4V5C4 2.791 5.791 1 8 1C10.209 1 12 2.791 12 5V7H13C13.552 7 14 7.448 14 8V14C14 14.552 13.552 15 13 15H3C2.448 15 2 14.552 2 14ZM6 7H10V5C10 3.895 9.105 3 8 3C6.895 3 6 3.895 6 5ZM9 10H7V12H9Z" fill="currentColor"/>
</svg>
`;
/**
 * The cavity is 4 units high (y 9 to 13), so the 2-unit keyhole mark has one clear unit above and
 * below it. A taller mark would run into the walls.
 */
export const lockS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 8C2 7.448 2.448 7 3 7H4V5C4 2.791 5.791 1 8 1C10.209 1 12 2.791 12 5V7H13C13.552 7 14 7.448 14 8V14C14 14.552 13.552 15 13 15H3C2.448 15 2 14.552 2 14ZM6 7H10V5C10 3.895 9.105 3 8 3C6.895 3 6 3.895 6 5ZM4 9V13H12V9ZM7 10H9V12H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The pin lies on the diagonal, which explains the fractional coordinates: a step of 7.071 in both
 * x and y, as along the head from (15.394, 1.535), is a length of 10. The needle's end moves 1.414
 * each way, making it 2 units wide.
 */
export const pinActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M15.394 1.535L22.465 8.606L20.344 10.727L18.223 10.02L15.394 12.849V18.505L13.273 20.627L9.03 16.384L3.727 21.687L2.313 20.273L7.616 14.97L3.373 10.727L5.495 8.606H11.151L13.98 5.777L13.273 3.656Z" fill="currentColor"/>
</svg>
`;
/**
 * Only the head and body are hollowed. The needle is already just 2 units wide, the thickness of a
 * wall, so it stays solid. The inner lower edge runs parallel to the outer one at a distance of 2
 * units.
 */
export const pinM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15.394 1.535L22.465 8.606L20.344 10.727L18.223 10.02L15.394 12.849V18.505L13.273 20.627L9.03 16.384L3.727 21.687L2.313 20.273L7.616 14.97L3.373 10.727L5.495 8.606H11.151L13.98 5.777L13.273 3.656ZM15.394 4.363L15.728 4.697L16.268 6.318L11.98 10.606H6.323L6.202 10.727L13.273 17.798L13.394 17.677V12.02L17.682 7.732L19.303 8.272L15.728 4.697L15.561 4.196ZM19.303 8.272L19.637 8.606L19.804 8.439Z" fill="currentColor"/>
</svg>
`;
/**
 * The head edge is 8 units long and the needle 5, against 10 and 7.5 on the larger grid, but the
 * needle keeps its 2-unit width.
 */
export const pinActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.485 0.858L15.142 6.515L13.515 8.141H12.101L10.687 9.556L11.041 12.738L8.919 14.859L5.737 11.677L2.202 15.212L0.788 13.798L4.323 10.263L1.141 7.081L3.262 4.959L6.444 5.313L7.859 3.899V2.485Z" fill="currentColor"/>
</svg>
`;
/**
 * The cavity again stops short of the needle, and its lower edge, from (3.969, 7.081) to (8.919,
 * 12.031), stays 2 units inside the outline.
 */
export const pinS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M9.485 0.858L15.142 6.515L13.515 8.141H12.101L10.687 9.556L11.041 12.738L8.919 14.859L5.737 11.677L2.202 15.212L0.788 13.798L4.323 10.263L1.141 7.081L3.262 4.959L6.444 5.313L7.859 3.899V2.485ZM9.485 3.687L9.859 4.06V4.727L7.179 7.407L3.997 7.053L3.969 7.081L8.919 12.031L8.947 12.003L8.593 8.821L11.273 6.141H11.94L9.859 4.06V3.313ZM11.94 6.141L12.313 6.515L12.687 6.141Z" fill="currentColor"/>
</svg>
`;
/**
 * Ten points alternate between radius 11 and radius 5.17 around (12, 12.8). The centre is below
 * the canvas middle because a five-pointed star reaches less far down than up; the drawing spans y
 * 1.8 to 21.699.
 */
export const starActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 1.8L15.039 8.617L22.462 9.401L16.917 14.398L18.466 21.699L12 17.97L5.534 21.699L7.083 14.398L1.538 9.401L8.961 8.617Z" fill="currentColor"/>
</svg>
`;
/**
 * Sharp tips make the inset look larger than the line: the inner tip is 4.912 below the outer one
 * (6.712 against 1.8), yet the wall beside it is 2 units thick.
 */
export const starM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12 1.8L15.039 8.617L22.462 9.401L16.917 14.398L18.466 21.699L12 17.97L5.534 21.699L7.083 14.398L1.538 9.401L8.961 8.617ZM13.682 10.485L12 6.712L10.318 10.485L6.21 10.919L9.279 13.684L8.422 17.725L12 15.661L15.578 17.725L14.721 13.684L17.79 10.919Z" fill="currentColor"/>
</svg>
`;
/**
 * Outer radius 7.8 around (8, 8.5) leaves about 0.58 units at the left and right, so there is
 * little room for a larger star before the canvas clips it.
 */
export const starActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 0.7L10.155 5.534L15.418 6.09L11.487 9.633L12.585 14.81L8 12.166L3.415 14.81L4.513 9.633L0.582 6.09L5.845 5.534Z" fill="currentColor"/>
</svg>
`;
/**
 * The wall here is 1.5 units, not the 2 used by the larger outlined star, which keeps the narrow
 * points open. Restoring 2 units would move the inner tip down from 4.384 to about 5.6.
 */
export const starS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M8 0.7L10.155 5.534L15.418 6.09L11.487 9.633L12.585 14.81L8 12.166L3.415 14.81L4.513 9.633L0.582 6.09L5.845 5.534ZM9.137 6.935L8 4.384L6.863 6.935L4.086 7.228L6.16 9.098L5.581 11.83L8 10.434L10.419 11.83L9.84 9.098L11.914 7.228Z" fill="currentColor"/>
</svg>
`;
/**
 * This is the thumb-up shape mirrored by y = 24 - y: its thumb tip at 1.5 becomes 22.5 here. The
 * two pictures are stored independently, so a change to one must be mirrored into the other by
 * hand or in the drawing source.
 */
export const thumbDownActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 22.5L7 14V3H18.729C19.463 3 20.088 3.53 20.209 4.253L21.709 13.253C21.781 13.688 21.659 14.133 21.374 14.47C21.089 14.806 20.67 15 20.229 15H14.5L15.373 19.975C15.448 20.406 15.235 20.836 14.845 21.037ZM5 14H2V3H5Z" fill="currentColor"/>
</svg>
`;
/**
 * Only the hand is hollowed. The cuff at x 2 to 5 stays solid in both states, as its 3-unit width
 * could not hold a cavity between two 2-unit walls.
 */
export const thumbDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12 22.5L7 14V3H18.729C19.463 3 20.088 3.53 20.209 4.253L21.709 13.253C21.781 13.688 21.659 14.133 21.374 14.47C21.089 14.806 20.67 15 20.229 15H14.5L15.373 19.975C15.448 20.406 15.235 20.836 14.845 21.037ZM9 13.455L12.766 19.857L13.276 19.595L12.119 13H19.639L18.306 5H9ZM5 14H2V3H5Z" fill="currentColor"/>
</svg>
`;
/**
 * On this grid the mirror is y = 16 - y, so the cuff that spans 7 to 14 in the thumb-up picture
 * spans 2 to 9 here.
 */
export const thumbDownActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.5 15L5 9V2H12.849C13.34 2 13.758 2.356 13.836 2.84L14.811 8.84C14.858 9.129 14.776 9.425 14.586 9.648C14.396 9.871 14.118 10 13.824 10H11L11.39 13.121C11.453 13.623 11.131 14.092 10.64 14.215ZM3 9H1V2H3Z" fill="currentColor"/>
</svg>
`;
/**
 * The cavity tapers into the thumb until it is about 0.6 units wide (x 8.684 to 9.296), so small
 * shifts of the thumb outline can close it.
 */
export const thumbDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.5 15L5 9V2H12.849C13.34 2 13.758 2.356 13.836 2.84L14.811 8.84C14.858 9.129 14.776 9.425 14.586 9.648C14.396 9.871 14.118 10 13.824 10H11L11.39 13.121C11.453 13.623 11.131 14.092 10.64 14.215ZM7 8.6L8.684 12.642L9.296 12.49L8.734 8H12.649L11.999 4H7ZM3 9H1V2H3Z" fill="currentColor"/>
</svg>
`;
/**
 * The cuff and the hand are separate contours with a 2-unit gap (x 5 to 7), which keeps them
 * distinct although both are painted solid.
 */
export const thumbUpActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 10L12 1.5L14.845 2.963C15.235 3.164 15.448 3.594 15.373 4.025L14.5 9H20.229C20.67 9 21.089 9.194 21.374 9.53C21.659 9.867 21.781 10.312 21.709 10.747L20.209 19.747C20.088 20.47 19.463 21 18.729 21H7ZM2 10H5V21H2Z" fill="currentColor"/>
</svg>
`;
/**
 * The cavity follows the hand 2 units inside its edges, for example x 7 to 9 and y 21 to 19. Its
 * corners are sharp even where the outline is rounded.
 */
export const thumbUpM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7 10L12 1.5L14.845 2.963C15.235 3.164 15.448 3.594 15.373 4.025L14.5 9H20.229C20.67 9 21.089 9.194 21.374 9.53C21.659 9.867 21.781 10.312 21.709 10.747L20.209 19.747C20.088 20.47 19.463 21 18.729 21H7ZM12.766 4.143L9 10.545V19H18.306L19.639 11H12.119L13.276 4.405ZM2 10H5V21H2Z" fill="currentColor"/>
</svg>
`;
/**
 * The cuff narrows to 2 units (x 1 to 3) while the gap to the hand stays 2, so the parts remain
 * separate at small size.
 */
export const thumbUpActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 7L7.5 1L10.64 1.785C11.131 1.908 11.453 2.377 11.39 2.879L11 6H13.824C14.118 6 14.396 6.129 14.586 6.352C14.776 6.575 14.858 6.871 14.811 7.16L13.836 13.16C13.758 13.644 13.34 14 12.849 14H5ZM1 7H3V14H1Z" fill="currentColor"/>
</svg>
`;
/**
 * The finger cavity runs from y 8 to 12, and the same 2-unit walls apply as in the larger outlined
 * hand.
 */
export const thumbUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 7L7.5 1L10.64 1.785C11.131 1.908 11.453 2.377 11.39 2.879L11 6H13.824C14.118 6 14.396 6.129 14.586 6.352C14.776 6.575 14.858 6.871 14.811 7.16L13.836 13.16C13.758 13.644 13.34 14 12.849 14H5ZM8.684 3.358L7 7.4V12H11.999L12.649 8H8.734L9.296 3.51ZM1 7H3V14H1Z" fill="currentColor"/>
</svg>
`;
/**
 * The shackle is cut off at (16.532, 4.887), well above the body at y 10. Its opening therefore
 * joins the outside, and one contour traces the outer arc and returns along the inner arc. The
 * keyhole is the only hole.
 */
export const unlockActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 11C4 10.448 4.448 10 5 10H7V7C7 4.656 8.629 2.626 10.918 2.119C13.207 1.611 15.541 2.762 16.532 4.887L14.719 5.732C14.124 4.457 12.724 3.767 11.351 4.071C9.977 4.376 9 5.593 9 7V10H19C19.552 10 20 10.448 20 11V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM13 14H11V18H13Z" fill="currentColor"/>
</svg>
`;
/**
 * Body, cavity and keyhole have the same coordinates as in the closed 24-unit lock, so swapping
 * the two pictures moves nothing but the shackle.
 */
export const unlockM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 11C4 10.448 4.448 10 5 10H7V7C7 4.656 8.629 2.626 10.918 2.119C13.207 1.611 15.541 2.762 16.532 4.887L14.719 5.732C14.124 4.457 12.724 3.767 11.351 4.071C9.977 4.376 9 5.593 9 7V10H19C19.552 10 20 10.448 20 11V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM6 12V20H18V12ZM11 14H13V18H11Z" fill="currentColor"/>
</svg>
`;

/**
 * Lookup by kebab-case name: "active" marks the filled drawing, and the last letter gives the
 * grid, m for 24 and s for 16. Not every combination exists; compare and unlock have no s entry,
 * and an unchecked lookup of one yields undefined. Without a type annotation the keys stay
 * literal, so keyof typeof marking is the exact set of names, while the values widen to string.
 * Importing this object refers to every picture at once; the single exports don't.
 */
export const marking = {
  'bookmark-active-m': bookmarkActiveM,
  'bookmark-m': bookmarkM,
  'bookmark-active-s': bookmarkActiveS,
  'bookmark-s': bookmarkS,
  'compare-active-m': compareActiveM,
  'compare-m': compareM,
  'filter-active-m': filterActiveM,
  'filter-m': filterM,
  'filter-active-s': filterActiveS,
  'filter-s': filterS,
  'flag-active-m': flagActiveM,
  'flag-m': flagM,
  'flag-active-s': flagActiveS,
  'flag-s': flagS,
  'lock-active-m': lockActiveM,
  'lock-m': lockM,
  'lock-active-s': lockActiveS,
  'lock-s': lockS,
  'pin-active-m': pinActiveM,
  'pin-m': pinM,
  'pin-active-s': pinActiveS,
  'pin-s': pinS,
  'star-active-m': starActiveM,
  'star-m': starM,
  'star-active-s': starActiveS,
  'star-s': starS,
  'thumb-down-active-m': thumbDownActiveM,
  'thumb-down-m': thumbDownM,
  'thumb-down-active-s': thumbDownActiveS,
  'thumb-down-s': thumbDownS,
  'thumb-up-active-m': thumbUpActiveM,
  'thumb-up-m': thumbUpM,
  'thumb-up-active-s': thumbUpActiveS,
  'thumb-up-s': thumbUpS,
  'unlock-active-m': unlockActiveM,
  'unlock-m': unlockM,
};
