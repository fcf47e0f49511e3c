import type { Socket } from 'socket.io-client';
import { getErrorMessage } from '~/node/error-message';
import { httpError } from '~/node/http-service';
import type { HubClient } from '~/node/hub-client';
import type { FunctionId } from '~/shared/enums';
import type { HubReports, HubRequests } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { getSdkErrStr } from '~/shared/sdk-codes';
import { extractErrorCode } from './parsers';
import { isWindowReady, isWindowThere } from './window';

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
  /** How long is waited, and the reply when it was in vain. */
  limit?: Limit;
  /** The application's window carries it out, and has to be there first. */
  isForWindow?: true;
  /** Answered when the window has done it or asks its user something, and soon in any case. */
  isFollowed?: true;
  /** What the log and the script are told when the request can't be handed over. */
  unsent?: { log: string; message: string };
}

interface Limit {
  ms: number;
  reply: Reply;
}

export type HubRequest = { [Key in keyof HubRequests]: [key: Key, ...args: HubRequests[Key]] }[keyof HubRequests];

/** The reply that an event of the hub stands for; none when the event is about something else. */
export type Answers = { [Key in keyof HubReports]?: (...args: HubReports[Key]) => Reply | undefined };

/** Passes over what is said of another emulator. */
export function ofEmulator<Answer extends { id: FunctionId }>(
  id: FunctionId,
  reply: (answer: Answer) => Reply | undefined,
) {
  return (answer: Answer) => (answer.id === id ? reply(answer) : undefined);
}

/** Passes over what the user has asked for in the window. */
export function ofScript<Answer extends object>(reply: (answer: Answer) => Reply | undefined) {
  return (answer: Answer & { isRest?: boolean }) => (answer.isRest === false ? undefined : reply(answer));
}

const HUB_IS_GONE = failure('The analyzer service is out of reach. Please try again later.', 503);
const WINDOW_IS_GONE = failure('The window of the application does not answer. Please try again later.', 503);
const NO_ANSWER = failure('No answer came in time. The request may still be carried out.', 503);

const USUAL_LIMIT: Limit = { ms: 60_000, reply: NO_ANSWER };

/** For files that say themselves how long they take. */
export const LONG_LIMIT: Limit = { ms: 10 * 60_000, reply: NO_ANSWER };

/** Makes the request of the hub, and gives the reply: at once, or with the first answer. */
export async function carryOut(client: HubClient, plan: Plan): Promise<Reply> {
  const hub = client as unknown as Socket; // a plan's types have checked names and arguments
  const { request, answers, isForWindow, isFollowed } = plan;
  // Nothing is kept for later: carried out then, the request would take the user by surprise.
  if (!hub.connected) return HUB_IS_GONE;
  if (isForWindow && !(await isWindowThere(client))) return hub.connected ? WINDOW_IS_GONE : HUB_IS_GONE;
  if (answers) {
    const ask = () => awaitAnswer(hub, answers, plan);
    return request ? inLine(Object.keys(answers)[0]!, ask) : ask();
  }
  send(hub, plan);
  if (isFollowed) await isWindowReady(client);
  return success();
}

function send(hub: Socket, { request, unsent }: Plan) {
  if (!request) return;
  const [key, ...args] = request;
  try {
    hub.emit(hubMessages[key], ...args);
  } catch (error) {
    if (!unsent) throw error;
    console.error(unsent.log, error);
    throw httpError(500, unsent.message);
  }
}

const lines = new Map<string, Promise<unknown>>();

/**
 * The hub's answers go to everybody and name no request. So requests that take the same answers are made one after the
 * other, and one goes on waiting when its client has left: the next would take its answer.
 */
function inLine(answer: string, ask: () => Promise<Reply>) {
  const reply = (lines.get(answer) ?? Promise.resolve()).then(ask, ask);
  lines.set(answer, reply);
  return reply;
}

/** Gives the first answer that is meant, also one that the window or another program has caused. */
function awaitAnswer(hub: Socket, answers: Answers, plan: Plan) {
  return new Promise<Reply>((resolve) => {
    if (!hub.connected) return resolve(HUB_IS_GONE); // lost while this one stood in line
    const { ms, reply: inVain } = plan.limit ?? USUAL_LIMIT;
    const listeners = Object.entries(answers).map(([key, toReply]) => ({
      event: hubMessages[key as keyof HubReports],
      listener: (...args: unknown[]) => answer(() => (toReply as (...args: unknown[]) => Reply | undefined)(...args)),
    }));
    const hubIsGone = () => answer(() => HUB_IS_GONE);
    const timer = setTimeout(() => answer(() => inVain), ms);

    for (const { event, listener } of listeners) hub.on(event, listener);
    hub.on('disconnect', hubIsGone); // its answer would be lost
    send(hub, plan);

    function answer(makeReply: () => Reply | undefined) {
      let reply: Reply | undefined;
      try {
        reply = makeReply();
      } catch (error) {
        console.error('An answer of the hub could not be read:', error);
        reply = failure(getErrorMessage(error), 500);
      }
      if (!reply) return;
      clearTimeout(timer);
      for (const { event, listener } of listeners) hub.off(event, listener);
      hub.off('disconnect', hubIsGone);
      resolve(reply);
    }
  });
}
