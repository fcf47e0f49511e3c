import { CvnIcon2 } from '~/ui/kit/react';
import { StandaloneTime } from '~/ui/monitor/standalone/StandaloneTime';
import { useStatusText } from '~/ui/state/device/store';
import styles from './AppFooter.module.css';

export function AppFooter() {
  return (
    <footer className={styles.footer}>
      <StatusBarControls />
      <StandaloneTime />
    </footer>
  );
}

/** What was reported last. */
function StatusBarControls() {
  const { statusText } = useStatusText();
  return (
    <div className={styles.status}>
      <CvnIcon2 name="info-m" />
      <span id="device-state" role="status" aria-live="polite" title={statusText}>
        {statusText}
      </span>
    </div>
  );
}
