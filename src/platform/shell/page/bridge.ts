import './offline';
import { io } from 'socket.io-client';
import type { BridgeSetup, HostMessage } from '~/platform/shell/wire';
import { DEFAULT_ANALYZER_PORT } from '~/shared/constants';
import type { HubClientInfo } from '~/shared/hub-events';
import { startControls } from './controls';
import { createFiles } from './files';
import { HostLink } from './host-link';
import { createPaths } from './paths';

/** Written in front of this script by the host. */
declare const bridgeSetup: BridgeSetup;

// The script runs in embedded pages too, and on a slow machine in the empty one that the browser opens with. Neither has
// any business with the host.
if (window.top === window && location.href.split('#')[0] === bridgeSetup.address) start(takeChannel(), bridgeSetup);
else takeChannel();

/** The way to the host belongs to the bridge alone: the page's scripts only see what `api` offers. */
function takeChannel() {
  const globals = globalThis as unknown as Record<string, (text: string) => void>;
  const post = globals[bridgeSetup.channel]!;
  delete globals[bridgeSetup.channel];
  return post;
}

function start(post: (text: string) => void, setup: BridgeSetup) {
  const host = new HostLink(post);
  Object.defineProperty(globalThis, setup.channel, { value: (message: HostMessage) => host.receive(message) });
  if (!setup.isBox) Object.defineProperty(globalThis, 'api', { value: createApi(host, setup), enumerable: true });
  startControls(host, setup);
}

/** The one object through which the application's page reaches host, hub, files and environment. */
function createApi(host: HostLink, setup: BridgeSetup) {
  return Object.freeze({
    ipc: Object.freeze({
      invoke: (channel: string, ...args: unknown[]) => host.invoke(channel, ...args),
      send: (channel: string, ...args: unknown[]) => host.send(channel, ...args),
      on: (channel: string, listener: () => void) => host.on(channel, listener),
      once: (channel: string, listener: () => void) => host.on(channel, listener, true),
      removeListener: (channel: string, listener: () => void) => host.removeListener(channel, listener),
      removeAllListeners: (channel: string) => host.removeAllListeners(channel),
    }),
    socket: connectToHub(setup.environment.VEXA_ANALYZER_PORT || DEFAULT_ANALYZER_PORT),
    userDirectory: setup.userDirectory,
    myEnv: Object.freeze(setup.environment),
    shellVersion: setup.shellVersion,
    engineVersion: setup.engineVersion,
    isSeen: setup.isSeen,
    path: Object.freeze(createPaths(setup.system, setup.currentFolder)),
    fs: Object.freeze(createFiles(setup.filesAddress, host)),
  });
}

function connectToHub(port: string | number) {
  const client = io(`http://127.0.0.1:${port}`, {
    transports: ['websocket'],
    auth: { role: 'window' } satisfies HubClientInfo,
    reconnectionDelayMax: 1_000, // a restarted service is back within a second
  });
  return Object.freeze({
    on: (event: string, listener: () => void) => void client.on(event, listener),
    once: (event: string, listener: () => void) => void client.once(event, listener),
    off: (event: string, listener?: () => void) => void (listener ? client.off(event, listener) : client.off(event)),
    emit: (event: string, ...args: unknown[]) => void client.emit(event, ...args),
    connect: () => void client.connect(),
    disconnect: () => void client.disconnect(),
    get id() {
      return client.id;
    },
    get connected() {
      return client.connected;
    },
  });
}
