import { host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { cleanup, render } from 'vitest-browser-react';
import { FunctionId } from '~/shared/enums';
import {
  type BusEventRow,
  defaultEnetBusEvents,
  defaultMailboxBusEvents,
  defaultSpiBusEvents,
  newCaptureBusEvent,
  triggerBusEvent,
} from '~/shared/events';
import { sortings } from '~/ui/common/grid/options';
import { startEvents } from '~/ui/managers/events';
import { deviceStore } from '~/ui/state/device/store';
import { eventStore } from '~/ui/state/events';
import { monitorStore } from '~/ui/state/monitor/store';
import { defaultProjectState, defaultProjectStateVexaA1 } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { MonitorEventPage } from './MonitorEventPage';

const { BusMonitor } = FunctionId;

let stop: () => void;
beforeEach(async () => {
  await page.viewport(1365, 768);
  document.documentElement.className = 'light';
  hub.forget();
  host.onFileCheck(() => ({ isDirectory: true, directoryExists: true }));
  resetStore(monitorStore, eventStore);
  sortings.clear();
  stop = startEvents();
  await open(defaultProjectState);
});
afterEach(() => stop());

async function open(project = projectStore.getState().projectState) {
  projectStore.getState().setProjectState(project);
  const container = document.body.appendChild(Object.assign(document.createElement('div'), { id: 'app' }));
  await render(<MonitorEventPage />, { container });
  await expect.element(page.getByRole('grid').first()).toBeVisible();
}

let frame = 0;
const busEvent = (changes: Partial<BusEventRow> = {}): BusEventRow => ({
  formatType: 2,
  timestamp: '12:00:00.000000',
  standaloneTimestamp: 'N/A',
  frame: ++frame,
  direction: 'UP',
  access: 'Read',
  nodePosition: '0',
  nodeId: '0: Sub0',
  type: 'Remote Register',
  address: 'SYS_CONTROL (0x0010)',
  data: '0x0001',
  message: '',
  ...changes,
});
const receive = (...rows: BusEventRow[]) => hub.emit('VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED', 0, rows);
/** The frames are numbered on. */
const receiveMany = (count: number) => receive(...Array.from({ length: count }, () => busEvent()));

/** Toggles hold a button of the same name. */
const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
const cell = (text: string | number) => page.getByRole('gridcell', { name: String(text), exact: true });
const headers = () =>
  page
    .getByRole('columnheader')
    .elements()
    .map(({ textContent }) => textContent.trim());

/** What the column shows, from top to bottom. */
function texts(column: string) {
  const cells = [...document.querySelectorAll<HTMLElement>(`.ag-cell[col-id=${column}]`)];
  const top = (each: Element) => each.getBoundingClientRect().top;
  return cells.sort((one, other) => top(one) - top(other)).map(({ textContent }) => textContent);
}

const scrollBy = (px: number) => document.querySelector('.ag-grid-viewport')!.scrollBy(0, px);

describe('the trace', () => {
  it('offers nothing to do with events while there are none', async () => {
    await cell('No event data available').click();
    expect(document.querySelector('.ag-row-selected')).toBeNull();
    const ofEvents = ['Scroll to Selected Row', 'Event Traffic Summary', 'Filter'];
    for (const name of ofEvents) await expect.element(button(name)).toBeDisabled();
    receive(busEvent());
    await expect.element(button('Filter')).toBeEnabled();
    await expect.element(cell('No event data available')).not.toBeInTheDocument();
  });

  it('follows the newest event until one is selected, and finds that one again', async () => {
    receiveMany(100);
    await expect.element(cell(frame)).toBeVisible();
    for (const height of [900, 700, 1000, 650]) {
      await page.viewport(1365, height);
      await new Promise((done) => setTimeout(done, 50)); // the grid has taken its size
    }
    receiveMany(100);
    await expect.element(cell(frame)).toBeInViewport();
    const selected = frame;
    await cell(selected).click();
    receiveMany(100);
    await expect.element(cell(selected)).toBeInViewport();
    expect(texts('frame')).not.toContain(String(frame));

    scrollBy(-100_000);
    await expect.element(cell(selected)).not.toBeInViewport();
    await button('Scroll to Selected Row').click();
    await expect.element(cell(selected)).toBeInViewport();
    expect(document.querySelector('.ag-row-selected')).toHaveTextContent(String(selected));

    await button('Filter').click();
    await expect.element(cell(selected)).toBeInViewport();
  });

  it('stands still for whoever scrolls back, also when those events have to go, and goes on at its end', async () => {
    receiveMany(10_000);
    await expect.element(cell(frame)).toBeVisible();
    scrollBy(-2000);
    await expect.element(cell(frame)).not.toBeInTheDocument();
    const read = texts('frame');
    receiveMany(5000);
    receiveMany(5000);
    await expect.element(page.getByText('Showing most recent 10,000 bus events')).toBeVisible();
    expect(texts('frame').slice(0, 20)).toEqual(read.slice(0, 20)); // the notice leaves room for fewer

    scrollBy(100_000);
    await expect.element(cell(frame)).toBeVisible();
    receiveMany(100);
    await expect.element(cell(frame)).toBeVisible();
  });

  it('is empty at once when it is cleared during a capture, wherever the user reads, and goes on with what comes', async () => {
    receiveMany(300);
    await expect.element(cell(frame)).toBeVisible();
    scrollBy(-2000);
    await expect.element(cell(frame)).not.toBeInTheDocument();
    receiveMany(100);
    hub.emit('DATABASE_CONTENT_EVENT_DELETE');
    receiveMany(1);
    await expect.poll(() => texts('frame')).toEqual([String(frame)]);
  });

  it('is followed at its beginning too, where the newest event stands once the order is turned round', async () => {
    receiveMany(300);
    await expect.element(cell(frame)).toBeInViewport();
    await page.getByRole('columnheader', { name: 'Frame' }).click();
    await page.getByRole('columnheader', { name: 'Frame' }).click();
    await expect.element(cell(frame)).toBeInViewport();
    receiveMany(100);
    await expect.element(cell(frame)).toBeInViewport();

    scrollBy(1000);
    await expect.element(cell(frame)).not.toBeInTheDocument();
    const read = texts('frame');
    receiveMany(100);
    await new Promise((done) => setTimeout(done, 300)); // longer than the table waits with new events
    expect(texts('frame')).toEqual(read);
    scrollBy(-1000);
    await expect.element(cell(frame)).toBeInViewport();
    await button('Filter').click(); // makes the table anew
    receiveMany(100);
    await expect.element(cell(frame)).toBeInViewport();
  });

  it('is followed again after a recording that was sorted by its own times, which others lack', async () => {
    receive(busEvent({ standaloneTimestamp: '17' }));
    const header = page.getByRole('columnheader', { name: 'Standalone Time' });
    await header.click();
    await header.click();
    await expect.element(header).toHaveAttribute('aria-sort', 'descending');
    hub.emit('DATABASE_CONTENT_EVENT_DELETE');
    receiveMany(100);
    await expect.element(cell(frame)).toBeInViewport();
  });

  it('puts what came after midnight last when it is sorted by time, with the markers in their places', async () => {
    const message = 'Capture started';
    const times = ['23:59:59.900000', '', '23:59:59.950000', '00:00:00.050000'];
    receive(...times.map((timestamp) => busEvent({ timestamp, message: timestamp ? '' : message })));
    const header = page.getByRole('columnheader', { name: 'Time Stamp' });
    await header.click();
    await expect.element(header).toHaveAttribute('aria-sort', 'ascending');
    expect(texts('timestamp')).toEqual(times);
    await header.click();
    await expect.poll(() => texts('timestamp')).toEqual(times.toReversed());
  });

  it('sorts nodes by their numbers, also when another table comes beside them', async () => {
    const nodes = ['--', '-1: Main', '0: Sub0', '2: Sub2', '10: Sub10', '128: Broadcast'];
    receive(...nodes.toReversed().map((nodeId) => busEvent({ nodeId })));
    await page.getByRole('columnheader', { name: 'Node' }).click();
    await expect.poll(() => texts('nodeId')).toEqual(nodes);
    await button('Mailbox').click();
    await expect.element(cell('No event data available')).toBeVisible();
    await expect.poll(() => texts('nodeId')).toEqual(nodes);
  });

  it('has room for the whole name of a register, and in any window for times and for frames of a week', async () => {
    const isWhole = (text: string) => {
      const { scrollWidth, clientWidth } = cell(text).element();
      return scrollWidth === clientWidth;
    };
    const event = busEvent({ frame: 29_030_400_000, address: 'GPIO_OD_SWIDAT_SET (0x421D)' });
    receive({ ...triggerBusEvent, timestamp: '12:00:01.000000' }, event);
    await expect.poll(() => isWhole('GPIO_OD_SWIDAT_SET (0x421D)')).toBe(true);
    await page.viewport(912, 600);
    await expect.poll(() => isWhole('GPIO_OD_SWIDAT_SET (0x421D)')).toBe(false);
    for (const text of ['12:00:01.000000', '29030400000']) expect(isWhole(text)).toBe(true);
  });

  it('shows what passes the filters, of old and new events', async () => {
    receive(busEvent());
    await button('Filter').click();
    await page.getByText('Access').last().click();
    await page.getByText('Write').last().click();
    await expect.element(page.getByText('No event matches the filters.')).toBeVisible();
    receive(busEvent({ access: 'Write' }));
    await expect.poll(() => texts('access')).toEqual(['Write']);
    receive(busEvent({ access: 'Write' }), busEvent());
    await expect.poll(() => texts('access')).toEqual(['Write', 'Write']);
    await button('Clear all').click();
    await expect.poll(() => texts('access')).toHaveLength(4);
  });

  it('goes on following when a filter comes and goes between two frames', async () => {
    receive(...Array.from({ length: 1000 }, () => busEvent({ access: 'Write' })));
    receiveMany(1000);
    await button('Filter').click();
    await page.getByText('Access').last().click();
    await expect.element(cell(frame)).toBeInViewport();
    await new Promise((done) => setTimeout(done, 200)); // the grid has settled
    const write = page.getByText('Write').last().element() as HTMLElement;
    write.click();
    await Promise.resolve(); // the table is drawn, but not yet on the screen
    write.click();
    receiveMany(100);
    await expect.element(cell(frame)).toBeInViewport();
  });

  it('sets off the markers, and has a column for the times of a standalone recording', async () => {
    receive({ ...newCaptureBusEvent }, busEvent());
    await expect.poll(headers).not.toContain('Standalone Time');
    receive({ ...triggerBusEvent, timestamp: '12:00:01', standaloneTimestamp: '17' });
    await expect.poll(headers).toContain('Standalone Time');
    const marked = (column: string) =>
      [...document.querySelectorAll(`.ag-cell[col-id=${column}]`)].map(
        (each) => getComputedStyle(each).borderLeftWidth === '10px',
      );
    expect(marked('timestamp')).toEqual([true, false, true]);
    expect(marked('frame')).toEqual([false, false, false]);

    await page.viewport(912, 600);
    await expect.element(page.getByRole('columnheader', { name: 'Message' })).toBeInViewport({ ratio: 1 });
  });

  it('counts the events of its generation, until it is cleared', async () => {
    receive(busEvent({ message: 'Retry' }), busEvent());
    await button('Event Traffic Summary').click();
    const line = (label: string) => page.getByText(label).element().parentElement!.textContent;
    expect(line('Displayed Events')).toBe('Displayed Events 2');
    expect(line('Retry Events')).toBe('Retry Events 1');
    expect(document.querySelectorAll('[id^=statistics-]')).toHaveLength(20);

    await button('Clear the statistics, and event traffic data.').click();
    expect(hub.sent('VEXA_ANALYZER_DBASE_EVENT_DELETE')).toHaveLength(1);
    await expect.element(cell('No event data available')).toBeVisible();
    receive(busEvent({ formatType: 1 }));
    await expect.poll(() => line('Displayed Events')).toBe('Displayed Events 1');
    expect(document.querySelectorAll('[id^=statistics-]')).toHaveLength(12);
  });

  it('keeps the widths and the order of its columns in the project', async () => {
    const border = page.getByRole('columnheader', { name: 'Frame' }).element().querySelector('.ag-header-cell-resize')!;
    await userEvent.dragAndDrop(border, page.getByRole('columnheader', { name: 'Access' }), {
      targetPosition: { x: 5, y: 5 },
    });
    const { tableColumnConfig } = projectStore.getState().projectState.monitorDevice;
    expect(Object.keys(tableColumnConfig!)).toEqual(['busEvents']);
    const { frame: width } = tableColumnConfig!.busEvents.columnWidths;
    expect(width).toBeGreaterThan(150);
    await cleanup();
    await open();
    expect(page.getByRole('columnheader', { name: 'Frame' }).element().clientWidth).toBeCloseTo(width, -1);
  });
});

describe('the tables of the tunnels', () => {
  const preferences = expect.objectContaining({ fileExportFormat: expect.any(String) });
  const { projectName, analyzerType, monitorDevice } = defaultProjectState;

  it.each([
    {
      chip: 'SPI Tunnel',
      show: () =>
        hub.emit('VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RETRIEVED', 0, [
          { ...defaultSpiBusEvents[0], command: 'Abort', targetSelect: 3, dataLength: 16, message: '' },
        ]),
      row: ['0', '0', '--', '--', '0', 'Abort', '--', '3', '16', '--', ''],
      clear: ['Clear SPI tunnel event data.', 'VEXA_ANALYZER_DBASE_SPI_EVENT_DELETE'],
      exports: ['Export the SPI Tunnel event data.', 'VEXA_ANALYZER_DBASE_SPI_EVENT_EXPORT'],
      result: 'VEXA_ANALYZER_DBASE_EXPORT_SPI_EVENT_RESULT',
      report: 'Exported SPI tunnel events',
    },
    {
      chip: 'Ethernet Tunnel',
      show: () =>
        hub.emit('VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RETRIEVED', 0, [
          { ...defaultEnetBusEvents[0], tunnelMode: 'Half Duplex', payloadLen: 64, message: 'Error' },
        ]),
      row: ['0', '0', '--', '0', 'Half Duplex', '--', '--', '64', '--', 'Error'],
      clear: ['Clear Ethernet Tunnel event data.', 'VEXA_ANALYZER_DBASE_ENET_EVENT_DELETE'],
      exports: ['Export the Ethernet Tunnel event data.', 'VEXA_ANALYZER_DBASE_ENET_EVENT_EXPORT'],
      result: 'VEXA_ANALYZER_DBASE_EXPORT_ENET_EVENT_RESULT',
      report: 'Exported Ethernet Tunnel events',
    },
    {
      chip: 'Mailbox',
      show: () =>
        hub.emit('VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RETRIEVED', 0, [
          { ...defaultMailboxBusEvents[0], commandType: 'ACK', header: 255, message: '' },
        ]),
      row: ['0', '0', '--', 'ACK', '--', '--', '0xFF', '--', ''],
      clear: ['Clear Mailbox event data.', 'VEXA_ANALYZER_DBASE_MAILBOX_EVENT_DELETE'],
      exports: ['Export the Mailbox event data.', 'VEXA_ANALYZER_DBASE_MAILBOX_EVENT_EXPORT'],
      result: 'VEXA_ANALYZER_DBASE_EXPORT_MAILBOX_EVENT_RESULT',
      report: 'Exported Mailbox events',
    },
  ] as const)(
    'show, export and clear what belongs to $chip',
    async ({ chip, show, row, clear, exports, result, report }) => {
      await button('Trace').click();
      await button(chip).click();
      await expect.element(cell('No event data available')).toBeVisible();
      show();
      const texts = () => {
        const cells = page.getByRole('gridcell').elements() as HTMLElement[];
        return cells.sort((one, other) => one.offsetLeft - other.offsetLeft).map(({ textContent }) => textContent);
      };
      await expect.poll(texts).toEqual(row);

      await button(exports[0]).click();
      await button('Export').click();
      expect(hub.sent(exports[1])).toEqual([[preferences, projectName, BusMonitor, analyzerType, monitorDevice.pm]]);
      const statusText = () => deviceStore.getState().statusText;
      expect(statusText()).not.toContain(report);
      hub.emit(result, BusMonitor, 'Success', '');
      await expect.poll(statusText).toContain(report);

      await button(clear[0]).click();
      expect(hub.sent(clear[1])).toHaveLength(1);
      await expect.element(cell('No event data available')).toBeVisible();
    },
  );
});

describe('the choice of tables', () => {
  const shown = () => [...document.querySelectorAll('.ag-root-wrapper')].length;
  const { getState } = projectStore;

  it('ends at two, which stand in a fixed order', async () => {
    await button('Trace').click();
    await expect.element(page.getByText('No events selected')).toBeVisible();
    expect(getState().projectState.monitorDevice.eventsActiveChips).toEqual([]);

    await button('Mailbox').click();
    await button('Trace').click();
    await expect.element(page.getByText('2/2 Selected')).toBeVisible();
    await expect.element(button('SPI Tunnel')).toBeDisabled();
    expect(getState().projectState.monitorDevice.eventsActiveChips).toEqual(['mailbox', 'trace']);
    const top = (title: string) => page.getByText(title, { exact: true }).element().getBoundingClientRect().top;
    await expect.poll(() => top('Event Traffic') < top('Mailbox Events')).toBe(true);
    expect(shown()).toBe(2);
  });

  it('is not offered where the bus has no tunnels', async () => {
    await cleanup();
    await open(defaultProjectStateVexaA1);
    await expect.element(page.getByText('Event Traffic', { exact: true })).toBeVisible();
    expect(page.getByText('View events:').elements()).toEqual([]);
  });
});
