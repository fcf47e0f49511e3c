// Written by `npm run icons` from ../drawings/converters.ts; changes belong there.
export const adcDiffEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M20.78 5C21.332 5 21.78 5.448 21.78 6V18C21.78 18.552 21.332 19 20.78 19H9.299C8.968 19 8.659 18.836 8.472 18.563L6.726 16H2V14H5.363L4 12L5.363 10H2V8H6.726L8.472 5.437C8.659 5.164 8.968 5 9.299 5Z" fill="currentColor"/>
</svg>
`;
/**
 * The second contour is a hole inset by 2 units, which turns the solid body into a frame. The
 * leads at y 8 to 10 and 14 to 16 belong to the outer contour and run into the slanted sides, so
 * they stay filled.
 */
export const adcDiffEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M20.78 5C21.332 5 21.78 5.448 21.78 6V18C21.78 18.552 21.332 19 20.78 19H9.299C8.968 19 8.659 18.836 8.472 18.563L6.726 16H2V14H5.363L4 12L5.363 10H2V8H6.726L8.472 5.437C8.659 5.164 8.968 5 9.299 5ZM19.78 17V7H9.827L6.42 12L9.827 17Z" fill="currentColor"/>
</svg>
`;
/**
 * There are no leads here, so the body has room to be one unit wider than in the drawing with two
 * leads: it runs from x 2.22 to 21 instead of 4 to 21.78. A single contour needs no fill rule.
 */
export const adcEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M20 5C20.552 5 21 5.448 21 6V18C21 18.552 20.552 19 20 19H7.519C7.188 19 6.879 18.836 6.692 18.563L2.22 12L6.692 5.437C6.879 5.164 7.188 5 7.519 5Z" fill="currentColor"/>
</svg>
`;
/**
 * The inner tip is at x 4.64 and the outer one at 2.22. That 2.42 measured sideways comes to 2
 * units at right angles to the slanted side, matching the straight walls. Copying a plain 2-unit
 * offset to the tip would make the slanted walls too thin.
 */
export const adcEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M20 5C20.552 5 21 5.448 21 6V18C21 18.552 20.552 19 20 19H7.519C7.188 19 6.879 18.836 6.692 18.563L2.22 12L6.692 5.437C6.879 5.164 7.188 5 7.519 5ZM19 17V7H8.047L4.64 12L8.047 17Z" fill="currentColor"/>
</svg>
`;
/**
 * The single lead covers the body's tip, so the tip at 4 12 is not a point of the path. The
 * contour turns at x 4.681 instead, where the slanted sides cross y 11 and 13.
 */
export const adcSeEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M20.78 5C21.332 5 21.78 5.448 21.78 6V18C21.78 18.552 21.332 19 20.78 19H9.299C8.968 19 8.659 18.836 8.472 18.563L4.681 13H2V11H4.681L8.472 5.437C8.659 5.164 8.968 5 9.299 5Z" fill="currentColor"/>
</svg>
`;
/**
 * The hole is the same as in adcDiffEeM, and the two drawings differ just in their leads. The
 * inner tip at x 6.42 lies right of the lead's end at 4.681, so lead and hole do not meet.
 */
export const adcSeEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M20.78 5C21.332 5 21.78 5.448 21.78 6V18C21.78 18.552 21.332 19 20.78 19H9.299C8.968 19 8.659 18.836 8.472 18.563L4.681 13H2V11H4.681L8.472 5.437C8.659 5.164 8.968 5 9.299 5ZM19.78 17V7H9.827L6.42 12L9.827 17Z" fill="currentColor"/>
</svg>
`;
/**
 * The first contour is the inside of the loop and the second its outside. Even-odd filling counts
 * crossings, so this order has no effect. The lower edge of the inner contour, from 7 10 to 15.66
 * 15, is also the top side of the filled triangle. Moving it changes both shapes.
 */
export const amplifierCvEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7 10L15.66 15H17V10C17 9.448 16.552 9 16 9H15.202L14.129 6.074L12.182 12.748L8.902 5.139L7.744 9H6C5.448 9 5 9.448 5 10V14C5 14.552 5.448 15 6 15H7ZM15.66 17L7 22V17H6C4.343 17 3 15.657 3 14V10C3 8.343 4.343 7 6 7H6.256L7.456 3H10.158L11.818 6.852L12.65 4H15.498L16.598 7H16C17.657 7 19 8.343 19 10V15H21V17ZM8.902 5.139L8.944 5H8.842ZM14.129 6.074L14.15 6H14.102Z" fill="currentColor"/>
</svg>
`;
/**
 * This is the active drawing with one more contour, the triangle 13.392 16, 9 13.464, 9 18.536,
 * which hollows out the lower triangle. The left wall runs from x 7 to 9. The loop and the jagged
 * line are the same in both and should be kept in step.
 */
export const amplifierCvEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7 10L15.66 15H17V10C17 9.448 16.552 9 16 9H15.202L14.129 6.074L12.182 12.748L8.902 5.139L7.744 9H6C5.448 9 5 9.448 5 10V14C5 14.552 5.448 15 6 15H7ZM15.66 17L7 22V17H6C4.343 17 3 15.657 3 14V10C3 8.343 4.343 7 6 7H6.256L7.456 3H10.158L11.818 6.852L12.65 4H15.498L16.598 7H16C17.657 7 19 8.343 19 10V15H21V17ZM13.392 16L9 13.464V18.536ZM8.902 5.139L8.944 5H8.842ZM14.129 6.074L14.15 6H14.102Z" fill="currentColor"/>
</svg>
`;
/**
 * One contour walks around the triangle and its four leads. The right leads leave the slanted
 * sides exactly on the line: at x 13.072 the top side has reached y 8, and at 16.536 it has
 * reached 10. If the slope changes, these points must be worked out again.
 */
