// Written by `npm run icons` from ../drawings/media.ts; changes belong there.
export const equalizerActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.172 8H2V6H5.172C5.659 4.622 7.067 3.796 8.507 4.043C9.947 4.29 11 5.539 11 7C11 8.461 9.947 9.71 8.507 9.957C7.067 10.204 5.659 9.378 5.172 8ZM12 6H22V8H12ZM18.828 16H22V18H18.828C18.341 19.378 16.933 20.204 15.493 19.957C14.053 19.71 13 18.461 13 17C13 15.539 14.053 14.29 15.493 14.043C16.933 13.796 18.341 14.622 18.828 16ZM12 18H2V16H12Z" fill="currentColor"/>
</svg>
`;
/**
 * Each knob is a circle of radius 3 with a radius-1 hole, leaving a 2-unit ring. The left track is
 * part of the upper knob's contour and joins it at x 5.172, that is 8 minus the square root of 8,
 * where a 2-unit track meets the circle. Changing the radius or the track width means working out
 * that joint again. The lower row is the upper one turned half around the canvas centre.
 */
export const equalizerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5.172 8H2V6H5.172C5.659 4.622 7.067 3.796 8.507 4.043C9.947 4.29 11 5.539 11 7C11 8.461 9.947 9.71 8.507 9.957C7.067 10.204 5.659 9.378 5.172 8ZM8 8C8.552 8 9 7.552 9 7C9 6.448 8.552 6 8 6C7.448 6 7 6.448 7 7C7 7.552 7.448 8 8 8ZM12 6H22V8H12ZM18.828 16H22V18H18.828C18.341 19.378 16.933 20.204 15.493 19.957C14.053 19.71 13 18.461 13 17C13 15.539 14.053 14.29 15.493 14.043C16.933 13.796 18.341 14.622 18.828 16ZM16 16C15.448 16 15 16.448 15 17C15 17.552 15.448 18 16 18C16.552 18 17 17.552 17 17C17 16.448 16.552 16 16 16ZM12 18H2V16H12Z" fill="currentColor"/>
</svg>
`;
/**
 * The knobs keep radius 3 from the 24-unit drawing, so they are relatively larger here. The joint
 * moves with the centre: 6 minus 2.828 gives 3.172. The free part of the track starts one unit
 * beyond the knob, at x 10.
 */
export const equalizerActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3.172 5H1V3H3.172C3.659 1.622 5.067 0.796 6.507 1.043C7.947 1.29 9 2.539 9 4C9 5.461 7.947 6.71 6.507 6.957C5.067 7.204 3.659 6.378 3.172 5ZM10 3H15V5H10ZM12.828 11H15V13H12.828C12.341 14.378 10.933 15.204 9.493 14.957C8.053 14.71 7 13.461 7 12C7 10.539 8.053 9.29 9.493 9.043C10.933 8.796 12.341 9.622 12.828 11ZM6 13H1V11H6Z" fill="currentColor"/>
</svg>
`;
/**
 * The half turn around (8, 8) still links the rows: the upper joint at 3.172 becomes 12.828 below.
 * Both knob holes must move with their circles, since they are separate contours.
 */
export const equalizerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.172 5H1V3H3.172C3.659 1.622 5.067 0.796 6.507 1.043C7.947 1.29 9 2.539 9 4C9 5.461 7.947 6.71 6.507 6.957C5.067 7.204 3.659 6.378 3.172 5ZM6 5C6.552 5 7 4.552 7 4C7 3.448 6.552 3 6 3C5.448 3 5 3.448 5 4C5 4.552 5.448 5 6 5ZM10 3H15V5H10ZM12.828 11H15V13H12.828C12.341 14.378 10.933 15.204 9.493 14.957C8.053 14.71 7 13.461 7 12C7 10.539 8.053 9.29 9.493 9.043C10.933 8.796 12.341 9.622 12.828 11ZM10 11C9.448 11 9 11.448 9 12C9 12.552 9.448 13 10 13C10.552 13 11 12.552 11 12C11 11.448 10.552 11 10 11ZM6 13H1V11H6Z" fill="currentColor"/>
</svg>
`;
/**
 * The second contour cuts out the sky, and its lower edge is the ridge, so the hill is simply the
 * part of the frame left uncut. The sun lies inside the frame and the sky hole, enclosed three
 * times, and is therefore painted.
 */
