import { css, html } from 'lit';
import { flag, kitElement, text } from '~/ui/kit/base/element';
import { focusRing } from '~/ui/kit/base/tokens';

let panelCount = 0;

/** What a `cvn-tab-group` shows while the tab of this name is selected. */
export class CvnTabPanel extends kitElement({
  tag: 'cvn-tab-panel',
  styles: css`
    :host {
      display: none;
    }
    :host(.selected) {
      display: flex;
      width: 100%;
      overflow-y: clip;
    }
    /* The Tab key would stop at nothing. */
    :host(.selected:empty) {
      display: none;
    }
    :host(:focus-visible) {
      ${focusRing}
    }
  `,
  members: { name: text(), isSelected: flag() },
}) {
  override willUpdate() {
    if (!this.hasUpdated) this.id ||= `cvn-panel-id-${panelCount++}`;
  }

  override render() {
    this.markHost({ selected: this.isSelected }, { role: 'tabpanel', tabindex: 0 });
    return html`<slot></slot>`;
  }
}
