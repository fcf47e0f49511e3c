import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';
import type { CvnModal } from './modal';

const setOpen = (id: string, isOpen: boolean) => () => {
  document.querySelector<CvnModal>(`#${id}`)!.isOpen = isOpen;
};

const header = (density: string) => html`
  <cvn-container-header slot="modal-header" density=${density} heading="Save Project"></cvn-container-header>
`;
const footer = (id: string) => html`
  <div slot="modal-footer" style="display: flex; gap: 8px; justify-content: flex-end">
    <cvn-button size="sm" kind="ghost" @click=${setOpen(id, false)}>Cancel</cvn-button>
    <cvn-button size="sm" @click=${setOpen(id, false)}>Save</cvn-button>
  </div>
`;
const modal = (id: string, attributes: { density?: string; fullScreen?: boolean }, ...content: unknown[]) => html`
  <cvn-button size="sm" kind="secondary" @click=${setOpen(id, true)}>${id}</cvn-button>
  <cvn-modal
    id=${id}
    density=${attributes.density ?? 'low'}
    ?full-screen=${attributes.fullScreen}
    @modalCloseRequest=${setOpen(id, false)}
    >${content}</cvn-modal
  >
`;
const lines = Array.from({ length: 60 }, (_, line) => html`<p>Line ${line + 1}</p>`);

export const gallery = [
  row(
    'Densities',
    ['low', 'medium', 'high'].map((density) =>
      modal(density, { density }, header(density), html`<p>There are unsaved changes.</p>`, footer(density)),
    ),
  ),
  row(
    'Contents',
    modal('long', {}, header('low'), lines, footer('long')),
    modal('headerOnly', {}, header('low')),
    modal('noBody', {}, header('low'), footer('noBody')),
    modal('bodyOnly', {}, html`<p>Press Escape to close.</p>`),
    modal('fullScreen', { fullScreen: true }, header('low'), html`<p>Text</p>`, footer('fullScreen')),
  ),
];
