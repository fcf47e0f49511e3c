import { readFileSync } from 'node:fs';
import { extname } from 'node:path';
import { NetworkType, streamTypes } from '../../../shared/enums';
import { isValidJsonSchema } from '../../../shared/file-kinds';
import { SDKCodes } from '../../../shared/sdk-codes';
import { getDevicePartNumberFromName, getNetworkType } from '../../../shared/transceivers';
import { Failed } from './failures';
import { type BusNetwork, builtInNetwork, layOutStreams, MAIN_NODE, newNode, nodeOf } from './network';

/** The analyzer's transceivers reach no further. */
const MOST_SUB_NODES = 16;

/** What is read of a network file; `extras/vxsdk/examples` has some. Nodes stand in order, the main node first and numbered -1. */
interface NetworkFile {
  nodes?: { name?: string; device?: string }[];
  streams?: {
    name?: string;
    type?: streamTypes;
    direction?: string;
    source?: number;
    destinations?: number[];
    slots?: number;
    slotSize?: number;
    sampleRateKHz?: number;
  }[];
}

/**
 * The network that a file describes. A file without nodes or streams, as other tools write them, gets those of the
 * built-in network. Without a generation a network of any will do.
 */
export function readNetworkFile(path: string, generation?: NetworkType): BusNetwork {
  const problem = findProblem(path, generation);
  if (problem) throw new Failed(problem.code);

  const builtIn = builtInNetwork(generation ?? NetworkType.Vexa_20);
  if (extname(path) !== '.json') return builtIn;
  const { nodes = [], streams } = JSON.parse(readText(path)) as NetworkFile;
  const [main, ...subs] = nodes.map(({ name = '', device }) => newNode(name, getDevicePartNumberFromName(device)));
  const network = main ? { ...builtIn, main, subs } : builtIn;
  return {
    ...network,
    streams: streams
      ? layOutStreams(
          streams.map(({ name = '', source = -1, destinations = [], slots = 1, slotSize = 24, ...stream }) => ({
            name,
            type: stream.type ?? streamTypes.AUDIO,
            direction: stream.direction?.toUpperCase() === 'UP' ? 'UP' : 'DOWN',
            slotsUsed: slots,
            slotSize,
            sampleRateKHz: stream.sampleRateKHz ?? 48,
            source: numberOnBus(source),
            destinations: destinations.map(numberOnBus),
          })),
        )
      : builtIn.streams.filter(({ source, destinations }) =>
          [source, ...destinations].every((node) => nodeOf(network, node)),
        ),
  };
}

/**
 * Why a file is of no use; undefined when it is fine. `node` is the sub node that is to be emulated, -1 none.
 */
export function findProblem(
  path: string,
  generation?: NetworkType,
  node = -1,
): { code: SDKCodes; text: string } | undefined {
  let text: string;
  try {
    text = readText(path);
  } catch {
    return { code: SDKCodes.QEL_SDK_MISSING_NETWORK_CFG_FILE, text: `${path} cannot be read.` };
  }
  if (extname(path) !== '.json') {
    // The first generation also has files of its own, which only say how registers are set.
    if (generation !== NetworkType.Vexa_20 && text) return undefined;
    return { code: SDKCodes.QEL_SDK_INVALID_FILE, text: 'The network configuration file must be a JSON file.' };
  }

  const isDefinition = isValidJsonSchema(path, 'MonNetworkDefinition', () => text);
  const wrong = isDefinition
    ? findWrongNode(JSON.parse(text), generation, node)
    : 'The file is no network definition of version 0.4 or newer.';
  return wrong ? { code: SDKCodes.QEL_SDK_WRONG_JSON_FORMAT, text: wrong } : undefined;
}

function findWrongNode({ nodes = [] }: NetworkFile, generation: NetworkType | undefined, emulated: number) {
  const subNodes = nodes.length - 1;
  if (subNodes === 0) return 'The network has no sub nodes.';
  if (subNodes > MOST_SUB_NODES) return `The network has more than ${MOST_SUB_NODES} sub nodes.`;
  // The window asks with 254, "no node", about a main node that does not run yet.
  const isSubNode = emulated <= MOST_SUB_NODES;
  if (nodes.length > 0 && isSubNode && emulated >= subNodes) return `The network has no sub node ${emulated}.`;
  const stranger = nodes.find(({ device }) => {
    return generation && device && getNetworkType(getDevicePartNumberFromName(device)) !== generation;
  });
  return stranger && `${stranger.name ?? 'A node'} is a ${stranger.device}, which does not fit this analyzer.`;
}

function numberOnBus(node: number) {
  return node === -1 ? MAIN_NODE : node;
}

function readText(path: string) {
  return readFileSync(path, 'utf8');
}