export const imageActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM20 5H4V18.086L13.974 8.111L20 13.707ZM10 9C10 10.105 9.105 11 8 11C6.895 11 6 10.105 6 9C6 7.895 6.895 7 8 7C9.105 7 10 7.895 10 9Z" fill="currentColor"/>
</svg>
`;
/**
 * One more contour hollows the hill, turning the ridge into a 2-unit line between two holes. On
 * the 45-degree slope x + y is about 22.086 along the upper edge and 24.914 along the lower, a
 * difference of 2.828, or 2 units square to the line.
 */
export const imageM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM20 5H4V18.086L13.974 8.111L20 13.707ZM20 19V16.436L14.026 10.889L5.914 19ZM10 9C10 10.105 9.105 11 8 11C6.895 11 6 10.105 6 9C6 7.895 6.895 7 8 7C9.105 7 10 7.895 10 9Z" fill="currentColor"/>
</svg>
`;
/**
 * Here the left slope reaches the frame's floor at (4.086, 12) before it meets the side wall, so
 * the sky has a short flat stretch at the bottom left. On the 24 grid the slope ends on the wall.
 * The sun has radius 1.5.
 */
export const imageActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13ZM13 4H3V12H4.086L9.954 6.131L13 8.796ZM6.5 6C6.5 6.828 5.828 7.5 5 7.5C4.172 7.5 3.5 6.828 3.5 6C3.5 5.172 4.172 4.5 5 4.5C5.828 4.5 6.5 5.172 6.5 6Z" fill="currentColor"/>
</svg>
`;
/**
 * The hill's cavity is shallow: its right side is only 0.546 high (11.454 to 12). Lowering the
 * ridge slightly would make that side vanish.
 */
export const imageS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13ZM13 4H3V12H4.086L9.954 6.131L13 8.796ZM13 12V11.454L10.046 8.869L6.914 12ZM6.5 6C6.5 6.828 5.828 7.5 5 7.5C4.172 7.5 3.5 6.828 3.5 6C3.5 5.172 4.172 4.5 5 4.5C5.828 4.5 6.5 5.172 6.5 6Z" fill="currentColor"/>
</svg>
`;
/**
 * Both note heads, the stems and the beam form one contour. The heads have radius 3.5 around (5.5,
 * 18) and (16.5, 16), and the stems are 2 units wide. The beam is 3 units thick, y 3 to 6.
 */
export const musicActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9 18C9 19.558 7.97 20.928 6.474 21.362C4.977 21.795 3.375 21.188 2.542 19.871C1.709 18.554 1.847 16.846 2.88 15.679C3.913 14.513 5.592 14.17 7 14.838V3H20V16C20 17.558 18.97 18.928 17.474 19.362C15.977 19.795 14.375 19.188 13.542 17.871C12.709 16.554 12.847 14.846 13.88 13.679C14.913 12.513 16.592 12.17 18 12.838V6H9Z" fill="currentColor"/>
</svg>
`;
/**
 * Two things differ from the filled note: the heads get radius-1.5 holes, leaving 2-unit rings,
 * and the beam thins to 2 units, with its lower edge at y 5 instead of 6. Copying one outline over
 * the other would lose the beam change.
 */
export const musicM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M9 18C9 19.558 7.97 20.928 6.474 21.362C4.977 21.795 3.375 21.188 2.542 19.871C1.709 18.554 1.847 16.846 2.88 15.679C3.913 14.513 5.592 14.17 7 14.838V3H20V16C20 17.558 18.97 18.928 17.474 19.362C15.977 19.795 14.375 19.188 13.542 17.871C12.709 16.554 12.847 14.846 13.88 13.679C14.913 12.513 16.592 12.17 18 12.838V5H9ZM5.5 19.5C6.328 19.5 7 18.828 7 18C7 17.172 6.328 16.5 5.5 16.5C4.672 16.5 4 17.172 4 18C4 18.828 4.672 19.5 5.5 19.5ZM16.5 17.5C17.328 17.5 18 16.828 18 16C18 15.172 17.328 14.5 16.5 14.5C15.672 14.5 15 15.172 15 16C15 16.828 15.672 17.5 16.5 17.5Z" fill="currentColor"/>
</svg>
`;
/**
 * Two 3-unit bars with a 4-unit gap, symmetric around x 12. The picture comes in one style only,
 * so there is no active key to switch to.
 */
