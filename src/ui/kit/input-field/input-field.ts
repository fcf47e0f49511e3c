import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { ifDefined } from 'lit/directives/if-defined.js';
import { live } from 'lit/directives/live.js';
import { styleMap } from 'lit/directives/style-map.js';
import { event, flag, kitElement, number, optionalFlag, state, text } from '~/ui/kit/base/element';
import { renderHiddenInput } from '~/ui/kit/base/hidden-input';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { CvnLabel } from '~/ui/kit/label/label';
import { CvnMessage } from '~/ui/kit/message/message';
import { styles } from './input-field.styles';

interface Edit {
  value: string;
  nativeEvent: Event;
}

/**
 * A one-line field for text or numbers. A number field keeps to its bounds and decimals when the user is done with it, not
 * while typing.
 */
export class CvnInputField extends kitElement({
  tag: 'cvn-input-field',
  styles,
  uses: [CvnIcon, CvnLabel, CvnMessage],
  delegatesFocus: true,
  members: {
    name: text(),
    value: text(''),
    label: text(''),
    isDisabled: flag(),
    decimalPlaces: number(),
    isFullWidth: flag(),
    status: text<'normal' | 'error' | 'warning'>('normal'),
    /** Shown only while the status is not "normal". */
    helperText: text(),
    isAutoFocused: flag(false, { attribute: 'autofocus', reflect: true }),
    autoComplete: text('off', { attribute: 'autocomplete' }),
    hasSpellcheck: text('false'),
    enterKeyHint: text(undefined, { attribute: 'enterkeyhint' }),
    inputMode: text(undefined, { attribute: 'inputmode' }),
    isClearable: flag(),
    isRequired: optionalFlag(),
    optionalText: text(),
    size: text<'xs' | 'sm' | 'md'>('md'),
    /** In pixels. */
    width: text('200'),
    placeholder: text(),
    /** "number" turns on the rules for numbers; "string" is plain text. */
    fieldType: text('string'),
    minLength: number(undefined, { attribute: 'minlength' }),
    maxLength: number(undefined, { attribute: 'maxlength' }),
    min: number(),
    max: number(),
    step: number(),
    alignment: text<'left' | 'right'>('left'),
    /** For paths: where the text is longer than the field, its end is in view until the user comes to edit it. */
    isEndInView: flag(),
    /** The value is there to be replaced: a click into the field marks it, as the Tab key does in every field. */
    isExample: flag(),
    hasPrefix: state(false),
    hasSuffix: state(false),
  },
  events: {
    cvnInput: event<Edit>(),
    cvnChange: event<Edit>(),
    cvnBlur: event<FocusEvent>(),
    cvnFocus: event<FocusEvent>(),
  },
}) {
  /** What the screen last gave, while the user types something else. */
  #valueBeforeEdit?: string;
  readonly #width = new ResizeObserver(() => this.#showEnd());

  override watchers = {
    value: (value: string, previous: string) => this.#showValue(value, previous),
    decimalPlaces: () => this.#round(),
  };

  /** @internal */
  override setMember(name: string, value: unknown) {
    // A screen that has taken over what was typed has no older value left to repeat.
    if (name === 'value' && value === this.value) this.#valueBeforeEdit = undefined;
    super.setMember(name, value);
  }

  get #input() {
    return this.renderRoot.querySelector('input')!;
  }

  get #isNumber() {
    return this.fieldType === 'number';
  }

  override connectedCallback() {
    super.connectedCallback();
    if (this.hasUpdated) this.#width.observe(this.#input);
  }

  override disconnectedCallback() {
    super.disconnectedCallback();
    this.#width.disconnect();
  }

  override willUpdate() {
    if (!this.hasUpdated) this.#lookAtSlots();
  }

  override updated() {
    this.#showEnd();
  }

  override firstUpdated() {
    // A wheel listener may hold the page back only when it says so beforehand.
    this.#input.addEventListener('wheel', (turn) => this.#holdWheel(turn), { passive: false });
    if (this.isAutoFocused) this.focus();
    this.#width.observe(this.#input);
  }

  override render() {
    renderHiddenInput(this, this.name, this.isDisabled, this.value);
    const wrapper = classMap({
      'input-wrapper': true,
      [this.size]: true,
      disabled: this.isDisabled,
      error: this.status === 'error',
      warning: this.status === 'warning',
    });
    // Beside the clear icon the suffix stands without a block of its own.
    const hasSuffixBlock = this.hasSuffix && !this.isClearable;
    const group = classMap({
      'input-group': true,
      'with-prefix': this.hasPrefix,
      'with-suffix': hasSuffixBlock,
      'align-right': this.alignment === 'right',
    });
    return html`
      <div class=${wrapper} style=${styleMap({ width: this.isFullWidth ? '100%' : `${this.width}px` })}>
        ${this.label ? this.#drawLabel() : nothing}
        <div class=${group}>
          <div class=${classMap({ prefix: this.hasPrefix })}>
            <slot name="prefix" @slotchange=${this.#lookAtSlots}></slot>
          </div>
          ${this.#drawInput()}
          ${
            this.isClearable && this.value
              ? html`<cvn-icon class="clear-icon" name="close-circle-s" @click=${this.#clear}></cvn-icon>`
              : nothing
          }
          <div class=${classMap({ suffix: hasSuffixBlock })}>
            <slot name="suffix" @slotchange=${this.#lookAtSlots}></slot>
          </div>
        </div>
        ${
          this.status !== 'normal' && this.helperText
            ? html`<div class="helper-text"><cvn-message status=${this.status}>${this.helperText}</cvn-message></div>`
            : nothing
        }
      </div>
    `;
  }

  #drawLabel() {
    return html`
      <cvn-label
        html-for="cvn-input-id"
        .required=${this.isRequired}
        .optionalText=${this.optionalText}
        size=${this.size}
        >${this.label}<slot name="hint" slot="hint"></slot
      ></cvn-label>
    `;
  }

  #drawInput() {
    return html`
      <input
        id="cvn-input-id"
        type=${this.fieldType}
        name=${ifDefined(this.name)}
        .value=${live(this.value)}
        aria-label=${this.ariaLabel ?? nothing}
        placeholder=${ifDefined(this.placeholder)}
        ?disabled=${this.isDisabled}
        autocomplete=${this.autoComplete}
        enterkeyhint=${ifDefined(this.enterKeyHint)}
        inputmode=${ifDefined(this.inputMode)}
        spellcheck=${this.hasSpellcheck}
        minlength=${ifDefined(this.minLength)}
        maxlength=${ifDefined(this.maxLength)}
        min=${ifDefined(this.min)}
        max=${ifDefined(this.max)}
        step=${ifDefined(this.step)}
        @beforeinput=${this.#refuseLetters}
        @input=${this.#edit}
        @change=${this.#commit}
        @mousedown=${this.#markExample}
        @focus=${(focus: FocusEvent) => this.send('cvnFocus', focus)}
        @blur=${this.#leave}
      />
    `;
  }

  #lookAtSlots() {
    const slots = new Set([...this.children].map((child) => child.slot));
    this.hasPrefix = slots.has('prefix');
    this.hasSuffix = slots.has('suffix');
  }

  /** Takes back what was typed where the screen has made something else of it, or nothing. */
  settle(value: string) {
    this.#valueBeforeEdit = undefined;
    this.value = value;
  }

  #showValue(value: string, previous: string) {
    if (value === this.#input.value) return;
    // Screens give their values at every drawing. One that has not changed is no reason to take the user's text away.
    if (value === this.#valueBeforeEdit) this.value = previous;
    else this.#input.value = value;
  }

  #refuseLetters(insertion: InputEvent) {
    if (this.#isNumber && insertion.data && !/[0-9eE+.-]/.test(insertion.data)) insertion.preventDefault();
  }

  #edit(nativeEvent: Event) {
    this.#valueBeforeEdit ??= this.value;
    this.value = this.#input.value;
    this.send('cvnInput', { value: this.value, nativeEvent });
  }

  #commit(nativeEvent: Event) {
    this.#valueBeforeEdit = undefined;
    this.#clamp();
    this.#round();
    this.send('cvnChange', { value: this.value, nativeEvent });
  }

  #leave(blur: FocusEvent) {
    this.#valueBeforeEdit = undefined;
    this.#clamp();
    this.send('cvnBlur', blur);
    setTimeout(() => this.#showEnd()); // the browser now goes to the beginning
  }

  #markExample(press: MouseEvent) {
    if (!this.isExample || this.matches(':focus')) return;
    press.preventDefault(); // it would place the cursor
    this.#input.focus();
    this.#input.select();
  }

  #showEnd() {
    if (this.isEndInView && !this.matches(':focus')) this.#input.scrollLeft = this.#input.scrollWidth;
  }

  #clear(click: MouseEvent) {
    if (this.isDisabled) return;
    click.stopPropagation();
    this.#valueBeforeEdit = undefined;
    this.#input.value = '';
    this.#input.focus();
    this.value = '';
    this.send('cvnInput', { value: '', nativeEvent: click });
    this.send('cvnChange', { value: '', nativeEvent: click });
  }

  #holdWheel(turn: WheelEvent) {
    // The number would step.
    if (this.#isNumber && this.renderRoot instanceof ShadowRoot && this.renderRoot.activeElement) turn.preventDefault();
  }

  #clamp() {
    const entered = this.#enteredNumber;
    const kept = Math.min(Math.max(entered, this.min ?? -Infinity), this.max ?? Infinity);
    if (!Number.isNaN(entered) && kept !== entered) this.#enter(kept);
  }

  #round() {
    const { decimalPlaces = -1 } = this;
    const entered = this.#enteredNumber;
    if (!Number.isNaN(entered) && decimalPlaces >= 0) this.#enter(Number(entered.toFixed(decimalPlaces)));
  }

  /** Not a number for text fields, and for text that is none. */
  get #enteredNumber() {
    return this.#isNumber ? this.#input.valueAsNumber : Number.NaN;
  }

  #enter(value: number) {
    this.#input.value = String(value);
    this.value = this.#input.value;
  }
}
