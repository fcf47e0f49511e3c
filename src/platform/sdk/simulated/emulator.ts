/*
 * Starts, stops and reports on an analyzer's emulators, which are kept in one slot for each power
 * mode. A start checks that the analyzer can play the part, reads the network file, ends the run
 * in the same slot, and only then changes the shared network in place and creates the new run. The
 * other functions look up the run by power mode to report on it, drain its log and interrupts or
 * switch features. A run with node -1 plays the main node; any other number is an index into the
 * network's sub nodes. Refusals are thrown as Failed with an SDK code.
 */
import { extname } from 'node:path';
import { DEFAULT_LINE_FAULT } from '~/shared/constants';
import { AnalyzerType, ControlConstants, DiscStatusValues, EmulatorType, PowerMode, streamTypes } from '~/shared/enums';
import { StatusErrorCode } from '~/shared/interrupts';
import { NO_NODE } from '~/shared/names';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorStartAnswer, EmulatorStartInfo, EmulatorStatus, NetworkFileInfo } from '~/shared/sdk-records';
import {
  getDeviceNameFromPart,
  getDevicePartNumberFromName,
  getTransceiverFromPart,
  type PartNumber,
  Transceivers,
} from '~/shared/transceivers';
import { feedSources, stopEmulatorAudio } from './emulator-audio';
import { catchUp, runOf } from './emulator-run';
import { type EmulatorRun, isDiscovered, newRun } from './emulator-state';
import { Failed } from './failures';
import type { Functions } from './functions';
import { mainNodeScript, subNodeScript } from './main-node';
import { type BusNetwork, layOutStreams, MAIN_NODE, newNode, nodeOf } from './network';
import { readNetworkFile } from './network-file';
import { registerValue, VENDOR, VERSION } from './node-registers';
import { accessRegister } from './register-access';
import { applyRegisterFile } from './sequence-file';
import type { SimulatedAnalyzer } from './state';

/** Discovery takes a second or two: this, and some more for every sub node. */
const DISCOVERY_MS = 1000;
const DISCOVERY_PER_NODE_MS = 100;

/** Bits of a status. */
const PIN_WARNING = 1;
const VOLTAGE_WARNING = 2;

/** Switches bus monitor mode on, first generation only. */
const BMMCFG = 0x5b;

