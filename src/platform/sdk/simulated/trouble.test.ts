import { readFileSync } from 'node:fs';
import { describe, expect, it, vi } from 'vitest';
import { DEFAULT_LINE_FAULT } from '~/shared/constants';
import { AnalyzerType, DiscStatusValues, PersonalityModule, PowerMode } from '~/shared/enums';
import { InterruptsVexa20, LineFaultMessages, LineFaultMessagesVexa20 } from '~/shared/interrupts';
import type { RawEnetEvent, RawMonitorEvent } from '~/shared/sdk-records';
import { qn132, qn201, testBench } from './bench.fake';
import { FULL_RATE } from './timeline';

const { STANDARD } = PowerMode;
const {
  QEL_ANALYZER_DISCOVERY_SUCCESS: SUCCESS,
  QEL_ANALYZER_DISCOVERY_IN_PROGRESS: IN_PROGRESS,
  QEL_ANALYZER_DISCOVERY_FAILED: FAILED,
} = DiscStatusValues;
const bench = testBench();
const { call, ask, connect, file, startMain, startSub, startMonitor, fetchBus } = bench;

const networkFile = (simulation: object) =>
  file('network.json', {
    schema: { name: 'com.quellon.vexa.analyzer.networkDefinition', version: [0, 4] },
    nodes: [{ name: 'Main' }, { name: 'A' }, { name: 'B' }, { name: 'C' }],
    streams: [
      { name: 'Music', destinations: [0] },
      { name: 'Tunnel', type: 'Ethernet', destinations: [0] },
    ],
    simulation,
  });

async function status() {
  const [{ status: node, mainStatus }] = await call('vexaa2_sdk_emulator_status', STANDARD);
  return { node, main: mainStatus! };
}

