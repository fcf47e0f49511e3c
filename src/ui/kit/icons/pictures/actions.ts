// Written by `npm run icons` from ../drawings/actions.ts; changes belong there.
export const addM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 11H11V5H13V11H19V13H13V19H11V13H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The plus is one twelve-corner outline, not two crossed bars. Both arms run from 2 to 14 and are
 * 2 units thick (7 to 9), so the centre falls on 8, the middle of the 16 grid. The root's
 * fill="none" would be inherited, so the path needs its own fill; currentColor makes it take the
 * CSS text colour around it.
 */
export const addS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 7H7V2H9V7H14V9H9V14H7V9H2Z" fill="currentColor"/>
</svg>
`;
/**
 * One closed outline runs along both sides of the bent wire, so the clip needs no stroke. The
 * first segment's ends show the thickness: 17.161,10.731 to 18.8,11.878 is 1.639 across and 1.147
 * down, a distance of 2 units. Moving a point on one side means moving its partner on the other.
 */
export const attachmentM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.999 18.103L17.161 10.731L18.8 11.878L13.637 19.25C11.895 21.739 8.466 22.343 5.977 20.601C3.489 18.859 2.885 15.429 4.627 12.941L11.51 3.111C12.618 1.528 14.801 1.143 16.384 2.252C17.968 3.36 18.352 5.543 17.244 7.126L10.934 16.137L9.296 14.99L15.605 5.979C16.081 5.301 15.916 4.365 15.237 3.89C14.558 3.415 13.623 3.58 13.148 4.258L6.265 14.088C5.156 15.672 5.541 17.854 7.125 18.963C8.708 20.072 10.89 19.687 11.999 18.103Z" fill="currentColor"/>
</svg>
`;
/**
 * Here the clip stands upright instead of leaning as in the 24 drawing, so it can't be had by
 * scaling that one. The lower bend has radii 5 and 3 around 8,10 and the upper one 3 and 1 around
 * 6,4, which keeps the wire 2 units thick through both.
 */
export const attachmentS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 10V5H13V10C13 12.761 10.761 15 8 15C5.239 15 3 12.761 3 10V4C3 2.343 4.343 1 6 1C7.657 1 9 2.343 9 4V10H7V4C7 3.448 6.552 3 6 3C5.448 3 5 3.448 5 4V10C5 11.657 6.343 13 8 13C9.657 13 11 11.657 11 10Z" fill="currentColor"/>
</svg>
`;
/**
 * Cart, two wheels and plus are separate shapes that don't overlap, so the default fill rule is
 * enough. The cart has no closed basket: its front edge ends at y 11.684, leaving room for the
 * plus, which spans 11.5 to 19.5 across and 2 to 10 down.
 */
export const cartAddM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3.719 4H1V2H5.281L8.281 14H18.279L19.051 11.684L20.949 12.316L19.721 16H6.719ZM11 20C11 21.105 10.105 22 9 22C7.895 22 7 21.105 7 20C7 18.895 7.895 18 9 18C10.105 18 11 18.895 11 20ZM19.5 20C19.5 21.105 18.605 22 17.5 22C16.395 22 15.5 21.105 15.5 20C15.5 18.895 16.395 18 17.5 18C18.605 18 19.5 18.895 19.5 20ZM11.5 5H14.5V2H16.5V5H19.5V7H16.5V10H14.5V7H11.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The wheels have radius 1.5 around 6,13.5 and 12,13.5, so their tops reach y 12, one unit below
 * the cart's bottom edge at 11. The plus is centred on 11,4 and ends at y 7, two units above the
 * tray.
 */
export const cartAddS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2.219 3H0.5V1H3.781L5.781 9H13V11H4.219ZM7.5 13.5C7.5 14.328 6.828 15 6 15C5.172 15 4.5 14.328 4.5 13.5C4.5 12.672 5.172 12 6 12C6.828 12 7.5 12.672 7.5 13.5ZM13.5 13.5C13.5 14.328 12.828 15 12 15C11.172 15 10.5 14.328 10.5 13.5C10.5 12.672 11.172 12 12 12C12.828 12 13.5 12.672 13.5 13.5ZM8 3H10V1H12V3H14V5H12V7H10V5H8Z" fill="currentColor"/>
</svg>
`;
/**
 * The second contour is the inside of the basket. With the even-odd rule a point is painted when
 * an odd number of contours surround it: the basket wall lies in one, the inside in two, so the
 * inside stays clear whichever way the contour is drawn.
 */
export const cartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3.719 4H1V2H5.281L6.281 6H22.86L19.735 16H6.719ZM8.281 14H18.265L20.14 8H6.781ZM11 20C11 21.105 10.105 22 9 22C7.895 22 7 21.105 7 20C7 18.895 7.895 18 9 18C10.105 18 11 18.895 11 20ZM19.5 20C19.5 21.105 18.605 22 17.5 22C16.395 22 15.5 21.105 15.5 20C15.5 18.895 16.395 18 17.5 18C18.605 18 19.5 18.895 19.5 20Z" fill="currentColor"/>
</svg>
`;
/**
 * It shares wheel contours with cartAddS, number for number, so the two carts line up when one
 * replaces the other. The basket opening runs from y 6 to 9, inside walls that start at 4 and end
 * at 11, which gives 2-unit rails above and below.
 */
export const cartS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2.219 3H0.5V1H3.781L4.531 4H15.344L13.244 11H4.219ZM5.781 9H11.756L12.656 6H5.031ZM7.5 13.5C7.5 14.328 6.828 15 6 15C5.172 15 4.5 14.328 4.5 13.5C4.5 12.672 5.172 12 6 12C6.828 12 7.5 12.672 7.5 13.5ZM13.5 13.5C13.5 14.328 12.828 15 12 15C11.172 15 10.5 14.328 10.5 13.5C10.5 12.672 11.172 12 12 12C12.828 12 13.5 12.672 13.5 13.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The waves are quarter circles around the corner 2,21: a solid one of radius 3, then bands from 5
 * to 7 and from 9 to 11, each 2 units from the next. The screen frame breaks off at y 8 and x 15
 * to leave that corner open.
 */
export const castM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 8H2V3H22V21H15V19H20V5H4ZM2 18C3.657 18 5 19.343 5 21H2ZM2 16V14C5.866 14 9 17.134 9 21H7C7 18.239 4.761 16 2 16ZM2 12V10C8.075 10 13 14.925 13 21H11C11 16.029 6.971 12 2 12Z" fill="currentColor"/>
</svg>
`;
/**
 * The waves centre on 1,14 with a solid quarter of radius 2, then bands from 3 to 5 and 6 to 8.
 * The bands keep their 2-unit thickness on the smaller grid, and the gaps shrink to 1 instead.
 */
export const castS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 5H1V2H15V14H10V12H13V4H3ZM1 12C2.105 12 3 12.895 3 14H1ZM1 11V9C3.761 9 6 11.239 6 14H4C4 12.343 2.657 11 1 11ZM1 8V6C5.418 6 9 9.582 9 14H7C7 10.686 4.314 8 1 8Z" fill="currentColor"/>
</svg>
`;
/**
 * Filed under 'check-m' in the object at the end, so lookups by key never see this constant's own
 * name. The stroke is 2 units thick: its short end runs from 5.293,12.607 to 6.707,11.193, which
 * is 1.414 each way.
 */
export const Checkmark = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10 17.314L5.293 12.607L6.707 11.193L10 14.486L17.293 7.193L18.707 8.607Z" fill="currentColor"/>
</svg>
`;
/**
 * The tick keeps the 2-unit stroke of the larger one; scaling that to 16 would have thinned it to
 * about 1.33. The bend shows it: 12.814 minus 9.986 is 2.828, the upright measure of a 2-unit
 * stroke at 45 degrees.
 */
export const checkS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.5 12.814L2.293 8.607L3.707 7.193L6.5 9.986L12.293 4.193L13.707 5.607Z" fill="currentColor"/>
</svg>
`;
/**
 * The cross is a hole in a disc of radius 7, not a second colour, so whatever lies behind the icon
 * shows through it. That depends on the even-odd rule counting two contours inside the cross and
 * one in the rest of the disc.
 */
export const closeCircleS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15 8C15 11.866 11.866 15 8 15C4.134 15 1 11.866 1 8C1 4.134 4.134 1 8 1C11.866 1 15 4.134 15 8ZM8 6.586L5.879 4.464L4.464 5.879L6.586 8L4.464 10.121L5.879 11.536L8 9.414L10.121 11.536L11.536 10.121L9.414 8L11.536 5.879L10.121 4.464Z" fill="currentColor"/>
</svg>
`;
/**
 * This is a plus turned by 45 degrees and drawn as one outline. The inner corners sit 1.414 from
 * the centre (10.586 and 13.414 around 12), which gives arms 2 units thick; from tip to tip each
 * bar is 16 units long.
 */
