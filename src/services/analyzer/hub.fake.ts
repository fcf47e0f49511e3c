import { vi } from 'vitest';
import type { HubReports, HubRequests } from '~/shared/hub-events';
import { type HubMessageKey, hubMessages } from '~/shared/messages';
import { registerHub } from './hub';
import type { Hub } from './requests';

type Receivers = 'all' | 'sender';
type Message = {
  [Key in keyof HubReports]: [to: Receivers, key: Key, ...args: HubReports[Key]];
}[keyof HubReports];
type Listener = (...args: unknown[]) => unknown;

const keysByText = new Map(Object.entries(hubMessages).map(([key, text]) => [text as string, key as HubMessageKey]));

/**
 * The service's hub with one client, for tests: no network between them, so that it works with a faked clock too.
 * The analyzer behind it is the simulated one; `simulationControls` make it misbehave.
 */
export class FakeHub {
  /** Every message that the service has sent, in order. */
  readonly sent: Message[] = [];
  /** Has an id only where a test looks who has asked: all answers would name it. */
  readonly client = {
    id: undefined as string | undefined,
    on: (text: string, listener: Listener) => this.#listeners.set(text, listener),
    emit: this.#collect('sender'),
  };
  readonly #listeners = new Map<string, Listener>();

  constructor() {
    const hub = {
      emit: this.#collect('all'),
      on: (_connection: string, connect: Listener) => connect(this.client),
    };
    registerHub(hub as unknown as Hub);
  }

  #collect(to: Receivers) {
    return (text: string, ...args: unknown[]) =>
      this.sent.push([to, keysByText.get(text), ...onTheWire(args)] as Message);
  }

  /** Sends a request. The promise is kept when the service is done with it; what it has started may go on. */
  async request<Key extends keyof HubRequests>(key: Key, ...args: [...HubRequests[Key], acknowledge?: Listener]) {
    const listener = this.#listeners.get(hubMessages[key]);
    if (!listener) throw new Error(`Nothing handles ${key}`);
    const acknowledge = typeof args.at(-1) === 'function' ? [onlyOnce(args.pop() as Listener)] : [];
    await listener(...onTheWire(args), ...acknowledge);
  }

  /** For a faked clock: sends a request, and gives the analyzer the time to answer. */
  async send<Key extends keyof HubRequests>(key: Key, ...args: HubRequests[Key]) {
    void this.request(key, ...args);
    await vi.advanceTimersByTimeAsync(5);
  }

  /** The messages of one kind. */
  of<Key extends keyof HubReports>(key: Key) {
    return this.sent.filter((message): message is Extract<Message, [unknown, Key, ...unknown[]]> => message[1] === key);
  }
}

/** Like the network, which takes one acknowledgement for each message. */
function onlyOnce(listener: Listener): Listener {
  let isCalled = false;
  return (...args) => {
    if (!isCalled) listener(...args);
    isCalled = true;
  };
}

/** Arguments as the other side gets them: JSON knows no `undefined`. */
function onTheWire(args: unknown[]): unknown[] {
  return JSON.parse(JSON.stringify(args));
}
