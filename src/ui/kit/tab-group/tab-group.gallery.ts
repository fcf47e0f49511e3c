import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const group = (size: string, isFullWidth = false) => html`
  <cvn-tab-group>
    <cvn-tab size=${size} ?full-width=${isFullWidth} panel="a">Processes</cvn-tab>
    <cvn-tab size=${size} ?full-width=${isFullWidth} panel="b" selected>
      <cvn-icon slot="icon" name="info-s"></cvn-icon>Versions
    </cvn-tab>
    <cvn-tab size=${size} ?full-width=${isFullWidth} panel="c" class="hovered">Hovered</cvn-tab>
    <cvn-tab size=${size} ?full-width=${isFullWidth} panel="d" disabled>Disabled</cvn-tab>
    <cvn-tab-panel slot="panel" name="a">The processes</cvn-tab-panel>
    <cvn-tab-panel slot="panel" name="b">The versions</cvn-tab-panel>
    <cvn-tab-panel slot="panel" name="c">The third panel</cvn-tab-panel>
  </cvn-tab-group>
`;

export const gallery = [
  ...['md', 'sm', 'xs'].map((size) => row(size, group(size))),
  row('Full width', html`<div style="width: 600px">${group('sm', true)}</div>`),
];
