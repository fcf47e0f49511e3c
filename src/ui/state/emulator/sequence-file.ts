import { REGISTER_SEQUENCE_JSON_VERSION, REGISTER_SEQUENCE_SCHEMA } from '~/shared/constants';
import { type FunctionId, LogLevels } from '~/shared/enums';
import { isRecord } from '~/shared/is-record';
import { getJsonSchema } from '~/shared/json-schemas';
import { ipcMessage } from '~/shared/messages';
import { AdvancedRegisterAccessTypes, defaultDelay } from '~/shared/registers/model';
import { SDKCodes } from '~/shared/sdk-codes';
import { fs, path, socket } from '~/ui/bridge/bridge';
import { commonDialog, messageBox } from '~/ui/bridge/dialogs';
import { projectStore } from '~/ui/state/project/store';
import { askUser } from '~/ui/state/project/turns';
import { notify, report, shorten } from '~/ui/state/report';
import { getNodeName } from './emulator-status';
import { createRegisterFinder } from './node-registers';
import {
  type AccessStep,
  createStepId,
  type EmulatorRegStatusRecord,
  getHighestValue,
  getStateBeforeRun,
} from './register-status';
import { getEmulatorFullName, getEmulatorSettings, updateEmulatorSettings } from './settings';
import { changeEmulatorRegister, EMULATORS, getEmulatorRegister, getEmulatorStatus } from './store';

/** Register access sequences in JSON files. */

const { READ, WRITE, DELAY } = AdvancedRegisterAccessTypes;

/** What files call the kinds of access. */
const INSTRUCTIONS = { [READ]: 'read', [WRITE]: 'writeXbytes', [DELAY]: 'delay' };

type Fields = Record<string, unknown>;

// ------------------------------------------------------------------------------------------------------------- reading

/**
 * Replaces the sequence of an emulator, as a whole or not at all. A script hears of the outcome through the hub, and the user
 * of unsaved steps that it has replaced. Ask him first when he loads a file himself.
 */
export function loadAdvancedRegistersFile(id: FunctionId, filePath: string, restful: boolean) {
  const isUnsaved = hasUnsavedSteps(getEmulatorRegister(id));
  const failure = load(id, filePath);
  if (!restful) {
    const lines = failure.slice(0, -2).split('\n ');
    if (failure) notify('error', id, shorten(lines, (rest) => `and ${rest} more`).join('\n '));
  } else if (failure) {
    socket.emit(ipcMessage.VEXA_ANALYZER_REGS_FILE_NOT_LOADED, SDKCodes.QEL_SDK_FAILED, id, failure);
  } else {
    socket.emit(ipcMessage.VEXA_ANALYZER_REGS_FILE_LOADED, SDKCodes.QEL_SDK_SUCCESS, id);
    if (!isUnsaved) return;
    const text = `A script has loaded “${path.basename(filePath)}” in place of register steps that were not saved.`;
    report(id, LogLevels.WARN, text, { notice: true });
  }
}

/** Gives the reason when the file could not be taken. Scripts rely on these texts, with their endings. */
function load(id: FunctionId, filePath: string) {
  if (!filePath) return 'Unknown sequence file. ';
  const file = readJson(filePath);
  if (!isRecord(file)) return 'Invalid register sequence file. ';
  const schema = readSchema(file.schema);
  if (schema > REGISTER_SEQUENCE_SCHEMA) {
    return 'Unable to load register sequence file. File schema is not supported. ';
  }
  updateEmulatorSettings(id, { advancedRegisterFileLocation: filePath });
  const entries = schema === 1 ? file.sequence : file.regSequence;
  if (!Array.isArray(entries)) return 'Unable to load register sequence file. No register sequence found. ';

  const readStep = createStepReader(id);
  const steps = entries.map((entry: unknown) => (isRecord(entry) ? readStep(entry, schema) : 'Invalid entry'));
  const failures = steps.filter((step) => typeof step === 'string');
  if (failures.length > 0) {
    return `Unable to load register sequence file, errors detected:\n ${failures.map((line) => `${line}\n `).join('')}`;
  }
  changeEmulatorRegister(id, { steps: steps as AccessStep[], savedSteps: steps as AccessStep[] });
  return '';
}

function readJson(filePath: string): unknown {
  try {
    return JSON.parse(fs.readFileContent(path.normalize(filePath), 'utf8'));
  } catch {
    return undefined;
  }
}

/** Texts that are no number pass as the newest schema. */
function readSchema(schema: unknown) {
  if (typeof schema === 'number') return schema;
  return typeof schema === 'string' ? Number.parseInt(schema, 10) : Number.POSITIVE_INFINITY;
}

