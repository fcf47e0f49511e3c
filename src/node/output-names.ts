import { join } from 'node:path';
import { getLocalDate, getLocalTimestamp } from '~/shared/local-time';

/** Windows takes no name with one of these signs. Behind a colon it would write into a hidden stream of the file. */
const FORBIDDEN_SIGN = /[/\\:?*<>"|\p{Cc}]/u;

/** Windows keeps these names for devices, whatever extension follows. */
const DEVICE_NAME = /^(con|prn|aux|nul|com\d|lpt\d)(\.|$)/i;

/**
 * Makes part of a file's name from what the user has typed, the same on every system, since files travel. Without
 * separators it can't lead into another folder.
 */
export function toFileName(text: string | null | undefined) {
  return (text ?? '')
    .replace(/[\s:?*<>"|\p{Cc}]+/gu, '-')
    .replace(/[/\\]/g, '-')
    .toLowerCase();
}

/** Windows drops these when it looks for the file: "v1." is "v1" to it. */
const DROPPED_END = /[. ]$/;

/** Whether a file or folder can have exactly this name on the running system. */
export function isFileName(name: string) {
  return process.platform !== 'win32' || ![FORBIDDEN_SIGN, DEVICE_NAME, DROPPED_END].some((sign) => sign.test(name));
}

/**
 * Path of a new export file, for example "export-regs-my-bus-20240131-090500.csv" in the export folder.
 * The extension comes with its point. Two calls within one second give the same name.
 */
export function generateOutputFileName(
  prefix: string,
  projectName: string | null | undefined,
  fileExportDirectory: string,
  fileExtension: string,
): string {
  const now = new Date();
  const date = getLocalDate(now).replaceAll('-', '');
  const time = getLocalTimestamp(now).slice(0, 'HH:MM:SS'.length).replaceAll(':', '');
  return join(fileExportDirectory, `${prefix}-${toFileName(projectName)}-${date}-${time}${fileExtension}`);
}
