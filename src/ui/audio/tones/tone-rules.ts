import type { AudioStream } from '~/shared/audio';
import { MaxRouteChannel } from '~/shared/audio-streams';
import { ToneFreqMax, ToneFreqMin, ToneGainMaxdB, ToneGainMindB, ToneTypeValue } from '~/shared/ui-constants';
import type { AudioStreamInfo } from '~/ui/state/audio/controls-record';
import type { AudioControlsStatus } from '~/ui/state/audio/controls-status';

/** What the user has chosen for a tone. It takes effect when it is applied. */
export interface ToneChoice {
  type: ToneTypeValue;
  streams: readonly AudioStreamInfo[];
}

/** The mark that the streams of the tones carry for all other uses. */
export const CONTROLS_TAG = 'Tone';

const GAINS_DB = { min: ToneGainMindB, max: ToneGainMaxdB };
const FREQUENCIES_HZ = { min: ToneFreqMin, max: ToneFreqMax };

// Fields are marked while the user types: what may still become a number is wrong only where a number has to begin otherwise.

export function hasGainError(text: string) {
  if (text === '' || text === '-') return true;
  const gain = Number.parseFloat(text);
  return !Number.isNaN(gain) && !isWithin(gain, GAINS_DB);
}

export function hasFrequencyError(text: string) {
  const frequency = Number.parseInt(text, 10);
  return text === '' || (!Number.isNaN(frequency) && !isWithin(frequency, FREQUENCIES_HZ));
}

/** Whether there is anything to start or to update, and it is valid. */
export function canApply(controls: AudioControlsStatus, position: number, { type, streams }: ToneChoice) {
  const isSine = type === ToneTypeValue.SINE;
  const gain = controls.getTempToneGainNum(position);
  const frequency = controls.getTempToneFrequencyNum(position);
  if (!isWithin(gain, GAINS_DB) || (isSine && !isWithin(frequency, FREQUENCIES_HZ))) return false;
  if (controls.getToneGeneratorId(position) === -1 && streams.length === 0) return false;
  return (
    gain !== controls.getToneGain(position) ||
    (isSine && frequency !== controls.getToneFrequency(position)) ||
    needsRestart(controls, position, { type, streams })
  );
}

/** Gain and frequency can change while the tone plays; all else begins a new one. */
export function needsRestart(controls: AudioControlsStatus, position: number, { type, streams }: ToneChoice) {
  const applied = controls.getToneStream(position);
  return (
    type !== controls.getToneType(position) ||
    streams.length !== applied.length ||
    streams.some(({ streamHandle }, index) => streamHandle !== applied[index]!.streamHandle)
  );
}

/** A stream carries one tone at most, and none while something else feeds it. */
export function isStreamTaken(
  controls: AudioControlsStatus,
  choices: readonly ToneChoice[],
  position: number,
  streamId: number,
) {
  const isAmong = (streams: readonly AudioStreamInfo[]) => streams.some((each) => each.streamId === streamId);
  const own = choices[position]!.streams;
  return (
    choices.some(({ streams }, other) => other !== position && isAmong(streams)) ||
    controls.getAllTones().some(({ toneStream }, other) => other !== position && isAmong(toneStream)) ||
    controls.isStreamDisabled(streamId, CONTROLS_TAG) ||
    (own.length >= MaxRouteChannel.TESTTONE && !isAmong(own))
  );
}

/** As tones keep it. */
export function toToneStream({
  streamId,
  streamHandle,
  direction,
  busSlots = -1,
  channelNum = -1,
}: AudioStream): AudioStreamInfo {
  return { direction: direction === 'DOWN' ? 0 : 1, streamHandle, slotNum: busSlots, channel: channelNum, streamId };
}

function isWithin(value: number, { min, max }: { min: number; max: number }) {
  return value >= min && value <= max;
}
