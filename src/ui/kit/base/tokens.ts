/**
 * The kit's style variables. A style asks for the most special one, and its fallbacks lead down to a literal colour:
 *
 *     css`color: ${color('input-default-data-idle')}`
 *
 * So elements look complete on a page that defines none, and a page may define any of them (see `theme.css`).
 */
import { type CSSResult, unsafeCSS } from 'lit';

const PALETTE: Record<string, Record<string, string>> = {
  gray: {
    100: '#F0F1F3',
    300: '#B7BBC3',
    400: '#9FA4AD',
    500: '#848B95',
    700: '#5E6773',
    900: '#3A424B',
    black: '#101820',
    white: '#fff',
  },
  blue: { 300: '#92BEFC', 700: '#0067B9', 900: '#00427A', 1000: '#00305B' },
  red: { 100: '#FEEEEF', 300: '#FFA3AB', 500: '#F64C5A', 700: '#C81A28', 900: '#840D17', 1000: '#64060E' },
  green: { 100: '#E4F6EF', 500: '#2E9E6F', 700: '#16744D' },
  orange: { 100: '#FEEFE7', 500: '#E76423', 700: '#AE4410', 900: '#702C0A' },
  purple: { 100: '#F6EEFC', 500: '#B16EE0', 700: '#8E3DC7' },
};

const STEPS = { weakest: '100', weaker: '300', weak: '500', medium: '700', strong: '900', stronger: '1000' };

/** Palette and resting step of each intent. */
const INTENTS = {
  primary: ['blue', 'medium'],
  neutral: ['gray', 'medium'],
  danger: ['red', 'medium'],
  success: ['green', 'weak'],
  warning: ['orange', 'weak'],
  highlight: ['purple', 'weak'],
} as const;

const BASE = {
  'content-default': 'gray-black',
  'content-inverse': 'gray-white',
  'content-medium': 'gray-700',
  'content-weak': 'gray-500',
  'content-silent': 'gray-400',
  'layout-container': 'gray-white',
  'layout-divider-default': 'gray-300',
  'layout-ghost': 'rgba(255, 255, 255, 0)',
  'layout-overlay': 'rgba(94.095, 103.02, 115.005, 0.75)',
  'interactive-focus': 'system-highlight-default',
  'interactive-primary-disabled': 'system-primary-weaker',
};

/** Hover, pressed and disabled looks that no palette step gives. */
const blue56 = 'rgba(57.885, 142.035, 233.07, 0.56)';
const blue18 = 'rgba(146.115, 189.975, 251.94, 0.18)';
const blue58 = 'rgba(146.115, 189.975, 251.94, 0.58)';
const gray20 = 'rgba(183.09, 186.915, 195.075, 0.2)';
const gray58 = 'rgba(132.09, 138.975, 148.92, 0.58)';
const gray36 = 'rgba(132.09, 138.975, 148.92, 0.36)';
const gray50 = 'rgba(132.09, 138.975, 148.92, 0.5)';
const gray43 = 'rgba(132.09, 138.975, 148.92, 0.43)';
const white26 = 'rgba(255, 255, 255, 0.26)';
const white42 = 'rgba(255, 255, 255, 0.42)';
const white58 = 'rgba(255, 255, 255, 0.58)';
const white75 = 'rgba(255, 255, 255, 0.75)';
const red50 = 'rgba(246.075, 75.99, 90.015, 0.5)';
const red18 = 'rgba(255, 162.945, 171.105, 0.18)';

const text = 'content-default';
const inverse = 'content-inverse';
const none = null;

type Row = (string | null)[];
const same = (value: string): Row => [value, value, value, value];
const primary: Row = ['system-primary-default', 'system-primary-strong', 'system-primary-stronger', blue56];
const neutral: Row = ['system-neutral-weak', 'system-neutral-default', 'system-neutral-strong', gray58];
const danger: Row = ['system-danger-default', 'system-danger-strong', 'system-danger-stronger', red50];
const quietText: Row = [text, text, text, gray58];
const inverseText: Row = [inverse, inverse, inverse, white26];
const grayWash: Row = [none, gray20, 'system-neutral-weaker', none];
const inverseWash: Row = [none, gray36, gray50, none];
const redWash: Row = [none, red18, 'system-danger-weaker', none];
const field: Row = ['layout-container', 'layout-container', 'layout-container', none];

