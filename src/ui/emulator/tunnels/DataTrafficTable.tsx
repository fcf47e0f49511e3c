import { useMemo } from 'react';
import type { DataTunnelRow } from '~/shared/emulator';
import type { FunctionId } from '~/shared/enums';
import { compileFilters } from '~/shared/event-filters';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { type DataTrafficFilters, hasDataTunnels } from '~/ui/state/emulator/data-tunnel-status';
import { useEmulatorDataTunnels } from '~/ui/state/emulator/store';

const ROW_HEIGHT = 32;

const dataTrafficColumns: DataGridColumn<DataTunnelRow>[] = [
  { field: 'streamId', headerName: 'Stream ID', width: 100 },
  { field: 'name', headerName: 'Stream Name', flex: 1, minWidth: 130 },
  { field: 'direction', headerName: 'Direction', width: 100 },
  { field: 'slotsUsed', headerName: 'Slots Used', width: 100 },
  { field: 'busSlot', headerName: 'Bus Slot', width: 100 },
  { field: 'type', headerName: 'Type', width: 100 },
  { field: 'dataRate', headerName: 'Data Rate', width: 80, valueFormatter: () => '--' }, // only audio has a level
];

/** The streams that pass the filters. */
export function DataTrafficTable({ id, rows }: { id: FunctionId; rows: DataTunnelRow[] }) {
  const tunnel = useEmulatorDataTunnels(id);
  const filters = tunnel.dataTunnelFilters;
  const isEmpty = !hasDataTunnels(tunnel); // which its one row says, whatever the filters are
  const shown = useMemo(() => (isEmpty ? rows : rows.filter(compileStreamFilters(filters))), [isEmpty, rows, filters]);
  return (
    <DataGridTable
      id={`emulator-data-traffic-table-${id}`}
      rowData={shown}
      columnDefs={dataTrafficColumns}
      rowHeight={ROW_HEIGHT}
      overlayNoRowsTemplate="<span>No stream matches the filters.</span>"
    />
  );
}

function compileStreamFilters({ directionUp, directionDown, busSlotsEnable, busSlot }: DataTrafficFilters) {
  const direction = directionUp ? 'Up' : 'Down';
  return compileFilters<DataTunnelRow>([
    { column: 'direction', texts: directionUp === directionDown ? [] : [direction] },
    { column: 'busSlot', texts: busSlotsEnable ? [busSlot] : [] },
  ]);
}
