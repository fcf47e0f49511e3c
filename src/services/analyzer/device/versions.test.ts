import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { readVersions } from './versions';

let appPath: string;
beforeEach(async () => {
  controls.reset();
  appPath = await mkdtemp(join(tmpdir(), 'versions-'));
});
afterEach(() => rm(appPath, { recursive: true }));

async function ship(generation: string, ...versions: string[]) {
  const folder = join(appPath, 'extras/firmware', generation);
  await mkdir(folder, { recursive: true });
  const files = [...versions.map((version) => `vexa_bus_analyzer_v${version}.bin`), 'zzz.txt'];
  await Promise.all(files.map((file) => writeFile(join(folder, file), '')));
  return (version: string) => join(folder, `vexa_bus_analyzer_v${version}.bin`);
}

it.each([
  { shipped: ['1.9.0', '1.10.0'], newest: '1.10.0' },
  { shipped: ['10.0.1', '9.9.9'], newest: '10.0.1' },
  { shipped: ['1.9.0', '2-beta'], newest: undefined },
  { shipped: [], newest: undefined },
])('finds $newest among the images $shipped', async ({ shipped, newest }) => {
  const pathOf = await ship('vexaa2', ...shipped);
  expect(await readVersions(appPath, false)).toMatchObject({
    appFw1Version: 'Unknown',
    appFw1VersionPath: 'Unknown',
    appFw2Version: newest ?? 'Unknown',
    appFw2VersionPath: newest ? pathOf(newest) : 'Unknown',
  });
});

it('answers without a folder to look in, too', async () => {
  expect(await readVersions(undefined, false)).toMatchObject({
    sdkVersion: '4.2.0',
    appFw1Version: 'Unknown',
    appFw2VersionPath: 'Unknown',
  });
});

const unknownAnalyzer = {
  vexaaVersion: 'Unknown',
  fwVersion: 'Unknown',
  hwVersion: 'Unknown',
  pm1Device: 'Unknown',
  pm1PCBVersion: 255,
  pm1BOMVersion: 255,
  pm2Device: 'Unknown',
  pm2PCBVersion: 255,
  pm2BOMVersion: 255,
};

it('reads the connected analyzer, as far as it answers', async () => {
  await ship('vexaa1', '1.0.0');
  const hardware = { analyzerVersion: '3.1.0', pm1Device: 'QN201', pm1PCBVersion: 4 };
  controls.answer('vexa_analyzer_device_hw_version', hardware);
  controls.answer('vexa_analyzer_device_fw_version', '255.255.255');
  controls.answer('vexaa2_sdk_analyzer_type', { analyzerBoxType: '2' });
  expect(await readVersions(appPath)).toEqual({
    appSemanticVersion: '1.2.0',
    appVersion: 'Unknown',
    appBuildId: '20260804',
    sdkVersion: '4.2.0',
    appFw1Version: '1.0.0',
    appFw1VersionPath: expect.stringContaining('v1.0.0.bin'),
    appFw2Version: 'Unknown',
    appFw2VersionPath: 'Unknown',
    ...unknownAnalyzer,
    vexaaVersion: '2',
    hwVersion: '3.1.0',
    pm1Device: 'QN201',
    pm1PCBVersion: 4,
  });

  controls.fail('vexa_analyzer_device_hw_version');
  controls.fail('vexaa2_sdk_analyzer_type');
  expect(await readVersions(appPath)).toMatchObject({ ...unknownAnalyzer, appFw1Version: '1.0.0' });

  // The analyzer may have been disconnected meanwhile.
  controls.refuse('vexa_analyzer_device_fw_version');
  expect(await readVersions(appPath)).toMatchObject({ ...unknownAnalyzer, appFw1Version: '1.0.0' });
});
