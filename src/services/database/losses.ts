import type Database from 'better-sqlite3';
import { writeAtOnce } from './database-file';

/**
 * The places where records are missing: a table, or what it holds of one emulator. They are kept in the file with the
 * records, so that exports admit it also after the next start.
 */
export class Losses {
  readonly #places = new Set<string>();
  readonly #new = new Set<string>();
  /** What the file says. */
  #saved: string[] | undefined;

  note(places: readonly string[]) {
    for (const place of places) {
      this.#places.add(place);
      this.#new.add(place);
    }
  }

  /** All that belongs there has been deleted. */
  settle(places: readonly string[]) {
    for (const place of places) {
      this.#places.delete(place);
      this.#new.delete(place);
    }
  }

  has(place: string) {
    return this.#places.has(place);
  }

  /** Whether losses have been noted since the last call. */
  takeNews() {
    const hasNews = this.#new.size > 0;
    this.#new.clear();
    return hasNews;
  }

  /** Reads the losses that a file tells of when it is first opened. Later it only holds what was saved here. */
  load(database: Database.Database) {
    const isFirst = !this.#saved;
    try {
      this.#saved = database.prepare('SELECT place FROM Losses ORDER BY place').pluck().all() as string[];
    } catch {
      this.#saved = []; // the next save meets the same damage
    }
    if (isFirst) for (const place of this.#saved) this.#places.add(place); // no news
  }

  /** `unfinished`: where records are on their way. Should the process die now, whoever opens the file next finds them missing. */
  save(database: Database.Database, unfinished: readonly string[]) {
    const places = [...new Set([...this.#places, ...unfinished])].sort();
    if (places.join() === this.#saved?.join()) return;
    writeAtOnce(database, () => {
      database.exec('DELETE FROM Losses');
      const insert = database.prepare('INSERT INTO Losses VALUES (?)');
      for (const place of places) insert.run(place);
    });
    this.#saved = places;
  }
}
