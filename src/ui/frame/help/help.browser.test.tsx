import { host } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AnalyzerType, PersonalityModule } from '~/shared/enums';
import { takeNotices } from '~/ui/notices/notices.fake';
import { defaultPreferences } from '~/ui/state/application/preferences';
import {
  applicationStore,
  defaultVersionInfo,
  defaultVersionWarning,
  type VersionWarning,
} from '~/ui/state/application/store';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { resetStore } from '~/ui/state/slices';
import { AboutDialog } from './AboutDialog';
import { ExportSdkDialog } from './ExportSdkDialog';
import { SupportDialog } from './SupportDialog';
import { VersionWarnDialog } from './VersionWarnDialog';

beforeEach(() => {
  host.forget();
  takeNotices();
  resetStore(applicationStore);
  resetStore(deviceStore);
  document.documentElement.className = 'light';
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const dialog = page.getByRole('dialog');

describe('support', () => {
  beforeEach(async () => {
    applicationStore.setState({ supportOpen: true });
    await render(<SupportDialog />);
  });

  it('asks for an analyzer only while none is connected', async () => {
    const hint = page.getByText('connect your Vexa Bus Analyzer');
    await expect.element(hint).toBeVisible();
    changeDevice({ isConnected: true });
    await expect.element(hint).not.toBeInTheDocument();
  });

  it.each([
    { outcome: 'opened', answer: async () => ({ success: true }), isClosed: true },
    { outcome: 'not opened', answer: async () => ({ success: false, error: 'None' }), isClosed: false },
    { outcome: 'out of reach', answer: () => Promise.reject(new Error('Gone')), isClosed: false },
  ])('with the mail program $outcome', async ({ answer, isClosed }) => {
    host.on('SHELL_OPEN_EXTERNAL', answer);
    await button('Launch Default Email Client').click();
    await expect.poll(() => applicationStore.getState().supportOpen).toBe(!isClosed);
    expect(host.sent('SHELL_OPEN_EXTERNAL')).toEqual([[expect.stringMatching(/^mailto:support@/)]]);
    if (!isClosed) await expect.poll(takeNotices).toMatchObject([{ kind: 'error' }]);
  });

  it('writes the mail to the clipboard, or says that it could not', async () => {
    const write = vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValueOnce(new Error('Denied'));
    await button('Copy to Clipboard').click();
    await expect.poll(takeNotices).toEqual([{ kind: 'error', message: 'Failed to copy to clipboard.' }]);
    await expect.element(dialog).toBeVisible();

    write.mockResolvedValue();
    await button('Copy to Clipboard').click();
    await expect.element(dialog).not.toBeInTheDocument();
    expect(takeNotices()).toEqual([{ kind: 'success', message: 'Support email copied to clipboard.' }]);
    expect(write).toHaveBeenLastCalledWith(expect.stringContaining('Subject: Vexa Analyzer Studio Support\n'));
    write.mockRestore();
  });
});

describe('SDK export', () => {
  const folders = new Set<string>();
  beforeEach(async () => {
    folders.clear();
    folders.add('/sdk');
    host.onFileCheck((path) => ({ isDirectory: folders.has(path), directoryExists: folders.has(path) }));
    applicationStore.setState({ preferences: { ...defaultPreferences, sdkExportdirectory: '/sdk' } });
    deviceStore.setState({ exportSdk: true });
    await render(<ExportSdkDialog />);
  });
  const exports = () => host.sent('VEXA_ANALYZER_EXPORT_SDK_MSG');

  it('copies into the chosen folder, and stays open with what went wrong', async () => {
    host.on('COMMON_FILE_DIALOG', (identifier) => {
      folders.add('/chosen');
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/chosen', functionId: 0, direction: 0 });
    });
    await button('Browse...').click();
    await button('Export').click();
    await expect.poll(exports).toEqual([['/chosen']]);
    expect(host.sent('PREFERENCES_SAVE')).toMatchObject([[{ sdkExportdirectory: '/chosen' }]]);

    host.emit('VEXA_ANALYZER_EXPORT_SDK_EXP');
    await expect.element(page.getByText('Exporting...')).toBeVisible();
    await expect.element(button('Export')).toBeDisabled();
    host.emit('VEXA_ANALYZER_EXPORT_SDK_RESP', 'No space left');
    await expect.element(page.getByText('No space left')).toBeVisible();

    await button('Export').click();
    host.emit('VEXA_ANALYZER_EXPORT_SDK_RESP');
    await expect.element(dialog).not.toBeInTheDocument();
    expect(deviceStore.getState().statusText).toContain('SDK exported to /chosen.');
  });

  it('takes only folders that exist, also at the last moment', async () => {
    const missing = page.getByText('Export directory does not exist');
    await page.getByRole('textbox').fill('/nowhere');
    await expect.element(missing).toBeVisible();
    await expect.element(button('Export')).toBeDisabled();

    folders.add('/nowhere');
    window.dispatchEvent(new Event('focus')); // the user comes back from making it
    await expect.element(missing).not.toBeInTheDocument();
    folders.clear();
    await button('Export').click();
    await expect.element(missing).toBeVisible();
    expect(exports()).toEqual([]);
  });

  it('keeps a typed folder for the next time', async () => {
    await page.getByRole('textbox').fill('/nowhere');
    await button('Cancel').click();
    await expect.element(dialog).not.toBeInTheDocument();
    deviceStore.getState().setExportSdk(true);
    await expect.element(page.getByRole('textbox')).toHaveValue('/nowhere');
  });
});

it.each<{ name: string; warning: Partial<VersionWarning>; text: string }>([
  {
    name: 'modules before versions',
    warning: { unsupportedPM: [PersonalityModule.PM1], fwVersionLessThanApp: true },
    text: 'Your Analyzer hardware contains Personality Modules not supported by this tool.',
  },
  {
    name: 'old firmware',
    warning: { fwVersionLessThanApp: true },
    text: 'Your Analyzer firmware version (4.9.0) is not compatible with your Vexa Analyzer Studio version (1.2.627).',
  },
  {
    name: 'an old application',
    warning: { appVersionLessThanFw: true },
    text: 'Your Vexa Analyzer Studio version (1.2.627) does not match your Analyzer firmware version (4.9.0).',
  },
])('warns of $name, and keeps the finding', async ({ warning, text }) => {
  const versionInfo = { ...defaultVersionInfo, appVersion: '1.2.627-latest', fwVersion: '4.9.0' };
  applicationStore.setState({ versionInfo, versionWarning: { ...defaultVersionWarning, ...warning, open: true } });
  await render(<VersionWarnDialog />);
  await expect.element(page.getByText(text)).toBeVisible();
  await button('OK').click();
  await expect.element(dialog).not.toBeInTheDocument();
  expect(applicationStore.getState().versionWarning).toEqual({ ...defaultVersionWarning, ...warning });
});

it('tells about the application, its licence and its processes', async () => {
  deviceStore.setState({
    aboutOpen: true,
    processInfo: { appName: '', appVersion: '', mainProcessId: 99, processes: [], workerPIDs: {} },
  });
  await render(<AboutDialog />);
  const modules = page.getByText('PM1 Unknown');
  await expect.element(page.getByText('Hardware:')).toBeVisible();
  await expect.element(modules).not.toBeInTheDocument();
  changeDevice({ analyzerType: AnalyzerType.VexaA_20 });
  await expect.element(modules).toBeVisible();

  await button('License Agreement').click();
  expect(host.sent('HELP_OPEN_LICENSE_AGREEMENT')).toEqual([[]]);
  await button('Contact Support').click();
  expect(applicationStore.getState().supportOpen).toBe(true);
  await page.getByRole('tab', { name: 'Processes' }).click();
  await expect.element(page.getByText('Manages windows and UI lifecycle')).toBeVisible();
  await button('OK').click();
  expect(deviceStore.getState().aboutOpen).toBe(false);
});
