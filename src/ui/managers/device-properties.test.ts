import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { AnalyzerType, EndpointType, ResetAction } from '~/shared/enums';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices, takeNoticeTexts } from '~/ui/notices/notices.fake';
import { applicationStore } from '~/ui/state/application/store';
import { defaultDeviceState, defaultNetworkConfig, toTcpDevice } from '~/ui/state/device/device-status';
import { resetDevice, setAllProps, setAudioProps } from '~/ui/state/device/requests';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { startDeviceConnection } from './device-connection';
import { startDeviceProperties } from './device-properties';
import { startDeviceWatch } from './device-watch';

const { NO_RESET, RESET_DEVICE } = ResetAction;
const { VexaA_10, VexaA_20, VexaA_20_MINI } = AnalyzerType;
const rc = { rtn: 0, resetNeeded: true };
const mismatch = "Device reset required: project USB settings don't match your device.";

for (const start of [startDeviceProperties, startDeviceConnection, startDeviceWatch]) afterAll(start());
vi.stubGlobal('document', { documentElement: { className: 'light' } }); // preferences are saved with the theme

const { setDeviceState } = deviceStore.getState();
const device = () => deviceStore.getState().deviceState;
const told = () => deviceStore.getState().statusText.trim();

const networkConfig = {
  IPMode: 'Dynamic',
  IPAddress: '192.0.2.10',
  NetMask: '255.255.255.0',
  Gateway: '192.0.2.1',
  Port: 12_345,
  HostName: 'bench-3',
};
const asKept = {
  ipMode: 'Dynamic',
  ipAddress: '192.0.2.10',
  subnetMask: '255.255.255.0',
  gateway: '192.0.2.1',
  port: 12_345,
  deviceHostName: 'bench-3',
};

function connect(changes = {}) {
  const audioProps = { sampleRateHz: 48_000, usbResolution: 16 };
  setDeviceState({ ...defaultDeviceState, isConnected: true, analyzerType: VexaA_20, audioProps, ...changes });
}

beforeEach(() => {
  resetStore(projectStore);
  resetStore(deviceStore);
  takeNotices();
  hub.forget();
});

it('takes over what holds since a reset', () => {
  connect();
  setAudioProps({ sampleRateHz: 96_000, usbResolution: 32 }, RESET_DEVICE);
  expect(hub.sent('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET')).toEqual([[VexaA_20, 96_000, 32, RESET_DEVICE]]);
  expect(device().isCommunicating).toBe(true);
  const answer = { rc, resetAfterSet: RESET_DEVICE, sampleRateHz: 96_000, usbResolution: 32 };
  hub.emit('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_SUCCESS', answer);
  expect(device()).toMatchObject({
    isConnected: false,
    isCommunicating: false,
    audioProps: { sampleRateHz: 96_000, usbResolution: 32 },
  });
  expect(told()).toBe('Device audio properties with reset requested.');

  connect({ networkConfig: { ...defaultNetworkConfig, macAddress: '02-00-00-90-00-02', linkStatus: 'Up' } });
  const { pendingNetworkConfig } = device();
  const allProps = { networkConfig };
  hub.emit('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_SUCCESS', { rc, resetAfterSet: RESET_DEVICE, allProps });
  expect(device().networkConfig).toEqual({ ...defaultNetworkConfig, ...asKept });
  expect(device()).toMatchObject({ isConnected: false, pendingNetworkConfig });
  expect(told()).toBe('Device network properties with reset requested.');
  expect(takeNoticeTexts()).toEqual([]);
});

it('changes nothing before a reset, or when it failed', () => {
  connect();
  const { audioProps } = device();
  const answer = { rc, resetAfterSet: NO_RESET, sampleRateHz: 96_000, usbResolution: 32 };
  hub.emit('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_SUCCESS', answer);
  const before = device();
  expect(before).toMatchObject({ isConnected: true, audioProps });
  expect(takeNoticeTexts()).toEqual([]);

  setAllProps({ networkConfig }, RESET_DEVICE);
  hub.emit('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_FAILURE', 1);
  hub.emit('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_FAILURE', 1);
  expect(device()).toEqual(before);
  expect(takeNoticeTexts()).toEqual([
    'error: Failed to set device properties',
    'error: Failed to set device audio properties',
  ]);
});

