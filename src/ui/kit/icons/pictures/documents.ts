// Written by `npm run icons` from ../drawings/documents.ts; changes belong there.
export const archiveActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V8C22 8.552 21.552 9 21 9H20V7H4V9H20V20C20 20.552 19.552 21 19 21H5C4.448 21 4 20.552 4 20V9H3C2.448 9 2 8.552 2 8ZM15 12H9V14H15Z" fill="currentColor"/>
</svg>
`;
/**
 * Even-odd filling paints a point covered by an odd number of subpaths. The box counts 1, its
 * interior cut-out 2 and the bar at x 9 to 15 counts 3, so the bar shows as ink inside an empty
 * box. In the active drawing the same bar lies directly on the solid box, counts 2 and becomes a
 * gap.
 */
export const archiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H21C21.552 3 22 3.448 22 4V8C22 8.552 21.552 9 21 9H20V20C20 20.552 19.552 21 19 21H5C4.448 21 4 20.552 4 20V9H3C2.448 9 2 8.552 2 8ZM18 9H6V19H18ZM20 7V5H4V7ZM9 12H15V14H9Z" fill="currentColor"/>
</svg>
`;
/**
 * The board's top edge dips to y 7 between x 7 and 17, so the clip at x 8 to 16, y 2 to 6 sits in
 * a notch with one unit of space on both sides and below. Were the notch missing, the clip would
 * overlap the board and even-odd filling would blank the overlap.
 */
export const clipboardActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5C4 4.448 4.448 4 5 4H7V7H17V4H19C19.552 4 20 4.448 20 5V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM16 12H8V14H16ZM16 16H8V18H16ZM8 2H16V6H8Z" fill="currentColor"/>
</svg>
`;
/**
 * Clip and board share one contour here: the top edge climbs from y 4 to y 2 between x 8 and 16.
 * The interior is cut from y 6 down, which leaves the clip solid and four units high, while the
 * rest of the frame is two units thick.
 */
export const clipboardM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5C4 4.448 4.448 4 5 4H8V2H16V4H19C19.552 4 20 4.448 20 5V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM6 6V20H18V6ZM8 12H16V14H8ZM8 16H16V18H8Z" fill="currentColor"/>
</svg>
`;
/**
 * The L-shaped second subpath is a two-unit gap that separates the folded corner from the sheet.
 * It starts at y 3 and stops at x 19, one unit short of the sheet's edges, so the corner stays
 * attached by thin strips. The other 24-unit active document drawings begin with these same two
 * subpaths and differ in what follows.
 */
export const documentActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM16 12H8V14H16ZM16 16H8V18H16Z" fill="currentColor"/>
</svg>
`;
/**
 * The small triangle hollows out the folded corner. Its slanted side follows x - y = 9.172, while
 * the sheet's cut corner follows x - y = 12. The difference of 2.828 is 2 times the square root of
 * 2, so the slanted line is two units thick like the straight ones. Moving either slope means
 * recomputing 17.172 and 4.828.
 */
export const documentM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM8 12H16V14H8ZM8 16H16V18H8Z" fill="currentColor"/>
</svg>
`;
/**
 * This is a separate drawing on a 16-unit grid, not a scaled copy. The fold gap and the text line
 * keep their two-unit thickness, which scaling by 16/24 would shrink to about 1.33, and there is
 * room for one text line instead of two.
 */
export const documentActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2C2 1.448 2.448 1 3 1H9L14 6V14C14 14.552 13.552 15 13 15H3C2.448 15 2 14.552 2 14ZM7.5 2V7.5H13V5.5H9.5V2ZM11 10H5V12H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The frame is two units thick on this grid as well. On the slant, the outer edge has x - y = 8
 * and the inner one 10.672 - 5.5 = 5.172, again 2.828 apart.
 */
