import { StyledDropdown } from '~/ui/common/toolbar';
import { CvnDropdownOption2 } from '~/ui/kit/react';
import { getModeOptions, getModeValue, isModeDropDownDisabled, isUnsupportedMode, setMode } from '~/ui/monitor/mode';
import type { ToolbarState } from '~/ui/monitor/toolbar-state';
import styles from './MonitorToolbar.module.css';

export function ModeList({ state }: { state: ToolbarState }) {
  return (
    <StyledDropdown
      className={styles.list}
      size="xs"
      title="Select mode"
      placeholder="Mode"
      value={getModeValue(state.project.monitorDevice.mode)}
      status={isUnsupportedMode(state) ? 'error' : 'normal'}
      isDisabled={isModeDropDownDisabled(state)}
      onChanged={({ detail }) => setMode(detail.value)}
    >
      {getModeOptions(state).map(({ value, label, isDisabled }) => (
        <CvnDropdownOption2 key={value} size="xs" value={value} isDisabled={isDisabled}>
          {label}
        </CvnDropdownOption2>
      ))}
    </StyledDropdown>
  );
}