export const closeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.05 5.636L12 10.586L16.95 5.636L18.364 7.05L13.414 12L18.364 16.95L16.95 18.364L12 13.414L7.05 18.364L5.636 16.95L10.586 12L5.636 7.05Z" fill="currentColor"/>
</svg>
`;
/**
 * The bars are 13 units long and still 2 thick, with inner corners at 6.586 and 9.414 around the
 * centre 8. Both bars must keep the same offsets from 8, or the cross no longer looks centred in a
 * square button.
 */
export const closeS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.111 2.697L8 6.586L11.889 2.697L13.303 4.111L9.414 8L13.303 11.889L11.889 13.303L8 9.414L4.111 13.303L2.697 11.889L6.586 8L2.697 4.111Z" fill="currentColor"/>
</svg>
`;
/**
 * The first contour is the joint silhouette of two overlapping sheets, and the other two are their
 * clear insides. The rear sheet's opening stops at y 7 and x 16, exactly where the front sheet's
 * border begins, and that is what makes the lower left sheet look nearer.
 */
export const copyM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 8C4 7.448 4.448 7 5 7H8V3C8 2.448 8.448 2 9 2H19C19.552 2 20 2.448 20 3V16C20 16.552 19.552 17 19 17H16V21C16 21.552 15.552 22 15 22H5C4.448 22 4 21.552 4 21ZM10 7H15C15.552 7 16 7.448 16 8V15H18V4H10ZM6 9V20H14V9Z" fill="currentColor"/>
</svg>
`;
/**
 * The front sheet covers 2 to 11 by 5 to 15 and the rear one 5 to 14 by 1 to 11. The rear opening
 * is only one unit wide beside the front sheet (11 to 12), so there is little room to thicken
 * either border.
 */
export const copyS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 6C2 5.448 2.448 5 3 5H5V2C5 1.448 5.448 1 6 1H13C13.552 1 14 1.448 14 2V10C14 10.552 13.552 11 13 11H11V14C11 14.552 10.552 15 10 15H3C2.448 15 2 14.552 2 14ZM7 5H10C10.552 5 11 5.448 11 6V9H12V3H7ZM4 7V13H9V7Z" fill="currentColor"/>
</svg>
`;
/**
 * Contours nest three deep here. Inside the bin's wall the count is 1 and painted, in the clear
 * body it is 2 and empty, and in the two upright bars it is 3 and painted again. A separate
 * contour clears the handle between x 9 and 15.
 */
export const deleteM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M9 4V6H15V4ZM17 2V6H22V8H20V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21V8H2V6H7V2ZM18 8H6V20H18ZM9 11H11V17H9ZM13 11H15V17H13Z" fill="currentColor"/>
</svg>
`;
/**
 * The handle is a loose bar from y 1 to 3, parted from the lid at y 4 by a one-unit gap, where the
 * larger drawing has a hollow handle joined to the lid. The inner bars are one unit wide and count
 * as a third layer, so they are painted.
 */
export const deleteS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 1H11V3H5ZM1 4H15V6H13V14C13 14.552 12.552 15 12 15H4C3.448 15 3 14.552 3 14V6H1ZM11 6H5V13H11ZM6 8H7V11H6ZM9 8H10V11H9Z" fill="currentColor"/>
</svg>
`;
/**
 * The second tick is the first moved 7 units right (6 to 13, 13.993 to 20.993) with its short leg
 * cut off early. The cut runs parallel to the first tick's long arm and about 1.5 units from it,
 * so the two never merge.
 */
export const doubleCheckM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6 17.614L0.793 12.407L2.207 10.993L6 14.786L13.993 6.793L15.407 8.207ZM13 17.614L10.593 15.207L12.007 13.793L13 14.786L20.993 6.793L22.407 8.207Z" fill="currentColor"/>
</svg>
`;
/**
 * The second tick is shifted by 5 units, from 4.3 to 9.3, and its trimmed leg stays about 1 unit
 * clear of the first. When one tick moves, the other must move with it, or that narrow gap closes
 * at small sizes.
 */
export const doubleCheckS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.3 12.114L0.593 8.407L2.007 6.993L4.3 9.286L8.793 4.793L10.207 6.207ZM9.3 12.114L7.493 10.307L8.907 8.893L9.3 9.286L13.793 4.793L15.207 6.207Z" fill="currentColor"/>
</svg>
`;
/**
 * Six dots of radius 2 stand in two columns at x 8.5 and 15.5 and three rows at y 6, 12 and 18.
 * Each dot is a closed contour of four curves, so moving one means shifting all of its points by
 * the same amount.
 */
export const dragM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.5 6C10.5 7.105 9.605 8 8.5 8C7.395 8 6.5 7.105 6.5 6C6.5 4.895 7.395 4 8.5 4C9.605 4 10.5 4.895 10.5 6ZM17.5 6C17.5 7.105 16.605 8 15.5 8C14.395 8 13.5 7.105 13.5 6C13.5 4.895 14.395 4 15.5 4C16.605 4 17.5 4.895 17.5 6ZM10.5 12C10.5 13.105 9.605 14 8.5 14C7.395 14 6.5 13.105 6.5 12C6.5 10.895 7.395 10 8.5 10C9.605 10 10.5 10.895 10.5 12ZM17.5 12C17.5 13.105 16.605 14 15.5 14C14.395 14 13.5 13.105 13.5 12C13.5 10.895 14.395 10 15.5 10C16.605 10 17.5 10.895 17.5 12ZM10.5 18C10.5 19.105 9.605 20 8.5 20C7.395 20 6.5 19.105 6.5 18C6.5 16.895 7.395 16 8.5 16C9.605 16 10.5 16.895 10.5 18ZM17.5 18C17.5 19.105 16.605 20 15.5 20C14.395 20 13.5 19.105 13.5 18C13.5 16.895 14.395 16 15.5 16C16.605 16 17.5 16.895 17.5 18Z" fill="currentColor"/>
</svg>
`;
/**
 * Radius and rows are the larger grip scaled by two thirds: 2 becomes 1.333, and rows 6, 12 and 18
 * become 4, 8 and 12. The columns aren't: 8.5 would scale to 5.667, while the dots sit at 5.5 and
 * 10.5.
 */
export const dragS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.833 4C6.833 4.736 6.236 5.333 5.5 5.333C4.764 5.333 4.167 4.736 4.167 4C4.167 3.264 4.764 2.667 5.5 2.667C6.236 2.667 6.833 3.264 6.833 4ZM11.833 4C11.833 4.736 11.236 5.333 10.5 5.333C9.764 5.333 9.167 4.736 9.167 4C9.167 3.264 9.764 2.667 10.5 2.667C11.236 2.667 11.833 3.264 11.833 4ZM6.833 8C6.833 8.736 6.236 9.333 5.5 9.333C4.764 9.333 4.167 8.736 4.167 8C4.167 7.264 4.764 6.667 5.5 6.667C6.236 6.667 6.833 7.264 6.833 8ZM11.833 8C11.833 8.736 11.236 9.333 10.5 9.333C9.764 9.333 9.167 8.736 9.167 8C9.167 7.264 9.764 6.667 10.5 6.667C11.236 6.667 11.833 7.264 11.833 8ZM6.833 12C6.833 12.736 6.236 13.333 5.5 13.333C4.764 13.333 4.167 12.736 4.167 12C4.167 11.264 4.764 10.667 5.5 10.667C6.236 10.667 6.833 11.264 6.833 12ZM11.833 12C11.833 12.736 11.236 13.333 10.5 13.333C9.764 13.333 9.167 12.736 9.167 12C9.167 11.264 9.764 10.667 10.5 10.667C11.236 10.667 11.833 11.264 11.833 12Z" fill="currentColor"/>
</svg>
`;
/**
 * Two openings are cut from the pencil's silhouette, a long one for the shaft and a small one near
 * the blunt end. The strip left between them runs from 14.207,7.621 to 15.621,6.207, which makes
 * it 2 units wide like the outer walls.
 */
