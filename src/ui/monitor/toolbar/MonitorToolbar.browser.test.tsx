import { files, host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AnalyzerType, FunctionId, MonitorOperationModes, NetworkType, PersonalityModule } from '~/shared/enums';
import type { MonitorSettings } from '~/shared/project';
import { startMonitorConnection } from '~/ui/managers/monitor-connection';
import { StandaloneTime } from '~/ui/monitor/standalone/StandaloneTime';
import { firstGeneration, secondGeneration } from '~/ui/monitor/toolbar-state.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { deviceStore } from '~/ui/state/device/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { defaultProjectStateVexaA1 } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { MonitorToolbar } from './MonitorToolbar';

const { BusMonitor, Emulator1 } = FunctionId;
const { PM1, PM2 } = PersonalityModule;
const { QEL_ANALYZER_POST_DISCOVERY, QEL_ANALYZER_STANDALONE } = MonitorOperationModes;
afterAll(startMonitorConnection());

beforeEach(() => {
  resetStore(deviceStore, monitorStore, projectStore);
  hub.forget();
  host.forget();
  files.clear();
});

async function show(
  { device, project }: Pick<typeof secondGeneration, 'device' | 'project'>,
  monitor: Partial<MonitorSettings> = {},
) {
  deviceStore.setState({ deviceState: device });
  const monitorDevice = { ...project.monitorDevice, projectBasePath: '/projects', ...monitor };
  projectStore.setState({ projectState: { ...project, monitorDevice } });
  await render(
    <>
      <MonitorToolbar id={BusMonitor} />
      <StandaloneTime />
    </>,
  );
}

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
const start = button('Start monitor');
const networkFile = page.getByPlaceholder('Network config json file...');
const getMonitor = () => projectStore.getState().projectState.monitorDevice;
const connection = () => monitorStore.getState().monitorConnectedStatus;

async function choose(list: string, option: string) {
  await page.getByRole('combobox', { name: list, exact: true }).click();
  await page.getByRole('option', { name: option }).click();
}

async function expectReason(text: string) {
  await page.getByText('Error(s) detected').hover();
  await expect.element(page.getByText(text)).toBeVisible();
}

const names = (numNodes: number) => ({
  rtn: 0,
  names: {
    numNodes,
    mainName: 'Head Unit',
    subNames: Array.from({ length: numNodes }, (_, node) => `Amplifier ${node}`),
  },
});

