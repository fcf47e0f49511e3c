import { useStore } from 'zustand';
import type { FunctionId } from '../../../shared/enums';
import type { TableFilters } from '../../state/monitor/filters';
import { monitorStore } from '../../state/monitor/store';
import type { EventKind } from './event-kind';

/** The filters of one table, and which of its side panels are open. */
type EventFilters = TableFilters & Partial<Record<EventKind['filterOpen'] | 'eventStatisticsOpen', boolean>>;

/** By function id. */
export type FilterState = { eventsFilters: EventFilters }[];

export function useEventFilters({ filterState }: EventKind, id: FunctionId): EventFilters {
  return useStore(monitorStore, (state) => state[filterState][id].eventsFilters);
}

export function changeFilterState({ filterState }: EventKind, change: (latest: FilterState) => FilterState) {
  monitorStore.setState((state) => ({ [filterState]: change(state[filterState]) }));
}
