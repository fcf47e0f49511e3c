import { html, nothing, type PropertyValues } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, text } from '~/ui/kit/base/element';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { styles } from './chip.styles';

/** A pill that a click selects and deselects. While it is not selected it can offer a button to clear it away. */
export class CvnChip extends kitElement({
  tag: 'cvn-chip',
  styles,
  uses: [CvnIcon],
  delegatesFocus: true,
  members: {
    size: text<'xs' | 'sm' | 'md'>('md'),
    isDisabled: flag(),
    autofocus: flag(),
    hasCheckmark: flag(true),
    isSelected: flag(false, { reflect: true }),
    isClearable: flag(),
    /** Any length; a longer text ends in an ellipsis. */
    maxWidth: text(),
  },
  events: { cvnChange: event<{ selected: boolean }>(), clear: event() },
}) {
  override firstUpdated() {
    if (this.autofocus) this.focus();
  }

  override updated(changed: PropertyValues) {
    if (changed.has('maxWidth')) this.style.maxWidth = this.maxWidth ?? '';
  }

  override render() {
    this.markHost({ 'chip-disabled': this.isDisabled, 'chip-selected': this.isSelected });

    const offersClearing = this.isClearable && !this.isSelected;
    const classes = classMap({
      'chip-container': true,
      disabled: this.isDisabled,
      [this.size]: true,
      selected: this.isSelected,
      clearable: offersClearing,
    });
    return html`
      <div class=${classes}>
        <button class="chip-action" aria-pressed=${this.isSelected} ?disabled=${this.isDisabled} @click=${this.#select}>
          <span class="content-wrapper">
            ${
              this.isSelected && this.hasCheckmark
                ? html`<cvn-icon name=${this.size === 'xs' ? 'check-s' : 'check-m'}></cvn-icon>`
                : nothing
            }
            <slot name="icon"></slot>
            <span class="text-wrapper"><slot></slot></span>
          </span>
        </button>
        ${offersClearing ? this.#drawClearButton() : nothing}
      </div>
    `;
  }

  #drawClearButton() {
    return html`
      <button class="clear-btn" aria-label="Clear" ?disabled=${this.isDisabled} @click=${this.#clear}>
        <cvn-icon name="close-circle-s"></cvn-icon>
      </button>
    `;
  }

  #select() {
    this.isSelected = !this.isSelected;
    this.send('cvnChange', { selected: this.isSelected });
  }

  #clear(click: MouseEvent) {
    click.stopPropagation();
    this.send('clear');
  }
}
