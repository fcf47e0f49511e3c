/*
 * Gives each test a new simulated SDK and an empty temporary folder, and turns the SDK's callback
 * style into promises that a test can await.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Device } from '../../../shared/device';
import { AnalyzerType, EndpointType, IpMode, PortAudioFileType } from '../../../shared/enums';
import type { MonitorSlot, MonitorStartAnswer } from '../../../shared/sdk-records';
import type { AnalyzerSdk, Operation } from '../interface';
import { simulateSdk } from './sdk';
import { FULL_RATE } from './timeline';

/**
 * This first call lets the types be inferred; beforeEach replaces both values before a test runs.
 */
let { sdk, controls } = simulateSdk(20);
let folder: string;

beforeEach(() => {
  // Only the performance clock is faked, so real timers such as setTimeout still fire.
  vi.useFakeTimers({ toFake: ['performance'] });
  ({ sdk, controls } = simulateSdk(20));
  folder = mkdtempSync(join(tmpdir(), 'sdk-'));
});
afterEach(() => {
  vi.useRealTimers();
  rmSync(folder, { recursive: true });
});

type Asynchronous = { [Name in keyof AnalyzerSdk]: AnalyzerSdk[Name] extends Operation<never, never> ? Name : never };
type ArgsOf<Name extends keyof AnalyzerSdk> = AnalyzerSdk[Name] extends Operation<infer Args, infer _> ? Args : never;
type AnswerOf<Name extends keyof AnalyzerSdk> = AnalyzerSdk[Name] extends Operation<infer _, infer Answer> ? Answer : never;

/** What the completion brings. */
function call<Name extends keyof AnalyzerSdk>(name: Name, ...args: ArgsOf<Name>) {
  // Resolves with all arguments of the completion as one tuple. A code other than 0 means that the
  // call was not accepted, so the promise rejects instead of waiting for a completion.
  return new Promise<AnswerOf<Name>>((resolve, reject) => {
    const run = sdk[name] as unknown as Operation<ArgsOf<Name>, AnswerOf<Name>>;
    const code = run((...answer) => resolve(answer), ...args);
    if (code !== 0) reject(new Error(`refused with ${code}`));
  });
}
