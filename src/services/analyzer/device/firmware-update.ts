import { setTimeout as pause } from 'node:timers/promises';
import { readUserFile } from '~/node/user-files';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { Job, type Run } from '~/services/analyzer/job';
import type { Hub } from '~/services/analyzer/requests';
import { callSdk } from '~/services/analyzer/sdk-call';
import { progressOf } from '~/shared/emulator';
import { ipcMessage } from '~/shared/messages';

/** What the analyzer takes to open its firmware image and to write into it. */
const QEL_ANALYZER_COMPONENT_DEVICE = 1;
const FLASH_IMAGE_FD = 256;
const CREATE_WRITE_TRUNCATE = 25;
const SEEK_TO_OFFSET = 1;

const CHUNK_BYTES = 448;
const WRITE_PAUSE_MS = 2;

const firmwareUpdate = new Job();

/** Also cancelled ones that still have a piece under way. */
let updatesUnderWay = 0;

/** Nobody may take the analyzer away then: half an image would be left in it. */
export function isFirmwareBeingWritten() {
  return updatesUnderWay > 0;
}

/** One update at a time: while one runs, nothing happens. */
export function startFirmwareUpdate(hub: Hub, imagePath: string) {
  firmwareUpdate.start(async (run) => {
    updatesUnderWay++;
    try {
      await updateFirmware(hub, run, imagePath);
    } catch (error) {
      if (!(error instanceof FailedStep)) throw error;
      console.error(error.message, error.cause);
      hub.emit(ipcMessage.UPDATE_FIRMWARE_ERROR, error.message);
    } finally {
      updatesUnderWay--;
    }
  });
}

/** Takes effect with the next piece that is written; once the whole image is written, the update is carried through. */
export function cancelFirmwareUpdate() {
  firmwareUpdate.stop();
}

async function updateFirmware(hub: Hub, run: Run, imagePath: string) {
  await step('Unable to lock flash.', callSdk(sdk.vexa_analyzer_device_flash_lock));
  const [component, file] = [QEL_ANALYZER_COMPONENT_DEVICE, FLASH_IMAGE_FD];
  const opening = callSdk(sdk.vexa_analyzer_device_file_open, component, file, CREATE_WRITE_TRUNCATE);
  const fileHandler = await step('Unable to open device file.', opening);
  const image = await step('Unable to read flash image!', readUserFile(imagePath));
  if (image.length === 0) throw new FailedStep('Flash image is empty!');

  for (let offset = 0; offset < image.length; offset += CHUNK_BYTES) {
    const bytes = image.subarray(offset, offset + CHUNK_BYTES);
    const chunk = { fileHandler, offset, seekOption: SEEK_TO_OFFSET, bytes };
    await step('Unable to write Flash image data.', callSdk(sdk.vexa_analyzer_device_file_write, component, chunk));
    const progress = progressOf(image.length, offset + bytes.length);
    hub.emit(ipcMessage.UPDATE_FIRMWARE_DOWNLOADING, progress);
    if (run.isOver) {
      hub.emit(ipcMessage.UPDATE_FIRMWARE_DOWNLOAD_CANCELED, progress);
      return;
    }
    await pause(WRITE_PAUSE_MS);
  }

  await step('Unable to close device file.', callSdk(sdk.vexa_analyzer_device_file_close, component, fileHandler));
  hub.emit(ipcMessage.UPDATE_FIRMWARE_DOWNLOAD_COMMIT);
  const verifying = callSdk(sdk.vexa_analyzer_device_file_crc, component, file, image);
  await step('Unable to verify Flash image CRC.', verifying);
  await step('Unable to finalize Flash image.', callSdk(sdk.vexa_analyzer_device_flash_write));
  hub.emit(ipcMessage.UPDATE_FIRMWARE_DOWNLOADED, progressOf(image.length, image.length));
}

/** Its message is what the user reads. */
class FailedStep extends Error {}

async function step<Result>(failure: string, work: Promise<Result>): Promise<Result> {
  try {
    return await work;
  } catch (cause) {
    throw new FailedStep(failure, { cause });
  }
}
