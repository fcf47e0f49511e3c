import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { flag, kitElement, text } from '~/ui/kit/base/element';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { styles } from './tag.styles';

const statusIconMap = new Map([
  ['success', 'check-circle-s'],
  ['warning', 'warning-s'],
  ['error', 'error-s'],
  ['info', 'info-s'],
  ['highlight', 'highlight-s'],
]);

/** A short note or state in the colours of its status. */
export class CvnTag extends kitElement({
  tag: 'cvn-tag',
  styles,
  uses: [CvnIcon],
  members: {
    emphasis: text<'subtle' | 'strong'>('subtle'),
    size: text<'md' | 'sm'>('md'),
    isFullWidth: flag(),
    status: text<'info' | 'success' | 'warning' | 'error' | 'highlight'>('info'),
    withIcon: flag(true),
    /** In place of the status icon. Small tags show a dot all the same. */
    iconName: text(),
  },
}) {
  override render() {
    const icon = this.size === 'md' ? this.iconName || statusIconMap.get(this.status) : 'circle-xs';
    const classes = { tag: true, [this.emphasis]: true, [this.size]: true, [this.status]: true };
    return html`
      <div class=${classMap({ ...classes, fullWidth: this.isFullWidth })}>
        ${this.withIcon ? html`<cvn-icon .name=${icon}></cvn-icon>` : nothing}<slot></slot>
      </div>
    `;
  }
}
