import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { FileDialogOptions } from '~/platform/shell/interface';
import type { FolderEntry, MenuView, ShellRequests } from '~/platform/shell/wire';
import { offerEditing } from './edit-menu';
import { showFileDialog } from './file-dialog';
import { MenuBar } from './menu-bar';
import { handleMenuKeys } from './menu-keys';
import { showMessageBox } from './message-box';
import { controlStyles } from './styles';

let place: HTMLElement;

beforeEach(async () => {
  await page.viewport(1000, 700);
  document.adoptedStyleSheets = [controlStyles];
  place = document.createElement('div');
  document.body.replaceChildren(place);
});

describe('message box', () => {
  it.each([
    { keys: '{Enter}', response: 0 },
    { keys: '{ArrowRight}{Enter}', response: 1 },
    { keys: '{Tab}{Tab} ', response: 2 },
    { keys: '{Escape}', response: 2 },
  ])('answers $response to $keys', async ({ keys, response }) => {
    const answer = showMessageBox(place, { message: 'Save?', buttons: ['Yes', 'No', 'Cancel'], cancelId: 2 });
    await userEvent.keyboard(keys);
    expect(await answer).toBe(response);
  });

  it('is not answered by the key that has opened it and is still held', async () => {
    const answer = new Promise((resolve) => {
      const open = (press: KeyboardEvent) => {
        press.preventDefault();
        resolve(showMessageBox(place, { message: 'Replace?', buttons: ['Replace', 'Cancel'], cancelId: 1 }));
      };
      document.addEventListener('keydown', open, { once: true });
    });
    await userEvent.keyboard('{Enter>3/}{Escape}');
    expect(await answer).toBe(1);
  });
});

describe('menu bar', () => {
  const chosen = vi.fn<(item: MenuView) => void>();
  const item = (label: string, more: Partial<MenuView> = {}): MenuView => ({
    id: 0,
    type: 'normal',
    label,
    enabled: true,
    visible: true,
    checked: false,
    ...more,
  });
  let isDialogOpen = false;

  beforeEach(() => {
    chosen.mockClear();
    isDialogOpen = false;
  });

  it('is worked by keys while the field keeps the focus', async () => {
    const bar = new MenuBar(place, false, chosen);
    handleMenuKeys({
      bar,
      system: 'linux',
      click: chosen,
      runShortcut: () => {},
      shortcuts: () => [],
      isDialogOpen: () => isDialogOpen,
    });
    bar.show([
      item('File', {
        submenu: [
          item('New', { accelerator: 'CmdOrCtrl+N' }),
          item('', { type: 'separator' }),
          item('Save', { enabled: false, accelerator: 'CmdOrCtrl+S' }),
          item('Quit'),
        ],
      }),
      item('Secret', { visible: false, submenu: [item('Hidden')] }),
      item('Edit', { submenu: [item('Undo')] }),
    ]);
    const field = document.createElement('input');
    document.body.append(field);
    field.focus();

    const cases = [
      { keys: '{F10}{ArrowDown}{ArrowDown}{Enter}', label: 'Quit' }, // past the separator and the disabled item
      { keys: '{Alt>}{/Alt}{ArrowRight}{Enter}{Enter}', label: 'Undo' },
      { keys: '{Alt>}f{/Alt}q{Enter}', label: 'Quit' },
      { keys: '{Control>}n{/Control}', label: 'New' },
      { keys: '{Control>}s{/Control}' },
      { keys: '{Alt>}f{/Alt}{Escape}{Enter}' },
      { keys: '{F10}{Control>}n{/Control}', label: 'New' },
    ];
    for (const { keys, label } of cases) {
      chosen.mockClear();
      await userEvent.keyboard(keys);
      expect(
        chosen.mock.calls.map(([{ label }]) => label),
        keys,
      ).toEqual(label ? [label] : []);
    }
    chosen.mockClear();
    const russianF = { key: 'а', keyCode: 70, altKey: true };
    document.body.dispatchEvent(new KeyboardEvent('keydown', { ...russianF, bubbles: true }));
    await userEvent.keyboard('{Enter}');
    expect(chosen).toHaveBeenCalledWith(expect.objectContaining({ label: 'New' }));
    chosen.mockClear();
    await userEvent.keyboard('{F10}file'); // marked by chance while the user types
    expect(field.value).toBe('file');
    isDialogOpen = true;
    await userEvent.keyboard('{Control>}n{/Control}');
    expect(chosen).not.toHaveBeenCalled();
    await userEvent.keyboard(' typed');
    expect(field.value).toBe('file typed');
  });

  it('offers its editing commands on a text field, which keeps its selection', async () => {
    const edit = (role: 'cut' | 'copy' | 'paste' | 'reload') => item(role, { role });
    const items = () => [edit('cut'), edit('copy'), edit('paste'), edit('reload')];
    offerEditing({ layer: place.attachShadow({ mode: 'open' }), isMac: false, items, click: chosen });
    const field = document.createElement('input');
    document.body.append(field);
    field.value = 'typed';
    field.focus();
    await userEvent.click(field, { button: 'right' });
    const offered = () =>
      [...place.shadowRoot!.querySelectorAll('[role=menuitem]')].map((each) => [
        each.textContent!.trim(),
        each.getAttribute('aria-disabled') === 'false',
      ]);
    expect(offered()).toEqual([
      ['cut', false],
      ['copy', false],
      ['paste', true],
    ]);
    field.select();
    await userEvent.click(field, { button: 'right' });
    await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');
    expect(chosen).toHaveBeenCalledWith(expect.objectContaining({ role: 'copy' }));
    expect([document.activeElement, field.selectionEnd, offered()]).toEqual([field, 5, []]);
  });
});

