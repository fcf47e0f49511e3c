import { execFile } from 'node:child_process';
import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { expect, it } from 'vitest';
import { makeHome, startApplication } from './application';

const run = promisify(execFile);

it('lets a shell script do the work of a test bench', async (test) => {
  const home = makeHome(test);
  const folder = join(home, 'bench');
  mkdirSync(folder);
  const { api, page } = await startApplication(home, test);
  const script = join(import.meta.dirname, 'fixtures/scripted-session.sh');
  const network = join(import.meta.dirname, '../extras/vxsdk/examples/network.json');

  const { stdout } = await run('sh', [script, api, folder, network]);
  expect(stdout).toContain(
    '/emulator/node-regs-read {"status":"SUCCESS","nodeRegisters":{"numRegs":1,"regInfo":[{"regAddr":63,"width":8,"status":0,"value":5}]}}',
  );
  const read = (file: string) => JSON.parse(readFileSync(join(folder, file), 'utf8'));
  expect(read('sequence-out.json').regSequence).toMatchObject([{ name: 'SYS_I2CCFG', value: 5, accessResult: 0 }, {}]);
  await expect.poll(() => read('bench.vexaproj').emulatorDevice[0].datFileLocation).toBe(network);
  await page.getByText('Device disconnected.').waitFor();
});
