import styles from './AppHeader.module.css';
import { DeviceControls } from './device/DeviceControls';
import { DeviceProperties } from './device/DeviceProperties';
import logo from './qel-logo.png';

export function AppHeader() {
  return (
    <header className={styles.header}>
      <div className={styles.title}>
        <img src={logo} alt="Quellon logo" />
        <h1>Vexa® Analyzer Studio</h1>
      </div>
      <div className={styles.controls}>
        <DeviceControls />
      </div>
      <div className={styles.properties}>
        <DeviceProperties />
      </div>
    </header>
  );
}
