import { readFileSync } from 'node:fs';
import { createServer } from 'node:net';

/** Windows knows no signals but the one that kills. */
export const hasSignals = process.platform !== 'win32';

/** An ended process may keep its number where nobody collects it, as in many containers. */
export function isAlive(pid: number) {
  try {
    process.kill(pid, 0);
  } catch {
    return false;
  }
  return process.platform !== 'linux' || !/\) Z /.test(readFileSync(`/proc/${pid}/stat`, 'utf8'));
}

/** Lies below the ports that the system gives away by itself, so that it is still free when a program comes to use it. */
export function freePort() {
  return new Promise<number>((resolve) => {
    const port = 10_240 + Math.floor(Math.random() * 20_000);
    const server = createServer().on('error', () => resolve(freePort()));
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(port)));
  });
}
