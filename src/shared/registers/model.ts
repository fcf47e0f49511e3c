import { EmulatorType, FunctionId } from '~/shared/enums';
import { type DeviceFamily, getDeviceFamily, type PartNumber } from '~/shared/transceivers';
import {
  type RegisterGroup,
  type RegisterRecord,
  type RegisterTable,
  registerGroupsQn2xxAll,
  registerGroupsQn2xxMain,
  registerGroupsQn2xxSub,
  registerGroupsQn11xAll,
  registerGroupsQn11xMain,
  registerGroupsQn11xSub,
  registerGroupsQn12xAll,
  registerGroupsQn12xMain,
  registerGroupsQn12xSub,
  registerGroupsQn13xAll,
  registerGroupsQn13xMain,
  registerGroupsQn13xSub,
} from './tables';

export type { RegisterGroup, RegisterRecord };

/** State of a register's value. 0 to 2 are the codes that the SDK reports for a single access. */
export enum RegisterStates {
  ACCESS_SUCCESS = 0,
  ACCESS_ERROR = 1,
  ACCESS_INVALID_ADDRESS = 2,
  UNINITIALIZED = 3,
  /** Entered by the user, not yet written. */
  PENDING = 4,
  UNMODIFIED = 5,
  MODIFIED = 6,
  /** The last write has failed. The value that was to be written stays, for another attempt. */
  NOT_WRITTEN = 7,
  UNKNOWN = 255,
}

const { UNINITIALIZED, ACCESS_ERROR, ACCESS_INVALID_ADDRESS } = RegisterStates;

/** False for a register that was never read, or not the last time. */
export function hasValue({ state }: { state: RegisterStates }) {
  return ![UNINITIALIZED, ACCESS_ERROR, ACCESS_INVALID_ADDRESS].includes(state);
}

/** Texts in the configuration log. An unknown state has none. */
export const RegisterStateStrings: Readonly<Record<number, string>> = {
  [RegisterStates.ACCESS_SUCCESS]: 'SUCCESS',
  [RegisterStates.ACCESS_ERROR]: 'ERROR',
  [RegisterStates.ACCESS_INVALID_ADDRESS]: 'INVALID_ADDRESS',
  [RegisterStates.UNINITIALIZED]: 'UNINITIALIZED',
  [RegisterStates.PENDING]: 'PENDING',
  [RegisterStates.UNMODIFIED]: 'UNMODIFIED',
  [RegisterStates.MODIFIED]: 'MODIFIED',
};

/** What the analyzer gives as value when it reads nothing. */
export const NO_VALUE = 255;

/** Kinds of step in a register access sequence. */
export enum AdvancedRegisterAccessTypes {
  READ = 0,
  WRITE = 1,
  DELAY = 2,
}

/** A register as the register screens show and edit it. */
export interface RegisterEntry extends Omit<RegisterRecord, 'access' | 'node'> {
  /** Empty for a delay step, as is the node. */
  access: RegisterRecord['access'] | '';
  node: RegisterRecord['node'] | '';
  functionId: FunctionId;
  value: number;
  state: RegisterStates;
  /** Nothing has been asked of the register since the user typed its value, so no answer may take the value away. */
  isTyped?: boolean;
  checked: boolean;
  favorite: boolean;
  /** The last three belong to the steps of an access sequence. The result is -1 before any run, the node -1 for the main node. */
  accessType?: AdvancedRegisterAccessTypes;
  accessResult?: number;
  accessNode?: number;
}

export interface RegisterModelGroup {
  name: string;
  registers: RegisterEntry[];
}

export interface RegisterModel {
  groups: RegisterModelGroup[];
}

/** Groups in front of a model that stay empty: their contents are worked out from the other groups when shown. */
export const ALL = 'All registers';
export const FAVORITES = 'Favorites';
export const SELECTED = 'Selected';

/** Name of a delay step, in sequence files and towards the SDK too. Its value is the delay in milliseconds. */
export const DELAY = '** DELAY(ms) **';

export const defaultDelay: Readonly<RegisterEntry> = {
  functionId: FunctionId.BusMonitor,
  name: DELAY,
  address: 0,
  width: 0,
  public: true,
  description: '',
  access: '',
  family: '',
  node: '',
  reset: '',
  image: '',
  value: 10,
  state: RegisterStates.UNMODIFIED,
  checked: false,
  favorite: false,
  accessType: AdvancedRegisterAccessTypes.DELAY,
  accessResult: -1,
  accessNode: 0,
};

const TABLES: Record<DeviceFamily, Partial<Record<EmulatorType, RegisterTable>>> = {
  QN11x: {
    [EmulatorType.MAIN]: registerGroupsQn11xMain,
    [EmulatorType.SUB]: registerGroupsQn11xSub,
    [EmulatorType.ANY]: registerGroupsQn11xAll,
  },
  QN12x: {
    [EmulatorType.MAIN]: registerGroupsQn12xMain,
    [EmulatorType.SUB]: registerGroupsQn12xSub,
    [EmulatorType.ANY]: registerGroupsQn12xAll,
  },
  QN13x: {
    [EmulatorType.MAIN]: registerGroupsQn13xMain,
    [EmulatorType.SUB]: registerGroupsQn13xSub,
    [EmulatorType.ANY]: registerGroupsQn13xAll,
  },
  QN20x: {
    [EmulatorType.MAIN]: registerGroupsQn2xxMain,
    [EmulatorType.SUB]: registerGroupsQn2xxSub,
    [EmulatorType.ANY]: registerGroupsQn2xxAll,
  },
};

function tableOf(partNumber: PartNumber, role: EmulatorType) {
  return TABLES[getDeviceFamily(partNumber)][role] ?? registerGroupsQn13xAll;
}

/** The register groups of a part in a role: shared by all callers, so never change them. */
export function getRegisterGroup(partNumber: PartNumber, role: EmulatorType): readonly RegisterGroup[] {
  return tableOf(partNumber, role).groups;
}

/** The register at an address, also one that no model offers. */
export function findRegister(address: number, partNumber: PartNumber, role: EmulatorType) {
  return tableOf(partNumber, role).find(address) as Readonly<RegisterRecord> | undefined;
}

/** A new model with every register at its reset value. Without a role it holds the registers of all roles. */
export function getRegisterModel(
  functionId: FunctionId,
  partNumber: PartNumber,
  extraGroups: boolean,
  role: EmulatorType = EmulatorType.ANY,
): RegisterModel {
  const groups = getRegisterGroup(partNumber, role).map(({ group, registers }) => ({
    name: group,
    registers: registers
      .filter((register) => register.public)
      .map((register) => ({
        ...register,
        functionId,
        value: Number.parseInt(register.reset, 16),
        state: RegisterStates.UNINITIALIZED,
        checked: false,
        favorite: false,
      }))
      .sort((a, b) => a.address - b.address),
  }));
  const pseudoGroups = extraGroups ? [FAVORITES, SELECTED, ALL] : [ALL];
  return { groups: [...pseudoGroups.map((name) => ({ name, registers: [] })), ...groups] };
}

/** Names a logged access. The width is in bytes, 0 where no register lies. */
export function getRegisterDetail(address: number, partNumber: PartNumber, role: EmulatorType) {
  const register = findRegister(address, partNumber, role);
  return { name: register?.name ?? '--', address, width: Math.ceil((register?.width ?? 0) / 8) };
}
