import { spawnSync } from 'node:child_process';
import { closeSync, existsSync, mkdirSync, openSync } from 'node:fs';

/**
 * Makes a folder that never answers, like one on a server that was switched off: a mounted file system that nobody serves.
 * The answer ends it, and with it all that waits there. Undefined where this is not allowed.
 */
export function makeSilentFolder(path: string) {
  if (!existsSync('/dev/fuse')) return undefined;
  mkdirSync(path);
  const server = openSync('/dev/fuse', 'r+');
  const options = ['-i', '-t', 'fuse', '-o', 'fd=3,rootmode=40000,user_id=0,group_id=0', 'none', path];
  const { status } = spawnSync('mount', options, { stdio: ['ignore', 'ignore', 'ignore', server] });
  if (status !== 0) {
    closeSync(server);
    return undefined;
  }
  return () => {
    closeSync(server);
    spawnSync('umount', ['--lazy', path]);
  };
}
