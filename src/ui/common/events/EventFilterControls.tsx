import { memo, useMemo } from 'react';
import type { FunctionId, NetworkType } from '~/shared/enums';
import { createFilterHandlers, FilterControlsPanel } from '~/ui/common/filters';
import { changeEventTable, EVENT_TABLES, type EventTableKey, eventStore } from '~/ui/state/events';
import { getDefaultFilters, type TableFilters } from '~/ui/state/table-filters';
import type { EventKind } from './event-kind';

interface Properties extends TableFilters {
  kind: EventKind;
  id: FunctionId;
  table: EventTableKey;
  eventFormat: NetworkType | undefined;
}

/** The filters of an event table. New events, which come ten times a second, leave them as they are. */
export const EventFilterControls = memo(({ kind, id, table, filters, accordionsOpen, eventFormat }: Properties) => {
  const categories = EVENT_TABLES[table].filters;
  const handlers = useMemo(
    () =>
      createFilterHandlers<TableFilters>(
        (change) => changeFilters(table, change),
        (latest) => latest,
        () => getDefaultFilters(categories),
      ),
    [table, categories],
  );
  return (
    <FilterControlsPanel
      id={id}
      title={kind.filterTitle}
      idPrefix={kind.ids.filters}
      filters={filters}
      accordionsOpen={accordionsOpen}
      {...handlers}
      categoryConfig={categories.map(({ label, gridColumns }, category) => ({
        category,
        label,
        gridColumns: gridColumns?.(eventFormat),
      }))}
      eventFormat={eventFormat}
    />
  );
});

function changeFilters(table: EventTableKey, change: (latest: TableFilters) => TableFilters) {
  const { filters, accordionsOpen } = eventStore.getState()[table];
  changeEventTable(table, change({ filters, accordionsOpen }));
}