export const pauseM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 4H10V20H7ZM14 4H17V20H14Z" fill="currentColor"/>
</svg>
`;
/**
 * The bars stay 3 units wide and the gap drops to 2, which keeps them symmetric around x 8.
 */
export const pauseS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 2H7V14H4ZM9 2H12V14H9Z" fill="currentColor"/>
</svg>
`;
/**
 * The outline has rounded corners while the cut-out triangle is sharp. At the right the wall
 * measures 3 units along the axis (17.454 to 20.454), more than the 2 at the left edge, because
 * the two slanted sides meet there.
 */
export const playM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 4.232C5 3.875 5.191 3.545 5.5 3.366C5.809 3.187 6.191 3.187 6.5 3.366L19.954 11.134C20.264 11.313 20.454 11.643 20.454 12C20.454 12.357 20.264 12.687 19.954 12.866L6.5 20.634C6.191 20.813 5.809 20.813 5.5 20.634C5.191 20.455 5 20.125 5 19.768ZM17.454 12L7 5.964V18.036Z" fill="currentColor"/>
</svg>
`;
/**
 * Same wall figures as the larger triangle: 2 units at the left (3 to 5) and 3 at the tip (10.258
 * to 13.258). The small forward-skip picture reuses this triangle, shifted one unit left.
 */
export const playS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 3.232C3 2.875 3.191 2.545 3.5 2.366C3.809 2.187 4.191 2.187 4.5 2.366L12.758 7.134C13.068 7.313 13.258 7.643 13.258 8C13.258 8.357 13.068 8.687 12.758 8.866L4.5 13.634C4.191 13.813 3.809 13.813 3.5 13.634C3.191 13.455 3 13.125 3 12.768ZM10.258 8L5 4.964V11.036Z" fill="currentColor"/>
</svg>
`;
/**
 * Each arrow is a single contour made of head, shaft and bent tail. The lower arrow is the upper
 * one turned half around (12, 12): the tip at (2, 6) becomes (22, 18). An edit to one needs the
 * matching edit 24 - x, 24 - y in the other.
 */
export const repeatM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M19 7H8V10.5L2 6L8 1.5V5H21V11H19ZM5 17H16V13.5L22 18L16 22.5V19H3V13H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The half turn is around (8, 8) here. Both tails end at y 8, but on opposite sides, x 12 to 14
 * and x 2 to 4, so the arrows don't touch.
 */
export const repeatS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 5H5V7.5L1 4L5 0.5V3H14V8H12ZM4 11H11V8.5L15 12L11 15.5V13H2V8H4Z" fill="currentColor"/>
</svg>
`;
/**
 * The bends are chains of short straight segments, not curves. Both crossing bands and their
 * arrowheads are traced as one outline that turns at the crossing, near (11, 12), so the overlap
 * is covered once and no seam or hole can appear there. The upper and lower halves mirror each
 * other by y = 24 - y, for example 10.102 and 13.898, so a moved point needs its partner moved
 * too.
 */
export const shuffleM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2.095 19.013L1.909 18.996L2.091 17.004L2.355 17.028L2.688 17.085L3.02 17.144L3.359 17.193L3.698 17.219L4.025 17.212L4.327 17.167L4.633 17.068L5.003 16.895L5.43 16.664L5.882 16.388L6.349 16.066L6.826 15.7L7.306 15.289L7.783 14.834L8.245 14.343L8.708 13.77L9.194 13.077L9.698 12.296L9.88 12L9.698 11.704L9.194 10.923L8.708 10.23L8.245 9.657L7.783 9.166L7.306 8.711L6.826 8.3L6.349 7.934L5.882 7.612L5.43 7.336L5.003 7.105L4.633 6.932L4.327 6.833L4.025 6.788L3.698 6.781L3.359 6.807L3.02 6.856L2.688 6.915L2.355 6.972L2.091 6.996L1.909 5.004L2.095 4.987L2.344 4.945L2.703 4.881L3.141 4.818L3.642 4.78L4.194 4.791L4.787 4.88L5.367 5.068L5.901 5.317L6.429 5.602L6.972 5.935L7.526 6.316L8.086 6.746L8.647 7.226L9.203 7.756L9.755 8.343L10.306 9.026L10.853 9.805L11.045 10.102L11.227 9.808L11.726 9.047L12.209 8.387L12.662 7.834L13.091 7.343L13.507 6.9L13.914 6.504L14.316 6.15L14.716 5.836L15.117 5.56L15.547 5.306L16.04 5.096L16.552 4.974L17.033 4.926L17.468 4.925L17.5 4.927V2L22.5 6L17.5 10V6.931L17.407 6.925L17.135 6.926L16.885 6.951L16.667 7.002L16.453 7.094L16.194 7.247L15.901 7.449L15.595 7.688L15.273 7.971L14.934 8.302L14.573 8.686L14.19 9.125L13.791 9.613L13.37 10.187L12.914 10.883L12.426 11.671L12.225 12L12.426 12.329L12.914 13.117L13.37 13.813L13.791 14.387L14.19 14.875L14.573 15.314L14.934 15.698L15.273 16.029L15.595 16.312L15.901 16.551L16.194 16.753L16.453 16.906L16.667 16.998L16.885 17.049L17.135 17.074L17.407 17.075L17.5 17.069V14L22.5 18L17.5 22V19.073L17.468 19.075L17.033 19.074L16.552 19.026L16.04 18.904L15.547 18.694L15.117 18.44L14.716 18.164L14.316 17.85L13.914 17.496L13.507 17.1L13.091 16.657L12.662 16.166L12.209 15.613L11.726 14.953L11.227 14.192L11.045 13.898L10.853 14.195L10.306 14.974L9.755 15.657L9.203 16.244L8.647 16.774L8.086 17.254L7.526 17.684L6.972 18.065L6.429 18.398L5.901 18.683L5.367 18.932L4.787 19.12L4.194 19.209L3.642 19.22L3.141 19.182L2.703 19.119L2.344 19.055Z" fill="currentColor"/>
</svg>
`;
/**
 * The bar and the triangle share one outline. The rounded tip is cut off by the bar's edge at x 6
 * and joins it between y 11.589 and 12.411, so the two shapes never overlap and the even-odd rule
 * cannot punch a hole at the joint. The triangle's cavity is a contour of its own.
 */
