import type { ReactNode } from 'react';
import { Divider } from '~/ui/common/layout';
import styles from './home.module.css';

/** A titled part of the home page. */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className={styles.section}>
      <h2 className="cvn-subtitle-l">{title}</h2>
      <Divider />
      {children}
    </section>
  );
}
