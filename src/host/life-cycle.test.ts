/*
 * Runs `startApplication` against a fake shell and a real `MainWindow`, and checks what happens by
 * the order of the words in `steps`. `start` puts stubs in place of the shell's calls, the
 * services and the quit work, which push a word there, so one list shows them in sequence. The
 * tests then play the shell's part: they fire window events at `host`, or call `closeAllWindows`,
 * the listener that `start` has caught. `mainWindow` is made within `start`, so nothing may use it
 * before.
 */
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { FakeShell } from '~/platform/shell/shell.fake';
import { type Application, startApplication } from './life-cycle';
import { MainWindow } from './main-window';
import { ServiceFailure, type ServiceProcesses } from './service-processes';
import type { Service } from './service-run';

let steps: string[];
let host: FakeShell;
let mainWindow: MainWindow;
let closeAllWindows: (haveDied: boolean) => void;
beforeEach(() => {
  steps = [];
  host = new FakeShell();
  vi.stubEnv('VEXA_ANALYZER_PORT', '6000');
  vi.stubEnv('VEXA_API_PORT', '7000');
});
afterEach(() => vi.unstubAllEnvs());

function start(
  spawnService: (service: Service) => Promise<void> = async () => {},
  dataFolder = tmpdir(),
  load = async () => {},
) {
  const { shell, window } = host;
  Object.assign(window, {
    load() {
      steps.push('load');
      return load();
    },
  });
  Object.assign(shell, {
    createWindow: async ({ partition }: { partition: string }) => {
      steps.push(partition);
      return window;
    },
    globalShortcut() {},
    onAllWindowsClosed: (listener: typeof closeAllWindows) => {
      closeAllWindows = listener;
    },
    errorBox: async (title: string, text: string) => steps.push(`${title}: ${text}`),
    // Runs the hooks that `startApplication` has registered but ends nothing, so that the work
    // before a quit can be watched. What a hook answers is not looked at.
    quit: async () => {
      steps.push('quit');
      for (const hook of host.quitHooks) await hook();
    },
  });
  mainWindow = new MainWindow(shell);
  const application = {
    shell,
    mainWindow,
    log: { info() {}, write() {}, portHasBeenChosen: () => steps.push('log') },
    dataFolder,
    menu: { createMenu: () => steps.push('menu'), showNoProject() {} },
    quitWork: { finish: async () => steps.push('page work'), hangBox: { close() {} } },
    processes: {
      // `push` returns the new length, at least 1, so the stubs also give the truthy answer that
      // lets `finishWork` go on to the next work.
      finishExports: async () => steps.push('exports'),
      finishStoring: async () => steps.push('events'),
      spawnService: (service: Service) => {
        steps.push(service.name);
        return spawnService(service);
      },
    } as unknown as ServiceProcesses,
    services: {
      analyzer: { name: 'Analyzer', program: '' },
      api: { name: 'API', program: '' },
      database: { name: 'Database', program: '' },
    },
  };
  // Services settle for 1 ms, and a window counts as hanging after 50 ms instead of a minute.
  return startApplication(application as unknown as Application, 1, 50);
}

it('starts the services in order, and ends after the last work of each', async () => {
  await start();
  expect(steps).toEqual(['Analyzer', 'API', 'log', 'persist:vexa-7000', 'Database', 'menu', 'load']);
  steps.length = 0;
  host.fire('close');
  await vi.waitFor(() => expect(steps).toEqual(['quit', 'exports', 'page work', 'events']));
});

it('stores all events also when it ends because a window that has died does not open again', async () => {
  // `pop` takes from the end: the first window loads, the one that replaces it fails.
  const loads = [Promise.reject(new Error('No browser.')), Promise.resolve()];
  // The promise has rejected long before the second load awaits it. Without a handler Node would
  // report an unhandled rejection.
  loads[0]!.catch(() => {});
  await start(undefined, undefined, () => loads.pop()!);
  steps.length = 0;
  closeAllWindows(true);
  // `hasStarted` stays true after the first load, so the quit goes on past the exports even though
  // no page is up.
  await vi.waitFor(() => expect(steps.slice(-4)).toEqual(['quit', 'exports', 'page work', 'events']));
  expect(steps).toContain('The window could not be opened again: No browser.');
});

