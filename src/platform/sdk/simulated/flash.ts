import { crc32 } from 'node:zlib';
import { SDKCodes } from '~/shared/sdk-codes';
import { Failed } from './failures';
import type { Functions } from './functions';
import type { FlashState, SimulatedAnalyzer } from './state';

/** Number of the file that holds a new firmware image. */
const FLASH_IMAGE = 256;

export function newFlash(): FlashState {
  return { isLocked: false, filesOpened: 0 };
}

export const flashFunctions = {
  vexa_analyzer_device_flash_lock({ flash }) {
    flash.isLocked = true;
  },

  vexa_analyzer_device_file_open({ flash }, _component, file) {
    if (!flash.isLocked || file !== FLASH_IMAGE) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
    const handle = ++flash.filesOpened;
    flash.image = { handle, bytes: [], isOpen: true, isVerified: false };
    return handle;
  },

  vexa_analyzer_device_file_write({ flash }, _component, { fileHandler, offset, bytes }) {
    const image = openImage(flash, fileHandler);
    for (let i = 0; i < bytes.length; i++) image.bytes[offset + i] = bytes[i]!;
  },

  vexa_analyzer_device_file_close({ flash }, _component, handle) {
    openImage(flash, handle).isOpen = false;
  },

  vexa_analyzer_device_file_crc({ flash: { image } }, _component, _file, expected) {
    if (!image || image.isOpen || checksum(image.bytes) !== checksum(expected)) {
      throw new Failed(SDKCodes.QEL_SDK_FAILED);
    }
    image.isVerified = true;
  },

  vexa_analyzer_device_flash_write({ flash, firmware, afterReset }) {
    if (!flash.image?.isVerified) throw new Failed(SDKCodes.QEL_SDK_FAILED);
    afterReset.firmware = versionIn(flash.image.bytes) ?? firmware;
    flash.isLocked = false;
    flash.image = undefined;
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

function openImage({ image }: FlashState, handle: number) {
  if (!image?.isOpen || image.handle !== handle) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
  return image;
}

function checksum(bytes: ArrayLike<number>) {
  return crc32(Uint8Array.from(bytes));
}

/** Images say their version in their first bytes. */
function versionIn(image: readonly number[]) {
  return /\d+\.\d+\.\d+/.exec(String.fromCharCode(...image.slice(0, 256)))?.[0];
}
