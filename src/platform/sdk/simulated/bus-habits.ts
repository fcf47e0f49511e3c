import { NODE_DROPPED, StatusErrorCode } from '~/shared/interrupts';
import { NO_NODE } from '~/shared/names';
import type { Fault } from './trouble';

export type RegisterValue = [node: number, address: number, value: number];
/** Without a value the register is read. */
export type RegisterStep = [node: number, address: number, value?: number];

export interface PeripheralAccess {
  node: number;
  address: number;
  written: readonly number[];
  readLength: number;
}

/** How a main node goes about its work. */
export interface BusHabits {
  begin: RegisterStep[];
  setUp(sub: number): RegisterStep[];
  finish: RegisterStep[];
  /** What it does to its sub nodes over and over. */
  checks: ((sub: number, round: number) => RegisterStep[])[];
  /** What registers hold after an interrupt of the node. */
  causeOf(node: number, type: number): RegisterValue[];
  // Interrupt types
  discoveryDone: number;
  pinInterrupt: number;
  nodeLost(fault: Fault): number;
}

// Interrupt types of the first generation, which a register names too
const SRF_MISSED = 5;
const IO0_PENDING = 16;
// Interrupt type of the second generation
const PIN = 52;

export const firstGeneration: BusHabits = {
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
  checks: [
    (sub) => [[sub, 0x29]],
    (sub) => [[sub, 0x1f]],
    (sub, round) => [
      [sub, 0x4b, 1 << (round % 8)],
      [sub, 0x4c, 1 << (round % 8)],
    ],
    (sub) => [
      [sub, 0x120],
      [sub, 0x123],
    ],
  ],
  causeOf: (node, type) => [
    [-1, 0x16, isSubNode(node) ? 0x80 | node : 0],
    [-1, 0x17, type],
    ...(type === IO0_PENDING && isSubNode(node) ? [[node, 0x4f, 0x01] satisfies RegisterValue] : []),
  ],
  discoveryDone: 24,
  pinInterrupt: IO0_PENDING,
  nodeLost: ({ errorCode, lineFault }) => (errorCode === StatusErrorCode.LINE_FAULT ? lineFault : SRF_MISSED),
};

export const secondGeneration: BusHabits = {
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
  checks: [
    (sub) => [[sub, 0x0011]],
    (sub) => [[sub, 0x1005]],
    (sub, round) => [
      [sub, 0x421d, 1 << (round % 8)],
      [sub, 0x421e, 1 << (round % 8)],
    ],
    (sub) => [
      [sub, 0x0062],
      [sub, 0x0064],
    ],
  ],
  causeOf: (node, type) => [
    [-1, 0x0400, 0x0001],
    [-1, 0x0410 + Math.floor(type / 16), 1 << (type % 16)],
    ...(type === PIN && isSubNode(node) ? [[node, 0x0600, 0x0001] satisfies RegisterValue] : []),
  ],
  discoveryDone: 9,
  pinInterrupt: PIN,
  nodeLost: () => NODE_DROPPED,
};

function isSubNode(node: number) {
  return node >= 0 && node !== NO_NODE;
}
