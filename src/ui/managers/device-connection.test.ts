import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import type { AnalyzerTypeInfo, Device, DeviceDisconnectError, TcpDevice, UsbDevice } from '~/shared/device';
import { AnalyzerType, EndpointType, RouteTypes } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { PartNumber } from '~/shared/transceivers';
import { makeStream, startMonitor } from '~/ui/audio/streams.fake';
import { hub } from '~/ui/bridge/bridge.fake';
import { joinStops } from '~/ui/bridge/listen';
import { takeNotices } from '~/ui/notices/notices.fake';
import { applicationStore } from '~/ui/state/application/store';
import { audioStore } from '~/ui/state/audio/store';
import { getTakenOutputs } from '~/ui/state/audio/uses';
import { connectionStore } from '~/ui/state/device/connection';
import { empty, emptyTcp, getTcpAddress, toTcpDevice, unknownModule } from '~/ui/state/device/device-status';
import { connectDevice, disconnectDevice, findDevices, resetDevice } from '~/ui/state/device/requests';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { createDelay } from '~/ui/state/emulator/register-status';
import { changeEmulatorRegister, EMULATORS, emulatorStore, getEmulatorRegister } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { resetStore } from '~/ui/state/slices';
import { startCurrentSession } from './current-session';
import { startDeviceConnection } from './device-connection';
import { startDeviceWatch } from './device-watch';
import { startEndings } from './endings';

const { ENDPOINT_TYPE_TCP, ENDPOINT_TYPE_USB } = EndpointType;
const { VexaA_20, VexaA_UNKNOWN } = AnalyzerType;

afterAll(joinStops([startEndings(), startDeviceConnection(), startDeviceWatch(), startCurrentSession()]));

const device = () => deviceStore.getState().deviceState;
const isUsed = () => getTakenOutputs(RouteTypes.USB).includes(3);
const sequences = () => EMULATORS.map((id) => getEmulatorRegister(id).steps.length);
/** What the status bar says, and the notices. */
const told = () => [deviceStore.getState().statusText.trim(), ...takeNotices().map(({ message }) => message)];

beforeEach(() => {
  resetStore(deviceStore, connectionStore, applicationStore, monitorStore, emulatorStore, audioStore);
  takeNotices();
  hub.forget();
});

function usb(product: string, serialNumber = '', endpoint: Partial<UsbDevice['endpoint']> = {}): UsbDevice {
  return { ...empty, product, serialNumber, endpoint: { ...empty.endpoint, manufacturer: 'Quellon', ...endpoint } };
}
const tcp = (hostname: string, port: string): TcpDevice => ({ ...emptyTcp, product: '', endpoint: { hostname, port } });
const found = (...devices: Device[]) => hub.emit('VEXA_ANALYZER_DEVICE_FOUND', { rtn: 0, devices });

const modules: AnalyzerTypeInfo = {
  analyzerBoxType: '2',
  pm1Device: 'QN201',
  pm1MonSupported: 2,
  pm1EmuMainSupported: 1,
  pm1EmuSubSupported: 0,
  pm2Device: 'QX999',
  pm2MonSupported: 1,
  pm2EmuMainSupported: 1,
  pm2EmuSubSupported: 1,
};
const connected = (record: Device, versionResult = modules) =>
  hub.emit('VEXA_ANALYZER_DEVICE_CONNECTED', {
    run: 'a',
    rc: {
      rc: 0,
      extraInfo: '',
      versionResult,
      audioProps: { sampleRate: 96_000 },
      networkConfig: { IPMode: 'STATIC', IPAddress: '192.0.2.10' },
    },
    device: record,
  });

describe('a search', () => {
  it('offers what was found, each under a name of its own', () => {
    findDevices();
    expect(device().isCommunicating).toBe(true);
    const nobody = usb('Analyzer', '7', { manufacturer: '', port: '' });
    found(usb('Analyzer', '900002'), nobody, usb(''), usb('Analyzer'), usb('Analyzer', '', { port: 'COM3' }));
    const names = ['Analyzer (900002)', 'Analyzer (#1)', 'Analyzer (COM3)'];
    expect(connectionStore.getState().foundDevices.map(({ product }) => product)).toEqual(names);
    expect(device()).toMatchObject({ isCommunicating: false, selectedDevice: { product: names[0] } });
    expect(told()).toEqual(['3 suitable device(s) found.']);
  });

  it.each([
    { answer: () => found(usb('')), text: 'USB is connected, but no suitable device(s) found.' },
    { answer: () => hub.emit('VEXA_ANALYZER_DEVICE_NOT_FOUND', 13), text: 'No suitable devices found.' },
  ])('tells "$text"', ({ answer, text }) => {
    found(usb('Analyzer', '1'));
    findDevices();
    answer();
    expect(connectionStore.getState().foundDevices).toEqual([empty]);
    expect(device()).toMatchObject({ isCommunicating: false, selectedDevice: empty });
    expect(told()).toEqual([text]);
  });
});

