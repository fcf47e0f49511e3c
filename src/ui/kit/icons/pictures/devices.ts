// Written by `npm run icons` from ../drawings/devices.ts; changes belong there.
export const batteryChargeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 7C1 6.448 1.448 6 2 6H9.194L8.444 8H3V16H5.444L4.694 18H2C1.448 18 1 17.552 1 17ZM18.806 6H20C20.552 6 21 6.448 21 7V10H23V14H21V17C21 17.552 20.552 18 20 18H14.306L15.056 16H19V8H18.056ZM12.455 4L11.727 10.545H16.091L9.545 20L10.273 13.455H5.909Z" fill="currentColor"/>
</svg>
`;
/**
 * The even-odd rule counts how many outlines enclose a point and paints odd counts. The shell is
 * one deep and painted, the cavity from 3,8 to 19,16 is two deep and blank, and the charge from
 * 4,9 to 18,15 is three deep and painted again. Keep the charge inside the cavity, here with a
 * 1-unit margin, or the blank gap around it disappears. The root sets fill to none, so the colour
 * comes from currentColor on the path, which follows the CSS text colour where the markup is
 * inlined.
 */
export const batteryFullM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 7C1 6.448 1.448 6 2 6H20C20.552 6 21 6.448 21 7V10H23V14H21V17C21 17.552 20.552 18 20 18H2C1.448 18 1 17.552 1 17ZM19 8H3V16H19ZM4 9H18V15H4Z" fill="currentColor"/>
</svg>
`;
/**
 * Drawn afresh on a 16-unit grid, not scaled from the 24-unit one. The shell wall stays 2 units
 * thick and the margin round the charge stays 1 unit, where scaling by 16/24 would thin the wall
 * to about 1.33.
 */
export const batteryFullS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 5C1 4.448 1.448 4 2 4H12C12.552 4 13 4.448 13 5V6H15V10H13V11C13 11.552 12.552 12 12 12H2C1.448 12 1 11.552 1 11ZM11 6H3V10H11ZM4 7H10V9H4Z" fill="currentColor"/>
</svg>
`;
/**
 * Differs from batteryFullM only in the last outline, where the charge ends at x=7 instead of
 * x=18. That leaves 3 of 14 units, about a fifth of the full bar.
 */
export const batteryLowM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 7C1 6.448 1.448 6 2 6H20C20.552 6 21 6.448 21 7V10H23V14H21V17C21 17.552 20.552 18 20 18H2C1.448 18 1 17.552 1 17ZM19 8H3V16H19ZM4 9H7V15H4Z" fill="currentColor"/>
</svg>
`;
/**
 * The slash is a band 2 units wide running along the line y=x. The shell is cut into two pieces
 * whose cut ends lie on y=x+3.536 and y=x-3.536, for example 4.464,8 and 11.536,8. This leaves 1.5
 * clear units on each side of the slash, and the gap is truly transparent, so it works on any
 * background. No outline lies inside another, so the path needs no fill rule.
 */
export const batteryOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 7C1 6.448 1.448 6 2 6H2.464L4.464 8H3V16H12.464L14.464 18H2C1.448 18 1 17.552 1 17ZM9.536 6H20C20.552 6 21 6.448 21 7V10H23V14H21V17C21 17.133 20.974 17.264 20.922 17.387L19 15.464V8H11.536ZM2.293 3.707L3.707 2.293L21.707 20.293L20.293 21.707Z" fill="currentColor"/>
</svg>
`;
/**
 * The bar and its arms are one outline, and further outlines inside it cut the blanks. The upper
 * one, with corners at 13,5.614, 13,9.417 and 14.95,7.564, opens the space between the bar and the
 * right-hand corner.
 */
export const bluetoothM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M10.291 11.993L6.312 8.226L7.688 6.774L11 9.91V0.786L16.4 6.186L16.411 6.175L16.827 6.613L17.107 6.893L17.1 6.9L17.789 7.625L13.197 11.99L17.834 16.38L11 23.214V14.078L7.689 17.225L6.311 15.775ZM11.745 13.37L13 14.558V18.386L14.966 16.42L13 14.558V12.177ZM13 5.614V9.417L14.95 7.564ZM11 9.91V11.318L11.742 10.613Z" fill="currentColor"/>
</svg>
`;
/**
 * The glyph is bluetoothM moved 4 units left, so the bar starts at x=7 instead of 11, which makes
 * room for the signal. The two bands are quarter arcs centred on 14.5,12 with radii 3 to 5 and 6.5
 * to 8.5, so the outer one ends at x=23, inside the box. The glyph outline starts at another point
 * than in the low and medium variants but traces the same closed shape, so a plain text comparison
 * shows differences that are not visible.
 */
export const bluetoothSignalHighM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2.312 8.226L3.688 6.774L7 9.91V0.786L12.4 6.186L12.411 6.175L12.827 6.613L13.107 6.893L13.1 6.9L13.789 7.625L9.197 11.99L13.834 16.38L7 23.214V14.078L3.689 17.225L2.311 15.775L6.291 11.993ZM7.745 13.37L9 14.558V18.386L10.966 16.42L9 14.558V12.177ZM9 9.417L10.95 7.564L9 5.614ZM7 9.91V11.318L7.742 10.613ZM15 14V10C16.105 10 17 10.895 17 12C17 13.105 16.105 14 15 14ZM18.036 15.536L16.621 14.121C17.793 12.95 17.793 11.05 16.621 9.879L18.036 8.464C19.988 10.417 19.988 13.583 18.036 15.536ZM19.096 7.404L20.51 5.99C23.83 9.309 23.83 14.691 20.51 18.01L19.096 16.596C21.635 14.058 21.635 9.942 19.096 7.404Z" fill="currentColor"/>
</svg>
`;
/**
 * Keeps just the half disc of radius 2 at 15,12 as the signal mark. The glyph stays in the shifted
 * position, so swapping between signal levels does not make it jump.
 */
export const bluetoothSignalLowM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6.291 11.993L2.312 8.226L3.688 6.774L7 9.91V0.786L12.4 6.186L12.411 6.175L12.827 6.613L13.107 6.893L13.1 6.9L13.789 7.625L9.197 11.99L13.834 16.38L7 23.214V14.078L3.689 17.225L2.311 15.775ZM7.745 13.37L9 14.558V18.386L10.966 16.42L9 14.558V12.177ZM9 5.614V9.417L10.95 7.564ZM7 9.91V11.318L7.742 10.613ZM15 14V10C16.105 10 17 10.895 17 12C17 13.105 16.105 14 15 14Z" fill="currentColor"/>
</svg>
`;
/**
 * The low variant plus the inner band. The half disc ends at x=17 and the band begins at x=17.5 on
 * the centre line, so they stay apart by half a unit there.
 */
