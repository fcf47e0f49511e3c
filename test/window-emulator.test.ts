import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Device } from '~/shared/device';
import { AnalyzerType, DiscStatusValues, FunctionId } from '~/shared/enums';
import { type Bridge, connectBridge } from '~/ui/bridge/bridge';
import { fakeBridge, files } from '~/ui/bridge/bridge.fake';
import { startManagers } from '~/ui/managers';
import { audioStore } from '~/ui/state/audio/store';
import { deviceStore } from '~/ui/state/device/store';
import { loadAdvancedRegistersFile } from '~/ui/state/emulator/sequence-file';
import { applyRegisterAccessSequence } from '~/ui/state/emulator/sequence-run';
import { emulatorStore } from '~/ui/state/emulator/store';
import { hasEvents } from '~/ui/state/event-rows';
import { eventStore } from '~/ui/state/events';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { analyzerClient, mainNode } from './analyzer-client';
import { SOON } from './processes';

const { getSocket, send, connect, disconnect, crash } = analyzerClient();
const { getState } = emulatorStore;
const { Emulator1 } = FunctionId;

let stop: () => void;
beforeEach(() => {
  connectBridge({ ...fakeBridge, socket: getSocket() as unknown as Bridge['socket'] });
  resetStore(emulatorStore, eventStore);
  resetStore(projectStore);
  stop = startManagers();
});
afterEach(() => stop());

const IDLE = {
  emulatorConnectedStatus: [{ isConnected: false }, {}],
  emulatorStatus: [{ active: false, nodeNum: 254 }, {}],
  ethernetTunnels: [{ isBridging: false }, {}],
};

/** A script plays the main node of a network of four sub nodes. */
async function play(): Promise<Device> {
  const [{ device }] = await connect(AnalyzerType.VexaA_20);
  send('VEXA_ANALYZER_EMULATOR_CONNECT', AnalyzerType.VexaA_20, Emulator1, mainNode, true, true);
  const { QEL_ANALYZER_DISCOVERY_SUCCESS: discoveryStatus } = DiscStatusValues;
  const discovered = { network: { discoveryStatus, numDiscSubNodes: 4 } };
  await vi.waitFor(() => expect(getState().emulatorStatus[0]).toMatchObject(discovered), SOON);
  return device;
}

it('shows the network of an emulated main node, and works with its registers', async () => {
  const device = await play();
  expect(getState().emulatorStatus[0]).toMatchObject({
    nodeNum: -1,
    active: true,
    mainName: 'Head Unit',
    hasDatInfo: true,
  });
  await vi.waitFor(() => {
    const { properties, filter } = getState().ethernetTunnels[0]!;
    expect(properties).toMatchObject({ tunnelEnabled: true, role: 'Hub' });
    expect(filter.length).toBeGreaterThan(1);
  }, SOON);

  await vi.waitFor(() => {
    const { sides, levels } = audioStore.getState();
    const streams = sides[Emulator1]!.map((side) => side.streams);
    expect(streams.map(([first]) => first?.name)).toEqual(['Microphone Driver', 'Music Left']);
    expect(levels[Emulator1]).toHaveLength(streams.flat().length);
  }, SOON);

  const register = { name: 'MODB_MDCFG', node: '2' };
  const regSequence = [
    { ...register, instr: 'writeXbytes', data: 'a1' },
    { ...register, instr: 'read' },
  ];
  files.set('/sequence.json', JSON.stringify({ schema: '2', regSequence }));
  loadAdvancedRegistersFile(Emulator1, '/sequence.json', false);
  applyRegisterAccessSequence(Emulator1, false);
  const steps = () => getState().emulatorRegStatus[0]!.steps;
  await vi.waitFor(() => expect(steps()).toMatchObject([{ accessResult: 0 }, { accessResult: 0, value: 0xa1 }]), SOON);
  await vi.waitFor(() => expect(hasEvents(eventStore.getState().emulator1Log.rows)).toBe(true), SOON);

  await disconnect(device);
  await vi.waitFor(() => expect(deviceStore.getState().deviceState.isConnected).toBe(false), SOON);
  expect(getState()).toMatchObject(IDLE);
  expect(steps()).toHaveLength(2); // they are the user's work
  expect(hasEvents(eventStore.getState().emulator1Log.rows)).toBe(true);
});

it('knows that a crash of the service ends an emulator, and follows the next run', async () => {
  await play();
  await crash();
  await vi.waitFor(() => expect(getState()).toMatchObject(IDLE), SOON);
  await play();
});
