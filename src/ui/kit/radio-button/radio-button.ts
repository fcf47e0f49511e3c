import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, state, text } from '~/ui/kit/base/element';
import { CvnLabel } from '~/ui/kit/label/label';
import type { CvnRadioGroup } from '~/ui/kit/radio-group/radio-group';
import { styles } from './radio-button.styles';

let radioButtonIds = 0;

/** One round choice. Inside a `cvn-radio-group` it is checked while the group has its value. */
export class CvnRadioButton extends kitElement({
  tag: 'cvn-radio-button',
  styles,
  uses: [CvnLabel],
  members: {
    isChecked: flag(),
    /** An id of its own when a screen gives none. */
    value: text(),
    label: text(),
    size: text<'sm' | 'md'>('md'),
    isDisabled: flag(),
    buttonTabindex: state(-1),
  },
  events: { radioButtonClicked: event<{ checked: true; value: string }>() },
}) {
  readonly #ownValue = `cvn-rb-${radioButtonIds++}`;
  #group: CvnRadioGroup | null = null;

  override watchers = {
    isDisabled: () => this.#group?.moveTabStop(),
  };

  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'click', () => this.#choose());
    this.#group = this.closest<CvnRadioGroup>('cvn-radio-group');
    if (this.#group) this.listen(this.#group, 'radioChanged', () => this.#followGroup());
    if (this.hasUpdated) this.#start();
  }

  override willUpdate() {
    if (!this.hasUpdated) this.#start();
  }

  override render() {
    this.markHost(
      { 'radio-disabled': this.isDisabled },
      {
        role: 'radio',
        'aria-checked': this.isChecked,
        'aria-disabled': this.isDisabled,
        tabindex: this.buttonTabindex,
      },
    );
    const label = html`
      <cvn-label variant="inline" .size=${this.size}>
        ${this.label}<slot name="hint" slot="hint"></slot>
      </cvn-label>
    `;
    const circle = { 'radio-button': true, disabled: this.isDisabled, checked: this.isChecked, [this.size]: true };
    return html`
      <div class=${classMap({ container: true, 'radio-disabled': this.isDisabled })}>
        <div class=${classMap(circle)}><div class="radio-inner"></div></div>
        ${this.label ? label : nothing}
      </div>
    `;
  }

  /** Moves the focus here in answer to a key, which is thereby dealt with. */
  setFocus(event: Event) {
    event.stopPropagation();
    event.preventDefault();
    this.focus();
  }

  setButtonTabindex(tabindex: number) {
    this.buttonTabindex = tabindex;
  }

  #start() {
    this.value ??= this.#ownValue;
    this.#followGroup();
    if (this.#group) this.#group.moveTabStop();
    else if (this.isChecked) this.buttonTabindex = 0;
  }

  #followGroup() {
    if (this.#group) this.isChecked = this.#group.value === this.value;
  }

  #choose() {
    if (this.isDisabled) return;
    this.isChecked = true;
    if (this.#group) this.#group.value = this.value;
    this.send('radioButtonClicked', { checked: true, value: this.value! });
  }
}
