import styles from './AppHeader.module.css';
import logo from './qel-logo.png';

export function AppHeader() {
  return (
    <header className={styles.header}>
      <div className={styles.title}>
        <img src={logo} alt="Quellon logo" />
        <h1>Vexa® Analyzer Studio</h1>
      </div>
      <div className={styles.controls}>{/* connection */}</div>
      <div className={styles.properties}>{/* properties of the analyzer */}</div>
    </header>
  );
}
