import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, state, text } from '~/ui/kit/base/element';
import { findControls, focusedElement } from '~/ui/kit/base/focus';
import { CvnButton } from '~/ui/kit/button/button';
import type { CvnContainerHeader } from '~/ui/kit/container-header/container-header';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { CvnModalOverlay } from '~/ui/kit/modal-overlay/modal-overlay';
import { CvnSpinner } from '~/ui/kit/spinner/spinner';
import { styles } from './modal.styles';
import { addModal, isTopmost, removeModal } from './open-modals';

/**
 * A dialog over the page, with the slots "modal-header" and "modal-footer". It never closes itself: it asks its owner, who
 * sets `isOpen`.
 */
export class CvnModal extends kitElement({
  tag: 'cvn-modal',
  styles,
  uses: [CvnButton, CvnIcon, CvnModalOverlay, CvnSpinner],
  members: {
    isOpen: flag(),
    isFullScreen: flag(),
    /** A click beside the dialog asks to close it. */
    overlayDismiss: flag(true),
    displayCloseButton: flag(true),
    density: text<'low' | 'medium' | 'high'>('low'),
    hasHeader: state(false),
    hasFooter: state(false),
    hasBody: state(false),
    label: state(''),
  },
  events: { modalCloseRequest: event<{ reason: 'overlay' | 'esc-key' | 'close-icon' }>() },
}) {
  override watchers = {
    isOpen: (isOpen: boolean) => (isOpen ? this.#open() : this.#close()),
  };
  readonly #children = new MutationObserver(() => this.#lookAtContent());
  /** What had the focus before. */
  #invoker: HTMLElement | null = null;
  #wantsFocus = false;
  /** The focus was in here last. It may have gone with its control. */
  #hadFocus = false;

  override connectedCallback() {
    super.connectedCallback();
    this.#children.observe(this, { childList: true });
    // On the window, after all of the page: an open list in the dialog takes Escape for itself.
    this.listen(window, 'keydown', (key) => this.#press(key));
    this.listen(window, 'focusin', ({ target }) => {
      this.#hadFocus = this.contains(target as Node);
    });
    if (this.hasUpdated && this.isOpen) this.#open();
  }

  override disconnectedCallback() {
    super.disconnectedCallback();
    this.#children.disconnect();
    if (this.isOpen) this.#close();
  }

  override willUpdate() {
    if (this.hasUpdated) return;
    this.#lookAtContent();
    if (this.isOpen) this.#open();
  }

  override render() {
    const classes = {
      'modal-container': true,
      'medium-density': this.density === 'medium',
      'high-density': this.density === 'high',
      fullscreen: this.isFullScreen,
      'no-body-content': !this.hasBody,
      'no-footer-content': !this.hasFooter,
    };
    return html`
      <cvn-modal-overlay .isOpen=${this.isOpen} @overlayClick=${this.#clickOverlay}>
        <div id="start-trap" tabindex="0" @focus=${this.#passFocusOn}></div>
        <div
          class=${classMap(classes)}
          role="dialog"
          aria-modal="true"
          aria-label=${this.label}
          tabindex="-1"
          @modalCloseRequest=${(request: Event) => request.stopPropagation()}
        >
          ${this.hasHeader ? this.#drawHeader() : nothing}
          ${this.hasBody ? html`<div class="body"><slot></slot></div>` : nothing}
          ${this.hasFooter ? html`<div class="footer"><slot name="modal-footer"></slot></div>` : nothing}
        </div>
        <div id="end-trap" tabindex="0" @focus=${this.#passFocusOn}></div>
      </cvn-modal-overlay>
    `;
  }

  override async updated() {
    if (!this.#wantsFocus) return;
    this.#wantsFocus = false;
    await this.renderRoot.querySelector<CvnModalOverlay>('cvn-modal-overlay')!.updateComplete;
    const first = this.querySelector<HTMLElement>('[autofocus]');
    (first ?? this.renderRoot.querySelector<HTMLElement>('.modal-container')!).focus();
  }

  #drawHeader() {
    const isHigh = this.density === 'high';
    const button = html`
      <cvn-button kind="ghost" icon-only .size=${isHigh ? 'xs' : 'sm'} @click=${() => this.#ask('close-icon')}>
        <cvn-icon name=${isHigh ? 'close-s' : 'close-m'} role="img" aria-label="Close"></cvn-icon>
      </cvn-button>
    `;
    return html`
      <div class="header"><slot name="modal-header"></slot>${this.displayCloseButton ? button : nothing}</div>
    `;
  }

  #lookAtContent() {
    this.hasHeader = !!this.querySelector('[slot=modal-header]');
    this.hasFooter = !!this.querySelector('[slot=modal-footer]');
    this.hasBody = [...this.childNodes].some((node) =>
      node instanceof Element ? !node.slot : node.nodeType === Node.TEXT_NODE && !!node.textContent?.trim(),
    );
  }

  #open() {
    const header = this.querySelector<CvnContainerHeader>('cvn-container-header');
    this.label = this.ariaLabel ?? header?.heading ?? '';
    this.#invoker = focusedElement();
    this.#wantsFocus = true;
    this.style.setProperty('--modal-level', String(addModal(this)));
  }

  #close() {
    // From below another modal the focus stays where the user is.
    const wasTopmost = isTopmost(this);
    removeModal(this);
    if (wasTopmost) this.#invoker?.focus();
    this.#invoker = null;
  }

  #ask(reason: 'overlay' | 'esc-key' | 'close-icon') {
    this.send('modalCloseRequest', { reason });
  }

  #clickOverlay({ target, currentTarget }: Event) {
    // A modal inside this one has an overlay of its own.
    if (target === currentTarget && this.overlayDismiss) this.#ask('overlay');
  }

  #press(key: KeyboardEvent) {
    if (key.code === 'Tab' && isTopmost(this) && this.#hadFocus && document.activeElement === document.body) {
      // The control that had the focus has gone. From its place at the end of the dialog, Tab goes on in the page below.
      setTimeout(() => {
        if (!this.contains(document.activeElement)) this.#focusEnd(key.shiftKey ? 'last' : 'first');
      });
    }
    if (key.code !== 'Escape' && key.code !== 'Esc') return;
    // The topmost modal may be gone before the next one hears of the same key.
    if (!isTopmost(this) || key.defaultPrevented) return;
    key.preventDefault();
    this.#ask('esc-key');
  }

  /** From one end of the dialog to the other, so that the Tab key never leaves it. */
  #passFocusOn({ target }: FocusEvent) {
    this.#focusEnd((target as Element).id === 'start-trap' ? 'last' : 'first');
  }

  #focusEnd(end: 'first' | 'last') {
    const dialog = this.renderRoot.querySelector<HTMLElement>('.modal-container')!;
    (findControls(dialog).at(end === 'first' ? 0 : -1) ?? dialog).focus();
  }
}
