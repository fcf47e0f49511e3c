import type { Socket } from 'socket.io-client';
import {
  EVENTS_BEHIND,
  isClearedBy,
  MESSAGE_TAKEN,
  NO_ROOM,
  needsRoom,
  type StorageMessage,
} from '~/shared/event-storage';

/** In this time, a database that works again makes room for thousands of events. */
const RETRY_MS = 50;

/** False when there is no room yet for what the message brings. */
type Listener = (...args: never[]) => unknown;

interface Received {
  number: number;
  message: StorageMessage;
}

/**
 * Hands the hub's messages to their listeners. Events that find no room wait here with all events behind them. The hub
 * hears of it, and keeps the rest.
 */
export class Inbox {
  #waiting: Received[] = [];
  #count = 0;
  #retry: NodeJS.Timeout | undefined;
  /** The message that comes next, or is being taken, has passed by events in the hub. */
  #isAhead = false;

  constructor(
    private readonly hub: Socket,
    private readonly listeners: Record<string, Listener>,
  ) {
    for (const name of Object.keys(listeners)) {
      hub.on(name, (...args: unknown[]) => {
        this.#receive({ number: ++this.#count, message: [name, ...args] });
        this.#isAhead = false;
      });
    }
    hub.on(EVENTS_BEHIND, () => {
      this.#isAhead = true;
    });
    hub.on('disconnect', () => {
      this.#waiting = []; // the hub sends them again
      this.#count = 0;
    });
  }

  /** Events that came before the message being taken are still to be taken, here or in the hub. */
  get isBehind() {
    return this.#waiting.length > 0 || this.#isAhead;
  }

  #receive(received: Received) {
    if (needsRoom(received.message)) {
      this.#waiting.push(received);
      if (this.#waiting.length === 1) this.#takeWaiting();
      return;
    }
    const isCleared = ({ message }: Received) => isClearedBy(message, received.message);
    for (const { number } of this.#waiting.filter(isCleared)) this.#confirm(number);
    this.#waiting = this.#waiting.filter((other) => !isCleared(other));
    this.#take(received);
  }

  #takeWaiting() {
    clearTimeout(this.#retry);
    while (this.#waiting[0] && this.#take(this.#waiting[0])) this.#waiting.shift();
    if (this.#waiting.length === 0) return;
    this.hub.emit(NO_ROOM);
    this.#retry = setTimeout(() => this.#takeWaiting(), RETRY_MS);
  }

  #take({ number, message: [name, ...args] }: Received) {
    try {
      if (this.listeners[name]!(...(args.map((value) => value ?? undefined) as never[])) === false) return false;
    } catch (error) {
      // No message may end the service, and with it what still waits to be stored.
      console.error(`Message ${name} dropped:`, error);
    }
    this.#confirm(number);
    return true;
  }

  /** Whatever came of it, or the hub would keep the message for ever. */
  #confirm(number: number) {
    if (this.hub.connected) this.hub.emit(MESSAGE_TAKEN, number);
  }
}
