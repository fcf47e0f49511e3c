import { CvnButton2 } from '~/ui/kit/react';
import { VexaModal, VexaModalFooter, VexaModalHeader } from './modal';

/** Two ways on. The actions clear `open`; leaving the dialog in any other way is the secondary one, if nothing else is given. */
export function ConfirmationDialog(dialog: {
  open: boolean;
  titleText: string;
  confirmationText: string;
  confirmationSubText: string;
  primaryButtonText: string;
  secondaryButtonText: string;
  onPrimaryAction: () => void;
  onSecondaryAction: () => void;
  onDismiss?: () => void;
  allowOverlayDismiss?: boolean;
}) {
  return (
    <VexaModal
      isOpen={dialog.open}
      overlayDismiss={dialog.allowOverlayDismiss ?? false}
      onModalCloseRequest={dialog.onDismiss ?? dialog.onSecondaryAction}
    >
      <VexaModalHeader slot="modal-header" heading={dialog.titleText} />
      {dialog.confirmationText}
      <br />
      {dialog.confirmationSubText}
      <VexaModalFooter slot="modal-footer" style={{ gap: '12px' }}>
        <CvnButton2 id="confirm-dialog-reject-button" kind="secondary" onClick={dialog.onSecondaryAction}>
          {dialog.secondaryButtonText}
        </CvnButton2>
        <CvnButton2 id="confirm-dialog-confirm-button" kind="primary" onClick={dialog.onPrimaryAction}>
          {dialog.primaryButtonText}
        </CvnButton2>
      </VexaModalFooter>
    </VexaModal>
  );
}
