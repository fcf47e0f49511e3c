/** What travels between the shell's two halves: the host's process and the script in its window. */

import type { FileDialogOptions, MenuRole, MessageBoxOptions } from './interface';

/** Stands in front of the bridge when it is loaded into a page. */
export interface BridgeSetup {
  /** Global function that the browser offers for texts to the host. The bridge puts its own receiver in that place. */
  channel: string;
  /** The page that the bridge is for. */
  address: string;
  /** Requests below this address are answered by the host itself, while the page waits. */
  filesAddress: string;
  iconAddress: string;
  system: 'windows' | 'mac' | 'linux';
  currentFolder: string;
  userDirectory: string;
  environment: Record<string, string>;
  shellVersion: string;
  engineVersion: string;
  /** Somebody can see the window, and answer what it asks. */
  isSeen: boolean;
  /** The browser would let the window be narrower. */
  minWidth?: number;
  /** The window holds one message box and nothing else. */
  isBox?: boolean;
}

/** Undefined arguments in the middle of a list would become null in JSON, so lists travel as records. */
export type PackedList = { length: number; [index: number]: unknown };

export const pack = (list: readonly unknown[]): PackedList => ({ ...list, length: list.length });

/** From the page. A message has no `id` and gets no answer. */
export interface PageCall {
  id?: string;
  channel: string;
  args: PackedList;
}

/** To the page: a message, or the answer to a request. */
export type HostMessage =
  | { channel: string; args: PackedList }
  | { id: string; result?: unknown; failure?: { message: string; code?: string } };

/** Requests of the drawn controls to their window. */
export interface WindowRequests {
  /** The page can draw, and now wants every message that tells it what. */
  'shell:ready': () => void;
  'shell:dialog-done': (dialogId: number, answer: DialogAnswer) => void;
}

/** Requests of the drawn controls that are the same for every window. */
export interface ShellRequests {
  'shell:menu-click': (itemId: number) => void;
  'shell:shortcut': (keys: string) => void;
  'shell:open-link': (address: string) => void;
  'shell:remove-file': (path: string) => void;
  'shell:places': () => Place[];
  'shell:list-folder': (path: string) => FolderList;
  /** Answers the new folder's path. */
  'shell:make-folder': (parent: string, name: string) => string;
  /** What a typed path names, seen from a folder; "~" is the home folder. */
  'shell:find-path': (folder: string, typed: string) => FoundPath;
}

/** The host's side of requests, which may take its time to answer. */
export type Answers<R> = {
  [C in keyof R]: R[C] extends (...args: infer A) => infer T ? (...args: A) => T | Promise<T> : never;
};

export interface ShellMessages {
  'shell:menu': [items: MenuView[]];
  'shell:shortcuts': [keys: string[]];
  'shell:title': [title: string];
  'shell:dialog': [dialogId: number, dialog: Dialog];
  'shell:cancel-file-dialogs': [];
}

export interface MenuView {
  id: number;
  type: 'normal' | 'separator';
  label: string;
  accelerator?: string;
  role?: MenuRole;
  enabled: boolean;
  visible: boolean;
  checked: boolean;
  submenu?: MenuView[];
}

export type Dialog =
  { kind: 'message'; options: MessageBoxOptions } | { kind: 'open' | 'save'; options: FileDialogOptions };

/** The pressed button's number, or the chosen path, if any. */
export type DialogAnswer = number | string | undefined;

export interface Place {
  label: string;
  path: string;
  icon: 'home' | 'folder' | 'drive';
}

export interface FolderEntry {
  name: string;
  path: string;
  isFolder: boolean;
  isHidden: boolean;
  sizeBytes: number;
  modifiedMs: number;
}

export interface FolderList {
  path: string;
  /** Absent at the top of a disk. */
  parent?: string;
  /** From the top of the disk down to the folder itself. */
  trail: { name: string; path: string }[];
  entries: FolderEntry[];
  /** Why the folder could not be read; it then has no entries. */
  failure?: string;
}

export interface FoundPath {
  path: string;
  folder: string;
  name: string;
  /** `silentFolder`: it doesn't answer. `impossible`: the system allows no such name. */
  kind: 'folder' | 'file' | 'missing' | 'missingFolder' | 'silentFolder' | 'impossible';
}
