import { files, host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { flushSync } from 'react-dom';
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { cleanup, render } from 'vitest-browser-react';
import { DiscStatusValues, EmulatorType, FunctionId, PeriFileType } from '~/shared/enums';
import { PartNumber } from '~/shared/transceivers';
import { startEmulatorRegisters } from '~/ui/managers/emulator-registers';
import { takeNotices } from '~/ui/notices/notices.fake';
import { deviceStore } from '~/ui/state/device/store';
import { createDelay, getRegisters } from '~/ui/state/emulator/register-status';
import { applyEmulatorSettings, updateEmulatorSettings } from '~/ui/state/emulator/settings';
import {
  changeEmulatorConnectedStatus,
  changeEmulatorRegister,
  emulatorStore,
  getEmulatorRegister,
  updateEmulatorStatus,
} from '~/ui/state/emulator/store';
import { eventStore } from '~/ui/state/events';
import { addProjectPaths } from '~/ui/state/project/loading';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { EmulatorDeviceRegisterViewPanel } from './EmulatorDeviceRegisterViewPanel';

const { Emulator1, Emulator2 } = FunctionId;
const { QEL_ANALYZER_DISCOVERY_SUCCESS } = DiscStatusValues;

afterAll(startEmulatorRegisters());

let missingFolder: string;

beforeEach(async () => {
  missingFolder = 'none';
  await page.viewport(1200, 500);
  document.documentElement.className = 'light';
  resetStore(deviceStore, emulatorStore, projectStore);
  hub.forget();
  host.forget();
  host.onFileCheck((path) => {
    const isFile = path.includes('.') && !path.startsWith(missingFolder);
    return { isFile, directoryExists: isFile, fileExists: true };
  });
  takeNotices();
  deviceStore.setState(({ deviceState }) => ({ deviceState: { ...deviceState, isConnected: true } }));
  play(EmulatorType.MAIN);
  await show();
});

async function show({ maximized = false } = {}) {
  await cleanup();
  await render(
    <div style={{ height: 480 }}>
      <EmulatorDeviceRegisterViewPanel id={Emulator1} maximized={maximized} toggleMaximize={() => {}} />
    </div>,
  );
}

/** The emulator has discovered a network with two sub nodes. */
function play(emulatorType: EmulatorType) {
  const nodeNum = emulatorType === EmulatorType.MAIN ? -1 : 0;
  updateEmulatorSettings(Emulator1, { vexaTransceiver: PartNumber.QN132, emulatorType });
  applyEmulatorSettings(Emulator1);
  changeEmulatorConnectedStatus(Emulator1, { isConnected: true });
  updateEmulatorStatus(Emulator1, (status) => {
    Object.assign(status, { nodeNum, active: true });
    Object.assign(status.network, { numDiscSubNodes: 2, discoveryStatus: QEL_ANALYZER_DISCOVERY_SUCCESS });
  });
  changeEmulatorRegister(Emulator1, { nodeNum });
}

const button = (name: string) => page.getByRole('button', { name, exact: true });
const row = (name: string) => page.getByRole('row', { name });
const value = (name: string) =>
  page.elementLocator(document.getElementById(`emulator-device-config-register-cell-${name}-value-1`)!);
const notices = () => takeNotices().map(({ message }) => message);

interface Result {
  name: string;
  value: number;
  status?: number;
}

function answer(kind: 'GET' | 'SET', results: Result[], { id = Emulator1, nodeNum = -1 } = {}) {
  const all = getRegisters(getEmulatorRegister(Emulator1).model);
  const regInfo = results.map(({ name, ...result }) => {
    const { address: regAddr, width } = all.find((register) => register.name === name)!;
    return { regAddr, width, status: 0, ...result };
  });
  const rc = { rtn: 0, regInfo: { numRegs: regInfo.length, regInfo } };
  flushSync(() =>
    hub.emit(`VEXA_ANALYZER_DEVICE_${kind}_REGISTERS_DONE`, { rc, id, nodeNum, now: '2026-01-31T09:05:07.008Z' }),
  );
}

describe('the registers of the emulated node', () => {
  it('are read and written when they are ticked', async () => {
    for (const name of ['BECCTL', 'BECNT', 'BMMCFG']) await page.getByLabelText(`Select ${name}`).click();
    await button('Read selected').click();
    const addresses = [0x5b, 0x1e, 0x1f].map((regAddr) => ({ regAddr, width: 8 }));
    expect(hub.sent('VEXA_ANALYZER_DEVICE_GET_REGISTERS')).toMatchObject([
      [Emulator1, { powerMode: 0 }, -1, addresses],
    ]);

    answer('GET', [
      { name: 'BECCTL', value: 0 },
      { name: 'BECNT', value: 7 },
      { name: 'BMMCFG', value: 3, status: 1 },
    ]);
    await expect.element(value('BECCTL')).toHaveClass('reg-unmodified');
    await expect.element(value('BECNT')).toHaveTextContent('0x07');
    await expect.element(value('BMMCFG')).toHaveTextContent('ERROR');
    expect(notices()).toEqual(['An error has occurred while retrieving one or more registers.']);

    await button('Write selected').click();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_SET_REGISTERS')[0]![3]).toMatchObject([{ value: 0 }, { value: 7 }]);
    expect(notices()).toEqual(['1 selected register has no value to write.']);
    answer('SET', [
      { name: 'BECCTL', value: 0 },
      { name: 'BECNT', value: 7 },
    ]);
    await expect.element(value('BECNT')).toHaveClass('reg-access-success');

    answer('GET', [{ name: 'BECNT', value: 9, status: undefined }]);
    await expect.element(value('BECNT')).toHaveClass('reg-unmodified');
    await expect.element(value('BECNT')).toHaveTextContent('0x07');
    expect(notices()).toEqual(['An error has occurred while retrieving one or more registers.']);
  });

  it('take no answers for other nodes and emulators', async () => {
    answer('GET', [{ name: 'BECNT', value: 7 }], { nodeNum: 1 });
    answer('GET', [{ name: 'BECNT', value: 7 }], { id: Emulator2 });
    await expect.element(value('BECNT')).toHaveTextContent('--');
  });

  it('keep what the user types, whatever answers come, until it is written', async () => {
    await value('BECCTL').click();
    await userEvent.keyboard('1');
    answer('GET', [{ name: 'BECCTL', value: 0x55 }]);
    await userEvent.keyboard('f{Enter}');
    await expect.element(value('BECCTL')).toHaveTextContent('0x1F');
    answer('GET', [{ name: 'BECCTL', value: 0x55 }]);
    answer('SET', [{ name: 'BECCTL', value: 0x55 }]);
    answer('SET', [{ name: 'BECCTL', value: 0x1f, status: 1 }]);
    expect(notices()).toEqual(['Error setting register BECCTL.']);
    answer('GET', [{ name: 'BECCTL', value: 0x55 }]);
    await expect.element(value('BECCTL')).toHaveClass('reg-access-error');
    await expect.element(value('BECCTL')).toHaveTextContent('0x1F');
    answer('SET', [{ name: 'BECCTL', value: 0x1f }]);
    await expect.element(value('BECCTL')).toHaveClass('reg-access-success');
  });

  it('give up what was typed when the user reads over it', async () => {
    await value('BECCTL').click();
    await userEvent.keyboard('1f{Enter}');
    await expect.element(page.getByLabelText('Select BECCTL')).toBeChecked();
    await button('Read selected').click();
    answer('GET', [{ name: 'BECCTL', value: 0x55 }]);
    await expect.element(value('BECCTL')).toHaveTextContent('0x55');
  });

  it('take what was typed however the field is left, but for Escape and what does not fit', async () => {
    answer('GET', [
      { name: 'BECCTL', value: 0x5a },
      { name: 'BECNT', value: 7 },
    ]);
    const type = async (name: string, keys: string) => {
      await value(name).click();
      await userEvent.keyboard(keys);
    };
    await type('BECNT', '1ff{Tab}');
    await type('BECNT', '8{Escape}');
    await value('BECNT').click();
    answer('GET', [{ name: 'BECNT', value: 9 }]);
    await userEvent.keyboard('{Tab}');
    await type('BMMCFG', '1');
    await type('BECCTL', '66');
    await button('Write selected').click();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_SET_REGISTERS')).toMatchObject([
      [Emulator1, {}, -1, [{ value: 1 }, { value: 0x66 }]],
    ]);
    await expect.element(value('BECCTL')).toHaveClass('reg-pending');
    await expect.element(value('BECNT')).toHaveTextContent('0x09');

    await type('BECNT', '8');
    await page.getByLabelText('Select BECNT').click();
    await expect.element(value('BECNT')).toHaveTextContent('0x08');
    await expect.element(page.getByLabelText('Select BECNT')).toBeChecked();
    expect(notices()).toEqual([]);
  });

  it('are unticked by keyboard too after a press on the box that led to no click', async () => {
    const box = page.getByLabelText('Select BECCTL');
    await box.click({ button: 'right' });
    await value('BECCTL').click();
    await userEvent.keyboard('1f{Enter}');
    await expect.element(box).toBeChecked();
    box.element().focus();
    await userEvent.keyboard(' ');
    await expect.element(box).not.toBeChecked();
  });

  it('stay ticked when the press on the box for all of them ends the typing in the last one', async () => {
    for (const name of ['BECCTL', 'BECNT']) await page.getByRole('button', { name: `Favorite ${name}` }).click();
    await page.getByRole('combobox', { name: 'Groups' }).click();
    await page.getByRole('option', { name: 'Favorites' }).click();
    await page.getByLabelText('Select BECNT').click();
    await value('BECCTL').click();
    await userEvent.keyboard('8');
    await page.getByLabelText('Select all registers').click();
    for (const name of ['BECCTL', 'BECNT']) await expect.element(page.getByLabelText(`Select ${name}`)).toBeChecked();
  });

  it('take only values that fit, and leave the field open for another', async () => {
    await value('BECCTL').click();
    const texts = ['{Enter}', '0x{Enter}', '{Backspace}{Backspace}1ff{Enter}'];
    for (const text of texts) await userEvent.keyboard(text);
    const problem = 'Invalid register value.';
    expect(notices()).toEqual([
      `${problem} Value cannot be empty.`,
      `${problem} Please enter a valid hex value.`,
      `${problem} BECCTL is 8 bits wide, please enter a value up to 0xFF.`,
    ]);
    await expect.element(page.getByLabelText('Value of BECCTL')).toHaveFocus();
    await userEvent.keyboard('{Escape}');
    await expect.element(value('BECCTL')).toHaveTextContent('--');
  });

  it('stand together without a value when they are sorted by it', async () => {
    answer('GET', [
      { name: 'BECCTL', value: 0 },
      { name: 'BECNT', value: 7 },
      { name: 'BMMCFG', value: 3, status: 1 },
    ]);
    const header = page.getByRole('columnheader', { name: 'Value' });
    await header.click();
    await header.click();
    const readValue = (index: number) => document.querySelector(`[row-index="${index}"] [col-id=value]`)?.textContent;
    await expect.poll(() => [0, 1, 2, 3, 4].map(readValue)).toEqual(['0x07', '0x00', 'ERROR', '--', '--']);
  });

  it('begin at the top of each group', async () => {
    const rows = document.querySelector('#register-table-1 .ag-grid-viewport')!;
    for (const group of ['VMTR', 'Tx X-Bar']) {
      await page.getByRole('combobox', { name: 'Groups' }).click();
      await page.getByRole('option', { name: group }).click();
      await expect.poll(() => rows.scrollTop).toBe(0);
      rows.scrollTop = 200;
      await expect.poll(() => rows.scrollTop).toBe(200);
    }
  });

  it('show the next group with registers when theirs is empty', async () => {
    const groups = page.getByRole('combobox', { name: 'Groups' });
    await expect.element(groups).toHaveTextContent('All registers');
    await page.getByRole('button', { name: 'Favorite BECCTL' }).click();
    await groups.click();
    await page.getByRole('option', { name: 'Favorites' }).click();
    await expect.element(row('BECNT')).not.toBeInTheDocument();
    await page.getByRole('button', { name: 'Favorite BECCTL' }).click();
    await expect.element(groups).toHaveTextContent('All registers');
    await expect.element(row('BECCTL')).toHaveAttribute('aria-selected', 'true');
  });
});

