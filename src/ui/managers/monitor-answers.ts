import type { PersonalityModule } from '~/shared/enums';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { DeviceStatus } from '~/ui/state/device/device-status';
import { deviceStore } from '~/ui/state/device/store';
import type { MonitorConnectedRecord } from '~/ui/state/monitor/defaults';
import { defaultBusEvents, defaultErrorEvents, defaultSpiBusEvents } from '~/ui/state/monitor/defaults';
import { resetMonitorStreams } from '~/ui/state/monitor/reset';
import { monitorStore } from '~/ui/state/monitor/store';
import { resetMonitorAudioSinks } from './monitor-audio';

/** What the answers about live captures and about standalone recording do alike. */

const { getState } = monitorStore;

/** Any answer ends the request. */
export function updateMonitor(changes: Partial<MonitorConnectedRecord>) {
  getState().setMonitorConnectedStatus((status) => ({ ...status, isCommunicating: false, ...changes }));
}

export function getTransceiverOn(pm: PersonalityModule) {
  return getTransceiverFromPart(new DeviceStatus(deviceStore.getState().deviceState).getConnectedPMPart(pm));
}

/** Events stay for the user to read, except where nothing was captured. */
export function resetMonitor({ events = false } = {}) {
  resetMonitorAudioSinks();
  resetMonitorStreams();
  if (!events) return;
  getState().setBusEvents(defaultBusEvents);
  getState().setErrorEvents(defaultErrorEvents);
  getState().setBusSpiEvents(defaultSpiBusEvents);
}

/** Scripts and the SDK write numbers as texts too. */
export function toWholeNumber(value: unknown, otherwise: number) {
  const number = Number.parseInt(String(value), 10);
  return Number.isNaN(number) ? otherwise : number;
}
