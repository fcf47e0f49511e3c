import type { BridgeSetup, MenuView } from '~/platform/shell/wire';
import { isTextField } from './edit-menu';
import { isPressed, parseShortcut, readKey } from './keys';
import type { MenuBar } from './menu-bar';

/** Shortcuts that the browser carries out on its own; the menu only names them. */
const BROWSER_ROLES: MenuView['role'][] = ['undo', 'redo', 'cut', 'copy', 'paste', 'resetZoom', 'zoomIn', 'zoomOut'];

const BAR_KEYS = new Set(['ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown', 'Enter', 'Escape', 'Tab', 'Alt', 'F10']);

interface MenuKeys {
  bar: MenuBar;
  system: BridgeSetup['system'];
  /** Shortcuts outside the menu. */
  shortcuts: () => string[];
  runShortcut: (keys: string) => void;
  click: (item: MenuView) => void;
  /** A modal dialog leaves only the shortcuts outside the menu. */
  isDialogOpen: () => boolean;
}

/** The keyboard's ways into the menu: shortcuts, Alt and F10, Alt with a menu's first letter. */
export function handleMenuKeys({ bar, system, shortcuts, runShortcut, click, isDialogOpen }: MenuKeys) {
  const isMac = system === 'mac';
  /** Alt alone marks the menu bar when it is released. */
  let isAltAlone = false;

  function findAction(event: KeyboardEvent): (() => unknown) | undefined {
    const { altKey, ctrlKey, shiftKey, repeat } = event;
    const key = readKey(event);
    const isMeant = (keys: string | undefined) => keys !== undefined && isPressed(parseShortcut(keys, isMac), event);
    const shortcut = shortcuts().find(isMeant);
    if (shortcut) return () => repeat || runShortcut(shortcut);
    if (isDialogOpen()) return undefined;
    if (isForPage(event)) bar.close();
    if (bar.isActive) return () => bar.press(key);

    const item = bar.items.find(({ accelerator, role }) => isMeant(accelerator) && !BROWSER_ROLES.includes(role));
    if (item) return () => item.enabled && !repeat && click(item);
    if (ctrlKey || shiftKey) return undefined;
    if (key === 'F10' && !altKey) return () => bar.toggle();
    const menu = altKey && key.length === 1 && !isMac ? bar.findMenu(key) : -1; // there Alt types signs
    return menu >= 0 ? () => bar.open(menu) : undefined;
  }

  /** A bar that is only marked leaves alone what is none of its keys, or typed text would vanish. */
  function isForPage(event: KeyboardEvent) {
    const { ctrlKey, metaKey } = event;
    const key = readKey(event);
    if (bar.isOpen || BAR_KEYS.has(key)) return false;
    return ctrlKey || metaKey || isTextField(event.composedPath()[0]) || bar.findMenu(key) < 0;
  }

  addEventListener(
    'keydown',
    (event) => {
      const action = event.isComposing ? undefined : findAction(event);
      isAltAlone = event.key === 'Alt' && !action && !isMac && !isDialogOpen();
      if (!action) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      action();
    },
    true,
  );
  addEventListener(
    'keyup',
    (event) => {
      if (event.key !== 'Alt' || !isAltAlone) return;
      event.preventDefault();
      bar.toggle();
    },
    true,
  );
  const forgetAlt = () => {
    isAltAlone = false;
  };
  addEventListener('mousedown', forgetAlt, true);
  addEventListener('blur', forgetAlt);
}
