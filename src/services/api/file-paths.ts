import { realpathSync } from 'node:fs';
import { basename, dirname, extname, join, resolve, sep } from 'node:path';
import { getErrorMessage } from '~/node/error-message';
import { isFileName } from '~/node/output-names';

/** What has to be there already: the file, the folder that it is written into, or nothing. */
export type Existence = 'file' | 'folder' | 'none';

export type PathCheck = { isValid: true; normalizedPath: string } | { isValid: false; error: string };

/** Says whether a request may name this path, and which file it means once links are followed. */
export function validateFilePath(
  filePath: unknown,
  allowedExtensions: readonly string[],
  checkExistence: Existence = 'file',
  baseDir = '',
): PathCheck {
  if (typeof filePath !== 'string' || !filePath) return invalid('File path must be a non-empty string');
  try {
    const base = baseDir && realpathSync(resolve(baseDir));
    const inside = base.endsWith(sep) ? base : base + sep; // a root ends with its separator
    const isOutside = (path: string) => base !== '' && path !== base && !path.startsWith(inside);
    const path = resolve(base, filePath);

    if (!allowedExtensions.includes(extname(path).toLowerCase())) {
      return invalid(`Invalid file extension. Allowed: ${allowedExtensions.join(', ')}`);
    }
    if (path.includes('\0')) return invalid('Invalid file path: contains null bytes');
    if (!isFileName(basename(path))) return invalid(`Invalid file path: Windows allows no name like ${basename(path)}`);
    if (isOutside(path)) return invalid(OUTSIDE);
    if (checkExistence === 'none') return { isValid: true, normalizedPath: path };

    const existing = findRealPath(checkExistence === 'file' ? path : dirname(path));
    if (!existing) return invalid(MISSING[checkExistence]);
    if (isOutside(existing)) return invalid(OUTSIDE);
    return { isValid: true, normalizedPath: checkExistence === 'file' ? existing : join(existing, basename(path)) };
  } catch (error) {
    return invalid(`Invalid file path: ${getErrorMessage(error)}`);
  }
}

const OUTSIDE = 'Invalid file path: outside of allowed base directory';
const MISSING = { file: 'File does not exist', folder: 'Parent folder does not exist' };

function invalid(error: string): PathCheck {
  return { isValid: false, error };
}

/** Undefined where nothing is, or nothing that can be reached. */
export function findRealPath(path: string) {
  try {
    return realpathSync(path);
  } catch {
    return undefined;
  }
}
