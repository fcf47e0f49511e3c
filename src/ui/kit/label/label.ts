import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { kitElement, optionalFlag, state, text } from '~/ui/kit/base/element';
import { findById } from '~/ui/kit/base/find-by-id';
import { styles } from './label.styles';

/** Elements that name and describe what they are given; a kit element has one of them inside. */
const INPUTS = 'input, button, textarea, [role=textbox], [role=switch], [role=radio], [role=checkbox]';

/**
 * The caption of a control. Only kit elements draw it. It names its target for assistive technology and greys itself out
 * with it.
 */
export class CvnLabel extends kitElement({
  tag: 'cvn-label',
  styles,
  members: {
    /** Id of the labelled element, the target. */
    htmlFor: text(),
    /** When unset, the target's own mark counts. */
    required: optionalFlag(),
    optionalText: text('Optional'),
    size: text<'xs' | 'sm' | 'md'>('md'),
    variant: text<'form-field' | 'inline'>('form-field'),
    /** Raised when the target was enabled or disabled, to draw the label again. */
    disabledStateVersion: state(0),
  },
}) {
  readonly #labelId = `cvn-label-${randomText(9)}`;
  #observer?: MutationObserver;

  override disconnectedCallback() {
    super.disconnectedCallback();
    this.#observer?.disconnect();
  }

  override render() {
    const target = this.#findTarget();
    const disabled = target ? isDisabled(target) : hasDisabledParent(this);
    const caption = classMap({ label: true, inline: this.variant === 'inline', [this.size]: true, disabled });
    const content = html`<slot></slot>`;
    const hint = html`<span class="hint"><slot name="hint"></slot></span>`;
    if (this.variant === 'inline') return html`<label class=${caption}>${content}${hint}</label>`;

    const required = this.required ?? (target && isRequired(target));
    return html`
      <div class="label-container ${this.size}">
        <span class="label"><label class=${classMap({ disabled })} @click=${this.#focusTarget}>${content}</label>${hint}</span>
        ${required === false ? html`<span class="label-optional">${this.optionalText}</span>` : nothing}
      </div>
    `;
  }

  override updated() {
    const target = this.#findTarget();
    if (target) this.#describe(target);
    this.#followDisabledState(target);
  }

  #findTarget() {
    return findById(this, this.htmlFor);
  }

  /** The browser does this for a label and its field only when both stand in the same tree. */
  #focusTarget() {
    const target = this.#findTarget();
    if (target) inputOf(target).focus();
  }

  #describe(target: HTMLElement) {
    const input = inputOf(target);
    // References end at the border of a shadow root, so they must name elements that stand beside the target: this host
    // and the hint given to it, not the parts drawn in here.
    this.id ||= this.#labelId;
    input.setAttribute('aria-labelledby', this.id);
    input.setAttribute('aria-required', String(this.required ?? isRequired(target)));

    const hint = this.querySelector('[slot=hint]');
    const slot = this.renderRoot.querySelector<HTMLSlotElement>('slot[name=hint]');
    const hintText = slot?.assignedNodes({ flatten: true }).map((node) => node.textContent);
    if (!hint || !hintText?.join('').trim()) return;
    hint.id ||= `${this.id}-hint`;
    const descriptions = input.getAttribute('aria-describedby')?.split(/\s+/) ?? [];
    if (!descriptions.includes(hint.id)) input.setAttribute('aria-describedby', [...descriptions, hint.id].join(' '));
  }

  #followDisabledState(target: HTMLElement | null) {
    this.#observer?.disconnect();
    this.#observer = new MutationObserver(() => {
      this.disabledStateVersion += 1;
    });
    const attributeFilter = ['disabled', 'is-disabled', 'isDisabled', 'class'];
    for (const element of [target, this.htmlFor ? null : this.parentElement]) {
      if (element) this.#observer.observe(element, { attributeFilter });
    }
  }
}

function inputOf(target: HTMLElement) {
  return target.shadowRoot?.querySelector<HTMLElement>(INPUTS) ?? target;
}

function isRequired(element: Element) {
  return isMarked(element, 'required', 'is-required', 'isRequired');
}

function isDisabled(element: Element) {
  return isMarked(element, 'disabled', 'is-disabled', 'isDisabled');
}

function isMarked(element: Element, attribute: string, ...spelledOut: string[]) {
  return element.hasAttribute(attribute) || spelledOut.some((name) => element.getAttribute(name) === 'true');
}

function hasDisabledParent({ parentElement: parent }: Element) {
  return !!parent && (isDisabled(parent) || parent.matches('.radio-disabled, .disabled'));
}

function randomText(length: number) {
  return Array.from({ length }, () => Math.floor(Math.random() * 36).toString(36)).join('');
}
