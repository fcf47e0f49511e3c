import { describe, expect, it, vi } from 'vitest';
import { AnalyzerType, AudioDirection, DiscStatusValues, PersonalityModule, PowerMode } from '~/shared/enums';
import { DELAY } from '~/shared/registers/model';
import { qn132, qn201, testBench } from './bench.fake';

const { STANDARD, HIGH } = PowerMode;
const bench = testBench();
const { call, ask, connect, file, startMain, startSub, startMonitor, fetchBus, finishDiscovery } = bench;

const networkFile = () =>
  file('network.json', {
    schema: { name: 'com.quellon.vexa.analyzer.networkDefinition', version: [0, 4] },
    nodes: [
      { name: 'Radio', device: 'QN201' },
      { name: 'Amplifier', device: 'QN201' },
      { name: 'Microphone', device: 'QN200' },
    ],
  });

describe('life of an emulator', () => {
  const status = async () => (await call('vexaa2_sdk_emulator_status', STANDARD))[0];

  it('finds the network of its file within a second or two', async () => {
    await connect(AnalyzerType.VexaA_20);
    expect(await startMain(qn201, networkFile())).toMatchObject({
      rc: 0,
      props: {
        nodeNames: { mainName: 'Radio', subNames: ['Amplifier', 'Microphone'] },
        datInfo: { nodeCount: 3, mainInfo: { device: 'QN201' }, subNodes: [{ device: 'QN201' }, { device: 'QN200' }] },
      },
    });
    expect(await status()).toMatchObject({
      status: { discoveryStatus: DiscStatusValues.QEL_ANALYZER_DISCOVERY_IN_PROGRESS },
      mainStatus: { numDiscSubNodes: 0, subDevices: [] },
    });

    vi.advanceTimersByTime(2000);
    expect(await status()).toMatchObject({
      status: { active: 1, nodeNum: -1, discoveryStatus: DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS },
      mainStatus: { numDiscSubNodes: 2, subDevices: ['QN201', 'QN200'], errCode: 0 },
    });
    const discoveryDone = { type: 9, nodeNum: 254, count: 1 };
    expect((await ask('vexaa2_sdk_emulator_interrupt_count', STANDARD)).irqs).toEqual([discoveryDone]);
    expect((await ask('vexaa2_sdk_emulator_interrupt_count', STANDARD)).irqs).toEqual([]);

    await ask('vexaa2_sdk_emulator_stop', STANDARD);
    expect(await status()).toMatchObject({ result: 0, status: { active: 0, discoveryStatus: 1, nodeNum: 254 } });
  });

  it('tells about a .dat file only when asked', async () => {
    await connect(AnalyzerType.VexaA_10);
    expect(await startMain(qn132)).toEqual({ rc: 0 });
    const [info] = await call('vexaa2_sdk_emulator_network_file_info', STANDARD);
    expect(info.nodeCount).toBe(info.subNodes.length + 1);
  });

  it.each([
    { what: 'without a network file', type: AnalyzerType.VexaA_10, info: qn132, path: '', code: 9 },
    { what: 'with a missing file', type: AnalyzerType.VexaA_10, info: qn132, path: '/no/such.dat', code: 9 },
    { what: 'with a .dat file for the second generation', type: AnalyzerType.VexaA_20, info: qn201, code: 14 },
    { what: 'of the other generation', type: AnalyzerType.VexaA_10, info: { ...qn132, device: 0x92 }, code: 11 },
    { what: 'where no module can play it', type: AnalyzerType.VexaA_20_MINI, info: qn201, code: 521 },
  ])('refuses a main node $what', async ({ type, info, path, code }) => {
    await connect(type);
    expect(await startMain(info, path)).toBe(code);
  });

  it('refuses a sub node that the file does not have', async () => {
    await connect(AnalyzerType.VexaA_20);
    expect(await startSub({ ...qn201, subNode: 2 }, networkFile())).toBe(522);
    expect(await startSub({ ...qn201, subNode: 1 }, networkFile())).toMatchObject({ rc: 0 });
  });

  it.each([
    { what: 'no node yet', node: 254, isValid: true },
    { what: 'the main node', node: -1, isValid: true },
    { what: 'its last sub node', node: 1, isValid: true },
    { what: 'a sub node that it lacks', node: 2, isValid: false },
  ])('judges a network file for $what', ({ node, isValid }) => {
    const { sdk } = bench.simulated;
    expect(sdk.vexaa2_sdk_is_valid_json_emulator(PersonalityModule.PM1, node, networkFile())).toMatchObject({
      isValid,
    });
  });

  it('may put a smaller network on a monitored bus', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    /** The sub nodes on which the monitor reports while time passes. */
    async function watch(ms: number) {
      const seen = new Set<number>();
      for (let passedMs = 0; passedMs < ms; passedMs += 100) {
        vi.advanceTimersByTime(100);
        for (const { nodeId } of await fetchBus()) seen.add(nodeId);
      }
      return [...seen];
    }
    expect(await watch(900)).toEqual([0, 1, 2]);

    const schema = { name: 'com.quellon.vexa.analyzer.networkDefinition', version: [0, 4] };
    await startMain(qn132, file('small.json', { schema, nodes: [{ name: 'Main' }, { name: 'Only' }] }));
    expect(await watch(3_000)).toEqual([0]);
  });

  it('plays one node at a time', async () => {
    const other = { ...qn132, device: 0x75, power: HIGH, subNode: 3 };
    await connect(AnalyzerType.VexaA_10);
    await startSub({ ...qn132, subNode: 2 });
    expect(await startSub(other)).toBe(517);
    await ask('vexaa2_sdk_emulator_stop', STANDARD);
    expect(await startSub(other)).toEqual({ rc: 0 });
  });

  it.each([0, 1, 2, 3, 4, 12])('gives sub node %i something to hear and to say without a file', async (subNode) => {
    await connect(AnalyzerType.VexaA_10);
    await startSub({ ...qn132, subNode });
    finishDiscovery();
    for (const direction of [AudioDirection.SINK, AudioDirection.SOURCE]) {
      expect((await ask('vexaa2_sdk_emulator_audio_level', STANDARD, direction)).numChannels).toBeGreaterThan(0);
    }
  });
});

