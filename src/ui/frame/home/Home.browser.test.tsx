import { host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { flushSync } from 'react-dom';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { progressOf } from '~/shared/emulator';
import { EndpointType } from '~/shared/enums';
import type { PageToHost } from '~/shared/host-channels';
import { startFirmwareUpdateWatch } from '~/ui/managers/firmware-update';
import { takeNotices } from '~/ui/notices/notices.fake';
import { applicationStore, defaultVersionInfo } from '~/ui/state/application/store';
import { defaultNetworkConfig, empty, toTcpDevice } from '~/ui/state/device/device-status';
import { firmwareStore } from '~/ui/state/device/firmware-update';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { appUpdateStore, followAppUpdate } from './app-update';
import { Home } from './Home';

afterAll(followAppUpdate());

beforeEach(async () => {
  host.forget();
  takeNotices();
  resetStore(applicationStore, deviceStore, firmwareStore, projectStore, appUpdateStore);
  document.documentElement.className = 'light';
  await render(
    <div style={{ display: 'flex', height: 700 }}>
      <Home />
    </div>,
  );
});

const button = (name: string) => page.getByRole('button', { name, exact: true });

describe('projects', () => {
  it('begin anew or with a file', async () => {
    await button('Create Project').click();
    await button('Open Project').click();
    expect([host.sent('PROJECT_NEW'), host.sent('PROJECT_REQUEST_OPEN')]).toEqual([[[]], [['']]]);
    await expect.element(page.getByText('Recent Projects:')).not.toBeInTheDocument();
  });

  it('go on where they were left', async () => {
    const name = 'x'.repeat(32);
    const folder = `/home/${'f'.repeat(27)}`; // one more than is shown
    const files = [`${folder}/${name}.vexaproj`, `/bench/${name}y.vexaproj`];
    flushSync(() => projectStore.setState({ recentProjects: files.map((path) => ({ name: '', path })) }));
    const line = (index: number) => page.getByTitle(files[index]!, { exact: true });
    await expect.element(line(0)).toHaveTextContent(`${name}- ${folder.slice(0, 32)}...`);
    await expect.element(line(1)).toHaveTextContent(`${name}...- /bench`);

    (line(1).getByRole('button').element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter}');
    expect(host.sent('PROJECT_RECENT_OPEN')).toEqual([[files[1]]]);
  });
});

describe('updates', () => {
  const update = { version: '1.3.0', path: 'studio.exe' };

  it('of the application are no matter as long as there is no feed', async () => {
    await expect.element(page.getByText('Latest Bus Analyzer')).toBeVisible();
    await expect.element(button('Check for Updates')).not.toBeInTheDocument();
    expect(host.sent('UPDATE_APP_CHECK')).toEqual([]);
  });

  it('of the application go from the check to the restart, each when the user asks', async () => {
    appUpdateStore.setState({ isFeedSet: true });
    await button('Check for Updates').click();
    await expect.element(page.getByText('Checking for application updates...')).toBeVisible();
    host.emit('UPDATE_APP_ERROR', 'Offline', true);
    await expect.element(page.getByText('An error has occurred while trying to communicate')).toBeVisible();
    await button('Check for Updates').click();
    host.emit('UPDATE_APP_AVAILABLE', update);
    await expect.element(page.getByText('Latest Analyzer Studio1.3.0')).toBeVisible();
    await button('Download').click();
    await expect.element(page.getByText('Downloading the latest application update...')).toBeVisible();
    host.emit('UPDATE_APP_DOWNLOADING', { percent: 41.6 });
    await expect.element(page.getByText('Downloading the latest application update. (42%)')).toBeVisible();
    host.emit('UPDATE_APP_DOWNLOADED', update);
    await button('Restart to Install').click();
    host.emit('UPDATE_APP_ERROR', 'The update is damaged.', false);
    await expect.element(page.getByText('The update is damaged.')).toBeVisible();
    const steps = ['UPDATE_APP_CHECK', 'UPDATE_APP_DOWNLOAD', 'UPDATE_APP_QUIT_AND_INSTALL'] as const;
    expect(steps.map((step) => host.sent(step).length)).toEqual([2, 1, 1]);
  });

  it.each([
    { fwVersion: 'Unknown', message: 'Connect to check the firmware version.', action: 'Update Firmware' },
    { fwVersion: '5.1.0', message: 'Firmware update is available!', action: 'Update Firmware' },
    { fwVersion: '5.2.0', message: 'Firmware is up to date.', action: 'Re-apply Firmware' },
    { fwVersion: '5.3.0', message: 'Firmware rollback available.', action: 'Rollback Firmware' },
  ])('of firmware $fwVersion: $action', async ({ fwVersion, message, action }) => {
    const vexaaVersion = fwVersion === 'Unknown' ? fwVersion : '2';
    const versionInfo = { ...defaultVersionInfo, vexaaVersion, fwVersion, appFw2Version: '5.2.0' };
    flushSync(() => applicationStore.setState({ versionInfo }));
    await expect.element(page.getByText(message)).toBeVisible();
    if (fwVersion === 'Unknown') {
      await expect.element(button(action)).toBeDisabled();
    } else {
      await button(action).click();
      const dialog = page.getByRole('dialog', { name: `Firmware ${action.split(' ')[0]}` });
      await expect.element(dialog).toBeVisible();
      flushSync(() => applicationStore.setState({ versionInfo: defaultVersionInfo })); // the analyzer has gone
      await expect.element(dialog).not.toBeInTheDocument();
      flushSync(() => applicationStore.setState({ versionInfo: { ...versionInfo, fwVersion: '5.2.0' } }));
      await expect.poll(() => document.activeElement?.textContent).toBe('Re-apply Firmware');
    }
  });
});

describe('a firmware update', () => {
  afterAll(startFirmwareUpdateWatch());
  const pieces = (count: number) => hub.emit('UPDATE_FIRMWARE_DOWNLOADING', progressOf(2, count));
  const expectText = (text: string) => expect.element(page.getByRole('status').getByText(text)).toBeVisible();
  const overUsb = (serialNumber: string) => ({ selectedDevice: { ...empty, serialNumber } });
  const overEthernet = (macAddress: string) => ({
    selectedEndpointType: EndpointType.ENDPOINT_TYPE_TCP,
    selectedTcpDevice: toTcpDevice('192.0.2.10'),
    networkConfig: { ...defaultNetworkConfig, macAddress },
  });

  it.each([
    { way: 'USB', analyzer: overUsb('900001'), other: overUsb('900002') },
    { way: 'Ethernet', analyzer: overEthernet('02-00-00-90-00-01'), other: overEthernet('02-00-00-90-00-02') },
  ])('over $way is followed to its end, and has to be repeated when it was cut off', async ({ analyzer, other }) => {
    const versionInfo = { ...defaultVersionInfo, vexaaVersion: '2', fwVersion: '5.2.0', appFw2Version: '5.2.0' };
    applicationStore.setState({ versionInfo });
    changeDevice({ isConnected: true, ...analyzer });
    await expectText('Firmware is up to date.');
    pieces(1);
    await expectText('Firmware is downloading');
    changeDevice({ isConnected: false });
    changeDevice({ isConnected: true, ...other });
    await expectText('Firmware is up to date.');
    changeDevice(analyzer);
    await expectText('The last firmware update was cut off. Repeat it.');
    pieces(2);
    hub.emit('UPDATE_FIRMWARE_DOWNLOADED', progressOf(2, 2));
    await expectText('Firmware updated. Reset the Analyzer Hardware to finalize the update');
    changeDevice({ isConnected: false });
    await expectText('Firmware is up to date.');
  });
});

describe('help', () => {
  it.each<[string, keyof PageToHost]>([
    ['Release Notes', 'HELP_OPEN_RELEASE_NOTES'],
    ['Vexa Analyzer Studio Quick Start Guide', 'HELP_OPEN_QSG'],
    ['FAQs', 'HELP_OPEN_FAQ'],
    ['Known issues', 'HELP_OPEN_KNOWN_ISSUES'],
    ['Vexa Analyzer Studio User Guide', 'HELP_OPEN_USER_GUIDE'],
    ['Wiki pages', 'HELP_OPEN_WIKI'],
  ])('opens %s', async (text, request) => {
    await button(text).click();
    expect(host.sent(request)).toEqual([[]]);
  });

  it.each([
    { outcome: 'a refusal', answer: async () => ({ success: false, error: 'No browser' }), logged: 'No browser' },
    { outcome: 'a refusal without a reason', answer: async () => ({ success: false }), logged: 'Unknown error' },
    { outcome: 'a failure', answer: () => Promise.reject(new Error('Gone')), logged: expect.any(Error) },
  ])('opens the videos once there are any, and logs $outcome', async ({ answer, logged }) => {
    await button('Watch Vexa videos').click();
    expect(takeNotices()).toMatchObject([{ kind: 'info', message: 'There is no such page yet.' }]);
    expect(host.sent('SHELL_OPEN_EXTERNAL')).toEqual([]);
    vi.spyOn(URL.prototype, 'hostname', 'get').mockReturnValueOnce('www.vexa.test');

    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    host.on('SHELL_OPEN_EXTERNAL', answer);
    await button('Watch Vexa videos').click();
    await expect.poll(() => log.mock.calls).toEqual([['Failed to open video:', logged]]);
    expect(host.sent('SHELL_OPEN_EXTERNAL')).toEqual([['https://www.vexa.example/videos']]);
    log.mockRestore();
  });
});
