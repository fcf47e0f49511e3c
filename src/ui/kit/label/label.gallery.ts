import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const sizes = ['xs', 'sm', 'md'];
const hint = html`<span slot="hint">(hint)</span>`;

export const gallery = [
  row(
    'Above a field',
    sizes.map(
      (size) => html`
        <div style="width: 220px">
          <cvn-label size=${size} html-for="label-${size}">Address ${size} ${hint}</cvn-label>
          <input id="label-${size}" />
        </div>
      `,
    ),
  ),
  row(
    'Inline',
    sizes.map((size) => html`<cvn-label size=${size} variant="inline">Follow ${size} ${hint}</cvn-label>`),
  ),
  row(
    'Inline, disabled',
    sizes.map(
      (size) =>
        html`<div class="disabled"><cvn-label size=${size} variant="inline">Follow ${size} ${hint}</cvn-label></div>`,
    ),
  ),
];
