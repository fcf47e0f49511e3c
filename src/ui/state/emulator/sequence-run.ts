import { EmulatorType, type FunctionId, LogLevels } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import {
  AdvancedRegisterAccessTypes,
  DELAY,
  NO_VALUE,
  type RegisterEntry,
  RegisterStates,
} from '~/shared/registers/model';
import { SDKCodes } from '~/shared/sdk-codes';
import type { RegisterAccess } from '~/shared/sdk-records';
import { socket } from '~/ui/bridge/bridge';
import { isOfOther } from '~/ui/bridge/listen';
import { addEvents, getLogTable } from '~/ui/state/events';
import { notify, report, shorten } from '~/ui/state/report';
import { getNodeName } from './emulator-status';
import { createRegisterFinder } from './node-registers';
import { createRegisterLogRow } from './register-log';
import { type AccessStep, getRegisters, getStateBeforeRun, takeValues } from './register-status';
import { hasUnsavedSteps } from './sequence-file';
import { getEmulatorSettings } from './settings';
import {
  getEmulatorIndex,
  getEmulatorRegister,
  getEmulatorStatus,
  isEmulatorLogging,
  isEmulatorRunning,
  updateEmulatorRegister,
} from './store';

/** Runs the register access sequence of an emulator as one request, and takes its results in. */

const { ACCESS_SUCCESS, ACCESS_ERROR, NOT_WRITTEN, PENDING, UNKNOWN } = RegisterStates;

/** The analyzer's words for the kinds of access. */
const ACCESS_TEXTS = {
  [AdvancedRegisterAccessTypes.READ]: 'read',
  [AdvancedRegisterAccessTypes.WRITE]: 'write',
  [AdvancedRegisterAccessTypes.DELAY]: DELAY,
};

/** The last run of each emulator, with its steps as they were then: they may have been moved or replaced since. */
const lastRuns = new Map<FunctionId, { steps: readonly AccessStep[]; restful: boolean }>();

export function applyRegisterAccessSequence(id: FunctionId, restful: boolean) {
  const misfits = findMisfits(id);
  if (misfits) {
    if (restful) socket.emit(ipcMessage.VEXA_ANALYZER_REGS_FILE_NOT_APPLIED, SDKCodes.QEL_SDK_FAILED, id, misfits);
    else notify('error', id, misfits);
    return;
  }
  updateEmulatorRegister(id, (registers) => {
    const table = new Map(getRegisters(registers.model).map((register) => [register.address, register]));
    for (const step of registers.steps) {
      step.accessResult = -1;
      step.isTyped = false;
      if (step.accessType === AdvancedRegisterAccessTypes.DELAY) continue;
      step.state = getStateBeforeRun(step.accessType);
      const register = step.accessNode === registers.nodeNum ? table.get(step.address) : undefined;
      if (!register) continue;
      if (register.state !== PENDING) Object.assign(register, { value: step.value, state: step.state });
      register.isTyped = false;
    }
    registers.isSequenceRunning = true;
  });

  const { steps } = getEmulatorRegister(id);
  lastRuns.set(id, { steps, restful });
  const accesses = steps.map(({ accessType, accessNode, address, width, value }): RegisterAccess => {
    const power = getEmulatorIndex(id);
    return { power, nodeNum: accessNode, accessType: ACCESS_TEXTS[accessType], regAddr: address, width, value };
  });
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS, id, getEmulatorSettings(id), accesses, 0, restful);
}

/** The sequence outlives its network. In another one its values could reach other registers. */
function findMisfits(id: FunctionId) {
  if (!isEmulatorRunning(id)) return ''; // there is no network to compare with, and the analyzer refuses the run
  const findRegister = createRegisterFinder(id);
  const lines = getEmulatorRegister(id)
    .steps.filter(({ accessType, name, accessNode, address, width }) => {
      if (accessType === AdvancedRegisterAccessTypes.DELAY) return false;
      const register = findRegister(name, accessNode);
      return register?.address !== address || register.width !== width;
    })
    .map(({ name, accessNode }) => `Unknown register ${name} at node ${accessNode}`);
  if (lines.length === 0) return '';
  return `The register sequence was made for another network:\n ${shorten([...new Set(lines)], (rest) => `and ${rest} more`).join('\n ')}`;
}

type SequenceAnswer = HubReports['VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE'][2];

/**
 * Takes in the results of a run, for the sequence, the table of the emulated node and the configuration log. Other clients have
 * sequences of their own: of theirs the user sees only what they have changed.
 */