export const bluetoothSignalMediumM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6.291 11.993L2.312 8.226L3.688 6.774L7 9.91V0.786L12.4 6.186L12.411 6.175L12.827 6.613L13.107 6.893L13.1 6.9L13.789 7.625L9.197 11.99L13.834 16.38L7 23.214V14.078L3.689 17.225L2.311 15.775ZM7.745 13.37L9 14.558V18.386L10.966 16.42L9 14.558V12.177ZM9 5.614V9.417L10.95 7.564ZM7 9.91V11.318L7.742 10.613ZM15 14V10C16.105 10 17 10.895 17 12C17 13.105 16.105 14 15 14ZM18.036 15.536L16.621 14.121C17.793 12.95 17.793 11.05 16.621 9.879L18.036 8.464C19.988 10.417 19.988 13.583 18.036 15.536Z" fill="currentColor"/>
</svg>
`;
/**
 * The signal marks give way to a cross centred on 18.5,12, with bars 2 units thick and 8 long.
 * Unlike the icons with a diagonal slash, nothing is cut out of the glyph, because the cross
 * stands beside it and starts at x=14.964, clear of the glyph's right edge at 13.834.
 */
export const bluetoothSignalOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6.291 11.993L2.312 8.226L3.688 6.774L7 9.91V0.786L12.4 6.186L12.411 6.175L12.827 6.613L13.107 6.893L13.1 6.9L13.789 7.625L9.197 11.99L13.834 16.38L7 23.214V14.078L3.689 17.225L2.311 15.775ZM7.745 13.37L9 14.558V18.386L10.966 16.42L9 14.558V12.177ZM9 5.614V9.417L10.95 7.564ZM7 9.91V11.318L7.742 10.613ZM16.379 8.464L18.5 10.586L20.621 8.464L22.036 9.879L19.914 12L22.036 14.121L20.621 15.536L18.5 13.414L16.379 15.536L14.964 14.121L17.086 12L14.964 9.879Z" fill="currentColor"/>
</svg>
`;
/**
 * A solid body with ten holes: the display and a grid of nine keys. The keys are 2 by 2 units,
 * with columns starting at x=7, 11 and 15 and rows at y=11, 14.5 and 18, so the pitch is 4 across
 * but 3.5 down.
 */
export const calculatorActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM17 5H7V8H17ZM9 11H7V13H9ZM13 11H11V13H13ZM17 11H15V13H17ZM9 14.5H7V16.5H9ZM13 14.5H11V16.5H13ZM17 14.5H15V16.5H17ZM9 18H7V20H9ZM13 18H11V20H13ZM17 18H15V20H17Z" fill="currentColor"/>
</svg>
`;
/**
 * Here the display and keys are painted inside a hollow body. The bottom keys reach y=20, where
 * the frame begins, so they have no outlines of their own: the cavity outline steps up to y=18
 * around each of them and leaves them joined to the frame. Moving that row means changing the
 * cavity, while the two upper rows are separate squares.
 */
export const calculatorM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H19C19.552 2 20 2.448 20 3V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM18 4H6V20H7V18H9V20H11V18H13V20H15V18H17V20H18ZM7 5H17V8H7ZM7 11H9V13H7ZM11 11H13V13H11ZM15 11H17V13H15ZM7 14.5H9V16.5H7ZM11 14.5H13V16.5H11ZM15 14.5H17V16.5H15Z" fill="currentColor"/>
</svg>
`;
/**
 * Two circles share the centre 12,13. The one of radius 4.5 cuts a hole in the body and the one of
 * radius 2.5 paints a disc back inside it, which leaves a blank ring 2 units wide.
 */
export const cameraActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 7C2 6.448 2.448 6 3 6H7L9 3H15L17 6H21C21.552 6 22 6.448 22 7V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM12 17.5C14.485 17.5 16.5 15.485 16.5 13C16.5 10.515 14.485 8.5 12 8.5C9.515 8.5 7.5 10.515 7.5 13C7.5 15.485 9.515 17.5 12 17.5ZM14.5 13C14.5 14.381 13.381 15.5 12 15.5C10.619 15.5 9.5 14.381 9.5 13C9.5 11.619 10.619 10.5 12 10.5C13.381 10.5 14.5 11.619 14.5 13Z" fill="currentColor"/>
</svg>
`;
/**
 * Four outlines are nested: body, cavity, lens and lens opening. Paint alternates with depth, so
 * the centre at 12,13 is four deep and blank, while a point 3.5 units from it is three deep and
 * painted. Adding or dropping one level would invert whatever lies inside it.
 */
export const cameraM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 7C2 6.448 2.448 6 3 6H7L9 3H15L17 6H21C21.552 6 22 6.448 22 7V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM8.07 8H4V19H20V8H15.93L13.93 5H10.07ZM16.5 13C16.5 15.485 14.485 17.5 12 17.5C9.515 17.5 7.5 15.485 7.5 13C7.5 10.515 9.515 8.5 12 8.5C14.485 8.5 16.5 10.515 16.5 13ZM12 15.5C13.381 15.5 14.5 14.381 14.5 13C14.5 11.619 13.381 10.5 12 10.5C10.619 10.5 9.5 11.619 9.5 13C9.5 14.381 10.619 15.5 12 15.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The lens is a single hole of radius 2 at 8,9. The small grid has no inner disc, unlike
 * cameraActiveM.
 */
export const cameraActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 5C1 4.448 1.448 4 2 4H4.5L6 2H10L11.5 4H14C14.552 4 15 4.448 15 5V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13ZM8 11C9.105 11 10 10.105 10 9C10 7.895 9.105 7 8 7C6.895 7 6 7.895 6 9C6 10.105 6.895 11 8 11Z" fill="currentColor"/>
</svg>
`;
/**
 * The same lens circle as in cameraActiveS, but it now lies inside a cavity, so it is three deep
 * and painted as a solid disc. It is also traced in the opposite direction, which keeps the
 * picture the same under the nonzero fill rule.
 */
