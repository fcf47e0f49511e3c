import { defaultEmulatorPartVexaA1Hi, defaultEmulatorPartVexaA1Std } from '~/shared/analyzers';
import { EmulatorType, FunctionId } from '~/shared/enums';
import { NO_NODE } from '~/shared/names';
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

/** What the register pages of an emulator show and edit. */
export interface EmulatorRegStatusRecord {
  /** The emulated node at the last discovery. */
  nodeNum: number;
  /** The tab that the register panel shows. */
  tab: number;

  /** The registers of the emulated node. */
  model: RegisterModel;
  /** The shown group; a part with more groups may have left it behind. */
  group: number;
  /** The register with the picture; -1 for none. */
  selectedAddress: number;

  /** The register access sequence. */
  steps: AccessStep[];
  /** Those that a file has: the last one that was loaded or saved. */
  savedSteps: AccessStep[];
  /** Place of the selected step; -1 for none. */
  selectedStep: number;
  isSequenceRunning: boolean;

  /** Whose registers the user wants to pick for the sequence; -1 for the main node. */
  chosenNode: number;
  /** Whose registers are offered: another node's where the network has no such node. */
  listNode: number;
  listModel: RegisterModel;
  listGroup: number;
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

/** Shared: never change one in place. */
export const defaultEmulatorRegStatus: EmulatorRegStatusRecord[] = [
  newRegStatus(FunctionId.Emulator1, defaultEmulatorPartVexaA1Std),
  newRegStatus(FunctionId.Emulator2, defaultEmulatorPartVexaA1Hi),
];

function newRegStatus(functionId: FunctionId, part: PartNumber): EmulatorRegStatusRecord {
  return {
    nodeNum: NO_NODE,
    tab: 0,
    model: getRegisterModel(functionId, part, true),
    group: 0,
    selectedAddress: -1,
    steps: [],
    savedSteps: [],
    selectedStep: -1,
    isSequenceRunning: false,
    chosenNode: -1,
    listNode: -1,
    listModel: getRegisterModel(functionId, part, false),
    listGroup: 0,
  };
}

// ----------------------------------------------------------------------------------------------------- register models

const { ANY, MAIN } = EmulatorType;

/** The registers that a node of the role has, by address. */
export function getRegisters(model: RegisterModel, role = ANY) {
  return registersOf(model).filter(matches(role)).sort(byAddress);
}

export function findRegister(model: RegisterModel, address: number) {
  return registersOf(model).find((register) => register.address === address);
}

export function getTickedRegisters(model: RegisterModel) {
  return registersOf(model).filter(({ checked }) => checked);
}

/** Without a chosen group all registers are shown. */
export function isAllShown(model: RegisterModel, group: number) {
  return (model.groups[group]?.name ?? ALL) === ALL;
}

/** The rows of a group: all registers by name, those of any other group by address. */
export function getGroupRegisters(model: RegisterModel, group: number, role = ANY) {
  const registers = registersOf(model).filter(matches(role));
  if (isAllShown(model, group)) return registers.sort(byName);
  const { name, registers: own } = model.groups[group]!;
  if (name === FAVORITES) return registers.filter(({ favorite }) => favorite).sort(byAddress);
  if (name === SELECTED) return registers.filter(({ checked }) => checked).sort(byAddress);
  return own.filter(matches(role)).sort(byAddress);
}

/** The group, or the next one that has something to show, and round again. */
export function findFilledGroup(model: RegisterModel, group: number, role = ANY) {
  const count = model.groups.length;
  const start = group < count ? group : 0;
  const order = [...model.groups.keys()].map((step) => (start + step) % count);
  return order.find((index) => getGroupRegisters(model, index, role).length > 0) ?? start;
}

/** What the user has marked stays marked, where the new model still has it: each start brings one. */
export function takeMarks(model: RegisterModel, latest: RegisterModel) {
  const marks = new Map(registersOf(latest).map(({ name, favorite, checked }) => [name, { favorite, checked }]));
  for (const register of registersOf(model)) Object.assign(register, marks.get(register.name));
  return model;
}

/** Takes over what the node has, by address. */
export function takeValues(
  draft: RegisterModel,
  updates: readonly Pick<RegisterEntry, 'address' | 'value' | 'state' | 'isTyped'>[],
) {
  const values = new Map(updates.map((update) => [update.address, update]));
  for (const register of registersOf(draft)) {
    const update = values.get(register.address);
    if (update) Object.assign(register, { value: update.value, state: update.state, isTyped: update.isTyped });
  }
}

/** Keeps a value until it is written, with the next ones that are. */
export function typeValue(draft: RegisterModel, address: number, value: number) {
  const register = findRegister(draft, address);
  if (register) Object.assign(register, { value, state: RegisterStates.PENDING, isTyped: true, checked: true });
}

function registersOf(model: RegisterModel) {
  return model.groups.flatMap(({ registers }) => registers);
}

function matches(role: EmulatorType) {
  const name = role === MAIN ? 'MAIN' : 'SUB';
  return ({ node }: RegisterEntry) => role === ANY || node === name || node === 'BOTH';
}

function byAddress(a: RegisterEntry, b: RegisterEntry) {
  return a.address - b.address;
}

function byName(a: RegisterEntry, b: RegisterEntry) {
  if (a.name === b.name) return 0;
  return a.name < b.name ? -1 : 1;
}

// ---------------------------------------------------------------------------------------------- register access sequence

const { READ, WRITE, DELAY } = AdvancedRegisterAccessTypes;

let lastStepId = 0;

export function createStepId() {
  return ++lastStepId;
}

export const MAX_DELAY_MS = 100_000;

/** For a step of this kind, typed or from a file. */
export function getHighestValue({ accessType, width }: Pick<AccessStep, 'accessType' | 'width'>) {
  return accessType === DELAY ? MAX_DELAY_MS : 2 ** width - 1;
}

/** The state of a step until its result is there. */
export function getStateBeforeRun(accessType: AdvancedRegisterAccessTypes) {
  if (accessType === WRITE) return RegisterStates.PENDING;
  return accessType === READ ? RegisterStates.UNINITIALIZED : RegisterStates.UNMODIFIED;
}

/** The register is read where it can only be read, else written. */
export function createStep(register: RegisterEntry, accessNode: number, node: string): AccessStep {
  const accessType = register.access === 'R' ? READ : WRITE;
  const state = getStateBeforeRun(accessType);
  return { ...register, stepId: createStepId(), node, state, accessType, accessResult: -1, accessNode };
}

export function createDelay(functionId: FunctionId, accessNode: number): AccessStep {
  return { ...defaultDelay, stepId: createStepId(), functionId, accessType: DELAY, accessNode };
}

/** Keeps the value of a step until it has run; does nothing once the step has gone. */
export function typeStepValue({ steps }: EmulatorRegStatusRecord, stepId: number, value: number) {
  const step = steps.find((each) => each.stepId === stepId);
  if (step) Object.assign(step, { value, state: getStateBeforeRun(step.accessType), isTyped: true });
}

/** The copy follows the step, and has not run. */
export function copyStep({ steps }: EmulatorRegStatusRecord, index: number) {
  const step = steps[index]!;
  const copy = { ...step, stepId: createStepId(), state: getStateBeforeRun(step.accessType), accessResult: -1 };
  steps.splice(index + 1, 0, copy);
}

/** Changes places with its neighbour, where there is one. The selected step stays selected. */
export function moveStep(draft: EmulatorRegStatusRecord, index: number, by: 1 | -1) {
  const { steps, selectedStep } = draft;
  const other = index + by;
  const [moved, neighbour] = [steps[index], steps[other]];
  if (!moved || !neighbour) return;
  steps[index] = neighbour;
  steps[other] = moved;
  if (selectedStep === index) draft.selectedStep = other;
  if (selectedStep === other) draft.selectedStep = index;
}

/** The results of another network mean nothing in the next one; the steps stay. */
export function forgetResults({ steps }: EmulatorRegStatusRecord) {
  for (const step of steps) {
    Object.assign(step, { state: getStateBeforeRun(step.accessType), accessResult: -1 });
    if (step.accessType === READ) step.value = Number.parseInt(step.reset, 16);
  }
}
