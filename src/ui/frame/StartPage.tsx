import { useEffect } from 'react';
import { APP_NAME } from '../../shared/constants';
import { ipcMessage } from '../../shared/messages';
import { QUIT_WORK_DONE } from '../../shared/quit-work';
import { ipc } from '../state/bridge';
import styles from './StartPage.module.css';

export function StartPage() {
  useEffect(answerQuit, []);
  return (
    <main className={styles.page}>
      <h1>{APP_NAME}</h1>
      <p>The services are running.</p>
    </main>
  );
}

/** Nothing is open here that a quit could lose. */
function answerQuit() {
  const settleDevice = () => ipc.send(QUIT_WORK_DONE, 'device');
  const settleProject = () => ipc.send(QUIT_WORK_DONE, 'project');
  ipc.on(ipcMessage.APP_QUIT_DEVICE, settleDevice);
  ipc.on(ipcMessage.APP_QUIT, settleProject);
  return () => {
    ipc.removeListener(ipcMessage.APP_QUIT_DEVICE, settleDevice);
    ipc.removeListener(ipcMessage.APP_QUIT, settleProject);
  };
}
