import { useState } from 'react';
import { EndpointType } from '~/shared/enums';
import { Endpoint } from '~/shared/ui-constants';
import { CVNPortalMultiTooltip, CVNPortalTooltip } from '~/ui/common/tooltips';
import {
  CvnButton2,
  CvnDropdown2,
  CvnDropdownGroup2,
  CvnDropdownOption2,
  CvnIcon2,
  CvnSegmentedButton2,
  CvnSegmentedControl2,
} from '~/ui/kit/react';
import { applicationStore, useAppState } from '~/ui/state/application/store';
import { useDeviceConnection } from '~/ui/state/device/connection';
import { getTcpAddress, isDeviceSelected, NO_DEVICES, toTcpDevice } from '~/ui/state/device/device-status';
import { useWritingFirmware } from '~/ui/state/device/firmware-update';
import { connectDevice, disconnectDevice, findDevices } from '~/ui/state/device/requests';
import { changeDevice, deviceStore, useDevice } from '~/ui/state/device/store';
import styles from './device.module.css';
import { EthernetAddDeviceDialog, ModalType } from './EthernetAddDeviceDialog';
import { ForceConnectDialog } from './ForceConnectDialog';
import { ResetControls } from './ResetControls';

const { ENDPOINT_TYPE_TCP, ENDPOINT_TYPE_USB } = EndpointType;

/** Where the analyzer is chosen and the connection to it begins and ends. */
export function DeviceControls() {
  const { deviceState } = useDevice();
  const { request } = useDeviceConnection();
  const { isConnected, isCommunicating, selectedEndpointType } = deviceState;
  const isLocked = isConnected || isCommunicating;
  const isWriting = useWritingFirmware();
  const isSelected = isDeviceSelected(deviceState, selectedEndpointType);
  const isTcp = selectedEndpointType === ENDPOINT_TYPE_TCP;
  const connectHelp = `${isConnected ? 'Disconnect from' : 'Connect to'} the selected device`;

  return (
    <div className={styles.controls}>
      <CvnSegmentedControl2
        id="endpoint-selection"
        value={isTcp ? Endpoint.ENDPOINT_TCP : Endpoint.ENDPOINT_USB}
        onSegmentChanged={({ detail }) => chooseEndpoint(detail.value as Endpoint)}
      >
        {Object.values(Endpoint).map((endpoint) => (
          <CvnSegmentedButton2
            key={endpoint}
            id={`endpoint-${endpoint}`}
            size="sm"
            value={endpoint}
            isDisabled={isLocked}
          >
            {endpoint}
          </CvnSegmentedButton2>
        ))}
      </CvnSegmentedControl2>

      <div className={`${styles.selection} ${isConnected ? styles.connected : ''}`}>
        {isTcp ? <TcpList isDisabled={isLocked} /> : <UsbList isDisabled={isLocked} />}
      </div>

      <CvnButton2
        id="device-connect"
        className={`${isSelected ? 'device-selected' : ''} ${isConnected ? styles.disconnect : ''}`}
        size="sm"
        kind="primary"
        isIconOnly
        isDisabled={isCommunicating || isWriting || !isSelected}
        isProcessing={isCommunicating && request === 'connection'}
        onClick={isConnected ? disconnectDevice : connectDevice}
      >
        <CvnIcon2 name="power-m" role="img" aria-label={connectHelp} />
      </CvnButton2>
      <CVNPortalTooltip triggerId="device-connect">{connectHelp}</CVNPortalTooltip>

      <ResetControls endPointSelectedValue={selectedEndpointType} />
      <ForceConnectDialog />
    </div>
  );
}

