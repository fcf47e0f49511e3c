/** The three spinners of the legacy group. Unlike all other pictures they are stroked, and two of them turn. */

export const spinnerSecondary = turningRing(
  '<circle cx="50" cy="50" r="43" fill="none" stroke="currentColor" stroke-width="14" stroke-opacity="0.1"/>',
  'stroke="currentColor" stroke-width="14" stroke-dasharray="70 200"',
);

export const spinnerTertiary = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
<rect x="3" y="3" width="18" height="18" rx="9" stroke="currentColor" stroke-width="2" stroke-opacity="0.1"/>
<path d="M3 12C3 7.02944 7.02944 3 12 3" stroke="currentColor" stroke-width="2"/>
</svg>
`;

/** The white arc is one unit wider than the track, so that no edge of the track shows beside it. */
export const spinner = turningRing(
  '<circle cx="50" cy="50" r="43" fill="none" stroke="currentColor" stroke-width="13"/>',
  'stroke="#ffffff" stroke-width="14" stroke-dasharray="145 60"',
);

export const legacy = {
  'spinner-secondary': spinnerSecondary,
  'spinner-tertiary': spinnerTertiary,
  spinner: spinner,
};

function turningRing(track: string, arc: string) {
  return `<?xml version="1.0" encoding="utf-8"?>
<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="18px" height="18px" viewBox="0 0 100 100" preserveAspectRatio="xMidYMid" style="margin: auto; background: none; display: block; shape-rendering: auto;">
${track}
<circle cx="50" cy="50" r="43" fill="none" ${arc}>
<animateTransform attributeName="transform" type="rotate" values="0 50 50;360 50 50" keyTimes="0;1" dur="1.5s" repeatCount="indefinite"/>
</circle>
</svg>
`;
}
