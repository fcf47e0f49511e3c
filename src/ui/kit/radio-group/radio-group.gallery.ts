import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const group = (size: string) => html`
  <cvn-radio-group value="main">
    <div style="display: flex; gap: 16px">
    <cvn-radio-button size=${size} value="main" label="Main node"><i slot="hint">hint</i></cvn-radio-button>
    <cvn-radio-button size=${size} value="sub" label="Sub node"></cvn-radio-button>
    <cvn-radio-button size=${size} value="monitor" label="Bus monitor" disabled></cvn-radio-button>
    </div>
  </cvn-radio-group>
`;

export const gallery = [
  row('md', group('md')),
  row('sm', group('sm')),
  row(
    'On their own',
    html`<cvn-radio-button></cvn-radio-button><cvn-radio-button checked></cvn-radio-button>`,
    html`<cvn-radio-button disabled></cvn-radio-button><cvn-radio-button checked disabled></cvn-radio-button>`,
  ),
];