export const cameraS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 5C1 4.448 1.448 4 2 4H4.5L6 2H10L11.5 4H14C14.552 4 15 4.448 15 5V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13ZM5.5 6H3V12H13V6H10.5L9 4H7ZM10 9C10 10.105 9.105 11 8 11C6.895 11 6 10.105 6 9C6 7.895 6.895 7 8 7C9.105 7 10 7.895 10 9Z" fill="currentColor"/>
</svg>
`;
/**
 * One outline without holes, so the default fill rule is enough. Its edge is built from three
 * circles: radius 6 at 7,14, radius 7 at 12,10 and radius 5 at 18,15.
 */
export const cloudActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 20C4.035 20 1.514 17.834 1.068 14.902C0.622 11.97 2.385 9.152 5.217 8.271C6.093 4.833 9.404 2.594 12.921 3.061C16.439 3.528 19.05 6.553 18.999 10.101C21.514 10.614 23.233 12.948 22.975 15.502C22.717 18.056 20.567 20 18 20Z" fill="currentColor"/>
</svg>
`;
/**
 * The outer edge matches cloudActiveM. The inner edge uses the same three centres with radii 4, 5
 * and 3, each 2 units less, so the wall keeps its thickness round the lobes. Changing one lobe
 * means changing both of its radii.
 */
export const cloudM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M7 20C4.035 20 1.514 17.834 1.068 14.902C0.622 11.97 2.385 9.152 5.217 8.271C6.093 4.833 9.404 2.594 12.921 3.061C16.439 3.528 19.05 6.553 18.999 10.101C21.514 10.614 23.233 12.948 22.975 15.502C22.717 18.056 20.567 20 18 20ZM18 10H17C17 7.239 14.761 5 12 5C9.239 5 7 7.239 7 10C4.791 10 3 11.791 3 14C3 16.209 4.791 18 7 18H18C19.657 18 21 16.657 21 15C21 13.343 19.657 12 18 12Z" fill="currentColor"/>
</svg>
`;
/**
 * The wall of the cloud in two pieces, plus the same slash as batteryOffM. The cuts follow the
 * same offset lines: 6.496,10.032 and 14.464,18 lie on y=x+3.536, and 9.317,5.781 and
 * 20.372,16.837 on y=x-3.536. Both off icons therefore show a gap of 1.5 units beside the slash.
 */
export const cloudOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 20C4.106 20 1.624 17.934 1.1 15.088C0.575 12.242 2.156 9.427 4.859 8.395L6.496 10.032C4.402 10.298 2.875 12.145 3.008 14.252C3.141 16.359 4.889 18 7 18H14.464L16.464 20ZM18.999 10.101C20.736 10.455 22.156 11.703 22.73 13.38C23.305 15.057 22.948 16.913 21.793 18.258L20.372 16.837C21.073 15.932 21.198 14.707 20.693 13.679C20.189 12.651 19.145 12 18 12V10H17C17 8.175 16.006 6.495 14.407 5.617C12.807 4.739 10.856 4.802 9.317 5.781L7.878 4.342C10.021 2.781 12.863 2.564 15.219 3.784C17.574 5.003 19.037 7.449 18.999 10.101ZM2.293 3.707L3.707 2.293L21.707 20.293L20.293 21.707Z" fill="currentColor"/>
</svg>
`;
/**
 * The lobes are centred on 4.5,9.5, 8,7 and 11.7,9.7, with outer radii 3.5, 5 and 3.3 and inner
 * radii 1.5, 3 and 1.3. The wall is thus 2 units, as on the larger grid. The set holds no solid
 * cloud at this size.
 */
export const cloudS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4.5 13C2.853 13 1.43 11.852 1.08 10.243C0.73 8.635 1.549 6.999 3.047 6.316C3.398 3.777 5.612 1.914 8.174 2.003C10.736 2.092 12.815 4.104 12.989 6.662C14.433 7.275 15.246 8.82 14.934 10.357C14.621 11.895 13.269 13 11.7 13ZM5 7H4.5V8C3.672 8 3 8.672 3 9.5C3 10.328 3.672 11 4.5 11H11.7C12.418 11 13 10.418 13 9.7C13 8.982 12.418 8.4 11.7 8.4V7H11C11 5.343 9.657 4 8 4C6.343 4 5 5.343 5 7Z" fill="currentColor"/>
</svg>
`;
/**
 * Screen, neck and foot form one continuous outline. The neck runs from x=11 to 13, centred under
 * a screen that spans 2 to 22.
 */
export const computerActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V16C22 16.552 21.552 17 21 17H13V20H16V22H8V20H11V17H3C2.448 17 2 16.552 2 16Z" fill="currentColor"/>
</svg>
`;
/**
 * Adds a screen opening from 4,5 to 20,15 to the solid shape, which leaves a 2-unit frame on all
 * four sides. The stand stays solid in both variants.
 */
export const computerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V16C22 16.552 21.552 17 21 17H13V20H16V22H8V20H11V17H3C2.448 17 2 16.552 2 16ZM20 5H4V15H20Z" fill="currentColor"/>
</svg>
`;
/**
 * Neck and foot are each 2 units high, as on the larger grid, while the screen shrinks to 14 by 9
 * units.
 */
export const computerActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V10C15 10.552 14.552 11 14 11H9V13H11V15H5V13H7V11H2C1.448 11 1 10.552 1 10Z" fill="currentColor"/>
</svg>
`;
/**
 * The opening runs from 3,4 to 13,9. With 2-unit borders inside a 14 by 9 screen, only 10 by 5
 * units remain blank.
 */