export const documentS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2C2 1.448 2.448 1 3 1H9L14 6V14C14 14.552 13.552 15 13 15H3C2.448 15 2 14.552 2 14ZM7.5 3H4V13H12V7.5H7.5ZM10.672 5.5L9.5 4.328V5.5ZM5 10H11V12H5Z" fill="currentColor"/>
</svg>
`;
/**
 * The three bars are holes in the solid sheet, standing on a common base at y 19 with heights 4.5,
 * 8 and 6. The tallest starts at y 11, one unit below the fold gap; reaching above y 10 would make
 * the two holes overlap and turn the shared area solid.
 */
export const documentChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM10 14.5H8V19H10ZM13 11H11V19H13ZM16 13H14V19H16Z" fill="currentColor"/>
</svg>
`;
/**
 * The bars have the same coordinates as in the active drawing but lie inside the hollowed page, so
 * they are painted. They keep one unit clear of the fold line above and of the inner bottom edge
 * at y 20.
 */
export const documentChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM8 14.5H10V19H8ZM11 11H13V19H11ZM14 13H16V19H14Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrow is one closed contour, so shaft and head cannot cancel each other where they meet.
 * Each head arm ends in a step of 1.414 by 1.414, for example from 9.414,14.086 to 8,15.5, which
 * is a length of 2 and matches the shaft from x 11 to 13.
 */
export const documentDownloadActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM11 11V15.672L9.414 14.086L8 15.5L12 19.5L16 15.5L14.586 14.086L13 15.672V11Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrow visits the same points as the active one in the opposite direction. Even-odd filling
 * ignores direction; what turns the arrow from gap to ink is the page cut-out around it.
 */
export const documentDownloadM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM11 15.672V11H13V15.672L14.586 14.086L16 15.5L12 19.5L8 15.5L9.414 14.086Z" fill="currentColor"/>
</svg>
`;
/**
 * The cross is centred on 12,15 and drawn as a single twelve-point outline. Its inner corners lie
 * 1.414 from the centre, as in 15 - 1.414 = 13.586, which makes the diagonal arms two units thick.
 */
export const documentExcelActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM12 13.586L9.525 11.111L8.111 12.525L10.586 15L8.111 17.475L9.525 18.889L12 16.414L14.475 18.889L15.889 17.475L13.414 15L15.889 12.525L14.475 11.111Z" fill="currentColor"/>
</svg>
`;
/**
 * The cross spans x 8.111 to 15.889 and y 11.111 to 18.889, so it stays inside the hollow page.
 * Any part that reached the frame would be blanked there instead of merging with it.
 */
export const documentExcelM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM9.525 11.111L12 13.586L14.475 11.111L15.889 12.525L13.414 15L15.889 17.475L14.475 18.889L12 16.414L9.525 18.889L8.111 17.475L10.586 15L8.111 12.525Z" fill="currentColor"/>
</svg>
`;
/**
 * The plus is traced as one outline rather than two crossed bars. Two bars would both cover the
 * square from 11,14 to 13,16, and under even-odd filling that centre would flip to the opposite of
 * the arms.
 */
export const documentNewActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM11 14H8V16H11V19H13V16H16V14H13V11H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The eight-unit plus is centred on 12,15, midway between the fold line's lower edge at y 10 and
 * the inner bottom edge at y 20, leaving one unit free above and below.
 */
export const documentNewM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM8 14H11V11H13V14H16V16H13V19H11V16H8Z" fill="currentColor"/>
</svg>
`;
/**
 * The symbol is a single contour describing three open loops. Its band is 1.6 units wide, as the
 * blunt end from y 19.795 to 21.395 shows, so it is finer than the two-unit strokes of the
 * neighbouring icons. It reaches below y 20 but stays inside the solid sheet, where it can be a
 * plain hole.
 */
