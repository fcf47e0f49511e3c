import { DEFAULT_FW_TCP_PORT } from '~/shared/constants';
import type { NetworkConfig, TcpDevice } from '~/shared/device';
import { EndpointType, IpMode } from '~/shared/enums';
import { HostnameType } from '~/shared/ui-constants';
import { isValidHostname, isValidIpAddress, isValidPort } from '~/shared/validators';
import { SCHEMA, savePreferences } from '~/ui/state/application/preferences';
import { applicationStore } from '~/ui/state/application/store';
import { toTcpDevice } from './device-status';
import { differsFrom } from './network-config';
import { changeDevice, deviceStore } from './store';

/**
 * The analyzers on the network that the user has named, each as typed: a host name or an address, with or without a colon and
 * a port. They stand in the preferences.
 */

/** Says what is wrong with a typed address; empty when nothing is. */
export function findAddressProblem(address: string, taken: readonly string[]) {
  if (taken.includes(address)) return 'IP address or hostname is already in use.';
  const [host = '', port, ...more] = address.split(':');
  if (more.length > 0) return 'Invalid format. Use: Hostname:Port or IP:Port';
  if (/^[\d.]+$/.test(host)) {
    if (!isValidIpAddress(host)) {
      return 'Invalid IP address. Format should be: xxx.xxx.xxx.xxx and each xxx is 0-255.';
    }
  } else if (!isValidHostname(host, HostnameType.GENERAL)) {
    return 'Invalid hostname format. Field only accepts letters, numbers, and dashes.';
  }
  if (port !== undefined && !isValidPort(port)) return 'Invalid port number. Must be between 1 and 65535.';
  return '';
}

/** The first one is also selected. */
export function addTcpDevice(address: string) {
  changeAddresses((addresses) => [...addresses, address]);
  if (!deviceStore.getState().deviceState.selectedTcpDevice.endpoint.hostname) select(address);
}

/** The first of the others is selected in its place. */
export function forgetTcpDevice(address: string) {
  const addresses = changeAddresses((all) => all.filter((each) => each !== address));
  if (isSelected(address)) select(addresses[0] ?? '');
}

export function changeTcpDevice(address: string, changed: string) {
  changeAddresses((addresses) => [...new Set(addresses.map((each) => (each === address ? changed : each)))]);
  if (isSelected(address)) select(changed);
}

/** The connected analyzer takes up other network settings, and can only be reached by these from now on. */
export function moveTcpDevice(from: NetworkConfig, to: NetworkConfig) {
  if (!differsFrom(to, from)) return;
  const { selectedEndpointType, selectedTcpDevice } = deviceStore.getState().deviceState;
  const isTcp = selectedEndpointType === EndpointType.ENDPOINT_TYPE_TCP;
  const hosts = [
    { old: from.deviceHostName, now: to.deviceHostName },
    { old: from.ipAddress, now: to.ipMode === IpMode.STATIC ? to.ipAddress : from.ipAddress },
    ...(isTcp ? [{ old: selectedTcpDevice.endpoint.hostname, now: selectedTcpDevice.endpoint.hostname }] : []),
  ];
  for (const address of applicationStore.getState().preferences.ipAddress) {
    const [typed, port = DEFAULT_FW_TCP_PORT] = address.split(':');
    const host = hosts.find(({ old }) => old === typed);
    if (!host || port !== String(from.port)) continue;
    changeTcpDevice(address, String(to.port) === DEFAULT_FW_TCP_PORT ? host.now : `${host.now}:${to.port}`);
  }
}

/** As the user has named it, if he has. The service adds the analyzers' own port where a name has none. */
export function nameTcpDevice({ hostname, port }: TcpDevice['endpoint']) {
  const whole = `${hostname}:${port}`;
  const isListed = applicationStore.getState().preferences.ipAddress.includes(whole);
  return port === DEFAULT_FW_TCP_PORT && !isListed ? hostname : whole;
}

function changeAddresses(change: (addresses: string[]) => string[]) {
  const { preferences, setPreferences } = applicationStore.getState();
  const changed = { ...preferences, schema: SCHEMA, ipAddress: change(preferences.ipAddress) };
  setPreferences(changed);
  savePreferences(changed);
  return changed.ipAddress;
}

/** An address without a port stands for any port of its host. */
function isSelected(address: string) {
  const [host, port] = address.split(':');
  const { endpoint } = deviceStore.getState().deviceState.selectedTcpDevice;
  return endpoint.hostname === host && (port === undefined || endpoint.port === port);
}

function select(address: string) {
  changeDevice({ selectedTcpDevice: toTcpDevice(address) });
}
