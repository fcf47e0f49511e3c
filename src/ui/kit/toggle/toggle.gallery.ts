import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const states = ['', 'checked', 'disabled', 'checked and disabled'];
const toggle = (state: string, label?: string, size = 'md') => html`
  <cvn-toggle
    .label=${label}
    size=${size}
    ?checked=${state.includes('checked')}
    ?disabled=${state.includes('disabled')}
  ></cvn-toggle>
`;

export const gallery = [
  row(
    'States',
    states.map((state) => toggle(state, state || 'off')),
  ),
  row(
    'Label sizes',
    ['xs', 'sm', 'md'].map((size) => toggle('checked', `Bridging ${size}`, size)),
  ),
  row('No label', toggle(''), html`<cvn-toggle checked><i slot="hint">hint</i></cvn-toggle>`),
  row(
    'Full width',
    html`<div style="width: 300px"><cvn-toggle full-width label="Check for updates"></cvn-toggle></div>`,
  ),
];
