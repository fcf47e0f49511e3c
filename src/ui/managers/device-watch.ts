import { FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import { changeDevice } from '~/ui/state/device/store';
import { report } from '~/ui/state/report';
import { endByReset } from './device-connection';

const { AllFunction } = FunctionId;
const { ERROR, WARN, INFO } = LogLevels;

/** Follows resets, and notices when the analyzer is gone. */
export function startDeviceWatch() {
  return listenToHub({
    VEXA_ANALYZER_DEVICE_RESETTING() {
      report(AllFunction, INFO, 'Device reset complete');
      endByReset();
    },

    VEXA_ANALYZER_DEVICE_NOT_RESET() {
      report(AllFunction, ERROR, 'Could not reset device!');
      changeDevice({ isCommunicating: false });
    },

    // The service reads the CPU usage once a second, which fails when the analyzer is gone.
    VEXA_ANALYZER_DEVICE_CPU_USAGE_NOT_FOUND(isGone) {
      if (isGone !== true) {
        report(AllFunction, WARN, 'Could not retrieve CPU usage');
        return;
      }
      const text =
        'Could not communicate with the device. Device has been disconnected. Another session may have started elsewhere.';
      report(AllFunction, ERROR, text);
      socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_DISCONNECT, { unplugged: true });
    },
  });
}
