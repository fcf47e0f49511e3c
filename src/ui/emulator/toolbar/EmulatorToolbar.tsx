import type { FunctionId } from '../../../shared/enums';
import { StartStop } from '../../common/start/StartStop';
import { startEmulator, stopEmulator } from '../../state/emulator/start';
import { useEmulatorConnectedStatus } from '../../state/emulator/store';
import styles from './EmulatorToolbar.module.css';

/** Heads all pages of an emulator: what it plays, start and stop, and how its network is doing. */
export function EmulatorToolbar({ id }: { id: FunctionId }) {
  const isConnected = useEmulatorConnectedStatus(id).isConnected();
  return (
    <div className={styles.toolbar} role="toolbar" aria-label="Emulator">
      <StartStop
        name="emulator"
        hints={{ start: 'Start', stop: 'Stop' }}
        isStarted={isConnected}
        isStartDisabled={false}
        reason=""
        onStart={() => startEmulator(id)}
        onStop={() => stopEmulator(id)}
      />
    </div>
  );
}
