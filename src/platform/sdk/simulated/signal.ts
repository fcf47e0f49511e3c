import { streamTypes } from '~/shared/enums';
import type { BusStream } from './network';

/** Below this there is nothing to hear. */
export const SILENCE_DB = -120;

/** Level of a stream at a moment: a slow swell with a length of its own and quicker movement on top, never quite loud. */
export function levelDb({ handle, type, sound }: BusStream, seconds: number): number {
  if (type !== streamTypes.AUDIO) return SILENCE_DB;
  if (sound) return sound.levelDb(seconds);
  const swell = Math.sin((seconds * 2 * Math.PI) / (5 + (handle % 7)) + handle);
  const flutter = Math.sin(seconds * 11 + handle * 3) + Math.sin(seconds * 17.3 + handle);
  return Math.round((-22 + 10 * swell + 3 * flutter) * 10) / 10;
}

/** Pitch of a stream's sine; undefined when it carries noise. */
export function pitchHz({ handle, sound }: BusStream): number | undefined {
  return sound ? sound.pitchHz : Math.round(220 * 2 ** ((handle % 24) / 12));
}

/** Samples from -1 to 1: a sine or noise, as loud as the stream's level says at the start of the stretch. */
export function samples(stream: BusStream, firstSample: number, count: number, sampleRate: number): Float64Array {
  const amplitude = 10 ** (levelDb(stream, firstSample / sampleRate) / 20);
  const pitch = pitchHz(stream);
  if (pitch === undefined) return Float64Array.from({ length: count }, () => amplitude * (2 * Math.random() - 1));
  const perSample = (2 * Math.PI * pitch) / sampleRate;
  return Float64Array.from(
    { length: count },
    (_, i) => amplitude * Math.sin(((firstSample + i) % sampleRate) * perSample),
  );
}
