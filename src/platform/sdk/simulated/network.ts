import { EmulatorType, NetworkType, streamTypes } from '~/shared/enums';
import { findRegister } from '~/shared/registers/model';
import { PartNumber } from '~/shared/transceivers';
import type { Trouble } from './trouble';

/** Numbers of the nodes that are no sub nodes, as events and levels give them. */
export const MAIN_NODE = 255;
export const BROADCAST = 128;

export interface BusNode {
  /** From the network file. */
  name: string;
  part: PartNumber;
  /** Registers that were written, by address. All others hold their reset value. */
  written: Map<number, number>;
}

/** Bytes that a stretch of bus slots carries from one node to others. */
export interface BusStream {
  /** The analyzer's number for the stream, the same for monitor and emulators. */
  handle: number;
  name: string;
  type: streamTypes;
  direction: 'DOWN' | 'UP';
  /** First bus slot in its direction. */
  slot: number;
  slotsUsed: number;
  /** bits */
  slotSize: number;
  sampleRateKHz: number;
  /** Node numbers: 255 the main node, 0 and up the sub nodes. */
  source: number;
  destinations: number[];
  /** What an emulated node has sent, newest first, in place of the sound that the node has otherwise. */
  sounds?: { fromSeconds: number; sound?: Sound }[];
}

/** Times are readings of the process's clock. */
export interface Sound {
  wave: Wave;
  /** What the wave's samples are multiplied by. */
  peakAt(seconds: number): number;
}

/** Samples from -1 to 1. */
export interface Wave {
  /** Unless it has to be measured. */
  rms?: number;
  samples(fromSeconds: number, count: number, sampleRate: number): Float64Array | Promise<Float64Array>;
}

/** What hangs on the wire. Monitor and emulators of one analyzer all see the same network. */
export interface BusNetwork {
  generation: NetworkType;
  main: BusNode;
  /** Sub node n is the element n. */
  subs: BusNode[];
  streams: BusStream[];
  trouble: Trouble;
}

export type StreamPlan = Omit<BusStream, 'handle' | 'slot'>;

/** Gives the streams of each direction their slots, one behind the other, and every stream its handle. */
export function layOutStreams(plans: readonly StreamPlan[]): BusStream[] {
  const nextSlot = { DOWN: 0, UP: 0 };
  return plans.map((plan, index) => {
    const slot = nextSlot[plan.direction];
    nextSlot[plan.direction] += plan.slotsUsed;
    return { ...plan, slot, handle: index + 1 };
  });
}

/** A stream is called after its slot where the network file has no name for it, or names from there are not wanted. */
export function nameStream({ name, direction, slot }: BusStream, isNameWanted = true) {
  return (isNameWanted && name) || `${direction} ${slot}`;
}

export function newNode(name: string, part: PartNumber): BusNode {
  return { name, part, written: new Map() };
}

/** Requests and files call the main node -1. */
export function numberOnBus(node: number) {
  return node === -1 ? MAIN_NODE : node;
}

export function nodeOf({ main, subs }: BusNetwork, nodeNumber: number): BusNode | undefined {
  return numberOnBus(nodeNumber) === MAIN_NODE ? main : subs[nodeNumber];
}

/** Undefined where the node's part has no register. The table for any role lacks many of the QN12x parts' registers. */
export function readRegister(node: BusNode, address: number): number | undefined {
  const { SUB, MAIN } = EmulatorType;
  const register = findRegister(address, node.part, SUB) ?? findRegister(address, node.part, MAIN);
  return register && (node.written.get(address) ?? Number.parseInt(register.reset, 16));
}

const { AUDIO, DATA, ETHERNET, MAILBOX } = streamTypes;

/** The network that is on the wire as long as no network file says otherwise. Every node hears and says something. */
export function builtInNetwork(generation: NetworkType): BusNetwork {
  const second = generation === NetworkType.Vexa_20;
  const [mainPart, subPart] = second ? [PartNumber.QN201, PartNumber.QN201] : [PartNumber.QN132, PartNumber.QN133];
  const slotSize = second ? 24 : 32;
  const stream = (
    direction: 'DOWN' | 'UP',
    name: string,
    source: number,
    destinations: number[],
    type = AUDIO,
    slotsUsed = 1,
  ): StreamPlan => ({ direction, name, source, destinations, type, slotsUsed, slotSize, sampleRateKHz: 48 });

  return {
    generation,
    main: newNode('Head Unit', mainPart),
    subs: ['Front Amplifier', 'Rear Amplifier', 'Microphones', 'Sound Generator', 'Telematics'].map((name) =>
      newNode(name, subPart),
    ),
    streams: layOutStreams([
      stream('DOWN', 'Music Left', MAIN_NODE, [0, 1]),
      stream('DOWN', 'Music Right', MAIN_NODE, [0, 1]),
      stream('DOWN', 'Center', MAIN_NODE, [0]),
      stream('DOWN', 'Subwoofer', MAIN_NODE, [1]),
      stream('DOWN', 'Navigation Voice', MAIN_NODE, [0]),
      stream('DOWN', 'Warning Chime', MAIN_NODE, [0, 3]),
      stream('UP', 'Microphone Driver', 2, [MAIN_NODE]),
      stream('UP', 'Microphone Passenger', 2, [MAIN_NODE]),
      stream('UP', 'Microphone Rear', 2, [MAIN_NODE]),
      stream('UP', 'Engine Sound', 3, [MAIN_NODE]),
      stream('UP', 'Call Audio', 4, [MAIN_NODE]),
      ...(second
        ? [
            stream('DOWN', 'SPI Tunnel 0', MAIN_NODE, [3], DATA, 2),
            stream('UP', 'SPI Tunnel 0', 3, [MAIN_NODE], DATA, 2),
            stream('DOWN', 'Ethernet Tunnel 0', MAIN_NODE, [4], ETHERNET, 8),
            stream('UP', 'Ethernet Tunnel 0', 4, [MAIN_NODE], ETHERNET, 8),
            stream('DOWN', 'Mailbox Tunnel 0', MAIN_NODE, [0, 1, 2, 3, 4], MAILBOX),
          ]
        : []),
      stream('DOWN', 'Echo Reference', MAIN_NODE, [2, 4]),
      stream('UP', 'Front Amplifier Feedback', 0, [MAIN_NODE]),
      stream('UP', 'Rear Amplifier Feedback', 1, [MAIN_NODE]),
    ]),
    trouble: { faults: [], interrupts: [], warnings: { voltage: false } },
  };
}
