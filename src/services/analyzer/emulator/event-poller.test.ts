import { describe, expect, it } from 'vitest';
import { type AnalyzerSdk, simulationControls as controls } from '~/platform/sdk';
import { setFileWatch } from '~/services/analyzer/audio/file-streams';
import { AudioFunctionType, EmulatorType, FunctionId } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorLogTransaction } from '~/shared/sdk-records';
import { answerAll, callsOf, emulatorBench, mainNode, pass } from './bench.fake';

const { hub, connect, disconnect } = emulatorBench();
const id = FunctionId.Emulator1;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;
const subNode = { ...mainNode, emulatorType: EmulatorType.SUB };

const transaction: EmulatorLogTransaction = {
  logNum: 1,
  timeUs: 2_000_500,
  protocol: 'I2C',
  access: 'WRITE',
  nodeNum: 0,
  destination: 'NODE',
  regAddr: 0x12,
  regName: 'CONTROL',
  peripheralAddr: 0,
  numBytes: 1,
  data: [0x84],
  retcode: 0,
};

/** What has been sent since the last look, without the levels; all of it goes to everybody. */
function messages() {
  const others = hub.sent.filter(([, key]) => !/LEVELS|_STATUS$/.test(key));
  hub.sent.length = 0;
  return others.map(([to, key, ...args]) => {
    expect(to).toBe('all');
    return [key.replace('VEXA_ANALYZER_', ''), ...args];
  });
}

describe('the configuration log', () => {
  it('goes to the event database, then to the clients, with times from the start of the emulator', async () => {
    await connect(mainNode, { log: true });
    messages();
    await pass(200); // empty answers are nobody's concern
    expect(messages()).toEqual([]);
    controls.answer('vexaa2_sdk_emulator_log_get', { transactions: [transaction] });
    await pass(110);
    const row = { functionId: id, logNum: 1, timestamp: '12:00:02.000500', address: 'CONTROL (0x0012)', data: '0x84' };
    expect(messages().slice(0, 2)).toMatchObject([
      ['EMULATOR_LOG_TO_DATABASE', [row]],
      ['EMULATOR_LOG_DATA_RETRIEVED', { events: [row], id }],
    ]);
    expect(callsOf('vexaa2_sdk_emulator_log_control')).toEqual([]); // the start call has switched it on
  });

  it('goes on when it is switched on, and is silent once it is off', async () => {
    await hub.request('VEXA_ANALYZER_EMULATOR_LOG_START', FunctionId.Emulator2); // has never run
    await connect();
    controls.answer('vexaa2_sdk_emulator_log_get', { transactions: [transaction] });
    await pass(200);
    expect(callsOf('vexaa2_sdk_emulator_log_get')).toEqual([]);
    messages();
    await hub.request('VEXA_ANALYZER_EMULATOR_LOG_START', id);
    await pass(110);
    expect(
      messages()
        .map(([key]) => key)
        .slice(0, 3),
    ).toEqual(['EMULATOR_LOG_START', 'EMULATOR_LOG_TO_DATABASE', 'EMULATOR_LOG_DATA_RETRIEVED']);

    const answers = controls.hold('vexaa2_sdk_emulator_log_get');
    await pass(100);
    await hub.request('VEXA_ANALYZER_EMULATOR_LOG_STOP', id);
    answers.release();
    await pass(500);
    expect(messages()).toEqual([['EMULATOR_LOG_STOP', id]]);
    expect(callsOf('vexaa2_sdk_emulator_log_control')).toEqual([
      [0, 0],
      [0, 1],
    ]);
  });

  it('ends all polling when it is refused, and is then asked for at the next start', async () => {
    await connect(mainNode, { log: true });
    messages();
    controls.refuse('vexaa2_sdk_emulator_log_get', SDKCodes.QEL_SDK_NOT_CONNECTED);
    await pass(100);
    expect(messages()).toEqual([['EMULATOR_LOG_DATA_NOT_RETRIEVED', { rc: 8, id }]]);
    controls.calls.length = 0;
    await pass(3000);
    expect(new Set(controls.calls.map(({ name }) => name))).toEqual(new Set(['vexaa2_sdk_emulator_status']));

    controls.fail('vexaa2_sdk_emulator_log_control', 3);
    await connect(mainNode, { log: true });
    await pass(300);
    expect(callsOf('vexaa2_sdk_emulator_log_control')).toEqual([[0, 0]]);
    expect(callsOf('vexaa2_sdk_emulator_log_get')).toEqual([]); // no log in this run
    expect(callsOf('vexaa2_sdk_emulator_audio_level')).not.toEqual([]);
  });
});

