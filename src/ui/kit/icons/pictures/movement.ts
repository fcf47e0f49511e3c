// Written by `npm run icons` from ../drawings/movement.ts; changes belong there.
export const centerM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14 12C14 13.105 13.105 14 12 14C10.895 14 10 13.105 10 12C10 10.895 10.895 10 12 10C13.105 10 14 10.895 14 12ZM9 9H4V7H5.586L2.293 3.707L3.707 2.293L7 5.586V4H9ZM15 9V4H17V5.586L20.293 2.293L21.707 3.707L18.414 7H20V9ZM15 15H20V17H18.414L21.707 20.293L20.293 21.707L17 18.414V20H15ZM9 15V20H7V18.414L3.707 21.707L2.293 20.293L5.586 17H4V15Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrows are short, so their barbs end at 2.5 while the shaft edge meets them at 2.586. The
 * tiny 0.086 steps are real corners of the outline.
 */
export const centerS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.5 8C9.5 8.828 8.828 9.5 8 9.5C7.172 9.5 6.5 8.828 6.5 8C6.5 7.172 7.172 6.5 8 6.5C8.828 6.5 9.5 7.172 9.5 8ZM6 6H2.5V4H2.586L1.293 2.707L2.707 1.293L4 2.586V2.5H6ZM10 6V2.5H12V2.586L13.293 1.293L14.707 2.707L13.414 4H13.5V6ZM10 10H13.5V12H13.414L14.707 13.293L13.293 14.707L12 13.414V13.5H10ZM6 10V13.5H4V13.414L2.707 14.707L1.293 13.293L2.586 12H2.5V10Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrow tips stop at y 10.5 and 13.5, leaving 3 units between them. expandAllM has its shafts
 * start at the same two heights.
 */
export const collapseAllM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 6.672V2H13V6.672L15.586 4.086L17 5.5L12 10.5L7 5.5L8.414 4.086ZM13 17.328V22H11V17.328L8.414 19.914L7 18.5L12 13.5L17 18.5L15.586 19.914Z" fill="currentColor"/>
</svg>
`;
/**
 * 12.172 is where the shaft edge meets the inner edge of the head: from (16.586, 8.586) the 45
 * degree line drops 16.586 - 13 = 3.586 by the time it reaches x 13. Changing the shaft width
 * therefore moves this number, and the same sum underlies the other straight arrows here.
 */
export const downloadM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 12.172V2H13V12.172L16.586 8.586L18 10L12 16L6 10L7.414 8.586ZM2 21V15H4V19H20V15H22V21Z" fill="currentColor"/>
</svg>
`;
/**
 * The tip ends level with the top of the tray at y 11, 2 units above its floor.
 */
export const downloadS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 7.172V1H9V7.172L11.586 4.586L13 6L8 11L3 6L4.414 4.586ZM1 15V11H3V13H13V11H15V15Z" fill="currentColor"/>
</svg>
`;
/**
 * collapseAllM turned outward: the tips reach y 2 and 22, and the shafts keep the 3-unit gap in
 * the middle.
 */
export const expandAllM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 18.172V13.5H13V18.172L15.586 15.586L17 17L12 22L7 17L8.414 15.586ZM13 5.828V10.5H11V5.828L8.414 8.414L7 7L12 2L17 7L15.586 8.414Z" fill="currentColor"/>
</svg>
`;
/**
 * The second arrow is the first one turned by 180 degrees around (12, 12), so each x and y becomes
 * 24 minus itself: (18.586, 4) gives (5.414, 20). An edit to one arrow needs the same sum for the
 * other.
 */
export const expandM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M18.586 4H15V2H22V9H20V5.414L14.207 11.207L12.793 9.793ZM5.414 20H9V22H2V15H4V18.586L9.793 12.793L11.207 14.207Z" fill="currentColor"/>
</svg>
`;
/**
 * Same half turn around (8, 8), with 16 as the sum: (11.586, 3) gives (4.414, 13).
 */
export const expandS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11.586 3H10V1H15V6H13V4.414L10.207 7.207L8.793 5.793ZM4.414 13H6V15H1V10H3V11.586L5.793 8.793L7.207 10.207Z" fill="currentColor"/>
</svg>
`;
/**
 * The right wall of the frame is open from y 6 to 18. The arrowhead spans y 7 to 17 and overlaps
 * that wall's x range, so a narrower opening would make the two run together.
 */
