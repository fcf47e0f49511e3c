import { NetworkType } from '~/shared/enums';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { simulatedMs } from './clock';
import { type BusNetwork, type BusNode, MAIN_NODE, nodeOf, numberOnBus, readRegister } from './network';

// Same addresses in both generations
export const VENDOR = 0x02;
export const VERSION = 0x04;

/** What a node's register holds now; undefined where the node or the register is missing. */
export function registerValue(network: BusNetwork, nodeNumber: number, address: number): number | undefined {
  const node = nodeOf(network, nodeNumber);
  if (!node) return undefined;
  const measure = measured[generationOf(network)].get(address);
  if (measure) return measure(node, numberOnBus(nodeNumber), simulatedMs() / 1000);
  return readRegister(node, sameAs.get(address) ?? address);
}

/** Registers hold whole numbers from 0 on. The width is in bits. */
export function fitsIn(width: number, value: number) {
  return Number.isInteger(value) && value >= 0 && value < 2 ** width;
}

/** Keeps a value, or changes bits of another register where that is what the register is for. */
export function writeRegister(network: BusNetwork, node: BusNode, address: number, value: number) {
  const bits = bitRegisters[generationOf(network)].get(address);
  if (!bits) {
    node.written.set(sameAs.get(address) ?? address, value);
    return;
  }
  const before = readRegister(node, bits.of) ?? 0;
  node.written.set(bits.of, bits.change(before, value));
}

type Generation = 'first' | 'second';

function generationOf({ generation }: BusNetwork): Generation {
  return generation === NetworkType.Vexa_20 ? 'second' : 'first';
}

/** The page register, seen from page 1. */
const sameAs = new Map([[0x1e0, 0xe0]]);

const set = (before: number, bits: number) => before | bits;
const clear = (before: number, bits: number) => before & ~bits;
const toggle = (before: number, bits: number) => before ^ bits;

type BitRegister = [address: number, { of: number; change: typeof set }];

/** First generation: a 1 that is written into them acknowledges the interrupt. */
const PENDING_INTERRUPTS = [0x18, 0x19, 0x1a];

const bitRegisters: Record<Generation, Map<number, BitRegister[1]>> = {
  first: new Map<number, BitRegister[1]>([
    [0x4b, { of: 0x4a, change: set }],
    [0x4c, { of: 0x4a, change: clear }],
    ...PENDING_INTERRUPTS.map((of): BitRegister => [of, { of, change: clear }]),
  ]),
  second: new Map<number, BitRegister[1]>([
    ...[0x400, 0x500, 0x600].map((of): BitRegister => [of + 1, { of, change: clear }]),
    ...[0x4200, 0x421c, 0x6100].flatMap((of): BitRegister[] => [
      [of + 1, { of, change: set }],
      [of + 2, { of, change: clear }],
    ]),
    ...[0x50, 0x51, 0x52, 0x53].flatMap((of): BitRegister[] => [
      [of + 4, { of, change: set }],
      [of + 8, { of, change: clear }],
      [of + 12, { of, change: toggle }],
    ]),
  ]),
};

type Measure = (node: BusNode, nodeNumber: number, seconds: number) => number;

const partNumber: Measure = ({ part }) => getTransceiverFromPart(part).deviceNum;
/** Moves slowly around a middle value, differently at every node. */
const wavering =
  (middle: number, reach: number): Measure =>
  (_node, nodeNumber, seconds) =>
    Math.round(middle + reach * Math.sin(seconds / 3 + nodeNumber));

/** Registers that say what the node is or what it measures, whatever was written. */
const measured: Record<Generation, Map<number, Measure>> = {
  first: new Map<number, Measure>([
    [0x03, partNumber],
    [0x29, (_node, nodeNumber) => (nodeNumber === MAIN_NODE ? 0x80 : 0x80 | nodeNumber)],
    ...range(6).map((i): [number, Measure] => [0x6a + i, (_node, nodeNumber) => (nodeNumber * 29 + i * 53) % 256]),
    ...range(8).map((i): [number, Measure] => [0x120 + 3 * i, wavering(0x60 + 8 * i, 3)]),
  ]),
  second: new Map<number, Measure>([
    [0x03, (...about) => partNumber(...about) << 8],
    [0x11, () => 4],
    [0x13, (_node, nodeNumber) => 0x2000 | (nodeNumber === MAIN_NODE ? 0 : nodeNumber)],
    [0x17, (_node, _nodeNumber, seconds) => frames(seconds) % 24],
    [0x18, (_node, _nodeNumber, seconds) => frames(seconds) % 0x1_0000],
    [0x19, (_node, _nodeNumber, seconds) => Math.floor(frames(seconds) / 0x1_0000) % 0x1_0000],
    ...range(4).map((i): [number, Measure] => [
      0x80 + i,
      (_node, nodeNumber) => (nodeNumber * 7919 + i * 4099) % 0x1_0000,
    ]),
    [0x1005, wavering(0x2a00, 40)],
    [0x1006, wavering(0x0120, 20)],
    [0x2005, wavering(0x2b00, 40)],
    [0x2006, wavering(0x0140, 20)],
    ...range(8).map((i): [number, Measure] => [0x6070 + i, wavering(0x600 + 0x40 * i, 6)]),
  ]),
};

function range(length: number) {
  return Array.from({ length }, (_, i) => i);
}

/** Frames pass at the sample rate. */
function frames(seconds: number) {
  return Math.floor(seconds * 48_000);
}
