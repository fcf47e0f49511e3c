import { useMemo } from 'react';
import { type FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import { socket } from '~/ui/bridge/bridge';
import { getMaximizeAction } from '~/ui/common/EventPanelLayout';
import { EventPanel } from '~/ui/common/events/EventPanel';
import type { EventTableChanges } from '~/ui/common/events/event-kind';
import { CvnToggle2 } from '~/ui/kit/react';
import { getEmulatorLog, updateEmulatorLog, useEmulatorLog } from '~/ui/state/emulator/store';
import { projectStore } from '~/ui/state/project/store';
import { report } from '~/ui/state/report';
import { logEvents } from './log-events';

interface Properties {
  id: FunctionId;
  maximized: boolean;
  toggleMaximize: () => void;
}

/** The configuration log of an emulator. */
export function EmulatorDeviceLogging({ id, maximized, toggleMaximize }: Properties) {
  const log = useEmulatorLog(id);
  const { filters, accordionsOpen } = log.getTableFilters();
  const changes = useMemo(() => makeChanges(id), [id]);
  return (
    <EventPanel
      kind={logEvents}
      id={id}
      state={{
        rows: log.getEvents(),
        isDropped: log.getEventsDropped(),
        selected: log.getSelectedRow(),
        isScrollWanted: log.getScrollToRow(),
        filters,
        accordionsOpen,
        isFilterOpen: log.isFilterOpen(),
      }}
      changes={changes}
      isLocked={!log.hasEvents()}
      onClear={() => clearConfigLoggerData(id)}
      onExport={(preferences) => onExportLog(id, preferences)}
      headerContent={
        <CvnToggle2
          id={`emulator-device-config-logger-enable-toggle-${id}`}
          label="Enable"
          size="xs"
          isChecked={log.isEnabled()}
          onChanged={() => toggleLoggerEnable(id)}
        />
      }
      actionsAfterFilter={[
        getMaximizeAction(`emulator-device-config-logger-maximize-button-${id}`, maximized, toggleMaximize),
      ]}
    />
  );
}

function makeChanges(id: FunctionId): EventTableChanges {
  return {
    select: (rowId) => updateEmulatorLog(id, (log) => log.setSelectedRow(rowId)),
    setScrollWanted: (isWanted) => updateEmulatorLog(id, (log) => log.setScrollToRow(isWanted)),
    changeFilters(change) {
      const changed = change(getEmulatorLog(id).getTableFilters());
      updateEmulatorLog(id, (log) => log.setTableFilters(changed));
    },
    toggleFilterPanel: () => updateEmulatorLog(id, (log) => log.setFilterOpen(!log.isFilterOpen())),
  };
}

/** Turned on again, the log in the event database begins anew; what the table shows stays. */
function toggleLoggerEnable(id: FunctionId) {
  const isEnabled = getEmulatorLog(id).isEnabled();
  updateEmulatorLog(id, (log) => log.setEnabled(!isEnabled));
  socket.emit(ipcMessage[isEnabled ? 'VEXA_ANALYZER_EMULATOR_LOG_STOP' : 'VEXA_ANALYZER_EMULATOR_LOG_START'], id);
}

function clearConfigLoggerData(id: FunctionId) {
  socket.emit(ipcMessage.VEXA_ANALYZER_DBASE_LOG_DELETE, id);
  updateEmulatorLog(id, (log) => log.clear());
  report(id, LogLevels.INFO, 'Configuration logger data cleared');
}

/** Everything that is stored, also rows that no longer stand in the table. */
function onExportLog(id: FunctionId, preferences: Preferences) {
  const { projectName, analyzerType } = projectStore.getState().projectState;
  socket.emit(ipcMessage.VEXA_ANALYZER_DBASE_LOG_EXPORT, preferences, projectName, id, analyzerType);
}
