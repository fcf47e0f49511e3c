import { css, html } from 'lit';
import { event, kitElement, state } from '~/ui/kit/base/element';
import { arrowTarget } from '~/ui/kit/base/list-keys';
import { color } from '~/ui/kit/base/tokens';
import type { CvnTab } from '~/ui/kit/tab/tab';
import type { CvnTabPanel } from '~/ui/kit/tab-panel/tab-panel';

/** A line of tabs over the panels that they name. Tabs and panels may lie at any depth. */
export class CvnTabGroup extends kitElement({
  tag: 'cvn-tab-group',
  styles: css`
    :host {
      width: 100%;
    }
    .tabs {
      border-bottom: 1px solid ${color('layout-divider-default')};
    }
    slot {
      display: flex;
      gap: 4px;
      justify-content: flex-start;
      position: relative;
      top: 1px; /* the tabs' lines cover the one below them */
    }
  `,
  members: { activeTab: state<CvnTab | undefined>(undefined) },
  /** Carries the name of the tab's panel, also when the tab was selected before. */
  events: { tabSelected: event<string | undefined>() },
}) {
  override connectedCallback() {
    super.connectedCallback();
    this.listen(this, 'tabClicked', (click) => this.#select((click.target as Element).closest<CvnTab>('cvn-tab')!));
    this.listen(this, 'keydown', (key) => this.#press(key));
  }

  override willUpdate() {
    if (this.hasUpdated) return;
    const initial = this.#tabs.find((tab) => tab.isSelected) ?? this.#tabs[0];
    if (initial) this.#select(initial);
  }

  override render() {
    return html`
      <div class="tabs" role="tablist"><slot></slot></div>
      <div class="panels"><slot name="panel"></slot></div>
    `;
  }

  get #tabs() {
    return [...this.querySelectorAll<CvnTab>('cvn-tab')];
  }

  #select(tab: CvnTab) {
    if (tab !== this.activeTab && !tab.isDisabled) {
      for (const each of this.#tabs) each.isSelected = each === tab;
      for (const panel of this.querySelectorAll<CvnTabPanel>('cvn-tab-panel')) {
        panel.isSelected = panel.name === tab.panel;
      }
      this.activeTab = tab;
    }
    this.send('tabSelected', tab.panel);
  }

  #press(key: KeyboardEvent) {
    const enabled = this.#tabs.filter((tab) => !tab.isDisabled);
    const next = arrowTarget(enabled, key);
    // Tabs inside a panel belong to a group of their own.
    if (!next || this.#isInPanel(key.target as Element)) return;
    next.focus();
    this.#select(next);
  }

  #isInPanel(element: Element) {
    const panel = element.closest('cvn-tab-panel');
    return !!panel && this.contains(panel);
  }
}