it.each([
  { what: 'whose page has died', die: () => host.fire('pageGone') },
  {
    what: 'that has died itself',
    // The window's own event comes first and makes `mainWindow` forget it; the shell's then opens
    // a new one.
    die() {
      host.fire('closed');
      closeAllWindows(true);
    },
  },
])('leaves a box for the user behind a window $what', async ({ die }) => {
  // A dead page is reloaded in the same window, so both cases can be awaited by the word `load`.
  host.window.reload = () => steps.push('load');
  let closeBox = () => {};
  host.shell.messageBox = async (_window, box) => {
    host.boxes.push(box);
    await new Promise<void>((resolve) => {
      closeBox = resolve;
    });
    return { response: 0 };
  };
  await start();
  mainWindow.listens();
  mainWindow.updateTitle('Doors', 'doors.vexaproj', true);
  const dieAndReturn = async () => {
    steps.length = 0;
    host.boxes.length = 0;
    // The answer to the old box is handled in a microtask, after `die` has run. By then
    // `isListening` is false, so `tell` does not count the box as read.
    closeBox();
    die();
    await vi.waitFor(() => expect(steps).toContain('load'));
    expect(host.boxes).toEqual([]); // there is no page yet to show it
    // The new page has nothing unsaved. A later box that still speaks of lost changes can only
    // have that from the earlier death.
    mainWindow.updateTitle('', '', false);
    mainWindow.listens();
  };
  const boxes = (detail: RegExp) => [
    expect.objectContaining({ message: expect.stringContaining('had crashed'), detail: expect.stringMatching(detail) }),
  ];
  await dieAndReturn();
  expect(host.boxes).toEqual(boxes(/not been saved are lost.* still be exported/));
  for (let death = 2; death <= 3; death++) await dieAndReturn(); // with the box, which nobody has read
  expect(host.boxes).toEqual(boxes(/not been saved are lost/));
  // This time the page is listening when the box closes, so it counts as read, and the next death
  // has no lost changes to tell of.
  closeBox();
  await vi.waitFor(() => expect(mainWindow.hasLostChanges).toBe(false));
  await dieAndReturn();
  expect(host.boxes).toEqual(boxes(/^What was recorded/));
});

it.each([
  {
    problem: 'a service that cannot run',
    error: new ServiceFailure('No room on the disk.'),
    tries: 1,
    text: /^.*: No room/,
  },
  {
    problem: 'five taken ports',
    error: new Error('taken'),
    tries: 5,
    text: /^.*: Tried ports 6000 to 6004 but no ports/,
  },
])('shows $problem and ends', async ({ error, tries, text }) => {
  await start(() => Promise.reject(error));
  expect(steps.filter((step) => step === 'Analyzer')).toHaveLength(tries);
  // The tries come first, then the error box, then the quit: with five tries these are indices 0
  // to 4, 5 and 6.
  expect(steps[tries]).toMatch(/^Error Starting Application/);
  expect(steps[tries]).toMatch(text);
  expect(steps[tries + 1]).toBe('quit');
});

it('says so when the window hangs while it opens', async () => {
  await start(undefined, undefined, () => new Promise(() => {}));
  // The list ends with the exports, because a start that failed has nothing recorded to store.
  expect(steps.slice(-4)).toEqual(['load', expect.stringMatching(/browser .* does not react/), 'quit', 'exports']);
});

it('tells what went otherwise once the window is up', async () => {
  // Only the first spawn finds an entry and fails, so the analyzer moves from 6000 to 6001 and the
  // other services start at once.
  const tries = ['taken'];
  const impossible = join(import.meta.filename, 'data'); // below a file
  await start(async () => {
    if (tries.pop()) throw new Error('taken');
    expect(host.boxes).toEqual([]);
  }, impossible);
  expect(host.boxes.map(({ message, detail }) => `${message} ${detail}`)).toEqual([
    expect.stringContaining(`${impossible} can't be written`),
    expect.stringContaining('started on 6001'),
  ]);
});

it('goes no further once the application quits', async () => {
  // Not awaited, since `step` never settles once the application quits. The 30 ms leave ample time
  // for the API to show up after its 1 ms, if the start did go on.
  void start(() => host.shell.quit());
  await new Promise((resolve) => setTimeout(resolve, 30));
  expect(steps).toEqual(['Analyzer', 'quit', 'exports']);
});