export const skipBackM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M19 3.866C19.309 3.687 19.691 3.687 20 3.866C20.309 4.045 20.5 4.375 20.5 4.732V19.268C20.5 19.625 20.309 19.955 20 20.134C19.691 20.313 19.309 20.313 19 20.134L6.412 12.866C6.23 12.761 6.086 12.602 6 12.411V21H4V3H6V11.589C6.086 11.398 6.23 11.239 6.412 11.134ZM18.5 6.464L8.912 12L18.5 17.536Z" fill="currentColor"/>
</svg>
`;
/**
 * The joint is taller here, y 7.329 to 8.671, because the rounded tip would reach past the bar's
 * edge to about x 3.74 if it were not cut at x 4.
 */
export const skipBackS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12.5 2.366C12.809 2.187 13.191 2.187 13.5 2.366C13.809 2.545 14 2.875 14 3.232V12.768C14 13.125 13.809 13.455 13.5 13.634C13.191 13.813 12.809 13.813 12.5 13.634L4.242 8.866C4.151 8.814 4.07 8.748 4 8.671V14H2V2H4V7.329C4.07 7.252 4.151 7.186 4.242 7.134ZM12 4.964L6.742 8L12 11.036Z" fill="currentColor"/>
</svg>
`;
/**
 * The backward-skip picture mirrored by x = 24 - x: the bar at 4 to 6 becomes 18 to 20, and the
 * cavity tip at 8.912 becomes 15.088. The two need to be changed together to remain a matching
 * pair.
 */
export const skipForwardM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.5 4.732C3.5 4.375 3.691 4.045 4 3.866C4.309 3.687 4.691 3.687 5 3.866L17.588 11.134C17.77 11.239 17.914 11.398 18 11.589V3H20V21H18V12.411C17.914 12.602 17.77 12.761 17.588 12.866L5 20.134C4.691 20.313 4.309 20.313 4 20.134C3.691 19.955 3.5 19.625 3.5 19.268ZM15.088 12L5.5 6.464V17.536Z" fill="currentColor"/>
</svg>
`;
/**
 * This is the small play triangle moved one unit left, its cavity tip going from 10.258 to 9.258,
 * with a bar added at x 12 to 14. The move makes room for the bar inside the 16-unit canvas.
 */
export const skipForwardS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3.232C2 2.875 2.191 2.545 2.5 2.366C2.809 2.187 3.191 2.187 3.5 2.366L11.758 7.134C11.849 7.186 11.93 7.252 12 7.329V2H14V14H12V8.671C11.93 8.748 11.849 8.814 11.758 8.866L3.5 13.634C3.191 13.813 2.809 13.813 2.5 13.634C2.191 13.455 2 13.125 2 12.768ZM9.258 8L4 4.964V11.036Z" fill="currentColor"/>
</svg>
`;
/**
 * The outer corners have radius 1 and the inner ones are square: the wall is 2 units thick, so
 * insetting a radius of 1 by that much leaves nothing to round.
 */
