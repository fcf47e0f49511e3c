import type { AudioProps, Device, NetworkConfig, PersonalityModuleRecord, TcpDevice, UsbDevice } from '~/shared/device';
import { AnalyzerType, EmulatorType, EndpointType, PersonalityModule } from '~/shared/enums';
import { PartNumber } from '~/shared/transceivers';

/** The window's picture of the connection to the analyzer. */
export interface DeviceRecord {
  isConnected: boolean;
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
  networkConfig: NetworkConfig;
  /** As the user is editing it. */
  pendingNetworkConfig: NetworkConfig;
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

const unknownModule: PersonalityModuleRecord = {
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

/** Reads a device record, or changes a working copy. */
export class DeviceStatus {
  constructor(private readonly device: DeviceRecord) {}

  setConnected(connected: boolean) {
    this.device.isConnected = connected;
  }

  setCommunicating(communicating: boolean) {
    this.device.isCommunicating = communicating;
  }

  // ------------------------------------------------------------------------------------------------- selected analyzer

  setSelectedEndpointType(endpointType: EndpointType) {
    this.device.selectedEndpointType = endpointType;
  }

  setSelectedDevice(device: Device) {
    this.device.selectedDevice = device;
  }

  /** Options of a list. */
  getDevices(devices: readonly Device[], endpointType: EndpointType) {
    return devices
      .filter((device) => device.endpointType === endpointType)
      .map(({ product }) => ({ key: product, text: product, value: product }));
  }

  isDeviceSelected(endpointType: EndpointType) {
    const { selectedDevice, selectedTcpDevice } = this.device;
    if (endpointType === EndpointType.ENDPOINT_TYPE_USB) return !selectedDevice.product.startsWith(NO_DEVICES);
    if (endpointType === EndpointType.ENDPOINT_TYPE_TCP) return !selectedTcpDevice.product.startsWith(NO_DEVICES);
    return false;
  }

  getSelectedTcpDevice() {
    return this.device.selectedTcpDevice;
  }

  /**
   * Takes an address as the preferences keep it: host name or address, with or without a colon and a port.
   * Only analyzers of the second generation are reached over Ethernet.
   */
  setSelectedTcpDevice(endpoint: string, analyzerType = AnalyzerType.VexaA_20) {
    if (!endpoint || endpoint === NO_DEVICES) {
      this.device.selectedTcpDevice = emptyTcp;
      return;
    }
    const [hostname = '', port = ''] = endpoint.split(':');
    this.device.selectedTcpDevice = {
      endpointType: EndpointType.ENDPOINT_TYPE_TCP,
      product: '',
      serialNumber: '',
      analyzerType,
      endpoint: { hostname, port },
    };
  }

  getSelectedTcpDeviceProduct() {
    const { selectedTcpDevice } = this.device;
    const { hostname, port } = selectedTcpDevice.endpoint;
    if (!hostname) return selectedTcpDevice.product;
    return port ? `${hostname}:${port}` : hostname;
  }

  // ------------------------------------------------------------------------------------------------ connected analyzer

  setAnalyzerType(analyzerType: AnalyzerType) {
    this.device.analyzerType = analyzerType;
  }

  /** Counts the modules from 1, unlike the questions below. */
  setConnectedPM(module: number, part: PartNumber, monitor: boolean, main: boolean, sub: boolean) {
    const record: PersonalityModuleRecord =
      part === PartNumber.UNKNOWN
        ? unknownModule
        : { Transceiver: part, MonitorCapable: monitor, EmulatorMainCapable: main, EmulatorSubCapable: sub };
    if (module === 1) this.device.pmType1 = record;
    else this.device.pmType2 = record;
  }

  isEmuSupportedPM(pm: PersonalityModule, emulatorType: EmulatorType) {
    const { EmulatorMainCapable, EmulatorSubCapable } = this.module(pm);
    return emulatorType === EmulatorType.MAIN ? EmulatorMainCapable : EmulatorSubCapable;
  }

  isMonSupportedPM(pm: PersonalityModule) {
    return this.module(pm).MonitorCapable;
  }

  getConnectedPMPart(pm: PersonalityModule) {
    return this.module(pm).Transceiver;
  }

  setAudioProps(audioProps: AudioProps) {
    this.device.audioProps = { ...audioProps };
  }

  setNetworkConfig(config: NetworkConfig) {
    this.device.networkConfig = { ...config };
  }

  setPendingNetworkConfig(config: NetworkConfig) {
    this.device.pendingNetworkConfig = { ...config };
  }

  private module(pm: PersonalityModule) {
    return pm === PersonalityModule.PM1 ? this.device.pmType1 : this.device.pmType2;
  }
}