export const amplifierDdEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 3.34L13.072 8H22V10H16.536L20 12L16.536 14H22V16H13.072L5 20.66V16H3V14H5V10H3V8H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The hole ends at x 16 while the outer tip is at 20. The sides slope at 30 degrees, so those 4
 * units sideways make a wall 2 units thick, the same as the left wall from x 5 to 7.
 */
export const amplifierDdEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 3.34L13.072 8H22V10H16.536L20 12L16.536 14H22V16H13.072L5 20.66V16H3V14H5V10H3V8H5ZM7 6.804V17.196L16 12Z" fill="currentColor"/>
</svg>
`;
/**
 * The output lead covers the triangle's tip, so the contour turns at x 18.268, where the sides
 * cross y 11 and 13. The input leads at y 8 to 10 and 14 to 16 start at x 2.
 */
export const amplifierEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 3.34L18.268 11H22V13H18.268L5 20.66V16H2V14H5V10H2V8H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The triangular hole is the one used in amplifierDdEeM. It ends at x 16, short of the output
 * lead, which begins at 18.268, so the tip stays solid.
 */
export const amplifierEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 3.34L18.268 11H22V13H18.268L5 20.66V16H2V14H5V10H2V8H5ZM7 6.804V17.196L16 12Z" fill="currentColor"/>
</svg>
`;
/**
 * One centred input lead splits the left side into two runs. The path never draws the upper run
 * itself: the closing Z goes from 5 11 back up to the start at 5 3.34.
 */
export const amplifierSeEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 3.34L18.268 11H22V13H18.268L5 20.66V13H2V11H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The lead ends at x 5 and the hole starts at x 7, so the left wall stays 2 units thick and
 * unbroken behind the lead.
 */
export const amplifierSeEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 3.34L18.268 11H22V13H18.268L5 20.66V13H2V11H5ZM7 6.804V17.196L16 12Z" fill="currentColor"/>
</svg>
`;
/**
 * The left half matches amplifierSeEeActiveM, with one lead at y 11 to 13, and the right half
 * matches amplifierDdEeActiveM, with two leads around a visible tip at 20 12.
 */
export const amplifierSedEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 3.34L13.072 8H22V10H16.536L20 12L16.536 14H22V16H13.072L5 20.66V13H2V11H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The hole is the same triangle as in the other hollow amplifier drawings that start at 5 3.34. It
 * depends on the outer triangle alone, not on the leads, so a change to the triangle's size has to
 * reach all of them.
 */
export const amplifierSedEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 3.34L13.072 8H22V10H16.536L20 12L16.536 14H22V16H13.072L5 20.66V13H2V11H5ZM7 6.804V17.196L16 12Z" fill="currentColor"/>
</svg>
`;
/**
 * A rounded box tilted to one side, with both leads in the same contour. It is unchanged by a half
 * turn about 12 12: 18.351 11 pairs with 5.649 13, and 17.196 13 with 6.804 11.
 */
export const beadEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.5 2.866C11.776 2.388 12.388 2.224 12.866 2.5L19.794 6.5C20.273 6.776 20.436 7.388 20.16 7.866L18.351 11H22V13H17.196L12.5 21.134C12.224 21.612 11.612 21.776 11.134 21.5L4.206 17.5C3.727 17.224 3.564 16.612 3.84 16.134L5.649 13H2V11H6.804Z" fill="currentColor"/>
</svg>
`;
/**
 * The hole is tilted like the box and keeps the half-turn symmetry, with 17.928 7.732 opposite
 * 6.072 16.268. Its short side measures 5.196 by 3, which is a length of 6. Its corners are square
 * although those of the box are rounded.
 */
export const beadEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.5 2.866C11.776 2.388 12.388 2.224 12.866 2.5L19.794 6.5C20.273 6.776 20.436 7.388 20.16 7.866L18.351 11H22V13H17.196L12.5 21.134C12.224 21.612 11.612 21.776 11.134 21.5L4.206 17.5C3.727 17.224 3.564 16.612 3.84 16.134L5.649 13H2V11H6.804ZM17.928 7.732L12.732 4.732L6.072 16.268L11.268 19.268Z" fill="currentColor"/>
</svg>
`;
/**
 * Two rows of three shapes read 0 1 0 and 1 0 1, each zero being a solid capsule and each one a
 * plain bar. The shapes share no area, so the default fill rule gives the right result.
 */
export const binaryActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 6C3 4.343 4.343 3 6 3C7.657 3 9 4.343 9 6V8C9 9.657 7.657 11 6 11C4.343 11 3 9.657 3 8ZM15 6C15 4.343 16.343 3 18 3C19.657 3 21 4.343 21 6V8C21 9.657 19.657 11 18 11C16.343 11 15 9.657 15 8ZM9 16C9 14.343 10.343 13 12 13C13.657 13 15 14.343 15 16V18C15 19.657 13.657 21 12 21C10.343 21 9 19.657 9 18ZM11 3H13V11H11ZM5 13H7V21H5ZM17 13H19V21H17Z" fill="currentColor"/>
</svg>
`;
/**
 * Each capsule gets an inner contour 2 units wide, for example x 5 to 7 inside 3 to 9, which
 * leaves a 2-unit ring. The bars are the same as in the active drawing, as they have no inside to
 * cut out.
 */
export const binaryM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 6C3 4.343 4.343 3 6 3C7.657 3 9 4.343 9 6V8C9 9.657 7.657 11 6 11C4.343 11 3 9.657 3 8ZM15 6C15 4.343 16.343 3 18 3C19.657 3 21 4.343 21 6V8C21 9.657 19.657 11 18 11C16.343 11 15 9.657 15 8ZM9 16C9 14.343 10.343 13 12 13C13.657 13 15 14.343 15 16V18C15 19.657 13.657 21 12 21C10.343 21 9 19.657 9 18ZM5 6V8C5 8.552 5.448 9 6 9C6.552 9 7 8.552 7 8V6C7 5.448 6.552 5 6 5C5.448 5 5 5.448 5 6ZM17 6V8C17 8.552 17.448 9 18 9C18.552 9 19 8.552 19 8V6C19 5.448 18.552 5 18 5C17.448 5 17 5.448 17 6ZM11 16V18C11 18.552 11.448 19 12 19C12.552 19 13 18.552 13 18V16C13 15.448 12.552 15 12 15C11.448 15 11 15.448 11 16ZM11 3H13V11H11ZM5 13H7V21H5ZM17 13H19V21H17Z" fill="currentColor"/>
</svg>
`;
/**
 * The symbol is cut from the panel with one contour that comes in from both sides. The upper and
 * lower halves of the panel are joined just by the strip at x 11 to 13 between the plates. Closing
 * that gap would merge the plates.
 */
