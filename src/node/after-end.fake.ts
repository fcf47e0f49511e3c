import { spawn } from 'node:child_process';

/**
 * Has the shell run the command once this process has ended, whatever ends it: a test that is interrupted or killed can't
 * clean up any more. The answer calls it off.
 */
export function afterOurEnd(command: string, ...values: (string | number)[]) {
  if (process.platform === 'win32') return () => {};
  // Our end of the pipe closes with us. A line that comes before tells that nothing is left to do.
  const shell = spawn('sh', ['-c', `read -r line || { ${command}; }`, 'sh', ...values.map(String)], {
    stdio: ['pipe', 'ignore', 'ignore'],
    detached: true, // an interrupt at the terminal is not meant for it
  });
  shell.unref();
  return () => void shell.stdin.end('\n');
}
