import { produce } from 'immer';
import { afterAll, beforeEach, expect, it } from 'vitest';
import type { NamePreferences } from '~/shared/project';
import { hub } from '~/ui/bridge/bridge.fake';
import { emulatorStore } from '~/ui/state/emulator/store';
import { changeMonitorConnectedStatus } from '~/ui/state/monitor/store';
import { defaultNamePreferences, defaultProjectState } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { startNamePreferences } from './name-preferences';

afterAll(startNamePreferences());

const prefer = (changes: Partial<NamePreferences>) =>
  projectStore.getState().setProjectState(produce((project) => void Object.assign(project.namePreferences, changes)));
const runMonitor = (isConnected: boolean) => changeMonitorConnectedStatus({ isConnected });
const runEmulator = (isConnected: boolean) =>
  emulatorStore.getState().setEmulatorConnectedStatus((latest) => latest.with(1, { isConnected }));

/** What was sent since the last look, as the two preferences that tests change. */
function taken() {
  const sent = hub
    .sent('SET_NODE_NAME_PREFERENCES')
    .map(([{ monitorNode, emulatorNode }]) => ({ monitorNode, emulatorNode }));
  hub.forget();
  return sent;
}

/** A project has just been opened, and nothing runs. */
beforeEach(() => {
  runMonitor(false);
  runEmulator(false);
  projectStore.setState({ isProjectOpen: false, projectState: defaultProjectState });
  projectStore.setState({ isProjectOpen: true });
});

it('sends the preferences of each project that is opened', () => {
  expect(hub.sent('SET_NODE_NAME_PREFERENCES')).toEqual([[defaultNamePreferences]]);
  taken();
  runMonitor(true);
  runMonitor(false);
  expect(taken()).toEqual([]);
  projectStore.setState({ isProjectOpen: false });
  prefer({ monitorNode: true });
  expect(taken()).toEqual([]);
});

it('lets what runs keep its names until it stops', () => {
  taken();
  runEmulator(true);
  prefer({ emulatorNode: true, monitorNode: true });
  expect(taken()).toEqual([{ monitorNode: true, emulatorNode: false }]);
  runEmulator(false);
  expect(taken()).toEqual([{ monitorNode: true, emulatorNode: true }]);

  runMonitor(true);
  runEmulator(true);
  prefer({ emulatorNode: false, monitorNode: false });
  expect(taken()).toEqual([]);
  runMonitor(false);
  expect(taken()).toEqual([{ monitorNode: false, emulatorNode: true }]);
});

it('tells a restarted service again', () => {
  taken();
  hub.setConnected(false);
  expect(taken()).toEqual([{ monitorNode: false, emulatorNode: false }]);
});
