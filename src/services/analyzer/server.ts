import { createServer, type IncomingHttpHeaders, type IncomingMessage } from 'node:http';
import { Router } from 'express';
import { Server } from 'socket.io';
import { createHttpApplication, listen } from '~/node/http-service';
import { isMeantForThisMachine, isSenderAllowed, PAGE_ORIGIN_VARIABLE } from '~/node/origin';
import { DEFAULT_ANALYZER_PORT } from '~/shared/constants';
import { feedDatabase } from './database-feed';
import { registerHub } from './hub';
import type { Hub } from './requests';
import { keepUnreadEvents } from './unread-events';
import { limitWaiting } from './waiting-limit';

const LOOPBACK = '127.0.0.1';

/** Audio and register files of any sensible size pass in one event. */
const LARGEST_EVENT_BYTES = 100 * 1024 * 1024;

/** Room for the largest event, or for six seconds of a bus with 30,000 events a second. */
const MOST_WAITING_BYTES = 2 * LARGEST_EVENT_BYTES;

/**
 * Longer than a computer sleeps: its clients would take that time for a silence of the hub, and leave. Nor may the event
 * database be cut off, which answers no heartbeat while it compacts or exports a large file. Nobody has to be given up for
 * silence: this machine tells when a connection has ended, and `limitWaiting` sees to programs that poll. With the pause
 * between heartbeats, timers take 2^31 ms at most.
 */
const SILENCE_ALLOWED_MS = 24 * 24 * 60 * 60_000;

const status = Router().get('/status', (_request, response) => {
  response.json({ status: 'SUCCESS' });
});

const server = createServer(createHttpApplication((application) => application.use('/vexaa', status)));

const hub: Hub = new Server(server, {
  serveClient: false,
  maxHttpBufferSize: LARGEST_EVENT_BYTES,
  pingTimeout: SILENCE_ALLOWED_MS,
  cors: { origin: process.env[PAGE_ORIGIN_VARIABLE] ?? false },
});
// `cors` alone would let every site in through a WebSocket, and `allowRequest` looks at the first request of a client only.
hub.engine.use(({ headers }: IncomingMessage, _response: unknown, next: (error?: Error) => void) =>
  next(isClientAllowed(headers) ? undefined : new Error('Foreign origin')),
);
hub.on('connection', (client) => limitWaiting(client, MOST_WAITING_BYTES));
feedDatabase(hub);
keepUnreadEvents(hub);
registerHub(hub);

listen(server, {
  service: 'Analyzer',
  port: Number(process.env.VEXA_ANALYZER_PORT || DEFAULT_ANALYZER_PORT),
  host: LOOPBACK,
  shownHost: LOOPBACK,
});

/** Some programs name the address that they call as their origin. The hub serves no pages, so no page can have it. */
function isClientAllowed(headers: IncomingHttpHeaders) {
  const isOwnOrigin = headers.origin === `http://${headers.host}`;
  return isMeantForThisMachine(headers) && (isOwnOrigin || isSenderAllowed(headers));
}