export const computerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H14C14.552 2 15 2.448 15 3V10C15 10.552 14.552 11 14 11H9V13H11V15H5V13H7V11H2C1.448 11 1 10.552 1 10ZM13 4H3V9H13Z" fill="currentColor"/>
</svg>
`;
/**
 * Both buildings are one block, and a blank slit from x=11 to 13 separates them. The slit stops at
 * y=21, so a strip 1 unit high still joins them at the base. The windows are holes of 3 by 2
 * units.
 */
export const datacenterActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H12C12.552 2 13 2.448 13 3V8H21C21.552 8 22 8.448 22 9V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM13 21V9H11V21ZM9 6H6V8H9ZM9 10H6V12H9ZM9 14H6V16H9ZM9 18H6V20H9ZM18.5 12H15.5V14H18.5ZM18.5 16H15.5V18H18.5Z" fill="currentColor"/>
</svg>
`;
/**
 * The slit of the solid variant becomes the painted wall between two cavities, again from x=11 to
 * 13. The lowest left window touches the floor, so the cavity outline steps round it from 6,20 up
 * to 6,18 and across to 9,18, while the other windows are separate painted rectangles.
 */
export const datacenterM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3C2 2.448 2.448 2 3 2H12C12.552 2 13 2.448 13 3V8H21C21.552 8 22 8.448 22 9V21C22 21.552 21.552 22 21 22H3C2.448 22 2 21.552 2 21ZM13 10V20H20V10ZM11 20V4H4V20H6V18H9V20ZM6 6H9V8H6ZM6 10H9V12H6ZM6 14H9V16H6ZM15.5 12H18.5V14H15.5ZM15.5 16H18.5V18H15.5Z" fill="currentColor"/>
</svg>
`;
/**
 * Nested arches 1.5 units thick with gaps of 1.5, so their tops sit 3 units apart at y=1.5, 4.5
 * and 7.5, and the centre bar starts at 10.5. The legs end at different heights: the left leg of
 * the middle arch stops at y=15 and the right one at y=19. Each ridge is its own closed outline
 * and none overlap, so no fill rule is needed.
 */
export const fingerprintM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2.937 7.274C4.579 3.752 8.114 1.5 12 1.5C15.886 1.5 19.421 3.752 21.063 7.274L19.704 7.908C18.308 4.914 15.303 3 12 3C8.697 3 5.692 4.914 4.296 7.908ZM5.018 11C5.28 7.337 8.328 4.5 12 4.5C15.672 4.5 18.72 7.337 18.982 11H19V19H17.5V11.5C17.5 8.462 15.038 6 12 6C8.962 6 6.5 8.462 6.5 11.5V15H5V11ZM8.031 11C8.283 9 9.984 7.5 12 7.5C14.016 7.5 15.717 9 15.969 11H16V20.5H14.5V11.5C14.5 10.119 13.381 9 12 9C10.619 9 9.5 10.119 9.5 11.5V19H8V11ZM11.25 10.5H12.75V22.5H11.25Z" fill="currentColor"/>
</svg>
`;
/**
 * Band and cups are one outline. The band lies between circles of radius 10 and 8 around 12,12,
 * and the path runs along the outer edge, round the right cup and back along the inner edge.
 */
export const headphoneActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 13H6C6.552 13 7 13.448 7 14V20C7 20.552 6.552 21 6 21H3C2.448 21 2 20.552 2 20V12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12V20C22 20.552 21.552 21 21 21H18C17.448 21 17 20.552 17 20V14C17 13.448 17.448 13 18 13H20V12C20 7.582 16.418 4 12 4C7.582 4 4 7.582 4 12Z" fill="currentColor"/>
</svg>
`;
/**
 * Each cup is 5 units wide, so walls of 2 units leave a slot only 1 unit wide, from x=4 to 5 on
 * the left and 19 to 20 on the right. A thicker wall would close it.
 */
export const headphoneM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 13H6C6.552 13 7 13.448 7 14V20C7 20.552 6.552 21 6 21H3C2.448 21 2 20.552 2 20V12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12V20C22 20.552 21.552 21 21 21H18C17.448 21 17 20.552 17 20V14C17 13.448 17.448 13 18 13H20V12C20 7.582 16.418 4 12 4C7.582 4 4 7.582 4 12ZM4 15V19H5V15ZM20 15H19V19H20Z" fill="currentColor"/>
</svg>
`;
/**
 * The band uses radii 7 and 5 around 8,8, so it stays 2 units thick on the smaller grid.
 */
export const headphoneActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 8H5C5.552 8 6 8.448 6 9V13C6 13.552 5.552 14 5 14H2C1.448 14 1 13.552 1 13V8C1 4.134 4.134 1 8 1C11.866 1 15 4.134 15 8V13C15 13.552 14.552 14 14 14H11C10.448 14 10 13.552 10 13V9C10 8.448 10.448 8 11 8H13C13 5.239 10.761 3 8 3C5.239 3 3 5.239 3 8Z" fill="currentColor"/>
</svg>
`;
/**
 * The slots are 1 by 2 units, again what remains of a 5-unit cup after 2-unit walls on both sides.
 */
export const headphoneS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 8H5C5.552 8 6 8.448 6 9V13C6 13.552 5.552 14 5 14H2C1.448 14 1 13.552 1 13V8C1 4.134 4.134 1 8 1C11.866 1 15 4.134 15 8V13C15 13.552 14.552 14 14 14H11C10.448 14 10 13.552 10 13V9C10 8.448 10.448 8 11 8H13C13 5.239 10.761 3 8 3C5.239 3 3 5.239 3 8ZM3 10V12H4V10ZM13 10H12V12H13Z" fill="currentColor"/>
</svg>
`;
/**
 * The headphone outline with an arm added under the right cup. From 21,21 it curves to 19,23, runs
 * left to x=13 and returns along y=21 to the cup at 18,21. The arm is part of the same closed
 * outline, so it cannot be removed by dropping a subpath.
 */
