import { setTimeout as sleep } from 'node:timers/promises';
import { getErrorMessage } from '~/node/error-message';
import { makeWritableFolder } from '~/node/make-folder';
import type { MessageBoxOptions, Shell } from '~/platform/shell/interface';
import type { HostLog } from './log';
import type { MainWindow } from './main-window';
import type { ApplicationMenu } from './menu';
import { ANALYZER_PORT, API_PORT, spawnOnFreePort } from './port-search';
import type { PageQuitWork } from './quit-work';
import type { ServiceProcesses } from './service-processes';
import type { Service } from './service-run';
import { cleanUpBehindPage, rescueWindow } from './window-rescue';

export interface Application {
  shell: Shell;
  log: Pick<HostLog, 'info' | 'portHasBeenChosen' | 'write'>;
  mainWindow: MainWindow;
  menu: ApplicationMenu;
  quitWork: PageQuitWork;
  processes: ServiceProcesses;
  services: { analyzer: Service; api: Service; database: Service };
  /** Takes settings, log and event database. */
  dataFolder: string;
}

/** Lets a service settle before others connect to it. */
const SETTLING_MS = 500;

/** A browser that is new to a slow disk takes many seconds; one that hangs shows neither a window nor a word. */
const LONGEST_OPENING_MS = 60_000;

/** Services first, then the window: it is only of use, and its bridge only right, once all three listen. */
export async function startApplication(
  application: Application,
  settlingMs = SETTLING_MS,
  longestOpeningMs = LONGEST_OPENING_MS,
) {
  const { shell, log, mainWindow, menu, quitWork, processes, services } = application;
  /** Shown in the window: boxes that came before it would lie behind it. */
  const boxes = checkDataFolder(application.dataFolder);
  const tools = {
    spawnService: (service: Service) => processes.spawnService(service),
    tell: (box: MessageBoxOptions) => void boxes.push(box),
  };
  /** The window has been up, so something may have been recorded. */
  let hasStarted = false;
  let isPageUp = false;
  let isQuitting = false;

  shell.onBeforeQuit(async () => {
    isQuitting = true;
    isQuitting = await finishWork();
    if (!isQuitting) quitWork.callOff();
    else if (mainWindow.hasUnsavedChanges) log.write('warn', 'Ending with changes that were not saved.');
    return isQuitting;
  });
  shell.onAllWindowsClosed((hasDied) => void (hasDied && isPageUp && !isQuitting ? reopenWindow() : shell.quit()));

  if (shell.info.headless) console.log(shell.info.headless);
  try {
    await step(spawnOnFreePort({ ...ANALYZER_PORT, service: services.analyzer }, tools));
    await step(sleep(settlingMs));
    await step(spawnOnFreePort({ ...API_PORT, service: services.api }, tools));
    log.portHasBeenChosen();
    // The page's storage goes by the API's port, so the browser can start now, beside the rest.
    const opening = createWindow();
    opening.catch(() => {}); // its failure is met below, where the window is awaited
    await step(Promise.all([sleep(settlingMs), tools.spawnService(services.database)]));
    const window = await step(opening);
    menu.createMenu();
    await inTime(window.load());
    hasStarted = true;
    isPageUp = true;
    void requestMicPermissions(shell); // a page that is being left would lose the answer
    for (const box of boxes) void shell.messageBox(window, box);
  } catch (error) {
    if (isQuitting) return;
    await shell.errorBox('Error Starting Application', getErrorMessage(error));
    void shell.quit(1);
  }

  /** False when the user would rather go on. The services end after it, and the event database first. */
  async function finishWork() {
    if (!(await processes.finishExports())) return false;
    if (!hasStarted) return true;
    // Once the analyzer is disconnected, no more events come. Where the window has died, that was done already.
    const { window } = mainWindow;
    return (!window || (await quitWork.finish(window))) && processes.finishStoring();
  }

  /** The services go on without the window. Should the new one die too before it is up, the application ends. */
  async function reopenWindow() {
    isPageUp = false;
    try {
      await cleanUpBehindPage({ log, mainWindow, menu });
      const window = await createWindow();
      await inTime(window.load());
      isPageUp = true;
    } catch (error) {
      await shell.errorBox('The window could not be opened again', getErrorMessage(error));
      void shell.quit(1);
    }
  }

  /** The start goes no further once the application quits. */
  async function step<Result>(work: Promise<Result>) {
    const result = await work;
    return isQuitting ? new Promise<never>(() => {}) : result;
  }

  async function inTime<Result>(opening: Promise<Result>) {
    const isUp = new AbortController();
    const late = sleep(longestOpeningMs, undefined, { signal: isUp.signal }).then(() => {
      throw new Error('The browser that draws the window does not react.');
    });
    try {
      return await Promise.race([opening, late]);
    } finally {
      isUp.abort();
    }
  }

  async function createWindow() {
    const { window, partition } = await inTime(mainWindow.create());
    log.info(`Created window with session partition: ${partition} (port ${process.env.VEXA_API_PORT})`);
    window.on('close', () => void shell.quit()); // stays open until the quit has come to it
    rescueWindow(window, { shell, log, mainWindow, menu, quitWork });
    shell.globalShortcut('CmdOrCtrl+Shift+I', () => mainWindow.window?.toggleDevTools());
    return window;
  }
}

function checkDataFolder(folder: string): MessageBoxOptions[] {
  try {
    makeWritableFolder(folder);
    return [];
  } catch {
    const message = `Settings, log and recorded events can't be kept, because ${folder} can't be written.`;
    return [{ type: 'warning', message, detail: 'Give yourself the right to write there, then start again.' }];
  }
}

async function requestMicPermissions(shell: Shell) {
  if (!shell.info.isMac) return;
  try {
    console.log(`Request for mic permissions ${(await shell.askMicrophone()) ? 'granted' : 'denied'}`);
  } catch (error) {
    console.error('Error requesting mic permissions', error);
  }
}
