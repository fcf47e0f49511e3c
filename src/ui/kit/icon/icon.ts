import { css, html } from 'lit';
import { styleMap } from 'lit/directives/style-map.js';
import { unsafeHTML } from 'lit/directives/unsafe-html.js';
import { kitElement, text } from '~/ui/kit/base/element';
import { iconsMap } from '~/ui/kit/icons/map';

/** Icons that will go; they are still drawn. */
const categories = {
  legacy: [
    'error-xs',
    'pause-xs',
    'spinner-secondary',
    'spinner-tertiary',
    'spinner',
    'unit-a-per-us',
    'unit-amp',
    'unit-celcius',
    'unit-khz',
    'unit-m-ohm',
    'unit-mm-squared',
    'unit-mm',
    'unit-nh',
    'unit-percent',
    'unit-u-ohm',
    'unit-uf',
    'unit-volt',
  ],
};

let warned = false;

/** A pictogram, as large as its picture and in the colour of the text around it, unless `color` is set. */
export class CvnIcon extends kitElement({
  tag: 'cvn-icon',
  styles: css`
    :host {
      display: inline-block;
      box-sizing: content-box;
      vertical-align: text-bottom;
    }
    .icon-wrapper {
      display: flex;
    }
  `,
  members: { name: text(), color: text() },
}) {
  override render() {
    if (!this.hasUpdated) warnOnce(this.name);
    const picture = iconsMap.get(this.name ?? '') ?? '';
    return html`<div class="icon-wrapper" style=${styleMap({ color: this.color })}>${unsafeHTML(picture)}</div>`;
  }
}

function warnOnce(name: string | undefined) {
  if (warned || !name || !categories.legacy.includes(name)) return;
  warned = true;
  console.warn('Corvane: Icons in the Legacy category have been deprecated. They will be removed in a future update.');
}
