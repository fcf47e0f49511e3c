import { produce } from 'immer';
import { useStore } from 'zustand';
import type { AudioLevelEntry, AudioStream } from '~/shared/audio';
import { DEFAULT_AUDIO_STREAM_NAME } from '~/shared/audio-streams';
import { type AudioFunctionType, FunctionId, type RouteTypes } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { ToneTypeValue } from '~/shared/ui-constants';
import { path, userDirectory } from '~/ui/bridge/bridge';
import { createSliceStore } from '~/ui/state/slices';

/**
 * One side of a function's audio: what its sinks or its sources have set up, and what the analyzer reports of them. All
 * else is worked out from it, in `uses.ts`. The monitor has sinks only; its source side stays as it is here.
 */
export interface AudioSide {
  /** As the analyzer reported them last; `takeStreams` brings them. */
  streams: AudioStream[];
  /** The one record of what is on which route. */
  uses: RouteUse[];
  /** What the analyzer has answered last; missing before its first answer. */
  running: Partial<Record<StartedRoute, boolean>>;
  /** Of the line route, 0 to 100. It is kept while muted. */
  volume: number;
  isMuted: boolean;
  /** Sinks are recorded into it, sources play it. */
  file: { path: string; isRunning: boolean; isRepeated: boolean };
  /** What the user has chosen, while the file of another client runs in its place (`file-choice.ts`). */
  fileChoice?: FileChoice;
  tones: Tone[];
  loopbacks: Loopback[];
  areLoopbacksRunning: boolean;
  /** They were last asked for while the network was away: streams of them are missing. */
  doLoopbacksLackStreams: boolean;
  /** Requests without an answer yet. */
  awaited: AwaitedRequest[];
  /** How the last apply of an audio interface file ended. */
  applyStatus: SDKCodes;
}

export interface FileChoice {
  path: string;
  isRepeated: boolean;
  uses: RouteUse[];
}

export type Route = RouteTypes.LINE_IN_OUT | RouteTypes.SPDIF | RouteTypes.USB | RouteTypes.FILE;

/** The routes that run with the streams on them. A file is started for itself. */
export type StartedRoute = Exclude<Route, RouteTypes.FILE>;

/** A sink stream may be on several routes, a source stream on one. */
export interface RouteUse {
  route: Route;
  /** Missing where an applied file names a stream that is not listed: its channels are taken all the same. */
  streamId?: number;
  channels: number[];
}

/** A test tone that is played into source streams. */
export interface Tone {
  /** Tells it from the others, wherever it stands in the list. */
  key: number;
  type: ToneTypeValue;
  /** dB. */
  gain: number;
  /** Hz. */
  frequency: number;
  /** The analyzer's number for what plays the tone; -1 while it is silent. */
  generatorId: number;
  /** A stream with another handle than here has been discovered anew, and no longer hears the tone; 0 is not known yet. */
  streams: { streamId: number; streamHandle: number }[];
}

/** Leads a sink stream back into a source stream of the same emulator, once both are chosen. */
export interface Loopback {
  sinkId?: number;
  sourceId?: number;
}

/** What the user has done with a box in a stream table. */
export interface StreamSwitch {
  side: AudioFunctionType;
  route: Route;
  streamId: number;
  isOn: boolean;
}

export interface AwaitedRequest {
  about: StartedRoute | 'file' | 'volume' | 'loopbacks' | `tone ${Tone['key']}`;
  /** Where the tone stood in the list, which is all that the answer says about it; -1 for all else. */
  position: number;
  /** What the request was about has changed since. */
  isOutdated: boolean;
}

let lastToneKey = 0;

export function newTone(): Tone {
  lastToneKey += 1;
  const { SINE } = ToneTypeValue;
  return { key: lastToneKey, type: SINE, gain: 0, frequency: 1000, generatorId: -1, streams: [] };
}

