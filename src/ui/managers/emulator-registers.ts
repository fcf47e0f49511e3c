import { type FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { socket } from '~/ui/bridge/bridge';
import { joinStops, listenToHost, listenToHub } from '~/ui/bridge/listen';
import { takeRead, takeWritten } from '~/ui/state/emulator/register-access';
import { loadAdvancedRegistersFile, saveRegOutputFile } from '~/ui/state/emulator/sequence-file';
import { accessAllRegs, applyRegisterAccessSequence } from '~/ui/state/emulator/sequence-run';
import { updateEmulatorSettings } from '~/ui/state/emulator/settings';
import { changeEmulatorPeriProgram, changeEmulatorRegister } from '~/ui/state/emulator/store';
import { unlessUserIsAsked } from '~/ui/state/project/turns';
import { report } from '~/ui/state/report';

const { ERROR, INFO } = LogLevels;

/**
 * Takes in what became of accesses to registers, of their sequences and exports, and of files with peripheral commands,
 * whoever asked and whatever page is shown. It also does the sequence work that scripts ask for.
 */
export function startEmulatorRegisters() {
  return joinStops([
    listenToHost({
      VEXA_ANALYZER_DEVICE_EXPORT_REGISTERS_DONE(path, id) {
        report(id, INFO, 'Registers exported');
        if (path) updateEmulatorSettings(id, { exportFileLocation: path });
      },
      VEXA_ANALYZER_DEVICE_EXPORT_REGISTERS_NOT_DONE: (reason, id) =>
        report(id, ERROR, `- Error exporting registers: ${reason}!`),
    }),
    listenToHub({
      VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE: takeRead,
      VEXA_ANALYZER_DEVICE_SET_REGISTERS_DONE: takeWritten,
      VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE: ({ id, rc }) => report(id, ERROR, `registers not read: ${rc}`),
      VEXA_ANALYZER_DEVICE_SET_REGISTERS_NOT_DONE: ({ id, rc }) => report(id, ERROR, `registers not written: ${rc}`),

      VEXA_ANALYZER_REGS_FILE_LOAD: (id, sequencePath) =>
        nowOrNever('VEXA_ANALYZER_REGS_FILE_NOT_LOADED', id, () => loadAdvancedRegistersFile(id, sequencePath, true)),
      VEXA_ANALYZER_REGS_FILE_APPLY: (id) =>
        nowOrNever('VEXA_ANALYZER_REGS_FILE_NOT_APPLIED', id, () => applyRegisterAccessSequence(id, true)),
      VEXA_ANALYZER_REGS_FILE_SAVE: (id, outPath) =>
        nowOrNever('VEXA_ANALYZER_REGS_FILE_NOT_SAVED', id, () => saveRegOutputFile(id, outPath)),

      VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE(id, isRest, answer) {
        if (!answer.isOutdated) accessAllRegs(id, isRest, answer);
      },
      VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_NOT_DONE({ rc, id, isOutdated }) {
        if (isOutdated) return;
        changeEmulatorRegister(id, { isSequenceRunning: false });
        report(id, ERROR, `Register access failed : ${typeof rc === 'number' ? rc : rc.rtn}`);
      },

      VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE({ id, isOutdated }) {
        if (isOutdated) return;
        report(id, INFO, 'Peripheral Commands from file success');
        changeEmulatorPeriProgram(id, { running: false, error: false });
      },
      VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE({ rc, id, isOutdated }) {
        if (isOutdated) return;
        report(id, ERROR, `Peripheral Commands from file failed. ${getSdkErrStr(rc)} : ${rc}`);
        changeEmulatorPeriProgram(id, { running: false, error: true });
      },
    }),
  ]);
}

/** By the time that the user has answered, the script may have given up: its sequence would be written unexpectedly. */
async function nowOrNever(
  refusal: `VEXA_ANALYZER_REGS_FILE_NOT_${'LOADED' | 'APPLIED' | 'SAVED'}`,
  id: FunctionId,
  work: () => void,
) {
  if (await unlessUserIsAsked(work)) return;
  const text = 'The window of the application asks its user something. Please try again later.';
  socket.emit(ipcMessage[refusal], SDKCodes.QEL_SDK_FAILED, id, text, true);
}
