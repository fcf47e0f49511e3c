import type { Device, ReportedNetworkConfig } from '~/shared/device';
import { DhcpStatus, EndpointType, IpMode, ResetAction } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { simulatedMs } from './clock';
import { stopEmulators } from './emulator';
import { Failed } from './failures';
import type { Functions } from './functions';
import { stopMonitor } from './monitor';
import type { SimulatedAnalyzer, Simulation } from './state';

/** From a reset until the network has given the analyzer an address. */
const DHCP_MS = 3_000;

/** The address that the simulated network gives, from a range that is kept for examples. */
const GIVEN_ADDRESS = { IPAddress: '192.0.2.10', NetMask: '255.255.255.0', Gateway: '192.0.2.1' };
const NO_ADDRESS = { IPAddress: '0.0.0.0', NetMask: '0.0.0.0', Gateway: '0.0.0.0' };

/** They work without a connection. */
export const connectionFunctions = {
  vexaa2_sdk_device_find({ analyzers }, endpointType) {
    return endpointType === EndpointType.ENDPOINT_TYPE_USB ? analyzers.map(({ device }) => device) : [];
  },

  async vexaa2_sdk_device_connect_props({ analyzers }, device, _extended, force) {
    const analyzer = findAnalyzer(analyzers, device);
    const connected = analyzers.find(({ isConnected }) => isConnected);
    if (connected && !force) throw new Failed(SDKCodes.QEL_SDK_ALREADY_CONNECTED);
    if (connected) await disconnect(connected);
    analyzer.isConnected = true;
    return {
      rc: SDKCodes.QEL_SDK_SUCCESS,
      audioProps: { ...analyzer.audioProps },
      ...(analyzer.ethernet && { networkConfig: networkConfigOf(analyzer) }),
    };
  },

  /** Succeeds after a reset too, which has ended the connection already. */
  async vexa_analyzer_device_disconnect({ analyzers }) {
    const connected = analyzers.find(({ isConnected }) => isConnected);
    if (connected) await disconnect(connected);
  },

  async vexaa2_sdk_device_reset({ analyzers }, device) {
    await restart(findAnalyzer(analyzers, device));
  },
} satisfies Partial<Functions<Simulation>>;

export const deviceFunctions = {
  vexaa2_sdk_device_network_config_get: networkConfigOf,

  vexaa2_sdk_device_audio_props_set(analyzer, sampleRate, usbResolution, action) {
    return changeProps(analyzer, { audioProps: { sampleRate, usbResolution } }, action);
  },

  vexaa2_sdk_device_all_props_set(analyzer, { networkConfig }, action) {
    return changeProps(analyzer, { networkSettings: networkConfig }, action);
  },

  vexa_analyzer_device_hw_version: ({ hardware }) => ({ ...hardware }),

  vexaa2_sdk_analyzer_type: ({ type }) => ({ ...type }),

  vexa_analyzer_device_fw_version: ({ firmware }) => firmware,

  /** Percent. Everything that runs takes its share. */
  vexa_analyzer_device_cpu_usage({ monitor, emulators }) {
    const emulating = Object.values(emulators).filter(({ running }) => running).length;
    const noise = Math.round(2 * Math.sin(simulatedMs() / 4000));
    return 7 + noise + (monitor.capture ? 21 : 0) + emulating * 14;
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

/** Over USB an analyzer is known by its serial number, over the network by its address and its host name. */
function findAnalyzer(analyzers: readonly SimulatedAnalyzer[], { endpointType, endpoint, serialNumber }: Device) {
  const found = analyzers.find((analyzer) => {
    if (endpointType === EndpointType.ENDPOINT_TYPE_USB) return analyzer.device.serialNumber === serialNumber;
    if (!analyzer.ethernet) return false;
    const { LinkStatus, DHCPStatus, IPAddress, HostName, Port } = networkConfigOf(analyzer);
    const isReached = LinkStatus === 'Up' && DHCPStatus === DhcpStatus.SUCCESS && Port === Number(endpoint.port);
    return isReached && [IPAddress, HostName.toLowerCase()].includes(endpoint.hostname.toLowerCase());
  });
  if (!found) throw new Failed(SDKCodes.QEL_SDK_NOT_CONNECTED);
  return found;
}

async function disconnect(analyzer: SimulatedAnalyzer) {
  analyzer.isConnected = false;
  analyzer.card.connected = undefined;
  analyzer.card.isEnabled = false;
  await stopMonitor(analyzer);
  await stopEmulators(analyzer);
}

/** A reset: new settings and firmware hold from here on. */
async function restart(analyzer: SimulatedAnalyzer) {
  await disconnect(analyzer);
  Object.assign(analyzer, analyzer.afterReset, { afterReset: {}, startedMs: simulatedMs() });
}

async function changeProps(
  analyzer: SimulatedAnalyzer,
  props: Pick<SimulatedAnalyzer['afterReset'], 'audioProps' | 'networkSettings'>,
  action: ResetAction,
): Promise<boolean> {
  Object.assign(analyzer.afterReset, props);
  if (action === ResetAction.RESET_DEVICE) await restart(analyzer);
  return action !== ResetAction.RESET_DEVICE;
}

function networkConfigOf({ ethernet, networkSettings, startedMs }: SimulatedAnalyzer): ReportedNetworkConfig {
  if (!ethernet) throw new Failed(SDKCodes.QEL_SDK_UNSUPPORTED);
  const { macAddress, isLinked } = ethernet;
  const config = { ...networkSettings, MACAddress: macAddress, LinkStatus: isLinked ? 'Up' : 'Down' };
  if (networkSettings.IPMode === IpMode.STATIC) return { ...config, DHCPStatus: DhcpStatus.SUCCESS };

  const isAsking = simulatedMs() - startedMs < DHCP_MS;
  const unanswered = isLinked && isAsking ? DhcpStatus.INPROGRESS : DhcpStatus.FAILED;
  return isLinked && !isAsking
    ? { ...config, ...GIVEN_ADDRESS, DHCPStatus: DhcpStatus.SUCCESS }
    : { ...config, ...NO_ADDRESS, DHCPStatus: unanswered };
}
