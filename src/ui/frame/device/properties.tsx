import type { ReactNode } from 'react';
import { ResetAction } from '~/shared/enums';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnAccordion2, CvnButton2, CvnTag2 } from '~/ui/kit/react';
import { useEmulatorsRunning } from '~/ui/state/emulator/store';
import { useMonitorConnectedStatus } from '~/ui/state/monitor/store';
import styles from './properties.module.css';

/**
 * Settings of the analyzer beside those that were saved for it and wait for a reset. They can be looked at, but not
 * changed, while the monitor or an emulator runs.
 */
export function PropertiesDialog({
  heading,
  height,
  isPending,
  connectedTitle,
  connected,
  pending,
  settings,
  canSave,
  isInvalid = false,
  onSave,
  onClose,
}: {
  heading: string;
  /** Of the dialog with settings to change. */
  height?: string;
  isPending: boolean;
  connectedTitle: string;
  /** What the analyzer has, as `Lines`. */
  connected: ReactNode;
  /** What waits for the reset, as `Lines`. */
  pending: ReactNode;
  /** What the user changes. */
  settings: ReactNode;
  canSave: boolean;
  isInvalid?: boolean;
  onSave: (reset: ResetAction) => void;
  onClose: () => void;
}) {
  const isEditable = useIsEditable();

  function drawContent() {
    if (!isEditable) {
      return (
        <>
          {isPending && <h3>{connectedTitle}</h3>}
          {connected}
          {isPending && (
            <>
              <hr />
              <h3>Pending Settings</h3>
              {pending}
            </>
          )}
          <p className={styles.quiet}>Stop monitor and emulators to change settings</p>
        </>
      );
    }
    if (!isPending) {
      return (
        <>
          {settings}
          <p className={styles.quiet}>No pending settings</p>
        </>
      );
    }
    return (
      <>
        <Section title={connectedTitle}>{connected}</Section>
        <Section title="Pending Settings">{settings}</Section>
        <CvnTag2 emphasis="subtle" size="md" status="info" withIcon={false}>
          Changes will only apply after the device is reset
        </CvnTag2>
      </>
    );
  }

  return (
    <CvnModalWrapper width="29em" height={isEditable ? height : undefined}>
      <VexaModal isOpen onModalCloseRequest={onClose}>
        <VexaModalHeader slot="modal-header" heading={heading} />
        <div className={`${styles.content} ${isEditable ? '' : styles.readOnly}`}>{drawContent()}</div>
        {isEditable && (
          <VexaModalFooter slot="modal-footer">
            {canSave ? (
              <>
                <CvnButton2
                  size="sm"
                  kind="secondary"
                  isDisabled={isInvalid}
                  onClick={() => onSave(ResetAction.NO_RESET)}
                >
                  Save Without Resetting
                </CvnButton2>
                <CvnButton2
                  size="sm"
                  kind="primary"
                  isDisabled={isInvalid}
                  onClick={() => onSave(ResetAction.RESET_DEVICE)}
                >
                  Reset & Close
                </CvnButton2>
              </>
            ) : (
              <CvnButton2 size="sm" kind="primary" onClick={onClose}>
                Close
              </CvnButton2>
            )}
          </VexaModalFooter>
        )}
      </VexaModal>
    </CvnModalWrapper>
  );
}

function useIsEditable() {
  const { monitorConnectedStatus } = useMonitorConnectedStatus();
  return ![monitorConnectedStatus.isConnected, ...useEmulatorsRunning()].includes(true);
}

function Section({ title, children }: { title: string; children: ReactNode }) {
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
