import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AnalyzerType, FunctionId, NetworkType, PersonalityModule } from '~/shared/enums';
import { type Bridge, connectBridge } from '~/ui/bridge/bridge';
import { fakeBridge } from '~/ui/bridge/bridge.fake';
import { startManagers } from '~/ui/managers';
import { audioStore } from '~/ui/state/audio/store';
import { hasEvents } from '~/ui/state/event-rows';
import { eventStore } from '~/ui/state/events';
import { monitorStore } from '~/ui/state/monitor/store';
import { defaultProjectStateVexaA1 } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { analyzerClient } from './analyzer-client';
import { SOON } from './processes';

const { getSocket, send, next, connect, crash } = analyzerClient();
const { getState } = monitorStore;
const { BusMonitor } = FunctionId;
const { PM1 } = PersonalityModule;

let stop: () => void;
beforeEach(() => {
  connectBridge({ ...fakeBridge, socket: getSocket() as unknown as Bridge['socket'] });
  resetStore(monitorStore, eventStore);
  projectStore.getState().setProjectState(defaultProjectStateVexaA1);
  stop = startManagers();
});
afterEach(() => stop());

const getTable = () => eventStore.getState().busEvents;

async function capture() {
  await connect(AnalyzerType.VexaA_10);
  const settings = { ...defaultProjectStateVexaA1.monitorDevice, nextNodeId: 2 };
  send('VEXA_ANALYZER_MONITOR_FULL_START', BusMonitor, settings, NetworkType.Vexa_10);
  await vi.waitFor(() => expect(getTable().rows.length).toBeGreaterThan(200), SOON);
}

const ENDED = { isConnected: false, isCapturing: false };

/** The names of the streams that have a level. */
function getHeardStreams() {
  const { levels, sides } = audioStore.getState();
  const heard = levels[BusMonitor]!.filter(({ level }) => level > -80).map(({ streamHandle }) => streamHandle);
  return sides[BusMonitor]![0]!.streams.flatMap(({ name, streamHandle }) => (heard.includes(streamHandle) ? name : []));
}

it('shows what the monitor captures, until another project is opened', async () => {
  await capture();
  const { monitorConnectedStatus, monitorStatus } = getState();
  expect(monitorConnectedStatus).toMatchObject({ isConnected: true, isCapturing: true, pm: PM1 });
  expect(projectStore.getState().projectState.monitorDevice.nextNodeId).toBe(2);
  expect(monitorStatus).toMatchObject({ bias: true, locked: true, active: true });
  const { rows, statistics } = getTable();
  expect(rows).toHaveLength(statistics.NUMEVENTS);
  expect(statistics).toMatchObject({ EVENTFORMAT: NetworkType.Vexa_10, NUMDISCOVERY: 1 });
  expect(statistics.NODELIST).toContain('0: Sub0');
  await vi.waitFor(() => expect(getHeardStreams()).toContain('Music Left'), SOON);

  const stopped = next('VEXA_ANALYZER_MONITOR_FULL_STOPPED');
  projectStore.getState().setIsProjectOpen(true);
  expect(await stopped).toEqual([{ rc: 0, pm: PM1 }]);
  await vi.waitFor(() => expect(getState().monitorConnectedStatus).toMatchObject(ENDED), SOON);
  expect(hasEvents(getTable().rows)).toBe(true);
});

it('knows that a crash of the service ends a capture, and follows the next one', async () => {
  await capture();
  await crash();
  await vi.waitFor(() => expect(getState().monitorConnectedStatus).toMatchObject(ENDED), SOON);
  expect(getState().monitorStatus.active).toBe(false);

  const [first] = getTable().rows;
  await capture();
  await vi.waitFor(() => {
    expect(getTable().rows).not.toContain(first);
    expect(getTable().statistics).toMatchObject({ NUMDISCOVERY: 1, NUMEVENTS: getTable().rows.length });
  }, SOON);
});