describe('a live capture', () => {
  it('starts once there is a network file, and stops', async () => {
    await show(secondGeneration, { networkCfgFileLocation: '' });
    await expect.element(start).toBeDisabled();
    await expectReason('Required network configuration JSON file is missing');

    files.set('/networks/car.json', '{}');
    host.on('COMMON_FILE_DIALOG', (identifier) => {
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/networks/car.json', functionId: 0, direction: 0 });
    });
    await button('Select a network configuration file.').click();
    await expect.poll(() => hub.sent('VEXA_ANALYZER_NODE_NAMES_GET')).toEqual([['/networks/car.json', BusMonitor]]);
    expect(hub.sent('VEXA_ANALYZER_MONITOR_IS_JSON_VALID')).toEqual([['/networks/car.json', BusMonitor, PM2]]);
    hub.emit('VEXA_ANALYZER_NODE_NAMES_RETRIEVED', names(4), BusMonitor);
    await choose('Select node position...', 'Before Sub 3');

    await start.click();
    const monitor = { ...getMonitor(), networkCfgFileLocation: '/networks/car.json', nextNodeId: 3, pm: PM2 };
    expect(hub.sent('VEXA_ANALYZER_MONITOR_FULL_START')).toEqual([[BusMonitor, monitor, NetworkType.Vexa_20, false]]);
    await expect.element(start).toBeDisabled();
    await expect.element(page.getByText('Error(s) detected')).not.toBeInTheDocument();

    hub.emit('VEXA_ANALYZER_MONITOR_FULL_STARTED', { run: 'a', rc: 0, id: BusMonitor, monitor, isRest: false });
    await expect.element(networkFile).toBeDisabled();
    await button('Stop monitor').click();
    expect(hub.sent('VEXA_ANALYZER_MONITOR_FULL_STOP')).toEqual([[BusMonitor, PM2, false]]);
    hub.emit('VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PM2 });
    await expect.element(start).toBeEnabled();
  });

  it('judges its network file again when the user comes back to the window', async () => {
    await show(secondGeneration, { networkCfgFileLocation: 'car.json' });
    await expect.element(start).toBeDisabled();
    files.set('/projects/car.json', '{}');
    window.dispatchEvent(new Event('focus'));
    expect(hub.sent('VEXA_ANALYZER_MONITOR_IS_JSON_VALID')).toEqual([['/projects/car.json', BusMonitor, PM2]]);
    hub.emit('VEXA_ANALYZER_NODE_NAMES_RETRIEVED', names(4), BusMonitor);
    await expect.element(start).toBeEnabled();
  });

  it('waits for a network file that the analyzer can use', async () => {
    files.set('/projects/car.json', '{}');
    await show(secondGeneration, { networkCfgFileLocation: 'car.json', nextNodeId: 12 });
    expect(hub.sent('VEXA_ANALYZER_NODE_NAMES_GET')).toEqual([['/projects/car.json', BusMonitor]]);
    await expect.element(start).toBeEnabled();

    hub.emit('VEXA_ANALYZER_NODE_NAMES_NOT_RETRIEVED', Emulator1); // another file
    await expect.element(start).toBeEnabled();
    hub.emit('VEXA_ANALYZER_NODE_NAMES_RETRIEVED', names(17), BusMonitor);
    await expectReason('Expected JSON format id com.quellon.vexa.analyzer.networkDefinition');
    expect(connection().numSubNodes).toBe(16);
    hub.emit('VEXA_ANALYZER_NODE_NAMES_RETRIEVED', names(8), BusMonitor);
    hub.emit('VEXA_ANALYZER_MONITOR_IS_JSON_VALID_FALSE', BusMonitor, PM2, 'Too many slots');
    await expectReason('Too many slots');
    await expect
      .element(page.getByRole('combobox', { name: 'Select node position...', exact: true }))
      .toHaveTextContent('Before Sub 0');
    expect(getMonitor().nextNodeId).toBe(12);

    await networkFile.fill('lorry.json');
    await expectReason('Invalid network configuration JSON file path');
    files.set('/projects/bus.json', '{}');
    await networkFile.fill('bus.json');
    await expect.element(start).toBeEnabled();
    expect(hub.sent('VEXA_ANALYZER_NODE_NAMES_GET').at(-1)).toEqual(['/projects/bus.json', BusMonitor]);
    expect(getMonitor().networkCfgFileLocation).toBe('bus.json');
  });

  it('sits where the list says', async () => {
    files.set('/projects/car.json', '{}');
    await show(secondGeneration, { networkCfgFileLocation: 'car.json', nextNodeId: 12 });
    hub.emit('VEXA_ANALYZER_NODE_NAMES_RETRIEVED', names(2), BusMonitor);
    const position = page.getByRole('combobox', { name: 'Select node position...', exact: true });
    await expect.element(position).toHaveTextContent('Before Sub 0');
    await start.click();
    expect(hub.sent('VEXA_ANALYZER_MONITOR_FULL_START')).toMatchObject([
      [BusMonitor, { nextNodeId: 0 }, NetworkType.Vexa_20, false],
    ]);

    // A script was faster, on an analyzer that the project is not for: its settings stay out of there.
    deviceStore.setState({ deviceState: { ...secondGeneration.device, analyzerType: AnalyzerType.VexaA_20_MINI } });
    const monitor = { ...getMonitor(), nextNodeId: 3 };
    hub.emit('VEXA_ANALYZER_MONITOR_FULL_STARTED', { run: 'a', rc: 0, id: BusMonitor, monitor, isRest: true });
    await expect.element(position).toHaveTextContent('Before Sub 3');
  });

  it('keeps the network file when the dialog is cancelled', async () => {
    files.set('/projects/car.json', '{}');
    await show(secondGeneration, { networkCfgFileLocation: 'car.json' });
    host.on('COMMON_FILE_DIALOG', (identifier) => {
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '', functionId: 0, direction: 0 });
    });
    await button('Select a network configuration file.').click();
    await expect.poll(() => host.sent('COMMON_FILE_DIALOG')).toHaveLength(1);
    expect(getMonitor().networkCfgFileLocation).toBe('car.json');
  });

  const ofScript = () => ({ ...getMonitor(), networkCfgFileLocation: 'car.json' });
  const startByScript = () =>
    hub.emit('VEXA_ANALYZER_MONITOR_FULL_STARTED', {
      run: 'a',
      rc: 0,
      id: BusMonitor,
      monitor: ofScript(),
      isRest: true,
    });
  it.each([
    {
      event: 'started and stopped it',
      chosen: '',
      act() {
        startByScript();
        hub.emit('VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PM2 });
      },
    },
    { event: 'started it', chosen: '/networks/lorry.json', act: startByScript },
    {
      event: 'opened another project',
      chosen: '/networks/lorry.json',
      act: () =>
        projectStore.setState(({ projectState }) => ({
          projectPath: '/projects/other.vexaproj',
          projectState: { ...projectState, monitorDevice: ofScript() },
        })),
    },
  ])('keeps the network file of a script that has $event before the dialog answers $chosen', async (meanwhile) => {
    await show(secondGeneration, { networkCfgFileLocation: '' });
    host.on('COMMON_FILE_DIALOG', (identifier) => {
      meanwhile.act();
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: meanwhile.chosen, functionId: 0, direction: 0 });
    });
    await button('Select a network configuration file.').click();
    await expect.poll(() => host.sent('COMMON_FILE_DIALOG')).toHaveLength(1);
    await new Promise((resolve) => setTimeout(resolve)); // by then the answer is taken
    expect(getMonitor().networkCfgFileLocation).toBe('car.json');
  });

  it('judges a mended file again when it is chosen again', async () => {
    files.set('/projects/car.json', '{}');
    await show(secondGeneration, { networkCfgFileLocation: 'car.json' });
    hub.emit('VEXA_ANALYZER_MONITOR_IS_JSON_VALID_FALSE', BusMonitor, PM2, 'Too many slots');
    await expect.element(start).toBeDisabled();
    host.on('COMMON_FILE_DIALOG', (identifier) => {
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/projects/car.json', functionId: 0, direction: 0 });
    });
    await button('Select a network configuration file.').click();
    await expect.element(start).toBeEnabled();
    expect(hub.sent('VEXA_ANALYZER_MONITOR_IS_JSON_VALID')).toHaveLength(2);
    expect(getMonitor().networkCfgFileLocation).toBe('/projects/car.json');
  });

  it('judges the file of an opened project again once an analyzer is there', async () => {
    files.set('/projects/car.json', '{}');
    const { device } = secondGeneration;
    await show(
      { ...secondGeneration, device: { ...device, isConnected: false } },
      { networkCfgFileLocation: 'car.json' },
    );
    hub.emit('VEXA_ANALYZER_NODE_NAMES_NOT_RETRIEVED', BusMonitor);
    await expect.element(start).toBeDisabled();
    hub.forget();
    deviceStore.setState({ deviceState: device });
    await expect.element(start).toBeEnabled();
    expect(hub.sent('VEXA_ANALYZER_NODE_NAMES_GET')).toEqual([['/projects/car.json', BusMonitor]]);
    expect(hub.sent('VEXA_ANALYZER_MONITOR_IS_JSON_VALID')).toEqual([['/projects/car.json', BusMonitor, PM2]]);
  });

  it('needs an analyzer', async () => {
    await show({ ...secondGeneration, device: { ...secondGeneration.device, isConnected: false } });
    await expectReason('Device is not connected');
    for (const control of [
      networkFile,
      page.getByRole('combobox', { name: 'Select node position...', exact: true }),
      button(/^Delete SD card/),
    ]) {
      await expect.element(control).toBeDisabled();
    }
  });

  it('attaches to a running network where the analyzer can', async () => {
    await show({ ...firstGeneration, project: defaultProjectStateVexaA1 });
    await choose('Mode', 'Post-Discovery');
    await start.click();
    expect(hub.sent('VEXA_ANALYZER_MONITOR_FULL_START')).toMatchObject([
      [BusMonitor, { mode: QEL_ANALYZER_POST_DISCOVERY, pm: PM1 }, NetworkType.Vexa_10, false],
    ]);
  });
});

