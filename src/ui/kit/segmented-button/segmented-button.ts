import { html } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, state, text } from '~/ui/kit/base/element';
import { styles } from './segmented-button.styles';

/** One segment of a `cvn-segmented-control`, which presses it. */
export class CvnSegmentedButton extends kitElement({
  tag: 'cvn-segmented-button',
  styles,
  members: {
    isPressed: flag(false, { reflect: true }),
    isDisabled: flag(),
    isFullWidth: flag(),
    isIconOnly: flag(),
    value: text(''),
    size: text<'md' | 'sm' | 'xs'>('md'),
    isFirstElement: state(false),
    isLastElement: state(false),
  },
  /** Carries the segment's value. */
  events: { segmentClicked: event<string>() },
}) {
  override connectedCallback() {
    super.connectedCallback();
    this.isFirstElement = !this.previousElementSibling;
    this.isLastElement = !this.nextElementSibling;
  }

  override render() {
    this.markHost({ 'full-width': this.isFullWidth });
    const classes = {
      'segmented-button': true,
      disabled: this.isDisabled,
      pressed: this.isPressed,
      [this.size]: true,
      'icon-only': this.isIconOnly,
      'first-child': this.isFirstElement,
      'last-child': this.isLastElement,
      'full-width': this.isFullWidth,
    };
    return html`
      <button
        type="button"
        class=${classMap(classes)}
        aria-pressed=${this.isPressed}
        tabindex=${this.isPressed && !this.isDisabled ? 0 : -1}
        ?disabled=${this.isDisabled}
        @click=${() => this.send('segmentClicked', this.value)}
      >
        <slot></slot>
      </button>
    `;
  }

  /** Moves the focus here in answer to a key, which is thereby dealt with. */
  setFocus(event: Event) {
    event.stopPropagation();
    event.preventDefault();
    this.renderRoot.querySelector('button')?.focus();
  }
}