export function accessAllRegs(id: FunctionId, restful: boolean, answer: SequenceAnswer) {
  const { emulatorType = EmulatorType.SUB } = getEmulatorSettings(id);
  const registers = getEmulatorRegister(id);
  const table = getRegisters(registers.model, emulatorType);
  const isOwn = !isOfOther(answer.askedBy);
  const steps = isOwn ? [...registers.steps] : [];
  const run = lastRuns.get(id);
  // The answer is to an earlier run when a script has started its sequence while the user's paused, or the other way round.
  const results = pairResults(steps, run?.restful === restful ? run.steps : [], answer);
  const failures: string[] = [];

  for (const { step, isOther, accessType, nodeNum, value, status = UNKNOWN } of results) {
    if (!step) continue;
    const isFailed = status !== ACCESS_SUCCESS;
    const state = isFailed && step.accessType === AdvancedRegisterAccessTypes.WRITE ? NOT_WRITTEN : status;
    if (!step.isTyped && !isOther) steps[steps.indexOf(step)] = { ...step, value, state, accessResult: status };
    if (isFailed) {
      failures.push(`Error with ${accessType} to register ${step.name} at node ${nodeNum}`);
    }
  }
  const describeRest = (rest: number) => `${rest} more register ${rest === 1 ? 'access' : 'accesses'} failed`;
  for (const text of shorten(failures, describeRest)) notify('error', id, text);

  const shown = results.filter(({ nodeNum, accessType, status }) => {
    return nodeNum === registers.nodeNum && accessType !== DELAY && (isOwn || status === ACCESS_SUCCESS);
  });
  const isUnsaved = hasUnsavedSteps(registers);
  updateEmulatorRegister(id, (changed) => {
    takeValues(
      changed.model,
      table.flatMap((register) => mergeResults(register, shown)),
    );
    if (!isOwn) return;
    Object.assign(changed, { steps, isSequenceRunning: false });
    if (!isUnsaved) changed.savedSteps = steps; // the analyzer may have written other values than it was given
  });
  if (emulatorType === EmulatorType.SUB) logResults(id, table, results, answer.now);
  if (isOwn) report(id, LogLevels.INFO, 'Register sequence run');
}

interface Result extends RegisterAccess {
  /** As it is now; none when it has gone or become another one. */
  step?: AccessStep;
  /** A file was loaded since, and its step writes another value: that has not been run. */
  isOther?: boolean;
}

/** Finds the step of each result: the one that has run, wherever it stands now, or what a loaded file has in its place. */
function pairResults(
  steps: readonly AccessStep[],
  run: readonly AccessStep[],
  { rc, firstGlbIdx }: SequenceAnswer,
): Result[] {
  const byId = new Map(steps.map((step) => [step.stepId, step]));
  const isReplaced = !run.some(({ stepId }) => byId.has(stepId));
  return rc.accessInfo.accessInfo.map((access, position) => {
    const place = firstGlbIdx + position;
    const ran = run[place];
    const step = ran && (isReplaced ? steps[place] : byId.get(ran.stepId));
    const result = { ...access, value: access.value ?? NO_VALUE };
    if (!step || !isResultOf(access, step)) return result;
    if (step.accessType === AdvancedRegisterAccessTypes.READ) return { ...result, step };
    // Where the analyzer has written nothing, or gives no value, a write keeps its own: it can be run again.
    const written = access.status === ACCESS_SUCCESS ? access.value : undefined;
    return { ...result, value: written ?? ran.value, step, isOther: isReplaced && step.value !== ran.value };
  });
}

function isResultOf({ regAddr, nodeNum, accessType }: RegisterAccess, step: AccessStep) {
  return regAddr === step.address && nodeNum === step.accessNode && accessType === ACCESS_TEXTS[step.accessType];
}

/** The last value that is known, and the last failure. Nothing for a register that stays as it is. */
function mergeResults(register: RegisterEntry, results: readonly Result[]): RegisterEntry | [] {
  const own = results.filter(({ regAddr }) => regAddr === register.address);
  if (own.length === 0 || register.isTyped) return [];
  const { value } = own.findLast(({ status }) => status === ACCESS_SUCCESS) ?? register;
  const failure = own.findLast(({ status }) => status !== ACCESS_SUCCESS);
  if (!failure) return { ...register, value, state: ACCESS_SUCCESS };
  return { ...register, value, state: failure.accessType === 'write' ? NOT_WRITTEN : ACCESS_ERROR };
}

function logResults(id: FunctionId, table: readonly RegisterEntry[], results: readonly Result[], now: string) {
  if (!isEmulatorLogging(id)) return;
  const status = getEmulatorStatus(id);
  const rows = results.flatMap((result) => {
    const register = table.find(({ address }) => address === result.regAddr);
    if (!register) return [];
    const [access, nodeName] = [result.accessType.toUpperCase(), getNodeName(status, result.nodeNum)];
    return [createRegisterLogRow(register, { ...result, access, nodeName, now })];
  });
  addEvents(getLogTable(id), rows);
}
