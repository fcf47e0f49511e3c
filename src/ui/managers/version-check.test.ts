import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import type { VersionInfo } from '~/shared/device';
import { PersonalityModule } from '~/shared/enums';
import { fakeBridge, host, hub } from '~/ui/bridge/bridge.fake';
import {
  applicationStore,
  defaultVersionInfo,
  defaultVersionWarning,
  type VersionWarning,
} from '~/ui/state/application/store';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { resetStore } from '~/ui/state/slices';
import { startVersionCheck } from './version-check';

let appVersion = '';
afterAll(startVersionCheck());

beforeEach(() => {
  resetStore(applicationStore);
  resetStore(deviceStore);
  hub.forget();
  host.forget();
  appVersion = '1.2.627-latest';
  host.on('APP_VERSION', () => host.emit('APP_VERSION', appVersion));
});

type Request = [appPath: string, isConnected: boolean, acknowledge: (versions: VersionInfo) => void];
const requests = () => hub.sent('VEXA_ANALYZER_DEVICE_VERSIONS') as unknown as Request[];
const asked = () => requests().map(([appPath, isConnected]) => [appPath, isConnected]);
const known = () => applicationStore.getState();
const setConnected = (isConnected: boolean) => changeDevice({ isConnected });

async function answer(versions: Partial<VersionInfo>) {
  const before = known().versionInfo;
  requests().at(-1)![2]({ ...defaultVersionInfo, ...versions });
  await vi.waitFor(() => expect(known().versionInfo).not.toBe(before));
}

const shipped = { sdkVersion: '2.1.0', appFw2Version: '5.2.0', appFw2VersionPath: '/opt/studio/firmware.bin' };
const analyzer = {
  ...shipped,
  vexaaVersion: '2',
  fwVersion: '5.2.1',
  hwVersion: '4.0.2',
  pm1Device: 'QN201',
  pm1PCBVersion: 1,
  pm1BOMVersion: 1,
  pm2Device: 'QN201',
  pm2PCBVersion: 1,
  pm2BOMVersion: 1,
};

it('reads what is shipped once, and the rest at every connection', async () => {
  expect(asked()).toEqual([]);
  known().setAppPath('/opt/studio');
  await answer(shipped);
  const withoutAnalyzer = { ...defaultVersionInfo, ...shipped, appVersion };
  expect(known().versionInfo).toEqual(withoutAnalyzer);

  setConnected(true);
  await answer(analyzer);
  expect(known().versionInfo).toEqual({ ...defaultVersionInfo, ...analyzer, appVersion });
  expect(known().versionWarning).toBe(defaultVersionWarning);

  setConnected(false);
  expect(known().versionInfo).toEqual(withoutAnalyzer);
  expect(asked()).toEqual([
    ['/opt/studio', false],
    ['/opt/studio', true],
  ]);
});

it('knows of no analyzer that left while its versions were read', async () => {
  known().setAppPath('/opt/studio');
  await answer(shipped);
  setConnected(true);
  setConnected(false);
  await answer({ ...analyzer, fwVersion: '4.0.0' });
  expect(known().versionInfo.fwVersion).toBe('Unknown');
  expect(known().versionWarning.open).toBe(false);
});

it.each<{ name: string; versions: Partial<VersionInfo>; app?: string; warning: Partial<VersionWarning> }>([
  { name: 'older firmware', versions: { fwVersion: '5.1.9' }, warning: { open: true, fwVersionLessThanApp: true } },
  {
    name: 'an older application',
    versions: { fwVersion: '6.0.0' },
    warning: { open: true, appVersionLessThanFw: true },
  },
  {
    name: 'an early module before old firmware',
    versions: { fwVersion: '5.1.9', pm1PCBVersion: 0 },
    warning: { open: true, fwVersionLessThanApp: true, unsupportedPM: [PersonalityModule.PM1] },
  },
  {
    name: 'old firmware quietly while the application is developed',
    versions: { fwVersion: '3.9.9' },
    app: fakeBridge.shellVersion,
    warning: { fwVersionLessThanMonitor: true, fwVersionLessThanEmulator: true },
  },
])('warns of $name, until the analyzer is disconnected', async ({ versions, app = appVersion, warning }) => {
  appVersion = app;
  known().setAppPath('/opt/studio');
  setConnected(true);
  await answer({ ...analyzer, ...versions });
  expect(known().versionWarning).toEqual({ ...defaultVersionWarning, ...warning });
  setConnected(false);
  expect(known().versionWarning).toEqual(defaultVersionWarning);
});
