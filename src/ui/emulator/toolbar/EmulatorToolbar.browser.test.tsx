import { files, host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AnalyzerType, DiscStatusValues, EmulatorType, FunctionId, PersonalityModule } from '~/shared/enums';
import { PartNumber } from '~/shared/transceivers';
import { startEmulatorConnection } from '~/ui/managers/emulator-connection';
import { takeNotices } from '~/ui/notices/notices.fake';
import { defaultDeviceState } from '~/ui/state/device/device-status';
import { deviceStore } from '~/ui/state/device/store';
import { getEmulatorSettings, updateEmulatorSettings } from '~/ui/state/emulator/settings';
import { endStatus } from '~/ui/state/emulator/status-record';
import {
  changeEmulatorStatus,
  emulatorStore,
  getEmulatorStatus,
  updateEmulatorStatus,
} from '~/ui/state/emulator/store';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { EmulatorToolbar } from './EmulatorToolbar';

const { Emulator1, Emulator2 } = FunctionId;
const { PM1 } = PersonalityModule;
afterAll(startEmulatorConnection());

const schema = '{ "$id": "com.quellon.vexa.analyzer.networkDefinition", "schema": "0.4" }';

beforeEach(() => {
  resetStore(deviceStore, emulatorStore, projectStore);
  hub.forget();
  host.forget();
  files.clear();
  takeNotices();
  host.onFileCheck((path, extensions) => {
    const isFile = extensions.some((extension) => path.endsWith(extension));
    return { directoryExists: true, isFile, fileExists: isFile && files.has(path) };
  });
  const pmType1 = {
    Transceiver: PartNumber.QN201,
    MonitorCapable: true,
    EmulatorMainCapable: true,
    EmulatorSubCapable: true,
  };
  deviceStore.setState({
    deviceState: { ...defaultDeviceState, isConnected: true, analyzerType: AnalyzerType.VexaA_20, pmType1 },
  });
  updateEmulatorSettings(Emulator1, { projectBasePath: '/projects' });
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const start = button('Start emulator');

async function expectReason(text: string) {
  await page.getByText('Error(s) detected').hover();
  await expect.element(page.getByText(text)).toBeVisible();
}

async function choosePlace(place: string) {
  await page.getByRole('combobox', { name: 'Select the emulated node position in the network' }).click();
  await page.getByRole('option', { name: place }).click();
}

describe('a main node', () => {
  beforeEach(async () => {
    await render(<EmulatorToolbar id={Emulator1} />);
    await choosePlace('Main');
  });
  const networkFile = page.getByPlaceholder('Network config file...');

  it('starts with a network file that the analyzer can use, and stops', async () => {
    await expectReason('Network config file not provided');
    files.set('/projects/old.json', '{}');
    await networkFile.fill('old.json');
    await expectReason('Unsupported network configuration json file detected.');
    files.set('/projects/car.dat', '{}');
    await networkFile.fill('car.dat');
    await expectReason('For 2.0 devices: only JSON format is accepted.');

    files.set('/projects/car.json', schema);
    hub.forget();
    await networkFile.fill('car.json');
    await expect
      .poll(() => hub.sent('VEXA_ANALYZER_EMULATOR_IS_JSON_VALID'))
      .toEqual([['/projects/car.json', Emulator1, PM1, -1]]);
    hub.emit('VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_FALSE', Emulator1, 'Node 3 is missing');
    await expectReason('Node 3 is missing');

    // Mended, and chosen once more
    host.on('COMMON_FILE_DIALOG', (identifier) =>
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/projects/car.json', functionId: 0, direction: 0 }),
    );
    await button('Select a network configuration file.').click();
    await expect.poll(() => hub.sent('VEXA_ANALYZER_EMULATOR_IS_JSON_VALID')).toHaveLength(2);
    hub.emit('VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_TRUE', Emulator1);

    await start.click();
    const emulator = getEmulatorSettings(Emulator1);
    expect(emulator).toMatchObject({ emulatorType: EmulatorType.MAIN, datFileLocation: '/projects/car.json' });
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_CONNECT')).toEqual([
      [AnalyzerType.VexaA_20, Emulator1, emulator, true, false],
    ]);
    await expect.element(start).toBeDisabled();
    hub.emit('VEXA_ANALYZER_EMULATOR_CONNECTED', { run: 'a', rc: 0, id: Emulator1, emulator, logEnabled: true });
    await expect.element(networkFile).toBeDisabled();
    await button('Stop emulator').click();
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_DISCONNECT')).toEqual([[Emulator1, emulator, false]]);
    hub.emit('VEXA_ANALYZER_EMULATOR_DISCONNECTED', { rc: 0, id: Emulator1 });
    await expect.element(start).toBeEnabled();
  });

  it('looks for its network file again when it could not start, and when the user comes back', async () => {
    files.set('/projects/car.json', schema);
    await networkFile.fill('car.json');
    await expect.element(start).toBeEnabled();
    files.clear();
    await start.click();
    hub.emit('VEXA_ANALYZER_EMULATOR_NOT_CONNECTED', { rc: 1, id: Emulator1, isRest: false });
    await expectReason('The specified file could not be located.');
    files.set('/projects/car.json', schema);
    window.dispatchEvent(new Event('focus'));
    await expect.element(start).toBeEnabled();
  });

  it('tells what it has read from its network file', async () => {
    const settings = button('Network File Settings');
    await expect.element(settings).toBeDisabled();
    const emulator = getEmulatorSettings(Emulator1);
    hub.emit('VEXA_ANALYZER_EMULATOR_CONNECTED', { run: 'a', rc: 0, id: Emulator1, emulator, logEnabled: true });
    const { datInfo } = getEmulatorStatus(Emulator1);
    const node = { vendor: 94, device: 'QN201', siRev: 16, powerSrc: 'Local', powerCfg: 'Standard' };
    const known = {
      ...datInfo,
      hostInfo: { interface: 'I2C', sampleRate: 44100, speed: 400_000 },
      mainInfo: { ...node, nodeName: 'Elevenchars' },
      subInfo: [
        { ...node, nodeName: 'Twelve chars' },
        { ...node, nodeName: '' },
      ],
    };
    changeEmulatorStatus(Emulator1, { datInfo: known, hasDatInfo: true });
    await settings.click();

    for (const text of ['44.1KHz', '400KHz', 'Unknown']) await expect.element(page.getByText(text)).toBeVisible();
    await expect.element(page.getByText('0x5e').first()).toBeVisible();
    await expect.element(page.getByText('CrossTalkFix:')).not.toBeInTheDocument();
    await page.getByText('Elevenchars').hover();
    expect(document.querySelector('body > cvn-tooltip')).toBeNull();
    await page.getByText('Twelve chars').hover();
    await expect.poll(() => document.querySelector('body > cvn-tooltip')?.textContent).toBe('Twelve chars');

    hub.emit('VEXA_ANALYZER_EMULATOR_DISCONNECTED', { rc: 0, id: Emulator1 });
    await expect.element(page.getByText('Could not obtain the .dat file information')).toBeVisible();
    await button('Close').last().click();
    await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  });
});

