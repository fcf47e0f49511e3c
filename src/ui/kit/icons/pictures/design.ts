// Written by `npm run icons` from ../drawings/design.ts; changes belong there.
export const alignBottomS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 14V12H14V14ZM5 10V2H7V10ZM9 10V5H11V10Z" fill="currentColor"/>
</svg>
`;
/**
 * Same layout as alignTopS with x and y swapped: a rule 2 units thick, then after a 2-unit gap two
 * bars that both start at x=6, 8 and 5 units long. That shared start is what reads as left
 * alignment. The closing backtick sits on its own line, so the string ends in a newline, and
 * markup parsed from it has a text node after the svg element.
 */
export const alignLeftS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 2H4V14H2ZM6 5H14V7H6ZM6 9H11V11H6Z" fill="currentColor"/>
</svg>
`;
/**
 * Mirror image of alignLeftS across the 16-unit box, where each x becomes 16 - x: the rule at 2..4
 * moves to 12..14, and the bars that started at 6 now end at 10. Changing one of the two without
 * the other breaks the match.
 */
export const alignRightS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 2H14V14H12ZM2 5H10V7H2ZM5 9H10V11H5Z" fill="currentColor"/>
</svg>
`;
/**
 * alignBottomS flipped top to bottom, y becoming 16 - y, so its bar from 2 to 10 runs here from 6
 * to 14.
 */
export const alignTopS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4V2H14V4ZM5 14V6H7V14ZM9 11V6H11V11Z" fill="currentColor"/>
</svg>
`;
/**
 * One outline joins the middle square (7..17) to the two corner squares, and the last subpath cuts
 * 9..15 out of it, leaving a 2-unit frame. With evenodd, a point inside two subpaths is crossed
 * twice and stays empty, whichever way the hole is traced. The fill-rule does this; clip-rule only
 * takes effect inside a clipPath.
 */
export const bringToFrontM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H10C10.552 2 11 2.448 11 3V7H17V13H21C21.552 13 22 13.448 22 14V21C22 21.552 21.552 22 21 22H14C13.448 22 13 21.552 13 21V17H7V11H3C2.448 11 2 10.552 2 10ZM9 9V15H15V9Z" fill="currentColor"/>
</svg>
`;
/**
 * The solid square 5..19 and its eight ticks are separate subpaths that never overlap, so the
 * default fill rule is enough. A 1-unit gap (4..5 and 19..20) keeps the ticks apart from the
 * square.
 */
export const canvasActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 5H19V19H5ZM5 1H7V4H5ZM5 20H7V23H5ZM1 5H4V7H1ZM20 5H23V7H20ZM17 1H19V4H17ZM17 20H19V23H17ZM1 17H4V19H1ZM20 17H23V19H20Z" fill="currentColor"/>
</svg>
`;
/**
 * canvasActiveM plus one extra subpath, 7..17, which evenodd turns into a hole, so the square
 * becomes a 2-unit frame. The outer edge and the ticks are unchanged, so switching between the two
 * variants shifts nothing.
 */
export const canvasM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 5H19V19H5ZM17 7H7V17H17ZM5 1H7V4H5ZM5 20H7V23H5ZM1 5H4V7H1ZM20 5H23V7H20ZM17 1H19V4H17ZM17 20H19V23H17ZM1 17H4V19H1ZM20 17H23V19H20Z" fill="currentColor"/>
</svg>
`;
/**
 * Redrawn for the 16-unit box rather than scaled from canvasActiveM: scaling by 16/24 would shrink
 * the 2-unit ticks to about 1.33, while here they stay 2 wide with a 1-unit gap.
 */
export const canvasActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 4H12V12H4ZM4 1H6V3H4ZM4 13H6V15H4ZM1 4H3V6H1ZM13 4H15V6H13ZM10 1H12V3H10ZM10 13H12V15H10ZM1 10H3V12H1ZM13 10H15V12H13Z" fill="currentColor"/>
</svg>
`;
/**
 * The hole 6..10 inside the square 4..12 leaves the same 2-unit frame as canvasM, at the cost of a
 * smaller opening: 4 units instead of 10.
 */