export const headsetMicActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 13H6C6.552 13 7 13.448 7 14V20C7 20.552 6.552 21 6 21H3C2.448 21 2 20.552 2 20V12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12V20C22 20.552 21.552 21 21 21C21 22.105 20.105 23 19 23H13V21H18C17.448 21 17 20.552 17 20V14C17 13.448 17.448 13 18 13H20V12C20 7.582 16.418 4 12 4C7.582 4 4 7.582 4 12Z" fill="currentColor"/>
</svg>
`;
/**
 * Takes the outline of headsetMicActiveM and the two slots of headphoneM. The arm is only 2 units
 * thick and stays solid.
 */
export const headsetMicM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 13H6C6.552 13 7 13.448 7 14V20C7 20.552 6.552 21 6 21H3C2.448 21 2 20.552 2 20V12C2 6.477 6.477 2 12 2C17.523 2 22 6.477 22 12V20C22 20.552 21.552 21 21 21C21 22.105 20.105 23 19 23H13V21H18C17.448 21 17 20.552 17 20V14C17 13.448 17.448 13 18 13H20V12C20 7.582 16.418 4 12 4C7.582 4 4 7.582 4 12ZM4 15V19H5V15ZM20 15H19V19H20Z" fill="currentColor"/>
</svg>
`;
/**
 * The capsule and the holder are separate outlines. The holder lies between circles of radius 8
 * and 6 around 12,11, and its stem spans x=11 to 13. The value 18.937 is where the outer circle
 * meets the stem: 11 + sqrt(64 - 1). Changing the radius or the stem width means working it out
 * again, or a step appears at the joint.
 */
export const micActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 6C8 3.791 9.791 2 12 2C14.209 2 16 3.791 16 6V11C16 13.209 14.209 15 12 15C9.791 15 8 13.209 8 11ZM20 11C20 15.032 17 18.433 13 18.937V22H11V18.937C7 18.433 4 15.032 4 11H6C6 14.314 8.686 17 12 17C15.314 17 18 14.314 18 11Z" fill="currentColor"/>
</svg>
`;
/**
 * Only the capsule is hollowed, by an inner capsule from x=10 to 14 that leaves 2-unit walls. The
 * holder keeps the geometry of the solid variant.
 */
export const micM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M8 6C8 3.791 9.791 2 12 2C14.209 2 16 3.791 16 6V11C16 13.209 14.209 15 12 15C9.791 15 8 13.209 8 11ZM10 6V11C10 12.105 10.895 13 12 13C13.105 13 14 12.105 14 11V6C14 4.895 13.105 4 12 4C10.895 4 10 4.895 10 6ZM20 11C20 15.032 17 18.433 13 18.937V22H11V18.937C7 18.433 4 15.032 4 11H6C6 14.314 8.686 17 12 17C15.314 17 18 14.314 18 11Z" fill="currentColor"/>
</svg>
`;
/**
 * The same construction with radii 6 and 4 around 8,7, so the stem joint is at 7 + sqrt(36 - 1) =
 * 12.916. The gap between capsule and holder shrinks from 2 units to 1, from y=10 to 11.
 */
export const micActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 4C5 2.343 6.343 1 8 1C9.657 1 11 2.343 11 4V7C11 8.657 9.657 10 8 10C6.343 10 5 8.657 5 7ZM14 7C14 9.928 11.887 12.428 9 12.916V15H7V12.916C4.113 12.428 2 9.928 2 7H4C4 9.209 5.791 11 8 11C10.209 11 12 9.209 12 7Z" fill="currentColor"/>
</svg>
`;
/**
 * The capsule is 6 units wide and its walls take 4, so the opening is 2 units wide, from x=7 to 9,
 * with rounded ends of radius 1.
 */
export const micS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 4C5 2.343 6.343 1 8 1C9.657 1 11 2.343 11 4V7C11 8.657 9.657 10 8 10C6.343 10 5 8.657 5 7ZM7 4V7C7 7.552 7.448 8 8 8C8.552 8 9 7.552 9 7V4C9 3.448 8.552 3 8 3C7.448 3 7 3.448 7 4ZM14 7C14 9.928 11.887 12.428 9 12.916V15H7V12.916C4.113 12.428 2 9.928 2 7H4C4 9.209 5.791 11 8 11C10.209 11 12 9.209 12 7Z" fill="currentColor"/>
</svg>
`;
/**
 * A single outline with most corners on half units. The long back edge runs at 45 degrees from
 * 3.379,10.379 to 13.621,20.621, and curves round its two ends blend it into the straight sides.
 */
export const phoneActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2.5 3.5C2.5 2.948 2.948 2.5 3.5 2.5H9L11 9L8.8 10.8L13.2 15.2L15 13L21.5 15V20.5C21.5 21.052 21.052 21.5 20.5 21.5H15.743C14.947 21.5 14.184 21.184 13.621 20.621L3.379 10.379C2.816 9.816 2.5 9.053 2.5 8.257Z" fill="currentColor"/>
</svg>
`;
/**
 * The outer edge is that of phoneActiveM, and the opening in the earpiece starts 2 units in, at
 * x=4.5 against 2.5. The inner outlines share the corner 6.184,10.356, and the second one passes
 * through 13.644,17.816 twice, so these points have to be moved together.
 */
export const phoneM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2.5 3.5C2.5 2.948 2.948 2.5 3.5 2.5H9L11 9L8.8 10.8L13.2 15.2L15 13L21.5 15V20.5C21.5 21.052 21.052 21.5 20.5 21.5H15.743C14.947 21.5 14.184 21.184 13.621 20.621L3.379 10.379C2.816 9.816 2.5 9.053 2.5 8.257ZM7.523 4.5H4.5V8.257C4.5 8.523 4.605 8.777 4.793 8.964L6.184 10.356L8.693 8.303ZM6.184 10.356L5.823 10.652L13.348 18.177L13.644 17.816L15.036 19.207C15.223 19.395 15.477 19.5 15.743 19.5H19.5V16.477L15.697 15.307L13.644 17.816Z" fill="currentColor"/>
</svg>
`;
/**
 * The dish is the half of a circle of radius 9.5 around 13.5,8.5 that lies below a 45-degree face.
 * An arm 2 units wide leaves the middle of the face and ends in a knob of radius 2 at 18,4, all in
 * one outline. The stand is a second outline that stays just clear of the dish.
 */
