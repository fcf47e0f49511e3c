import { EmulatorType, NetworkType } from '~/shared/enums';
import { hex } from '~/shared/hex';
import { getNodeNumber } from '~/shared/names';
import { findRegister } from '~/shared/registers/model';
import type { RawMonitorEvent } from '~/shared/sdk-records';
import { BROADCAST, type BusNetwork, MAIN_NODE } from './network';
import { registerValue, VENDOR, writeRegister } from './node-registers';
import type { Scene, Untimed } from './timeline';
import { type Fault, placeOf } from './trouble';
import type { NodeNaming } from './tunnel-traffic';

export interface Surroundings {
  /** The analyzer plays the main node: it finds the others itself, answers interrupts, and reports what it does. */
  isMainEmulated(): boolean;
  /** What keeps a main node that has found so many sub nodes from going on. */
  findFault(found: number, timeUs: number): Fault | undefined;
}

/**
 * What a bus monitor sees: first the main node finds and sets up one sub node after the other, then it keeps the network
 * running. Where a fault keeps it from a sub node, it begins anew. Scenes belong together, such as an interrupt and the
 * reads that it leads to.
 */
export function* busTraffic(
  bus: Bus,
  network: BusNetwork,
  isRunningAlready: boolean,
  { isMainEmulated, findFault }: Surroundings,
): Generator<Scene<RawMonitorEvent>, never, number> {
  let found = isRunningAlready ? network.subs.length : 0;
  let nowUs = 0;
  while (true) {
    const isEmulated = isMainEmulated();
    if (isEmulated) found = network.subs.length;
    const fault = isEmulated ? undefined : findFault(found, nowUs);
    if (fault) {
      const lost = Math.min(placeOf(fault), network.subs.length - 1);
      nowUs = yield { afterUs: FIND_NODE_US, events: bus.callInVain(lost) };
      found = 0;
    } else if (found < network.subs.length) {
      for (const scene of bus.find(found)) nowUs = yield scene;
      found++;
      if (found === network.subs.length) nowUs = yield { afterUs: SET_UP_US, events: bus.start() };
    } else {
      // An emulated main node may come and go at any time, and put another network on the wire.
      const { subs } = network;
      const isChanged = () => isMainEmulated() !== isEmulated || network.subs !== subs;
      const rounds = roundsOf(bus, subs.length, !isEmulated);
      for (let next = 0; !isChanged() && (isEmulated || !findFault(found, nowUs)); next++) {
        nowUs = yield rounds[next % rounds.length]!;
      }
    }
  }
}

export type BusEvent = Untimed<RawMonitorEvent>;

export interface Bus {
  /** Finds a sub node and sets it up. */
  find(sub: number): Scene<RawMonitorEvent>[];
  /** Begins the work of a network that is complete. */
  start(): BusEvent[];
  /** A sub node doesn't answer. */
  callInVain(sub: number): BusEvent[];
  interrupt(sub: number): BusEvent;
  /** What the main node does about an interrupt. */
  lookForCause(sub: number): BusEvent[];
  accessRegister(access: RegisterAccessOnBus): BusEvent;
  /** An I2C device behind a sub node. */
  accessPeripheral(sub: number, access: 'Read' | 'Write', address: number, data: number[], isLost?: boolean): BusEvent;
  /** What happens over and over, to a given sub node. */
  routine: ((sub: number, round: number) => BusEvent[])[];
  /** Errors that a real bus shows now and then. */
  mishaps: ((sub: number) => BusEvent)[];
}

/** Time that the main node needs to find a node before it can talk to it, and then to set it up. */
const FIND_NODE_US = 250_000;
const SET_UP_US = 20_000;

/** What a monitor says of a frame without an answer, by generation. */
const LOST = { 1: 'SRF Missed Error', 2: 'Retry' };

/** How often a frame is sent before the main node gives up. */
const ATTEMPTS = 3;

/** From the start of a discovery until every stream and tunnel of the network is in use. */
export function discoveryUs({ subs }: BusNetwork) {
  return (subs.length + 1) * (FIND_NODE_US + SET_UP_US);
}

/** Made once and then repeated: at full rate there are ten thousand events a second. Every mishap has its turn. */
const ROUNDS = 140;
const INTERRUPT_EVERY = 4;
const MISHAP_EVERY = 5;

export function busOf(network: BusNetwork, nameOf: NodeNaming): Bus {
  return (network.generation === NetworkType.Vexa_20 ? secondGeneration : firstGeneration)(network, nameOf);
}

function roundsOf(bus: Bus, subNodes: number, hasInterrupts: boolean): Scene<RawMonitorEvent>[] {
  return Array.from({ length: ROUNDS }, (_, round) => round).flatMap((round) => {
    // Irrational steps: whatever comes in every so many rounds meets every node in its turn.
    const subAt = (step: number) => Math.floor(((round * 0.618 + step * 0.414) % 1) * subNodes);
    const scenes = bus.routine.map((scene, step) => ({ events: scene(subAt(step), round) }));
    if (hasInterrupts && round % INTERRUPT_EVERY === 0) {
      const sub = subAt(scenes.length);
      scenes.push({ events: [bus.interrupt(sub), ...bus.lookForCause(sub)] });
    }
    const mishap = round % MISHAP_EVERY === 4 && bus.mishaps[Math.floor(round / MISHAP_EVERY) % bus.mishaps.length];
    return mishap ? [...scenes, { events: [mishap(subAt(scenes.length))] }] : scenes;
  });
}

