/*
 * Answers the page's requests to check paths, choose files and show message boxes. Each handler
 * sends its result through `answer`, on a channel that ends in the identifier of the request, so
 * that several callers can wait at once. Dialogs and boxes run inside `quitWork.during` and belong
 * to the main window. Path checks look at the disk with a time limit, and a folder that stays
 * silent becomes part of the answer instead of an error.
 */
import { basename, dirname, extname } from 'node:path';
import { isFileName } from '~/node/output-names';
import { NoAnswer } from '~/node/silent-folders';
import { lookForFile } from '~/node/user-files';
import type { Shell } from '~/platform/shell/interface';
import type { FileCheck } from '~/shared/host-channels';
import { answer, type Handlers } from './channels';
import type { MainWindow } from './main-window';
import type { PageQuitWork } from './quit-work';

export interface DialogTools {
  shell: Pick<Shell, 'openDialog' | 'saveDialog' | 'messageBox'>;
  mainWindow: MainWindow;
  quitWork: PageQuitWork;
}

/** File checks, file dialogs and message boxes on the page's behalf, each answered under the identifier it came with. */
export function dialogChannels({ shell, mainWindow, quitWork }: DialogTools) {
  return {
    DIRECTORY_FILE_CHECK: async (page, identifier, path, directoryOnly, extensions, functionId, direction) => {
      const check = await (directoryOnly ? checkDirectory(path) : checkFile(path, extensions)).catch(tellSilence);
      answer(page, 'DIRECTORY_FILE_CHECKED', identifier, { ...check, functionId, direction });
    },

    COMMON_FILE_DIALOG: async (page, identifier, options, isSave, functionId, direction) => {
      const { window } = mainWindow;
      // Taken off the shell and called without it, so neither dialog may rely on `this`.
      const ask = isSave ? shell.saveDialog : shell.openDialog;
      // A cancelled dialog and a missing window both give an empty path.
      const path = (await quitWork.during(async () => window && ask(window, options))) ?? '';
      answer(page, 'COMMON_FILE_DIALOG_DONE', identifier, { path, functionId, direction });
    },

    COMMON_MSG_DIALOG: async (page, identifier, options, blocking) => {
      const { window } = mainWindow;
      if (!window) return;
      const box = quitWork.during(() => shell.messageBox(window, options));
      // When blocking, the request lasts until the user has answered, and the page gets the bare
      // number of the button. Otherwise it ends at once, and a later failure can only be logged.
      if (blocking) {
        answer(page, 'COMMON_MSG_DIALOG_DONE', identifier, (await box).response);
      } else {
        box
          .then((result) => answer(page, 'COMMON_MSG_DIALOG_DONE', identifier, result))
          .catch((error) => console.error('A message box was not answered:', error));
      }
    },
  } satisfies Partial<Handlers>;
}

/** A field waits for the answer. */
const LONGEST_CHECK_MS = 3_000;

const NOTHING: FileCheck = { isDirectory: false, directoryExists: false, isFile: false, fileExists: false };

function tellSilence(error: unknown): FileCheck {
  if (error instanceof NoAnswer) return { ...NOTHING, silence: 'The folder does not answer' };
  // Other errors are not about silence and make the request fail.
  throw error;
}

async function checkDirectory(path: string | undefined): Promise<FileCheck> {
  const found = path ? await lookForFile(path, LONGEST_CHECK_MS) : undefined;
  // A path that leads to a file gives `directoryExists` without `isDirectory`.
  return found ? { ...NOTHING, isDirectory: found.isDirectory(), directoryExists: true } : NOTHING;
}

async function checkFile(path: string | undefined, extensions: readonly string[] = []): Promise<FileCheck> {
  // The extension comes first, so a name that is not accepted costs no look at the disk.
  if (typeof path !== 'string' || !isAccepted(extname(path), extensions)) return NOTHING;
  const directoryExists = !!(await lookForFile(dirname(path), LONGEST_CHECK_MS));
  const found = directoryExists ? await lookForFile(path, LONGEST_CHECK_MS) : undefined;
  const isFile = directoryExists && !found?.isDirectory() && isFileName(basename(path)); // whether it can be written as one
  // Here `isDirectory` stays true even for a missing folder: "none/a.txt" gives true and then
  // three times false.
  return { isDirectory: true, directoryExists, isFile, fileExists: found !== undefined };
}

function isAccepted(extension: string, extensions: readonly string[]) {
  // The star counts only as the sole entry. With an empty list any extension will do, but there
  // must be one: "plain" has none, and the lone dot of "a." is too short.
  if (extensions.length === 1 && extensions[0] === '*') return true;
  return extensions.length > 0 ? extensions.includes(extension) : extension.length > 1;
}
