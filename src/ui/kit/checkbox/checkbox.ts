import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { ifDefined } from 'lit/directives/if-defined.js';
import { live } from 'lit/directives/live.js';
import { unsafeHTML } from 'lit/directives/unsafe-html.js';
import { event, flag, kitElement, text } from '~/ui/kit/base/element';
import { renderHiddenInput } from '~/ui/kit/base/hidden-input';
import { iconsMap } from '~/ui/kit/icons/map';
import { CvnLabel } from '~/ui/kit/label/label';
import { styles } from './checkbox.styles';

/** A check box with a third state, "indeterminate", that a click always leaves. */
export class CvnCheckbox extends kitElement({
  tag: 'cvn-checkbox',
  styles,
  uses: [CvnLabel],
  delegatesFocus: true,
  members: {
    label: text(),
    isChecked: flag(),
    isIndeterminate: flag(),
    isDisabled: flag(),
    isReadonly: flag(),
    /** Of the label; the box has one size. */
    size: text<'xs' | 'sm' | 'md'>('md'),
    name: text(),
    /** What a form sends while the box is checked. */
    value: text<unknown>('on'),
  },
  events: { changed: event<{ checked: boolean }>() },
}) {
  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'click', (click) => this.#toggle(click));
  }

  override render() {
    this.markHost({ disabled: this.isDisabled, readonly: this.isReadonly }, { tabindex: this.isDisabled ? -1 : 0 });
    renderHiddenInput(this, this.name, this.isDisabled, this.isChecked ? this.value : '');

    const marked = this.isChecked || this.isIndeterminate;
    const box = classMap({
      checkbox: true,
      checked: this.isChecked,
      indeterminate: this.isIndeterminate,
      disabled: this.isDisabled,
      [this.size]: true,
    });
    return html`
      <div class=${classMap({ container: true, disabled: this.isDisabled })}>
        <input
          type="checkbox"
          id="cvn-checkbox"
          aria-label=${ifDefined(this.label ? undefined : (this.ariaLabel ?? 'Checkbox'))}
          .checked=${live(this.isChecked)}
          .indeterminate=${live(this.isIndeterminate)}
          ?disabled=${this.isDisabled}
        />
        <div class=${box}>
          <div class=${classMap({ checkmark: true, transparent: !marked })}>
            ${unsafeHTML(iconsMap.get(this.isIndeterminate ? 'subtract-m' : 'check-m'))}
          </div>
        </div>
        ${this.label ? this.#drawLabel() : nothing}
      </div>
    `;
  }

  #drawLabel() {
    return html`
      <cvn-label html-for="cvn-checkbox" size=${this.size} variant="inline"
        >${this.label}<slot name="hint" slot="hint"></slot
      ></cvn-label>
    `;
  }

  #toggle(click: MouseEvent) {
    // The native box has switched itself by now. Cancelling would make it switch back after we have drawn.
    const byNativeBox = click.composedPath()[0] instanceof HTMLInputElement;
    if (!byNativeBox || this.isReadonly) click.preventDefault();
    if (this.isDisabled || this.isReadonly) return;
    this.isIndeterminate = false;
    this.isChecked = !this.isChecked;
    this.send('changed', { checked: this.isChecked });
  }
}
