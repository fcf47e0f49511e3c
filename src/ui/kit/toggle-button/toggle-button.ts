import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, text } from '~/ui/kit/base/element';
import { CvnSpinner } from '~/ui/kit/spinner/spinner';
import { styles } from './toggle-button.styles';

/** A button that stays pressed until it is pressed again. */
export class CvnToggleButton extends kitElement({
  tag: 'cvn-toggle-button',
  styles,
  uses: [CvnSpinner],
  delegatesFocus: true,
  members: {
    size: text<'md' | 'sm' | 'xs'>('md'),
    isActive: flag(),
    isDisabled: flag(),
    isLoading: flag(),
    isIconOnly: flag(),
  },
  events: { toggled: event<{ isActive: boolean }>() },
}) {
  override render() {
    const isInert = this.isDisabled || this.isLoading;
    const classes = { btn: true, [this.size]: true, activated: this.isActive, 'icon-only': this.isIconOnly };
    const spinner = html`
      <span class="spinner">
        <cvn-spinner
          kind=${this.isActive ? 'primary' : 'tertiary'}
          size=${this.size === 'xs' ? 'sm' : 'md'}
        ></cvn-spinner>
      </span>
    `;
    return html`
      <button
        type="button"
        class=${classMap({ ...classes, processing: this.isLoading })}
        tabindex=${isInert ? -1 : 0}
        aria-pressed=${this.isActive}
        ?disabled=${isInert}
        @click=${this.#press}
      >
        <span class="content"><slot name="icon-left"></slot><span class="text"><slot></slot></span></span>
        ${this.isLoading ? spinner : nothing}
      </button>
    `;
  }

  #press(click: Event) {
    click.preventDefault();
    this.isActive = !this.isActive;
    this.send('toggled', { isActive: this.isActive });
  }
}
