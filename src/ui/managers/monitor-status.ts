import { produce } from 'immer';
import { FunctionId, LogLevels } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { MonitorStatusPayload } from '~/shared/sdk-records';
import { joinStops, listenToHub } from '~/ui/bridge/listen';
import { defaultMonitorStatus } from '~/ui/state/monitor/defaults';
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
    setMonitorStatus(defaultMonitorStatus);
  }

  return joinStops([
    listenToHub({
      VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS(reported) {
        if (!getState().monitorConnectedStatus.isConnected) return;
        if (!isKnown) report(BusMonitor, INFO, 'Status retrieved');
        isKnown = true;
        const isToCheck = Boolean(reported.valid) && !getState().monitorStatus.areSlotsChecked;
        if (isToCheck) warnOfHiddenSlots(reported);
        const { bias, locked, status: active } = reported;
        setMonitorStatus(
          // It comes every second, and mostly says nothing new: the record then stays the same.
          produce((status) => {
            Object.assign(status, { bias: bias === 1, locked: locked === 1, active: active === 1 });
            status.areSlotsChecked ||= isToCheck;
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
        setMonitorStatus((status) => ({ ...status, areSlotsChecked: false }));
        changeStandalone({ streams: undefined }); // the analyzer tells with the streams which it saves
      },
    }),
    monitorStore.subscribe(
      ({ monitorConnectedStatus }) => monitorConnectedStatus.isConnected,
      (isConnected) => {
        if (!isConnected) captureSession = -1; // a restarted service counts its captures from the start
      },
    ),
  ]);
}

function warnOfHiddenSlots(reported: MonitorStatusPayload) {
  for (const { setting, name, register } of SLOTS) {
    if (reported[setting] !== 0) continue;
    const warning = `Warning: ${name} slots monitoring disabled!\nSet ${register} = 1 on Main Vexa Transceiver`;
    report(BusMonitor, WARN, warning, { notice: true, statusBar: false });
  }
}
