import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { event, flag, kitElement, text } from '~/ui/kit/base/element';
import { styles } from './tab.styles';

/** The title of a panel in a `cvn-tab-group`. */
export class CvnTab extends kitElement({
  tag: 'cvn-tab',
  styles,
  members: {
    /** The name of the panels that the tab shows. */
    panel: text(),
    isDisabled: flag(),
    isSelected: flag(),
    isFullWidth: flag(),
    size: text<'md' | 'sm' | 'xs'>('md'),
  },
  /** Carries the panel's name. */
  events: { tabClicked: event<string | undefined>() },
}) {
  override render() {
    this.markHost(
      { selected: this.isSelected, 'full-width': this.isFullWidth },
      {
        role: 'tab',
        'aria-selected': this.isSelected,
        'aria-disabled': this.isDisabled,
        tabindex: this.isSelected && !this.isDisabled ? 0 : -1,
      },
    );
    const hasIcon = this.querySelector('[slot=icon]');
    return html`
      <div class=${classMap({ 'title-container': true, disabled: this.isDisabled, [this.size]: true })} @click=${this.#click}>
        ${hasIcon ? html`<span class="icon"><slot name="icon"></slot></span>` : nothing}<slot></slot>
      </div>
    `;
  }

  #click() {
    if (!this.isDisabled) this.send('tabClicked', this.panel);
  }
}
