import { join } from 'node:path';
import { io, type Socket } from 'socket.io-client';
import { getErrorMessage } from '../node/error-message';
import { makeFolder } from '../node/make-folder';
import type { ClientToHubEvents, HubToClientEvents } from '../shared/hub-events';
import { hubMessages } from '../shared/messages';
import type { Preferences } from '../shared/preferences';

/** After this the settings are given up: delivered later, they would overrule newer ones. */
const LONGEST_CONNECT_MS = 3000;

/**
 * Hands the trace settings to the analyzer service. `append` 0 begins the trace file anew, 1 goes on with it; with
 * `withDatabase` the event database moves into the same folder. Completes when the hub has the settings; fails when the
 * folder can't be made or the hub is out of reach.
 */
export async function emitSdkTraceWithAppend(
  { tracingLevel, tracingLogDirectory }: Pick<Preferences, 'tracingLevel' | 'tracingLogDirectory'>,
  append: 0 | 1,
  withDatabase: boolean,
  longestConnectMs = LONGEST_CONNECT_MS,
) {
  try {
    makeFolder(tracingLogDirectory);
  } catch (error) {
    console.error(`Failed to create log directory: ${tracingLogDirectory}`, getErrorMessage(error));
    throw new Error(`The folder ${tracingLogDirectory} could not be created.`, { cause: error });
  }
  const port = process.env.VEXA_ANALYZER_PORT;
  const file = (ending: string) => join(tracingLogDirectory, `vexa-analyzer-studio-${port}-${ending}`);
  const databaseFile = withDatabase ? ([file('db.sqlite')] as const) : [];

  const client: Socket<HubToClientEvents, ClientToHubEvents> = io(`http://127.0.0.1:${port}`, {
    forceNew: true,
    transports: ['websocket'],
    reconnection: false,
    timeout: longestConnectMs,
  });
  await new Promise<void>((resolve, reject) => {
    client.once('connect', resolve);
    client.once('connect_error', () => reject(new Error('The analyzer service could not be reached.')));
  });
  client.emit(hubMessages.VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND, tracingLevel, file('sdk.txt'), append, ...databaseFile);
  // Sends what is waiting first. A `disconnect` would reach the hub together with the event, which it then ignores.
  client.io.engine.close();
}
