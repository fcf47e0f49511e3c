import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { expect, it, vi } from 'vitest';
import { AnalyzerType, AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { applyAudioInterface, saveAudioInterface, stopAudioInterfaces } from '~/ui/audio/interface-file/requests';
import { isDisabled } from '~/ui/audio/table/route-boxes';
import { type Bridge, connectBridge } from '~/ui/bridge/bridge';
import { fakeBridge } from '~/ui/bridge/bridge.fake';
import { startManagers } from '~/ui/managers';
import { setStreamRoute } from '~/ui/state/audio/route-request';
import { changeAudioSide, getAudioSide } from '~/ui/state/audio/store';
import { requestLoopbacks } from '~/ui/state/audio/tone-request';
import { findUse, getTakenOutputs, ROUTES } from '~/ui/state/audio/uses';
import { analyzerClient, mainNode } from './analyzer-client';
import { SOON } from './processes';

const { getSocket, send, next, connect } = analyzerClient();
const { Emulator1 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE, SinkAndSource: BOTH } = AudioFunctionType;
const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;
/** By their numbers. */
const ALL_ROUTES = [LINE_IN_OUT, SPDIF, USB, FILE] as const;

/** Draws numbers below `end`, the same ones in each run of the test. */
let state = 1;
function draw(end: number) {
  state = (state * 48_271) % 2_147_483_647;
  return state % end;
}
const pick = <Item>(items: readonly Item[]) => items[draw(items.length)]!;

it('shows the audio routes that the analyzer has, however fast the user goes', async ({ onTestFinished }) => {
  const folder = mkdtempSync(join(tmpdir(), 'vexa-audio-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  connectBridge({ ...fakeBridge, userDirectory: folder, socket: getSocket() as unknown as Bridge['socket'] });
  onTestFinished(startManagers());
  await connect(AnalyzerType.VexaA_20);
  send('VEXA_ANALYZER_EMULATOR_CONNECT', AnalyzerType.VexaA_20, Emulator1, mainNode, true, true);
  await vi.waitFor(() => expect(getAudioSide(Emulator1, SOURCE).streams).not.toEqual([]), SOON);

  for (let round = 0; round < 8; round++) {
    if (round % 4 === 3) await applyWhatIs(join(folder, `${round}.json`));
    for (let click = 0; click < 8; click++) {
      if (draw(6) === 0) loopBack();
      else clickRoute();
      if (draw(3) === 0) await pause(draw(50));
    }
    await vi.waitFor(() => expect([SINK, SOURCE].map(readShown)).toEqual([SINK, SOURCE].map(readReported)), SOON);
  }
});

/** One of the boxes that the user can tick or clear now. */
function clickRoute() {
  const side = pick([SINK, SOURCE]);
  const audio = getAudioSide(Emulator1, side);
  const { streamId, ...stream } = pick(audio.streams.filter(({ type }) => type === 'Audio'));
  const { route } = pick(ROUTES);
  const taken = ALL_ROUTES.map((each) => getTakenOutputs(each).length);
  if (isDisabled({ side, audio, taken, supported: [true, true, true, true] }, { ...stream, streamId }, route)) return;
  setStreamRoute(Emulator1, side, route, { streamId, isOn: !findUse(audio, route, streamId) });
}

/** Leads a sink into a source that nothing feeds, or ends the loopbacks. */
function loopBack() {
  const { streams, uses } = getAudioSide(Emulator1, SOURCE);
  const free = streams.find(({ streamId }) => !uses.some((use) => use.streamId === streamId));
  changeAudioSide(Emulator1, SOURCE, { loopbacks: [free && draw(2) ? { sinkId: 0, sourceId: free.streamId } : {}] });
  requestLoopbacks(Emulator1);
}

async function applyWhatIs(file: string) {
  const target = { id: Emulator1, side: BOTH };
  const saved = next('VEXA_ANALYZER_AUDIO_INTERFACE_SAVED');
  saveAudioInterface(target, file, false);
  await saved;
  stopAudioInterfaces(target);
  await applyAudioInterface(target, file); // the user doesn't wait for the answer
}

function readShown(side: AudioFunctionType) {
  const audio = getAudioSide(Emulator1, side);
  return audio.streams.map(({ name, streamId }) => {
    const [line, spdif, usb] = ALL_ROUTES.map((route) => findUse(audio, route, streamId)?.channels ?? []);
    const isLooped = audio.loopbacks.some(({ sinkId, sourceId }) => sinkId !== undefined && sourceId === streamId);
    return { name, line, spdif, usb, isLooped };
  });
}

function readReported(side: AudioFunctionType) {
  return getAudioSide(Emulator1, side).streams.map(({ name, streamUsed }) => {
    const { Line, SPDIF: spdif, USB: usb, Loopback } = streamUsed!;
    const isLooped = side === SOURCE && Loopback.StreamId.length > 0;
    return { name, line: Line.Channel, spdif: spdif.Channel, usb: usb.Channel, isLooped };
  });
}
