import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { Job, JobsByFunction, type Run } from '~/services/analyzer/job';
import type { Hub, RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, codeOf, SdkFailure } from '~/services/analyzer/sdk-call';
import { beginTake } from '~/services/analyzer/takes';
import { MAX_SPI_READ_BYTES, WAIT_SPI_READ_DATA_MS } from '~/shared/constants';
import { ControlConstants, FileType, type FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { SpiBytes, SpiResponderControl } from '~/shared/sdk-records';
import { moduleOf } from './module-of';
import { SpiBinFile, SpiDatFile } from './spi-data-files';
import { refuseWhileRunning, requireComplete } from './spi-owner';

const SPI = 0;

export const emulatorSpiResponder = new JobsByFunction<SpiResponder>();

export const spiResponderHandlers = {
  async VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START({ hub, sender }, id, _emulator, wanted) {
    try {
      refuseWhileRunning(emulatorSpiResponder.get(id));
      const control = await beginTake(wanted.outFileName, async (outFileName) => {
        const started = { ...wanted, outFileName };
        await controlResponder(id, ControlConstants.QEL_ANALYZER_CONTROL_START, started);
        await startResponder(id, started, hub);
        return started;
      });
      const rc = SDKCodes.QEL_SDK_SUCCESS;
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED, { rc, id, control });
    } catch (error) {
      sender.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_NOT_STARTED, { rc: codeOf(error), id });
    }
  },

  /** Answers everybody: the recording has ended for all, whatever the analyzer says. */
  async VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOP({ hub }, id) {
    const isComplete = emulatorSpiResponder.stop(id);
    try {
      await controlResponder(id, ControlConstants.QEL_ANALYZER_CONTROL_STOP);
      await requireComplete(isComplete);
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOPPED, { rc: SDKCodes.QEL_SDK_SUCCESS, id });
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_NOT_STOPPED, { rc: codeOf(error), id });
    }
  },
} satisfies Partial<RequestHandlers>;

function controlResponder(id: FunctionId, mode: ControlConstants, control: Partial<SpiResponderControl> = {}) {
  return callSdk(sdk.vexaa2_sdk_emulator_spi_responder_control, moduleOf(id), SPI, mode, control);
}

function startResponder(id: FunctionId, control: SpiResponderControl, hub: Hub) {
  const responder = emulatorSpiResponder.get(id) ?? new SpiResponder(id, hub);
  emulatorSpiResponder.set(id, responder);
  return responder.start(control);
}

/** Records into a file what an emulated node receives through the SPI tunnel. */
class SpiResponder {
  readonly #job = new Job();
  #file?: SpiDatFile | SpiBinFile;

  constructor(
    private readonly id: FunctionId,
    private readonly hub: Hub,
  ) {}

  get isRunning() {
    return this.#job.isRunning;
  }

  async start(control: SpiResponderControl) {
    await this.#file?.close(); // the next file may be the same one
    const file = await this.#open(control);
    this.#job.start((run) => this.#record(run, file));
  }

  /** Answers whether the file is complete. */
  async stop() {
    this.#job.stop();
    return this.#file?.close();
  }

  async #open({ fileType, outFileName }: SpiResponderControl) {
    const file = fileType === FileType.DAT ? new SpiDatFile(outFileName, 'w') : new SpiBinFile(outFileName, 'w');
    this.#file = file;
    try {
      await file.opened;
      return file;
    } catch (error) {
      console.error('No file for the received SPI data:', error);
      this.#endInAnalyzer();
      throw new SdkFailure(SDKCodes.QEL_SDK_FAILED, false);
    }
  }

  async #record(run: Run, file: SpiDatFile | SpiBinFile) {
    const { id } = this;
    let isReceiving = false;
    try {
      for (;;) {
        const read = callSdk(sdk.vexaa2_sdk_emulator_spi_responder_read, moduleOf(id), SPI, MAX_SPI_READ_BYTES);
        const received: SpiBytes | undefined = await run.wait(read);
        const wasReceiving: boolean = isReceiving;
        const bytes = received?.bytesRead ? received.readData : [];
        isReceiving = bytes.length > 0;
        if (isReceiving) file.write(bytes);
        // A full answer may leave more behind, which a busy tunnel would lose with the stop.
        await run.pause(bytes.length < MAX_SPI_READ_BYTES ? WAIT_SPI_READ_DATA_MS : 0);
        if (isReceiving !== wasReceiving) {
          this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_TRANSACTION, isReceiving, id);
        }
      }
    } catch (error) {
      if (run.isOver) throw error;
      console.error('Recording of SPI data ended:', error);
      void this.stop();
      this.#endInAnalyzer();
      const rc = error instanceof SdkFailure ? error.code : SDKCodes.QEL_SDK_FAILED;
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_FINISHED, { rc, id });
    }
  }

  #endInAnalyzer() {
    controlResponder(this.id, ControlConstants.QEL_ANALYZER_CONTROL_STOP).catch((error) =>
      console.error(`SPI responder not stopped ${codeOf(error)}`),
    );
  }
}
