import { ToastContainer as Host } from 'react-toastify';
import styles from './notices.module.css';

/** The one place where notices appear. */
export function ToastContainer({ theme }: { theme: 'light' | 'dark' }) {
  return (
    <Host
      className={styles.host}
      position="bottom-right"
      autoClose={5000}
      theme={theme}
      closeOnClick
      draggable
      pauseOnFocusLoss
      pauseOnHover
    />
  );
}
