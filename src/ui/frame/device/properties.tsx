import type { ReactNode } from 'react';
import { ResetAction } from '../../../shared/enums';
import { VexaModalFooter } from '../../common/modal';
import { CvnAccordion2, CvnButton2, CvnTag2 } from '../../kit/react';
import { useEmulatorConnectedStatus } from '../../state/emulator/store';
import { useMonitorConnectedStatus } from '../../state/monitor/store';
import styles from './properties.module.css';

/** What the dialogs for the analyzer's audio and network settings have in common. */

/** The settings can be looked at, but not changed, while the monitor or an emulator runs. */
export function useIsEditable() {
  const { monitorConnectedStatus } = useMonitorConnectedStatus();
  const { emulatorConnectedStatus } = useEmulatorConnectedStatus();
  return ![monitorConnectedStatus, ...emulatorConnectedStatus].some(({ isConnected }) => isConnected);
}

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <CvnAccordion2 isOpen>
      <span slot="header">{title}</span>
      <div slot="content" className={styles.section}>
        {children}
      </div>
    </CvnAccordion2>
  );
}

export function Lines({ children }: { children: ReactNode }) {
  return <dl className={styles.lines}>{children}</dl>;
}

export function Line({ label, children }: { label: string; children: ReactNode }) {
  return (
    <>
      <dt>{label}</dt>
      <dd>{children}</dd>
    </>
  );
}

export function PendingNote() {
  return (
    <CvnTag2 emphasis="subtle" size="md" status="info" withIcon={false}>
      Changes will only apply after the device is reset
    </CvnTag2>
  );
}

export function PropertiesFooter({
  slot,
  canSave,
  isInvalid = false,
  onSave,
  onClose,
}: {
  slot: string;
  canSave: boolean;
  isInvalid?: boolean;
  onSave: (reset: ResetAction) => void;
  onClose: () => void;
}) {
  return (
    <VexaModalFooter slot={slot}>
      {canSave ? (
        <>
          <CvnButton2 size="sm" kind="secondary" isDisabled={isInvalid} onClick={() => onSave(ResetAction.NO_RESET)}>
            Save Without Resetting
          </CvnButton2>
          <CvnButton2 size="sm" kind="primary" isDisabled={isInvalid} onClick={() => onSave(ResetAction.RESET_DEVICE)}>
            Reset & Close
          </CvnButton2>
        </>
      ) : (
        <CvnButton2 size="sm" kind="primary" onClick={onClose}>
          Close
        </CvnButton2>
      )}
    </VexaModalFooter>
  );
}
