import { FunctionId, LogLevels } from '~/shared/enums';
import type { BackendProcessInfo } from '~/shared/host-channels';
import { ipcMessage } from '~/shared/messages';
import { QUIT_WORK_DONE, QUIT_WORK_GOES_ON } from '~/shared/quit-work';
import { ipc, socket } from '~/ui/bridge/bridge';
import { joinStops, listenToHost } from '~/ui/bridge/listen';
import { report } from '~/ui/state/report';
import { defaultDeviceState } from './device-status';
import { firmwareWritten, isWritingFirmware } from './firmware-update';
import { deviceStore } from './store';

const unknownProcesses: BackendProcessInfo = {
  mainProcessId: -1,
  appName: 'Unknown',
  appVersion: 'Unknown',
  processes: [],
  workerPIDs: {},
};

/**
 * Searches for analyzers, and disconnects the analyzer when the application ends.
 * Start it once, after whatever handles the answers of the search.
 */
export function startDeviceState() {
  const { setDeviceState, setAboutOpen, setExportSdk } = deviceStore.getState();
  setDeviceState({ ...defaultDeviceState, isCommunicating: true });
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_FIND);

  return joinStops([
    listenToHost({
      HELP_OPEN_ABOUT: () => setAboutOpen(true),
      VEXA_ANALYZER_EXPORT_SDK: () => setExportSdk(true),
      APP_QUIT_DEVICE: disconnectBeforeQuit,
    }),
    deviceStore.subscribe((state) => state.aboutOpen, updateProcessInfo),
  ]);
}

async function disconnectBeforeQuit() {
  if (isWritingFirmware()) {
    const text = 'The firmware is being written. The application closes when that is done.';
    report(FunctionId.AllFunction, LogLevels.WARN, text, { notice: true });
    const signs = setInterval(() => ipc.send(QUIT_WORK_GOES_ON), 1000);
    await firmwareWritten();
    clearInterval(signs);
  }
  const done = () => ipc.send(QUIT_WORK_DONE, 'device');
  if (!socket.connected) return done(); // the analyzer service has gone, and the analyzer's session with it
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_DISCONNECT, { unplugged: false }, done);
}

async function updateProcessInfo(isShown: boolean) {
  const { setProcessInfo } = deviceStore.getState();
  setProcessInfo(isShown ? unknownProcesses : undefined);
  if (!isShown) return;
  try {
    setProcessInfo(await ipc.invoke(ipcMessage.HELP_OPEN_ABOUT_PROCESSES));
  } catch (error) {
    console.error('Failed to fetch process info:', error);
    setProcessInfo(unknownProcesses);
  }
}
