import { host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FunctionId } from '~/shared/enums';
import type { EmulatorLogRow } from '~/shared/events';
import { startEventExports } from '~/ui/managers/event-exports';
import { startEvents } from '~/ui/managers/events';
import { deviceStore } from '~/ui/state/device/store';
import { defaultLogEvents } from '~/ui/state/emulator/log-rows';
import { emulatorStore, isEmulatorLogging } from '~/ui/state/emulator/store';
import { eventStore } from '~/ui/state/events';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { EmulatorDeviceLogging } from './EmulatorDeviceLogging';

const { Emulator1, Emulator2 } = FunctionId;

const toggleMaximize = vi.fn();
const panelOf = (id: FunctionId) => (
  <div style={{ height: 600 }}>
    <EmulatorDeviceLogging id={id} maximized={false} toggleMaximize={toggleMaximize} />
  </div>
);

let rerender: Awaited<ReturnType<typeof render>>['rerender'];
let stop: () => void;
beforeEach(async () => {
  resetStore(emulatorStore, eventStore, projectStore);
  hub.forget();
  host.onFileCheck(() => ({ isDirectory: true, directoryExists: true }));
  stop = startEvents();
  ({ rerender } = await render(panelOf(Emulator2)));
});
afterEach(() => stop());

const row = (changes: Partial<EmulatorLogRow> = {}): EmulatorLogRow => ({
  ...defaultLogEvents[0]!,
  timestamp: '12:00:00.000000',
  protocol: 'I2C',
  access: 'READ',
  node: '2: Sub2',
  nodePosition: '2',
  type: 'NODE',
  address: 'CONTROL (0x0012)',
  bytes: 1,
  data: '0x01',
  status: 'SUCCESS',
  ...changes,
});
const receive = (events: EmulatorLogRow[], id = Emulator2) =>
  hub.emit('VEXA_ANALYZER_EMULATOR_LOG_DATA_RETRIEVED', { events, id });

let count = 0;
const receiveMany = (length: number) => receive(Array.from({ length }, () => row({ data: `#${++count}` })));

const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
const cell = (text: string) => page.getByRole('gridcell', { name: text, exact: true });
const statusText = () => deviceStore.getState().statusText;

it('offers what can be done with rows only when there are some, and takes those of its own emulator', async () => {
  const names = ['Clear the configuration logger data', 'Export the logger data', 'Filter'];
  await cell('No log data available').click();
  for (const name of names.slice(0, 2)) await expect.element(button(name)).toBeEnabled(); // as after a crash of the page
  hub.emit('DATABASE_CONTENT_LOG_DELETE', Emulator2);
  receive([row()], Emulator1);
  await expect.element(cell('No log data available')).toBeVisible();
  for (const name of ['Scroll to Selected Row', ...names]) await expect.element(button(name)).toBeDisabled();
  await button('Maximize panel').click();
  expect(toggleMaximize).toHaveBeenCalled();

  receive([row({ node: '' })]);
  await expect.element(cell('Unknown')).toBeVisible();
  for (const name of names) await expect.element(button(name)).toBeEnabled();
});

it('shows each emulator its own rows, wherever the user was in those of the other', async () => {
  receive([row({ data: 'other' })], Emulator1);
  receiveMany(100);
  await expect.element(cell(`#${count}`)).toBeInViewport();
  document.querySelector('.ag-grid-viewport')!.scrollBy(0, -1000);
  await expect.element(cell(`#${count}`)).not.toBeInViewport();
  await rerender(panelOf(Emulator1));
  await expect.element(cell('other')).toBeVisible();
  expect(document.querySelectorAll('.ag-cell[col-id=data]')).toHaveLength(1);
});

it('tells the analyzer whether to log, and keeps the rows', async () => {
  receive([row()]);
  await page.getByText('Enable').click();
  expect(hub.sent('VEXA_ANALYZER_EMULATOR_LOG_STOP')).toEqual([[Emulator2]]);
  await page.getByText('Enable').click();
  expect(hub.sent('VEXA_ANALYZER_EMULATOR_LOG_START')).toEqual([[Emulator2]]);
  expect(isEmulatorLogging(Emulator2)).toBe(true);
  await expect.element(cell('0x01')).toBeVisible();
});