describe('a connect', () => {
  it('tells what the analyzer is and can do', () => {
    found(usb('Analyzer', '1'), usb('Analyzer', '2'));
    connectDevice();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_CONNECT')).toMatchObject([[{ serialNumber: '1' }]]);
    connected(usb('Analyzer', '2')); // a script has chosen the other one
    expect(told()).toEqual(['Device connected - Serial 2.']);
    expect(device()).toMatchObject({
      isConnected: true,
      isCommunicating: false,
      selectedDevice: { product: 'Analyzer (2)' },
      analyzerType: VexaA_20,
      audioProps: { sampleRateHz: 96_000, usbResolution: 0 },
      networkConfig: { ipMode: 'Static', ipAddress: '192.0.2.10', subnetMask: '--', port: 0, linkStatus: 'Down' },
    });
    expect(device().pendingNetworkConfig).toEqual(device().networkConfig);
    const { pmType1, pmType2 } = device();
    expect(pmType1).toMatchObject({ Transceiver: PartNumber.QN201, MonitorCapable: false });
    expect(pmType1.EmulatorMainCapable || pmType1.EmulatorSubCapable).toBe(true);
    expect(pmType2).toBe(unknownModule);
  });

  it.each([
    { entry: '192.0.2.10', selected: '192.0.2.10' }, // the service has added the port
    { entry: '192.0.2.10:12345', selected: '192.0.2.10:12345' },
    { entry: '192.0.2.10', chosen: 'bench:4000', selected: '192.0.2.10' }, // a script has connected
  ])('finds $entry in the list of analyzers on the network', ({ entry, chosen = entry, selected }) => {
    const { preferences, setPreferences } = applicationStore.getState();
    setPreferences({ ...preferences, ipAddress: ['bench', entry] });
    changeDevice({ selectedTcpDevice: toTcpDevice(chosen) });
    connected(tcp('192.0.2.10', '12345'), { ...modules, analyzerBoxType: '3' });
    expect(told()).toEqual(['Device connected - Hostname 192.0.2.10.']);
    expect(getTcpAddress(device())).toBe(selected);
    expect(device()).toMatchObject({ analyzerType: 3, selectedEndpointType: ENDPOINT_TYPE_TCP });
  });

  it('to an analyzer that the window has never seen adds it to the list, where it stays while it is connected', () => {
    connected(usb('Analyzer', '5'));
    const selectedDevice = { product: 'Analyzer (5)' };
    expect(device()).toMatchObject({ isConnected: true, analyzerType: VexaA_20, selectedDevice });
    found(usb('Analyzer', '1'));
    expect(device()).toMatchObject({ selectedDevice });
    const names = connectionStore.getState().foundDevices.map(({ product }) => product);
    expect(names).toEqual(['Analyzer (1)', 'Analyzer (5)']);
  });

  const standalone =
    'Could not connect to the device.\nEnsure that stand-alone mode is disabled on the board.\nIf the board was just reset, try again in a few seconds.';
  const power =
    'Could not connect to the device because of insufficient power.\nEnsure that the device is powered by a 24V external power supply.';
  it.each([
    { rc: SDKCodes.QEL_SDK_FAILED, extraInfo: '', text: standalone },
    { rc: SDKCodes.QEL_SDK_USB_PD_ERROR, extraInfo: 'Got 9V', text: `${power}\nGot 9V.` },
    { rc: SDKCodes.QEL_SDK_FW_ALREADY_CONNECTED, extraInfo: '', text: '' },
  ])('that fails with $rc says why', ({ rc, extraInfo, text }) => {
    connectDevice();
    hub.emit('VEXA_ANALYZER_DEVICE_NOT_CONNECTED', { rc: { rc, extraInfo }, isRest: true, askedBy: 'script' });
    expect(device().isCommunicating).toBe(true);
    hub.emit('VEXA_ANALYZER_DEVICE_NOT_CONNECTED', { rc: { rc, extraInfo }, isRest: false });
    expect(device()).toMatchObject({ isConnected: false, isCommunicating: false });
    expect(told()).toEqual(text ? [text, text] : ['']);
    expect(connectionStore.getState().isInUse).toBe(!text);
  });

  it('that comes after that of a script leaves the connection alone', () => {
    found(usb('Analyzer', '1'));
    connectDevice();
    connected(usb('Analyzer', '1'));
    hub.emit('VEXA_ANALYZER_DEVICE_NOT_CONNECTED', {
      rc: { rc: SDKCodes.QEL_SDK_ALREADY_CONNECTED, extraInfo: '' },
      isRest: false,
    });
    expect(device()).toMatchObject({ isConnected: true, analyzerType: VexaA_20 });
  });
});

