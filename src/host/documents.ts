/*
 * Opens help pages on the web and shipped documents through the shell, and copies the SDK into a
 * folder that the user names. `handlers` ties the page's channels to these methods. Document
 * requests come together in `#openAll`, which looks through one folder and opens what matches. An
 * export first compares the files, asks if some would be replaced, and then copies. Failures go to
 * the log; those from opening something also reach the user as a notice, and those from copying
 * are sent back to the page.
 */
import { existsSync, readdirSync } from 'node:fs';
import { cp, readdir } from 'node:fs/promises';
import { dirname, join, sep } from 'node:path';
import { getErrorMessage } from '~/node/error-message';
import { findFile, readUserFile } from '~/node/user-files';
import type { Page, Shell } from '~/platform/shell/interface';
import { isPlaceholder, NO_PAGE_YET, webPages } from '~/shared/addresses';
import { LogLevels } from '~/shared/enums';
import { type Handlers, sendTo } from './channels';
import type { MainWindow } from './main-window';

/**
 * Concerns the names of documents. Their extension is compared without regard to case on every
 * system.
 */
const NAMES_IGNORE_CASE = process.platform === 'win32';

/** Help pages on the web, documents shipped with the application, and the SDK that users may build on. */
export class Documents {
  constructor(
    private readonly shell: Pick<Shell, 'info' | 'messageBox' | 'openExternal' | 'openPath'>,
    private readonly mainWindow: Pick<MainWindow, 'notify' | 'window'>,
  ) {}

  /** Holds the shipped `extras` folder. */
  get installationFolder() {
    // Installed, "/opt/vexa/resources/app" leads to "/opt/vexa"; otherwise `appPath` is itself the
    // folder that holds `extras`.
    const { appPath, installed } = this.shell.info;
    return installed ? dirname(dirname(appPath)) : appPath;
  }

