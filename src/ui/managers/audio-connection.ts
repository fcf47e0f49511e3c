import { FunctionId } from '~/shared/enums';
import { releaseAudio } from '~/ui/state/audio/release';
import { deviceStore } from '~/ui/state/device/store';

const FUNCTIONS = [FunctionId.BusMonitor, FunctionId.Emulator1, FunctionId.Emulator2];

/** Without an analyzer no function uses audio. */
export function startAudioConnection() {
  return deviceStore.subscribe(
    ({ deviceState }) => deviceState,
    ({ isConnected }) => {
      if (!isConnected) releaseAudio(FUNCTIONS);
    },
  );
}