it('counts interrupts once a second, and waits longer after a failure', async () => {
  const emuIrqs = { numIrqs: 1, irqs: [{ type: 9, nodeNum: 254, count: 1 }] };
  await connect();
  messages();
  controls.answer('vexaa2_sdk_emulator_interrupt_count', emuIrqs);
  await pass(1010);
  expect(messages()).toEqual([['EMULATOR_IRQS_RETRIEVED', { emuIrqs, id, analyzerType: 2, networkType: 2 }]]);
  controls.fail('vexaa2_sdk_emulator_interrupt_count', 3);
  await pass(4500);
  expect(messages()).toEqual([['EMULATOR_IRQS_NOT_RETRIEVED', { rc: 3, id, analyzerType: 2 }]]);
});

it('asks a sub node only for what it has', async () => {
  await connect(subNode, { log: true });
  await pass(1010);
  const asked = new Set(controls.calls.map(({ name }) => name.replace('vexaa2_sdk_emulator_', '')));
  expect(asked).toEqual(new Set(['sub_start_props', 'status', 'audio_level']));
});

it('sends the levels of both directions, but none when the analyzer refuses them', async () => {
  const unused = { TotalTimesUsed: 0, TimesUsed: 0, Channel: [], StreamId: [], ToneId: [] };
  const streamUsed = { File: unused, Line: unused, SPDIF: unused, USB: unused, Tone: unused, Loopback: unused };
  const slot = { id: 5, name: 'Mic', direction: 1, channelLevelDB: -12, streamUsed };
  controls.answer('vexaa2_sdk_emulator_audio_level', { numChannels: 1, slots: [slot] });
  await connect(subNode);
  controls.refuse('vexaa2_sdk_emulator_audio_level', SDKCodes.QEL_SDK_NOT_CONNECTED);
  await pass(300);
  const level = { streamId: 0, streamHandle: 5, level: -12 };
  expect(hub.of('VEXA_ANALYZER_EMULATOR_AUDIO_LEVELS_RETRIEVED')).toMatchObject([
    ['all', expect.any(String), { streams: [{ stream: [{ name: 'Mic' }] }, {}], dbs: [level, level] }, id],
  ]);
  expect(callsOf('vexaa2_sdk_emulator_audio_level')).toEqual([
    [0, 0],
    [0, 1],
    [0, 0],
    [0, 1],
  ]);
});

describe('the summary of the network file', () => {
  const node = { vendor: 2, device: 'QN201', siRev: 1, pwrSrc: 'Local', powerCfg: 'High' };
  const shown = { vendor: 2, device: 'QN201', siRev: 1, powerSrc: 'Local', powerCfg: 'High' };

  it('is asked for until the analyzer has read the file', async () => {
    const info = {
      nodeCount: 3,
      mainInfo: node,
      subNodes: [node, node],
      discoveryInfo: { mode: 1 },
      mainNodeAddress: 104,
    };
    answerAll({
      vexaa2_sdk_emulator_main_start_props: { rc: 0 },
      vexaa2_sdk_emulator_network_file_info: { nodeCount: 0 },
    });
    await connect();
    messages();
    controls.answer('vexaa2_sdk_emulator_network_file_info', info);
    await pass(15);
    expect(messages()).toEqual([
      [
        'EMULATOR_DAT_INFO_OBTAINED',
        id,
        {
          discInfo: { mode: 1 },
          mainNodeAddress: 104,
          nodeCount: 3,
          mainInfo: { nodeName: '-1: Main', ...shown },
          subInfo: [
            { nodeName: '0: Sub 0', ...shown },
            { nodeName: '1: Sub 1', ...shown },
          ],
        },
      ],
    ]);
    expect(callsOf('vexaa2_sdk_emulator_network_file_info')).toHaveLength(2);
  });

  it.each([
    { how: 'answer' as const, value: { nodeCount: 0 }, code: 0 },
    { how: 'refuse' as const, value: 8, code: 8 },
  ])('is given up after five calls ($how)', async ({ how, value, code }) => {
    controls.answer('vexaa2_sdk_emulator_main_start_props', 0);
    (controls[how] as (name: keyof AnalyzerSdk, value: unknown) => void)(
      'vexaa2_sdk_emulator_network_file_info',
      value,
    );
    await connect();
    messages();
    await pass(1000);
    expect(messages()).toEqual([['EMULATOR_DAT_INFO_NOT_OBTAINED', id, code]]);
    expect(callsOf('vexaa2_sdk_emulator_network_file_info')).toEqual(Array(5).fill([0]));
  });
});

