import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const placements = ['top-start', 'top', 'top-end', 'left', 'right', 'bottom-start', 'bottom', 'bottom-end'];

/** A trigger with its tooltip, with room on all sides. */
const place = (id: string, tooltip: unknown) => html`
  <div style="padding: 60px 30px"><button id=${id} style="width: 120px">${id}</button>${tooltip}</div>
`;

export const gallery = [
  row(
    'Placements',
    placements.map((placement) =>
      place(placement, html`<cvn-tooltip open trigger-id=${placement} placement=${placement}>Text</cvn-tooltip>`),
    ),
  ),
  row(
    'Kinds',
    place('hover', html`<cvn-tooltip trigger-id="hover">Shown on hover and focus</cvn-tooltip>`),
    place(
      'title',
      html`<cvn-tooltip open trigger-id="title" toggle-title="Title" toggle fixed-width>
        A text that needs more than one line
      </cvn-tooltip>`,
    ),
    place('small', html`<cvn-tooltip open trigger-id="small" toggle-title="Title" size="xs">Small</cvn-tooltip>`),
    place('fixed', html`<cvn-tooltip open trigger-id="fixed" strategy="fixed">Fixed</cvn-tooltip>`),
  ),
];
