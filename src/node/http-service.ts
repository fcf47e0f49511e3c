import { type Server, STATUS_CODES } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import express, { type Express, type NextFunction, type Request, type Response } from 'express';
import { XMLParser } from 'fast-xml-parser';
import morgan from 'morgan';
import { isRecord } from '~/shared/is-record';
import { getErrorMessage } from './error-message';
import { isNestedTooDeeply } from './nesting';
import { isSenderAllowed } from './origin';
import { report } from './supervisor';

const BODY_LIMIT = '2mb';

export const XML_TYPES = ['application/xml', 'text/xml'];

/** An HTTP application around `addRoutes`: request log, origin check and body reader before it, error replies behind. */
export function createHttpApplication(addRoutes: (application: Express) => void): Express {
  const application = express();
  application.disable('x-powered-by');
  application.use(morgan(':method :url :status :response-time ms - :res[content-length]'));
  application.use((request, _response, next) => next(isSenderAllowed(request.headers) ? undefined : httpError(403)));
  application.use(express.text({ type: () => true, limit: BODY_LIMIT }), readBody);
  addRoutes(application);
  application.use((_request, _response, next) => next(httpError(404)));
  application.use(replyWithError);
  return application;
}

/** A failure that is answered with the given status; its text is the standard phrase unless given. */
export function httpError(status: number, message = STATUS_CODES[status]) {
  return Object.assign(new Error(message), { status });
}

/** Makes a record of JSON, a form or XML. No body is one without fields. */
function readBody(request: Request, _response: Response, next: NextFunction) {
  const text: string = request.body ?? '';
  // Many clients call everything a form unless told otherwise.
  if (/^\s*\{/.test(text)) request.headers['content-type'] = 'application/json';
  let body: unknown;
  try {
    body = text.trim() === '' ? {} : parseBody(request, text);
  } catch (error) {
    return next(httpError(400, getErrorMessage(error)));
  }
  // Without its fields a request would do what it does unless told otherwise, such as take the first analyzer.
  if (!isRecord(body)) return next(httpError(400, 'The body holds no fields that can be read. Send a JSON object.'));
  request.body = body;
  next(isNestedTooDeeply(body) ? httpError(400, 'The body is nested too deeply') : undefined);
}

function parseBody(request: Request, text: string): unknown {
  if (request.is('application/json')) return JSON.parse(text);
  if (request.is(XML_TYPES)) return parseXml(text);
  const isForm = request.is('application/x-www-form-urlencoded') && text.includes('=');
  return isForm ? Object.fromEntries(new URLSearchParams(text)) : undefined;
}

/** The members of the root element become the members of the body. All values are texts. Attributes are no fields. */
function parseXml(text: string): unknown {
  let isUnread = false;
  const ignoreAttributes = (name: string, element: unknown) => {
    const isDeclared = String(element) === ''; // those of the declaration
    isUnread ||= !isDeclared && !/^(xmlns|xsi:)/.test(name); // many programs add these by themselves
    return true;
  };
  const parser = new XMLParser({ ignoreDeclaration: true, parseTagValue: false, ignoreAttributes });
  const [root] = Object.values<object | string>(parser.parse(text, true));
  const isEmpty = Object.values(root!).every((value) => value === '');
  return isEmpty && isUnread ? undefined : root || {};
}

/** Four parameters: that is how the framework tells an error handler from the others. */
function replyWithError(error: unknown, _request: Request, response: Response, next: NextFunction) {
  if (response.headersSent) return next(error);
  const status = Number((error as { status?: unknown } | undefined)?.status) || 500;
  response.status(status).json({ error: status, message: getErrorMessage(error) });
}

/** Far more than scripts need. */
const MOST_CONNECTIONS = 400;

export interface ListenOptions {
  service: 'Analyzer' | 'API';
  port: number;
  /** Every local address when absent. */
  host?: string;
  /** What the line that tells of the open port calls this machine. */
  shownHost: string;
}

export function listen(server: Server, { service, port, host, shownHost }: ListenOptions) {
  // Whoever keeps a connection closes it. Here its time would be up when the computer has slept, just as the next request comes.
  server.keepAliveTimeout = 0;
  server.on('connection', (connection) => limitConnections(server, connection));
  server.on('error', (error: NodeJS.ErrnoException) => {
    // Without the privileges for a port, or where the system has reserved it, another one helps too.
    const reason = { EACCES: 'requires elevated privileges', EADDRINUSE: 'is already in use' }[error.code ?? ''];
    if (!reason) throw error;
    console.error(`Port ${port} ${reason}\n${error}`);
    report({ type: 'PORT_TAKEN' }, () => process.exit(1));
  });
  server.on('listening', () => {
    const bound = (server.address() as AddressInfo).port;
    console.log(`${service} server is listening on port ${bound} (http://${shownHost}:${bound})`);
    report({ type: 'READY' });
  });
  server.listen(port, host);
}

/**
 * Whoever drops out of the network closes nothing, and once connections have taken all that the system allows a process,
 * nobody is answered any more.
 */
function limitConnections(server: Server, connection: Socket) {
  server.getConnections((_error, count) => {
    if (count > MOST_CONNECTIONS) server.closeIdleConnections();
    // The others still wait for the rest of a request, for minutes. Scripts on this computer get in all the same.
    const isFromElsewhere = connection.remoteAddress !== connection.localAddress;
    if (count > 2 * MOST_CONNECTIONS && isFromElsewhere) connection.destroy();
  });
}
