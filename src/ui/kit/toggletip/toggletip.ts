import type { Placement } from '@floating-ui/dom';
import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, state, text } from '~/ui/kit/base/element';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { Attachment, boxClasses } from '~/ui/kit/tooltip/attachment';
import { styles } from './toggletip.styles';

/** A longer text beside its trigger, the element whose id it is given, with room for a picture, a footer and buttons. */
export class CvnToggletip extends kitElement({
  tag: 'cvn-toggletip',
  styles,
  uses: [CvnIcon],
  members: {
    triggerId: text(''),
    placement: text<Placement>('bottom'),
    toggleTitle: text(''),
    isOpen: flag(false, { reflect: true }),
    isFixedWidth: flag(),
    /** Needs a title to stand beside. */
    isDismissible: flag(),
    size: text<'sm' | 'xs'>('sm'),
    strategy: text<'absolute' | 'fixed'>('absolute'),
    hasBottom: state(false),
  },
  /** Sent whoever opened or closed it. */
  events: { cvnToggletipOpen: event(), cvnToggletipClose: event() },
}) {
  override watchers = {
    isOpen: (isOpen: boolean) => this.send(isOpen ? 'cvnToggletipOpen' : 'cvnToggletipClose'),
  };
  readonly #attachment = new Attachment(this, (trigger, options) => {
    const toggle = (click: Event) => {
      click.stopPropagation();
      this.isOpen = !this.isOpen;
    };
    trigger.addEventListener('click', toggle, options);
  });

  override connectedCallback() {
    super.connectedCallback();
    this.listen(document, 'keydown', (key) => {
      if (!this.isOpen || (key.code !== 'Escape' && key.code !== 'Esc')) return;
      key.preventDefault(); // the dialog around it stays open
      this.#close();
    });
    this.listen(document, 'click', (click) => {
      const path = click.composedPath();
      const { trigger } = this.#attachment;
      if (!path.includes(this) && !(trigger && path.includes(trigger))) this.#close();
    });
  }

  override render() {
    return html`
      <div class=${boxClasses(this)}>
        <div class="toggletip ${this.size}">
          <div class="top">
            ${this.toggleTitle ? this.#drawTitle() : nothing}
            <div class="body"><slot></slot></div>
          </div>
          <div class=${classMap({ bottom: true, filled: this.hasBottom })} @slotchange=${this.#lookAtBottom}>
            <slot name="media"></slot>
            <div class="footer">
              <slot name="footer"></slot>
              <div class="ctas"><slot name="action"></slot></div>
            </div>
          </div>
        </div>
        <div id="arrow"></div>
      </div>
    `;
  }

  #drawTitle() {
    const button = html`
      <button type="button" class="dismiss-btn" aria-label="Dismiss" @click=${this.#close}>
        <cvn-icon name="close-s"></cvn-icon>
      </button>
    `;
    return html`
      <div class="title-row">
        <div class="title">${this.toggleTitle}</div>
        <slot name="dismiss">${this.isDismissible ? button : nothing}</slot>
      </div>
    `;
  }

  #lookAtBottom() {
    const slots = this.renderRoot.querySelectorAll<HTMLSlotElement>('.toggletip > .bottom slot');
    this.hasBottom = [...slots].some((slot) => slot.assignedNodes().length > 0);
  }

  #close() {
    this.isOpen = false;
  }
}
