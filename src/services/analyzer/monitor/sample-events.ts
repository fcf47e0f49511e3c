import { randomInt } from 'node:crypto';
import { MonitorEventMarker } from '~/shared/enums';
import { getShortNodeName } from '~/shared/names';
import type { EventBlock, RawEnetEvent, RawMailboxEvent } from '~/shared/sdk-records';

/**
 * Tunnel events for a bus that has no such tunnel. Two switches of the environment put them in the place of the
 * analyzer's.
 */

export const USE_MOCK_ENET_DATA = process.env.MOCK_ENET_DATA === 'true';
export const USE_MOCK_MAILBOX_DATA = process.env.MOCK_MAILBOX_DATA === 'true';

/** Events come in batches, with every tenth answer. */
const BATCH = 5;
const ANSWERS_PER_BATCH = 10;

const ENET_ANSWER_MS = 100;
const ENET_STEP_US = 10_000;
const MAILBOX_ANSWER_MS = 120;
const MAILBOX_STEP_US = 15_000;

export const mockEnetSdkCall = mockSdkCall(ENET_ANSWER_MS, enetEvent);
export const mockMailboxSdkCall = mockSdkCall(MAILBOX_ANSWER_MS, mailboxEvent);

/** Answers like the SDK, in the capture that is given (-1 for none yet). */
function mockSdkCall<Event>(answerMs: number, makeEvent: (call: number, place: number) => Event) {
  let calls = 0;
  return async (sessionId: number): Promise<EventBlock<Event>[]> => {
    const call = ++calls;
    await new Promise((resolve) => setTimeout(resolve, answerMs));
    const events = Array.from({ length: call % ANSWERS_PER_BATCH === 0 ? BATCH : 0 }, (_, i) => makeEvent(call, i));
    return [
      {
        retcode: 0,
        sessionID: sessionId === -1 ? 1 : sessionId,
        marker: MonitorEventMarker.NO_MARKER,
        startTimeUs: 0,
        startFrameNum: 0,
        numEvents: events.length,
        pendingEvents: 0,
        events,
      },
    ];
  };
}

function enetEvent(call: number, place: number): RawEnetEvent {
  const common = {
    marker: MonitorEventMarker.NO_MARKER,
    timeUs: place * ENET_STEP_US,
    frameNum: call + place,
    tunnelName: `Tunnel ${randomInt(4)}`,
    tunnelLength: randomInt(64, 192),
    tunnelMode: either('Full Duplex', 'Half Duplex'),
  };
  if (chance(70)) {
    const payload = randomBytes(randomInt(64, 320));
    const nodeNum = randomInt(8);
    const node = { nodeNum, nodeName: getShortNodeName(nodeNum) };
    return { ...common, commandStr: 'ENET Transmit', ...node, payloadLen: payload.length, payload, message: '' };
  }
  const broken = { ...common, nodeNum: 0, nodeName: '--', payloadLen: '--', payload: [] };
  return chance(50)
    ? { ...broken, commandStr: '--', message: `Error: ${either('Up', 'Down')} Payload CRC Error` }
    : { ...broken, commandStr: 'Invalid/Corrupt', message: '' };
}

function mailboxEvent(call: number, place: number): RawMailboxEvent {
  const isWrite = chance(70);
  const nodeNum = chance(90) ? randomInt(8) : 255;
  const content = randomBytes(isWrite ? randomInt(8, 40) : 4);
  const payload = content.slice(4);
  return {
    marker: MonitorEventMarker.NO_MARKER,
    timeUs: place * MAILBOX_STEP_US,
    frameNum: call + place,
    tunnelName: `Mailbox ${place % 2}`,
    commandType: isWrite ? 'Write' : 'ACK',
    header: Buffer.from(content).readUInt32BE(),
    nodeNum,
    nodeName: getShortNodeName(nodeNum),
    payloadLen: payload.length,
    payload,
    message: '',
  };
}

function chance(percent: number) {
  return randomInt(100) < percent;
}

function either(one: string, other: string) {
  return chance(50) ? one : other;
}

function randomBytes(count: number) {
  return Array.from({ length: count }, () => randomInt(256));
}
