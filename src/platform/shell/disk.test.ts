import { mkdirSync, mkdtempSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { makeSilentFolder } from '~/node/silent-folder.fake';
import { findPath, listFolder } from './disk';
import { listPlaces } from './places';

let home: string;
beforeEach(() => {
  home = realpathSync(mkdtempSync(join(tmpdir(), 'vexa-disk-')));
  for (const name of ['HOME', 'USERPROFILE']) vi.stubEnv(name, home);
  for (const folder of ['Desktop', 'Documents', 'Cloud/Dokumente']) mkdirSync(join(home, folder), { recursive: true });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  rmSync(home, { recursive: true });
});

const useSystem = (platform: string) =>
  vi.stubGlobal('process', Object.create(process, { platform: { value: platform } }));

async function findDocuments() {
  return (await listPlaces()).filter(({ icon }) => icon !== 'drive').map(({ label, path }) => [label, path]);
}

it('offers the folders of the user where they are on Linux', async () => {
  useSystem('linux');
  vi.stubEnv('XDG_CONFIG_HOME', home);
  writeFileSync(join(home, 'user-dirs.dirs'), 'XDG_DESKTOP_DIR="$HOME/"\nXDG_DOCUMENTS_DIR="$HOME/Cloud/Dokumente"\n');
  expect(await findDocuments()).toEqual([
    ['Home', home],
    ['Documents', join(home, 'Cloud/Dokumente')],
  ]);
});

it('tells a folder that does not answer from one that is not there', async (test) => {
  const silent = join(home, 'server');
  const end = makeSilentFolder(silent);
  test.skip(!end, 'needs the right to mount');
  try {
    expect((await findPath(silent, 'bus.vexaproj')).kind).toBe('silentFolder');
    expect((await findPath(join(home, 'none'), 'bus.vexaproj')).kind).toBe('missingFolder');
  } finally {
    end!();
  }
});

/** What the command line of Windows answers. */
const MOVED_FOLDERS = `
HKEY_CURRENT_USER\\Software\\Microsoft\\Windows\\CurrentVersion\\Explorer\\User Shell Folders\r
    Desktop    REG_EXPAND_SZ    %USERPROFILE%/Desktop\r
    Personal    REG_EXPAND_SZ    %USERPROFILE%/Cloud/Dokumente\r
`;
const MAPPED = `
Status       Local     Remote                    Network\r
-------------------------------------------------------------------------------\r
OK           M:        \\\\server\\team             Microsoft Windows Network\r
Unavailable  Z:        \\\\old-server\\captures     Microsoft Windows Network\r
OK                     \\\\server\\IPC$             Microsoft Windows Network\r
`;
const HIDDEN = Buffer.from('NTUSER.DAT\r\nMenü\r\n', 'utf16le');

it.skipIf(process.platform === 'win32')('shows on Windows what its own file manager shows', async () => {
  useSystem('win32');
  const answers = join(home, 'Cloud');
  vi.stubEnv('ComSpec', join(home, 'cmd'));
  writeFileSync(
    join(home, 'cmd'),
    `#!/bin/sh\ncase "$*" in *reg*) cat ${answers}/moved;; *"net use"*) cat ${answers}/mapped;; *) cat ${answers}/hidden;; esac`,
    {
      mode: 0o755,
    },
  );
  writeFileSync(join(answers, 'moved'), MOVED_FOLDERS);
  writeFileSync(join(answers, 'mapped'), MAPPED);
  writeFileSync(join(answers, 'hidden'), HIDDEN);
  for (const name of ['NTUSER.DAT', 'Menü', 'bus.vexaproj']) writeFileSync(join(home, name), '');
  expect(await findDocuments()).toEqual([
    ['Home', home],
    ['Desktop', join(home, 'Desktop')],
    ['Documents', join(home, 'Cloud/Dokumente')],
  ]);
  const disks = (await listPlaces()).filter(({ icon }) => icon === 'drive');
  expect(disks.map(({ path }) => path)).toEqual(['M:\\', 'Z:\\']); // nobody has touched them: they are not there
  expect((await findPath('~', 'Door: left.vexaproj')).kind).toBe('impossible'); // it would be a stream of "Door"
  expect((await findPath('~', 'aux.vexaproj')).kind).toBe('impossible');
  expect((await findPath('~', 'v1.')).kind).toBe('impossible'); // it would be "v1" when deleted
  expect((await findPath('~', `"${join(home, 'bus.vexaproj')}"`)).kind).toBe('file'); // as "Copy as path" gives it
  const { entries } = await listFolder('~');
  expect(
    entries
      .filter(({ isHidden, isFolder }) => !isHidden && !isFolder)
      .map(({ name }) => name)
      .sort(),
  ).toEqual(['bus.vexaproj', 'cmd']);
});
