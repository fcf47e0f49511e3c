import { readUserFile, readUserText } from '~/node/user-files';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { Job, JobsByFunction, type Run } from '~/services/analyzer/job';
import type { Hub, RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, codeOf, SdkFailure } from '~/services/analyzer/sdk-call';
import { MAX_SPI_WRITE_BYTES, WAIT_SPI_WRITE_DATA_MS } from '~/shared/constants';
import { type OwnerControl, progressOf } from '~/shared/emulator';
import { ControlConstants, FileType, type FunctionId, InOutType } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { SpiBytes, SpiTransaction } from '~/shared/sdk-records';
import { moduleOf } from './module-of';
import { byteItems, parseDatText, SpiDatFile } from './spi-data-files';

const SPI = 0;

const NOT_EXECUTED = 'Problem executing SPI Owner transaction';
const NOT_PARSED =
  'Unable to parse DAT file. Payload expected in hex with data separated by spaces or commas eg. 0x1, 0x2 or 0xFF 0xAB';

export const emulatorSpiOwner = new JobsByFunction<SpiOwner>();

export const spiOwnerHandlers = {
  async VEXA_ANALYZER_EMULATOR_SPI_OWNER_START({ hub, sender }, id, _emulator, control) {
    try {
      refuseWhileRunning(emulatorSpiOwner.get(id));
      await controlOwner(id, ControlConstants.QEL_ANALYZER_CONTROL_START, control.nodeNum);
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_STARTED, { rc: SDKCodes.QEL_SDK_SUCCESS, id });
      startOwner(id, control, hub);
    } catch (error) {
      sender.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_NOT_STARTED, { rc: codeOf(error), id });
    }
  },

  async VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP({ hub }, id) {
    const isComplete = emulatorSpiOwner.stop(id);
    try {
      await controlOwner(id, ControlConstants.QEL_ANALYZER_CONTROL_STOP);
      await requireComplete(isComplete);
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOPPED, { rc: SDKCodes.QEL_SDK_SUCCESS, id });
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_NOT_STOPPED, { rc: codeOf(error), id });
    }
  },
} satisfies Partial<RequestHandlers>;

/** The analyzer would send the rest of that transfer to the other node, or begin its recording anew. */
export function refuseWhileRunning(transfer: { isRunning: boolean } | undefined) {
  if (transfer?.isRunning) throw new SdkFailure(SDKCodes.QEL_SDK_ROUTE_IN_USE, true);
}

/** Fails where the file that a transfer wrote is not complete. */
export async function requireComplete(isComplete: Promise<boolean | undefined> | undefined) {
  if ((await isComplete) === false) throw new SdkFailure(SDKCodes.QEL_SDK_FAILED, false);
}

function controlOwner(id: FunctionId, mode: ControlConstants, node?: number) {
  return callSdk(sdk.vexaa2_sdk_emulator_spi_initiator_control, moduleOf(id), SPI, mode, node);
}

function startOwner(id: FunctionId, control: OwnerControl, hub: Hub) {
  const owner = emulatorSpiOwner.get(id) ?? new SpiOwner(id, hub);
  emulatorSpiOwner.set(id, owner);
  owner.start(control);
}

/** Its message is what the user reads. */
class TransferFailure extends Error {}

/** Sends bytes through the SPI tunnel, piece by piece, and records what comes back. */
class SpiOwner {
  readonly #job = new Job();
  #progress = progressOf(0, 0);
  #startTime = '';
  /** For the bytes that are read back. */
  #file?: SpiDatFile;

  constructor(
    private readonly id: FunctionId,
    private readonly hub: Hub,
  ) {}

  get isRunning() {
    return this.#job.isRunning;
  }

  start(control: OwnerControl) {
    this.#job.start((run) => this.#transfer(run, control));
  }

  /** Answers whether the file is complete, if there is one. */
  async stop() {
    this.#job.stop();
    return this.#file?.close();
  }