export const canvasS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 4H12V12H4ZM10 6H6V10H10ZM4 1H6V3H4ZM4 13H6V15H4ZM1 4H3V6H1ZM13 4H15V6H13ZM10 1H12V3H10ZM10 13H12V15H10ZM1 10H3V12H1ZM13 10H15V12H13Z" fill="currentColor"/>
</svg>
`;
/**
 * The narrow strip comes first in the path but lies inside the outline that follows, so it is a
 * gap; evenodd does not depend on subpath order. Edges run at 45 degrees, hence the decimals: a
 * step of 1.414 in both x and y is a distance of 2, the width of the strip.
 */
export const cleanActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M9.879 7.05L16.95 14.121L18.364 12.707L11.293 5.636ZM10.939 22.96L1.04 13.061L11.293 2.808L14.121 5.636L18.364 1.393L22.607 5.636L18.364 9.879L21.192 12.707ZM15.536 7.05L16.95 8.464L19.778 5.636L18.364 4.222Z" fill="currentColor"/>
</svg>
`;
/**
 * Adds a fourth subpath to cleanActiveM, hollowing out the lower part. Its upper edge starts at
 * 8.464,8.464 and the strip's at 9.879,7.05, so the wall left between the two gaps is 2 units
 * thick.
 */
export const cleanM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M9.879 7.05L16.95 14.121L18.364 12.707L11.293 5.636ZM10.939 22.96L1.04 13.061L11.293 2.808L14.121 5.636L18.364 1.393L22.607 5.636L18.364 9.879L21.192 12.707ZM15.536 15.536L8.464 8.464L3.868 13.061L10.939 20.132ZM15.536 7.05L16.95 8.464L19.778 5.636L18.364 4.222Z" fill="currentColor"/>
</svg>
`;
/**
 * The strip is only 1 unit wide here (0.707 in both x and y), against 2 in cleanActiveM, which
 * leaves more of the small box for the solid parts.
 */
export const cleanActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.505 4.677L11.323 8.495L12.031 7.788L8.212 3.969ZM7.293 15.354L0.646 8.707L8.212 1.141L9.768 2.697L11.889 0.575L15.425 4.111L13.303 6.232L14.859 7.788ZM11.182 4.111L11.889 4.818L12.596 4.111L11.889 3.404Z" fill="currentColor"/>
</svg>
`;
/**
 * cleanActiveS with the lower part hollowed. Its walls keep the full 2 units although the strip is
 * 1: from 7.505,4.677 to 6.091,6.091 is 1.414 each way.
 */
export const cleanS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.505 4.677L11.323 8.495L12.031 7.788L8.212 3.969ZM7.293 15.354L0.646 8.707L8.212 1.141L9.768 2.697L11.889 0.575L15.425 4.111L13.303 6.232L14.859 7.788ZM9.909 9.909L6.091 6.091L3.475 8.707L7.293 12.525ZM11.182 4.111L11.889 4.818L12.596 4.111L11.889 3.404Z" fill="currentColor"/>
</svg>
`;
/**
 * The three dots, each of radius 1.7, are holes in a solid disc of radius 10 around 12,12 with a
 * bite taken out at the lower right. What lies behind the icon shows through them.
 */
export const colorActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M21.787 14.054C19.737 12.999 17.231 13.483 15.722 15.225C14.212 16.968 14.089 19.516 15.424 21.396C11.143 22.956 6.348 21.424 3.764 17.672C1.18 13.919 1.459 8.894 4.443 5.451C7.427 2.007 12.362 1.017 16.444 3.042C20.526 5.066 22.723 9.594 21.787 14.054ZM6.8 13.2C7.739 13.2 8.5 12.439 8.5 11.5C8.5 10.561 7.739 9.8 6.8 9.8C5.861 9.8 5.1 10.561 5.1 11.5C5.1 12.439 5.861 13.2 6.8 13.2ZM11.5 8.5C12.439 8.5 13.2 7.739 13.2 6.8C13.2 5.861 12.439 5.1 11.5 5.1C10.561 5.1 9.8 5.861 9.8 6.8C9.8 7.739 10.561 8.5 11.5 8.5ZM16.8 11.7C17.739 11.7 18.5 10.939 18.5 10C18.5 9.061 17.739 8.3 16.8 8.3C15.861 8.3 15.1 9.061 15.1 10C15.1 10.939 15.861 11.7 16.8 11.7Z" fill="currentColor"/>
</svg>
`;
/**
 * Three layers under evenodd: the outline fills, the inner contour of radius 8 empties, and the
 * dots fill again because a point in them is inside three subpaths. The dots sit exactly where
 * colorActiveM has its holes, so removing the inner contour would turn them back into holes.
 */
