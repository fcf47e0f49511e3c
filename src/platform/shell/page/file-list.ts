import { html, nothing } from 'lit';
import { repeat } from 'lit/directives/repeat.js';
import type { FolderEntry } from '~/platform/shell/wire';
import { icon } from './icons';

type Column = 'name' | 'size' | 'modified';

interface FileListEvents {
  changed: () => void;
  /** A double click, or Enter. */
  opened: (entry: FolderEntry) => void;
}

const COLUMNS: Record<Column, string> = { name: 'Name', size: 'Size', modified: 'Modified' };
const FORGETS_TYPING_AFTER_MS = 800;

const byName = new Intl.Collator(undefined, { numeric: true, sensitivity: 'base' });
const dateText = new Intl.DateTimeFormat(undefined, { dateStyle: 'medium', timeStyle: 'short' });
const numberText = new Intl.NumberFormat(undefined, { maximumFractionDigits: 1 });

const ORDERS: Record<Column, (a: FolderEntry, b: FolderEntry) => number> = {
  name: (a, b) => byName.compare(a.name, b.name),
  size: (a, b) => a.sizeBytes - b.sizeBytes,
  modified: (a, b) => a.modifiedMs - b.modifiedMs,
};

/** The files of a folder: sorted, chosen with mouse and keys. */
export class FileList {
  #entries: FolderEntry[] = [];
  #chosen: FolderEntry | undefined;
  /** The row that the keys move. */
  #current = -1;
  #order: { column: Column; isDescending: boolean } = { column: 'name', isDescending: false };
  #typed = { text: '', atMs: 0 };

  constructor(private readonly events: FileListEvents) {}

  get isEmpty() {
    return !this.#entries.length;
  }

  get chosen() {
    return this.#chosen;
  }

  show(entries: readonly FolderEntry[], currentName?: string) {
    this.#entries = [...entries];
    this.#sort();
    this.#current = this.#entries.findIndex(({ name }) => name === currentName);
    this.#chosen = this.#entries[this.#current];
  }

  /** Nothing is chosen any more. */
  forget() {
    this.#chosen = undefined;
  }

  press(event: KeyboardEvent) {
    const last = this.#entries.length - 1;
    const pageRows = 12;
    const moves: Record<string, number> = {
      ArrowDown: this.#current + 1,
      ArrowUp: this.#current < 0 ? last : this.#current - 1,
      PageDown: this.#current + pageRows,
      PageUp: this.#current - pageRows,
      Home: 0,
      End: last,
    };
    const to = moves[event.key];
    const current = this.#entries[this.#current];
    if (to !== undefined) this.#choose(Math.min(Math.max(to, 0), last));
    else if (event.key === 'Enter' && current) this.events.opened(current);
    else if (event.key.length === 1 && !event.ctrlKey && !event.altKey && !event.metaKey) this.#findTyped(event.key);
    else return;
    event.preventDefault();
  }

  draw() {
    const { column, isDescending } = this.#order;
    return html`
      <div class="file-head" role="presentation">
        ${(Object.keys(COLUMNS) as Column[]).map(
          (name) => html`
            <button class="file-${name}" tabindex="-1" @mousedown=${keepFocus} @click=${() => this.#sortBy(name)}>
              ${COLUMNS[name]} ${name === column ? icon(isDescending ? 'sortDown' : 'sortUp') : nothing}
            </button>
          `,
        )}
      </div>
      ${repeat(
        this.#entries,
        ({ name }) => name,
        (entry, index) => html`
          <div
            class="file"
            role="option"
            id="file-${index}"
            aria-selected=${entry === this.#chosen}
            ?data-current=${index === this.#current}
            @mousedown=${(event: MouseEvent) => this.#choose(index, event.ctrlKey || event.metaKey)}
            @dblclick=${() => this.events.opened(entry)}
          >
            <span class="file-name">${icon(entry.isFolder ? 'folder' : 'file')}<span title=${entry.name}>${entry.name}</span></span>
            <span class="file-size">${entry.isFolder ? nothing : sizeText(entry.sizeBytes)}</span>
            <span class="file-modified">${entry.modifiedMs ? html`<bdi>${dateText.format(entry.modifiedMs)}</bdi>` : nothing}</span>
          </div>
        `,
      )}
    `;
  }

  /** `takesBack`: what is chosen already no longer is. */
  #choose(index: number, takesBack = false) {
    const entry = this.#entries[index];
    if (!entry) return;
    this.#chosen = takesBack && entry === this.#chosen ? undefined : entry;
    this.#current = index;
    this.events.changed();
  }

  /** Typed letters go to the next name that begins with them. */
  #findTyped(letter: string) {
    const nowMs = performance.now();
    const isNew = nowMs - this.#typed.atMs > FORGETS_TYPING_AFTER_MS;
    this.#typed = { text: (isNew ? '' : this.#typed.text) + letter.toLowerCase(), atMs: nowMs };
    const from = this.#current + (isNew ? 1 : 0);
    const matches = this.#entries.flatMap(({ name }, index) =>
      name.toLowerCase().startsWith(this.#typed.text) ? [index] : [],
    );
    const match = matches.find((index) => index >= from) ?? matches[0];
    if (match !== undefined) this.#choose(match);
  }

  #sortBy(column: Column) {
    const isDescending = this.#order.column === column && !this.#order.isDescending;
    this.#order = { column, isDescending };
    const current = this.#entries[this.#current];
    this.#sort();
    this.#current = current ? this.#entries.indexOf(current) : -1;
    this.events.changed();
  }

  #sort() {
    const { column, isDescending } = this.#order;
    const sign = isDescending ? -1 : 1;
    this.#entries.sort((a, b) => Number(b.isFolder) - Number(a.isFolder) || sign * ORDERS[column](a, b));
  }
}

const UNITS = ['B', 'kB', 'MB', 'GB', 'TB'];

function sizeText(bytes: number) {
  const unit = Math.min(Math.floor(Math.log10(Math.max(bytes, 1)) / 3), UNITS.length - 1);
  return `${numberText.format(bytes / 1_000 ** unit)} ${UNITS[unit]}`;
}

const keepFocus = (event: Event) => event.preventDefault();
