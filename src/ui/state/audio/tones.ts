import { isAwaited } from './awaited';
import type { AudioSide, Tone } from './store';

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
