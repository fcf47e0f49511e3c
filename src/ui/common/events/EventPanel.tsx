import { type ReactNode, useState } from 'react';
import type { FunctionId } from '~/shared/enums';
import { getActiveFilterCategoryCount } from '~/shared/event-filters';
import type { Preferences } from '~/shared/preferences';
import { DataExportDialog } from '~/ui/common/DataExportDialog';
import { type EventPanelAction, EventPanelLayout } from '~/ui/common/EventPanelLayout';
import { hasEvents } from '~/ui/state/event-rows';
import { EventFilterControls } from './EventFilterControls';
import { EventTable } from './EventTable';
import type { EventKind, EventTableChanges, EventTableState } from './event-kind';

interface Properties {
  kind: EventKind;
  id: FunctionId;
  state: EventTableState;
  changes: EventTableChanges;
  /** Clearing and exporting have to wait. */
  isLocked: boolean;
  onClear: () => void;
  onExport: (preferences: Preferences) => void;
  /** Stands in the place of the filters while they are closed. */
  otherSidePanel?: ReactNode;
  headerContent?: ReactNode;
  actionsBeforeFilter?: EventPanelAction[];
  actionsAfterFilter?: EventPanelAction[];
  columnPersistence?: Parameters<typeof EventTable>[0]['columnPersistence'];
}

/** A table of events with what can be done to it, and its filters or something else beside it. */
export function EventPanel({ kind, id, state, changes, isLocked, onClear, onExport, ...more }: Properties) {
  const [isExporting, setIsExporting] = useState(false);
  const { ids } = kind;
  const { rows, selected, filters } = state;
  const isFilled = hasEvents(rows);
  const isFilterShown = isFilled && state.isFilterOpen;
  const eventFormat = kind.getEventFormat?.(rows);

  const actions: EventPanelAction[] = [
    {
      type: 'button',
      id: `${ids.scrollButton}${id}`,
      title: 'Scroll to Selected Row',
      icon: 'focus-m',
      disabled: !selected || !isFilled,
      onClick: () => changes.setScrollWanted(true),
    },
    {
      type: 'button',
      id: `${ids.clearButton}${id}`,
      title: kind.clearTitle,
      icon: 'delete-m',
      disabled: isLocked,
      onClick: onClear,
    },
    {
      type: 'button',
      id: `${ids.exportButton}${id}`,
      title: kind.exportTitle,
      icon: 'download-m',
      disabled: isLocked,
      onClick: () => setIsExporting(true),
    },
    ...(more.actionsBeforeFilter ?? []),
    {
      type: 'toggle',
      id: `${ids.filterButton}${id}`,
      title: 'Filter',
      icon: 'filter-m',
      disabled: !isFilled,
      active: isFilterShown,
      badgeCount: getActiveFilterCategoryCount(filters),
      onToggle: changes.toggleFilterPanel,
    },
    ...(more.actionsAfterFilter ?? []),
  ];

  return (
    <>
      <EventPanelLayout
        title={kind.title}
        layoutKey={`${ids.layout}${id}`}
        customHeaderContent={more.headerContent}
        actions={actions}
        table={
          <EventTable
            kind={kind}
            id={`${ids.table}${id}`}
            state={state}
            changes={changes}
            eventFormat={eventFormat}
            columnPersistence={more.columnPersistence}
          />
        }
        sidePanel={
          isFilterShown ? (
            <EventFilterControls
              kind={kind}
              id={id}
              filters={filters}
              accordionsOpen={state.accordionsOpen}
              changeFilters={changes.changeFilters}
              eventFormat={eventFormat}
            />
          ) : (
            more.otherSidePanel
          )
        }
        showSidePanel={isFilled}
        eventsDropped={state.isDropped}
        eventCount={rows.length}
        eventType={kind.noun}
      />
      <DataExportDialog
        dialogKey={ids.exportDialog}
        open={isExporting}
        onClose={() => setIsExporting(false)}
        onExport={onExport}
        functionId={id}
      />
    </>
  );
}