export const colorM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M21.787 14.054C19.737 12.999 17.231 13.483 15.722 15.225C14.212 16.968 14.089 19.516 15.424 21.396C11.143 22.956 6.348 21.424 3.764 17.672C1.18 13.919 1.459 8.894 4.443 5.451C7.427 2.007 12.362 1.017 16.444 3.042C20.526 5.066 22.723 9.594 21.787 14.054ZM12.657 19.973C12.194 17.822 12.769 15.578 14.21 13.915C15.651 12.253 17.79 11.364 19.985 11.517C19.789 8.271 17.648 5.467 14.568 4.423C11.489 3.38 8.084 4.303 5.954 6.761C3.825 9.218 3.394 12.719 4.865 15.619C6.336 18.519 9.416 20.24 12.657 19.973ZM8.5 11.5C8.5 12.439 7.739 13.2 6.8 13.2C5.861 13.2 5.1 12.439 5.1 11.5C5.1 10.561 5.861 9.8 6.8 9.8C7.739 9.8 8.5 10.561 8.5 11.5ZM13.2 6.8C13.2 7.739 12.439 8.5 11.5 8.5C10.561 8.5 9.8 7.739 9.8 6.8C9.8 5.861 10.561 5.1 11.5 5.1C12.439 5.1 13.2 5.861 13.2 6.8ZM18.5 10C18.5 10.939 17.739 11.7 16.8 11.7C15.861 11.7 15.1 10.939 15.1 10C15.1 9.061 15.861 8.3 16.8 8.3C17.739 8.3 18.5 9.061 18.5 10Z" fill="currentColor"/>
</svg>
`;
/**
 * The head, legs and arc are one outline. The only hole is the space between the legs, closed
 * below by the arc's inner edge, which has radius 8.5 around the head's centre at 12,7. Moving
 * that centre means recomputing the arc as well.
 */
export const compassesActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11 1H13V4.172C14.034 4.537 14.787 5.439 14.962 6.522C15.137 7.605 14.706 8.697 13.839 9.37L16.392 14.278C18.941 12.739 20.5 9.978 20.5 7H22.5C22.5 10.724 20.527 14.17 17.316 16.055L19.237 19.751L20.947 20.606L20.053 22.394L17.763 21.249L15.501 16.899C13.236 17.7 10.764 17.7 8.499 16.899L6.237 21.249L3.947 22.394L3.053 20.606L4.763 19.751L6.684 16.055C6.179 15.758 5.7 15.42 5.251 15.043L6.536 13.511C6.873 13.794 7.232 14.05 7.608 14.278L10.161 9.37C9.294 8.697 8.863 7.605 9.038 6.522C9.213 5.439 9.966 4.537 11 4.172ZM12 10.168L9.433 15.103C11.104 15.632 12.896 15.632 14.567 15.103Z" fill="currentColor"/>
</svg>
`;
/**
 * compassesActiveM with one more hole, a circle of radius 1 at 12,7. The head has radius 3, so a
 * 2-unit ring remains.
 */
