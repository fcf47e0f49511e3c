import type { Socket } from 'socket.io-client';
import { getErrorMessage } from '~/node/error-message';
import { httpError } from '~/node/http-service';
import type { HubClient } from '~/node/hub-client';
import { findAsker } from '~/shared/asked-by';
import type { FunctionId } from '~/shared/enums';
import type { HubReports, HubRequests } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { getSdkErrStr } from '~/shared/sdk-codes';
import { extractErrorCode } from './parsers';
import { awaitWindow, isWindowThere, windowIsIdle } from './window';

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
  /**
   * Who carries it out, if not the analyzer service, whose hub then only passes it on. The application's window has to be
   * there first.
   */
  doneBy?: 'window' | 'event database';
  /** It goes on in the analyzer when the window has done its part. */
  outlastsWindow?: true;
  /** Answered when the window has done it, has failed, or asks its user something. */
  isFollowed?: true;
  /** No success while the window asks its user something: with his answer it may come to nothing. */
  dependsOnUser?: true;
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

const HUB_IS_GONE = failure('The analyzer service is out of reach. Please try again later.', 503);
const WINDOW_IS_GONE = failure('The window of the application does not answer. Please try again later.', 503);
const NO_ANSWER = failure('No answer came in time. The request may still be carried out.', 503);
const NO_TURN = failure('An earlier request of this kind is not done yet. Please try again later.', 503);
const NOT_CARRIED_OUT = failure('The analyzer service could not carry out the request.', 500);

const USUAL_LIMIT: Limit = { ms: 60_000, reply: NO_ANSWER };

/** For files that say themselves how long they take. */
export const LONG_LIMIT: Limit = { ms: 10 * 60_000, reply: NO_ANSWER };

/** Makes the request of the hub, and gives the reply: at once, or with the first answer. */
export async function carryOut(client: HubClient, plan: Plan): Promise<Reply> {
  const hub = client as unknown as Socket; // a plan's types have checked names and arguments
  const { request, answers, doneBy, isFollowed, dependsOnUser } = plan;
  // Nothing is kept for later: carried out then, the request would take the user by surprise.
  if (!hub.connected) return HUB_IS_GONE;
  if (doneBy === 'window' && !(await isWindowThere(client))) return hub.connected ? WINDOW_IS_GONE : HUB_IS_GONE;
  if (answers) {
    return new Promise((reply) => {
      const ask = () => awaitAnswer(client, answers, plan, reply);
      if (request) inLine(Object.keys(answers)[0]!, plan, reply, ask);
      else void ask();
    });
  }
  send(hub, plan);
  if (!isFollowed) return success();
  const answer = await awaitWindow(client, USUAL_LIMIT.ms);
  if (!answer) return hub.connected ? NO_ANSWER : HUB_IS_GONE;
  if (dependsOnUser && !answer.isDone) return NO_ANSWER;
  return answer.failure ? failure(answer.failure) : success();
}

/** The hub acknowledges a request when it has done all that is to be done there, after its own answers. */
function send(hub: Socket, { request, unsent }: Plan, acknowledged?: () => void) {
  if (!request) return;
  const [key, ...args] = request;
  try {
    hub.emit(hubMessages[key], ...args, ...(acknowledged ? [acknowledged] : []));
  } catch (error) {
    if (!unsent) throw error;
    console.error(unsent.log, error);
    throw httpError(500, unsent.message);
  }
}

/** Only the first one counts. */
type ReplyOnce = (reply: Reply) => void;

/** The end of the last request in each line. */
const lines = new Map<string, Promise<void>>();

/**
 * The hub's answers name who has asked, which is the same client for all scripts, but no request. So requests that take the
 * same answers are made one after the other. One keeps its place when its script has left or got no answer in time: the next
 * would take its answer.
 */
function inLine(line: string, { limit = USUAL_LIMIT }: Plan, reply: ReplyOnce, ask: () => Promise<void>) {
  let isTooLate = false;
  const timer = setTimeout(() => {
    isTooLate = true;
    reply(NO_TURN);
  }, limit.ms);
  const takeTurn = () => {
    clearTimeout(timer);
    return isTooLate ? undefined : ask();
  };
  const before = lines.get(line) ?? Promise.resolve();
  lines.set(
    line,
    before.then(takeTurn).catch((error) => reply(failure(getErrorMessage(error), 500))),
  );
}

/**
 * Replies with the first answer that is meant and that counts for scripts. Completes when no answer to this request can come
 * any more.
 */
async function awaitAnswer(client: HubClient, answers: Answers, plan: Plan, reply: ReplyOnce) {
  const hub = client as unknown as Socket;
  const { request, doneBy, outlastsWindow, limit = USUAL_LIMIT } = plan;
  if (!hub.connected) return reply(HUB_IS_GONE); // lost while this one stood in line

  let endSession = () => {};
  const sessionEnded = new Promise<void>((resolve) => {
    endSession = resolve;
  });
  await new Promise<void>((resolve) => {
    const listeners: [event: string, listener: (...args: unknown[]) => void][] = [
      ...Object.entries(answers).map(([key, toReply]): (typeof listeners)[0] => [
        hubMessages[key as keyof HubReports],
        (...args) => {
          const asker = findAsker(args);
          if (asker !== undefined && asker !== hub.id) return; // the window or another program
          hear(() => (toReply as (...args: unknown[]) => Reply | undefined)(...args));
        },
      ]),
      ['disconnect', () => finish(HUB_IS_GONE)], // its answer would be lost
      [hubMessages.VEXA_ANALYZER_DEVICE_DISCONNECTED, endSession],
    ];
    const timer = setTimeout(giveUp, limit.ms);
    for (const [event, listener] of listeners) hub.on(event, listener);
    send(hub, plan, doneBy ? undefined : () => finish(NOT_CARRIED_OUT));

    function hear(makeReply: () => Reply | undefined) {
      const answer = readAnswer(makeReply);
      if (!answer) return;
      reply(answer);
      // The service may still owe its own answer: this one may have been caused by somebody else.
      if (!request || doneBy) finish();
    }

    async function giveUp() {
      reply(limit.reply);
      if (doneBy === 'event database') return; // however late, its answer comes
      const isDoneByWindow = doneBy === 'window' && !outlastsWindow;
      if (request) await (isDoneByWindow ? windowIsIdle(client) : sessionEnded);
      finish();
    }

    /** The reply counts if there has been none. */
    function finish(last?: Reply) {
      if (last) reply(last);
      clearTimeout(timer);
      for (const [event, listener] of listeners) hub.off(event, listener);
      resolve();
    }
  });
}

function readAnswer(makeReply: () => Reply | undefined) {
  try {
    return makeReply();
  } catch (error) {
    console.error('An answer of the hub could not be read:', error);
    return failure(getErrorMessage(error), 500);
  }
}