export const documentPdfActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM11.303 15.27L10.807 15.182C10.696 15.811 10.222 16.314 9.6 16.461C8.979 16.609 8.329 16.372 7.948 15.86C7.567 15.348 7.526 14.658 7.846 14.105L6.46 13.305C5.869 14.328 5.89 15.593 6.515 16.596C7.14 17.599 8.267 18.176 9.446 18.097C10.624 18.018 11.664 17.296 12.149 16.219L12.321 16.692C12.922 16.473 13.594 16.633 14.032 17.097C14.471 17.562 14.591 18.243 14.338 18.829C14.085 19.416 13.507 19.795 12.869 19.795V21.395C14.05 21.395 15.136 20.744 15.692 19.702C16.248 18.659 16.185 17.395 15.527 16.414C14.869 15.432 13.723 14.893 12.548 15.012L12.872 14.626C12.382 14.215 12.184 13.553 12.367 12.941C12.55 12.329 13.08 11.885 13.714 11.811C14.349 11.737 14.966 12.047 15.286 12.6L16.671 11.8C16.08 10.777 14.974 10.162 13.793 10.202C12.612 10.241 11.549 10.928 11.028 11.989C10.507 13.05 10.613 14.311 11.303 15.27Z" fill="currentColor"/>
</svg>
`;
/**
 * The symbol's lower loop runs into the bottom frame, so it is not a subpath of its own. The page
 * cut-out goes along y 20 to x 12.869, turns up to trace the symbol and rejoins y 20 at x 15.511.
 * What the detour leaves out stays painted and joined to the frame. A separate symbol overlapping
 * the frame would be blanked between y 20 and 21.395.
 */
export const documentPdfM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H12.869V19.795C13.507 19.795 14.085 19.416 14.338 18.829C14.591 18.243 14.471 17.562 14.032 17.097C13.594 16.633 12.922 16.473 12.321 16.692L12.149 16.219C11.664 17.296 10.624 18.018 9.446 18.097C8.267 18.176 7.14 17.599 6.515 16.596C5.89 15.593 5.869 14.328 6.46 13.305L7.846 14.105C7.526 14.658 7.567 15.348 7.948 15.86C8.329 16.372 8.979 16.609 9.6 16.461C10.222 16.314 10.696 15.811 10.807 15.182L11.303 15.27C10.613 14.311 10.507 13.05 11.028 11.989C11.549 10.928 12.612 10.241 13.793 10.202C14.974 10.162 16.08 10.777 16.671 11.8L15.286 12.6C14.966 12.047 14.349 11.737 13.714 11.811C13.08 11.885 12.55 12.329 12.367 12.941C12.184 13.553 12.382 14.215 12.872 14.626L12.548 15.012C13.786 14.887 14.984 15.491 15.62 16.561C16.255 17.631 16.213 18.972 15.511 20H18V10H12ZM17.172 8L14 4.828V8Z" fill="currentColor"/>
</svg>
`;
/**
 * The lens outline has radius 3.6 around 11.2,14.2 and the inner circle radius 1.8. Sheet,
 * magnifier and inner circle count 1, 2 and 3, so the glass shows as a solid disc inside a cut-out
 * ring.
 */
export const documentSearchActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM14.353 15.938C15.218 14.368 14.797 12.4 13.363 11.323C11.93 10.245 9.922 10.386 8.654 11.654C7.386 12.922 7.245 14.93 8.323 16.363C9.4 17.797 11.368 18.218 12.938 17.353L15.493 19.907L16.907 18.493ZM13 14.2C13 15.194 12.194 16 11.2 16C10.206 16 9.4 15.194 9.4 14.2C9.4 13.206 10.206 12.4 11.2 12.4C12.194 12.4 13 13.206 13 14.2Z" fill="currentColor"/>
</svg>
`;
/**
 * The hollow page adds one more layer: sheet 1, cut-out 2, magnifier 3, inner circle 4. The ring
 * and handle are therefore painted and the glass is empty. Dropping the inner circle would leave a
 * solid disc with a handle.
 */
export const documentSearchM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM14.353 15.938L16.907 18.493L15.493 19.907L12.938 17.353C11.368 18.218 9.4 17.797 8.323 16.363C7.245 14.93 7.386 12.922 8.654 11.654C9.922 10.386 11.93 10.245 13.363 11.323C14.797 12.4 15.218 14.368 14.353 15.938ZM11.2 16C12.194 16 13 15.194 13 14.2C13 13.206 12.194 12.4 11.2 12.4C10.206 12.4 9.4 13.206 9.4 14.2C9.4 15.194 10.206 16 11.2 16Z" fill="currentColor"/>
</svg>
`;
/**
 * The six-toothed gear is centred on 12,15 and its hub circle has radius 1.6. The teeth begin at y
 * 10.501, only half a unit below the fold gap, so the gear has little room to grow before the two
 * holes collide.
 */