describe('file dialog', () => {
  /** Files of a small disk; a name that ends in "/" is a folder. */
  const DISK: Record<string, string[]> = {
    '/home': ['music/', 'Projects/', 'b10.vexaproj', 'b9.vexaproj', 'notes.txt', '.hidden'],
    '/home/Projects': ['amp.vexaproj'],
    '/home/music': [],
  };

  const disk = {
    async ask(channel: keyof ShellRequests, ...args: string[]): Promise<unknown> {
      if (channel === 'shell:places') return [{ label: 'Home', path: '/home', icon: 'home' }];
      if (channel === 'shell:find-path') return findPath(args[0]!, args[1]!);
      if (channel === 'shell:make-folder') {
        const path = args.join('/');
        DISK[path] = [];
        return path;
      }
      return listFolder(args[0]!);
    },
  } as Parameters<typeof showFileDialog>[3];

  function findPath(from: string, typed: string) {
    const path = typed.startsWith('/') ? typed : [from.replace('~', '/home'), typed].filter(Boolean).join('/');
    const folder = path.slice(0, path.lastIndexOf('/')) || '/';
    const name = path.slice(path.lastIndexOf('/') + 1);
    const kind = DISK[path]
      ? 'folder'
      : !DISK[folder]
        ? 'missingFolder'
        : DISK[folder].includes(name)
          ? 'file'
          : 'missing';
    return { path, folder, name, kind };
  }

  function listFolder(path: string) {
    const folder = path.replace('~', '/home');
    if (!DISK[folder]) return { path, trail: [], entries: [], failure: 'This folder does not exist any more.' };
    const entries = DISK[folder].map((text): FolderEntry => {
      const name = text.replace('/', '');
      return {
        name,
        path: `${path}/${name}`,
        isFolder: text !== name,
        isHidden: name.startsWith('.'),
        sizeBytes: 1,
        modifiedMs: 1,
      };
    });
    return {
      path,
      parent: path === '/home' ? undefined : '/home',
      trail: [{ name: path.split('/').at(-1)!, path }],
      entries,
    };
  }

  const projects = [
    { name: 'Projects', extensions: ['vexaproj'] },
    { name: 'All Files', extensions: ['*'] },
  ];

  async function use(kind: 'open' | 'save', options: FileDialogOptions, keys: string) {
    const answer = showFileDialog(place, kind, { defaultPath: '/home', ...options }, disk);
    await expect.poll(() => place.querySelector('dialog')?.contains(document.activeElement)).toBe(true);
    for (const key of keys.match(/\{[^}]+\}|[^{]+/g) ?? []) {
      await userEvent.keyboard(key);
      await new Promise(requestAnimationFrame); // a folder has to be listed before the next key means anything
    }
    return answer;
  }

  afterEach(() => expect(place.querySelector('dialog')).toBeNull());

  it.each<{ what: string; kind: 'open' | 'save'; options?: FileDialogOptions; keys: string; path?: string }>([
    { what: 'a file found by its first letters', kind: 'open', keys: 'b1{Enter}', path: '/home/b10.vexaproj' },
    {
      what: 'a file in a folder',
      kind: 'open',
      keys: 'p{Enter}{ArrowDown}{Enter}',
      path: '/home/Projects/amp.vexaproj',
    },
    { what: 'a typed path', kind: 'open', keys: '/home/notes.txt{Enter}', path: '/home/notes.txt' },
    { what: 'nothing after Escape', kind: 'open', keys: 'b{Escape}' },
    {
      what: 'the shown folder',
      kind: 'open',
      options: { properties: ['openDirectory'] },
      keys: 'm{Enter}{Tab}{Enter}',
      path: '/home/music',
    },
    {
      what: 'a new name with its extension',
      kind: 'save',
      options: { defaultPath: '/home/untitled.vexaproj' },
      keys: 'new{Enter}',
      path: '/home/new.vexaproj',
    },
    {
      what: 'a new path that was typed with its extension',
      kind: 'save',
      options: { defaultPath: '/home/untitled.vexaproj' },
      keys: '/home/Projects/new.vexaproj{Enter}',
      path: '/home/Projects/new.vexaproj',
    },
    {
      what: 'a name that holds the extension, and goes on',
      kind: 'save',
      options: { defaultPath: '/home/audio-stream.wav', filters: [] },
      keys: 'take.wav 2{Enter}',
      path: '/home/take.wav 2.wav',
    },
    {
      what: 'a name with a number that grew in the middle',
      kind: 'save',
      options: { defaultPath: '/home/take', filters: [] },
      keys: 'v1.0{ArrowLeft}{ArrowLeft}.0{Enter}',
      path: '/home/v1.0.0',
    },
    {
      what: 'an existing name once replacing it is confirmed',
      kind: 'save',
      keys: 'b9{Enter}{ArrowLeft}{Enter}',
      path: '/home/b9.vexaproj',
    },
    {
      what: 'an existing name at once where nothing is replaced',
      kind: 'save',
      options: { properties: ['neverReplaces'] },
      keys: 'b9{Enter}',
      path: '/home/b9.vexaproj',
    },
  ])('answers $what', async ({ kind, options, keys, path }) => {
    expect(await use(kind, { filters: projects, ...options }, keys)).toBe(path);
  });

  it('starts where the last path led, also when it was typed', async () => {
    const answer = showFileDialog(place, 'open', { defaultPath: '/home' }, disk);
    await page.getByLabelText('Name', { exact: true }).fill('/home/Projects/amp.vexaproj');
    await userEvent.keyboard('{Enter}');
    expect(await answer).toBe('/home/Projects/amp.vexaproj');
    const next = showFileDialog(place, 'open', {}, disk);
    await expect.element(page.getByText('amp.vexaproj')).toBeVisible();
    await page.getByRole('button', { name: 'Cancel' }).click();
    await next;
  });

  it('saves into the folder that was just made, or else chosen', async () => {
    const made = showFileDialog(place, 'save', { defaultPath: '/home/amp.vexaproj' }, disk);
    await page.getByRole('button', { name: 'New Folder' }).click();
    await page.getByLabelText('Folder name').fill('new');
    await userEvent.keyboard('{Enter}');
    await expect.element(page.getByLabelText('Folder name')).not.toBeInTheDocument();
    await page.getByRole('button', { name: 'Save' }).click();
    expect(await made).toBe('/home/new/amp.vexaproj');

    const chosen = showFileDialog(place, 'save', { defaultPath: '/home/amp2.vexaproj' }, disk);
    await page.getByText('Projects', { exact: true }).click();
    await page.getByRole('button', { name: 'Save' }).click();
    await expect.element(page.getByText('amp.vexaproj')).toBeVisible();
    await page.getByRole('button', { name: 'Save' }).click();
    expect(await chosen).toBe('/home/Projects/amp2.vexaproj');

    delete DISK['/home/Projects']; // the next dialog would start there
    const next = showFileDialog(place, 'open', {}, disk);
    await expect.element(page.getByText('notes.txt')).toBeVisible();
    await userEvent.keyboard('{Escape}');
    expect(await next).toBeUndefined();
  });

  it('replaces no file that was double-clicked without asking', async () => {
    const answer = showFileDialog(place, 'save', { defaultPath: '/home/new.txt' }, disk);
    await userEvent.dblClick(page.getByText('notes.txt'));
    await page.getByRole('button', { name: 'Cancel' }).last().click();
    await page.getByRole('button', { name: 'Cancel' }).click();
    expect(await answer).toBeUndefined();
  });

  it('says why a name will not do, and shows only what fits', async () => {
    const answer = showFileDialog(place, 'open', { defaultPath: '/home', filters: projects }, disk);
    const names = () => [...place.querySelectorAll('.file-name')].map((name) => name.textContent?.trim()).slice(1);
    await expect.poll(names).toEqual(['music', 'Projects', 'b9.vexaproj', 'b10.vexaproj']);
    await page.getByLabelText('File type').selectOptions('All Files');
    expect(names()).toContain('notes.txt');
    await page.getByLabelText('Name', { exact: true }).fill('none.txt');
    await userEvent.keyboard('{Enter}');
    await expect.element(page.getByRole('alert')).toHaveTextContent('There is no file “none.txt” here.');
    await page.getByRole('button', { name: 'Cancel' }).click();
    expect(await answer).toBeUndefined();
  });
});
