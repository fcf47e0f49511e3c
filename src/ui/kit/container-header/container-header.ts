import { html } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { kitElement, state, text } from '~/ui/kit/base/element';
import { styles } from './container-header.styles';

/** The heading of a panel or dialog. A modal takes its name from it. */
export class CvnContainerHeader extends kitElement({
  tag: 'cvn-container-header',
  styles,
  members: {
    density: text<'low' | 'medium' | 'high'>('medium'),
    heading: text(''),
    subtitle: text(''),
    hasIcon: state(false),
  },
}) {
  override willUpdate() {
    if (!this.hasUpdated) this.#lookForIcon();
  }

  override render() {
    const classes = classMap({
      'container-header': true,
      'high-density': this.density === 'high',
      'low-density': this.density === 'low',
    });
    return html`
      <div class=${classes}>
        <div class="icon-wrapper" ?hidden=${!this.hasIcon}>
          <slot name="icon" @slotchange=${this.#lookForIcon}></slot>
        </div>
        <div class="title-group">
          <div class="heading" role="heading" aria-level="2">${this.heading}</div>
          <div class="subtitle">${this.subtitle}</div>
        </div>
      </div>
    `;
  }

  #lookForIcon() {
    this.hasIcon = [...this.children].some((child) => child.slot === 'icon');
  }
}
