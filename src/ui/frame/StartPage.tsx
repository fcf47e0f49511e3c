import { APP_NAME } from '../../shared/constants';
import styles from './StartPage.module.css';

export function StartPage() {
  return (
    <main className={styles.page}>
      <h1>{APP_NAME}</h1>
      <p>The services are running.</p>
    </main>
  );
}
