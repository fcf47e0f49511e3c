import { useStore } from 'zustand';
import type { FunctionId } from '~/shared/enums';
import { audioStore } from '~/ui/state/audio/store';

/** The scale of all level meters, in dB. Silence is drawn a little above its lower end. */
export const LEVEL_MIN_DB = -81;
export const LEVEL_MAX_DB = 0;
export const SILENCE_DB = -80;

/**
 * The level of a stream. Levels change four times a second for every stream, so only what calls this is drawn again, and only
 * when its own stream has got louder or softer.
 */
export function useAudioLevel(id: FunctionId, streamHandle: number) {
  return useStore(audioStore, ({ levels }) => {
    const level = levels[id]!.find((each) => each.streamHandle === streamHandle)?.level;
    return Math.max(SILENCE_DB, level ?? SILENCE_DB);
  });
}
