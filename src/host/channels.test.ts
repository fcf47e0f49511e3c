/*
 * Runs the host's channel handlers as the page would reach them, against a fake shell and a real
 * temporary folder. Before each test the window, the quit work, the documents and the menu are
 * built around one FakeShell, and their handlers are registered on it. A test then sends requests
 * through `host.request` or `host.call` and compares what the fake has recorded (`sent`, `boxes`,
 * `opened`, `title`) with the files on the disk. What the user would do is set beforehand in
 * `chosenPath` and `pressedButton`, and both stay in force until a test changes them.
 */
import {
  chmodSync,
  chownSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  symlinkSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { makeSilentFolder } from '~/node/silent-folder.fake';
import { FakeShell } from '~/platform/shell/shell.fake';
import { LogLevels } from '~/shared/enums';
import type { Preferences } from '~/shared/preferences';
import type { ProjectFile, RecentProject } from '~/shared/project';
import { QUIT_WORK_DONE } from '~/shared/quit-work';
import type { Handlers } from './channels';
import { registerChannels } from './channels';
import { dialogChannels } from './dialog-channels';
import { Documents } from './documents';
import { MainWindow } from './main-window';
import { ApplicationMenu } from './menu';
import { projectChannels } from './project-channels';
import { PageQuitWork } from './quit-work';
import { Settings } from './settings';
import { systemChannels } from './system-channels';

let folder: string;
let host: FakeShell;
let menu: ApplicationMenu;
let documents: Documents;

beforeEach(async () => {
  // Keeps expected errors out of the test output, and lets tests check what was logged through
  // `console.error` itself.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  folder = mkdtempSync(join(tmpdir(), 'vexa-host-'));
  host = new FakeShell();
  // Two levels below `folder`, because an installed application looks for `extras` beside
  // `resources`: the folder of the folder of `appPath` is `folder` again, so tests put shipped
  // files into `folder/extras`.
  host.info.appPath = join(folder, 'resources', 'app');
  const { shell } = host;
  const mainWindow = new MainWindow(shell);
  const quitWork = new PageQuitWork(shell, mainWindow);
  documents = new Documents(shell, mainWindow);
  menu = new ApplicationMenu({ shell, mainWindow, documents, quitWork, checkForUpdates: async () => {} });
  // Each group answers a part of the channels. The cast vouches for the whole, so the compiler
  // does not report a channel that none of the groups answers.
  registerChannels(shell, {
    ...documents.handlers,
    ...projectChannels({ shell, mainWindow, menu, settings: new Settings(folder), quitWork }),
    ...dialogChannels({ shell, mainWindow, quitWork }),
    ...systemChannels({ shell, documents }),
  } as unknown as Handlers);
  // The window comes first, then the menu: `canSave` looks up an item in the built menu, and
  // handlers that show something need the window.
  await mainWindow.create();
  menu.createMenu();
});

afterEach(() => {
  vi.restoreAllMocks();
  // Without `force` this throws if the folder has gone, and it needs the right to empty it, so a
  // test that takes rights away has to give them back.
  rmSync(folder, { recursive: true });
});

/**
 * Two fields are enough for saving here, and the cast hides the others. The text on the disk can
 * thus be compared in full.
 */
const project = (projectName: string) => ({ schema: 17, projectName }) as ProjectFile;
/**
 * Looks the item up at each call instead of keeping it, because a test may build the menu again.
 */
const canSave = () => menu.getMenuItem(['File', 'Save Project']).enabled;

it('saves a new project where the user says, and tells the page first', async () => {
  const dialog = vi.spyOn(host.shell, 'saveDialog');
  // `chosenPath` is not set yet, which the fake treats as a dialog that the user has closed.
  expect(await host.request('PROJECT_SAVE', '', project('My  Bus Test'))).toBeUndefined(); // cancelled
  // The second argument holds the options, after the window. The suggested name is in lower case,
  // and the two spaces in "My  Bus Test" become a single hyphen; the title and the file keep both.
  expect(dialog.mock.lastCall?.[1]).toMatchObject({
    title: 'Save Project',
    defaultPath: 'my-bus-test.vexaproj',
    filters: [{ name: 'Vexa Analyzer Studio Projects', extensions: ['vexaproj'] }],
  });
  // A cancelled dialog leaves no trace: no message to the page, and "Save Project" stays disabled
  // as there is no path to save to.
  expect([host.sent, canSave()]).toEqual([[], false]);

  const path = join(folder, 'bus.vexaproj');
  host.chosenPath = path;
  expect(await host.request('PROJECT_SAVE', '', project('My  Bus Test'))).toBe(path);
  // The page learns the new path from a message of its own as well as from the answer to its
  // request.
  expect(host.sent).toEqual([['project-path-updated', path]]);
  expect(readFileSync(path, 'utf8')).toBe('{\n  "schema": 17,\n  "projectName": "My  Bus Test"\n}');
  expect([host.title, canSave()]).toEqual(['Vexa Analyzer Studio - My  Bus Test - bus.vexaproj', true]);

  // The last argument says that there are unsaved changes, which puts " *" behind the file name in
  // the title.
  await host.request('PROJECT_MODIFIED', 'My  Bus Test', path, true);
  expect(host.title).toBe('Vexa Analyzer Studio - My  Bus Test - bus.vexaproj *');
  await host.request('PROJECT_CLOSED');
  expect([host.title, canSave()]).toEqual(['Vexa Analyzer Studio', false]);

  // Nothing was opened or saved since the project was closed; name and path from the page alone
  // bring back the title and enable saving.
  await host.request('PROJECT_MODIFIED', 'Script', path, true); // made by a script, and not written
  expect([host.title, canSave()]).toEqual(['Vexa Analyzer Studio - Script - bus.vexaproj *', true]);
});

it('offers to save a project where the one before lies', async () => {
  const dialog = vi.spyOn(host.shell, 'saveDialog');
  // Neither folder is made, so the suggestion rests on the list alone. The first entry counts:
  // "cars" gives the folder, and the name of the new project gives "bus-test.vexaproj".
  const projects = ['cars', 'examples'].map((name) => ({ name, path: join(folder, name, 'bus.vexaproj') }));
  await host.request('PROJECT_RECENT_SAVE', projects);
  await host.request('PROJECT_SAVE', '', project('Bus Test'));
  expect(dialog.mock.lastCall?.[1].defaultPath).toBe(join(folder, 'cars', 'bus-test.vexaproj'));
});

it.skipIf(process.platform === 'win32')(
  'keeps the project as it was when it cannot be written, and a link to it when it can',
  async () => {
    const path = join(folder, 'bus.vexaproj');
    const link = join(folder, 'link.vexaproj');
    writeFileSync(path, 'before');
    symlinkSync(path, link);
    // A folder takes the name under which the new content is written first, so that write fails
    // with EISDIR while the project still holds "before". The name contains the process id, which
    // is the same here as the handlers run in the test's process.
    mkdirSync(`${path}.${process.pid}.new`);
    await expect(host.request('PROJECT_SAVE', path, project('Bus'))).rejects.toThrow('EISDIR');
    expect([readFileSync(path, 'utf8'), canSave()]).toEqual(['before', false]);

    // With the name free again the same save succeeds, now by way of the link.
    rmSync(`${path}.${process.pid}.new`, { recursive: true });
    // A mode that a new file would not get under the usual umask, so the check below shows that it
    // was carried over and not met by chance.
    chmodSync(path, 0o660);
    await host.request('PROJECT_SAVE', link, project('Bus'));
    // Read through the real path: had the link been replaced by a file, "before" would still stand
    // here.
    expect(readFileSync(path, 'utf8')).toContain('"Bus"');
    expect(statSync(path).mode & 0o777).toBe(0o660); // the others of the group may still write it
  },
);

// Root may write whatever the mode says, so the test would prove nothing there. Where `getuid`
// does not exist, the comparison is false and the test runs.
it.skipIf(process.getuid?.() === 0)('leaves a file alone that is protected against writing', async () => {
  const path = join(folder, 'bus.vexaproj');
  writeFileSync(path, 'before', { mode: 0o444 });
  // Replacing a file by renaming needs rights on its folder and not on the file itself, so on
  // POSIX systems the protection has to be looked at expressly before saving.
  await expect(host.request('PROJECT_SAVE', path, project('Bus'))).rejects.toThrow('no permission');
  expect(readFileSync(path, 'utf8')).toBe('before');
});

// Root alone may give files away with `chown`. A file newly made by root would belong to root, so
// the ids 1234 and 2345 last only if the save keeps or restores them.
it.runIf(process.getuid?.() === 0)('leaves a shared file to its owner', async () => {
  const path = join(folder, 'bus.vexaproj');
  writeFileSync(path, 'before');
  chownSync(path, 1234, 2345);
  await host.request('PROJECT_SAVE', path, project('Bus'));
  expect(statSync(path)).toMatchObject({ uid: 1234, gid: 2345 });
});

it.skipIf(process.getuid?.() === 0)('writes a project whose folder takes no new files', async () => {
  const path = join(folder, 'bus.vexaproj');
  writeFileSync(path, 'before');
  // The folder may be read and entered, but takes no new entry. The save therefore can't go
  // through a second file and has to write into the existing one.
  chmodSync(folder, 0o555);
  // The rights come back even if the save fails, as `afterEach` could not empty the folder
  // otherwise.
  await host.request('PROJECT_SAVE', path, project('Bus')).finally(() => chmodSync(folder, 0o755));
  expect(readFileSync(path, 'utf8')).toContain('"Bus"');
});

it('asks before it replaces what somebody else has written since', async () => {
  const path = join(folder, 'bus.vexaproj');
  const other = join(folder, 'mine.vexaproj');
  const read = (file: string) => JSON.parse(readFileSync(file, 'utf8')).projectName;
  const save = (name: string) => host.request('PROJECT_SAVE', path, project(name));
  writeFileSync(path, '{"projectName": "Bus"}');
  // Opening sets the state that later saves are compared with. The two saves that follow ask
  // nothing, as the host's own writes move that state along.
  await host.request('PROJECT_OPEN', path);
  await save('Mine');
  await save('Mine 2');
  expect(host.boxes).toEqual([]);

  // Puts another file in the place of the project, with a modification time one second after 1970.
  // A check for a newer time alone would miss this change.
  const changeElsewhere = (name: string) => {
    writeFileSync(`${path}.other`, JSON.stringify({ projectName: name }));
    utimesSync(`${path}.other`, 1, 1); // its clock is late
    renameSync(`${path}.other`, path);
  };
  changeElsewhere('Theirs');
  // The first three are positions of buttons in the box. -1 is none of them, and the save then
  // fails with a text instead of ending quietly as after "cancel".
  const [overwrite, saveAs, cancel, unseen] = [0, 1, 2, -1];
  host.pressedButton = cancel;
  // Cancelling does not accept the foreign content as known, so the next save asks again.
  expect(await save('Mine 3')).toBeUndefined();
  host.pressedButton = unseen;
  await expect(save('Mine 3')).rejects.toThrow('was changed by somebody else and was not overwritten');
  host.pressedButton = saveAs;
  host.chosenPath = other;
  // The answer is the path that was chosen instead, and the file changed by somebody else keeps
  // "Theirs".
  expect(await save('Mine 3')).toBe(other);
  expect([read(path), read(other)]).toEqual(['Theirs', 'Mine 3']);

  // Opened again, so that "Theirs" is the known content and only the next change leads to a
  // question.
  await host.request('PROJECT_OPEN', path);
  changeElsewhere('Theirs 2');
  host.pressedButton = overwrite;
  expect(await save('Mine 4')).toBe(path);
  // One box each for cancel, unseen, save as and overwrite. The count stays at 4 below, where the
  // file is missing and is simply written again.
  expect(host.boxes).toHaveLength(4);
  rmSync(path); // what has gone can't be lost
  await save('Mine 5');
  expect([read(path), host.boxes.length]).toEqual(['Mine 5', 4]);
});

it('opens projects, and fails with a text that the page can show', async () => {
  const path = join(folder, 'bus.vexaproj');
  writeFileSync(path, '{"projectName": "Bus"}');
  expect(await host.request('PROJECT_OPEN', path)).toEqual({ path, data: { projectName: 'Bus' } });
  expect([host.title, canSave()]).toEqual(['Vexa Analyzer Studio - Bus - bus.vexaproj', true]);

  // Anchored at both ends: the page shows the text as it comes, so nothing may be put before or
  // after it.
  await expect(host.request('PROJECT_OPEN', '')).rejects.toThrow(/^Invalid project path\.$/);
  writeFileSync(path, 'no project');
  await expect(host.request('PROJECT_OPEN', path)).rejects.toThrow(`${path} is damaged from line 1 on.`);
  // The folder is missing too. Opening names the file that can't be found, but saving names the
  // folder, since a missing file alone is no obstacle to a save.
  const lost = join(folder, 'none', 'bus.vexaproj');
  await expect(host.request('PROJECT_OPEN', lost)).rejects.toThrow(`There is no ${lost}.`);
  await expect(host.request('PROJECT_SAVE', lost, project('Bus'))).rejects.toThrow(`There is no ${dirname(lost)}.`);
});

it('keeps settings and recent projects, also behind a damaged file', async () => {
  const theme = { theme: 'dark' } as Preferences;
  const recent = [{ name: 'Bus', path: '/bus.vexaproj' }];
  // There is no settings file yet: an empty list and an empty object are the answers, without a
  // notice.
  await host.request('PROJECT_RECENT_LOAD');
  await host.request('PREFERENCES_LOAD');
  await host.request('PROJECT_RECENT_SAVE', recent);
  await host.request('PREFERENCES_SAVE', theme);
  await host.request('PROJECT_RECENT_LOAD');
  await host.request('PREFERENCES_LOAD');
  const file = join(folder, 'settings.json');
  // A byte order mark, which `JSON.parse` does not accept, must not make the file count as
  // damaged.
  writeFileSync(file, `\uFEFF${readFileSync(file)}`); // as some editors do
  await host.request('PREFERENCES_LOAD');
  // Cut off in the middle. The load that follows sends a notice and then empty preferences, and
  // the save after it works as usual.
  writeFileSync(file, '{"preferences": {');
  await host.request('PREFERENCES_LOAD');
  await host.request('PREFERENCES_SAVE', theme);
  await host.request('PREFERENCES_LOAD');
  // Seven loads give seven answers, and the damaged file adds one notice before its answer. The
  // saves send nothing.
  expect(host.sent).toEqual([
    ['project-recent-loaded', []],
    ['preferences-loaded', {}],
    ['project-recent-loaded', recent],
    ['preferences-loaded', theme],
    ['preferences-loaded', theme],
    ['host-notice', 0, expect.stringContaining('is damaged')],
    ['preferences-loaded', {}],
    ['preferences-loaded', theme],
  ]);
  // The notice ends with the place to which the damaged file was moved. It is read from the text,
  // to check that users find their former content there unchanged.
  const place = String(host.sent.find(([key]) => key === 'host-notice')![2]).match(/now (.*)\.$/)![1]!;
  expect(readFileSync(place, 'utf8')).toBe('{"preferences": {');
});

it('keeps what another running copy has stored meanwhile', async () => {
  const entry = (name: string) => ({ name, path: `/${name}.vexaproj` });
  const [a, b, c] = ['a', 'b', 'c'].map(entry) as [RecentProject, RecentProject, RecentProject];
  const defaults = { theme: 'light', tracingLevel: 2, fileExportFormat: '.csv' } as Preferences;
  // Together with the one behind the handlers, `settings` and `other` make three copies that share
  // `settings.json`. `isShown` tells a copy which values its page started from.
  const settings = new Settings(folder);
  settings.isShown('preferences', defaults);
  await host.request('PROJECT_RECENT_SAVE', [a, b]);
  const other = new Settings(folder);
  other.isShown('preferences', defaults);
  other.isShown('recentProjects', other.read('recentProjects'));

  settings.write('preferences', { ...defaults, theme: 'dark' });
  // Its theme is still "light", the value it was shown, so that is no change and "dark" survives.
  // What differs from the shown values is the export format, and this alone is carried over.
  other.write('preferences', { ...defaults, fileExportFormat: '.json' });
  expect(settings.read('preferences')).toEqual({ theme: 'dark', tracingLevel: 2, fileExportFormat: '.json' });

  other.write('recentProjects', [c, a, b]); // opened
  // This page knew [a, b] and nothing of c, so c is not taken for removed. b goes to the front,
  // and the stored c stays before a.
  await host.request('PROJECT_RECENT_SAVE', [b, a]); // opened again
  expect(settings.read('recentProjects')).toEqual([b, c, a]);
  // Here a is missing from a list that had it when this page last saved, so it counts as removed,
  // while c stays as before.
  await host.request('PROJECT_RECENT_SAVE', [b]); // removed
  expect(settings.read('recentProjects')).toEqual([b, c]);
});

it('tells the user when settings can be neither read nor kept', async () => {
  await host.request('PREFERENCES_LOAD'); // the page is up
  const file = join(folder, 'settings.json');
  // A folder under the name of the file can be neither read as settings nor written over.
  mkdirSync(file);
  await host.request('PREFERENCES_LOAD');
  await host.request('PREFERENCES_SAVE', {} as Preferences);
  // The first answer came before the folder was made and is left out. Neither request fails: the
  // page gets a notice, and the load still answers with empty preferences.
  expect(host.sent.slice(1)).toEqual([
    ['host-notice', 0, `The settings could not be read. ${file} is not a file.`],
    ['preferences-loaded', {}],
    ['host-notice', 0, `The settings could not be saved. ${file} is not a file.`],
  ]);
});

// The digits of `found` stand for isDirectory, directoryExists, isFile and fileExists in this
// order. For "none.json" 1110 means that the folder is there and the name can be written, but no
// such file exists yet. "a.JSON" gives 0000, since extensions are compared with their case.
it.each([
  { path: 'a.json', extensions: ['.json'], found: '1111' },
  { path: 'a.JSON', extensions: ['.json'], found: '0000' },
  { path: 'none.json', extensions: ['.json'], found: '1110' },
  { path: '.', extensions: ['*'], found: '1101' },
  { path: 'none/a.txt', extensions: ['*'], found: '1000' },
  { path: 'a.json', extensions: [], found: '1111' },
  { path: 'plain', extensions: undefined, found: '0000' },
  { path: undefined, extensions: ['*'], found: '0000' },
  { path: '.', directoryOnly: true, found: '1100' },
  { path: 'a.json', directoryOnly: true, found: '0100' },
  { path: 'none', directoryOnly: true, found: '0000' },
])('checks $path with the extensions $extensions', async ({ path, extensions, directoryOnly = false, found }) => {
  writeFileSync(join(folder, 'a.json'), '');
  // A missing path is passed on as it is, since `join` would throw. The last two arguments come
  // back unchanged in the answer.
  await host.request('DIRECTORY_FILE_CHECK', 'it', path && join(folder, path), directoryOnly, extensions, 1, 0);
  const [isDirectory, directoryExists, isFile, fileExists] = [...found].map((flag) => flag === '1');
  expect(host.sent).toEqual([
    ['directory-file-checked-it', { isDirectory, directoryExists, isFile, fileExists, functionId: 1, direction: 0 }],
  ]);
});

it('tells a folder that does not answer from a missing one', async (test) => {
  const silent = join(folder, 'server');
  const end = makeSilentFolder(silent);
  // No function to end it means that the folder could not be set up on this machine.
  test.skip(!end, 'needs the right to mount');
  try {
    await host.request('DIRECTORY_FILE_CHECK', 'folder', silent, true);
    // This one meets the silence while looking for the parent folder, before the file itself is
    // looked for.
    await host.request('DIRECTORY_FILE_CHECK', 'file', join(silent, 'a.json'), false, ['.json']);
    const check = expect.objectContaining({ directoryExists: false, silence: 'The folder does not answer' });
    expect(host.sent).toEqual([
      ['directory-file-checked-folder', check],
      ['directory-file-checked-file', check],
    ]);
  } finally {
    // Must happen before `afterEach` removes the temporary folder, which contains the silent one.
    end!();
  }
});

it('answers dialogs under their identifier', async () => {
  host.chosenPath = '/a';
  await host.request('COMMON_FILE_DIALOG', 'open', {}, false, 2, 1);
  // A cancelled dialog is answered too, with an empty path, so that the page does not wait in
  // vain.
  host.chosenPath = undefined;
  await host.request('COMMON_FILE_DIALOG', 'open', {}, false);
  host.pressedButton = 1;
  await host.request('COMMON_MSG_DIALOG', 'save', { message: 'Save?' }, true);
  await host.request('COMMON_MSG_DIALOG', 'gone', { message: 'Remove?' }, false);
  // The last box is not waited for by its request, so its answer may come after the request has
  // ended.
  await vi.waitFor(() => expect(host.sent).toHaveLength(4));
  // A blocking box is answered with the bare number of the button, the other kind with the whole
  // result.
  expect(host.sent).toEqual([
    ['control-file-dialog-done-open', { path: '/a', functionId: 2, direction: 1 }],
    ['control-file-dialog-done-open', { path: '', functionId: undefined, direction: undefined }],
    ['common-msg-dialog-done-save', 1],
    ['common-msg-dialog-done-gone', { response: 1 }],
  ]);
});

// The second column is the expected refusal, and without one the address is opened. Web addresses
// need HTTPS and an allowed domain, while a mail address may lie in any domain.
it.each([
  ['mailto:help@anywhere.example?subject=Bus', undefined],
  ['https://www.vexa.example/news', undefined],
  ['https://elsewhere.example/', 'HTTPS domain not allowed: elsewhere.example'],
  ['http://www.vexa.example/', 'URL protocol not allowed: http:'],
  ['www.vexa.example', 'Malformed URL'],
  ['', 'Invalid URL provided'],
])('opens "%s" outside unless refused: %s', async (address, error) => {
  // A refusal is an ordinary answer with `success: false`; the request itself does not fail.
  expect(await host.request('SHELL_OPEN_EXTERNAL', address)).toEqual(
    error ? { success: false, error } : { success: true },
  );
  expect(host.opened).toEqual(error ? [] : [address]);
});

it('opens shipped documents, and nothing outside their folder', async () => {
  // The order matters for `slice(0, 3)` below: the guide, then both PDF documents. "b.PDF" counts
  // despite its capitals, "c.txt" does not.
  const shipped = ['docs/Vexa_Analyzer_Studio_User_Guide.html', 'license/a.pdf', 'license/b.PDF', 'license/c.txt'];
  for (const file of shipped) {
    mkdirSync(join(folder, 'extras', file, '..'), { recursive: true });
    writeFileSync(join(folder, 'extras', file), '');
  }
  await host.request('HELP_OPEN_USER_GUIDE');
  await host.request('HELP_OPEN_LICENSE_AGREEMENT');
  expect(host.opened).toEqual(shipped.slice(0, 3).map((file) => join(folder, 'extras', file)));

  // Emptied in place, because the fake goes on recording into the same array.
  host.opened.length = 0;
  await host.request('HELP_OPEN_QSG'); // until that has a page of its own
  expect(host.opened).toEqual([join(folder, 'extras', shipped[0]!)]);

  await host.request('HELP_OPEN_RELEASE_NOTES');
  expect(console.error).toHaveBeenLastCalledWith(
    'HTML file not found: Vexa_Analyzer_Studio_Release_Notes.html in docs',
  );
  // The name begins with "extras" as well, so a comparison without the closing separator would let
  // it pass.
  await documents.openDocument('', '../extras-of-others', 'pdf');
  expect(console.error).toHaveBeenLastCalledWith('Invalid path: Attempt to access directory outside extras');
  expect(host.opened).toHaveLength(1);

  // `openPath` reports a failure through a text and not by throwing. The documents call it on this
  // same shell object, so the replacement takes effect at once.
  host.shell.openPath = async (path) => `The system has no program that opens ${path}.`;
  await host.request('PREFERENCES_LOAD'); // the page listens
  await host.request('HELP_OPEN_FAQ');
  expect(host.sent.at(-1)).toEqual(['host-notice', LogLevels.INFO, 'There is no such page yet.']);
  await host.request('HELP_OPEN_USER_GUIDE');
  expect(host.sent.at(-1)).toEqual(['host-notice', LogLevels.ERROR, expect.stringMatching(/opens .*User_Guide.html/)]);
});

it('exports the SDK with the licence texts, or says why not', async () => {
  // Letters beyond ASCII in the path, because copying has to work with them too.
  const target = join(folder, 'Büro é');
  mkdirSync(target);
  await host.request('VEXA_ANALYZER_EXPORT_SDK_MSG', target);
  // The start is announced even when the export then fails, and the reason follows as the argument
  // of the second message.
  expect(host.sent).toEqual([
    ['vexa-analyzer-export-sdk-exp'],
    ['vexa-analyzer-export-sdk-resp', expect.stringContaining('VXSDK location not found')],
  ]);

  for (const file of ['vxsdk/docs/vxsdk_docs.html', 'license/terms.txt']) {
    mkdirSync(join(folder, 'extras', file, '..'), { recursive: true });
    // Each file contains its own relative path, so a copy shows where it came from.
    writeFileSync(join(folder, 'extras', file), file);
  }
  host.sent.length = 0;
  await host.request('VEXA_ANALYZER_EXPORT_SDK_MSG', target);
  expect(host.sent).toEqual([['vexa-analyzer-export-sdk-exp'], ['vexa-analyzer-export-sdk-resp']]);
  expect(readFileSync(join(target, 'vxsdk/docs/vxsdk_docs.html'), 'utf8')).toBe('vxsdk/docs/vxsdk_docs.html');
  // The licence texts land directly in "vxsdk", without a folder of their own.
  expect(readFileSync(join(target, 'vxsdk/terms.txt'), 'utf8')).toBe('license/terms.txt');

  await host.request('VEXA_ANALYZER_EXPORT_SDK_MSG', target);
  expect(host.boxes).toEqual([]); // nothing is lost
  const edited = join(target, 'vxsdk/docs/vxsdk_docs.html');
  writeFileSync(edited, 'with notes');
  host.pressedButton = 1;
  await host.request('VEXA_ANALYZER_EXPORT_SDK_MSG', target);
  // Only the edited file is listed, by its path below "vxsdk"; "terms.txt" is unchanged and not
  // mentioned.
  expect(host.boxes).toMatchObject([{ buttons: ['Yes', 'No'], detail: join('docs', 'vxsdk_docs.html') }]);
  expect(host.sent.at(-1)).toEqual(['vexa-analyzer-export-sdk-resp', 'Nothing was exported.']);
  expect(readFileSync(edited, 'utf8')).toBe('with notes');
  host.pressedButton = 0;
  await host.request('VEXA_ANALYZER_EXPORT_SDK_MSG', target);
  expect(readFileSync(edited, 'utf8')).toBe('vxsdk/docs/vxsdk_docs.html');
});

it('reads and clicks the menu by its labels', async () => {
  expect(await host.call('get-menu-item', ['File', 'Save Project'])).toMatchObject({
    enabled: false,
    label: 'Save Project',
  });
  // Reading an unknown label gives an item with an empty label, while clicking one fails and names
  // the whole path.
  expect(await host.call('get-menu-item', ['Files'])).toEqual({ label: '' });
  await host.call('click-menu', ['File', 'Open Project...']);
  expect(host.sent).toEqual([['project-request-open', '']]);
  await host.call('click-menu', ['View', 'Zoom In']);
  expect(host.window.zoom).toBe(0.5);
  await expect(host.call('click-menu', ['File', 'Nothing'])).rejects.toThrow('File > Nothing');
});

it('lets the page see to its project and analyzer before it is loaded anew', async () => {
  host.info.installed = false;
  // Built again, since the menu from `beforeEach` was made before `installed` changed.
  menu.createMenu();
  await host.request('PREFERENCES_LOAD'); // the page is up
  await host.request('PROJECT_MODIFIED', 'Bus', '/bus.vexaproj', true);
  host.sent.length = 0;
  const reload = vi.fn();
  // Takes the place of the window's own reload, to see when it is called and with what.
  Object.assign(host.window, { reload });
  const view = host.shell.menu().find(({ label }) => label === 'View');
  const item = view?.submenu?.find(({ role }) => role === 'reload');
  item?.click();
  // The click only asks the page to finish its work. The reload waits for two reports: "project"
  // brings the second message, and "device" lets the reload go ahead.
  expect(host.sent).toEqual([['app-quit']]);
  expect(reload).not.toHaveBeenCalled();
  await host.call(QUIT_WORK_DONE, 'project');
  await vi.waitFor(() => expect(host.sent).toHaveLength(2));
  await host.call(QUIT_WORK_DONE, 'device');
  await vi.waitFor(() => expect(reload).toHaveBeenCalledWith(false));
  expect([host.title, canSave()]).toEqual(['Vexa Analyzer Studio', false]);

  item?.click(); // while it loads: it knows of nothing, and would not answer
  await vi.waitFor(() => expect(reload).toHaveBeenCalledTimes(2));
  // Still the two messages from before: the second click reloads without asking the page.
  expect(host.sent).toHaveLength(2);
});
