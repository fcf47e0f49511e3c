import { describe, expect, it, vi } from 'vitest';
import { PersonalityModule } from '~/shared/enums';
import { connectBridge } from '~/ui/bridge/bridge';
import { fakeBridge, host, hub } from '~/ui/bridge/bridge.fake';
import { defaultVersionInfo } from './store';
import {
  appVersionLtFw,
  fwUnsupportedPM,
  fwVersionLtApp,
  fwVersionLtEmulator,
  fwVersionLtMonitor,
  getVersionInfo,
} from './versions';

const { PM1, PM2 } = PersonalityModule;
const APP = '1.2.627-latest';

it.each([
  { fwVersion: '5.2.1', problems: [] },
  { fwVersion: '5.1.9', problems: ['firmware'] },
  { fwVersion: '4.9.0', problems: ['firmware'] },
  { fwVersion: '5.3.0', problems: ['application'] },
  { fwVersion: '6.0.0', problems: ['application'] },
  { fwVersion: '3.9.9', problems: ['firmware', 'monitor', 'emulator'] },
  { fwVersion: '4.0.0', problems: ['firmware'] },
  { fwVersion: '4.0.0', appVersion: fakeBridge.shellVersion, problems: [] },
  { fwVersion: '3.9.9', appVersion: fakeBridge.shellVersion, problems: ['monitor', 'emulator'] },
  { fwVersion: 'Unknown', problems: [] },
  { fwVersion: '5', problems: [] },
  { fwVersion: '5.1.0', appVersion: 'Unknown', problems: [] },
])('finds $problems too old with firmware $fwVersion', ({ problems, ...versions }) => {
  const info = { ...defaultVersionInfo, appVersion: APP, ...versions };
  const rules = { firmware: fwVersionLtApp, application: appVersionLtFw };
  const minimums = { monitor: fwVersionLtMonitor, emulator: fwVersionLtEmulator };
  const found = Object.entries({ ...rules, ...minimums }).filter(([, isTooOld]) => isTooOld(info));
  expect(found.map(([name]) => name)).toEqual(problems);
});

describe('personality modules', () => {
  const modules = (pm1: [string, number, number], pm2: [string, number, number], vexaaVersion = '2') => ({
    ...defaultVersionInfo,
    vexaaVersion,
    pm1Device: pm1[0],
    pm1PCBVersion: pm1[1],
    pm1BOMVersion: pm1[2],
    pm2Device: pm2[0],
    pm2PCBVersion: pm2[1],
    pm2BOMVersion: pm2[2],
  });

  it.each([
    { info: modules(['QN201', 1, 1], ['QN201', 1, 1]), unsupported: [] },
    { info: modules(['QN201', 0, 3], ['QN200', 1, 0]), unsupported: [PM1, PM2] },
    { info: modules(['QN132', 0, 0], ['QN201', 0, 1]), unsupported: [PM2] },
    { info: modules(['Unknown', 255, 255], ['QN201', 0, 0]), unsupported: [] },
    { info: modules(['QN201', 0, 0], ['QN201', 0, 0], '1'), unsupported: [] },
  ])('that are not supported: $unsupported', ({ info, unsupported }) => {
    expect(fwUnsupportedPM(info)).toEqual(unsupported);
    connectBridge({ ...fakeBridge, myEnv: { SUPPORT_ALL_PMS: '1' } });
    expect(fwUnsupportedPM(info)).toEqual([]);
    connectBridge(fakeBridge);
  });
});

it('answers the newest request, with what belongs to it', async () => {
  host.on('APP_VERSION', () => host.emit('APP_VERSION', APP));
  const answered: string[] = [];
  for (const isConnected of [false, true]) {
    void getVersionInfo('/opt/studio', isConnected).then(({ fwVersion }) => answered.push(fwVersion));
  }
  const requests = hub.sent('VEXA_ANALYZER_DEVICE_VERSIONS') as unknown as [
    string,
    boolean,
    (answer: object) => void,
  ][];
  for (const [, isConnected, acknowledge] of requests) acknowledge({ fwVersion: isConnected ? '5.2.0' : 'Unknown' });
  await vi.waitFor(() => expect(answered).toEqual(['5.2.0']));
});
