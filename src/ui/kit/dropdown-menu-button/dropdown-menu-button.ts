import { html, nothing } from 'lit';
import { event, flag, kitElement, state, text } from '~/ui/kit/base/element';
import { type ButtonKind, CvnButton } from '~/ui/kit/button/button';
import type { CvnDropdownMenu } from '~/ui/kit/dropdown-menu/dropdown-menu';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { CvnSpinner } from '~/ui/kit/spinner/spinner';
import { styles } from './dropdown-menu-button.styles';

/** A button that opens the menu given to it. The menu names this button as its trigger. */
export class CvnDropdownMenuButton extends kitElement({
  tag: 'cvn-dropdown-menu-button',
  styles,
  uses: [CvnButton, CvnIcon, CvnSpinner],
  delegatesFocus: true,
  members: {
    isDisabled: flag(),
    isLoading: flag(),
    kind: text<ButtonKind>('primary'),
    isInverse: flag(),
    showChevron: flag(true),
    isIconOnly: flag(),
    size: text<'xs' | 'sm' | 'md'>('md'),
    isExpanded: state(false),
  },
  events: { toggled: event<{ isExpanded: boolean }>() },
}) {
  override watchers = {
    isDisabled: (isDisabled: boolean) => isDisabled && this.#expand(false),
  };

  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'click', () => void this.toggleMenu());
    this.listen(this, 'menuClose', () => this.#expand(false));
    this.listen(document, 'click', (click) => {
      if (!click.composedPath().includes(this)) this.#expand(false);
    });
  }

  /** The focus comes back from the menu, which is inside: an element that has the focus in itself would not pass it on. */
  override focus(options?: FocusOptions) {
    this.renderRoot.querySelector<CvnButton>('cvn-button')?.focus(options);
  }

  async toggleMenu() {
    if (!this.isDisabled && !this.isLoading) this.#expand(!this.isExpanded);
  }

  #expand(isExpanded: boolean) {
    if (isExpanded === this.isExpanded) return;
    this.isExpanded = isExpanded;
    this.send('toggled', { isExpanded });
    const menu = this.querySelector<CvnDropdownMenu>('cvn-dropdown-menu');
    if (menu) menu.isOpen = isExpanded;
  }

  override render() {
    return html`
      <cvn-button
        class=${this.isExpanded ? 'hovered' : ''}
        .size=${this.size}
        .kind=${this.kind}
        .isDisabled=${this.isDisabled}
        .isInverse=${this.isInverse}
        .isProcessing=${this.isLoading}
        .isIconOnly=${this.isIconOnly}
        .isMenuOpen=${this.isExpanded}
      >
        ${this.isIconOnly ? nothing : html`<slot name="icon-left" slot="icon-left"></slot>`}
        <slot></slot>
        ${this.showChevron && !this.isIconOnly ? this.#drawChevron() : nothing}
      </cvn-button>
      <slot name="menu"></slot>
    `;
  }

  #drawChevron() {
    const name = `chevron-${this.isExpanded ? 'up' : 'down'}-${this.size === 'xs' ? 's' : 'm'}`;
    return html`<cvn-icon slot="icon-right" name=${name}></cvn-icon>`;
  }
}
