import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, vi } from 'vitest';
import type { AnalyzerSdk } from '~/platform/sdk/interface';
import { type AnalyzerType, EndpointType, PersonalityModule, PowerMode } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorStartInfo } from '~/shared/sdk-records';
import { simulateSdk } from './sdk';

type Call<Name extends keyof AnalyzerSdk> = AnalyzerSdk[Name] extends (
  done: (...answer: infer Answer) => void,
  ...args: infer Args
) => number
  ? { args: Args; answer: Answer }
  : never;

/** Discovery is over after that. */
const DISCOVERY_MS = 3_000;

/** Every test gets its own simulation, folder and clock. */
export function testBench() {
  let simulated: ReturnType<typeof simulateSdk>;
  let folder: string;

  beforeEach(() => {
    // The bus runs by the clock; completions and files take the time that they take.
    vi.useFakeTimers({ toFake: ['performance', 'Date'] });
    simulated = simulateSdk(20);
    folder = mkdtempSync(join(tmpdir(), 'sdk-'));
  });
  afterEach(async () => {
    await call('vexa_analyzer_device_disconnect');
    vi.useRealTimers();
    rmSync(folder, { recursive: true });
  });

  /** What the completion brings; rejects with the code of a refused call. */
  function call<Name extends keyof AnalyzerSdk>(name: Name, ...args: Call<Name>['args']) {
    return new Promise<Call<Name>['answer']>((resolve, reject) => {
      const run = simulated.sdk[name] as unknown as (done: unknown, ...args: unknown[]) => number;
      const code = run((...answer: Call<Name>['answer']) => resolve(answer), ...args);
      if (code !== SDKCodes.QEL_SDK_SUCCESS) reject(code);
    });
  }

  /** The payload of a call that has to succeed. */
  async function ask<Name extends keyof AnalyzerSdk>(name: Name, ...args: Call<Name>['args']) {
    const [status, payload] = await call(name, ...args);
    if (status !== SDKCodes.QEL_SDK_SUCCESS) throw new Error(`${name} failed with ${status}`);
    return payload as NonNullable<Call<Name>['answer'][1]>;
  }

  async function connect(type: AnalyzerType) {
    const devices = await ask('vexaa2_sdk_device_find', EndpointType.ENDPOINT_TYPE_USB);
    const device = devices.find((one) => one.analyzerType === type)!;
    await call('vexaa2_sdk_device_connect_props', device, false, false);
    return device;
  }

  function path(name: string) {
    return join(folder, name);
  }

  function file(name: string, content: string | object) {
    writeFileSync(path(name), typeof content === 'string' ? content : JSON.stringify(content));
    return path(name);
  }

  async function startMain(info: EmulatorStartInfo, networkFile = file('network.dat', 'any'), log = 0) {
    const [answer] = await call('vexaa2_sdk_emulator_main_start_props', 0, info, networkFile, log);
    return answer;
  }

  async function startSub(info: EmulatorStartInfo, networkFile = '', registerFile = '') {
    const [answer] = await call('vexaa2_sdk_emulator_sub_start_props', 0, info, networkFile, registerFile);
    return answer;
  }

  async function startMonitor({ networkFile = '', pm = PersonalityModule.PM1, position = 0, mode = 0 } = {}) {
    const [answer] = await call('vexaa2_sdk_monitor_start_props', pm, { position, mode }, networkFile);
    return answer;
  }

  /** The next events of the monitor. */
  async function fetchBus(most = 1024) {
    const blocks = await ask('vexaa2_sdk_monitor_log_get', PersonalityModule.PM1, most);
    return blocks.flatMap(({ events = [] }) => events);
  }

  function finishDiscovery() {
    vi.advanceTimersByTime(DISCOVERY_MS);
  }

  return {
    get simulated() {
      return simulated;
    },
    call,
    ask,
    connect,
    path,
    file,
    startMain,
    startSub,
    startMonitor,
    fetchBus,
    finishDiscovery,
  };
}

/** Emulator 1 with parts of either generation. */
export const qn132: EmulatorStartInfo = { device: 0x74, power: PowerMode.STANDARD, pm: -1, subNode: -1 };
export const qn201: EmulatorStartInfo = { device: 0x92, power: -1, pm: 0, subNode: -1 };
