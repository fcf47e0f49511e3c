import type { PersonalityModule } from '~/shared/enums';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { getConnectedModule } from '~/ui/state/device/device-status';
import { deviceStore } from '~/ui/state/device/store';
import type { MonitorConnectedRecord } from '~/ui/state/monitor/defaults';
import { changeMonitorConnectedStatus } from '~/ui/state/monitor/store';

/** What the answers about live captures and about standalone recording do alike. */

/** Any answer ends the request. */
export function updateMonitor(changes: Partial<MonitorConnectedRecord>) {
  changeMonitorConnectedStatus({ isCommunicating: false, ...changes });
}

export function getTransceiverOn(pm: PersonalityModule) {
  return getTransceiverFromPart(getConnectedModule(deviceStore.getState().deviceState, pm).Transceiver);
}

/** Scripts and the SDK write numbers as texts too. */
export function toWholeNumber(value: unknown, otherwise: number) {
  const number = Number.parseInt(String(value), 10);
  return Number.isNaN(number) ? otherwise : number;
}