/** All that one run of a function sets up. There is always a row for a tone and one for a loopback to begin with. */
function newSetup() {
  return {
    uses: [],
    running: {},
    volume: 100,
    isMuted: false,
    tones: [newTone()],
    loopbacks: [{}],
    areLoopbacksRunning: false,
    doLoopbacksLackStreams: false,
  } satisfies Partial<AudioSide>;
}

/** Until the user names another one. */
export const DEFAULT_AUDIO_FILE = path.join(userDirectory, `${DEFAULT_AUDIO_STREAM_NAME}.wav`);

function newSide(): AudioSide {
  return {
    ...newSetup(),
    streams: [],
    awaited: [],
    file: { path: DEFAULT_AUDIO_FILE, isRunning: false, isRepeated: false },
    applyStatus: SDKCodes.QEL_SDK_SUCCESS,
  };
}

export const FUNCTIONS_WITH_AUDIO = [FunctionId.BusMonitor, FunctionId.Emulator1, FunctionId.Emulator2] as const;

export const audioStore = createSliceStore({
  /** By function, then sinks and sources. */
  sides: FUNCTIONS_WITH_AUDIO.map(() => [newSide(), newSide()]),
  /** By function. They change four times a second, so they stand apart from everything else. */
  levels: FUNCTIONS_WITH_AUDIO.map((): AudioLevelEntry[] => []),
  /**
   * Functions whose audio interface is being applied or stopped: until the answer their streams stay as they are, but for what
   * the user switches.
   */
  awaitsInterface: {} as Partial<Record<FunctionId, StreamSwitch[]>>,
});

const { setSides, setLevels, setAwaitsInterface } = audioStore.getState();

export function getAudioSide(id: FunctionId, side: AudioFunctionType): AudioSide {
  return audioStore.getState().sides[id]![side]!;
}

/** For components. Those that need one field only are drawn less often when they follow that. */
export function useAudioSide(id: FunctionId, side: AudioFunctionType): AudioSide {
  return useStore(audioStore, ({ sides }) => sides[id]![side]!);
}

export function updateAudioSide(id: FunctionId, side: AudioFunctionType, change: (audio: AudioSide) => void) {
  setSides(produce((sides) => change(sides[id]![side]!)));
}

export function changeAudioSide(id: FunctionId, side: AudioFunctionType, changes: Partial<AudioSide>) {
  setSides((sides) => sides.with(id, sides[id]!.with(side, { ...sides[id]![side]!, ...changes })));
}

/**
 * Turns off all that is set up. The streams stay, the file keeps its path. Requests that are on their way still set up
 * something else: after their answers the analyzer is asked for what then stands here. Only the answer about a tone says itself
 * what plays, so that it can be shown.
 */
export function resetSide(audio: AudioSide) {
  for (const request of audio.awaited) request.isOutdated ||= request.position === -1;
  const { path } = audio.fileChoice ?? audio.file;
  Object.assign(audio, newSetup(), { file: { path, isRunning: false, isRepeated: false }, fileChoice: undefined });
}

/** What is wrong with a file is so after a stop too; any other failure is over with it. */
const FILE_FAULTS = [SDKCodes.QEL_SDK_WRONG_JSON_FORMAT, SDKCodes.QEL_SDK_INVALID_FILE];

/** The function has ended or begun anew: none of its streams is there any more, nor anything that was done with them. */
export function endAudio(id: FunctionId) {
  setSides(
    produce((sides) => {
      for (const audio of sides[id]!) {
        resetSide(audio);
        audio.streams = [];
        audio.awaited = [];
        if (!FILE_FAULTS.includes(audio.applyStatus)) audio.applyStatus = SDKCodes.QEL_SDK_SUCCESS;
      }
    }),
  );
  setLevels((levels) => levels.with(id, []));
  setAwaitsInterface((all) => (all[id] ? { ...all, [id]: [] } : all));
}

/** No answer will come any more. */
export function forgetAudioRequests() {
  setSides(
    produce((sides) => {
      for (const audio of sides.flat()) audio.awaited = [];
    }),
  );
  setAwaitsInterface({});
}
