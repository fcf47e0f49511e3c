import type { Response } from 'express';
import type { Socket } from 'socket.io-client';
import { getErrorMessage } from '~/node/error-message';
import { httpError } from '~/node/http-service';
import type { HubClient } from '~/node/hub-client';
import type { FunctionId } from '~/shared/enums';
import type { HubReports, HubRequests } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { getSdkErrStr } from '~/shared/sdk-codes';
import { extractErrorCode } from './parsers';

export interface Reply {
  status: number;
  body: object;
}

export function success(members: object = {}): Reply {
  return { status: 200, body: { status: 'SUCCESS', ...members } };
}

export function failure(message: string, status = 400): Reply {
  return { status, body: { error: status, message } };
}

/** In the words for scripts, whatever the answer has its result code in. */
export function sdkFailure(answer: unknown) {
  return failure(getSdkErrStr(extractErrorCode(answer), true));
}

/** What is to be done for a request that has passed its checks. */
export interface Plan {
  /** What the hub is asked for; nothing where the answer comes by itself. */
  request?: HubRequest;
  /** What is waited for. Without it the request is answered as soon as the hub has it. */
  answers?: Answers;
  /** For answers that may never come. */
  limit?: { ms: number; message: string };
  /** What the log and the script are told when the request can't be handed over. */
  unsent?: { log: string; message: string };
}

export type HubRequest = { [Key in keyof HubRequests]: [key: Key, ...args: HubRequests[Key]] }[keyof HubRequests];

/** The reply that an event of the hub stands for; none when the event is about something else. */
export type Answers = { [Key in keyof HubReports]?: (...args: HubReports[Key]) => Reply | undefined };

/** Passes over what is said of another emulator. */
export function ofEmulator<Answer extends { id: FunctionId }>(id: FunctionId, reply: (answer: Answer) => Reply) {
  return (answer: Answer) => (answer.id === id ? reply(answer) : undefined);
}

/** Makes the request of the hub and replies: at once, or with the first answer. */
export function carryOut(client: HubClient, response: Response, { request, answers, limit, unsent }: Plan) {
  const hub = client as unknown as Socket; // a plan's types have checked names and arguments
  // Nothing is kept for later: carried out then, the request would take the user by surprise.
  if (!hub.connected) return sendReply(response, HUB_IS_GONE);
  if (answers) replyOnFirstAnswer(hub, response, answers, limit);
  if (request) send(hub, request, unsent);
  if (!answers) sendReply(response, success());
}

const HUB_IS_GONE = failure('The analyzer service is out of reach. Please try again later.', 503);

function sendReply(response: Response, { status, body }: Reply) {
  response.status(status).json(body);
}

function send(hub: Socket, [key, ...args]: HubRequest, unsent: Plan['unsent']) {
  try {
    hub.emit(hubMessages[key], ...args);
  } catch (error) {
    if (!unsent) throw error;
    console.error(unsent.log, error);
    throw httpError(500, unsent.message);
  }
}

/**
 * Replies once, with the first answer that is meant. The hub's answers go to everybody and name no request: one that
 * another client has caused counts as well.
 */
function replyOnFirstAnswer(hub: Socket, response: Response, answers: Answers, limit: Plan['limit']) {
  if (response.destroyed) return; // the client has left already
  const listeners = Object.entries(answers).map(([key, toReply]) => ({
    event: hubMessages[key as keyof HubReports],
    listener: (...args: unknown[]) => answer(() => (toReply as (...args: unknown[]) => Reply | undefined)(...args)),
  }));
  const hubIsGone = () => answer(() => HUB_IS_GONE);
  const timer = limit && setTimeout(() => answer(() => failure(limit.message)), limit.ms);

  for (const { event, listener } of listeners) hub.on(event, listener);
  hub.on('disconnect', hubIsGone); // its answer would be lost
  response.on('close', stopListening); // the client may leave first

  function answer(makeReply: () => Reply | undefined) {
    let reply: Reply | undefined;
    try {
      reply = makeReply();
    } catch (error) {
      console.error('An answer of the hub could not be read:', error);
      reply = failure(getErrorMessage(error), 500);
    }
    if (!reply) return;
    stopListening();
    sendReply(response, reply);
  }

  function stopListening() {
    clearTimeout(timer);
    for (const { event, listener } of listeners) hub.off(event, listener);
    hub.off('disconnect', hubIsGone);
  }
}
