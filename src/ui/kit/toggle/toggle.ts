import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { live } from 'lit/directives/live.js';
import { event, flag, kitElement, state, text } from '~/ui/kit/base/element';
import { renderHiddenInput } from '~/ui/kit/base/hidden-input';
import { CvnLabel } from '~/ui/kit/label/label';
import { styles } from './toggle.styles';

/** A switch for a setting that is on or off. */
export class CvnToggle extends kitElement({
  tag: 'cvn-toggle',
  styles,
  uses: [CvnLabel],
  delegatesFocus: true,
  members: {
    label: text(),
    isChecked: flag(),
    isDisabled: flag(),
    isFullWidth: flag(),
    /** Of the label; the switch has one size. */
    size: text<'xs' | 'sm' | 'md'>('md'),
    name: text(),
    value: text<unknown>('on'),
    isFocused: state(false),
  },
  events: { changed: event<{ checked: boolean }>() },
}) {
  override render() {
    this.markHost({ disabled: this.isDisabled, 'full-width': this.isFullWidth });
    renderHiddenInput(this, this.name, this.isDisabled, this.isChecked ? this.value : '');
    const marks = { disabled: this.isDisabled, checked: this.isChecked, focused: this.isFocused };
    const label = html`
      <cvn-label variant="inline" html-for="cvn-toggle" .size=${this.size} @click=${this.#clickLabel}>${this.label}</cvn-label>
    `;
    return html`
      <div class="container ${this.size}">
        ${this.label ? label : nothing}
        <div class=${classMap({ toggle: true, ...marks })}>
          <div class="knob"></div>
          <input
            id="cvn-toggle"
            type="checkbox"
            role="switch"
            aria-label=${this.label ? nothing : (this.ariaLabel ?? 'Toggle')}
            .checked=${live(this.isChecked)}
            ?disabled=${this.isDisabled}
            @change=${this.#toggle}
            @focus=${() => {
              this.isFocused = true;
            }}
            @blur=${() => {
              this.isFocused = false;
            }}
          />
        </div>
        <slot name="hint"></slot>
      </div>
    `;
  }

  #clickLabel(click: Event) {
    click.preventDefault();
    this.#toggle();
  }

  #toggle() {
    if (this.isDisabled) return;
    this.isChecked = !this.isChecked;
    this.send('changed', { checked: this.isChecked });
  }
}
