// Written by `npm run icons` from ../drawings/miscellaneous.ts; changes belong there.
export const auctionS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M1 13H9V15H1Z" fill="currentColor"/>
<path fill-rule="evenodd" clip-rule="evenodd" d="M6.929 0.687C7.32 0.296 7.953 0.296 8.344 0.687L10.889 3.232C11.28 3.623 11.28 4.256 10.889 4.646L9.475 6.061L14.778 11.364L13.364 12.778L8.061 7.475L6.293 9.243C5.902 9.633 5.269 9.633 4.879 9.243L2.333 6.697C1.943 6.307 1.943 5.673 2.333 5.283ZM8.768 3.939L7.636 2.808L4.454 5.99L5.586 7.121Z" fill="currentColor"/>
</svg>
`;
/**
 * Three outlines share one path. The cap, with its two-unit-wide tassel down to y 17, is drawn
 * first, then the body and the board are cut out of it. Both inner outlines run against the outer
 * one, so the holes stay open under either fill rule.
 */
export const graduationCapM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M12 3L23 9V17H21V10.091L19 11.182V14.851C19 15.918 18.433 16.905 17.512 17.443L14.519 19.188C12.963 20.096 11.037 20.096 9.481 19.188L6.488 17.443C5.567 16.905 5 15.918 5 14.851V11.182L1 9ZM17 12.273L12 15L7 12.273V14.851C7 15.207 7.189 15.536 7.496 15.715L10.488 17.461C11.422 18.005 12.578 18.005 13.512 17.461L16.504 15.715C16.811 15.536 17 15.207 17 14.851ZM18.8 9L12 5.3L5.2 9L12 12.7Z" fill="currentColor"/>
</svg>
`;
/**
 * The round end is a disc of radius 5.5 around (7.5, 16.5) with a hole of radius 3.5, which leaves
 * a wall 2 units thick, equal to the width of the shaft. Moving one circle without the other makes
 * the wall uneven.
 */
export const keyM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M10.617 11.969L19.874 2.711L21.289 4.126L20.581 4.833L22.703 6.954L21.289 8.368L19.167 6.247L17.753 7.661L19.874 9.782L18.46 11.197L16.339 9.075L12.031 13.383C13.643 15.725 13.203 18.909 11.018 20.728C8.832 22.546 5.621 22.399 3.611 20.389C1.601 18.379 1.454 15.168 3.272 12.982C5.091 10.797 8.275 10.357 10.617 11.969ZM7.5 20C9.433 20 11 18.433 11 16.5C11 14.567 9.433 13 7.5 13C5.567 13 4 14.567 4 16.5C4 18.433 5.567 20 7.5 20Z" fill="currentColor"/>
</svg>
`;
/**
 * The bulb is drawn as shell, hollow and base strip, with the flash last. A point in the flash
 * lies inside three outlines (shell, hollow, flash), an odd count, so evenodd paints it again. The
 * flash has to stay within the hollow, whose top is at y 3, or it would cut into the shell.
 */
export const lightbulbFlashM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M16 15.928V18H8V15.928C4.864 14.118 3.335 10.427 4.273 6.929C5.21 3.432 8.379 1 12 1C15.621 1 18.79 3.432 19.727 6.929C20.665 10.427 19.136 14.118 16 15.928ZM10 14.657V16H14V14.657C16.755 13.683 18.408 10.866 17.914 7.985C17.419 5.105 14.922 3 12 3C9.078 3 6.581 5.105 6.086 7.985C5.592 10.866 7.245 13.683 10 14.657ZM8 20H16V22H8ZM13 3.5L12.5 8H15.5L11 14.5L11.5 10H8.5Z" fill="currentColor"/>
</svg>
`;
/**
 * Shell and base match lightbulbFlashM. The stem is not a shape of its own: the outline of the
 * hollow turns up at x 11, across at y 10 and down at x 13, so that strip is never cut away.
 */
