import { join } from 'node:path';
import { getErrorMessage } from '~/node/error-message';
import { makeFolder, makeWritableFolder } from '~/node/make-folder';
import { hubMessages } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import { talkToHub } from './hub';

/**
 * Hands the trace settings to the analyzer service. `append` 0 begins the trace file anew, 1 goes on with it; with
 * `withDatabase` the event database moves into the same folder. Completes when the hub has the settings; fails when the
 * folder can't be made or the hub is out of reach.
 */
export async function emitSdkTraceWithAppend(
  { tracingLevel, tracingLogDirectory }: Pick<Preferences, 'tracingLevel' | 'tracingLogDirectory'>,
  append: 0 | 1,
  withDatabase: boolean,
  longestConnectMs?: number,
) {
  try {
    makeFolder(tracingLogDirectory);
  } catch (error) {
    console.error(`Failed to create log directory: ${tracingLogDirectory}`, getErrorMessage(error));
    throw new Error(`The folder ${tracingLogDirectory} could not be created.`, { cause: error });
  }
  const port = process.env.VEXA_ANALYZER_PORT;
  const file = (ending: string) => join(tracingLogDirectory, `vexa-analyzer-studio-${port}-${ending}`);
  const databaseFile = withDatabase && isWritable(tracingLogDirectory) ? ([file('db.sqlite')] as const) : [];
  await talkToHub(
    (client) =>
      client.emit(
        hubMessages.VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND,
        tracingLevel,
        file('sdk.txt'),
        append,
        ...databaseFile,
      ),
    longestConnectMs,
  );
}

/** Else the event database is better off where it is. */
function isWritable(folder: string) {
  try {
    makeWritableFolder(folder);
    return true;
  } catch {
    return false;
  }
}
