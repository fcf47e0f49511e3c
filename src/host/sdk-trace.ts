import { join } from 'node:path';
import { getErrorMessage } from '~/node/error-message';
import { makeFolder } from '~/node/make-folder';
import { expectAnswer } from '~/node/silent-folders';
import { hubMessages } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import { talkToHub } from './hub';

/**
 * Hands the trace settings to the analyzer service. `append` 0 begins the trace file anew, 1 goes on with it. Completes
 * when the hub has the settings; fails when the folder can't be made or the hub is out of reach.
 */
export async function emitSdkTraceWithAppend(
  { tracingLevel, tracingLogDirectory }: Pick<Preferences, 'tracingLevel' | 'tracingLogDirectory'>,
  append: 0 | 1,
  longestConnectMs?: number,
) {
  try {
    await expectAnswer(tracingLogDirectory);
    makeFolder(tracingLogDirectory);
  } catch (error) {
    console.error(`Failed to create log directory: ${tracingLogDirectory}`, getErrorMessage(error));
    throw new Error(`The folder ${tracingLogDirectory} could not be created.`, { cause: error });
  }
  const traceFile = join(tracingLogDirectory, `vexa-analyzer-studio-${process.env.VEXA_ANALYZER_PORT}-sdk.txt`);
  await talkToHub(
    (client) => client.emit(hubMessages.VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND, tracingLevel, traceFile, append),
    longestConnectMs,
  );
}
