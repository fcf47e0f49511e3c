import type { EmulatorRequest } from './emulator';
import type { AudioFunctionType, FunctionId, LogLevels } from './enums';
import type { HostMessageKey, hostMessages } from './messages';
import type { Preferences } from './preferences';
import type { ProjectFile, RecentProject } from './project';
import type { RegisterEntry } from './registers/model';
import type { WavHeaderInfo } from './wav-header';

/**
 * What the page asks of the host. What a function gives back is the result of the call; the other requests end
 * without one, and where they are answered, a message brings the answer.
 */
export interface PageToHost {
  /** Both are answered on their own channel. */
  APP_BASE_PATH_FIND: () => void;
  APP_VERSION: () => void;

  /** An empty path asks the user for one; nothing is given back when the user cancelled. */
  PROJECT_SAVE: (path: string, project: ProjectFile) => string | undefined;
  /** `data` is the parsed file as it stands, of any schema. */
  PROJECT_OPEN: (path: string) => { path: string; data: unknown };
  PROJECT_MODIFIED: (projectName: string, path: string, modified: boolean) => void;
  PROJECT_CLOSED: () => void;
  PROJECT_RECENT_SAVE: (projects: RecentProject[]) => void;
  /** Answered by `PROJECT_RECENT_LOADED`. */
  PROJECT_RECENT_LOAD: () => void;
  // These four come back to the page, whose handlers serve the menu too
  PROJECT_NEW: () => void;
  PROJECT_REQUEST_OPEN: (path: string) => void;
  PROJECT_REQUEST_SAVE: () => void;
  PROJECT_RECENT_OPEN: (path: string) => void;

  /** Answered by `PREFERENCES_LOADED`. */
  PREFERENCES_LOAD: () => void;
  PREFERENCES_SAVE: (preferences: Preferences) => void;
  PREFERENCES_SET_TRACE_OPTIONS: (preferences: Preferences, isStartup?: boolean) => void;
  /** Fails with a readable text when the trace could not be cleared. */
  VEXAA2_SDK_CLEAR_SDK_TRACE: (preferences: Preferences) => void;
  /** "dark" or "light". */
  TOGGLE_DARK_MODE: (theme: string) => void;
  LOG_MESSAGE: (level: LogLevels, message: string) => void;

  // Answered under the identifier, which names the purpose of the request; function and direction come back as given
  /** Extensions stand with their dots; ["*"] takes every file. */
  DIRECTORY_FILE_CHECK: (
    identifier: string,
    path: string | undefined,
    directoryOnly: boolean,
    extensions?: readonly string[],
    functionId?: FunctionId,
    direction?: AudioFunctionType,
  ) => void;
  COMMON_FILE_DIALOG: (
    identifier: string,
    options: FileDialogRequest,
    isSave: boolean,
    functionId?: FunctionId,
    direction?: AudioFunctionType,
  ) => void;
  COMMON_MSG_DIALOG: (identifier: string, options: MessageBoxRequest, blocking: boolean) => void;

  VALIDATE_WAV_FILE: (path: string) => WavHeaderInfo | { error: string };
  SHELL_OPEN_EXTERNAL: (address: string) => OpenResult;
  SHELL_OPEN_PATH: (path: string) => OpenResult;

  HELP_OPEN_ABOUT_PROCESSES: () => BackendProcessInfo;
  HELP_OPEN_QSG: () => void;
  HELP_OPEN_SDK_GUIDE: () => void;
  HELP_OPEN_RELEASE_NOTES: () => void;
  HELP_OPEN_KNOWN_ISSUES: () => void;
  HELP_OPEN_WIKI: () => void;
  HELP_OPEN_FAQ: () => void;
  HELP_OPEN_USER_GUIDE: () => void;
  HELP_OPEN_LICENSE_AGREEMENT: () => void;
  ABOUT_OPEN_LINK: () => void;

  // Progress and failures of an update come as messages, whatever the outcome of the call
  UPDATE_APP_CHECK: () => unknown;
  UPDATE_APP_DOWNLOAD: () => unknown;
  UPDATE_APP_QUIT_AND_INSTALL: () => unknown;

  VEXA_ANALYZER_DEVICE_EXPORT_REGISTERS: (
    emulator: EmulatorRequest,
    registers: RegisterEntry[],
    functionId: FunctionId,
    projectName: string,
    preferences: Preferences,
  ) => void;
  VEXA_ANALYZER_EXPORT_SDK_MSG: (directory: string) => void;
}

/** The messages of the host to the page, asked for or not. */
export interface HostToPage {
  /** The page is to disconnect the analyzer, or to settle unsaved work; it reports both on `QUIT_WORK_DONE`. */
  APP_QUIT_DEVICE: [];
  APP_QUIT: [];
  APP_BASE_PATH_FIND: [path: string];
  APP_VERSION: [version: string];
  /** What the user should know of things that the page has no part in. */
  HOST_NOTICE: [level: LogLevels, text: string];

