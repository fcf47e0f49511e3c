import { DiscStatusValues } from '~/shared/enums';
import type { EmulatorIrqs, EmulatorLogTransaction } from '~/shared/sdk-records';
import type { PartNumber } from '~/shared/transceivers';
import { type AudioSetup, newAudioSetup } from './audio-setup';
import { followWall, simulatedMs } from './clock';
import { discovery, followCompleteness, type Stage } from './discovery';
import { EthernetTunnel } from './ethernet-tunnel';
import type { Duty } from './main-node';
import { type BusNetwork, numberOnBus } from './network';
import type { Playback } from './playback';
import type { Recorder } from './recorder';
import { Listener } from './signal';

/** What only one emulator knows; its network is the analyzer's. */
export interface EmulatorState {
  /** Absent while the emulator is stopped: everything here ends with the run. */
  running?: EmulatorRun;
  /** While the last run still ends: its files take a moment. */
  ending?: Promise<void>;
}

export interface EmulatorRun {
  part: PartNumber;
  /** -1 main node, 0 and up a sub node. */
  node: number;
  startedMs: number;
  /** What the clock on the wall has gained since the start. */
  findGainMs: () => number;
  /** For calls that have waited for something: they may still hold a run that was stopped meanwhile. */
  hasEnded: boolean;
  /** Time that a discovery takes. */
  discoveryMs: number;
  /** Where the network stands. */
  stage: Stage;
  listener: Listener;
  /** What happens by itself, and what of it comes next. */
  script: Iterator<Duty, never>;
  next: Duty;
  /** When the node did something last. */
  latestMs: number;
  log: ConfigurationLog;
  /** Interrupts since they were last asked for. */
  interrupts: EmulatorIrqs['irqs'];
  sink: AudioSetup;
  source: AudioSetup;
  tones: number;
  recorder?: Recorder;
  playback?: Playback;
  /** The I2C devices behind the nodes, by node and address. */
  peripherals: Map<string, I2cDevice>;
  spi: { initiatorNode?: number; responder?: { startedMs: number; bytesRead: number } };
  ethernet: EthernetTunnel;
}

export interface I2cDevice {
  memory: Uint8Array;
  register: number;
}

/** What the main node does to registers and peripherals. */
interface ConfigurationLog {
  isOn: boolean;
  written: number;
  waiting: EmulatorLogTransaction[];
}

export function newEmulator(): EmulatorState {
  return {};
}

export function newRun(
  network: BusNetwork,
  options: Pick<EmulatorRun, 'part' | 'node' | 'discoveryMs' | 'script'>,
): EmulatorRun {
  const { subs, trouble } = network;
  const startedMs = simulatedMs();
  const findOpening = followCompleteness(discovery(subs.length, options.discoveryMs, trouble.faults));
  return {
    ...options,
    listener: new Listener(network, (clockMs) => {
      const atMs = clockMs - startedMs;
      return findOpening(atMs, atMs) <= atMs;
    }),
    next: options.script.next().value,
    stage: { atMs: 0, status: DiscStatusValues.QEL_ANALYZER_DISCOVERY_IN_PROGRESS, found: 0, retries: 0 },
    startedMs,
    findGainMs: followWall(),
    hasEnded: false,
    latestMs: 0,
    log: { isOn: false, written: 0, waiting: [] },
    interrupts: [],
    sink: newAudioSetup(),
    source: newAudioSetup(),
    tones: 0,
    peripherals: new Map(),
    spi: {},
    ethernet: new EthernetTunnel(),
  };
}

export function elapsedMs({ startedMs }: EmulatorRun) {
  return simulatedMs() - startedMs;
}

/** When something that is due gets its turn: the bus carries one thing after the other. */
export function takeTurn(run: EmulatorRun, dueMs = elapsedMs(run)) {
  run.latestMs = Math.max(run.latestMs, dueMs);
  return run.latestMs;
}

export function isDiscovered({ stage }: EmulatorRun) {
  return stage.status === DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS;
}

/** The emulated node as the network numbers it. */
export function busNodeOf({ node }: EmulatorRun) {
  return numberOnBus(node);
}