export const compassesM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11 1H13V4.172C14.034 4.537 14.787 5.439 14.962 6.522C15.137 7.605 14.706 8.697 13.839 9.37L16.392 14.278C18.941 12.739 20.5 9.978 20.5 7H22.5C22.5 10.724 20.527 14.17 17.316 16.055L19.237 19.751L20.947 20.606L20.053 22.394L17.763 21.249L15.501 16.899C13.236 17.7 10.764 17.7 8.499 16.899L6.237 21.249L3.947 22.394L3.053 20.606L4.763 19.751L6.684 16.055C6.179 15.758 5.7 15.42 5.251 15.043L6.536 13.511C6.873 13.794 7.232 14.05 7.608 14.278L10.161 9.37C9.294 8.697 8.863 7.605 9.038 6.522C9.213 5.439 9.966 4.537 11 4.172ZM12 10.168L9.433 15.103C11.104 15.632 12.896 15.632 14.567 15.103ZM12.819 7.574C13.083 7.197 13.056 6.688 12.752 6.341C12.449 5.994 11.947 5.9 11.539 6.113C11.13 6.325 10.919 6.79 11.029 7.237C11.138 7.685 11.539 8 12 8C12.326 8 12.631 7.841 12.819 7.574Z" fill="currentColor"/>
</svg>
`;
/**
 * A single outline covers the square 5..19 and its four 4-unit tails, with no inner contour, so
 * the middle is solid.
 */
export const cropActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 5V1H7V5H19V17H23V19H19V23H17V19H5V7H1V5Z" fill="currentColor"/>
</svg>
`;
/**
 * Built from two separate brackets rather than from cropActiveM plus a hole. The first stops at
 * x=15 and the second begins at x=17, with a matching gap between 7 and 9 at the top. As they
 * never overlap, no evenodd is needed.
 */
export const cropM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 5V1H7V17H15V19H7C5.895 19 5 18.105 5 17V7H1V5ZM19 17H23V19H19V23H17V7H9V5H17C18.105 5 19 5.895 19 7Z" fill="currentColor"/>
</svg>
`;
/**
 * The two triangles mirror each other around x=12: the tip at 9.5 answers the one at 14.5. Each
 * has a hole that leaves 2-unit walls. At the tip the distance is 9.5 - 6.672 = 2.828, because a
 * 2-unit wall at 45 degrees measures 2 times the square root of 2 along the axis.
 */
export const flipHorizontalM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11 3H13V5H11ZM11 7H13V9H11ZM11 11H13V13H11ZM11 15H13V17H11ZM11 19H13V21H11ZM1.5 4L9.5 12L1.5 20ZM6.672 12L3.5 8.828V15.172ZM14.5 12L22.5 4V20ZM20.5 8.828L17.328 12L20.5 15.172Z" fill="currentColor"/>
</svg>
`;
/**
 * flipHorizontalM turned a quarter clockwise, point by point: x,y becomes 24 - y,x, so the tip
 * 9.5,12 lands on 12,9.5. An edit to one has to be carried over to the other by the same rule.
 */
export const flipVerticalM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M21 11V13H19V11ZM17 11V13H15V11ZM13 11V13H11V11ZM9 11V13H7V11ZM5 11V13H3V11ZM20 1.5L12 9.5L4 1.5ZM12 6.672L15.172 3.5H8.828ZM12 14.5L20 22.5H4ZM15.172 20.5L12 17.328L8.828 20.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The line is a filled four-cornered shape, not a stroke, so a CSS stroke-width would not make it
 * thicker. Its corners are 1.414 apart in x and y, which gives a width of 2.
 */
export const lineM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M21.707 3.707L3.707 21.707L2.293 20.293L20.293 2.293Z" fill="currentColor"/>
</svg>
`;
/**
 * One outline that looks the same after each quarter turn around 12,12. The shafts are 2 units
 * wide (11..13) and the tips reach 2 and 22 on both axes.
 */
export const moveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.5 11H11V6.5H8L12 2L16 6.5H13V11H17.5V8L22 12L17.5 16V13H13V17.5H16L12 22L8 17.5H11V13H6.5V16L2 12L6.5 8Z" fill="currentColor"/>
</svg>
`;
/**
 * The corners are rounded by short curves in the outline itself, so the shape needs no
 * stroke-linejoin.
 */