/** Columns: idle, hover, pressed, disabled. */
const STATE_ROLES: Record<string, Row> = {
  'action-default-strong-background': primary,
  'action-default-strong-content': same(inverse),
  'action-default-medium-background': [none, blue18, 'system-primary-weaker', none],
  'action-default-medium-border': primary,
  'action-default-medium-content': primary,
  'action-default-weak-background': grayWash,
  'action-default-weak-border': neutral,
  'action-default-weak-content': quietText,
  'action-default-weakest-background': grayWash,
  'action-default-weakest-content': quietText,
  'action-inverse-strong-background': [inverse, white75, inverse, white42],
  'action-inverse-strong-content': same(text),
  'action-inverse-medium-background': inverseWash,
  'action-inverse-medium-border': inverseText,
  'action-inverse-medium-content': inverseText,
  'action-inverse-weak-background': inverseWash,
  'action-inverse-weak-border': [white58, white58, inverse, white26],
  'action-inverse-weak-content': inverseText,
  'action-inverse-weakest-background': inverseWash,
  'action-inverse-weakest-content': inverseText,
  'action-danger-strong-background': danger,
  'action-danger-strong-content': same(inverse),
  'action-danger-medium-background': redWash,
  'action-danger-medium-border': danger,
  'action-danger-medium-content': danger,
  'action-danger-weak-background': redWash,
  'action-danger-weak-border': ['system-danger-weaker', 'system-danger-weak', 'system-danger-default', red18],
  'action-danger-weak-content': danger,
  'action-danger-weakest-background': redWash,
  'action-danger-weakest-content': danger,

  'selection-selected-strong-background': primary,
  'selection-selected-strong-content': [inverse, none, none, '#ffffff'],
  'selection-selected-medium-background': [blue18, blue58, 'system-primary-weaker', blue18],
  'selection-selected-medium-border': primary,
  'selection-selected-medium-content': primary,
  'selection-unselected-strong-background': neutral,
  'selection-unselected-strong-border': neutral,
  'selection-unselected-strong-content': [inverse, none, none, none],
  'selection-unselected-medium-background': grayWash,
  'selection-unselected-medium-border': neutral,
  'selection-unselected-medium-content': quietText,

  'input-default-background': ['layout-container', 'layout-container', 'layout-container', gray20],
  'input-default-border': neutral,
  'input-error-background': field,
  'input-error-border': ['system-danger-default', 'system-danger-strong', 'system-danger-stronger', none],
  'input-warning-background': field,
  'input-warning-border': ['system-warning-default', 'system-warning-medium', 'system-warning-strong', none],
};
for (const status of ['default', 'error', 'warning']) {
  STATE_ROLES[`input-${status}-data`] = [text, text, text, 'content-weak'];
  STATE_ROLES[`input-${status}-hint`] = ['content-medium', 'content-medium', 'content-medium', 'content-weak'];
  STATE_ROLES[`input-${status}-icon`] = [text, text, text, 'content-weak'];
}

/** Columns: background, border, icon, text. */
const NOTIFICATION_ROLES: Record<string, Row> = {
  'info-default': ['system-neutral-weakest', 'system-neutral-weaker', text, text],
  'info-strong': [text, none, inverse, inverse],
  'danger-default': [
    'system-danger-weakest',
    'system-danger-default',
    'system-danger-default',
    'system-danger-default',
  ],
  'danger-strong': ['system-danger-default', none, inverse, inverse],
};
for (const intent of ['success', 'warning', 'highlight']) {
  const strongest = `system-${intent}-default`;
  NOTIFICATION_ROLES[`${intent}-default`] = [`system-${intent}-weakest`, strongest, strongest, text];
  NOTIFICATION_ROLES[`${intent}-strong`] = [`system-${intent}-medium`, none, inverse, inverse];
}

const PROGRESS_ROLES = {
  'progress-default-background': gray43,
  'progress-default-content': text,
  'progress-primary-content': 'system-primary-default',
  'progress-success-content': 'system-success-default',
  'progress-danger-content': 'system-danger-default',
  'progress-inverse-content': inverse,
};

/** Each variable with what it falls back to: another variable, or a literal. */
const fallbacks = new Map<string, string>([...Object.entries(BASE), ...Object.entries(PROGRESS_ROLES)]);
for (const [hue, steps] of Object.entries(PALETTE)) {
  for (const [step, literal] of Object.entries(steps)) fallbacks.set(`${hue}-${step}`, literal);
}
for (const [intent, [hue, resting]] of Object.entries(INTENTS)) {
  for (const [step, number] of Object.entries(STEPS)) {
    if (PALETTE[hue][number]) fallbacks.set(`system-${intent}-${step}`, `${hue}-${number}`);
  }
  fallbacks.set(`system-${intent}-default`, `system-${intent}-${resting}`);
}
addRoles(STATE_ROLES, ['idle', 'hover', 'pressed', 'disabled']);
addRoles(NOTIFICATION_ROLES, ['background', 'border', 'icon', 'text'], 'notification-');

function addRoles(table: Record<string, Row>, columns: string[], prefix = '') {
  for (const [role, row] of Object.entries(table)) {
    row.forEach((fallback, column) => {
      if (fallback) fallbacks.set(`${prefix}${role}-${columns[column]}`, fallback);
    });
  }
}

/** Reads the variable `--cvn-color-NAME` with all its fallbacks. */
export function color(name: string): CSSResult {
  return unsafeCSS(chain(name));
}

function chain(name: string): string {
  const fallback = fallbacks.get(name);
  if (!fallback) throw new Error(`The kit has no colour "${name}".`);
  return `var(--cvn-color-${name}, ${fallbacks.has(fallback) ? chain(fallback) : fallback})`;
}

export const fontFamily = unsafeCSS('var(--font-family-body, "Inter", sans-serif)');

/** Size and line height in one: `font: 400 ${small} ${fontFamily}`. */
export const small = unsafeCSS('var(--font-size-small, 12px) / 16px');
export const normal = unsafeCSS('var(--font-size-default, 14px) / 20px');
export const medium = unsafeCSS('var(--font-size-medium, 16px) / 24px');

export const layer = {
  dropdown: unsafeCSS('var(--z-index-dropdown, 7000)'),
  overlay: unsafeCSS('var(--z-index-overlay, 8000)'),
  popover: unsafeCSS('var(--z-index-popover, 9100)'),
};

/** The ring round what the keyboard has reached. */
export const focusRing = unsafeCSS(
  `outline: 2px solid ${chain('interactive-focus')}; outline-offset: var(--focus-ring-offset, 2px);`,
);

/** Floating lists cast this shadow. */
export const floatingShadow = unsafeCSS(
  'box-shadow: 0 5px 5px 0 rgba(34, 37, 47, 0.1), 0 0 5px 0 rgba(34, 37, 47, 0.1);',
);
