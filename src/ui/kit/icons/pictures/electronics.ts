// Written by `npm run icons` from ../drawings/electronics.ts; changes belong there.
export const flowChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 2H8V4H14.757L18 0.757L22.243 5L19 8.243V15H21V21H15V19H8.354C7.858 20.665 6.214 21.714 4.495 21.463C2.775 21.212 1.5 19.738 1.5 18C1.5 16.262 2.775 14.788 4.495 14.537C6.214 14.286 7.858 15.335 8.354 17H15V15H17V8.243L14.757 6H8V8H2Z" fill="currentColor"/>
</svg>
`;
/**
 * Traces the same silhouette as flowChartActiveM, then adds an inner contour for the box, the
 * diamond, the small square and the circle. Under evenodd a point inside two contours is left
 * blank, so those inner contours become holes. The box runs from 2 to 8 and its hole from 4 to 6,
 * leaving a wall 2 units thick. The circle has radius 3.5 and its hole 1.5, which gives the same
 * wall. currentColor takes the CSS text colour when the markup is inlined.
 */
export const flowChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2H8V4H14.757L18 0.757L22.243 5L19 8.243V15H21V21H15V19H8.354C7.858 20.665 6.214 21.714 4.495 21.463C2.775 21.212 1.5 19.738 1.5 18C1.5 16.262 2.775 14.788 4.495 14.537C6.214 14.286 7.858 15.335 8.354 17H15V15H17V8.243L14.757 6H8V8H2ZM6 4H4V6H6ZM19.414 5L18 3.586L16.586 5L18 6.414ZM19 17H17V19H19ZM5 19.5C5.828 19.5 6.5 18.828 6.5 18C6.5 17.172 5.828 16.5 5 16.5C4.172 16.5 3.5 17.172 3.5 18C3.5 18.828 4.172 19.5 5 19.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The box, diamond and circle are solid, but the magnifier keeps its hole, so evenodd is set here
 * too. The lens is centred on 16,16 with radius 4 outside and 2 inside. The connectors stop on a
 * circle of radius 6 around that centre: the point 20,11.528 lies 4 across and 4.472 up, and the
 * root of 16 + 20 is 6. This keeps a gap of 2 units around the lens, so moving the lens means
 * recutting both connector ends.
 */
export const flowSearchActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2H8V4H15.757L19 0.757L23.243 5L20 8.243V11.528C19.417 11.006 18.738 10.604 18 10.343V8.243L15.757 6H8V8H2ZM8.354 17C7.858 18.665 6.214 19.714 4.495 19.463C2.775 19.212 1.5 17.738 1.5 16C1.5 14.262 2.775 12.788 4.495 12.537C6.214 12.286 7.858 13.335 8.354 15H10.084C9.972 15.662 9.972 16.338 10.084 17ZM19.446 18.032L22.707 21.293L21.293 22.707L18.032 19.446C16.296 20.469 14.071 20.042 12.838 18.449C11.604 16.857 11.747 14.596 13.172 13.172C14.596 11.747 16.857 11.604 18.449 12.838C20.042 14.071 20.469 16.296 19.446 18.032ZM16 18C16.905 18 17.698 17.392 17.932 16.518C18.166 15.643 17.784 14.721 17 14.268C16.216 13.815 15.226 13.946 14.586 14.586C13.946 15.226 13.815 16.216 14.268 17C14.625 17.619 15.285 18 16 18Z" fill="currentColor"/>
</svg>
`;
/**
 * Adds three contours to flowSearchActiveM: a 2-unit square in the box, a small diamond centred on
 * 19,5 and a circle of radius 1.5 at 5,16. The magnifier has the same coordinates in both, so only
 * the flow shapes change between the two states.
 */
export const flowSearchM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2H8V4H15.757L19 0.757L23.243 5L20 8.243V11.528C19.417 11.006 18.738 10.604 18 10.343V8.243L15.757 6H8V8H2ZM8.354 17C7.858 18.665 6.214 19.714 4.495 19.463C2.775 19.212 1.5 17.738 1.5 16C1.5 14.262 2.775 12.788 4.495 12.537C6.214 12.286 7.858 13.335 8.354 15H10.084C9.972 15.662 9.972 16.338 10.084 17ZM6 4H4V6H6ZM20.414 5L19 3.586L17.586 5L19 6.414ZM5 17.5C5.828 17.5 6.5 16.828 6.5 16C6.5 15.172 5.828 14.5 5 14.5C4.172 14.5 3.5 15.172 3.5 16C3.5 16.828 4.172 17.5 5 17.5ZM19.446 18.032L22.707 21.293L21.293 22.707L18.032 19.446C16.296 20.469 14.071 20.042 12.838 18.449C11.604 16.857 11.747 14.596 13.172 13.172C14.596 11.747 16.857 11.604 18.449 12.838C20.042 14.071 20.469 16.296 19.446 18.032ZM16 18C16.905 18 17.698 17.392 17.932 16.518C18.166 15.643 17.784 14.721 17 14.268C16.216 13.815 15.226 13.946 14.586 14.586C13.946 15.226 13.815 16.216 14.268 17C14.625 17.619 15.285 18 16 18Z" fill="currentColor"/>
</svg>
`;
/**
 * The leads and body form one outline, and the second contour cuts a slot from x 6 to 18 and y 11
 * to 13. That slot lines up with the leads, so the conductor shows as a blank stripe through a
 * solid body. Without it the picture would equal resistorAltEeActiveM.
 */
export const fuseEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 7C4 6.448 4.448 6 5 6H19C19.552 6 20 6.448 20 7V11H22V13H20V17C20 17.552 19.552 18 19 18H5C4.448 18 4 17.552 4 17V13H2V11H4ZM18 11H6V13H18Z" fill="currentColor"/>
</svg>
`;
/**
 * Reverses the fill of fuseEeActiveM inside the same outline. Two windows, at y 8 to 11 and y 13
 * to 16, are blank, and the band left between them at y 11 to 13 is the conductor, level with the
 * leads.
 */
