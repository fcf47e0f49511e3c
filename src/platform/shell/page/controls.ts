import type { BridgeSetup, Dialog, MenuView } from '~/platform/shell/wire';
import { breakBrowserHabits } from './browser-habits';
import { offerEditing } from './edit-menu';
import { showFileDialog } from './file-dialog';
import type { HostLink } from './host-link';
import { MenuBar } from './menu-bar';
import { handleMenuKeys } from './menu-keys';
import { showMessageBox } from './message-box';
import { controlStyles, pageStyles } from './styles';

const RESIZED_AFTER_MS = 300;

/** Everything that the shell draws in its window: menu bar, file dialogs and message boxes, above the application. */
export function startControls(host: HostLink, setup: BridgeSetup) {
  // Parsed, but before the page's own scripts run.
  document.addEventListener('readystatechange', () => drawControls(host, setup), { once: true });
}

function drawControls(host: HostLink, setup: BridgeSetup) {
  const layer = createLayer();
  showIcon(setup.iconAddress);
  breakBrowserHabits(host, setup);
  if (!setup.isBox) {
    drawMenuBar(layer, host, setup);
    keepWide(setup.minWidth ?? 0);
    addEventListener('beforeunload', (event) => event.preventDefault()); // the host decides when the window closes
  }

  async function show(id: number, dialog: Dialog) {
    const answer =
      dialog.kind === 'message'
        ? await showMessageBox(layer, dialog.options, setup.isBox)
        : await showFileDialog(layer, dialog.kind, dialog.options, host);
    await host.ask('shell:dialog-done', id, answer);
  }
  host.listen('shell:title', (title) => {
    document.title = title;
  });
  host.listen('shell:dialog', (id, dialog) => void show(id, dialog));
  host.listen('shell:cancel-file-dialogs', () => {
    for (const dialog of layer.querySelectorAll<HTMLDialogElement>('.file-dialog')) dialog.close();
  });

  void host.ask('shell:ready');
}

function createLayer() {
  const element = document.createElement('vexa-shell');
  const layer = element.attachShadow({ mode: 'open' });
  layer.adoptedStyleSheets = [controlStyles];
  // What is typed into a dialog is none of the application's business.
  for (const type of ['keydown', 'keyup', 'keypress', 'input', 'change'] as const) {
    element.addEventListener(type, (event) => event.stopPropagation());
  }
  document.documentElement.append(element);
  return layer;
}

/** The window takes its icon from the page. */
function showIcon(address: string) {
  const link = document.createElement('link');
  Object.assign(link, { rel: 'icon', href: address });
  document.head.append(link);
}

function drawMenuBar(layer: ShadowRoot, host: HostLink, setup: BridgeSetup) {
  document.adoptedStyleSheets.push(pageStyles);
  const element = document.createElement('div');
  layer.append(element);
  const click = (item: MenuView) => void host.ask('shell:menu-click', item.id);
  const bar = new MenuBar(element, setup.system === 'mac', click);
  let shortcuts: string[] = [];
  offerEditing({ layer, isMac: setup.system === 'mac', items: () => bar.items, click });
  handleMenuKeys({
    bar,
    click,
    system: setup.system,
    shortcuts: () => shortcuts,
    runShortcut: (keys) => void host.ask('shell:shortcut', keys),
    isDialogOpen: () => layer.querySelector('dialog') !== null,
  });

  host.listen('shell:menu', (menu) => bar.show(menu));
  host.listen('shell:dialog', () => bar.close());
  host.listen('shell:shortcuts', (keys) => {
    shortcuts = keys;
  });
}

/** The browser lets its windows be narrower than the application can be used. */
function keepWide(minWidth: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let refusedWidth = 0;
  addEventListener('resize', () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (outerWidth >= minWidth) refusedWidth = 0;
      if (outerWidth >= minWidth || outerWidth === refusedWidth) return;
      refusedWidth = outerWidth; // a window manager that tiles keeps its own width
      resizeTo(minWidth, outerHeight);
    }, RESIZED_AFTER_MS);
  });
}
