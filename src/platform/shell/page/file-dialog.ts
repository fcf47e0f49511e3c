import { html, nothing, render } from 'lit';
import type { FileDialogOptions, FileFilter } from '~/platform/shell/interface';
import type { FolderEntry, FolderList, Place } from '~/platform/shell/wire';
import { type DialogFrame, openFrame, titleBar } from './dialog-frame';
import { FileList } from './file-list';
import type { HostLink } from './host-link';
import { icon } from './icons';
import { readKey } from './keys';
import { showMessageBox } from './message-box';

type Disk = Pick<HostLink, 'ask'>;

/** Where the last dialog ended; the next one starts there. */
let lastFolder = '~';

/** Answers the chosen path, undefined when cancelled. */
export async function showFileDialog(place: ParentNode, kind: 'open' | 'save', options: FileDialogOptions, disk: Disk) {
  const dialog = new FileDialog(place, kind, options, disk);
  await dialog.start();
  return dialog.closed;
}

class FileDialog {
  /** The chosen path. */
  readonly closed: Promise<string | undefined>;
  readonly #frame: DialogFrame;
  readonly #wantsFolder: boolean;
  readonly #list: FileList;
  #places: Place[] = [];
  #folder: FolderList = { path: '', trail: [], entries: [] };
  /** Visited folders, and where among them the user is. */
  #visited: string[] = [];
  #at = -1;
  #lastVisit = 0;
  #filter: FileFilter | undefined;
  #showsHidden = false;
  #name = '';
  /** Why the dialog can't close with the typed name. */
  #problem = '';
  #answer: string | undefined;

