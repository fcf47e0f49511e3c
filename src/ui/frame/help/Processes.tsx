import type { DataGridColumn } from '~/ui/common/grid/columns';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { CvnTag2 } from '~/ui/kit/react';
import { useMenuDialogs } from '~/ui/state/device/store';
import styles from './help.module.css';
import { getProcessRows, type ProcessRow } from './process-rows';

const COLUMNS: DataGridColumn<ProcessRow>[] = [
  { headerName: 'Process', field: 'process', flex: 1, minWidth: 150 },
  { headerName: 'Description', field: 'description', flex: 1.5, minWidth: 200 },
  { headerName: 'PID', field: 'id', flex: 0.5, minWidth: 80 },
];

export function Processes() {
  const { processInfo } = useMenuDialogs();
  return (
    <div className={styles.processes}>
      <CvnTag2 emphasis="subtle" size="md" status="info" iconName="info-s">
        Vexa Analyzer Studio uses processes to ensure stability and responsiveness.
      </CvnTag2>
      <div className={styles.processTable}>
        <DataGridTable rowData={processInfo && getProcessRows(processInfo)} columnDefs={COLUMNS} />
      </div>
    </div>
  );
}
