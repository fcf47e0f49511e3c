import { getErrorMessage } from '~/node/error-message';
import type { Handlers } from './channels';
import type { HostLog, LogLevel } from './log';
import { emitSdkTraceWithAppend } from './sdk-trace';
import type { Settings } from './settings';

/** By `LogLevels`. */
const LEVELS: readonly LogLevel[] = ['error', 'warn', 'info', 'verbose', 'debug', 'silly'];

/** A service that only hangs for a while still gets the settings; any other is replaced by then, and the window sends them again. */
const LONGEST_HANG_MS = 60_000;

export function logChannels(log: HostLog, settings: Settings) {
  return {
    LOG_MESSAGE: (_page, level, message) => {
      if (LEVELS[level]) log.write(LEVELS[level], message);
    },

    PREFERENCES_SET_TRACE_OPTIONS: (_page, preferences, isStartup = false) => {
      const append = isStartup && preferences.clearLogAtStart ? 0 : 1;
      // The page goes on without waiting for the hub.
      emitSdkTraceWithAppend(preferences, append, LONGEST_HANG_MS).catch((error) => {
        console.error('The analyzer service did not get the trace settings:', getErrorMessage(error));
      });
      log.setupLogger(preferences);
      settings.isShown('preferences', preferences);
    },

    VEXAA2_SDK_CLEAR_SDK_TRACE: (_page, preferences) => emitSdkTraceWithAppend(preferences, 0),
  } satisfies Partial<Handlers>;
}
