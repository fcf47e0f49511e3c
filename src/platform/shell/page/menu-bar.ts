import { html, nothing, render } from 'lit';
import type { MenuView } from '~/platform/shell/wire';
import { canBeChosen, drawMenuItems, keepFocus, nextItem, startsWith } from './menu-items';

/**
 * The menu bar. Like a system's own it never takes the focus, so that "Paste" still finds the field that it is meant
 * for. While it is active it is handed every pressed key instead.
 */
export class MenuBar {
  #menus: MenuView[] = [];
  /** The marked menu's position; its items show when it is open. */
  #menu: number | undefined;
  #isOpen = false;
  #item: number | undefined;

  constructor(
    private readonly place: HTMLElement,
    private readonly isMac: boolean,
    private readonly click: (item: MenuView) => void,
  ) {
    addEventListener('blur', () => this.close());
    addEventListener('resize', () => this.close());
    this.#draw();
  }

  get isActive() {
    return this.#menu !== undefined;
  }

  get isOpen() {
    return this.#isOpen;
  }

  /** Every item that a user can reach. */
  get items() {
    return this.#menus.flatMap(({ visible, submenu }) => (visible && submenu) || []).filter(({ visible }) => visible);
  }

  show(menus: MenuView[]) {
    this.#menus = menus.filter(({ visible }) => visible);
    this.#draw();
  }

  close() {
    if (this.isActive) this.#mark(undefined, false);
  }

  /** Marks the first menu, or leaves the bar. */
  toggle() {
    this.#mark(this.isActive ? undefined : 0, false);
  }

  /** The position of the menu that begins with the letter, or -1. */
  findMenu(letter: string) {
    return this.#menus.findIndex(({ label }) => startsWith(label, letter));
  }

  open(menu: number) {
    this.#mark(menu, true, nextItem(this.#menus[menu]?.submenu, -1, 1));
  }

  press(key: string) {
    const menu = this.#menu;
    if (menu === undefined) return;
    const items = this.#menus[menu]?.submenu ?? [];
    const goTo = (index: number) => {
      const to = (index + this.#menus.length) % this.#menus.length;
      this.#mark(to, this.#isOpen, this.#isOpen ? nextItem(this.#menus[to]?.submenu, -1, 1) : undefined);
    };
    const actions: Partial<Record<string, () => void>> = {
      ArrowRight: () => goTo(menu + 1),
      ArrowLeft: () => goTo(menu - 1),
      ArrowDown: () => this.#mark(menu, true, nextItem(items, this.#item ?? -1, 1)),
      ArrowUp: () => this.#mark(menu, true, nextItem(items, this.#item ?? -1, -1)),
      Home: () => this.open(menu),
      End: () => this.#mark(menu, true, nextItem(items, -1, -1)),
      Enter: () => (this.#isOpen ? this.#choose(items[this.#item ?? -1]) : this.open(menu)),
      Escape: () => this.close(),
      Tab: () => this.close(),
      Alt: () => this.close(),
      F10: () => this.close(),
    };
    const action = actions[key === ' ' ? 'Enter' : key];
    if (action) action();
    else if (key.length > 1) return;
    else if (!this.#isOpen && this.findMenu(key) >= 0) this.open(this.findMenu(key));
    else if (this.#isOpen) this.#mark(menu, true, nextItem(items, this.#item ?? -1, 1, key) ?? this.#item);
  }

  #mark(menu: number | undefined, isOpen: boolean, item?: number) {
    this.#menu = menu;
    this.#isOpen = isOpen;
    this.#item = item;
    this.#draw();
  }

  #choose(item: MenuView | undefined) {
    if (!item || !canBeChosen(item)) return;
    this.close();
    this.click(item);
  }

  #draw() {
    render(
      html`
        ${this.#isOpen ? html`<div class="outside" @mousedown=${keepFocus(() => this.close())}></div>` : nothing}
        <div class="menu-bar" role="menubar">
          ${this.#menus.map((menu, index) => {
            const isMarked = index === this.#menu;
            const isOpen = isMarked && this.#isOpen;
            return html`
              <div class="menu">
                <div
                  class="menu-title"
                  role="menuitem"
                  aria-haspopup="menu"
                  aria-expanded=${isOpen}
                  ?data-marked=${isMarked}
                  @mousedown=${keepFocus(() => (isOpen ? this.close() : this.#mark(index, true)))}
                  @mouseenter=${() => this.#isOpen && !isOpen && this.#mark(index, true)}
                >
                  ${menu.label}
                </div>
                ${isOpen ? this.#drawItems(menu) : nothing}
              </div>
            `;
          })}
        </div>
      `,
      this.place,
    );
  }

  #drawItems({ label, submenu = [] }: MenuView) {
    return drawMenuItems({
      label,
      items: submenu,
      marked: this.#item,
      isMac: this.isMac,
      mark: (item) => this.#mark(this.#menu, true, item),
      choose: (item) => this.#choose(item),
    });
  }
}
