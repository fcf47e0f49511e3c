import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const menu = (side: string, alignment: string) => {
  const id = `menu-${side}-${alignment}`;
  return html`
    <cvn-button id=${id} kind="tertiary">${side}, ${alignment}</cvn-button>
    <cvn-dropdown-menu trigger-id=${id} placement=${side} alignment=${alignment}>
      <cvn-dropdown-group group-title="First">
        <cvn-dropdown-option value="a">One</cvn-dropdown-option>
        <cvn-dropdown-option value="b" disabled>Two</cvn-dropdown-option>
      </cvn-dropdown-group>
      <cvn-dropdown-group group-title="Second">
        <cvn-dropdown-option action>Command</cvn-dropdown-option>
      </cvn-dropdown-group>
    </cvn-dropdown-menu>
  `;
};

export const gallery = [
  row('Menus', menu('bottom', 'left'), menu('bottom', 'right'), menu('right', 'left'), menu('top', 'left')),
];
