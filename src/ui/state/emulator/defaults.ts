import { defaultEmulatorPartVexaA1Hi, defaultEmulatorPartVexaA1Std } from '../../../shared/analyzers';
import { EmulatorType, FunctionId } from '../../../shared/enums';
import type { EmulatorLogRow } from '../../../shared/events';
import { getRegisterModel, type RegisterEntry, type RegisterModel } from '../../../shared/registers/model';
import type { PartNumber } from '../../../shared/transceivers';

/**
 * Records of the emulator store and the values it starts from: lists of two, emulator 1 and emulator 2.
 * They are shared: never change one in place.
 */

export interface EmulatorConnectedRecord {
  isConnected: boolean;
  /** The emulator may be started. */
  play: boolean;
}

export interface EmulatorRegStatusRecord {
  /** The emulated node at the last discovery; 254 for none. */
  nodeNum: number;
  registerTable: RegisterTableState;
  /** The register access sequence runs. */
  accessListRunning: boolean;
  advancedRegisterTable: AdvancedRegisterTableState;
  activeRegisterTabIndex: number;
}

/** The registers of the emulated node. Rows count within the list shown; -1 for none. */
export interface RegisterTableState {
  registerRowSelected: number;
  registerGroupSelected: number;
  registerRowScrollTo: boolean;
  registerModel: RegisterModel;
}

/** The register access sequence, and the list from which its steps are picked. */
export interface AdvancedRegisterTableState {
  registerListRowSelected: number;
  registerTableRowSelected: number;
  /** The steps. The `node` of a step is the label of the accessed node. */
  registerModel: { registers: AccessStep[] };
  /** Whose registers the list offers; -1 for the main node. */
  selectedNodeNumber: number;
  registerTableNodeType: EmulatorType;
  registerGroupSelected: number;
  selectedAdvRegisterModel: RegisterModel;
}

export type AccessStep = Omit<RegisterEntry, 'node'> & { node: string };

export const defaultEmulatorConnectedStatus: EmulatorConnectedRecord[] = [
  { isConnected: false, play: true },
  { isConnected: false, play: true },
];

export const defaultEmulatorRegStatus: EmulatorRegStatusRecord[] = [
  newRegStatus(FunctionId.Emulator1, defaultEmulatorPartVexaA1Std),
  newRegStatus(FunctionId.Emulator2, defaultEmulatorPartVexaA1Hi),
];

function newRegStatus(functionId: FunctionId, part: PartNumber): EmulatorRegStatusRecord {
  return {
    nodeNum: 254,
    registerTable: {
      registerRowSelected: -1,
      registerGroupSelected: 0,
      registerRowScrollTo: false,
      registerModel: getRegisterModel(functionId, part, true),
    },
    accessListRunning: false,
    advancedRegisterTable: {
      registerListRowSelected: -1,
      registerTableRowSelected: -1,
      registerModel: { registers: [] },
      selectedNodeNumber: -1,
      registerTableNodeType: EmulatorType.MAIN,
      registerGroupSelected: 0,
      selectedAdvRegisterModel: getRegisterModel(functionId, part, false),
    },
    activeRegisterTabIndex: 0,
  };
}

/** The data of the row that an empty configuration log shows. A list of this row alone counts as empty. */
export const NO_LOG_DATA = 'No log data available';

export const defaultLogEvents: EmulatorLogRow[] = [
  {
    functionId: FunctionId.Emulator1,
    logNum: 0,
    date: 0,
    timestamp: '0',
    timeUs: 0,
    protocol: '--',
    access: '--',
    node: '--',
    nodePosition: '--',
    type: '--',
    address: '--',
    periAddress: '--',
    bytes: '--',
    data: NO_LOG_DATA,
    status: '--',
  },
];
