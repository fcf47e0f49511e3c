import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const spinners = (kind: string) => [
  html`<cvn-spinner kind=${kind}>Loading</cvn-spinner>`,
  html`<cvn-spinner kind=${kind} size="md">Loading</cvn-spinner>`,
];

export const gallery = [
  ...['primary', 'tertiary', 'danger'].map((kind) => row(kind, spinners(kind))),
  row('inverse', html`<div class="inverse">${spinners('inverse')}</div>`),
];
