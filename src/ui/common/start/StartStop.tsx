import { once } from '~/ui/common/once';
import { ToolbarButton, ToolbarErrorTag } from '~/ui/common/toolbar';
import { MultiLineTooltip } from '~/ui/common/tooltips';
import { CvnIcon2 } from '~/ui/kit/react';
import styles from './start.module.css';

/** One button, which does what can be done next. Beside it stands why that can't be done. */
export function StartStop({
  name,
  hints,
  ...control
}: {
  /** What it starts and stops. */
  name: string;
  hints: { start: string; stop: string };
  isStarted: boolean;
  isStartDisabled: boolean;
  /** A line for each obstacle. */
  reason: string;
  onStart: () => void;
  onStop: () => void;
}) {
  const startId = `${name}-start`;
  const { reason } = control;
  return (
    <>
      <div id={startId} className={styles.button}>
        {control.isStarted ? (
          <ToolbarButton size="xs" title={hints.stop} onClick={once(control.onStop)}>
            <CvnIcon2 slot="icon-left" name="stop-s" />
            Stop {name}
          </ToolbarButton>
        ) : (
          <ToolbarButton
            size="xs"
            kind="primary"
            // Two hints would cover each other.
            title={reason ? undefined : hints.start}
            isDisabled={control.isStartDisabled}
            onClick={once(control.onStart)}
          >
            <CvnIcon2 slot="icon-left" name="play-s" />
            Start {name}
          </ToolbarButton>
        )}
        {reason && !control.isStarted && <ToolbarErrorTag reason={reason} />}
      </div>
      {reason && !control.isStarted && <MultiLineTooltip triggerId={startId} tooltipString={reason} />}
    </>
  );
}
