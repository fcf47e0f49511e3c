import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import type { AudioStreamFileInfo } from '~/shared/audio';
import {
  AnalyzerType,
  AudioFunctionType,
  ControlConstants,
  DiscStatusValues,
  FunctionId,
  PersonalityModule,
} from '~/shared/enums';
import { analyzerClient, mainNode } from './analyzer-client';

const { send, next, connect, disconnect } = analyzerClient();
const id = FunctionId.Emulator1;

const folder = mkdtempSync(join(tmpdir(), 'emulator-'));
afterAll(() => rmSync(folder, { recursive: true }));

it('lets a plain client play a main node, with its registers and its audio', async () => {
  const [{ device }] = await connect(AnalyzerType.VexaA_20);
  const tunnel = next('VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED');
  const started = next('VEXA_ANALYZER_EMULATOR_CONNECTED');
  send('VEXA_ANALYZER_EMULATOR_CONNECT', AnalyzerType.VexaA_20, id, mainNode, true);
  expect(await started).toMatchObject([
    { rc: { props: { nodeNames: { mainName: 'Head Unit' } } }, id, emulator: mainNode },
  ]);
  const discovered = next(
    'VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS',
    ({ state }) => state.status.discoveryStatus === DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS,
  );
  expect(await discovered).toMatchObject([{ state: { mainStatus: { numDiscSubNodes: 4 } } }]);
  expect(await tunnel).toMatchObject([{ data: { enetInfo: { role: 'Hub' } } }]);

  await accessRegister();
  const [{ streams }] = await next('VEXA_ANALYZER_EMULATOR_AUDIO_LEVELS_RETRIEVED', ({ dbs }) => dbs.length > 0);
  const { streamHandle } = streams[1].stream[0]!;
  await playFile(streamHandle);
  await startTone(streamHandle);

  const stopped = next('VEXA_ANALYZER_EMULATOR_DISCONNECTED');
  send('VEXA_ANALYZER_EMULATOR_DISCONNECT', id, mainNode);
  expect(await stopped).toMatchObject([{ rc: 0, id }]);
  expect(await disconnect(device)).toEqual({ success: true, rc: 0 });
});

async function accessRegister() {
  const [node, register] = [2, { regAddr: 0x2000, width: 16 }];
  const logged = next('VEXA_ANALYZER_EMULATOR_LOG_DATA_RETRIEVED', ({ events }) =>
    events.some(({ address, access }) => address === 'MODB_MDCFG (0x2000)' && access === 'WRITE'),
  );
  const written = next('VEXA_ANALYZER_DEVICE_SET_REGISTERS_DONE');
  send('VEXA_ANALYZER_DEVICE_SET_REGISTERS', id, mainNode, node, [{ ...register, value: 0xa1 }]);
  await written;
  const read = next('VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE');
  send('VEXA_ANALYZER_DEVICE_GET_REGISTERS', id, mainNode, node, [register]);
  const regInfo = { numRegs: 1, regInfo: [{ ...register, status: 0, value: 0xa1 }] };
  expect(await read).toMatchObject([{ rc: { rtn: 0, regInfo }, nodeNum: node }]);
  await logged;
}

async function playFile(streamHandle: number) {
  const fileStreamName = join(folder, 'short.wav');
  writeFileSync(fileStreamName, silentWav(0.2));
  const file = {
    fileStreamName,
    enable: true,
    repeat: false,
    selectedStreams: [{ isChecked: true, streamHandle, channel: 0 }],
  } as AudioStreamFileInfo;
  const halfway = next('VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE', (_id, percent) => percent > 0 && percent < 100);
  const playing = next('VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED');
  const { SourceAudioData } = AudioFunctionType;
  send('VEXA_ANALYZER_AUDIO_DATA_CONTROL', id, PersonalityModule.PM1, SourceAudioData, file);
  expect(await playing).toMatchObject([{ rc: { rc: 0, fileControl: ControlConstants.QEL_ANALYZER_CONTROL_START } }]);
  const ended = next('VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED');
  await halfway;
  expect(await ended).toMatchObject([{ rc: { fileControl: ControlConstants.QEL_ANALYZER_CONTROL_STOP } }, false]);
}

async function startTone(streamHandle: number) {
  const audible = next(
    'VEXA_ANALYZER_EMULATOR_AUDIO_LEVELS_RETRIEVED',
    ({ dbs }) => dbs.some((one) => one.streamHandle === streamHandle && one.level === -9), // RMS
  );
  const started = next('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED');
  const tone = {
    numStreams: 1,
    streamId: [streamHandle],
    numTones: 1,
    toneId: -1,
    tone: [{ type: 0, index: 0, amplitude: -600, frequency: 1000 }],
  };
  const { QEL_ANALYZER_CONTROL_START } = ControlConstants;
  send('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE', id, QEL_ANALYZER_CONTROL_START, tone, 0, mainNode);
  expect(await started).toMatchObject([{ rc: { rtn: 0, toneId: 1 } }]);
  await audible;
}

/** One channel of 16 bits at 48 kHz. */
function silentWav(seconds: number) {
  const bytes = seconds * 48_000 * 2;
  const file = Buffer.alloc(44 + bytes);
  file.write('RIFF');
  file.writeUInt32LE(36 + bytes, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(48_000, 24);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(bytes, 40);
  return file;
}