/** Makes a step of a file's entry, or says what is wrong with it. */
function createStepReader(id: FunctionId) {
  const status = getEmulatorStatus(id);
  const findRegister = createRegisterFinder(id);

  function canReach(node: number) {
    if (status.nodeNum !== -1) return node === status.nodeNum;
    return node === -1 || (node >= 0 && node < status.network.numDiscSubNodes);
  }

  return (entry: Fields, schema: number): AccessStep | string => {
    const { accessType, accessNode, value } = readAccess(entry, schema);
    const name = String(entry.name);
    const place = `${name} at node ${accessNode}`;
    if (accessType === undefined) return `Invalid instruction for ${place}`;
    if (!Number.isInteger(accessNode) || (accessType !== DELAY && !canReach(accessNode))) {
      return `Invalid node in ${accessType === WRITE ? 'write to' : 'read from'} ${place}`;
    }
    const register = accessType === DELAY ? { ...defaultDelay, functionId: id } : findRegister(name, accessNode);
    if (!register) return `Unknown register ${place}`;
    if (accessType === WRITE && register.access === 'R') return `Invalid register write to ${place}`;
    const highest = getHighestValue({ accessType, width: register.width });
    const isGood = value === undefined || (Number.isInteger(value) && value >= 0 && value <= highest);
    if (!isGood) return `Invalid data for ${place}`;
    return {
      ...register,
      stepId: createStepId(),
      node: getNodeName(status, accessNode),
      state: getStateBeforeRun(accessType),
      accessType,
      accessNode,
      ...(value !== undefined && { value }),
      ...(typeof entry.accessResult === 'number' && { accessResult: entry.accessResult }),
    };
  };
}

/** What is wanted of which node. Files with the results of a run, and those of schema 1, hold plain numbers. */
function readAccess(entry: Fields, schema: number) {
  const { instr, data, node = entry.accessNode ?? 0 } = entry;
  const word = String(instr ?? INSTRUCTIONS[entry.accessType as keyof typeof INSTRUCTIONS])
    .trim()
    .toLowerCase();
  return {
    accessType: [READ, WRITE, DELAY].find((type) => INSTRUCTIONS[type].toLowerCase() === word),
    accessNode: Number((schema === 1 ? entry.accessNode : node) ?? Number.NaN),
    value: data === undefined ? (entry.value as number | undefined) : readHex(String(data)),
  };
}

function readHex(text: string) {
  return /^\s*(0x)?[\da-f]+\s*$/i.test(text) ? Number.parseInt(text, 16) : Number.NaN;
}

// ------------------------------------------------------------------------------------------------------------- writing

/** Lets the user save the sequence as it is now. */
export async function saveAdvancedRegistersFile(id: FunctionId) {
  const { steps } = getEmulatorRegister(id);
  const { path: filePath } = await commonDialog(
    `emulator-registers-save-${id}`,
    {
      title: 'Save the register sequence file',
      filters: [{ name: 'Type', extensions: ['json'] }],
      defaultPath: getEmulatorSettings(id).advancedRegisterFileLocation || 'registers.json',
    },
    true,
    id,
  );
  if (!filePath) return;
  const kind = getJsonSchema('RegSequence');
  const failure = write(id, filePath, {
    $id: kind.id,
    schema: kind.currVersion,
    regSequence: steps.map(convertRegToJson),
  });
  if (failure) notify('error', id, failure);
  else changeEmulatorRegister(id, { savedSteps: steps });
}

/** Whether a file would hold other steps than the last one does. */
export function hasUnsavedSteps({ steps, savedSteps }: EmulatorRegStatusRecord) {
  const write = (list: AccessStep[]) => JSON.stringify(list.map(convertRegToJson));
  return steps.length > 0 && write(steps) !== write(savedSteps);
}

const [SAVE, LEAVE, GO_ON] = [0, 1, 2];

/** Asks before unsaved steps go with the window. False when the user would rather go on. */
export async function settleUnsavedSteps() {
  for (const id of EMULATORS) {
    while (hasUnsavedSteps(getEmulatorRegister(id))) {
      // What the emulator is called follows from the open project.
      const { isProjectOpen } = projectStore.getState();
      const sequence = isProjectOpen ? `The register sequence of ${getEmulatorFullName(id)}` : 'A register sequence';
      const question = {
        type: 'question',
        title: 'Unsaved Steps',
        buttons: ['Save...', 'Close without saving', 'Go on working'],
        cancelId: GO_ON,
        unseenId: LEAVE,
        message: `${sequence} has changes that are not saved.`,
      } as const;
      const wish = await askUser(() => messageBox('leave-register-steps', question, true));
      if (wish === LEAVE) break;
      if (wish !== SAVE) return false;
      await askUser(() => saveAdvancedRegistersFile(id));
    }
  }
  return true;
}

function convertRegToJson({ name, accessType, accessNode, value }: AccessStep) {
  const data = accessType === READ ? undefined : value.toString(16);
  return { name, data, instr: INSTRUCTIONS[accessType], node: String(accessNode) };
}

/** Writes for a script what became of each access. */
export function saveRegOutputFile(id: FunctionId, filePath: string) {
  const regSequence = getEmulatorRegister(id).steps.map(({ name, accessType, accessNode, value, accessResult }) => {
    return { name, accessType, accessNode, value, accessResult };
  });
  const failure = filePath
    ? write(id, filePath, { schema: REGISTER_SEQUENCE_JSON_VERSION, regSequence })
    : 'Failure saving file';
  if (failure) socket.emit(ipcMessage.VEXA_ANALYZER_REGS_FILE_NOT_SAVED, SDKCodes.QEL_SDK_FAILED, id, failure);
  else socket.emit(ipcMessage.VEXA_ANALYZER_REGS_FILE_SAVED, SDKCodes.QEL_SDK_SUCCESS, id);
}

/** Gives the reason when the file could not be written. */
function write(id: FunctionId, filePath: string, file: object) {
  try {
    fs.writeFileContent(filePath, JSON.stringify(file, null, 2));
  } catch (error) {
    return `Failed to save file: ${(error as Error | undefined)?.message || 'Unknown error'}`;
  }
  updateEmulatorSettings(id, { advancedRegisterFileLocation: filePath });
  return '';
}
