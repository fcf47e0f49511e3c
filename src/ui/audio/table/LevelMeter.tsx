import type { AudioStream } from '~/shared/audio';
import { streamTypes } from '~/shared/enums';
import { LEVEL_MAX_DB, LEVEL_MIN_DB, useAudioLevel } from '~/ui/audio/level';
import styles from './LevelMeter.module.css';

export function LevelMeterCell({ stream }: { stream: AudioStream }) {
  const level = useAudioLevel(stream.functionId, stream.streamHandle);
  return stream.type === streamTypes.AUDIO && <LevelMeter min={LEVEL_MIN_DB} max={LEVEL_MAX_DB} level={level} />;
}

/** All in dB. */
function LevelMeter({ min, max, level }: { min: number; max: number; level: number }) {
  return (
    <div className={styles.level}>
      <meter min={min} max={max} value={level} aria-label="Level" />
      <span>{level}dB</span>
    </div>
  );
}