export const fuseEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 7C4 6.448 4.448 6 5 6H19C19.552 6 20 6.448 20 7V11H22V13H20V17C20 17.552 19.552 18 19 18H5C4.448 18 4 17.552 4 17V13H2V11H4ZM18 8H6V11H18ZM18 16V13H6V16Z" fill="currentColor"/>
</svg>
`;
/**
 * Bar, stem and triangle are a single contour with nothing cut out of it, so the default fill rule
 * is enough.
 */
export const groundEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 10H11V5H8V3H16V5H13V10H21L12 21Z" fill="currentColor"/>
</svg>
`;
/**
 * The inner triangle keeps the wall 2 units thick measured at right angles to the edges. That is
 * why its tip stops at y 17.842 while the outer tip is at 21: on the slanted sides, 2 units across
 * come to more than 2 units downwards.
 */
export const groundEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 10H11V5H8V3H16V5H13V10H21L12 21ZM16.78 12H7.22L12 17.842Z" fill="currentColor"/>
</svg>
`;
/**
 * The zigzag is filled solid on both sides of y 12: the trough up to that line and the peak down
 * to it. It ends in a dot of radius 2 centred on 16,13. The half ring shares that centre, with
 * radii 4 and 6, so the blank band between dot and ring is 2 units wide.
 */
export const imageSensorActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3.479 13H2V11H4.921L5.254 12H8.451L10.668 5H13.344L15.195 11.169C16.18 10.736 17.331 11.16 17.8 12.129C18.269 13.097 17.887 14.263 16.936 14.767C15.985 15.271 14.806 14.932 14.268 14H13.956L13.356 12H10.549L8.332 19H5.479ZM16 19V17C18.209 17 20 15.209 20 13C20 10.791 18.209 9 16 9V7C19.314 7 22 9.686 22 13C22 16.314 19.314 19 16 19Z" fill="currentColor"/>
</svg>
`;
/**
 * Draws the zigzag as a line instead of solid wedges. The two tiny triangles are cuts at the
 * bends: the sides of the line meet at y 7.448 under the peak, and the triangle opens that corner
 * up to y 7, which leaves 2 units below the top edge at 5. The other does the same at the trough,
 * down to y 17 above the bottom edge at 19.
 */
export const imageSensorM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.479 13H2V11H4.921L6.894 16.918L10.668 5H13.344L15.195 11.169C16.18 10.736 17.331 11.16 17.8 12.129C18.269 13.097 17.887 14.263 16.936 14.767C15.985 15.271 14.806 14.932 14.268 14H13.956L11.99 7.448L8.332 19H5.479ZM11.99 7.448L12.132 7H11.856ZM6.894 16.918L6.868 17H6.921ZM16 19V17C18.209 17 20 15.209 20 13C20 10.791 18.209 9 16 9V7C19.314 7 22 9.686 22 13C22 16.314 19.314 19 16 19Z" fill="currentColor"/>
</svg>
`;
/**
 * The coil here is empty space. One contour fills the block above the coil and another the block
 * below it, and the band left between them has the shape that inductorEeM fills. The blocks do not
 * overlap, so no fill rule is needed. A change to the coil has to be made in both pictures or the
 * two states will no longer line up.
 */
export const inductorEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 4C1 3.448 1.448 3 2 3H22C22.552 3 23 3.448 23 4V10H20V12C20 13.105 19.105 14 18 14C16.895 14 16 13.105 16 12V9C16 8.448 15.552 8 15 8C14.448 8 14 8.448 14 9V12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12V9C10 8.448 9.552 8 9 8C8.448 8 8 8.448 8 9V12C8 13.105 7.105 14 6 14C4.895 14 4 13.105 4 12V10H1ZM23 12V20C23 20.552 22.552 21 22 21H2C1.448 21 1 20.552 1 20V12H2V13H2.127C2.497 14.433 3.629 15.545 5.069 15.89C6.508 16.235 8.021 15.756 9 14.646C9.759 15.507 10.852 16 12 16C13.148 16 14.241 15.507 15 14.646C15.979 15.756 17.492 16.235 18.931 15.89C20.371 15.545 21.503 14.433 21.873 13H22V12Z" fill="currentColor"/>
</svg>
`;
/**
 * One closed contour runs along the inner edge of the coil and back along the outer edge. The
 * three cups are centred on x 6, 12 and 18 at y 12, with radius 2 inside and 4 outside, so the
 * line is 2 units thick at the bottom of a cup.
 */
export const inductorEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 10V12C4 13.105 4.895 14 6 14C7.105 14 8 13.105 8 12V9C8 8.448 8.448 8 9 8C9.552 8 10 8.448 10 9V12C10 13.105 10.895 14 12 14C13.105 14 14 13.105 14 12V9C14 8.448 14.448 8 15 8C15.552 8 16 8.448 16 9V12C16 13.105 16.895 14 18 14C19.105 14 20 13.105 20 12V10H23V12H22V13H21.873C21.503 14.433 20.371 15.545 18.931 15.89C17.492 16.235 15.979 15.756 15 14.646C14.241 15.507 13.148 16 12 16C10.852 16 9.759 15.507 9 14.646C8.021 15.756 6.508 16.235 5.069 15.89C3.629 15.545 2.497 14.433 2.127 13H2V12H1V10Z" fill="currentColor"/>
</svg>
`;
/**
 * Three separate shapes: a bar, a slash and a disc of radius 6 centred on 17,12. The slash reaches
 * x 10.452 at most and the disc begins at x 11, so they stay apart.
 */
export const inputOutputActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 7H3V17H1ZM10.452 5.306L5.952 19.306L4.048 18.694L8.548 4.694ZM23 12C23 15.314 20.314 18 17 18C13.686 18 11 15.314 11 12C11 8.686 13.686 6 17 6C20.314 6 23 8.686 23 12Z" fill="currentColor"/>
</svg>
`;
/**
 * A second circle of radius 4 on the same centre turns the disc into a ring 2 units thick,
 * matching the bar's width from x 1 to 3. Bar and slash are the same as in the active picture.
 */
