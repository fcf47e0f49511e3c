import { getAnalyzerByType } from '~/shared/analyzers';
import type { AudioProps, Device, NetworkConfig, PersonalityModuleRecord, TcpDevice, UsbDevice } from '~/shared/device';
import { AnalyzerType, EmulatorType, EndpointType, PersonalityModule } from '~/shared/enums';
import type { ProjectFile } from '~/shared/project';
import { PartNumber } from '~/shared/transceivers';

/** The window's picture of the connection to the analyzer. */
export interface DeviceRecord {
  isConnected: boolean;
  /** The connection, as the service calls it. The name stays after its end. */
  run?: string;
  /** A search, connect, disconnect or reset waits for its answer; no other may start meanwhile. */
  isCommunicating: boolean;
  selectedDevice: Device;
  selectedTcpDevice: TcpDevice;
  /** Which of the two selections the connection controls show. */
  selectedEndpointType: EndpointType;
  analyzerType: AnalyzerType;
  pmType1: PersonalityModuleRecord;
  pmType2: PersonalityModuleRecord;
  audioProps: AudioProps;
  /** They wait in the analyzer for its next reset, and may have been saved for another project. */
  savedAudioProps?: AudioProps;
  networkConfig: NetworkConfig;
  /**
   * As the user has saved it: the analyzer takes it up at its next reset. Until then the address that he has chosen stays known,
   * also while "Dynamic" is saved.
   */
  pendingNetworkConfig: NetworkConfig & { staticAddress?: Pick<NetworkConfig, 'ipAddress' | 'subnetMask'> };
}

/** Product name of the placeholders that stand for an empty selection. */
export const NO_DEVICES = 'No devices found';

export const empty: UsbDevice = {
  endpointType: EndpointType.ENDPOINT_TYPE_USB,
  product: NO_DEVICES,
  serialNumber: '',
  analyzerType: AnalyzerType.VexaA_UNKNOWN,
  endpoint: { vendorId: 0, productId: 0, manufacturer: '', port: '' },
};

export const emptyTcp: TcpDevice = {
  endpointType: EndpointType.ENDPOINT_TYPE_TCP,
  product: NO_DEVICES,
  serialNumber: '',
  analyzerType: AnalyzerType.VexaA_UNKNOWN,
  endpoint: { hostname: '', port: '' },
};

export const defaultNetworkConfig: NetworkConfig = {
  ipMode: 'Unknown',
  ipAddress: '--',
  subnetMask: '--',
  gateway: '--',
  port: 0,
  macAddress: '--',
  deviceHostName: '--',
  dhcpStatus: 'Unknown',
  linkStatus: 'Down',
};

/** Nothing is expected of a module without a known part. */
export const unknownModule: PersonalityModuleRecord = {
  Transceiver: PartNumber.UNKNOWN,
  MonitorCapable: false,
  EmulatorMainCapable: false,
  EmulatorSubCapable: false,
};

export const defaultDeviceState: DeviceRecord = {
  isConnected: false,
  isCommunicating: false,
  selectedDevice: empty,
  selectedTcpDevice: emptyTcp,
  selectedEndpointType: EndpointType.ENDPOINT_TYPE_USB,
  analyzerType: AnalyzerType.VexaA_UNKNOWN,
  pmType1: unknownModule,
  pmType2: unknownModule,
  audioProps: { sampleRateHz: 0, usbResolution: 0 },
  networkConfig: defaultNetworkConfig,
  pendingNetworkConfig: defaultNetworkConfig,
};

// -------------------------------------------------------------------------------------------------- selected analyzer

export function isDeviceSelected(device: DeviceRecord, endpointType: EndpointType) {
  const selected = endpointType === EndpointType.ENDPOINT_TYPE_TCP ? device.selectedTcpDevice : device.selectedDevice;
  return !selected.product.startsWith(NO_DEVICES);
}

/**
 * Takes an address as the preferences keep it: host name or address, with or without a colon and a port.
 * Only analyzers of the second generation are reached over Ethernet.
 */
export function toTcpDevice(address: string, analyzerType = AnalyzerType.VexaA_20): TcpDevice {
  if (!address || address === NO_DEVICES) return emptyTcp;
  const [hostname = '', port = ''] = address.split(':');
  return { ...emptyTcp, product: '', analyzerType, endpoint: { hostname, port } };
}

/** As the preferences keep it, or what stands for none. */
export function getTcpAddress({ selectedTcpDevice }: DeviceRecord) {
  const { hostname, port } = selectedTcpDevice.endpoint;
  if (!hostname) return selectedTcpDevice.product;
  return port ? `${hostname}:${port}` : hostname;
}

// ------------------------------------------------------------------------------------------------- connected analyzer

export function getConnectedModule(device: DeviceRecord, pm: PersonalityModule) {
  return pm === PersonalityModule.PM1 ? device.pmType1 : device.pmType2;
}

/** Others have other modules and networks. */
export function isProjectFor({ analyzerType }: DeviceRecord, project: Pick<ProjectFile, 'analyzerType'>) {
  return getAnalyzerByType(project.analyzerType).compatibleHw.includes(analyzerType);
}

export function canEmulate(device: DeviceRecord, pm: PersonalityModule, role: EmulatorType) {
  const { EmulatorMainCapable, EmulatorSubCapable } = getConnectedModule(device, pm);
  return role === EmulatorType.MAIN ? EmulatorMainCapable : EmulatorSubCapable;
}
