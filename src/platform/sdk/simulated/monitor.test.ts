import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { AnalyzerType, AudioDirection, PersonalityModule, PowerMode } from '~/shared/enums';
import type { RawMonitorEvent } from '~/shared/sdk-records';
import { qn201, testBench } from './bench.fake';
import { watchSleep } from './clock';
import { FULL_RATE } from './timeline';

const { PM1, PM2 } = PersonalityModule;
const NIGHT_MS = 8 * 60 * 60_000;
const TUNNELS = ['spi', 'enet', 'mbox'] as const;
const EXAMPLE = 'extras/vxsdk/examples/network.json';
const bench = testBench();
const { call, ask, connect, file, startMonitor, fetchBus } = bench;

describe('monitor', () => {
  it('shows every event once, however it is fetched', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    const inSteps: RawMonitorEvent[] = [];
    for (let i = 0; i < 300; i++) {
      vi.advanceTimersByTime(37);
      inSteps.push(...(await fetchBus(3)));
    }
    await startMonitor();
    vi.advanceTimersByTime(300 * 37);
    const atOnce = await fetchBus();

    expect(inSteps.length).toBeGreaterThan(150);
    expect(inSteps).toEqual(atOnce.slice(0, inSteps.length));
    expect(atOnce.every(({ timeUs }, i) => i === 0 || timeUs > atOnce[i - 1]!.timeUs)).toBe(true);
  });

  it.each([
    { clock: 'goes on', sleep: () => vi.advanceTimersByTime(NIGHT_MS) },
    { clock: 'stands still', sleep: () => vi.setSystemTime(Date.now() + NIGHT_MS) },
  ])('sleeps with a computer whose steady clock $clock then, and knows the time in the morning', async ({ sleep }) => {
    onTestFinished(watchSleep());
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    vi.advanceTimersByTime(5_000);
    await fetchBus();
    sleep();
    expect((await fetchBus()).length).toBeLessThan(5);
    vi.advanceTimersByTime(5_000);
    const events = await fetchBus();
    expect(events.length).toBeGreaterThan(50);
    const secondsAfterNight = events.map(({ timeUs }) => timeUs / 1e6 - NIGHT_MS / 1000);
    expect(Math.min(...secondsAfterNight)).toBeGreaterThan(4);
    expect(Math.max(...secondsAfterNight)).toBeLessThan(11);
    vi.setSystemTime(Date.now() - NIGHT_MS); // the clock had been wrong
    vi.advanceTimersByTime(1_000);
    expect((await fetchBus()).at(-1)!.timeUs / 1e6).toBeLessThan(12);
  });

  it('begins with the discovery of one node after the other, and several events at a time', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    vi.advanceTimersByTime(100);
    expect(await fetchBus()).toEqual([]);
    vi.advanceTimersByTime(200);
    const first = await fetchBus();
    expect(first.length).toBeGreaterThan(1);
    expect(new Set(first.map(({ nodeId }) => nodeId))).toEqual(new Set([0]));
    vi.advanceTimersByTime(5_000);
    expect(new Set((await fetchBus()).map(({ nodeId }) => nodeId))).toEqual(new Set([0, 1, 2, 3, 4, 128]));
  });

  it('sees no more slots set up than a register of the node can hold', async () => {
    await connect(AnalyzerType.VexaA_10);
    const nodes = [{ name: 'Main' }, { name: 'A' }, { name: 'B' }];
    const networkFile = file('network.json', { schema, nodes, streams: [{ slots: 300, destinations: [1] }] });
    await startMonitor({ networkFile });
    vi.advanceTimersByTime(1_000);
    const slots = (await fetchBus()).filter(({ address }) => address === 'LDNSLOTS (0x0B)');
    expect(slots.map(({ nodeId, data }) => [nodeId, data])).toEqual([
      [0, 0xff],
      [1, 0],
    ]);
  });

  it('names the registers of a QN120', async () => {
    await connect(AnalyzerType.VexaA_10);
    const nodes = [{ name: 'Main' }, { name: 'Sub', device: 'QN120' }];
    await startMonitor({ networkFile: file('network.json', { schema, nodes }) });
    vi.advanceTimersByTime(1_000);
    expect((await fetchBus()).map(({ address }) => address)).toContain('I2SCFG (0x42)');
  });

  it('lets interrupts and errors befall every node, and opens the tunnels when all nodes are found', async () => {
    await connect(AnalyzerType.VexaA_20);
    await startMonitor({ networkFile: EXAMPLE });
    vi.advanceTimersByTime(300_000);
    const events = await fetchBus(10_000);
    const befallen = (text: string) =>
      new Set(events.filter((one) => one.message.includes(text)).map((one) => one.nodeId));
    expect(befallen('raised IRQ')).toEqual(new Set([0, 1, 2, 3]));
    expect(befallen('Error')).toEqual(new Set([0, 1, 2, 3]));

    const foundUs = events.find(({ nodeId }) => nodeId === 128)!.timeUs;
    for (const kind of TUNNELS) {
      const [block] = await ask(`vexaa2_sdk_monitor_${kind}_log_get`, PM1, 24);
      expect(block!.events![0]!.timeUs).toBeGreaterThan(foundUs);
    }
  });

  it.each([
    { position: 0, passThrough: 1, consume: 1, last: 0 },
    { position: 2, passThrough: 1, consume: 0, last: 0 },
    { position: 3, passThrough: 0, consume: 1, last: 1 },
    { position: 4, passThrough: 0, consume: 0, last: 0 },
  ])('says what a stream to the nodes 0 and 3 is to node $position', async ({ position, ...flags }) => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor({ position });
    const { dnSlot } = await ask('vexaa2_sdk_monitor_audio_level', PM1);
    expect(dnSlot!.find(({ name }) => name === 'Warning Chime')).toMatchObject(flags);
  });

  it('fills every answer at full rate, without a gap in time', async () => {
    bench.simulated.controls.setEventRate(FULL_RATE);
    await connect(AnalyzerType.VexaA_20);
    const networkFile = file('network.json', { schema });
    await startMonitor({ networkFile });
    let lastUs = 0;
    for (let fetch = 1; fetch <= 5; fetch++) {
      vi.advanceTimersByTime(100);
      const events = await fetchBus();
      expect(events).toHaveLength(1024);
      expect(events[0]!.timeUs).toBeGreaterThan(lastUs);
      lastUs = events.at(-1)!.timeUs;
      expect(lastUs).toBe(fetch * 100_000);
      for (const kind of TUNNELS) {
        expect(await ask(`vexaa2_sdk_monitor_${kind}_log_get`, PM1, 24)).toMatchObject([{ numEvents: 24, marker: 0 }]);
      }
    }
  });

  it('gives every capture a number that levels and events share', async () => {
    await connect(AnalyzerType.VexaA_10);
    const numbers: number[] = [];
    for (let capture = 0; capture < 2; capture++) {
      await startMonitor();
      vi.advanceTimersByTime(1_000);
      const [block] = await ask('vexaa2_sdk_monitor_log_get', PM1, 1024);
      const levels = await ask('vexaa2_sdk_monitor_audio_level', PM1);
      expect(levels.sessionID).toBe(block!.sessionID);
      numbers.push(levels.sessionID);
      await ask('vexaa2_sdk_monitor_stop', PM1);
      expect(await call('vexaa2_sdk_monitor_log_get', PM1, 1024)).toEqual([3]);
    }
    expect(numbers[0]).not.toBe(numbers[1]);
  });

  it('goes on when the other module is stopped', async () => {
    await connect(AnalyzerType.VexaA_20);
    await startMonitor({ networkFile: EXAMPLE, pm: PM2 });
    await ask('vexaa2_sdk_monitor_stop', PM1);
    expect(await call('vexaa2_sdk_monitor_status', PM2)).toMatchObject([{ status: 1 }]);
  });
});