export const capacitorEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V11H15V5H13V19H15V13H22V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20V13H9V19H11V5H9V11H2Z" fill="currentColor"/>
</svg>
`;
/**
 * Two mirrored T shapes, each a plate with its lead. The 2-unit gap at x 11 to 13 keeps them
 * apart, and the plates have the same coordinates as the cut-outs in the active drawing.
 */
export const capacitorEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9 5H11V19H9V13H2V11H9ZM13 5H15V11H22V13H15V19H13Z" fill="currentColor"/>
</svg>
`;
/**
 * Three contours are nested. The outline with its eight pins is filled, the core from 8 to 16 is a
 * hole, and the square from 10 to 14 inside that hole is filled again. The core's upper right
 * corner is cut off from 14 8 to 16 10.
 */
export const chipActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5C4 4.448 4.448 4 5 4H8V2H10V4H14V2H16V4H19C19.552 4 20 4.448 20 5V8H22V10H20V14H22V16H20V19C20 19.552 19.552 20 19 20H16V22H14V20H10V22H8V20H5C4.448 20 4 19.552 4 19V16H2V14H4V10H2V8H4ZM14 8H8V16H16V10ZM10 10H14V14H10Z" fill="currentColor"/>
</svg>
`;
/**
 * A fourth level turns the centre around compared with the active drawing. The body is a frame
 * with a hole from 6 to 18, the core inside it is filled, and the square from 10 to 14 is open.
 * Leaving out one contour would flip everything nested inside it.
 */
export const chipM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5C4 4.448 4.448 4 5 4H8V2H10V4H14V2H16V4H19C19.552 4 20 4.448 20 5V8H22V10H20V14H22V16H20V19C20 19.552 19.552 20 19 20H16V22H14V20H10V22H8V20H5C4.448 20 4 19.552 4 19V16H2V14H4V10H2V8H4ZM18 6H6V18H18ZM8 8H14L16 10V16H8ZM14 10H10V14H14Z" fill="currentColor"/>
</svg>
`;
/**
 * On the small grid the pins stay 2 units wide, but there is no room for a square inside the core.
 * The core is one hole from 6 to 10 with its corner cut off, so two levels are enough.
 */
export const chipActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H5V1H7V3H9V1H11V3H12C12.552 3 13 3.448 13 4V5H15V7H13V9H15V11H13V12C13 12.552 12.552 13 12 13H11V15H9V13H7V15H5V13H4C3.448 13 3 12.552 3 12V11H1V9H3V7H1V5H3ZM8 6H6V10H10V8Z" fill="currentColor"/>
</svg>
`;
/**
 * The gap between frame and core is just 1 unit, from 5 to 6, while the frame itself is 2 units
 * thick. The filled core has the same outline as the hole in chipActiveS.
 */
export const chipS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H5V1H7V3H9V1H11V3H12C12.552 3 13 3.448 13 4V5H15V7H13V9H15V11H13V12C13 12.552 12.552 13 12 13H11V15H9V13H7V15H5V13H4C3.448 13 3 12.552 3 12V11H1V9H3V7H1V5H3ZM11 5H5V11H11ZM6 6H8L10 8V10H6Z" fill="currentColor"/>
</svg>
`;
/**
 * The body's upper right corner is cut away along an arc of radius 5 around 19 5, the centre of
 * the small star. The star's tips reach 3 units, so 2 units stay clear. The larger star in the
 * middle is an even-odd hole, while the small one stands outside the body and is filled.
 */
