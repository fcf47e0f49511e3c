import { type FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { socket } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import type { PeriProgramRecord } from '~/ui/state/emulator/peripheral-status';
import { loadAdvancedRegistersFile, saveRegOutputFile } from '~/ui/state/emulator/sequence-file';
import { accessAllRegs, applyRegisterAccessSequence } from '~/ui/state/emulator/sequence-run';
import { changeEmulatorPeriProgram, changeEmulatorRegister } from '~/ui/state/emulator/store';
import { inTurn } from '~/ui/state/project/turns';
import { report } from '~/ui/state/report';

const { ERROR, INFO } = LogLevels;

/**
 * Takes in what became of register access sequences and of files with peripheral commands, whoever ran them, and does
 * the sequence work that scripts ask for.
 */
export function startEmulatorRegisters() {
  return listenToHub({
    VEXA_ANALYZER_REGS_FILE_LOAD: (id, sequencePath) => inTurn(() => loadAdvancedRegistersFile(id, sequencePath, true)),
    VEXA_ANALYZER_REGS_FILE_APPLY: (id) => inTurn(() => applyRegisterAccessSequence(id, true)),
    VEXA_ANALYZER_REGS_FILE_SAVE: (id, outPath) => inTurn(() => saveRegOutputFile(id, outPath)),

    VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE(id, isRest, answer) {
      accessAllRegs(id, answer);
      if (isRest) socket.emit(ipcMessage.VEXA_ANALYZER_REGS_FILE_APPLIED, SDKCodes.QEL_SDK_SUCCESS);
    },
    VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_NOT_DONE({ rc, id }) {
      changeEmulatorRegister(id, { isSequenceRunning: false });
      report(id, ERROR, `Register access failed : ${typeof rc === 'number' ? rc : rc.rtn}`);
    },

    VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE({ id, input }) {
      report(id, INFO, 'Peripheral Commands from file success');
      const { fileType, inFile: inFileName, outFile: outFileName } = input;
      endPeripheralRun(id, { error: false, fileType, inFileName, outFileName });
    },
    VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE({ rc, id }) {
      report(id, ERROR, `Peripheral Commands from file failed. ${getSdkErrStr(rc)} : ${rc}`);
      endPeripheralRun(id, { error: true });
    },
  });
}

function endPeripheralRun(id: FunctionId, outcome: Partial<PeriProgramRecord>) {
  changeEmulatorPeriProgram(id, { ...outcome, running: false });
}
