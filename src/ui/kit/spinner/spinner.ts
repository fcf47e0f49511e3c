import { html } from 'lit';
import { kitElement, text } from '~/ui/kit/base/element';
import { styles } from './spinner.styles';

/** Says that something is going on. Its content is read out and never shown. */
export class CvnSpinner extends kitElement({
  tag: 'cvn-spinner',
  styles,
  members: {
    size: text<'sm' | 'md'>('sm'),
    /** "primary", "tertiary", "inverse" or "danger"; any other turns in the primary colour. */
    kind: text('primary'),
  },
}) {
  override render() {
    return html`
      <div class="spinner ${this.kind} ${this.size}" role="status">
        <span class="visually-hidden"><slot></slot></span>
      </div>
    `;
  }
}
