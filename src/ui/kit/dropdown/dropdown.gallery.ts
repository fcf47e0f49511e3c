import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const sizes = ['xs', 'sm', 'md'];
const options = (size: string, multiple = false) =>
  ['Sub node 1', 'Sub node 2', 'A sub node with a name that is long', 'Sub node 4', 'Main node'].map(
    (name, index) => html`
      <cvn-dropdown-option value=${index} size=${size} ?multiple=${multiple} ?disabled=${index === 3}>
        ${name}
      </cvn-dropdown-option>
    `,
  );
const dropdown = (content: unknown) => html`<div style="width: 200px">${content}</div>`;

export const gallery = [
  row(
    'Empty',
    sizes.map((size) => dropdown(html`<cvn-dropdown size=${size} label="Node">${options(size)}</cvn-dropdown>`)),
  ),
  row(
    'Chosen',
    sizes.map((size) =>
      dropdown(html`<cvn-dropdown size=${size} value="2" label="Node" required>${options(size)}</cvn-dropdown>`),
    ),
  ),
  row(
    'With icon',
    sizes.map((size) =>
      dropdown(html`
        <cvn-dropdown size=${size} value="0"><cvn-icon slot="icon" name="info-s"></cvn-icon>${options(size)}</cvn-dropdown>
      `),
    ),
  ),
  row(
    'Status',
    dropdown(html`<cvn-dropdown status="error" helper-text="Not on the bus" value="1">${options('md')}</cvn-dropdown>`),
    dropdown(html`<cvn-dropdown status="warning" helper-text="Too new" value="1">${options('md')}</cvn-dropdown>`),
    dropdown(html`<cvn-dropdown disabled value="1" label="Node">${options('md')}</cvn-dropdown>`),
  ),
  row(
    'Several',
    dropdown(html`<cvn-dropdown multiple value='["0","4"]'>${options('md', true)}</cvn-dropdown>`),
    dropdown(html`
      <cvn-dropdown alignment="right">
        <cvn-dropdown-group group-title="Analyzer">${options('md')}</cvn-dropdown-group>
        <cvn-dropdown-group group-title="Emulator">${options('md')}</cvn-dropdown-group>
      </cvn-dropdown>
    `),
  ),
];