export const chipAiActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5C4 4.448 4.448 4 5 4H8V2H10V4H14V3.9H16V4H14.101C13.765 5.645 14.277 7.348 15.464 8.536C16.652 9.723 18.355 10.235 20 9.899V8H20.1V10H20V14H22V16H20V19C20 19.552 19.552 20 19 20H16V22H14V20H10V22H8V20H5C4.448 20 4 19.552 4 19V16H2V14H4V10H2V8H4ZM12.748 8H11.252C11.252 9.796 9.796 11.252 8 11.252V12.748C9.796 12.748 11.252 14.204 11.252 16H12.748C12.748 14.204 14.204 12.748 16 12.748V11.252C14.204 11.252 12.748 9.796 12.748 8ZM18.439 2H19.561C19.561 3.347 20.653 4.439 22 4.439V5.561C20.653 5.561 19.561 6.653 19.561 8H18.439C18.439 6.653 17.347 5.561 16 5.561V4.439C17.347 4.439 18.439 3.347 18.439 2Z" fill="currentColor"/>
</svg>
`;
/**
 * The frame is open at the upper right to make room for the star, so it is one C-shaped contour
 * and not an outline with a hole. That is why no even-odd rule is set. The middle star is filled
 * here, where the active drawing cuts it out.
 */
export const chipAiM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 5C4 4.448 4.448 4 5 4H8V2H10V4H14V6H6V18H18V10H20V8H20.1V10H20V14H22V16H20V19C20 19.552 19.552 20 19 20H16V22H14V20H10V22H8V20H5C4.448 20 4 19.552 4 19V16H2V14H4V10H2V8H4ZM14 4V3.9H16V4ZM11.252 8H12.748C12.748 9.796 14.204 11.252 16 11.252V12.748C14.204 12.748 12.748 14.204 12.748 16H11.252C11.252 14.204 9.796 12.748 8 12.748V11.252C9.796 11.252 11.252 9.796 11.252 8ZM18.439 2H19.561C19.561 3.347 20.653 4.439 22 4.439V5.561C20.653 5.561 19.561 6.653 19.561 8H18.439C18.439 6.653 17.347 5.561 16 5.561V4.439C17.347 4.439 18.439 3.347 18.439 2Z" fill="currentColor"/>
</svg>
`;
/**
 * One contour goes around the triangle, its leads and the loop beneath it. The loop is broken at
 * the bottom by two upright plates, x 9 to 11 and 13 to 15. This gap lets the contour run around
 * the inside of the loop too, without a second path.
 */
export const circuitEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 2L16.66 7H22V9H20V17C20 18.657 18.657 20 17 20H15V22H13V16H15V18H17C17.552 18 18 17.552 18 17V9H16.66L8 14V11H7C6.448 11 6 11.448 6 12V17C6 17.552 6.448 18 7 18H9V16H11V22H9V20H7C5.343 20 4 18.657 4 17V12C4 10.343 5.343 9 7 9H8V7H2V5H8Z" fill="currentColor"/>
</svg>
`;
/**
 * The outer contour is that of the active drawing. The added triangle 14.392 8, 10 5.464, 10
 * 10.536 hollows out the large one and leaves a 2-unit wall on the left, from x 8 to 10.
 */
export const circuitEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M8 2L16.66 7H22V9H20V17C20 18.657 18.657 20 17 20H15V22H13V16H15V18H17C17.552 18 18 17.552 18 17V9H16.66L8 14V11H7C6.448 11 6 11.448 6 12V17C6 17.552 6.448 18 7 18H9V16H11V22H9V20H7C5.343 20 4 18.657 4 17V12C4 10.343 5.343 9 7 9H8V7H2V5H8ZM14.392 8L10 5.464V10.536Z" fill="currentColor"/>
</svg>
`;
/**
 * A triangle with its leads is cut from the chip body, and a smaller triangle inside it is filled
 * again. The cut runs from x 5 to 19, so one unit of body remains on each side between the leads
 * and the pins outside.
 */
export const circuitInternalEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5C4 4.448 4.448 4 5 4H8V2H10V4H19C19.552 4 20 4.448 20 5V11H22V13H20V19C20 19.552 19.552 20 19 20H16V22H14V20H10V22H8V20H5C4.448 20 4 19.552 4 19V17H2V15H4V9H2V7H4ZM14.928 11L8 7V11H5V13H8V17L14.928 13H19V11ZM10 10.464L12.66 12L10 13.536Z" fill="currentColor"/>
</svg>
`;
/**
 * Here the triangle and leads stay filled and reach the frame, which divides the free inside into
 * an upper and a lower hole. A single hole from 6 to 18 would need the symbol laid on top as
 * another level. The small triangle is the third hole.
 */
export const circuitInternalEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5C4 4.448 4.448 4 5 4H8V2H10V4H19C19.552 4 20 4.448 20 5V11H22V13H20V19C20 19.552 19.552 20 19 20H16V22H14V20H10V22H8V20H5C4.448 20 4 19.552 4 19V17H2V15H4V9H2V7H4ZM18 6H6V11H8V7L14.928 11H18ZM18 18V13H14.928L8 17V13H6V18ZM10 10.464V13.536L12.66 12Z" fill="currentColor"/>
</svg>
`;
/**
 * The body has three pins on each side and a half-round notch of radius 2 at the top and bottom.
 * The triangle is an even-odd hole. The notches are part of the outline itself, so they do not
 * depend on the fill rule.
 */
export const componentEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 4C4 3.448 4.448 3 5 3H10C10 4.105 10.895 5 12 5C13.105 5 14 4.105 14 3H19C19.552 3 20 3.448 20 4V6H22V8H20V11H22V13H20V16H22V18H20V20C20 20.552 19.552 21 19 21H14C14 19.895 13.105 19 12 19C10.895 19 10 19.895 10 21H5C4.448 21 4 20.552 4 20V18H2V16H4V13H2V11H4V8H2V6H4ZM15.002 12L9 8.535V15.465Z" fill="currentColor"/>
</svg>
`;
/**
 * The inner edge bends around each notch on an arc of radius 4 about the notch centre: 8.536 5 is
 * 3.464 and 2 away from 12 3. This keeps the frame 2 units thick there. The triangle, a hole in
 * the active drawing, is a filled island here.
 */
export const componentEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 4C4 3.448 4.448 3 5 3H10C10 4.105 10.895 5 12 5C13.105 5 14 4.105 14 3H19C19.552 3 20 3.448 20 4V6H22V8H20V11H22V13H20V16H22V18H20V20C20 20.552 19.552 21 19 21H14C14 19.895 13.105 19 12 19C10.895 19 10 19.895 10 21H5C4.448 21 4 20.552 4 20V18H2V16H4V13H2V11H4V8H2V6H4ZM8.536 5H6V19H8.536C9.25 17.762 10.571 17 12 17C13.429 17 14.75 17.762 15.464 19H18V5H15.464C14.75 6.238 13.429 7 12 7C10.571 7 9.25 6.238 8.536 5ZM9 8.535L15.002 12L9 15.465Z" fill="currentColor"/>
</svg>
`;
/**
 * Arrowhead, bent line and dot are one contour. The dot has radius 2.5 around 12.5 11.5, and the
 * line meets it at x 10.209, where the circle crosses y 10.5 and 12.5. A different radius or line
 * width moves that point.
 */