export const lightbulbM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M16 15.928V18H8V15.928C4.864 14.118 3.335 10.427 4.273 6.929C5.21 3.432 8.379 1 12 1C15.621 1 18.79 3.432 19.727 6.929C20.665 10.427 19.136 14.118 16 15.928ZM10 14.657V16H11V10H13V16H14V14.657C16.755 13.683 18.408 10.866 17.914 7.985C17.419 5.105 14.922 3 12 3C9.078 3 6.581 5.105 6.086 7.985C5.592 10.866 7.245 13.683 10 14.657ZM8 20H16V22H8Z" fill="currentColor"/>
</svg>
`;
/**
 * Redrawn for the 16 grid instead of scaled by two thirds, which would thin the 2-unit wall to
 * about 1.33. Radii 5.5 and 3.5 keep it at 2, while the gap above the base strip drops from 2
 * units to 1.
 */
export const lightbulbS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11 11.11V12H5V11.11C2.959 9.782 2.035 7.27 2.727 4.935C3.42 2.601 5.565 1 8 1C10.435 1 12.58 2.601 13.273 4.935C13.965 7.27 13.041 9.782 11 11.11ZM7 9.854V7H9V9.854C10.665 9.358 11.714 7.714 11.463 5.995C11.212 4.275 9.738 3 8 3C6.262 3 4.788 4.275 4.537 5.995C4.286 7.714 5.335 9.358 7 9.854ZM5 13H11V15H5Z" fill="currentColor"/>
</svg>
`;
/**
 * Four separate wedges of a disc of radius 10. Each tip stops one unit from the centre (12, 12),
 * and that offset alone opens the diagonal gaps, about 1.41 wide. The radius equals that of
 * placeholderM, so swapping the two keeps the outer size.
 */
export const placeholderActiveM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M18.553 19.553C14.793 22.816 9.207 22.816 5.447 19.553L12 13Z" fill="currentColor"/>
<path d="M4.447 18.553C1.184 14.793 1.184 9.207 4.447 5.447L11 12Z" fill="currentColor"/>
<path d="M5.447 4.447C9.207 1.184 14.793 1.184 18.553 4.447L12 11Z" fill="currentColor"/>
<path d="M19.553 5.447C22.816 9.207 22.816 14.793 19.553 18.553L13 12Z" fill="currentColor"/>
</svg>
`;
/**
 * Same construction with radius 7 around (8, 8). The tips are still one unit off centre, so the
 * gaps stay as wide as in the larger drawing.
 */
export const placeholderActiveS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M12.424 13.424C9.849 15.525 6.151 15.525 3.576 13.424L8 9Z" fill="currentColor"/>
<path d="M2.576 12.424C0.475 9.849 0.475 6.151 2.576 3.576L7 8Z" fill="currentColor"/>
<path d="M3.576 2.576C6.151 0.475 9.849 0.475 12.424 2.576L8 7Z" fill="currentColor"/>
<path d="M13.424 3.576C15.525 6.151 15.525 9.849 13.424 12.424L9 8Z" fill="currentColor"/>
</svg>
`;
/**
 * A full disc of radius 10 with four wedges cut out, so the rim and the cross are what remains.
 * The wedges reach radius 8, giving a 2-unit rim, and neighbouring tips such as (13.414, 12) and
 * (12, 13.414) lie 2 apart, giving bars of the same width.
 */
export const placeholderM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M22 12C22 16.865 18.499 21.024 13.705 21.854C8.911 22.683 4.216 19.942 2.581 15.36C0.947 10.777 2.847 5.683 7.084 3.292C11.321 0.9 16.664 1.905 19.743 5.671C21.203 7.458 22 9.693 22 12ZM18.32 16.905C20.56 14.019 20.56 9.981 18.32 7.095L13.414 12ZM16.905 18.32L12 13.414L7.095 18.32C9.981 20.56 14.019 20.56 16.905 18.32ZM5.68 16.905L10.586 12L5.68 7.095C3.44 9.981 3.44 14.019 5.68 16.905ZM7.095 5.68L12 10.586L16.905 5.68C14.019 3.44 9.981 3.44 7.095 5.68Z" fill="currentColor"/>
</svg>
`;
/**
 * Disc radius 7 and wedge radius 5 keep the rim at 2 units, the same as in placeholderM.
 */
export const placeholderS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M15 8C15 11.434 12.509 14.361 9.119 14.91C5.729 15.459 2.441 13.467 1.358 10.209C0.274 6.95 1.714 3.387 4.758 1.796C7.802 0.206 11.55 1.058 13.606 3.808C14.511 5.018 15 6.489 15 8ZM12.171 10.757C13.276 9.085 13.276 6.915 12.171 5.243L9.414 8ZM10.757 12.171L8 9.414L5.243 12.171C6.915 13.276 9.085 13.276 10.757 12.171ZM3.829 10.757L6.586 8L3.829 5.243C2.724 6.915 2.724 9.085 3.829 10.757ZM5.243 3.829L8 6.586L10.757 3.829C9.085 2.724 6.915 2.724 5.243 3.829Z" fill="currentColor"/>
</svg>
`;
/**
 * The one drawing in this set on a 12 grid. Radii 5 and 3 still give a 2-unit rim, so the four
 * openings become very small.
 */
