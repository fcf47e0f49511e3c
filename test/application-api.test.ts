import { execFile } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { expect, it, vi } from 'vitest';
import { Page } from '~/shared/project';
import { makeHome, PATIENT, spawnHost, startApplication } from './application';
import { freePort } from './processes';

const run = promisify(execFile);
const network = join(import.meta.dirname, '../extras/vxsdk/examples/network.json');

it('lets a shell script do the work of a test bench, from the first moment and without pauses', async (test) => {
  test.skip(process.platform === 'win32', 'needs a shell');
  const home = makeHome(test);
  const folder = join(home, 'bench');
  mkdirSync(folder);
  const script = join(import.meta.dirname, 'fixtures/scripted-session.sh');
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

it('ends nothing that scripts have started since their answer, where nobody can be asked about changes', async (test) => {
  const home = makeHome(test);
  const [analyzerPort, apiPort] = await Promise.all([freePort(), freePort()]);
  const host = spawnHost(home, { VEXA_ANALYZER_PORT: String(analyzerPort), VEXA_API_PORT: String(apiPort) });
  const ended = once(host, 'exit');
  test.onTestFinished(async () => {
    host.kill();
    await ended;
  });
  const ask = async (path: string, body = {}) => {
    const response = await fetch(`http://127.0.0.1:${apiPort}${path}`, { method: 'POST', body: JSON.stringify(body) });
    return response.status;
  };
  await vi.waitFor(() => ask('/common/connect', { serial: '900002' }), PATIENT);
  const features = { vexaaVersion: 2, activeFeatures: { monitor2: true, emulator1: true } };
  const emulator = { pm: 1, partNum: '0x92', nodeType: 'main', busConfigPath: network };
  for (const name of ['one', 'two', 'three']) {
    const projectPath = join(home, `${name}.vexaproj`);
    const creating = ask('/ui/project', { mode: 'create', projectPath, projectName: name, ...features });
    const other = ask('/ui/load', { id: 'emulator1-device' }); // another script
    expect(await creating).toBe(200);
    expect(existsSync(projectPath)).toBe(true);
    expect(await ask('/emulator/connect2', emulator)).toBe(200);
    expect([await other, await ask('/ui/load', { id: 'monitor' })]).toEqual([200, 200]); // leaves a change
    expect(await ask('/emulator/network-discovery-status', { pm: 1 })).toBe(200);
  }
});
