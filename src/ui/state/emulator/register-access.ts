/*
 * Turns the ticked registers of an emulator into read and write requests on the socket, and folds
 * the answers back into the register table and the log. The requests return nothing; their outcome
 * arrives later in takeRead or takeWritten. Both pair the answer with the registers of the current
 * model by address, drop what must not touch the table, store the rest, then log and notify. The
 * isTyped mark links the two directions: it shields a cell from incoming values until a read
 * request or a successful write clears it.
 */
import { EmulatorType, type FunctionId } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import { getShortNodeName } from '~/shared/names';
import { hasValue, NO_VALUE, type RegisterEntry, RegisterStates } from '~/shared/registers/model';
import { socket } from '~/ui/bridge/bridge';
import { isOfOther } from '~/ui/bridge/listen';
import { addEvents, getLogTable } from '~/ui/state/events';
import { notify, shorten } from '~/ui/state/report';
import { getNodeName } from './emulator-status';
import { createRegisterLogRow } from './register-log';
import { getRegisters, getTickedRegisters, takeValues } from './register-status';
import { getEmulatorSettings } from './settings';
import { getEmulatorRegister, getEmulatorStatus, isEmulatorLogging, updateEmulatorRegister } from './store';

/** Reads and writes the ticked registers of the emulated node. What the user has typed stays his until it is written. */

const { ACCESS_SUCCESS, NOT_WRITTEN, UNMODIFIED, MODIFIED } = RegisterStates;

export function readSelectedRegisters(id: FunctionId) {
  const selected = getTicked(id);
  if (selected.length === 0) return;
  // The user wants to see what the node has, also in place of what he typed.
  updateEmulatorRegister(id, ({ model }) => {
    // Has to happen before the answer arrives, because takeRead skips registers that are still
    // marked as typed.
    for (const register of getTickedRegisters(model)) register.isTyped = false;
  });
  const addresses = selected.map(({ address, width }) => ({ regAddr: address, width }));
  const { nodeNum } = getEmulatorStatus(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_GET_REGISTERS, id, getEmulatorSettings(id), nodeNum, addresses);
}

export function writeSelectedRegisters(id: FunctionId) {
  const selected = getTicked(id);
  if (selected.length === 0) return;
  const writable = selected.filter(({ access }) => access !== 'R');
  // With five registers ticked, one of them read-only and one of the others empty, writable holds
  // 4, writes 3 and left 1: three are sent and the user is told about one.
  const writes = writable.filter(hasValue).map(({ address, width, value }) => ({ regAddr: address, width, value }));
  const left = writable.length - writes.length;
  if (writable.length === 0) notify('info', id, 'The selected registers can only be read.');
  if (left > 0) {
    notify('info', id, `${left} selected ${left === 1 ? 'register has' : 'registers have'} no value to write.`);
  }
  if (writes.length === 0) return;
  const { nodeNum } = getEmulatorStatus(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_SET_REGISTERS, id, getEmulatorSettings(id), nodeNum, writes);
}

function getTicked(id: FunctionId) {
  const selected = getTickedRegisters(getEmulatorRegister(id).model);
  if (selected.length === 0) notify('info', id, 'No register is selected.');
  return selected;
}

type Answer = HubReports['VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE'][0];
/**
 * An entry of the answer joined with the register as the table held it when the answer came in.
 */
type Result = Answer['rc']['regInfo']['regInfo'][number] & { register: RegisterEntry };

export function takeRead(answer: Answer) {
  const { id } = answer;
  const results = pairResults(answer);
  const shown = leaveOutFailuresOfOthers(answer, results);
  const changed = shown
    .filter(({ register }) => !register.isTyped)
    .map(({ register, status, value }) => {
      // Without a status the value in the table stays, but the entry still counts as not
      // successful for the notification below.
      if (status === undefined) return { ...register, state: UNMODIFIED };
      if (status !== ACCESS_SUCCESS) return { ...register, value: NO_VALUE, state: status };
      // Compared with the value before this answer: a cell holding 16 that reads 18 becomes
      // MODIFIED, and reading 18 once more makes it UNMODIFIED.
      return { ...register, value, state: value === register.value ? UNMODIFIED : MODIFIED };
    });
  updateEmulatorRegister(id, ({ model }) => takeValues(model, changed));
  logResults(answer, results, 'READ');
  // Looks at shown instead of changed, so a failure at a typed register is reported too, with one
  // message for the whole answer.
  if (shown.some(({ status }) => status !== ACCESS_SUCCESS)) {
    notify('error', id, 'An error has occurred while retrieving one or more registers.');
  }
}

/** A failed write leaves the value in its cell, so that it can be written again. What was typed since stays too. */
export function takeWritten(answer: Answer) {
  const { id } = answer;
  const results = pairResults(answer);
  const shown = leaveOutFailuresOfOthers(answer, results);
  const failures = shown.filter(({ status }) => status !== ACCESS_SUCCESS);
  const changed = shown
    .filter(({ register, value }) => !register.isTyped || value === register.value)
    .flatMap(({ register, status, value }) => {
      if (status === ACCESS_SUCCESS) return { ...register, value, state: status, isTyped: false };
      return hasValue(register) ? { ...register, state: NOT_WRITTEN } : [];
    });
  updateEmulatorRegister(id, ({ model }) => takeValues(model, changed));
  logResults(answer, results, 'WRITE');
  const texts = failures.map(({ register }) => `Error setting register ${register.name}.`);
  for (const text of shorten(texts, (rest) => `Error setting ${rest} more ${rest === 1 ? 'register' : 'registers'}.`)) {
    notify('error', id, text);
  }
}

/** The results for the emulated node, in their order. Scripts may ask other nodes. */
function pairResults({ id, nodeNum, rc }: Answer) {
  const registers = getEmulatorRegister(id);
  // An answer for another node yields no results, hence no change to the table, no log rows and no
  // messages.
  if (nodeNum !== registers.nodeNum) return [];
  const byAddress = new Map(getRegisters(registers.model).map((register) => [register.address, register]));
  return rc.regInfo.regInfo.flatMap((result): Result[] => {
    const register = byAddress.get(result.regAddr);
    // Addresses that the model does not have are dropped; a missing value becomes NO_VALUE.
    return register ? [{ ...result, value: result.value ?? NO_VALUE, register }] : [];
  });
}

/** What another client could not read or write leaves the table as it is, and is told to that client. */
function leaveOutFailuresOfOthers({ askedBy }: Answer, results: readonly Result[]) {
  return isOfOther(askedBy) ? results.filter(({ status }) => status === ACCESS_SUCCESS) : results;
}

function logResults({ id, nodeNum, now }: Answer, results: readonly Result[], access: 'READ' | 'WRITE') {
  // Gets the unfiltered results, so failures of other clients are logged even though the table
  // ignores them.
  if (getEmulatorSettings(id).emulatorType !== EmulatorType.SUB || !isEmulatorLogging(id)) return;
  const nodeName = access === 'READ' ? getNodeName(getEmulatorStatus(id), nodeNum) : getShortNodeName(nodeNum);
  const rows = results.map(({ register, value, status }) =>
    createRegisterLogRow(register, { access, nodeNum, nodeName, value, status, now }),
  );
  addEvents(getLogTable(id), rows);
}
