import type { VersionInfo } from '~/shared/device';
import type { PersonalityModule } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { ipc, socket } from '~/ui/bridge/bridge';
import { checkFolder } from '~/ui/bridge/dialogs';
import { joinStops, listenToHost } from '~/ui/bridge/listen';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { activatePreferences, defaultPreferences, loadPreferences } from './preferences';

/** Versions of the connected analyzer that don't fit the application. */
export interface VersionWarning {
  /** The dialog that tells the user is shown. */
  open: boolean;
  fwVersionLessThanApp: boolean;
  appVersionLessThanFw: boolean;
  /** The monitor refuses to start. */
  fwVersionLessThanMonitor: boolean;
  /** The emulators refuse to start. */
  fwVersionLessThanEmulator: boolean;
  /** Neither starts on these. */
  unsupportedPM: PersonalityModule[];
}

const noAnalyzer = {
  vexaaVersion: 'Unknown',
  fwVersion: 'Unknown',
  hwVersion: 'Unknown',
  pm1Device: 'Unknown',
  pm1PCBVersion: 255,
  pm1BOMVersion: 255,
  pm2Device: 'Unknown',
  pm2PCBVersion: 255,
  pm2BOMVersion: 255,
};

/** No version has been read yet. */
export const defaultVersionInfo: VersionInfo = {
  appSemanticVersion: 'Unknown',
  appVersion: 'Unknown',
  appBuildId: 'Unknown',
  appFw1Version: 'Unknown',
  appFw1VersionPath: 'Unknown',
  appFw2Version: 'Unknown',
  appFw2VersionPath: 'Unknown',
  sdkVersion: 'Unknown',
  ...noAnalyzer,
};

export const defaultVersionWarning: VersionWarning = {
  open: false,
  fwVersionLessThanApp: false,
  appVersionLessThanFw: false,
  fwVersionLessThanMonitor: false,
  fwVersionLessThanEmulator: false,
  unsupportedPM: [],
};

/** What belongs to the application rather than to a project or an analyzer. */
export const applicationStore = createSliceStore({
  /** Folder of the installed application; empty until the host has named it. */
  appPath: '',
  preferences: defaultPreferences,
  versionInfo: defaultVersionInfo,
  supportOpen: false,
  versionWarning: defaultVersionWarning,
  preferencesOpen: false,
});

export const useAppState = sliceHook(
  applicationStore,
  'appPath',
  'preferences',
  'versionInfo',
  'supportOpen',
  'versionWarning',
);

/** For the settings dialog that the menu opens. */
export const usePreferencesDialog = sliceHook(applicationStore, 'preferencesOpen');

/** Loads what the host keeps, and opens the dialogs of its menu. */
export function startApplicationState() {
  const { setAppPath, setPreferencesOpen, setSupportOpen } = applicationStore.getState();
  getAppBasePath().then(setAppPath);
  loadAndRepairPreferences();
  socket.on('connect', traceAgain);
  return joinStops([
    () => socket.off('connect', traceAgain),
    listenToHost({
      PREFERENCES_OPEN: () => setPreferencesOpen(true),
      SUPPORT_OPEN: () => setSupportOpen(true),
    }),
  ]);
}

/** An analyzer service that was started again traces nothing before it has the settings. */
function traceAgain() {
  const { preferences } = applicationStore.getState();
  if (preferences.loaded) activatePreferences(preferences);
}

function getAppBasePath() {
  return new Promise<string>((resolve) => {
    ipc.once(ipcMessage.APP_BASE_PATH_FIND, (_event, path) => resolve(path));
    ipc.send(ipcMessage.APP_BASE_PATH_FIND);
  });
}

/** Without its tracing folder the application goes back to the folders it began with, until the next save only. */
async function loadAndRepairPreferences() {
  const stored = await loadPreferences();
  const { tracingLogDirectory, sdkExportdirectory } = defaultPreferences;
  const { isUsable } = await checkFolder('tracing', stored.tracingLogDirectory || tracingLogDirectory);
  applicationStore.getState().setPreferences({
    ...defaultPreferences,
    ...stored,
    ipAddress: Array.isArray(stored.ipAddress) ? stored.ipAddress.filter((each) => typeof each === 'string') : [],
    tracingLogDirectory: (isUsable && stored.tracingLogDirectory) || tracingLogDirectory,
    sdkExportdirectory: (isUsable && stored.sdkExportdirectory) || sdkExportdirectory,
    loaded: true,
  });
}

/** Those of the application itself stay. */
export function forgetAnalyzerVersions() {
  const { versionInfo, setVersionInfo, setVersionWarning } = applicationStore.getState();
  if (versionInfo.hwVersion === noAnalyzer.hwVersion) return;
  setVersionInfo({ ...versionInfo, ...noAnalyzer });
  setVersionWarning(defaultVersionWarning);
}
