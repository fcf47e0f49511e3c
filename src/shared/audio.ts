import type { AudioFunctionType, FunctionId } from './enums';
import type { AudioStreamUsedInfo, PlaybackNotice } from './sdk-records';

/**
 * One row of a stream table: an audio stream on the bus, as the monitor or an emulator sees it.
 * Fields that only one of the two fills in are optional.
 */
export interface AudioStream {
  functionId: FunctionId;
  /** Row number, under which projects keep the user's name for the stream; -1 in the placeholder row. */
  streamId: number;
  name: string;
  /** The analyzer's own number for the stream. */
  streamHandle: number;
  /** "DOWN", "UP" or "UPDOWN"; "--" in the placeholder row. */
  direction: string;
  slotsUsed: number;
  /** A `streamTypes` text; "--" in the placeholder row. */
  type: string;
  audioFunctionId: AudioFunctionType;
  streamUsed?: AudioStreamUsedInfo;
  /** Summary of `streamUsed`. */
  usedIn?: string;
  slotSize?: number;
  /** -1 for none. */
  i2sPort?: number;
  sampleRateKHz?: number;

  // Monitor
  bmsaSaved?: boolean;
  dataAvailable?: boolean;
  enabled?: boolean;
  contribute?: boolean;
  passThrough?: boolean;
  consume?: boolean;
  first?: boolean;
  middle?: boolean;
  last?: boolean;
  /** 1 when the slot lies in the monitor's measuring window. */
  windowed?: number;
  busSlots?: number;
  tunnelMode?: string;
  numParticipants?: number;
  participantNodes?: number[];
  sourceNode?: number;
  destinationNodes?: number[];
  muted?: boolean;

  // Emulator
  channelNum?: number;
  slotNum?: number;
}

/** The level of one stream. Level and row are paired by `streamHandle`: their ids may differ. */
export interface AudioLevelEntry {
  streamId: number;
  streamHandle: number;
  /** dB. */
  level: number;
}

/** An emulator's streams by side. */
export type SinkSourceStreams = [sink: { stream: AudioStream[] }, source: { stream: AudioStream[] }];

export interface AudioLevelsPayload<Streams = AudioStream[] | SinkSourceStreams> {
  streams: Streams;
  dbs: AudioLevelEntry[];
}

export type MonitorLevelsPayload = AudioLevelsPayload<AudioStream[]>;
export type EmulatorLevelsPayload = AudioLevelsPayload<SinkSourceStreams>;

/** The end of a route operation that succeeded; the side decides which of the two route types is there. */
export interface AudioRouteResult {
  rtn: number;
  /** Outcome of setting the volume after a start; a failure there does not fail the start. */
  rtnGain?: number;
  sinkRouteType?: number;
  sourceRouteType?: number;
  route?: number;
  routeStarted: boolean;
}

/** The end of a route operation that failed: `rc` when the call was refused, `rtn` when it failed later. */
export interface AudioRouteError {
  rc?: number;
  rtn?: number;
  sinkRouteType?: number;
  sourceRouteType?: number;
  route?: number;
  routeStarted?: boolean;
}

export interface ToneControlResult {
  rtn: number;
  /** Outcome of the update that follows a start; a failure there does not fail the start. */
  rtnUpdate?: number;
  /** -1 once the tone is silent. */
  toneId: number;
}

/** A stream of the function; only those that are ticked are recorded or play the file. */
export interface AudioSelectedStreamInfo {
  isChecked: boolean;
  streamHandle: number;
  /** Of the file, which sources play; -1 for none. */
  channel: number;
}

/** The file that a function records into or plays. */
export interface AudioStreamFileInfo {
  fileStreamName: string;
  /** Hz; 0 until the analyzer has reported it. */
  sampleRate: number;
  /** Start or stop. */
  enable: boolean;
  /** Play in a loop. */
  repeat: boolean;
  selectedStreams: AudioSelectedStreamInfo[];
}

export interface AudioFileControlResult {
  /** Recordings answer `rtn`, playbacks `rc`. */
  rtn?: number;
  rc?: number;
  /** `ControlConstants`: whether the stream was started or stopped. */
  fileControl: number;
  sdkResponse?: PlaybackNotice;
}
