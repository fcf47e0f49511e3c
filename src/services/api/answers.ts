import type { Response } from 'express';
import type { Socket } from 'socket.io-client';
import { socket } from '../../node/hub-client';
import type { HubReports, HubRequests } from '../../shared/hub-events';
import { hubMessages } from '../../shared/messages';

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

export function sendReply(response: Response, { status, body }: Reply) {
  response.status(status).json(body);
}

/** Dropped while the hub is down: carried out later, the request would take the user by surprise. */
export function sendToHub<Key extends keyof HubRequests>(key: Key, ...args: HubRequests[Key]) {
  if (socket.connected) hub.emit(hubMessages[key], ...args);
}

/** The reply that an event of the hub stands for; none when the event is about something else. */
export type Answers = { [Key in keyof HubReports]?: (...args: HubReports[Key]) => Reply | undefined };

/**
 * Listens for the answers, makes the request and replies with the first answer. The hub's answers go to everybody and
 * name no request: one that another client has caused counts as well.
 */
export function replyOnFirstAnswer(response: Response, answers: Answers, request = () => {}) {
  const listeners = Object.entries(answers).map(([key, toReply]) => ({
    event: hubMessages[key as keyof HubReports],
    listener: (...args: unknown[]) => answer(() => (toReply as (...args: unknown[]) => Reply | undefined)(...args)),
  }));
  const hubIsGone = () => answer(() => failure('The analyzer service is out of reach. Please try again later.', 503));

  if (!socket.connected) return hubIsGone();
  for (const { event, listener } of listeners) hub.on(event, listener);
  hub.on('disconnect', hubIsGone); // its answer would be lost
  response.on('close', stopListening); // the client may leave first
  request();

  function answer(makeReply: () => Reply | undefined) {
    let reply: Reply | undefined;
    try {
      reply = makeReply();
    } catch (error) {
      console.error('An answer of the hub could not be read:', error);
      reply = failure(String(error), 500);
    }
    if (!reply) return;
    stopListening();
    sendReply(response, reply);
  }

  function stopListening() {
    for (const { event, listener } of listeners) hub.off(event, listener);
    hub.off('disconnect', hubIsGone);
  }
}

/** The same client; the tables above have checked names and arguments. */
const hub = socket as unknown as Socket;
