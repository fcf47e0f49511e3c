import { type FunctionId, LogLevels } from '~/shared/enums';
import type { EmulatorLogRow } from '~/shared/events';
import { MAX_EMULATOR_LOG_EVENTS_IN_MEMORY } from '~/shared/ui-constants';
import { listenToHub } from '~/ui/bridge/listen';
import { emulatorStore, getEmulatorIndex } from '~/ui/state/emulator/store';
import { appendEvents } from '~/ui/state/event-rows';
import { report } from '~/ui/state/report';

const { setEmulatorLogStatus } = emulatorStore.getState();

/** Brings what emulated main nodes log into the configuration logs. */
export function startEmulatorLog() {
  return listenToHub({
    VEXA_ANALYZER_EMULATOR_LOG_DATA_RETRIEVED: ({ events, id }) => addRows(id, events),
    VEXA_ANALYZER_EMULATOR_LOG_DATA_NOT_RETRIEVED: ({ id }) =>
      report(id, LogLevels.ERROR, 'Could not retrieve log data!'),
  });
}

function addRows(id: FunctionId, events: EmulatorLogRow[]) {
  if (events.length === 0) return;
  setEmulatorLogStatus((logs) => {
    const log = logs[getEmulatorIndex(id)]!;
    const { rows, dropped } = appendEvents(log.loggingEvents, events, 'emu_log', MAX_EMULATOR_LOG_EVENTS_IN_MEMORY);
    const added = { ...log, loggingEvents: rows };
    // The selected row may be among those that went.
    const shortened = { loggingEventsDropped: true, loggingRowSelected: '', loggingRowScrollTo: false };
    return logs.with(getEmulatorIndex(id), dropped ? { ...added, ...shortened } : added);
  });
}
