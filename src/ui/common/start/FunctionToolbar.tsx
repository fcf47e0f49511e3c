import type { ReactNode } from 'react';
import { VerticalDivider } from '~/ui/common/layout';
import styles from './start.module.css';

/** Heads all pages of a function: what it starts with, start and stop, and beside them how it is doing. */
export function FunctionToolbar({
  label,
  status,
  children,
}: {
  label: string;
  status: ReactNode;
  children: ReactNode;
}) {
  return (
    <div className={styles.toolbar} role="toolbar" aria-label={label}>
      <div className={styles.controls}>{children}</div>
      <VerticalDivider className={styles.divider} />
      {status}
    </div>
  );
}
