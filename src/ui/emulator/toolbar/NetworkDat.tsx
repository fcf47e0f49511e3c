import type { ReactNode } from 'react';
import type { DatNodeInfo } from '~/shared/emulator';
import type { FunctionId } from '~/shared/enums';
import { DialogContentHeading } from '~/ui/common/dialog';
import { tip } from '~/ui/common/events/column-options';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnButton2 } from '~/ui/kit/react';
import type { DatInfoRecord } from '~/ui/state/emulator/status-record';
import { useEmulatorStatus } from '~/ui/state/emulator/store';
import styles from './NetworkDat.module.css';

/** From this length on a name may be cut off. */
const LONG_NAME = 12;

const inHex = ({ value }: { value?: number | null }) => `0x${Number(value).toString(16)}`;

const nodeInfoColumns: DataGridColumn<DatNodeInfo>[] = [
  {
    field: 'nodeName',
    headerName: 'Node',
    flex: 1,
    sortable: false,
    valueFormatter: ({ value }) => value || 'Unknown',
    cellTooltip: ({ nodeName }) => tip(nodeName, LONG_NAME),
  },
  { field: 'vendor', headerName: 'Vendor', sortable: false, width: 90, valueFormatter: inHex },
  { field: 'device', headerName: 'Product', sortable: false, width: 100 },
  { field: 'siRev', headerName: 'Version', sortable: false, width: 80, valueFormatter: inHex },
  { field: 'powerSrc', headerName: 'Power Src', sortable: false, width: 100 },
  { field: 'powerCfg', headerName: 'Power Cfg', sortable: false, width: 80 },
];

/** What the analyzer has read from the network file of a running main node. */
export function NetworkDat({ id, open, onClose }: { id: FunctionId; open: boolean; onClose: () => void }) {
  const { hasDatInfo, datInfo } = useEmulatorStatus(id);
  const size = hasDatInfo ? { width: '700px', height: '595px' } : {};
  return (
    <CvnModalWrapper {...size}>
      <VexaModal isOpen={open} onModalCloseRequest={onClose}>
        <VexaModalHeader
          slot="modal-header"
          heading={hasDatInfo ? 'Network File Settings' : 'Network File Settings Unavailable'}
        />
        {!hasDatInfo && <b>Could not obtain the .dat file information</b>}
        {hasDatInfo && open && <NetworkInfo info={datInfo} />}
        <VexaModalFooter slot="modal-footer">
          <CvnButton2 onClick={onClose}>Close</CvnButton2>
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}

function NetworkInfo({ info: { hostInfo, discInfo, faultInfo, mainInfo, subInfo } }: { info: DatInfoRecord }) {
  return (
    <div className={styles.info}>
      <section>
        <DialogContentHeading>Network Host Settings</DialogContentHeading>
        <dl>
          <Line label="Interface:">{hostInfo.interface}</Line>
          <Line label="Sample Rate:">{hostInfo.sampleRate / 1000}KHz</Line>
          {hostInfo.interface !== 'SPI' && <Line label="Speed:">{hostInfo.speed / 1000}KHz</Line>}
        </dl>
      </section>
      <section>
        <DialogContentHeading>Node Information</DialogContentHeading>
        <DataGridTable
          rowData={[mainInfo, ...subInfo]}
          columnDefs={nodeInfoColumns}
          domLayout="autoHeight"
          rowHeight={30}
          enableZebraTheme={false}
        />
      </section>
      <div className={styles.pair}>
        <section>
          <DialogContentHeading>Discovery Settings</DialogContentHeading>
          <dl className={styles.framed}>
            <Line label="Discovery Mode:">{discInfo.mode}</Line>
            <Line label="Discovery Start Delay(ms):">{discInfo.discStartDelayMs}</Line>
            <Line label="Re-Discovery Wait Time(ms):">{discInfo.reDiscWaitTimeMs}</Line>
            <Line label="Override Bus Self Discovery:">{describe(discInfo.overrideSelfDisc)}</Line>
            {discInfo.crossTalkFixEn !== 0 && <Line label="CrossTalkFix:">Enabled</Line>}
          </dl>
        </section>
        <section>
          <DialogContentHeading>Line Fault Settings</DialogContentHeading>
          <dl className={styles.framed}>
            <Line label="Line Fault Diagnostics:">{describe(faultInfo.lineFaultDiagEn)}</Line>
            <Line label="Auto-Rediscovery upon Faults:">{describe(faultInfo.reDiscoveryEn)}</Line>
            <Line label="Partial Discovery:">{describe(faultInfo.partialDiscoveryEn)}</Line>
            <Line label="Discovery Interval(ms):">{faultInfo.discIntervalMs}</Line>
          </dl>
        </section>
      </div>
    </div>
  );
}

function Line({ label, children }: { label: string; children: ReactNode }) {
  return (
    <>
      <dt>{label}</dt>
      <dd>{children}</dd>
    </>
  );
}

function describe(flag: unknown) {
  return flag === 0 ? 'Disabled' : 'Enabled';
}
