import type { Readable, Writable } from 'node:stream';
import type { ProtocolMapping } from 'devtools-protocol/types/protocol-mapping';

type Commands = ProtocolMapping.Commands;
type Events = ProtocolMapping.Events;

interface Incoming {
  id?: number;
  sessionId?: string;
  method?: string;
  params?: unknown;
  result?: unknown;
  error?: { message: string };
}

interface Waiting {
  resolve: (result: never) => void;
  reject: (error: Error) => void;
}

/** The browser behind the pipe has ended, so nothing answers any more. */
class BrowserGone extends Error {
  constructor() {
    super('The browser that draws the window has ended.');
  }
}

/** One conversation over the pipe: with the browser itself, or with one of its pages. */
export interface Session {
  send<M extends keyof Commands>(method: M, ...params: Commands[M]['paramsType']): Promise<Commands[M]['returnType']>;
  /** Returns the listener's removal. */
  on<E extends keyof Events>(event: E, listener: (params: Events[E][0]) => void): () => void;
}

/** Speaks the browser's debugging protocol over its pipe: JSON texts, each ended by a zero byte. */
export class BrowserConnection {
  readonly browser: Session = this.session(undefined);

  #lastId = 0;
  #closed = false;
  #rest: Buffer[] = [];
  #waiting = new Map<number, Waiting>();
  #listeners = new Map<string, Set<(params: never) => void>>();

  constructor(
    private readonly toBrowser: Writable,
    fromBrowser: Readable,
  ) {
    fromBrowser.on('data', (chunk: Buffer) => this.#read(chunk));
    fromBrowser.on('close', () => this.#close());
    fromBrowser.on('error', () => this.#close());
    toBrowser.on('error', () => this.#close());
  }

  get closed() {
    return this.#closed;
  }

  session(sessionId: string | undefined): Session {
    return {
      send: (method, ...[params]) =>
        new Promise((resolve, reject) => {
          if (this.#closed) return reject(new BrowserGone());
          const id = ++this.#lastId;
          this.#waiting.set(id, { resolve, reject });
          this.toBrowser.write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
        }),
      on: (event, listener) => {
        const key = listenerKey(sessionId, event);
        const listeners = this.#listeners.get(key) ?? new Set();
        this.#listeners.set(key, listeners.add(listener));
        return () => listeners.delete(listener);
      },
    };
  }

  #read(chunk: Buffer) {
    let start = 0;
    for (let end = chunk.indexOf(0); end >= 0; end = chunk.indexOf(0, start)) {
      const text = Buffer.concat([...this.#rest, chunk.subarray(start, end)]).toString();
      this.#rest = [];
      start = end + 1;
      this.#take(JSON.parse(text) as Incoming);
    }
    if (start < chunk.length) this.#rest.push(chunk.subarray(start));
  }

  #take(message: Incoming) {
    if (message.id === undefined) {
      const listeners = this.#listeners.get(listenerKey(message.sessionId, message.method ?? ''));
      for (const listener of [...(listeners ?? [])]) listener(message.params as never);
      return;
    }
    const waiting = this.#waiting.get(message.id);
    this.#waiting.delete(message.id);
    if (message.error) waiting?.reject(new Error(message.error.message));
    else waiting?.resolve(message.result as never);
  }

  #close() {
    this.#closed = true;
    for (const { reject } of this.#waiting.values()) reject(new BrowserGone());
    this.#waiting.clear();
  }
}

const listenerKey = (sessionId: string | undefined, event: string) => `${sessionId ?? ''} ${event}`;

/** For commands that nobody waits for. A page that has gone needs them no more; anything else is a fault to see. */
export function unawaited(command: Promise<unknown>) {
  command.catch((error: Error) => {
    const isGone = error instanceof BrowserGone || /navigated or closed|session with given id/i.test(error.message);
    if (!isGone) console.error('The window did not follow:', error);
  });
}
