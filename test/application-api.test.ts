import { execFile } from 'node:child_process';
import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { expect, it } from 'vitest';
import { Page } from '~/shared/project';
import { makeHome, startApplication } from './application';
import { freePort } from './processes';

const run = promisify(execFile);

it('lets a shell script do the work of a test bench, from the first moment and without pauses', async (test) => {
  test.skip(process.platform === 'win32', 'needs a shell');
  const home = makeHome(test);
  const folder = join(home, 'bench');
  mkdirSync(folder);
  const script = join(import.meta.dirname, 'fixtures/scripted-session.sh');
  const network = join(import.meta.dirname, '../extras/vxsdk/examples/network.json');
  const port = String(await freePort());

  const [{ page }] = await Promise.all([
    startApplication(home, test, { VEXA_API_PORT: port }),
    run('sh', [script, `http://127.0.0.1:${port}`, folder, network]),
  ]);
  const read = (file: string) => JSON.parse(readFileSync(join(folder, file), 'utf8'));
  expect(read('sequence-out.json').regSequence).toMatchObject([{ name: 'SYS_I2CCFG', value: 12, accessResult: 0 }, {}]);
  expect(read('bench.vexaproj')).toMatchObject({
    activePage: Page.Home,
    emulatorDevice: [{ datFileLocation: network }, {}],
  });
  expect(read('second.vexaproj').activePage).toBe(Page.Monitor);
  await page.getByText('Device disconnected.').waitFor();
});
