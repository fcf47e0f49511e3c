import { beforeEach, describe, expect, it } from 'vitest';
import { LogLevels } from '~/shared/enums';
import { host } from '~/ui/bridge/bridge.fake';
import { applicationStore, defaultVersionInfo } from '~/ui/state/application/store';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { resetStore } from '~/ui/state/slices';
import {
  appUpdateStore,
  checkForAppUpdate,
  checkForAppUpdates,
  downloadAppUpdate,
  followAppUpdate,
} from './app-update';
import { getFirmwareState } from './firmware-state';
import { UpdateState } from './update-state';

describe('the application', () => {
  beforeEach(() => {
    resetStore(applicationStore, deviceStore, appUpdateStore);
    appUpdateStore.setState({ isFeedSet: true });
    host.forget();
  });

  const setPreferences = (loaded: boolean, checkForUpdates: boolean) =>
    applicationStore.getState().setPreferences((preferences) => ({ ...preferences, loaded, checkForUpdates }));
  const setConnected = (isConnected: boolean) => changeDevice({ isConnected });
  const checks = () => host.sent('UPDATE_APP_CHECK').length;

  it('is checked by itself only where the user wants that', () => {
    setPreferences(false, true);
    const stop = checkForAppUpdates();
    setConnected(true);
    expect(checks()).toBe(0);
    setPreferences(true, true);
    expect(checks()).toBe(1);
    setConnected(false);
    expect(checks()).toBe(2);
    setPreferences(true, false);
    setConnected(true);
    expect(checks()).toBe(2);
    setPreferences(true, true);
    expect(checks()).toBe(3);
    stop();
    setConnected(false);
    expect(checks()).toBe(3);
  });

  it('has each step to its download in the log, and is not looked for again after it', () => {
    const stop = followAppUpdate();
    const update = { version: '1.3.0', path: 'studio-1.3.0.exe' };
    host.on('UPDATE_APP_CHECK', () => Promise.reject(new Error('Offline')));
    checkForAppUpdate();
    host.emit('UPDATE_APP_ERROR', 'Offline', true);
    host.emit('UPDATE_APP_AVAILABLE', update);
    downloadAppUpdate();
    host.emit('UPDATE_APP_DOWNLOADING', { percent: 41.6 });
    host.emit('UPDATE_APP_DOWNLOADED', update);
    expect(host.sent('LOG_MESSAGE')).toEqual([
      [LogLevels.INFO, 'Checking for application updates...'],
      [LogLevels.ERROR, 'Error while processing application update: Offline'],
      [LogLevels.INFO, 'Application update available: 1.3.0'],
      [LogLevels.INFO, 'Downloading application update...'],
      [LogLevels.INFO, 'Downloading application update: studio-1.3.0.exe 42%'],
      [LogLevels.INFO, 'Application update download complete: studio-1.3.0.exe'],
    ]);
    setPreferences(true, true);
    checkForAppUpdates()(); // the user comes back to the home page
    expect(checks()).toBe(1);
    expect(appUpdateStore.getState().updateState).toBe(UpdateState.UpdateDownloaded);
    stop();
  });
});

it.each([
  { vexaaVersion: '2', fwVersion: '5.10.0', state: UpdateState.UpdateRollbackAvailable },
  { vexaaVersion: '2', fwVersion: '5.2.0', state: UpdateState.UpdateNotAvailable },
  { vexaaVersion: '2', fwVersion: '5.2.0+nightly', state: UpdateState.UpdateRollbackAvailable },
  { vexaaVersion: '1', fwVersion: '5.2.0', state: UpdateState.Error },
  { vexaaVersion: '3', fwVersion: '5.2.0', state: UpdateState.Error },
  { vexaaVersion: '2', fwVersion: 'engineering build', state: UpdateState.Error },
])('compares firmware $fwVersion of generation $vexaaVersion with its image', ({ state, ...analyzer }) => {
  expect(getFirmwareState({ ...defaultVersionInfo, appFw2Version: '5.2.0', ...analyzer })).toBe(state);
});
