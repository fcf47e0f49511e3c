import { flip, offset } from '@floating-ui/dom';
import { html, nothing, type PropertyValues } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { ifDefined } from 'lit/directives/if-defined.js';
import { event, flag, kitElement, number, optionalFlag, state, text } from '~/ui/kit/base/element';
import { keepBeside } from '~/ui/kit/base/floating';
import { renderHiddenInput } from '~/ui/kit/base/hidden-input';
import { listKeys } from '~/ui/kit/base/list-keys';
import type { CvnDropdownOption } from '~/ui/kit/dropdown-option/dropdown-option';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { CvnLabel } from '~/ui/kit/label/label';
import { CvnMessage } from '~/ui/kit/message/message';
import { styles } from './dropdown.styles';

const OPTION_HEIGHTS = { xs: 24, sm: 32, md: 40 };

/** A field that shows what is chosen, and a list of options to choose from. */
export class CvnDropdown extends kitElement({
  tag: 'cvn-dropdown',
  styles,
  uses: [CvnIcon, CvnLabel, CvnMessage],
  delegatesFocus: true,
  members: {
    placeholder: text('Select'),
    size: text<'xs' | 'sm' | 'md'>('md'),
    /** The value of the chosen option; with `multiple` a list, or the text of a JSON list. */
    value: text<unknown>(),
    name: text(),
    label: text(''),
    isDisabled: flag(),
    /** Choosing the chosen option again clears the value. */
    isClearable: flag(),
    status: text<'normal' | 'error' | 'warning'>('normal'),
    /** Shown only while the status is not "normal". */
    helperText: text(),
    /** Shown in place of the chosen options' texts. */
    selectedText: text(),
    /** The list opens on this side, even where it has no room. */
    forcePlacement: text<'top' | 'bottom' | undefined>(),
    isRequired: optionalFlag(),
    optionalText: text(),
    multiple: flag(),
    maxVisibleOpts: number(8),
    /** The edges of field and list that are in line. */
    alignment: text<'left' | 'right'>('left'),
    isExpanded: state(false),
  },
  events: { toggled: event<{ isActive: boolean }>(), changed: event<{ value: unknown }>() },
}) {
  #release?: () => void;
  readonly #contentObserver = new MutationObserver(() => {
    this.#markOptions();
    this.requestUpdate();
  });

  override watchers = {
    value: () => this.#readValue(),
    isDisabled: (isDisabled: boolean) => isDisabled && this.#expand(false),
  };

  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'selection', ({ target, detail }) => this.#choose(target as CvnDropdownOption, detail.selected));
    this.listen(this, 'keydown', (press) => this.#handleKey(press));
    this.listen(this, 'focusout', ({ relatedTarget }) => {
      if (!this.contains(relatedTarget as Node | null)) this.#expand(false);
    });
    this.listen(
      document,
      'click',
      (click) => {
        if (!click.composedPath().includes(this)) this.#expand(false);
      },
      { capture: true }, // options and others let their clicks go no further
    );
    // Options may come, go and change their texts after the value was set.
    this.#contentObserver.observe(this, { childList: true, characterData: true, subtree: true });
    if (this.hasUpdated) this.#place();
  }

  override disconnectedCallback() {
    super.disconnectedCallback();
    this.#contentObserver.disconnect();
    this.#release?.();
  }

  get #field() {
    return this.renderRoot.querySelector('button')!;
  }

  get #options() {
    return [...this.querySelectorAll<CvnDropdownOption>('cvn-dropdown-option')];
  }

  get #values() {
    return Array.isArray(this.value) ? this.value : [];
  }

  override willUpdate() {
    if (this.hasUpdated) return;
    this.#readValue();
    if (this.multiple && this.value !== undefined && !Array.isArray(this.value)) this.value = [this.value];
    this.#markOptions();
  }

  override updated(changed: PropertyValues) {
    if (['isExpanded', 'alignment', 'forcePlacement'].some((name) => changed.has(name))) this.#place();
  }

  override render() {
    const chosenText =
      this.selectedText ||
      this.#options
        .filter((option) => option.isSelected)
        .map((option) => option.textContent.trim())
        .join(', ');
    renderHiddenInput(this, this.name, this.isDisabled, chosenText);

    const isFilled = this.value !== undefined && this.value !== null && this.value !== '';
    const shownText = isFilled ? chosenText : this.placeholder;
    const field = classMap({
      dropdown: true,
      [this.size]: true,
      [this.status]: true,
      expanded: this.isExpanded,
      disabled: this.isDisabled,
    });
    return html`
      ${this.label ? this.#drawLabel() : nothing}
      <button
        id="cvn-dropdown-id"
        type="button"
        role="combobox"
        class=${field}
        ?disabled=${this.isDisabled}
        aria-haspopup="listbox"
        aria-expanded=${this.isExpanded}
        aria-controls="cvn-dropdown-list"
        aria-label=${ifDefined(this.label ? undefined : (this.ariaLabel ?? this.placeholder))}
        @click=${this.#toggle}
      >
        <span class=${classMap({ 'dropdown-content': true, filled: isFilled })}>
          <slot name="icon"></slot>
          <span class="text">${shownText}</span>
        </span>
        <cvn-icon class="dropdown-arrow" name=${this.size === 'xs' ? 'chevron-down-s' : 'chevron-down-m'}></cvn-icon>
      </button>
      ${this.#drawList()}
      ${
        this.status !== 'normal' && this.helperText
          ? html`<cvn-message status=${this.status}>${this.helperText}</cvn-message>`
          : nothing
      }
    `;
  }

  #drawLabel() {
    return html`
      <cvn-label
        id="cvn-dropdown-id-label"
        html-for="cvn-dropdown-id"
        .required=${this.isRequired}
        .optionalText=${this.optionalText}
        size=${this.size}
        @click=${this.#toggle}
        >${this.label}<slot name="hint" slot="hint"></slot
      ></cvn-label>
    `;
  }

  #drawList() {
    // Half an option more, to show that the list goes on.
    const height = OPTION_HEIGHTS[this.#options[0]?.size ?? 'md'] * (this.maxVisibleOpts + 0.5);
    return html`
      <div
        id="cvn-dropdown-list"
        role="listbox"
        class=${classMap({ 'list-container': true, hidden: !this.isExpanded })}
        style="max-height: ${height}px"
        aria-labelledby=${ifDefined(this.label ? 'cvn-dropdown-id-label' : undefined)}
        aria-label=${ifDefined(this.label ? undefined : `${this.placeholder} options`)}
        aria-multiselectable=${ifDefined(this.multiple ? 'true' : undefined)}
      >
        <slot></slot>
      </div>
    `;
  }

  #toggle(click?: MouseEvent) {
    click?.preventDefault();
    this.#field.focus();
    if (!this.isDisabled) this.#expand(!this.isExpanded);
  }

  #expand(isExpanded: boolean) {
    if (isExpanded === this.isExpanded) return;
    this.isExpanded = isExpanded;
    this.send('toggled', { isActive: isExpanded });
  }

  #closeAndReturn() {
    this.#expand(false);
    this.#field.focus();
  }

  #place() {
    this.#release?.();
    if (!this.isExpanded) return;
    const field = this.#field;
    const list = this.renderRoot.querySelector<HTMLElement>('.list-container')!;
    this.#release = keepBeside(field, list, {
      placement: `${this.forcePlacement ?? 'bottom'}-${this.alignment === 'right' ? 'end' : 'start'}`,
      middleware: [
        { name: 'width', fn: () => this.#fitWidth(field, list) },
        offset({ mainAxis: 4, crossAxis: -4 }),
        this.forcePlacement ? undefined : flip({ crossAxis: 'alignment' }),
      ],
    });
    requestAnimationFrame(() => this.#showChosen(list)); // some lists are filled only now
  }

  /** A long list opens where the user left it, not at options that may all be disabled; by keyboard at the focus. */
  #showChosen(list: HTMLElement) {
    if (this.querySelector(':focus')) return;
    const chosen = this.#options.find((option) => option.isSelected)?.getBoundingClientRect();
    const view = list.getBoundingClientRect();
    if (chosen) list.scrollTop += chosen.top - view.top - (view.height - chosen.height) / 2;
  }

  /** At least as wide as the field. A share given as the largest width means the field's, not the window's. */
  #fitWidth(field: HTMLElement, list: HTMLElement) {
    const largest = getComputedStyle(this).getPropertyValue('--cvn-dropdown-list-max-width');
    const share = largest.endsWith('%') ? Number.parseFloat(largest) / 100 : undefined;
    list.style.minWidth = `${field.offsetWidth}px`;
    list.style.maxWidth = share ? `${field.offsetWidth * share}px` : largest;
    return {};
  }

  #readValue() {
    if (this.multiple && typeof this.value === 'string' && this.value.startsWith('[')) {
      try {
        this.value = JSON.parse(this.value);
      } catch {
        // no list after all: a text that begins like one
      }
    }
    this.#markOptions();
  }

  #markOptions() {
    for (const option of this.#options) {
      option.isSelected = this.multiple
        ? this.#values.includes(option.value)
        : this.value !== undefined && this.value === option.value;
    }
  }

  #choose({ value }: CvnDropdownOption, selected: boolean) {
    if (this.multiple) {
      const others = selected ? this.#values : this.#values.filter((chosen) => chosen !== value);
      const values = selected ? [...others, value] : others;
      this.value = values.length > 0 ? values : undefined;
    } else {
      this.#closeAndReturn();
      if (selected) this.value = value;
      else if (this.isClearable) this.value = undefined;
    }
    this.send('changed', { value: this.value });
    this.#markOptions();
  }

  #handleKey(press: KeyboardEvent) {
    if (this.isDisabled) return;
    const findOptions = () => this.#options.filter((option) => !option.isDisabled);
    const options = findOptions();
    const onOption = (press.target as Element).closest<CvnDropdownOption>('cvn-dropdown-option');
    const step = listKeys[press.key];

    if (!this.isExpanded) {
      if (press.target !== this || !['ArrowDown', 'ArrowUp'].includes(press.key)) return;
      this.#toggle();
      // The list has to be on the screen before anything in it can have the focus. Some are filled only then.
      requestAnimationFrame(() => {
        const shown = findOptions();
        shown[step!(shown.length, -1)]?.focus();
      });
    } else if (step) options[step(options.length, onOption ? options.indexOf(onOption) : -1)]?.focus();
    else if (press.key === 'Escape') this.#closeAndReturn();
    else if ((press.key === 'Enter' || press.key === ' ') && onOption) onOption.click();
    else return;
    press.preventDefault();
  }
}
