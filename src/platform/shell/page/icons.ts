import { html, svg } from 'lit';

/** Pictures of the drawn controls, on a ground of 16 by 16. */
const PICTURES = {
  check: svg`<path d="M3.5 8.5 6.5 11.5 12.5 4.5" />`,
  close: svg`<path d="M4 4l8 8M12 4l-8 8" />`,
  back: svg`<path d="M9.5 3.5 5 8l4.5 4.5" />`,
  forward: svg`<path d="M6.5 3.5 11 8l-4.5 4.5" />`,
  up: svg`<path d="M8 13V3.5M4 7.5l4-4 4 4" />`,
  sortUp: svg`<path d="M5 9.5 8 6.5l3 3" />`,
  sortDown: svg`<path d="M5 6.5 8 9.5l3-3" />`,
  home: svg`<path d="M2.5 7.5 8 3l5.5 4.5M4 6.5V13h8V6.5" />`,
  drive: svg`<path d="M2.5 9.5h11v3h-11zM2.5 9.5 4.5 4h7l2 5.5M11 11h.5" />`,
  folder: svg`<path class="filled" d="M2 4.5c0-.6.4-1 1-1h3.2l1.3 1.5H13c.6 0 1 .4 1 1v5.5c0 .6-.4 1-1 1H3c-.6 0-1-.4-1-1z" />`,
  newFolder: svg`<path d="M8 12.5H3c-.6 0-1-.4-1-1v-7c0-.6.4-1 1-1h3.2l1.3 1.5H13c.6 0 1 .4 1 1v2M12 9.5v4M10 11.5h4" />`,
  file: svg`<path d="M4 2.5h5l3 3v8H4zM9 2.5v3h3" />`,
} as const;

export const icon = (name: keyof typeof PICTURES) =>
  html`<svg class="icon ${name}" viewBox="0 0 16 16" aria-hidden="true">${PICTURES[name]}</svg>`;

/** The sign beside a message: its outline and what stands in it. */
const MESSAGE_SIGNS = {
  info: svg`<circle cx="16" cy="16" r="14" /><path d="M16 14.5V23M16 9.5v.5" />`,
  question: svg`<circle cx="16" cy="16" r="14" /><path d="M12 12.6a4 4 0 1 1 5.9 3.5c-1.2.7-1.9 1.4-1.9 2.9M16 23v.5" />`,
  warning: svg`<path d="M16 3.5 30 28H2z" /><path d="M16 12.5v8M16 24.2v.4" />`,
  error: svg`<circle cx="16" cy="16" r="14" /><path d="m11 11 10 10M21 11 11 21" />`,
} as const;

export const messageSign = (type: keyof typeof MESSAGE_SIGNS) =>
  html`<svg class="sign ${type}" viewBox="0 0 32 32" aria-hidden="true">${MESSAGE_SIGNS[type]}</svg>`;
