import { DiscStatusValues } from '~/shared/enums';
import { endOf, type Fault, faultAt, nextStartOf, placeOf } from './trouble';

const {
  QEL_ANALYZER_DISCOVERY_IN_PROGRESS: IN_PROGRESS,
  QEL_ANALYZER_DISCOVERY_SUCCESS: SUCCESS,
  QEL_ANALYZER_DISCOVERY_FAILED: FAILED,
} = DiscStatusValues;

/** From the end of a fault until the main node begins anew. */
const RETRY_MS = 500;

/** Where a network stands from a moment on. */
export interface Stage {
  atMs: number;
  status: DiscStatusValues;
  /** Sub nodes that answer: the first so many. */
  found: number;
  /** What keeps the others away. */
  fault?: Fault;
  /** Discoveries before this one. */
  retries: number;
}

/** Sub nodes are found one after the other. A fault loses those behind it, and when it has gone all are found anew. */
export function* discovery(subNodes: number, durationMs: number, faults: readonly Fault[]): Generator<Stage, never> {
  let startMs = 0;
  for (let retries = 0; ; retries++) {
    yield { atMs: startMs, status: IN_PROGRESS, found: 0, retries };
    let atMs = startMs;
    let fault: Fault | undefined;
    for (let step = 1; step <= subNodes + 1; step++) {
      atMs = startMs + Math.round((durationMs * step) / (subNodes + 1));
      fault = faultAt(faults, step - 1, atMs);
      if (fault) break;
      if (step <= subNodes) yield { atMs, status: IN_PROGRESS, found: step, retries };
      else yield { atMs, status: SUCCESS, found: subNodes, retries };
    }
    if (!fault) {
      const foundMs = atMs;
      atMs = Math.min(Number.POSITIVE_INFINITY, ...faults.map((one) => nextStartOf(one, foundMs)));
      fault = faults.find((one) => nextStartOf(one, foundMs) === atMs);
    }
    yield { atMs, status: FAILED, found: fault ? placeOf(fault) : 0, fault, retries };
    startMs = ((fault && endOf(fault, atMs)) ?? Number.POSITIVE_INFINITY) + RETRY_MS;
  }
}

/**
 * Tells of ever later moments since when all nodes have taken part, or from when on they will again. It looks no further
 * than until now: faults that come quickly may keep a network from ever being complete.
 */
export function followCompleteness(stages: Iterator<Stage, never>): (ms: number, nowMs: number) => number {
  let next = stages.next().value;
  let fromMs = 0;
  let untilMs = 0;
  return (ms, nowMs) => {
    while (untilMs <= ms) {
      while (next.status !== SUCCESS) {
        if (next.atMs > Math.max(ms, nowMs)) return Number.POSITIVE_INFINITY;
        next = stages.next().value;
      }
      fromMs = next.atMs;
      next = stages.next().value;
      untilMs = next.atMs;
    }
    return fromMs;
  };
}
