import type { AnalyzerTypeInfo, Device, NetworkConfig, PersonalityModuleRecord } from '~/shared/device';
import { AnalyzerType, EndpointType, FunctionId, LogLevels } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { SDKCodes } from '~/shared/sdk-codes';
import { PartNumber, Transceivers } from '~/shared/transceivers';
import { isOfOther, listenToHub } from '~/ui/bridge/listen';
import { connectionStore } from '~/ui/state/device/connection';
import {
  type DeviceRecord,
  defaultNetworkConfig,
  empty,
  toTcpDevice,
  unknownModule,
} from '~/ui/state/device/device-status';
import { readNetworkConfig } from '~/ui/state/device/network-config';
import { getChosenDevice } from '~/ui/state/device/requests';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { moveTcpDevice, nameTcpDevice } from '~/ui/state/device/tcp-devices';
import { report } from '~/ui/state/report';

const { AllFunction } = FunctionId;
const { ERROR, WARN, INFO } = LogLevels;
const { VexaA_UNKNOWN } = AnalyzerType;

const { setFoundDevices, setIsInUse } = connectionStore.getState();

/** Follows searches for analyzers, and the connection to one, whoever asked for it. */
export function startDeviceConnection() {
  return listenToHub({
    VEXA_ANALYZER_DEVICE_FOUND({ devices }) {
      const found = nameDevices(devices.filter(isComplete));
      const text = `${found.length} suitable device(s) found.`;
      report(AllFunction, INFO, found.length > 0 ? text : 'USB is connected, but no suitable device(s) found.');
      takeFoundDevices(found);
    },

    VEXA_ANALYZER_DEVICE_NOT_FOUND() {
      report(AllFunction, WARN, 'No suitable devices found.');
      takeFoundDevices([]);
    },

    VEXA_ANALYZER_DEVICE_CONNECTED(answer) {
      const { device } = answer;
      const isTcp = device.endpointType === EndpointType.ENDPOINT_TYPE_TCP;
      const name = isTcp ? `Hostname ${device.endpoint.hostname}` : `Serial ${device.serialNumber}`;
      report(AllFunction, INFO, `Device connected - ${name}.`);
      endRequest();
      takeConnection(answer);
    },

    VEXA_ANALYZER_DEVICE_NOT_CONNECTED({ rc: { rc, extraInfo } }) {
      if (rc === SDKCodes.QEL_SDK_FW_ALREADY_CONNECTED) setIsInUse(true);
      else report(AllFunction, ERROR, explainFailedConnect(rc, extraInfo));
      endRequest(); // an earlier connection stays
    },

    VEXA_ANALYZER_DEVICE_DISCONNECTED(_code, unplugged, isReset) {
      if (!isReset) return takeDisconnect(unplugged);
      report(AllFunction, INFO, 'Device disconnected.');
      endByReset();
    },

    VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED({ reason, message, uiErrorRequired, askedBy }, unplugged) {
      if (uiErrorRequired) {
        report(AllFunction, ERROR, 'Could not disconnect from device.');
        endConnection();
      } else if (reason === 'no_device' && deviceStore.getState().deviceState.isConnected) {
        takeDisconnect(unplugged); // the service has lost the analyzer without the window knowing
      } else if (!isOfOther(askedBy)) {
        if (reason === 'firmware_update') report(AllFunction, WARN, message);
        endRequest();
      }
    },
  });
}

function takeDisconnect(unplugged: boolean) {
  const lost = 'Could not communicate with the device.  The device has been disconnected.';
  report(AllFunction, INFO, unplugged ? lost : 'Device disconnected.');
  endConnection();
}

function endRequest() {
  changeDevice({ isCommunicating: false });
}

/** The selections and the last known settings stay. */
export function endConnection() {
  changeDevice({
    isConnected: false,
    isCommunicating: false,
    analyzerType: VexaA_UNKNOWN,
    pmType1: unknownModule,
    pmType2: unknownModule,
  });
}

/** The analyzer will be back, as the one that it was. It takes up the settings that waited for this. */
export function endByReset() {
  const { deviceState } = deviceStore.getState();
  const { isConnected, networkConfig, pendingNetworkConfig: saved } = deviceState;
  const { endpoint } = getChosenDevice(deviceState);
  const names = [networkConfig.ipAddress, networkConfig.deviceHostName];
  // After a disconnect the user may have chosen another one.
  const isKnown = isConnected || ('hostname' in endpoint && names.includes(endpoint.hostname));
  if (isKnown) moveTcpDevice(networkConfig, saved);
  const pendingNetworkConfig = defaultNetworkConfig;
  changeDevice({ isConnected: false, isCommunicating: false, savedAudioProps: undefined, pendingNetworkConfig });
}

// --------------------------------------------------------------------------------------------------------------- search