function UsbList({ isDisabled }: { isDisabled: boolean }) {
  const { selectedDevice, isCommunicating } = useDevice().deviceState;
  const { foundDevices, request } = useDeviceConnection();

  function choose(product: string) {
    const device = foundDevices.find((found) => found.product === product);
    if (device) changeDevice({ selectedDevice: device });
  }

  return (
    <>
      <CvnButton2
        id="device-refresh"
        size="sm"
        kind="ghost"
        isIconOnly
        isDisabled={isDisabled}
        isProcessing={isCommunicating && request === 'search'}
        onClick={findDevices}
      >
        <CvnIcon2 name="refresh-m" role="img" aria-label="Refresh the device list" />
      </CvnButton2>
      <CVNPortalTooltip triggerId="device-refresh">Refresh the device list</CVNPortalTooltip>
      <CvnDropdown2
        id="device-selection-usb"
        aria-label="Selected device"
        size="sm"
        forcePlacement="bottom"
        placeholder={NO_DEVICES}
        isDisabled={isDisabled}
        value={selectedDevice.product}
        onChanged={({ detail }) => choose(String(detail.value))}
      >
        {foundDevices
          .filter(({ endpointType }) => endpointType === ENDPOINT_TYPE_USB)
          .map(({ product }) => (
            <CvnDropdownOption2 key={product} size="sm" value={product}>
              {product}
            </CvnDropdownOption2>
          ))}
      </CvnDropdown2>
      <SearchHelp triggerId="device-selection-usb" />
    </>
  );
}

/** Analyzers on the network can't be searched for: the user names them. */
function TcpList({ isDisabled }: { isDisabled: boolean }) {
  const { ipAddress } = useAppState().preferences;
  const { deviceState } = useDevice();
  const [dialog, setDialog] = useState({ mode: ModalType.ADD_DEVICE, isOpen: false });
  const selected = getTcpAddress(deviceState);
  const hasOwn = ipAddress.length > 0 && (selected === NO_DEVICES || ipAddress.includes(selected));
  const listed = hasOwn ? ipAddress : [...ipAddress, selected]; // a script may have connected to another one

  function choose(value: string) {
    if (value === ModalType.ADD_DEVICE || value === ModalType.EDIT_DEVICE) setDialog({ mode: value, isOpen: true });
    else if (ipAddress.includes(value)) changeDevice({ selectedTcpDevice: toTcpDevice(value) });
  }

  return (
    <>
      <CvnDropdown2
        id="device-selection-ethernet"
        aria-label="Selected device"
        size="sm"
        forcePlacement="bottom"
        placeholder={NO_DEVICES}
        isDisabled={isDisabled}
        value={selected}
        onChanged={({ detail }) => choose(String(detail.value))}
      >
        {listed.map((address) => (
          <CvnDropdownOption2 key={address} size="sm" value={address}>
            {address}
          </CvnDropdownOption2>
        ))}
        <CvnDropdownGroup2>
          <CvnDropdownOption2 size="sm" value={ModalType.ADD_DEVICE}>
            <CvnIcon2 name="add-s" /> Add Device
          </CvnDropdownOption2>
          <CvnDropdownOption2 size="sm" value={ModalType.EDIT_DEVICE} isDisabled={ipAddress.length === 0}>
            <CvnIcon2 name="edit-s" /> Edit Devices
          </CvnDropdownOption2>
        </CvnDropdownGroup2>
      </CvnDropdown2>
      <SearchHelp triggerId="device-selection-ethernet" />
      <EthernetAddDeviceDialog
        modalType={dialog.mode}
        open={dialog.isOpen}
        onClose={() => setDialog({ ...dialog, isOpen: false })}
      />
    </>
  );
}

/** While nothing was found. */
function SearchHelp({ triggerId }: { triggerId: string }) {
  const { foundDevices } = useDeviceConnection();
  if (foundDevices.some(({ product }) => product !== NO_DEVICES)) return null;
  const text = 'Ensure the standalone switch is set to OFF on your board,\nthen refresh the list of devices.';
  return <CVNPortalMultiTooltip triggerId={triggerId} tooltipString={text} />;
}

function chooseEndpoint(endpoint: Endpoint) {
  const isTcp = endpoint === Endpoint.ENDPOINT_TCP;
  changeDevice({ selectedEndpointType: isTcp ? ENDPOINT_TYPE_TCP : ENDPOINT_TYPE_USB });
  const { selectedTcpDevice } = deviceStore.getState().deviceState;
  if (!isTcp || selectedTcpDevice.endpoint.hostname) return;
  const [firstAddress = ''] = applicationStore.getState().preferences.ipAddress;
  changeDevice({ selectedTcpDevice: toTcpDevice(firstAddress) });
}
