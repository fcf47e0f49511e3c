import type { FunctionId } from '~/shared/enums';
import { getMaximizeAction, renderAction } from '~/ui/common/EventPanelLayout';
import { PanelTitle } from '~/ui/common/layout';
import { Panel } from '~/ui/common/panel';
import { updateEmulatorDataTunnels, useEmulatorDataTunnels } from '~/ui/state/emulator/store';
import { DataTrafficFilterControls } from './DataTrafficFilterControls';
import styles from './DataTrafficFilterPanel.module.css';
import { DataTrafficTable } from './DataTrafficTable';

interface Properties {
  id: FunctionId;
  name: string;
  maximized: boolean;
  toggleMaximize: () => void;
}

/** The streams of an SPI data tunnel. */
export function DataTrafficFilterPanel({ id, name, maximized, toggleMaximize }: Properties) {
  const tunnel = useEmulatorDataTunnels(id);
  const isFilterOpen = tunnel.hasDataTunnels() && tunnel.getFilters().dataFilterOpen;

  function toggleFilter() {
    updateEmulatorDataTunnels(id, (latest) => {
      const filters = latest.getFilters();
      filters.dataFilterOpen = !filters.dataFilterOpen;
    });
  }

  return (
    <Panel>
      <Panel.Header>
        <PanelTitle>{name}</PanelTitle>
        <div className={styles.actions}>
          {renderAction({
            type: 'toggle',
            id: `emulator-data-enable-filter-button-${id}`,
            title: 'Filter',
            icon: 'filter-m',
            disabled: !tunnel.hasDataTunnels(),
            active: isFilterOpen,
            badgeCount: tunnel.getActiveFilterCount(),
            onToggle: toggleFilter,
          })}
          {renderAction(getMaximizeAction(`emulator-data-maximize-button-${id}`, maximized, toggleMaximize))}
        </div>
      </Panel.Header>
      <Panel.Body className={isFilterOpen ? styles.divided : ''}>
        <DataTrafficTable id={id} rows={tunnel.getDataTunnels()} />
        {isFilterOpen && <DataTrafficFilterControls id={id} />}
      </Panel.Body>
    </Panel>
  );
}
