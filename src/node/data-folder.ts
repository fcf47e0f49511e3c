import { homedir } from 'node:os';
import { join } from 'node:path';
import { makeFolder } from './make-folder';

/** The system's place for what an application keeps for its user: settings, page data, the first log and event database. */
export const usersDataStore = join(systemFolder(), 'Vexa Analyzer Studio');

/** The user's own: recordings, exports and traces go there unless the user says otherwise. */
export const userDirectory = join(homedir(), 'Vexa Analyzer Studio');

function systemFolder() {
  if (process.platform === 'win32') return process.env.APPDATA || join(homedir(), 'AppData', 'Roaming');
  if (process.platform === 'darwin') return join(homedir(), 'Library', 'Application Support');
  return process.env.XDG_DATA_HOME || join(homedir(), '.local', 'share');
}

/** Names the folder of the event database. Set by the host before it starts the services. */
export const DATABASE_FOLDER_VARIABLE = 'VEXA_DATABASE_FOLDER';

for (const folder of [usersDataStore, userDirectory]) {
  try {
    makeFolder(folder);
  } catch {
    // Whoever writes there next reports the failure, and knows what could not be written.
  }
}
