import { host, hub } from '~/ui/bridge/bridge.fake';
import './global.css';
import { useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FunctionId } from '~/shared/enums';
import { applicationStore } from '~/ui/state/application/store';
import { resetStore } from '~/ui/state/slices';
import { DataExportDialog } from './DataExportDialog';

const folders = new Set(['/exports', '/other', 'exports']);
const FILE = '/exports/events.csv';
const onExport = vi.fn();
beforeEach(async () => {
  host.forget();
  host.onFileCheck((path) => ({
    isDirectory: folders.has(path),
    directoryExists: folders.has(path) || path === FILE,
  }));
  resetStore(applicationStore);
  applicationStore.getState().setPreferences((latest) => ({ ...latest, fileExportDirectory: '/exports' }));
  await render(<Screen />);
  await page.getByText('Open').click();
});

/** Two export dialogs, as on a page with registers and a log. */
function Screen() {
  const [opened, setOpened] = useState('');
  return ['Open', 'Other'].map((name) => (
    <div key={name}>
      <button type="button" onClick={() => setOpened(name)}>
        {name}
      </button>
      <DataExportDialog
        dialogKey={name}
        open={opened === name}
        onClose={() => setOpened('')}
        onExport={onExport}
        functionId={FunctionId.Emulator1}
      />
    </div>
  ));
}

const heading = page.getByText('Export Data');
const directory = page.getByLabelText('Export Directory');
const exportButton = page.getByRole('button', { name: 'Export' });
const error = page.getByRole('alert');

it.each([
  { typed: FILE, problem: 'Export directory does not exist' },
  { typed: 'exports', problem: 'Enter the whole path of the folder' },
])('does not export to $typed', async ({ typed, problem }) => {
  await directory.fill(typed);
  await expect.element(error).toHaveTextContent(problem);
  await expect.element(exportButton).toBeDisabled();
});

it('exports to a folder that exists, in a format that later dialogs offer too', async () => {
  await directory.fill('/nowhere');
  await expect.element(error).toHaveTextContent('Export directory does not exist');
  await expect.element(exportButton).toBeDisabled();
  await directory.fill('/other');
  await expect.element(error).toHaveTextContent('');
  await page.getByText('.json').click();
  await exportButton.click();

  const chosen = { fileExportDirectory: '/other', fileExportFormat: '.json' };
  expect(onExport).toHaveBeenCalledWith(expect.objectContaining(chosen));
  expect(host.sent('PREFERENCES_SAVE')).toEqual([[expect.objectContaining(chosen)]]);
  expect(applicationStore.getState().preferences).toMatchObject(chosen);

  hub.emit('VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT', FunctionId.Emulator2, 'Success', '');
  await expect.element(heading).toBeVisible();
  await expect.element(exportButton).toBeDisabled();
  hub.emit('VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT', FunctionId.Emulator1, 'Failure', 'The disk is full');
  await expect.element(error).toHaveTextContent('The disk is full');
  await expect.element(exportButton).toBeEnabled();
  await directory.fill('/nowhere');
  await expect.element(exportButton).toBeDisabled();
  await expect.element(error).toHaveTextContent('The disk is full');
  folders.add('/nowhere'); // made in another program, from which the user comes back
  window.dispatchEvent(new Event('focus'));
  await expect.element(exportButton).toBeEnabled();
  folders.delete('/nowhere');

  await exportButton.click();
  hub.emit('VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT', FunctionId.Emulator1, 'Success', '');
  await expect.element(heading).not.toBeInTheDocument();
  await page.getByText('Other').click();
  await expect.element(directory).toHaveValue('/nowhere');
});

it('waits for no result over a break, and takes the one that comes after it', async () => {
  for (const [result, text] of [
    ['Failure', 'The disk is full'],
    ['Success', ''],
  ] as const) {
    await exportButton.click();
    await expect.element(exportButton).toBeDisabled();
    hub.setConnected(false);
    await expect.element(exportButton).toBeEnabled();
    hub.setConnected(true);
    hub.emit('VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT', FunctionId.Emulator1, result, text);
    if (text) await expect.element(error).toHaveTextContent(text);
  }
  await expect.element(heading).not.toBeInTheDocument();
});

it('keeps what was chosen when it is closed, and forgets it when cancelled', async () => {
  await directory.fill('/other');
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByText('Open').click();
  await expect.element(directory).toHaveValue('/other');
  await page.getByText('Cancel').click();
  await page.getByText('Open').click();
  await expect.element(directory).toHaveValue('/exports');
});
