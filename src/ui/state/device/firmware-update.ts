import { useStore } from 'zustand';
import { progressOf } from '~/shared/emulator';
import { LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { ipc, socket } from '~/ui/bridge/bridge';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { type DeviceRecord, defaultNetworkConfig } from './device-status';
import { getChosenDevice } from './requests';
import { useDevice } from './store';

export enum FirmwareDownloadState {
  Available = 0,
  /** The monitor or an emulator runs. */
  Unavailable = 1,
  Downloading = 2,
  /** The image is being verified and made final. */
  DownloadCommit = 3,
  Downloaded = 4,
  DownloadCanceled = 5,
  Error = 6,
}

/** The update of the analyzer's firmware. */
export const firmwareStore = createSliceStore({
  downloadState: FirmwareDownloadState.Available,
  progress: progressOf(0, 0),
  /** Of the last failure. */
  errorText: '',
  /** The analyzer on which a write has begun and neither succeeded nor been cancelled, as `identify` calls it. */
  unfinishedOn: '',
  /** The dialog shows what becomes of it. */
  isShown: false,
});

/** Cutting it off now could leave the analyzer without firmware. */
const isWriting = ({ downloadState }: { downloadState: FirmwareDownloadState }) =>
  downloadState === FirmwareDownloadState.Downloading || downloadState === FirmwareDownloadState.DownloadCommit;

export const isWritingFirmware = () => isWriting(firmwareStore.getState());
export const useWritingFirmware = () => useStore(firmwareStore, isWriting);

/** What tells the connected analyzer from others. Over the network it has no serial number. */
export function identify(device: DeviceRecord) {
  const { macAddress } = device.networkConfig;
  return macAddress === defaultNetworkConfig.macAddress ? getChosenDevice(device).serialNumber : macAddress;
}

/** Whether the connected analyzer holds only a part of the firmware that was last written. */
export function useUnfinishedUpdate() {
  const connected = identify(useDevice().deviceState);
  return useStore(firmwareStore, (update) => !isWriting(update) && !!connected && update.unfinishedOn === connected);
}

/** Nobody has to wait longer for the end of a write: the news of it must have been lost. */
const LONGEST_WRITE_MS = 5 * 60_000;

export function firmwareWritten() {
  return new Promise<void>((resolve) => {
    if (!isWritingFirmware()) return resolve();
    setTimeout(resolve, LONGEST_WRITE_MS);
    const stop = firmwareStore.subscribe(isWriting, () => {
      stop();
      resolve();
    });
  });
}

export const useFirmwareUpdate = sliceHook(firmwareStore, 'downloadState', 'progress', 'errorText');

export function startFirmwareUpdate(imagePath: string) {
  firmwareStore.setState({ progress: progressOf(0, 0) }); // that of the last write would show if this one fails at once
  socket.emit(ipcMessage.UPDATE_FIRMWARE_DOWNLOAD, imagePath);
  logFirmwareUpdate(`Download new firmware ${imagePath}.`);
}

/** Takes effect with the next piece that is written. */
export function cancelFirmwareUpdate() {
  socket.emit(ipcMessage.UPDATE_FIRMWARE_DOWNLOAD_CANCEL);
}

export function logFirmwareUpdate(text: string, level = LogLevels.INFO) {
  ipc.send(ipcMessage.LOG_MESSAGE, level, text);
}
