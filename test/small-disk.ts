import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { afterOurEnd } from '~/node/after-end.fake';

/** Puts a disk of its own behind the folder. The answer takes it away; there is none without the right to mount. */
export function mountSmallDisk(folder: string, bytes: number) {
  mkdirSync(folder);
  try {
    execFileSync('mount', ['-t', 'tmpfs', '-o', `size=${bytes}`, 'none', folder], { stdio: 'ignore' });
  } catch {
    return undefined;
  }
  afterOurEnd('umount --lazy "$1"', folder);
  return () => void execFileSync('umount', ['--lazy', folder]);
}
