import { StyledDropdown, ToolbarButton, ToolbarLabel } from '~/ui/common/toolbar';
import { CvnDropdownOption2, CvnIcon2, CvnToggle2 } from '~/ui/kit/react';
import type { ToolbarState } from '~/ui/monitor/toolbar-state';
import { connectSession, toggleMonitorEnable } from './playback';
import { areSessionsDisabled } from './rules';
import styles from './standalone.module.css';

/** Switches standalone mode on and off, and chooses the session of the card to play. */
export function StandaloneControls({
  state,
  isSwitchDisabled,
  onShowCard,
}: {
  state: ToolbarState;
  isSwitchDisabled: boolean;
  onShowCard: () => void;
}) {
  const { sessions, currSession } = state.standalone;
  const isDisabled = areSessionsDisabled(state);
  return (
    <>
      <ToolbarLabel className={styles.label}>Enable</ToolbarLabel>
      <CvnToggle2
        id="standalone-enable"
        className={styles.switch}
        aria-label="Enable"
        isChecked={state.connection.isConnected}
        isDisabled={isSwitchDisabled}
        onChanged={toggleMonitorEnable}
      />
      <ToolbarLabel className={`${styles.label} ${styles.sessionLabel}`}>Session</ToolbarLabel>
      <StyledDropdown
        className={styles.session}
        size="xs"
        title="Select standalone session to play"
        placeholder="Select Standalone session"
        value={String(currSession.sessionNum)}
        isDisabled={isDisabled}
        onChanged={({ detail }) => connectSession(detail.value)}
      >
        {getSessionDropdowns(sessions).map(({ value, label }) => (
          <CvnDropdownOption2 key={value} size="xs" value={value}>
            {label}
          </CvnDropdownOption2>
        ))}
      </StyledDropdown>
      <ToolbarButton
        size="xs"
        kind="ghost"
        isIconOnly
        title="Information about the SD card in standalone mode"
        isDisabled={isDisabled}
        onClick={onShowCard}
      >
        <CvnIcon2 name="info-s" role="img" aria-label="Information about the SD card in standalone mode" />
      </ToolbarButton>
    </>
  );
}

function getSessionDropdowns(sessions: readonly number[]) {
  const options = sessions.map((_, session) => ({ value: String(session), label: `Session ${session}` }));
  return [{ value: '-1', label: 'No session' }, ...options];
}
