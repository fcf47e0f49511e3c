import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { live } from 'lit/directives/live.js';
import { event, flag, kitElement, state, text } from '../base/element';
import { renderHiddenInput } from '../base/hidden-input';
import { CvnLabel } from '../label/label';
import { styles } from './toggle.styles';

/** A switch for a setting that is on or off. */
export class CvnToggle extends kitElement({
  tag: 'cvn-toggle',
  styles,
  uses: [CvnLabel],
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
  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'focus', () => this.#takeFocus());
  }

  override render() {
    // While the inner checkbox has the focus the element itself is no tab stop, or Shift+Tab would lead back into it.
    this.markHost(
      { disabled: this.isDisabled, 'full-width': this.isFullWidth },
      { role: 'switch', 'aria-checked': this.isChecked, tabindex: this.isDisabled || this.isFocused ? -1 : 0 },
    );
    renderHiddenInput(this, this.name, this.isDisabled, this.isChecked ? this.value : '');
    const marks = { disabled: this.isDisabled, checked: this.isChecked, focused: this.isFocused };
    const label = html`
      <cvn-label variant="inline" html-for="cvn-toggle" .size=${this.size} @click=${this.#clickLabel}>${this.label}</cvn-label>
    `;
    return html`
      <div class="container ${this.size}">
        ${this.label ? label : nothing}
        <div class=${classMap({ toggle: true, ...marks })} @click=${this.#clickSwitch}><div class="knob"></div></div>
        <slot name="hint"></slot>
      </div>
      <input
        id="cvn-toggle"
        type="checkbox"
        tabindex="-1"
        aria-label=${this.label ? nothing : (this.ariaLabel ?? 'Toggle')}
        .checked=${live(this.isChecked)}
        ?disabled=${this.isDisabled}
        @change=${this.#toggle}
        @blur=${() => {
          this.isFocused = false;
        }}
      />
    `;
  }

  #takeFocus() {
    if (this.isDisabled) return;
    this.isFocused = true;
    this.renderRoot.querySelector('input')?.focus();
  }

  #clickLabel(click: Event) {
    click.preventDefault();
    this.#toggle();
  }

  #clickSwitch(click: Event) {
    click.stopPropagation();
    this.#toggle();
  }

  #toggle() {
    if (this.isDisabled) return;
    this.isChecked = !this.isChecked;
    this.send('changed', { checked: this.isChecked });
  }
}
