import { extname } from 'node:path';
import * as v from 'valibot';
import { readUserText, readUserTextAtOnce, SHORT_WAIT_MS } from '~/node/user-files';
import { NetworkType, streamTypes } from '~/shared/enums';
import { isValidJsonSchema } from '~/shared/json-schemas';
import { NO_NODE } from '~/shared/names';
import { SDKCodes } from '~/shared/sdk-codes';
import { getDevicePartNumberFromName, getNetworkType } from '~/shared/transceivers';
import { Failed } from './failures';
import { type BusNetwork, builtInNetwork, layOutStreams, newNode, nodeOf, numberOnBus } from './network';
import { readTrouble, writtenTrouble } from './trouble';

/** The analyzer's transceivers reach no further. */
const MOST_SUB_NODES = 16;

/** What is read of a network file; `extras/vxsdk/examples` has some. Nodes stand in order, the main node first and numbered -1. */
const networkFile = v.object({
  nodes: v.optional(v.array(v.object({ name: v.optional(v.string(), ''), device: v.optional(v.string()) })), []),
  streams: v.optional(
    v.array(
      v.object({
        name: v.optional(v.string(), ''),
        type: v.optional(v.enum(streamTypes), streamTypes.AUDIO),
        direction: v.optional(v.string(), 'down'),
        source: v.optional(v.number(), -1),
        destinations: v.optional(v.array(v.number()), []),
        slots: v.optional(v.pipe(v.number(), v.integer(), v.minValue(0)), 1),
        slotSize: v.optional(v.number(), 24),
        sampleRateKHz: v.optional(v.number(), 48),
      }),
    ),
  ),
  simulation: v.optional(writtenTrouble, {}),
});

/** What names are read of, whatever else stands there. */
const namedNodes = v.object({
  nodes: v.fallback(v.array(v.fallback(v.object({ name: v.optional(v.string(), '') }), { name: '' })), []),
});

type NetworkFile = v.InferOutput<typeof networkFile>;

/** Its message tells people what is wrong. */
class UnusableFile extends Failed {
  constructor(
    code: SDKCodes,
    override readonly message: string,
  ) {
    super(code);
  }
}

/**
 * The network that a file describes. Without a generation a network of any will do; `node` is the sub node that is to be
 * emulated, if there is one.
 */
export async function readNetworkFile(path: string, generation?: NetworkType, node?: number) {
  const text = await readUserText(path, { longestWaitMs: SHORT_WAIT_MS }).catch(() => undefined);
  return networkIn(path, text, generation, node);
}

/** The main node's name first. A network that is of no use has names too: its check tells what is wrong with it. */
export async function readNodeNames(path: string, generation?: NetworkType) {
  const text = await readUserText(path, { longestWaitMs: SHORT_WAIT_MS }).catch(() => undefined);
  const isJson = text !== undefined && extname(path) === '.json';
  const named = isJson ? parse(path, text, namedNodes).nodes.slice(0, 1 + MOST_SUB_NODES) : [];
  const { main, subs } = isJson ? builtInNetwork(generation ?? NetworkType.Vexa_20) : networkIn(path, text, generation);
  return (named.length > 0 ? named : [main, ...subs]).map(({ name }) => name);
}

/** Does what `readNetworkFile` does, for functions that answer at once. */
export function readNetworkFileAtOnce(path: string, generation?: NetworkType, node?: number) {
  let text: string | undefined;
  try {
    text = readUserTextAtOnce(path);
  } catch {
    // `networkIn` fails without a text, and says why.
  }
  return networkIn(path, text, generation, node);
}