it('opens its tabs by keyboard too, and comes back as it was left', async () => {
  await page.getByRole('tab', { name: 'Regs Emulated Node' }).click();
  await userEvent.keyboard('{ArrowRight}{ArrowRight}');
  await expect.element(page.getByText('Access Peripheral with a File')).toBeVisible();
  await show();
  await expect.element(page.getByRole('tab', { name: 'I2C Peripherals' })).toHaveAttribute('aria-selected', 'true');
  await expect.element(page.getByText('Access Peripheral with a File')).toBeVisible();
});

it('lets the user back to the log of a run that has ended', async () => {
  changeEmulatorConnectedStatus(Emulator1, { isConnected: false });
  await show({ maximized: true });
  await expect.element(page.getByText('Registers Disabled')).toBeVisible();
  await expect.element(button('Restore panel')).toBeVisible();
});

it('logs what is done through an emulated sub node', async () => {
  flushSync(() => play(EmulatorType.SUB));
  answer(
    'GET',
    [
      { name: 'CHIP', value: 5 },
      { name: 'CONTROL', value: 1 },
    ],
    { nodeNum: 0 },
  );
  answer('SET', [{ name: 'CHIP', value: 6 }], { nodeNum: 0 });
  await expect
    .poll(() => eventStore.getState().emulator1Log.rows)
    .toMatchObject([
      {
        access: 'READ',
        node: '0: Sub0',
        nodePosition: '00',
        address: 'CHIP (0x0000)',
        data: '0x05',
        status: 'SUCCESS',
      },
      { access: 'READ', address: 'CONTROL (0x0012)' },
      { access: 'WRITE', node: '0: Sub0', data: '0x06' },
    ]);
});

