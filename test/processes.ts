import { readFileSync } from 'node:fs';
import { createServer, type Server } from 'node:net';

/** Other processes take their time on a busy machine. */
export const SOON = { timeout: 60_000 };

/** Seconds until a service of the tests is taken for hung. On a busy machine it takes many of them to start. */
export const LONGEST_SILENCE_S = 10;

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

/** They lie below the ports that the system gives away by itself, so that one is still free when a program comes to use it. */
const PORTS = { first: 10_240, ranges: 200, rangeSize: 100 };

/**
 * No port comes twice, and none that another process gets from here: each has a range of its own, whose first port it holds
 * until it ends.
 */
async function* findPorts(): AsyncGenerator<number, never> {
  for (;;) {
    const first = PORTS.first + PORTS.rangeSize * Math.floor(Math.random() * PORTS.ranges);
    const hold = await listenAt(first);
    if (!hold) continue;
    hold.unref();
    for (let port = first + 1; port < first + PORTS.rangeSize; port++) {
      const server = await listenAt(port);
      if (!server) continue; // some program of this computer has it
      await new Promise((closed) => server.close(closed));
      yield port;
    }
  }
}

function listenAt(port: number) {
  return new Promise<Server | undefined>((resolve) => {
    const server = createServer().on('error', () => resolve(undefined));
    server.listen(port, '127.0.0.1', () => resolve(server));
  });
}

const ports = findPorts();

export const freePort = async () => (await ports.next()).value;