describe('a file that ends by itself', () => {
  it('is reported with its progress when it was played', async () => {
    answerAll({
      vexaa2_sdk_emulator_audio_file_in_status: { state: 'playing', elapsedSeconds: 29, durationSeconds: 100 },
      vexaa2_sdk_emulator_audio_file_in_stop: undefined,
    });
    await connect(subNode);
    setFileWatch(id, [SourceAudioData], true);
    messages();
    await pass(110);
    expect(messages()[0]).toEqual(['FILE_STREAM_FRAMES_PERCENTAGE', id, 29]);

    const ended = { state: 'stopped', elapsedSeconds: 100, durationSeconds: 100 };
    controls.answer('vexaa2_sdk_emulator_audio_file_in_status', ended);
    await pass(20);
    expect(messages().filter(([, , percent]) => percent !== 29)).toEqual([
      ['AUDIO_SOURCE_DATA_CONTROL_STARTED', { id, rc: { fileControl: 1 }, audioFunctionId: SourceAudioData }, false],
      ['FILE_STREAM_FRAMES_PERCENTAGE', id, 0],
    ]);
    expect(callsOf('vexaa2_sdk_emulator_audio_file_in_stop')).toEqual([[0]]);
  });

  it('is reported once when it was recorded, and watched again with the next recording', async () => {
    controls.answer('vexaa2_sdk_emulator_audio_file_out_status', { active: 255 });
    controls.answer('vexaa2_sdk_emulator_audio_file_out_stop', undefined);
    await connect(subNode);
    messages();
    setFileWatch(id, [SinkAudioData], true);
    await pass(500);
    expect(messages()).toEqual([['FILE_OUT_STATUS_STOPPED', id, 0]]);

    controls.fail('vexaa2_sdk_emulator_audio_file_out_stop', 1); // the disk is full
    setFileWatch(id, [SinkAudioData], true);
    await pass(500);
    expect(messages()).toEqual([['FILE_OUT_STATUS_STOPPED', id, 1]]);
  });
});

it('begins anew when the emulator is started a second time', async () => {
  answerAll({
    vexaa2_sdk_emulator_audio_file_in_status: { state: 'playing', elapsedSeconds: 0, durationSeconds: 0 },
    vexaa2_sdk_emulator_main_start_props: { rc: 0 },
    vexaa2_sdk_emulator_network_file_info: { nodeCount: 1, mainInfo: {}, subNodes: [] },
  });
  await connect(mainNode, { log: true });
  setFileWatch(id, [SourceAudioData], true);
  await pass(60_000);
  await connect(mainNode, { log: true });
  messages();
  controls.calls.length = 0;
  controls.answer('vexaa2_sdk_emulator_log_get', { transactions: [transaction] });
  await pass(1000);
  const [[, rows]] = messages() as [[string, { timestamp: string }[]]];
  expect(rows[0]!.timestamp).toMatch(/^12:01:02/); // counted from the second start
  expect(callsOf('vexaa2_sdk_emulator_log_get').length).toBeLessThanOrEqual(10);
  expect(callsOf('vexaa2_sdk_emulator_audio_file_in_status')).toEqual([]); // the playback has ended with the first
  expect(callsOf('vexaa2_sdk_emulator_log_control')).toEqual([]);
});

it('runs each loop once after a quick stop and start', async () => {
  controls.answer('vexaa2_sdk_emulator_audio_file_in_status', {
    state: 'playing',
    elapsedSeconds: 0,
    durationSeconds: 0,
  });
  await connect(mainNode, { log: true });
  await disconnect();
  await connect(mainNode, { log: true });
  setFileWatch(id, [SourceAudioData], true);
  await pass(110);
  controls.calls.length = 0;
  await pass(1000);
  const callCount = (name: 'log_get' | 'audio_level' | 'interrupt_count' | 'audio_file_in_status') =>
    callsOf(`vexaa2_sdk_emulator_${name}`).length;
  expect([callCount('log_get'), callCount('audio_level'), callCount('interrupt_count')]).toEqual([10, 2 * 4, 1]);
  expect(callCount('audio_file_in_status')).toBeLessThanOrEqual(500);
});