/** Connected, the monitor runs with a channel, and both emulators have a register sequence. */
function work() {
  found(usb('Analyzer', '1'));
  connected(usb('Analyzer', '1'));
  startMonitor(makeStream(1, { USB: [3] }));
  for (const id of EMULATORS) changeEmulatorRegister(id, { steps: [createDelay(id, -1)] });
  told();
}

const error = (reason: DeviceDisconnectError['reason']) => ({
  rc: 1,
  reason,
  message: '',
  uiErrorRequired: reason === 'sdk_error',
});
const lost = 'Could not communicate with the device.  The device has been disconnected.';
it.each<{
  how: string;
  end: () => void;
  text?: string;
  isNotice?: boolean;
  analyzerType?: AnalyzerType;
}>([
  { how: 'a disconnect', end: () => hub.emit('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false) },
  { how: 'an unplugged cable', end: () => hub.emit('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, true), text: lost },
  {
    how: 'a disconnect of what the service has lost already',
    end: () => hub.emit('VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED', error('no_device'), false),
  },
  {
    how: 'a failed disconnect',
    end: () => hub.emit('VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED', error('sdk_error'), false),
    text: 'Could not disconnect from device.',
    isNotice: true,
  },
  {
    how: 'a reset',
    end: () => hub.emit('VEXA_ANALYZER_DEVICE_RESETTING', 0),
    text: 'Device reset complete',
    analyzerType: VexaA_20, // it comes back
  },
  {
    how: 'a crash of the service',
    end: () => hub.restartService(),
    text: 'The connection to the device was lost. Reset the device and connect again.',
    isNotice: true,
  },
])(
  '$how ends what runs on the analyzer',
  ({ end, text = 'Device disconnected.', isNotice, analyzerType = VexaA_UNKNOWN }) => {
    work();
    disconnectDevice();
    end();
    expect(told()).toEqual(isNotice ? [text, text] : [text]);
    expect(device()).toMatchObject({ isConnected: false, isCommunicating: false, analyzerType });
    expect(device()).toMatchObject({ selectedDevice: { serialNumber: '1' }, audioProps: { sampleRateHz: 96_000 } });
    expect(monitorStore.getState().monitorConnectedStatus).toMatchObject({ isConnected: false });
    expect(isUsed()).toBe(false);
    expect(sequences()).toEqual([1, 1]); // the user's work
  },
);

it('goes on when a script names another analyzer, or a reset fails', () => {
  work();
  hub.emit('VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED', error('serial_mismatch'), false);
  expect(told()).toEqual(['Device connected - Serial 1.']);
  resetDevice();
  expect(device().isCommunicating).toBe(true);
  hub.emit('VEXA_ANALYZER_DEVICE_NOT_RESET', 1);
  expect(told()).toEqual(['Could not reset device!', 'Could not reset device!']);
  expect(device()).toMatchObject({ isConnected: true, isCommunicating: false, analyzerType: VexaA_20 });
  expect(isUsed()).toBe(true);
});

it.each(['no_device', 'firmware_update'] as const)('goes on connecting when a script is told %s', (reason) => {
  connectDevice();
  hub.emit('VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED', { ...error(reason), askedBy: 'script' }, false);
  expect([device().isCommunicating, told()]).toEqual([true, ['']]);
  hub.emit('VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED', error(reason), false);
  expect(device().isCommunicating).toBe(false);
});

it.each([
  { isGone: true, text: /^Could not communicate with the device\. Device has been disconnected\./, sent: 1 },
  { isGone: false, text: /^Could not retrieve CPU usage$/, sent: 0 },
  { isGone: 0 as const, text: /^Could not retrieve CPU usage$/, sent: 0 },
])('disconnects when the analyzer is gone ($isGone)', ({ isGone, text, sent }) => {
  hub.emit('VEXA_ANALYZER_DEVICE_CPU_USAGE_NOT_FOUND', isGone);
  expect(told()[0]).toMatch(text);
  expect(hub.sent('VEXA_ANALYZER_DEVICE_DISCONNECT')).toEqual(Array(sent).fill([{ unplugged: true }]));
});

it('resets the analyzer that the controls show', () => {
  changeDevice({ selectedTcpDevice: toTcpDevice('bench:4000'), selectedEndpointType: ENDPOINT_TYPE_TCP });
  resetDevice();
  changeDevice({ selectedEndpointType: ENDPOINT_TYPE_USB });
  resetDevice();
  expect(hub.sent('VEXA_ANALYZER_DEVICE_RESET')).toMatchObject([
    [{ endpoint: { hostname: 'bench', port: '4000' } }],
    [empty],
  ]);
});
