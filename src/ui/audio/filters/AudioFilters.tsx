import { useMemo } from 'react';
import type { AudioFunctionType, FunctionId, NetworkType } from '~/shared/enums';
import {
  audioFilterCategories,
  type FilterEntry,
  isFilterApplicableToAudioFunctionType,
  isFilterApplicableToFunctionId,
  isFilterApplicableToNetwork,
} from '~/shared/event-filters';
import { createFilterHandlers, FilterControlsPanel } from '~/ui/common/filters';
import { defaultAudioFilter, useStreamFilters } from '~/ui/state/audio/filters';

const { DIRECTION, BUS_SLOT, CHANNEL, TYPE, CONTROLS, NAME } = audioFilterCategories;

const categoryConfig = [
  { category: DIRECTION, label: 'Direction' },
  { category: BUS_SLOT, label: 'Bus Slot' },
  { category: CHANNEL, label: 'Channel #' },
  { category: TYPE, label: 'Type' },
  { category: CONTROLS, label: 'Selected Controls' },
  { category: NAME, label: 'Stream name' },
];

interface Properties {
  id: FunctionId;
  side: AudioFunctionType;
  networkType: NetworkType;
}

/** The filters for the streams of the monitor or of an emulator, on one side. */
export function AudioFilters({ id, side, networkType }: Properties) {
  const { streamFilters, setStreamFilters } = useStreamFilters();
  const { filters, accordionsOpen } = streamFilters[id][side];
  const handlers = useMemo(
    () =>
      createFilterHandlers(
        setStreamFilters,
        (state) => state[id][side],
        () => defaultAudioFilter,
      ),
    [setStreamFilters, id, side],
  );
  const isFilterApplicable = (entry: FilterEntry) =>
    isFilterApplicableToNetwork(networkType, entry.supportedNetworks) &&
    isFilterApplicableToAudioFunctionType(side, entry.supportedAudioFunctionTypes) &&
    isFilterApplicableToFunctionId(id, entry.supportedFunctionIds);
  return (
    <FilterControlsPanel
      id={id}
      title="Bus Filters"
      idPrefix={`audio-traffic-${side}`}
      filters={filters}
      accordionsOpen={accordionsOpen}
      {...handlers}
      categoryConfig={categoryConfig}
      isFilterApplicable={isFilterApplicable}
    />
  );
}