export const stopM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5C4 4.448 4.448 4 5 4H19C19.552 4 20 4.448 20 5V19C20 19.552 19.552 20 19 20H5C4.448 20 4 19.552 4 19ZM18 6H6V18H18Z" fill="currentColor"/>
</svg>
`;
/**
 * The square fills 2 to 14 with a cavity of 8 by 8, the same height as the small pause bars, so
 * switching between the two keeps the top and bottom edges in place.
 */
export const stopS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H13C13.552 2 14 2.448 14 3V13C14 13.552 13.552 14 13 14H3C2.448 14 2 13.552 2 13ZM12 4H4V12H12Z" fill="currentColor"/>
</svg>
`;
/**
 * The screen is solid and the play mark is cut out of it. The mark is equilateral with side 9:
 * from y 7.5 to 16.5, and 7.794 wide from x 9.12 to 16.914.
 */
export const videoActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM16.914 12L9.12 7.5V16.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The mark has the same corners as in the filled picture, so it stays put when the state changes.
 * With the screen hollowed out it is enclosed three times and painted instead of cut.
 */
export const videoM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM20 5H4V19H20ZM9.12 7.5L16.914 12L9.12 16.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The cut-out mark has side 6 (y 5 to 11), which gives the width of 5.196 from x 6.08 to 11.276.
 * Changing the side means changing the width by the factor 0.866.
 */
export const videoActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13ZM11.276 8L6.08 5V11Z" fill="currentColor"/>
</svg>
`;
/**
 * The screen's cavity runs from y 4 to 12, so the painted mark has one unit of space above and
 * below; a side longer than 8 would merge with the frame.
 */
export const videoS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13ZM13 4H3V12H13ZM6.08 5L11.276 8L6.08 11Z" fill="currentColor"/>
</svg>
`;
/**
 * The speaker starts at x 4 here but at x 1 in the 24-unit mute and volume-up pictures. The 3-unit
 * shift centres the speaker and its single wave, which together span 4 to 20. Swapping between
 * these pictures in one spot therefore moves the speaker sideways.
 */
export const volumeDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 8H8L14 3V21L8 16H4ZM6 10V14H8.724L12 16.73V7.27L8.724 10ZM18.243 16.243L16.828 14.828C18.391 13.266 18.391 10.734 16.828 9.172L18.243 7.757C20.586 10.101 20.586 13.899 18.243 16.243Z" fill="currentColor"/>
</svg>
`;
/**
 * Unlike on the 24 grid, the speaker and first wave match the small volume-up picture exactly, so
 * swapping the two only adds or removes the outer wave.
 */
export const volumeDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 5H3.5L8 1V15L3.5 11H1ZM4.26 7H3V9H4.26L6 10.546V5.454ZM10.623 11.323L9.209 9.909C10.264 8.855 10.264 7.145 9.209 6.091L10.623 4.677C12.459 6.512 12.459 9.488 10.623 11.323Z" fill="currentColor"/>
</svg>
`;
/**
 * The cross is one twelve-point outline around (17.5, 12). Drawn as two overlapping bars in this
 * path, its middle would be enclosed twice and left empty by the even-odd rule. Its arms are 2
 * units thick, a step of 1.414 in x and y.
 */
export const volumeMuteM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 8H5L11 3V21L5 16H1ZM5.724 10H3V14H5.724L9 16.73V7.27ZM14.318 7.404L17.5 10.586L20.682 7.404L22.096 8.818L18.914 12L22.096 15.182L20.682 16.596L17.5 13.414L14.318 16.596L12.904 15.182L16.086 12L12.904 8.818Z" fill="currentColor"/>
</svg>
`;
/**
 * The cross is centred at (12, 8) and spans x 8.959 to 15.041, leaving a little under one unit to
 * the speaker's edge at x 8.
 */
export const volumeMuteS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 5H3.5L8 1V15L3.5 11H1ZM4.26 7H3V9H4.26L6 10.546V5.454ZM10.374 4.959L12 6.586L13.626 4.959L15.041 6.374L13.414 8L15.041 9.626L13.626 11.041L12 9.414L10.374 11.041L8.959 9.626L10.586 8L8.959 6.374Z" fill="currentColor"/>
</svg>
`;
/**
 * The waves are bands around (11, 12), the middle of the speaker's right edge, with radii 4 to 6
 * and 9 to 11. They reach x 22 at most. Speaker and waves don't overlap, so the path needs no fill
 * rule.
 */
