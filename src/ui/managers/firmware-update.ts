import { FunctionId, LogLevels } from '~/shared/enums';
import { joinStops, listenToHub } from '~/ui/bridge/listen';
import {
  FirmwareDownloadState,
  firmwareStore,
  identify,
  isWritingFirmware,
  logFirmwareUpdate,
} from '~/ui/state/device/firmware-update';
import { deviceStore } from '~/ui/state/device/store';
import { emulatorStore } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { notify } from '~/ui/state/report';

const { Available, Unavailable, Downloading, DownloadCommit, Downloaded, DownloadCanceled } = FirmwareDownloadState;
const { setState } = firmwareStore;

/** Follows an update of the firmware, also while the user looks at other pages. */
export function startFirmwareUpdateWatch() {
  const stops = [
    listenToHub({
      UPDATE_FIRMWARE_DOWNLOADING(progress) {
        const unfinishedOn = identify(deviceStore.getState().deviceState);
        setState({ downloadState: Downloading, progress, unfinishedOn });
        logFirmwareUpdate(`Downloading firmware: ${progress.percent}%`);
      },
      UPDATE_FIRMWARE_DOWNLOAD_COMMIT() {
        setState({ downloadState: DownloadCommit });
        logFirmwareUpdate('Download firmware complete. Writing to flash.');
      },
      UPDATE_FIRMWARE_DOWNLOADED(progress) {
        setState({ downloadState: Downloaded, progress, unfinishedOn: '' });
        logFirmwareUpdate('Download firmware complete.');
        tellUnseen('success', 'The firmware has been written. Reset the analyzer to start it.');
      },
      UPDATE_FIRMWARE_DOWNLOAD_CANCELED(progress) {
        setState({ downloadState: DownloadCanceled, progress, unfinishedOn: '' });
        logFirmwareUpdate('Download firmware canceled.');
      },
      UPDATE_FIRMWARE_ERROR(text) {
        setState({ downloadState: FirmwareDownloadState.Error, errorText: text });
        logFailure(text);
        tellUnseen('error', `The firmware could not be written: ${text}`);
      },
    }),
    deviceStore.subscribe(
      ({ deviceState }) => deviceState.isConnected,
      (isConnected) => {
        if (isWritingFirmware() && !isConnected) {
          logFailure('The connection to the analyzer was lost.');
          // The dialog closes with the connection.
          const text = 'The firmware was not written completely. Connect the analyzer again and repeat the update.';
          notify('error', FunctionId.AllFunction, text);
        }
        setState({ downloadState: Available }); // the outcome of a write counts only until the connection's end
      },
    ),
    monitorStore.subscribe(({ monitorConnectedStatus }) => monitorConnectedStatus, checkAvailability),
    emulatorStore.subscribe(({ emulatorConnectedStatus }) => emulatorConnectedStatus, checkAvailability),
  ];
  checkAvailability();
  return joinStops(stops);
}

function logFailure(text: string) {
  logFirmwareUpdate(`Error while downloading: ${text}`, LogLevels.ERROR);
}

/** The dialog may have been closed meanwhile. */
function tellUnseen(kind: 'success' | 'error', text: string) {
  if (!firmwareStore.getState().isShown) notify(kind, FunctionId.AllFunction, text);
}

/** An analyzer takes no new firmware while it works. After a write, whatever became of it, it needs a reset first. */
function checkAvailability() {
  const { downloadState } = firmwareStore.getState();
  if (downloadState !== Available && downloadState !== Unavailable) return;
  const { monitorConnectedStatus } = monitorStore.getState();
  const { emulatorConnectedStatus } = emulatorStore.getState();
  const isWorking = [monitorConnectedStatus, ...emulatorConnectedStatus].some(({ isConnected }) => isConnected);
  setState({ downloadState: isWorking ? Unavailable : Available });
}
