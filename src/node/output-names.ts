import { join } from 'node:path';
import { getLocalDate, getLocalTimestamp } from '~/shared/local-time';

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
  // Without its separators a project name can't lead out of the export folder.
  const project = (projectName ?? '').replace(/\s+/g, '-').replace(/[/\\]/g, '-').toLowerCase();
  const now = new Date();
  const date = getLocalDate(now).replaceAll('-', '');
  const time = getLocalTimestamp(now).slice(0, 'HH:MM:SS'.length).replaceAll(':', '');
  return join(fileExportDirectory, `${prefix}-${project}-${date}-${time}${fileExtension}`);
}
