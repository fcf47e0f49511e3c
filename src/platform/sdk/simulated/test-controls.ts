import type { AnalyzerSdk } from '~/platform/sdk/interface';
import { SDKCodes } from '~/shared/sdk-codes';
import { Failed, Refused } from './failures';
import type { SimulatedAnalyzer } from './state';

type Name = keyof AnalyzerSdk;
type Run = (...args: unknown[]) => unknown;

/** Lets tests make the analyzer misbehave, function by function. Only code in the same process can reach it. */
export class TestControls {
  /** Filled from `recordCalls` on. */
  readonly calls: { name: Name; args: unknown[] }[] = [];
  #recording = false;
  #replaced = new Map<Name, { run: Run; times: number }>();
  #held = new Map<Name, (() => void)[]>();

  /** The analyzers behind the functions, to look at and to prepare. */
  constructor(readonly analyzers: readonly SimulatedAnalyzer[]) {}

  /** Bus events a second of captures that start from now on; `FULL_RATE` fills every answer. */
  setEventRate(eventsPerSecond: number) {
    for (const analyzer of this.analyzers) analyzer.eventsPerSecond = eventsPerSecond;
  }

  recordCalls() {
    this.#recording = true;
  }

  /** The call returns the code, and no completion follows. */
  refuse(name: Name, code: number = SDKCodes.QEL_SDK_FAILED, times?: number) {
    this.#replace(name, times, () => {
      throw new Refused(code);
    });
  }

  /** The call is accepted, and its completion reports the code. */
  fail(name: Name, code: number = SDKCodes.QEL_SDK_FAILED, times?: number) {
    this.#replace(name, times, () => {
      throw new Failed(code);
    });
  }

  /** The function does nothing and succeeds with this payload. */
  answer(name: Name, payload: unknown, times?: number) {
    this.#replace(name, times, () => payload);
  }

  /** Keeps completions back; `release` lets one of them go, by its place among those that wait, so in any order. */
  hold(name: Name) {
    const waiting: (() => void)[] = [];
    this.#held.set(name, waiting);
    return {
      get waiting() {
        return waiting.length;
      },
      release(place = 0) {
        const [complete] = waiting.splice(place, 1);
        if (!complete) throw new Error(`No completion of ${name} waits at place ${place}`);
        complete();
      },
    };
  }

  /** Everything back to normal. Completions that are still held are never delivered. */
  reset() {
    this.#recording = false;
    this.calls.length = 0;
    this.#replaced.clear();
    this.#held.clear();
  }

  /** For the functions themselves: notes a call and says what runs in place of the function, if anything does. */
  called(name: Name, args: unknown[]): Run | undefined {
    if (this.#recording) this.calls.push({ name, args });
    const replaced = this.#replaced.get(name);
    if (replaced && --replaced.times === 0) this.#replaced.delete(name);
    return replaced?.run;
  }

  /** For the functions themselves: delivers a completion now, or when a test lets it out. */
  deliver(name: Name, complete: () => void) {
    const held = this.#held.get(name);
    if (held) held.push(complete);
    else setImmediate(complete);
  }

  #replace(name: Name, times = Number.POSITIVE_INFINITY, run: Run) {
    this.#replaced.set(name, { run, times });
  }
}
