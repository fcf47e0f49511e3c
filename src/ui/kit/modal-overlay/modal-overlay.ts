import { css, html, nothing } from 'lit';
import { event, flag, kitElement } from '~/ui/kit/base/element';
import { color, layer } from '~/ui/kit/base/tokens';

/** Dims the window behind a modal, which alone draws it. */
export class CvnModalOverlay extends kitElement({
  tag: 'cvn-modal-overlay',
  styles: css`
    :host {
      display: contents;
    }
    .overlay {
      display: flex;
      position: fixed;
      inset: var(--shell-menu-height, 0px) 0 0; /* the menu bar stays in reach */
      z-index: calc(${layer.overlay} + var(--modal-level, 0));
      align-items: center;
      justify-content: center;
      background: ${color('layout-overlay')};
    }
  `,
  members: { isOpen: flag() },
  /** For clicks beside the content. */
  events: { overlayClick: event() },
}) {
  override render() {
    return this.isOpen ? html`<div class="overlay" @click=${this.#click}><slot></slot></div>` : nothing;
  }

  #click({ target, currentTarget }: Event) {
    if (target === currentTarget) this.send('overlayClick');
  }
}
