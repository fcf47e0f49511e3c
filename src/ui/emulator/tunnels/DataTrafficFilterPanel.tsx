import type { FunctionId } from '~/shared/enums';
import { getMaximizeAction, renderAction } from '~/ui/common/EventPanelLayout';
import { PanelTitle } from '~/ui/common/layout';
import { Panel } from '~/ui/common/panel';
import { countActiveFilters, hasDataTunnels } from '~/ui/state/emulator/data-tunnel-status';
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
  const filters = tunnel.dataTunnelFilters;
  const isFilterOpen = hasDataTunnels(tunnel) && filters.dataFilterOpen;

  function toggleFilter() {
    updateEmulatorDataTunnels(id, ({ dataTunnelFilters }) => {
      dataTunnelFilters.dataFilterOpen = !isFilterOpen;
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
            disabled: !hasDataTunnels(tunnel),
            active: isFilterOpen,
            badgeCount: countActiveFilters(filters),
            onToggle: toggleFilter,
          })}
          {renderAction(getMaximizeAction(`emulator-data-maximize-button-${id}`, maximized, toggleMaximize))}
        </div>
      </Panel.Header>
      <Panel.Body className={isFilterOpen ? styles.divided : ''}>
        <DataTrafficTable id={id} rows={tunnel.dataTunnels} />
        {isFilterOpen && <DataTrafficFilterControls id={id} />}
      </Panel.Body>
    </Panel>
  );
}