  async #transfer(run: Run, control: OwnerControl) {
    this.#progress = progressOf(0, 0);
    this.#startTime = new Date().toISOString();
    try {
      await run.wait(this.#file?.close()); // the next file may be the same one
      this.#file = openReadBackFile(control);
      await run.wait(this.#file?.opened);
      const bytes = await run.wait(bytesToSend(control));
      if (bytes.length === 0) throw new TransferFailure(NOT_EXECUTED);
      await this.#send(run, bytes, control);
      await run.wait(requireComplete(this.#file?.close()));
      await this.#finish(run, SDKCodes.QEL_SDK_SUCCESS, '');
    } catch (error) {
      if (run.isOver) throw error;
      console.error('SPI owner transfer ended:', error);
      const rc = error instanceof SdkFailure ? error.code : SDKCodes.QEL_SDK_FAILED;
      await this.#finish(run, rc, error instanceof TransferFailure ? error.message : NOT_EXECUTED);
    }
  }

  /** Ends the transfer in the analyzer first: nobody has to stop it then, which could hit the next one. */
  async #finish(run: Run, rc: number, err: string) {
    const ending = controlOwner(this.id, ControlConstants.QEL_ANALYZER_CONTROL_STOP);
    await run.wait(ending.catch((error) => console.error(`SPI owner not stopped ${codeOf(error)}`)));
    void this.stop();
    const answer = { rc, id: this.id, progress: this.#progress, err };
    this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED, answer);
  }

  async #send(run: Run, bytes: number[] | Uint8Array, { transaction, outputType }: OwnerControl) {
    const { transactionMode, config } = transaction;
    const readsBack = transactionMode === 'atomic' && config.writeMode === 'write-read';
    const mostBytes = readsBack ? MAX_SPI_WRITE_BYTES - 1 : MAX_SPI_WRITE_BYTES;
    this.#progress = progressOf(bytes.length, 0);
    for (let start = 0; start < bytes.length; start += mostBytes) {
      const writeData = [...bytes.slice(start, start + mostBytes)];
      const transferred = start + writeData.length;
      const isLast = transferred === bytes.length;
      const answer = await this.#sendPiece(run, {
        ...transaction,
        config: { ...config, ssStayAsserted: isLast ? 0 : config.ssStayAsserted },
        numReadBytes: transactionMode === 'full-duplex' ? writeData.length : transaction.numReadBytes,
        numWriteBytes: writeData.length,
        writeData,
      });
      this.#progress = progressOf(bytes.length, transferred);
      const readBack = answer?.bytesRead ? answer.readData : [];
      if (readBack.length > 0) this.#file?.write(readBack, '\n');
      await run.pause(WAIT_SPI_WRITE_DATA_MS);
      const { id } = this;
      const received = byteItems(readBack);
      const report = { progress: this.#progress, received, outputType, id, now: this.#startTime };
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION, report);
    }
  }

  /** Every piece gets a second chance. */
  async #sendPiece(run: Run, piece: SpiTransaction): Promise<SpiBytes | undefined> {
    const send = () =>
      run.wait(callSdk(sdk.vexaa2_sdk_emulator_spi_initiator_transaction, moduleOf(this.id), SPI, piece));
    try {
      return await send();
    } catch (error) {
      codeOf(error); // only what the analyzer failed to do is worth another try
      console.error('SPI owner transaction failed. Retrying.');
      await run.pause(WAIT_SPI_WRITE_DATA_MS);
      return send();
    }
  }
}

function openReadBackFile({ transaction, outputType, outFileName }: OwnerControl): SpiDatFile | undefined {
  const isWanted = transaction.config.writeMode === 'write-read' && outputType === InOutType.FILE && outFileName;
  return isWanted ? new SpiDatFile(outFileName, 'a') : undefined;
}

async function bytesToSend(control: OwnerControl): Promise<number[] | Uint8Array> {
  const { inputType, inFileName, fileType, transaction } = control;
  if (inputType === InOutType.TEXT) return transaction.writeData;
  if (fileType === FileType.BIN) return readUserFile(inFileName);
  const text = await readUserText(inFileName).catch((cause: NodeJS.ErrnoException) => {
    throw cause.code === 'ENOENT' ? cause : new TransferFailure(NOT_PARSED, { cause });
  });
  const bytes = parseDatText(text);
  if (!bytes) throw new TransferFailure(NOT_PARSED);
  return bytes;
}