  get #extrasFolder() {
    return join(this.installationFolder, 'extras');
  }

  async openPage(page: keyof typeof webPages) {
    const address = webPages[page];
    // A page without a real address yet is never handed to the shell.
    if (isPlaceholder(address)) {
      if (page === 'quickStartGuide')
        await this.openUserGuide(); // which begins with a first capture
      else this.mainWindow.notify(LogLevels.INFO, NO_PAGE_YET);
      return;
    }
    try {
      await this.shell.openExternal(address);
    } catch (error) {
      console.error(`Error opening ${address}:`, error);
      this.mainWindow.notify(LogLevels.ERROR, getErrorMessage(error));
    }
  }

  openReleaseNotes() {
    return this.openDocsHtml('Vexa_Analyzer_Studio_Release_Notes.html');
  }

  openUserGuide() {
    return this.openDocsHtml('Vexa_Analyzer_Studio_User_Guide.html');
  }

  openDocsHtml(fileName: string) {
    return this.openDocument(fileName, 'docs', 'html', true);
  }

  /** Opens every PDF document of the subfolder. */
  openPDF(subfolder: string) {
    return this.openDocument('', subfolder, 'pdf', false);
  }

  /** Opens the documents of that name, or without an exact match all whose name contains it. */
  async openDocument(fileName: string, subfolder: string, type: string, exactMatch = type === 'html') {
    const folder = join(this.#extrasFolder, subfolder);
    // `join` has already resolved any "..", so the result can be compared as text. The separator
    // on both sides keeps out neighbours such as "extras-of-others", and still lets `extras`
    // itself pass.
    if (!`${folder}${sep}`.startsWith(this.#extrasFolder + sep)) {
      console.error('Invalid path: Attempt to access directory outside extras');
      return;
    }
    if (!existsSync(folder)) {
      console.error(`Directory not found: ${folder}`);
      return;
    }
    const comparable = (name: string) => (NAMES_IGNORE_CASE ? name.toLowerCase() : name);
    // An empty name is contained in every entry, which is how `openPDF` gets all documents of that
    // type.
    const wanted = comparable(fileName);
    const isWanted = (entry: string) =>
      entry.toLowerCase().endsWith(`.${type}`) &&
      (exactMatch ? comparable(entry) === wanted : comparable(entry).includes(wanted));
    await this.#openAll(folder, isWanted, `${type.toUpperCase()} file not found: ${fileName} in ${subfolder}`);
  }

  getSDKLocation() {
    const folder = join(this.#extrasFolder, 'vxsdk');
    // The path is returned even if nothing is there, so callers have to check for themselves.
    if (!existsSync(folder)) console.error(`VXSDK location not found: ${folder}`);
    return folder;
  }

  async openVXSDKHTML(subfolder: string, fileName: string) {
    const folder = join(this.getSDKLocation(), subfolder);
    if (!existsSync(folder)) {
      console.error(`Directory not found: ${folder}`);
      return;
    }
    const isWanted = (entry: string) => entry.includes('.html') && entry.toUpperCase() === fileName.toUpperCase();
    await this.#openAll(folder, isWanted, `HTML file not found: ${fileName} in ${folder}`);
  }

  async #openAll(folder: string, isWanted: (entry: string) => boolean, notFound: string) {
    try {
      const entries = readdirSync(folder).filter(isWanted);
      // No match is only logged; the user gets no notice.
      if (entries.length === 0) console.error(notFound);
      for (const entry of entries) {
        const failure = await this.shell.openPath(join(folder, entry));
        // `openPath` answers with a text when it fails and an empty one when it succeeds. Throwing
        // ends the loop, so entries after the failed one are not opened.
        if (failure) throw new Error(failure);
      }
    } catch (error) {
      console.error('Error opening document:', error);
      this.mainWindow.notify(LogLevels.ERROR, getErrorMessage(error));
    }
  }

  /** Copies the SDK and the licence texts into "vxsdk" below the folder. The answer says what is missing there. */
  async exportFunction(folder: string): Promise<string | undefined> {
    const sdkFolder = this.getSDKLocation();
    const licenseFolder = join(this.#extrasFolder, 'license');
    if (!existsSync(sdkFolder)) return `VXSDK location not found: ${sdkFolder}`;
    try {
      // Not `cpSync`: with letters such as "é" in the path it crashes in some versions of Node, or copies nothing in others.
      await cp(sdkFolder, join(folder, 'vxsdk'), { recursive: true });
      if (existsSync(licenseFolder)) {
        // Goes into the same folder as the SDK and after it, so a licence text would replace an
        // SDK file of the same name at the top level.
        await cp(licenseFolder, join(folder, 'vxsdk'), { recursive: true });
        return undefined;
      }
    } catch (error) {
      console.error(error);
      console.error(`Failed to copy ${sdkFolder} to ${folder}`);
      return getErrorMessage(error);
    }
    console.error(`License folder not found: ${licenseFolder}`);
    // By now the SDK itself has been copied; the answer tells that the licence texts are missing
    // beside it.
    return `License folder not found: ${licenseFolder}`;
  }

  async #exportSdk(page: Page, folder: string) {
    if (!(await findFile(folder))) {
      console.error(`Export directory not found: ${folder}`);
      return;
    }
    sendTo(page, 'VEXA_ANALYZER_EXPORT_SDK_EXP'); // nobody starts a second one while the folder is compared
    const isWanted = await this.#askBeforeReplacing(join(folder, 'vxsdk'));
    const failure = isWanted ? await this.exportFunction(folder) : 'Nothing was exported.';
    // Success is a message without an argument. A refusal by the user is reported in the same way
    // as a failure.
    sendTo(page, 'VEXA_ANALYZER_EXPORT_SDK_RESP', ...(failure ? [failure] : []));
  }

  /** Users work on in the exported examples. */
  async #askBeforeReplacing(target: string) {
    // Both are compared with the one target, because `exportFunction` copies both into it.
    const sources = ['vxsdk', 'license'].map((name) => join(this.#extrasFolder, name));
    const differences = (await Promise.all(sources.map((source) => findDifferences(source, target)))).flat();
    // True for a first export and for a repeated one whose files are unchanged, so neither raises
    // a question.
    if (differences.length === 0) return true;
    const { response } = await this.shell.messageBox(this.mainWindow.window ?? null, {
      type: 'warning',
      title: 'Replace Files?',
      message: `These files in ${target} differ from the exported ones. Do you want to replace them?`,
      detail: differences.join('\n'),
      buttons: ['Yes', 'No'],
      defaultId: 1,
      cancelId: 1,
    });
    // "No" is the default and also stands for closing the box, so files are replaced only after an
    // express "Yes".
    return response === 0;
  }

  /**
   * Arrow functions, because the entries are spread into a larger object and called from there;
   * they still need this instance as `this`.
   */
  readonly handlers = {
    HELP_OPEN_QSG: () => this.openPage('quickStartGuide'),
    HELP_OPEN_WIKI: () => this.openPage('documentation'),
    HELP_OPEN_SDK_GUIDE: () => this.openPage('sdkUserGuide'),
    HELP_OPEN_FAQ: () => this.openPage('faq'),
    HELP_OPEN_KNOWN_ISSUES: () => this.openPage('knownIssues'),
    ABOUT_OPEN_LINK: () => this.openPage('about'),
    HELP_OPEN_RELEASE_NOTES: () => this.openReleaseNotes(),
    HELP_OPEN_USER_GUIDE: () => this.openUserGuide(),
    HELP_OPEN_LICENSE_AGREEMENT: () => this.openPDF('license'),
    VEXA_ANALYZER_EXPORT_SDK_MSG: (page, folder) => this.#exportSdk(page, folder),
  } satisfies Partial<Handlers>;
}

/** The files that both folders have, with another content in each as far as it can be read. */
async function findDifferences(source: string, target: string) {
  // A source folder that can't be read has nothing to compare. Whether it is missing is for
  // `exportFunction` to report.
  const names = await readdir(source, { recursive: true }).catch(() => []);
  const differences: string[] = [];
  for (const name of names) {
    const shipped = await readUserFile(join(source, name)).catch(() => undefined);
    if (!shipped) continue; // a folder
    // A file that the target lacks can't be lost and is no difference. With any other error, such
    // as missing rights, the content is unknown, so the file is listed and the user decides.
    const isOther = await readUserFile(join(target, name)).then(
      (present) => !shipped.equals(present),
      ({ code }) => code !== 'ENOENT',
    );
    if (isOther) differences.push(name);
  }
  return differences;
}
