import { LEVEL_MAX_DB, LEVEL_MIN_DB, SILENCE_DB } from '~/ui/audio/level';
import styles from './LevelMeterVertical.module.css';
import { generateBands, getNumSegments, getResponsiveGradient, toGradient } from './level-bands';

/** A column of segments that are lit up to the level, in dB. */
export function LevelMeterVertical({
  level,
  numRows,
  isHighlighted,
}: {
  level: number;
  /** How many rows of meters stand above each other. */
  numRows: number;
  isHighlighted: boolean;
}) {
  const clamped = Math.max(LEVEL_MIN_DB, Math.min(LEVEL_MAX_DB, level));
  const percent = ((clamped - LEVEL_MIN_DB) / (LEVEL_MAX_DB - LEVEL_MIN_DB)) * 100;
  return (
    <div className={styles.meter}>
      {level > SILENCE_DB ? (
        <div
          className={styles.column}
          style={{ background: toGradient(getResponsiveGradient(percent, generateBands(getNumSegments(numRows)))) }}
        />
      ) : (
        <div className={styles.silence} />
      )}
      {isHighlighted && <div className={styles.mark} />}
    </div>
  );
}