export const pentagonActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.412 2.227C11.763 1.972 12.237 1.972 12.588 2.227L21.874 8.974C22.224 9.228 22.371 9.68 22.237 10.092L18.69 21.008C18.556 21.42 18.172 21.699 17.739 21.699H6.261C5.828 21.699 5.444 21.42 5.31 21.008L1.763 10.092C1.629 9.68 1.776 9.228 2.126 8.974Z" fill="currentColor"/>
</svg>
`;
/**
 * The outline of pentagonActiveM with a sharp-cornered pentagon cut out. The walls are 2 units, as
 * the bottom edge shows: 21.699 outside, 19.699 inside.
 */
export const pentagonM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.412 2.227C11.763 1.972 12.237 1.972 12.588 2.227L21.874 8.974C22.224 9.228 22.371 9.68 22.237 10.092L18.69 21.008C18.556 21.42 18.172 21.699 17.739 21.699H6.261C5.828 21.699 5.444 21.42 5.31 21.008L1.763 10.092C1.629 9.68 1.776 9.228 2.126 8.974ZM20.11 10.165L12 4.272L3.89 10.165L6.987 19.699H17.013Z" fill="currentColor"/>
</svg>
`;
/**
 * The square's outline, its hole and the arrow are separate subpaths. The arrowhead passes within
 * a tenth of a unit of the square's rounded corner near 14,10; moved further left it would
 * overlap, and evenodd would leave the overlap empty instead of merging the shapes.
 */
export const rotateClockwiseM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 11C2 10.448 2.448 10 3 10H13C13.552 10 14 10.448 14 11V21C14 21.552 13.552 22 13 22H3C2.448 22 2 21.552 2 21ZM12 12H4V20H12ZM15 6H8V4H15C17.209 4 19 5.791 19 8V10H22.5L18 15L13.5 10H17V8C17 6.895 16.105 6 15 6Z" fill="currentColor"/>
</svg>
`;
/**
 * Mirror of rotateClockwiseM with x becoming 24 - x, so the arrow tip moves from 18,15 to 6,15.
 * The same narrow clearance applies, here at the square's upper left corner.
 */
export const rotateCounterM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M21 10C21.552 10 22 10.448 22 11V21C22 21.552 21.552 22 21 22H11C10.448 22 10 21.552 10 21V11C10 10.448 10.448 10 11 10ZM20 12H12V20H20ZM16 6H9C7.895 6 7 6.895 7 8V10H10.5L6 15L1.5 10H5V8C5 5.791 6.791 4 9 4H16Z" fill="currentColor"/>
</svg>
`;
/**
 * The marks are notches in the outline itself, open to the outside edge, so no fill rule is
 * involved. They alternate 4, 5, 4 units deep along both arms.
 */
export const rulerActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3C2 2.448 2.448 2 3 2H9C9.552 2 10 2.448 10 3V14H21C21.552 14 22 14.448 22 15V21C22 21.552 21.552 22 21 22H19V18H17V22H15V17H13V22H11V18H9V22H3C2.448 22 2 21.552 2 21V15H6V13H2V11H7V9H2V7H6V5H2Z" fill="currentColor"/>
</svg>
`;
/**
 * Here the notches become solid marks: the outer edge is unbroken, and the inner contour steps
 * around each mark. They keep the positions they have in rulerActiveM (5..7, 9..11 and 13..15 on
 * the upright arm), so both files of marks must move together.
 */
export const rulerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H9C9.552 2 10 2.448 10 3V14H21C21.552 14 22 14.448 22 15V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM8 4H4V5H6V7H4V9H7V11H4V13H6V15H4V20H9V18H11V20H13V17H15V20H17V18H19V20H20V16H8Z" fill="currentColor"/>
</svg>
`;
/**
 * Two subpaths with a 1.5-unit slanted gap between the upper part and the tube below it.
 */