export const inputOutputM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 7H3V17H1ZM10.452 5.306L5.952 19.306L4.048 18.694L8.548 4.694ZM23 12C23 15.314 20.314 18 17 18C13.686 18 11 15.314 11 12C11 8.686 13.686 6 17 6C20.314 6 23 8.686 23 12ZM17 16C19.209 16 21 14.209 21 12C21 9.791 19.209 8 17 8C14.791 8 13 9.791 13 12C13 14.209 14.791 16 17 16Z" fill="currentColor"/>
</svg>
`;
/**
 * The body carries two pairs of leads, at y 7 to 9 and y 15 to 17. Two equal symbols, a bar with a
 * triangle under it, are cut out of the body; the lower one is the upper one moved down by 8, the
 * same distance as between the leads.
 */
export const inputconfigDiffEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V17H2V15H4V9H2V7H4ZM15 5H9V7H11.667L9 11H15L12.333 7H15ZM15 13H9V15H11.667L9 19H15L12.333 15H15Z" fill="currentColor"/>
</svg>
`;
/**
 * Three levels of nesting decide the fill. The body is inside one contour and filled, the window
 * from 6,4 to 18,20 is inside two and blank, and the symbols are inside three and filled again.
 * Removing the window contour would turn the symbols into holes, as in inputconfigDiffEeActiveM.
 */
export const inputconfigDiffEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V17H2V15H4V9H2V7H4ZM18 4H6V20H18ZM9 5H15V7H12.333L15 11H9L11.667 7H9ZM9 13H15V15H12.333L15 19H9L11.667 15H9Z" fill="currentColor"/>
</svg>
`;
/**
 * Uses the same body as the inputconfigDiffEe pair, with one pair of leads at y 11 to 13 and one
 * symbol. The symbol spans 9 to 15 both ways, which centres it on 12,12.
 */
export const inputconfigSeEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V11H22V13H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM15 9H9V11H11.667L9 15H15L12.333 11H15Z" fill="currentColor"/>
</svg>
`;
/**
 * The window blanks the body and the symbol inside it fills again, being within three contours.
 * Its corner points are those of the hole in inputconfigSeEeActiveM, listed in the opposite
 * direction; evenodd counts crossings and ignores direction.
 */
export const inputconfigSeEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V11H22V13H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM18 4H6V20H18ZM9 9H15V11H12.333L15 15H9L11.667 11H9Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrow is a hole in a disc of radius 9. The stubs end at y 3 and begin again at y 21, where
 * the disc has its top and bottom. If they ran on into the disc, evenodd would blank the overlap
 * instead of merging the shapes.
 */
export const loadEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M21 12C21 16.971 16.971 21 12 21C7.029 21 3 16.971 3 12C3 7.029 7.029 3 12 3C16.971 3 21 7.029 21 12ZM13 8H11V12H7.5L12 17L16.5 12H13ZM11 1H13V3H11ZM11 21H13V23H11Z" fill="currentColor"/>
</svg>
`;
/**
 * A circle of radius 7 hollows the disc to a 2-unit ring, and the arrow inside is filled. Its tip
 * at y 17 stays 2 units clear of the ring, whose inner edge is at y 19.
 */
export const loadEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M21 12C21 16.971 16.971 21 12 21C7.029 21 3 16.971 3 12C3 7.029 7.029 3 12 3C16.971 3 21 7.029 21 12ZM12 19C15.866 19 19 15.866 19 12C19 8.134 15.866 5 12 5C8.134 5 5 8.134 5 12C5 15.866 8.134 19 12 19ZM11 8H13V12H16.5L12 17L7.5 12H11ZM11 1H13V3H11ZM11 21H13V23H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The sloped body has two leads on the left, one on the right and one below. The lower lead
 * interrupts the slanted edge at x 13 and 15, so its y values, 17.571 and 16.714, are points on
 * that slope, which falls 3 units for 7 across. Changing the slope means working them out again.
 */
export const multiplexerEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 4.517C5 4.18 5.169 3.867 5.45 3.682C5.73 3.497 6.085 3.465 6.394 3.597L18.394 8.74C18.762 8.898 19 9.259 19 9.659V11H21V13H19V14.341C19 14.741 18.762 15.102 18.394 15.26L15 16.714V21H13V17.571L6.394 20.403C6.085 20.535 5.73 20.503 5.45 20.318C5.169 20.133 5 19.82 5 19.483V17H3V15H5V9H3V7H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The inner contour has the same 3 in 7 slope as the outer edges. On the slanted sides the
 * vertical distance is about 2.18 units, because a wall 2 units thick measured square to the edge
 * is taller when measured straight down. The upright sides are simply 5 to 7 and 17 to 19.
 */
export const multiplexerEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 4.517C5 4.18 5.169 3.867 5.45 3.682C5.73 3.497 6.085 3.465 6.394 3.597L18.394 8.74C18.762 8.898 19 9.259 19 9.659V11H21V13H19V14.341C19 14.741 18.762 15.102 18.394 15.26L15 16.714V21H13V17.571L6.394 20.403C6.085 20.535 5.73 20.503 5.45 20.318C5.169 20.133 5 19.82 5 19.483V17H3V15H5V9H3V7H5ZM17 10.319L7 6.033V17.967L17 13.681Z" fill="currentColor"/>
</svg>
`;
/**
 * Three terminals of radius 3, at 7,12 and 17,5 and 17,19, have leads 2 units wide. A lead meets
 * its circle 1 unit off the centre line, so the joint is the root of 9 - 1, or 2.828, from the
 * centre: 7 - 2.828 = 4.172 on the left and 17 + 2.828 = 19.828 on the right. The arm stops short
 * of the upper terminal, leaving the contact open.
 */
