import { css, html } from 'lit';
import { event, kitElement, text } from '~/ui/kit/base/element';
import { renderHiddenInput } from '~/ui/kit/base/hidden-input';
import { arrowTarget } from '~/ui/kit/base/list-keys';

/** What the group asks of its radio buttons. */
interface Radio extends HTMLElement {
  readonly isDisabled: boolean;
  readonly value: string | undefined;
  setFocus(event: Event): void;
  setButtonTabindex(tabindex: number): void;
}

/**
 * Holds the value of the radio buttons inside it, at any depth. One of them is a tab stop; the arrow keys move focus and
 * choice together.
 */
export class CvnRadioGroup extends kitElement({
  tag: 'cvn-radio-group',
  styles: css``,
  members: { name: text(''), value: text<unknown>() },
  /** Carries the new value, also when a screen has set it. */
  events: { radioChanged: event<unknown>() },
}) {
  override watchers = {
    value: (value: unknown) => {
      this.send('radioChanged', value);
      this.moveTabStop();
    },
  };

  override connectedCallback() {
    super.connectedCallback();
    // A label around the group would pass each click on to the first control that it finds.
    this.listen(this, 'click', (click) => click.preventDefault());
    this.listen(this, 'keydown', (key) => this.#press(key));
  }

  override render() {
    this.markHost({}, { role: 'radiogroup' });
    renderHiddenInput(this, this.name, false, this.value);
    return html`<slot></slot>`;
  }

  get #radios() {
    return [...this.querySelectorAll<Radio>('cvn-radio-button')];
  }

  /** Also for its radios to call, which come one by one and may be disabled later. */
  moveTabStop() {
    const enabled = this.#radios.filter((radio) => !radio.isDisabled);
    const stop = enabled.find((radio) => radio.value === this.value) ?? enabled[0];
    if (!stop) return;
    for (const radio of this.#radios) radio.setButtonTabindex(radio === stop ? 0 : -1);
  }

  #press(key: KeyboardEvent) {
    const enabled = this.#radios.filter((radio) => !radio.isDisabled);
    const focused = enabled.find((radio) => radio === key.target);
    const next = key.code === 'Space' ? focused : arrowTarget(enabled, key);
    if (!next) return;
    next.setFocus(key);
    this.value = next.value;
  }
}
