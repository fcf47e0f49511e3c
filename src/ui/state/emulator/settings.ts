import { produce } from 'immer';
import { useMemo } from 'react';
import { useStore } from 'zustand';
import type { EmulatorRequest, EmulatorSettings } from '~/shared/emulator';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { getDeviceFullName } from '~/shared/names';
import { getRegisterModel } from '~/shared/registers/model';
import { getNetworkType, getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { projectStore } from '~/ui/state/project/store';
import type { EmulatorConnectedRecord } from './connected-status';
import { offerNode } from './node-registers';
import { takeMarks } from './register-status';
import {
  changeEmulatorRegister,
  changeEmulatorStatus,
  getEmulatorConnectedStatus,
  getEmulatorIndex,
  getEmulatorRegister,
  useEmulatorConnectedStatus,
} from './store';

/**
 * What the open project says about an emulator, which a script may have prepared for the next start: one that runs has the
 * role, part and files that it was started with. A script may also run one that the project does not have.
 */
export function getEmulatorSettings(id: FunctionId): EmulatorRequest {
  const { emulatorDevice } = projectStore.getState().projectState;
  return asItRuns(id, emulatorDevice[getEmulatorIndex(id)], getEmulatorConnectedStatus(id));
}

/** For components. */
export function useEmulatorSettings(id: FunctionId): EmulatorRequest {
  const settings = useStore(projectStore, ({ projectState }) => projectState.emulatorDevice[getEmulatorIndex(id)]);
  const connection = useEmulatorConnectedStatus(id);
  return useMemo(() => asItRuns(id, settings, connection), [id, settings, connection]);
}

function asItRuns(
  id: FunctionId,
  settings: EmulatorRequest = { powerMode: getEmulatorIndex(id) },
  { isConnected, emulator }: EmulatorConnectedRecord,
) {
  return isConnected && emulator ? withStart(settings, emulator) : settings;
}

/** The settings with the role, part and files of a start, as far as it names them. */
export function withStart<Settings extends EmulatorRequest>(settings: Settings, start: EmulatorRequest): Settings {
  const { partNumber } = getTransceiverFromPart(start.vexaTransceiver);
  return {
    ...settings,
    emulatorType: start.emulatorType ?? settings.emulatorType,
    emulatorNodeNumber: start.emulatorNodeNumber ?? settings.emulatorNodeNumber,
    datFileLocation: start.datFileLocation ?? settings.datFileLocation,
    regsFileLocation: start.regsFileLocation ?? settings.regsFileLocation,
    vexaTransceiver: partNumber === PartNumber.UNKNOWN ? settings.vexaTransceiver : partNumber,
  };
}

export function updateEmulatorSettings(id: FunctionId, changes: Partial<EmulatorSettings>) {
  projectStore.getState().setProjectState(
    produce(({ emulatorDevice }) => {
      const settings = emulatorDevice[getEmulatorIndex(id)];
      if (settings) Object.assign(settings, changes);
    }),
  );
}

/** Main nodes use one, and those sub nodes whose names may come from it. */
export function usesNetworkFile({ emulatorType, vexaTransceiver }: EmulatorRequest) {
  return emulatorType === EmulatorType.MAIN || getTransceiverFromPart(vexaTransceiver).supportsJsonNames;
}

/** What messages call the emulator. */
export function getEmulatorFullName(id: FunctionId) {
  return getDeviceFullName(id, getNetworkType(getEmulatorSettings(id).vexaTransceiver));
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