  constructor(
    private readonly place: ParentNode,
    private readonly kind: 'open' | 'save',
    private readonly options: FileDialogOptions,
    private readonly disk: Disk,
  ) {
    const { properties = [], filters = [] } = options;
    this.#wantsFolder = kind === 'open' && properties.includes('openDirectory');
    this.#filter = filters[0];
    this.#list = new FileList({
      changed: () => this.#takeName(),
      opened: (entry) => (entry.isFolder ? this.#visit(entry.path) : this.#accept()),
    });
    this.#frame = openFrame(place, 'file-dialog');
    this.#frame.element.addEventListener('keydown', (event) => this.#press(event));
    this.closed = this.#frame.closed.then(() => this.#answer);
  }

  async start() {
    const { defaultPath = '' } = this.options;
    void this.disk.ask('shell:places').then((places) => {
      this.#places = places;
      if (this.#folder.path) this.#draw(); // not before there is a folder for what is typed
    });
    const wanted = await this.disk.ask('shell:find-path', lastFolder, defaultPath);
    const isFolder = wanted.kind === 'folder';
    await this.#visit(isFolder ? wanted.path : wanted.kind === 'missingFolder' ? lastFolder : wanted.folder);
    if (this.#folder.failure) {
      this.#at = -1; // the last folder has gone, and there is no way back to it
      await this.#visit('~');
    }
    if (!isFolder) this.#name = wanted.name;
    this.#draw();
    if (this.kind === 'save') this.#editName();
    else this.#find('.files').focus();
  }

  async #visit(path: string, { at = this.#at + 1, mark }: { at?: number; mark?: string } = {}) {
    const visit = ++this.#lastVisit;
    const folder = await this.disk.ask('shell:list-folder', path);
    if (visit !== this.#lastVisit) return; // the user has already gone on
    if (at > this.#at) this.#visited = [...this.#visited.slice(0, at), folder.path];
    this.#at = at;
    this.#folder = folder;
    this.#problem = '';
    if (this.kind === 'open') this.#name = '';
    this.#showEntries(mark);
  }

  #visitAgain(at: number) {
    const path = this.#visited[at];
    if (path !== undefined) void this.#visit(path, { at });
  }

  #visitParent() {
    const { parent, trail } = this.#folder;
    if (parent) void this.#visit(parent, { mark: trail.at(-1)?.name });
  }

  #showEntries(mark?: string) {
    const fits = (entry: FolderEntry) =>
      (this.#showsHidden || !entry.isHidden) &&
      (entry.isFolder || (!this.#wantsFolder && matchesFilter(entry.name, this.#filter)));
    this.#list.show(this.#folder.entries.filter(fits), mark);
    if (this.kind === 'save') this.#list.forget(); // marked, but not chosen by the user
    this.#draw();
    this.#find('.trail').scrollLeft = Number.MAX_SAFE_INTEGER;
  }

  /** What is chosen in the list stands in the name field, as far as the dialog can answer it. */
  #takeName() {
    const { chosen } = this.#list;
    const name = chosen && chosen.isFolder === this.#wantsFolder ? chosen.name : '';
    if (name || this.kind === 'open') this.#name = name;
    this.#problem = '';
    this.#draw();
  }

  async #accept() {
    const name = this.#name.trim();
    const { chosen } = this.#list;
    if (this.kind === 'save' && chosen?.isFolder) return this.#visit(chosen.path); // the name is for in there
    if (this.kind === 'open' && (!name || chosen?.name === this.#name)) {
      if (chosen && chosen.isFolder === this.#wantsFolder) return this.#finish(chosen.path);
      if (this.#wantsFolder) return this.#finish(this.#folder.path);
    }
    if (!name) return chosen && this.#visit(chosen.path);

    const find = (typed: string) => this.disk.ask('shell:find-path', this.#folder.path, typed);
    let found = await find(name);
    if (found.kind === 'folder')
      return this.#wantsFolder ? this.#finish(found.path, found.path) : this.#visit(found.path);
    if (this.kind === 'save') {
      // The old extension stands behind the marked part of the name: who types or pastes one too has it twice.
      const path = found.kind === 'missing' ? found.path.replace(/(\.[a-z]\w*) *\1$/i, '$1') : found.path;
      found = await find(withExtension(path, this.#filter));
    }
    if (found.kind === 'missingFolder') return this.#refuse(`There is no folder ${found.folder}.`);
    if (found.kind === 'silentFolder') return this.#refuse(`The folder ${found.folder} does not answer.`);
    if (found.kind === 'impossible') return this.#refuse(`Windows allows no name like “${found.name}”.`);
    if (this.#wantsFolder) return this.#refuse(`There is no folder “${found.name}” here.`);
    if (this.kind === 'open' && found.kind === 'missing') return this.#refuse(`There is no file “${found.name}” here.`);
    if (this.kind === 'save' && found.kind === 'file' && !(await this.#mayReplace(found.name))) return;
    this.#finish(found.path, found.folder);
  }

  async #mayReplace(name: string) {
    if (this.options.properties?.includes('neverReplaces')) return true;
    const pressed = await showMessageBox(this.place, {
      type: 'warning',
      title: 'Replace File?',
      message: `“${name}” exists already.`,
      detail: 'Replacing it overwrites what is in it.',
      buttons: ['Replace', 'Cancel'],
      defaultId: 1,
      cancelId: 1,
    });
    return pressed === 0;
  }

  #refuse(problem: string) {
    this.#problem = problem;
    this.#draw();
    this.#editName();
  }

  #finish(path: string, folder = this.#folder.path) {
    lastFolder = folder; // which may have been typed too
    this.#answer = path;
    this.#frame.element.close();
  }

  async #makeFolder() {
    const path = await askFolderName(this.place, (typed) =>
      this.disk.ask('shell:make-folder', this.#folder.path, typed),
    );
    if (path) await this.#visit(path);
    if (this.kind === 'save') this.#editName();
    else this.#find('.files').focus();
  }

  #press(event: KeyboardEvent) {
    const isInList = (event.target as Element).matches('.files');
    const { altKey, ctrlKey } = event;
    const key = ctrlKey ? readKey(event) : event.key;
    const keys = [altKey && 'Alt', ctrlKey && 'Ctrl', key].filter(Boolean).join('+');
    const actions: Partial<Record<string, () => void>> = {
      'Alt+ArrowUp': () => this.#visitParent(),
      'Alt+ArrowLeft': () => this.#visitAgain(this.#at - 1),
      'Alt+ArrowRight': () => this.#visitAgain(this.#at + 1),
      'Ctrl+l': () => this.#editName(),
      'Ctrl+h': () => this.#toggleHidden(),
      F5: () => this.#visitAgain(this.#at),
      ...(isInList && {
        Backspace: () => this.#visitParent(),
        '/': () => this.#editName('/'),
        '~': () => this.#editName('~'),
      }),
    };
    const action = actions[keys];
    if (action) {
      event.preventDefault();
      action();
    } else if (isInList) {
      this.#list.press(event);
    }
  }

  #toggleHidden() {
    this.#showsHidden = !this.#showsHidden;
    this.#showEntries();
  }

  /** Puts the cursor into the name, with the part before its extension marked. */
  #editName(name = this.#name) {
    this.#name = name;
    this.#draw();
    const field = this.#find<HTMLInputElement>('.name-field');
    const dot = name.lastIndexOf('.');
    field.focus();
    if (/^[/~]$/.test(name)) field.setSelectionRange(1, 1);
    else field.setSelectionRange(0, dot > 0 ? dot : name.length);
  }

  #find<E extends HTMLElement>(selector: string) {
    return this.#frame.element.querySelector<E>(selector)!;
  }

  #draw() {
    const { options, kind } = this;
    const title = options.title ?? (kind === 'save' ? 'Save' : this.#wantsFolder ? 'Select Folder' : 'Open');
    const accept = kind === 'save' ? 'Save' : this.#wantsFolder ? 'Select' : 'Open';
    const emptyNote = this.#folder.entries.length ? 'Nothing here fits.' : 'This folder is empty.';
    const note = this.#folder.failure ?? (this.#list.isEmpty ? emptyNote : undefined);
    render(
      html`
        ${titleBar(this.#frame, title)}
        ${this.#drawPath()}
        <nav class="places">${this.#places.map((place) => this.#drawPlace(place))}</nav>
        <div class="files" role="listbox" tabindex="0" aria-label="Files">
          ${this.#folder.failure ? nothing : this.#list.draw()}
          ${note ? html`<p class="files-note">${note}</p>` : nothing}
        </div>
        ${this.#drawName(accept)}
      `,
      this.#frame.element,
    );
    this.#find('.files [data-current]')?.scrollIntoView({ block: 'nearest' });
  }

  #drawPath() {
    const button = (picture: Parameters<typeof icon>[0], label: string, isOff: boolean, press: () => void) => html`
      <button class="icon-button" title=${label} aria-label=${label} ?disabled=${isOff} @click=${press}>${icon(picture)}</button>
    `;
    return html`
      <div class="path-bar">
        ${button('back', 'Back', this.#at <= 0, () => this.#visitAgain(this.#at - 1))}
        ${button('forward', 'Forward', this.#at >= this.#visited.length - 1, () => this.#visitAgain(this.#at + 1))}
        ${button('up', 'Up', !this.#folder.parent, () => this.#visitParent())}
        <div class="trail">
          ${this.#folder.trail.map(
            ({ name, path }) => html`<button class="trail-step" @click=${() => this.#visit(path)}>${name}</button>`,
          )}
        </div>
        ${button('newFolder', 'New Folder', !!this.#folder.failure, () => void this.#makeFolder())}
      </div>
    `;
  }

  #drawPlace({ label, path, icon: picture }: Place) {
    return html`
      <button class="place" aria-current=${path === this.#folder.path} @click=${() => this.#visit(path)}>
        ${icon(picture)}<span>${label}</span>
      </button>
    `;
  }

  #drawName(accept: string) {
    const { filters = [] } = this.options;
    const type = (event: Event) => {
      this.#name = (event.target as HTMLInputElement).value;
      this.#problem = '';
      if (this.kind === 'save') this.#list.forget();
      this.#draw();
    };
    const canAccept = this.#name.trim() || this.#wantsFolder || this.#list.chosen;
    return html`
      <form class="name-bar" @submit=${submitTo(() => this.#accept())}>
        <label for="name-field">${this.#wantsFolder ? 'Folder' : 'Name'}</label>
        <input class="name-field" id="name-field" autocomplete="off" spellcheck="false" .value=${this.#name} @input=${type} />
        ${
          filters.length && !this.#wantsFolder
            ? html`
              <select class="filter" aria-label="File type" @change=${(event: Event) => {
                this.#filter = filters[(event.target as HTMLSelectElement).selectedIndex];
                this.#showEntries();
              }}>
                ${filters.map((filter) => html`<option>${filterText(filter)}</option>`)}
              </select>`
            : nothing
        }
        <div class="name-end">
          <label class="hidden-files">
            <input type="checkbox" .checked=${this.#showsHidden} @change=${() => this.#toggleHidden()} /> Hidden files
          </label>
          <p class="problem" role="alert">${this.#problem}</p>
          <button class="button" type="button" @click=${() => this.#frame.element.close()}>Cancel</button>
          <button class="button" data-default ?disabled=${!canAccept}>${accept}</button>
        </div>
      </form>
    `;
  }
}

/** Answers the path of the folder that was made; empty when cancelled. */
async function askFolderName(place: ParentNode, make: (name: string) => Promise<string>) {
  const frame = openFrame(place, 'folder-name');
  let path = '';
  const draw = (problem = '') =>
    render(
      html`
        ${titleBar(frame, 'New Folder')}
        <form @submit=${submitTo(async () => {
          const typed = frame.element.querySelector('input')!.value.trim();
          if (!typed) return;
          await make(typed).then(
            (made) => {
              path = made;
              frame.element.close();
            },
            (error: Error) => draw(error.message),
          );
        })}>
          <input class="name-field" aria-label="Folder name" autocomplete="off" spellcheck="false" />
          <p class="problem" role="alert">${problem}</p>
          <footer class="buttons">
            <button class="button" type="button" @click=${() => frame.element.close()}>Cancel</button>
            <button class="button" data-default>Create</button>
          </footer>
        </form>
      `,
      frame.element,
    );
  draw();
  frame.element.querySelector('input')!.focus();
  await frame.closed;
  return path;
}

function submitTo(action: () => unknown) {
  return (event: Event) => {
    event.preventDefault();
    void action();
  };
}

const takesAll = ({ extensions }: FileFilter) => !extensions.length || extensions.includes('*');

function matchesFilter(name: string, filter: FileFilter | undefined) {
  if (!filter || takesAll(filter)) return true;
  return filter.extensions.some((extension) => name.toLowerCase().endsWith(`.${extension.toLowerCase()}`));
}

const withExtension = (name: string, filter: FileFilter | undefined) =>
  matchesFilter(name, filter) ? name : `${name}.${filter!.extensions[0]}`;

const filterText = (filter: FileFilter) =>
  takesAll(filter)
    ? filter.name
    : `${filter.name} (${filter.extensions.map((extension) => `*.${extension}`).join(', ')})`;
