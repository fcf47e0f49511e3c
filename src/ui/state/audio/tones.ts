import { isAwaited } from './awaited';
import type { AudioSide, Loopback, Tone } from './store';
import { isCompleteLoopback } from './uses';

/**
 * Shows a tone that the analyzer plays without the window having its answer: another program has begun or changed it, or the
 * answer was lost. `before` is what played it until then.
 */
export function showTone(audio: AudioSide, playing: Tone, before = playing.generatorId) {
  const { tones } = audio;
  const isInto = ({ streams }: Tone) =>
    streams.some(({ streamId }) => playing.streams.some((each) => each.streamId === streamId));
  const shown =
    tones.find(({ generatorId }) => generatorId !== -1 && generatorId === before) ??
    tones.find((tone) => tone.generatorId === -1 && isInto(tone) && !isAwaited(audio, `tone ${tone.key}`));
  if (shown) Object.assign(shown, playing, { key: shown.key });
  else tones.push(playing);
}

/** Of the tones that play, these have fallen silent. */
export function silenceTones({ tones }: AudioSide, hasEnded: (generatorId: number) => boolean) {
  for (const tone of tones) {
    if (tone.generatorId !== -1 && hasEnded(tone.generatorId)) Object.assign(tone, { generatorId: -1, streams: [] });
  }
}

/** Shows exactly the loopbacks that the analyzer runs. Where the user has chosen only one end, his choice stays. */
export function showLoopbacks(audio: AudioSide, running: readonly Loopback[]) {
  const isIn = (list: readonly Loopback[], { sinkId, sourceId }: Loopback) =>
    list.some((each) => each.sinkId === sinkId && each.sourceId === sourceId);
  const rows = audio.loopbacks.filter((row) => !isCompleteLoopback(row) || isIn(running, row));
  for (const begun of running.filter((each) => !isIn(rows, each))) {
    const emptyRow = rows.findIndex(({ sinkId, sourceId }) => sinkId === undefined && sourceId === undefined);
    rows.splice(emptyRow === -1 ? rows.length : emptyRow, 1, begun);
  }
  audio.loopbacks = rows.length > 0 ? rows : [{}];
  audio.areLoopbacksRunning = running.length > 0;
}
