import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

export const gallery = ['low', 'medium', 'high'].map((density) =>
  row(
    density,
    html`<cvn-container-header density=${density} heading="Settings" subtitle="For all projects"></cvn-container-header>`,
    html`
      <cvn-container-header density=${density} heading="Settings" subtitle="For all projects">
        <cvn-icon slot="icon" name=${density === 'high' ? 'info-s' : 'info-m'}></cvn-icon>
      </cvn-container-header>
    `,
    html`<cvn-container-header density=${density} heading="Settings"></cvn-container-header>`,
  ),
);
