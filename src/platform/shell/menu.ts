import type { MenuItem, MenuItemOptions, MenuRole } from './interface';
import { ROLES } from './roles';
import type { MenuView } from './wire';

const QUIT_KEYS = process.platform === 'win32' ? undefined : 'CmdOrCtrl+Q';

/** The menu bar's items. Every window shows them, and a change of one is drawn at once. */
export class Menu {
  #items: Item[] = [];

  constructor(
    /** May be called several times in a row. */
    private readonly changed: () => void,
    private readonly runRole: (role: MenuRole) => void,
  ) {}

  get items(): readonly MenuItem[] {
    return this.#items;
  }

  set(menu: readonly MenuItemOptions[]) {
    this.#items = menu.map((options) => new Item(options, this.changed, this.runRole));
    this.changed();
  }

  view(): MenuView[] {
    return this.#items.map((item) => item.view());
  }

  click(number: number) {
    this.#items
      .flatMap((item) => item.submenu ?? [])
      .find((item) => item.number === number)
      ?.click();
  }
}

let lastNumber = 0;

class Item implements MenuItem {
  /** The host names only some of its items; the window needs to name any. */
  readonly number = ++lastNumber;
  readonly type;
  readonly id;
  readonly accelerator;
  readonly role;
  readonly submenu: Item[] | undefined;
  #state;

  constructor(
    private readonly options: MenuItemOptions,
    private readonly changed: () => void,
    private readonly runRole: (role: MenuRole) => void,
  ) {
    const { type = 'normal', id, role, enabled = true, visible = true, checked = false } = options;
    const usual = role && (role === 'quit' ? { label: 'Quit', accelerator: QUIT_KEYS } : ROLES[role]);
    this.type = type;
    this.id = id;
    this.role = role;
    this.accelerator = options.accelerator ?? usual?.accelerator;
    this.submenu = options.submenu?.map((each) => new Item(each, changed, runRole));
    this.#state = { label: options.label ?? usual?.label ?? '', enabled, visible, checked };
  }

  get label() {
    return this.#state.label;
  }
  set label(label) {
    this.#change({ label });
  }

  get enabled() {
    return this.#state.enabled;
  }
  set enabled(enabled) {
    this.#change({ enabled });
  }

  get visible() {
    return this.#state.visible;
  }
  set visible(visible) {
    this.#change({ visible });
  }

  get checked() {
    return this.#state.checked;
  }
  set checked(checked) {
    this.#change({ checked });
  }

  click() {
    if (!this.enabled) return;
    if (this.options.click) this.options.click();
    else if (this.role) this.runRole(this.role);
  }

  view(): MenuView {
    const { number, type, accelerator, role, submenu } = this;
    return { id: number, type, accelerator, role, ...this.#state, submenu: submenu?.map((item) => item.view()) };
  }

  #change(change: Partial<Pick<MenuItem, 'label' | 'enabled' | 'visible' | 'checked'>>) {
    this.#state = { ...this.#state, ...change };
    this.changed();
  }
}
