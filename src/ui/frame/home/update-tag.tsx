import { CvnTag2 } from '~/ui/kit/react';
import styles from './home.module.css';
import { UpdateState } from './update-state';

const LOOKS = {
  pending: { status: 'warning', iconName: 'warning-s' },
  unknown: { status: 'info', iconName: 'info-s' },
  fine: { status: 'success', iconName: 'check-circle-s' },
} as const;

const { Unknown, UpdateNotAvailable, UpdateRollbackAvailable } = UpdateState;

/** Names a version, in the colours of what is known about it. */
export function rendererUpdateTag(state: UpdateState, version: string, label: string) {
  const isFine = [Unknown, UpdateNotAvailable, UpdateRollbackAvailable].includes(state);
  const look = isFine ? LOOKS.fine : state === UpdateState.Error ? LOOKS.unknown : LOOKS.pending;
  return (
    <CvnTag2 emphasis="subtle" size="md" {...look}>
      <span>
        {label}
        <b className={styles.version}>{version}</b>
      </span>
    </CvnTag2>
  );
}
