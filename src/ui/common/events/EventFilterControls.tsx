import { memo, useMemo } from 'react';
import type { FunctionId, NetworkType } from '~/shared/enums';
import { createFilterHandlers, FilterControlsPanel } from '~/ui/common/filters';
import { getDefaultFilters, type TableFilters } from '~/ui/state/table-filters';
import type { EventKind, EventTableChanges } from './event-kind';

interface Properties extends TableFilters, Pick<EventTableChanges, 'changeFilters'> {
  kind: EventKind;
  id: FunctionId;
  eventFormat: NetworkType | undefined;
}

/** The filters of an event table. New events, which come ten times a second, leave them as they are. */
export const EventFilterControls = memo(
  ({ kind, id, filters, accordionsOpen, changeFilters, eventFormat }: Properties) => {
    const handlers = useMemo(
      () =>
        createFilterHandlers(
          changeFilters,
          (latest) => latest,
          () => getDefaultFilters(kind.filters),
        ),
      [kind, changeFilters],
    );
    return (
      <FilterControlsPanel
        id={id}
        title={kind.filterTitle}
        idPrefix={kind.ids.filters}
        filters={filters}
        accordionsOpen={accordionsOpen}
        {...handlers}
        categoryConfig={kind.filters.map(({ label, gridColumns }, category) => ({
          category,
          label,
          gridColumns: gridColumns?.(eventFormat),
        }))}
        eventFormat={eventFormat}
      />
    );
  },
);
