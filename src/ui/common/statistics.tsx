import type { CSSProperties, ReactNode } from 'react';
import { HeaderContainer, HeaderControlContainer } from './layout';
import { Panel } from './panel';
import styles from './statistics.module.css';

interface Properties {
  title: string;
  /** Stands at the end of the title's line. */
  control?: ReactNode;
  /** What the names take of the width; the values take the rest. */
  nameWidth: '60%' | '70%';
  /** `Statistic` lines. */
  children: ReactNode;
}

/** Counters below each other, beside a table. */
export function StatisticsList({ title, control, nameWidth, children }: Properties) {
  return (
    <Panel flex>
      <HeaderContainer>
        <span>{title}</span>
        {control && <HeaderControlContainer>{control}</HeaderControlContainer>}
      </HeaderContainer>
      <Panel.Body className={styles.lines} style={{ '--name-width': nameWidth } as CSSProperties}>
        {children}
      </Panel.Body>
    </Panel>
  );
}

/** One without a value heads those below it. */
export function Statistic({ id, name, value }: { id?: string; name: string; value?: number | string }) {
  return (
    <div className={`${styles.line} ${value === undefined ? styles.title : ''}`}>
      <span>{name}</span>
      <span id={id}>{value}</span>
    </div>
  );
}
