import { EndpointType } from '~/shared/enums';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { useDeviceConnection } from '~/ui/state/device/connection';
import { resetDevice } from '~/ui/state/device/requests';
import { useDevice } from '~/ui/state/device/store';
import styles from './device.module.css';

/** Offers to end the other instance's hold on an analyzer, after a connect has failed for it. */
export function ForceConnectDialog() {
  const { isInUse, setIsInUse } = useDeviceConnection();
  const { selectedEndpointType, selectedTcpDevice, selectedDevice } = useDevice().deviceState;
  const isTcp = selectedEndpointType === EndpointType.ENDPOINT_TYPE_TCP;
  const name = (isTcp ? selectedTcpDevice.endpoint.hostname : selectedDevice.product) || 'The selected device';
  const close = () => setIsInUse(false);

  function resetAndClose() {
    resetDevice();
    close();
  }

  return (
    <CvnModalWrapper width="30em">
      <VexaModal isOpen={isInUse} density="medium" onModalCloseRequest={close}>
        <VexaModalHeader slot="modal-header" density="medium" heading="Device already in use">
          <CvnIcon2 slot="icon" name="warning-s" className={styles.warning} />
        </VexaModalHeader>
        <div className={styles.paragraphs}>
          <p>{name} is currently connected from another instance of Vexa Analyzer Studio.</p>
          <p>To stop the existing session, reset the device and connect again.</p>
        </div>
        <VexaModalFooter slot="modal-footer" className={styles.apart}>
          <CvnButton2 id="force-connect-cancel-button" size="sm" kind="secondary" onClick={close}>
            Cancel
          </CvnButton2>
          <CvnButton2 id="force-connect-anyway-button" size="sm" kind="primary" onClick={resetAndClose}>
            Reset & Close
          </CvnButton2>
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}
