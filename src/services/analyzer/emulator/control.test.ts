import { devNull } from 'node:os';
import { describe, expect, it, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { setFileWatch } from '~/services/analyzer/audio/file-streams';
import type { EmulatorRequest, OwnerControl } from '~/shared/emulator';
import {
  AnalyzerType,
  AudioFunctionType,
  EmulatorType,
  FileType,
  FunctionId,
  InOutType,
  PeriFileType,
  PersonalityModule,
} from '~/shared/enums';
import type { SpiResponderControl } from '~/shared/sdk-records';
import { answerAll, callsOf, emulatorBench, mainNode, pass } from './bench.fake';

vi.mock('~/services/analyzer/takes', () => import('~/services/analyzer/takes.fake'));

const { hub, send, sendForFile, connect, disconnect } = emulatorBench();
const id = FunctionId.Emulator1;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

describe('a start', () => {
  const subNode = { ...mainNode, emulatorType: EmulatorType.SUB, emulatorNodeNumber: 2, regsFileLocation: '/r.json' };

  it.each<{ what: string; emulator: EmulatorRequest; analyzerType: AnalyzerType; call: unknown[] }>([
    {
      what: 'a main node of the second generation',
      emulator: mainNode,
      analyzerType: AnalyzerType.VexaA_20,
      call: ['main', 2, { device: 0x92, power: -1, pm: 0, subNode: -1 }, '/projects/car/net.json', 1],
    },
    {
      what: 'a sub node of the first generation',
      emulator: subNode,
      analyzerType: AnalyzerType.VexaA_10,
      call: ['sub', 1, { device: 0x92, power: 0, pm: -1, subNode: 2 }, '/projects/car/net.json', '/r.json'],
    },
    {
      what: 'a node that a script names with little',
      emulator: { powerMode: 1, datFileLocation: '' },
      analyzerType: AnalyzerType.VexaA_20,
      call: ['sub', 2, { device: 0, power: -1, pm: 1, subNode: -1 }, '', ''],
    },
  ])('hands $what to the analyzer', async ({ emulator, analyzerType, call: [role, ...args] }) => {
    await connect(emulator, { analyzerType, log: true });
    expect(callsOf(`vexaa2_sdk_emulator_${role as 'main' | 'sub'}_start_props`)).toEqual([args]);
  });

  it.each<{ answer: unknown; isStarted: boolean }>([
    { answer: 0, isStarted: true },
    { answer: { rc: 3, warnMsg: 'No voltage' }, isStarted: true },
    { answer: { rc: 3 }, isStarted: false },
    { answer: 14, isStarted: false },
  ])('answered with $answer is a success: $isStarted', async ({ answer, isStarted }) => {
    controls.answer('vexaa2_sdk_emulator_main_start_props', answer);
    await connect();
    const expected = isStarted
      ? [
          ['all', 'DATABASE_CONTENT_LOG_DELETE', id],
          [
            'all',
            'VEXA_ANALYZER_EMULATOR_CONNECTED',
            { run: expect.any(String), rc: answer, id, emulator: mainNode, logEnabled: false },
          ],
        ]
      : [['all', 'VEXA_ANALYZER_EMULATOR_NOT_CONNECTED', { rc: answer, id, isRest: true }]];
    expect(hub.sent.slice(0, expected.length)).toEqual(expected);
    expect(callsOf('vexaa2_sdk_emulator_status')).toHaveLength(isStarted ? 1 : 0);
  });
});

it('tells everybody what a second start has ended', async () => {
  answerAll({
    vexaa2_sdk_emulator_audio_file_out_status: { active: 1 },
    vexaa2_sdk_emulator_audio_file_in_status: { state: 'playing', elapsedSeconds: 1, durationSeconds: 9 },
    vexaa2_sdk_emulator_spi_responder_control: undefined,
    vexaa2_sdk_emulator_spi_responder_read: { bytesRead: 0, readData: [] },
    vexaa2_sdk_emulator_spi_initiator_control: undefined,
    vexaa2_sdk_emulator_spi_initiator_transaction: { bytesRead: 0, readData: [] },
  });
  await connect();
  setFileWatch(id, [SinkAudioData, SourceAudioData], true);
  const received = { outFileName: devNull, fileType: FileType.BIN } as SpiResponderControl;
  await sendForFile('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START', id, mainNode, received);
  const sent = { inputType: InOutType.TEXT, transaction: { config: {}, writeData: Array(5000).fill(1) } };
  await send('VEXA_ANALYZER_EMULATOR_SPI_OWNER_START', id, mainNode, sent as OwnerControl);

  hub.sent.length = 0;
  await connect();
  await vi.waitFor(() => expect(hub.of('VEXA_ANALYZER_EMULATOR_CONNECTED')).not.toEqual([]));
  await pass(500);
  const stop = { fileControl: 1 };
  const ends = /SPI_OWNER|SPI_RESPONDER|DATA_CONTROL|PERCENTAGE|LOG_DELETE/; // the status comes at any moment
  expect(hub.sent.filter(([, key]) => ends.test(String(key)))).toEqual([
    [
      ...['all', 'VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED'],
      { id, pm: 0, audioFunctionId: SinkAudioData, rc: { rtn: 0, ...stop } },
    ],
    [
      ...['all', 'VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED'],
      { id, audioFunctionId: SourceAudioData, rc: stop },
      false,
    ],
    ['all', 'VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE', id, 0],
    ['all', 'VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOPPED', { rc: 0, id }],
    ['all', 'VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOPPED', { rc: 0, id }],
    ['all', 'DATABASE_CONTENT_LOG_DELETE', id],
  ]);
});

it.each([
  { ended: 'a stop', end: () => disconnect() },
  { ended: 'a second start', end: () => connect() },
])('marks the answers to what was asked before $ended', async ({ end }) => {
  answerAll({ vexaa2_sdk_register_access: [], vexaa2_sdk_peri_file: undefined });
  const waiting = [controls.hold('vexaa2_sdk_register_access'), controls.hold('vexaa2_sdk_peri_file')];
  const ask = async () => {
    const pause = { power: 0, nodeNum: -1, accessType: 'delay', regAddr: 0, width: 0, value: 9 };
    await send('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS', id, mainNode, [pause], 0, false);
    await send('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START', id, PeriFileType.XML, 0, '/in.xml', '/out.xml');
  };
  async function answer(place: number) {
    hub.sent.length = 0;
    for (const { release } of waiting) release(place);
    await pass(0);
    const answers = hub.sent.filter(([, key]) => /ACCESS_REGISTERS|PERIPHERAL_FILE/.test(key));
    return answers.map((sent) => (sent.at(-1) as { isOutdated?: true }).isOutdated);
  }
  await connect();
  await ask();
  await end();
  await ask();
  expect(await answer(1)).toEqual([undefined, undefined]);
  expect(await answer(0)).toEqual([true, true]);
});

it('stops the log before the emulator, and all polling even when the emulator goes on', async () => {
  await connect(mainNode, { log: true });
  controls.calls.length = 0;
  hub.sent.length = 0;
  controls.fail('vexaa2_sdk_emulator_stop', 3);
  await disconnect();
  await pass(2000);
  expect(controls.calls).toEqual([
    { name: 'vexaa2_sdk_emulator_log_control', args: [0, 1] },
    { name: 'vexaa2_sdk_emulator_stop', args: [0] },
  ]);
  expect(hub.sent).toEqual([['all', 'VEXA_ANALYZER_EMULATOR_NOT_DISCONNECTED', { rc: 3, id, isRest: false }]]);
});

it.each([
  { how: 'answer' as const, value: 0, answer: ['VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH_STARTED', id, 0] },
  { how: 'refuse' as const, value: 8, answer: ['VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH_NOT_STARTED', id, 8] },
  { how: 'fail' as const, value: 8, answer: ['VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH_NOT_STARTED', id, 1] },
])('tells only the sender how a hot attach ended ($how)', async ({ how, value, answer }) => {
  controls[how]('vexaa2_sdk_emulator_main_enable_monitor_audio', value);
  await send('VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH', id, mainNode);
  expect(hub.sent).toEqual([['sender', ...answer]]);
});

it.each([
  { answer: { isValid: true }, error: undefined },
  { answer: { isValid: false, errStr: 'Node 3 is missing' }, error: 'Node 3 is missing' },
  { answer: { isValid: false }, error: 'Invalid network configuration file' },
  { answer: { isValid: false, errStr: null }, error: 'Invalid JSON' },
  { answer: undefined, error: 'Unknown error' },
  { answer: 3, error: 'Unknown error' },
])('reports a network file as $answer', async ({ answer, error }) => {
  controls.answer('vexaa2_sdk_is_valid_json_emulator', answer);
  await hub.request('VEXA_ANALYZER_EMULATOR_IS_JSON_VALID', '/net.json', id, PersonalityModule.PM1, 3);
  expect(callsOf('vexaa2_sdk_is_valid_json_emulator')).toEqual([[0, 3, '/net.json']]);
  expect(hub.sent).toEqual([
    error === undefined
      ? ['sender', 'VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_TRUE', id]
      : ['sender', 'VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_FALSE', id, error],
  ]);
});
