import { type ReactNode, useState } from 'react';
import {
  DialogContentHeading,
  DialogWideBoldLabelContainer,
  DialogWideControlContainer,
  DialogWideLabelContainer,
} from '~/ui/common/dialog';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { Tab, TabGroup, TabPane } from '~/ui/common/tabs';
import { CvnButton2 } from '~/ui/kit/react';
import { useStandaloneMode } from '~/ui/state/monitor/standalone';
import { useMonitorConnectedStatus, useStandalone } from '~/ui/state/monitor/store';
import { getErrorStr, getSessionErrorStr, mSToDaysHoursMin } from './card-texts';
import styles from './standalone.module.css';

const UNAVAILABLE = 'Standalone Information Unavailable';

const TABS = [
  { panel: 'sd-card-info', title: 'SD Card Info', Content: CardInfo },
  { panel: 'standalone-session-info', title: 'Standalone Session Info', Content: SessionInfo },
];

/** What the SD card holds, and the session that is connected. */
export function StandaloneCard({ open, onClose }: { open: boolean; onClose: () => void }) {
  const [shownTab, setShownTab] = useState('sd-card-info');
  const isStandalone = useStandaloneMode();
  return (
    <VexaModal isOpen={open} density="medium" onModalCloseRequest={onClose}>
      <VexaModalHeader slot="modal-header" heading={isStandalone ? 'SD Card Information' : UNAVAILABLE} />
      {open && !isStandalone && <DialogWideBoldLabelContainer>{UNAVAILABLE}</DialogWideBoldLabelContainer>}
      {open && isStandalone && (
        <TabGroup className={styles.card} onTabSelected={({ detail }) => setShownTab(String(detail))}>
          {TABS.map(({ panel, title }) => (
            <Tab key={panel} size="md" panel={panel} selected={panel === shownTab}>
              {title}
            </Tab>
          ))}
          {TABS.map(({ panel, Content }) => (
            <TabPane key={panel} slot="panel" name={panel}>
              <div className={styles.cardPage}>
                <Content />
              </div>
            </TabPane>
          ))}
        </TabGroup>
      )}
      <VexaModalFooter slot="modal-footer">
        <CvnButton2 onClick={onClose}>{isStandalone ? 'OK' : 'Close'}</CvnButton2>
      </VexaModalFooter>
    </VexaModal>
  );
}

const sessionColumns: DataGridColumn<{ sessionNum: number; duration: number; duration_min: string }>[] = [
  { field: 'sessionNum', headerName: 'Session', width: 80, sortable: false },
  { field: 'duration', headerName: 'Duration(ms)', sortable: false, cellClass: styles.number },
  { field: 'duration_min', headerName: 'Duration(dd:hh:MM:ss:mm)', flex: 1, sortable: false },
];

function CardInfo() {
  const { schema, numSessions, errors, sessions } = useStandalone().standalone;
  return (
    <>
      <DialogContentHeading>Global SD Card Information </DialogContentHeading>
      <Entry label="Schema:">{schema}</Entry>
      <Entry label="Num Sessions:">{numSessions}</Entry>
      <Entry label="Errors/Warnings:">{getErrorStr(errors)}</Entry>
      <DialogContentHeading>Session Info</DialogContentHeading>
      <DataGridTable
        rowData={sessions.map((duration, sessionNum) => ({
          sessionNum,
          duration,
          duration_min: mSToDaysHoursMin(duration),
        }))}
        columnDefs={sessionColumns}
        domLayout="autoHeight"
        rowHeight={20}
      />
    </>
  );
}

const columnsTriggers: DataGridColumn<{ triggerNum: number; start: number; end: number }>[] = [
  { field: 'triggerNum', headerName: 'Trigger', width: 80, sortable: false },
  { field: 'start', headerName: 'Start(ms)', flex: 1, sortable: false, cellClass: styles.number },
  { field: 'end', headerName: 'End(ms)', flex: 1, sortable: false, cellClass: styles.number },
];

function SessionInfo() {
  const { sessionNum, enabled, time, triggers, errors } = useStandalone().standalone.currSession;
  const { isCapturing } = useMonitorConnectedStatus().monitorConnectedStatus;
  return (
    <>
      <DialogContentHeading>Current Session Information </DialogContentHeading>
      <Entry label="Session Number:">{sessionNum < 0 ? 'Not connected' : sessionNum}</Entry>
      {enabled && (
        <>
          <Entry label="Current Session Time :">{isCapturing ? 'Not available while playing' : time}</Entry>
          <Entry label="Number of Triggers In Session:">{triggers.length}</Entry>
          <Entry label="Errors/Warnings:">{getSessionErrorStr(errors)}</Entry>
          <DialogContentHeading>Trigger Info</DialogContentHeading>
          <DataGridTable
            rowData={triggers.map((trigger, triggerNum) => ({ triggerNum, ...trigger }))}
            columnDefs={columnsTriggers}
            domLayout="autoHeight"
            rowHeight={20}
          />
        </>
      )}
    </>
  );
}

function Entry({ label, children }: { label: string; children: ReactNode }) {
  return (
    <DialogWideControlContainer>
      <DialogWideLabelContainer>{label}</DialogWideLabelContainer>
      <span>{children}</span>
    </DialogWideControlContainer>
  );
}