export const volumeUpActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 8H5L11 3V21L5 16H1ZM15.243 16.243L13.828 14.828C15.391 13.266 15.391 10.734 13.828 9.172L15.243 7.757C17.586 10.101 17.586 13.899 15.243 16.243ZM17.364 5.636L18.778 4.222C23.074 8.518 23.074 15.482 18.778 19.778L17.364 18.364C20.879 14.849 20.879 9.151 17.364 5.636Z" fill="currentColor"/>
</svg>
`;
/**
 * Only the speaker's cavity is added; the waves are the same solid bands as in the active picture,
 * since they are already 2 units thick and count as lines.
 */
export const volumeUpM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 8H5L11 3V21L5 16H1ZM3 10V14H5.724L9 16.73V7.27L5.724 10ZM15.243 16.243L13.828 14.828C15.391 13.266 15.391 10.734 13.828 9.172L15.243 7.757C17.586 10.101 17.586 13.899 15.243 16.243ZM17.364 5.636L18.778 4.222C23.074 8.518 23.074 15.482 18.778 19.778L17.364 18.364C20.879 14.849 20.879 9.151 17.364 5.636Z" fill="currentColor"/>
</svg>
`;
/**
 * The small waves circle around (7.3, 8) with radii 2.7 to 4.7 and 5.8 to 7.8. The gap between
 * them is only 1.1 units, and the outer one reaches x 15.1, so neither can grow much.
 */
export const volumeUpActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 5H3.5L8 1V15L3.5 11H1ZM10.623 11.323L9.209 9.909C10.264 8.855 10.264 7.145 9.209 6.091L10.623 4.677C12.459 6.512 12.459 9.488 10.623 11.323ZM11.401 3.899L12.815 2.485C15.862 5.531 15.862 10.469 12.815 13.515L11.401 12.101C13.666 9.836 13.666 6.164 11.401 3.899Z" fill="currentColor"/>
</svg>
`;
/**
 * The cavity narrows the speaker's walls to 2 units at the right edge (6 to 8) and at the top and
 * bottom of the back part (5 to 7, 9 to 11), leaving 2 units open there.
 */
export const volumeUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 5H3.5L8 1V15L3.5 11H1ZM4.26 7H3V9H4.26L6 10.546V5.454ZM10.623 11.323L9.209 9.909C10.264 8.855 10.264 7.145 9.209 6.091L10.623 4.677C12.459 6.512 12.459 9.488 10.623 11.323ZM11.401 3.899L12.815 2.485C15.862 5.531 15.862 10.469 12.815 13.515L11.401 12.101C13.666 9.836 13.666 6.164 11.401 3.899Z" fill="currentColor"/>
</svg>
`;

/**
 * Many names here exist in one style only: play, pause, repeat, shuffle, skip, stop, volume-down
 * and volume-mute have no active key, and music and shuffle have no s key. Code that builds a key
 * from a name, a state and a size must handle those gaps. The strings end in a line break after
 * the closing svg tag, which matters when they are compared or joined. Their currentColor fill
 * follows the surrounding text colour only when the markup is placed inline in the page.
 */
export const media = {
  'equalizer-active-m': equalizerActiveM,
  'equalizer-m': equalizerM,
  'equalizer-active-s': equalizerActiveS,
  'equalizer-s': equalizerS,
  'image-active-m': imageActiveM,
  'image-m': imageM,
  'image-active-s': imageActiveS,
  'image-s': imageS,
  'music-active-m': musicActiveM,
  'music-m': musicM,
  'pause-m': pauseM,
  'pause-s': pauseS,
  'play-m': playM,
  'play-s': playS,
  'repeat-m': repeatM,
  'repeat-s': repeatS,
  'shuffle-m': shuffleM,
  'skip-back-m': skipBackM,
  'skip-back-s': skipBackS,
  'skip-forward-m': skipForwardM,
  'skip-forward-s': skipForwardS,
  'stop-m': stopM,
  'stop-s': stopS,
  'video-active-m': videoActiveM,
  'video-m': videoM,
  'video-active-s': videoActiveS,
  'video-s': videoS,
  'volume-down-m': volumeDownM,
  'volume-down-s': volumeDownS,
  'volume-mute-m': volumeMuteM,
  'volume-mute-s': volumeMuteS,
  'volume-up-active-m': volumeUpActiveM,
  'volume-up-m': volumeUpM,
  'volume-up-active-s': volumeUpActiveS,
  'volume-up-s': volumeUpS,
};
