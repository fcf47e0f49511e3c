import { NetworkType } from '../../../shared/enums';
import { type EmulatorRun, elapsedMs } from './emulator-state';
import { type BusNetwork, nodeOf } from './network';
import { accessRegister } from './register-access';
import type { SimulatedAnalyzer } from './state';

/** Every interrupt shows as a notice, so they must not come too often. */
const INTERRUPT_EVERY_MS = 45_000;
const STEP_MS = 0.35;

/** "No node" in interrupt counts. */
const NO_NODE = 254;

/** Something that a main node does without being asked. */
export interface Duty {
  atMs: number;
  /** What registers hold while the duty is done: the cause of an interrupt. */
  found?: [node: number, address: number, value: number][];
  /** Without a value the register is read. */
  accesses: [node: number, address: number, value?: number][];
  interrupt?: { type: number; nodeNum: number };
}

export function dutiesOf(network: BusNetwork, discoveryMs: number): EmulatorRun['duties'] {
  const script = mainNodeScript(network, discoveryMs);
  return { script, next: script.next().value };
}

/** Catches up with everything that is due: nothing runs in between the calls. */
export function doDuties(analyzer: SimulatedAnalyzer, run: EmulatorRun) {
  const { duties } = run;
  while (duties && duties.next.atMs <= elapsedMs(run)) {
    const { atMs, found = [], accesses, interrupt } = duties.next;
    duties.next = duties.script.next().value;
    for (const [node, address, value] of found) nodeOf(analyzer.network, node)?.written.set(address, value);
    for (const [step, [node, address, value]] of accesses.entries()) {
      accessRegister(analyzer, run, node, address, value, atMs + step * STEP_MS);
    }
    for (const [node, address] of found) nodeOf(analyzer.network, node)?.written.delete(address);
    if (interrupt) countInterrupt(run, interrupt);
  }
}

/** Finds one sub node after the other and sets it up; from then on it answers interrupts. */
function* mainNodeScript({ generation, subs }: BusNetwork, discoveryMs: number): Generator<Duty, never> {
  const bus = generation === NetworkType.Vexa_20 ? secondGeneration : firstGeneration;
  yield { atMs: 0, accesses: bus.begin };
  for (const sub of subs.keys()) {
    yield { atMs: (discoveryMs * (sub + 1)) / (subs.length + 1), accesses: bus.setUp(sub) };
  }
  yield { atMs: discoveryMs, accesses: bus.finish, interrupt: { type: bus.discoveryDone, nodeNum: NO_NODE } };

  for (let round = 1; ; round++) {
    const sub = subs.length > 0 ? round % subs.length : -1;
    yield {
      atMs: discoveryMs + round * INTERRUPT_EVERY_MS,
      ...(sub === -1
        ? { accesses: [] }
        : { ...bus.answerInterrupt(sub), interrupt: { type: bus.pinInterrupt, nodeNum: sub } }),
    };
  }
}

interface BusHabits {
  begin: Duty['accesses'];
  setUp(sub: number): Duty['accesses'];
  finish: Duty['accesses'];
  answerInterrupt(sub: number): Pick<Duty, 'found' | 'accesses'>;
  /** Interrupt types. */
  discoveryDone: number;
  pinInterrupt: number;
}

/** The type of an interrupt, which a register names too. */
const IO0_PENDING = 16;

const firstGeneration: BusHabits = {
  begin: [
    [-1, 0x02],
    [-1, 0x03],
    [-1, 0x04],
    [-1, 0x12, 0x84],
    [-1, 0x1b, 0x77],
    [-1, 0x09, 0x01],
  ],
  setUp: (sub) => [
    [-1, 0x01, sub],
    [sub, 0x02],
    [sub, 0x03],
    [sub, 0x04],
    [sub, 0x05],
    [sub, 0x3f, 0x00],
    [sub, 0x41, 0x11],
    [sub, 0x1b, 0x10],
  ],
  finish: [
    [-1, 0x0d, 0x06],
    [-1, 0x0e, 0x05],
    [-1, 0x10, 0x44],
    [-1, 0x11, 0x03],
    [-1, 0x12, 0x81],
  ],
  answerInterrupt: (sub) => ({
    found: [
      [-1, 0x16, 0x80 | sub],
      [-1, 0x17, IO0_PENDING],
      [sub, 0x4f, 0x01],
    ],
    accesses: [
      [-1, 0x16],
      [-1, 0x17],
      [sub, 0x4f],
    ],
  }),
  discoveryDone: 24,
  pinInterrupt: IO0_PENDING,
};

const secondGeneration: BusHabits = {
  begin: [
    [-1, 0x0002],
    [-1, 0x0003],
    [-1, 0x0004],
    [-1, 0x0006, 0x0001],
    [-1, 0x0502, 0x0004],
  ],
  setUp: (sub) => [
    [sub, 0x0002],
    [sub, 0x0003],
    [sub, 0x0004],
    [sub, 0x0005],
    [sub, 0x003f, 0x0001],
    [sub, 0x0630, 0x00ff],
    [sub, 0x3000, 0x0021],
  ],
  finish: [
    [-1, 0x0007],
    [-1, 0x0010, 0x0103],
  ],
  answerInterrupt(sub) {
    const pending = 0x0410 + Math.min(sub, 7);
    return {
      found: [
        [-1, 0x0400, 0x0001],
        [-1, pending, 0x0001],
        [sub, 0x0600, 0x0001],
      ],
      accesses: [
        [-1, 0x0400],
        [-1, pending],
        [sub, 0x0600],
        [sub, 0x0601, 0x0001],
      ],
    };
  },
  discoveryDone: 9,
  pinInterrupt: 52,
};

function countInterrupt({ interrupts }: EmulatorRun, { type, nodeNum }: { type: number; nodeNum: number }) {
  const counted = interrupts.find((one) => one.type === type && one.nodeNum === nodeNum);
  if (counted) counted.count++;
  else interrupts.push({ type, nodeNum, count: 1 });
}
