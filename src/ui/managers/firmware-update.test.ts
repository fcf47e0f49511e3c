import { afterAll, expect, it } from 'vitest';
import { LogLevels } from '~/shared/enums';
import { host, hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { FirmwareDownloadState, firmwareStore, startFirmwareUpdate } from '~/ui/state/device/firmware-update';
import { deviceStore } from '~/ui/state/device/store';
import { emulatorStore } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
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
  expect(host.sent('LOG_MESSAGE')).toEqual([
    [LogLevels.INFO, 'Download new firmware /opt/image.bin.'],
    [LogLevels.INFO, 'Downloading firmware: 45%'],
    [LogLevels.INFO, 'Download firmware canceled.'],
    [LogLevels.INFO, 'Download firmware complete. Writing to flash.'],
    [LogLevels.INFO, 'Download firmware complete.'],
    [LogLevels.ERROR, 'Error while downloading: Unable to lock flash.'],
  ]);
});

it('is told to a user who can not see its dialog', () => {
  takeNotices();
  const { setDeviceState } = deviceStore.getState();
  setDeviceState((device) => ({ ...device, isConnected: true }));
  firmwareStore.setState({ isShown: true });
  hub.emit('UPDATE_FIRMWARE_DOWNLOAD_COMMIT');
  setDeviceState((device) => ({ ...device, isConnected: false })); // the dialog goes with the connection
  hub.emit('UPDATE_FIRMWARE_ERROR', 'Unable to lock flash.');
  expect(takeNotices()).toMatchObject([{ kind: 'error', message: expect.stringContaining('repeat the update') }]);
});

it('is refused while the monitor or an emulator runs', () => {
  const { setMonitorConnectedStatus } = monitorStore.getState();
  const setMonitor = (isConnected: boolean) => setMonitorConnectedStatus((status) => ({ ...status, isConnected }));
  setMonitor(true);
  expect(getState().downloadState).toBe(Unavailable);
  setMonitor(false);
  expect(getState().downloadState).toBe(Available);
  emulatorStore.getState().setEmulatorConnectedStatus((all) => all.with(1, { isConnected: true }));
  expect(getState().downloadState).toBe(Unavailable);
});
