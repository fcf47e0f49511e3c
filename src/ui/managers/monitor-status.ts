import { produce } from 'immer';
import { FunctionId, LogLevels } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { MonitorStatusPayload } from '~/shared/sdk-records';
import { listenToHub } from '~/ui/bridge/listen';
import { onServiceLost } from '~/ui/bridge/service-loss';
import { MonitorStatus } from '~/ui/state/monitor/monitor-status';
import { changeStandalone } from '~/ui/state/monitor/standalone';
import { monitorStore } from '~/ui/state/monitor/store';
import { report } from '~/ui/state/report';

const { BusMonitor } = FunctionId;
const { ERROR, WARN, INFO } = LogLevels;

const SLOTS = [
  { setting: 'dataOnMonitorEn', name: 'Data', register: 'DATCTL.ENDSNIFF' },
  { setting: 'upEn', name: 'Upstream', register: 'DATCTL.UPS' },
  { setting: 'dnEn', name: 'Downstream', register: 'DATCTL.DNS' },
] as const;

const { getState } = monitorStore;
const { setMonitorStatus } = getState();

/** Follows the monitor's view of the bus, and warns once in a capture of slots that it cannot see. */
export function startMonitorStatusCheck() {
  let isKnown = false;
  let captureSession = -1;

  function forget() {
    isKnown = false;
    setMonitorStatus(produce((status) => new MonitorStatus(status).resetStatus()));
  }

  const stopListening = listenToHub({
    VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS(reported) {
      if (!getState().monitorConnectedStatus.isConnected) return;
      if (!isKnown) report(BusMonitor, INFO, 'Status retrieved');
      isKnown = true;
      const isToCheck = Boolean(reported.valid) && !getState().monitorStatus.detectedMonitorState;
      if (isToCheck) warnOfHiddenSlots(reported);
      setMonitorStatus(
        produce((draft) => {
          const status = new MonitorStatus(draft);
          if (isToCheck) status.setDetectedMonitorState(true);
          const { bias, locked, status: active, valid, upEn, dnEn, dataOnMonitorEn } = reported;
          status.setStatus(
            bias === 1,
            locked === 1,
            active === 1,
            valid === 1,
            upEn === 1,
            dnEn === 1,
            dataOnMonitorEn === 1,
          );
        }),
      );
    },

    VEXA_ANALYZER_MONITOR_NOT_RETRIEVED_STATUS(failure) {
      if (failure === SDKCodes.QEL_ANALYZER_SDK_MULTI_USB_ERR) {
        report(BusMonitor, ERROR, 'Multiple errors retrieving status. Stop and start your monitor to continue');
      } else {
        report(BusMonitor, WARN, 'Could not retrieve status');
      }
      forget();
    },

    VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_SESSION_ID(session) {
      if (session === captureSession) return;
      captureSession = session;
      setMonitorStatus(produce((status) => new MonitorStatus(status).setDetectedMonitorState(false)));
      changeStandalone({ streams: undefined }); // the analyzer tells with the streams which it saves
    },
  });

  // A restarted service counts its captures from the start.
  const stopWatching = onServiceLost(() => {
    captureSession = -1;
    forget();
  });

  return () => {
    stopListening();
    stopWatching();
  };
}

function warnOfHiddenSlots(reported: MonitorStatusPayload) {
  for (const { setting, name, register } of SLOTS) {
    if (reported[setting] !== 0) continue;
    const warning = `Warning: ${name} slots monitoring disabled!\nSet ${register} = 1 on Main Vexa Transceiver`;
    report(BusMonitor, WARN, warning, { notice: true, statusBar: false });
  }
}
