import { spawn } from 'node:child_process';
import { resolve as absolute } from 'node:path';
import { findFile } from '~/node/user-files';

/** A program that still runs by then has taken what it was given: some openers stay until it is closed. */
const SURELY_OPEN_MS = 3_000;

/** Web and mail addresses only: anything else could start a program. */
export async function openExternal(address: string) {
  if (!/^(https?|mailto):/i.test(address)) throw new Error(`${address} is no web or mail address.`);
  await openWithSystem(address);
}

/** Hands an address, a file or a folder to the program that the system has for it. Fails with a readable text. */
async function openWithSystem(target: string) {
  const [program, ...args] = opener(target);
  await new Promise<void>((resolve, reject) => {
    // Not with `windowsHide`: what the opener starts would begin hidden too, such as the browser with the User Guide.
    const child = spawn(program, args, { stdio: 'ignore', detached: true });
    child.once('error', (error: NodeJS.ErrnoException) =>
      reject(
        new Error(error.code === 'ENOENT' ? `The system has no "${program}" to open ${target} with.` : error.message),
      ),
    );
    child.once('exit', (code) =>
      code ? reject(new Error(`The system has no program that opens ${target}.`)) : resolve(),
    );
    child.unref();
    setTimeout(resolve, SURELY_OPEN_MS).unref();
  });
}

function opener(target: string): [string, ...string[]] {
  if (process.platform === 'darwin') return ['open', target];
  // Not "start": the command line would read signs such as "&" in an address as its own.
  if (process.platform === 'win32') return ['rundll32', 'url.dll,FileProtocolHandler', target];
  return ['xdg-open', target];
}

/** The answer is empty, or the reason why it could not be opened. */
export async function openPath(path: string) {
  if (!(await findFile(path))) return `There is no ${path}.`;
  return openWithSystem(absolute(path)).then(
    () => '',
    (error: Error) => error.message,
  );
}
