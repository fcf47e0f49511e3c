import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const boxes = (size: string, disabled = false, readonly = false) => [
  html`<cvn-checkbox size=${size} ?disabled=${disabled} ?readonly=${readonly} label="Off"></cvn-checkbox>`,
  html`<cvn-checkbox size=${size} ?disabled=${disabled} ?readonly=${readonly} label="On" checked></cvn-checkbox>`,
  html`
    <cvn-checkbox size=${size} ?disabled=${disabled} ?readonly=${readonly} label="Some" indeterminate>
      <span slot="hint">(hint)</span>
    </cvn-checkbox>
  `,
];

export const gallery = [
  ...['xs', 'sm', 'md'].map((size) => row(size, boxes(size))),
  row('Disabled', boxes('md', true)),
  row('Read-only', boxes('md', false, true)),
  row('Without label', html`<cvn-checkbox checked></cvn-checkbox>`, html`<cvn-checkbox></cvn-checkbox>`),
  row(
    'Long',
    html`<cvn-checkbox style="width: 200px" label="Clear the trace file whenever the application starts"></cvn-checkbox>`,
  ),
];
