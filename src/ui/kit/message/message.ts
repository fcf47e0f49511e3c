import { html } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { ifDefined } from 'lit/directives/if-defined.js';
import { flag, kitElement, text } from '~/ui/kit/base/element';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { styles } from './message.styles';

const statusIconMap: Record<string, string | undefined> = {
  success: 'check-circle-s',
  warning: 'warning-s',
  error: 'error-s',
  info: 'info-s',
};

/** A short status text with its icon. Fields draw it under themselves. */
export class CvnMessage extends kitElement({
  tag: 'cvn-message',
  styles,
  uses: [CvnIcon],
  members: {
    isFullWidth: flag(),
    /** "info", "success", "warning" or "error"; any other looks like "info", without an icon. */
    status: text('info'),
    /** Takes the place of the status icon. */
    iconName: text(),
  },
}) {
  override render() {
    const icon = this.iconName ?? statusIconMap[this.status];
    return html`
      <div class=${classMap({ message: true, [this.status]: true, fullWidth: this.isFullWidth })}>
        <cvn-icon name=${ifDefined(icon)}></cvn-icon>
        <span><slot></slot></span>
      </div>
    `;
  }
}