describe('a sequence of accesses', () => {
  const steps = () => getEmulatorRegister(Emulator1).steps;
  const stepValue = (index: number) =>
    page.elementLocator(
      document.getElementById(`emulator-device-config-register-cell-${steps()[index]!.name}-value-${index}-1`)!,
    );

  beforeEach(async () => {
    await page.getByText('Regs Any Node').click();
    await button('Add BECCTL to sequence').click();
    await button('Add CHIPID0 to sequence').click();
    await button('Add a delay').click();
  });

  it('is put together, changed and run', async () => {
    expect(steps()).toMatchObject([
      { name: 'BECCTL', accessType: 1, node: '-1: Main' },
      { name: 'CHIPID0', accessType: 0 },
      { value: 10, accessType: 2 },
    ]);
    await stepValue(0).click();
    await userEvent.keyboard('2a{Enter}');
    await stepValue(2).click();
    await userEvent.keyboard('0x10{Enter}');
    expect(notices()).toEqual(['Invalid delay value. Values must be decimal numbers between 0 and 100000. Got 0x10.']);
    await userEvent.keyboard('{Backspace}{Backspace}{Backspace}{Backspace}250{Enter}');
    const act = (name: string, action: string) => row(name).getByRole('button', { name: action }).first().click();
    await act('BECCTL 0x001E', 'Move item down');
    await act('CHIPID0 0x006A', 'Duplicate item');
    await act('CHIPID0 0x006A', 'Delete item');
    await button('Run').click();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS')[0]![2]).toMatchObject([
      { accessType: 'read' },
      { accessType: 'write', regAddr: 0x1e, value: 0x2a },
      { accessType: '** DELAY(ms) **', value: 250 },
    ]);
    await expect.element(button('Run')).toBeDisabled();
    await expect.element(button('Move item down').first()).toBeDisabled();
  });

  it('stays where it is while its steps are deleted one by one', async () => {
    const delays = Array.from({ length: 40 }, (_, index) => ({ ...createDelay(Emulator1, -1), value: 100 + index }));
    await expect.poll(() => steps().length).toBe(3);
    flushSync(() => changeEmulatorRegister(Emulator1, { steps: delays }));
    for (const third of [102, 103, 104])
      await row(`-- ${third} --`).getByRole('button', { name: 'Delete item' }).click();
    expect(steps()).toEqual(delays.toSpliced(2, 3));
  });

  it('never gets a value that was typed for a step which has gone', async () => {
    await stepValue(0).click();
    await userEvent.keyboard('2a');
    changeEmulatorRegister(Emulator1, { steps: [...steps().slice(1), createDelay(Emulator1, -1)] });
    await userEvent.keyboard('{Enter}');
    expect(steps().map((step) => step.value)).toEqual([0, 10, 10]);
  });

  it('is saved, removed after a question, and loaded again', async () => {
    host.on('COMMON_FILE_DIALOG', (identifier) =>
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/files/steps.json' }),
    );
    await button('Save the sequence to a file').click();
    await expect.poll(() => files.has('/files/steps.json')).toBe(true);
    await button('Remove all items').click();
    await button('No').click();
    expect(steps()).toHaveLength(3);
    await button('Remove all items').click();
    await button('Yes').click();
    await expect.element(page.getByText('to create a programming sequence')).toBeVisible();
    await button('Load a sequence from a file').click();
    await expect.poll(() => steps().length).toBe(3);
    await button('Add a delay').click();
    await button('Load a sequence from a file').click();
    await button('No').click();
    expect(steps()).toHaveLength(4);
    await button('Load a sequence from a file').click();
    await button('Yes').click();
    await expect.poll(() => steps().length).toBe(3);
  });

  it('finds registers by a part of their name', async () => {
    await button('Switch to register search textbox').click();
    await page.getByPlaceholder('Search Registers').fill('chipid');
    await expect.element(button('Add BECCTL to sequence')).not.toBeInTheDocument();
    await page.getByText('CHIPID3').dblClick();
    await expect.poll(() => steps().at(-1)!.name).toBe('CHIPID3');
  });
});