export const documentSettingsActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM11.044 10.501L10.991 11.894L9.815 12.573L8.582 11.922L7.625 13.579L8.805 14.321V15.679L7.625 16.421L8.582 18.078L9.815 17.427L10.991 18.106L11.044 19.499H12.956L13.009 18.106L14.185 17.427L15.418 18.078L16.375 16.421L15.195 15.679V14.321L16.375 13.579L15.418 11.922L14.185 12.573L13.009 11.894L12.956 10.501ZM13.6 15C13.6 15.884 12.884 16.6 12 16.6C11.116 16.6 10.4 15.884 10.4 15C10.4 14.116 11.116 13.4 12 13.4C12.884 13.4 13.6 14.116 13.6 15Z" fill="currentColor"/>
</svg>
`;
/**
 * The hub is the fourth layer here and comes out empty, whereas it is a solid dot in the active
 * drawing. The lowest tooth ends at y 19.499, half a unit above the frame.
 */
export const documentSettingsM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM10.991 11.894L11.044 10.501H12.956L13.009 11.894L14.185 12.573L15.418 11.922L16.375 13.579L15.195 14.321V15.679L16.375 16.421L15.418 18.078L14.185 17.427L13.009 18.106L12.956 19.499H11.044L10.991 18.106L9.815 17.427L8.582 18.078L7.625 16.421L8.805 15.679V14.321L7.625 13.579L8.582 11.922L9.815 12.573ZM12 16.6C12.884 16.6 13.6 15.884 13.6 15C13.6 14.116 12.884 13.4 12 13.4C11.116 13.4 10.4 14.116 10.4 15C10.4 15.884 11.116 16.6 12 16.6Z" fill="currentColor"/>
</svg>
`;
/**
 * This is the download arrow turned a quarter, again 8.5 units long, from x 8 to 16.5. The shaft
 * between y 14 and 16 keeps it centred on y 15.
 */
export const documentTransferActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM8 16H12.672L11.086 17.586L12.5 19L16.5 15L12.5 11L11.086 12.414L12.672 14H8Z" fill="currentColor"/>
</svg>
`;
/**
 * The slanted head edges meet the shaft at 12.672, the point where a 45-degree line from
 * 11.086,12.414 reaches y 14. Changing the shaft's width moves that point too.
 */
export const documentTransferM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM12.672 16H8V14H12.672L11.086 12.414L12.5 11L16.5 15L12.5 19L11.086 17.586Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrow is the download arrow rotated by half a turn about 12,15: each point x,y becomes 24 -
 * x, 30 - y, so the tip at 12,19.5 moves to 12,10.5. An edit to one arrow has to be carried over
 * this way to keep the pair matched.
 */
export const documentUploadActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 3V10H19V8H14V3ZM13 19V14.328L14.586 15.914L16 14.5L12 10.5L8 14.5L9.414 15.914L11 14.328V19Z" fill="currentColor"/>
</svg>
`;
/**
 * The tip at y 10.5 sits half a unit under the fold line, while the shaft ends one unit above the
 * inner bottom edge.
 */
export const documentUploadM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 3C4 2.448 4.448 2 5 2H14L20 8V21C20 21.552 19.552 22 19 22H5C4.448 22 4 21.552 4 21ZM12 4H6V20H18V10H12ZM17.172 8L14 4.828V8ZM13 14.328V19H11V14.328L9.414 15.914L8 14.5L12 10.5L16 14.5L14.586 15.914Z" fill="currentColor"/>
</svg>
`;
/**
 * A single contour with no holes needs no fill-rule attribute. The active folders that carry a
 * symbol do set even-odd, because there the symbol has to be cut out of this same shape.
 */
export const folderActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20Z" fill="currentColor"/>
</svg>
`;
/**
 * The inner contour follows the tab's slope. The outer slope has x - y = 6.5 and the inner one
 * 8.672 - 5 = 3.672, a difference of 2.828, which gives the two-unit thickness along the diagonal.
 */
