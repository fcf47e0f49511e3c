import { describe, expect, it } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { answerAll, callsOf, emulatorBench } from '~/services/analyzer/emulator/bench.fake';
import { AudioFunctionType, ControlConstants, FunctionId } from '~/shared/enums';

const { hub, send } = emulatorBench();
const id = FunctionId.Emulator2;
const emulator = { powerMode: 1 };
const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;
const TONE = 2; // place in the dialog

const tone = (toneId: number) => ({
  numStreams: 1,
  streamId: [5],
  numTones: 1,
  toneId,
  tone: [{ type: 0, index: 0, amplitude: -600, frequency: 1000 }],
});
const control = (mode: ControlConstants, toneId: number) =>
  send('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE', id, mode, tone(toneId), TONE, emulator);
const calls = () =>
  controls.calls.map(({ name, args: [, which] }) => [
    name.replace('vexaa2_sdk_emulator_tone_', ''),
    typeof which === 'object' ? (which as { toneId: number }).toneId : which,
  ]);
const answer = (key: string, ...args: unknown[]) => [['sender', `VEXA_ANALYZER_AUDIO_${key}`, ...args]];
/** What plays now everybody has to know. */
const news = (key: string, ...args: unknown[]) => [['all', `VEXA_ANALYZER_AUDIO_${key}`, ...args]];

describe('a tone', () => {
  it.each<{
    what: string;
    how?: ['fail' | 'refuse', 'start' | 'update' | 'stop'];
    mode: ControlConstants;
    toneId: number;
    sdk: unknown[];
    started: boolean;
    rc: unknown;
  }>([
    {
      what: 'starts',
      mode: START,
      toneId: -1,
      started: true,
      rc: { rtn: 0, rtnUpdate: 0, toneId: 9 },
      sdk: [
        ['start', -1],
        ['update', 9],
      ],
    },
    {
      what: 'replaces the one that runs',
      mode: START,
      toneId: 5,
      started: true,
      rc: { rtn: 0, rtnUpdate: 0, toneId: 9 },
      sdk: [
        ['stop', 5],
        ['start', 5],
        ['update', 9],
      ],
    },
    {
      what: 'replaces one that could not be stopped',
      how: ['fail', 'stop'],
      mode: START,
      toneId: 5,
      started: true,
      rc: { rtn: 0, rtnUpdate: 0, toneId: 9 },
      sdk: [
        ['stop', 5],
        ['start', 5],
        ['update', 9],
      ],
    },
    {
      what: 'does not replace one whose stop is refused',
      how: ['refuse', 'stop'],
      mode: START,
      toneId: 5,
      sdk: [['stop', 5]],
      started: false,
      rc: 3,
    },
    {
      what: 'sounds without its update',
      how: ['refuse', 'update'],
      mode: START,
      toneId: -1,
      sdk: [
        ['start', -1],
        ['update', 9],
      ],
      started: true,
      rc: { rtn: 0, rtnUpdate: 3, toneId: 9 },
    },
    {
      what: 'can fail to start',
      how: ['fail', 'start'],
      mode: START,
      toneId: -1,
      sdk: [['start', -1]],
      started: false,
      rc: { rtn: 3 },
    },
    {
      what: 'stops',
      mode: STOP,
      toneId: 5,
      sdk: [['stop', 5]],
      started: true,
      rc: { rtn: 0, toneId: -1 },
    },
    { what: 'is silent already', mode: STOP, toneId: -1, sdk: [], started: true, rc: { rtn: 0, toneId: -1 } },
    {
      what: 'can fail to stop',
      how: ['fail', 'stop'],
      mode: STOP,
      toneId: 5,
      sdk: [['stop', 5]],
      started: false,
      rc: { rtn: 3, toneId: -1 },
    },
  ])('$what', async ({ how, mode, toneId, sdk, started, rc }) => {
    answerAll({
      vexaa2_sdk_emulator_tone_start: 9,
      vexaa2_sdk_emulator_tone_update: undefined,
      vexaa2_sdk_emulator_tone_stop: undefined,
    });
    if (how) controls[how[0]](`vexaa2_sdk_emulator_tone_${how[1]}`, 3);
    await control(mode, toneId);
    expect(calls()).toEqual(sdk);
    const told = { rc, toneIdx: TONE, id };
    expect(hub.sent).toEqual(
      started
        ? news('SOURCE_CONTROL_TEST_TONE_STARTED', { ...told, toneInfo: tone(toneId) })
        : answer('SOURCE_CONTROL_TEST_TONE_NOT_STARTED', told),
    );
  });

  it.each([
    {
      how: 'answer' as const,
      value: 0,
      sent: news('SOURCE_TEST_TONE_UPDATED', { rc: 0, toneIdx: TONE, id, toneInfo: tone(5) }),
    },
    { how: 'fail' as const, value: 3, sent: answer('SOURCE_TEST_TONE_NOT_UPDATED', { rc: 3, toneIdx: TONE, id }) },
  ])('can be updated while it sounds ($how)', async ({ how, value, sent }) => {
    controls[how]('vexaa2_sdk_emulator_tone_update', value);
    await send('VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATE', id, tone(5), TONE, emulator);
    expect(callsOf('vexaa2_sdk_emulator_tone_update')).toEqual([[1, tone(5)]]);
    expect(hub.sent).toEqual(sent);
  });

  it.each([
    { toneId: -1, sent: news('SOURCE_TONE_DELETED', { rc: { rtn: 0, toneId: -1 }, id, toneId: -1 }) },
    { toneId: 5, sent: answer('SOURCE_TONE_NOT_DELETED', { rc: { rtn: 3, toneId: -1 }, id }) },
  ])('with the id $toneId can be deleted', async ({ toneId, sent }) => {
    controls.fail('vexaa2_sdk_emulator_tone_stop', 3);
    await send('VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE', id, toneId, emulator);
    expect(hub.sent).toEqual(sent);
  });
});

it('a loopback is a source route without volume', async () => {
  answerAll({
    vexaa2_sdk_emulator_audio_source_start: undefined,
    vexaa2_sdk_emulator_audio_source_stop: undefined,
  });
  const routes = { numRoutes: 1, routes: [], sources: [{ streamId: 1, channelId: 2 }] };
  const { SourceAudioData } = AudioFunctionType;
  const loop = (mode: ControlConstants, isRunning: boolean) =>
    send('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK', id, SourceAudioData, mode, routes, 3, isRunning, 3, 0, emulator);
  await loop(START, true);
  await loop(STOP, false);
  expect(controls.calls).toEqual([
    { name: 'vexaa2_sdk_emulator_audio_source_stop', args: [1, 3] },
    { name: 'vexaa2_sdk_emulator_audio_source_start', args: [1, 3, routes] },
  ]);
  const rc = { rtn: 0, sourceRouteType: 3 };
  const started = 'CONTROL_LOOPBACK_STARTED';
  expect(hub.sent).toEqual([
    ...answer(started, { rc: { ...rc, rtnGain: 0, routeStarted: true }, id, audioFunctionId: SourceAudioData }),
    ...answer(started, { rc: { ...rc, route: -1, routeStarted: false }, id, audioFunctionId: SourceAudioData }),
  ]);
});
