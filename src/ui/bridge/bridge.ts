import type { HostRequests, PageMessages } from '~/shared/host-channels';
import type { ClientToHubEvents, HubToClientEvents } from '~/shared/hub-events';
import type { QUIT_REFUSED, QUIT_WORK_DONE, QUIT_WORK_GOES_ON, QuitWork } from '~/shared/quit-work';

/** The page's only way to the host, the hub and the files: the object `api` that the host puts into the window. */
export interface Bridge {
  ipc: Ipc;
  socket: HubSocket;
  fs: FileAccess;
  path: Paths;
  /** Where logs and exports go by default. */
  userDirectory: string;
  /** Empty texts for what is not set. */
  myEnv: Readonly<Partial<Record<EnvironmentName, string>>>;
  shellVersion: string;
  engineVersion: string;
  /** Somebody can see the window, and answer what it asks. */
  isSeen: boolean;
}

type Requests = HostRequests & {
  [QUIT_WORK_DONE]: (work: QuitWork) => void;
  [QUIT_REFUSED]: () => void;
  [QUIT_WORK_GOES_ON]: () => void;
};
type IpcListener<Channel extends keyof PageMessages> = (event: unknown, ...args: PageMessages[Channel]) => void;

/** Listeners get an event record first. */
interface Ipc {
  invoke<Channel extends keyof Requests>(
    channel: Channel,
    ...args: Parameters<Requests[Channel]>
  ): Promise<ReturnType<Requests[Channel]>>;
  send<Channel extends keyof Requests>(channel: Channel, ...args: Parameters<Requests[Channel]>): void;
  on<Channel extends keyof PageMessages>(channel: Channel, listener: IpcListener<Channel>): void;
  once<Channel extends keyof PageMessages>(channel: Channel, listener: IpcListener<Channel>): void;
  removeListener<Channel extends keyof PageMessages>(channel: Channel, listener: IpcListener<Channel>): void;
  removeAllListeners(channel: keyof PageMessages): void;
}

/** What the connection tells about itself. */
interface ConnectionEvents {
  connect: () => void;
  disconnect: (reason: string) => void;
}

type HubEvents = HubToClientEvents & ConnectionEvents;

/** Connects again by itself and keeps its listeners. */
interface HubSocket {
  on<Event extends keyof HubEvents>(event: Event, listener: HubEvents[Event]): void;
  once<Event extends keyof HubEvents>(event: Event, listener: HubEvents[Event]): void;
  /** Without a listener: all of that event. Others listen too, so name yours. */
  off<Event extends keyof HubEvents>(event: Event, listener?: HubEvents[Event]): void;
  emit<Event extends keyof ClientToHubEvents>(event: Event, ...args: Parameters<ClientToHubEvents[Event]>): void;
  connect(): void;
  disconnect(): void;
  readonly id: string | undefined;
  readonly connected: boolean;
}

/** All but `removeFile` are complete when they return, and throw with a readable text. */
interface FileAccess {
  exists(path: string): boolean;
  readFileContent(path: string): Uint8Array;
  readFileContent(path: string, encoding: string): string;
  writeFileContent(path: string, data: string | ArrayBuffer | ArrayBufferView, options?: unknown): void;
  removeFile(path: string, callback: (failure?: Error) => void): void;
}

/** With the rules of the host's system. */
interface Paths {
  readonly sep: string;
  join(...paths: string[]): string;
  dirname(path: string): string;
  basename(path: string, ending?: string): string;
  extname(path: string): string;
  resolve(...paths: string[]): string;
  normalize(path: string): string;
  isAbsolute(path: string): boolean;
}

type EnvironmentName =
  | 'VEXA_ANALYZER_PORT'
  | 'VEXA_API_PORT'
  | 'SUPPORT_ALL_PMS'
  | 'ALLOW_UNLIMITED_LOOPBACK'
  | 'MOCK_ENET_DATA'
  | 'MOCK_MAILBOX_DATA'
  | 'MOCK_ENET_ADDRESS_TABLE_REJECT_MAC_WRITE'
  | 'MOCK_EMULATOR_ENET_INFO'
  | 'MOCK_EMULATOR_ENET_ADDRESS_TABLE'
  | 'MOCK_EMULATOR_ENET_MAC_STATISTICS'
  | 'MOCK_EMULATOR_ENET_BRIDGE_STATISTICS';

const nothing = () => {};
const noFile = () => {
  throw new Error('The host of the application is missing.');
};

/** Stands in where the page runs without the host: nothing is sent, and nobody ever answers. */
const missingBridge: Bridge = {
  ipc: {
    invoke: () => new Promise(nothing),
    send: nothing,
    on: nothing,
    once: nothing,
    removeListener: nothing,
    removeAllListeners: nothing,
  },
  socket: {
    on: nothing,
    once: nothing,
    off: nothing,
    emit: nothing,
    connect: nothing,
    disconnect: nothing,
    id: undefined,
    connected: false,
  },
  fs: { exists: () => false, readFileContent: noFile, writeFileContent: noFile, removeFile: nothing },
  path: {
    sep: '/',
    join: (...paths) => paths.join('/'),
    dirname: (path) => path,
    basename: (path) => path,
    extname: () => '',
    resolve: (...paths) => paths.join('/'),
    normalize: (path) => path,
    isAbsolute: () => false,
  },
  userDirectory: '',
  myEnv: {},
  shellVersion: '',
  engineVersion: '',
  isSeen: true,
};

export let { ipc, socket, fs, path, userDirectory, myEnv, shellVersion, engineVersion, isSeen } =
  (globalThis as { api?: Bridge }).api ?? missingBridge;

/** False where the page runs on its own. */
export const hasHost = () => ipc !== missingBridge.ipc;

/** For tests: every importer sees the new members at once. */
export function connectBridge(bridge: Bridge) {
  ({ ipc, socket, fs, path, userDirectory, myEnv, shellVersion, engineVersion, isSeen } = bridge);
}
