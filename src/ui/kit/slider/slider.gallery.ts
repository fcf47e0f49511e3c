import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const column = (content: unknown) => html`<div style="width: 300px">${content}</div>`;

export const gallery = [
  ...['sm', 'xs'].map((size) =>
    row(
      size,
      column(html`<cvn-slider size=${size} label="Volume" value="4"></cvn-slider>`),
      column(html`<cvn-slider size=${size} label="Range" type="range" value-lower="2" value-upper="7"></cvn-slider>`),
      column(html`<cvn-slider size=${size} label="Volume" value="4" actions-type="input"></cvn-slider>`),
      column(html`
        <cvn-slider size=${size} label="Range" type="range" value-lower="2" value-upper="7" actions-type="input"></cvn-slider>
      `),
      column(html`<cvn-slider size=${size} label="Volume" value="4" stacked="false"></cvn-slider>`),
      column(html`<cvn-slider size=${size} label="Disabled" value="4" disabled></cvn-slider>`),
    ),
  ),
  row(
    'Bare',
    column(html`
      <cvn-slider show-actions="false" max="9" value="3" indicator-interval="3"></cvn-slider>
    `),
    column(html`
      <cvn-slider show-actions="false" show-indicator="false" stacked="false" max="100" value="100"></cvn-slider>
    `),
  ),
];
