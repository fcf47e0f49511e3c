import { userDirectory, usersDataStore } from '~/node/data-folder';
import { requireWritable } from '~/node/make-folder';
import { answerWithin } from '~/node/silent-folders';
import type { Preferences } from '~/shared/preferences';
import type { Settings } from './settings';

/** The application's start waits for it. */
const LONGEST_WAIT_MS = 2000;

/**
 * Where the event database lies in this run. A capture lies in one file, whatever folder the user chooses meanwhile: that
 * one is for the next start.
 */
export async function findDatabaseFolder(settings: Settings) {
  for (const folder of [readFolder(settings), userDirectory]) {
    try {
      await answerWithin(LONGEST_WAIT_MS, folder, () => requireWritable(folder));
      return folder;
    } catch {
      // The next one will do.
    }
  }
  return usersDataStore;
}

function readFolder(settings: Settings) {
  try {
    return (settings.read('preferences') as Partial<Preferences>).tracingLogDirectory || userDirectory;
  } catch {
    return userDirectory; // the log says what is wrong with the settings
  }
}
