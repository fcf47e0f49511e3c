import { useRef } from 'react';
import type { AudioFunctionType, FunctionId } from '~/shared/enums';
import { CvnButton2, CvnIcon2, CvnSlider2 } from '~/ui/kit/react';
import { setVolume } from '~/ui/state/audio/route-request';
import { useAudioSide } from '~/ui/state/audio/store';
import styles from './toolbar.module.css';

interface Properties {
  id: FunctionId;
  side: AudioFunctionType;
}

/** The volume of what a function plays on the line outputs, or takes in from the line inputs. */
export function LineVolumeControl({ id, side }: Properties) {
  const { volume, isMuted } = useAudioSide(id, side);
  return (
    <div className={styles.section}>
      <span className={styles.title}>Line</span>
      <VolumeSlider
        id={`volume-controls-${id}-${side}`}
        value={volume}
        muted={isMuted}
        onChange={(value, muted) => setVolume(id, side, value, muted)}
      />
    </div>
  );
}

function VolumeSlider({
  id,
  value,
  muted,
  onChange,
}: {
  id: string;
  /** 0 to 100; kept while muted. */
  value: number;
  muted: boolean;
  onChange: (value: number, muted: boolean) => void;
}) {
  const reported = useRef<number>(undefined);
  const title = muted ? 'Unmute' : 'Mute';
  return (
    <>
      <CvnButton2
        id={id}
        kind="tertiary"
        size="xs"
        isIconOnly
        title={title}
        onClick={() => (muted ? onChange(value, false) : onChange(0, true))}
      >
        <CvnIcon2 name={muted ? 'volume-mute-s' : 'volume-up-s'} role="img" aria-label={title} />
      </CvnButton2>
      <CvnSlider2
        className={styles.volume}
        aria-label="Volume"
        size="xs"
        min={0}
        max={100}
        value={muted ? 0 : value}
        isDisabled={muted}
        showActions={false}
        showIndicator={false}
        stacked={false}
        onCvnChange={({ detail }) => {
          if (!('value' in detail) || typeof detail.value !== 'number') return;
          if (detail.value === reported.current && detail.value === value) return;
          reported.current = detail.value;
          onChange(detail.value, muted);
        }}
      />
    </>
  );
}
