import { useState } from 'react';
import { FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { ipc } from '~/ui/bridge/bridge';
import { VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnButton2 } from '~/ui/kit/react';
import { useAppState } from '~/ui/state/application/store';
import { getChosenDevice } from '~/ui/state/device/requests';
import { useDevice } from '~/ui/state/device/store';
import { notify } from '~/ui/state/report';
import styles from './help.module.css';
import { getMailLink, getMailText } from './support-mail';

const { AllFunction } = FunctionId;

/** Writes a mail to the support that already says what the user's setup is. */
export function SupportDialog() {
  const { appPath, versionInfo: versions, supportOpen, setSupportOpen } = useAppState();
  const { deviceState } = useDevice();
  const [isOpening, setIsOpening] = useState(false);
  const { analyzerType } = deviceState;
  const setup = { appPath, versions, analyzerType, serialNumber: getChosenDevice(deviceState).serialNumber };
  const close = () => setSupportOpen(false);

  async function openMailProgram() {
    setIsOpening(true);
    try {
      const { success, error } = await ipc.invoke(ipcMessage.SHELL_OPEN_EXTERNAL, getMailLink(setup));
      if (!success) throw new Error(error);
      close();
    } catch (error) {
      ipc.send(ipcMessage.LOG_MESSAGE, LogLevels.ERROR, `Support email not opened: ${error}`);
      notify('error', AllFunction, 'The email client could not be opened. Copy the email to the clipboard instead.');
    } finally {
      setIsOpening(false);
    }
  }

  async function copy() {
    if (!navigator.clipboard) {
      notify('error', AllFunction, 'Clipboard not available in this context.');
      return;
    }
    try {
      await navigator.clipboard.writeText(getMailText(setup));
      close();
      notify('success', AllFunction, 'Support email copied to clipboard.');
    } catch {
      notify('error', AllFunction, 'Failed to copy to clipboard.');
    }
  }

  return (
    <VexaModal isOpen={supportOpen} onModalCloseRequest={close}>
      <VexaModalHeader slot="modal-header" heading="Contact Support" />
      <div className={styles.text}>
        {!deviceState.isConnected && (
          <p id="support-device-state">
            Please close this dialog, connect your Vexa Bus Analyzer, and re-open this dialog to retrieve additional
            details about your setup.
          </p>
        )}
        <p>How would you like to generate the support email?</p>
      </div>
      <VexaModalFooter slot="modal-footer" style={{ gap: '1em' }}>
        <CvnButton2 id="support-copy-clipboard-button" kind="secondary" onClick={copy}>
          Copy to Clipboard
        </CvnButton2>
        <CvnButton2 id="support-launch-email-button" kind="primary" isProcessing={isOpening} onClick={openMailProgram}>
          Launch Default Email Client
        </CvnButton2>
      </VexaModalFooter>
    </VexaModal>
  );
}