export const folderM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM8.672 5H4V19H20V7H10.672Z" fill="currentColor"/>
</svg>
`;
/**
 * No width, colour or id is fixed inside the path markup: currentColor takes the surrounding text
 * colour, and without ids the same string can be inlined repeatedly on one page without clashes.
 */
export const folderActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 3C1 2.448 1.448 2 2 2H6.5L8.5 4H14C14.552 4 15 4.448 15 5V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13Z" fill="currentColor"/>
</svg>
`;
/**
 * The 16-unit folder keeps two-unit lines, so its hollow is just ten units wide and six high below
 * the tab step.
 */
export const folderS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 3C1 2.448 1.448 2 2 2H6.5L8.5 4H14C14.552 4 15 4.448 15 5V13C15 13.552 14.552 14 14 14H2C1.448 14 1 13.552 1 13ZM5.672 4H3V12H13V6H7.672Z" fill="currentColor"/>
</svg>
`;
/**
 * The bars are those of the document chart moved up by two units, with the base at y 17 instead of
 * 19. The folder's free area below the tab runs from y 7 to 19 and is centred on y 13, while the
 * document's is centred on y 15.
 */
export const folderChartActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM10 12.5H8V17H10ZM13 9H11V17H13ZM16 11H14V17H16Z" fill="currentColor"/>
</svg>
`;
/**
 * The tallest bar spans y 9 to 17, leaving two units to the inner edges at y 7 and 19.
 */
export const folderChartM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM8.672 5H4V19H20V7H10.672ZM8 12.5H10V17H8ZM11 9H13V17H11ZM14 11H16V17H14Z" fill="currentColor"/>
</svg>
`;
/**
 * The arrow is the document's download arrow with 2 subtracted from each y, for example 15.672
 * becoming 13.672. A change to the shared arrow shape therefore has to be made in both families.
 */
export const folderDownloadActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM11 9V13.672L9.414 12.086L8 13.5L12 17.5L16 13.5L14.586 12.086L13 13.672V9Z" fill="currentColor"/>
</svg>
`;
/**
 * Inside the hollow folder the arrow counts as the third layer and is painted, with its tip at y
 * 17.5 standing 1.5 units above the inner bottom edge.
 */
export const folderDownloadM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM8.672 5H4V19H20V7H10.672ZM11 13.672V9H13V13.672L14.586 12.086L16 13.5L12 17.5L8 13.5L9.414 12.086Z" fill="currentColor"/>
</svg>
`;
/**
 * The gear is centred on 12,13 here. Its outline and its hub circle are separate subpaths and must
 * move together, or the hub drifts off centre.
 */
export const folderSettingsActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM11.044 8.501L10.991 9.894L9.815 10.573L8.582 9.922L7.625 11.579L8.805 12.321V13.679L7.625 14.421L8.582 16.078L9.815 15.427L10.991 16.106L11.044 17.499H12.956L13.009 16.106L14.185 15.427L15.418 16.078L16.375 14.421L15.195 13.679V12.321L16.375 11.579L15.418 9.922L14.185 10.573L13.009 9.894L12.956 8.501ZM13.6 13C13.6 13.884 12.884 14.6 12 14.6C11.116 14.6 10.4 13.884 10.4 13C10.4 12.116 11.116 11.4 12 11.4C12.884 11.4 13.6 12.116 13.6 13Z" fill="currentColor"/>
</svg>
`;
/**
 * Folder, hollow, gear and hub nest four deep, which leaves the hub empty. Removing the hollow
 * would shift the count by one and swap ink and gap in the gear.
 */
