import { useState } from 'react';
import { HostnameSize } from '~/shared/ui-constants';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnButton2, CvnDropdown2, CvnDropdownOption2, CvnInputField2 } from '~/ui/kit/react';
import { useAppState } from '~/ui/state/application/store';
import { addTcpDevice, changeTcpDevice, findAddressProblem, forgetTcpDevice } from '~/ui/state/device/tcp-devices';
import styles from './device.module.css';

/** The values stand for the dialog in the list of analyzers. */
export enum ModalType {
  ADD_DEVICE = 'add-device',
  EDIT_DEVICE = 'edit-device',
}

/** Adds an analyzer on the network to the list, changes one or takes it out. */
export function EthernetAddDeviceDialog({
  modalType,
  open,
  onClose,
}: {
  modalType: ModalType;
  open: boolean;
  onClose: () => void;
}) {
  const { ipAddress } = useAppState().preferences;
  const [typed, setTyped] = useState('');
  const [chosen, setChosen] = useState('');
  const isEditing = modalType === ModalType.EDIT_DEVICE;
  const others = ipAddress.filter((address) => !isEditing || address !== chosen);
  const problem = typed && findAddressProblem(typed, others);

  function choose(address: string) {
    setChosen(address);
    setTyped(address);
  }

  function close() {
    choose('');
    onClose();
  }

  const canSave = typed !== '' && problem === '' && (!isEditing || chosen !== '');
  function save() {
    if (!canSave) return;
    if (isEditing) changeTcpDevice(chosen, typed);
    else addTcpDevice(typed);
    close();
  }

  return (
    <CvnModalWrapper width="390px" height={isEditing ? '380px' : '300px'}>
      <VexaModal isOpen={open} onModalCloseRequest={close}>
        <VexaModalHeader slot="modal-header" heading={isEditing ? 'Edit Devices' : 'Add TCP Device'} />
        <div className={styles.fields}>
          {isEditing && (
            <CvnDropdown2
              id="ip-address-or-hostname-dropdown"
              title="Device"
              label="Device"
              isRequired
              autoFocus
              size="sm"
              forcePlacement="bottom"
              value={chosen}
              onChanged={({ detail }) => choose(String(detail.value))}
            >
              {ipAddress.map((address) => (
                <CvnDropdownOption2 key={address} size="sm" value={address}>
                  {address}
                </CvnDropdownOption2>
              ))}
            </CvnDropdown2>
          )}
          <CvnInputField2
            id={`device-ip-address-or-hostname-input-${modalType}`}
            label="IP Address or Hostname"
            isRequired
            isAutoFocused={!isEditing}
            isClearable
            isFullWidth
            maxLength={HostnameSize.VEXAA2_SDK_HOSTNAME_SIZE}
            size="sm"
            value={typed}
            status={problem ? 'error' : 'normal'}
            helperText={problem}
            onCvnInput={({ detail }) => setTyped(detail.value)}
            onKeyDown={(press) => {
              if (press.key !== 'Enter') return;
              press.preventDefault(); // or it would also press what has the focus once the dialog is closed
              save();
            }}
          />
        </div>
        <VexaModalFooter slot="modal-footer">
          {isEditing ? (
            <>
              <CvnButton2
                id="ethernet-forget-device-button"
                size="sm"
                kind="secondary"
                isDisabled={!chosen || problem !== ''}
                onClick={() => {
                  forgetTcpDevice(chosen);
                  close();
                }}
              >
                Forget Device
              </CvnButton2>
              <CvnButton2
                id="ethernet-edit-device-button"
                size="sm"
                kind="primary"
                isDisabled={!canSave}
                onClick={save}
              >
                Save
              </CvnButton2>
            </>
          ) : (
            <CvnButton2 id="ethernet-add-device-button" size="sm" kind="primary" isDisabled={!canSave} onClick={save}>
              Add Device
            </CvnButton2>
          )}
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}