export const editM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 22V17L16.293 2.707C16.683 2.317 17.317 2.317 17.707 2.707L21.293 6.293C21.683 6.683 21.683 7.317 21.293 7.707L7 22ZM4 17.828V20H6.172L16.379 9.793L14.207 7.621ZM17 4.828L15.621 6.207L17.793 8.379L19.172 7Z" fill="currentColor"/>
</svg>
`;
/**
 * With a single opening for the shaft, the blunt end stays solid, unlike the larger pencil with
 * its second opening. The shaft's edges keep the 45-degree slope, so both ends of the opening move
 * equally in x and y.
 */
export const editS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 15V10L9.293 1.707C9.683 1.317 10.317 1.317 10.707 1.707L14.293 5.293C14.683 5.683 14.683 6.317 14.293 6.707L6 15ZM3 10.828V13H5.172L10.879 7.293L8.707 5.121Z" fill="currentColor"/>
</svg>
`;
/**
 * The bubble's two contours are the same as in messageM, and the exclamation mark sits in its
 * clear inside as a third layer, so it is painted. The bar ends at y 11 and the dot starts at 12;
 * that single unit keeps them apart.
 */
export const feedbackM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V16C22 16.552 21.552 17 21 17H11.6L6 21V17H3C2.448 17 2 16.552 2 16ZM20 4H4V15H8V17.114L10.959 15H20ZM11 5H13V11H11ZM11 12H13V14H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The bubble matches messageS number for number, so a change to one shows up as a jump wherever
 * the two are swapped. The mark's dot is only one unit high (8 to 9), against 2 units of width.
 */
export const feedbackS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V11C15 11.552 14.552 12 14 12H8.2L4 15V12H2C1.448 12 1 11.552 1 11ZM13 3H3V10H6V11.114L7.559 10H13ZM7 4H9V7H7ZM7 8H9V9H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The funnel is one folded outline that breaks off on its right side at y 13.2 and x 12.5, which
 * frees the lower right for a four-pointed star. The star spans 14 to 23 by 13 to 22 around
 * 18.5,17.5, and its sides are inward curves of radius 3.659.
 */
export const filterAiM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V6L15.28 13.2H13V12.712L20 5.212V5H4V5.212L11 12.712V18.264L12.5 17.514V19.75L9 21.5V13.5L2 6ZM17.659 13H19.341C19.341 15.021 20.979 16.659 23 16.659V18.341C20.979 18.341 19.341 19.979 19.341 22H17.659C17.659 19.979 16.021 18.341 14 18.341V16.659C16.021 16.659 17.659 15.021 17.659 13Z" fill="currentColor"/>
</svg>
`;
/**
 * The star centres on 12.5,12.5 and reaches 3 units each way, so its top lies at 9.5, just 0.8
 * below the funnel's cut edge at 8.7. A larger star would run into the funnel, and with the
 * even-odd rule any overlap would turn clear.
 */
export const filterAiS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V4.5L11.22 8.7H8.529L12.759 4H3.241L7.5 8.733V12.046L8.5 11.646V13.8L5.5 15V9.5L1 4.5ZM3 4H3.241L3 3.733ZM12.759 4H13V3.733ZM11.939 9.5H13.061C13.061 10.847 14.153 11.939 15.5 11.939V13.061C14.153 13.061 13.061 14.153 13.061 15.5H11.939C11.939 14.153 10.847 13.061 9.5 13.061V11.939C10.847 11.939 11.939 10.847 11.939 9.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The funnel is identical to the one in filterAiM, with a cross in the star's place on the same
 * centre, 18.5,17.5. The two icons can therefore replace each other without the funnel moving, as
 * long as both copies are edited alike.
 */
export const filterOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V6L15.28 13.2H13V12.712L20 5.212V5H4V5.212L11 12.712V18.264L12.5 17.514V19.75L9 21.5V13.5L2 6ZM16.025 13.611L18.5 16.086L20.975 13.611L22.389 15.025L19.914 17.5L22.389 19.975L20.975 21.389L18.5 18.914L16.025 21.389L14.611 19.975L17.086 17.5L14.611 15.025Z" fill="currentColor"/>
</svg>
`;
/**
 * It uses the funnel of filterAiS unchanged. The cross centres on 12,12.5, half a unit left of
 * that star, and spans 8.959 to 15.041 across, which leaves just under half a unit to the spout's
 * edge at 8.5.
 */
export const filterOffS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V4.5L11.22 8.7H8.529L12.759 4H3.241L7.5 8.733V12.046L8.5 11.646V13.8L5.5 15V9.5L1 4.5ZM3 4H3.241L3 3.733ZM12.759 4H13V3.733ZM10.374 9.459L12 11.086L13.626 9.459L15.041 10.874L13.414 12.5L15.041 14.126L13.626 15.541L12 13.914L10.374 15.541L8.959 14.126L10.586 12.5L8.959 10.874Z" fill="currentColor"/>
</svg>
`;
/**
 * The odd decimals come from arms meeting a circle. The ring's outer radius is 8 and an arm
 * reaches 1 unit either side of centre, so they meet at the root of 64 minus 1, or 7.937, giving
 * 19.937. Inside, radius 6 gives 5.916 and 17.916. The centre dot is the third layer, so it is
 * painted.
 */
export const focusM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M19.937 13C19.481 16.625 16.625 19.481 13 19.937V23H11V19.937C7.375 19.481 4.519 16.625 4.063 13H1V11H4.063C4.519 7.375 7.375 4.519 11 4.063V1H13V4.063C16.625 4.519 19.481 7.375 19.937 11H23V13ZM13 17.916C15.518 17.49 17.49 15.518 17.916 13H17V11H17.916C17.49 8.482 15.518 6.51 13 6.084V7H11V6.084C8.482 6.51 6.51 8.482 6.084 11H7V13H6.084C6.51 15.518 8.482 17.49 11 17.916V17H13ZM14 12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12C10 10.895 10.895 10 12 10C13.105 10 14 10.895 14 12Z" fill="currentColor"/>
</svg>
`;
/**
 * The same reckoning with an outer radius of 5 gives the root of 24, or 4.899, hence 12.899 and
 * 3.101. The inner hole is a plain circle of radius 3: the arms stop at the ring here, while in
 * the larger drawing they poke inward.
 */
export const focusS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12.899 9C12.498 10.964 10.964 12.498 9 12.899V15H7V12.899C5.036 12.498 3.502 10.964 3.101 9H1V7H3.101C3.502 5.036 5.036 3.502 7 3.101V1H9V3.101C10.964 3.502 12.498 5.036 12.899 7H15V9ZM8 11C9.657 11 11 9.657 11 8C11 6.343 9.657 5 8 5C6.343 5 5 6.343 5 8C5 9.657 6.343 11 8 11ZM9 8C9 8.552 8.552 9 8 9C7.448 9 7 8.552 7 8C7 7.448 7.448 7 8 7C8.552 7 9 7.448 9 8Z" fill="currentColor"/>
</svg>
`;
/**
 * The bar isn't drawn at all: it is what remains of the disc between two cut-out segments. Their
 * straight edges lie 1 unit either side of the diagonal, so the bar is 2 units thick, and their
 * curves of radius 8 leave a 2-unit ring inside radius 10.
 */
export const forbiddenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 17.523 17.523 22 12 22C6.477 22 2 17.523 2 12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12ZM18.32 16.905C20.792 13.721 20.508 9.194 17.657 6.343C14.806 3.492 10.279 3.208 7.095 5.68ZM16.905 18.32L5.68 7.095C3.208 10.279 3.492 14.806 6.343 17.657C9.194 20.508 13.721 20.792 16.905 18.32Z" fill="currentColor"/>
</svg>
`;
/**
 * Outer radius 7 and inner radius 5 keep the ring at 2 units. The point 12.171,10.757 shows how a
 * segment ends: it is 4.171 and 2.757 from the centre, a distance of 5, so it lies on the inner
 * circle.
 */
export const forbiddenS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15 8C15 11.866 11.866 15 8 15C4.134 15 1 11.866 1 8C1 4.134 4.134 1 8 1C11.866 1 15 4.134 15 8ZM12.171 10.757C13.481 8.775 13.216 6.145 11.536 4.464C9.855 2.784 7.225 2.519 5.243 3.829ZM10.757 12.171L3.829 5.243C2.519 7.225 2.784 9.855 4.464 11.536C6.145 13.216 8.775 13.481 10.757 12.171Z" fill="currentColor"/>
</svg>
`;
/**
 * This equals the level arm of addS, 2 to 14 across and 7 to 9 down, so plus and dash line up in
 * the same box.
 */
export const indeterminateS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 7H14V9H2Z" fill="currentColor"/>
</svg>
`;
/**
 * The two hoops are half-turn images of each other around 12,12: 11.052,7.517 pairs with
 * 12.948,16.483. Each point changed in one needs its opposite changed to 24 minus its x and y. A
 * third contour, a slanted bar 7 units long and 2 thick, joins their open ends by eye.
 */