export const radarActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M20.218 15.218C16.508 18.927 10.492 18.927 6.782 15.218C3.073 11.508 3.073 5.492 6.782 1.782L12.793 7.793L16.068 4.518C15.834 3.643 16.216 2.721 17 2.268C17.784 1.815 18.774 1.946 19.414 2.586C20.054 3.226 20.185 4.216 19.732 5C19.279 5.784 18.357 6.166 17.482 5.932L14.207 9.207ZM1.796 22L6.747 16.341L8.253 17.659L6.204 20H14V22Z" fill="currentColor"/>
</svg>
`;
/**
 * The added opening is bounded by an arc of radius 7.5 around the same centre and a chord parallel
 * to the dish face. Both lie 2 units inside the outer edge, which gives an even wall along the
 * curve and the face.
 */
export const radarM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M20.218 15.218C16.508 18.927 10.492 18.927 6.782 15.218C3.073 11.508 3.073 5.492 6.782 1.782L12.793 7.793L16.068 4.518C15.834 3.643 16.216 2.721 17 2.268C17.784 1.815 18.774 1.946 19.414 2.586C20.054 3.226 20.185 4.216 19.732 5C19.279 5.784 18.357 6.166 17.482 5.932L14.207 9.207ZM17.197 15.025L6.975 4.803C5.312 7.737 5.812 11.419 8.197 13.803C10.581 16.188 14.263 16.688 17.197 15.025ZM1.796 22L6.747 16.341L8.253 17.659L6.204 20H14V22Z" fill="currentColor"/>
</svg>
`;
/**
 * Rings around a dot of radius 2 at 12,12. The quarter arcs on either side have radii 4 to 6 and 8
 * to 10, so dot, gaps and bands step outward by 2 units each.
 */
export const rfidM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14 12C14 12.954 13.326 13.775 12.39 13.962C11.454 14.148 10.517 13.647 10.152 12.765C9.787 11.884 10.096 10.867 10.889 10.337C11.682 9.807 12.74 9.911 13.414 10.586C13.789 10.961 14 11.47 14 12ZM16.243 16.243L14.828 14.828C16.391 13.266 16.391 10.734 14.828 9.172L16.243 7.757C18.586 10.101 18.586 13.899 16.243 16.243ZM7.757 16.243C5.414 13.899 5.414 10.101 7.757 7.757L9.172 9.172C7.609 10.734 7.609 13.266 9.172 14.828ZM17.657 6.343L19.071 4.929C22.976 8.834 22.976 15.166 19.071 19.071L17.657 17.657C20.781 14.533 20.781 9.467 17.657 6.343ZM4.929 19.071C1.024 15.166 1.024 8.834 4.929 4.929L6.343 6.343C3.219 9.467 3.219 14.533 6.343 17.657Z" fill="currentColor"/>
</svg>
`;
/**
 * The arcs of rfidS, cut along y=x+3.536 and y=x-3.536, which clears 2.5 units on each side of the
 * diagonal. The dot of radius 1.2 falls wholly within that cleared strip, so it is left out. The
 * inner edge of the inner arcs, at radius 2.2, falls in it too, which is why those pieces end in a
 * straight cut instead of a concave curve.
 */
export const rfidOffS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.154 8.619L9.768 6.232L10.97 5.03C11.911 5.971 12.35 7.302 12.154 8.619ZM5.03 10.97C4.089 10.029 3.65 8.698 3.846 7.381L6.232 9.768ZM11.677 4.323L13.091 2.909C15.221 5.039 15.8 8.27 14.542 11.007L12.992 9.456C13.524 7.634 13.02 5.666 11.677 4.323ZM2.909 13.091C0.779 10.961 0.2 7.73 1.458 4.993L3.008 6.544C2.476 8.366 2.98 10.334 4.323 11.677ZM1.293 2.707L2.707 1.293L14.707 13.293L13.293 14.707Z" fill="currentColor"/>
</svg>
`;
/**
 * The dot has radius 1.2 and the bands run from 2.2 to 4.2 and from 5.2 to 7.2. Bands stay 2 units
 * thick while the gaps drop to 1, which lets the outer band end at 15.2 inside the 16-unit box.
 */
export const rfidS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.2 8C9.2 8.572 8.796 9.065 8.234 9.177C7.673 9.289 7.11 8.988 6.891 8.459C6.672 7.93 6.857 7.32 7.333 7.002C7.809 6.684 8.444 6.747 8.849 7.151C9.074 7.377 9.2 7.682 9.2 8ZM10.97 10.97L9.556 9.556C10.415 8.696 10.415 7.304 9.556 6.444L10.97 5.03C12.61 6.67 12.61 9.33 10.97 10.97ZM5.03 10.97C3.39 9.33 3.39 6.67 5.03 5.03L6.444 6.444C5.585 7.304 5.585 8.696 6.444 9.556ZM11.677 4.323L13.091 2.909C15.903 5.721 15.903 10.279 13.091 13.091L11.677 11.677C13.708 9.646 13.708 6.354 11.677 4.323ZM2.909 13.091C0.097 10.279 0.097 5.721 2.909 2.909L4.323 4.323C2.292 6.354 2.292 9.646 4.323 11.677Z" fill="currentColor"/>
</svg>
`;
/**
 * The waves are arcs around 12,12, the middle of the box's top edge, with radii 4 to 6 and 8.5 to
 * 10.5. The hole of radius 2 at 12,17 sits in the middle of the box.
 */
export const sensorActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 13C4 12.448 4.448 12 5 12H19C19.552 12 20 12.448 20 13V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM13.873 17.7C14.18 16.881 13.918 15.958 13.228 15.421C12.537 14.884 11.578 14.858 10.86 15.357C10.141 15.855 9.83 16.763 10.091 17.597C10.352 18.432 11.126 19 12 19C12.835 19 13.581 18.482 13.873 17.7ZM7.085 8.559C8.208 6.955 10.042 6 12 6C13.958 6 15.792 6.955 16.915 8.559L15.277 9.706C14.528 8.637 13.305 8 12 8C10.695 8 9.472 8.637 8.723 9.706ZM5.037 7.125L3.399 5.977C5.364 3.171 8.574 1.5 12 1.5C15.426 1.5 18.636 3.171 20.601 5.977L18.963 7.125C17.372 4.853 14.773 3.5 12 3.5C9.227 3.5 6.628 4.853 5.037 7.125Z" fill="currentColor"/>
</svg>
`;
/**
 * The cavity runs from 6,14 to 18,20, and the circle that was a hole is now a painted disc. It
 * spans y=15 to 19, so 1 unit stays blank above and below. The waves are the same as in the solid
 * variant.
 */
