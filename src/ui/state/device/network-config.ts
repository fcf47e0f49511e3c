import type { NetworkConfig, ReportedNetworkConfig } from '~/shared/device';
import { IpMode } from '~/shared/enums';
import { defaultNetworkConfig } from './device-status';

/** Takes over what the analyzer reports, or what was sent to it; what is missing is unknown. */
export function readNetworkConfig(config: Partial<ReportedNetworkConfig>): NetworkConfig {
  const unknown = defaultNetworkConfig;
  return {
    ipMode: findText(config.IPMode, [IpMode.STATIC, IpMode.DYNAMIC]) ?? unknown.ipMode,
    ipAddress: config.IPAddress ?? unknown.ipAddress,
    subnetMask: config.NetMask ?? unknown.subnetMask,
    gateway: config.Gateway ?? unknown.gateway,
    port: config.Port ?? unknown.port,
    macAddress: config.MACAddress ?? unknown.macAddress,
    deviceHostName: config.HostName ?? unknown.deviceHostName,
    dhcpStatus: config.DHCPStatus ?? unknown.dhcpStatus,
    linkStatus: findText(config.LinkStatus, ['Up']) ?? unknown.linkStatus,
  };
}

/** Finds which of the texts is meant: analyzers differ in upper and lower case. */
function findText(reported: unknown, texts: string[]) {
  return texts.find((text) => text.toLowerCase() === String(reported).toLowerCase());
}

const SETTINGS = ['ipMode', 'port', 'deviceHostName'] as const;
/** Given by the network in dynamic mode. */
const STATIC_SETTINGS = [...SETTINGS, 'ipAddress', 'subnetMask'] as const;

/** Whether settings that were saved for the analyzer differ from others. What is unknown differs from nothing. */
export function differsFrom(saved: NetworkConfig, other: NetworkConfig) {
  const settings = saved.ipMode === IpMode.DYNAMIC ? SETTINGS : STATIC_SETTINGS;
  return settings.some((name) => saved[name] !== other[name] && saved[name] !== defaultNetworkConfig[name]);
}
