/** How a level meter is divided into segments, and what is drawn of them at a level. Places are in percent, from the foot. */

const MAX_SEGMENTS = 35;
const MIN_SEGMENTS = 10;
/** The more rows of meters there are, the lower each is. */
const INCREMENT_SEGMENTS = 5;

const PERCENTAGE_GREEN = 40;
const PERCENTAGE_ORANGE = 20;
const PERCENTAGE_RED = 100 - (PERCENTAGE_GREEN + PERCENTAGE_ORANGE);
const DIVIDER_HEIGHT = 1.5;

const GREEN = 'var(--theme-accent-success-indicator)';
const ORANGE = 'var(--theme-system-warning-default)';
const RED = 'var(--theme-system-danger-default)';
const DIVIDER = 'var(--theme-content-subtle)';

interface Run {
  /** None where the background shows. */
  color?: string;
  from: number;
  to: number;
}

interface Band extends Run {
  isDivider: boolean;
}

export function getNumSegments(numRows: number) {
  return Math.max(MIN_SEGMENTS, MAX_SEGMENTS - numRows * INCREMENT_SEGMENTS);
}

/** Segments with a gap above each but the last. */
export function generateBands(numSegments: number): Band[] {
  const shareOf = (color: string, percentage: number) =>
    Array<string>(Math.floor((numSegments * percentage) / 100)).fill(color);
  const colors = [
    ...shareOf(GREEN, PERCENTAGE_GREEN),
    ...shareOf(ORANGE, PERCENTAGE_ORANGE),
    ...shareOf(RED, PERCENTAGE_RED),
  ];
  const height = (100 - numSegments * DIVIDER_HEIGHT) / numSegments;
  return colors.flatMap((color, index) => {
    const from = index * (height + DIVIDER_HEIGHT);
    const to = from + height;
    const divider = { color: DIVIDER, isDivider: true, from: to, to: to + DIVIDER_HEIGHT };
    return [{ color, isDivider: false, from, to }, ...(index < colors.length - 1 ? [divider] : [])];
  });
}

/** Segments are lit up to the level, in part too. Between lit ones there is nothing, between the others a line. */
export function getResponsiveGradient(percent: number, bands: readonly Band[]): Run[] {
  const runs = bands.flatMap(({ color, isDivider, from, to }): Run[] => {
    if (isDivider) return [{ color: percent < from ? color : undefined, from, to }];
    const end = Math.min(Math.max(percent, from), to);
    return [
      { color, from, to: end },
      { from: end, to },
    ];
  });
  const top = bands.at(-1)!;
  return [...runs, { color: percent >= top.to ? top.color : undefined, from: top.to, to: 100 }];
}

export function toGradient(runs: readonly Run[]) {
  const stops = runs
    .filter(({ from, to }) => to > from)
    .map(({ color = 'transparent', from, to }) => `${color} ${from}% ${to}%`);
  return `linear-gradient(to top, ${stops.join(', ')})`;
}