export const linkM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.052 7.517C11.263 6.97 11.586 6.474 12 6.06L14.885 3.175C16.525 1.535 19.184 1.535 20.825 3.175C22.465 4.816 22.465 7.475 20.825 9.115L17.94 12C17.526 12.414 17.03 12.737 16.483 12.948L14.755 11.22C15.41 11.284 16.06 11.051 16.525 10.586L19.41 7.701C20.27 6.842 20.27 5.449 19.41 4.59C18.551 3.73 17.158 3.73 16.299 4.59L13.414 7.475C12.949 7.94 12.716 8.59 12.78 9.245ZM12.948 16.483C12.737 17.03 12.414 17.526 12 17.94L9.115 20.825C7.475 22.465 4.816 22.465 3.175 20.825C1.535 19.184 1.535 16.525 3.175 14.885L6.06 12C6.474 11.586 6.97 11.263 7.517 11.052L9.245 12.78C8.59 12.716 7.94 12.949 7.475 13.414L4.59 16.299C3.73 17.158 3.73 18.551 4.59 19.41C5.449 20.27 6.842 20.27 7.701 19.41L10.586 16.525C11.051 16.06 11.284 15.41 11.22 14.755ZM8.818 13.768L13.768 8.818L15.182 10.232L10.232 15.182Z" fill="currentColor"/>
</svg>
`;
/**
 * Here the chain is one joined silhouette with a round-ended opening cut in each half, instead of
 * hoops with a loose bar. The half-turn symmetry holds around 8,8, so opposite points add up to
 * 16, as 7.317,4.488 and 8.683,11.512 do.
 */
export const linkS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7.317 4.488C7.477 4.11 7.709 3.765 8 3.475L9.358 2.117C10.607 0.867 12.633 0.867 13.883 2.117C15.133 3.367 15.133 5.393 13.883 6.642L12.525 8C12.235 8.291 11.89 8.523 11.512 8.683L10.121 7.293L7.293 10.121L8.683 11.512C8.523 11.89 8.291 12.235 8 12.525L6.642 13.883C5.393 15.133 3.367 15.133 2.117 13.883C0.867 12.633 0.867 10.607 2.117 9.358L3.475 8C3.765 7.709 4.11 7.477 4.488 7.317L5.879 8.707L8.707 5.879ZM9.414 4.889C8.946 5.357 8.946 6.117 9.414 6.586C9.883 7.054 10.643 7.054 11.111 6.586L12.469 5.228C12.938 4.76 12.938 4 12.469 3.531C12 3.062 11.24 3.062 10.772 3.531ZM6.586 11.111C7.054 10.643 7.054 9.883 6.586 9.414C6.117 8.946 5.357 8.946 4.889 9.414L3.531 10.772C3.062 11.24 3.062 12 3.531 12.469C4 12.938 4.76 12.938 5.228 12.469Z" fill="currentColor"/>
</svg>
`;
/**
 * The hoops lack the joining bar and end in straight cuts, which leaves the middle empty; that gap
 * alone tells it from linkM. Opposite points add up to 24: 12.566,5.495 answers 11.434,18.505.
 */
export const linkUnlinkM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.566 5.495L15.451 2.61C17.091 0.969 19.75 0.969 21.39 2.61C23.031 4.25 23.031 6.909 21.39 8.549L18.505 11.434L17.091 10.02L19.976 7.135C20.835 6.276 20.835 4.883 19.976 4.024C19.117 3.165 17.724 3.165 16.865 4.024L13.98 6.909ZM11.434 18.505L8.549 21.39C6.909 23.031 4.25 23.031 2.61 21.39C0.969 19.75 0.969 17.091 2.61 15.451L5.495 12.566L6.909 13.98L4.024 16.865C3.165 17.724 3.165 19.117 4.024 19.976C4.883 20.835 6.276 20.835 7.135 19.976L10.02 17.091Z" fill="currentColor"/>
</svg>
`;
/**
 * The hoop ends curl inward here rather than being cut straight across, but the centre around 8,8
 * stays clear all the same. Opposite points add up to 16, for example 7.972,3.729 and
 * 8.028,12.271, so edits have to be made in pairs.
 */
export const linkUnlinkS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7.972 3.729C8.125 3.426 8.325 3.149 8.566 2.909L9.923 1.551C11.173 0.302 13.199 0.302 14.449 1.551C15.698 2.801 15.698 4.827 14.449 6.077L13.091 7.434C12.851 7.675 12.574 7.875 12.271 8.028L10.59 6.348C10.985 6.428 11.393 6.305 11.677 6.02L13.035 4.662C13.503 4.194 13.503 3.434 13.035 2.965C12.566 2.497 11.806 2.497 11.338 2.965L9.98 4.323C9.695 4.607 9.572 5.015 9.652 5.41ZM8.028 12.271C7.875 12.574 7.675 12.851 7.434 13.091L6.077 14.449C4.827 15.698 2.801 15.698 1.551 14.449C0.302 13.199 0.302 11.173 1.551 9.923L2.909 8.566C3.149 8.325 3.426 8.125 3.729 7.972L5.41 9.652C5.015 9.572 4.607 9.695 4.323 9.98L2.965 11.338C2.497 11.806 2.497 12.566 2.965 13.035C3.434 13.503 4.194 13.503 4.662 13.035L6.02 11.677C6.305 11.393 6.428 10.985 6.348 10.59Z" fill="currentColor"/>
</svg>
`;
/**
 * The first line runs the full width, while the other two stop at x 9 because the gear starts at
 * 11.079. The gear centres on 16.5,16.5 and its hub, a circle of radius 2, is cleared by the
 * even-odd rule.
 */
export const listSettingsM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2H22V4H2ZM2 11H9V13H2ZM2 20H9V22H2ZM15.249 12.651L15.315 10.925H17.685L17.751 12.651L19.208 13.492L20.736 12.686L21.921 14.739L20.459 15.659V17.341L21.921 18.261L20.736 20.314L19.208 19.508L17.751 20.349L17.685 22.075H15.315L15.249 20.349L13.792 19.508L12.264 20.314L11.079 18.261L12.541 17.341V15.659L11.079 14.739L12.264 12.686L13.792 13.492ZM16.5 18.5C17.605 18.5 18.5 17.605 18.5 16.5C18.5 15.395 17.605 14.5 16.5 14.5C15.395 14.5 14.5 15.395 14.5 16.5C14.5 17.605 15.395 18.5 16.5 18.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The lines stop at x 6, 1.196 units before the gear's leftmost tooth at 7.196. The gear centres
 * on 11,11 with a hub of radius 1.3, slightly less than the 1.333 that scaling by two thirds would
 * give.
 */
export const listSettingsS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 1H15V3H1ZM1 7H6V9H1ZM1 13H6V15H1ZM10.122 8.299L10.168 7.087H11.832L11.878 8.299L12.9 8.889L13.973 8.323L14.804 9.764L13.778 10.41V11.59L14.804 12.236L13.973 13.677L12.9 13.111L11.878 13.701L11.832 14.913H10.168L10.122 13.701L9.1 13.111L8.027 13.677L7.196 12.236L8.222 11.59V10.41L7.196 9.764L8.027 8.323L9.1 8.889ZM11 12.3C11.718 12.3 12.3 11.718 12.3 11C12.3 10.282 11.718 9.7 11 9.7C10.282 9.7 9.7 10.282 9.7 11C9.7 11.718 10.282 12.3 11 12.3Z" fill="currentColor"/>
</svg>
`;
/**
 * The envelope has two openings, the flap triangle above and the body below. The fold line is the
 * strip between them, so its thickness depends on both: moving one tip, 12,10.766 or 12,13.234,
 * thickens or thins the fold.
 */
export const mailM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM19.984 5H4.016L12 10.766ZM20 19V7.456L12 13.234L4 7.456V19Z" fill="currentColor"/>
</svg>
`;
/**
 * The fold's thickness can be worked out from the two tips. They are 9.75 minus 7.25, or 2.5,
 * apart vertically; the edges drop 3 units for every 4 across, which multiplies that by 0.8 and
 * gives a 2-unit line.
 */
