import { DiscStatusValues, NetworkType } from '~/shared/enums';
import { NO_NODE } from '~/shared/names';
import {
  type BusHabits,
  firstGeneration,
  type PeripheralAccess,
  type RegisterStep,
  type RegisterValue,
  secondGeneration,
} from './bus-habits';
import { discovery, type Stage } from './discovery';
import type { BusNetwork } from './network';
import { VENDOR } from './node-registers';

/** Every interrupt shows as a notice, so they must not come too often. */
const INTERRUPT_EVERY_MS = 45_000;
/** A main node keeps looking after its nodes, slowly enough to read along. */
const CHECK_EVERY_MS = 1_500;
/** Counted in checks. */
const PERIPHERAL_EVERY = 5;
const LOST_EVERY = 7;
/** An I2C device that nobody else uses. */
const SENSOR = 0x48;
/** How often it calls a node that does not answer. */
const CALL_EVERY_MS = 3_000;

/** Something that happens without being asked for. */
export interface Duty {
  atMs: number;
  /** From here on the network stands like this. */
  stage?: Stage;
  /** What registers hold while the duty is done: the cause of an interrupt. */
  found?: RegisterValue[];
  accesses?: RegisterStep[];
  /** Each access gets lost; "at first" it is repeated. */
  lost?: 'at first' | 'always';
  peripheral?: PeripheralAccess;
  interrupt?: { type: number; nodeNum: number };
}

/** A sub node only gets found, and lost. */
export function* subNodeScript({ trouble }: BusNetwork, node: number, discoveryMs: number): Generator<Duty, never> {
  const before = trouble.faults.filter((fault) => fault.node <= node || fault.node === NO_NODE);
  const stages = discovery(node + 1, discoveryMs, before);
  while (true) {
    const stage = stages.next().value;
    yield { atMs: stage.atMs, stage };
  }
}

/** Finds one sub node after the other and sets it up; from then on it looks after them and answers interrupts. */
export function* mainNodeScript(network: BusNetwork, discoveryMs: number): Generator<Duty, never> {
  const bus = network.generation === NetworkType.Vexa_20 ? secondGeneration : firstGeneration;
  const stages = discovery(network.subs.length, discoveryMs, network.trouble.faults);
  let stage = stages.next().value;
  let isRunning = false;
  while (true) {
    yield { atMs: stage.atMs, stage, ...dutyAt(stage, bus, isRunning) };
    const next = stages.next().value;
    isRunning = stage.status === DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS;
    if (isRunning) yield* lookAfter(network, bus, stage.atMs, next.atMs);
    else if (stage.fault) yield* callInVain(stage, next.atMs);
    stage = next;
  }
}

function dutyAt({ status, found, fault }: Stage, bus: BusHabits, isRunning: boolean): Omit<Duty, 'atMs'> {
  switch (status) {
    case DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS:
      return { accesses: bus.finish, interrupt: { type: bus.discoveryDone, nodeNum: NO_NODE } };
    case DiscStatusValues.QEL_ANALYZER_DISCOVERY_FAILED:
      return fault && isRunning ? answer(bus, fault.node, bus.nodeLost(fault)) : {};
    default:
      return { accesses: found === 0 ? bus.begin : bus.setUp(found - 1) };
  }
}

/** What a running network brings, each at its own pace, until it is lost. */
function* lookAfter({ subs, trouble }: BusNetwork, bus: BusHabits, fromMs: number, untilMs: number): Generator<Duty> {
  const habits: { everyMs: number; duty(round: number): Omit<Duty, 'atMs'> }[] = [
    ...(subs.length > 0
      ? [
          { everyMs: CHECK_EVERY_MS, duty: (round: number) => check(bus, subs.length, round) },
          { everyMs: INTERRUPT_EVERY_MS, duty: (round: number) => answer(bus, round % subs.length, bus.pinInterrupt) },
        ]
      : []),
    ...trouble.interrupts.map(({ type, node, everyMs }) => ({ everyMs, duty: () => answer(bus, node, type) })),
  ];
  const due = habits.map(({ everyMs }) => fromMs + everyMs);
  while (true) {
    const atMs = Math.min(untilMs, ...due);
    if (atMs === untilMs) return;
    const first = due.indexOf(atMs);
    const { everyMs, duty } = habits[first]!;
    due[first] = atMs + everyMs;
    yield { atMs, ...duty(Math.round((atMs - fromMs) / everyMs)) };
  }
}

function* callInVain({ atMs, found }: Stage, untilMs: number): Generator<Duty> {
  for (let callMs = atMs; callMs < untilMs; callMs += CALL_EVERY_MS) {
    yield { atMs: callMs, accesses: [[found, VENDOR]], lost: 'always' };
  }
}

/** One thing at every node, then the next. Now and then a frame gets lost, and is sent again. */
function check(bus: BusHabits, subNodes: number, round: number): Omit<Duty, 'atMs'> {
  const sub = round % subNodes;
  const accesses = bus.checks[Math.floor(round / subNodes) % bus.checks.length]!(sub, round);
  if (round % PERIPHERAL_EVERY === 0) {
    return { accesses, peripheral: { node: sub, address: SENSOR, written: [round % 16], readLength: 2 } };
  }
  return { accesses, ...(round % LOST_EVERY === 0 && { lost: 'at first' }) };
}

/** Looks for the cause of an interrupt, which the registers name. */
function answer(bus: BusHabits, node: number, type: number): Omit<Duty, 'atMs'> {
  const found = bus.causeOf(node, type);
  return { found, accesses: found.map(([where, address]) => [where, address]), interrupt: { type, nodeNum: node } };
}