export const connectionLeftActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.209 12.5H9C7.895 12.5 7 11.605 7 10.5V6H5V8.91L1.09 5L5 1.09V4H7C8.105 4 9 4.895 9 6V10.5H10.209C10.682 9.415 11.852 8.811 13.011 9.053C14.17 9.295 15 10.316 15 11.5C15 12.684 14.17 13.705 13.011 13.947C11.852 14.189 10.682 13.585 10.209 12.5Z" fill="currentColor"/>
</svg>
`;
/**
 * A hole of radius 0.5 in the middle of the dot turns it into a ring 2 units thick, as wide as the
 * line. The hole must share the dot's centre, 12.5 11.5, for the ring to stay even.
 */
export const connectionLeftS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M10.209 12.5H9C7.895 12.5 7 11.605 7 10.5V6H5V8.91L1.09 5L5 1.09V4H7C8.105 4 9 4.895 9 6V10.5H10.209C10.682 9.415 11.852 8.811 13.011 9.053C14.17 9.295 15 10.316 15 11.5C15 12.684 14.17 13.705 13.011 13.947C11.852 14.189 10.682 13.585 10.209 12.5ZM12.5 12C12.776 12 13 11.776 13 11.5C13 11.224 12.776 11 12.5 11C12.224 11 12 11.224 12 11.5C12 11.776 12.224 12 12.5 12Z" fill="currentColor"/>
</svg>
`;
/**
 * This mirrors the left version, with each x replaced by 16 - x: the arrow tip moves from 1.09 to
 * 14.91 and the dot from 12.5 to 3.5. The y values are unchanged, so a change to either version
 * can be carried over by the same sum.
 */
export const connectionRightActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.791 10.5H7V6C7 4.895 7.895 4 9 4H11V1.09L14.91 5L11 8.91V6H9V10.5C9 11.605 8.105 12.5 7 12.5H5.791C5.318 13.585 4.148 14.189 2.989 13.947C1.83 13.705 1 12.684 1 11.5C1 10.316 1.83 9.295 2.989 9.053C4.148 8.811 5.318 9.415 5.791 10.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The small hole sits at 3.5 11.5, the mirrored centre of the dot. It lies wholly inside the dot,
 * so even-odd filling opens it and leaves line and arrowhead solid.
 */
export const connectionRightS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5.791 10.5H7V6C7 4.895 7.895 4 9 4H11V1.09L14.91 5L11 8.91V6H9V10.5C9 11.605 8.105 12.5 7 12.5H5.791C5.318 13.585 4.148 14.189 2.989 13.947C1.83 13.705 1 12.684 1 11.5C1 10.316 1.83 9.295 2.989 9.053C4.148 8.811 5.318 9.415 5.791 10.5ZM3 11.5C3 11.776 3.224 12 3.5 12C3.776 12 4 11.776 4 11.5C4 11.224 3.776 11 3.5 11C3.224 11 3 11.224 3 11.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The adcEeActiveM body mirrored with 24 - x: the tip at 2.22 becomes 21.78, and the flat side at
 * 21 becomes 3. The pair should be changed together to stay mirror images.
 */
export const dacEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 6C3 5.448 3.448 5 4 5H16.481C16.812 5 17.121 5.164 17.308 5.437L21.78 12L17.308 18.563C17.121 18.836 16.812 19 16.481 19H4C3.448 19 3 18.552 3 18Z" fill="currentColor"/>
</svg>
`;
/**
 * The hole is mirrored in the same way, with 4.64 becoming 19.36 and 8.047 becoming 15.953. The
 * walls therefore keep the 2-unit thickness of adcEeM, along the slanted sides too.
 */
export const dacEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 6C3 5.448 3.448 5 4 5H16.481C16.812 5 17.121 5.164 17.308 5.437L21.78 12L17.308 18.563C17.121 18.836 16.812 19 16.481 19H4C3.448 19 3 18.552 3 18ZM5 7V17H15.953L19.36 12L15.953 7Z" fill="currentColor"/>
</svg>
`;
/**
 * Each filled area is its own shape: two panel halves outside the diamond, four pieces inside it
 * and the centre square. The lines are the gaps between them. The diamond line is 2.404 high at x
 * 12, from y 3 to 5.404, which is 2 units measured across its slope.
 */
export const diamondPlotEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V9L12 3L3 9ZM21 15V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20V15L12 21ZM12 5.404L15.894 8H8.106ZM16 8.07L19 10.07V13.93L16 15.93ZM15.894 16L12 18.596L8.106 16ZM8 15.93L5 13.93V10.07L8 8.07ZM10 10H14V14H10Z" fill="currentColor"/>
</svg>
`;
/**
 * The reverse of the active drawing: the lines are filled and nine holes form the areas between
 * them, four in the corners, four inside the diamond and one in the centre. The inner holes reuse
 * the coordinates of the active drawing's filled pieces, so both need the same change.
 */
export const diamondPlotEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20ZM9 5H5V7.667ZM19 5H15L19 7.667ZM19 13.93V10.07L16 8.07V15.93ZM19 19V16.333L15 19ZM5 19H9L5 16.333ZM5 10.07V13.93L8 15.93V8.07ZM15.894 8L12 5.404L8.106 8ZM12 18.596L15.894 16H8.106ZM14 10H10V14H14Z" fill="currentColor"/>
</svg>
`;
/**
 * The triangle would come to a point at x 20, behind the upright bar, so the contour leaves its
 * sides at 17 10.268 and 17 13.732, where they meet the bar. Moving the bar means working out
 * these heights again from the slope.
 */
