import { createPaths } from '~/platform/shell/page/paths';
import type { FileCheck, HostToPage, PageToHost, SuffixedAnswers } from '~/shared/host-channels';
import type { HubReports, HubRequests } from '~/shared/hub-events';
import { hostMessages, hubMessages } from '~/shared/messages';
import { type Bridge, connectBridge } from './bridge';

/**
 * A hub and a host inside the test, connected as soon as this file is imported. Import it in front of what is tested.
 *
 *     hub.emit('VEXA_ANALYZER_DEVICE_NOT_FOUND', 13);            // the window hears this
 *     expect(hub.sent('VEXA_ANALYZER_DEVICE_FIND')).toEqual([[]]); // the arguments of each request of the window
 *     host.on('PROJECT_SAVE', (path) => path);                   // the answer to `invoke`
 *
 * Between tests `forget()` clears what was sent, but keeps the window's listeners.
 */

type Listener = (...args: unknown[]) => void;

class Line {
  readonly #listeners = new Map<string, { listener: Listener; once: boolean }[]>();
  readonly #sent: { event: string; args: unknown[] }[] = [];

  on(event: string, listener: Listener, once = false) {
    this.#listeners.set(event, [...(this.#listeners.get(event) ?? []), { listener, once }]);
  }

  off(event: string, listener?: Listener) {
    const kept = listener ? (this.#listeners.get(event) ?? []).filter((each) => each.listener !== listener) : [];
    this.#listeners.set(event, kept);
  }

  deliver(event: string, args: unknown[]) {
    for (const { listener, once } of this.#listeners.get(event) ?? []) {
      if (once) this.off(event, listener);
      listener(...structuredClone(args)); // what comes from outside is never shared
    }
  }

  listenerCount(event: string) {
    return this.#listeners.get(event)?.length ?? 0;
  }

  send(event: string, args: unknown[]) {
    this.#sent.push({ event, args });
  }

  sent(event: string) {
    return this.#sent.filter((each) => each.event === event).map(({ args }) => args);
  }

  forget() {
    this.#sent.length = 0;
  }
}

const hubLine = new Line();
const hostLine = new Line();
const answers = new Map<string, (...args: never[]) => unknown>();

export const hub = {
  emit<Key extends keyof HubReports>(key: Key, ...args: HubReports[Key]) {
    hubLine.deliver(hubMessages[key], args);
  },
  /** The connection is lost, or back. */
  setConnected(connected: boolean) {
    isConnected = connected;
    hubLine.deliver(connected ? 'connect' : 'disconnect', []);
  },
  /** The service has ended and was started again: it has no analyzer any more. */
  restartService() {
    this.setConnected(false);
    this.setConnected(true);
    hubLine.deliver(hubMessages.VEXA_ANALYZER_DEVICE_SESSION_FOUND, [
      { serviceRun: 'next', emulators: [], audio: [], reports: [] },
    ]);
  },
  /** An acknowledgement callback is the last argument. */
  sent<Key extends keyof HubRequests>(key: Key) {
    return hubLine.sent(hubMessages[key]) as HubRequests[Key][];
  },
  /** How many listen to it; tells whether a stop has taken its listeners off. */
  listenerCount(key: keyof HubReports) {
    return hubLine.listenerCount(hubMessages[key]);
  },
  forget: () => hubLine.forget(),
};

export const host = {
  emit<Key extends keyof HostToPage>(key: Key, ...args: HostToPage[Key]) {
    hostLine.deliver(hostMessages[key], [{}, ...args]);
  },
  /** Answers a request that came with an identifier. */
  answer<Key extends keyof SuffixedAnswers>(key: Key, identifier: string, ...args: SuffixedAnswers[Key]) {
    hostLine.deliver(`${hostMessages[key]}-${identifier}`, [{}, ...args]);
  },
  /** Handles a request, sent or invoked. Without a handler a request succeeds with nothing. */
  on<Key extends keyof PageToHost>(
    key: Key,
    handler: (
      ...args: Parameters<PageToHost[Key]>
    ) => ReturnType<PageToHost[Key]> | Promise<ReturnType<PageToHost[Key]>>,
  ) {
    answers.set(hostMessages[key], handler);
  },
  /** Says what lies at the paths that the window asks about; what it leaves out is not there. */
  onFileCheck(look: (path: string, extensions: readonly string[]) => Partial<FileCheck>) {
    const nothing = { isDirectory: false, directoryExists: false, isFile: false, fileExists: false };
    host.on('DIRECTORY_FILE_CHECK', (identifier, path = '', _directoryOnly, extensions = [], functionId, direction) =>
      host.answer('DIRECTORY_FILE_CHECKED', identifier, {
        ...nothing,
        ...look(path, extensions),
        functionId,
        direction,
      }),
    );
  },
  sent<Key extends keyof PageToHost>(key: Key) {
    return hostLine.sent(hostMessages[key]) as Parameters<PageToHost[Key]>[];
  },
  /** For channels outside the message table. */
  sentOn: (channel: string) => hostLine.sent(channel),
  listenerCount(key: keyof HostToPage) {
    return hostLine.listenerCount(hostMessages[key]);
  },
  forget() {
    hostLine.forget();
    answers.clear();
  },
};

let isConnected = true;

/** The files of the fake host, by path. */
export const files = new Map<string, string>();

async function ask(channel: string, args: unknown[]) {
  hostLine.send(channel, args);
  return answers.get(channel)?.(...(structuredClone(args) as never[]));
}

export const fakeBridge = {
  ipc: {
    invoke: (channel: string, ...args: unknown[]) => ask(channel, args),
    send: (channel: string, ...args: unknown[]) => void ask(channel, args),
    on: (channel: string, listener: Listener) => hostLine.on(channel, listener),
    once: (channel: string, listener: Listener) => hostLine.on(channel, listener, true),
    removeListener: (channel: string, listener: Listener) => hostLine.off(channel, listener),
    removeAllListeners: (channel: string) => hostLine.off(channel),
  },
  socket: {
    on: (event: string, listener: Listener) => hubLine.on(event, listener),
    once: (event: string, listener: Listener) => hubLine.on(event, listener, true),
    off: (event: string, listener?: Listener) => hubLine.off(event, listener),
    emit: (event: string, ...args: unknown[]) => hubLine.send(event, args),
    connect: () => hub.setConnected(true),
    disconnect: () => hub.setConnected(false),
    id: 'test',
    get connected() {
      return isConnected;
    },
  },
  fs: {
    exists: (path: string) => files.has(path),
    readFileContent(path: string) {
      const content = files.get(path);
      if (content === undefined) throw new Error(`There is no ${path}.`);
      return content;
    },
    writeFileContent: (path: string, data: string) => void files.set(path, data),
    removeFile(path: string, callback: () => void) {
      files.delete(path);
      callback();
    },
  },
  path: createPaths('linux', '/work'),
  userDirectory: '/home/user/Vexa Analyzer Studio',
  myEnv: {},
  shellVersion: '1.0.0',
  engineVersion: '1.0.0',
  isSeen: true,
} as unknown as Bridge;

connectBridge(fakeBridge);
