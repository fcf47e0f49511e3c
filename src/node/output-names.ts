import { join } from 'node:path';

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
  const date = digits(now.getFullYear(), 4) + digits(now.getMonth() + 1) + digits(now.getDate());
  const time = digits(now.getHours()) + digits(now.getMinutes()) + digits(now.getSeconds());
  return join(fileExportDirectory, `${prefix}-${project}-${date}-${time}${fileExtension}`);
}

function digits(value: number, width = 2): string {
  return String(value).padStart(width, '0');
}