export const mailS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13ZM12.333 4H3.667L8 7.25ZM13 12V6L8 9.75L3 6V12Z" fill="currentColor"/>
</svg>
`;
/**
 * The envelope's border is left open at the lower right, ending at y 11 on the side and x 13.5
 * along the bottom, and the question mark stands in that gap. The body is therefore part of the
 * outer contour, and only the flap is a true hole.
 */
export const mailSupportM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V11H20V7.2L12 11.644L4 7.2V19H13.5V21H3C2.448 21 2 20.552 2 20ZM19.841 5H4.159L12 9.356ZM18.905 17.773V18.833H17.095V16.119H18C18.5 16.119 18.905 15.714 18.905 15.214C18.905 14.715 18.5 14.31 18 14.31C17.5 14.31 17.095 14.715 17.095 15.214H15.286C15.286 13.834 16.322 12.673 17.693 12.517C19.065 12.361 20.335 13.26 20.645 14.605C20.955 15.95 20.206 17.313 18.905 17.773ZM17.095 20.19H18.905V22H17.095Z" fill="currentColor"/>
</svg>
`;
/**
 * The border ends at y 7.7 and x 9, and the question mark takes the corner from about x 10.6
 * rightward. Its stem ends at 13.033 and its dot starts at 13.962, so they stay nearly one unit
 * apart.
 */
export const mailSupportS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V7.7H13V5.5L8 7.583L3 5.5V12H9V14H2C1.448 14 1 13.552 1 13ZM11.4 4H4.6L8 5.417ZM13.25 12.256V13.033H11.75V11.176H12.5V10.914C12.697 10.914 12.857 10.754 12.857 10.557C12.857 10.36 12.697 10.2 12.5 10.2C12.303 10.2 12.143 10.36 12.143 10.557H10.643C10.643 9.631 11.326 8.846 12.243 8.718C13.161 8.59 14.033 9.158 14.286 10.049C14.54 10.94 14.098 11.882 13.25 12.256ZM11.75 13.962H13.25V15.2H11.75Z" fill="currentColor"/>
</svg>
`;
/**
 * Three bars, 2 units high, begin at y 4, 11 and 18, with 5-unit gaps. The middle one spans 11 to
 * 13, so the stack is centred on 12.
 */
export const menuM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4H22V6H2ZM2 11H22V13H2ZM2 18H22V20H2Z" fill="currentColor"/>
</svg>
`;
/**
 * The bars stay 2 units high and the gaps drop to 3, with starts at 2, 7 and 12. Scaled down from
 * the larger icon, the bars would be 1.33 units high and their edges would fall between whole grid
 * units.
 */
export const menuS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H15V4H1ZM1 7H15V9H1ZM1 12H15V14H1Z" fill="currentColor"/>
</svg>
`;
/**
 * The bubble's opening dips into the tail, to 8,17.114, so the tail is outlined and not solid. Its
 * slanted edge drops 2.114 over 2.959, the same slope as the outer edge with 4 over 5.6, which
 * keeps the border even.
 */
export const messageM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V16C22 16.552 21.552 17 21 17H11.6L6 21V17H3C2.448 17 2 16.552 2 16ZM20 4H4V15H8V17.114L10.959 15H20Z" fill="currentColor"/>
</svg>
`;
/**
 * The inner edge of the tail, 1.114 down over 1.559 across, runs parallel to the outer one, 3 over
 * 4.2. feedbackS repeats both contours around its exclamation mark, so the two drawings need to be
 * changed together.
 */
export const messageS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V11C15 11.552 14.552 12 14 12H8.2L4 15V12H2C1.448 12 1 11.552 1 11ZM13 3H3V10H6V11.114L7.559 10H13Z" fill="currentColor"/>
</svg>
`;
/**
 * Dots of radius 2 sit at x 5, 12 and 19, all on the middle line y 12. The 7-unit step leaves 3
 * units between neighbouring dots.
 */
export const moreIosM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 12C7 13.105 6.105 14 5 14C3.895 14 3 13.105 3 12C3 10.895 3.895 10 5 10C6.105 10 7 10.895 7 12ZM14 12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12C10 10.895 10.895 10 12 10C13.105 10 14 10.895 14 12ZM21 12C21 13.105 20.105 14 19 14C17.895 14 17 13.105 17 12C17 10.895 17.895 10 19 10C20.105 10 21 10.895 21 12Z" fill="currentColor"/>
</svg>
`;
/**
 * The dots have radius 1.333 and a step of 5, from x 3 through 8 to 13. The middle one stays
 * exactly on the centre of the 16 grid, so the row is symmetric.
 */
export const moreIosS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.333 8C4.333 8.736 3.736 9.333 3 9.333C2.264 9.333 1.667 8.736 1.667 8C1.667 7.264 2.264 6.667 3 6.667C3.736 6.667 4.333 7.264 4.333 8ZM9.333 8C9.333 8.736 8.736 9.333 8 9.333C7.264 9.333 6.667 8.736 6.667 8C6.667 7.264 7.264 6.667 8 6.667C8.736 6.667 9.333 7.264 9.333 8ZM14.333 8C14.333 8.736 13.736 9.333 13 9.333C12.264 9.333 11.667 8.736 11.667 8C11.667 7.264 12.264 6.667 13 6.667C13.736 6.667 14.333 7.264 14.333 8Z" fill="currentColor"/>
</svg>
`;
/**
 * This is moreIosM with x and y exchanged: the same dots, now at y 5, 12 and 19 on the line x 12.
 * A change of radius or step has to be made in both for the row and the column to match.
 */
export const moreM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14 5C14 6.105 13.105 7 12 7C10.895 7 10 6.105 10 5C10 3.895 10.895 3 12 3C13.105 3 14 3.895 14 5ZM14 12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12C10 10.895 10.895 10 12 10C13.105 10 14 10.895 14 12ZM14 19C14 20.105 13.105 21 12 21C10.895 21 10 20.105 10 19C10 17.895 10.895 17 12 17C13.105 17 14 17.895 14 19Z" fill="currentColor"/>
</svg>
`;
/**
 * The column has the dots of moreIosS stacked at y 3, 8 and 13 on x 8. Edge to edge they are 5
 * minus 2.667, or about 2.33 units, apart.
 */
export const moreS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.333 3C9.333 3.736 8.736 4.333 8 4.333C7.264 4.333 6.667 3.736 6.667 3C6.667 2.264 7.264 1.667 8 1.667C8.736 1.667 9.333 2.264 9.333 3ZM9.333 8C9.333 8.736 8.736 9.333 8 9.333C7.264 9.333 6.667 8.736 6.667 8C6.667 7.264 7.264 6.667 8 6.667C8.736 6.667 9.333 7.264 9.333 8ZM9.333 13C9.333 13.736 8.736 14.333 8 14.333C7.264 14.333 6.667 13.736 6.667 13C6.667 12.264 7.264 11.667 8 11.667C8.736 11.667 9.333 12.264 9.333 13Z" fill="currentColor"/>
</svg>
`;
/**
 * The frame has two openings, 4 to 7 and 9 to 20, and the 2 units left between them form the
 * divider. The arrow lies inside the wider opening, which makes it a third layer and so painted;
 * it points left, with its tip at x 12.
 */
export const panelCollapseM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM7 4H4V20H7ZM20 4H9V20H20ZM12 12L16 8L17.414 9.414L14.828 12L17.414 14.586L16 16Z" fill="currentColor"/>
</svg>
`;
/**
 * Only the right part is opened, from x 5 to 13, so the side panel is a solid block rather than an
 * outlined one. The arrow's tip at 6.9 points left towards that block.
 */
export const panelCollapseS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V14C15 14.552 14.552 15 14 15H2C1.448 15 1 14.552 1 14ZM13 3H5V13H13ZM6.9 8L10.1 4.8L11.514 6.214L9.728 8L11.514 9.786L10.1 11.2Z" fill="currentColor"/>
</svg>
`;
/**
 * It differs from panelCollapseM in the arrow alone, turned by half a circle around 14.5,12, the
 * middle of the wider opening. Tip 12 becomes 17, and 16,8 becomes 13,16, so toggling between the
 * two leaves the frame in place.
 */
export const panelOpenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H21C21.552 2 22 2.448 22 3V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM7 4H4V20H7ZM20 4H9V20H20ZM17 12L13 16L11.586 14.586L14.172 12L11.586 9.414L13 8Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrow is the one of panelCollapseS turned around 9,8, the middle of the opening from 5 to
 * 13: the tip moves from 6.9 to 11.1. The frame is the same in both and should stay so.
 */
export const panelOpenS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H14C14.552 1 15 1.448 15 2V14C15 14.552 14.552 15 14 15H2C1.448 15 1 14.552 1 14ZM13 3H5V13H13ZM11.1 8L7.9 11.2L6.486 9.786L8.272 8L6.486 6.214L7.9 4.8Z" fill="currentColor"/>
</svg>
`;
/**
 * The open ring centres on 12,13, not on the middle of the grid, with radii 9 and 7. The stem runs
 * down through the gap from y 2 to 12, so ring and stem together fill the height from 2 to 22.
 */