it('takes the path of a register file as it is typed, and lets the next click start the sub node', async () => {
  await render(<EmulatorToolbar id={Emulator1} />);
  await choosePlace('Sub 0');
  host.on('DIRECTORY_FILE_CHECK', () => {}); // it takes a while
  await page.getByPlaceholder('Optional register writes file...').fill('writes.xml');
  expect(getEmulatorSettings(Emulator1)).toMatchObject({ regsFileLocation: 'writes.xml' }); // a save may come now
  await start.click();
  expect(hub.sent('VEXA_ANALYZER_EMULATOR_CONNECT')).toHaveLength(1);
});

it('tells of a failed discovery once in each run, and of each emulator', async () => {
  const setDiscovery = (id: FunctionId, state: DiscStatusValues) =>
    updateEmulatorStatus(id, ({ network }) => {
      network.discoveryStatus = state;
    });
  const { QEL_ANALYZER_DISCOVERY_FAILED: FAILED, QEL_ANALYZER_DISCOVERY_SUCCESS: SUCCESS } = DiscStatusValues;
  setDiscovery(Emulator2, FAILED); // while another page was shown
  const { rerender } = await render(<EmulatorToolbar id={Emulator1} />);
  expect(takeNotices()).toEqual([]);
  for (const state of [FAILED, SUCCESS, FAILED]) setDiscovery(Emulator1, state);
  const notice = { kind: 'error', message: 'Discovery error - Failed!' };
  await expect.poll(takeNotices).toEqual([notice]);
  await rerender(<EmulatorToolbar id={Emulator2} />);
  expect(takeNotices()).toEqual([notice]);

  updateEmulatorStatus(Emulator2, endStatus);
  setDiscovery(Emulator2, FAILED);
  await expect.poll(takeNotices).toEqual([notice]);
});
