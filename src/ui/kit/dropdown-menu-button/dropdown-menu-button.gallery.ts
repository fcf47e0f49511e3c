import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const kinds = ['primary', 'secondary', 'tertiary', 'ghost'];
const sizes = ['xs', 'sm', 'md'];

const button = (kind: string, size: string, state: { disabled?: boolean; loading?: boolean; icon?: boolean } = {}) => {
  const id = `menu-button-${kind}-${size}-${Object.keys(state)}`;
  return html`
    <cvn-dropdown-menu-button
      id=${id}
      kind=${kind}
      size=${size}
      ?disabled=${state.disabled}
      ?loading=${state.loading}
      ?icon-only=${state.icon}
    >
      ${state.icon ? html`<cvn-icon name=${size === 'md' ? 'settings-m' : 'add-s'}></cvn-icon>` : 'Options'}
      <cvn-dropdown-menu slot="menu" trigger-id=${id}>
        <cvn-dropdown-option action>Open</cvn-dropdown-option>
        <cvn-dropdown-option action>Save</cvn-dropdown-option>
      </cvn-dropdown-menu>
    </cvn-dropdown-menu-button>
  `;
};

export const gallery = [
  ...sizes.map((size) =>
    row(
      size,
      kinds.map((kind) => button(kind, size)),
      button('ghost', size, { icon: true }),
    ),
  ),
  row(
    'Disabled',
    kinds.map((kind) => button(kind, 'sm', { disabled: true })),
  ),
  row(
    'Loading',
    kinds.map((kind) => button(kind, 'sm', { loading: true })),
  ),
];
