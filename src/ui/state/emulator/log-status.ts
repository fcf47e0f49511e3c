import { FunctionId } from '~/shared/enums';
import type { EmulatorLogRow } from '~/shared/events';
import { addUidsToEvents, type Numbered } from '~/ui/state/event-rows';
import {
  entry,
  getDefaultFilters,
  RANGE,
  type TableFilter,
  type TableFilters,
  tableFilters,
} from '~/ui/state/table-filters';
import { EmulatorAccessor } from './accessor';

/** The configuration log of an emulator: what its network's registers and peripherals were asked. */
export interface EmulatorLogStatusRecord {
  /** The next start of the emulator turns the log on. */
  loggingEnabled: boolean;
  /** Id of the selected row; empty for none. */
  loggingRowSelected: string;
  /** The table is to bring the selected row into view. */
  loggingRowScrollTo: boolean;
  loggingFilters: LogFilterState;
  /** Oldest first. */
  loggingEvents: Numbered<EmulatorLogRow>[];
  /** Old rows had to go to keep the list within its limit. */
  loggingEventsDropped: boolean;
}

export interface LogFilterState extends TableFilters {
  eventFormat: number;
  loggingFilterOpen: boolean;
}

/** The data of the row that an empty log shows. A list of this row alone counts as empty. */
export const NO_LOG_DATA = 'No log data available';

export const defaultLogEvents: EmulatorLogRow[] = [
  {
    functionId: FunctionId.Emulator1,
    logNum: 0,
    date: 0,
    timestamp: '0',
    timeUs: 0,
    protocol: '--',
    access: '--',
    node: '--',
    nodePosition: '--',
    type: '--',
    address: '--',
    periAddress: '--',
    bytes: '--',
    data: NO_LOG_DATA,
    status: '--',
  },
];

export const logEventFilters: TableFilter<EmulatorLogRow>[] = [
  { label: 'Time', column: 'timestamp', entries: [entry('Timestamp', '0')] },
  { label: 'Protocol', column: 'protocol', entries: [entry('I2C', 'i2c'), entry('SPI', 'spi')] },
  { label: 'Access', column: 'access', entries: [entry('Read', 'read'), entry('Write', 'write')], matchesPart: true },
  { label: 'Node', column: 'node', entries: [entry('Node', 'Main')] },
  { label: 'Node Position', column: 'nodePosition', entries: [entry('Node position', '-1-4', RANGE)] },
  { label: 'Type', column: 'type', entries: [entry('Node', 'node'), entry('Peripheral', 'peri')], matchesPart: true },
  { label: 'Reg Address', column: 'address', entries: [entry('Reg Address', 'CTL')] },
  { label: 'Bytes', column: 'bytes', entries: [entry('Bytes', '1')] },
  { label: 'Data', column: 'data', entries: [entry('Data', '0x00')] },
  { label: 'Status', column: 'status', entries: [entry('Status', 'SUCCESS')] },
];

export const defaultEventLogFilter: LogFilterState = {
  eventFormat: 0,
  ...tableFilters(getDefaultFilters(logEventFilters)),
  loggingFilterOpen: false,
};

const defaultLog: EmulatorLogStatusRecord = {
  loggingEnabled: true,
  loggingRowSelected: '',
  loggingRowScrollTo: false,
  loggingFilters: defaultEventLogFilter,
  loggingEvents: defaultLogEvents,
  loggingEventsDropped: false,
};

/** Shared: never change one in place. */
export const defaultEmulatorLogState: EmulatorLogStatusRecord[] = [defaultLog, defaultLog];

/** Reads the configuration log of an emulator, or changes a working copy. */
export class EmulatorLogStatus extends EmulatorAccessor<EmulatorLogStatusRecord> {
  isEnabled() {
    return this.record.loggingEnabled;
  }

  setEnabled(enable: boolean) {
    this.record.loggingEnabled = enable;
  }

  getSelectedRow() {
    return this.record.loggingRowSelected;
  }

  setSelectedRow(rowId: string) {
    this.record.loggingRowSelected = rowId;
  }

  getScrollToRow() {
    return this.record.loggingRowScrollTo;
  }

  setScrollToRow(scrollTo: boolean) {
    this.record.loggingRowScrollTo = scrollTo;
  }

  // -------------------------------------------------------------------------------------------------------------- rows

  getEvents() {
    return this.record.loggingEvents;
  }

  setEvents(events: Numbered<EmulatorLogRow>[]) {
    this.record.loggingEvents = events;
  }

  getEventsDropped() {
    return this.record.loggingEventsDropped;
  }

  setEventsDropped(dropped: boolean) {
    this.record.loggingEventsDropped = dropped;
  }

  hasEvents() {
    const [first] = this.getEvents();
    return first !== undefined && first.data !== NO_LOG_DATA;
  }

  /** Numbers the rows and puts them at the end. The next rows from the analyzer bring the list back to its limit. */
  addEvents(events: Numbered<EmulatorLogRow>[]) {
    addUidsToEvents(events, 'emu_log');
    if (this.hasEvents()) this.getEvents().push(...events);
    else this.setEvents([...events]);
  }

  clear() {
    this.setEvents(defaultLogEvents);
    this.setSelectedRow('');
    this.setScrollToRow(false);
    this.setEventsDropped(false);
  }

  reset() {
    this.setEnabled(true);
    this.clear();
  }

  // ------------------------------------------------------------------------------ filters, which their side panel edits

  getTableFilters(): TableFilters {
    return this.record.loggingFilters;
  }

  setTableFilters({ filters, accordionsOpen }: TableFilters) {
    Object.assign(this.record.loggingFilters, { filters, accordionsOpen });
  }

  isFilterOpen() {
    return this.record.loggingFilters.loggingFilterOpen;
  }

  setFilterOpen(open: boolean) {
    this.record.loggingFilters.loggingFilterOpen = open;
  }
}
