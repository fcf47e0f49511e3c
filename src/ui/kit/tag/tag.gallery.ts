import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const statuses = ['info', 'success', 'warning', 'error', 'highlight'];

export const gallery = [
  ...['subtle', 'strong'].flatMap((emphasis) =>
    ['md', 'sm'].map((size) =>
      row(
        `${emphasis} ${size}`,
        statuses.map((status) => html`<cvn-tag emphasis=${emphasis} size=${size} status=${status}>${status}</cvn-tag>`),
      ),
    ),
  ),
  row(
    'Icons',
    html`<cvn-tag with-icon="false">No icon</cvn-tag>`,
    html`<cvn-tag status="warning" icon-name="warning-m">Buffer Limit Reached</cvn-tag>`,
  ),
  row('Full width', html`<div style="width: 400px"><cvn-tag full-width status="success">Up to date</cvn-tag></div>`),
];
