import { afterAll, expect, it } from 'vitest';
import { progressOf } from '~/shared/emulator';
import { LogLevels } from '~/shared/enums';
import { host, hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { FirmwareDownloadState, firmwareStore, startFirmwareUpdate } from '~/ui/state/device/firmware-update';
import { changeDevice } from '~/ui/state/device/store';
import { emulatorStore } from '~/ui/state/emulator/store';
import { changeMonitorConnectedStatus } from '~/ui/state/monitor/store';
import { startFirmwareUpdateWatch } from './firmware-update';

const { Available, Unavailable, Downloading, DownloadCommit, Downloaded, DownloadCanceled } = FirmwareDownloadState;
const { getState } = firmwareStore;

afterAll(startFirmwareUpdateWatch());

it('follows an update from the first piece to the end', () => {
  const progress = { total: 1000, transferred: 448, percent: 45, remaining: 552 };
  const done = { total: 1000, transferred: 1000, percent: 100, remaining: 0 };
  const stateAfter = (send: () => void) => {
    send();
    return getState().downloadState;
  };
  startFirmwareUpdate('/opt/image.bin');
  expect([
    stateAfter(() => hub.emit('UPDATE_FIRMWARE_DOWNLOADING', progress)),
    stateAfter(() => hub.emit('UPDATE_FIRMWARE_DOWNLOAD_CANCELED', progress)),
    stateAfter(() => hub.emit('UPDATE_FIRMWARE_DOWNLOAD_COMMIT')),
    stateAfter(() => hub.emit('UPDATE_FIRMWARE_DOWNLOADED', done)),
    stateAfter(() => hub.emit('UPDATE_FIRMWARE_ERROR', 'Unable to lock flash.')),
  ]).toEqual([Downloading, DownloadCanceled, DownloadCommit, Downloaded, FirmwareDownloadState.Error]);
  expect(getState()).toMatchObject({ progress: done, errorText: 'Unable to lock flash.' });
  startFirmwareUpdate('/opt/image.bin');
  expect(stateAfter(() => hub.emit('UPDATE_FIRMWARE_ERROR', 'Unable to lock flash.'))).toBe(
    FirmwareDownloadState.Error,
  );
  expect(getState().progress.percent).toBe(0);
  expect(host.sent('LOG_MESSAGE')).toEqual([
    [LogLevels.INFO, 'Download new firmware /opt/image.bin.'],
    [LogLevels.INFO, 'Downloading firmware: 45%'],
    [LogLevels.INFO, 'Download firmware canceled.'],
    [LogLevels.INFO, 'Download firmware complete. Writing to flash.'],
    [LogLevels.INFO, 'Download firmware complete.'],
    [LogLevels.ERROR, 'Error while downloading: Unable to lock flash.'],
    [LogLevels.INFO, 'Download new firmware /opt/image.bin.'],
    [LogLevels.ERROR, 'Error while downloading: Unable to lock flash.'],
  ]);
});

it('is told to a user who can not see its dialog', () => {
  takeNotices();
  changeDevice({ isConnected: true });
  firmwareStore.setState({ isShown: true });
  hub.emit('UPDATE_FIRMWARE_DOWNLOAD_COMMIT');
  changeDevice({ isConnected: false }); // the dialog goes with the connection
  hub.emit('UPDATE_FIRMWARE_ERROR', 'Unable to lock flash.');
  expect(takeNotices()).toMatchObject([{ kind: 'error', message: expect.stringContaining('repeat the update') }]);
});

const setMonitor = (isConnected: boolean) => changeMonitorConnectedStatus({ isConnected });

it.each([
  { end: 'has succeeded', send: () => hub.emit('UPDATE_FIRMWARE_DOWNLOADED', progressOf(1, 1)), state: Downloaded },
  {
    end: 'was cancelled',
    send: () => hub.emit('UPDATE_FIRMWARE_DOWNLOAD_CANCELED', progressOf(2, 1)),
    state: DownloadCanceled,
  },
  { end: 'has failed', send: () => hub.emit('UPDATE_FIRMWARE_ERROR', 'No'), state: FirmwareDownloadState.Error },
])('that $end asks for a reset until the connection has ended, whatever runs meanwhile', ({ send, state }) => {
  changeDevice({ isConnected: true });
  send();
  setMonitor(true);
  setMonitor(false);
  expect(getState().downloadState).toBe(state);
  changeDevice({ isConnected: false });
  expect(getState().downloadState).toBe(Available);
  send(); // heard late, by a window that was away
  changeDevice({ isConnected: true });
  expect(getState().downloadState).toBe(Available);
});

it('is refused while the monitor or an emulator runs', () => {
  setMonitor(true);
  expect(getState().downloadState).toBe(Unavailable);
  setMonitor(false);
  expect(getState().downloadState).toBe(Available);
  emulatorStore.getState().setEmulatorConnectedStatus((all) => all.with(1, { isConnected: true }));
  expect(getState().downloadState).toBe(Unavailable);
});