const schema = { name: 'com.quellon.vexa.analyzer.networkDefinition', version: [0, 4] };
const definition = {
  schema,
  nodes: [
    { name: 'Main', device: 'QN201' },
    { name: 'Amp', device: 'QN201' },
  ],
};

describe('network files', () => {
  const stream = (sampleRateKHz: number) => ({ name: `${sampleRateKHz} kHz`, direction: 'down', sampleRateKHz });

  it.each([
    { what: 'no file', content: undefined, code: 9 },
    { what: 'another kind of file', content: { schema: { name: 'other', version: [1] } }, code: 522 },
    { what: 'an older version', content: { ...definition, schema: { ...schema, version: [0, 3] } }, code: 522 },
    { what: 'parts of the other generation', content: { ...definition, nodes: [{ device: 'QN132' }] }, code: 522 },
    { what: 'no stream of the right sample rate', content: { ...definition, streams: [stream(96)] }, code: 525 },
    { what: 'some streams of another rate', content: { ...definition, streams: [stream(48), stream(96)] }, code: 768 },
    { what: 'nothing wrong', content: definition, code: 0 },
  ])('answers $code for $what', async ({ content, code }) => {
    await connect(AnalyzerType.VexaA_20);
    const networkFile = content ? file('network.json', content) : '';
    const answer = await startMonitor({ networkFile });
    expect(typeof answer === 'number' ? answer : answer.rc).toBe(code);
    expect(typeof answer === 'object' && 'warnMsg' in answer).toBe(code === 768);
    expect(bench.simulated.sdk.vexaa2_sdk_is_valid_json_monitor(PM1, networkFile).isValid).toBe(
      ![9, 522, 525].includes(code),
    );
  });

  it('reads the example that comes with the SDK', async () => {
    await connect(AnalyzerType.VexaA_20);
    const answer = await startMonitor({ networkFile: EXAMPLE });
    expect(answer).toMatchObject({
      rc: 0,
      props: { hasSpiTunnels: true, hasEnetTunnels: true, hasMboxTunnels: true, nJsonDnStream: 8, nJsonUpStream: 7 },
    });
    expect(await ask('vexaa2_sdk_node_name_info_get', EXAMPLE)).toEqual({
      numNodes: 4,
      mainName: 'Head Unit',
      subNames: ['Front Amplifier', 'Rear Amplifier', 'Microphones', 'Telematics'],
    });
  });

  it.each([
    { nodes: [{ name: 'Main' }, { name: 5 }], numNodes: 1, errStr: 'nodes.1.name' },
    { nodes: { Main: {} }, numNodes: 5, errStr: 'at nodes:' },
    { nodes: Array(18).fill({ name: 'Amp' }), numNodes: 16, errStr: 'more than 16 sub nodes' },
    { nodes: undefined, streams: 'many', numNodes: 5, errStr: 'at streams:' },
  ])('have names too where the check says "$errStr"', async ({ numNodes, errStr, ...content }) => {
    const path = file('network.json', { ...definition, ...content });
    expect(await ask('vexaa2_sdk_node_name_info_get', path)).toMatchObject({ numNodes });
    expect(bench.simulated.sdk.vexaa2_sdk_is_valid_json_monitor(PM1, path).errStr).toContain(errStr);
  });

  it.each([
    { isWanted: true, names: ['Voice', 'DOWN 2'] },
    { isWanted: false, names: ['DOWN 0', 'DOWN 2'] },
  ])('name streams everywhere, or else their slots do: $names', async ({ isWanted, names }) => {
    bench.simulated.sdk.vexaa2_sdk_set_json_name_preferences(false, isWanted, false, isWanted);
    await connect(AnalyzerType.VexaA_20);
    const streams = [{ name: 'Voice', slots: 2 }, {}, { type: 'Ethernet' }];
    const networkFile = file('network.json', { ...definition, streams });
    await bench.startMain(qn201, networkFile);
    bench.finishDiscovery();
    const emulated = await ask('vexaa2_sdk_emulator_audio_level', PowerMode.STANDARD, AudioDirection.SOURCE);
    expect(emulated.slots.map(({ name }) => name)).toEqual(names);
    await startMonitor({ networkFile, pm: PM2 });
    const { dnSlot } = await ask('vexaa2_sdk_monitor_audio_level', PM2);
    expect(dnSlot!.map(({ name }) => name)).toEqual([...names, 'DOWN 3']);

    vi.advanceTimersByTime(5_000);
    const [block] = await ask('vexaa2_sdk_monitor_enet_log_get', PM2, 24);
    const tunnel = await ask('vexaa2_sdk_emulator_enet_info', PowerMode.STANDARD);
    expect(block!.events![0]!.tunnelName).toBe('DOWN 3');
    expect(tunnel.tunnelName).toBe(''); // its panel has a heading of its own
  });

  it('name a tunnel in either of its directions', async () => {
    await connect(AnalyzerType.VexaA_20);
    const streams = [{ type: 'Mailbox' }, { type: 'Mailbox', direction: 'up', name: 'Locks' }];
    await startMonitor({ networkFile: file('network.json', { ...definition, streams }), pm: PM2 });
    vi.advanceTimersByTime(5_000);
    const [block] = await ask('vexaa2_sdk_monitor_mbox_log_get', PM2, 24);
    expect(block!.events![0]!.tunnelName).toBe('Locks');
  });

  it('are judged and read without an analyzer too', async () => {
    expect(bench.simulated.sdk.vexaa2_sdk_is_valid_json_monitor(PM1, EXAMPLE)).toEqual({ isValid: true });
    expect(await ask('vexaa2_sdk_node_name_info_get', EXAMPLE)).toMatchObject({ mainName: 'Head Unit' });
  });
});
