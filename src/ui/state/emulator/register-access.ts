import { EmulatorType, type FunctionId, LogLevels } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import { getShortNodeName } from '~/shared/names';
import { type RegisterEntry, RegisterStates } from '~/shared/registers/model';
import { socket } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import { addEvents, getLogTable } from '~/ui/state/events';
import { notify, report } from '~/ui/state/report';
import { getNodeName } from './emulator-status';
import { createRegisterLogRow } from './register-log';
import { getRegisters, getTickedRegisters, takeValues } from './register-status';
import { getEmulatorSettings } from './settings';
import { getEmulatorRegister, getEmulatorStatus, isEmulatorLogging, updateEmulatorRegister } from './store';

/** Reads and writes the ticked registers of the emulated node. What the user has typed stays his until it is written. */

const { ACCESS_SUCCESS, ACCESS_ERROR, ACCESS_INVALID_ADDRESS, UNINITIALIZED, PENDING, UNMODIFIED, MODIFIED } =
  RegisterStates;

/** Never read, or not the last time: there is nothing to write. */
const WITHOUT_VALUE = [UNINITIALIZED, ACCESS_ERROR, ACCESS_INVALID_ADDRESS];

/** What the analyzer gives when it reads nothing. */
const NO_VALUE = 255;

export function readSelectedRegisters(id: FunctionId) {
  const addresses = getTickedRegisters(getEmulatorRegister(id).model).map(({ address, width }) => ({
    regAddr: address,
    width,
  }));
  if (addresses.length === 0) return;
  // The user wants to see what the node has, also in place of what he typed.
  updateEmulatorRegister(id, ({ model }) => {
    for (const register of getTickedRegisters(model)) register.isTyped = false;
  });
  const nodeNum = getEmulatorStatus(id).nodeNum;
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_GET_REGISTERS, id, getEmulatorSettings(id), nodeNum, addresses);
}

export function writeSelectedRegisters(id: FunctionId) {
  const selected = getTickedRegisters(getEmulatorRegister(id).model);
  const writes = selected
    .filter(({ state }) => !WITHOUT_VALUE.includes(state))
    .map(({ address, width, value }) => ({ regAddr: address, width, value }));
  const left = selected.length - writes.length;
  if (left > 0) {
    notify('info', id, `${left} selected ${left === 1 ? 'register has' : 'registers have'} no value to write.`);
  }
  if (writes.length === 0) return;
  const nodeNum = getEmulatorStatus(id).nodeNum;
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_SET_REGISTERS, id, getEmulatorSettings(id), nodeNum, writes);
}

/** Takes in the answers for one emulator, whoever asked, until the returned function is called. */
export function followRegisters(id: FunctionId) {
  return listenToHub({
    VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE: (answer) => answer.id === id && takeRead(answer),
    VEXA_ANALYZER_DEVICE_SET_REGISTERS_DONE: (answer) => answer.id === id && takeWritten(answer),
    VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE(answer) {
      if (answer.id === id) report(id, LogLevels.ERROR, `registers not read: ${answer.rc}`);
    },
    VEXA_ANALYZER_DEVICE_SET_REGISTERS_NOT_DONE(answer) {
      if (answer.id === id) report(id, LogLevels.ERROR, `registers not written: ${answer.rc}`);
    },
  });
}

type Answer = HubReports['VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE'][0];
type Result = Answer['rc']['regInfo']['regInfo'][number] & { register: RegisterEntry };

function takeRead(answer: Answer) {
  const { id } = answer;
  const results = pairResults(answer);
  const changed = results
    .filter(({ register }) => !register.isTyped)
    .map(({ register, status, value }) => {
      if (status === undefined) return { ...register, state: UNMODIFIED };
      if (status !== ACCESS_SUCCESS) return { ...register, value: NO_VALUE, state: status };
      return { ...register, value, state: value === register.value ? UNMODIFIED : MODIFIED };
    });
  updateEmulatorRegister(id, ({ model }) => takeValues(model, changed));
  logResults(answer, results, 'READ');
  if (results.some(({ status }) => status !== ACCESS_SUCCESS)) {
    notify('error', id, 'An error has occurred while retrieving one or more registers.');
  }
}

function takeWritten(answer: Answer) {
  const { id } = answer;
  const results = pairResults(answer);
  const changed = results.flatMap(({ register, status = UNMODIFIED, value }) => {
    const isWritten = status === ACCESS_SUCCESS;
    // After a failure the typed value can be written again, and another one may have been typed since.
    if (register.state === PENDING && !(isWritten && value === register.value)) return [];
    return [{ ...register, value: isWritten ? value : register.value, state: status }];
  });
  updateEmulatorRegister(id, ({ model }) => takeValues(model, changed));
  logResults(answer, results, 'WRITE');
  for (const { register, status } of results) {
    if (status !== ACCESS_SUCCESS) notify('error', id, `Error setting register ${register.name}.`);
  }
}

/** The results for the emulated node, in their order. Scripts may ask other nodes. */
function pairResults({ id, nodeNum, rc }: Answer) {
  const registers = getEmulatorRegister(id);
  if (nodeNum !== registers.nodeNum) return [];
  const byAddress = new Map(getRegisters(registers.model).map((register) => [register.address, register]));
  return rc.regInfo.regInfo.flatMap((result): Result[] => {
    const register = byAddress.get(result.regAddr);
    return register ? [{ ...result, value: result.value ?? NO_VALUE, register }] : [];
  });
}

function logResults({ id, nodeNum, now }: Answer, results: readonly Result[], access: 'READ' | 'WRITE') {
  if (getEmulatorSettings(id).emulatorType !== EmulatorType.SUB || !isEmulatorLogging(id)) return;
  const nodeName = access === 'READ' ? getNodeName(getEmulatorStatus(id), nodeNum) : getShortNodeName(nodeNum);
  const rows = results.map(({ register, value, status }) =>
    createRegisterLogRow(register, { access, nodeNum, nodeName, value, status, now }),
  );
  addEvents(getLogTable(id), rows);
}
