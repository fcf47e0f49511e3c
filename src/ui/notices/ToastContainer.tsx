import { ToastContainer as Host } from 'react-toastify';
import styles from './notices.module.css';

/**
 * The one place where notices appear. A click leaves the focus where it is: from a notice over an open dialog, Tab would go on in
 * the page below.
 */
export function ToastContainer({ theme }: { theme: 'light' | 'dark' }) {
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it takes no press, and keeps one from moving the focus
    <div onMouseDown={(press) => press.preventDefault()}>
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
    </div>
  );
}
