import { join } from 'node:path';
import { getLocalDate, getLocalTimestamp } from '~/shared/local-time';

/** Windows keeps these names for devices, whatever extension follows. */
const DEVICE_NAME = /^(con|prn|aux|nul|com\d|lpt\d)(?=\.|$)/;

/**
 * Makes part of a file's name from what the user has typed, the same on every system, since files travel. Without
 * separators it can't lead into another folder, and behind a colon Windows would write into a hidden stream of the file.
 */
export function toFileName(text: string | null | undefined) {
  return (text ?? '')
    .replace(/\s+/g, '-')
    .replace(/[/\\:?*<>"|\p{Cc}]/gu, '-')
    .toLowerCase()
    .replace(DEVICE_NAME, '$&-');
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