export const diodeEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 3.34L17 10.268V3H19V11H22V13H19V21H17V13.732L5 20.66V13H2V11H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The hole's tip at x 16 stops one unit before the bar at 17, so the triangle stays closed. It is
 * the same inner triangle that the amplifier drawings use.
 */
export const diodeEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 3.34L17 10.268V3H19V11H22V13H19V21H17V13.732L5 20.66V13H2V11H5ZM16 12L7 6.804V17.196Z" fill="currentColor"/>
</svg>
`;
/**
 * The panel's corner is cut back along an arc of radius 5 around 20 4, the centre of the plus
 * sign. The arms of the plus are 3 units long, which leaves 2 units clear. The left plate is
 * curved, with edges of radius 8 and 10 around -1 12, a point outside the view box.
 */
export const electrolyticCapacitorEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H15.101C14.728 4.829 15.404 6.713 16.855 7.887C18.306 9.061 20.289 9.329 22 8.583V11H13V5H11V19H13V13H22V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20V13H6.937C6.715 14.762 5.913 16.401 4.657 17.657L6.071 19.071C7.702 17.44 8.719 15.295 8.95 13H9.2V11H8.95C8.719 8.705 7.702 6.56 6.071 4.929L4.657 6.343C5.913 7.599 6.715 9.238 6.937 11H2ZM17 3H19V1H21V3H23V5H21V7H19V5H17Z" fill="currentColor"/>
</svg>
`;
/**
 * Three separate shapes: the straight plate with its lead, the curved plate with its lead, and the
 * plus sign. The curved plate is 2 units thick because its edges are arcs of radius 8 and 10
 * around the same centre. The right lead ends at x 19, short of the view box edge.
 */
export const electrolyticCapacitorEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 5H13V11H19V13H13V19H11ZM8.95 13C8.719 15.295 7.702 17.44 6.071 19.071L4.657 17.657C5.913 16.401 6.715 14.762 6.937 13H2V11H6.937C6.715 9.238 5.913 7.599 4.657 6.343L6.071 4.929C7.702 6.56 8.719 8.705 8.95 11H9.2V13ZM17 3H19V1H21V3H23V5H21V7H19V5H17Z" fill="currentColor"/>
</svg>
`;
/**
 * The symbol touches the left, right and bottom edges of the panel and so splits it into an upper
 * and a lower piece. Neither piece has a hole. The lower one is held together by the strip at y 16
 * to 18 between the two horizontal bars.
 */
export const fetRdsEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H22C22.552 2 23 2.448 23 3V4H19C17.895 4 17 4.895 17 6V14H13V10H11V14H7V6C7 4.895 6.105 4 5 4H1ZM23 6V21C23 21.552 22.552 22 22 22H13V20H17V18H7V20H11V22H2C1.448 22 1 21.552 1 21V6H5V14H3V16H21V14H19V6Z" fill="currentColor"/>
</svg>
`;
/**
 * The upper shape is symmetrical about x 12, with side arms at x 5 to 7 and 17 to 19. The lower
 * bar starts at y 18, two units below the upper one, and must stay apart from it to read as a
 * separate part.
 */
export const fetRdsEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 14H5V6H1V4H5C6.105 4 7 4.895 7 6V14H11V10H13V14H17V6C17 4.895 17.895 4 19 4H23V6H19V14H21V16H3ZM7 18H17V20H13V22H11V20H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The falling line is a slot that leaves through the bottom edge between x 17.491 and 19.562. One
 * contour therefore covers the whole panel. The flat part of the slot starts at x 5, inside the
 * panel, so the left edge stays whole.
 */
export const filterEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 4C3 3.448 3.448 3 4 3H20C20.552 3 21 3.448 21 4V20C21 20.552 20.552 21 20 21H19.562L15.267 5H5V7H13.733L17.491 21H4C3.448 21 3 20.552 3 20Z" fill="currentColor"/>
</svg>
`;
/**
 * Just the line, with no axis or frame, on the same six points as the slot in the active drawing.
 * Its slanted part is 2.071 wide measured sideways, which is 2 units across the slope and so
 * matches the flat part.
 */
export const filterEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M13.733 7H5V5H15.267L19.562 21H17.491Z" fill="currentColor"/>
</svg>
`;
/**
 * The curve is a hole in a body with two leads on each side, at y 7 to 9 and 15 to 17. It is
 * symmetrical about x 12: 9.119 pairs with 14.881 and 6.99 with 17.01.
 */
export const filterstageDiffbpEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V17H2V15H4V9H2V7H4ZM9.119 16L11.3 10H12.7L14.881 16H17.01L14.459 8.987C14.244 8.395 13.681 8 13.05 8H10.95C10.319 8 9.756 8.395 9.541 8.987L6.99 16Z" fill="currentColor"/>
</svg>
`;
/**
 * Three levels are nested: the outline is filled, the inside from 6 to 18 by 4 to 20 is a hole,
 * and the curve within it is filled again. The curve has the same shape as the hole in the active
 * drawing.
 */
export const filterstageDiffbpEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V17H2V15H4V9H2V7H4ZM18 4H6V20H18ZM11.3 10L9.119 16H6.99L9.541 8.987C9.756 8.395 10.319 8 10.95 8H13.05C13.681 8 14.244 8.395 14.459 8.987L17.01 16H14.881L12.7 10Z" fill="currentColor"/>
</svg>
`;
/**
 * The curve is flat on the right at y 7 to 9 and falls to the lower left, ending at y 17. It lies
 * wholly inside the body, which is what lets the even-odd rule cut it out.
 */
