import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, text } from '~/ui/kit/base/element';
import { CvnCheckbox } from '~/ui/kit/checkbox/checkbox';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { CvnLabel } from '~/ui/kit/label/label';
import { styles } from './dropdown-option.styles';

/** An entry of a dropdown or of a menu. It reports its choice; whether it is selected is decided around it. */
export class CvnDropdownOption extends kitElement({
  tag: 'cvn-dropdown-option',
  styles,
  uses: [CvnCheckbox, CvnIcon, CvnLabel],
  members: {
    value: text<unknown>(),
    /** With a check box, for several choices. */
    isMultiple: flag(),
    /** A command, with places for icons and values at both ends. */
    isAction: flag(),
    /** For commands that destroy something. */
    isDanger: flag(),
    isSelected: flag(),
    isIndeterminate: flag(),
    isDisabled: flag(),
    size: text<'xs' | 'sm' | 'md'>('md'),
  },
  events: { selection: event<{ value: unknown; selected: boolean }>() },
}) {
  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'click', (click) => {
      click.stopPropagation();
      if (!this.isDisabled) this.send('selection', { value: this.value, selected: !this.isSelected });
    });
    this.listen(this, 'pointerenter', () => this.requestUpdate()); // the text may have changed, and the title with it
  }

  override render() {
    const holder = this.closest('cvn-dropdown-menu, cvn-dropdown');
    this.markHost(
      {},
      {
        role: holder?.localName === 'cvn-dropdown-menu' ? 'menuitem' : 'option',
        'aria-selected': this.isSelected,
        'aria-checked': this.isMultiple ? this.isSelected : undefined,
        'aria-disabled': this.isDisabled,
        tabindex: this.isDisabled ? -1 : 0,
        title: this.#visibleText || undefined,
      },
    );
    const isAction = this.isAction && !this.isMultiple;
    const classes = classMap({
      option: true,
      [this.size]: true,
      selected: this.isSelected && !isAction,
      indeterminate: this.isIndeterminate && !isAction,
      multiple: this.isMultiple,
      action: isAction,
      danger: isAction && this.isDanger,
      disabled: this.isDisabled,
    });
    return html`<div class=${classes}><div class="inner-option">${this.#drawLayout(isAction)}</div></div>`;
  }

  get #visibleText() {
    const shown = [...this.childNodes].filter(
      (node) => !(node instanceof Element) || ['', 'caption'].includes(node.slot),
    );
    return shown
      .map((node) => node.textContent?.trim())
      .filter(Boolean)
      .join(' ');
  }

  #drawLayout(isAction: boolean) {
    const content = html`
      <div class="content">
        <div class="title"><slot></slot></div>
        <div class="caption"><slot name="caption"></slot></div>
      </div>
    `;
    const icon = (side: string) => html`<div class="icon"><slot name="${side}-icon"></slot></div>`;
    const value = (side: string) => html`<div class="value"><slot name="${side}-value"></slot></div>`;
    const place = (...parts: unknown[]) => html`<div class="action-slot">${parts}</div>`;

    if (this.isMultiple) return [this.#drawCheckbox(), content, place(icon('right'))];
    if (isAction) return [place(icon('left'), value('left')), content, place(icon('right'), value('right'))];
    return [place(icon('left')), content, this.isSelected ? this.#drawCheckmark() : nothing];
  }

  /** Only a picture: the option itself is what the keyboard reaches and what a click means. */
  #drawCheckbox() {
    return html`
      <cvn-checkbox
        class="action-slot"
        inert
        .size=${this.size === 'xs' ? 'xs' : 'md'}
        .isChecked=${this.isSelected}
        .isIndeterminate=${this.isIndeterminate}
        .isDisabled=${this.isDisabled}
        .isReadonly=${true}
      ></cvn-checkbox>
    `;
  }

  #drawCheckmark() {
    return html`<cvn-icon class="checkmark action-slot" name=${this.size === 'xs' ? 'check-s' : 'check-m'}></cvn-icon>`;
  }
}
