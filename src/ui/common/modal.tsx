import type { ComponentProps } from 'react';
import { CvnContainerHeader2, CvnModal2 } from '~/ui/kit/react';
import styles from './dialog.module.css';
import { styled } from './styled';

/**
 * The frame of every dialog. It never closes itself: `onModalCloseRequest` clears the flag that the dialog gives as `isOpen`.
 *
 *     <CvnModalWrapper width="31em">
 *       <VexaModal isOpen={open} onModalCloseRequest={onClose}>
 *         <VexaModalHeader slot="modal-header" heading="Settings" />
 *         ...
 *         <VexaModalFooter slot="modal-footer">a message, then buttons</VexaModalFooter>
 *       </VexaModal>
 *     </CvnModalWrapper>
 */
export function VexaModal(properties: ComponentProps<typeof CvnModal2>) {
  return <CvnModal2 overlayDismiss={false} density="low" {...properties} />;
}

export function VexaModalHeader(properties: ComponentProps<typeof CvnContainerHeader2>) {
  return <CvnContainerHeader2 density="low" {...properties} />;
}

export const VexaModalFooter = styled('div', styles.footer);
/** Controls for the whole of what scrolls below them, in a modal of medium density. */
export const VexaModalBar = styled('div', styles.bar);

const Size = styled('div', styles.size);

/** Sizes the modal inside it, whose content then scrolls. The modal's own style may say otherwise. */
export function CvnModalWrapper({
  width,
  height,
  style,
  ...properties
}: ComponentProps<'div'> & { width?: string; height?: string }) {
  const size = { '--cvn-modal-width': width, '--cvn-modal-height': height };
  return <Size style={{ ...size, ...style }} {...properties} />;
}
