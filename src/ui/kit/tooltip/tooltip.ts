import type { Placement } from '@floating-ui/dom';
import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { flag, kitElement, text } from '~/ui/kit/base/element';
import { Attachment, boxClasses } from './attachment';
import { styles } from './tooltip.styles';

/**
 * A short text beside its trigger, the element whose id it is given: shown while the pointer or the focus is there, or, with
 * `isToggle`, from one click to the next.
 */
export class CvnTooltip extends kitElement({
  tag: 'cvn-tooltip',
  styles,
  members: {
    triggerId: text(''),
    placement: text<Placement>('bottom'),
    toggleTitle: text(''),
    isOpen: flag(),
    isFixedWidth: flag(),
    isToggle: flag(),
    size: text<'sm' | 'xs'>('sm'),
    strategy: text<'absolute' | 'fixed'>('absolute'),
  },
}) {
  constructor() {
    super();
    new Attachment(this, (trigger, options) => {
      const showWhile = (isOpen: boolean) => () => {
        if (!this.isToggle) this.isOpen = isOpen;
      };
      trigger.addEventListener('pointerenter', showWhile(true), options);
      trigger.addEventListener('pointerleave', showWhile(false), options);
      // Not when the focus comes: a closed dialog gives it back too, and no text should stay behind there.
      trigger.addEventListener('keyup', ({ code }) => code === 'Tab' && showWhile(true)(), options);
      trigger.addEventListener('focusout', showWhile(false), options);
      trigger.addEventListener('click', (click) => this.#toggle(click), options);
      // A tooltip may come after the pointer, such as one that tells why the clicked button did nothing.
      if (trigger.matches(':hover')) showWhile(true)();
    });
  }

  override connectedCallback() {
    super.connectedCallback();
    this.listen(document, 'keydown', ({ code }) => {
      if (code === 'Escape' || code === 'Esc') this.isOpen = false;
    });
  }

  override render() {
    return html`
      <div class=${boxClasses(this)}>
        <div class=${classMap({ tooltip: true, toggle: this.isToggle, [this.size]: true })}>
          ${this.toggleTitle ? html`<div class="title">${this.toggleTitle}</div>` : nothing}<slot></slot>
        </div>
        <div id="arrow"></div>
      </div>
    `;
  }

  #toggle(click: Event) {
    if (!this.isToggle) return;
    click.stopPropagation();
    this.isOpen = !this.isOpen;
  }
}
