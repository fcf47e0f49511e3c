import { host } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { flushSync } from 'react-dom';
import { beforeEach, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { Preferences } from '~/shared/preferences';
import { defaultPreferences } from '~/ui/state/application/preferences';
import { applicationStore } from '~/ui/state/application/store';
import { resetStore } from '~/ui/state/slices';
import { PreferencesDialog } from './PreferencesDialog';

const stored: Preferences = { ...defaultPreferences, loaded: true, tracingLogDirectory: '/traces' };
const folders = new Set<string>();

beforeEach(async () => {
  host.forget();
  folders.clear();
  folders.add('/traces');
  host.onFileCheck((path) => {
    const isDirectory = folders.has(path);
    const silence = path === '/silent' ? 'The folder does not answer' : undefined;
    return { isDirectory, directoryExists: isDirectory, silence };
  });
  document.documentElement.className = 'light';
  resetStore(applicationStore);
  applicationStore.setState({ preferences: stored, preferencesOpen: true });
  await render(<PreferencesDialog />);
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const saved = () => host.sent('PREFERENCES_SAVE');
const isOpen = () => applicationStore.getState().preferencesOpen;
const reopen = () => flushSync(() => applicationStore.getState().setPreferencesOpen(true));

it('puts a new theme into effect when it is saved, and not before', async () => {
  await expect.element(button('Save')).toBeDisabled();
  await page.getByRole('combobox', { name: 'Theme', exact: true }).click();
  await page.getByRole('option', { name: 'Dark' }).click();
  expect(document.documentElement.className).toBe('light');
  await expect.element(button('Cancel')).toBeVisible();

  await button('Save').click();
  expect(saved()).toEqual([[{ ...stored, theme: 'dark' }]]);
  expect(applicationStore.getState().preferences.theme).toBe('dark');
  expect(document.documentElement.className).toBe('dark');
  expect(host.sent('TOGGLE_DARK_MODE')).toEqual([['dark']]);
  expect(isOpen()).toBe(false);
});

it('forgets what is not saved', async () => {
  await page.getByText('Automatically check for updates').click();
  await userEvent.keyboard('{Escape}');
  expect(isOpen()).toBe(false);
  expect(saved()).toEqual([]);
  reopen();
  await expect.element(button('Save')).toBeDisabled();
  await expect.element(page.getByRole('switch', { name: 'Automatically check for updates' })).toBeChecked();
});

it('closes its help before itself', async () => {
  await page.getByText('Automatically check for updates').click();
  await button('Logging').click();
  await button('About the tracing levels').click();
  await expect.element(page.getByText('1 - Errors')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByText('1 - Errors')).not.toBeVisible();
  await expect.element(button('Save')).toBeEnabled();
});

it('takes only folders that exist', async () => {
  await button('Logging').click();
  await page.getByRole('textbox', { name: 'Tracing Log Directory' }).fill('/nowhere');
  await expect.element(page.getByText('Tracing log directory does not exist')).toBeVisible();
  await page.getByRole('textbox', { name: 'Tracing Log Directory' }).fill('/silent');
  await expect.element(page.getByText('The folder does not answer')).toBeVisible();
  await expect.element(button('Save')).toBeDisabled();
  await page.getByRole('textbox', { name: 'Tracing Log Directory' }).fill('traces');
  await expect.element(page.getByText('Enter the whole path of the folder')).toBeVisible();
  await expect.element(button('Clear SDK Trace File')).toBeDisabled();

  folders.add('/chosen');
  host.on('COMMON_FILE_DIALOG', (identifier) => {
    host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/chosen', functionId: 0, direction: 0 });
  });
  await button('Select tracing log directory').click();
  await button('Save').click();
  expect(saved()).toEqual([[{ ...stored, tracingLogDirectory: '/chosen' }]]);
});

it('clears the trace with the settings as they are edited, which then count until Cancel, and says how it went', async () => {
  await button('Logging').click();
  await page.getByText('Clear SDK trace log when').click();
  await button('Clear SDK Trace File').click();
  await expect.element(page.getByText('SDK log cleared')).toBeVisible();
  expect(host.sent('VEXAA2_SDK_CLEAR_SDK_TRACE')).toEqual([[{ ...stored, clearLogAtStart: true }]]);

  host.on('VEXAA2_SDK_CLEAR_SDK_TRACE', () => Promise.reject(new Error('No space left')));
  await button('Clear SDK Trace File').click();
  await expect.element(page.getByText('Failed to clear SDK log')).toBeVisible();
  await expect.element(button('Save')).toBeDisabled();

  await button('Cancel').click();
  await expect.poll(() => host.sent('PREFERENCES_SET_TRACE_OPTIONS')).toEqual([[stored, false]]);
  reopen();
  await expect.element(page.getByText('Failed to clear SDK log')).not.toBeInTheDocument();
});

it('changes the tracing level with the arrow keys', async () => {
  await button('Logging').click();
  const slider = page.getByRole('slider');
  (slider.element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{ArrowRight}');
  await button('Save').click();
  expect(saved()).toEqual([[{ ...stored, tracingLevel: 5 }]]);
});