export const exportM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16 2V6H14V4H4V20H14V18H16V22H2V2ZM18.172 13H9V11H18.172L15.586 8.414L17 7L22 12L17 17L15.586 15.586Z" fill="currentColor"/>
</svg>
`;
/**
 * Here the wall stubs end at y 4 and 12, exactly where the barbs end, so frame and arrow touch
 * only at corner points. A taller arrowhead would merge with the frame.
 */
export const exportS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M11 1V4H9V3H3V13H9V12H11V15H1V1ZM11.172 9H6V7H11.172L9.586 5.414L11 4L15 8L11 12L9.586 10.586Z" fill="currentColor"/>
</svg>
`;
/**
 * Each bracket has its corner on the inner side, at (9, 9) for the first. The brackets fill the
 * same 6-unit squares as in fullscreenM, so toggling between the two does not change the outer
 * size.
 */
export const fullscreenExitM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M7 7V3H9V9H3V7ZM17 7H21V9H15V3H17ZM17 17V21H15V15H21V17ZM7 17H3V15H9V21H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The arms are 5 units long here but 4 in fullscreenS. Both drawings still reach the same outer
 * limits, 1 and 15.
 */
export const fullscreenExitS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 4V1H6V6H1V4ZM12 4H15V6H10V1H12ZM12 12V15H10V10H15V12ZM4 12H1V10H6V15H4Z" fill="currentColor"/>
</svg>
`;
/**
 * The corners sit on the outer side, at (3, 3) for the first bracket, with arms reaching back to
 * 9.
 */
export const fullscreenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 5V9H3V3H9V5ZM19 5H15V3H21V9H19ZM19 19V15H21V21H15V19ZM5 19H9V21H3V15H5Z" fill="currentColor"/>
</svg>
`;
/**
 * Shorter arms than in fullscreenExitS leave 6 units between the brackets instead of 4.
 */
export const fullscreenS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M3 3V5H1V1H5V3ZM13 3H11V1H15V5H13ZM13 13V11H15V15H11V13ZM3 13H5V15H1V11H3Z" fill="currentColor"/>
</svg>
`;
/**
 * The ring with its arrowhead is the same outline as resetM, number for number, followed by the
 * clock hands. A change to the ring has to go into both drawings, or they stop matching when shown
 * side by side.
 */
export const historyM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.702 3.423L10.219 5.354C7.479 6.089 5.47 8.43 5.161 11.251C4.852 14.072 6.306 16.792 8.823 18.103C11.34 19.413 14.403 19.044 16.536 17.173C18.67 15.302 19.436 12.313 18.465 9.647L16.067 10.52L17.886 5.133L22.743 8.09L20.344 8.963C21.597 12.404 20.608 16.262 17.855 18.676C15.102 21.091 11.148 21.568 7.9 19.877C4.651 18.186 2.774 14.674 3.173 11.033C3.571 7.393 6.164 4.37 9.702 3.423ZM11 7H13V11.485L16.081 13.686L14.919 15.314L11 12.515Z" fill="currentColor"/>
</svg>
`;
/**
 * The ring equals that of resetS. The lower hand runs at 45 degrees, steeper than in historyM, so
 * the hands are not a scaled copy.
 */
export const historyS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.468 2.282L6.985 4.214C5.424 4.632 4.279 5.966 4.103 7.573C3.927 9.18 4.756 10.731 6.19 11.477C7.624 12.224 9.369 12.013 10.585 10.947C11.8 9.881 12.237 8.178 11.684 6.659L10.398 7.127L11.611 3.536L14.848 5.507L13.563 5.975C14.398 8.27 13.739 10.841 11.903 12.451C10.068 14.061 7.432 14.378 5.266 13.251C3.101 12.124 1.849 9.783 2.115 7.356C2.381 4.929 4.109 2.914 6.468 2.282ZM7 8.414V5H9V7.586L10.707 9.293L9.293 10.707Z" fill="currentColor"/>
</svg>
`;
/**
 * The frame is that of exportM mirrored, with x becoming 24 minus x. The arrow still points right,
 * enters through the open left side and stops 2 units before the far wall.
 */
export const importM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 6V2H22V22H8V18H10V20H20V4H10V6ZM14.172 13H2V11H14.172L11.586 8.414L13 7L18 12L13 17L11.586 15.586Z" fill="currentColor"/>
</svg>
`;
/**
 * The tip stops at x 12, one unit before the far wall, and the barbs start to the right of the
 * wall stubs, so nothing touches.
 */
