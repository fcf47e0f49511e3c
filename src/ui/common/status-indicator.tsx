import type { ReactNode } from 'react';
import { DiscStatusValues } from '~/shared/enums';
import { CvnIcon2 } from '~/ui/kit/react';
import styles from './status-indicator.module.css';
import { styled } from './styled';
import { ToolbarLabel } from './toolbar';

const COLORS: Record<number, string | undefined> = {
  [DiscStatusValues.QEL_ANALYZER_DISCOVERY_IN_PROGRESS]: 'pending',
  [DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS]: 'success',
  [DiscStatusValues.QEL_ANALYZER_DISCOVERY_FAILED]: 'danger',
};

function discIndicatorColor(state: DiscStatusValues) {
  return `var(--theme-accent-${COLORS[state] ?? 'fault'}-indicator)`;
}

interface Light {
  id: string;
  state: DiscStatusValues;
  /** Dims the light. */
  disabled?: boolean;
  tooltip?: string;
}

function IndicatorIcon({ id, state, disabled = false, tooltip }: Light) {
  const style = { opacity: disabled ? 0.5 : 1 };
  return <CvnIcon2 id={id} name="circle-xs" color={discIndicatorColor(state)} style={style} title={tooltip} />;
}

export function StatusIndicatorBase({ label, ...light }: Light & { label: ReactNode }) {
  return (
    <div className={styles.indicator}>
      {label}
      <IndicatorIcon {...light} />
    </div>
  );
}

/** A light for what is on or off, or for the state of a discovery. */
export function StatusIndicator({
  title,
  active,
  state = active ? DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS : DiscStatusValues.QEL_ANALYZER_DISCOVERY_FAILED,
  tooltip = title,
  ...light
}: Omit<Light, 'state'> & { title: string; active: boolean; state?: DiscStatusValues }) {
  return (
    <StatusIndicatorBase {...light} label={<ToolbarLabel>{title}</ToolbarLabel>} state={state} tooltip={tooltip} />
  );
}

export const StatusIndicatorGroup = styled('div', styles.group);
