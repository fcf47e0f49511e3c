import type { ICellRendererParams } from 'ag-grid-community';
import { useMemo } from 'react';
import type { FunctionId } from '~/shared/enums';
import type { RegisterEntry } from '~/shared/registers/model';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { EllipsisText } from '~/ui/common/layout';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { getNodeName } from '~/ui/state/emulator/emulator-status';
import { createStep } from '~/ui/state/emulator/register-status';
import { changeEmulatorRegister, getEmulatorRegister, getEmulatorStatus } from '~/ui/state/emulator/store';
import styles from './AdvancedRegisterList.module.css';

const ROW_HEIGHT = 30;

/** The registers from which the steps of a sequence are picked. */
export function AdvancedRegisterList({
  id,
  registers,
  subject,
}: {
  id: FunctionId;
  registers: RegisterEntry[];
  subject: string;
}) {
  const columns = useMemo(() => getColumns(id), [id]);
  return (
    <DataGridTable
      id={`advanced-register-list-${id}`}
      className="advanced-register-list-table"
      headerHeight={0}
      rowHeight={ROW_HEIGHT}
      columnDefs={columns}
      subject={subject}
      rowData={registers}
      getRowId={({ data }) => String(data.address)}
      overlayNoRowsTemplate="<span>No register matches.</span>"
    />
  );
}

function getColumns(id: FunctionId): DataGridColumn<RegisterEntry>[] {
  return [
    {
      field: 'name',
      flex: 1,
      sortable: false,
      resizable: false,
      cellClass: styles.cell,
      cellTooltip: ({ name }) => name,
      tooltipPlacement: 'right',
      cellRenderer: ({ data }: ICellRendererParams<RegisterEntry>) =>
        data && (
          <>
            <EllipsisText
              id={`emulator-device-config-advanced-register-list-cell-${data.name}-name-${id}`}
              className={styles.name}
              onDoubleClick={() => addToSequence(id, data)}
            >
              {data.name}
            </EllipsisText>
            <CvnButton2
              title="Add register to sequence"
              kind="ghost"
              size="xs"
              isIconOnly
              onClick={() => addToSequence(id, data)}
            >
              <CvnIcon2 name="add-m" role="img" aria-label={`Add ${data.name} to sequence`} />
            </CvnButton2>
          </>
        ),
    },
  ];
}

function addToSequence(id: FunctionId, register: RegisterEntry) {
  const { steps, listNode } = getEmulatorRegister(id);
  const step = createStep(register, listNode, getNodeName(getEmulatorStatus(id), listNode));
  changeEmulatorRegister(id, { steps: [...steps, step] });
}
