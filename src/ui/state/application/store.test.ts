import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Preferences } from '~/shared/preferences';
import { fakeBridge, host, hub } from '~/ui/bridge/bridge.fake';
import { resetStore } from '~/ui/state/slices';
import { defaultPreferences, savePreferences } from './preferences';
import { applicationStore, startApplicationState } from './store';

const { userDirectory } = fakeBridge;
const root = { className: 'light' };
let stop = () => {};
vi.stubGlobal('document', { documentElement: root });

beforeEach(() => {
  host.forget();
  resetStore(applicationStore);
  root.className = 'light';
});
afterEach(() => stop());

async function start(stored: Partial<Preferences>, folders: string[]) {
  host.on('APP_BASE_PATH_FIND', () => host.emit('APP_BASE_PATH_FIND', '/opt/studio'));
  host.on('PREFERENCES_LOAD', () => host.emit('PREFERENCES_LOADED', stored));
  host.onFileCheck((path) => ({ isDirectory: folders.includes(path), directoryExists: folders.includes(path) }));
  stop = startApplicationState();
  await vi.waitFor(() => expect(applicationStore.getState().preferences.loaded).toBe(true));
  return applicationStore.getState();
}

it('starts with the defaults when nothing is stored', async () => {
  const { preferences, appPath } = await start({}, [userDirectory]);
  expect(preferences).toEqual({ ...defaultPreferences, loaded: true });
  expect(preferences.tracingLogDirectory).toBe(userDirectory);
  expect(appPath).toBe('/opt/studio');
  expect(host.sent('TOGGLE_DARK_MODE')).toEqual([]);
  expect(host.sent('PREFERENCES_SET_TRACE_OPTIONS')).toEqual([[defaultPreferences, true]]);
});

it.each([
  { folders: ['/trace'], tracingLogDirectory: '/trace', sdkExportdirectory: '/sdk' },
  { folders: [], tracingLogDirectory: userDirectory, sdkExportdirectory: userDirectory },
])('puts stored preferences into effect; folders there: $folders', async ({ folders, ...expected }) => {
  const stored = {
    schema: 1,
    theme: 'dark',
    tracingLogDirectory: '/trace',
    sdkExportdirectory: '/sdk',
    fileExportDirectory: '/exports',
    added: 'later',
  };
  const { preferences } = await start(stored, folders);
  expect(preferences).toEqual({ ...defaultPreferences, ...stored, ...expected, loaded: true });
  expect(root.className).toBe('dark');
  expect(host.sent('TOGGLE_DARK_MODE')).toEqual([['dark']]);
  expect(host.sent('PREFERENCES_SET_TRACE_OPTIONS')).toEqual([[{ ...defaultPreferences, ...stored }, true]]);
});

it('gives an analyzer service that was started again the trace settings', async () => {
  const { preferences } = await start({ tracingLogDirectory: '/trace', tracingLevel: 5 }, ['/trace']);
  host.forget();
  hub.restartService();
  expect(host.sent('PREFERENCES_SET_TRACE_OPTIONS')).toEqual([[preferences, false]]);
});

it('takes the default for a setting that can not be right', async () => {
  const stored = { fileExportDirectory: null, tracingLogDirectory: 5, ipAddress: null, theme: 'dark' };
  const { preferences } = await start(stored as unknown as Partial<Preferences>, [userDirectory]);
  expect(preferences).toEqual({ ...defaultPreferences, theme: 'dark', loaded: true });
});

it('saves the whole record and changes only what is new', () => {
  savePreferences({ ...defaultPreferences, tracingLogDirectory: '/trace' });
  const saved = { ...defaultPreferences, tracingLogDirectory: '/trace' };
  expect(host.sent('PREFERENCES_SAVE')).toEqual([[saved]]);
  expect(host.sent('PREFERENCES_SET_TRACE_OPTIONS')).toEqual([[saved, false]]);
  expect(host.sent('TOGGLE_DARK_MODE')).toEqual([]);
});
