import type { Server, Socket } from 'socket.io';
import { holdsBytes, isNestedTooDeeply } from '~/node/nesting';
import { nameAsker } from '~/shared/asked-by';
import type { ClientToHubEvents, HubAcknowledgements, HubRequests, HubToClientEvents } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { endOf } from './job';

export type Hub = Server<ClientToHubEvents, HubToClientEvents>;
export type Client = Socket<ClientToHubEvents, HubToClientEvents>;

/**
 * Where answers go: `hub.emit` reaches every client, the sender included, and names it in the answers (`asked-by.ts`);
 * `sender.emit` reaches only the one that asked.
 */
export interface Request {
  hub: Hub;
  sender: Client;
  /** Only for a sender that waits for an acknowledgement. Only the first one counts; it comes by itself in the end. */
  acknowledge?: (answer?: HubAcknowledgements[keyof HubAcknowledgements]) => void;
}

/** An argument that was left out before another one arrives as null. */
type WithoutNull<Args extends unknown[]> = { [Place in keyof Args]: Exclude<Args[Place], null> };

/** What the service does on each request, by its key. A part of the service hands in a table of some of them. */
export type RequestHandlers = {
  [Key in keyof HubRequests]: (request: Request, ...args: WithoutNull<HubRequests[Key]>) => unknown;
};

/**
 * When a request begins. In turn is right for all that reaches the analyzer: each request is carried out and answered
 * before the next one begins, whoever sent them. Otherwise they overtake each other, and clients hear of an end before they
 * hear of its beginning.
 */
type Beginning = (key: keyof HubRequests, work: () => unknown) => unknown;

export const atOnce: Beginning = (_key, work) => work();

/** These change nothing at the analyzer, and nothing in the line changes their answer. */
const WAITS_FOR_NOBODY: ReadonlySet<string> = new Set<keyof HubRequests>([
  'VEXA_ANALYZER_DEVICE_FIND',
  'VEXA_ANALYZER_DEVICE_VERSIONS',
  'VEXA_ANALYZER_NODE_NAMES_GET',
  'VEXA_ANALYZER_MONITOR_IS_JSON_VALID',
  'VEXA_ANALYZER_EMULATOR_IS_JSON_VALID',
  'VEXA_ANALYZER_TRACE',
  'VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND',
]);

/** Whatever is well answers within that time. */
const SHORT_HOLD_MS = 1_000;

/** These may take long though nothing is wrong, or wait for a folder that is out of reach: how long others wait for them. */
const LONGEST_HOLD_MS: { [Key in keyof HubRequests]?: number } = {
  VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS: 0,
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START: 0,
  VEXA_ANALYZER_AUDIO_INTERFACE_SAVE: 0,
  // A reset follows, which would bring a silent analyzer round.
  VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET: SHORT_HOLD_MS,
  // What follows may rely on these.
  VEXA_ANALYZER_AUDIO_INTERFACE_APPLY: SHORT_HOLD_MS,
  VEXA_ANALYZER_AUDIO_DATA_CONTROL: SHORT_HOLD_MS,
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START: SHORT_HOLD_MS,
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOP: SHORT_HOLD_MS,
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_START: SHORT_HOLD_MS,
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP: SHORT_HOLD_MS,
};

let lastTurn: Promise<unknown> = Promise.resolve();

/** The last one that others waited for gave no answer in time. The next ones get less, or a long line would take minutes. */
let isAnalyzerSilent = false;

export const inTurn: Beginning = (key, work) => {
  if (WAITS_FOR_NOBODY.has(key)) return work();
  const before = lastTurn;
  const turn = before.then(work);
  lastTurn = before.then(() => hold(key, turn));
  return turn;
};

async function hold(key: keyof HubRequests, turn: Promise<unknown>) {
  const longestMs = LONGEST_HOLD_MS[key];
  if (longestMs !== undefined) await endOf(turn, longestMs);
  else isAnalyzerSilent = !(await endOf(turn, isAnalyzerSilent ? SHORT_HOLD_MS : undefined));
}

/** Until the work is done, the hub's answers name who has asked. What has been started goes on in nobody's name. */
async function inNameOf({ id }: Client, hub: Hub, work: (hub: Hub) => unknown) {
  let isDone = false;
  const emit = hub.emit.bind(hub) as (event: string, ...args: unknown[]) => boolean;
  const value = (event: string, ...args: unknown[]) => emit(event, ...(isDone ? args : nameAsker(event, args, id)));
  try {
    await work(Object.create(hub, { emit: { value } }));
  } finally {
    isDone = true;
  }
}

export function handleRequests(hub: Hub, sender: Client, handlers: Partial<RequestHandlers>, begin: Beginning) {
  for (const [key, handle] of Object.entries(handlers) as [keyof HubRequests, (...args: unknown[]) => unknown][]) {
    sender.on(hubMessages[key], async (...args: unknown[]) => {
      const acknowledge = typeof args.at(-1) === 'function' ? (args.pop() as Request['acknowledge']) : undefined;
      try {
        if (isNestedTooDeeply(args)) throw new Error('Nobody could be told of it: it is nested too deeply.');
        // Clients leave at a message that holds them more than a few times, as an answer to it may.
        if (holdsBytes(args)) throw new Error('No request takes bytes.');
        const given = args.map((value) => value ?? undefined);
        await begin(key, () => inNameOf(sender, hub, (named) => handle({ hub: named, sender, acknowledge }, ...given)));
      } catch (error) {
        // One malformed request must not end the worker, and with it everybody's hardware session.
        console.error(`Request ${key} dropped:`, error);
      }
      acknowledge?.();
    });
  }
}
