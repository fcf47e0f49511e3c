import { type FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import { socket } from '~/ui/bridge/bridge';
import { getMaximizeAction } from '~/ui/common/EventPanelLayout';
import { EventPanel } from '~/ui/common/events/EventPanel';
import { CvnToggle2 } from '~/ui/kit/react';
import { isEmulatorLogging, setEmulatorLogging, useEmulatorLogging } from '~/ui/state/emulator/store';
import { hasEvents } from '~/ui/state/event-rows';
import { clearEvents, getLogTable, useEventTable } from '~/ui/state/events';
import { projectStore } from '~/ui/state/project/store';
import { report } from '~/ui/state/report';
import { logEvents } from './log-table';

interface Properties {
  id: FunctionId;
  maximized: boolean;
  toggleMaximize: () => void;
}

/** The configuration log of an emulator. */
export function EmulatorDeviceLogging({ id, maximized, toggleMaximize }: Properties) {
  const table = getLogTable(id);
  const { rows, wasCleared } = useEventTable(table);
  return (
    <EventPanel
      kind={logEvents}
      id={id}
      table={table}
      isLocked={wasCleared && !hasEvents(rows)}
      onClear={() => clearConfigLoggerData(id)}
      onExport={(preferences) => onExportLog(id, preferences)}
      headerContent={
        <CvnToggle2
          id={`emulator-device-config-logger-enable-toggle-${id}`}
          label="Enable"
          size="xs"
          isChecked={useEmulatorLogging(id)}
          onChanged={() => toggleLoggerEnable(id)}
        />
      }
      actionsAfterFilter={[
        getMaximizeAction(`emulator-device-config-logger-maximize-button-${id}`, maximized, toggleMaximize),
      ]}
    />
  );
}

/** Turned on again, the log goes on. */
function toggleLoggerEnable(id: FunctionId) {
  const wasLogging = isEmulatorLogging(id);
  setEmulatorLogging(id, !wasLogging);
  socket.emit(ipcMessage[wasLogging ? 'VEXA_ANALYZER_EMULATOR_LOG_STOP' : 'VEXA_ANALYZER_EMULATOR_LOG_START'], id);
}

function clearConfigLoggerData(id: FunctionId) {
  socket.emit(ipcMessage.VEXA_ANALYZER_DBASE_LOG_DELETE, id);
  clearEvents(getLogTable(id));
  report(id, LogLevels.INFO, 'Configuration logger data cleared');
}

/** Everything that is stored, also rows that no longer stand in the table. */
function onExportLog(id: FunctionId, preferences: Preferences) {
  const { projectName, analyzerType } = projectStore.getState().projectState;
  socket.emit(ipcMessage.VEXA_ANALYZER_DBASE_LOG_EXPORT, preferences, projectName, id, analyzerType);
}