export const importS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M5 4V1H15V15H5V12H7V13H13V3H7V4ZM8.172 9H1V7H8.172L6.586 5.414L8 4L12 8L8 12L6.586 10.586Z" fill="currentColor"/>
</svg>
`;
/**
 * The top edge is open from x 9 to 15, which leaves 2 units on either side of the arrow shaft. The
 * head lies wholly inside the box, so the opening only has to clear the shaft.
 */
export const installM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 5C2 4.448 2.448 4 3 4H9V6H4V15H20V6H15V4H21C21.552 4 22 4.448 22 5V16C22 16.552 21.552 17 21 17H13V20H18V22H6V20H11V17H3C2.448 17 2 16.552 2 16ZM11 1H13V9.172L15.086 7.086L16.5 8.5L12 13L7.5 8.5L8.914 7.086L11 9.172Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrow starts at y 0.5 to gain length, and its tip ends one unit above the inner floor at y
 * 10.
 */
export const installS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 4C1 3.448 1.448 3 2 3H5V5H3V10H13V5H11V3H14C14.552 3 15 3.448 15 4V11C15 11.552 14.552 12 14 12H9V13H12V15H4V13H7V12H2C1.448 12 1 11.552 1 11ZM7 0.5H9V5.172L10.086 4.086L11.5 5.5L8 9L4.5 5.5L5.914 4.086L7 5.172Z" fill="currentColor"/>
</svg>
`;
/**
 * The box leaves out its upper right corner, because the arrowhead covers that area. The head has
 * the same corner points as the upper arrow of expandM; only the shaft is longer.
 */
export const linkExternalM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4H11V6H4V20H18V13H20V22H2ZM18.586 4H15V2H22V9H20V5.414L11.707 13.707L10.293 12.293Z" fill="currentColor"/>
</svg>
`;
/**
 * Head shared with expandS, again with a longer shaft. The top edge stops at x 7 and the right
 * wall starts at y 9 to make room for it.
 */
export const linkExternalS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H7V4H3V13H12V9H14V15H1ZM11.586 3H10V1H15V6H13V4.414L7.707 9.707L6.293 8.293Z" fill="currentColor"/>
</svg>
`;
/**
 * The bracket is open to the left and the arrow stops 3 units before its wall. logOutM mirrors the
 * bracket but not the arrow, which points right in both.
 */
export const logInM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M20 4H12V2H22V22H12V20H20ZM13.172 13H2V11H13.172L10.586 8.414L12 7L17 12L12 17L10.586 15.586Z" fill="currentColor"/>
</svg>
`;
/**
 * The tip at x 11 keeps 2 units of space before the wall at x 13.
 */
export const logInS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M13 3H8V1H15V15H8V13H13ZM7.172 9H1V7H7.172L5.586 5.414L7 4L11 8L7 12L5.586 10.586Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrowhead is that of exportM, with the shaft starting at x 7 instead of 9. The shaft begins
 * 3 units from the wall, the same distance logInM leaves at its tip.
 */
export const logOutM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 2H12V4H4V20H12V22H2ZM18.172 13H7V11H18.172L15.586 8.414L17 7L22 12L17 17L15.586 15.586Z" fill="currentColor"/>
</svg>
`;
/**
 * Head taken over from exportS; the shaft starts at x 5, 2 units from the wall.
 */
export const logOutS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 1H8V3H3V13H8V15H1ZM11.172 9H5V7H11.172L9.586 5.414L11 4L15 8L11 12L9.586 10.586Z" fill="currentColor"/>
</svg>
`;
/**
 * The counterpart of expandM: the bracket corners move to the middle, (13, 11) and (11, 13), with
 * arms still 7 units long. The halves are again a half turn apart, so paired coordinates add up to
 * 24.
 */
export const minimizeM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16.414 9H20V11H13V4H15V7.586L20.293 2.293L21.707 3.707ZM7.586 15H4V13H11V20H9V16.414L3.707 21.707L2.293 20.293Z" fill="currentColor"/>
</svg>
`;
/**
 * Paired coordinates add up to 16, as in 12.414 and 3.586.
 */
export const minimizeS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.414 5H14V7H9V2H11V3.586L13.293 1.293L14.707 2.707ZM3.586 11H2V9H7V14H5V12.414L2.707 14.707L1.293 13.293Z" fill="currentColor"/>
</svg>
`;
/**
 * Two arcs, each with its own arrowhead, running clockwise, whereas the single arrow of resetM
 * runs the other way. The second is the first turned by 180 degrees: (20.457, 15.078) becomes
 * (3.543, 8.922).
 */
export const refreshM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M20.457 15.078C19.309 18.232 16.502 20.485 13.175 20.923C9.847 21.361 6.553 19.911 4.628 17.162L2.58 18.596L2.937 13.005L8.314 14.581L6.266 16.015C7.763 18.153 10.326 19.281 12.914 18.94C15.502 18.599 17.685 16.847 18.578 14.394ZM3.543 8.922C4.691 5.768 7.498 3.515 10.825 3.077C14.153 2.639 17.447 4.089 19.372 6.838L21.42 5.404L21.063 10.995L15.686 9.419L17.734 7.985C16.237 5.847 13.674 4.719 11.086 5.06C8.498 5.401 6.315 7.153 5.422 9.606Z" fill="currentColor"/>
</svg>
`;
/**
 * Same half turn on the 16 grid: (14.578, 10.394) becomes (1.422, 5.606).
 */
