import { type Server, STATUS_CODES } from 'node:http';
import type { AddressInfo } from 'node:net';
import express, { type Express, type NextFunction, type Request, type Response } from 'express';
import { XMLParser } from 'fast-xml-parser';
import morgan from 'morgan';
import { getErrorMessage } from './error-message';
import { isSenderAllowed } from './origin';

const BODY_LIMIT = '2mb';

export const XML_TYPES = ['application/xml', 'text/xml'];

/** No sensible body gets near it, and what works through a body may not go much deeper. */
const DEEPEST_NESTING = 100;

/** An HTTP application around `addRoutes`: request log, origin check and body readers before it, error replies behind. */
export function createHttpApplication(addRoutes: (application: Express) => void): Express {
  const application = express();
  application.disable('x-powered-by');
  application.use(morgan(':method :url :status :response-time ms - :res[content-length]'));
  application.use((request, _response, next) => next(isSenderAllowed(request.headers) ? undefined : httpError(403)));
  application.use(express.json({ limit: BODY_LIMIT }));
  application.use(express.urlencoded({ extended: false, limit: BODY_LIMIT }));
  application.use(express.text({ type: XML_TYPES, limit: BODY_LIMIT }), readXml);
  application.use(express.raw({ limit: BODY_LIMIT }));
  application.use((request, _response, next) => {
    request.body ??= {};
    next(isNestedDeeper(request.body, DEEPEST_NESTING) ? httpError(400, 'The body is nested too deeply') : undefined);
  });
  addRoutes(application);
  application.use((_request, _response, next) => next(httpError(404)));
  application.use(replyWithError);
  return application;
}

/** A failure that is answered with the given status; its text is the standard phrase unless given. */
export function httpError(status: number, message = STATUS_CODES[status]) {
  return Object.assign(new Error(message), { status });
}

/** The members of the root element become the members of the body. All values are texts. */
function readXml(request: Request, _response: Response, next: NextFunction) {
  if (typeof request.body === 'string') {
    try {
      const parser = new XMLParser({ ignoreDeclaration: true, parseTagValue: false });
      const [root] = Object.values(parser.parse(request.body, true));
      request.body = typeof root === 'object' ? root : {};
    } catch (error) {
      return next(httpError(400, getErrorMessage(error)));
    }
  }
  next();
}

function isNestedDeeper(value: unknown, levels: number): boolean {
  if (typeof value !== 'object' || value === null || Buffer.isBuffer(value)) return false;
  return levels === 0 || Object.values(value).some((member) => isNestedDeeper(member, levels - 1));
}

/** Four parameters: that is how the framework tells an error handler from the others. */
function replyWithError(error: unknown, _request: Request, response: Response, next: NextFunction) {
  if (response.headersSent) return next(error);
  const status = Number((error as { status?: unknown } | undefined)?.status) || 500;
  response.status(status).json({ error: status, message: getErrorMessage(error) });
}

export interface ListenOptions {
  /** As the host knows the service: it waits for the line that begins with this name. */
  service: 'Analyzer' | 'API';
  port: number;
  /** Every local address when absent. */
  host?: string;
  /** As the listening line names this machine. */
  shownHost: string;
}

export function listen(server: Server, { service, port, host, shownHost }: ListenOptions) {
  server.on('error', (error: NodeJS.ErrnoException) => {
    const reason =
      error.syscall === 'listen' &&
      { EACCES: 'requires elevated privileges', EADDRINUSE: 'is already in use' }[error.code ?? ''];
    // A port that the supervisor finds taken, or reserved by the system, comes as another call's failure: raised, it ends
    // the worker with the text from which the host learns that it has to try the next port.
    if (!reason) throw error;
    console.error(`Port ${port} ${reason}`);
    process.exit(1);
  });
  server.on('listening', () => {
    const bound = (server.address() as AddressInfo).port;
    console.log(`${service} server is listening on port ${bound} (http://${shownHost}:${bound})`);
  });
  server.listen(port, host);
}