export const emulatorFunctions = {
  // The check and the reading of the file come before the stop, so a start that fails in either
  // leaves the running emulator as it was.
  async vexaa2_sdk_emulator_main_start_props(analyzer, _analyzerType, info, networkFile, log) {
    const { power, part } = checkStart(analyzer, info, EmulatorType.MAIN);
    if (!networkFile) throw new Failed(SDKCodes.QEL_SDK_MISSING_NETWORK_CFG_FILE);
    const described = await readNetworkFile(networkFile, analyzer.network.generation);
    await stopEmulator(analyzer, power);

    // In place: a monitor that runs already goes on with the new network.
    const network = Object.assign(analyzer.network, described);
    // This has to follow the assign, because the file's main node would otherwise overwrite the
    // part that checkStart chose.
    network.main.part = part;
    // A network of three sub nodes takes 1000 + 100 * 3 = 1300 ms.
    const discoveryMs = DISCOVERY_MS + DISCOVERY_PER_NODE_MS * network.subs.length;
    const run = newRun(network, { part, node: -1, discoveryMs, script: mainNodeScript(network, discoveryMs) });
    run.log.isOn = log === 1;
    analyzer.emulators[power].running = run;
    feedSources(network, run);
    return { rc: SDKCodes.QEL_SDK_SUCCESS, ...namesIn(networkFile, network, true) };
  },

  async vexaa2_sdk_emulator_sub_start_props(analyzer, _analyzerType, info, networkFile, registerFile) {
    const { power, part } = checkStart(analyzer, info, EmulatorType.SUB);
    // Without a file name there is nothing to read, and Object.assign below then copies nothing:
    // the sub node joins the network that the analyzer already has.
    const described = networkFile && (await readNetworkFile(networkFile, analyzer.network.generation, info.subNode));
    await stopEmulator(analyzer, power);

    const network = Object.assign(analyzer.network, described);
    // The next statement reads the name of this sub node, so its place must exist by now.
    makeRoom(network, info.subNode, part);
    // The registers begin with their reset values.
    network.subs[info.subNode] = newNode(network.subs[info.subNode]!.name, part);
    // The register file has to be applied after the node was replaced, or its values would be lost
    // with the old node. If it fails, the previous run has already ended and the slot stays empty.
    if (registerFile) await applyRegisterFile(registerFile, network, info.subNode);
    const script = subNodeScript(network, info.subNode, DISCOVERY_MS);
    const run = newRun(network, { part, node: info.subNode, discoveryMs: DISCOVERY_MS, script });
    analyzer.emulators[power].running = run;
    feedSources(network, run);
    return { rc: SDKCodes.QEL_SDK_SUCCESS, ...namesIn(networkFile, network, false) };
  },

  async vexaa2_sdk_emulator_stop(analyzer, power) {
    await stopEmulator(analyzer, power);
  },

  /** Lets the monitor hear the audio of a network that was discovered without it. */
  vexaa2_sdk_emulator_main_enable_monitor_audio(analyzer, power) {
    const run = runOf(analyzer, power);
    // Only a run that plays the main node and has finished discovery gets past this. The part is
    // checked second, so an inactive emulator reports COMPONENT_INACTIVE even when its part
    // couldn't do it either.
    if (run.node !== -1 || !isDiscovered(run)) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
    if (!getTransceiverFromPart(run.part).hotAttachEn) throw new Failed(SDKCodes.QEL_SDK_UNSUPPORTED);
    // With two sub nodes this goes through -1, 0 and 1, so the main node and every sub node get
    // the value.
    for (const node of [-1, ...analyzer.network.subs.keys()]) accessRegister(analyzer, run, node, BMMCFG, 1);
  },

  // An empty slot is a valid answer here, not a failure: it reports active 0, no node and a
  // discovery that has not started.
  vexaa2_sdk_emulator_status(analyzer, power) {
    const { emulators, network } = analyzer;
    const run = emulators[power]?.running;
    if (!run) {
      const { QEL_ANALYZER_DISCOVERY_NOT_STARTED: discoveryStatus } = DiscStatusValues;
      const status = { retcode: 0, active: 0 as const, discoveryStatus, nodeNum: NO_NODE };
      return { result: SDKCodes.QEL_SDK_SUCCESS, status: { ...status, emulatorType: EmulatorType.UNKNOWN } };
    }

    // Must come before run.stage is read, so that the answer shows the stage that the run has
    // reached by now.
    catchUp(analyzer, run);
    const isMain = run.node === -1;
    // The defaults are the values that count as normal below, so a network without pin settings
    // raises no pin warning.
    const { voltage, txPins = 1, rxPins = 1, pdmPins = 0 } = network.trouble.warnings;
    // One odd pin value is enough. A voltage warning together with rxPins 0 gives 2 | 1 = 3.
    const hasOddPins = txPins !== 1 || rxPins !== 1 || pdmPins !== 0;
    return {
      result: SDKCodes.QEL_SDK_SUCCESS,
      status: {
        retcode: 0,
        active: 1,
        discoveryStatus: run.stage.status,
        nodeNum: run.node,
        emulatorType: isMain ? EmulatorType.MAIN : EmulatorType.SUB,
        warning: (voltage ? VOLTAGE_WARNING : 0) | (hasOddPins ? PIN_WARNING : 0),
        txPins,
        rxPins,
        pdmPins,
      },
      ...(isMain && { mainStatus: mainStatusOf(network, run) }),
    };
  },

  vexaa2_sdk_emulator_network_file_info(analyzer, power) {
    // The answer comes from the network alone; the lookup is only there to require a run in this
    // slot.
    runOf(analyzer, power);
    return fileInfo(analyzer.network);
  },

  vexaa2_sdk_emulator_log_get(analyzer, power) {
    const run = runOf(analyzer, power);
    const transactions = run.log.waiting;
    // A fresh array replaces the one that is handed out, so every transaction is reported once and
    // the caller owns what it got.
    run.log.waiting = [];
    return { transactions };
  },

  vexaa2_sdk_emulator_log_control(analyzer, power, control) {
    const run = runOf(analyzer, power);
    // Any control value other than START switches the log off. Transactions that already wait stay
    // there for the next log_get.
    run.log.isOn = control === ControlConstants.QEL_ANALYZER_CONTROL_START;
  },

  vexaa2_sdk_emulator_interrupt_count(analyzer, power) {
    const run = runOf(analyzer, power);
    const irqs = run.interrupts;
    // Reading empties the list, as with the log. The count and the list below both come from the
    // array taken before the reset.
    run.interrupts = [];
    return { numIrqs: irqs.length, irqs };
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

/**
 * Turns the discovery stage into the main node's status. Without a fault the fields fall back to
 * NO_NODE, code 0 and the default line fault.
 */
function mainStatusOf(network: BusNetwork, { part, stage }: EmulatorRun): EmulatorStatus['mainStatus'] {
  const { found, fault, retries } = stage;
  const { powerMode, networkType } = getTransceiverFromPart(part);
  // What the analyzer finds in place of the emulated part.
  const other = Transceivers.find((one) => one.networkType === networkType && one.partNumber !== part)!;
  // A mismatch fault shows up in the reported values too: the device becomes another part of the
  // same network type, or 1 - powerMode swaps modes 0 and 1. With two of three sub nodes found,
  // numDiscSubNodes is 2 and subDevices has two names, while totalNodes stays 4 because it counts
  // the main node and the whole network.
  return {
    numDiscSubNodes: found,
    totalNodes: network.subs.length + 1,
    faultNodeNum: fault?.node ?? NO_NODE,
    mainDevice: fault?.errorCode === StatusErrorCode.PART_MISMATCH ? other.displayName : getDeviceNameFromPart(part),
    mainSiRev: registerValue(network, MAIN_NODE, VERSION) ?? 0,
    mainPwr: fault?.errorCode === StatusErrorCode.PWR_MISMATCH ? 1 - powerMode : powerMode,
    errCode: fault?.errorCode ?? 0,
    lineFaultErr: fault?.lineFault ?? DEFAULT_LINE_FAULT,
    hostInterface: 'I2C',
    discoveryRetry: retries > 0 ? 1 : 0,
    discRetryCnt: retries,
    SPIOverride: 0,
    subDevices: network.subs.slice(0, found).map((sub) => getDeviceNameFromPart(sub.part)),
  };
}

/** Ends what the emulators do, as at a disconnect or a reset. */
export async function stopEmulators(analyzer: SimulatedAnalyzer) {
  for (const power of [PowerMode.STANDARD, PowerMode.HIGH]) await stopEmulator(analyzer, power);
}

/** A run ends once. Whoever asks while its end is under way, be it for the next start, waits for it. */
async function stopEmulator(analyzer: SimulatedAnalyzer, power: PowerMode) {
  const emulator = analyzer.emulators[power];
  if (emulator.running) {
    // The promise is stored before the slot is cleared, so that later callers have something to
    // wait for. It removes itself when the audio has stopped, also after a failure.
    emulator.ending = stopEmulatorAudio(analyzer, emulator.running).finally(() => {
      emulator.ending = undefined;
    });
    // Nothing is awaited between the check and these two assignments, so a second caller finds the
    // slot empty and can't end the same run again.
    emulator.running.hasEnded = true;
    emulator.running = undefined;
  }
  // Resolves at once when nothing is ending. If stopping the audio fails, everyone who waits here
  // gets the error.
  await emulator.ending;
}

/** Which emulator starts, as which part. Throws where the analyzer can't play it. */
function checkStart(analyzer: SimulatedAnalyzer, info: EmulatorStartInfo, role: EmulatorType.MAIN | EmulatorType.SUB) {
  const { device, type, network, card, monitor, emulators } = analyzer;
  // A pm of -1 leaves the choice of the module to info.power.
  const power = (info.pm === -1 ? info.power : info.pm) as PowerMode;
  const module = power === PowerMode.STANDARD ? 'pm1' : 'pm2';
  // The key is put together from module and role: standard power and the main role read
  // pm1EmuMainSupported.
  if (!type[`${module}Emu${role === EmulatorType.MAIN ? 'Main' : 'Sub'}Supported`]) {
    throw new Failed(SDKCodes.QEL_SDK_INVALID_PERSONALITY_MODULE);
  }

  // The hardware plays one node at a time, and on the second generation a module has one function.
  const other = power === PowerMode.STANDARD ? PowerMode.HIGH : PowerMode.STANDARD;
  const isModuleTaken = device.analyzerType !== AnalyzerType.VexaA_10 && monitor.pm === info.pm;
  // A run in the same slot is no obstacle, since the start ends it. One in the other slot is, and
  // so is an enabled card.
  if (emulators[other].running || card.isEnabled || isModuleTaken) {
    throw new Failed(SDKCodes.QEL_SDK_INCOMPATIBLE_FEATURES);
  }

  // Scripts may leave the part to the analyzer.
  const fitted = getTransceiverFromPart(getDevicePartNumberFromName(type[`${module}Device`]));
  // A device number that matches no known part also falls back to the part fitted in the module.
  const played = Transceivers.find(({ deviceNum }) => deviceNum === info.device) ?? fitted;
  // The fallback has to pass this as well: the part must belong to the network's generation and
  // support the role.
  if (played.networkType !== network.generation || !played.emuTypeSupported.includes(role)) {
    throw new Failed(SDKCodes.QEL_SDK_UNSUPPORTED);
  }
  return { power, part: played.partNumber };
}

/** A network that no file describes has a place for every sub node that is played, with something to hear and to say. */
function makeRoom(network: BusNetwork, node: number, part: PartNumber) {
  // A sub node that is already there keeps its streams, so starting it again adds no second Line
  // In.
  if (network.subs[node]) return;
  // Fills the gaps too, because sub nodes are found by index: node 2 in an empty network creates
  // Sub Node 0, 1 and 2, all with the same part.
  while (network.subs.length <= node) network.subs.push(newNode(`Sub Node ${network.subs.length}`, part));
  const heard = network.streams.filter(({ type, direction }) => type === streamTypes.AUDIO && direction === 'DOWN');
  // Changes the existing streams in place. At most the first two downstream audio streams gain the
  // node as a destination.
  for (const { destinations } of heard.slice(0, 2)) destinations.push(node);
  // The new stream needs slots beside the old ones, so the whole list is laid out again.
  network.streams = layOutStreams([
    ...network.streams,
    {
      name: `Line In ${node}`,
      type: streamTypes.AUDIO,
      direction: 'UP',
      slotsUsed: 1,
      slotSize: 24,
      sampleRateKHz: 48,
      source: node,
      destinations: [MAIN_NODE],
    },
  ]);
}

/** Only network definitions in JSON name their nodes; about others the analyzer is asked later. */
function namesIn(networkFile: string, network: BusNetwork, isMain: boolean): Pick<EmulatorStartAnswer, 'props'> {
  // The comparison is case-sensitive, so a name ending in .JSON returns no names.
  if (extname(networkFile) !== '.json') return {};
  const nodeNames = { mainName: network.main.name, subNames: network.subs.map(({ name }) => name) };
  return { props: { nodeNames, ...(isMain && { datInfo: fileInfo(network) }) } };
}

function fileInfo(network: BusNetwork): NetworkFileInfo {
  // Works for the main node and for sub node indexes alike. The node must exist; a register
  // without a value is reported as 0.
  const node = (number: number) => {
    const { name, part } = nodeOf(network, number)!;
    return {
      nodeName: name,
      vendor: registerValue(network, number, VENDOR) ?? 0,
      device: getDeviceNameFromPart(part),
      siRev: registerValue(network, number, VERSION) ?? 0,
      pwrSrc: number === MAIN_NODE ? 'Local' : 'Bus',
      powerCfg: getTransceiverFromPart(part).powerMode === PowerMode.HIGH ? 'High' : 'Standard',
    };
  };
  // nodeCount includes the main node. The sample rate is taken from the first stream, 48 kHz
  // becoming 48000, with 48 kHz assumed when there are no streams. The discovery and fault
  // settings are constants, whatever the network file says.
  return {
    nodeCount: network.subs.length + 1,
    mainInfo: node(MAIN_NODE),
    subNodes: [...network.subs.keys()].map(node),
    hostInfo: { interface: 'I2C', sampleRate: (network.streams[0]?.sampleRateKHz ?? 48) * 1000, speed: 400_000 },
    discoveryInfo: {
      mode: 'Sequential',
      discStartDelayMs: 0,
      reDiscWaitTimeMs: 100,
      overrideSelfDisc: 0,
      crossTalkFixEn: 0,
    },
    faultInfo: {
      lineFaultDiagEn: 1,
      reDiscoveryEn: 1,
      partialDiscoveryEn: 0,
      numAttempts: 3,
      discIntervalMs: 500,
    },
    mainNodeAddress: 0x68,
  };
}
