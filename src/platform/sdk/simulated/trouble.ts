import * as v from 'valibot';
import { DEFAULT_LINE_FAULT } from '~/shared/constants';
import { NetworkType } from '~/shared/enums';
import {
  type FaultText,
  InterruptsVexa20,
  LineFaultMessages,
  LineFaultMessagesVexa20,
  NetworkErrors,
  StatusErrorCode,
} from '~/shared/interrupts';
import { NO_NODE } from '~/shared/names';

/** What goes wrong on a network. */
export interface Trouble {
  faults: Fault[];
  interrupts: RepeatedInterrupt[];
  warnings: { voltage: boolean; txPins?: number; rxPins?: number; pdmPins?: number };
}

/** Keeps sub nodes from being found, and loses those that were. Times count from the start of the emulator. */
export interface Fault {
  errorCode: number;
  lineFault: number;
  node: number;
  startMs: number;
  lastsMs: number;
  everyMs: number;
}

export interface RepeatedInterrupt {
  type: number;
  node: number;
  everyMs: number;
}

const seconds = v.pipe(v.number(), v.minValue(0));
const interval = v.pipe(v.number(), v.minValue(1));
const node = v.optional(v.pipe(v.number(), v.integer(), v.minValue(-1)), NO_NODE);
/** A text as the window shows it, or its number, for which registers have a byte. */
const cause = v.union([v.string(), v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(0xff))]);

/** How a network file asks for trouble, so that nobody has to break a cable to see what it looks like. */
export const writtenTrouble = v.object({
  faults: v.optional(
    v.array(
      v.object({
        fault: cause,
        node,
        startSeconds: v.optional(seconds, 0),
        lastsSeconds: v.optional(interval, Number.POSITIVE_INFINITY),
        everySeconds: v.optional(interval, Number.POSITIVE_INFINITY),
      }),
    ),
    [],
  ),
  interrupts: v.optional(v.array(v.object({ interrupt: cause, node, everySeconds: v.optional(interval, 30) })), []),
  warnings: v.optional(
    v.object({
      voltage: v.optional(v.boolean(), false),
      txPins: v.optional(v.number()),
      rxPins: v.optional(v.number()),
      pdmPins: v.optional(v.number()),
    }),
    {},
  ),
});

/** Fails with a readable text for what the generation doesn't know; without one, what either knows will do. */
export function readTrouble(written: v.InferOutput<typeof writtenTrouble>, generation?: NetworkType): Trouble {
  const tables = (second: readonly FaultText[]) => [
    ...(generation === NetworkType.Vexa_10 ? [] : second),
    ...(generation === NetworkType.Vexa_20 ? [] : LineFaultMessages),
  ];
  return {
    faults: written.faults.map(({ fault, node, startSeconds, lastsSeconds, everySeconds }) => {
      const errorCode = NetworkErrors.find(({ errorStr }) => errorStr === fault)?.errorCode;
      return {
        errorCode: errorCode ?? StatusErrorCode.LINE_FAULT,
        lineFault: errorCode ? DEFAULT_LINE_FAULT : codeOf(fault, tables(LineFaultMessagesVexa20)),
        node,
        startMs: Math.round(startSeconds * 1000),
        lastsMs: Math.round(lastsSeconds * 1000),
        everyMs: Math.round(everySeconds * 1000),
      };
    }),
    interrupts: written.interrupts.map(({ interrupt, node, everySeconds }) => ({
      type: codeOf(interrupt, tables(InterruptsVexa20)),
      node,
      everyMs: Math.round(everySeconds * 1000),
    })),
    warnings: written.warnings,
  };
}

function codeOf(cause: string | number, table: readonly FaultText[]) {
  if (typeof cause === 'number') return cause;
  const found = table.find(({ errorStr, noNodeErrorStr }) => errorStr === cause || noNodeErrorStr === cause);
  if (!found) throw new Error(`This kind of network knows no "${cause}".`);
  return found.errorCode;
}

/** When the fault goes that is there now; undefined while there is none. */
export function endOf({ startMs, lastsMs, everyMs }: Fault, nowMs: number): number | undefined {
  const intoMs = (nowMs - startMs) % everyMs;
  return nowMs >= startMs && intoMs < lastsMs ? nowMs - intoMs + lastsMs : undefined;
}

/** What keeps a main node that has found so many sub nodes from going on. */
export function faultAt(faults: readonly Fault[], found: number, nowMs: number) {
  return faults.find((fault) => placeOf(fault) <= found && endOf(fault, nowMs) !== undefined);
}

/** How many sub nodes lie before the fault. */
export function placeOf({ node }: Fault) {
  return node === NO_NODE ? 0 : Math.max(0, node);
}

/** When the fault comes next. */
export function nextStartOf({ startMs, everyMs }: Fault, nowMs: number) {
  return nowMs < startMs ? startMs : nowMs - ((nowMs - startMs) % everyMs) + everyMs;
}