export const filterstageDiffhpEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V17H2V15H4V9H2V7H4ZM12.218 9H16.3V7H10.682L8.012 17H10.082Z" fill="currentColor"/>
</svg>
`;
/**
 * The curve ends at x 16.3, which leaves 1.7 units to the frame's inner edge at 18. If it reached
 * the frame, the overlapping part would turn see-through under even-odd filling.
 */
export const filterstageDiffhpEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V17H2V15H4V9H2V7H4ZM18 4H6V20H18ZM16.3 9H12.218L10.082 17H8.012L10.682 7H16.3Z" fill="currentColor"/>
</svg>
`;
/**
 * This is the curve of filterstageDiffhpEeActiveM mirrored with 24.3 - x, so 16.3 becomes 8 and
 * 8.012 becomes 16.288. The mirror line is x 12.15, slightly right of the body's middle at 12.
 */
export const filterstageDifflpEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V17H2V15H4V9H2V7H4ZM8 9H12.082L14.218 17H16.288L13.618 7H8Z" fill="currentColor"/>
</svg>
`;
/**
 * The filled curve starts at x 8, two units from the frame's inner edge, and ends at 16.288. Its
 * points are those of the active drawing taken in the opposite direction, which even-odd filling
 * ignores.
 */
export const filterstageDifflpEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V17H2V15H4V9H2V7H4ZM18 4H6V20H18ZM12.082 9H8V7H13.618L16.288 17H14.218Z" fill="currentColor"/>
</svg>
`;
/**
 * The left side has one lead at y 11 to 13 and the right side two, at 7 to 9 and 15 to 17. Apart
 * from that it equals filterstageDiffbpEeActiveM, curve included.
 */
export const filterstageSdbpEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM9.119 16L11.3 10H12.7L14.881 16H17.01L14.459 8.987C14.244 8.395 13.681 8 13.05 8H10.95C10.319 8 9.756 8.395 9.541 8.987L6.99 16Z" fill="currentColor"/>
</svg>
`;
/**
 * The frame's hole starts at x 6 and the leads end at 4 and 20, so changing the leads never
 * touches the hole or the curve. Both are the same as in filterstageDiffbpEeM.
 */
export const filterstageSdbpEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM18 4H6V20H18ZM11.3 10L9.119 16H6.99L9.541 8.987C9.756 8.395 10.319 8 10.95 8H13.05C13.681 8 14.244 8.395 14.459 8.987L17.01 16H14.881L12.7 10Z" fill="currentColor"/>
</svg>
`;
/**
 * One lead on the left and two on the right, around the same curve hole as in
 * filterstageDiffhpEeActiveM. A new curve shape has to be copied to each lead variant, since every
 * string holds its own full path.
 */
export const filterstageSdhpEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM12.218 9H16.3V7H10.682L8.012 17H10.082Z" fill="currentColor"/>
</svg>
`;
/**
 * As in the other framed versions, the curve must lie within the hole from 6 to 18 by 4 to 20. It
 * spans 8.012 to 16.3 by 7 to 17, so it stays a filled island.
 */
export const filterstageSdhpEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM18 4H6V20H18ZM16.3 9H12.218L10.082 17H8.012L10.682 7H16.3Z" fill="currentColor"/>
</svg>
`;
/**
 * The curve hole is flat on the left from x 8 and falls to the lower right. It starts 4 units
 * inside the body's left edge, so the single lead at y 11 to 13 does not run into it.
 */
export const filterstageSdlpEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM8 9H12.082L14.218 17H16.288L13.618 7H8Z" fill="currentColor"/>
</svg>
`;
/**
 * Body outline from filterstageSdlpEeActiveM, plus the frame's hole and the filled curve. Without
 * the hole contour the curve would be cut out of a solid body again, giving the active drawing.
 */
export const filterstageSdlpEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V7H22V9H20V15H22V17H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM18 4H6V20H18ZM12.082 9H8V7H13.618L16.288 17H14.218Z" fill="currentColor"/>
</svg>
`;
/**
 * One lead on each side, both at y 11 to 13, makes the whole drawing symmetrical about x 12, as
 * the curve is symmetrical too.
 */
export const filterstageSebpEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V11H22V13H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM9.119 16L11.3 10H12.7L14.881 16H17.01L14.459 8.987C14.244 8.395 13.681 8 13.05 8H10.95C10.319 8 9.756 8.395 9.541 8.987L6.99 16Z" fill="currentColor"/>
</svg>
`;
/**
 * Frame, hole and curve are all symmetrical about x 12, so a change on one side needs its mirror
 * at 24 - x. The flat top of the curve runs from y 8 to 10.
 */
export const filterstageSebpEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V11H22V13H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM18 4H6V20H18ZM11.3 10L9.119 16H6.99L9.541 8.987C9.756 8.395 10.319 8 10.95 8H13.05C13.681 8 14.244 8.395 14.459 8.987L17.01 16H14.881L12.7 10Z" fill="currentColor"/>
</svg>
`;
/**
 * The body is the one with a single lead on each side. The curve's slanted part is 2.07 wide at
 * its foot, from x 8.012 to 10.082, which comes to 2 units across the slope.
 */
