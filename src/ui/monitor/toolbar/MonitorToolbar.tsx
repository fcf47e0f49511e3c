import type { FunctionId } from '../../../shared/enums';
import { VerticalDivider } from '../../common/layout';
import styles from './MonitorToolbar.module.css';
import { MonitorToolbarControls } from './MonitorToolbarControls';
import { MonitorToolbarStatus } from './MonitorToolbarStatus';

/** Heads both pages of the monitor: how it attaches to the bus, start and stop, and whether it sees the bus. */
export function MonitorToolbar({ id }: { id: FunctionId }) {
  return (
    <div className={styles.toolbar} role="toolbar" aria-label="Bus monitor">
      <MonitorToolbarControls id={id} />
      <VerticalDivider className={styles.divider} />
      <MonitorToolbarStatus />
    </div>
  );
}
