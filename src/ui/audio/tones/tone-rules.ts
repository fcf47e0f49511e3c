import {
  MAX_TONE_GAIN_DB,
  MAX_TONE_STREAMS,
  MIN_TONE_GAIN_DB,
  ToneFreqMax,
  ToneFreqMin,
  ToneTypeValue,
} from '~/shared/ui-constants';
import type { AudioSide, Tone } from '~/ui/state/audio/store';
import { findFeed } from '~/ui/state/audio/uses';

/** What the user has chosen and typed for a tone. It takes effect when it is applied. */
export interface ToneChoice {
  type: ToneTypeValue;
  streams: Tone['streams'];
  /** dB. */
  gain: string;
  /** Hz. */
  frequency: string;
}

/** What shows until the user changes it. */
export function getChoice({ type, streams, gain, frequency }: Tone): ToneChoice {
  return { type, streams, gain: String(gain), frequency: String(frequency) };
}

const GAINS_DB = { min: MIN_TONE_GAIN_DB, max: MAX_TONE_GAIN_DB };
const FREQUENCIES_HZ = { min: ToneFreqMin, max: ToneFreqMax };

// Fields are marked while the user types: what may still become a number is wrong only where a number has to begin otherwise.

export function hasGainError(text: string) {
  const gain = Number.parseFloat(text);
  return text === '' || text === '-' || (!Number.isNaN(gain) && !isWithin(gain, GAINS_DB));
}

export function hasFrequencyError(text: string) {
  const frequency = Number.parseFloat(text);
  return text === '' || (!Number.isNaN(frequency) && !isWithin(frequency, FREQUENCIES_HZ));
}

/** Whether there is anything to start or to update, and it is valid. */
export function canApply(tone: Tone, choice: ToneChoice) {
  const isSine = choice.type === ToneTypeValue.SINE;
  const [gain, frequency] = [Number.parseFloat(choice.gain), Number.parseFloat(choice.frequency)];
  if (!isWithin(gain, GAINS_DB) || (isSine && !isWithin(frequency, FREQUENCIES_HZ))) return false;
  if (tone.generatorId === -1 && choice.streams.length === 0) return false;
  return gain !== tone.gain || (isSine && frequency !== tone.frequency) || needsRestart(tone, choice);
}

/** Gain and frequency can change while the tone plays; all else begins a new one. */
export function needsRestart(tone: Tone, { type, streams }: ToneChoice) {
  return (
    type !== tone.type ||
    streams.length !== tone.streams.length ||
    streams.some(({ streamHandle }, index) => streamHandle !== tone.streams[index]!.streamHandle)
  );
}

/** A stream carries one tone at most, and none while something else feeds it. `choices` are those of all tones, in their order. */
export function isStreamTaken(audio: AudioSide, choices: readonly ToneChoice[], position: number, streamId: number) {
  const isAmong = ({ streams }: Pick<Tone, 'streams'>) => streams.some((each) => each.streamId === streamId);
  const isOther = (_: unknown, other: number) => other !== position;
  const feed = findFeed(audio, streamId);
  const own = choices[position]!;
  return (
    choices.filter(isOther).some(isAmong) ||
    audio.tones.filter(isOther).some(isAmong) ||
    (feed !== undefined && feed !== 'Tone') ||
    (own.streams.length >= MAX_TONE_STREAMS && !isAmong(own))
  );
}

function isWithin(value: number, { min, max }: { min: number; max: number }) {
  return value >= min && value <= max;
}