export const placeholderXs = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
<path fill-rule="evenodd" clip-rule="evenodd" d="M11 6C11 8.48 9.182 10.586 6.727 10.947C4.273 11.308 1.926 9.815 1.212 7.439C0.498 5.064 1.633 2.524 3.879 1.472C6.125 0.42 8.803 1.174 10.171 3.243C10.712 4.061 11 5.02 11 6ZM8.707 7.293C9.098 6.475 9.098 5.525 8.707 4.707L7.414 6ZM7.293 8.707L6 7.414L4.707 8.707C5.525 9.098 6.475 9.098 7.293 8.707ZM3.293 7.293L4.586 6L3.293 4.707C2.902 5.525 2.902 6.475 3.293 7.293ZM4.707 3.293L6 4.586L7.293 3.293C6.475 2.902 5.525 2.902 4.707 3.293Z" fill="currentColor"/>
</svg>
`;
/**
 * The body has a window from (3, 6) to (11, 9), and the dot is a path of its own centred in it at
 * (7, 7.5). Shifting the window means shifting the dot too.
 */
export const plugS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M8 7.5C8 8.052 7.552 8.5 7 8.5C6.448 8.5 6 8.052 6 7.5C6 6.948 6.448 6.5 7 6.5C7.552 6.5 8 6.948 8 7.5Z" fill="currentColor"/>
<path fill-rule="evenodd" clip-rule="evenodd" d="M3 1H5V4H9V1H11V4H12C12.552 4 13 4.448 13 5V10C13 10.552 12.552 11 12 11H8V12.5C8 12.776 8.224 13 8.5 13H15V15H8.5C7.119 15 6 13.881 6 12.5V11H2C1.448 11 1 10.552 1 10V5C1 4.448 1.448 4 2 4H3ZM11 6H3V9H11Z" fill="currentColor"/>
</svg>
`;
/**
 * Both bars are 2 units wide and finish on the same right and bottom limits, which makes them
 * point to the lower right corner.
 */
export const resizeHandleS = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M14.707 2.707L2.707 14.707L1.293 13.293L13.293 1.293Z" fill="currentColor"/>
<path d="M14.707 8.707L8.707 14.707L7.293 13.293L13.293 7.293Z" fill="currentColor"/>
</svg>
`;
/**
 * No fill rule is set, so the default nonzero applies; the three pieces do not overlap and need no
 * holes. The long tool lies across the middle, and the other is split into handle and shaft, each
 * stopping 1.5 units from it so that it seems to pass behind.
 */
export const toolsM = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<path d="M10.423 8.302L20.132 18.01C20.718 18.596 20.718 19.546 20.132 20.132C19.546 20.718 18.596 20.718 18.01 20.132L8.302 10.423C6.365 11.433 3.998 11.069 2.454 9.525C0.91 7.981 0.547 5.614 1.556 3.678L5.282 7.404L7.404 5.282L3.678 1.556C5.614 0.547 7.981 0.91 9.525 2.454C11.069 3.998 11.433 6.365 10.423 8.302ZM7.05 13.414C7.636 12.828 8.586 12.828 9.172 13.414L10.586 14.828C11.172 15.414 11.172 16.364 10.586 16.95L6.343 21.192C5.757 21.778 4.808 21.778 4.222 21.192L2.808 19.778C2.222 19.192 2.222 18.243 2.808 17.657ZM19.071 6.343L14.828 10.586L13.414 9.172L17.657 4.929L20.132 1.04L22.96 3.868Z" fill="currentColor"/>
</svg>
`;

/**
 * Keys end in the size: m is a 24 grid, s is 16 and xs is 12. Not every picture has every size;
 * plug exists only as s and key only as m, so a key built from name plus size can yield undefined.
 * With no type annotation, the exact key names stay in the inferred type, and a caller can derive
 * a union from them with keyof typeof. The values are complete svg strings ending in a newline.
 */
export const miscellaneous = {
  'auction-s': auctionS,
  'graduation-cap-m': graduationCapM,
  'key-m': keyM,
  'lightbulb-flash-m': lightbulbFlashM,
  'lightbulb-m': lightbulbM,
  'lightbulb-s': lightbulbS,
  'placeholder-active-m': placeholderActiveM,
  'placeholder-active-s': placeholderActiveS,
  'placeholder-m': placeholderM,
  'placeholder-s': placeholderS,
  'placeholder-xs': placeholderXs,
  'plug-s': plugS,
  'resize-handle-s': resizeHandleS,
  'tools-m': toolsM,
};