export const refreshS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14.578 10.394C13.685 12.847 11.502 14.599 8.914 14.94C6.326 15.281 3.763 14.153 2.266 12.015L0.628 13.162L0.934 8.37L5.543 9.721L3.904 10.868C4.974 12.395 6.804 13.201 8.653 12.957C10.501 12.714 12.061 11.462 12.698 9.71ZM1.422 5.606C2.315 3.153 4.498 1.401 7.086 1.06C9.674 0.719 12.237 1.847 13.734 3.985L15.372 2.838L15.066 7.63L10.457 6.279L12.096 5.132C11.026 3.605 9.196 2.799 7.347 3.043C5.499 3.286 3.939 4.538 3.302 6.29Z" fill="currentColor"/>
</svg>
`;
/**
 * One closed outline: it follows the inner edge anticlockwise from the open end, goes round the
 * arrowhead at the upper right and returns along the outer edge. The first line segment is the cut
 * end and sets the band width, 2 units.
 */
export const resetM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9.702 3.423L10.219 5.354C7.479 6.089 5.47 8.43 5.161 11.251C4.852 14.072 6.306 16.792 8.823 18.103C11.34 19.413 14.403 19.044 16.536 17.173C18.67 15.302 19.436 12.313 18.465 9.647L16.067 10.52L17.886 5.133L22.743 8.09L20.344 8.963C21.597 12.404 20.608 16.262 17.855 18.676C15.102 21.091 11.148 21.568 7.9 19.877C4.651 18.186 2.774 14.674 3.173 11.033C3.571 7.393 6.164 4.37 9.702 3.423Z" fill="currentColor"/>
</svg>
`;
/**
 * The band stays 2 units wide at this size as well, so it looks heavier than resetM scaled down.
 */
export const resetS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6.468 2.282L6.985 4.214C5.424 4.632 4.279 5.966 4.103 7.573C3.927 9.18 4.756 10.731 6.19 11.477C7.624 12.224 9.369 12.013 10.585 10.947C11.8 9.881 12.237 8.178 11.684 6.659L10.398 7.127L11.611 3.536L14.848 5.507L13.563 5.975C14.398 8.27 13.739 10.841 11.903 12.451C10.068 14.061 7.432 14.378 5.266 13.251C3.101 12.124 1.849 9.783 2.115 7.356C2.381 4.929 4.109 2.914 6.468 2.282Z" fill="currentColor"/>
</svg>
`;
/**
 * The bars get shorter downwards, 11, 8 and 5 units, which leaves room at the bottom for the
 * arrowhead reaching left to x 12.
 */
export const sortDownM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3H13V5H2ZM2 11H10V13H2ZM2 19H7V21H2ZM16 17.172V3H18V17.172L20.586 14.586L22 16L17 21L12 16L13.414 14.586Z" fill="currentColor"/>
</svg>
`;
/**
 * Bars of 7, 5 and 3 units. The head reaches left to x 7, one unit beyond the end of the middle
 * bar.
 */
export const sortDownS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H8V4H1ZM1 7H6V9H1ZM1 12H4V14H1ZM10 10.172V2H12V10.172L13.586 8.586L15 10L11 14L7 10L8.414 8.586Z" fill="currentColor"/>
</svg>
`;
/**
 * The right arrow is the one from sortDownM, and the left one is its half turn. Their heads both
 * reach x 12 but at different heights, y 16 and y 8, so they do not collide.
 */
export const sortM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M16 17.172V3H18V17.172L20.586 14.586L22 16L17 21L12 16L13.414 14.586ZM8 6.828V21H6V6.828L3.414 9.414L2 8L7 3L12 8L10.586 9.414Z" fill="currentColor"/>
</svg>
`;
/**
 * Two plain triangles with 2 units between them, not the arrow pair of sortM, so the sizes differ
 * in motif and not just in scale.
 */
