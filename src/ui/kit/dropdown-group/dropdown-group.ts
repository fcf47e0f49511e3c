import { html, nothing } from 'lit';
import { kitElement, text } from '~/ui/kit/base/element';
import { styles } from './dropdown-group.styles';

/** Options under a title. A line parts each group from what comes before it. */
export class CvnDropdownGroup extends kitElement({
  tag: 'cvn-dropdown-group',
  styles,
  members: {
    groupTitle: text(),
    size: text<'xs' | 'sm' | 'md'>('md'),
  },
}) {
  override render() {
    this.markHost({}, { role: 'group', 'aria-label': this.groupTitle || undefined });
    return html`
      <div class="group ${this.size}">
        <div class="divider"></div>
        ${this.groupTitle ? html`<div class="title">${this.groupTitle}</div>` : nothing}
        <slot></slot>
      </div>
    `;
  }
}
