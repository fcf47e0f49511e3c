import { produce } from 'immer';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { DiscStatusValues, FunctionId } from '~/shared/enums';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { defaultEmulatorConnectedStatus } from './connected-status';
import { defaultDataTunnelsState } from './data-tunnel-status';
import { defaultEthernetTunnel } from './ethernet-tunnel';
import { defaultPeriProgramState } from './peripheral-status';
import { defaultEmulatorRegStatus } from './register-status';
import { defaultEmulatorStatus } from './status-record';

const { QEL_ANALYZER_DISCOVERY_SUCCESS } = DiscStatusValues;

/** Both emulators. Every slice is a list with one entry for each, in the order of `getEmulatorIndex`. */
export const emulatorStore = createSliceStore({
  emulatorStatus: defaultEmulatorStatus,
  emulatorConnectedStatus: defaultEmulatorConnectedStatus,
  emulatorRegStatus: defaultEmulatorRegStatus,
  /** The next start turns the configuration log on. */
  isLogging: [true, true],
  periProgramStatus: defaultPeriProgramState,
  dataTunnels: defaultDataTunnelsState,
  ethernetTunnels: [defaultEthernetTunnel, defaultEthernetTunnel],
  /** How much of the played file has been heard, in whole percent. */
  fileInPlaybackProgress: [0, 0],
});

/** Where an emulator stands in the lists that hold one entry for each. */
export function getEmulatorIndex(id: FunctionId) {
  return id - 1;
}

/**
 * Reads the plain record of one emulator, changes it, and follows it on screen:
 *
 *     getEmulatorConnectedStatus(id).isConnected;
 *     changeEmulatorConnectedStatus(id, { isConnected: true }); // fields
 *     updateEmulatorStatus(id, (draft) => {
 *       draft.network.faultShown = true; // what lies deeper, in a working copy
 *     });
 *     const { isConnected } = useEmulatorConnectedStatus(id); // in a component; the same until a value of it changes
 */
export const [getEmulatorConnectedStatus, changeEmulatorConnectedStatus, , useEmulatorConnectedStatus] =
  accessTo('emulatorConnectedStatus');
export const [getEmulatorStatus, changeEmulatorStatus, updateEmulatorStatus, useEmulatorStatus] =
  accessTo('emulatorStatus');
export const [getEmulatorRegister, changeEmulatorRegister, updateEmulatorRegister, useEmulatorRegister] =
  accessTo('emulatorRegStatus');
export const [getEmulatorPeriProgram, changeEmulatorPeriProgram, , useEmulatorPeriProgram] =
  accessTo('periProgramStatus');
export const [getEmulatorDataTunnels, changeEmulatorDataTunnels, updateEmulatorDataTunnels, useEmulatorDataTunnels] =
  accessTo('dataTunnels');
export const [getEthernetTunnel, changeEthernetTunnel, updateEthernetTunnel, useEthernetTunnel] =
  accessTo('ethernetTunnels');

export const useEmulatorFileInPlaybackProgress = sliceHook(emulatorStore, 'fileInPlaybackProgress');

export const EMULATORS: readonly FunctionId[] = [FunctionId.Emulator1, FunctionId.Emulator2];

export function isEmulatorRunning(id: FunctionId) {
  return getEmulatorConnectedStatus(id).isConnected;
}

/** Whether its configuration log is on. */
export function isEmulatorLogging(id: FunctionId) {
  return emulatorStore.getState().isLogging[getEmulatorIndex(id)]!;
}

export function useEmulatorLogging(id: FunctionId) {
  return useStore(emulatorStore, () => isEmulatorLogging(id));
}

export function setEmulatorLogging(id: FunctionId, isLogging: boolean) {
  emulatorStore.getState().setIsLogging((latest) => latest.with(getEmulatorIndex(id), isLogging));
}

export function setFileProgress(id: FunctionId, percent: number) {
  emulatorStore.getState().setFileInPlaybackProgress(
    produce((progress) => {
      progress[getEmulatorIndex(id)] = percent;
    }),
  );
}

/** Whether each emulator runs. */
export function useEmulatorsRunning() {
  return useStore(
    emulatorStore,
    useShallow(({ emulatorConnectedStatus }) => emulatorConnectedStatus.map(({ isConnected }) => isConnected)),
  );
}

/** Whether the emulator runs and has discovered its network, so that its nodes can be reached. */
export function isEmulatorReady(id: FunctionId) {
  return isEmulatorRunning(id) && getEmulatorStatus(id).network.discoveryStatus === QEL_ANALYZER_DISCOVERY_SUCCESS;
}

export function useEmulatorReady(id: FunctionId) {
  return useStore(emulatorStore, () => isEmulatorReady(id));
}

type Slices = ReturnType<typeof emulatorStore.getState>;
/** The slices with an entry for each emulator, and that entry. */
type Entries = { [Name in keyof Slices as Slices[Name] extends object[] ? Name : never]: Slices[Name] };

function accessTo<Name extends keyof Entries>(slice: Name) {
  type Entry = Entries[Name][number];

  const pick = (id: FunctionId) => (state: Entries) => {
    const record: Entry | undefined = state[slice][getEmulatorIndex(id)];
    if (!record) throw new Error(`Function ${id} is no emulator`);
    return record;
  };

  const get = (id: FunctionId) => pick(id)(emulatorStore.getState());

  function update(id: FunctionId, edit: (draft: Entry) => void) {
    emulatorStore.setState((state) => ({
      [slice]: produce(state[slice], (draft) => {
        edit(draft[getEmulatorIndex(id)]!);
      }),
    }));
  }

  const change = (id: FunctionId, changes: Partial<Entry>) => update(id, (draft) => Object.assign(draft, changes));

  return [get, change, update, (id: FunctionId) => useStore(emulatorStore, pick(id))] as const;
}