export const folderSettingsM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM8.672 5H4V19H20V7H10.672ZM10.991 9.894L11.044 8.501H12.956L13.009 9.894L14.185 10.573L15.418 9.922L16.375 11.579L15.195 12.321V13.679L16.375 14.421L15.418 16.078L14.185 15.427L13.009 16.106L12.956 17.499H11.044L10.991 16.106L9.815 15.427L8.582 16.078L7.625 14.421L8.805 13.679V12.321L7.625 11.579L8.582 9.922L9.815 10.573ZM12 14.6C12.884 14.6 13.6 13.884 13.6 13C13.6 12.116 12.884 11.4 12 11.4C11.116 11.4 10.4 12.116 10.4 13C10.4 13.884 11.116 14.6 12 14.6Z" fill="currentColor"/>
</svg>
`;
/**
 * The shaft lies between y 12 and 14, so the arrow points right along the folder's centre line at
 * y 13.
 */
export const folderTransferActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM8 14H12.672L11.086 15.586L12.5 17L16.5 13L12.5 9L11.086 10.414L12.672 12H8Z" fill="currentColor"/>
</svg>
`;
export const folderTransferM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM8.672 5H4V19H20V7H10.672ZM12.672 14H8V12H12.672L11.086 10.414L12.5 9L16.5 13L12.5 17L11.086 15.586Z" fill="currentColor"/>
</svg>
`;
/**
 * The half turn that links download and upload uses 12,13 as its centre here, so the tip goes from
 * y 17.5 to 26 - 17.5 = 8.5.
 */
export const folderUploadActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM13 17V12.328L14.586 13.914L16 12.5L12 8.5L8 12.5L9.414 13.914L11 12.328V17Z" fill="currentColor"/>
</svg>
`;
export const folderUploadM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 4C2 3.448 2.448 3 3 3H9.5L11.5 5H21C21.552 5 22 5.448 22 6V20C22 20.552 21.552 21 21 21H3C2.448 21 2 20.552 2 20ZM8.672 5H4V19H20V7H10.672ZM13 12.328V17H11V12.328L9.414 13.914L8 12.5L12 8.5L16 12.5L14.586 13.914Z" fill="currentColor"/>
</svg>
`;
/**
 * The first subpath is the gap between the back panel and the tilted front panel; the outer shape
 * comes second. Subpath order has no effect on even-odd filling. The front panel leans out to x
 * 23, one unit further than the closed folder.
 */
export const folderOpenActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5V14.5L6 9H18V7H11.086L9.086 5ZM20 5V9H23L20.201 19.263C20.082 19.698 19.687 20 19.236 20H3C2.448 20 2 19.552 2 19V3H9.914L11.914 5Z" fill="currentColor"/>
</svg>
`;
/**
 * This is the active drawing plus one last subpath that hollows the front panel. Its sides run
 * parallel to the panel's: the right one shifts by about 0.273 in x per unit of y on both
 * contours, so the slanted frame keeps an even thickness.
 */
export const folderOpenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 5V14.5L6 9H18V7H11.086L9.086 5ZM20 5V9H23L20.201 19.263C20.082 19.698 19.687 20 19.236 20H3C2.448 20 2 19.552 2 19V3H9.914L11.914 5ZM20.381 11H7.401L4.855 18H18.472Z" fill="currentColor"/>
</svg>
`;
/**
 * The front panel's corner touches x 16, the edge of the viewBox, so nothing can be added to its
 * right without being cut off. The gap behind the panel narrows to one unit, y 5 to 6, to the
 * right of the tab.
 */
export const folderOpenActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4V8.667L4 6H11V5H6.586L5.586 4ZM13 3V6H16L13.719 13.298C13.589 13.716 13.202 14 12.765 14H2C1.448 14 1 13.552 1 13V2H6.414L7.414 3Z" fill="currentColor"/>
</svg>
`;
/**
 * The added cut-out spans y 8 to 12 in a panel that runs from y 6 to 14, leaving two-unit bands
 * above and below it.
 */
export const folderOpenS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 4V8.667L4 6H11V5H6.586L5.586 4ZM13 3V6H16L13.719 13.298C13.589 13.716 13.202 14 12.765 14H2C1.448 14 1 13.552 1 13V2H6.414L7.414 3ZM13.28 8H5.386L3.886 12H12.03Z" fill="currentColor"/>
</svg>
`;
/**
 * The rear folder is reduced to an L-shaped band to the left of and below the front one, with two
 * units of space between them. As the shapes neither overlap nor contain holes, the default fill
 * rule is enough.
 */
export const foldersActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M6 3C6 2.448 6.448 2 7 2H12L14 4H21C21.552 4 22 4.448 22 5V17C22 17.552 21.552 18 21 18H7C6.448 18 6 17.552 6 17ZM2 22V7H4V20H18V22Z" fill="currentColor"/>
</svg>
`;
/**
 * Only the front folder gets a cut-out; the L-shaped band is already two units thick and serves
 * both versions unchanged.
 */