/** Leaves out what only looks like an analyzer. */
function isComplete({ endpointType, endpoint, product }: Device) {
  if (!product) return false;
  if (endpointType === EndpointType.ENDPOINT_TYPE_USB) return Boolean(endpoint.manufacturer || endpoint.port);
  return endpointType === EndpointType.ENDPOINT_TYPE_TCP && Boolean(endpoint.hostname && endpoint.port);
}

/** Two analyzers may be of one kind, so each product is followed by what tells them apart. */
function nameDevices(devices: Device[]) {
  return devices.map((device, position) => {
    const identifier = device.serialNumber || device.endpoint.port || `#${position}`;
    return { ...device, product: `${device.product} (${identifier})` };
  });
}

/** A connected analyzer stays chosen. */
function takeFoundDevices(found: Device[]) {
  const { isConnected, selectedEndpointType, selectedDevice } = deviceStore.getState().deviceState;
  const isUsed = isConnected && selectedEndpointType === EndpointType.ENDPOINT_TYPE_USB;
  if (isUsed && !found.some(({ product }) => product === selectedDevice.product)) found.push(selectedDevice);
  if (found.length === 0) found.push(empty);
  changeDevice({ isCommunicating: false, selectedDevice: isUsed ? selectedDevice : found[0]! });
  setFoundDevices(found);
}

// -------------------------------------------------------------------------------------------------------------- connect

function explainFailedConnect(code: number, extraInfo: string) {
  const text =
    code === SDKCodes.QEL_SDK_USB_PD_ERROR
      ? 'Could not connect to the device because of insufficient power.\nEnsure that the device is powered by a 24V external power supply.'
      : 'Could not connect to the device.\nEnsure that stand-alone mode is disabled on the board.\nIf the board was just reset, try again in a few seconds.';
  return extraInfo ? `${text}\n${extraInfo}.` : text;
}

/** What the analyzer is and can do; a script may have connected to another one than the one shown. */
export function takeConnection({ run, device: connected, rc }: HubReports['VEXA_ANALYZER_DEVICE_CONNECTED'][0]) {
  const { versionResult, audioProps, networkConfig } = rc;
  const analyzerType = Number.parseInt(versionResult.analyzerBoxType, 10) || VexaA_UNKNOWN;
  changeDevice({
    ...select(connected, analyzerType),
    analyzerType,
    ...readModules(versionResult),
    ...(audioProps && {
      audioProps: { sampleRateHz: audioProps.sampleRate ?? 0, usbResolution: audioProps.usbResolution ?? 0 },
    }),
    ...(networkConfig && toNetworkConfigs(readNetworkConfig(networkConfig))),
    run,
    isConnected: true,
  });
}

/** What was saved for this analyzer waits for its reset. */
function toNetworkConfigs(networkConfig: NetworkConfig): Partial<DeviceRecord> {
  const { macAddress } = deviceStore.getState().deviceState.pendingNetworkConfig;
  const isWaiting = macAddress === networkConfig.macAddress && macAddress !== defaultNetworkConfig.macAddress;
  return { networkConfig, ...(!isWaiting && { pendingNetworkConfig: networkConfig, savedAudioProps: undefined }) };
}

function select(connected: Device, analyzerType: AnalyzerType): Partial<DeviceRecord> {
  const selectedEndpointType = connected.endpointType;
  if (connected.endpointType === EndpointType.ENDPOINT_TYPE_TCP) {
    return { selectedEndpointType, selectedTcpDevice: toTcpDevice(nameTcpDevice(connected.endpoint), analyzerType) };
  }
  const { foundDevices } = connectionStore.getState();
  const found = foundDevices.find(({ serialNumber }) => serialNumber === connected.serialNumber);
  const selectedDevice = found ?? nameDevices([connected])[0]!;
  if (!found) setFoundDevices([...foundDevices.filter((each) => each !== empty), selectedDevice]);
  return { selectedEndpointType, selectedDevice };
}

function readModules(info: AnalyzerTypeInfo): Partial<DeviceRecord> {
  const { pm1Device, pm1MonSupported, pm1EmuMainSupported, pm1EmuSubSupported } = info;
  const { pm2Device, pm2MonSupported, pm2EmuMainSupported, pm2EmuSubSupported } = info;
  return {
    pmType1: readModule(pm1Device, pm1MonSupported, pm1EmuMainSupported, pm1EmuSubSupported),
    pmType2: readModule(pm2Device, pm2MonSupported, pm2EmuMainSupported, pm2EmuSubSupported),
  };
}

function readModule(name: string, monitor: number, main: number, sub: number): PersonalityModuleRecord {
  const part = Transceivers.find(({ displayName }) => displayName === name);
  if (!part || part.partNumber === PartNumber.UNKNOWN) return unknownModule;
  return {
    Transceiver: part.partNumber,
    MonitorCapable: monitor === 1,
    EmulatorMainCapable: main === 1,
    EmulatorSubCapable: sub === 1,
  };
}