  /** The user is asked before a changed file is overwritten; `PROJECT_SAVE` is answered after that. */
  PROJECT_SAVE_ASKS: [];
  PROJECT_NEW: [];
  /** Empty: ask the user. */
  PROJECT_REQUEST_OPEN: [path: string];
  PROJECT_REQUEST_SAVE: [];
  PROJECT_REQUEST_SAVE_AS: [];
  PROJECT_RECENT_OPEN: [path: string];
  PROJECT_RECENT_LOADED: [projects: RecentProject[]];
  /** The user chose this file in the save dialog. */
  PROJECT_PATH_UPDATED: [path: string];
  PROJECT_SETTINGS: [];
  PROJECT_CLOSE: [];

  /** Empty when nothing is stored. */
  PREFERENCES_LOADED: [preferences: Partial<Preferences>];
  PREFERENCES_OPEN: [];
  SUPPORT_OPEN: [];
  HELP_OPEN_ABOUT: [];

  UPDATE_APP_CHECKING: [];
  UPDATE_APP_AVAILABLE: [update: UpdateInfo];
  UPDATE_APP_NOT_AVAILABLE: [update: UpdateInfo];
  UPDATE_APP_DOWNLOADING: [progress: { percent: number }];
  UPDATE_APP_DOWNLOADED: [update: UpdateInfo];
  UPDATE_APP_ERROR: [message: string, isFeedAtFault: boolean];

  VEXA_ANALYZER_DEVICE_EXPORT_REGISTERS_DONE: [path: string, functionId: FunctionId];
  VEXA_ANALYZER_DEVICE_EXPORT_REGISTERS_NOT_DONE: [error: string, functionId: FunctionId];
  VEXA_ANALYZER_EXPORT_SDK: [];
  /** The copy has begun. */
  VEXA_ANALYZER_EXPORT_SDK_EXP: [];
  /** The copy has ended; a text says why it failed. */
  VEXA_ANALYZER_EXPORT_SDK_RESP: [error?: string];
}

/** Answers that come on the channel's own name, a hyphen and the identifier of the request. */
export interface SuffixedAnswers {
  DIRECTORY_FILE_CHECKED: [answer: FileCheck];
  /** The path is empty when the user has cancelled. */
  COMMON_FILE_DIALOG_DONE: [answer: { path: string; functionId?: FunctionId; direction?: AudioFunctionType }];
  /** The number of the pressed button: alone from a blocking box, else in a record. */
  COMMON_MSG_DIALOG_DONE: [answer: number | { response: number }];
}

/** By key; does not compile while a channel of the message table is missing above. */
export type HostChannels = Pick<PageToHost & HostToPage & SuffixedAnswers, HostMessageKey>;

/** The requests by the name of their channel. */
export type HostRequests = {
  [Key in keyof PageToHost as (typeof hostMessages)[Key]]: PageToHost[Key];
};

/** The messages to the page by the name of their channel. */
export type PageMessages = {
  [Key in keyof HostToPage as (typeof hostMessages)[Key]]: HostToPage[Key];
} & {
  [Key in keyof SuffixedAnswers as `${(typeof hostMessages)[Key]}-${string}`]: SuffixedAnswers[Key];
};

export interface FileDialogRequest {
  title?: string;
  defaultPath?: string;
  filters?: { name: string; extensions: string[] }[];
  properties?: ('openFile' | 'openDirectory' | 'neverReplaces')[];
}

export interface MessageBoxRequest {
  type?: 'none' | 'info' | 'error' | 'question' | 'warning';
  title?: string;
  buttons?: readonly string[];
  cancelId?: number;
  /** The answer where nobody can see the box. */
  unseenId?: number;
  message: string;
}

export interface FileCheck {
  /** The path names a folder, or a file of an accepted kind. */
  isDirectory: boolean;
  /** For a file: its folder is there. */
  directoryExists: boolean;
  isFile: boolean;
  fileExists: boolean;
  /** Why nobody knows what is there, in words for the user. Then nothing counts as being there. */
  silence?: string;
  functionId?: FunctionId;
  direction?: AudioFunctionType;
}

export interface OpenResult {
  success: boolean;
  error?: string;
}

/** The processes of the application that are alive. */
export interface BackendProcessInfo {
  appName: string;
  appVersion: string;
  mainProcessId: number;
  processes: { name: string; pid: number }[];
  /** By the name of the service. */
  workerPIDs: Record<string, number[]>;
}

export interface UpdateInfo {
  version: string;
  path: string;
}
