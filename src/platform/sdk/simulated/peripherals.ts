import { setTimeout as pause } from 'node:timers/promises';
import { PeriFileType } from '../../../shared/enums';
import { hex } from '../../../shared/hex';
import { RegisterStates } from '../../../shared/registers/model';
import { SDKCodes } from '../../../shared/sdk-codes';
import { logTransaction } from './configuration-log';
import { type EmulatorRun, runOf } from './emulator-state';
import { Failed } from './failures';
import type { Functions } from './functions';
import { doDuties } from './main-node';
import { nodeOf } from './network';
import { canReach } from './register-access';
import { bytesIn, numberIn, readSteps, type StepResult, writeSteps } from './sequence-file';
import type { SimulatedAnalyzer } from './state';

const MEMORY_BYTES = 256;
const LAST_ADDRESS = 0x7f;

export const peripheralFunctions = {
  /** Answers with the transactions and what each read. */
  vexa_analyzer_emulator_peri_transaction(analyzer, power, request) {
    const run = runOf(analyzer, power);
    doDuties(analyzer, run);
    const { nodeId, periAddress, transactions } = request;
    if (!isThere(analyzer, run, nodeId, periAddress)) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
    return {
      nodeId,
      periAddress,
      numTransactions: transactions.length,
      transactions: transactions.map(({ numWriteBytes, numReadBytes, writeBuffer }) => {
        const written = writeBuffer.slice(0, numWriteBytes);
        const readBuffer = transfer(analyzer, run, nodeId, periAddress, written, numReadBytes);
        return { numWriteBytes: written.length, numReadBytes, writeBuffer: written, readBuffer };
      }),
    };
  },

  /** Runs the steps of a command file and writes them again with what came of each. */
  async vexaa2_sdk_peri_file(analyzer, power, fileType, node, inputFile, outputFile) {
    const run = runOf(analyzer, power);
    const format = fileType === PeriFileType.JSON ? 'json' : 'xml';
    const steps = await readSteps(inputFile, 'periSequence', format);
    const done: StepResult[] = [];
    for (const step of steps) {
      doDuties(analyzer, run);
      const address = numberIn(step.address);
      if (step.instr === 'delay') {
        await pause(numberIn(step.data));
        done.push({ ...step, status: RegisterStates.ACCESS_SUCCESS });
      } else if (!isThere(analyzer, run, node, address)) {
        done.push({ ...step, status: RegisterStates.ACCESS_ERROR });
      } else {
        const length = step.instr === 'read' ? numberIn(step.length ?? '1') : 0;
        const read = transfer(analyzer, run, node, address, bytesIn(step.data), length);
        done.push({ ...step, ...(length > 0 && { read: hexText(read) }), status: RegisterStates.ACCESS_SUCCESS });
      }
    }
    await writeSteps(outputFile, 'periSequence', format, done);
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

function isThere({ network }: SimulatedAnalyzer, run: EmulatorRun, node: number, address: number) {
  return canReach(run, node) && nodeOf(network, node) !== undefined && address >= 0 && address <= LAST_ADDRESS;
}

/** A device as I2C devices usually are: the first byte written chooses the register, reads and writes go on from there. */
function transfer(
  analyzer: SimulatedAnalyzer,
  run: EmulatorRun,
  node: number,
  address: number,
  written: readonly number[],
  readLength: number,
): number[] {
  const key = `${node}/${address}`;
  const device = run.peripherals.get(key) ?? { memory: new Uint8Array(MEMORY_BYTES), register: 0 };
  run.peripherals.set(key, device);

  const [register = device.register, ...values] = written;
  device.register = register % MEMORY_BYTES;
  const next = () => {
    const at = device.register;
    device.register = (at + 1) % MEMORY_BYTES;
    return at;
  };
  for (const value of values) device.memory[next()] = value;
  const read = Array.from({ length: readLength }, () => device.memory[next()]!);

  const log = (access: string, data: number[]) =>
    logTransaction(analyzer, run, node, {
      access,
      destination: 'PERIPHERAL',
      regAddr: 0,
      regName: '--',
      peripheralAddr: address,
      numBytes: data.length,
      data,
      retcode: RegisterStates.ACCESS_SUCCESS,
    });
  if (written.length > 0) log('WRITE', [...written]);
  if (readLength > 0) log('READ', read);
  return read;
}

function hexText(bytes: readonly number[]) {
  return bytes.map((byte) => hex(byte, 2)).join(' ');
}
