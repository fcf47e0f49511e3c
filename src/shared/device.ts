import type { AnalyzerType, EndpointType } from './enums';
import type { PartNumber } from './transceivers';

/** The analyzer itself: how it is found, reached and set up, and what it says about itself. */

export interface UsbEndpoint {
  vendorId: number;
  productId: number;
  manufacturer: string;
  port: string;
}

export interface TcpEndpoint {
  hostname: string;
  /** Decimal; empty for the analyzer's own port. */
  port: string;
}

interface DeviceIdentity {
  /** The list in the window shows it with a suffix in brackets, which is cut off before connecting. */
  product: string;
  /** Empty for an address that the user typed. */
  serialNumber: string;
  analyzerType: AnalyzerType;
}

export interface UsbDevice extends DeviceIdentity {
  endpointType: EndpointType.ENDPOINT_TYPE_USB;
  endpoint: UsbEndpoint;
}

export interface TcpDevice extends DeviceIdentity {
  endpointType: EndpointType.ENDPOINT_TYPE_TCP;
  endpoint: TcpEndpoint;
}

/** One analyzer, as the analyzer service lists it and as clients send it back. */
export type Device = UsbDevice | TcpDevice;

/** Audio properties as the analyzer reports them at a connect. */
export interface ReportedAudioProps {
  sampleRate: number;
  /** Bits. */
  usbResolution: number;
}

/** Audio properties as the window keeps them; 0 while unknown. */
export interface AudioProps {
  sampleRateHz: number;
  /** Bits. */
  usbResolution: number;
}

/** The network settings that can be written to the analyzer. */
export interface WritableNetworkConfig {
  /** "Dynamic" or "Static". */
  IPMode: string;
  IPAddress: string;
  NetMask: string;
  Gateway: string;
  Port: number;
  HostName: string;
}

/** Network configuration as the analyzer reports it. */
export interface ReportedNetworkConfig extends WritableNetworkConfig {
  /** "Dynamic" once an address was obtained, "In progress" or "Failed". */
  DHCPStatus: string;
  MACAddress: string;
  LinkStatus: string;
}

/** Network configuration as the window keeps and edits it. */
export interface NetworkConfig {
  ipMode: string;
  ipAddress: string;
  subnetMask: string;
  gateway: string;
  port: number;
  macAddress: string;
  deviceHostName: string;
  dhcpStatus: string;
  linkStatus: string;
}

/** What `VEXA_ANALYZER_DEVICE_ALL_PROPS_SET` writes. */
export interface DeviceProps {
  networkConfig: WritableNetworkConfig;
}

/** Hardware version as the analyzer reports it; 255 stands for an unknown number. */
export interface HwVersionInfo {
  analyzerVersion: string;
  pm1Device: string;
  pm1PCBVersion: number;
  pm1BOMVersion: number;
  pm2Device: string;
  pm2PCBVersion: number;
  pm2BOMVersion: number;
}

/** What the connected analyzer is and what its modules can do; the flags are 0 or 1. */
export interface AnalyzerTypeInfo {
  /** The number of an `AnalyzerType` as text. */
  analyzerBoxType: string;
  pm1Device: string;
  pm2Device: string;
  pm1EmuMainSupported: number;
  pm1EmuSubSupported: number;
  pm1MonSupported: number;
  pm2EmuMainSupported: number;
  pm2EmuSubSupported: number;
  pm2MonSupported: number;
}

/** Versions of the application, the shipped firmware, the SDK and the analyzer. Texts are "Unknown" and numbers 255 where nothing could be read. */
export interface VersionInfo {
  appSemanticVersion: string;
  /** Filled in by the window. */
  appVersion: string;
  appBuildId: string;
  appFw1Version: string;
  appFw1VersionPath: string;
  appFw2Version: string;
  appFw2VersionPath: string;
  vexaaVersion: string;
  sdkVersion: string;
  fwVersion: string;
  hwVersion: string;
  pm1Device: string;
  pm1PCBVersion: number;
  pm1BOMVersion: number;
  pm2Device: string;
  pm2PCBVersion: number;
  pm2BOMVersion: number;
}

/** What sits on one personality module, and what it can do. */
export interface PersonalityModuleRecord {
  Transceiver: PartNumber;
  MonitorCapable: boolean;
  EmulatorMainCapable: boolean;
  EmulatorSubCapable: boolean;
}

export interface DeviceConnectResult {
  rc: number;
  extraInfo: string;
  versionResult: AnalyzerTypeInfo;
  /** Empty when the analyzer reported none. */
  audioProps: Partial<ReportedAudioProps>;
  /** Empty when the analyzer reported none. */
  networkConfig: Partial<ReportedNetworkConfig>;
}

export interface DeviceConnectError {
  rc: number;
  extraInfo: string;
}

export interface DeviceDisconnectError {
  rc: number;
  reason: 'no_device' | 'serial_mismatch' | 'firmware_update' | 'sdk_error' | 'shim_error';
  message: string;
  /** Only with a serial mismatch. */
  connectedSerial?: string;
  /** True when the session counts as lost; false when nothing has changed and nothing need be shown. */
  uiErrorRequired: boolean;
}

export interface DeviceDisconnectRequest {
  /** The analyzer has gone already. */
  unplugged: boolean;
  /** Disconnect only the analyzer with this serial number. */
  serial?: string;
}

/** The SDK's answer to new audio or network properties. */
export interface PropsSetResult {
  rtn: number;
  /** The new values hold only after a reset of the analyzer. */
  resetNeeded: boolean;
}
