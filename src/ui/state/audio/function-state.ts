import { produce } from 'immer';
import { useStore } from 'zustand';
import type { AudioLevelEntry } from '~/shared/audio';
import { defaultAudioStreamDbs } from '~/shared/audio-streams';
import { FunctionId } from '~/shared/enums';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { AudioSinkStatus, defaultAudioSinks } from './sink-status';

/** Functions whose audio interface is being applied or stopped: until the answer their streams stay as they are. */
export const defaultAwaitingUpdatedStreams: Partial<Record<FunctionId, boolean>> = {
  [FunctionId.BusMonitor]: false,
  [FunctionId.Emulator1]: false,
  [FunctionId.Emulator2]: false,
  [FunctionId.BusMonitor2]: false,
};

/** What the functions use of the analyzer's outputs and inputs. */
export const functionStore = createSliceStore({
  audioSinks: defaultAudioSinks,
  awaitingUpdatedStreams: defaultAwaitingUpdatedStreams,
});
export const useFunctionState = sliceHook(functionStore, 'audioSinks', 'awaitingUpdatedStreams');

export function updateAudioSinks(id: FunctionId, change: (sinks: AudioSinkStatus) => void) {
  functionStore.getState().setAudioSinks(produce((draft) => change(new AudioSinkStatus(draft, id))));
}

/** The one stream of all tables whose routes are unfolded; empty for none. */
export const dropdownStore = createSliceStore({ activeDropdownId: '' });

/** The latest levels. They change four times a second, so whoever only writes them goes without the hook. */
export const audioLevelStore = createSliceStore({
  monitorAudioStreamDbs: defaultAudioStreamDbs,
  /** One list for each emulator. */
  emulatorAudioStreamDbs: [defaultAudioStreamDbs, defaultAudioStreamDbs] as AudioLevelEntry[][],
});

/** The route that a click on a level bar puts its stream on, as chosen for each function. */
export const verticalRouteStore = createSliceStore({
  verticalSelectedRouteMap: {} as Partial<Record<FunctionId, VerticalSelectedRoute>>,
});

export function useVerticalSelectedRoute(id: FunctionId) {
  return useStore(verticalRouteStore, (state) => state.verticalSelectedRouteMap[id]) ?? VerticalSelectedRoute.NONE;
}

export function setVerticalSelectedRoute(id: FunctionId, route: VerticalSelectedRoute) {
  verticalRouteStore.getState().setVerticalSelectedRouteMap((latest) => ({ ...latest, [id]: route }));
}
