import type { BridgeSetup } from '~/platform/shell/wire';
import { isTextField } from './edit-menu';
import type { HostLink } from './host-link';
import { readKey } from './keys';

/** Keeps the browser from doing in the window what a browser does, and an application doesn't. */

const EDITING_KEYS = new Set([
  ...['c', 'v', 'x', 'y', 'z', 'backspace', 'delete', 'insert', 'enter', 'home', 'end'],
  ...['arrowleft', 'arrowright', 'arrowup', 'arrowdown'],
]);
/** With Shift, "C" opens the inspector, and "Delete" a dialog that forgets what was visited. */
const EDITING_KEYS_WITH_SHIFT = new Set([...EDITING_KEYS].filter((key) => key !== 'c' && key !== 'delete'));
const ZOOM_KEYS = new Set(['+', '=', '-', '_', '0']);
/** Quit, hide, minimize and close belong to macOS, not to its browser. */
const MAC_KEYS = new Set(['q', 'h', 'm', 'w']);

export function breakBrowserHabits(host: HostLink, { system }: BridgeSetup) {
  const isMac = system === 'mac';
  const openOutside = (address: string) => void host.ask('shell:open-link', address).catch(reportError);

  addEventListener('keydown', (event) => isBrowserKey(event, isMac) && event.preventDefault(), true);

  // A file or a link that is dropped where nobody takes it would replace the application.
  for (const type of ['dragover', 'drop'] as const) {
    addEventListener(type, (event) => {
      const { defaultPrevented, dataTransfer } = event;
      if (defaultPrevented || !dataTransfer) return;
      const [target] = event.composedPath() as Element[];
      const isText = dataTransfer.types.includes('text/plain') && !dataTransfer.types.includes('Files');
      if (isText && target?.matches(':read-write')) return;
      event.preventDefault();
      dataTransfer.dropEffect = 'none';
    });
  }

  for (const type of ['click', 'auxclick'] as const) {
    addEventListener(type, (event) => {
      const link = event.composedPath().find((element) => element instanceof HTMLAnchorElement);
      if (event.defaultPrevented || !link?.href || link.getAttribute('href')?.startsWith('#')) return;
      event.preventDefault();
      openOutside(link.href);
    });
  }
  window.open = (address = '') => {
    openOutside(new URL(address, location.href).href);
    return null;
  };
}

function isBrowserKey(event: KeyboardEvent, isMac: boolean) {
  const { altKey, shiftKey, ctrlKey, metaKey } = event;
  const name = readKey(event).toLowerCase();
  if (/^f\d+$/.test(name)) return true;
  if (name === 'escape' && shiftKey) return true; // the browser's task manager
  const goesBack = altKey && !ctrlKey && /^(arrow(left|right)|home)$/.test(name);
  if (!(isMac ? metaKey : ctrlKey)) return goesBack && !isMac;
  if (name === 'a') return !isTextField(event.composedPath()[0]); // would mark all texts of the window
  if (ZOOM_KEYS.has(name) || (isMac && MAC_KEYS.has(name))) return false;
  const opensBrowserWindow = name.length === 1 || name === 'delete';
  return opensBrowserWindow && !(shiftKey ? EDITING_KEYS_WITH_SHIFT : EDITING_KEYS).has(name);
}