function firstGeneration(network: BusNetwork, nameOf: NodeNaming): Bus {
  const say = speaker(nameOf, 1);
  const node = (event: Partial<BusEvent>) => say({ eventType: 'Node', ...event });
  const { read, write, callInVain } = mainNode(network, nameOf);
  const accessPeripheral: Bus['accessPeripheral'] = (sub, access, address, data, isLost) =>
    say({
      eventType: 'Peripheral',
      direction: access === 'Read' ? 'UP' : 'DOWN',
      access,
      nodeId: sub,
      address: hex(address, 2),
      ...(isLost ? { message: LOST[1] } : { dataValid: 1, data }),
    });
  const fault = (message: string) => (sub: number) => node({ direction: 'UP', nodeId: sub, message });

  return {
    find(sub) {
      const [down, up] = [slotsBeyond(network, sub, 'DOWN'), slotsBeyond(network, sub, 'UP')];
      return [
        { afterUs: FIND_NODE_US, events: [0x02, 0x03, 0x04, 0x05].map((address) => read(sub, address)) },
        {
          afterUs: SET_UP_US,
          events: [write(sub, 0x0b, down), write(sub, 0x0c, up), write(sub, 0x1b, 0x10), write(sub, 0x42, 0x11)],
        },
      ];
    },
    start: () => [write(BROADCAST, 0x12, 0x81)],
    callInVain,
    interrupt: (sub) => node({ direction: 'UP', nodeId: sub, message: `Interrupt Raised: Sub ${sub} Raised IRQ` }),
    lookForCause: (sub) => [read(sub, 0x18, 0x01), write(sub, 0x18, 0x01)],
    accessRegister: (access) => registerAccess(network, nameOf, access),
    accessPeripheral,
    routine: [
      (sub) => [read(sub, 0x29)],
      (sub, round) => [read(sub, 0x4f, round % 5 === 0 ? 0x13 : 0x11)],
      (sub, round) => [write(sub, 0x4b, 1 << (round % 8)), write(sub, 0x4c, 1 << (round % 8))],
      (sub, round) => [
        write(sub, 0x00, 0x34),
        accessPeripheral(sub, 'Write', 0x34, [(round * 3) % 256]),
        accessPeripheral(sub, 'Read', 0x34, [0x07]),
      ],
      (sub) => [read(sub, 0x18, 0x00)],
      (sub, round) => [read(sub, 0x1f, round % 9 === 0 ? 0x02 : 0x00)],
    ],
    mishaps: [
      'CRC Error',
      'SRF Missed Error',
      'Header Count Error',
      'Upstream SRF Error',
      'Interrupt CRC Error',
      'SCF Missed Error',
    ].map(fault),
  };
}