export const muxEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 11H4.172C4.455 10.198 5.066 9.554 5.852 9.228C6.638 8.903 7.525 8.926 8.293 9.293L11.95 5.636L13.364 7.05L9.707 10.707C10.185 11.708 10.072 12.892 9.412 13.784C8.752 14.676 7.654 15.131 6.556 14.967C5.459 14.803 4.541 14.046 4.172 13H1ZM19.828 4H23V6H19.828C19.341 7.378 17.933 8.204 16.493 7.957C15.053 7.71 14 6.461 14 5C14 3.539 15.053 2.29 16.493 2.043C17.933 1.796 19.341 2.622 19.828 4ZM19.828 18H23V20H19.828C19.341 21.378 17.933 22.204 16.493 21.957C15.053 21.71 14 20.461 14 19C14 17.539 15.053 16.29 16.493 16.043C17.933 15.796 19.341 16.622 19.828 18Z" fill="currentColor"/>
</svg>
`;
/**
 * Adds a hole of radius 1 at the centre of the three terminals, so they become rings with a wall
 * of 2 units. The arm and leads stay solid.
 */
export const muxEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 11H4.172C4.455 10.198 5.066 9.554 5.852 9.228C6.638 8.903 7.525 8.926 8.293 9.293L11.95 5.636L13.364 7.05L9.707 10.707C10.185 11.708 10.072 12.892 9.412 13.784C8.752 14.676 7.654 15.131 6.556 14.967C5.459 14.803 4.541 14.046 4.172 13H1ZM19.828 4H23V6H19.828C19.341 7.378 17.933 8.204 16.493 7.957C15.053 7.71 14 6.461 14 5C14 3.539 15.053 2.29 16.493 2.043C17.933 1.796 19.341 2.622 19.828 4ZM19.828 18H23V20H19.828C19.341 21.378 17.933 22.204 16.493 21.957C15.053 21.71 14 20.461 14 19C14 17.539 15.053 16.29 16.493 16.043C17.933 15.796 19.341 16.622 19.828 18ZM7.707 12.707C8.044 12.37 8.097 11.841 7.831 11.444C7.566 11.048 7.058 10.894 6.617 11.076C6.177 11.259 5.926 11.727 6.019 12.195C6.112 12.663 6.523 13 7 13C7.265 13 7.52 12.895 7.707 12.707ZM17 6C17.552 6 18 5.552 18 5C18 4.448 17.552 4 17 4C16.448 4 16 4.448 16 5C16 5.552 16.448 6 17 6ZM17 20C17.552 20 18 19.552 18 19C18 18.448 17.552 18 17 18C16.448 18 16 18.448 16 19C16 19.552 16.448 20 17 20Z" fill="currentColor"/>
</svg>
`;
/**
 * Three nodes of radius 3 are joined by a T with bars 2 units wide, all in one contour. The stem
 * ends at y 15.172, which is 18 - 2.828, the point where a 2-unit bar meets the lower circle.
 */
export const netEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.828 5H16.172C16.659 3.622 18.067 2.796 19.507 3.043C20.947 3.29 22 4.539 22 6C22 7.461 20.947 8.71 19.507 8.957C18.067 9.204 16.659 8.378 16.172 7H13V15.172C14.378 15.659 15.204 17.067 14.957 18.507C14.71 19.947 13.461 21 12 21C10.539 21 9.29 19.947 9.043 18.507C8.796 17.067 9.622 15.659 11 15.172V7H7.828C7.341 8.378 5.933 9.204 4.493 8.957C3.053 8.71 2 7.461 2 6C2 4.539 3.053 3.29 4.493 3.043C5.933 2.796 7.341 3.622 7.828 5Z" fill="currentColor"/>
</svg>
`;
/**
 * Repeats the outline of netEeActiveM and opens the nodes with circles of radius 1 at 5,6 and 19,6
 * and 12,18.
 */
export const netEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.828 5H16.172C16.659 3.622 18.067 2.796 19.507 3.043C20.947 3.29 22 4.539 22 6C22 7.461 20.947 8.71 19.507 8.957C18.067 9.204 16.659 8.378 16.172 7H13V15.172C14.378 15.659 15.204 17.067 14.957 18.507C14.71 19.947 13.461 21 12 21C10.539 21 9.29 19.947 9.043 18.507C8.796 17.067 9.622 15.659 11 15.172V7H7.828C7.341 8.378 5.933 9.204 4.493 8.957C3.053 8.71 2 7.461 2 6C2 4.539 3.053 3.29 4.493 3.043C5.933 2.796 7.341 3.622 7.828 5ZM5 7C5.552 7 6 6.552 6 6C6 5.448 5.552 5 5 5C4.448 5 4 5.448 4 6C4 6.552 4.448 7 5 7ZM19 7C19.552 7 20 6.552 20 6C20 5.448 19.552 5 19 5C18.448 5 18 5.448 18 6C18 6.552 18.448 7 19 7ZM12 19C12.552 19 13 18.552 13 18C13 17.448 12.552 17 12 17C11.448 17 11 17.448 11 18C11 18.552 11.448 19 12 19Z" fill="currentColor"/>
</svg>
`;
/**
 * The symbol is the blank space between three filled pieces: the area above it, the area around it
 * and the pocket left of the arrow. The gate is a notch in the lower piece, open at y 22. In this
 * form the arrow stem bends left and joins the lead from x 1.
 */
export const nfetAltEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H22C22.552 2 23 2.448 23 3V4H19C17.895 4 17 4.895 17 6V14H12L16 9H13V6C13 4.895 12.105 4 11 4H1ZM23 6V21C23 21.552 22.552 22 22 22H13V20H17V18H7V20H11V22H2C1.448 22 1 21.552 1 21V6H5V14H3V16H21V14H19V6ZM7 14V6H11V9H8L12 14Z" fill="currentColor"/>
</svg>
`;
/**
 * Fills the space left blank by nfetAltEeActiveM. The contour passes through 12,14 twice, once at
 * the arrow tip and once along the top of the channel, and in this way goes round the closed
 * pocket on the left without a separate hole. Moving the tip off y 14 would break that contact.
 */
export const nfetAltEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 6H1V4H11C12.105 4 13 4.895 13 6V9H16L12 14L8 9H11V6H7V14H17V6C17 4.895 17.895 4 19 4H23V6H19V14H21V16H3V14H5ZM7 18H17V20H13V22H11V20H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The mirror arrangement of nfetAltEeActiveM: the arrow stem bends right, to the lead at x 23, and
 * the left leg has its own lead. The upper piece runs down both sides of the arrow and narrows to
 * a single point at 12,14, where the tip meets the channel.
 */
export const nfetEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H22C22.552 2 23 2.448 23 3V4H13C11.895 4 11 4.895 11 6V9H8L12 14L16 9H13V6H17V14H7V6C7 4.895 6.105 4 5 4H1ZM23 6V21C23 21.552 22.552 22 22 22H13V20H17V18H7V20H11V22H2C1.448 22 1 21.552 1 21V6H5V14H3V16H21V14H19V6Z" fill="currentColor"/>
</svg>
`;
/**
 * The pocket right of the arrow is closed in by the stem, right leg and channel, so it is cut by a
 * contour of its own and evenodd is set. The pocket on the left is open at the top between x 7 and
 * 11 and is already part of the outer contour.
 */
