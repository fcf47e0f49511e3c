import { type ReactNode, useState } from 'react';
import type { FunctionId } from '~/shared/enums';
import { getActiveFilterCategoryCount } from '~/shared/event-filters';
import type { Preferences } from '~/shared/preferences';
import { awaitedExports } from '~/ui/bridge/exports';
import { DataExportDialog } from '~/ui/common/DataExportDialog';
import { type EventPanelAction, EventPanelLayout } from '~/ui/common/EventPanelLayout';
import { hasEvents } from '~/ui/state/event-rows';
import { changeEventTable, type EventTableKey, toggleSidePanel, useEventTable } from '~/ui/state/events';
import { EventFilterControls } from './EventFilterControls';
import { EventTable } from './EventTable';
import type { EventKind } from './event-kind';

interface Properties {
  kind: EventKind;
  id: FunctionId;
  table: EventTableKey;
  /** Clearing and exporting have to wait. */
  isLocked: boolean;
  onClear: () => void;
  onExport: (preferences: Preferences) => void;
  /** Can stand in the place of the filters. */
  statistics?: ReactNode;
  headerContent?: ReactNode;
  actionsAfterFilter?: EventPanelAction[];
  columnPersistence?: Parameters<typeof EventTable>[0]['columnPersistence'];
}

/** A table of events with what can be done to it, and its filters or statistics beside it. */
export function EventPanel({ kind, id, table, isLocked, onClear, onExport, statistics, ...more }: Properties) {
  const [isExporting, setIsExporting] = useState(false);
  const { ids } = kind;
  const { rows, selected, filters, accordionsOpen, isDropped, sidePanel } = useEventTable(table);
  const isFilled = hasEvents(rows);
  const shownPanel = isFilled ? sidePanel : undefined;
  const eventFormat = kind.getEventFormat?.(rows);

  const statisticsToggle: EventPanelAction = {
    type: 'toggle',
    id: `event-traffic-enable-statistics-button-${id}`,
    title: 'Event Traffic Summary',
    icon: 'bar-chart-m',
    disabled: !isFilled,
    active: shownPanel === 'statistics',
    onToggle: () => toggleSidePanel(table, 'statistics'),
  };
  const actions: EventPanelAction[] = [
    {
      type: 'button',
      id: `${ids.scrollButton}${id}`,
      title: 'Scroll to Selected Row',
      icon: 'focus-m',
      disabled: !selected || !isFilled,
      onClick: () => changeEventTable(table, { isScrollWanted: true }),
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
    ...(statistics ? [statisticsToggle] : []),
    {
      type: 'toggle',
      id: `${ids.filterButton}${id}`,
      title: 'Filter',
      icon: 'filter-m',
      disabled: !isFilled,
      active: shownPanel === 'filters',
      badgeCount: getActiveFilterCategoryCount(filters),
      onToggle: () => toggleSidePanel(table, 'filters'),
    },
    ...(more.actionsAfterFilter ?? []),
  ];

  const sidePanels = {
    filters: (
      <EventFilterControls
        kind={kind}
        id={id}
        table={table}
        filters={filters}
        accordionsOpen={accordionsOpen}
        eventFormat={eventFormat}
      />
    ),
    statistics,
  };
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
            table={table}
            eventFormat={eventFormat}
            columnPersistence={more.columnPersistence}
          />
        }
        sidePanel={shownPanel && sidePanels[shownPanel]}
        showSidePanel={isFilled}
        eventsDropped={isDropped}
        eventCount={rows.length}
        eventType={kind.noun}
      />
      <DataExportDialog
        dialogKey={ids.exportDialog}
        open={isExporting}
        onClose={() => setIsExporting(false)}
        onExport={(preferences) => {
          awaitedExports.set(id, preferences.fileExportDirectory);
          onExport(preferences);
        }}
        functionId={id}
      />
    </>
  );
}
