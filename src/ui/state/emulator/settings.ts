import { produce } from 'immer';
import { useStore } from 'zustand';
import type { EmulatorRequest, EmulatorSettings } from '~/shared/emulator';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { getDeviceFullName } from '~/shared/names';
import { getRegisterModel } from '~/shared/registers/model';
import { getNetworkType, getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { projectStore } from '~/ui/state/project/store';
import { offerNode } from './node-registers';
import { takeMarks } from './register-status';
import {
  changeEmulatorRegister,
  changeEmulatorStatus,
  getEmulatorIndex,
  getEmulatorRegister,
  getEmulatorStatus,
  isEmulatorRunning,
} from './store';

/** What the open project says about an emulator. A script may run one that the project does not have. */
export function getEmulatorSettings(id: FunctionId): EmulatorRequest {
  const index = getEmulatorIndex(id);
  return projectStore.getState().projectState.emulatorDevice[index] ?? { powerMode: index };
}

/** For components. */
export function useEmulatorSettings(id: FunctionId): EmulatorRequest {
  const index = getEmulatorIndex(id);
  return useStore(projectStore, ({ projectState }) => projectState.emulatorDevice[index]) ?? { powerMode: index };
}

export function updateEmulatorSettings(id: FunctionId, changes: Partial<EmulatorSettings>) {
  projectStore.getState().setProjectState(
    produce(({ emulatorDevice }) => {
      const settings = emulatorDevice[getEmulatorIndex(id)];
      if (settings) Object.assign(settings, changes);
    }),
  );
}

/** Of the sub nodes only those whose names may come from one. */
export function usesNetworkFile({ emulatorType, vexaTransceiver }: EmulatorRequest) {
  return emulatorType === EmulatorType.MAIN || getTransceiverFromPart(vexaTransceiver).supportsJsonNames;
}

/** What messages call the emulator, by the part that it runs with or else will. */
export function getEmulatorFullName(id: FunctionId) {
  const { vexaTransceiver } = getEmulatorSettings(id);
  const part = isEmulatorRunning(id) ? getEmulatorStatus(id).transceiver.partNumber : vexaTransceiver;
  return getDeviceFullName(id, getNetworkType(part));
}

/** Gives the emulator the part and the registers that it is started with. */
export function applyEmulatorSettings(id: FunctionId, settings = getEmulatorSettings(id)) {
  const { vexaTransceiver: part = PartNumber.QN132, emulatorType: role = EmulatorType.SUB } = settings;
  changeEmulatorStatus(id, { transceiver: getTransceiverFromPart(part) });
  changeEmulatorRegister(id, {
    model: takeMarks(getRegisterModel(id, part, true, role), getEmulatorRegister(id).model),
  });
  offerNode(id, getEmulatorRegister(id).chosenNode); // the discovery tells whether there is such a node
}
