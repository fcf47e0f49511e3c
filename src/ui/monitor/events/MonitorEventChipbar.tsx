import { produce } from 'immer';
import type { FunctionId } from '~/shared/enums';
import { MAX_MONITOR_EVENT_CHIPS } from '~/shared/ui-constants';
import { CvnChip2, CvnTag2 } from '~/ui/kit/react';
import { useProject } from '~/ui/state/project/store';
import styles from './MonitorEventChipbar.module.css';
import { buildMonitorEventLayout, eventTables } from './page-layout';

/** Chooses the tables that the page shows. Events of all kinds go on being received. */
export function MonitorEventChipbar({ id }: { id: FunctionId }) {
  const { projectState, setProjectState } = useProject();
  const { eventsActiveChips: chosen } = projectState.monitorDevice;
  const isFull = chosen.length >= MAX_MONITOR_EVENT_CHIPS;

  function choose(type: string, isChosen: boolean) {
    setProjectState(
      produce(({ monitorDevice, layout }) => {
        const types = new Set(monitorDevice.eventsActiveChips);
        if (isChosen) types.add(type);
        else types.delete(type);
        if (types.size > MAX_MONITOR_EVENT_CHIPS) return;
        monitorDevice.eventsActiveChips = [...types];
        layout.monitorEvent = buildMonitorEventLayout([...types]);
      }),
    );
  }

  return (
    <div className={styles.chipbar}>
      <span>View events:</span>
      {eventTables.map(({ type, label }) => {
        const isChosen = chosen.includes(type);
        return (
          <CvnChip2
            key={type}
            id={`monitor-event-chip-${id}-${type}`}
            size="xs"
            hasCheckmark={false}
            isSelected={isChosen}
            isDisabled={!isChosen && isFull}
            onCvnChange={({ detail }) => choose(type, detail.selected)}
          >
            {label}
          </CvnChip2>
        );
      })}
      <CvnTag2 emphasis="subtle" status="info" size="md" withIcon={false}>
        {`${chosen.length}/${MAX_MONITOR_EVENT_CHIPS} Selected`}
      </CvnTag2>
    </div>
  );
}