export const nfetEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M23 6H19V14H21V16H3V14H5V6H1V4H5C6.105 4 7 4.895 7 6V14H12L8 9H11V6C11 4.895 11.895 4 13 4H23ZM17 14V6H13V9H16L12 14ZM7 18H17V20H13V22H11V20H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrow points up, with its tip at 12,6 and its base at y 11, while in the nfet pictures it
 * points down at the channel. The tip meets the lead that runs right to x 23. As in the other
 * active transistor pictures, the symbol is what the filled pieces leave blank.
 */
export const pfetAltEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H22C22.552 2 23 2.448 23 3V4H12V6H17V14H13V11H16L12 6L8 11H11V14H7V6C7 4.895 6.105 4 5 4H1ZM23 6V21C23 21.552 22.552 22 22 22H13V20H17V18H7V20H11V22H2C1.448 22 1 21.552 1 21V6H5V14H3V16H21V14H19V6Z" fill="currentColor"/>
</svg>
`;
/**
 * The right pocket is enclosed and needs its own contour with evenodd; the left one opens upwards
 * between the leg and the arrow. The lead starts at x 12, directly over the tip, and covers y 4 to
 * 6.
 */
export const pfetAltEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M23 6H19V14H21V16H3V14H5V6H1V4H5C6.105 4 7 4.895 7 6V14H11V11H8L12 6V4H23ZM17 14V6H12L16 11H13V14ZM7 18H17V20H13V22H11V20H7Z" fill="currentColor"/>
</svg>
`;
/**
 * Here the arrow tip meets the lead from the left, and the right leg curves to its own lead. Note
 * that the alt forms swap sides between the families: the plain pfet and the alt nfet join on the
 * left, the alt pfet and the plain nfet on the right.
 */
export const pfetEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H22C22.552 2 23 2.448 23 3V4H19C17.895 4 17 4.895 17 6V14H13V11H16L12 6V4H1ZM23 6V21C23 21.552 22.552 22 22 22H13V20H17V18H7V20H11V22H2C1.448 22 1 21.552 1 21V6H5V14H3V16H21V14H19V6ZM7 14V6H12L8 11H11V14Z" fill="currentColor"/>
</svg>
`;
/**
 * Needs no hole contour, because the outline touches itself at 12,6 and so traces the left pocket
 * from the inside. The tip has to stay on the lower edge of the lead, at y 6, for this to hold.
 */
export const pfetEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 6H1V4H12V6H7V14H11V11H8L12 6L16 11H13V14H17V6C17 4.895 17.895 4 19 4H23V6H19V14H21V16H3V14H5ZM7 18H17V20H13V22H11V20H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The triangle, its cross bar and both leads are one contour. The second small arrow is the first
 * with 7 added to its y values, for example 5.134 and 12.134, so a change to one arrow has to be
 * carried over to the other.
 */
export const photodiodeEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M17.333 10L22 17H18V22H16V17H12L16.667 10H12V8H16V2H18V8H22V10ZM3.572 5.134L5.997 6.534L6.997 4.802L9.997 9.998H3.997L4.997 8.266L2.572 6.866ZM3.572 12.134L5.997 13.534L6.997 11.802L9.997 16.998H3.997L4.997 15.266L2.572 13.866Z" fill="currentColor"/>
</svg>
`;
/**
 * Only the triangle is opened. Its hole has its base at y 15, 2 units above the outer base at 17,
 * and its top at 13.106, which keeps the slanted walls at 2 units as well. The arrows stay solid
 * because they are too narrow for a hole with such walls.
 */
export const photodiodeEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M17.333 10L22 17H18V22H16V17H12L16.667 10H12V8H16V2H18V8H22V10ZM18.263 15L17 13.106L15.737 15ZM3.572 5.134L5.997 6.534L6.997 4.802L9.997 9.998H3.997L4.997 8.266L2.572 6.866ZM3.572 12.134L5.997 13.534L6.997 11.802L9.997 16.998H3.997L4.997 15.266L2.572 13.866Z" fill="currentColor"/>
</svg>
`;
/**
 * Plus and minus are holes in the disc. Both span x 9 to 15, and the plus is centred on y 8.5 and
 * the minus on 15.5, equally far from the centre at 12. The stubs above and below only meet the
 * disc and must not overlap it under evenodd.
 */
export const powerDcEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M21 12C21 16.971 16.971 21 12 21C7.029 21 3 16.971 3 12C3 7.029 7.029 3 12 3C16.971 3 21 7.029 21 12ZM11 7.5H9V9.5H11V11.5H13V9.5H15V7.5H13V5.5H11ZM15 14.5H9V16.5H15ZM11 1H13V3H11ZM11 21H13V23H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The circle of radius 7 blanks the inside, and the plus and minus, now within three contours, are
 * filled. Their positions match the holes of powerDcEeActiveM, so the signs stay in place when the
 * two pictures are exchanged.
 */
export const powerDcEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M21 12C21 16.971 16.971 21 12 21C7.029 21 3 16.971 3 12C3 7.029 7.029 3 12 3C16.971 3 21 7.029 21 12ZM12 19C15.866 19 19 15.866 19 12C19 8.134 15.866 5 12 5C8.134 5 5 8.134 5 12C5 15.866 8.134 19 12 19ZM9 7.5H11V5.5H13V7.5H15V9.5H13V11.5H11V9.5H9ZM9 14.5H15V16.5H9ZM11 1H13V3H11ZM11 21H13V23H11Z" fill="currentColor"/>
</svg>
`;
/**
 * Unlike most of the active pictures here, the body stays hollow and only the terminals are solid.
 * They are circles of radius 3 centred on the side walls at 5,12 and 19,12. The window contour
 * bends around them, starting at y 9.172, which is 12 - 2.828, so the halves inside the frame are
 * filled too.
 */
