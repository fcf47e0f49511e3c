import type { AudioLevelEntry, AudioStream, MonitorLevelsPayload, SinkSourceStreams } from '~/shared/audio';
import { getUsedInString } from '~/shared/audio-streams';
import { AudioDirection, AudioFunctionType, FunctionId, streamTypes } from '~/shared/enums';
import { DIRECTION } from '~/shared/event-decoding';
import { NO_NODE } from '~/shared/names';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorAudioLevels, EmulatorSlot, MonitorAudioLevels, MonitorSlot } from '~/shared/sdk-records';

/** Turns the analyzer's level answers into stream rows and levels. */

/** What an emulator answers for one side. */
export interface EmulatorLevelAnswer {
  rtn: number;
  audioLevels?: EmulatorAudioLevels;
}

/** The monitor's levels as the hub reports them. */
export function toMonitorPayload(levels: MonitorAudioLevels): MonitorLevelsPayload {
  return {
    streams: mapBusMonitorAudioLevelsToTableFormat(levels),
    dbs: mapBusMonitorAudioLevelsToLevelsArray(levels),
  };
}

/**
 * Projects keep the user's stream names by `streamId`, so the numbering has to stay as it is: upstream rows count on
 * from the number of downstream rows, though downstream rows are numbered by their slot.
 */
export function mapBusMonitorAudioLevelsToTableFormat(levels: MonitorAudioLevels | undefined): AudioStream[] {
  const down = monitorRows(levels?.dnSlot, 'DOWN', 0);
  const up = monitorRows(levels?.upSlot, 'UP', down.length);
  return [...down, ...up.map((row) => ({ ...row, slotSize: row.slotSize ?? 0 }))];
}

/** Levels count every slot. Readers pair them with their rows by stream handle. */
export function mapBusMonitorAudioLevelsToLevelsArray(levels: MonitorAudioLevels | undefined): AudioLevelEntry[] {
  const slots = [...(levels?.dnSlot ?? []), ...(levels?.upSlot ?? [])];
  return slots.flatMap(({ windowed, id, levelDB }, streamId) =>
    windowed === 1 ? [{ streamId, streamHandle: id, level: levelDB }] : [],
  );
}

function monitorRows(slots: MonitorSlot[] = [], direction: string, firstId: number): AudioStream[] {
  return slots.flatMap((slot, index) => (isShown(slot) ? [monitorRow(slot, direction, firstId + index)] : []));
}

function isShown({ windowed, type }: MonitorSlot) {
  return windowed === 1 || type === streamTypes.ETHERNET || type === streamTypes.MAILBOX;
}

function monitorRow(slot: MonitorSlot, direction: string, streamId: number): AudioStream {
  return {
    functionId: FunctionId.BusMonitor,
    streamId,
    name: slot.name,
    streamHandle: slot.id,
    direction,
    slotsUsed: slot.slotUsed,
    streamUsed: slot.streamUsed,
    usedIn: getUsedInString(slot.streamUsed),
    bmsaSaved: Boolean(slot.bmsaSaved),
    dataAvailable: Boolean(slot.dataAvailable),
    enabled: Boolean(slot.enabled),
    contribute: Boolean(slot.contribute),
    passThrough: Boolean(slot.passThrough),
    consume: Boolean(slot.consume),
    first: Boolean(slot.first),
    middle: Boolean(slot.middle),
    last: Boolean(slot.last),
    windowed: slot.windowed ?? 0,
    busSlots: slot.slotNum,
    slotSize: slot.slotSize,
    i2sPort: slot.i2sPort ?? -1,
    type: slot.type,
    tunnelMode: slot.tunnelMode,
    numParticipants: slot.numParticipants,
    participantNodes: slot.participantNodes,
    sampleRateKHz: slot.sampleRate ?? 0,
    sourceNode: slot.sourceNode ?? NO_NODE,
    destinationNodes: slot.destinationNodes ?? [],
    muted: false,
    audioFunctionId: AudioFunctionType.SinkAudioData,
  };
}

/** `answers` holds the sink's answer and the source's. */
export function mapEmulatorAudioLevelsToTableFormat(
  answers: readonly EmulatorLevelAnswer[] | undefined,
  functionId: FunctionId,
): SinkSourceStreams {
  const rows = (side: AudioFunctionType, answer: EmulatorLevelAnswer | undefined) =>
    slotsOf(answer).map((slot, streamId) => emulatorRow(slot, { functionId, streamId, audioFunctionId: side }));
  return [
    { stream: rows(AudioFunctionType.SinkAudioData, answers?.[AudioDirection.SINK]) },
    { stream: rows(AudioFunctionType.SourceAudioData, answers?.[AudioDirection.SOURCE]) },
  ];
}

export function mapEmulatorAudioLevelsToLevelsArray(
  answers: readonly EmulatorLevelAnswer[] | undefined,
): AudioLevelEntry[] {
  return [answers?.[AudioDirection.SINK], answers?.[AudioDirection.SOURCE]].flatMap((answer) =>
    slotsOf(answer).map(({ id, channelLevelDB }, streamId) => ({ streamId, streamHandle: id, level: channelLevelDB })),
  );
}

/** Nothing for a side that could not be read. */
function slotsOf(answer: EmulatorLevelAnswer | undefined): EmulatorSlot[] {
  const isRead = answer?.rtn === SDKCodes.QEL_SDK_SUCCESS && answer.audioLevels && answer.audioLevels.numChannels > 0;
  return isRead ? answer.audioLevels!.slots : [];
}

function emulatorRow(
  slot: EmulatorSlot,
  { functionId, streamId, audioFunctionId }: Pick<AudioStream, 'functionId' | 'streamId' | 'audioFunctionId'>,
): AudioStream {
  return {
    functionId,
    streamId,
    name: slot.name,
    streamHandle: slot.id,
    streamUsed: slot.streamUsed,
    usedIn: getUsedInString(slot.streamUsed),
    direction: DIRECTION[slot.direction],
    slotsUsed: 1, // only streams that are mapped to a channel are listed
    channelNum: slot.channelNum,
    slotNum: slot.slotNum,
    slotSize: slot.slotSize,
    i2sPort: slot.i2sPort ?? -1,
    sampleRateKHz: slot.sampleRateKHz,
    type: streamTypes.AUDIO,
    audioFunctionId,
  };
}
