/** Shortcuts as the host writes them, such as "Shift+CmdOrCtrl+S". */

interface Shortcut {
  ctrl: boolean;
  shift: boolean;
  alt: boolean;
  meta: boolean;
  key: string;
}

const NAMED_KEYS: Record<string, string> = { plus: '+', space: ' ', esc: 'escape' };
const MAC_SIGNS = { ctrl: '⌃', alt: '⌥', shift: '⇧', meta: '⌘' };

export function parseShortcut(text: string, isMac: boolean): Shortcut {
  const names = text.toLowerCase().split('+');
  const key = names.pop()!;
  const has = (...wanted: string[]) => names.some((name) => wanted.includes(name));
  const hasMain = has('cmdorctrl', 'commandorcontrol');
  return {
    ctrl: has('ctrl', 'control') || (hasMain && !isMac),
    meta: has('cmd', 'command', 'meta') || (hasMain && isMac),
    shift: has('shift'),
    alt: has('alt', 'option'),
    key: NAMED_KEYS[key] ?? key,
  };
}

export function isPressed(shortcut: Shortcut, event: KeyboardEvent) {
  return (
    event.ctrlKey === shortcut.ctrl &&
    event.shiftKey === shortcut.shift &&
    event.altKey === shortcut.alt &&
    event.metaKey === shortcut.meta &&
    readKey(event).toLowerCase() === shortcut.key
  );
}

/**
 * The key as a shortcut names it, also where the keyboard writes another script or digits only with Shift. The browser
 * knows its own shortcuts by the same number.
 */
export function readKey({ key, keyCode }: KeyboardEvent) {
  const sign = String.fromCharCode(keyCode);
  return /[A-Z0-9]/.test(sign) ? sign.toLowerCase() : key;
}

/** As the system's menus write it: "Ctrl+Shift+S", or "⇧⌘S" on macOS. */
export function showShortcut(text: string, isMac: boolean) {
  const { ctrl, alt, shift, meta, key } = parseShortcut(text, isMac);
  const shownKey = key === '-' && !isMac ? '−' : key.toUpperCase();
  if (isMac) {
    const held = { ctrl, alt, shift, meta };
    const signs = Object.entries(MAC_SIGNS).filter(([name]) => held[name as keyof typeof held]);
    return signs.map(([, sign]) => sign).join('') + shownKey;
  }
  return [ctrl && 'Ctrl', alt && 'Alt', shift && 'Shift', meta && 'Meta', shownKey].filter(Boolean).join('+');
}
