import { defaultEmulatorPartVexaA1Hi, defaultEmulatorPartVexaA1Std } from '~/shared/analyzers';
import { EmulatorType, FunctionId } from '~/shared/enums';
import { getShortNodeName } from '~/shared/names';
import {
  AdvancedRegisterAccessTypes,
  ALL,
  defaultDelay,
  FAVORITES,
  getRegisterModel,
  type RegisterEntry,
  type RegisterModel,
  RegisterStates,
  SELECTED,
} from '~/shared/registers/model';
import type { PartNumber } from '~/shared/transceivers';
import { EmulatorAccessor } from './accessor';
import { NO_NODE } from './status-record';

/** What the register pages of an emulator show and edit. Steps count within the sequence; -1 is none. */
export interface EmulatorRegStatusRecord {
  /** The emulated node at the last discovery. */
  nodeNum: number;
  registerTable: RegisterTableState;
  /** The register access sequence runs. */
  accessListRunning: boolean;
  advancedRegisterTable: AdvancedRegisterTableState;
  activeRegisterTabIndex: number;
}

/** The registers of the emulated node. */
export interface RegisterTableState {
  /** By address: the list shown changes with its group. */
  selectedAddress: number;
  registerGroupSelected: number;
  registerModel: RegisterModel;
}

/** The register access sequence, and the list from which its steps are picked. */
export interface AdvancedRegisterTableState {
  registerTableRowSelected: number;
  registerModel: { registers: AccessStep[] };
  /** Whose registers the list offers; -1 for the main node. */
  selectedNodeNumber: number;
  registerGroupSelected: number;
  selectedAdvRegisterModel: RegisterModel;
}

/** One step of the sequence. */
export interface AccessStep extends Omit<RegisterEntry, 'node'> {
  /** Stays with the step wherever it moves. */
  stepId: number;
  /** The label of the accessed node, not the role of the register. */
  node: string;
  accessType: AdvancedRegisterAccessTypes;
  accessNode: number;
}

let lastStepId = 0;

export function createStepId() {
  return ++lastStepId;
}

/** Shared: never change one in place. */
export const defaultEmulatorRegStatus: EmulatorRegStatusRecord[] = [
  newRegStatus(FunctionId.Emulator1, defaultEmulatorPartVexaA1Std),
  newRegStatus(FunctionId.Emulator2, defaultEmulatorPartVexaA1Hi),
];

function newRegStatus(functionId: FunctionId, part: PartNumber): EmulatorRegStatusRecord {
  return {
    nodeNum: NO_NODE,
    registerTable: {
      selectedAddress: -1,
      registerGroupSelected: 0,
      registerModel: getRegisterModel(functionId, part, true),
    },
    accessListRunning: false,
    advancedRegisterTable: {
      registerTableRowSelected: -1,
      registerModel: { registers: [] },
      selectedNodeNumber: -1,
      registerGroupSelected: 0,
      selectedAdvRegisterModel: getRegisterModel(functionId, part, false),
    },
    activeRegisterTabIndex: 0,
  };
}

const { READ, WRITE, DELAY } = AdvancedRegisterAccessTypes;

/** Reads the register pages of an emulator, or changes a working copy. */
export class EmulatorRegStatus extends EmulatorAccessor<EmulatorRegStatusRecord> {
  getNodeNum() {
    return this.record.nodeNum;
  }

  setNodeNum(nodeNum: number) {
    this.record.nodeNum = nodeNum;
  }

  getActiveRegisterTabIndex() {
    return this.record.activeRegisterTabIndex;
  }

  setActiveRegisterTabIndex(index: number) {
    this.record.activeRegisterTabIndex = index;
  }

  // ------------------------------------------------------------------------------------- registers of the emulated node

  getRegisterModel() {
    return this.record.registerTable.registerModel;
  }

  /** What the user has marked stays marked, where the model still has it: each start brings a new one. */
  setRegisterModel(registerModel: RegisterModel) {
    const marks = new Map(this.getAllRegisters().map(({ name, favorite, checked }) => [name, { favorite, checked }]));
    for (const register of registersOf(registerModel)) Object.assign(register, marks.get(register.name));
    this.record.registerTable.registerModel = registerModel;
  }

  getGroups() {
    return this.getRegisterModel().groups;
  }

  getSelectedAddress() {
    return this.record.registerTable.selectedAddress;
  }

  selectRegister(address: number) {
    this.record.registerTable.selectedAddress = address;
  }

  getActiveRegisterGroupId() {
    return this.record.registerTable.registerGroupSelected;
  }

  setActiveRegisterGroupId(selectedGroup: number) {
    this.record.registerTable.registerGroupSelected = selectedGroup;
  }

  /** Tests whether a node of this role has the register. */
  matchingEmulatorType(emulatorType: EmulatorType) {
    const role = emulatorType === EmulatorType.MAIN ? 'MAIN' : 'SUB';
    return ({ node }: RegisterEntry) => node === role || node === 'BOTH';
  }

  getAllRegisters() {
    return registersOf(this.getRegisterModel()).sort(byAddress);
  }