export const filterstageSehpEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V11H22V13H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM12.218 9H16.3V7H10.682L8.012 17H10.082Z" fill="currentColor"/>
</svg>
`;
/**
 * The curve's flat part is 2 units high, y 7 to 9, as thick as the frame and the leads. The island
 * keeps 3 units clear of the frame at the top and bottom: 4 to 7 and 17 to 20.
 */
export const filterstageSehpEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V11H22V13H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM18 4H6V20H18ZM16.3 9H12.218L10.082 17H8.012L10.682 7H16.3Z" fill="currentColor"/>
</svg>
`;
/**
 * The same body as filterstageSebpEeActiveM with a different second contour. That contour alone
 * tells the three solid drawings with one lead on each side apart.
 */
export const filterstageSelpEeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V11H22V13H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM8 9H12.082L14.218 17H16.288L13.618 7H8Z" fill="currentColor"/>
</svg>
`;
/**
 * The outline, the hole and the curve are each closed with Z before the next begins. The curve
 * uses absolute coordinates, so it can be swapped for another of the filterstage curves without
 * changing the first two contours.
 */
export const filterstageSelpEeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V11H22V13H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V13H2V11H4ZM18 4H6V20H18ZM12.082 9H8V7H13.618L16.288 17H14.218Z" fill="currentColor"/>
</svg>
`;

/**
 * Keys follow the same pattern as in charts: the constant's name in kebab case, so
 * adcDiffEeActiveM is found under adc-diff-ee-active-m. An exported drawing that is not listed
 * here can be imported but not looked up by key. Sizes are uneven: chip has both m and s, the
 * connection drawings have s alone, and the rest have m alone. Code that builds a key from a name
 * and a size has to allow for a missing entry, which reads as undefined at run time.
 */
export const converters = {
  'adc-diff-ee-active-m': adcDiffEeActiveM,
  'adc-diff-ee-m': adcDiffEeM,
  'adc-ee-active-m': adcEeActiveM,
  'adc-ee-m': adcEeM,
  'adc-se-ee-active-m': adcSeEeActiveM,
  'adc-se-ee-m': adcSeEeM,
  'amplifier-cv-ee-active-m': amplifierCvEeActiveM,
  'amplifier-cv-ee-m': amplifierCvEeM,
  'amplifier-dd-ee-active-m': amplifierDdEeActiveM,
  'amplifier-dd-ee-m': amplifierDdEeM,
  'amplifier-ee-active-m': amplifierEeActiveM,
  'amplifier-ee-m': amplifierEeM,
  'amplifier-se-ee-active-m': amplifierSeEeActiveM,
  'amplifier-se-ee-m': amplifierSeEeM,
  'amplifier-sed-ee-active-m': amplifierSedEeActiveM,
  'amplifier-sed-ee-m': amplifierSedEeM,
  'bead-ee-active-m': beadEeActiveM,
  'bead-ee-m': beadEeM,
  'binary-active-m': binaryActiveM,
  'binary-m': binaryM,
  'capacitor-ee-active-m': capacitorEeActiveM,
  'capacitor-ee-m': capacitorEeM,
  'chip-active-m': chipActiveM,
  'chip-m': chipM,
  'chip-active-s': chipActiveS,
  'chip-s': chipS,
  'chip-ai-active-m': chipAiActiveM,
  'chip-ai-m': chipAiM,
  'circuit-ee-active-m': circuitEeActiveM,
  'circuit-ee-m': circuitEeM,
  'circuit-internal-ee-active-m': circuitInternalEeActiveM,
  'circuit-internal-ee-m': circuitInternalEeM,
  'component-ee-active-m': componentEeActiveM,
  'component-ee-m': componentEeM,
  'connection-left-active-s': connectionLeftActiveS,
  'connection-left-s': connectionLeftS,
  'connection-right-active-s': connectionRightActiveS,
  'connection-right-s': connectionRightS,
  'dac-ee-active-m': dacEeActiveM,
  'dac-ee-m': dacEeM,
  'diamond-plot-ee-active-m': diamondPlotEeActiveM,
  'diamond-plot-ee-m': diamondPlotEeM,
  'diode-ee-active-m': diodeEeActiveM,
  'diode-ee-m': diodeEeM,
  'electrolytic-capacitor-ee-active-m': electrolyticCapacitorEeActiveM,
  'electrolytic-capacitor-ee-m': electrolyticCapacitorEeM,
  'fet-rds-ee-active-m': fetRdsEeActiveM,
  'fet-rds-ee-m': fetRdsEeM,
  'filter-ee-active-m': filterEeActiveM,
  'filter-ee-m': filterEeM,
  'filterstage-diffbp-ee-active-m': filterstageDiffbpEeActiveM,
  'filterstage-diffbp-ee-m': filterstageDiffbpEeM,
  'filterstage-diffhp-ee-active-m': filterstageDiffhpEeActiveM,
  'filterstage-diffhp-ee-m': filterstageDiffhpEeM,
  'filterstage-difflp-ee-active-m': filterstageDifflpEeActiveM,
  'filterstage-difflp-ee-m': filterstageDifflpEeM,
  'filterstage-sdbp-ee-active-m': filterstageSdbpEeActiveM,
  'filterstage-sdbp-ee-m': filterstageSdbpEeM,
  'filterstage-sdhp-ee-active-m': filterstageSdhpEeActiveM,
  'filterstage-sdhp-ee-m': filterstageSdhpEeM,
  'filterstage-sdlp-ee-active-m': filterstageSdlpEeActiveM,
  'filterstage-sdlp-ee-m': filterstageSdlpEeM,
  'filterstage-sebp-ee-active-m': filterstageSebpEeActiveM,
  'filterstage-sebp-ee-m': filterstageSebpEeM,
  'filterstage-sehp-ee-active-m': filterstageSehpEeActiveM,
  'filterstage-sehp-ee-m': filterstageSehpEeM,
  'filterstage-selp-ee-active-m': filterstageSelpEeActiveM,
  'filterstage-selp-ee-m': filterstageSelpEeM,
};