export const regulatorConverterEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 4C4 3.448 4.448 3 5 3H19C19.552 3 20 3.448 20 4V9.172C21.199 9.595 22 10.729 22 12C22 13.271 21.199 14.405 20 14.828V20C20 20.552 19.552 21 19 21H5C4.448 21 4 20.552 4 20V14.828C2.801 14.405 2 13.271 2 12C2 10.729 2.801 9.595 4 9.172ZM18 5H6V9.172C7.199 9.595 8 10.729 8 12C8 13.271 7.199 14.405 6 14.828V19H18V14.828C16.801 14.405 16 13.271 16 12C16 10.729 16.801 9.595 18 9.172Z" fill="currentColor"/>
</svg>
`;
/**
 * Differs from the active picture by two holes of radius 1 in the terminals. The frame and window
 * are the same, which makes these holes the whole visible difference between the two states.
 */
export const regulatorConverterEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 4C4 3.448 4.448 3 5 3H19C19.552 3 20 3.448 20 4V9.172C21.199 9.595 22 10.729 22 12C22 13.271 21.199 14.405 20 14.828V20C20 20.552 19.552 21 19 21H5C4.448 21 4 20.552 4 20V14.828C2.801 14.405 2 13.271 2 12C2 10.729 2.801 9.595 4 9.172ZM18 5H6V9.172C7.199 9.595 8 10.729 8 12C8 13.271 7.199 14.405 6 14.828V19H18V14.828C16.801 14.405 16 13.271 16 12C16 10.729 16.801 9.595 18 9.172ZM5 13C5.552 13 6 12.552 6 12C6 11.448 5.552 11 5 11C4.448 11 4 11.448 4 12C4 12.552 4.448 13 5 13ZM19 13C19.552 13 20 12.552 20 12C20 11.448 19.552 11 19 11C18.448 11 18 11.448 18 12C18 12.552 18.448 13 19 13Z" fill="currentColor"/>
</svg>
`;
/**
 * Places the letters L, D and O in the window of the regulatorConverterEe frame, turned to read
 * from bottom to top. The letters lie within three contours and are filled; the openings in D and
 * O lie within four and are blank. The stack spans y 7 to 17 and x 10 to 14, so it is centred on
 * 12,12.
 */
export const regulatorLdoEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 4C4 3.448 4.448 3 5 3H19C19.552 3 20 3.448 20 4V9.172C21.199 9.595 22 10.729 22 12C22 13.271 21.199 14.405 20 14.828V20C20 20.552 19.552 21 19 21H5C4.448 21 4 20.552 4 20V14.828C2.801 14.405 2 13.271 2 12C2 10.729 2.801 9.595 4 9.172ZM18 5H6V9.172C7.199 9.595 8 10.729 8 12C8 13.271 7.199 14.405 6 14.828V19H18V14.828C16.801 14.405 16 13.271 16 12C16 10.729 16.801 9.595 18 9.172ZM14 17H10V16H13V14.5H14ZM10 13.5V12C10 11.172 10.672 10.5 11.5 10.5H12.5C13.328 10.5 14 11.172 14 12V13.5ZM13 11.5H11V12.5H13ZM11.5 7H12.5C13.328 7 14 7.672 14 8.5C14 9.328 13.328 10 12.5 10H11.5C10.672 10 10 9.328 10 8.5C10 7.672 10.672 7 11.5 7ZM13 8H11V9H13Z" fill="currentColor"/>
</svg>
`;
/**
 * The letters have the same coordinates as in regulatorLdoEeActiveM, and the terminals gain the
 * same radius 1 holes as in regulatorConverterEeM. A change to the shared frame touches all four
 * regulator pictures.
 */
export const regulatorLdoEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 4C4 3.448 4.448 3 5 3H19C19.552 3 20 3.448 20 4V9.172C21.199 9.595 22 10.729 22 12C22 13.271 21.199 14.405 20 14.828V20C20 20.552 19.552 21 19 21H5C4.448 21 4 20.552 4 20V14.828C2.801 14.405 2 13.271 2 12C2 10.729 2.801 9.595 4 9.172ZM18 5H6V9.172C7.199 9.595 8 10.729 8 12C8 13.271 7.199 14.405 6 14.828V19H18V14.828C16.801 14.405 16 13.271 16 12C16 10.729 16.801 9.595 18 9.172ZM5 13C5.552 13 6 12.552 6 12C6 11.448 5.552 11 5 11C4.448 11 4 11.448 4 12C4 12.552 4.448 13 5 13ZM19 13C19.552 13 20 12.552 20 12C20 11.448 19.552 11 19 11C18.448 11 18 11.448 18 12C18 12.552 18.448 13 19 13ZM14 17H10V16H13V14.5H14ZM10 13.5V12C10 11.172 10.672 10.5 11.5 10.5H12.5C13.328 10.5 14 11.172 14 12V13.5ZM13 11.5H11V12.5H13ZM11.5 7H12.5C13.328 7 14 7.672 14 8.5C14 9.328 13.328 10 12.5 10H11.5C10.672 10 10 9.328 10 8.5C10 7.672 10.672 7 11.5 7ZM13 8H11V9H13Z" fill="currentColor"/>
</svg>
`;
/**
 * A solid block with leads, using the same outline as the fuse pictures. The slot in fuseEeActiveM
 * is what tells the two apart, so keep it when editing either.
 */
export const resistorAltEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 7C4 6.448 4.448 6 5 6H19C19.552 6 20 6.448 20 7V11H22V13H20V17C20 17.552 19.552 18 19 18H5C4.448 18 4 17.552 4 17V13H2V11H4Z" fill="currentColor"/>
</svg>
`;
/**
 * One window from 6,8 to 18,16 leaves a wall of 2 units. The fuseEeM picture splits this same
 * window into two with its middle band.
 */
export const resistorAltEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 7C4 6.448 4.448 6 5 6H19C19.552 6 20 6.448 20 7V11H22V13H20V17C20 17.552 19.552 18 19 18H5C4.448 18 4 17.552 4 17V13H2V11H4ZM18 8H6V16H18Z" fill="currentColor"/>
</svg>
`;
/**
 * The zigzag is solid: peaks are filled down to y 12 and troughs up to y 12, so their edges meet
 * on the centre line. The outline is unchanged by a half turn about 12,12: the corner 4.606,5
 * pairs with 19.394,19. Moving one corner calls for moving its partner.
 */
export const resistorEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.794 13H1V11H3.206L4.606 5H7.394L9.027 12H10.973L12.606 5H15.394L17.027 12H18.973L19.206 11H23V13H20.794L19.394 19H16.606L14.973 12H13.027L11.394 19H8.606L6.973 12H5.027Z" fill="currentColor"/>
</svg>
`;
/**
 * Follows the zigzag as a line. The sides of the line cross at the bends, for example at 6,7.829,
 * and a small triangle there blanks the corner up to y 7, so 2 units remain below the top edge at
 * 5. The lower bends are cut the same way, from 16.171 down to 17.
 */
export const resistorEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4.794 13H1V11H3.206L4.606 5H7.394L10 16.171L12.606 5H15.394L18 16.171L19.206 11H23V13H20.794L19.394 19H16.606L14 7.829L11.394 19H8.606L6 7.829ZM6 7.829L6.194 7H5.806ZM14 7.829L14.194 7H13.806ZM18 16.171L17.806 17H18.194ZM10 16.171L9.806 17H10.194Z" fill="currentColor"/>
</svg>
`;
/**
 * Three separate solids: a triangle, a slanted step and a block with a pointed left side. The
 * triangle is equilateral, with a side of 9 and a height of 7.794, which is 9 times half the root
 * of 3.
 */
