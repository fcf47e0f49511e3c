import { useStore } from 'zustand';
import type { FunctionId } from '~/shared/enums';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { createSliceStore } from '~/ui/state/slices';

/** The route that a click on a level bar puts its stream on, as chosen for each function. */
const verticalRouteStore = createSliceStore({
  verticalSelectedRouteMap: {} as Partial<Record<FunctionId, VerticalSelectedRoute>>,
});

export function getVerticalSelectedRoute(id: FunctionId) {
  return verticalRouteStore.getState().verticalSelectedRouteMap[id] ?? VerticalSelectedRoute.NONE;
}

export function useVerticalSelectedRoute(id: FunctionId) {
  return useStore(verticalRouteStore, () => getVerticalSelectedRoute(id));
}

export function setVerticalSelectedRoute(id: FunctionId, route: VerticalSelectedRoute) {
  verticalRouteStore.getState().setVerticalSelectedRouteMap((latest) => ({ ...latest, [id]: route }));
}

/** The analyzer of another project may lack a route. */
export function forgetVerticalRoutes() {
  verticalRouteStore.getState().setVerticalSelectedRouteMap({});
}
