import type { Socket } from 'socket.io';
import {
  EVENTS_BEHIND,
  EVENTS_LOST,
  isClearedBy,
  MESSAGE_TAKEN,
  NO_ROOM,
  needsRoom,
  STORE_EVENTS,
  type StorageMessage,
  storageKeys,
} from '~/shared/event-storage';
import type { HubClientInfo } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { leaveOut } from './leave-out';
import type { Client, Hub } from './requests';

/** In some 300 MB. A bus with 30,000 events a second brings as many in half a minute. */
const MOST_RECORDS = 1_000_000;

/**
 * From here on fewer are fetched, and the rest of the room lasts for 45 seconds: by then a database that hangs has been replaced,
 * and one that clears gigabytes is back, as a rule.
 */
const MANY_RECORDS = 500_000;

/** Messages, enough to keep the database at work. More would only wait in the connection, or in the database. */
const MOST_ON_THE_WAY = 100;

const stored: ReadonlySet<string> = new Set(storageKeys.map((key) => hubMessages[key]));

interface Kept {
  /** Among all that were ever kept. */
  place: number;
  message: StorageMessage;
  onTaken?: () => void;
}

/** In the events that are not sent yet. */
let records = 0;
/** The database has no room for them. */
let isFull = false;

/**
 * So many events wait for the database that further ones had better wait in the analyzer. Not where the disk is full: that may
 * last, and a stop loses what the analyzer still has.
 */
export const isDatabaseBehind = () => records > MANY_RECORDS && !isFull;

/**
 * Sees to it that the event database gets every event that it stores. Each is kept until the database has taken it, so
 * that a successor gets what a dead or hung one has not.
 */
export function feedDatabase(hub: Hub, mostRecords = MOST_RECORDS) {
  let database: Client | undefined;
  /** Not sent yet, oldest first. */
  let events: Kept[] = [];
  /** Not sent yet. They pass by events that find no room in the database, since a clear may be what makes room. */
  let commands: Kept[] = [];
  /** Not taken yet, by their number on this connection. */
  const onTheWay = new Map<number, Kept>();
  let sent = 0;
  let places = 0;
  records = 0;
  isFull = false;

  leaveOut(hub, (message) => (!sendAlongOrKeep(message) && database ? [database.id] : []));

  /**
   * Answers whether the database gets a message with the broadcast to the others, who never wait for it. What it is to
   * store and can't take yet is kept for it.
   */
  function sendAlongOrKeep(message: StorageMessage) {
    if (!stored.has(message[0])) return false;
    const isNext = events.length + commands.length === 0 && onTheWay.size < MOST_ON_THE_WAY;
    if (!database || !isNext) {
      keep(message);
      return false;
    }
    onTheWay.set(++sent, { place: places++, message });
    return true;
  }

  function keep(message: StorageMessage, onTaken?: () => void) {
    const kept = { place: places++, message, onTaken };
    if (needsRoom(message)) {
      events.push(kept);
      records += countRecords(kept);
      while (records > mostRecords) giveUpOldest();
    } else {
      commands.push(kept);
    }
    sendOn();
  }

  /** Leaves word in its place, since a clear that comes after it makes up for the loss. */
  function giveUpOldest() {
    const [oldest] = events.splice(events.findIndex(countRecords), 1) as [Kept];
    records -= countRecords(oldest);
    const [name] = oldest.message;
    const index = commands.findLastIndex(({ place }) => place < oldest.place);
    const [before, lost] = commands[index]?.message ?? [];
    if (before === EVENTS_LOST && lost === name) return;
    commands.splice(index + 1, 0, { place: oldest.place, message: [EVENTS_LOST, name] });
  }

  function sendOn() {
    while (database) {
      const [event] = events;
      const [command] = commands;
      if (command && (isFull || !event || command.place < event.place)) {
        commands.shift();
        if (isFull) passBy(command);
        send(command);
      } else if (event && onTheWay.size < MOST_ON_THE_WAY) {
        events.shift();
        records -= countRecords(event);
        send(event);
      } else {
        return;
      }
    }
  }

  function send(kept: Kept) {
    onTheWay.set(++sent, kept);
    (database as Socket).emit(...kept.message);
  }

  /** A clear must not come before the events that it is meant for, and an export has to admit that it lacks them. */
  function passBy({ place, message }: Kept) {
    events = events.filter((event) => event.place > place || !isClearedBy(event.message, message));
    records = sum(events);
    if (events[0] && events[0].place < place) (database as Socket).emit(EVENTS_BEHIND);
  }

  hub.on('connection', (client: Socket) => {
    client.on(STORE_EVENTS, (acknowledge: unknown) => {
      if (typeof acknowledge === 'function') keep([STORE_EVENTS], () => acknowledge());
    });

    const { role }: HubClientInfo = client.handshake.auth;
    if (database || role !== 'event-database') return;
    database = client as Client;
    sendOn();
    client.on(MESSAGE_TAKEN, (number: number) => {
      const taken = onTheWay.get(number);
      if (!taken) return;
      onTheWay.delete(number);
      if (needsRoom(taken.message)) isFull = false;
      taken.onTaken?.();
      sendOn();
    });
    client.on(NO_ROOM, () => {
      isFull = true;
      sendOn();
    });
    client.on('disconnect', () => {
      const back = [...onTheWay.values()];
      events = [...back.filter(({ message }) => needsRoom(message)), ...events];
      commands = [...back.filter(({ message }) => !needsRoom(message)), ...commands];
      records = sum(events);
      onTheWay.clear();
      database = undefined;
      isFull = false;
      sent = 0;
    });
  });
}

const sum = (events: Kept[]) => events.reduce((count, event) => count + countRecords(event), 0);

function countRecords({ message: [name, content] }: Kept) {
  if (name === STORE_EVENTS) return 0;
  return Array.isArray(content) ? content.length : 1;
}
