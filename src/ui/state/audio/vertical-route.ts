import { useStore } from 'zustand';
import type { FunctionId } from '~/shared/enums';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { createSliceStore } from '~/ui/state/slices';

/** The route that a click on a level bar puts its stream on, as chosen for each function. */
const verticalRouteStore = createSliceStore({
  verticalSelectedRouteMap: {} as Partial<Record<FunctionId, VerticalSelectedRoute>>,
});

export function useVerticalSelectedRoute(id: FunctionId) {
  return useStore(verticalRouteStore, (state) => state.verticalSelectedRouteMap[id]) ?? VerticalSelectedRoute.NONE;
}

export function setVerticalSelectedRoute(id: FunctionId, route: VerticalSelectedRoute) {
  verticalRouteStore.getState().setVerticalSelectedRouteMap((latest) => ({ ...latest, [id]: route }));
}
