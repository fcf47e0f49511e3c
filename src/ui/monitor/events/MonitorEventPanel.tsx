import { produce } from 'immer';
import { useEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { type FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import type { EventPanelAction } from '~/ui/common/EventPanelLayout';
import { EventPanel } from '~/ui/common/events/EventPanel';
import type { EventRow, EventTableChanges } from '~/ui/common/events/event-kind';
import { StatisticsPanel } from '~/ui/monitor/statistics/StatisticsPanel';
import { hasEvents } from '~/ui/state/event-rows';
import type { EventTableSelection } from '~/ui/state/monitor/defaults';
import { monitorStore } from '~/ui/state/monitor/store';
import { report } from '~/ui/state/report';
import type { TableFilters } from '~/ui/state/table-filters';
import { useColumnPersistence } from './column-persistence';
import type { MonitorEventKind } from './monitor-event-kind';

/** One event table of the monitor, with its filters or the statistics beside it. */
export function MonitorEventPanel({ kind, id }: { kind: MonitorEventKind; id: FunctionId }) {
  const rows: EventRow[] = useStore(monitorStore, (state) => state[kind.rows]);
  const isDropped = useStore(monitorStore, (state) => state[kind.dropped]);
  const selection = useStore(monitorStore, (state) => state.monitorStatus[kind.selection]);
  const isCommunicating = useStore(monitorStore, (state) => state.monitorConnectedStatus.isCommunicating);
  const sides: SidePanels = useStore(monitorStore, (state) => state[kind.filterState][id].eventsFilters);
  const isFilterOpen = Boolean(sides[kind.filterOpen]);
  const areStatisticsShown = hasEvents(rows) && !isFilterOpen && Boolean(sides.eventStatisticsOpen);
  const columns = useColumnPersistence(kind.columnsKey);
  const changes = useMemo(() => makeChanges(kind, id), [kind, id]);

  useEffect(
    () =>
      listenToHub({
        [kind.exportResult]: (exporter: FunctionId, result: string) => {
          if (exporter !== id || result !== 'Success') return;
          // After the export dialogs of all tables, which say less
          queueMicrotask(() => report(id, LogLevels.INFO, kind.exportReport));
        },
      }),
    [kind, id],
  );

  function clear() {
    socket.emit(ipcMessage[kind.clearRequest]);
    monitorStore.setState(kind.cleared);
    changeSelection(kind, { eventTrafficRowSelected: '', eventTrafficRowScrollTo: false });
    report(id, LogLevels.INFO, kind.clearReport);
  }

  const statistics: EventPanelAction = {
    type: 'toggle',
    id: `event-traffic-enable-statistics-button-${id}`,
    title: 'Event Traffic Summary',
    icon: 'bar-chart-m',
    disabled: !hasEvents(rows),
    active: areStatisticsShown,
    onToggle: () => changeSides(kind, id, (latest) => showOnly(kind, latest, 'eventStatisticsOpen')),
  };
  return (
    <EventPanel
      kind={kind}
      id={id}
      state={{
        rows,
        isDropped,
        selected: selection.eventTrafficRowSelected,
        isScrollWanted: selection.eventTrafficRowScrollTo,
        filters: sides.filters,
        accordionsOpen: sides.accordionsOpen,
        isFilterOpen,
      }}
      changes={changes}
      isLocked={isCommunicating}
      onClear={clear}
      onExport={(preferences) => kind.requestExport(preferences, id)}
      actionsBeforeFilter={kind.hasStatistics ? [statistics] : []}
      otherSidePanel={areStatisticsShown && <StatisticsPanel />}
      columnPersistence={{
        columnWidth: columns.columnWidth,
        columnOrder: columns.columnOrder,
        onColumnWidthChange: columns.handleColumnWidthChange,
        onColumnOrderChange: columns.handleColumnOrderChange,
      }}
    />
  );
}

/** The filters of one table, and which of its side panels is open. */
type SidePanels = TableFilters & Partial<Record<SidePanel, boolean>>;
type SidePanel = MonitorEventKind['filterOpen'] | 'eventStatisticsOpen';

function makeChanges(kind: MonitorEventKind, id: FunctionId): EventTableChanges {
  return {
    select: (eventTrafficRowSelected) => changeSelection(kind, { eventTrafficRowSelected }),
    setScrollWanted: (eventTrafficRowScrollTo) => changeSelection(kind, { eventTrafficRowScrollTo }),
    changeFilters: (change) => changeSides(kind, id, change),
    toggleFilterPanel: () => changeSides(kind, id, (latest) => showOnly(kind, latest, kind.filterOpen)),
  };
}

function changeSelection(kind: MonitorEventKind, changes: Partial<EventTableSelection>) {
  monitorStore.getState().setMonitorStatus(produce((status) => void Object.assign(status[kind.selection], changes)));
}

function changeSides({ filterState }: MonitorEventKind, id: FunctionId, change: (latest: SidePanels) => TableFilters) {
  monitorStore.setState(({ [filterState]: tables }) => ({
    [filterState]: tables.map((table, index) =>
      index === id ? { eventsFilters: change(table.eventsFilters) } : table,
    ),
  }));
}

/** Opens a side panel and closes the other one; an open one is closed. */
function showOnly(kind: MonitorEventKind, latest: SidePanels, panel: SidePanel): SidePanels {
  return {
    ...latest,
    [kind.filterOpen]: false,
    ...(kind.hasStatistics && { eventStatisticsOpen: false }),
    [panel]: !latest[panel],
  };
}
