import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const list = (...options: unknown[]) => html`<div style="display: grid; gap: 6px; width: 220px">${options}</div>`;
const caption = html`<span slot="caption">With a caption</span>`;

export const gallery = ['xs', 'sm', 'md'].map((size) => {
  const icon = (slot: string) => html`<cvn-icon slot=${slot} name=${size === 'xs' ? 'info-s' : 'info-m'}></cvn-icon>`;
  return row(
    size,
    list(
      html`<cvn-dropdown-option size=${size}>Single</cvn-dropdown-option>`,
      html`<cvn-dropdown-option size=${size} selected>Selected${caption}</cvn-dropdown-option>`,
      html`<cvn-dropdown-option size=${size} disabled>Disabled${caption}</cvn-dropdown-option>`,
      html`<cvn-dropdown-option size=${size} disabled selected>${icon('left-icon')}Disabled, selected</cvn-dropdown-option>`,
    ),
    list(
      html`<cvn-dropdown-option size=${size} multiple>Multiple</cvn-dropdown-option>`,
      html`<cvn-dropdown-option size=${size} multiple selected>Selected${icon('right-icon')}</cvn-dropdown-option>`,
      html`<cvn-dropdown-option size=${size} multiple indeterminate>Some${caption}</cvn-dropdown-option>`,
      html`<cvn-dropdown-option size=${size} multiple selected disabled>Disabled</cvn-dropdown-option>`,
    ),
    list(
      html`<cvn-dropdown-option size=${size} action>${icon('left-icon')}Open<i slot="right-value">F5</i></cvn-dropdown-option>`,
      html`<cvn-dropdown-option size=${size} action danger>${icon('left-icon')}Erase</cvn-dropdown-option>`,
      html`<cvn-dropdown-option size=${size} action disabled>${icon('left-icon')}Disabled</cvn-dropdown-option>`,
      html`<cvn-dropdown-option size=${size} action>A long text that takes more than one line</cvn-dropdown-option>`,
    ),
  );
});
