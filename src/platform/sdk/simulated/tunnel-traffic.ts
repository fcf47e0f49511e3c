import type { streamTypes } from '~/shared/enums';
import type { RawEnetEvent, RawMailboxEvent, RawSpiEvent } from '~/shared/sdk-records';
import { BROADCAST, type BusNetwork, type BusStream, nameStream } from './network';
import type { Scene, Untimed } from './timeline';

/** Name of a node as events carry it; undefined leaves the name to whoever shows the event. */
export type NodeNaming = (nodeNumber: number) => string | undefined;

interface Tunnel {
  down: BusStream;
  up: BusStream;
  /** Node at the other end. */
  far: number;
}

/** The first tunnel of a kind, if the network has one. */
export function findTunnel({ streams }: BusNetwork, type: streamTypes): Tunnel | undefined {
  const down = streams.find((stream) => stream.type === type && stream.direction === 'DOWN');
  if (!down) return undefined;
  const up = streams.find((stream) => stream.type === type && stream.direction === 'UP') ?? down;
  const name = down.name || up.name; // the network file may name one of them only
  return { down: { ...down, name }, up, far: down.destinations[0] ?? down.source };
}

/** Requests of the owner and what the responder answers, with the bytes that each carries. */
const SPI_EXCHANGES: [owner: string, ownerBytes: number, responder: string, responderBytes: number][] = [
  ['Atomic Write', 8, 'Write Complete ACK', 0],
  ['Atomic Read', 2, 'Read', 16],
  ['Full Duplex', 32, 'Full Duplex', 32],
  ['Bulk Write', 64, 'Write Complete ACK', 0],
  ['Full Duplex Extended', 48, 'Full Duplex Extended', 48],
  ['Bulk Write Extended', 96, 'Write Complete ACK', 0],
  ['Full Duplex Unlimited', 16, 'Continue', 0],
  ['End', 0, 'Write Complete ACK', 0],
];

export function* spiTraffic(tunnel: Tunnel, nameOf: NodeNaming): Generator<Scene<RawSpiEvent>, never> {
  const say = (stream: BusStream, nodeNum: number, tunnelType: string, commandType: string, payload: number[]) => ({
    frameOffset: stream.slot,
    tunnelName: nameStream(tunnel.down),
    tunnelNumber: 0,
    tunnelLength: stream.slotsUsed,
    tunnelType,
    commandType,
    nodeNum,
    nodeName: nameOf(nodeNum),
    targetSelect: 1,
    payloadLen: payload.length,
    payload,
  });
  for (let round = 0; ; round++) {
    const [owner, ownerBytes, responder, responderBytes] = SPI_EXCHANGES[round % SPI_EXCHANGES.length]!;
    const events: Untimed<RawSpiEvent>[] = [
      say(tunnel.down, tunnel.down.source, 'Owner', owner, bytes(ownerBytes, round)),
      say(tunnel.up, tunnel.far, 'Responder', responder, bytes(responderBytes, round + 1)),
    ];
    if (round % 31 === 30)
      events[1] = { ...say(tunnel.up, tunnel.far, 'Responder', 'Abort', []), message: 'Error: Retry' };
    yield { events };
  }
}

/** Ethernet knows no shorter frames. */
const LEAST_FRAME_PAYLOAD = 46;

export function* enetTraffic(tunnel: Tunnel, nameOf: NodeNaming): Generator<Scene<RawEnetEvent>, never> {
  const common = {
    tunnelName: nameStream(tunnel.down),
    tunnelLength: tunnel.down.slotsUsed,
    tunnelMode: 'Full Duplex',
  };
  const transmit = (nodeNum: number, payload: number[]) => ({
    ...common,
    commandStr: 'ENET Transmit',
    nodeNum,
    nodeName: nameOf(nodeNum),
    payloadLen: payload.length,
    payload,
  });
  const broken = { ...common, nodeNum: tunnel.far, nodeName: nameOf(tunnel.far), payloadLen: '--', payload: [] };
  for (let round = 0; ; round++) {
    const [from, to] = round % 2 === 0 ? [tunnel.down.source, tunnel.far] : [tunnel.far, tunnel.down.source];
    yield { events: [transmit(from, frame(from, to, LEAST_FRAME_PAYLOAD + ((round * 37) % 200), round))] };
    if (round % 40 === 25) yield { events: [{ ...broken, commandStr: '--', message: 'Error: Up Payload CRC Error' }] };
    if (round % 40 === 39) yield { events: [{ ...broken, commandStr: 'Invalid/Corrupt' }] };
  }
}

export function* mailboxTraffic({ down }: Tunnel, nameOf: NodeNaming): Generator<Scene<RawMailboxEvent>, never> {
  const say = (nodeNum: number, commandType: string, header: number, payload: number[]) => ({
    tunnelName: nameStream(down),
    commandType,
    header,
    nodeNum,
    nodeName: nameOf(nodeNum),
    payloadLen: payload.length,
    payload,
  });
  const receivers = [...down.destinations, BROADCAST];
  for (let round = 0; ; round++) {
    const to = receivers[round % receivers.length]!;
    const header = 0x1000_0000 + to * 0x1_0000 + (round % 0x1_0000);
    const answering = to === BROADCAST ? down.destinations : [to];
    yield {
      events: [
        say(to, 'Write', header, bytes(4 + ((round * 5) % 28), round)),
        ...answering.map((node) => say(node, 'ACK', header, [])),
      ],
    };
  }
}

/** Bytes that count up look like data and let a missing one be seen. */
function bytes(length: number, start: number) {
  return Array.from({ length }, (_, i) => (start + i) % 256);
}

/** An Ethernet frame between two nodes, with a protocol number that is meant for experiments. */
function frame(from: number, to: number, payloadLength: number, start: number) {
  const address = (node: number) => [0x02, 0x00, 0x00, 0x00, 0x00, node];
  return [...address(to), ...address(from), 0x88, 0xb5, ...bytes(payloadLength, start)];
}
