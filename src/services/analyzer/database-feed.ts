import type { Socket } from 'socket.io';
import { EVENT_TAKEN, EVENTS_LOST, eventsToStore } from '~/shared/event-storage';
import type { HubClientInfo } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import type { Client, Hub } from './requests';

/**
 * What two minutes at the full rate bring, in some 300 MB. A database that hangs has long been replaced by then, and one
 * that clears gigabytes is back, as a rule.
 */
const MOST_RECORDS = 1_000_000;

/** Messages, enough for two busy seconds. More would only wait in the connection, and be lost with it. */
const MOST_ON_THE_WAY = 100;

type Message = [event: string, ...args: unknown[]];

const stored: ReadonlySet<string> = new Set(eventsToStore.map((key) => hubMessages[key]));

/**
 * Sees to it that the event database gets every event that it stores. Each is kept until the database has taken it, so
 * that a successor gets what a dead or hung one has not.
 */
export function feedDatabase(hub: Hub, mostRecords = MOST_RECORDS) {
  let database: Client | undefined;
  /** Oldest first. The first ones are on the way. */
  const kept: Message[] = [];
  let onTheWay = 0;
  let records = 0;

  const { adapter } = hub.sockets;
  const broadcast = adapter.broadcast.bind(adapter);
  adapter.broadcast = (packet, options) => {
    const message: Message = packet.data;
    let goesAlong = false;
    if (stored.has(message[0])) {
      goesAlong = database !== undefined && onTheWay === kept.length && onTheWay < MOST_ON_THE_WAY;
      if (goesAlong) onTheWay += 1;
      kept.push(message);
      records += countRecords(message);
      if (records > mostRecords) giveUpOldest();
    }
    // The others never wait for the database, and it gets nothing else.
    const except = database && !goesAlong ? new Set([...(options.except ?? []), database.id]) : options.except;
    broadcast(packet, { ...options, except });
  };

  /** Leaves word in their place, since a clear that comes after them makes up for the loss. */
  function giveUpOldest() {
    for (let place = onTheWay; place < kept.length && records > mostRecords; place++) {
      const message = kept[place]!;
      if (countRecords(message) === 0) continue;
      records -= countRecords(message);
      kept[place] = [EVENTS_LOST, message[0]];
    }
  }

  function sendOn() {
    while (database && onTheWay < Math.min(kept.length, MOST_ON_THE_WAY)) {
      (database as Socket).emit(...kept[onTheWay++]!);
    }
  }

  hub.on('connection', (client) => {
    const { role }: HubClientInfo = client.handshake.auth;
    if (database || role !== 'event-database') return;
    database = client;
    sendOn();
    (client as Socket).on(EVENT_TAKEN, () => {
      if (onTheWay === 0) return;
      records -= countRecords(kept.shift()!);
      onTheWay -= 1;
      sendOn();
    });
    client.on('disconnect', () => {
      database = undefined;
      onTheWay = 0;
    });
  });
}

/** Commands have none, and are never given up. */
function countRecords([, records]: Message) {
  return Array.isArray(records) ? records.length : 0;
}