/** A file without nodes or streams, as other tools write them, gets those of the built-in network. */
function networkIn(path: string, text: string | undefined, generation?: NetworkType, node = -1): BusNetwork {
  if (text === undefined) {
    throw new UnusableFile(SDKCodes.QEL_SDK_MISSING_NETWORK_CFG_FILE, `${path} cannot be read.`);
  }
  const builtIn = builtInNetwork(generation ?? NetworkType.Vexa_20);
  if (extname(path) !== '.json') {
    // The first generation also has files of its own, which only say how registers are set.
    if (generation !== NetworkType.Vexa_20 && text) return builtIn;
    throw new UnusableFile(SDKCodes.QEL_SDK_INVALID_FILE, 'The network configuration file must be a JSON file.');
  }

  const file = parse(path, text, networkFile);
  const wrong = findWrongNode(file, generation, node);
  if (wrong) throw new UnusableFile(SDKCodes.QEL_SDK_WRONG_JSON_FORMAT, wrong);
  const [main, ...subs] = file.nodes.map(({ name, device }, place) => {
    const { part } = place === 0 ? builtIn.main : builtIn.subs[0]!;
    return newNode(name, device ? getDevicePartNumberFromName(device) : part);
  });
  const network = { ...builtIn, ...(main && { main, subs }) };
  return {
    ...network,
    trouble: troubleIn(file, network, generation),
    streams: streamsIn(file) ?? builtIn.streams.filter((stream) => isBetweenNodesOf(network, stream)),
  };
}

/** Why a file is of no use; undefined when it is fine. */
export function findProblem(...file: Parameters<typeof readNetworkFileAtOnce>): string | undefined {
  try {
    readNetworkFileAtOnce(...file);
    return undefined;
  } catch (error) {
    if (error instanceof UnusableFile) return error.message;
    throw error;
  }
}

function parse<Schema extends v.GenericSchema>(path: string, text: string, schema: Schema): v.InferOutput<Schema> {
  const isDefinition = isValidJsonSchema(path, 'MonNetworkDefinition', () => text);
  const { output, issues: [issue] = [] } = v.safeParse(schema, isDefinition && JSON.parse(text));
  if (!issue) return output;
  throw new UnusableFile(
    SDKCodes.QEL_SDK_WRONG_JSON_FORMAT,
    isDefinition
      ? `The network definition has a wrong value at ${v.getDotPath(issue)}: ${issue.message}.`
      : 'The file is no network definition of version 0.4 or newer.',
  );
}

function findWrongNode({ nodes }: NetworkFile, generation: NetworkType | undefined, emulated: number) {
  if (nodes.length === 0) return undefined;
  const subNodes = nodes.length - 1;
  if (subNodes === 0) return 'The network has no sub nodes.';
  if (subNodes > MOST_SUB_NODES) return `The network has more than ${MOST_SUB_NODES} sub nodes.`;
  // Greater numbers mean no sub node, such as the 254 of an emulator that does not run yet.
  if (emulated >= subNodes && emulated <= MOST_SUB_NODES) return `The network has no sub node ${emulated}.`;
  const stranger = nodes.find(({ device }) => {
    return generation && device && getNetworkType(getDevicePartNumberFromName(device)) !== generation;
  });
  return stranger && `${stranger.name || 'A node'} is a ${stranger.device}, which does not fit this analyzer.`;
}

function troubleIn({ simulation }: NetworkFile, network: BusNetwork, generation: NetworkType | undefined) {
  try {
    const trouble = readTrouble(simulation, generation);
    const lost = [...trouble.faults, ...trouble.interrupts].find(
      ({ node }) => node !== NO_NODE && !nodeOf(network, node),
    );
    if (lost) throw new Error(`The network has no sub node ${lost.node}.`);
    return trouble;
  } catch (error) {
    throw new UnusableFile(SDKCodes.QEL_SDK_WRONG_JSON_FORMAT, (error as Error).message);
  }
}

function streamsIn({ streams }: NetworkFile) {
  return (
    streams &&
    layOutStreams(
      streams.map(({ direction, slots, source, destinations, ...stream }) => ({
        ...stream,
        direction: direction.toUpperCase() === 'UP' ? 'UP' : 'DOWN',
        slotsUsed: slots,
        source: numberOnBus(source),
        destinations: destinations.map(numberOnBus),
      })),
    )
  );
}

function isBetweenNodesOf(network: BusNetwork, { source, destinations }: BusNetwork['streams'][number]) {
  return [source, ...destinations].every((node) => nodeOf(network, node));
}