export const sampleColorActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16.313 2.737C17.485 1.565 19.384 1.565 20.556 2.737L21.263 3.444C22.435 4.616 22.435 6.515 21.263 7.687L19.849 9.101C19.327 9.623 18.631 9.934 17.894 9.975L20.202 12.283L17.728 14.758L9.242 6.272L11.717 3.798L14.025 6.106C14.066 5.369 14.377 4.673 14.899 4.151ZM9.949 9.101L14.899 14.051L8.535 20.415L2.525 21.475L3.585 15.465Z" fill="currentColor"/>
</svg>
`;
/**
 * Not simply sampleColorActiveM plus a hole: the tube also reaches 1 unit higher, starting at
 * 10.656,8.394 instead of 9.949,9.101, which narrows the gap to 0.5. That extra unit gives the
 * wall above the hole its 2-unit thickness; with the solid variant's edge it would be only 1.
 */
export const sampleColorM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M16.313 2.737C17.485 1.565 19.384 1.565 20.556 2.737L21.263 3.444C22.435 4.616 22.435 6.515 21.263 7.687L19.849 9.101C19.327 9.623 18.631 9.934 17.894 9.975L20.202 12.283L17.728 14.758L9.242 6.272L11.717 3.798L14.025 6.106C14.066 5.369 14.377 4.673 14.899 4.151ZM10.656 8.394L15.606 13.344L8.535 20.415L2.525 21.475L3.585 15.465ZM12.778 13.344L10.656 11.222L5.445 16.433L4.991 19.009L7.567 18.555Z" fill="currentColor"/>
</svg>
`;
/**
 * The frame is left open at the top right, ending at x=8 and y=16, to make room for the arrow. The
 * arrow's slanted shaft is 2 units wide, from 9.293,13.293 to 10.707,14.707.
 */
export const scaleM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 2H8V4H4V20H20V16H22V20C22 21.105 21.105 22 20 22H4C2.895 22 2 21.105 2 20V4C2 2.895 2.895 2 4 2ZM19.207 6.207L10.707 14.707L13.5 17.5H6.5V10.5L9.293 13.293L17.793 4.793L15 2H22V9Z" fill="currentColor"/>
</svg>
`;
/**
 * One blade is whole and the other is split in two, with its far end as the last subpath, leaving
 * a gap of about 1 unit on each side of the crossing. Drawn as overlapping blades, the crossing
 * would come out empty under evenodd. The handles are rings of radius 3 with holes of radius 1.
 */
export const scissorsS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6.805 5.064L8.125 6.119L6.875 7.681L6.497 7.378L6.489 7.384L5.512 6.591C4.25 7.327 2.641 7.047 1.702 5.928C0.763 4.809 0.766 3.176 1.71 2.061C2.654 0.947 4.264 0.674 5.523 1.415C6.782 2.157 7.323 3.697 6.805 5.064ZM4 5C4.552 5 5 4.552 5 4C5 3.448 4.552 3 4 3C3.448 3 3 3.448 3 4C3 4.552 3.448 5 4 5ZM5.512 9.409L14.37 2.223L15.63 3.777L6.805 10.935C7.323 12.301 6.783 13.842 5.524 14.584C4.266 15.326 2.655 15.054 1.711 13.939C0.767 12.824 0.763 11.191 1.702 10.072C2.641 8.953 4.249 8.672 5.512 9.409ZM4 13C4.552 13 5 12.552 5 12C5 11.448 4.552 11 4 11C3.448 11 3 11.448 3 12C3 12.552 3.448 13 4 13ZM14.37 13.777L9.663 9.959L11.248 8.669L15.63 12.223Z" fill="currentColor"/>
</svg>
`;
/**
 * Shares its outer outline with bringToFrontM; only the hole differs. Here it steps around the two
 * corner squares with rounded cut-ins at 11,11 and 13,13, so these appear complete and the middle
 * square seems to lie behind them.
 */
