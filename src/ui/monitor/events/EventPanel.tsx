import { produce } from 'immer';
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { type FunctionId, LogLevels } from '../../../shared/enums';
import { getActiveFilterCategoryCount } from '../../../shared/event-filters';
import { ipcMessage } from '../../../shared/messages';
import { socket } from '../../bridge/bridge';
import { listenToHub } from '../../bridge/listen';
import { DataExportDialog } from '../../common/DataExportDialog';
import { type EventPanelAction, EventPanelLayout } from '../../common/EventPanelLayout';
import { hasEvents } from '../../state/event-rows';
import { monitorStore } from '../../state/monitor/store';
import { report } from '../../state/report';
import { EventFilterControls } from '../filters/EventFilterControls';
import { StatisticsPanel } from '../statistics/StatisticsPanel';
import { changeSelection, EventTable } from './EventTable';
import type { EventKind, EventRow } from './event-kind';
import { changeFilterState, useEventFilters } from './filter-state';

type SidePanel = 'filter' | 'statistics' | undefined;

/** One event table with what can be done to it, and its filters or the statistics beside it. */
export function EventPanel({ kind, id }: { kind: EventKind; id: FunctionId }) {
  const rows: EventRow[] = useStore(monitorStore, (state) => state[kind.rows]);
  const isDropped = useStore(monitorStore, (state) => state[kind.dropped]);
  const isSelected = useStore(
    monitorStore,
    (state) => state.monitorStatus[kind.selection].eventTrafficRowSelected !== '',
  );
  const isCommunicating = useStore(monitorStore, (state) => state.monitorConnectedStatus.isCommunicating);
  const { filters, ...open } = useEventFilters(kind, id);
  const [isExporting, setIsExporting] = useState(false);

  const isFilled = hasEvents(rows);
  const eventFormat = kind.getEventFormat(rows);
  const sidePanel: SidePanel = open[kind.filterOpen] ? 'filter' : open.eventStatisticsOpen ? 'statistics' : undefined;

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

  /** A click on the open one closes it. */
  function toggle(panel: SidePanel) {
    changeFilterState(
      kind,
      produce((state) => {
        const shown = panel === sidePanel ? undefined : panel;
        state[id].eventsFilters[kind.filterOpen] = shown === 'filter';
        if (kind.hasStatistics) state[id].eventsFilters.eventStatisticsOpen = shown === 'statistics';
      }),
    );
  }

  const { idPart } = kind;
  const actions: EventPanelAction[] = [
    {
      type: 'button',
      id: `${idPart}event-traffic-scroll-to-row-button-${id}`,
      title: 'Scroll to Selected Row',
      icon: 'focus-m',
      disabled: !isSelected || !isFilled,
      onClick: () => changeSelection(kind, { eventTrafficRowScrollTo: true }),
    },
    {
      type: 'button',
      id: `clear-${idPart}traffic-data-button-${id}`,
      title: kind.clearTitle,
      icon: 'delete-m',
      disabled: isCommunicating,
      onClick: clear,
    },
    {
      type: 'button',
      id: `export-${idPart}traffic-data-button-${id}`,
      title: kind.exportTitle,
      icon: 'download-m',
      disabled: isCommunicating,
      onClick: () => setIsExporting(true),
    },
    ...(kind.hasStatistics
      ? [
          {
            type: 'toggle' as const,
            id: `${idPart}event-traffic-enable-statistics-button-${id}`,
            title: 'Event Traffic Summary',
            icon: 'bar-chart-m',
            disabled: !isFilled,
            active: isFilled && sidePanel === 'statistics',
            onToggle: () => toggle('statistics'),
          },
        ]
      : []),
    {
      type: 'toggle',
      id: `${idPart}event-traffic-enable-filter-button-${id}`,
      title: 'Filter',
      icon: 'filter-m',
      disabled: !isFilled,
      active: isFilled && sidePanel === 'filter',
      badgeCount: getActiveFilterCategoryCount(filters),
      onToggle: () => toggle('filter'),
    },
  ];

  return (
    <>
      <EventPanelLayout
        title={kind.title}
        layoutKey={`${idPart}event-traffic-panel-layout-${id}`}
        actions={actions}
        table={<EventTable kind={kind} id={id} rows={rows} filters={filters} eventFormat={eventFormat} />}
        sidePanel={
          sidePanel === 'filter' ? (
            <EventFilterControls kind={kind} id={id} eventFormat={eventFormat} />
          ) : (
            <StatisticsPanel />
          )
        }
        showSidePanel={isFilled && sidePanel !== undefined}
        eventsDropped={isDropped}
        eventCount={rows.length}
        eventType={kind.noun}
      />
      <DataExportDialog
        dialogKey={`${idPart}event-traffic-export-dialog`}
        open={isExporting}
        onClose={() => setIsExporting(false)}
        onExport={(preferences) => kind.requestExport(preferences, id)}
        functionId={id}
      />
    </>
  );
}