it.each([
  { end: 'that were saved', reachedAt: ['bench-3:4000', 'bench-4'] },
  { end: 'that were refused', isRefused: true, reachedAt: ['bench-3', 'bench-4'] },
  { end: 'that were saved before a disconnect', chosen: 'bench-3', reachedAt: ['bench-3:4000', 'bench-4'] },
  { end: 'that it has, when another one is reset,', chosen: 'bench-4', reachedAt: ['bench-3', 'bench-4'] },
])('lists the analyzer under the network settings $end from the reset on', ({ isRefused, chosen, reachedAt }) => {
  const before = { ...defaultNetworkConfig, ...asKept };
  const { preferences } = applicationStore.getState();
  applicationStore.setState({ preferences: { ...preferences, ipAddress: ['bench-3', 'bench-4'] } });
  connect({ networkConfig: before, pendingNetworkConfig: { ...before, port: 4000 } });
  if (isRefused) hub.emit('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_FAILURE', 1);
  expect(applicationStore.getState().preferences.ipAddress).toEqual(['bench-3', 'bench-4']);
  if (chosen) {
    hub.emit('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false);
    changeDevice({ selectedEndpointType: EndpointType.ENDPOINT_TYPE_TCP, selectedTcpDevice: toTcpDevice(chosen) });
  } else {
    hub.emit('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false, true);
  }
  hub.emit('VEXA_ANALYZER_DEVICE_RESETTING', 0);
  expect(applicationStore.getState().preferences.ipAddress).toEqual(reachedAt);
});

it.each([
  { when: 'the analyzer has others', isAt: 96_000, sentHz: 48_000 },
  { when: 'others were saved for another project', saved: 96_000, sentHz: 48_000 },
  { when: 'others may have been saved before', sentHz: 48_000 },
  { when: 'the project is for another analyzer', analyzerType: VexaA_20_MINI, isAt: 96_000, sentHz: 96_000 },
  { when: 'no project is open', isAt: 96_000, isOpen: false, sentHz: 96_000 },
  { when: 'they were saved, and no project is open', saved: 96_000, isOpen: false, sentHz: 96_000 },
  { when: 'the analyzer has no such properties', analyzerType: VexaA_10 },
])('lets the analyzer restart with the audio properties that the window shows: $when', (one) => {
  const { analyzerType = VexaA_20, isAt = 48_000, saved, isOpen = true, sentHz } = one;
  connect({ analyzerType, audioProps: { sampleRateHz: isAt, usbResolution: 16 } });
  if (saved) {
    const answer = { rc, resetAfterSet: NO_RESET, sampleRateHz: saved, usbResolution: 16 };
    hub.emit('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_SUCCESS', answer);
  }
  projectStore.getState().setIsProjectOpen(isOpen);
  for (const reset of [resetDevice, () => setAllProps({ networkConfig }, RESET_DEVICE)]) {
    hub.forget();
    reset();
    const sent = sentHz ? [[analyzerType, sentHz, 16, NO_RESET]] : [];
    expect(hub.sent('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET')).toEqual(sent);
  }
});

it('follows the network settings, and tells when no address was to be had', () => {
  connect({ networkConfig: { ...defaultNetworkConfig, ...asKept, dhcpStatus: 'In progress', linkStatus: 'Up' } });
  const reported = (config: object) => {
    const before = device();
    hub.emit('VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_SUCCESS', { data: { rtn: 0, config } });
    return device() !== before;
  };
  expect(reported({ ...networkConfig, DHCPStatus: 'In progress' })).toBe(false);
  expect(reported({ ...networkConfig, DHCPStatus: 'Dynamic' })).toBe(true);
  expect(device().networkConfig).toMatchObject({ dhcpStatus: 'Dynamic', linkStatus: 'Up' });
  expect(takeNoticeTexts()).toEqual([]);
  const fallenBack = { ...networkConfig, IPMode: 'Static', IPAddress: '10.0.0.7' };
  expect([reported(fallenBack), reported(fallenBack)]).toEqual([true, false]);
  expect(takeNoticeTexts()).toEqual([
    'info: Dynamic IP assignment timed out. Reverting to previously saved static IP address.',
  ]);
});

it.each([
  { analyzerType: VexaA_20, sampleRateHz: 48_000, expected: [] },
  { analyzerType: VexaA_20, sampleRateHz: 96_000, expected: [`warning: ${mismatch}`] },
  { analyzerType: VexaA_10, sampleRateHz: 0, expected: [] },
  { analyzerType: VexaA_20_MINI, sampleRateHz: 96_000, expected: [] }, // the project is for another one
])('compares analyzer $analyzerType at $sampleRateHz Hz with the project', ({ expected, sampleRateHz, ...rest }) => {
  const { setIsProjectOpen } = projectStore.getState();
  connect({ ...rest, audioProps: { sampleRateHz, usbResolution: 16 } });
  expect(takeNoticeTexts()).toEqual([]);
  setIsProjectOpen(true);
  expect(takeNoticeTexts()).toEqual(expected);
  changeDevice({ isConnected: false });
  expect(takeNoticeTexts()).toEqual([]);
  changeDevice({ isConnected: true });
  expect(takeNoticeTexts()).toEqual(expected);
});