export const sendToBackM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H10C10.552 2 11 2.448 11 3V7H17V13H21C21.552 13 22 13.448 22 14V21C22 21.552 21.552 22 21 22H14C13.448 22 13 21.552 13 21V17H7V11H3C2.448 11 2 10.552 2 10ZM11 9V10C11 10.552 10.552 11 10 11H9V15H13V14C13 13.448 13.448 13 14 13H15V9Z" fill="currentColor"/>
</svg>
`;
/**
 * The triangle, the circle of radius 4.5 and the 9-unit square do not touch, so each fills on its
 * own.
 */
export const shapeActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12 1.5L17.5 10.5H6.5ZM11 17.5C11 19.985 8.985 22 6.5 22C4.015 22 2 19.985 2 17.5C2 15.015 4.015 13 6.5 13C8.985 13 11 15.015 11 17.5ZM13 13H22V22H13Z" fill="currentColor"/>
</svg>
`;
/**
 * shapeActiveM with one hole per shape, each leaving 2-unit walls: the circle's radius goes from
 * 4.5 to 2.5 and the square's side from 9 to 5.
 */
export const shapeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12 1.5L17.5 10.5H6.5ZM11 17.5C11 19.985 8.985 22 6.5 22C4.015 22 2 19.985 2 17.5C2 15.015 4.015 13 6.5 13C8.985 13 11 15.015 11 17.5ZM13 13H22V22H13ZM13.934 8.5L12 5.335L10.066 8.5ZM6.5 20C7.881 20 9 18.881 9 17.5C9 16.119 7.881 15 6.5 15C5.119 15 4 16.119 4 17.5C4 18.881 5.119 20 6.5 20ZM20 15H15V20H20Z" fill="currentColor"/>
</svg>
`;
/**
 * Fills 2..22 with corners of radius 1; the same outline is the outer edge of squareM, textM and
 * textActiveM.
 */
export const squareActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21Z" fill="currentColor"/>
</svg>
`;
/**
 * The hole 4..20 has square corners although the outside is rounded, so the frame is 2 units thick
 * along its sides.
 */
export const squareM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM20 4H4V20H20Z" fill="currentColor"/>
</svg>
`;
/**
 * The lower left arrow is the upper right one turned half way around 12,12, so the tip 21.5,6
 * answers 2.5,18. The shaft joins the head at x=17.672 because the head's inner edge, running at
 * 45 degrees from 16.086,3.414, reaches y=5 there.
 */
export const swapActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 6.5C11 8.985 8.985 11 6.5 11C4.015 11 2 8.985 2 6.5C2 4.015 4.015 2 6.5 2C8.985 2 11 4.015 11 6.5ZM13 14C13 13.448 13.448 13 14 13H21C21.552 13 22 13.448 22 14V21C22 21.552 21.552 22 21 22H14C13.448 22 13 21.552 13 21ZM17.672 7H13V5H17.672L16.086 3.414L17.5 2L21.5 6L17.5 10L16.086 8.586ZM6.328 17H11V19H6.328L7.914 20.586L6.5 22L2.5 18L6.5 14L7.914 15.414Z" fill="currentColor"/>
</svg>
`;
/**
 * Only the circle and the square gain holes compared with swapActiveM; the arrows stay solid in
 * both, so they do not signal the state.
 */
export const swapM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11 6.5C11 8.985 8.985 11 6.5 11C4.015 11 2 8.985 2 6.5C2 4.015 4.015 2 6.5 2C8.985 2 11 4.015 11 6.5ZM13 14C13 13.448 13.448 13 14 13H21C21.552 13 22 13.448 22 14V21C22 21.552 21.552 22 21 22H14C13.448 22 13 21.552 13 21ZM6.5 9C7.881 9 9 7.881 9 6.5C9 5.119 7.881 4 6.5 4C5.119 4 4 5.119 4 6.5C4 7.881 5.119 9 6.5 9ZM20 15H15V20H20ZM17.672 7H13V5H17.672L16.086 3.414L17.5 2L21.5 6L17.5 10L16.086 8.586ZM6.328 17H11V19H6.328L7.914 20.586L6.5 22L2.5 18L6.5 14L7.914 15.414Z" fill="currentColor"/>
</svg>
`;
/**
 * The letter is a hole in the solid square and takes on whatever background lies behind the icon,
 * not a fixed colour.
 */
export const textActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM7 7V9H11V17H13V9H17V7Z" fill="currentColor"/>
</svg>
`;
/**
 * The letter covers the same area as in textActiveM but is filled: it lies inside the outline and
 * the 4..20 hole, so it is the third layer, and an odd count fills under evenodd.
 */