export const signalchainEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 7.5L8.794 12L1 16.5ZM22 8C22.552 8 23 8.448 23 9V15C23 15.552 22.552 16 22 16H18.5L15 12L18.5 8ZM10.787 10H8V8H12.213L14.969 16H12.853Z" fill="currentColor"/>
</svg>
`;
/**
 * The triangle and the block get inner contours with walls of 2 units, such as x 1 to 3 and x 21
 * to 23. The triangle's hole is small, from x 3 to 4.794, since the walls take up nearly all its
 * width. The step in the middle is already a 2-unit line and is left as it is.
 */
export const signalchainEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 7.5L8.794 12L1 16.5ZM22 8C22.552 8 23 8.448 23 9V15C23 15.552 22.552 16 22 16H18.5L15 12L18.5 8ZM4.794 12L3 10.964V13.036ZM21 14V10H19.408L17.658 12L19.408 14ZM10.787 10H8V8H12.213L14.969 16H12.853Z" fill="currentColor"/>
</svg>
`;
/**
 * Uses the left terminal of muxEeActiveM with a longer arm, ending near 14.4,4.6, and a single
 * right terminal at 17,12. The arm passes above that terminal without touching it, so the contact
 * is drawn open.
 */
export const switchEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 11H4.172C4.455 10.198 5.066 9.554 5.852 9.228C6.638 8.903 7.525 8.926 8.293 9.293L13.718 3.868L15.132 5.282L9.707 10.707C10.185 11.708 10.072 12.892 9.412 13.784C8.752 14.676 7.654 15.131 6.556 14.967C5.459 14.803 4.541 14.046 4.172 13H1ZM19.828 11H23V13H19.828C19.341 14.378 17.933 15.204 16.493 14.957C15.053 14.71 14 13.461 14 12C14 10.539 15.053 9.29 16.493 9.043C17.933 8.796 19.341 9.622 19.828 11Z" fill="currentColor"/>
</svg>
`;
/**
 * Opens both terminals with holes of radius 1. The left hole is the one used in muxEeM, at the
 * same place, so an edit to that terminal probably belongs in both pairs.
 */
export const switchEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 11H4.172C4.455 10.198 5.066 9.554 5.852 9.228C6.638 8.903 7.525 8.926 8.293 9.293L13.718 3.868L15.132 5.282L9.707 10.707C10.185 11.708 10.072 12.892 9.412 13.784C8.752 14.676 7.654 15.131 6.556 14.967C5.459 14.803 4.541 14.046 4.172 13H1ZM19.828 11H23V13H19.828C19.341 14.378 17.933 15.204 16.493 14.957C15.053 14.71 14 13.461 14 12C14 10.539 15.053 9.29 16.493 9.043C17.933 8.796 19.341 9.622 19.828 11ZM7.707 12.707C8.044 12.37 8.097 11.841 7.831 11.444C7.566 11.048 7.058 10.894 6.617 11.076C6.177 11.259 5.926 11.727 6.019 12.195C6.112 12.663 6.523 13 7 13C7.265 13 7.52 12.895 7.707 12.707ZM17 13C17.552 13 18 12.552 18 12C18 11.448 17.552 11 17 11C16.448 11 16 11.448 16 12C16 12.552 16.448 13 17 13Z" fill="currentColor"/>
</svg>
`;
export const toleranceEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8.5 13H2V9H10.5L17.4 18.2L14.2 20.6ZM22.2 14.6L19 17L11.5 7H2V3H13.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The first contour is the middle curve, and its corners 11.5,7 and 19,17 are also on the inner
 * edge of the upper active band. The other contours are dashes above and below it, drawn as
 * separate filled shapes because the picture uses no strokes. Changing the dash spacing means
 * editing their points one by one.
 */
export const toleranceEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.5 9H2V7H11.5L19 17L17.4 18.2ZM8 5H2V3H8ZM12 5H10V3H12ZM16.4 10.2L12.8 5.4L14.4 4.2L18 9ZM19.4 14.2L17.6 11.8L19.2 10.6L21 13ZM4 13H2V11H4ZM8.5 13H6V11H9.5L11.6 13.8L10 15ZM12.4 18.2L11.2 16.6L12.8 15.4L14 17ZM15.4 22.2L13.6 19.8L15.2 18.6L17 21Z" fill="currentColor"/>
</svg>
`;
export const wireEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10 6H7.828C7.341 7.378 5.933 8.204 4.493 7.957C3.053 7.71 2 6.461 2 5C2 3.539 3.053 2.29 4.493 2.043C5.933 1.796 7.341 2.622 7.828 4H10C11.657 4 13 5.343 13 7V17C13 17.552 13.448 18 14 18H16.172C16.659 16.622 18.067 15.796 19.507 16.043C20.947 16.29 22 17.539 22 19C22 20.461 20.947 21.71 19.507 21.957C18.067 22.204 16.659 21.378 16.172 20H14C12.343 20 11 18.657 11 17V7C11 6.448 10.552 6 10 6Z" fill="currentColor"/>
</svg>
`;
/**
 * Adds holes of radius 1 at the two node centres to the outline of wireEeActiveM. The line between
 * them is solid in both states.
 */
