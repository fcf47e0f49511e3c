import { accessSync, constants, statSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join, parse, resolve } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'microsoft-edge', 'msedge'];

/** Places outside PATH where the usual installers put a browser. */
const INSTALLED = {
  darwin: () =>
    [join(homedir(), 'Applications'), '/Applications'].flatMap((folder) =>
      ['Google Chrome.app', 'Chromium.app', 'Microsoft Edge.app'].map((name) => join(folder, name)),
    ),
  win32: () =>
    [process.env.PROGRAMFILES, process.env['PROGRAMFILES(X86)'], process.env.LOCALAPPDATA]
      .filter(Boolean)
      .flatMap((folder) => [
        join(folder, 'Google/Chrome/Application/chrome.exe'),
        join(folder, 'Microsoft/Edge/Application/msedge.exe'),
      ]),
};

/** The browser that draws the window; undefined when the machine has none. */
export function findBrowser() {
  const onPath = listPath().flatMap((folder) => NAMES.map((name) => join(folder, name)));
  const candidates = [...onPath, ...(INSTALLED[process.platform]?.() ?? [])];
  return findNamedBrowser() ?? candidates.map(toProgram).find(isExecutable);
}

/** The one that `VEXA_BROWSER` names, by its path or as a program on PATH. */
export function findNamedBrowser() {
  const { VEXA_BROWSER: name } = process.env;
  if (!name) return undefined;
  return ['.', ...listPath()].map((folder) => toProgram(resolve(folder, name))).find(isExecutable);
}

const listPath = () => (process.env.PATH ?? '').split(delimiter);

/** On macOS an application is a folder, with a program of the same name in it. */
function toProgram(path) {
  const { name, ext } = parse(path);
  return ext === '.app' ? join(path, 'Contents/MacOS', name) : path;
}

function isExecutable(file) {
  try {
    accessSync(file, constants.X_OK);
    return statSync(file).isFile();
  } catch {
    return false;
  }
}