export const foldersM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M6 3C6 2.448 6.448 2 7 2H12L14 4H21C21.552 4 22 4.448 22 5V17C22 17.552 21.552 18 21 18H7C6.448 18 6 17.552 6 17ZM11.172 4H8V16H20V6H13.172ZM2 22V7H4V20H18V22Z" fill="currentColor"/>
</svg>
`;
/**
 * On the small grid the space between the front folder and the L-shaped band is one unit, x 3 to 4
 * and y 12 to 13, half that of the larger drawing.
 */
export const foldersActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M4 2C4 1.448 4.448 1 5 1H8L10 3H14C14.552 3 15 3.448 15 4V11C15 11.552 14.552 12 14 12H5C4.448 12 4 11.552 4 11ZM1 15V5H3V13H12V15Z" fill="currentColor"/>
</svg>
`;
export const foldersS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M4 2C4 1.448 4.448 1 5 1H8L10 3H14C14.552 3 15 3.448 15 4V11C15 11.552 14.552 12 14 12H5C4.448 12 4 11.552 4 11ZM7.172 3H6V10H13V5H9.172ZM1 15V5H3V13H12V15Z" fill="currentColor"/>
</svg>
`;
/**
 * The two pages are mirror images about x 12 and stay apart by the gap from x 11 to 13. Their
 * edges drop 2.7 over 9 units of width, a slope of 0.3.
 */
export const libraryActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 3L11 5.7V21.7L2 19ZM13 5.7L22 3V19L13 21.7Z" fill="currentColor"/>
</svg>
`;
/**
 * The slope is steeper here, 2.143 over 6 units or about 0.357, with the mirror line at x 8 and
 * the page gap from x 7 to 9.
 */
export const libraryActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 1.5L7 3.643V14.143L1 12ZM9 3.643L15 1.5V12L9 14.143Z" fill="currentColor"/>
</svg>
`;
/**
 * Both pages form one outer contour, and the two cut-outs leave the spine standing between x 11
 * and 13. At x 4 the outer edge is at y 3.6 and the cut-out at 5.688; measured across the slope,
 * those 2.088 units make a line two units thick.
 */
export const libraryOpenM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 3L12 6L22 3V19L12 22L2 19ZM11 7.788L4 5.688V17.512L11 19.612ZM20 5.688L13 7.788V19.612L20 17.512Z" fill="currentColor"/>
</svg>
`;
/**
 * This is the hollow counterpart of the small active drawing. At 24 units the hollow version is
 * registered under a key containing "open", so the library keys cannot be derived by just swapping
 * the size suffix.
 */
export const libraryS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 1.5L8 4L15 1.5V12L8 14.5L1 12ZM7 5.767L3 4.338V10.591L7 12.019ZM13 4.338L9 5.767V12.019L13 10.591Z" fill="currentColor"/>
</svg>
`;
/**
 * Each marker is centred on its line, the square on y 5 and the circle on y 19. The middle line at
 * y 11 to 13 has no marker. Nothing overlaps, so no fill rule is set.
 */
export const listIndefiniteActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M2 2H8V8H2ZM8 19C8 20.657 6.657 22 5 22C3.343 22 2 20.657 2 19C2 17.343 3.343 16 5 16C6.657 16 8 17.343 8 19ZM11 4H22V6H11ZM11 11H22V13H11ZM11 18H22V20H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The markers become two-unit outlines through a 2 by 2 square hole and a circle of radius 1
 * inside the one of radius 3. The lines at the right are the same as in the active version.
 */
export const listIndefiniteM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M2 2H8V8H2ZM8 19C8 20.657 6.657 22 5 22C3.343 22 2 20.657 2 19C2 17.343 3.343 16 5 16C6.657 16 8 17.343 8 19ZM6 4H4V6H6ZM5 20C5.552 20 6 19.552 6 19C6 18.448 5.552 18 5 18C4.448 18 4 18.448 4 19C4 19.552 4.448 20 5 20ZM11 4H22V6H11ZM11 11H22V13H11ZM11 18H22V20H11Z" fill="currentColor"/>
</svg>
`;
/**
 * The lines start at x 7, two units to the right of the four-unit markers, and reach x 15 to leave
 * a one-unit margin.
 */
