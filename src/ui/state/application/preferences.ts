import { ipcMessage } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import { ipc, userDirectory } from '~/ui/bridge/bridge';
import { fitTo } from '~/ui/state/fit';
import { Theme } from './theme';

/** Layout of the stored record. */
export const SCHEMA = 1;

export const defaultPreferences: Preferences = {
  schema: SCHEMA,
  loaded: false,
  theme: Theme.default().id,
  tracingLevel: 2,
  tracingLogDirectory: userDirectory,
  fileExportDirectory: userDirectory,
  sdkExportdirectory: userDirectory,
  fileExportFormat: '.csv',
  checkForUpdates: true,
  clearLogAtStart: false,
  ipAddress: [],
};

/**
 * Gives the record as it is stored, empty when there is none yet. In effect from the start is what the window shows, the
 * defaults included: a capture must not move to another folder with the first setting that is saved.
 */
export async function loadPreferences() {
  const stored = await new Promise<Partial<Preferences>>((resolve) => {
    ipc.once(ipcMessage.PREFERENCES_LOADED, (_event, preferences) =>
      resolve(fitTo<Partial<Preferences>>(defaultPreferences, preferences)),
    );
    ipc.send(ipcMessage.PREFERENCES_LOAD);
  });
  const { tracingLogDirectory } = defaultPreferences;
  const inEffect = { ...defaultPreferences, ...stored };
  activatePreferences({ ...inEffect, tracingLogDirectory: inEffect.tracingLogDirectory || tracingLogDirectory }, true);
  return stored;
}

/** Stores the whole record and puts it into effect. Give the same record to `setPreferences`. */
export function savePreferences(preferences: Preferences) {
  preferences.schema ??= SCHEMA;
  ipc.send(ipcMessage.PREFERENCES_SAVE, preferences);
  activatePreferences(preferences);
}

export function activatePreferences(preferences: Preferences, isStartup = false) {
  const { theme, tracingLogDirectory } = preferences;
  if (theme && theme !== Theme.active().id) Theme.fromId(theme).activate();
  if (tracingLogDirectory) ipc.send(ipcMessage.PREFERENCES_SET_TRACE_OPTIONS, preferences, isStartup);
}
