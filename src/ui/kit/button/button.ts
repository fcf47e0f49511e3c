import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { ifDefined } from 'lit/directives/if-defined.js';
import { flag, kitElement, optionalFlag, text } from '~/ui/kit/base/element';
import { CvnSpinner } from '~/ui/kit/spinner/spinner';
import { styles } from './button.styles';

export type ButtonKind = 'primary' | 'secondary' | 'tertiary' | 'ghost';

/** A push button, or a link when it has an address. Screens listen to its ordinary click. */
export class CvnButton extends kitElement({
  tag: 'cvn-button',
  styles,
  uses: [CvnSpinner],
  delegatesFocus: true,
  members: {
    kind: text<ButtonKind>('primary'),
    size: text<'xs' | 'sm' | 'md'>('md'),
    /** For dark backgrounds. */
    isInverse: flag(),
    /** Wins over `isInverse`. */
    isDanger: flag(),
    isDisabled: flag(),
    /** A spinner takes the place of the content, and the button takes no input. */
    isProcessing: flag(),
    isIconOnly: flag(),
    /** Not for the kind "ghost". */
    isFullWidth: flag(),
    /** "submit" sends the form around the button. */
    type: text<'button' | 'submit' | 'reset'>('button'),
    autofocus: flag(),
    href: text(),
    rel: text(),
    target: text(),
    download: text(),
    /** For commands that switch something on and off. */
    isActive: optionalFlag(),
    /** For commands that open a menu, whether it is open. */
    isMenuOpen: optionalFlag(),
  },
}) {
  /** The browser takes the focus from a button that takes no input. It comes back when the button's work is done. */
  #hadFocus = false;

  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'click', (click) => this.#handleClick(click));
  }

  override firstUpdated() {
    if (this.autofocus) this.focus();
  }

  override willUpdate() {
    if (this.#takesNoInput && this.matches(':focus')) this.#hadFocus = true;
  }

  override updated() {
    if (this.#takesNoInput || !this.#hadFocus) return;
    this.#hadFocus = false;
    if (document.activeElement === document.body) this.focus();
  }

  get #takesNoInput() {
    return this.isDisabled || this.isProcessing;
  }

  override render() {
    const off = this.#takesNoInput;
    this.markHost({ 'button-disabled': off, 'full-width': this.isFullWidth && this.kind !== 'ghost' });

    const classes = classMap({
      control: true,
      [this.kind]: true,
      [this.size]: true,
      disabled: off,
      processing: this.isProcessing,
      'icon-only': this.isIconOnly,
      danger: this.isDanger,
      inverse: this.isInverse && !this.isDanger,
    });
    const tabIndex = off ? -1 : 0;
    const pressed = ifDefined(this.isActive === undefined ? undefined : (String(this.isActive) as 'true' | 'false'));
    const content = html`
      <span class="content-wrapper">
        <slot name="icon-left"></slot>
        <span class="text-wrapper"><slot></slot></span>
        <slot name="icon-right"></slot>
      </span>
      <span class="spinner-wrapper">
        <cvn-spinner .kind=${this.#spinnerKind} .size=${this.size === 'xs' ? 'sm' : 'md'}></cvn-spinner>
      </span>
    `;
    if (this.href === undefined) {
      return html`
        <button
          class=${classes}
          type=${this.type}
          ?disabled=${off}
          tabindex=${tabIndex}
          aria-pressed=${pressed}
          aria-haspopup=${this.isMenuOpen === undefined ? nothing : 'menu'}
          aria-expanded=${this.isMenuOpen ?? nothing}
        >
          ${content}
        </button>
      `;
    }
    return html`
      <a
        class=${classes}
        href=${this.href}
        rel=${ifDefined(this.rel)}
        target=${ifDefined(this.target)}
        download=${ifDefined(this.download)}
        tabindex=${tabIndex}
        aria-disabled=${off}
        aria-pressed=${pressed}
        >${content}</a
      >
    `;
  }

  get #spinnerKind() {
    if (this.isDanger) return 'danger';
    if (this.isInverse) return 'inverse';
    return this.kind === 'ghost' ? 'tertiary' : this.kind;
  }

  #handleClick(click: MouseEvent) {
    if (this.#takesNoInput) {
      click.preventDefault();
      click.stopImmediatePropagation();
    } else if (this.type === 'submit' && this.href === undefined) {
      // The native button stands in a shadow root and belongs to no form.
      const form = this.closest('form');
      if (!form) return;
      click.preventDefault();
      form.requestSubmit();
    }
  }
}
