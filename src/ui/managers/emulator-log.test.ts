import { afterAll, beforeEach, expect, it } from 'vitest';
import { FunctionId } from '~/shared/enums';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { defaultLogEvents } from '~/ui/state/emulator/log-status';
import { emulatorStore } from '~/ui/state/emulator/store';
import { resetStore } from '~/ui/state/slices';
import { startEmulatorLog } from './emulator-log';

const { Emulator1, Emulator2 } = FunctionId;
const { getState } = emulatorStore;
const stop = startEmulatorLog();
afterAll(stop);

beforeEach(() => {
  resetStore(emulatorStore);
  takeNotices();
});

function receive(count: number, id = Emulator2) {
  const events = Array.from({ length: count }, () => ({ ...defaultLogEvents[0]!, data: '0x01' }));
  hub.emit('VEXA_ANALYZER_EMULATOR_LOG_DATA_RETRIEVED', { events, id });
}

it('keeps the newest 10,000 rows of each emulator', () => {
  const select = () =>
    getState().setEmulatorLogStatus((logs) =>
      logs.with(1, { ...logs[1]!, loggingRowSelected: '7', loggingRowScrollTo: true }),
    );
  receive(0);
  expect(getState().emulatorLogStatus[1]!.loggingEvents).toBe(defaultLogEvents);
  receive(9_998);
  const first = getState().emulatorLogStatus[1]!.loggingEvents[0]!.__uid!;
  select();
  receive(2);
  expect(getState().emulatorLogStatus[1]).toMatchObject({ loggingEventsDropped: false, loggingRowSelected: '7' });

  receive(3);
  const { loggingEvents, ...log } = getState().emulatorLogStatus[1]!;
  expect([loggingEvents.length, loggingEvents[0]!.__uid, loggingEvents.at(-1)!.__uid]).toEqual([
    10_000,
    first + 3,
    first + 10_002,
  ]);
  expect(log).toMatchObject({ loggingEventsDropped: true, loggingRowSelected: '', loggingRowScrollTo: false });
  expect(getState().emulatorLogStatus[0]!.loggingEvents).toBe(defaultLogEvents);
});

it('reports a log that can not be read', () => {
  hub.emit('VEXA_ANALYZER_EMULATOR_LOG_DATA_NOT_RETRIEVED', { rc: 1, id: Emulator1 });
  expect(takeNotices()).toEqual([{ kind: 'error', message: 'Could not retrieve log data!' }]);
});