describe('a network that fails', () => {
  it('is found anew once the fault has gone, and lost again when it comes back', async () => {
    await connect(AnalyzerType.VexaA_20);
    const fault = { fault: 'Cable open error', node: 1, startSeconds: 10, lastsSeconds: 5, everySeconds: 30 };
    await startMain(qn201, networkFile({ faults: [fault] }));
    const seen: [second: number, status: DiscStatusValues, found: number, fault: number][] = [];
    for (let second = 0; second < 60; second++) {
      const { node, main } = await status();
      const now = [node.discoveryStatus, main.numDiscSubNodes, main.lineFaultErr] as const;
      if (now.some((value, i) => value !== seen.at(-1)?.[i + 1])) seen.push([second, ...now]);
      vi.advanceTimersByTime(1000);
    }
    const none = DEFAULT_LINE_FAULT;
    expect(seen).toEqual([
      [0, IN_PROGRESS, 0, none],
      [1, IN_PROGRESS, 3, none],
      [2, SUCCESS, 3, none],
      [10, FAILED, 1, 6],
      [16, IN_PROGRESS, 1, none],
      [17, SUCCESS, 3, none],
      [40, FAILED, 1, 6],
      [46, IN_PROGRESS, 1, none],
      [47, SUCCESS, 3, none],
    ]);
    expect((await ask('vexaa2_sdk_emulator_interrupt_count', STANDARD)).irqs).toContainEqual({
      type: 4,
      nodeNum: 1,
      count: 2,
    });
  });

  it('logs how the main node calls the node that does not answer', async () => {
    await connect(AnalyzerType.VexaA_20);
    await startMain(qn201, networkFile({ faults: [{ fault: 'Cable open error', node: 1 }] }), 1);
    vi.advanceTimersByTime(10_000);
    const { transactions } = await ask('vexaa2_sdk_emulator_log_get', STANDARD);
    const failed = transactions.filter(({ retcode }) => retcode !== 0);
    expect(failed.map(({ nodeNum, regName }) => [nodeNum, regName])).toEqual(Array(4).fill([1, 'SYS_VENDOR']));
    expect(transactions.some(({ nodeNum }) => nodeNum === 2)).toBe(false);
  });

  it('ends bridging and keeps registers of lost nodes out of reach', async () => {
    await connect(AnalyzerType.VexaA_20);
    const fault = { fault: 'Bus drop', node: 2, startSeconds: 10, lastsSeconds: 5 };
    const network = networkFile({ faults: [fault] });
    await startMain(qn201, network, 1);
    await startMonitor({ networkFile: network, pm: PersonalityModule.PM2, mode: 1 });
    vi.advanceTimersByTime(5_000);
    await ask('vexaa2_sdk_emulator_enet_bridge_start', STANDARD);
    vi.advanceTimersByTime(5_000);
    expect((await status()).main).toMatchObject({ errCode: 9, faultNodeNum: 2, numDiscSubNodes: 2 });
    const reads = [1, 2].map((nodeNum) => {
      return { power: STANDARD, nodeNum, accessType: 'read', regAddr: 5, width: 16, status: 0, value: 7 };
    });
    const { accessInfo } = await ask('vexaa2_sdk_register_access', STANDARD, reads.length, reads);
    expect(accessInfo.map((one) => one.status)).toEqual([0, 1]);
    expect(accessInfo[1]!.value).toBe(0);
    const device = { power: STANDARD, nodeId: 2, periAddress: 0x48 };
    const read = { numWriteBytes: 0, numReadBytes: 1, writeBuffer: [] };
    const request = { ...device, numTransactions: 1, transactions: [read] };
    expect(await call('vexa_analyzer_emulator_peri_transaction', STANDARD, request)).toEqual([2]);

    const { transactions } = await ask('vexaa2_sdk_emulator_log_get', STANDARD);
    expect(transactions.slice(-2)).toMatchObject([
      { nodeNum: 2, regAddr: 5, retcode: 1 },
      { nodeNum: 2, peripheralAddr: 0x48, retcode: 1 },
    ]);
    vi.advanceTimersByTime(10); // all this was due at once
    const trace = await ask('vexaa2_sdk_monitor_log_get', PersonalityModule.PM2, 1024);
    const lost = { nodeId: 2, access: 'Read', dataValid: 0, message: 'Retry' };
    expect(trace.at(-1)!.events!.slice(-2)).toMatchObject([lost, lost]);
    vi.advanceTimersByTime(10_000);
    await ask('vexaa2_sdk_emulator_enet_mac_stats', STANDARD);
    expect(await call('vexaa2_sdk_emulator_enet_bridge_stats', STANDARD)).toEqual([13]);
  });

  it('shows the monitor where the main node gets no answer', async () => {
    await connect(AnalyzerType.VexaA_20);
    const fault = { fault: 'Cable open error', node: 1, startSeconds: 10, lastsSeconds: 5 };
    const { PM1 } = PersonalityModule;
    await startMonitor({ networkFile: networkFile({ faults: [fault] }) });
    const level = async () => (await ask('vexaa2_sdk_monitor_audio_level', PM1)).dnSlot![0]!.levelDB;
    vi.advanceTimersByTime(12_000);
    expect(await level()).toBe(-120);
    vi.advanceTimersByTime(18_000);
    expect(await level()).toBeGreaterThan(-50);
    const events = await fetchBus();
    const during = events.filter(({ timeUs }) => timeUs > 10.5e6 && timeUs < 15e6);
    const lost = during.filter(({ message, address }) => message === 'Retry' && address === 'SYS_VENDOR (0x0002)');
    expect(new Set(lost.map(({ nodeId }) => nodeId))).toEqual(new Set([1]));
    expect(new Set(during.map(({ nodeId }) => nodeId))).toEqual(new Set([0, 1]));
    expect(events.filter(({ nodeId }) => nodeId === 128)).toHaveLength(2); // the network was complete twice
  });

  it.each([20, FULL_RATE])('looks the same on the bus and in the log, at %d events a second', async (rate) => {
    bench.simulated.controls.setEventRate(rate);
    await connect(AnalyzerType.VexaA_20);
    const fault = { fault: 'Cable open error', node: 1, startSeconds: 10, lastsSeconds: 2, everySeconds: 7 };
    const interrupt = { interrupt: 'Voltage Monitor Interrupt', node: 2, everySeconds: 3 };
    const network = networkFile({ faults: [fault], interrupts: [interrupt] });
    const { PM2 } = PersonalityModule;
    await startMonitor({ networkFile: network, pm: PM2 });
    const [trace, tunnel]: [RawMonitorEvent[], RawEnetEvent[]] = [[], []];
    const run = async (seconds: number) => {
      for (let tenth = 0; tenth < seconds * 10; tenth++) {
        vi.advanceTimersByTime(100);
        for (const { events = [] } of await ask('vexaa2_sdk_monitor_log_get', PM2, 1024)) trace.push(...events);
        for (const { events = [] } of await ask('vexaa2_sdk_monitor_enet_log_get', PM2, 24)) tunnel.push(...events);
      }
    };
    await run(7);
    await startMain(qn201, network, 1);
    await run(81);
    const { transactions } = await ask('vexaa2_sdk_emulator_log_get', STANDARD);
    const logged = transactions
      .filter(({ nodeNum }) => nodeNum !== 255)
      .map((one) => [one.timeUs + 7e6, one.nodeNum, one.access, one.retcode === 0 ? '' : 'Retry']);
    const lineOf = (one: RawMonitorEvent) => String([one.timeUs, one.nodeId, one.access.toUpperCase(), one.message]);
    const [seen, lines] = [new Set(trace.map(lineOf)), new Set(logged.map(String))];
    expect(logged.length).toBeGreaterThan(40);
    expect(logged.filter((one) => !seen.has(String(one)))).toEqual([]);
    const others = trace.filter((one) => one.timeUs > 7e6 && one.access !== '--' && !lines.has(lineOf(one)));
    expect(others.length > 0).toBe(rate === FULL_RATE); // which needs more to fill its answers

    // The main node had lost the network then, so nobody else was heard.
    const isDuring = ({ timeUs }: { timeUs: number }) => timeUs > 17e6 && timeUs % 7e6 > 3e6 && timeUs % 7e6 < 5.5e6;
    expect(trace.filter(isDuring)).toHaveLength(
      logged.filter(([timeUs]) => isDuring({ timeUs: Number(timeUs) })).length,
    );
    expect(tunnel.filter(isDuring)).toEqual([]);
    expect(tunnel.at(-1)!.timeUs).toBeGreaterThan(80e6);

    const { irqs } = await ask('vexaa2_sdk_emulator_interrupt_count', STANDARD);
    const raised = trace.filter(({ timeUs, message }) => timeUs > 7e6 && message === 'Sub 2 raised IRQ');
    expect(irqs).toContainEqual({ type: expect.any(Number), nodeNum: 2, count: raised.length });

    await ask('vexaa2_sdk_emulator_stop', STANDARD);
    await run(2);
    expect(trace.at(-1)!.timeUs).toBeGreaterThan(88e6);
    expect(trace.every(({ timeUs }, i) => i === 0 || timeUs >= trace[i - 1]!.timeUs)).toBe(true);
  });

  it('is never complete where faults come faster than its nodes are found', async () => {
    await connect(AnalyzerType.VexaA_20);
    const { PM1 } = PersonalityModule;
    const network = networkFile({
      faults: [{ fault: 'Cable open error', node: 1, lastsSeconds: 1, everySeconds: 1.1 }],
    });
    await startMonitor({ networkFile: network });
    vi.advanceTimersByTime(30_000);
    expect(await fetchBus()).not.toEqual([]);
    const tunnel = await ask('vexaa2_sdk_monitor_enet_log_get', PM1, 24);
    expect(tunnel.flatMap(({ events = [] }) => events)).toEqual([]);
  });

  it.each([
    { subNode: 0, discoveryStatus: SUCCESS },
    { subNode: 1, discoveryStatus: FAILED },
    { subNode: 2, discoveryStatus: FAILED },
  ])('leaves an emulated sub node $subNode with status $discoveryStatus', async ({ subNode, discoveryStatus }) => {
    await connect(AnalyzerType.VexaA_20);
    await startSub({ ...qn201, subNode }, networkFile({ faults: [{ fault: 'Cable short error', node: 1 }] }));
    vi.advanceTimersByTime(5_000);
    expect((await status()).node.discoveryStatus).toBe(discoveryStatus);
  });
});

