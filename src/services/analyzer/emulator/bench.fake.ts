import { afterEach, beforeEach, vi } from 'vitest';
import { type AnalyzerSdk, simulationControls as controls } from '~/platform/sdk';
import { FakeHub } from '~/services/analyzer/hub.fake';
import type { EmulatorRequest } from '~/shared/emulator';
import { AnalyzerType, DiscStatusValues, EmulatorType, FunctionId, PowerMode } from '~/shared/enums';
import type { HubRequests } from '~/shared/hub-events';
import { PartNumber } from '~/shared/transceivers';

const setRealTimeout = setTimeout;

export const NOON = new Date(2025, 2, 5, 12).getTime();

export const mainNode: EmulatorRequest = {
  powerMode: PowerMode.STANDARD,
  emulatorType: EmulatorType.MAIN,
  vexaTransceiver: PartNumber.QN201,
  emulatorNodeNumber: -1,
  projectBasePath: '/projects/car',
  datFileLocation: 'net.json',
};

export const statusOf = (discoveryStatus: DiscStatusValues) => ({ result: 0, status: { active: 1, discoveryStatus } });

/** A hub with a client, an analyzer that does as it is told, and a clock that stands still. */
export function emulatorBench() {
  const hub = new FakeHub(); // one for all tests: pollers keep the hub that they were made with

  beforeEach(() => {
    vi.useFakeTimers({ now: NOON });
    for (const output of ['log', 'warn', 'error'] as const) vi.spyOn(console, output).mockImplementation(() => {});
    controls.reset();
    controls.recordCalls();
    answerAll({
      vexaa2_sdk_emulator_main_start_props: { rc: 0, props: { datInfo: { nodeCount: 2 } } },
      vexaa2_sdk_emulator_sub_start_props: 0,
      vexaa2_sdk_emulator_stop: undefined,
      vexaa2_sdk_emulator_status: statusOf(DiscStatusValues.QEL_ANALYZER_DISCOVERY_IN_PROGRESS),
      vexaa2_sdk_emulator_audio_level: { numChannels: 0, slots: [] },
      vexaa2_sdk_emulator_log_get: { transactions: [] },
      vexaa2_sdk_emulator_log_control: undefined,
      vexaa2_sdk_emulator_interrupt_count: { numIrqs: 0, irqs: [] },
    });
  });

  afterEach(async () => {
    // All requests have to end before the clock does: one that waits for it would hold up those of the next test for ever.
    for (const id of [FunctionId.Emulator1, FunctionId.Emulator2]) {
      await sendForFile('VEXA_ANALYZER_EMULATOR_DISCONNECT', id, mainNode, false);
    }
    vi.useRealTimers();
    vi.restoreAllMocks();
    hub.sent.length = 0;
  });

  const send: typeof hub.send = (key, ...args) => hub.send(key, ...args);

  /** Like `send`, for requests that open or end a file: that takes its time, whatever the clock says. */
  async function sendForFile<Key extends keyof HubRequests>(key: Key, ...args: HubRequests[Key]) {
    let isDone = false;
    void hub.request(key, ...args).finally(() => {
      isDone = true;
    });
    while (!isDone) {
      await pass(1);
      await new Promise((resolve) => setRealTimeout(resolve, 1)); // else the clock runs out before a disk has answered
    }
  }

  async function connect(
    emulator: EmulatorRequest = mainNode,
    { id = FunctionId.Emulator1, log = false, analyzerType = AnalyzerType.VexaA_20 } = {},
  ) {
    await send('VEXA_ANALYZER_EMULATOR_CONNECT', analyzerType, id, emulator, log, true);
  }

  async function disconnect(id = FunctionId.Emulator1) {
    await send('VEXA_ANALYZER_EMULATOR_DISCONNECT', id, mainNode, false);
  }

  return { hub, send, sendForFile, connect, disconnect };
}

export function answerAll(answers: { [Name in keyof AnalyzerSdk]?: unknown }) {
  for (const [name, payload] of Object.entries(answers)) controls.answer(name as keyof AnalyzerSdk, payload);
}

/** Arguments of the calls of one function, in order. */
export function callsOf(name: keyof AnalyzerSdk) {
  return controls.calls.filter((call) => call.name === name).map(({ args }) => args);
}

export const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