export const powerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.838 5.628L7.985 7.266C5.482 9.018 4.405 12.191 5.324 15.105C6.243 18.019 8.945 20 12 20C15.055 20 17.757 18.019 18.676 15.105C19.595 12.191 18.518 9.018 16.015 7.266L17.162 5.628C20.38 7.881 21.765 11.96 20.583 15.706C19.402 19.453 15.928 22 12 22C8.072 22 4.598 19.453 3.417 15.706C2.235 11.96 3.62 7.881 6.838 5.628ZM11 2H13V12H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The ring centres on 8,9 with radii 6 and 4, one unit below the grid's middle. Its end point
 * 4.143,4.404 is 3.857 and 4.596 from that centre, a distance of 6. The stem stops one unit above
 * the centre, as in the larger icon.
 */
export const powerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4.143 4.404L5.429 5.936C4.141 7.017 3.666 8.788 4.241 10.368C4.816 11.948 6.318 13 8 13C9.682 13 11.184 11.948 11.759 10.368C12.334 8.788 11.859 7.017 10.571 5.936L11.857 4.404C13.789 6.025 14.501 8.682 13.638 11.052C12.775 13.422 10.522 15 8 15C5.478 15 3.225 13.422 2.362 11.052C1.499 8.682 2.211 6.025 4.143 4.404ZM7 1H9V8H7Z" fill="currentColor"/>
</svg>
`;
/**
 * Three openings are cut: the sheet going in, the casing and the sheet coming out. The casing's
 * opening bends around the lower sheet, following its rounded top at y 13, so that the sheet keeps
 * its own 2-unit border against the casing.
 */
export const printerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M8 4V7H16V4ZM18 2V7H21C21.552 7 22 7.448 22 8V17C22 17.552 21.552 18 21 18H18V21C18 21.552 17.552 22 17 22H7C6.448 22 6 21.552 6 21V18H3C2.448 18 2 17.552 2 17V8C2 7.448 2.448 7 3 7H6V2ZM20 9H4V16H6V14C6 13.448 6.448 13 7 13H17C17.552 13 18 13.448 18 14V16H20ZM16 15H8V20H16Z" fill="currentColor"/>
</svg>
`;
/**
 * The casing's opening is down to one-unit strips beside the lower sheet, from x 3 to 4 and 12 to
 * 13. Widening the sheet without moving the casing would close them.
 */
export const printerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6 3V5H10V3ZM12 1V5H14C14.552 5 15 5.448 15 6V11C15 11.552 14.552 12 14 12H12V14C12 14.552 11.552 15 11 15H5C4.448 15 4 14.552 4 14V12H2C1.448 12 1 11.552 1 11V6C1 5.448 1.448 5 2 5H4V1ZM13 7H3V10H4C4 9.448 4.448 9 5 9H11C11.552 9 12 9.448 12 10H13ZM10 11H6V13H10Z" fill="currentColor"/>
</svg>
`;
/**
 * The rear bubble isn't a full one: its outline begins at y 13 on the left and x 17 at the top,
 * one unit clear of the front bubble, which ends at 12 and 16. That gap makes the first bubble
 * read as lying in front.
 */
export const questionAnswerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H15C15.552 2 16 2.448 16 3V11C16 11.552 15.552 12 15 12H9.2L5 15V12H3C2.448 12 2 11.552 2 11ZM14 4H4V10H7V11.114L8.559 10H14ZM21 10C21.552 10 22 10.448 22 11V18C22 18.552 21.552 19 21 19H19V22L14.8 19H11C10.448 19 10 18.552 10 18V13H12V17H15.441L17 18.114V17H20V12H17V10Z" fill="currentColor"/>
</svg>
`;
/**
 * The front bubble ends at x 11 and y 8, and the rear outline starts at 12 and 9, so the one-unit
 * gap survives at this size. The tails point opposite ways, with tips at 3,10 and 13,15.
 */
export const questionAnswerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H10C10.552 1 11 1.448 11 2V7C11 7.552 10.552 8 10 8H5.8L3 10V8H2C1.448 8 1 7.552 1 7ZM9 3H3V6H5V6.114L5.159 6H9ZM14 6C14.552 6 15 6.448 15 7V12C15 12.552 14.552 13 14 13H13V15L10.2 13H7C6.448 13 6 12.552 6 12V9H8V11H10.841L11 11.114V11H13V8H12V6Z" fill="currentColor"/>
</svg>
`;
/**
 * Ring and question mark come out of nesting: the disc of radius 10 counts 1, the hole of radius 8
 * counts 2, and the mark inside counts 3, so it is painted. The stem starts at 10.5 and the dot at
 * 15, after the stem's end at 13.5.
 */
export const questionM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 17.523 17.523 22 12 22C6.477 22 2 17.523 2 12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12ZM12 20C16.418 20 20 16.418 20 12C20 7.582 16.418 4 12 4C7.582 4 4 7.582 4 12C4 16.418 7.582 20 12 20ZM13 12.328V13.5H11V10.5H12C12.552 10.5 13 10.052 13 9.5C13 8.948 12.552 8.5 12 8.5C11.448 8.5 11 8.948 11 9.5H9C9 7.974 10.145 6.692 11.661 6.519C13.177 6.347 14.581 7.339 14.923 8.826C15.266 10.313 14.438 11.82 13 12.328ZM11 15H13V17H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The mark is shrunk less than the grid: its stem is 8.762 minus 7.238, or 1.524 wide, which is
 * 0.762 of the larger one's 2 units, where 16 over 24 would give 0.667. The ring keeps its 2
 * units, from radius 7 to 5.
 */
export const questionS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15 8C15 11.866 11.866 15 8 15C4.134 15 1 11.866 1 8C1 4.134 4.134 1 8 1C11.866 1 15 4.134 15 8ZM8 13C10.761 13 13 10.761 13 8C13 5.239 10.761 3 8 3C5.239 3 3 5.239 3 8C3 10.761 5.239 13 8 13ZM8.762 8.441V9.333H7.238V7.048H8C8.421 7.048 8.762 6.707 8.762 6.286C8.762 5.865 8.421 5.524 8 5.524C7.579 5.524 7.238 5.865 7.238 6.286H5.714C5.714 5.123 6.587 4.146 7.742 4.015C8.897 3.883 9.966 4.64 10.227 5.772C10.488 6.905 9.858 8.053 8.762 8.441ZM7.238 10.476H8.762V12H7.238Z" fill="currentColor"/>
</svg>
`;
/**
 * The disk's opening wraps around the lower plate, which stays painted except for its own window
 * from 9 to 15. The bar at the top lies inside the opening and is painted as a third layer. The
 * cut corner keeps a 2-unit border, as both its edges slope at 45 degrees.
 */
export const saveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4C3 3.448 3.448 3 4 3H16L21 8V20C21 20.552 20.552 21 20 21H4C3.448 21 3 20.552 3 20ZM15.172 5H5V19H7V13H17V19H19V8.828ZM9 19H15V15H9ZM7 7H14V9H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The opening narrows to one unit on either side of the plate, 3 to 4 and 12 to 13. At the cut
 * corner, x minus y is 10 on the outer edge and 7.172 on the inner; 2.828 over 1.414 makes the
 * border 2 units.
 */
