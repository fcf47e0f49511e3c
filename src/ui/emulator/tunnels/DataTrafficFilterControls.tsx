import type { FunctionId } from '~/shared/enums';
import { HeaderContainer } from '~/ui/common/layout';
import { CvnCheckbox2, CvnInputField2 } from '~/ui/kit/react';
import type { DataTrafficFilters } from '~/ui/state/emulator/data-tunnel-status';
import { updateEmulatorDataTunnels, useEmulatorDataTunnels } from '~/ui/state/emulator/store';
import styles from './DataTrafficFilterControls.module.css';

export function DataTrafficFilterControls({ id }: { id: FunctionId }) {
  const { directionUp, directionDown, busSlotsEnable, busSlot } = useEmulatorDataTunnels(id).dataTunnelFilters;
  const idOf = (control: string) => `emulator-data-filter-${control}-${id}`;

  function change(changes: Partial<DataTrafficFilters>) {
    updateEmulatorDataTunnels(id, ({ dataTunnelFilters }) => Object.assign(dataTunnelFilters, changes));
  }

  return (
    <div className={styles.panel}>
      <HeaderContainer>
        <span>Data Filter Controls</span>
      </HeaderContainer>
      <div className={styles.line}>
        <span className={styles.label}>Direction</span>
        {/* One of them always stays: without both there would be nothing to see. */}
        <CvnCheckbox2
          id={idOf('up')}
          size="xs"
          label="Up"
          isChecked={directionUp}
          isDisabled={!directionDown}
          onChanged={({ detail }) => change({ directionUp: detail.checked })}
        />
        <CvnCheckbox2
          id={idOf('down')}
          size="xs"
          label="Down"
          isChecked={directionDown}
          isDisabled={!directionUp}
          onChanged={({ detail }) => change({ directionDown: detail.checked })}
        />
      </div>
      <div className={styles.line}>
        <span className={styles.label}>Bus Slot</span>
        <CvnCheckbox2
          id={idOf('bus-slot-enable')}
          size="xs"
          label="Enable"
          isChecked={busSlotsEnable}
          onChanged={({ detail }) => change({ busSlotsEnable: detail.checked, busSlot: busSlot || '0' })}
        />
        <CvnInputField2
          id={idOf('bus-slot')}
          className={styles.slot}
          aria-label="Bus Slot"
          size="xs"
          isFullWidth
          isExample={busSlot === '0'}
          isDisabled={!busSlotsEnable}
          value={busSlot}
          onCvnInput={({ detail }) => change({ busSlot: detail.value })}
        />
      </div>
    </div>
  );
}