describe('registers', () => {
  /** Status and value of every access. */
  async function access(...accesses: [accessType: string, nodeNum: number, regAddr: number, value?: number][]) {
    const list = accesses.map(([accessType, nodeNum, regAddr, value = 0]) => {
      return { power: STANDARD, nodeNum, accessType, regAddr, width: 8, status: 0, value };
    });
    const { accessInfo } = await ask('vexaa2_sdk_register_access', STANDARD, list.length, list);
    return accessInfo.map(({ status, value }) => [status, value]);
  }

  it('keep what is written, node by node, and refuse what the part cannot do', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMain(qn132);
    expect(await access(['read', 0, 0x0f])).toEqual([[1, 0]]); // not found yet
    finishDiscovery();

    const cases: { access: Parameters<typeof access>[number]; result: [status: number, value: number] }[] = [
      { access: ['read', -1, 0x03], result: [0, 0x74] }, // PRODUCT
      { access: ['read', 1, 0x0f], result: [0, 0x40] },
      { access: ['write', 1, 0x0f, 0x33], result: [0, 0x33] },
      { access: ['read', 1, 0x0f], result: [0, 0x33] },
      { access: ['read', 2, 0x0f], result: [0, 0x40] },
      { access: ['write', 1, 0x03, 1], result: [1, 1] }, // read only
      { access: ['read', -1, 0x0a], result: [2, 0] }, // sub nodes only
      { access: ['read', 9, 0x0f], result: [1, 0] }, // no such node
      { access: [DELAY, -1, 0, 5], result: [0, 5] },
    ];
    expect(await access(...cases.map((one) => one.access))).toEqual(cases.map(({ result }) => result));
  });

  it.each([
    { type: AnalyzerType.VexaA_10, info: qn132, address: 0x0f, before: 0x40, most: 0xff },
    { type: AnalyzerType.VexaA_10, info: { ...qn132, device: 0x71 }, address: 0x41, before: 0, most: 0xff }, // QN120
    { type: AnalyzerType.VexaA_20, info: qn201, address: 0x0630, before: 0, most: 0xffff },
    { type: AnalyzerType.VexaA_20, info: qn201, address: 0x5790, before: 0x40, most: 0xffff_ffff },
  ])('refuse what does not fit: $most is the most at $address', async ({ type, info, address, before, most }) => {
    await connect(type);
    await startSub({ ...info, subNode: 0 });
    for (const value of [most + 1, -1, 1.5, Number.NaN]) {
      expect(await access(['write', 0, address, value], ['read', 0, address])).toEqual([
        [1, value],
        [0, before],
      ]);
    }
    expect(await access(['write', 0, address, most], ['read', 0, address])).toEqual([
      [0, most],
      [0, most],
    ]);
  });

  it('change the bits of the register that they belong to', async () => {
    await connect(AnalyzerType.VexaA_20);
    await startSub({ ...qn201, subNode: 0 });
    await access(['write', 0, 0x4200, 0x0f], ['write', 0, 0x4201, 0x30], ['write', 0, 0x4202, 0x01]);
    // A sub node reaches no other.
    expect(await access(['read', 0, 0x4200], ['read', 1, 0x4200])).toEqual([
      [0, 0x3e],
      [1, 0],
    ]);
  });

  it.each([
    {
      name: 'writes.json',
      content: { schema: '2', regSequence: [{ name: 'RESPCYCS', data: '41', instr: 'writeXbytes', node: '0' }] },
      value: 0x41,
    },
    {
      name: 'writes.xml',
      content: '<regSequence><step instr="writeXbytes" name="RESPCYCS" data="0x42"/></regSequence>',
      value: 0x42,
    },
  ])('are set from $name before a sub node starts', async ({ name, content, value }) => {
    await connect(AnalyzerType.VexaA_10);
    await startSub({ ...qn132, subNode: 0 }, '', file(name, content));
    expect(await access(['read', 0, 0x0f])).toEqual([[0, value]]);
    expect(await startSub({ ...qn132, subNode: 0 }, '', file('other.xml', '<other/>'))).toBe(14);
  });

  it('are not set from a file with a value that does not fit', async () => {
    await connect(AnalyzerType.VexaA_10);
    const writes = '<regSequence><step instr="writeXbytes" name="RESPCYCS" data="141"/></regSequence>';
    expect(await startSub({ ...qn132, subNode: 0 }, '', file('writes.xml', writes))).toBe(2);
  });

  it('switch the monitor audio of a running network on', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMain(qn132);
    expect(await call('vexaa2_sdk_emulator_main_enable_monitor_audio', STANDARD)).toEqual([3]);
    finishDiscovery();
    await ask('vexaa2_sdk_emulator_main_enable_monitor_audio', STANDARD);
    expect(await access(['read', -1, 0x5b], ['read', 4, 0x5b])).toEqual([
      [0, 1],
      [0, 1],
    ]);
  });

  it('never run backwards in time, neither in the log nor for a monitor on the same bus', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMain(qn132, undefined, 1);
    await startMonitor({ mode: 1 });
    vi.advanceTimersByTime(46_500); // when a check and an interrupt are due too
    await access(['read', 1, 0x0f]);
    vi.advanceTimersByTime(1000);
    const { transactions } = await ask('vexaa2_sdk_emulator_log_get', STANDARD);
    for (const list of [transactions, await fetchBus()]) {
      const times = list.map(({ timeUs }) => timeUs);
      expect(times.length).toBeGreaterThan(50);
      expect(times).toEqual(times.toSorted((a, b) => a - b));
    }
  });

  it('name the cause of an interrupt to the main node that looks for it', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMain(qn132, undefined, 1);
    vi.advanceTimersByTime(60_000);
    const { transactions } = await ask('vexaa2_sdk_emulator_log_get', STANDARD);
    const { irqs } = await ask('vexaa2_sdk_emulator_interrupt_count', STANDARD);
    expect(transactions.find(({ regName }) => regName === 'INTTYPE')?.data).toEqual([irqs.at(-1)!.type]);
    expect(await access(['read', -1, 0x17])).toEqual([[0, 0]]);
  });

  it('show in the log while it is on, and to a monitor on the same bus', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMain(qn132, undefined, 1);
    await startMonitor({ mode: 1 });
    vi.advanceTimersByTime(2000);
    const { transactions: discovery } = await ask('vexaa2_sdk_emulator_log_get', STANDARD);
    expect(discovery.length).toBeGreaterThan(20);
    expect(discovery).toEqual(discovery.toSorted((a, b) => a.timeUs - b.timeUs));

    // The first one can't be sent.
    await access(['write', 1, 0x0f, 0x133], ['write', 1, 0x0f, 0x33]);
    expect((await ask('vexaa2_sdk_emulator_log_get', STANDARD)).transactions).toEqual([
      {
        logNum: discovery.length + 1,
        timeUs: 2_000_000,
        protocol: 'I2C',
        access: 'WRITE',
        nodeNum: 1,
        destination: 'NODE',
        regAddr: 0x0f,
        regName: 'RESPCYCS',
        peripheralAddr: 0,
        numBytes: 1,
        data: [0x33],
        retcode: 0,
      },
    ]);
    vi.advanceTimersByTime(500);
    const events = await fetchBus();
    expect(events.filter(({ address, access }) => address === 'RESPCYCS (0x0F)' && access === 'Write')).toMatchObject([
      { nodeId: 1, data: 0x33 },
    ]);

    await ask('vexaa2_sdk_emulator_log_control', STANDARD, 1);
    await access(['read', 1, 0x0f]);
    expect((await ask('vexaa2_sdk_emulator_log_get', STANDARD)).transactions).toEqual([]);
  });
});
