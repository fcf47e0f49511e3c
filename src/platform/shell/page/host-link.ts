import {
  type HostMessage,
  type PageCall,
  pack,
  type ShellMessages,
  type ShellRequests,
  type WindowRequests,
} from '~/platform/shell/wire';

type Requests = WindowRequests & ShellRequests;
type Listener = (event: { channel: string }, ...args: never[]) => void;

/** The page's end of the bridge to the host. */
export class HostLink {
  #lastId = 0;
  readonly #waiting = new Map<string, { resolve: (result: unknown) => void; reject: (error: Error) => void }>();
  readonly #listeners = new Map<string, { listener: Listener; once: boolean }[]>();
  /** Answers to the page before a reload must not be taken for new ones. */
  readonly #page = `${performance.timeOrigin}`;

  constructor(private readonly post: (text: string) => void) {}

  invoke(channel: string, ...args: unknown[]): Promise<unknown> {
    return new Promise((resolve, reject) => {
      const id = `${this.#page}/${++this.#lastId}`;
      this.#waiting.set(id, { resolve, reject });
      this.#call({ id, channel, args: pack(args) });
    });
  }

  send(channel: string, ...args: unknown[]) {
    this.#call({ channel, args: pack(args) });
  }

  /** Requests of the drawn controls. */
  ask<C extends keyof Requests>(channel: C, ...args: Parameters<Requests[C]>): Promise<ReturnType<Requests[C]>> {
    return this.invoke(channel, ...args) as Promise<ReturnType<Requests[C]>>;
  }

  listen<C extends keyof ShellMessages>(channel: C, listener: (...args: ShellMessages[C]) => void) {
    this.on(channel, (_event, ...args: unknown[]) => listener(...(args as ShellMessages[C])));
  }

  on(channel: string, listener: Listener, once = false) {
    this.#listeners.set(channel, [...(this.#listeners.get(channel) ?? []), { listener, once }]);
  }

  removeListener(channel: string, listener: Listener) {
    const listeners = this.#listeners.get(channel) ?? [];
    const index = listeners.findLastIndex((each) => each.listener === listener);
    if (index >= 0) this.#listeners.set(channel, listeners.toSpliced(index, 1));
  }

  removeAllListeners(channel: string) {
    this.#listeners.delete(channel);
  }

  receive(message: HostMessage) {
    if ('channel' in message) return this.#deliver(message.channel, Array.from(message.args));
    const waiting = this.#waiting.get(message.id);
    this.#waiting.delete(message.id);
    if (message.failure) waiting?.reject(makeError(message.failure));
    else waiting?.resolve(message.result);
  }

  #deliver(channel: string, args: unknown[]) {
    for (const { listener, once } of this.#listeners.get(channel) ?? []) {
      if (once) this.removeListener(channel, listener);
      try {
        listener({ channel }, ...(args as never[]));
      } catch (error) {
        reportError(error); // the other listeners still want the message
      }
    }
  }

  #call(call: PageCall) {
    this.post(JSON.stringify(call));
  }
}

/** The host's failure with its own text, and the system's code where it has one. */
export function makeError({ message, code }: { message: string; code?: string }) {
  return Object.assign(new Error(message), code && { code });
}