export const sensorM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 13C4 12.448 4.448 12 5 12H19C19.552 12 20 12.448 20 13V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM6 14V20H18V14ZM14 17C14 17.969 13.306 18.798 12.352 18.969C11.398 19.139 10.46 18.602 10.124 17.693C9.788 16.784 10.152 15.765 10.988 15.275C11.823 14.785 12.89 14.964 13.52 15.7C13.83 16.062 14 16.523 14 17ZM7.085 8.559C8.208 6.955 10.042 6 12 6C13.958 6 15.792 6.955 16.915 8.559L15.277 9.706C14.528 8.637 13.305 8 12 8C10.695 8 9.472 8.637 8.723 9.706ZM5.037 7.125L3.399 5.977C5.364 3.171 8.574 1.5 12 1.5C15.426 1.5 18.636 3.171 20.601 5.977L18.963 7.125C17.372 4.853 14.773 3.5 12 3.5C9.227 3.5 6.628 4.853 5.037 7.125Z" fill="currentColor"/>
</svg>
`;
/**
 * Three holes form the contact plate from 8,11 to 16,19. The strips left between them are 1.6
 * units wide, for example from x=11.2 to 12.8, and the upper hole has a notch up to y=13 where the
 * vertical strip continues.
 */
export const simCardActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H15L20 7V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM16 11H8V14.2H11.2V13H12.8V14.2H16ZM16 19V15.8H12.8V19ZM8 19H11.2V15.8H8Z" fill="currentColor"/>
</svg>
`;
/**
 * The contacts are painted inside a cavity. Its cut corner runs from 14.172,4 to 18,7.828, since
 * these are the points that keep the slanted wall 2 units thick when measured at right angles to
 * the slope. Rounding them to whole units would change that wall.
 */
export const simCardM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H15L20 7V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM14.172 4H6V20H18V7.828ZM8 11H16V14.2H12.8V13H11.2V14.2H8ZM16 15.8V19H12.8V15.8ZM11.2 19H8V15.8H11.2Z" fill="currentColor"/>
</svg>
`;
/**
 * A solid body with one hole, 4 by 2 units, centred on x=12 near the bottom.
 */
export const smartphoneActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 2C5 1.448 5.448 1 6 1H18C18.552 1 19 1.448 19 2V22C19 22.552 18.552 23 18 23H6C5.448 23 5 22.552 5 22ZM14 18H10V20H14Z" fill="currentColor"/>
</svg>
`;
/**
 * The mark at the bottom has the same position as in the solid variant but is painted within the
 * screen opening. It ends at y=20 and the opening at y=21, so 1 blank unit keeps it apart from the
 * frame.
 */
export const smartphoneM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M5 2C5 1.448 5.448 1 6 1H18C18.552 1 19 1.448 19 2V22C19 22.552 18.552 23 18 23H6C5.448 23 5 22.552 5 22ZM17 3H7V21H17ZM10 18H14V20H10Z" fill="currentColor"/>
</svg>
`;
/**
 * On the small grid the hole is 2 by 1 units, from 7,11 to 9,12.
 */
export const smartphoneActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 2C3 1.448 3.448 1 4 1H12C12.552 1 13 1.448 13 2V14C13 14.552 12.552 15 12 15H4C3.448 15 3 14.552 3 14ZM9 11H7V12H9Z" fill="currentColor"/>
</svg>
`;
/**
 * The opening runs from 5,3 to 11,13. The painted mark ends at y=12, which keeps the 1-unit gap to
 * the frame used on the larger grid.
 */
export const smartphoneS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 2C3 1.448 3.448 1 4 1H12C12.552 1 13 1.448 13 2V14C13 14.552 12.552 15 12 15H4C3.448 15 3 14.552 3 14ZM11 3H5V13H11ZM7 11H9V12H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The aerials belong to the outline of the set. They mirror each other about x=12, so 10.194 and
 * 13.806 on the top edge are both 1.806 units from the centre, and the two meet in a notch at
 * 12,6.013.
 */
export const tvActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 8C2 7.448 2.448 7 3 7H10.194L6.26 2.673L7.74 1.327L12 6.013L16.26 1.327L17.74 2.673L13.806 7H21C21.552 7 22 7.448 22 8V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20Z" fill="currentColor"/>
</svg>
`;
/**
 * The screen opening from 4,9 to 20,19 leaves a 2-unit frame. The aerials stay solid, because the
 * opening begins below the top edge at y=7.
 */
export const tvM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 8C2 7.448 2.448 7 3 7H10.194L6.26 2.673L7.74 1.327L12 6.013L16.26 1.327L17.74 2.673L13.806 7H21C21.552 7 22 7.448 22 8V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM20 9H4V19H20Z" fill="currentColor"/>
</svg>
`;
/**
 * A disc of radius 11 with the branching symbol cut out as one hole. Arrow, stems, knob, square
 * and lower disc share a single outline, so they must stay connected.
 */
export const usbActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M23 12C23 18.075 18.075 23 12 23C5.925 23 1 18.075 1 12C1 5.925 5.925 1 12 1C18.075 1 23 5.925 23 12ZM13 12.432V7H14.5L12 3.5L9.5 7H11V13.932L8.8 12.557V11.186C9.427 10.824 9.733 10.085 9.545 9.386C9.358 8.686 8.724 8.2 8 8.2C7.276 8.2 6.642 8.686 6.455 9.386C6.267 10.085 6.573 10.824 7.2 11.186V13.443L11 15.818V16.268C10.216 16.721 9.834 17.643 10.068 18.518C10.302 19.392 11.095 20 12 20C12.905 20 13.698 19.392 13.932 18.518C14.166 17.643 13.784 16.721 13 16.268V14.318L16.8 11.943V10.4H17.4V7.6H14.6V10.4H15.2V11.057Z" fill="currentColor"/>
</svg>
`;
/**
 * A circle of radius 9 opens the disc into a 2-unit ring, and the symbol is painted within it. The
 * symbol is traced in the reverse direction from usbActiveM, since it now adds paint instead of
 * removing it. It spans y=3.5 to 20, inside the opening's 3 to 21.
 */
export const usbM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M23 12C23 18.075 18.075 23 12 23C5.925 23 1 18.075 1 12C1 5.925 5.925 1 12 1C18.075 1 23 5.925 23 12ZM12 21C16.971 21 21 16.971 21 12C21 7.029 16.971 3 12 3C7.029 3 3 7.029 3 12C3 16.971 7.029 21 12 21ZM13 7V12.432L15.2 11.057V10.4H14.6V7.6H17.4V10.4H16.8V11.943L13 14.318V16.268C13.784 16.721 14.166 17.643 13.932 18.518C13.698 19.392 12.905 20 12 20C11.095 20 10.302 19.392 10.068 18.518C9.834 17.643 10.216 16.721 11 16.268V15.818L7.2 13.443V11.186C6.573 10.824 6.267 10.085 6.455 9.386C6.642 8.686 7.276 8.2 8 8.2C8.724 8.2 9.358 8.686 9.545 9.386C9.733 10.085 9.427 10.824 8.8 11.186V12.557L11 13.932V7H9.5L12 3.5L14.5 7Z" fill="currentColor"/>
</svg>
`;
/**
 * The fan and the three bands are quarter sectors around 12,20. The fan has radius 3 and the bands
 * run from 5 to 7, 9 to 11 and 13 to 15, so bands and gaps are both 2 units. Shifting the centre
 * means shifting all four outlines.
 */
