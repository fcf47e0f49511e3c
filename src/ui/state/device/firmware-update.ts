import type { TransferProgress } from '../../../shared/emulator';
import { LogLevels } from '../../../shared/enums';
import { ipcMessage } from '../../../shared/messages';
import { ipc, socket } from '../../bridge/bridge';
import { createSliceStore, sliceHook } from '../slices';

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
  progress: { total: 0, transferred: 0, percent: 0, remaining: 0 } as TransferProgress,
  /** Of the last failure. */
  errorText: '',
});

export const useFirmwareUpdate = sliceHook(firmwareStore, 'downloadState', 'progress', 'errorText');

export function startFirmwareUpdate(imagePath: string) {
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
