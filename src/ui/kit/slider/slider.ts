import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { live } from 'lit/directives/live.js';
import { event, flag, kitElement, number, state, text } from '~/ui/kit/base/element';
import { CvnInputField } from '~/ui/kit/input-field/input-field';
import { styles } from './slider.styles';
import { limit, marksOf, percentOf, valueAt, withoutTail } from './slider-values';

type Handle = 'single' | 'lower' | 'upper';
type Values = { value: number } | { valueLower: number; valueUpper: number };

const MEMBER = { single: 'value', lower: 'valueLower', upper: 'valueUpper' } as const;
/** Between a handle and the empty track beside it, in pixels. */
const GAP = 8;

/**
 * A handle on a track for one number, or two handles for a range. Its number fields send a `cvnChange` of their own, with a
 * text, after the slider's.
 */
export class CvnSlider extends kitElement({
  tag: 'cvn-slider',
  styles,
  delegatesFocus: true,
  uses: [CvnInputField],
  members: {
    label: text(),
    type: text<'continuous' | 'range'>('continuous'),
    size: text<'sm' | 'xs'>('sm'),
    min: number(0),
    max: number(10),
    value: number(0),
    valueLower: number(0),
    valueUpper: number(10),
    /** 0 for any value. */
    step: number(1),
    isDisabled: flag(),
    decimalPlaces: number(),
    /** The scale below the track. */
    showIndicator: flag(true),
    /** 0 for a mark at each step. */
    indicatorInterval: number(0),
    showActions: flag(true),
    /** The values as text, or fields to type them in. */
    actionsType: text<'values' | 'input'>('values'),
    stacked: flag(true),
    name: text(),
    isDragging: state(false),
    activeHandle: state<Handle | undefined>(undefined),
  },
  events: { cvnChange: event<Values>(), cvnInput: event<Values>() },
}) {
  override watchers = {
    value: () => this.#keepWithin('single'),
    valueLower: () => this.#keepWithin('lower'),
    valueUpper: () => this.#keepWithin('upper'),
    decimalPlaces: () => {
      for (const handle of ['single', 'lower', 'upper'] as const)
        this[MEMBER[handle]] = this.#round(this[MEMBER[handle]]);
    },
  };

  #drag = new AbortController();
  #isHandlePress = false;
  /** Where the user has dragged the handle to. Screens repeat their old value whenever they are drawn meanwhile. */
  #dragged?: number;

  override disconnectedCallback() {
    super.disconnectedCallback();
    this.#stopDragging();
  }

  override willUpdate() {
    if (this.hasUpdated) return;
    for (const handle of ['upper', 'lower', 'single'] as const) this.#keepWithin(handle);
  }

  get #handles(): Handle[] {
    return this.type === 'range' ? ['lower', 'upper'] : ['single'];
  }

  get #values(): Values {
    const { value, valueLower, valueUpper } = this;
    return this.type === 'range' ? { valueLower, valueUpper } : { value };
  }

  override render() {
    this.markHost({
      'cvn-slider': true,
      'size-sm': this.size === 'sm',
      'size-xs': this.size === 'xs',
      stacked: this.stacked,
      inline: !this.stacked,
      disabled: this.isDisabled,
      dragging: this.isDragging,
    });
    this.#renderFormValues();
    const label = this.label ? html`<span class="label">${this.label}</span>` : nothing;
    const actions = this.showActions ? this.#drawActions() : nothing;
    const body = html`
      <div class="body">
        ${this.#drawTrack()}
        ${this.showIndicator ? this.#drawScale() : nothing}
      </div>
    `;
    if (!this.stacked) return html`${label}${body}${actions}`;
    return html`${this.label || this.showActions ? html`<div class="header">${label}${actions}</div>` : nothing}${body}`;
  }

  #drawTrack() {
    const [lower, upper] = this.type === 'range' ? [this.valueLower, this.valueUpper] : [this.min, this.value];
    const [from, to] = [percentOf(lower, this), percentOf(upper, this)];
    const left = html`<div class="track" style="left: 0; right: calc(${100 - from}% + ${GAP}px)"></div>`;
    return html`
      <div class="track-container" @mousedown=${this.#notePress} @click=${this.#clickTrack}>
        ${this.type === 'range' ? left : nothing}
        <div class="fill" style="left: ${from}%; right: ${100 - to}%"></div>
        <div class="track" style="left: calc(${to}% + ${GAP}px); right: 0"></div>
        ${this.#handles.map((handle) => this.#drawHandle(handle))}
      </div>
    `;
  }

  #drawHandle(handle: Handle) {
    const value = this[MEMBER[handle]];
    const start = (press: MouseEvent | TouchEvent) => this.#startDragging(handle, press);
    return html`
      <div
        class=${classMap({ handle: true, active: this.activeHandle === handle, disabled: this.isDisabled })}
        style="left: ${percentOf(value, this)}%"
        role="slider"
        tabindex=${this.isDisabled ? -1 : 0}
        aria-valuemin=${this.min}
        aria-valuemax=${this.max}
        aria-valuenow=${value}
        aria-disabled=${this.isDisabled || nothing}
        aria-label=${this.#nameOf(handle, 'Slider')}
        @mousedown=${start}
        @touchstart=${start}
        @keydown=${(key: KeyboardEvent) => this.#press(handle, key)}
      ></div>
    `;
  }

  #drawScale() {
    const marks = marksOf(this, this.indicatorInterval);
    return html`
      <div class="scale">
        ${marks.map((mark) => html`<span class="mark" style="left: ${percentOf(mark, this)}%">${mark}</span>`)}
      </div>
    `;
  }

  #drawActions() {
    const values = this.#handles.map((handle) => this[MEMBER[handle]]);
    return html`
      <div class="actions">
        ${
          this.actionsType === 'input'
            ? this.#handles.map((handle) => this.#drawField(handle))
            : html`<span class="value">${values.join(' - ')}</span>`
        }
        <slot name="action"></slot>
      </div>
    `;
  }

  #drawField(handle: Handle) {
    return html`
      <cvn-input-field
        field-type="number"
        full-width
        .size=${this.size === 'xs' ? 'xs' : 'sm'}
        .decimalPlaces=${this.decimalPlaces}
        .min=${this.min}
        .max=${this.max}
        .value=${live(String(this[MEMBER[handle]]))}
        .isDisabled=${this.isDisabled}
        aria-label=${this.#nameOf(handle, 'Slider value')}
        @cvnChange=${(change: CustomEvent<{ value: string }>) => this.#enter(handle, change.detail.value)}
      ></cvn-input-field>
    `;
  }

  #nameOf(handle: Handle, single: string) {
    if (handle === 'single') return this.label || this.ariaLabel || single;
    return handle === 'lower' ? 'Lower value' : 'Upper value';
  }

  /** One hidden input, or two for a range; none without a name. */
  #renderFormValues() {
    const names = { single: this.name, lower: `${this.name}-lower`, upper: `${this.name}-upper` };
    const handles = this.name ? this.#handles : [];
    const inputs = [...this.querySelectorAll<HTMLInputElement>(':scope > input.aux-input')];
    for (const surplus of inputs.splice(handles.length)) surplus.remove();
    handles.forEach((handle, index) => {
      const input = inputs[index] ?? this.appendChild(document.createElement('input'));
      input.type = 'hidden';
      input.className = 'aux-input';
      input.disabled = this.isDisabled;
      input.name = names[handle]!;
      input.value = String(this[MEMBER[handle]]);
    });
  }

  #keepWithin(handle: Handle) {
    const given = this[MEMBER[handle]];
    let value = limit(handle === this.activeHandle ? (this.#dragged ?? given) : given, this);
    if (handle === 'lower') value = Math.min(value, this.valueUpper);
    if (handle === 'upper') value = Math.max(value, this.valueLower);
    this[MEMBER[handle]] = this.#round(value);
  }

  #round(value: number) {
    const { decimalPlaces = -1 } = this;
    return decimalPlaces >= 0 ? Number(value.toFixed(decimalPlaces)) : value;
  }

  /** A click follows wherever a handle is let go over the track; it is no click on the track. */
  #notePress({ target }: Event) {
    this.#isHandlePress = (target as Element).matches('.handle');
    getSelection()!.empty(); // text that is marked across the slider would be dragged in its place
  }

  #clickTrack(click: MouseEvent) {
    if (this.isDisabled || this.#isHandlePress || (click.target as Element).matches('.handle')) return;
    const value = this.#valueUnder(click);
    const isLowerNearer = Math.abs(value - this.valueLower) <= Math.abs(value - this.valueUpper);
    const handle = this.type === 'range' ? (isLowerNearer ? 'lower' : 'upper') : 'single';
    this[MEMBER[handle]] = value;
    const handles = this.renderRoot.querySelectorAll<HTMLElement>('.handle');
    handles[this.#handles.indexOf(handle)]!.focus();
    this.send('cvnChange', this.#values);
  }

  #startDragging(handle: Handle, press: MouseEvent | TouchEvent) {
    const isOtherButton = press instanceof MouseEvent && press.button !== 0;
    if (this.isDisabled || isOtherButton) return;
    // Else the first steps of a finger would not count. A mouse press stays with the browser, which moves the focus.
    if (!(press instanceof MouseEvent)) press.preventDefault();
    this.#stopDragging();
    this.isDragging = true;
    this.activeHandle = handle;
    const move = (event: MouseEvent | TouchEvent) => {
      this.#dragged = this.#valueUnder(event);
      this[MEMBER[handle]] = this.#dragged;
      this.send('cvnInput', this.#values);
    };
    const release = () => {
      this.#stopDragging();
      this.send('cvnChange', this.#values);
    };
    const { signal } = this.#drag;
    document.addEventListener('mousemove', move, { signal });
    document.addEventListener('touchmove', move, { signal });
    document.addEventListener('mouseup', release, { signal });
    document.addEventListener('touchend', release, { signal });
  }

  #stopDragging() {
    this.#drag.abort();
    this.#drag = new AbortController();
    this.isDragging = false;
    this.activeHandle = undefined;
    this.#dragged = undefined;
  }

  #valueUnder(event: MouseEvent | TouchEvent) {
    const track = this.renderRoot.querySelector('.track-container')!.getBoundingClientRect();
    const { clientX } = 'touches' in event ? event.touches[0] : event;
    return track.width > 0 ? valueAt((clientX - track.left) / track.width, this) : this.min;
  }

  #press(handle: Handle, key: KeyboardEvent) {
    if (this.isDisabled) return;
    const value = this[MEMBER[handle]];
    const step = this.step > 0 ? this.step : 1;
    const values: Record<string, number> = {
      ArrowRight: withoutTail(value + step),
      ArrowUp: withoutTail(value + step),
      ArrowLeft: withoutTail(value - step),
      ArrowDown: withoutTail(value - step),
      Home: this.min,
      End: this.max,
    };
    if (!(key.key in values)) return;
    key.preventDefault();
    this[MEMBER[handle]] = values[key.key];
    this.send('cvnChange', this.#values);
  }

  #enter(handle: Handle, entered: string) {
    const value = Number(entered);
    if (Number.isNaN(value)) return;
    this[MEMBER[handle]] = value;
    this.requestUpdate(); // the field shows what was entered, even where that changed nothing
    this.send('cvnChange', this.#values);
  }
}