export const listIndefiniteActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 1H5V5H1ZM5 13C5 14.105 4.105 15 3 15C1.895 15 1 14.105 1 13C1 11.895 1.895 11 3 11C4.105 11 5 11.895 5 13ZM7 2H15V4H7ZM7 7H15V9H7ZM7 12H15V14H7Z" fill="currentColor"/>
</svg>
`;
/**
 * The marker outlines are one unit thick, unlike the two-unit frames of the other small icons. A
 * two-unit frame would fill a marker only four units wide and make it look the same as the active
 * one.
 */
export const listIndefiniteS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M1 1H5V5H1ZM5 13C5 14.105 4.105 15 3 15C1.895 15 1 14.105 1 13C1 11.895 1.895 11 3 11C4.105 11 5 11.895 5 13ZM4 2H2V4H4ZM3 14C3.552 14 4 13.552 4 13C4 12.448 3.552 12 3 12C2.448 12 2 12.448 2 13C2 13.552 2.448 14 3 14ZM7 2H15V4H7ZM7 7H15V9H7ZM7 12H15V14H7Z" fill="currentColor"/>
</svg>
`;

/**
 * Lookup table from icon name to SVG markup. Keys ending in -m hold 24-unit drawings and those
 * ending in -s 16-unit ones, while "active" marks the solid variant. With no type annotation,
 * keyof typeof documents yields exactly these names, so a renamed or dropped key shows up as a
 * type error wherever that union is used. Not every icon exists in each size and state, so a name
 * assembled from parts may have no entry and give undefined at run time.
 */
export const documents = {
  'archive-active-m': archiveActiveM,
  'archive-m': archiveM,
  'clipboard-active-m': clipboardActiveM,
  'clipboard-m': clipboardM,
  'document-active-m': documentActiveM,
  'document-m': documentM,
  'document-active-s': documentActiveS,
  'document-s': documentS,
  'document-chart-active-m': documentChartActiveM,
  'document-chart-m': documentChartM,
  'document-download-active-m': documentDownloadActiveM,
  'document-download-m': documentDownloadM,
  'document-excel-active-m': documentExcelActiveM,
  'document-excel-m': documentExcelM,
  'document-new-active-m': documentNewActiveM,
  'document-new-m': documentNewM,
  'document-pdf-active-m': documentPdfActiveM,
  'document-pdf-m': documentPdfM,
  'document-search-active-m': documentSearchActiveM,
  'document-search-m': documentSearchM,
  'document-settings-active-m': documentSettingsActiveM,
  'document-settings-m': documentSettingsM,
  'document-transfer-active-m': documentTransferActiveM,
  'document-transfer-m': documentTransferM,
  'document-upload-active-m': documentUploadActiveM,
  'document-upload-m': documentUploadM,
  'folder-active-m': folderActiveM,
  'folder-m': folderM,
  'folder-active-s': folderActiveS,
  'folder-s': folderS,
  'folder-chart-active-m': folderChartActiveM,
  'folder-chart-m': folderChartM,
  'folder-download-active-m': folderDownloadActiveM,
  'folder-download-m': folderDownloadM,
  'folder-settings-active-m': folderSettingsActiveM,
  'folder-settings-m': folderSettingsM,
  'folder-transfer-active-m': folderTransferActiveM,
  'folder-transfer-m': folderTransferM,
  'folder-upload-active-m': folderUploadActiveM,
  'folder-upload-m': folderUploadM,
  'folder-open-active-m': folderOpenActiveM,
  'folder-open-m': folderOpenM,
  'folder-open-active-s': folderOpenActiveS,
  'folder-open-s': folderOpenS,
  'folders-active-m': foldersActiveM,
  'folders-m': foldersM,
  'folders-active-s': foldersActiveS,
  'folders-s': foldersS,
  'library-active-m': libraryActiveM,
  'library-active-s': libraryActiveS,
  'library-open-m': libraryOpenM,
  'library-s': libraryS,
  'list-indefinite-active-m': listIndefiniteActiveM,
  'list-indefinite-m': listIndefiniteM,
  'list-indefinite-active-s': listIndefiniteActiveS,
  'list-indefinite-s': listIndefiniteS,
};
