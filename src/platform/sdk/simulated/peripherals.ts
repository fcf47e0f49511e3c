/*
 * Reaches the simulated I2C devices behind a node in two ways: by a request with a list of
 * transactions, or by a command file whose steps run one after another. Both take the emulator's
 * run, check the place with isPlace and leave the transfer and its logging to accessPeripheral.
 * They differ on failure: a request fails as a whole, while a file step with a wrong place or an
 * unreachable node gets an error status and the next step runs.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { PeriFileType } from '~/shared/enums';
import { hex } from '~/shared/hex';
import { RegisterStates } from '~/shared/registers/model';
import { SDKCodes } from '~/shared/sdk-codes';
import { catchUp, runOf } from './emulator-run';
import { Failed } from './failures';
import type { Functions } from './functions';
import { nodeOf } from './network';
import { accessPeripheral } from './peripheral-access';
import { bytesIn, numberIn, readSteps, type StepResult, writeSteps } from './sequence-file';
import type { SimulatedAnalyzer } from './state';

/**
 * I2C addresses have 7 bits here, so they go from 0 to 127.
 */
const LAST_ADDRESS = 0x7f;

export const peripheralFunctions = {
  /** Answers with the transactions and what each read. */
  vexa_analyzer_emulator_peri_transaction(analyzer, power, request) {
    const run = runOf(analyzer, power);
    const { nodeId, periAddress, transactions } = request;
    if (!isPlace(analyzer, nodeId, periAddress)) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
    return {
      nodeId,
      periAddress,
      numTransactions: transactions.length,
      transactions: transactions.map(({ numWriteBytes, numReadBytes, writeBuffer }) => {
        // A count beyond the buffer takes what is there: 4 asked of a buffer of 2 bytes writes 2,
        // and the answer says 2 as well.
        const written = writeBuffer.slice(0, numWriteBytes);
        const device = { node: nodeId, address: periAddress };
        const readBuffer = accessPeripheral(analyzer, run, { ...device, written, readLength: numReadBytes });
        if (!readBuffer) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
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
      if (step.instr === 'delay') await pause(numberIn(step.data));
      // The run may have ended during the pause, so this check has to follow it and come before
      // the devices are touched.
      if (run.hasEnded) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
      catchUp(analyzer, run);
      const address = numberIn(step.address);
      if (step.instr === 'delay') {
        done.push({ ...step, status: RegisterStates.ACCESS_SUCCESS });
      } else if (!isPlace(analyzer, node, address)) {
        done.push({ ...step, status: RegisterStates.ACCESS_ERROR });
      } else {
        // A read step without a length takes one byte. Other steps read none, so no read is logged
        // for them.
        const length = step.instr === 'read' ? numberIn(step.length ?? '1') : 0;
        const written = bytesIn(step.data);
        const read = accessPeripheral(analyzer, run, { node, address, written, readLength: length });
        const status = read ? RegisterStates.ACCESS_SUCCESS : RegisterStates.ACCESS_ERROR;
        // A write that went through brings an empty array, which still counts as success but adds
        // no read text.
        done.push({ ...step, ...(read && length > 0 && { read: hexText(read) }), status });
      }
    }
    // Results are written once all steps are through, so a step that throws leaves them unwritten.
    await writeSteps(outputFile, 'periSequence', format, done);
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

function isPlace({ network }: SimulatedAnalyzer, node: number, address: number) {
  return nodeOf(network, node) !== undefined && address >= 0 && address <= LAST_ADDRESS;
}

function hexText(bytes: readonly number[]) {
  return bytes.map((byte) => hex(byte, 2)).join(' ');
}
