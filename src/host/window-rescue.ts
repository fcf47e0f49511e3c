import { getErrorMessage } from '~/node/error-message';
import type { Shell, ShellWindow } from '~/platform/shell/interface';
import { disconnectAnalyzer } from './hub';
import type { HostLog } from './log';
import type { MainWindow } from './main-window';
import type { ApplicationMenu } from './menu';
import type { PageQuitWork } from './quit-work';

export interface RescueTools {
  shell: Pick<Shell, 'quit'>;
  log: Pick<HostLog, 'write'>;
  mainWindow: MainWindow;
  menu: ApplicationMenu;
  quitWork: PageQuitWork;
}

/** Sees to a window whose page is loaded anew by others, has crashed, or hangs. */
export function rescueWindow(window: ShellWindow, tools: RescueTools) {
  const { shell, menu, quitWork } = tools;
  const { hangBox } = quitWork;
  window.on('reload', () => void menu.reload(false));
  window.on('pageGone', async () => {
    await cleanUpBehindPage(tools);
    window.reload(false);
  });
  for (const event of ['responsive', 'closed'] as const) window.on(event, () => hangBox.close());
  window.on('unresponsive', async () => {
    const { response } = await hangBox.ask({
      type: 'warning',
      message: 'The window has stopped reacting.',
      detail: 'Changes to the project that have not been saved are lost unless you wait.',
      buttons: ['Wait', 'Load the window anew', 'Quit'],
      cancelId: 0,
    });
    if (response === 1) window.reload(false);
    if (response !== 2) return;
    quitWork.giveUp();
    void shell.quit();
  });
}

/** The next page knows neither project nor analyzer, and the last one could not take its leave of them. */
export async function cleanUpBehindPage({ log, mainWindow, menu }: Pick<RescueTools, 'log' | 'mainWindow' | 'menu'>) {
  const message = 'The window had crashed and was opened anew.';
  mainWindow.hasLostChanges ||= mainWindow.hasUnsavedChanges;
  const lost = mainWindow.hasLostChanges ? 'Changes to the project that had not been saved are lost. ' : '';
  const detail = `${lost}What was recorded by then can still be exported until the next capture.`;
  log.write('error', `${message} ${detail}`);
  // At night nobody would see a notice, and the next capture deletes what can still be exported.
  mainWindow.tell({ type: 'error', message, detail }, () => {
    mainWindow.hasLostChanges = false;
  });
  menu.showNoProject();
  try {
    await disconnectAnalyzer();
  } catch (error) {
    console.error('The analyzer could not be disconnected behind a crashed window:', getErrorMessage(error));
  }
}
