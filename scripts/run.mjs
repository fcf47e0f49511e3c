import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { root } from './root.mjs';

/** Runs a program of an installed package; a failure ends everything. */
export async function run(program, ...args) {
  const exitCode = await runToEnd(process.execPath, [join(root, 'node_modules', program), ...args]);
  if (exitCode !== 0) process.exit(exitCode ?? 1);
}

/**
 * Answers with the program's exit code. An interrupt, or the end of the terminal or of npm, ends the program first and then
 * us: a program that goes on behind the user's back gets in the way of the next start.
 */
export async function runToEnd(program, args, options, end = interruptProgram) {
  let interruptedBy;
  const interrupt = (_name, signal) => {
    interruptedBy ??= signal;
    end(child);
  };
  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
  for (const signal of signals) process.on(signal, interrupt);
  const child = spawn(program, args, { cwd: root, stdio: 'inherit', ...options });
  const [exitCode] = await once(child, 'exit');
  for (const signal of signals) process.off(signal, interrupt);
  if (interruptedBy) process.exit(128 + interruptedBy);
  return exitCode;
}

/** Windows has told the program already, like everybody in the terminal, and would let us do so only by force. */
function interruptProgram(child) {
  if (process.platform !== 'win32') child.kill('SIGINT');
}

/** Told to end, npm ends only the shell between the two of us. */
export function endWithNpm() {
  if (!process.env.npm_lifecycle_event) return;
  const shell = process.ppid;
  const timer = setInterval(() => {
    if (process.ppid === shell) return;
    clearInterval(timer);
    process.kill(process.pid, 'SIGTERM');
  }, 1000);
  timer.unref();
}
