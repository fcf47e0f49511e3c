import { html, nothing } from 'lit';
import { classMap } from 'lit/directives/class-map.js';
import { flag, kitElement, number, text } from '~/ui/kit/base/element';
import { CvnIcon } from '~/ui/kit/icon/icon';
import { CvnLabel } from '~/ui/kit/label/label';
import { CvnMessage } from '~/ui/kit/message/message';
import { styles } from './progress-bar.styles';

/** How far an operation has come. */
export class CvnProgressBar extends kitElement({
  tag: 'cvn-progress-bar',
  styles,
  uses: [CvnIcon, CvnLabel, CvnMessage],
  members: {
    label: text(),
    inlineMessage: text(),
    value: number(0),
    maxValue: number(100),
    /** Colour of the bar and kind of the message. */
    status: text<'info' | 'success' | 'warning' | 'error'>('info'),
    size: text<'md' | 'sm'>('md'),
    /** A running stripe in place of the measured bar. */
    indeterminate: flag(),
    showPercentage: flag(true),
  },
}) {
  override render() {
    this.markHost(
      {},
      {
        role: 'progressbar',
        'aria-valuenow': this.indeterminate ? undefined : this.value,
        'aria-valuemin': 0,
        'aria-valuemax': this.maxValue,
      },
    );
    const percent = this.#percent();
    const indicator = { indicator: true, [this.status]: true, indeterminate: this.indeterminate, [this.size]: true };
    const scale = this.indeterminate ? nothing : `transform: scaleX(${percent / 100})`;
    return html`
      <div class="container">
        <div class="content">
          ${this.label ? html`<cvn-label class="label ${this.size}" variant="inline" .size=${this.size}>${this.label}</cvn-label>` : nothing}
          <div class="right">
            ${this.showPercentage ? html`<span class="value ${this.size}">${Math.floor(percent)}%</span>` : nothing}
            <slot name="action-button"></slot>
          </div>
        </div>
        <div class="bar ${this.size}">
          <div class="track"></div>
          <div class=${classMap(indicator)} style=${scale}></div>
        </div>
        ${
          this.inlineMessage
            ? html`<div class="inline-message"><cvn-message .status=${this.status}>${this.inlineMessage}</cvn-message></div>`
            : nothing
        }
      </div>
    `;
  }

  #percent() {
    const percent = (Math.min(Math.max(this.value, 0), this.maxValue) * 100) / this.maxValue;
    // Binary fractions fall a hair short of some whole numbers, and the text is rounded down.
    return Number.isFinite(percent) ? Number(percent.toPrecision(12)) : 0;
  }
}