export const wifiM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1.393 9.393C7.251 3.536 16.749 3.536 22.607 9.393L21.192 10.808C16.116 5.731 7.884 5.731 2.808 10.808ZM12 20L9.879 17.879C11.05 16.707 12.95 16.707 14.121 17.879ZM8.464 16.464L7.05 15.05C9.784 12.317 14.216 12.317 16.95 15.05L15.536 16.464C13.583 14.512 10.417 14.512 8.464 16.464ZM5.636 13.636L4.222 12.222C8.518 7.926 15.482 7.926 19.778 12.222L18.364 13.636C14.849 10.121 9.151 10.121 5.636 13.636Z" fill="currentColor"/>
</svg>
`;
/**
 * Built differently from batteryOffM and cloudOffM: the left parts of the bands are joined to the
 * slash in one outline, and only the upper right side has a gap. The right parts are cut along
 * y=x-4.121, for instance at 9.356,5.235 and 13.185,9.064, which leaves almost 2 units beside the
 * slash. The fan at the bottom is the one from wifiM, untouched.
 */
export const wifiOffM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1.393 9.393C2.512 8.275 3.8 7.341 5.21 6.625L2.293 3.707L3.707 2.293L21.707 20.293L20.293 21.707L14.006 15.42C12.12 14.594 9.92 15.009 8.464 16.464L7.05 15.05C8.265 13.836 9.883 13.11 11.597 13.012L9.847 11.261C8.253 11.654 6.797 12.475 5.636 13.636L4.222 12.222C5.36 11.084 6.733 10.21 8.246 9.66L6.711 8.125C5.256 8.773 3.933 9.682 2.808 10.808ZM9.356 5.235C14.187 4.37 19.136 5.923 22.607 9.393L21.192 10.808C18.545 8.16 14.885 6.783 11.149 7.028ZM12 20L9.879 17.879C11.05 16.707 12.95 16.707 14.121 17.879ZM19.778 12.222L18.364 13.636C17.705 12.977 16.948 12.425 16.119 11.998L13.185 9.064C15.679 9.334 18.005 10.448 19.778 12.222Z" fill="currentColor"/>
</svg>
`;

/**
 * Looks up the markup by icon name. Each key is the constant's name in kebab case with its size as
 * the suffix, m for the 24-unit box and s for 16, so batteryFullS is found under battery-full-s.
 * The hyphens mean entries are read with brackets, as in devices['tv-m']. The object has no type
 * annotation, so TypeScript infers the exact keys and keyof typeof devices yields the union of
 * valid names. An added or renamed constant is reachable by name only once its entry here matches.
 */
export const devices = {
  'battery-charge-m': batteryChargeM,
  'battery-full-m': batteryFullM,
  'battery-full-s': batteryFullS,
  'battery-low-m': batteryLowM,
  'battery-off-m': batteryOffM,
  'bluetooth-m': bluetoothM,
  'bluetooth-signal-high-m': bluetoothSignalHighM,
  'bluetooth-signal-low-m': bluetoothSignalLowM,
  'bluetooth-signal-medium-m': bluetoothSignalMediumM,
  'bluetooth-signal-off-m': bluetoothSignalOffM,
  'calculator-active-m': calculatorActiveM,
  'calculator-m': calculatorM,
  'camera-active-m': cameraActiveM,
  'camera-m': cameraM,
  'camera-active-s': cameraActiveS,
  'camera-s': cameraS,
  'cloud-active-m': cloudActiveM,
  'cloud-m': cloudM,
  'cloud-off-m': cloudOffM,
  'cloud-s': cloudS,
  'computer-active-m': computerActiveM,
  'computer-m': computerM,
  'computer-active-s': computerActiveS,
  'computer-s': computerS,
  'datacenter-active-m': datacenterActiveM,
  'datacenter-m': datacenterM,
  'fingerprint-m': fingerprintM,
  'headphone-active-m': headphoneActiveM,
  'headphone-m': headphoneM,
  'headphone-active-s': headphoneActiveS,
  'headphone-s': headphoneS,
  'headset-mic-active-m': headsetMicActiveM,
  'headset-mic-m': headsetMicM,
  'mic-active-m': micActiveM,
  'mic-m': micM,
  'mic-active-s': micActiveS,
  'mic-s': micS,
  'phone-active-m': phoneActiveM,
  'phone-m': phoneM,
  'radar-active-m': radarActiveM,
  'radar-m': radarM,
  'rfid-m': rfidM,
  'rfid-off-s': rfidOffS,
  'rfid-s': rfidS,
  'sensor-active-m': sensorActiveM,
  'sensor-m': sensorM,
  'sim-card-active-m': simCardActiveM,
  'sim-card-m': simCardM,
  'smartphone-active-m': smartphoneActiveM,
  'smartphone-m': smartphoneM,
  'smartphone-active-s': smartphoneActiveS,
  'smartphone-s': smartphoneS,
  'tv-active-m': tvActiveM,
  'tv-m': tvM,
  'usb-active-m': usbActiveM,
  'usb-m': usbM,
  'wifi-m': wifiM,
  'wifi-off-m': wifiOffM,
};