export const textM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM20 4H4V20H20ZM7 7H17V9H13V17H11V9H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The corners are rounded in the path, so the visible top is at y=3.497, slightly below where the
 * straight sides would meet.
 */
export const triangleActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.134 3.997C11.313 3.688 11.643 3.497 12 3.497C12.357 3.497 12.687 3.688 12.866 3.997L21.832 19.499C22.011 19.809 22.011 20.19 21.833 20.5C21.654 20.809 21.324 21 20.966 21H3.034C2.676 21 2.346 20.809 2.167 20.5C1.989 20.19 1.989 19.809 2.168 19.499Z" fill="currentColor"/>
</svg>
`;
/**
 * triangleActiveM with a sharp-cornered hole; the base runs from 19 to 21, giving the same 2-unit
 * wall as the slanted sides.
 */
export const triangleM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.134 3.997C11.313 3.688 11.643 3.497 12 3.497C12.357 3.497 12.687 3.688 12.866 3.997L21.832 19.499C22.011 19.809 22.011 20.19 21.833 20.5C21.654 20.809 21.324 21 20.966 21H3.034C2.676 21 2.346 20.809 2.167 20.5C1.989 20.19 1.989 19.809 2.168 19.499ZM19.233 19L12 6.495L4.767 19Z" fill="currentColor"/>
</svg>
`;

/**
 * Maps hyphenated names to the constants above, for lookup by a name held in a string. The ending
 * gives the box: -m is 24 units, -s is 16. Not each icon has an active variant: 'line-active-m',
 * for example, is no key and would give undefined at run time. Without a type annotation,
 * TypeScript keeps the exact keys, so keyof typeof design is a union of the valid names;
 * annotating it as Record<string, string> would lose that check.
 */
export const design = {
  'align-bottom-s': alignBottomS,
  'align-left-s': alignLeftS,
  'align-right-s': alignRightS,
  'align-top-s': alignTopS,
  'bring-to-front-m': bringToFrontM,
  'canvas-active-m': canvasActiveM,
  'canvas-m': canvasM,
  'canvas-active-s': canvasActiveS,
  'canvas-s': canvasS,
  'clean-active-m': cleanActiveM,
  'clean-m': cleanM,
  'clean-active-s': cleanActiveS,
  'clean-s': cleanS,
  'color-active-m': colorActiveM,
  'color-m': colorM,
  'compasses-active-m': compassesActiveM,
  'compasses-m': compassesM,
  'crop-active-m': cropActiveM,
  'crop-m': cropM,
  'flip-horizontal-m': flipHorizontalM,
  'flip-vertical-m': flipVerticalM,
  'line-m': lineM,
  'move-m': moveM,
  'pentagon-active-m': pentagonActiveM,
  'pentagon-m': pentagonM,
  'rotate-clockwise-m': rotateClockwiseM,
  'rotate-counter-m': rotateCounterM,
  'ruler-active-m': rulerActiveM,
  'ruler-m': rulerM,
  'sample-color-active-m': sampleColorActiveM,
  'sample-color-m': sampleColorM,
  'scale-m': scaleM,
  'scissors-s': scissorsS,
  'send-to-back-m': sendToBackM,
  'shape-active-m': shapeActiveM,
  'shape-m': shapeM,
  'square-active-m': squareActiveM,
  'square-m': squareM,
  'swap-active-m': swapActiveM,
  'swap-m': swapM,
  'text-active-m': textActiveM,
  'text-m': textM,
  'triangle-active-m': triangleActiveM,
  'triangle-m': triangleM,
};
