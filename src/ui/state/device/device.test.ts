import { beforeEach, describe, expect, it, vi } from 'vitest';
import { AnalyzerType, EndpointType } from '~/shared/enums';
import { QUIT_WORK_DONE } from '~/shared/quit-work';
import { host, hub } from '~/ui/bridge/bridge.fake';
import { resetStore } from '~/ui/state/slices';
import { defaultDeviceState, getTcpAddress, isDeviceSelected, toTcpDevice } from './device-status';
import { FirmwareDownloadState, firmwareStore } from './firmware-update';
import { startDeviceState } from './life-cycle';
import { deviceStore } from './store';

const { ENDPOINT_TYPE_TCP, ENDPOINT_TYPE_USB } = EndpointType;

it.each([
  { address: '10.0.0.7:5025', hostname: '10.0.0.7', port: '5025', shown: '10.0.0.7:5025', isSelected: true },
  { address: 'bench-3', hostname: 'bench-3', port: '', shown: 'bench-3', isSelected: true },
  { address: '', hostname: '', port: '', shown: 'No devices found', isSelected: false },
  { address: 'No devices found', hostname: '', port: '', shown: 'No devices found', isSelected: false },
])('selects an analyzer on the network by "$address"', ({ address, hostname, port, shown, isSelected }) => {
  const device = { ...defaultDeviceState, selectedTcpDevice: toTcpDevice(address) };
  expect(device.selectedTcpDevice.endpoint).toEqual({ hostname, port });
  expect(getTcpAddress(device)).toBe(shown);
  expect([ENDPOINT_TYPE_TCP, ENDPOINT_TYPE_USB].map((type) => isDeviceSelected(device, type))).toEqual([
    isSelected,
    false,
  ]);
  if (isSelected) expect(device.selectedTcpDevice.analyzerType).toBe(AnalyzerType.VexaA_20);
});

describe('while the application runs', () => {
  beforeEach(() => {
    resetStore(deviceStore);
    host.forget();
    hub.forget();
  });

  it('searches for analyzers once, and disconnects at the end', async () => {
    const stop = startDeviceState();
    expect(deviceStore.getState().deviceState.isCommunicating).toBe(true);
    expect(hub.sent('VEXA_ANALYZER_DEVICE_FIND')).toHaveLength(1);

    firmwareStore.setState({ downloadState: FirmwareDownloadState.DownloadCommit });
    host.emit('APP_QUIT_DEVICE');
    expect(hub.sent('VEXA_ANALYZER_DEVICE_DISCONNECT')).toEqual([]); // the firmware is being written
    firmwareStore.setState({ downloadState: FirmwareDownloadState.Downloaded });
    await vi.waitFor(() => expect(hub.sent('VEXA_ANALYZER_DEVICE_DISCONNECT')).toHaveLength(1));
    const [[request, acknowledge]] = hub.sent('VEXA_ANALYZER_DEVICE_DISCONNECT') as unknown as [[object, () => void]];
    expect(request).toEqual({ unplugged: false });
    expect(host.sentOn(QUIT_WORK_DONE)).toEqual([]);
    acknowledge();
    expect(host.sentOn(QUIT_WORK_DONE)).toEqual([['device']]);
    stop();
    expect(host.listenerCount('APP_QUIT_DEVICE')).toBe(0);
  });

  it('asks the host for its processes each time they are shown', async () => {
    const stop = startDeviceState();
    const processes = { appName: 'Studio', appVersion: '1.0.0', mainProcessId: 12, processes: [], workerPIDs: {} };
    host.on('HELP_OPEN_ABOUT_PROCESSES', () => processes);
    host.emit('HELP_OPEN_ABOUT');
    expect(deviceStore.getState().processInfo?.mainProcessId).toBe(-1);
    await vi.waitFor(() => expect(deviceStore.getState().processInfo).toEqual(processes));
    deviceStore.getState().setAboutOpen(false);
    expect(deviceStore.getState().processInfo).toBeUndefined();
    stop();
  });
});
