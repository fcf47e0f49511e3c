import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const chips = (size: string, disabled = false) => [
  html`<cvn-chip size=${size} ?disabled=${disabled}>Off</cvn-chip>`,
  html`<cvn-chip size=${size} ?disabled=${disabled} selected>On</cvn-chip>`,
  html`<cvn-chip size=${size} ?disabled=${disabled} selected checkmark="false">No mark</cvn-chip>`,
  html`<cvn-chip size=${size} ?disabled=${disabled} clearable>Clearable</cvn-chip>`,
  html`<cvn-chip size=${size} ?disabled=${disabled}><cvn-icon slot="icon" name="star-s"></cvn-icon>Icon</cvn-chip>`,
  html`<cvn-chip size=${size} ?disabled=${disabled} clearable max-width="120px">A text too long</cvn-chip>`,
];

export const gallery = [
  ...['xs', 'sm', 'md'].map((size) => row(size, chips(size))),
  row('Disabled', chips('sm', true)),
];
