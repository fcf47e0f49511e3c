import type { FunctionId, NetworkType } from '../../../shared/enums';
import { compileFilters, type FilterArray, getCategoryFilters } from '../../../shared/event-filters';
import type { HubReports } from '../../../shared/hub-reports';
import type { HubRequests } from '../../../shared/hub-requests';
import type { Preferences } from '../../../shared/preferences';
import type { DataGridColumn } from '../../common/grid/columns';
import type { Numbered } from '../../state/event-rows';
import type { monitorStore } from '../../state/monitor/store';
import type { EventTableKey } from './column-persistence';

/** What the rows of all tables have. */
export type EventRow = Numbered<{ timestamp: string | number; message: string }>;

/** Columns name the fields that only the rows of their own table have. */
// biome-ignore lint/suspicious/noExplicitAny: which one it is depends on the kind
export type RowOfKind = any;

/**
 * The monitor has four event tables: the trace of the bus, and the events of its SPI, Ethernet and mailbox tunnels. They
 * work alike; this is all that sets one apart from the others.
 */
export interface EventKind {
  title: string;
  /** What the notice about dropped rows calls them. */
  noun: string;
  /** Stands in the ids of its elements: empty, or with a hyphen at its end. */
  idPart: string;
  gridId: string;
  columnsKey: EventTableKey;
  getColumns(rows: EventRow[]): DataGridColumn<RowOfKind>[];
  /** The generation of the network that the rows come from. */
  getEventFormat(rows: EventRow[]): NetworkType;
  /** In px. */
  rowHeight: number;
  /** New rows don't move the view while a row is selected. */
  selectionHoldsView?: boolean;
  hasStatistics?: boolean;

  // In the monitor store
  rows: 'busEvents' | 'busSpiEvents' | 'enetBusEvents' | 'mailboxBusEvents';
  dropped: 'busEventsDropped' | 'spiEventsDropped' | 'enetEventsDropped' | 'mailboxEventsDropped';
  selection: 'monitorEventTable' | 'monitorSpiEventTable' | 'monitorEnetEventTable' | 'monitorMailboxEventTable';
  filterState: 'eventTrafficState' | 'spiEventTrafficState' | 'enetEventTrafficState' | 'mailboxEventTrafficState';
  filterOpen: 'eventFilterOpen' | 'spiFilterOpen' | 'enetFilterOpen' | 'mailboxFilterOpen';
  /** The values after the user has cleared the table. */
  cleared: Partial<ReturnType<typeof monitorStore.getState>>;

  filterTitle: string;
  defaultFilters: FilterArray;
  /** In the order of the filters, which is the order on screen too. */
  categories: EventCategory[];

  clearTitle: string;
  clearReport: string;
  clearRequest: keyof HubRequests & `VEXA_ANALYZER_DBASE_${string}EVENT_DELETE`;
  exportTitle: string;
  exportReport: string;
  requestExport: (preferences: Preferences, id: FunctionId) => void;
  exportResult: keyof HubReports & `VEXA_ANALYZER_DBASE_EXPORT_${string}EVENT_RESULT`;
}

interface EventCategory {
  label: string;
  /** The field of the rows that the filter looks at. */
  column: string;
  /** A ticked text may be part of the field; otherwise the field has to be equal. */
  matchesPart?: boolean;
  /** Of check boxes, beside each other. */
  gridColumns?: (eventFormat: NetworkType) => number;
}

/** The test that a row has to pass. */
export function compileEventFilters({ categories }: EventKind, filters: FilterArray, eventFormat: NetworkType) {
  return compileFilters<EventRow>(
    filters.flatMap((entries, category) => {
      const { column, matchesPart } = categories[category];
      return getCategoryFilters<EventRow>(entries, column as keyof EventRow, {
        matchExactly: !matchesPart,
        eventFormat,
      });
    }),
  );
}