export const saveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 2C1 1.448 1.448 1 2 1H11L15 5V14C15 14.552 14.552 15 14 15H2C1.448 15 1 14.552 1 14ZM10.172 3H3V13H4V8H12V13H13V5.828ZM6 13H10V10H6ZM5 4H9V6H5Z" fill="currentColor"/>
</svg>
`;
/**
 * Lens rim and handle share one outline, and the second contour clears the glass. Around 11,11 the
 * radii are 9 and 7. zoomInM and zoomOutM repeat both contours, so a change here belongs in those
 * two as well.
 */
export const searchM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M18.032 16.617L22.207 20.793L20.793 22.207L16.617 18.032C12.886 21.013 7.476 20.56 4.292 17C1.108 13.44 1.259 8.013 4.636 4.636C8.013 1.259 13.44 1.108 17 4.292C20.56 7.476 21.013 12.886 18.032 16.617ZM11 18C14.866 18 18 14.866 18 11C18 7.134 14.866 4 11 4C7.134 4 4 7.134 4 11C4 14.866 7.134 18 11 18Z" fill="currentColor"/>
</svg>
`;
/**
 * Around 7,7 the rim has radii 6 and 4. The handle leaves it at 11.89,10.476, which is 4.89 and
 * 3.476 from the centre, a distance of 6, so the joint shows no step. Both small zoom icons carry
 * the same contours.
 */
export const searchS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.89 10.476L14.907 13.493L13.493 14.907L10.476 11.89C7.934 13.698 4.431 13.255 2.417 10.873C0.404 8.491 0.552 4.963 2.757 2.757C4.963 0.552 8.491 0.404 10.873 2.417C13.255 4.431 13.698 7.934 11.89 10.476ZM7 11C9.209 11 11 9.209 11 7C11 4.791 9.209 3 7 3C4.791 3 3 4.791 3 7C3 9.209 4.791 11 7 11Z" fill="currentColor"/>
</svg>
`;
/**
 * The opening inside the plane is notched by the bar from y 11 to 13, which stays attached to the
 * tail on the left and ends at x 14.5. It is part of the border's fill, not a shape laid on top.
 */
export const sendM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2.5L22.5 12L2 21.5L5.5 12ZM17.743 12L5.55 6.349L7.263 11H14.5V13H7.263L5.55 17.651Z" fill="currentColor"/>
</svg>
`;
/**
 * This plane is solid, and its centre line is a clear slot between y 7 and 9 that enters from the
 * left and ends at x 9. The slot is a notch in the one outline, so no fill rule is needed to cut
 * it.
 */
export const sendS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 1.5L15 8L1 14.5L2.692 9H9V7H2.692Z" fill="currentColor"/>
</svg>
`;
/**
 * All three discs and both links form one outline, so there are no overlaps to manage. The discs
 * have radius 3.5 around 6,12, 18,5 and 18,19. A link's edges run 1.008 and 1.728 apart, which
 * makes it 2 units thick.
 */
export const shareM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8.393 9.446L14.599 5.826C14.189 4.138 15.08 2.404 16.691 1.754C18.303 1.104 20.148 1.735 21.023 3.236C21.899 4.738 21.54 6.654 20.182 7.737C18.823 8.82 16.875 8.742 15.607 7.554L9.401 11.174C9.533 11.717 9.533 12.283 9.401 12.826L15.607 16.446C16.875 15.258 18.823 15.18 20.182 16.263C21.54 17.346 21.899 19.262 21.023 20.764C20.148 22.265 18.303 22.896 16.691 22.246C15.08 21.596 14.189 19.862 14.599 18.174L8.393 14.554C7.004 15.855 4.83 15.808 3.499 14.448C2.167 13.088 2.167 10.912 3.499 9.552C4.83 8.192 7.004 8.145 8.393 9.446Z" fill="currentColor"/>
</svg>
`;
/**
 * Discs of radius 2.5 sit at 4,8, 12,3.5 and 12,12.5. Moving a disc means working out anew where
 * the links meet its rim: 5.507,6.005 is 1.507 and 1.995 from 4,8, exactly 2.5 away.
 */
export const shareS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5.507 6.005L9.513 3.752C9.393 2.574 10.117 1.474 11.245 1.117C12.374 0.759 13.599 1.243 14.179 2.274C14.759 3.306 14.536 4.604 13.645 5.383C12.754 6.162 11.438 6.208 10.493 5.495L6.487 7.748C6.504 7.916 6.504 8.084 6.487 8.252L10.493 10.505C11.438 9.792 12.754 9.838 13.645 10.617C14.536 11.396 14.759 12.694 14.179 13.726C13.599 14.757 12.374 15.241 11.245 14.883C10.117 14.526 9.393 13.426 9.513 12.248L5.507 9.995C4.476 10.773 3.023 10.639 2.153 9.684C1.282 8.73 1.282 7.27 2.153 6.316C3.023 5.361 4.476 5.227 5.507 6.005Z" fill="currentColor"/>
</svg>
`;
/**
 * The middle bar stops at x 12 and leaves the space from 17 to 22 for the triangle, whose tip at x
 * 17 points left. It is as tall as it is in the unfold icon, from y 8 to 16.
 */
export const sidebarFoldM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3H22V5H2ZM2 11H12V13H2ZM2 19H22V21H2ZM17 12L22 8V16Z" fill="currentColor"/>
</svg>
`;
/**
 * The triangle takes x 11 to 15 and y 5 to 11 with its tip on the left, 3 units beyond the
 * shortened middle bar. Its middle line is y 8, the same as the bar's.
 */
export const sidebarFoldS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H15V4H1ZM1 7H8V9H1ZM1 12H15V14H1ZM11 8L15 5V11Z" fill="currentColor"/>
</svg>
`;
/**
 * The bars are those of sidebarFoldM, and the triangle is mirrored within the same box, 17 to 22,
 * so its tip now lies at x 22. Only the arrow flips when one icon replaces the other.
 */
export const sidebarUnfoldM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3H22V5H2ZM2 11H12V13H2ZM2 19H22V21H2ZM22 12L17 16V8Z" fill="currentColor"/>
</svg>
`;
/**
 * It mirrors sidebarFoldS in the same way: the tip moves from x 11 to 15, and the flat side from
 * 15 to 11. The three bars have to stay equal in both, or the lines jump on a toggle.
 */
export const sidebarUnfoldS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H15V4H1ZM1 7H8V9H1ZM1 12H15V14H1ZM15 8L11 11V5Z" fill="currentColor"/>
</svg>
`;
/**
 * Filed under 'subtract-m' in the object below, whatever the constant is called. The bar is the
 * level arm of addM, 5 to 19 by 11 to 13, so a plus and a minus side by side sit at the same
 * height.
 */
export const Subtract = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 11H19V13H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The eye is two separate arcs with a clear band between them for the slash, the third shape. The
 * arcs are half-turn images around 12,12: 9.734,6.199 answers 14.266,17.801. The corners at 1.046
 * and 22.954 match visibilityOnM, so the eye keeps its width on a toggle.
 */
export const visibilityOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1.046 12C1.997 10.511 3.242 9.232 4.705 8.24L6.149 9.685C5.153 10.311 4.263 11.092 3.515 12C5.706 14.656 9.015 16.133 12.455 15.991L14.266 17.801C9.091 18.717 3.875 16.428 1.046 12ZM9.734 6.199C14.909 5.283 20.125 7.572 22.954 12C22.003 13.489 20.758 14.768 19.295 15.76L17.851 14.315C18.847 13.689 19.737 12.908 20.485 12C18.294 9.344 14.985 7.867 11.545 8.009ZM2.293 3.707L3.707 2.293L21.707 20.293L20.293 21.707Z" fill="currentColor"/>
</svg>
`;
/**
 * The arcs mirror each other around 8,8, with 7.548,4.012 answering 8.452,11.988. The slash is 2
 * units thick, from 1.293,2.707 down to 14.707,13.293, and is a shape of its own, so the arcs can
 * change without it.
 */
