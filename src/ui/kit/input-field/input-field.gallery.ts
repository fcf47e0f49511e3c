import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const sizes = ['xs', 'sm', 'md'];
const search = html`<cvn-icon slot="prefix" name="search-s"></cvn-icon>`;

export const gallery = [
  row(
    'Empty',
    sizes.map((size) => html`<cvn-input-field size=${size} label="Name" placeholder="Any name"></cvn-input-field>`),
  ),
  row(
    'Filled',
    sizes.map(
      (size) => html`<cvn-input-field size=${size} label="Name" value="Front amplifier" required></cvn-input-field>`,
    ),
  ),
  row(
    'With more',
    sizes.map(
      (size) =>
        html`<cvn-input-field size=${size} value="Front" clearable>${search}<span slot="suffix">dB</span></cvn-input-field>`,
    ),
  ),
  row(
    'With unit',
    sizes.map(
      (size) => html`
        <cvn-input-field size=${size} field-type="number" value="48" alignment="right">
          ${search}<span slot="suffix">kHz</span>
        </cvn-input-field>
      `,
    ),
  ),
  row(
    'Status',
    html`<cvn-input-field status="error" value="300" label="Port" helper-text="Not below 1024"></cvn-input-field>`,
    html`<cvn-input-field status="warning" value="80" label="Port" helper-text="In use elsewhere"></cvn-input-field>`,
    html`<cvn-input-field value="5006" label="Port" helper-text="Not shown"></cvn-input-field>`,
  ),
  row(
    'Disabled',
    html`<cvn-input-field disabled value="Front amplifier" clearable label="Name"></cvn-input-field>`,
    html`<cvn-input-field disabled placeholder="Any name"></cvn-input-field>`,
    html`<cvn-input-field disabled status="error" value="300">${search}</cvn-input-field>`,
  ),
  row('Width', html`<cvn-input-field width="120" value="A long text that does not fit"></cvn-input-field>`),
  html`<br /><cvn-input-field full-width value="Full width" clearable></cvn-input-field>`,
];
