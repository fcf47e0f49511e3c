import { html } from 'lit';

const content = html`<p slot="content">Three lines<br />of text<br />inside</p>`;

export const gallery = [
  html`<cvn-accordion><span slot="header">Closed</span>${content}</cvn-accordion>`,
  html`
    <cvn-accordion open>
      <span slot="header">Open</span>
      <div slot="content">
        <cvn-accordion open size="xs"><span slot="header">Nested, small</span>${content}</cvn-accordion>
        <cvn-accordion size="xs"><span slot="header">Nested, small, closed</span>${content}</cvn-accordion>
      </div>
    </cvn-accordion>
  `,
];
