import { isAbsolute } from 'node:path';
import type { Request, Response } from 'express';
import { getErrorMessage } from '~/node/error-message';
import { httpError, XML_TYPES } from '~/node/http-service';
import type { HubClient } from '~/node/hub-client';
import { expectAnswer } from '~/node/silent-folders';
import { carryOut, type Plan } from './answers';
import { describeFields, testLog } from './request-log';
import { type Body, type Fields, readTexts } from './schema';

/**
 * One request that scripts can make. The table of all routes serves them and describes them for the people who write
 * scripts, so that the two can't differ.
 */
export interface Route {
  /** Its first part names the router. */
  path: `/${string}/${string}`;
  /** What clients that are made from the description call it. */
  operationId: string;
  summary: string;
  /** What else people should know. */
  description?: string;
  fields?: Fields;
  /** The fields that no request may leave out. */
  required?: readonly string[];
  /** What a successful reply holds beside its status. */
  reply?: Fields;
  /** What the log says of a request: unless given, its path and all fields; false for nothing. */
  log?: false | ((body: Body) => string);
  /** Shows the whole body while the service is tested. */
  testLog?: true;
  /** Refused whatever it says, which takes none of the router's tokens. */
  isRetired?: true;
  /** Checks a request, in the order that scripts rely on, and says what is to be done. */
  plan(body: Body): Plan;
}

export function serve(hub: HubClient, route: Route) {
  const {
    path,
    fields = {},
    log = (body) => logLine(`API ${path.slice(1)} received: [USER_INPUT]`, body, fields),
  } = route;
  return async (request: Request, response: Response) => {
    const body = request.is(XML_TYPES) ? readTexts(request.body, fields) : request.body;
    if (log) console.log(log(body));
    if (route.testLog) testLog(`POST ${path}`, body);
    await expectFolders(body);
    const reply = await carryOut(hub, route.plan(body));
    response.status(reply.status).json(reply.body);
  };
}

/** All scripts wait while a check looks for a file: it must not ask a folder that never answers. */
async function expectFolders(body: Body) {
  const paths = Object.values(body).filter((value) => typeof value === 'string' && isAbsolute(value));
  await Promise.all(paths.map((path) => expectAnswer(path as string))).catch((error) => refuse(getErrorMessage(error)));
}

export function logLine(head: string, body: Body, fields: Fields) {
  return [head, ...describeFields(body, fields)].join(' ');
}

/** Ends the request with this message. */
export function refuse(message: string): never {
  throw httpError(400, message);
}

/** Ends the request with this message unless the condition holds. */
export function check(condition: unknown, message: string): asserts condition {
  if (!condition) refuse(message);
}
