import { html } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, text } from '~/ui/kit/base/element';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { styles } from './accordion.styles';

/** As long as the styles take to change the height. */
const COLLAPSING_DURATION = 200;

/** A header that shows and hides what is below it. */
export class CvnAccordion extends kitElement({
  tag: 'cvn-accordion',
  styles,
  uses: [CvnIcon],
  members: {
    isOpen: flag(),
    /** "xs" has a small header. */
    size: text<'xs' | 'md'>('md'),
  },
  events: { accordionChange: event<{ open: boolean }>({ bubbles: false }) },
}) {
  override watchers = { isOpen: () => this.#animate() };

  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'focusin', ({ target }) => {
      // A control in the header opens it by its click, like the rest of the header.
      if (!this.isOpen && (target as Element).closest('[slot=content]')?.parentElement === this) this.#toggle();
    });
  }

  get #content() {
    return this.renderRoot.querySelector<HTMLElement>('.content')!;
  }

  override firstUpdated() {
    if (this.isOpen) this.#limitHeight('none');
  }

  override render() {
    this.markHost({ expanded: this.isOpen, 'has-parent': !!this.parentElement?.closest('cvn-accordion') });
    return html`
      <div role="heading" aria-level="3">
        <button
          id="header-button"
          class=${this.size}
          aria-expanded=${this.isOpen}
          aria-controls="content"
          @click=${this.#toggle}
        >
          <cvn-icon name="chevron-right-xs" class=${classMap({ arrow: true, open: this.isOpen })}></cvn-icon>
          <slot name="header"></slot>
        </button>
      </div>
      <div id="content" class="content" role="region" aria-labelledby="header-button">
        <div class="content-inner"><slot name="content"></slot></div>
      </div>
    `;
  }

  #toggle() {
    this.isOpen = !this.isOpen;
    this.send('accordionChange', { open: this.isOpen });
  }

  /** A height can only be animated between two lengths, so "as high as the content" is fixed for the while. */
  #animate() {
    const first = [...this.children].find((child) => child.slot === 'content');
    this.#limitHeight(`${first?.scrollHeight ?? 0}px`);
    if (this.isOpen) {
      setTimeout(() => {
        if (this.isOpen) this.#limitHeight('none');
      }, COLLAPSING_DURATION + 10);
    } else {
      this.#content.getBoundingClientRect(); // or the browser would never learn of the height to start from
      this.#limitHeight('');
    }
  }

  #limitHeight(maxHeight: string) {
    // Without a limit nothing is cut off either, such as the focus ring of what stands at the edge.
    Object.assign(this.#content.style, { maxHeight, overflow: maxHeight === 'none' ? 'visible' : '' });
  }
}
