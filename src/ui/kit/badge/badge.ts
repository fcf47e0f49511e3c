import { html } from 'lit';
import { kitElement, number, text } from '~/ui/kit/base/element';
import { styles } from './badge.styles';

/** A small counter or dot at the corner of another element. */
export class CvnBadge extends kitElement({
  tag: 'cvn-badge',
  styles,
  members: {
    kind: text<'digits' | 'dots'>('digits'),
    status: text<'urgent' | 'information'>('urgent'),
    number: number(1),
    /** A larger number shows as this one and a plus sign. */
    maxNumber: number(999),
  },
}) {
  override willUpdate() {
    this.number = toCount(this.number);
    this.maxNumber = toCount(this.maxNumber);
  }

  override render() {
    const label = this.number > this.maxNumber ? `${this.maxNumber}+` : this.number;
    return html`
      <div class="badge ${this.kind} ${this.status}"><span class="label ${this.status}">${label}</span></div>
    `;
  }
}

function toCount(value: number) {
  if (value < 0) {
    console.error('Number cannot be negative!');
    return 0;
  }
  if (!Number.isInteger(value)) {
    console.error('The number can only be an integer. The number is rounded.');
    return Math.round(value);
  }
  return value;
}