  getEmulatorTypeRegisters(emulatorType: EmulatorType) {
    return this.getAllRegisters().filter(this.matchingEmulatorType(emulatorType));
  }

  getRegisterByAddress(address: number) {
    return registersOf(this.getRegisterModel()).find((register) => register.address === address);
  }

  getFavoriteRegisters() {
    return registersOf(this.getRegisterModel()).filter(({ favorite }) => favorite);
  }

  getSelectedRegisters() {
    return registersOf(this.getRegisterModel()).filter(({ checked }) => checked);
  }

  /** None while the selection still belongs to a part with more groups. */
  getActiveRegisterGroup() {
    return this.getGroups()[this.getActiveRegisterGroupId()];
  }

  isAllRegistersSelected() {
    return nameOf(this.getActiveRegisterGroup()) === ALL;
  }

  /** The rows of the table. */
  getActiveRegisters(emulatorType: EmulatorType) {
    return this.getRegistersByGroupName(nameOf(this.getActiveRegisterGroup()), emulatorType)
      .filter(this.matchingEmulatorType(emulatorType))
      .sort(this.isAllRegistersSelected() ? byName : byAddress);
  }

  /** None unless the table shows it. */
  getSelectedRegister(emulatorType: EmulatorType) {
    return this.getActiveRegisters(emulatorType).find(({ address }) => address === this.getSelectedAddress());
  }

  getRegistersByGroupName(name: string, emulatorType: EmulatorType) {
    if (name === FAVORITES) return this.getFavoriteRegisters();
    if (name === SELECTED) return this.getSelectedRegisters();
    if (name === ALL) return this.getEmulatorTypeRegisters(emulatorType);
    return [...(this.getGroups().find((group) => group.name === name)?.registers ?? [])];
  }

  /** Counts only what a node of this role has. */
  getNumRegistersByGroupName(name: string, emulatorType: EmulatorType) {
    return this.getRegistersByGroupName(name, emulatorType).filter(this.matchingEmulatorType(emulatorType)).length;
  }

  /** The shown group, or the next one that has something to show. */
  findFilledGroup(emulatorType: EmulatorType) {
    return findFilled(this.getGroups(), this.getActiveRegisterGroupId(), ({ name }) =>
      this.getNumRegistersByGroupName(name, emulatorType),
    );
  }

  /** Takes over what the node has, by address. */
  updateRegisters(updatedRegs: readonly Pick<RegisterEntry, 'address' | 'value' | 'state'>[]) {
    const updates = new Map(updatedRegs.map((update) => [update.address, update]));
    for (const register of registersOf(this.getRegisterModel())) {
      const update = updates.get(register.address);
      if (update) Object.assign(register, { value: update.value, state: update.state, isTyped: false });
    }
  }

  /** Lets the next answers take the place of what was typed. */
  releaseTyped(addresses: readonly number[]) {
    for (const register of registersOf(this.getRegisterModel())) {
      if (register.isTyped && addresses.includes(register.address)) register.isTyped = false;
    }
  }

  /** Keeps a value until it is written. */
  typeValue(address: number, value: number) {
    const register = this.getRegisterByAddress(address);
    if (register) Object.assign(register, { value, state: RegisterStates.PENDING, isTyped: true });
  }

  // ----------------------------------------------------------------------------------- list of the registers of any node

  getAdvRegisterModel() {
    return this.record.advancedRegisterTable.selectedAdvRegisterModel;
  }

  setAdvRegisterModel(registerModel: RegisterModel) {
    this.record.advancedRegisterTable.selectedAdvRegisterModel = registerModel;
  }

  getAdvGroups() {
    return this.getAdvRegisterModel().groups;
  }

  getActiveAdvRegisterGroupId() {
    return this.record.advancedRegisterTable.registerGroupSelected;
  }

  setActiveAdvRegisterGroupId(selectedGroup: number) {
    this.record.advancedRegisterTable.registerGroupSelected = selectedGroup;
  }

  getSelectedNodeNum() {
    return this.record.advancedRegisterTable.selectedNodeNumber;
  }

  setSelectedNodeNum(nodeNumber: number) {
    this.record.advancedRegisterTable.selectedNodeNumber = nodeNumber;
  }

  getAllAdvRegisters() {
    return registersOf(this.getAdvRegisterModel()).sort(byAddress);
  }

  getActiveAdvRegisterGroup() {
    return this.getAdvGroups()[this.getActiveAdvRegisterGroupId()];
  }

  /** The rows of the list. */
  getActiveRegistersList() {
    const name = nameOf(this.getActiveAdvRegisterGroup());
    return this.getAdvRegistersByGroupName(name).sort(name === ALL ? byName : byAddress);
  }

  getNumAdvRegistersByGroupName(name: string) {
    return this.getAdvRegistersByGroupName(name).length;
  }

  findFilledAdvGroup() {
    return findFilled(this.getAdvGroups(), this.getActiveAdvRegisterGroupId(), ({ name }) =>
      this.getNumAdvRegistersByGroupName(name),
    );
  }