function secondGeneration(network: BusNetwork, nameOf: NodeNaming): Bus {
  const say = speaker(nameOf, 2);
  const remote = (event: Partial<BusEvent>) => say({ eventType: 'Remote Register', ...event });
  const { read, write, callInVain } = mainNode(network, nameOf);
  const i2c = (sub: number, access: 'Read' | 'Write', address: number, data: number[], message = '') =>
    say({
      eventType: 'I2C Over Distance',
      direction: access === 'Read' ? 'UPDOWN' : 'DOWN',
      access,
      nodeId: sub,
      address: hex(address, 2),
      dataValid: 1,
      numDataDigits: 2,
      data,
      message,
    });
  const interrupt = { eventType: 'Interrupt Over Distance', direction: 'UP' };
  const fault = (direction: string, message: string) => (sub: number) => remote({ direction, nodeId: sub, message });

  return {
    find(sub) {
      return [
        { afterUs: FIND_NODE_US, events: [0x0002, 0x0003, 0x0004, 0x0005].map((address) => read(sub, address)) },
        {
          afterUs: SET_UP_US,
          events: [
            write(sub, 0x0010, 0x0003),
            write(sub, 0x0630, 0x00ff),
            write(sub, 0x3000, 0x0021),
            read(sub, 0x0013),
          ],
        },
      ];
    },
    start: () => [write(BROADCAST, 0x0010, 0x0103)],
    callInVain,
    interrupt: (sub) => say({ ...interrupt, nodeId: sub, message: `Sub ${sub} raised IRQ` }),
    lookForCause: (sub) => [read(sub, 0x0600, 0x0001), write(sub, 0x0601, 0x0001)],
    accessRegister: (access) => registerAccess(network, nameOf, access),
    accessPeripheral: (sub, access, address, data, isLost) => ({
      ...i2c(sub, access, address, data),
      ...(isLost && { dataValid: 0, data: undefined, message: LOST[2] }),
    }),
    routine: [
      (sub) => [read(sub, 0x0011)],
      (sub, round) => [read(sub, 0x1005, 0x2a00 + ((round * 13) % 64))],
      (sub, round) => [write(sub, 0x421d, 1 << (round % 8)), write(sub, 0x421e, 1 << (round % 8))],
      (sub, round) => [i2c(sub, 'Write', 0x34, [0x02, (round * 3) % 256]), i2c(sub, 'Read', 0x34, [0x07])],
      (sub) => [read(sub, 0x0600, 0x0000)],
      (sub, round) => [read(sub, 0x0064, round % 9 === 0 ? 1 : 0)],
      (sub, round) => [
        { ...read(sub, 0x4213, round % 2), eventType: 'GPIO Over Distance', direction: 'UP', access: 'Write' },
      ],
    ],
    mishaps: [
      fault('DOWN', 'Retry'),
      fault('UP', 'Up Payload CRC Error'),
      (sub) => i2c(sub, 'Write', 0x35, [0x00], 'I2C NACK'),
      fault('DOWN', 'Down Missed Frame'),
      fault('UP', 'Up Header CRC Error'),
      fault('UP', 'Sub error'),
      fault('DOWN', 'Down Payload CRC Error'),
      fault('UP', 'Up Bad/Invalid Frame'),
      (sub) => i2c(sub, 'Write', 0x34, [0x02, 0x00], 'I2C Error'),
      fault('DOWN', 'Down Header CRC Error'),
      (sub) => say({ ...interrupt, nodeId: sub, message: 'IRQ Over Distance NACK' }),
      fault('DOWN', 'Invalid command'),
      fault('DOWN', 'Down Bad/Invalid Frame'),
      fault('UP', 'Up Frame Invalid CRC Error'),
    ],
  };
}

/** Completes events; the rest of what a monitor event holds comes with its time. */
function speaker(nameOf: NodeNaming, formatType: number) {
  return ({ nodeId = MAIN_NODE, ...event }: Partial<BusEvent>): BusEvent => ({
    formatType,
    direction: '--',
    access: '--',
    nodeId,
    nodeName: nameOf(nodeId),
    eventType: '--',
    address: '--',
    dataValid: 0,
    numDataDigits: formatType === 1 ? 2 : 4,
    message: '',
    ...event,
  });
}

/** What the main node does to registers. It reads what the node holds, unless told otherwise, and a write stays there. */
function mainNode(network: BusNetwork, nameOf: NodeNaming) {
  return {
    read: (nodeId: number, address: number, value = registerValue(network, nodeId, address) ?? 0) =>
      registerAccess(network, nameOf, { nodeId, address, value, isWrite: false }),
    write(nodeId: number, address: number, value: number) {
      const reached = nodeId === BROADCAST ? network.subs : [network.subs[nodeId]!];
      for (const node of reached) writeRegister(network, node, address, value);
      return registerAccess(network, nameOf, { nodeId, address, value, isWrite: true });
    },
    callInVain: (nodeId: number) =>
      Array.from({ length: ATTEMPTS }, () =>
        registerAccess(network, nameOf, { nodeId, address: VENDOR, value: 0, isWrite: false, isLost: true }),
      ),
  };
}

export interface RegisterAccessOnBus {
  nodeId: number;
  address: number;
  value: number;
  isWrite: boolean;
  isLost?: boolean;
}

function registerAccess(
  { generation, subs }: BusNetwork,
  nameOf: NodeNaming,
  { nodeId, address, value, isWrite, isLost = false }: RegisterAccessOnBus,
): BusEvent {
  const isSecond = generation === NetworkType.Vexa_20;
  const { part } = nodeId === BROADCAST ? subs[0]! : subs[nodeId]!;
  const name = findRegister(address, part, EmulatorType.SUB)?.name ?? '--';
  return speaker(
    nameOf,
    generation,
  )({
    eventType: isSecond ? 'Remote Register' : 'Node',
    direction: isWrite ? 'DOWN' : isSecond ? 'UPDOWN' : 'UP',
    access: isWrite ? 'Write' : 'Read',
    nodeId,
    address: `${name} (${hex(address, isSecond ? 4 : 2)})`,
    ...(isLost ? { message: LOST[isSecond ? 2 : 1] } : { dataValid: 1, data: value }),
  });
}

/** Slots that a node passes on, because they end or begin further away from the main node. Its registers count to 255. */
function slotsBeyond({ streams }: BusNetwork, sub: number, direction: 'DOWN' | 'UP') {
  const slots = streams
    .filter((stream) => stream.direction === direction)
    .filter(({ source, destinations }) =>
      direction === 'DOWN' ? destinations.some((node) => getNodeNumber(node) > sub) : source > sub,
    )
    .reduce((sum, { slotsUsed }) => sum + slotsUsed, 0);
  return Math.min(slots, 0xff);
}
