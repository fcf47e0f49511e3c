import { useStore } from 'zustand';
import type { AudioStream } from '~/shared/audio';
import { MonitorOperationModes } from '~/shared/enums';
import type { ProjectFile } from '~/shared/project';
import { projectStore } from '~/ui/state/project/store';
import { defaultStandalone, type StandaloneRecord } from './defaults';
import { monitorStore } from './store';

/** The monitor is to record on the analyzer's SD card and to play that back, instead of capturing. */
export function isStandaloneMode({ monitorDevice }: ProjectFile) {
  return monitorDevice.mode === MonitorOperationModes.QEL_ANALYZER_STANDALONE;
}

export function useStandaloneMode() {
  return useStore(projectStore, ({ projectState }) => isStandaloneMode(projectState));
}

export function changeStandalone(changes: Partial<StandaloneRecord>) {
  monitorStore.getState().setStandalone((record) => ({ ...record, ...changes }));
}

/** Changes what is known of the connected session. */
export function changeSession(changes: Partial<StandaloneRecord['currSession']>) {
  monitorStore.getState().setStandalone((record) => {
    return { ...record, currSession: { ...record.currSession, ...changes } };
  });
}

/** Nothing is known of a card any more. */
export function forgetCard() {
  monitorStore.getState().setStandalone(defaultStandalone);
}

/** Whether standalone sessions save the stream: as the user has chosen, else as the analyzer reports it. */
export function isSaved({ streams }: StandaloneRecord, { streamId, bmsaSaved = false }: AudioStream) {
  return streams?.includes(streamId) ?? bmsaSaved;
}