it('runs peripheral commands once both files are known', async () => {
  host.on('COMMON_FILE_DIALOG', (identifier, { filters }) =>
    host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: `/files/commands.${filters![0]!.extensions[0]}` }),
  );
  projectStore.setState(({ projectState }) => ({ projectState: addProjectPaths(projectState, '/files/a.vexaproj') }));
  await page.getByText('I2C Peripherals').click();
  await expect.element(button('Run File Commands')).toBeDisabled();
  await page.getByRole('combobox', { name: 'File Format' }).click();
  await page.getByRole('option', { name: 'JSON' }).click();
  missingFolder = '/files';
  await button('Select a file which describes the peripheral accesses to run').click();
  await expect.element(page.getByRole('textbox', { name: 'Input File' })).toHaveValue('/files/commands.json');
  await expect.element(button('Run File Commands')).toBeDisabled();
  missingFolder = 'none';
  window.dispatchEvent(new Event('focus')); // back from making it
  await page.getByRole('textbox', { name: 'Output File' }).fill('commands.json');
  await expect.element(page.getByText('The results would replace the commands.')).toBeVisible();
  await expect.element(button('Run File Commands')).toBeDisabled();
  await page.getByRole('textbox', { name: 'Output File' }).fill('results.json');
  await button('Run File Commands').click();
  const [sent] = hub.sent('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START');
  expect(sent).toEqual([Emulator1, PeriFileType.JSON, 0, '/files/commands.json', '/files/results.json']);
  await expect.element(button('Run File Commands')).toBeDisabled();
});