export const visibilityOffS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M0.789 8C1.252 7.259 1.826 6.593 2.491 6.027L3.911 7.447C3.699 7.618 3.498 7.803 3.31 8C4.106 8.83 5.108 9.434 6.214 9.75L8.452 11.988C5.362 12.153 2.427 10.625 0.789 8ZM7.548 4.012C10.638 3.847 13.573 5.375 15.211 8C14.748 8.741 14.174 9.407 13.509 9.973L12.089 8.553C12.301 8.382 12.502 8.197 12.69 8C11.894 7.17 10.892 6.566 9.786 6.25ZM1.293 2.707L2.707 1.293L14.707 13.293L13.293 14.707Z" fill="currentColor"/>
</svg>
`;
/**
 * Four contours nest here, and even-odd paints every other one: the rim counts 1, the white of the
 * eye 2 and is clear, the iris of radius 3 counts 3, and the pupil of radius 1.3 counts 4 and is
 * clear again. Adding or dropping one would flip everything inside it.
 */
export const visibilityOnM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1.046 12C3.434 8.262 7.564 6 12 6C16.436 6 20.566 8.262 22.954 12C20.566 15.738 16.436 18 12 18C7.564 18 3.434 15.738 1.046 12ZM3.515 12C5.604 14.533 8.716 16 12 16C15.284 16 18.396 14.533 20.485 12C18.396 9.467 15.284 8 12 8C8.716 8 5.604 9.467 3.515 12ZM15 12C15 13.657 13.657 15 12 15C10.343 15 9 13.657 9 12C9 10.343 10.343 9 12 9C13.657 9 15 10.343 15 12ZM12 13.3C12.718 13.3 13.3 12.718 13.3 12C13.3 11.282 12.718 10.7 12 10.7C11.282 10.7 10.7 11.282 10.7 12C10.7 12.718 11.282 13.3 12 13.3Z" fill="currentColor"/>
</svg>
`;
/**
 * The iris of radius 2 is solid, with three contours instead of the four in the 24 drawing. Its
 * key is 'visibility-s', without the "on" of 'visibility-on-m', so swapping the size letter in a
 * key doesn't lead from one to the other.
 */
export const visibilityS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M0.789 8C2.342 5.512 5.067 4 8 4C10.933 4 13.658 5.512 15.211 8C13.658 10.488 10.933 12 8 12C5.067 12 2.342 10.488 0.789 8ZM3.31 8C4.535 9.278 6.229 10 8 10C9.771 10 11.465 9.278 12.69 8C11.465 6.722 9.771 6 8 6C6.229 6 4.535 6.722 3.31 8ZM10 8C10 9.105 9.105 10 8 10C6.895 10 6 9.105 6 8C6 6.895 6.895 6 8 6C9.105 6 10 6.895 10 8Z" fill="currentColor"/>
</svg>
`;
/**
 * The plus lies in the clear glass of the lens from searchM and is painted as the third layer. It
 * spans 7 to 15 both ways around 11,11, the lens centre, which leaves 3 units to the glass edge at
 * radius 7.
 */
export const zoomInM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M18.032 16.617L22.207 20.793L20.793 22.207L16.617 18.032C12.886 21.013 7.476 20.56 4.292 17C1.108 13.44 1.259 8.013 4.636 4.636C8.013 1.259 13.44 1.108 17 4.292C20.56 7.476 21.013 12.886 18.032 16.617ZM11 18C14.866 18 18 14.866 18 11C18 7.134 14.866 4 11 4C7.134 4 4 7.134 4 11C4 14.866 7.134 18 11 18ZM7 10H10V7H12V10H15V12H12V15H10V12H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The plus reaches 2.5 units from the lens centre 7,7, from 4.5 to 9.5, inside glass of radius 4.
 * Going past that radius would put its tips over the rim, where a second layer turns the rim
 * clear.
 */
export const zoomInS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.89 10.476L14.907 13.493L13.493 14.907L10.476 11.89C7.934 13.698 4.431 13.255 2.417 10.873C0.404 8.491 0.552 4.963 2.757 2.757C4.963 0.552 8.491 0.404 10.873 2.417C13.255 4.431 13.698 7.934 11.89 10.476ZM7 11C9.209 11 11 9.209 11 7C11 4.791 9.209 3 7 3C4.791 3 3 4.791 3 7C3 9.209 4.791 11 7 11ZM4.5 6H6V4.5H8V6H9.5V8H8V9.5H6V8H4.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The minus is the level arm of the plus in zoomInM, 7 to 15 by 10 to 12, in the same lens. The
 * pair therefore differs by the upright arm alone.
 */
export const zoomOutM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M18.032 16.617L22.207 20.793L20.793 22.207L16.617 18.032C12.886 21.013 7.476 20.56 4.292 17C1.108 13.44 1.259 8.013 4.636 4.636C8.013 1.259 13.44 1.108 17 4.292C20.56 7.476 21.013 12.886 18.032 16.617ZM11 18C14.866 18 18 14.866 18 11C18 7.134 14.866 4 11 4C7.134 4 4 7.134 4 11C4 14.866 7.134 18 11 18ZM7 10H15V12H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The minus runs from 4.5 to 9.5 and 6 to 8, the level arm of zoomInS, centred on the glass. Lens
 * and handle equal those of searchS, so all three small icons change together.
 */
export const zoomOutS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11.89 10.476L14.907 13.493L13.493 14.907L10.476 11.89C7.934 13.698 4.431 13.255 2.417 10.873C0.404 8.491 0.552 4.963 2.757 2.757C4.963 0.552 8.491 0.404 10.873 2.417C13.255 4.431 13.698 7.934 11.89 10.476ZM7 11C9.209 11 11 9.209 11 7C11 4.791 9.209 3 7 3C4.791 3 3 4.791 3 7C3 9.209 4.791 11 7 11ZM4.5 6H9.5V8H4.5Z" fill="currentColor"/>
</svg>
`;

/**
 * These keys, not the constants' names, are what iconsMap is asked for, so changing one makes
 * lookups of the old key yield undefined. The letter at the end of a key tells the grid: m for 24,
 * s for 16. The map spreads this group second, and on a repeated key the later spread wins: a
 * 'cast-m' in navigation would lose to the one here, while one in media would replace it. Neither
 * case raises an error, so keys must stay unique across groups.
 */
export const actions = {
  'add-m': addM,
  'add-s': addS,
  'attachment-m': attachmentM,
  'attachment-s': attachmentS,
  'cart-add-m': cartAddM,
  'cart-add-s': cartAddS,
  'cart-m': cartM,
  'cart-s': cartS,
  'cast-m': castM,
  'cast-s': castS,
  'check-m': Checkmark,
  'check-s': checkS,
  'close-circle-s': closeCircleS,
  'close-m': closeM,
  'close-s': closeS,
  'copy-m': copyM,
  'copy-s': copyS,
  'delete-m': deleteM,
  'delete-s': deleteS,
  'double-check-m': doubleCheckM,
  'double-check-s': doubleCheckS,
  'drag-m': dragM,
  'drag-s': dragS,
  'edit-m': editM,
  'edit-s': editS,
  'feedback-m': feedbackM,
  'feedback-s': feedbackS,
  'filter-ai-m': filterAiM,
  'filter-ai-s': filterAiS,
  'filter-off-m': filterOffM,
  'filter-off-s': filterOffS,
  'focus-m': focusM,
  'focus-s': focusS,
  'forbidden-m': forbiddenM,
  'forbidden-s': forbiddenS,
  'indeterminate-s': indeterminateS,
  'link-m': linkM,
  'link-s': linkS,
  'link-unlink-m': linkUnlinkM,
  'link-unlink-s': linkUnlinkS,
  'list-settings-m': listSettingsM,
  'list-settings-s': listSettingsS,
  'mail-m': mailM,
  'mail-s': mailS,
  'mail-support-m': mailSupportM,
  'mail-support-s': mailSupportS,
  'menu-m': menuM,
  'menu-s': menuS,
  'message-m': messageM,
  'message-s': messageS,
  'more-ios-m': moreIosM,
  'more-ios-s': moreIosS,
  'more-m': moreM,
  'more-s': moreS,
  'panel-collapse-m': panelCollapseM,
  'panel-collapse-s': panelCollapseS,
  'panel-open-m': panelOpenM,
  'panel-open-s': panelOpenS,
  'power-m': powerM,
  'power-s': powerS,
  'printer-m': printerM,
  'printer-s': printerS,
  'question-answer-m': questionAnswerM,
  'question-answer-s': questionAnswerS,
  'question-m': questionM,
  'question-s': questionS,
  'save-m': saveM,
  'save-s': saveS,
  'search-m': searchM,
  'search-s': searchS,
  'send-m': sendM,
  'send-s': sendS,
  'share-m': shareM,
  'share-s': shareS,
  'sidebar-fold-m': sidebarFoldM,
  'sidebar-fold-s': sidebarFoldS,
  'sidebar-unfold-m': sidebarUnfoldM,
  'sidebar-unfold-s': sidebarUnfoldS,
  'subtract-m': Subtract,
  'visibility-off-m': visibilityOffM,
  'visibility-off-s': visibilityOffS,
  'visibility-on-m': visibilityOnM,
  'visibility-s': visibilityS,
  'zoom-in-m': zoomInM,
  'zoom-in-s': zoomInS,
  'zoom-out-m': zoomOutM,
  'zoom-out-s': zoomOutS,
};