export const sortS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 2L12 7H4ZM8 14L4 9H12Z" fill="currentColor"/>
</svg>
`;
/**
 * sortDownM flipped top to bottom, with y becoming 24 minus y: 17.172 turns into 6.828. The bars
 * now grow downwards because the arrowhead is at the top.
 */
export const sortUpM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3H7V5H2ZM2 11H10V13H2ZM2 19H13V21H2ZM18 6.828V21H16V6.828L13.414 9.414L12 8L17 3L22 8L20.586 9.414Z" fill="currentColor"/>
</svg>
`;
/**
 * Flipped from sortDownS with 16 as the sum, so 10.172 turns into 5.828.
 */
export const sortUpS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 2H4V4H1ZM1 7H6V9H1ZM1 12H8V14H1ZM12 5.828V14H10V5.828L8.414 7.414L7 6L11 2L15 6L13.586 7.414Z" fill="currentColor"/>
</svg>
`;
/**
 * Box and stand equal installM, but the top opening is 12 units wide instead of 6. Here the
 * arrowhead itself crosses the edge, spanning x 7.5 to 16.5, and needs the extra space.
 */
export const uninstallM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 5C2 4.448 2.448 4 3 4H6V6H4V15H20V6H18V4H21C21.552 4 22 4.448 22 5V16C22 16.552 21.552 17 21 17H13V20H18V22H6V20H11V17H3C2.448 17 2 16.552 2 16ZM13 13H11V4.828L8.914 6.914L7.5 5.5L12 1L16.5 5.5L15.086 6.914L13 4.828Z" fill="currentColor"/>
</svg>
`;
/**
 * The opening from x 4 to 12 leaves half a unit on each side of the head, so widening the head
 * would join it to the box.
 */
export const uninstallS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 4C1 3.448 1.448 3 2 3H4V5H3V10H13V5H12V3H14C14.552 3 15 3.448 15 4V11C15 11.552 14.552 12 14 12H9V13H12V15H4V13H7V12H2C1.448 12 1 11.552 1 11ZM9 9H7V4.328L5.914 5.414L4.5 4L8 0.5L11.5 4L10.086 5.414L9 4.328Z" fill="currentColor"/>
</svg>
`;
/**
 * The tray is identical to that of downloadM. The arrow is flipped within its own span of y 2 to
 * 16, so paired heights add up to 18, as in 12.172 and 5.828.
 */
export const uploadM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M13 5.828V16H11V5.828L7.414 9.414L6 8L12 2L18 8L16.586 9.414ZM2 21V15H4V19H20V15H22V21Z" fill="currentColor"/>
</svg>
`;
/**
 * Tray shared with downloadS; the arrow is flipped within y 1 to 11, so paired heights add up to
 * 12.
 */
export const uploadS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M9 4.828V11H7V4.828L4.414 7.414L3 6L8 1L13 6L11.586 7.414ZM1 15V11H3V13H13V11H15V15Z" fill="currentColor"/>
</svg>
`;

/**
 * The suffix gives the grid, m for 24 and s for 16. Only collapse-all and expand-all lack an s
 * entry; the other names come in both sizes. No key repeats one from miscellaneous, so the two
 * maps can be spread into one object without an entry being overwritten. The shapes are filled
 * with currentColor, so they take the text colour when the markup is inlined in a page, but not
 * when it is loaded through an img element.
 */
export const movement = {
  'center-m': centerM,
  'center-s': centerS,
  'collapse-all-m': collapseAllM,
  'download-m': downloadM,
  'download-s': downloadS,
  'expand-all-m': expandAllM,
  'expand-m': expandM,
  'expand-s': expandS,
  'export-m': exportM,
  'export-s': exportS,
  'fullscreen-exit-m': fullscreenExitM,
  'fullscreen-exit-s': fullscreenExitS,
  'fullscreen-m': fullscreenM,
  'fullscreen-s': fullscreenS,
  'history-m': historyM,
  'history-s': historyS,
  'import-m': importM,
  'import-s': importS,
  'install-m': installM,
  'install-s': installS,
  'link-external-m': linkExternalM,
  'link-external-s': linkExternalS,
  'log-in-m': logInM,
  'log-in-s': logInS,
  'log-out-m': logOutM,
  'log-out-s': logOutS,
  'minimize-m': minimizeM,
  'minimize-s': minimizeS,
  'refresh-m': refreshM,
  'refresh-s': refreshS,
  'reset-m': resetM,
  'reset-s': resetS,
  'sort-down-m': sortDownM,
  'sort-down-s': sortDownS,
  'sort-m': sortM,
  'sort-s': sortS,
  'sort-up-m': sortUpM,
  'sort-up-s': sortUpS,
  'uninstall-m': uninstallM,
  'uninstall-s': uninstallS,
  'upload-m': uploadM,
  'upload-s': uploadS,
};
