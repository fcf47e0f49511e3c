import { flip, offset, shift } from '@floating-ui/dom';
import type { PropertyValues } from 'lit';
import { html } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, text } from '~/ui/kit/base/element';
import { findById } from '~/ui/kit/base/find-by-id';
import { keepBeside } from '~/ui/kit/base/floating';
import { listKeys } from '~/ui/kit/base/list-keys';
import type { CvnDropdownOption } from '~/ui/kit/dropdown-option/dropdown-option';
import { styles } from './dropdown-menu.styles';

/** A floating list of commands or choices beside the element that opens it. */
export class CvnDropdownMenu extends kitElement({
  tag: 'cvn-dropdown-menu',
  styles,
  members: {
    /** Id of the element that opens the menu. */
    triggerId: text(''),
    isOpen: flag(false, { reflect: true }),
    placement: text<'bottom' | 'top' | 'left' | 'right'>('bottom'),
    /** "left" keeps to the start edge of the trigger. */
    alignment: text<'left' | 'right'>('left'),
    /** One value, or a list for options of multiple choice. */
    value: text<unknown>(),
  },
  events: { menuOpen: event(), menuClose: event(), valueChange: event<{ value: unknown }>() },
}) {
  #release?: () => void;

  override watchers = {
    isOpen: (isOpen: boolean) => this.send(isOpen ? 'menuOpen' : 'menuClose'),
  };

  override connectedCallback() {
    super.connectedCallback();
    // Both before others see them: a click may go no further than its target, and Escape must not close a dialog as well.
    this.listen(document, 'click', (click) => this.#handleClick(click), { capture: true });
    this.listen(document, 'keydown', (press) => this.#handleKey(press), { capture: true });
    this.listen(document, 'focusin', (focus) => this.#closeWhenLeft(focus));
    this.listen(this, 'selection', (selection) => this.#choose(selection));
    if (this.hasUpdated) this.#place();
  }

  override disconnectedCallback() {
    super.disconnectedCallback();
    this.#release?.();
  }

  get #trigger() {
    return findById(this, this.triggerId);
  }

  get #options() {
    return [...this.querySelectorAll<CvnDropdownOption>('cvn-dropdown-option')];
  }

  override render() {
    this.markHost({}, { role: 'menu' });
    const show = this.isOpen;
    return html`
      <div class=${classMap({ wrapper: true, show })}>
        <div class=${classMap({ 'list-container': true, show })}><slot></slot></div>
      </div>
    `;
  }

  override updated(changed: PropertyValues) {
    if (['isOpen', 'triggerId', 'placement', 'alignment'].some((name) => changed.has(name))) this.#place();
  }

  #place() {
    this.#release?.();
    const trigger = this.#trigger;
    if (!this.isOpen || !trigger) return;
    this.#release = keepBeside(trigger, this.renderRoot.querySelector<HTMLElement>('.wrapper')!, {
      placement: `${this.placement}-${this.alignment === 'left' ? 'start' : 'end'}`,
      middleware: [
        flip(),
        offset(({ placement }) => ({ mainAxis: 4, crossAxis: placement.endsWith('end') ? 4 : -4 })),
        shift({ padding: 4 }),
      ],
    });
  }

  #handleClick(click: MouseEvent) {
    const path = click.composedPath();
    const trigger = this.#trigger;
    if (path.includes(this)) return;
    if (!trigger || !path.includes(trigger)) this.isOpen = false;
    // A menu button opens and closes its menu itself.
    else if (!this.closest('cvn-dropdown-menu-button') && !isBlocked(trigger)) this.isOpen = !this.isOpen;
  }

  /** Closes a menu that the Tab key has left: it would go on taking keys from what has the focus now. */
  #closeWhenLeft(focus: FocusEvent) {
    const path = focus.composedPath();
    if (![this, this.#trigger].some((own) => own && path.includes(own))) this.isOpen = false;
  }

  #handleKey(press: KeyboardEvent) {
    if (!this.isOpen) return;
    const options = this.#options.filter((option) => !option.isDisabled);
    const focused = options.findIndex((option) => option.matches(':focus'));
    const step = listKeys[press.key];
    if (step) options[step(options.length, focused)]?.focus();
    else if (press.key === 'Escape') this.#closeAndReturn();
    else if ((press.key === 'Enter' || press.key === ' ') && focused >= 0) options[focused].click();
    else return;
    press.preventDefault();
  }

  #closeAndReturn() {
    this.isOpen = false;
    this.#trigger?.focus();
  }

  #choose({ target, detail }: CustomEvent<{ value: unknown }>) {
    const option = target as CvnDropdownOption;
    if (option.isAction && !option.isMultiple) {
      this.#closeAndReturn();
      return;
    }
    this.value = option.isMultiple ? toggled(this.value, detail.value) : detail.value;
    this.send('valueChange', { value: this.value });
    this.#markOptions();
    if (!option.isMultiple) this.#closeAndReturn();
  }

  /** Only options with a value in the markup follow the menu; the others belong to the screen. */
  #markOptions() {
    for (const option of this.#options) {
      if (option.isAction) continue;
      const value = option.getAttribute('value');
      const chosen = option.isMultiple ? Array.isArray(this.value) && this.value.includes(value) : this.value === value;
      option.toggleAttribute('selected', value !== null && chosen);
    }
  }
}

function isBlocked(trigger: Element) {
  return trigger.matches('[disabled], [aria-disabled=true], [loading], [processing]');
}

/** The list with the value taken out, or added at the end. */
function toggled(list: unknown, value: unknown) {
  const values = Array.isArray(list) ? [...list] : [];
  const index = values.indexOf(value);
  if (index >= 0) values.splice(index, 1);
  else values.push(value);
  return values;
}
