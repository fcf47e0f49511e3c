import type { AudioSelectedStreamInfo, AudioStreamFileInfo } from '~/shared/audio';
import { DEFAULT_AUDIO_STREAM_NAME } from '~/shared/audio-streams';
import { RouteTypes } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { ToneTypeValue } from '~/shared/ui-constants';
import { path, userDirectory } from '~/ui/bridge/bridge';

/**
 * What the user has set up for the audio of a function in one direction, and what the analyzer reported back.
 * -1 stands for none throughout.
 */
export interface AudioControlsState {
  line: AudioRouteInfo;
  spdif: AudioRouteInfo;
  /** Volume of the line route, 0 to 100. */
  analog: { gain: number; muted: boolean };
  fileStream: AudioStreamFileInfo;
  usb: UsbRouteInfo;
  /** `numTones` is one less than there are tones. */
  testTones: { numTones: number; tones: ToneStream[]; awaited: AwaitedTone[] };
  loopback: { routeStarted: boolean; loopbackStreams: AudioLoopbackStreamInfo[] };
  /** The streams offered for standalone recording. */
  bmsa: { selectedStreams: AudioSelectedStreamInfo[] };
  userSelectedStreams: AudioUserSelectedStreamInfo[];
  /** How the last apply of an audio interface file ended. */
  audioInterfaceApplyStatus: SDKCodes;
}

/** The audio controls of a function: sink first, then source. */
export interface FunctionAudioControls {
  audioControls: AudioControlsState[];
}

export interface AudioRouteInfo {
  audioId: number;
  /** This and `runningRoute` name the route once the analyzer has answered for it, also when it was stopped. */
  routeId: number;
  routeStarted: boolean;
  runningRoute: number;
  tempError: boolean;
  streams: AudioSelectedStreamInfo[];
}

export interface UsbRouteInfo {
  isDisabled: boolean;
  enable: boolean;
  routeId: number;
  routeStarted: boolean;
  runningRoute: number;
  tempError: boolean;
  selectedStreams: AudioSelectedStreamInfo[];
}

/** The user has put a stream on a route. A sink stream may be on several, a source stream on one. */
export interface AudioUserSelectedStreamInfo {
  streamId: number;
  isChecked: boolean;
  name: string;
  /** What the screens call the use: "Line", "SPDIF", "USB", "File", "Tone" or "Loopback". */
  inUseId: string;
  /** The lowest one on the route. Tones and loopbacks have neither channel nor route. */
  channel?: number;
  control?: RouteTypes;
}

export interface ToneStream {
  /** The analyzer's generator while the tone runs. */
  toneId: number;
  toneIdx: number;
  tone: ToneTypeValue;
  /** dB. The fields with `Temp` hold the text being edited. */
  gain: number;
  gainTemp: string;
  gainError: boolean;
  /** Hz. */
  frequency: number;
  frequencyTemp: string;
  frequencyError: boolean;
  enabled: boolean;
  toneStream: AudioStreamInfo[];
}

/** A start or stop that the analyzer has yet to answer. The answer names the tone by the position that it had then. */
export interface AwaitedTone {
  askedAt: number;
  /** Where the tone is now; -1 when it has been removed. */
  position: number;
}

/** A source stream that a tone plays into. */
export interface AudioStreamInfo {
  /** 0 downstream, 1 upstream. */
  direction: number;
  streamHandle: number;
  slotNum: number;
  channel: number;
  streamId: number;
}

/** Leads a sink stream back into a source stream of the same emulator. */
export interface AudioLoopbackStreamInfo {
  /** Place in the list, from 1. */
  numId: number;
  /** Handles; the ids name the rows of the same streams. */
  sinkStream: number;
  sinkId: number;
  sourceStream: number;
  sourceId: number;
}

/** What a user's selection says about the route of the stream. Tones and loopbacks are no routes, and say so themselves. */
export const CONTROLS_TAG: Readonly<Record<number, string>> = {
  [RouteTypes.LINE_IN_OUT]: 'Line',
  [RouteTypes.SPDIF]: 'SPDIF',
  [RouteTypes.USB]: 'USB',
  [RouteTypes.FILE]: 'File',
};

// The defaults are shared: never change one in place.

export const defaultAudioRoute: AudioRouteInfo = {
  audioId: -1,
  routeId: -1,
  routeStarted: false,
  runningRoute: -1,
  tempError: false,
  streams: [],
};

export const defaultUsbRoute: UsbRouteInfo = {
  isDisabled: true,
  enable: false,
  routeId: -1,
  routeStarted: false,
  runningRoute: -1,
  tempError: false,
  selectedStreams: [],
};

export const defaultSingleTone: ToneStream = {
  toneId: -1,
  toneIdx: -1,
  tone: ToneTypeValue.SINE,
  gain: 0,
  gainTemp: '0',
  gainError: false,
  frequency: 1000,
  frequencyTemp: '1000',
  frequencyError: false,
  enabled: false,
  toneStream: [],
};

export const defaultLoopbackStreams: AudioLoopbackStreamInfo[] = [
  { numId: 1, sinkStream: -1, sinkId: -1, sourceStream: -1, sourceId: -1 },
];

export const defaultAudioControls: AudioControlsState = {
  line: defaultAudioRoute,
  // Not the same record again: in a clone of the whole the two routes would then change together.
  spdif: structuredClone(defaultAudioRoute),
  analog: { gain: 100, muted: false },
  fileStream: {
    isDisabled: true,
    fileStreamName: path.join(userDirectory, `${DEFAULT_AUDIO_STREAM_NAME}.wav`),
    sampleRate: 0,
    customPath: false,
    enable: false,
    repeat: false,
    selectedStreams: [],
  },
  usb: defaultUsbRoute,
  testTones: { numTones: 0, tones: [defaultSingleTone], awaited: [] },
  loopback: { routeStarted: false, loopbackStreams: defaultLoopbackStreams },
  bmsa: { selectedStreams: [] },
  userSelectedStreams: [],
  audioInterfaceApplyStatus: SDKCodes.QEL_SDK_SUCCESS,
};

export const defaultAudioControlsState: AudioControlsState[] = [defaultAudioControls, defaultAudioControls];

/** For the bus monitor, which has no sources, and both emulators. */
export const defaultAudioControlsStates: FunctionAudioControls[] = [
  { audioControls: defaultAudioControlsState },
  { audioControls: defaultAudioControlsState },
  { audioControls: defaultAudioControlsState },
];
