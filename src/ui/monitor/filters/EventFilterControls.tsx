import { memo, useMemo } from 'react';
import type { FunctionId, NetworkType } from '../../../shared/enums';
import { createFilterHandlers, FilterControlsPanel } from '../../common/filters';
import type { EventKind } from '../events/event-kind';
import { changeFilterState, type FilterState, useEventFilters } from '../events/filter-state';

interface Properties {
  kind: EventKind;
  id: FunctionId;
  eventFormat: NetworkType;
}

/** The filters of an event table. New events, which come ten times a second, leave them as they are. */
export const EventFilterControls = memo(({ kind, id, eventFormat }: Properties) => {
  const { filters, accordionsOpen } = useEventFilters(kind, id);
  const handlers = useMemo(
    () =>
      createFilterHandlers<FilterState>(
        (change) => changeFilterState(kind, change),
        (state) => state[id].eventsFilters,
        () => kind.defaultFilters,
      ),
    [kind, id],
  );
  return (
    <FilterControlsPanel
      id={id}
      title={kind.filterTitle}
      idPrefix={`${kind.idPart}event-traffic`}
      filters={filters}
      accordionsOpen={accordionsOpen}
      {...handlers}
      categoryConfig={kind.categories.map(({ label, gridColumns }, category) => ({
        category,
        label,
        gridColumns: gridColumns?.(eventFormat),
      }))}
      eventFormat={eventFormat}
    />
  );
});
