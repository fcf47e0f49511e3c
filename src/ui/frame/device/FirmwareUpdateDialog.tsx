import { useEffect } from 'react';
import { VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnButton2, CvnProgressBar2 } from '~/ui/kit/react';
import { useAppState } from '~/ui/state/application/store';
import {
  cancelFirmwareUpdate,
  FirmwareDownloadState,
  firmwareStore,
  startFirmwareUpdate,
  useFirmwareUpdate,
} from '~/ui/state/device/firmware-update';
import { resetDevice } from '~/ui/state/device/requests';
import { useEmulatorsRunning } from '~/ui/state/emulator/store';
import { useMonitorConnectedStatus } from '~/ui/state/monitor/store';
import { getFirmwareImage, getFirmwareView } from './firmware-view';

const { Available, Unavailable, Downloading, DownloadCommit } = FirmwareDownloadState;

/** Writes the firmware that comes with the application into the analyzer. */
export function FirmwareUpdateDialog({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { versionInfo } = useAppState();
  const { monitorConnectedStatus } = useMonitorConnectedStatus();
  const { downloadState, progress, errorText } = useFirmwareUpdate();
  const running = [monitorConnectedStatus.isConnected, ...useEmulatorsRunning()];
  const { action, text, bar } = getFirmwareView(downloadState, versionInfo, running, errorText);
  const { path } = getFirmwareImage(versionInfo);

  useEffect(() => {
    firmwareStore.setState({ isShown: open });
    return () => firmwareStore.setState({ isShown: false });
  }, [open]);

  /** The new firmware starts with the reset. Should that fail, the dialog asks for it again. */
  function resetAndClose() {
    resetDevice();
    onClose();
  }

  function drawButtons() {
    switch (downloadState) {
      case Downloading:
      case DownloadCommit:
        return (
          <CvnButton2
            id="cancel-update-firmware-button"
            size="sm"
            kind="primary"
            isDisabled={downloadState === DownloadCommit}
            onClick={cancelFirmwareUpdate}
          >
            Cancel
          </CvnButton2>
        );
      case Available:
      case Unavailable:
        return (
          <>
            <CvnButton2
              id="close-firmware-dialog-button"
              size="sm"
              kind={downloadState === Available ? 'secondary' : 'primary'}
              onClick={onClose}
            >
              Close
            </CvnButton2>
            {downloadState === Available && (
              <CvnButton2
                id="update-firmware-button"
                size="sm"
                kind="primary"
                isDisabled={path === 'Unknown'}
                onClick={() => startFirmwareUpdate(path)}
              >
                {action}
              </CvnButton2>
            )}
          </>
        );
      default:
        return (
          <CvnButton2 id="reset-update-firmware-button" size="sm" kind="primary" onClick={resetAndClose}>
            Reset and Close
          </CvnButton2>
        );
    }
  }

  return (
    <VexaModal isOpen={open} density="medium" onModalCloseRequest={onClose}>
      <VexaModalHeader slot="modal-header" density="medium" heading={`Firmware ${action}`} />
      {bar ? (
        <CvnProgressBar2
          id="firmware-update-progress-bar"
          value={progress.percent}
          label={text}
          inlineMessage={bar.message}
          status={bar.status ?? 'info'}
          indeterminate={downloadState === DownloadCommit}
        />
      ) : (
        <strong id="firmware-update-ui-title">{text}</strong>
      )}
      <VexaModalFooter slot="modal-footer">{drawButtons()}</VexaModalFooter>
    </VexaModal>
  );
}
