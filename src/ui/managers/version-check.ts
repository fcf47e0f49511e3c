import { joinStops } from '~/ui/bridge/listen';
import { applicationStore, defaultVersionInfo, forgetAnalyzerVersions } from '~/ui/state/application/store';
import {
  appVersionLtFw,
  fwUnsupportedPM,
  fwVersionLtApp,
  fwVersionLtEmulator,
  fwVersionLtMonitor,
  getVersionInfo,
} from '~/ui/state/application/versions';
import { deviceStore } from '~/ui/state/device/store';

/** Reads the versions at the start and at every connection, and warns of those that don't fit together. */
export function startVersionCheck() {
  const stops = [
    applicationStore.subscribe(({ appPath }) => appPath, checkVersions),
    deviceStore.subscribe(isConnected, checkVersions),
  ];
  checkVersions();
  return joinStops(stops);
}

const isConnected = ({ deviceState } = deviceStore.getState()) => deviceState.isConnected;

async function checkVersions() {
  const { appPath, versionInfo, setVersionInfo } = applicationStore.getState();
  if (!appPath) return;
  if (isConnected() || versionInfo === defaultVersionInfo) {
    setVersionInfo(await getVersionInfo(appPath, isConnected()));
  }
  // The analyzer may have gone while its versions were read.
  if (isConnected()) warn();
  else forgetAnalyzerVersions();
}

function warn() {
  const { versionInfo, setVersionWarning } = applicationStore.getState();
  const unsupportedPM = fwUnsupportedPM(versionInfo);
  const fwVersionLessThanApp = fwVersionLtApp(versionInfo);
  const appVersionLessThanFw = appVersionLtFw(versionInfo);
  const fwVersionLessThanMonitor = fwVersionLtMonitor(versionInfo);
  const fwVersionLessThanEmulator = fwVersionLtEmulator(versionInfo);

  const open = unsupportedPM.length > 0 || fwVersionLessThanApp || appVersionLessThanFw;
  // The other two are told when the monitor or an emulator is started.
  if (!open && !fwVersionLessThanMonitor && !fwVersionLessThanEmulator) return;
  setVersionWarning({
    open,
    unsupportedPM,
    fwVersionLessThanApp,
    appVersionLessThanFw,
    fwVersionLessThanMonitor,
    fwVersionLessThanEmulator,
  });
}
