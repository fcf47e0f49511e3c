import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const column = (content: unknown) => html`<div style="width: 220px">${content}</div>`;

export const gallery = [
  ...['md', 'sm'].map((size) =>
    row(
      size,
      ['info', 'success', 'warning', 'error'].map((status) =>
        column(html`
          <cvn-progress-bar size=${size} status=${status} value="33.9" label="Download" inline-message="A message">
          </cvn-progress-bar>
        `),
      ),
    ),
  ),
  row(
    'Others',
    column(html`<cvn-progress-bar indeterminate show-percentage="false" label="Waiting"></cvn-progress-bar>`),
    column(html`
      <cvn-progress-bar value="3" max-value="4" label="A long name that needs more than one line">
        <button slot="action-button">Stop</button>
      </cvn-progress-bar>
    `),
    column(html`<cvn-progress-bar value="500"></cvn-progress-bar>`),
  ),
];
