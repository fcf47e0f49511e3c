/*
 * Builds the one object through which a host program drives its windows, and joins the page
 * server, menu, dialogs and windows behind it. A page's request that its window does not answer
 * itself is looked up by channel in `handlers`, which holds the built-in answers and those the
 * host adds. News goes the other way through `windows.tellAll`, while `state` gives a page that
 * reports ready the current menu and shortcuts. Quitting asks the hooks first, then closes the
 * windows, stops the server and exits.
 */
import { unlink } from 'node:fs/promises';
import { Dialogs } from './dialogs';
import { findPath, listFolder, makeFolder } from './disk';
import type { MenuRole, Page, Shell, ShellOptions } from './interface';
import { Menu } from './menu';
import { startPageServer } from './page-server';
import { listPlaces } from './places';
import { removeLeftFolders } from './profiles';
import { ROLES } from './roles';
import { openExternal, openPath } from './system';
import { Windows } from './windows';
import type { Answers, ShellRequests } from './wire';

const QUIT_SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP'] as const;

/** The desktop shell, on the Chromium, Chrome or Edge of this machine. */
export async function createShell(options: ShellOptions): Promise<Shell> {
  const { name, version, appPath, installed, exit = process.exit } = options;
  removeLeftFolders();

  const server = await startPageServer({ folder: options.pageFolder, icon: options.icon, name });
  const handlers = new Map<string, (sender: Page, ...args: never[]) => unknown>();
  const shortcuts = new Map<string, () => void>();
  const quitHooks = new Set<() => unknown>();
  let quitting: Promise<void> | undefined;

  // The callback names `windows` before its declaration. That works because the action waits for a
  // microtask, and no `await` follows here that would let one run before `windows` is assigned.
  const menu = new Menu(
    onceATurn(() => windows.tellAll('shell:menu', menu.view())),
    runRole,
  );
  const windows = new Windows({
    options,
    origin: server.origin,
    state: () => ({ menu: menu.view(), shortcuts: [...shortcuts.keys()] }),
    answer(sender, channel, args) {
      const handler = handlers.get(channel);
      if (!handler) throw new Error(`The host answers no "${channel}".`);
      return handler(sender, ...(args as never[]));
    },
  });
  const dialogs = new Dialogs(windows, name);
  const showShortcuts = () => windows.tellAll('shell:shortcuts', [...shortcuts.keys()]);

  const requests: Answers<ShellRequests> = {
    'shell:menu-click': (itemId) => menu.click(itemId),
    'shell:shortcut': (keys) => shortcuts.get(keys)?.(),
    'shell:open-link': (address) => openExternal(address),
    'shell:remove-file': (path) => unlink(path),
    'shell:places': listPlaces,
    'shell:list-folder': listFolder,
    'shell:make-folder': makeFolder,
    'shell:find-path': findPath,
  };
  for (const [channel, answer] of Object.entries(requests)) {
    handlers.set(channel, (_sender, ...args) => (answer as (...args: unknown[]) => unknown)(...args));
  }

  function runRole(role: MenuRole) {
    // Without a window that can show a dialog, every role but `quit` does nothing.
    const window = windows.front;
    if (role === 'quit') void quit();
    else if (window) ROLES[role].run(window);
  }

  function quit(exitCode = 0) {
    // Calls during a running quit share its promise, so the first exit code wins: `quit(1)` after
    // `quit()` still exits with 0.
    quitting ??= runQuit(exitCode);
    return quitting;
  }

  async function runQuit(exitCode: number) {
    windows.tellAll('shell:cancel-file-dialogs'); // or the page would wait for a file before it sees to its work
    for (const hook of quitHooks) {
      try {
        // Only an exact `false` stops the quit; a hook that returns nothing or throws lets it go
        // on. Hooks run one after another in the order they were added.
        if ((await hook()) === false) {
          // Lets a later call start again, with all hooks from the first. The `await` above
          // ensures that `quit` has stored the promise before it is cleared here.
          quitting = undefined;
          return;
        }
      } catch (error) {
        console.error('A step of the quit failed:', error);
      }
    }
    await windows.closeAll();
    server.close();
    for (const signal of QUIT_SIGNALS) process.off(signal, onSignal);
    exit(exitCode);
  }

  const onSignal = () => void quit();
  for (const signal of QUIT_SIGNALS) process.on(signal, onSignal);

  return {
    origin: server.origin,
    info: {
      name,
      version,
      appPath,
      installed,
      isMac: process.platform === 'darwin',
      shellVersion: process.versions.node,
      // A getter, since the version is empty until the first browser has started. `headless` can
      // change at that point too.
      get engineVersion() {
        return windows.engineVersion;
      },
      get headless() {
        return windows.headless;
      },
    },

    quit,
    onBeforeQuit(hook) {
      quitHooks.add(hook);
      return () => void quitHooks.delete(hook);
    },
    onAllWindowsClosed: (listener) => windows.whenEmpty(listener),

    askMicrophone: () => windows.askMicrophone(),
    globalShortcut(keys, listener) {
      shortcuts.set(keys, listener);
      // Pages get only the key names; the listener stays here and runs when a page sends
      // `shell:shortcut`.
      showShortcuts();
      return () => {
        shortcuts.delete(keys);
        showShortcuts();
      };
    },
    setTheme: (theme) => windows.setTheme(theme),
    openExternal,
    openPath,

    createWindow: (look) => windows.open(look),
    setMenu: (items) => menu.set(items),
    menu: () => menu.items,

    saveDialog: (window, dialog) => dialogs.file('save', window, dialog),
    openDialog: (window, dialog) => dialogs.file('open', window, dialog),
    messageBox: (window, box, closing) => dialogs.messageBox(window, box, closing),
    errorBox: (title, text) => dialogs.errorBox(title, text),

    // A later handler for the same channel replaces the earlier one.
    handle: (channel, handler) => void handlers.set(channel, handler),
  };
}

/** Several changes in a row are drawn together. */
function onceATurn(action: () => void) {
  let isDue = false;
  return () => {
    if (isDue) return;
    isDue = true;
    queueMicrotask(() => {
      // Cleared before the action, so a change made during it queues another run. Three calls in a
      // row queue one action, which sees the state after the third.
      isDue = false;
      action();
    });
  };
}