describe.each([
  { type: AnalyzerType.VexaA_10, info: qn132, lineFaults: LineFaultMessages, interrupts: LineFaultMessages },
  { type: AnalyzerType.VexaA_20, info: qn201, lineFaults: LineFaultMessagesVexa20, interrupts: InterruptsVexa20 },
])('analyzer type $type reports', ({ type, info, lineFaults, interrupts }) => {
  it('every line fault', async () => {
    await connect(type);
    for (const { errorStr, errorCode } of lineFaults) {
      await startMain(info, networkFile({ faults: [{ fault: errorStr, node: 0 }] }));
      vi.advanceTimersByTime(1_000);
      expect((await status()).main, errorStr).toMatchObject({ errCode: 8, lineFaultErr: errorCode, faultNodeNum: 0 });
    }
  });

  it('every interrupt', async () => {
    await connect(type);
    const wanted = interrupts.map(({ errorStr }) => ({ interrupt: errorStr, node: 1, everySeconds: 10 }));
    await startMain(info, networkFile({ interrupts: wanted }));
    vi.advanceTimersByTime(15_000);
    const { irqs } = await ask('vexaa2_sdk_emulator_interrupt_count', STANDARD);
    const seen = irqs.filter(({ nodeNum }) => nodeNum === 1).map((one) => one.type);
    expect(seen).toEqual(interrupts.map(({ errorCode }) => errorCode));
  });

  it('a weak supply and odd pins', async () => {
    await connect(type);
    await startMain(info, networkFile({ warnings: { voltage: true, txPins: 4 } }));
    expect((await status()).node).toMatchObject({ warning: 3, txPins: 4, rxPins: 1, pdmPins: 0 });
  });
});

it.each([
  {
    simulation: { faults: [{ fault: 'Cable opn error' }] },
    problem: 'This kind of network knows no "Cable opn error".',
  },
  { simulation: { faults: [{ fault: 'Bus drop', node: 3 }] }, problem: 'The network has no sub node 3.' },
  {
    simulation: { interrupts: [{ interrupt: 7, everySeconds: '5' }] },
    problem: /at simulation.interrupts.0.everySeconds/,
  },
  { simulation: { interrupts: [{ interrupt: 300 }] }, problem: /at simulation.interrupts.0.interrupt: .* 300/ },
])('tells what is wrong with $simulation', ({ simulation, problem }) => {
  const { errStr } = bench.simulated.sdk.vexaa2_sdk_is_valid_json_monitor(
    PersonalityModule.PM1,
    networkFile(simulation),
  );
  expect(errStr).toMatch(problem);
});

it('is described with every text that a file can ask for', () => {
  const document = readFileSync('extras/vxsdk/docs/vxsdk_docs.html', 'utf8').replace(/\s+/g, ' ');
  const texts = [...LineFaultMessages, ...LineFaultMessagesVexa20, ...InterruptsVexa20].map((row) => row.errorStr);
  expect(texts.filter((text) => !document.includes(`"${text}"`))).toEqual([]);
});