it('exports and clears what is stored', async () => {
  receive([row()]);
  const { projectName, analyzerType } = projectStore.getState().projectState;
  await button('Export the logger data').click();
  await button('Export').click();
  expect(hub.sent('VEXA_ANALYZER_DBASE_LOG_EXPORT')).toEqual([
    [expect.objectContaining({ fileExportDirectory: expect.any(String) }), projectName, Emulator2, analyzerType],
  ]);
  hub.emit('VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT', Emulator2, 'Success', '');
  await expect.element(button('Export')).not.toBeInTheDocument();

  await button('Clear the configuration logger data').click();
  expect(hub.sent('VEXA_ANALYZER_DBASE_LOG_DELETE')).toEqual([[Emulator2]]);
  await expect.element(cell('No log data available')).toBeVisible();
  expect(statusText()).toContain('Configuration logger data cleared');
});

it('says where the file of an export should be that a break has cut off, also when its dialog is closed', async () => {
  onTestFinished(startEventExports());
  receive([row()]);
  const exportTo = async (folder: string) => {
    await button('Export the logger data').click();
    await page.getByLabelText('Export Directory').fill(folder);
    await button('Export').click();
  };
  await exportTo('/first');
  hub.emit('VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT', Emulator2, 'Success', '');
  hub.setConnected(false);
  expect(statusText()).toContain('Database content exported');
  hub.setConnected(true);

  await exportTo('/second');
  await button('Close').click();
  hub.setConnected(false);
  expect(statusText()).toContain('is in /second');
  hub.setConnected(true);
  hub.emit('VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT', Emulator2, 'Success', '');
  hub.setConnected(false);
  hub.setConnected(true);
  expect(statusText()).toContain('Database content exported');
});

it('lets the user type, scroll and select while a full log grows', async () => {
  receiveMany(10_000);
  await expect.element(cell(`#${count}`)).toBeInViewport();
  await button('Filter').click();
  await page.getByText('Data', { exact: true }).last().click();
  await page.getByRole('switch', { name: 'Filter by Data' }).click();
  const field = page
    .elementLocator(document.querySelector('[id^=event-log-filter-controls-8-Data-input]')!)
    .getByRole('textbox');
  const growing = setInterval(() => receiveMany(10), 100);
  await userEvent.fill(field, '');
  await userEvent.type(field, '#');
  await new Promise((done) => setTimeout(done, 500)); // the table is drawn again
  await userEvent.keyboard('1');
  await expect.element(field).toHaveValue('#1');
  clearInterval(growing);
  expect(eventStore.getState().emulator2Log.filters[8]![0]!.filterText).toBe('#1');
  await userEvent.fill(field, `#${count}`);
  await cell(`#${count}`).click();
  const selected = count;
  await button('Clear all').click();
  await button('Scroll to Selected Row').click();
  await expect.element(cell(`#${selected}`)).toBeInViewport();
  expect(document.querySelector('.ag-row-selected')).toHaveTextContent(`#${selected}`);
  expect(eventStore.getState().emulator1Log.selected).toBe('');
});

it.each([
  { section: 'Protocol', box: 'SPI', shown: { protocol: 'SPI' } },
  { section: 'Type', box: 'Peripheral', shown: { type: 'PERI' } },
  { section: 'Access', box: 'Write', shown: { access: 'WRITE' } },
])('filters by $section', async ({ section, box, shown }) => {
  receive([row({ ...shown, data: 'shown' }), row({ data: 'hidden' })]);
  await button('Filter').click();
  await page.getByText(section, { exact: true }).last().click();
  await page.getByText(box, { exact: true }).last().click();
  await expect.element(cell('hidden')).not.toBeInTheDocument();
  await expect.element(cell('shown')).toBeVisible();
});
