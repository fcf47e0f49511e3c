import { useEffect } from 'react';
import { useStore } from 'zustand';
import { type FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import { EventPanel } from '~/ui/common/events/EventPanel';
import { StatisticsPanel } from '~/ui/monitor/statistics/StatisticsPanel';
import { clearEvents } from '~/ui/state/events';
import { monitorStore } from '~/ui/state/monitor/store';
import { report } from '~/ui/state/report';
import { useColumnPersistence } from './column-persistence';
import type { MonitorEventKind } from './monitor-event-kind';

/** One event table of the monitor, with its filters or the statistics beside it. */
export function MonitorEventPanel({ kind, id }: { kind: MonitorEventKind; id: FunctionId }) {
  const isCommunicating = useStore(monitorStore, (state) => state.monitorConnectedStatus.isCommunicating);
  const columns = useColumnPersistence(kind.table);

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
    clearEvents(kind.table);
    report(id, LogLevels.INFO, kind.clearReport);
  }

  return (
    <EventPanel
      kind={kind}
      id={id}
      table={kind.table}
      isLocked={isCommunicating}
      onClear={clear}
      onExport={(preferences) => kind.requestExport(preferences, id)}
      statistics={kind.hasStatistics && <StatisticsPanel />}
      columnPersistence={{
        columnWidth: columns.columnWidth,
        columnOrder: columns.columnOrder,
        onColumnWidthChange: columns.handleColumnWidthChange,
        onColumnOrderChange: columns.handleColumnOrderChange,
      }}
    />
  );
}
