import { InOutType } from '~/shared/enums';
import type { DataTunnelsRecord } from '~/ui/state/emulator/data-tunnel-status';
import { isSameFile, locateTypedFile } from '~/ui/state/project/locate-file';

/** Whether the files can be written and read, as far as their names tell. */
export interface UsableFiles {
  receive: boolean;
  send: boolean;
}

/** Whether a field for a byte takes the text. */
export function numWithinLimit(text: string) {
  return text === '' || (/^\d{1,3}$/.test(text) && Number(text) < 256);
}

/** Bytes stand apart by blanks or commas, or directly behind each other. */
export function hasBytesError(text: string) {
  return text.split(/\s*,\s*|\s+/).some((word) => !/^(0x)?[\da-f]+(0x[\da-f]+)*$/i.test(word));
}

/** What comes back is added to the file that receives it. */
export function wouldSpoilSentFile({ writeRead, receiveType, sendType, inFileName, outFileName }: DataTunnelsRecord) {
  const isFromFileToFile = sendType === InOutType.FILE && receiveType === InOutType.FILE && writeRead === 'write-read';
  return isFromFileToFile && isSameFile(locateTypedFile(inFileName), locateTypedFile(outFileName));
}

export function isSendDisabled(tunnel: DataTunnelsRecord, usable: UsableFiles) {
  const { writeRead, transferMode, numReadBytes, spiPeriSelect, transfer } = tunnel;
  const readsBack = writeRead === 'write-read';
  return (
    spiPeriSelect === '' ||
    (readsBack && !(tunnel.outFileName && usable.receive)) ||
    (readsBack && transferMode === 'atomic' && !Number(numReadBytes)) ||
    wouldSpoilSentFile(tunnel) ||
    transfer.sendState === 'Downloading' ||
    (tunnel.sendType === InOutType.TEXT ? hasBytesError(tunnel.bytes) : !(tunnel.inFileName && usable.send))
  );
}

/** What a responder answers: up to eight bytes with commas between them. */
export function hasPatternError(text: string) {
  return !/^0x[\da-f]{1,2}(, *0x[\da-f]{1,2}){0,7}$/i.test(text);
}
