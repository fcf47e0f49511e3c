import { csvLine } from '~/node/csv';
import { getErrorMessage } from '~/node/error-message';
import { generateOutputFileName } from '~/node/output-names';
import { replaceFile } from '~/node/user-files';
import type { EmulatorRequest } from '~/shared/emulator';
import { EmulatorType, FunctionId } from '~/shared/enums';
import { hex } from '~/shared/hex';
import type { Preferences } from '~/shared/preferences';
import { hasValue, type RegisterEntry } from '~/shared/registers/model';
import { getTransceiverFromPart, Transceivers } from '~/shared/transceivers';
import { type Handlers, sendTo } from './channels';
import type { MainWindow } from './main-window';

export function registerExportChannels(mainWindow: Pick<MainWindow, 'window'>) {
  return {
    VEXA_ANALYZER_DEVICE_EXPORT_REGISTERS: async (page, emulator, registers, functionId, projectName, preferences) => {
      if (!mainWindow.window) return;
      try {
        const path = await exportRegisters({ emulator, registers, functionId, projectName, preferences });
        sendTo(page, 'VEXA_ANALYZER_DEVICE_EXPORT_REGISTERS_DONE', path, functionId);
      } catch (error) {
        sendTo(page, 'VEXA_ANALYZER_DEVICE_EXPORT_REGISTERS_NOT_DONE', (error as Error).message, functionId);
      }
    },
  } satisfies Partial<Handlers>;
}

export interface RegisterExport {
  emulator: EmulatorRequest;
  registers: readonly RegisterEntry[];
  functionId: FunctionId;
  projectName: string;
  preferences: Pick<Preferences, 'fileExportFormat' | 'fileExportDirectory'>;
}

/** Writes the registers with their present values and answers the path. A failure's message is made for the user. */
export async function exportRegisters(request: RegisterExport) {
  const { fileExportDirectory, fileExportFormat } = request.preferences;
  const format = fileExportFormat === '.json' ? '.json' : '.csv';
  const path = generateOutputFileName('export-regs', request.projectName, fileExportDirectory, format);
  const text = format === '.json' ? describeAsJson(request) : describeAsCsv(request);
  try {
    await replaceFile(path, text);
  } catch (error) {
    console.error(`The registers could not be written to ${path}:`, error);
    const reason = getErrorMessage(error).replace(/\.$/, ''); // the page ends the sentence
    throw new Error(`Error exporting ${format} file from registers. ${reason}`);
  }
  return path;
}

const COLUMNS = ['Reg Addr', 'Reg Name', 'Reg Value', 'Reset Value'];

function describeAsCsv(request: RegisterExport) {
  try {
    const head = csvLine(['Node Type', isMain(request) ? 'Main' : 'Sub', 'Part Number', partNumberText(request)]);
    return [head, csvLine(COLUMNS), ...getRegistersForExport(request.registers).map(csvLine)].join('\n');
  } catch (error) {
    throw new Error(`Error preparing registers for export: ${error}`);
  }
}

/** One row for each register, its fields in the order of the columns. Both values look alike, so that they can be compared. */
function getRegistersForExport(registers: readonly RegisterEntry[]) {
  return registers.map((register) => {
    const { address, name, width, value, reset } = register;
    const describe = (number: number) => hex(number, width / 4);
    return [hex(address, 4), name, hasValue(register) ? describe(value) : '--', describe(Number(reset))];
  });
}

/** Every number is written as "0x" text, the width too. */
function describeAsJson(request: RegisterExport) {
  const content = {
    nodeType: isMain(request) ? 'main' : 'sub',
    partNumber: partNumberText(request),
    registers: request.registers.map((register) => {
      const { name, description, address, width, access } = register;
      const value = hasValue(register) ? register.value : '--';
      return { name, description, address, value, width, reset: Number(register.reset), access };
    }),
  };
  return JSON.stringify(content, (_key, value) => (typeof value === 'number' ? `0x${value.toString(16)}` : value), 2);
}

function isMain({ emulator, functionId }: RegisterExport) {
  return emulator.emulatorType === undefined
    ? functionId === FunctionId.Emulator1
    : emulator.emulatorType === EmulatorType.MAIN;
}

function partNumberText({ emulator: { vexaTransceiver } }: RegisterExport) {
  const isListed = vexaTransceiver !== undefined && vexaTransceiver < Transceivers.length;
  return isListed ? getTransceiverFromPart(vexaTransceiver).exportName : 'Unknown';
}