export const wireEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M10 6H7.828C7.341 7.378 5.933 8.204 4.493 7.957C3.053 7.71 2 6.461 2 5C2 3.539 3.053 2.29 4.493 2.043C5.933 1.796 7.341 2.622 7.828 4H10C11.657 4 13 5.343 13 7V17C13 17.552 13.448 18 14 18H16.172C16.659 16.622 18.067 15.796 19.507 16.043C20.947 16.29 22 17.539 22 19C22 20.461 20.947 21.71 19.507 21.957C18.067 22.204 16.659 21.378 16.172 20H14C12.343 20 11 18.657 11 17V7C11 6.448 10.552 6 10 6ZM5 6C5.552 6 6 5.552 6 5C6 4.448 5.552 4 5 4C4.448 4 4 4.448 4 5C4 5.552 4.448 6 5 6ZM19 20C19.552 20 20 19.552 20 19C20 18.448 19.552 18 19 18C18.448 18 18 18.448 18 19C18 19.552 18.448 20 19 20Z" fill="currentColor"/>
</svg>
`;
/**
 * Drawn anew on a 16-unit grid and not scaled from the 24-unit picture. The nodes still have
 * radius 3 and the line is still 2 wide, whereas scaling by 16/24 would thin it to about 1.33. To
 * fit, the bends are tighter, with an outer radius of 1.1 and square inner corners.
 */
export const wireEeActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 5H6.328C5.841 6.378 4.433 7.204 2.993 6.957C1.553 6.71 0.5 5.461 0.5 4C0.5 2.539 1.553 1.29 2.993 1.043C4.433 0.796 5.841 1.622 6.328 3H7.9C8.508 3 9 3.492 9 4.1V11H9.672C10.159 9.622 11.567 8.796 13.007 9.043C14.447 9.29 15.5 10.539 15.5 12C15.5 13.461 14.447 14.71 13.007 14.957C11.567 15.204 10.159 14.378 9.672 13H8.1C7.492 13 7 12.508 7 11.9Z" fill="currentColor"/>
</svg>
`;
/**
 * Same holes of radius 1 as wireEeM, here centred on 3.5,4 and 12.5,12. Show it at 16 pixels to
 * keep one unit to one pixel.
 */
export const wireEeS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7 5H6.328C5.841 6.378 4.433 7.204 2.993 6.957C1.553 6.71 0.5 5.461 0.5 4C0.5 2.539 1.553 1.29 2.993 1.043C4.433 0.796 5.841 1.622 6.328 3H7.9C8.508 3 9 3.492 9 4.1V11H9.672C10.159 9.622 11.567 8.796 13.007 9.043C14.447 9.29 15.5 10.539 15.5 12C15.5 13.461 14.447 14.71 13.007 14.957C11.567 15.204 10.159 14.378 9.672 13H8.1C7.492 13 7 12.508 7 11.9ZM3.5 5C4.052 5 4.5 4.552 4.5 4C4.5 3.448 4.052 3 3.5 3C2.948 3 2.5 3.448 2.5 4C2.5 4.552 2.948 5 3.5 5ZM12.5 13C13.052 13 13.5 12.552 13.5 12C13.5 11.448 13.052 11 12.5 11C11.948 11 11.5 11.448 11.5 12C11.5 12.552 11.948 13 12.5 13Z" fill="currentColor"/>
</svg>
`;

/**
 * Finds a picture by its string name. A key is the constant's name with a hyphen before each
 * capital and all in lower case, so wireEeActiveS becomes 'wire-ee-active-s', with the state
 * before the size. Only the wire has an s size, so the same lookup for another picture gives
 * undefined at run time. The keys are literal, so keyof typeof electronics yields the exact set of
 * names. Using this object keeps all the strings in a bundle, while importing single constants
 * lets a bundler drop the rest.
 */
export const electronics = {
  'flow-chart-active-m': flowChartActiveM,
  'flow-chart-m': flowChartM,
  'flow-search-active-m': flowSearchActiveM,
  'flow-search-m': flowSearchM,
  'fuse-ee-active-m': fuseEeActiveM,
  'fuse-ee-m': fuseEeM,
  'ground-ee-active-m': groundEeActiveM,
  'ground-ee-m': groundEeM,
  'image-sensor-active-m': imageSensorActiveM,
  'image-sensor-m': imageSensorM,
  'inductor-ee-active-m': inductorEeActiveM,
  'inductor-ee-m': inductorEeM,
  'input-output-active-m': inputOutputActiveM,
  'input-output-m': inputOutputM,
  'inputconfig-diff-ee-active-m': inputconfigDiffEeActiveM,
  'inputconfig-diff-ee-m': inputconfigDiffEeM,
  'inputconfig-se-ee-active-m': inputconfigSeEeActiveM,
  'inputconfig-se-ee-m': inputconfigSeEeM,
  'load-ee-active-m': loadEeActiveM,
  'load-ee-m': loadEeM,
  'multiplexer-ee-active-m': multiplexerEeActiveM,
  'multiplexer-ee-m': multiplexerEeM,
  'mux-ee-active-m': muxEeActiveM,
  'mux-ee-m': muxEeM,
  'net-ee-active-m': netEeActiveM,
  'net-ee-m': netEeM,
  'nfet-alt-ee-active-m': nfetAltEeActiveM,
  'nfet-alt-ee-m': nfetAltEeM,
  'nfet-ee-active-m': nfetEeActiveM,
  'nfet-ee-m': nfetEeM,
  'pfet-alt-ee-active-m': pfetAltEeActiveM,
  'pfet-alt-ee-m': pfetAltEeM,
  'pfet-ee-active-m': pfetEeActiveM,
  'pfet-ee-m': pfetEeM,
  'photodiode-ee-active-m': photodiodeEeActiveM,
  'photodiode-ee-m': photodiodeEeM,
  'power-dc-ee-active-m': powerDcEeActiveM,
  'power-dc-ee-m': powerDcEeM,
  'regulator-converter-ee-active-m': regulatorConverterEeActiveM,
  'regulator-converter-ee-m': regulatorConverterEeM,
  'regulator-ldo-ee-active-m': regulatorLdoEeActiveM,
  'regulator-ldo-ee-m': regulatorLdoEeM,
  'resistor-alt-ee-active-m': resistorAltEeActiveM,
  'resistor-alt-ee-m': resistorAltEeM,
  'resistor-ee-active-m': resistorEeActiveM,
  'resistor-ee-m': resistorEeM,
  'signalchain-ee-active-m': signalchainEeActiveM,
  'signalchain-ee-m': signalchainEeM,
  'switch-ee-active-m': switchEeActiveM,
  'switch-ee-m': switchEeM,
  'tolerance-ee-active-m': toleranceEeActiveM,
  'tolerance-ee-m': toleranceEeM,
  'wire-ee-active-m': wireEeActiveM,
  'wire-ee-m': wireEeM,
  'wire-ee-active-s': wireEeActiveS,
  'wire-ee-s': wireEeS,
};
