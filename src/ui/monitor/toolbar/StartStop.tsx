import { ToolbarButton, ToolbarErrorTag } from '../../common/toolbar';
import { MultiLineTooltip } from '../../common/tooltips';
import { CvnIcon2 } from '../../kit/react';
import styles from './MonitorToolbar.module.css';

const START_ID = 'monitor-start';

/** One button, which does what can be done next. Beside it stands why that can't be done. */
export function StartStop(control: {
  isStarted: boolean;
  isStartDisabled: boolean;
  /** A line for each obstacle. */
  reason: string;
  onStart: () => void;
  onStop: () => void;
}) {
  if (control.isStarted) {
    return (
      <ToolbarButton size="xs" title="Stop capturing audio and event traffic data." onClick={control.onStop}>
        <CvnIcon2 slot="icon-left" name="stop-s" />
        Stop monitor
      </ToolbarButton>
    );
  }
  return (
    <>
      <div id={START_ID} className={styles.start}>
        <ToolbarButton
          size="xs"
          kind="primary"
          // Two hints would cover each other.
          title={control.reason ? undefined : 'Start capturing audio and event traffic data.'}
          isDisabled={control.isStartDisabled}
          onClick={control.onStart}
        >
          <CvnIcon2 slot="icon-left" name="play-s" />
          Start monitor
        </ToolbarButton>
        {control.reason && <ToolbarErrorTag />}
      </div>
      {control.reason && <MultiLineTooltip triggerId={START_ID} tooltipString={control.reason} />}
    </>
  );
}
