import { streamTypes } from '~/shared/enums';
import { simulatedMs } from './clock';
import type { BusNetwork, BusStream, Sound, Wave } from './network';

/** Below this there is nothing to hear. */
export const SILENCE_DB = -120;

/** A level tells of so long a moment: a period of the lowest tone. */
const LEVEL_SECONDS = 0.05;

/** For waves that have to be measured. */
const LEVEL_SAMPLE_RATE = 48_000;

/** How often a recording looks whether something has changed: the loudness, the sound, or the network. */
const STEP_SECONDS = 0.005;

/** Recordings take what was heard a few times a second, so they may still ask for what sounded before a change. */
const MOST_SOUNDS = 10;

/** What a monitor or an emulated node hears. Its levels and its recordings are both taken from here, and tell the same. */
export class Listener {
  constructor(
    private readonly network: BusNetwork,
    /** Whether all nodes take part at a reading of the process's clock: before that, all streams are silent. */
    private readonly isComplete: (clockMs: number) => boolean,
  ) {}

  async samples(handle: number, fromSeconds: number, count: number, sampleRate: number): Promise<Float64Array> {
    const heard = new Float64Array(count);
    const step = Math.ceil(STEP_SECONDS * sampleRate);
    for (let start = 0; start < count; start += step) {
      const seconds = fromSeconds + start / sampleRate;
      const sound = this.#findSound(handle, seconds);
      if (!sound) continue;
      const peak = sound.peakAt(seconds);
      const wave = await sound.wave.samples(seconds, Math.min(step, count - start), sampleRate);
      for (let i = 0; i < wave.length; i++) heard[start + i] = peak * wave[i]!;
    }
    return heard;
  }

  /** RMS */
  async levelDb({ handle }: BusStream): Promise<number> {
    const seconds = simulatedMs() / 1000 - LEVEL_SECONDS / 2;
    const sound = this.#findSound(handle, seconds);
    if (!sound) return SILENCE_DB;
    const rms = sound.peakAt(seconds) * (sound.wave.rms ?? (await measure(sound.wave, seconds)));
    return Math.max(SILENCE_DB, Math.round(200 * Math.log10(rms)) / 10);
  }

  /** Undefined while there is nothing to hear. Another network may have come onto the wire since a recording began. */
  #findSound(handle: number, seconds: number): Sound | undefined {
    const stream = this.network.streams.find((one) => one.handle === handle);
    if (stream?.type !== streamTypes.AUDIO || !this.isComplete(seconds * 1000)) return undefined;
    const changed = stream.sounds?.find(({ fromSeconds }) => fromSeconds <= seconds);
    return changed ? changed.sound : ownSound(stream);
  }
}

async function measure(wave: Wave, seconds: number) {
  const count = LEVEL_SECONDS * LEVEL_SAMPLE_RATE;
  const samples = await wave.samples(seconds - LEVEL_SECONDS / 2, count, LEVEL_SAMPLE_RATE);
  return Math.sqrt(samples.reduce((sum, sample) => sum + sample * sample, 0) / count);
}

/** From now on a stream sounds like that. */
export function changeSound(stream: BusStream, sound: Sound | undefined) {
  const fromSeconds = simulatedMs() / 1000;
  stream.sounds = [{ fromSeconds, sound }, ...(stream.sounds ?? [])].slice(0, MOST_SOUNDS);
}

/** A sine with a slow swell, whose pitch and length are the stream's own, and quicker movement on top, never quite loud. */
export function ownSound({ handle }: BusStream, volume = 100): Sound {
  return {
    wave: sine(Math.round(220 * 2 ** ((handle % 24) / 12))),
    peakAt(seconds) {
      const swell = Math.sin((seconds * 2 * Math.PI) / (5 + (handle % 7)) + handle);
      const flutter = Math.sin(seconds * 11 + handle * 3) + Math.sin(seconds * 17.3 + handle);
      return (volume / 100) * 10 ** ((-19 + 10 * swell + 3 * flutter) / 20);
    },
  };
}

export function sine(hz: number): Wave {
  return {
    rms: Math.SQRT1_2,
    samples(fromSeconds, count, sampleRate) {
      const phase = 2 * Math.PI * ((fromSeconds * hz) % 1);
      const step = (2 * Math.PI * hz) / sampleRate;
      const wave = new Float64Array(count);
      // Each sample follows from the two before it, at a tenth of the cost of its sine.
      for (let i = 0; i < count; i++) {
        wave[i] = i < 2 ? Math.sin(phase + i * step) : 2 * Math.cos(step) * wave[i - 1]! - wave[i - 2]!;
      }
      return wave;
    },
  };
}

export const noise: Wave = {
  rms: Math.sqrt(1 / 3),
  samples: (_fromSeconds, count) => Float64Array.from({ length: count }, () => 2 * Math.random() - 1),
};

/** Falls by 3 dB an octave: the sum of low-passes, each two octaves below the one before it and twice as loud. */
export function pinkNoise(): Wave {
  const parts = new Float64Array(6); // down to some 10 Hz
  function next(white: number) {
    let sum = 0;
    for (let i = 0, gain = 1; i < parts.length; i++, gain *= 2) {
      parts[i]! += (gain * white - parts[i]!) / gain ** 2;
      sum += parts[i]!;
    }
    return Math.max(-1, Math.min(1, sum / 7.6)); // so quiet that hardly a peak is cut off
  }
  return {
    rms: 1 / 4,
    samples: (_fromSeconds, count) => Float64Array.from({ length: count }, () => next(2 * Math.random() - 1)),
  };
}
