import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { DATABASE_FOLDER_VARIABLE, usersDataStore } from '~/node/data-folder';
import { PAGE_ORIGIN_VARIABLE } from '~/node/origin';
import { createShell } from '~/platform/shell';
import { APP_NAME, APP_VERSION } from '~/shared/constants';
import { LogLevels } from '~/shared/enums';
import type { Preferences } from '~/shared/preferences';
import { registerChannels } from './channels';
import { findDatabaseFolder } from './database-folder';
import { dialogChannels } from './dialog-channels';
import { Documents } from './documents';
import { startApplication } from './life-cycle';
import { HostLog } from './log';
import { logChannels } from './log-channels';
import { MainWindow } from './main-window';
import { ApplicationMenu } from './menu';
import { projectChannels } from './project-channels';
import { PageQuitWork } from './quit-work';
import { registerExportChannels } from './register-export';
import { RunNote } from './run-note';
import { ServiceProcesses } from './service-processes';
import { Settings } from './settings';
import { systemChannels } from './system-channels';
import { Updater } from './updater';

process.title = APP_NAME;

// A closed terminal takes the console with it. Left unhandled, each line that could not be written there would be logged
// as a failure, there too, and so on without end.
for (const output of [process.stdout, process.stderr]) output.on('error', () => {});

const appPath = join(import.meta.dirname, '../..');
const built = (file: string) => join(appPath, 'dist', file);

const settings = new Settings(usersDataStore);
const log = new HostLog(settings, usersDataStore);
const runNote = new RunNote(usersDataStore);
log.getPreferencesAndSetupLogger();

const shell = await createShell({
  name: APP_NAME,
  version: APP_VERSION,
  appPath,
  installed: !existsSync(join(appPath, 'src')), // an installed application comes without its sources
  dataFolder: usersDataStore,
  pageFolder: built('page'),
  bridgeScript: built('shell/bridge.js'),
  icon: join(appPath, 'assets/icons/256x256.png'),
  async exit(code) {
    await processes.end();
    runNote.end();
    await log.end();
    // An orderly exit waits for every file operation, also for one on a folder that never answers.
    const isWriting = () => process.getActiveResourcesInfo().includes('FSReqPromise');
    if (isWriting()) await sleep(1000);
    if (isWriting()) process.kill(process.pid, 'SIGKILL');
    process.exit(code);
  },
});
shell.setTheme(findTheme());
process.env[PAGE_ORIGIN_VARIABLE] = shell.origin;
process.env[DATABASE_FOLDER_VARIABLE] = await findDatabaseFolder(settings);

const mainWindow = new MainWindow(shell);
const processes = new ServiceProcesses(shell, log, (level, text) => mainWindow.notify(level, text));
const quitWork = new PageQuitWork(shell, mainWindow);
const documents = new Documents(shell, mainWindow);
const updater = new Updater({ shell, mainWindow, log, folder: usersDataStore });
const menu = new ApplicationMenu({
  shell,
  mainWindow,
  documents,
  quitWork,
  checkForUpdates: (item) => updater.checkForUpdates(item),
});

registerChannels(shell, {
  ...documents.handlers,
  ...updater.handlers,
  ...logChannels(log, settings),
  ...projectChannels({ shell, mainWindow, menu, settings, quitWork }),
  ...dialogChannels({ shell, mainWindow, quitWork }),
  ...systemChannels({ shell, documents }),
  ...registerExportChannels(mainWindow),
  HELP_OPEN_ABOUT_PROCESSES: () => processes.getBackendProcessInfo(),
});

await startApplication({
  shell,
  log,
  mainWindow,
  menu,
  quitWork,
  processes,
  services: {
    analyzer: { name: 'Analyzer', program: built('services/analyzer.js'), restarts: true },
    api: { name: 'API', program: built('services/api.js'), gap: 'Requests of that moment got no answer.' },
    database: {
      name: 'Database',
      program: built('services/database.js'),
      gap: 'Events of that moment may be missing.',
    },
  },
  dataFolder: usersDataStore,
});

if (runNote.begin()) {
  const text =
    'The application did not end properly last time. What it had recorded can be exported until the next capture.';
  mainWindow.notify(LogLevels.WARN, text);
}

/** Before there is a window, or a user of the dark theme would look at a white one while the services start. */
function findTheme() {
  try {
    return (settings.read('preferences') as Partial<Preferences>).theme === 'dark' ? 'dark' : 'light';
  } catch {
    return 'light'; // the log says what is wrong with the settings
  }
}
