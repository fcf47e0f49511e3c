import { createHash, verify } from 'node:crypto';
import { createReadStream, createWriteStream, existsSync, readFileSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { hostname } from 'node:os';
import { basename, join } from 'node:path';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import type { ReadableStream } from 'node:stream/web';
import semver from 'semver';
import { createLogger, type Logger, transports } from 'winston';
import { getErrorMessage } from '~/node/error-message';
import { makeFolder } from '~/node/make-folder';
import { explainFileError } from '~/node/user-files';
import type { MenuItem, Shell } from '~/platform/shell/interface';
import { isUpdateFeedSet, updateFeed, updatePublicKey } from '~/shared/addresses';
import type { UpdateInfo } from '~/shared/host-channels';
import type { Handlers } from './channels';
import { type HostLog, LINE } from './log';
import { LogFile } from './log-file';
import type { MainWindow } from './main-window';

const LONGEST_CHECK_MS = 30_000;

/** The newest release for one system: the content of the feed's file "latest-<system>.json". */
export interface FeedEntry extends UpdateInfo {
  /** SHA-512 of the installer, in hexadecimal digits. */
  sha512: string;
  /**
   * Ed25519 signature in base64 of the text "<version> <sha512>". It covers the version, so that nobody can offer an old
   * release as a new one.
   */
  signature: string;
}

export interface UpdaterTools {
  shell: Pick<Shell, 'errorBox' | 'info' | 'messageBox' | 'onBeforeQuit' | 'openPath' | 'quit'>;
  mainWindow: Pick<MainWindow, 'send' | 'window'>;
  log: Pick<HostLog, 'info'>;
  /** Takes the installer and the updater's own log. */
  folder: string;
  feed?: string;
  publicKey?: string;
  fetch?: typeof globalThis.fetch;
}

/** The feed has done its part, and the update can't be used all the same. The message is made for the user. */
class UnusableUpdate extends Error {}

/** Nothing happens by itself: a check, a download and an installation are each asked for. */
export class Updater {
  readonly #feed: string | undefined;
  readonly #headers: Record<string, string> = {};
  readonly #diagnostics: Logger;
  #offered: FeedEntry | undefined;
  #downloading: Promise<UpdateInfo> | undefined;
  #downloaded: { installer: string; entry: FeedEntry } | undefined;
  #installing: Promise<void> | undefined;

  constructor(private readonly tools: UpdaterTools) {
    this.#feed = tools.feed ?? developmentFeed(tools.shell.info) ?? (isUpdateFeedSet ? updateFeed : undefined);
    this.#diagnostics = createLogger({
      level: 'debug',
      transports: new transports.Stream({
        stream: new LogFile(join(tools.folder, 'vexa-analyzer-studio-updates.txt')),
        format: LINE,
      }),
    });
    if (process.env.CLOUDSMITH_API_KEY) {
      console.log('Setting Cloudsmith API Key for auto-updater');
      this.#headers['X-API-Key'] = process.env.CLOUDSMITH_API_KEY;
    }
  }

  /** An update that has been downloaded is still there afterwards, also where the feed is out of reach. */
  check() {
    return this.#reporting(async () => {
      const { mainWindow, shell } = this.tools;
      mainWindow.send('UPDATE_APP_CHECKING');
      const response = await this.#request(`latest-${process.platform}.json`, AbortSignal.timeout(LONGEST_CHECK_MS));
      const entry = (await response.json()) as FeedEntry;
      const isNewer = semver.gt(entry.version, shell.info.version);
      this.#offered = isNewer ? entry : undefined;
      if (isNewer && this.#downloaded && this.#downloaded.entry.signature === entry.signature) this.#tellDownloaded();
      else mainWindow.send(isNewer ? 'UPDATE_APP_AVAILABLE' : 'UPDATE_APP_NOT_AVAILABLE', entry);
      return entry;
    }).catch((error) => {
      this.#tellDownloaded();
      throw error;
    });
  }

  /** Further calls join the first. */
  download() {
    this.#downloading ??= this.#reporting(() => this.#downloadOffered()).finally(() => {
      this.#downloading = undefined;
    });
    return this.#downloading;
  }

  /** Further calls join the first, or each of them would start the installer. */
  quitAndInstall() {
    this.#installing ??= this.#reporting(() => this.#installAtQuit()).finally(() => {
      this.#installing = undefined;
    });
    return this.#installing;
  }

  /** The check of the Help menu answers in a box. */
  async checkForUpdates(item: MenuItem | undefined) {
    const { shell, mainWindow } = this.tools;
    if (item) item.enabled = false;
    try {
      if (!this.#feed) {
        const message = 'No update feed is set for this build.';
        if (mainWindow.window) await shell.messageBox(mainWindow.window, { type: 'info', buttons: ['OK'], message });
        return;
      }
      const { version } = await this.check();
      if (!mainWindow.window) return;
      const message = semver.gt(version, shell.info.version)
        ? `A newer version (${version}) has been found. You can update to this version from the Home tab.`
        : 'There are currently no updates available.';
      await shell.messageBox(mainWindow.window, { type: 'info', buttons: ['OK'], message });
    } catch {
      // The page has been told.
    } finally {
      if (item) item.enabled = true;
    }
  }

  async #downloadOffered(): Promise<UpdateInfo> {
    const entry = this.#offered;
    if (!entry) throw new Error('There is no update to download.');
    const response = await this.#request(entry.path);
    // Other running copies may be downloading too, on other computers as well. Each has a port of its own.
    const folder = join(this.tools.folder, 'updates', `${hostname()}-${process.env.VEXA_ANALYZER_PORT}`);
    const clear = () => rm(folder, { recursive: true, force: true });
    this.#downloaded = undefined;
    await clear();
    const installer = join(folder, basename(entry.path));
    try {
      makeFolder(folder);
      await this.#receive(response, installer);
      await this.#checkGenuine(installer, entry);
    } catch (error) {
      await clear();
      const isOfDisk = (error as NodeJS.ErrnoException).syscall !== undefined; // a lost connection has another error
      throw isOfDisk ? new UnusableUpdate(explainFileError(error, folder), { cause: error }) : error;
    }
    this.#downloaded = { installer, entry };
    this.#tellDownloaded();
    return entry;
  }

  #tellDownloaded() {
    if (this.#downloaded) this.tools.mainWindow.send('UPDATE_APP_DOWNLOADED', this.#downloaded.entry);
  }

  async #receive(response: Response, installer: string) {
    const { mainWindow } = this.tools;
    const total = Number(response.headers.get('content-length'));
    let received = 0;
    let shownPercent = -1;
    await pipeline(
      Readable.fromWeb(response.body as ReadableStream<Uint8Array>),
      async function* (pieces: AsyncIterable<Uint8Array>) {
        for await (const piece of pieces) {
          received += piece.length;
          const percent = total ? Math.floor((100 * received) / total) : 0;
          if (percent !== shownPercent) mainWindow.send('UPDATE_APP_DOWNLOADING', { percent });
          shownPercent = percent;
          yield piece;
        }
      },
      createWriteStream(installer),
    );
  }

  async #installAtQuit() {
    if (!this.#downloaded) throw new Error('No update has been downloaded.');
    const { installer, entry } = this.#downloaded;
    try {
      await this.#checkGenuine(installer, entry);
    } catch (error) {
      this.#downloaded = undefined; // a bad one is no reason to quit, and can be downloaded again
      throw error;
    }
    const { shell } = this.tools;
    const stay = shell.onBeforeQuit(async () => {
      // Checked again: the user may have been asked about his work for long.
      const problem = await this.#checkGenuine(installer, entry).then(
        async () => {
          const failure = await shell.openPath(installer);
          return failure && `${failure} The update lies in ${installer}.`;
        },
        (error) => `${getErrorMessage(error)} Download it again after the next start.`,
      );
      if (problem) await shell.errorBox('Update Not Installed', problem);
    });
    await shell.quit();
    stay(); // the user may have thought better of it
  }

  async #request(file: string, signal?: AbortSignal) {
    if (!this.#feed) throw new Error('No update feed is set for this build.');
    const address = new URL(file, this.#feed);
    // The key in the headers is for the feed alone, so nothing may lead elsewhere.
    if (address.protocol !== 'https:' || address.origin !== new URL(this.#feed).origin) {
      throw new Error(`Updates are only taken from the feed, over https: ${address} was refused.`);
    }
    this.#diagnostics.debug(`GET ${address}`);
    const { fetch = globalThis.fetch } = this.tools;
    const response = await fetch(address, { headers: this.#headers, redirect: 'error', signal }).catch((error) => {
      throw new Error('The update feed could not be reached.', { cause: error });
    });
    if (!response.ok) throw new Error(`The update feed answered with status ${response.status}.`);
    return response;
  }

  async #checkGenuine(installer: string, { version, sha512, signature }: FeedEntry) {
    const hash = createHash('sha512');
    await pipeline(createReadStream(installer), hash).catch((error) => {
      throw new UnusableUpdate(explainFileError(error, installer), { cause: error });
    });
    const { publicKey = updatePublicKey } = this.tools;
    const isSigned = verify(null, Buffer.from(`${version} ${sha512}`), publicKey, Buffer.from(signature, 'base64'));
    if (!isSigned || hash.digest('hex') !== sha512) {
      throw new UnusableUpdate(`The update to version ${version} is damaged or not genuine. It will not be installed.`);
    }
  }

  /** A failure reaches the page as a message, whoever asked. */
  async #reporting<Result>(work: () => Promise<Result>) {
    try {
      return await work();
    } catch (error) {
      const message = getErrorMessage(error);
      this.#diagnostics.error(error instanceof Error ? `${error.stack} ${error.cause ?? ''}` : message);
      this.tools.mainWindow.send('UPDATE_APP_ERROR', message, !(error instanceof UnusableUpdate));
      throw error;
    }
  }

  readonly handlers = {
    UPDATE_APP_CHECK: () => {
      this.tools.log.info('Checking for update...');
      return this.check();
    },
    UPDATE_APP_DOWNLOAD: () => {
      this.tools.log.info('Downloading update...');
      return this.download();
    },
    UPDATE_APP_QUIT_AND_INSTALL: () => {
      this.tools.log.info('Exiting and updating...');
      return this.quitAndInstall();
    },
  } satisfies Partial<Handlers>;
}

/** A development build may name a feed of its own: the line "url: <address>" in the project's "app-update.yml". */
function developmentFeed({ installed, appPath }: Shell['info']) {
  const file = join(appPath, 'app-update.yml');
  return installed || !existsSync(file) ? undefined : /^url:\s*(\S+)/m.exec(readFileSync(file, 'utf8'))?.[1];
}
