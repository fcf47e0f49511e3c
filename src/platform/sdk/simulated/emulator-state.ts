import { SDKCodes } from '../../../shared/sdk-codes';
import type { EmulatorIrqs, EmulatorLogTransaction } from '../../../shared/sdk-records';
import type { PartNumber } from '../../../shared/transceivers';
import { type AudioSetup, newAudioSetup } from './audio-setup';
import { EthernetTunnel } from './ethernet-tunnel';
import { Failed } from './failures';
import type { Duty } from './main-node';
import { MAIN_NODE } from './network';
import type { Playback } from './playback';
import type { Recorder } from './recorder';
import type { SimulatedAnalyzer } from './state';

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
  /** From the start until the whole network is found. */
  discoveryMs: number;
  log: ConfigurationLog;
  /** Interrupts since they were last asked for. */
  interrupts: EmulatorIrqs['irqs'];
  /** What the main node has still to do by itself. */
  duties?: { next: Duty; script: Iterator<Duty, never> };
  sink: AudioSetup;
  source: AudioSetup;
  tones: number;
  recorder?: Recorder;
  playback?: Playback;
  /** The I2C devices behind the nodes, by node and address. */
  peripherals: Map<string, { memory: Uint8Array; register: number }>;
  spi: { initiatorNode?: number; responder?: { startedMs: number; bytesRead: number } };
  ethernet: EthernetTunnel;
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

export function newRun(options: Pick<EmulatorRun, 'part' | 'node' | 'discoveryMs'>): EmulatorRun {
  return {
    ...options,
    startedMs: performance.now(),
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

/** The emulator that a call is about. */
export function runOf({ emulators }: SimulatedAnalyzer, powerMode: number): EmulatorRun {
  const running = (emulators as Record<number, EmulatorState>)[powerMode]?.running;
  if (!running) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
  return running;
}

export function elapsedMs({ startedMs }: EmulatorRun) {
  return performance.now() - startedMs;
}

export function isDiscovered(run: EmulatorRun) {
  return elapsedMs(run) >= run.discoveryMs;
}

/** The emulated node as the network numbers it. */
export function busNodeOf({ node }: EmulatorRun) {
  return node === -1 ? MAIN_NODE : node;
}
