import { html } from 'lit';
import { event, flag, kitElement, text } from '~/ui/kit/base/element';
import { arrowTarget } from '~/ui/kit/base/list-keys';
import type { CvnSegmentedButton } from '~/ui/kit/segmented-button/segmented-button';
import { styles } from './segmented-control.styles';

/** A framed line of segments, one of which is pressed. */
export class CvnSegmentedControl extends kitElement({
  tag: 'cvn-segmented-control',
  styles,
  members: {
    /** The value of the pressed segment. At the start it falls back to the first one's. */
    value: text(),
    isFullWidth: flag(),
  },
  events: { segmentChanged: event<{ value: string }>() },
}) {
  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'segmentClicked', (click) => this.#choose(click.detail));
    this.listen(this, 'keydown', (key) => this.#press(key));
  }

  override willUpdate() {
    const segments = this.#segments;
    const isKnown = segments.some((segment) => segment.value === this.value);
    if (!this.hasUpdated && !isKnown && segments.length > 0) this.value = segments[0].value;
  }

  override render() {
    this.markHost({ 'segmented-control': true, 'full-width': this.isFullWidth }, { role: 'group' });
    return html`<slot @slotchange=${this.#arrange}></slot>`;
  }

  override updated() {
    this.#arrange();
  }

  get #segments() {
    return [...this.querySelectorAll<CvnSegmentedButton>('cvn-segmented-button')];
  }

  /** Marks the segments and puts the dividers between them, also when a screen has added or taken away some. */
  #arrange() {
    const segments = this.#segments;
    const pressed = segments.findIndex((segment) => segment.value === this.value);
    const dividers = new Set(this.querySelectorAll('.divider'));
    segments.forEach((segment, index) => {
      segment.isPressed = index === pressed;
      segment.isFullWidth = this.isFullWidth;
      const isLast = index === segments.length - 1;
      segment.classList.add('segmented-button');
      segment.classList.toggle('first-child', index === 0 && !isLast);
      segment.classList.toggle('last-child', isLast);
      if (isLast) return;
      let divider = segment.nextElementSibling;
      if (!divider?.matches('.divider')) {
        divider = document.createElement('div');
        segment.after(divider);
      }
      dividers.delete(divider);
      divider.className = `divider ${segments[0].size}`;
      divider.classList.toggle('hidden', index === pressed || index + 1 === pressed);
    });
    for (const stray of dividers) stray.remove();
  }

  #choose(value: string) {
    if (value === this.value) return;
    this.value = value;
    this.send('segmentChanged', { value });
  }

  #press(key: KeyboardEvent) {
    const enabled = this.#segments.filter((segment) => !segment.isDisabled);
    arrowTarget(enabled, key)?.setFocus(key);
  }
}
