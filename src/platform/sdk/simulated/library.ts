import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import type { JsonValidity } from '~/shared/sdk-records';
import type { Functions } from './functions';
import { checkSampleRate } from './monitor';
import { findProblem, readNetworkFileAtOnce, readNodeNames } from './network-file';
import type { SimulatedAnalyzer, Simulation } from './state';

/** What the SDK does itself, without an analyzer. */
export const libraryFunctions = {
  vexa_analyzer_device_sdk_version_str: () => '4.2.0',

  vexa_analyzer_cpu_usage_set_trace_skip({ trace }, readings) {
    trace.thinOut('vexa_analyzer_device_cpu_usage', readings);
  },

  vexa_analyzer_device_sdk_trace({ trace }, level, filePath) {
    trace.open(level, filePath, false);
  },

  vexaa2_sdk_device_sdk_trace({ trace }, level, filePath, append) {
    trace.open(level, filePath, Boolean(append));
  },

  vexaa2_sdk_set_json_name_preferences({ analyzers }, monitorNode, monitorStream, emulatorNode, emulatorStream) {
    for (const analyzer of analyzers) analyzer.names = { monitorNode, monitorStream, emulatorNode, emulatorStream };
    return SDKCodes.QEL_SDK_SUCCESS;
  },

  async vexaa2_sdk_node_name_info_get({ analyzers }, networkFile) {
    const [mainName = '', ...subNames] = await readNodeNames(networkFile, generationIn(analyzers));
    return { numNodes: subNames.length, mainName, subNames };
  },

  vexaa2_sdk_is_valid_json_monitor({ analyzers }, _pm, networkFile) {
    const validity = validityOf(analyzers, networkFile);
    const analyzer = analyzers.find(({ isConnected }) => isConnected);
    if (!validity.isValid || !analyzer) return validity;
    const network = readNetworkFileAtOnce(networkFile, analyzer.network.generation);
    const fit = checkSampleRate(network, analyzer.audioProps.sampleRate);
    return fit === SDKCodes.QEL_SDK_SAMPLING_RATE_MISMATCH ? { isValid: false, errStr: getSdkErrStr(fit) } : validity;
  },

  vexaa2_sdk_is_valid_json_emulator: ({ analyzers }, _pm, node, networkFile) =>
    validityOf(analyzers, networkFile, node),
} satisfies Partial<Functions<Simulation>>;

function validityOf(analyzers: readonly SimulatedAnalyzer[], networkFile: string, node?: number): JsonValidity {
  const problem = findProblem(networkFile, generationIn(analyzers), node);
  return problem ? { isValid: false, errStr: problem } : { isValid: true };
}

/** Without a connected analyzer a network of any generation will do. */
function generationIn(analyzers: readonly SimulatedAnalyzer[]) {
  return analyzers.find(({ isConnected }) => isConnected)?.network.generation;
}
