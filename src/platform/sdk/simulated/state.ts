/**
 * What a simulated analyzer knows. Every SDK function reads and changes this record and nothing else, so that whatever
 * a call changes shows in every later answer.
 *
 * How the pieces hang together:
 * - `functions.ts` makes SDK functions of plain ones. A file of functions exports one table of them, typed with
 *   `satisfies Partial<Functions<SimulatedAnalyzer>>`, and `sdk.ts` puts the tables together. These functions run only
 *   while an analyzer is connected; the few others have a `Simulation` in its place. Failures are thrown (`failures.ts`).
 * - `network.ts` is the bus that the analyzer hangs on: nodes with their registers, and streams. Monitor and emulators
 *   see the same one; `network-file.ts` reads another from a network file.
 * - `trouble.ts` is what such a file asks to go wrong, and `discovery.ts` how a network gets through it.
 * - `signal.ts` says what a stream sounds like at a moment: levels and recordings both come from there.
 * - `audio-setup.ts` is the audio of the monitor and of each side of an emulator: routes, recording,
 *   playback, tones, loopbacks. It says what a stream is used for and turns into an interface file and back.
 * - `capture.ts` produces the events of a running monitor by time. What else happens on the bus, such as a register
 *   access of an emulated main node, is reported to it.
 * - `emulator-state.ts` holds what only the emulators know. What they do unasked stands in `main-node.ts`, and
 *   `emulator-run.ts` does it whenever a call comes.
 */

import type {
  AnalyzerTypeInfo,
  Device,
  HwVersionInfo,
  ReportedAudioProps,
  WritableNetworkConfig,
} from '~/shared/device';
import type { PowerMode } from '~/shared/enums';
import type { NamePreferences } from '~/shared/project';
import type { EmulatorState } from './emulator-state';
import type { MonitorState } from './monitor-state';
import type { BusNetwork } from './network';
import type { SdCard } from './sd-card';
import type { Trace } from './trace';

export interface FlashState {
  isLocked: boolean;
  filesOpened: number;
  /** The new image as far as it is written. */
  image?: { handle: number; bytes: number[]; isOpen: boolean; isVerified: boolean };
}

export interface SimulatedAnalyzer {
  readonly device: Device;
  readonly hardware: HwVersionInfo;
  readonly type: AnalyzerTypeInfo;
  /** First-generation analyzers have no such port. */
  readonly ethernet?: { macAddress: string; isLinked: boolean };
  isConnected: boolean;
  /** Reading of the process's clock at the last reset. */
  startedMs: number;
  firmware: string;
  audioProps: ReportedAudioProps;
  networkSettings: WritableNetworkConfig;
  /** New values that wait for a reset. */
  afterReset: Partial<Pick<SimulatedAnalyzer, 'firmware' | 'audioProps' | 'networkSettings'>>;
  flash: FlashState;
  /** Which names of the network file are shown. */
  names: NamePreferences;
  /** How busy the bus is. */
  eventsPerSecond: number;
  network: BusNetwork;
  monitor: MonitorState;
  card: SdCard;
  /** By power mode on the first generation, by module on the others: the same numbers. */
  emulators: Record<PowerMode, EmulatorState>;
}

/** What there is without a connection. */
export interface Simulation {
  readonly analyzers: readonly SimulatedAnalyzer[];
  readonly trace: Trace;
}
