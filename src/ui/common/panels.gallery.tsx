import { produce } from 'immer';
import { useState } from 'react';
import { FunctionId, NetworkType } from '~/shared/enums';
import { CvnButton2 } from '~/ui/kit/react';
import { busEventFilters } from '~/ui/state/monitor/filters';
import { getDefaultFilters } from '~/ui/state/table-filters';
import { DataExportDialog } from './DataExportDialog';
import { EventPanelLayout } from './EventPanelLayout';
import { createFilterHandlers, FilterControlsPanel } from './filters';
import { DataGridTable } from './grid/DataGridTable';
import { isMaximized, PanelLayout, toggleMaximize } from './PanelLayout';
import { Panel } from './panel';
import { StatusIndicator, StatusIndicatorGroup } from './status-indicator';
import { Tab, TabGroup, TabPane } from './tabs';

const rows = Array.from({ length: 200 }, (_, number) => ({
  time: `12:00:00.${String(number).padStart(4, '0')}`,
  access: number % 3 ? 'read' : 'write',
  address: `SYS_STATUS${number % 40}`,
  message: number % 9 ? '' : 'Response not in time',
}));
const columns = [
  { field: 'time' as const, headerName: 'Time Stamp', width: 140 },
  { field: 'access' as const, headerName: 'Access', width: 100 },
  { field: 'address' as const, headerName: 'Reg Address', width: 180 },
  { field: 'message' as const, headerName: 'Message', flex: 1 },
];

function Filters() {
  const [state, setState] = useState(() => ({
    filters: produce(getDefaultFilters(busEventFilters), (filters) => {
      filters[0][0].filterEnabled = true;
      filters[1][0].filterEnabled = true;
    }),
    accordionsOpen: [true, true, false, false, true],
  }));
  const handlers = createFilterHandlers(
    setState,
    (slice) => slice,
    () => getDefaultFilters(busEventFilters),
  );
  const labels = ['Frame', 'Direction', 'Access', 'Node', 'Node Position', 'Type', 'Reg Address', 'Message'];
  return (
    <FilterControlsPanel
      id={FunctionId.BusMonitor}
      title="Event Filters"
      idPrefix="event-traffic"
      {...state}
      {...handlers}
      categoryConfig={labels.map((label, category) => ({
        category,
        label,
        gridColumns: category === 2 ? 3 : undefined,
      }))}
      eventFormat={NetworkType.Vexa_20}
    />
  );
}

function Events() {
  const [isFiltering, setIsFiltering] = useState(true);
  const [isExporting, setIsExporting] = useState(new URLSearchParams(location.search).has('export'));
  return (
    <>
      <EventPanelLayout
        title="Event Traffic"
        layoutKey="gallery"
        eventsDropped
        eventCount={10_000}
        eventType="bus events"
        showSidePanel={isFiltering}
        sidePanel={<Filters />}
        table={<DataGridTable rowData={rows} columnDefs={columns} />}
        actions={[
          {
            type: 'button',
            id: 'focus',
            title: 'Scroll to Selected Row',
            icon: 'focus-m',
            disabled: true,
            onClick() {},
          },
          { type: 'button', id: 'export', title: 'Export', icon: 'download-m', onClick: () => setIsExporting(true) },
          {
            type: 'toggle',
            id: 'filter',
            title: 'Filter',
            icon: 'filter-m',
            active: isFiltering,
            badgeCount: 2,
            onToggle: () => setIsFiltering(!isFiltering),
          },
        ]}
      />
      <DataExportDialog
        dialogKey="gallery-export"
        open={isExporting}
        onClose={() => setIsExporting(false)}
        onExport={() => setIsExporting(false)}
        functionId={FunctionId.BusMonitor}
      />
    </>
  );
}

const tab = (component: string) => ({ type: 'tab', name: component, component });
const config = {
  type: 'row',
  weight: 100,
  children: [
    { type: 'tabset', weight: 75, selected: 0, enableMaximize: true, children: [tab('Events')] },
    {
      type: 'row',
      weight: 25,
      children: [
        { type: 'tabset', weight: 50, selected: 0, enableMaximize: true, children: [tab('Tabs')] },
        { type: 'tabset', weight: 50, selected: 0, children: [tab('Lights')] },
      ],
    },
  ],
};

export const gallery = {
  'Docked panels': () => (
    <div style={{ height: 'calc(100vh - 60px)' }}>
      <PanelLayout
        name="gallery"
        config={config}
        factory={(node) => {
          if (node.getComponent() === 'Events') return <Events />;
          if (node.getComponent() === 'Lights') {
            return (
              <Panel title="Lights" $padded>
                <StatusIndicatorGroup>
                  <StatusIndicator id="on" title="Status" active />
                  <StatusIndicator id="off" title="Node Active" active={false} disabled />
                  <StatusIndicator id="busy" title="Discovery" active={false} state={2} />
                </StatusIndicatorGroup>
              </Panel>
            );
          }
          return (
            <Panel title="Tabs">
              <TabGroup>
                <Tab panel="one">Regs Emulated Node</Tab>
                <Tab panel="two">Regs Any Node</Tab>
                <TabPane slot="panel" name="one">
                  <CvnButton2 size="sm" onClick={() => toggleMaximize(node)}>
                    {isMaximized(node) ? 'Restore panel' : 'Maximize panel'}
                  </CvnButton2>
                </TabPane>
                <TabPane slot="panel" name="two">
                  Nothing chosen
                </TabPane>
              </TabGroup>
            </Panel>
          );
        }}
      />
    </div>
  ),
};
