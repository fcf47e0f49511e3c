import { useStore } from 'zustand';
import type { TableColumnConfig } from '~/shared/project';
import type { MonitorTableKey } from '~/ui/state/events';
import { updateMonitorSettings } from '~/ui/state/monitor/settings';
import { projectStore } from '~/ui/state/project/store';

const AS_DEFINED: TableColumnConfig = { columnWidths: {}, columnOrder: [] };

/** Keeps the widths and the order of a table's columns in the project. */
export function useColumnPersistence(tableKey: MonitorTableKey) {
  const stored = useStore(projectStore, ({ projectState }) => projectState.monitorDevice.tableColumnConfig?.[tableKey]);
  const { columnWidths, columnOrder } = { ...AS_DEFINED, ...stored };

  function change(changes: Partial<TableColumnConfig>) {
    const { tableColumnConfig } = projectStore.getState().projectState.monitorDevice;
    const config = { ...AS_DEFINED, ...tableColumnConfig?.[tableKey], ...changes };
    updateMonitorSettings({ tableColumnConfig: { ...tableColumnConfig, [tableKey]: config } });
  }
  return {
    columnWidth: columnWidths,
    columnOrder,
    handleColumnWidthChange: (widths: Record<string, number>) => change({ columnWidths: widths }),
    handleColumnOrderChange: (order: string[]) => change({ columnOrder: order }),
  };
}
