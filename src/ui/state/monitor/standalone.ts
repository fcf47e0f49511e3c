import type { AudioStream } from '~/shared/audio';
import { defaultStandalone, type StandaloneRecord } from './defaults';
import { monitorStore } from './store';

export function changeStandalone(changes: Partial<StandaloneRecord>) {
  monitorStore.getState().setStandalone((record) => ({ ...record, ...changes }));
}

/** Of the session that is connected. */
export function changeSession(changes: Partial<StandaloneRecord['currSession']>) {
  monitorStore.getState().setStandalone((record) => {
    return { ...record, currSession: { ...record.currSession, ...changes } };
  });
}

/** Nothing is known of a card any more. Standalone mode stays chosen. */
export function forgetCard() {
  monitorStore.getState().setStandalone(({ enabled }) => ({ ...defaultStandalone, enabled }));
}

/** Whether standalone sessions save the stream: as the user has chosen, else as the analyzer reports it. */
export function isSaved({ streams }: StandaloneRecord, { streamId, bmsaSaved = false }: AudioStream) {
  return streams?.includes(streamId) ?? bmsaSaved;
}