  private getAdvRegistersByGroupName(name: string) {
    if (name === ALL) return this.getAllAdvRegisters();
    return [...(this.getAdvGroups().find((group) => group.name === name)?.registers ?? [])];
  }

  /** What the catalogue offers for a node; the record has no part in it. */
  getAllNodeAdvRegisters(partNumber: PartNumber, emulatorType: EmulatorType) {
    return registersOf(getRegisterModel(this.getId(), partNumber, false, emulatorType)).sort(byAddress);
  }

  // -------------------------------------------------------------------------------------------- register access sequence

  isAccessListRunning() {
    return this.record.accessListRunning;
  }

  setAccessListRunning(isRunning: boolean) {
    this.record.accessListRunning = isRunning;
  }

  getAdvancedRegisters() {
    return this.record.advancedRegisterTable.registerModel.registers;
  }

  setAdvancedRegisters(steps: AccessStep[]) {
    this.record.advancedRegisterTable.registerModel.registers = steps;
  }

  getSelectedAdvancedRegisterTableRow() {
    return this.record.advancedRegisterTable.registerTableRowSelected;
  }

  setSelectedAdvancedRegisterTableRow(index: number) {
    this.record.advancedRegisterTable.registerTableRowSelected = index;
  }

  getSelectedAdvancedRegisterTable() {
    return this.getAdvancedRegisters()[this.getSelectedAdvancedRegisterTableRow()];
  }

  addAdvancedRegister(
    register: RegisterEntry,
    accessType: AdvancedRegisterAccessTypes,
    accessNode: number,
    accessNodeName = getShortNodeName(accessNode),
  ) {
    this.getAdvancedRegisters().push({
      ...register,
      stepId: createStepId(),
      node: accessNodeName,
      state: accessType === WRITE ? RegisterStates.PENDING : RegisterStates.UNINITIALIZED,
      accessType,
      accessResult: -1,
      accessNode,
    });
  }

  addDelay(functionId: FunctionId) {
    this.getAdvancedRegisters().push({
      ...defaultDelay,
      stepId: createStepId(),
      functionId,
      accessType: DELAY,
      accessNode: this.getNodeNum(),
    });
  }

  /** Keeps the value of a step until it has run; does nothing once the step has gone. */
  typeStepValue(stepId: number, value: number) {
    const step = this.getAdvancedRegisters().find((each) => each.stepId === stepId);
    if (step) Object.assign(step, { value, state: getStateBeforeRun(step.accessType), isTyped: true });
  }

  /** Does nothing for -1. */
  removeAdvancedRegister(index: number) {
    if (index >= 0) this.getAdvancedRegisters().splice(index, 1);
  }

  removeAllAdvancedRegisters() {
    this.setAdvancedRegisters([]);
    this.setSelectedAdvancedRegisterTableRow(-1);
  }

  /** The copy follows the step, and has not run. */
  copyAdvancedRegister(index: number) {
    const step = this.getAdvancedRegisters()[index];
    if (!step) return;
    const copy = { ...step, stepId: createStepId(), state: getStateBeforeRun(step.accessType), accessResult: -1 };
    this.getAdvancedRegisters().splice(index + 1, 0, copy);
  }

  moveAdvancedRegisterUp(index: number) {
    this.swapSteps(index, index - 1);
  }

  moveAdvancedRegisterDown(index: number) {
    this.swapSteps(index, index + 1);
  }

  /** The selected step stays selected. */
  private swapSteps(index: number, other: number) {
    const steps = this.getAdvancedRegisters();
    const [moved, neighbour] = [steps[index], steps[other]];
    if (!moved || !neighbour) return;
    steps[index] = neighbour;
    steps[other] = moved;
    const selected = this.getSelectedAdvancedRegisterTableRow();
    if (selected === index) this.setSelectedAdvancedRegisterTableRow(other);
    if (selected === other) this.setSelectedAdvancedRegisterTableRow(index);
  }
}

/** The state of a step until its result is there. */
export function getStateBeforeRun(accessType: AdvancedRegisterAccessTypes) {
  if (accessType === WRITE) return RegisterStates.PENDING;
  return accessType === READ ? RegisterStates.UNINITIALIZED : RegisterStates.UNMODIFIED;
}

function registersOf(model: RegisterModel) {
  return model.groups.flatMap(({ registers }) => registers);
}

/** The first group with registers from `active` on, and round again. */
function findFilled<Group>(groups: readonly Group[], active: number, count: (group: Group) => number) {
  const start = active < groups.length ? active : 0;
  const order = [...groups.keys()].map((step) => (start + step) % groups.length);
  return order.find((index) => count(groups[index]!) > 0) ?? start;
}

/** Without a chosen group all registers are shown. */
function nameOf(group: { name: string } | undefined) {
  return group?.name ?? ALL;
}

function byAddress(a: RegisterEntry, b: RegisterEntry) {
  return a.address - b.address;
}

function byName(a: RegisterEntry, b: RegisterEntry) {
  if (a.name === b.name) return 0;
  return a.name < b.name ? -1 : 1;
}