it.each([QEL_ANALYZER_STANDALONE, QEL_ANALYZER_POST_DISCOVERY])(
  'lets the user leave mode %d, which a script has used on another analyzer',
  async (mode) => {
    files.set('/projects/car.json', '{}');
    await show(secondGeneration, { networkCfgFileLocation: 'car.json', mode });
    await expectReason('Selected mode is not supported');
    await choose('Mode', 'Normal');
    await expect.element(start).toBeEnabled();
    await expect.element(page.getByRole('combobox', { name: 'Mode' })).not.toBeInTheDocument();
  },
);

describe('the SD card', () => {
  const untroubled = { fullCard: false, maxSessionsReached: false, incompatibleCard: false };
  const card = { schema: 1, numSessions: 3, sessionsDuration: ['4000', '90061001', '1500'] };
  const error = { ...untroubled, undetectedCard: false, incorrectCardFormat: false };
  const triggers = [100, 500, 900].map((time) => ({ Start: String(time), End: String(time + 50) }));
  const noErrors = { powerOff: false, maxTriggersReached: false, maxDiscoveries: false };
  const time = page.getByLabelText('Standalone Time(ms):');
  const standalone = page.getByRole('switch', { name: 'Enable' });

  async function enable() {
    await show({ ...firstGeneration, project: defaultProjectStateVexaA1 });
    await choose('Mode', 'Standalone');
    await standalone.click();
    hub.emit('VEXA_ANALYZER_BMSA_ENABLED', 0, { ...card, error });
  }

  async function connect(session: number) {
    await choose('Select Standalone session', `Session ${session}`);
    hub.emit('VEXA_ANALYZER_BMSA_SESSION_CONNECTED', 0, session, { error: noErrors, triggers });
  }

  it('plays a session back, from the time that the user wants', async () => {
    await show({ ...firstGeneration, project: defaultProjectStateVexaA1 });
    await choose('Mode', 'Standalone');
    await expectReason('Monitor is disabled. Toggle enable to start monitoring');
    await standalone.click();
    expect(hub.sent('VEXA_ANALYZER_BMSA_ENABLE')).toEqual([[PM1, false]]);
    hub.emit('VEXA_ANALYZER_BMSA_ENABLED', 0, { ...card, error });
    await expect.element(standalone).toBeChecked();

    await page.getByRole('combobox', { name: 'Select Standalone session', exact: true }).click();
    const options = page.getByRole('option', { name: /session/i });
    expect(options.elements().map((option) => option.textContent)).toEqual([
      ...['No session', 'Session 0', 'Session 1', 'Session 2'],
    ]);
    await options.nth(1).click();
    hub.emit('VEXA_ANALYZER_BMSA_SESSION_CONNECTED', 0, 0, { error: noErrors, triggers });

    const next = button(/next trigger/);
    for (const place of [100, 500, 900, 900]) {
      await next.click();
      await expect.element(time).toHaveValue(String(place));
    }
    await button(/previous trigger/).click();
    await expect.element(time).toHaveValue('500');

    await time.fill('1000');
    await userEvent.keyboard('{Home}{Delete}2');
    await expect.element(time).toHaveValue('2000');
    await start.click();
    expect(hub.sent('VEXA_ANALYZER_BMSA_CONTROL_START')).toEqual([[PM1, 2000, NetworkType.Vexa_10, false]]);
    hub.emit('VEXA_ANALYZER_BMSA_CONTROL_STARTED', 0);
    hub.emit('VEXA_ANALYZER_BMSA_TIME_FOUND', 620);
    await expect.element(time).toHaveTextContent('620/4000');
    hub.emit('VEXA_ANALYZER_BMSA_TIME_FOUND', 0);
    hub.emit('VEXA_ANALYZER_BMSA_CONTROL_STOPPED', 0);
    hub.emit('VEXA_ANALYZER_BMSA_TIME_FOUND', 0);
    expect(takeNotices()).toEqual([{ kind: 'info', message: 'Reached end of standalone session' }]);
    await expect.element(time).toHaveValue('0');

    await connect(2);
    await choose('Select Standalone session', 'No session');
    expect(hub.sent('VEXA_ANALYZER_BMSA_SESSION_CONNECT')).toEqual([
      [PM1, 0, -1],
      [PM1, 2, 0],
    ]);
    expect(hub.sent('VEXA_ANALYZER_BMSA_SESSION_DISCONNECT')).toEqual([[PM1]]);
  });

  it('plays from no time outside the session', async () => {
    await enable();
    await connect(0);
    for (const text of ['4001', '-5', '1s', '']) {
      await time.fill(text);
      await expect.element(time).toBeInvalid();
      await expect.element(time).toHaveValue(text);
      await expect.element(start).toBeDisabled();
    }
    await expectReason('Invalid standalone time');
    await time.fill('4000');
    await expect.element(start).toBeEnabled();

    await time.fill('later');
    await connect(1);
    await expect.element(time).toHaveValue('0');
  });

  it('tells what is on it', async () => {
    await enable();
    await connect(1);
    await button(/^Information about the SD card/).click();
    await expect.element(page.getByText('1:01:01:01.001')).toBeVisible();
    await page.getByRole('tab', { name: 'Standalone Session Info' }).click();
    await expect.element(page.getByText('950')).toBeVisible();
    await button('OK').click();
    await button(/^Information about the SD card/).click();
    await expect.element(page.getByText('950')).toBeVisible();

    // A script opens another project.
    projectStore.getState().setProjectState(defaultProjectStateVexaA1);
    await expect.element(page.getByText('Standalone Information Unavailable').first()).toBeVisible();
    await button('Close').last().click();
  });

  it('is erased only after a question, and not while it is in use', async () => {
    await enable();
    const erase = button(/^Delete SD card/);
    await expect.element(erase).toBeDisabled();
    await standalone.click();
    expect(hub.sent('VEXA_ANALYZER_BMSA_DISABLE')).toEqual([[PM1]]);
    hub.emit('VEXA_ANALYZER_BMSA_DISABLED', 0);

    await erase.click();
    await button('No').click();
    expect(hub.sent('VEXA_ANALYZER_BMSA_SD_CARD_CLEAR')).toEqual([]);
    await erase.click();
    await button('Yes').click();
    expect(hub.sent('VEXA_ANALYZER_BMSA_SD_CARD_CLEAR')).toEqual([[PM1, false]]);
  });
});
