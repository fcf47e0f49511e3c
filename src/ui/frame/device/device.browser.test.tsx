import { host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { cleanup, render } from 'vitest-browser-react';
import type { Device, DeviceConnectResult } from '~/shared/device';
import { AnalyzerType, EndpointType, ResetAction } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { AppHeader } from '~/ui/frame/AppHeader';
import { startManagers } from '~/ui/managers';
import { applicationStore } from '~/ui/state/application/store';
import { connectionStore } from '~/ui/state/device/connection';
import { empty, toTcpDevice } from '~/ui/state/device/device-status';
import { FirmwareDownloadState, firmwareStore } from '~/ui/state/device/firmware-update';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { changeMonitorConnectedStatus, monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { FirmwareUpdateDialog } from './FirmwareUpdateDialog';

const { NO_RESET, RESET_DEVICE } = ResetAction;
const { VexaA_20 } = AnalyzerType;

let stop: () => void;
beforeEach(async () => {
  document.documentElement.className = 'light';
  resetStore(applicationStore, connectionStore, deviceStore, firmwareStore, monitorStore, projectStore);
  hub.forget();
  host.forget();
  stop = startManagers();
  await render(<AppHeader />);
});
afterEach(() => {
  stop();
});

const button = (name: string) => page.getByRole('button', { name, exact: true });

const analyzers = ['1', '2'].map((serialNumber) => ({
  ...empty,
  product: 'Analyzer',
  serialNumber,
  analyzerType: VexaA_20,
}));
for (const { endpoint } of analyzers) Object.assign(endpoint, { manufacturer: 'Quellon' });

const result: DeviceConnectResult = {
  rc: 0,
  extraInfo: '',
  versionResult: {
    analyzerBoxType: '2',
    pm1Device: 'QN201',
    pm1MonSupported: 1,
    pm1EmuMainSupported: 1,
    pm1EmuSubSupported: 1,
    pm2Device: 'QN201',
    pm2MonSupported: 1,
    pm2EmuMainSupported: 1,
    pm2EmuSubSupported: 1,
  },
  audioProps: { sampleRate: 48_000, usbResolution: 16 },
  networkConfig: {
    IPMode: 'Dynamic',
    IPAddress: '192.0.2.10',
    NetMask: '255.255.255.0',
    Gateway: '192.0.2.1',
    Port: 12_345,
    HostName: 'bench-3',
    MACAddress: '02-00-00-90-00-02',
    DHCPStatus: 'Dynamic',
    LinkStatus: 'Up',
  },
};

function connect(device: Device = analyzers[0]!, audioProps = result.audioProps) {
  hub.emit('VEXA_ANALYZER_DEVICE_FOUND', { rtn: 0, devices: analyzers });
  hub.emit('VEXA_ANALYZER_DEVICE_CONNECTED', { run: 'a', rc: { ...result, audioProps }, device });
}

async function openProperties(name: 'Audio' | 'Network') {
  await page.getByText('Device Properties').click();
  await page.getByText(name, { exact: true }).click();
}

describe('the connection', () => {
  it('goes to the chosen analyzer, and locks what would disturb it', async () => {
    hub.emit('VEXA_ANALYZER_DEVICE_FOUND', { rtn: 0, devices: analyzers });
    await page.getByRole('combobox', { name: 'Selected device', exact: true }).click();
    await page.getByRole('option', { name: 'Analyzer (2)' }).click();
    await button('Connect to the selected device').click();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_CONNECT')).toMatchObject([[{ serialNumber: '2' }]]);
    await expect.element(button('Refresh the device list')).toBeDisabled();
    await expect.element(button('Reset')).toBeDisabled();

    connect(analyzers[1]);
    await expect.element(button('Ethernet')).toBeDisabled();
    await expect.element(button('Reset')).toBeEnabled();
    firmwareStore.setState({ downloadState: FirmwareDownloadState.Downloading });
    await expect.element(button('Reset')).toBeDisabled();
    await expect.element(button('Disconnect from the selected device')).toBeDisabled();
    firmwareStore.setState({ downloadState: FirmwareDownloadState.Downloaded });
    await button('Disconnect from the selected device').click();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_DISCONNECT')).toEqual([[{ unplugged: false }]]);
    hub.emit('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false);
    await expect.element(button('Connect to the selected device')).toBeEnabled();
  });

  it('goes over the network to an address that the user names', async () => {
    await button('Ethernet').click();
    await expect.element(button('Connect to the selected device')).toBeDisabled();
    const list = page.getByRole('combobox', { name: 'Selected device', exact: true });
    await list.click();
    await page.getByRole('option', { name: 'Add Device' }).click();
    const address = page.getByRole('textbox', { name: 'IP Address or Hostname' });
    await userEvent.keyboard('192.0.2.256{Enter}'); // the field waits for it
    await expect.element(page.getByText('Invalid IP address.')).toBeVisible();
    await expect.element(button('Add Device')).toBeDisabled();
    await address.fill('192.0.2.10');
    await userEvent.keyboard('{Enter}');
    await expect.element(list).toHaveAttribute('aria-expanded', 'false');
    await button('Connect to the selected device').click();
    const endpoint = { hostname: '192.0.2.10', port: '' };
    expect(hub.sent('VEXA_ANALYZER_DEVICE_CONNECT')).toMatchObject([
      [{ endpointType: EndpointType.ENDPOINT_TYPE_TCP, endpoint }],
    ]);
  });

  it('shows an address that another program has connected to', async () => {
    const selectedTcpDevice = toTcpDevice('bench:4000');
    changeDevice({ isConnected: true, selectedEndpointType: EndpointType.ENDPOINT_TYPE_TCP, selectedTcpDevice });
    const list = page.getByRole('combobox', { name: 'Selected device', exact: true });
    await expect.element(list).toHaveTextContent('bench:4000');
  });

  it('takes an analyzer from another instance with a reset', async () => {
    hub.emit('VEXA_ANALYZER_DEVICE_FOUND', { rtn: 0, devices: analyzers });
    await button('Connect to the selected device').click();
    const rc = { rc: SDKCodes.QEL_SDK_FW_ALREADY_CONNECTED, extraInfo: '' };
    hub.emit('VEXA_ANALYZER_DEVICE_NOT_CONNECTED', { rc, isRest: false });
    await expect.element(page.getByText('Analyzer (1) is currently connected from another instance')).toBeVisible();
    await button('Reset & Close').click();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_RESET')).toMatchObject([[{ serialNumber: '1' }]]);
    await expect.element(page.getByText('is currently connected')).not.toBeVisible();
  });
});

describe('the audio settings', () => {
  it('wait in the project until a reset', async () => {
    connect();
    projectStore.getState().setIsProjectOpen(true);
    await openProperties('Audio');
    await expect.element(button('Close').last()).toBeVisible();
    await page.getByText('96 kHz').click();
    await button('Save Without Resetting').click();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET')).toEqual([[VexaA_20, 96_000, 16, NO_RESET]]);
    expect(projectStore.getState().projectState.deviceProjectInfo).toEqual({ sampleRate: 96_000, usbResolution: 16 });

    await openProperties('Audio');
    await expect.element(page.getByText('Changes will only apply after the device is reset')).toBeVisible();
    await button('Reset & Close').click();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET').at(-1)).toEqual([VexaA_20, 96_000, 16, RESET_DEVICE]);
    await expect.element(button('Disconnect from the selected device')).toBeDisabled();
  });

  it('wait without a project only when they were saved', async () => {
    const set = { rc: { rtn: 0, resetNeeded: true }, sampleRateHz: 96_000, usbResolution: 16 };
    connect();
    hub.emit('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_SUCCESS', { ...set, resetAfterSet: NO_RESET });
    await openProperties('Audio');
    await expect.element(page.getByRole('radio', { name: '96 kHz' })).toBeChecked();
    await expect.element(page.getByText('Changes will only apply after the device is reset')).toBeVisible();
    hub.emit('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false, true);
    connect(analyzers[0], { sampleRate: 96_000, usbResolution: 16 });
    await openProperties('Audio');
    await expect.element(page.getByText('No pending settings')).toBeVisible();
  });

  it('can only be read while the monitor runs, and go with the analyzer', async () => {
    connect();
    changeMonitorConnectedStatus({ isConnected: true });
    await openProperties('Audio');
    await expect.element(page.getByText('48 kHz')).toBeVisible();
    expect(page.getByRole('radio').elements()).toHaveLength(0);
    hub.emit('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, true);
    await expect.element(page.getByText('48 kHz')).not.toBeInTheDocument();
  });
});

describe('the network settings', () => {
  const address = page.getByRole('textbox', { name: 'IP Address' });

  it('are sent when all of them are right', async () => {
    connect();
    await openProperties('Network');
    await expect.element(page.getByText('02-00-00-90-00-02')).toBeVisible();
    await page.getByText('Static', { exact: true }).click();
    await address.fill('10.0.0');
    await userEvent.tab();
    await expect.element(page.getByText('Invalid IP address.')).toBeVisible();
    await expect.element(button('Reset & Close')).toBeDisabled();

    await address.fill('10.0.0.7');
    await expect.element(button('Reset & Close')).toBeEnabled();
    await page.getByRole('spinbutton', { name: 'TCP Port Number' }).fill('4000');
    await button('Save Without Resetting').click();
    const networkConfig = {
      IPMode: 'Static',
      IPAddress: '10.0.0.7',
      NetMask: '255.255.255.0',
      Gateway: '192.0.2.1',
      Port: 4000,
      HostName: 'bench-3',
    };
    expect(hub.sent('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET')).toEqual([[VexaA_20, { networkConfig }, NO_RESET]]);

    await openProperties('Network');
    await expect.element(page.getByText('Connected Network Settings')).toBeVisible();
    await expect.element(address).toHaveValue('10.0.0.7');

    for (const chosen of ['10.0.0.7', '10.0.0.8']) {
      await address.fill(chosen);
      await page.getByRole('radio', { name: 'Dynamic' }).click();
      await button('Save Without Resetting').click();
      await openProperties('Network');
      await page.getByText('Static', { exact: true }).click();
      await expect.element(address).toHaveValue(chosen);
    }
  });

  it('never send an address that was given up', async () => {
    connect();
    await openProperties('Network');
    await page.getByText('Static', { exact: true }).click();
    await address.fill('10.0.0');
    await page.getByText('Dynamic', { exact: true }).click();
    await page.getByRole('textbox', { name: 'Hostname' }).fill('bench-4');
    await button('Save Without Resetting').click();
    const networkConfig = { IPMode: 'Dynamic', IPAddress: '192.0.2.10', HostName: 'bench-4' };
    expect(hub.sent('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET')).toMatchObject([[VexaA_20, { networkConfig }, NO_RESET]]);
    const { pendingNetworkConfig } = deviceStore.getState().deviceState;
    expect(pendingNetworkConfig).toMatchObject({ ipMode: 'Dynamic', ipAddress: '--', subnetMask: '--' });

    changeMonitorConnectedStatus({ isConnected: true });
    await openProperties('Network');
    await expect.element(page.getByText('Pending Settings')).toBeVisible();
    await expect.element(page.getByText('192.0.2.10')).toBeVisible(); // once: the pending address is not known yet
    changeMonitorConnectedStatus({ isConnected: false });
    await button('Reset & Close').click();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET')[1]).toMatchObject([
      VexaA_20,
      { networkConfig },
      RESET_DEVICE,
    ]);
  });

  it('send zeros for an address that the analyzer does not report', async () => {
    connect();
    const { IPAddress, NetMask, ...config } = result.networkConfig;
    hub.emit('VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_SUCCESS', { data: { rtn: 0, config } });
    await openProperties('Network');
    await page.getByRole('textbox', { name: 'Hostname' }).fill('bench-4');
    await button('Save Without Resetting').click();
    const networkConfig = { IPAddress: '0.0.0.0', NetMask: '0.0.0.0', HostName: 'bench-4' };
    expect(hub.sent('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET')).toMatchObject([[VexaA_20, { networkConfig }, NO_RESET]]);
  });
});

it('follows a firmware update to the reset', async () => {
  connect();
  const image = { appFw2Version: '5.2.0', appFw2VersionPath: '/opt/image.bin' };
  applicationStore.getState().setVersionInfo((info) => ({ ...info, ...image, vexaaVersion: '2', fwVersion: '5.1.0' }));
  let isOpen = true;
  await cleanup();
  await render(<FirmwareUpdateDialog open onClose={() => (isOpen = false)} />);
  await button('Update').click();
  expect(hub.sent('UPDATE_FIRMWARE_DOWNLOAD')).toEqual([['/opt/image.bin']]);
  hub.emit('UPDATE_FIRMWARE_DOWNLOADING', { total: 1000, transferred: 448, percent: 45, remaining: 552 });
  await expect.element(page.getByText('45%')).toBeVisible();
  await button('Cancel').click();
  expect(hub.sent('UPDATE_FIRMWARE_DOWNLOAD_CANCEL')).toHaveLength(1);
  hub.emit('UPDATE_FIRMWARE_ERROR', 'Unable to write Flash image data.');
  await expect.element(page.getByText('Unable to write Flash image data.')).toBeVisible();
  await button('Reset and Close').click();
  expect(hub.sent('VEXA_ANALYZER_DEVICE_RESET')).toHaveLength(1);
  expect(isOpen).toBe(false);
  hub.emit('VEXA_ANALYZER_DEVICE_NOT_RESET', 1);
  await expect.element(button('Reset and Close')).toBeVisible();
  hub.emit('VEXA_ANALYZER_DEVICE_RESETTING', 0);
  await expect.element(button('Update')).toBeVisible();
});
