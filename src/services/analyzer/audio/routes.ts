import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import type { AudioRouteError, AudioRouteResult } from '~/shared/audio';
import type { EmulatorRequest } from '~/shared/emulator';
import {
  AudioFunctionType,
  ControlConstants,
  FunctionId,
  type PersonalityModule,
  type PowerMode,
  RouteTypes,
} from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { AudioControlRoutesInfo } from '~/shared/sdk-records';

/**
 * Routes between bus streams and the analyzer's audio ports. The service remembers none: each request says what runs
 * now, and its answer says what runs afterwards.
 */

/** The monitor or the emulator that routes belong to. */
export interface RouteOwner {
  id: FunctionId;
  /** Monitor only. */
  pm?: PersonalityModule;
  /** Emulators only. */
  emulator?: EmulatorRequest;
}

export interface RouteRequest {
  mode: ControlConstants;
  control: AudioControlRoutesInfo;
  /** The route to start. */
  routeType: number;
  routeStarted: boolean;
  /** The route that runs now. */
  runningRoute: number;
  /** Of a line route. */
  volume: number;
}

/** It went well when `rtn` is there and 0. */
export type RouteOutcome = AudioRouteResult | AudioRouteError;

export function hasSucceeded(outcome: RouteOutcome): outcome is AudioRouteResult {
  return outcome.rtn === SDKCodes.QEL_SDK_SUCCESS;
}

/** What a request for one side is about, and what answers it. */
const SINK = {
  portOf: sinkOf,
  started: ipcMessage.VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED,
  notStarted: ipcMessage.VEXA_ANALYZER_AUDIO_SINK_CONTROL_NOT_STARTED,
  gainSet: ipcMessage.VEXA_ANALYZER_AUDIO_SINK_GAIN_SET,
  gainNotSet: ipcMessage.VEXA_ANALYZER_AUDIO_SINK_GAIN_NOT_SET,
} as const;

const SOURCE = {
  portOf: sourceOf,
  started: ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_STARTED,
  notStarted: ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_NOT_STARTED,
  gainSet: ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_GAIN_SET,
  gainNotSet: ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_GAIN_NOT_SET,
} as const;

function waysOf(side: AudioFunctionType) {
  return side === AudioFunctionType.SinkAudioData ? SINK : SOURCE;
}

export const audioRouteHandlers = {
  async VEXA_ANALYZER_AUDIO_CONTROL({ sender }, id, pm, side, ...args) {
    const [mode, control, routeType, routeStarted, runningRoute, volume, emulator] = args;
    const { portOf, started, notStarted } = waysOf(side);
    const request = { mode, control, routeType, routeStarted, runningRoute, volume };
    const rc = await controlRoute(portOf({ id, pm, emulator }), request);
    if (hasSucceeded(rc)) sender.emit(started, { rc, id, audioFunctionId: side });
    else sender.emit(notStarted, { rc, id, audioFunctionId: side });
  },

  async VEXA_ANALYZER_AUDIO_CONTROL_GAIN({ sender }, id, pm, side, routeType, volume, emulator) {
    const { portOf, gainSet, gainNotSet } = waysOf(side);
    const rc = await setVolume(portOf({ id, pm, emulator }), routeType, volume);
    if (rc === SDKCodes.QEL_SDK_SUCCESS) sender.emit(gainSet, { rc, id, audioFunctionId: side, volume });
    else sender.emit(gainNotSet, { rc, id, audioFunctionId: side });
  },
} satisfies Partial<RequestHandlers>;

/** One side of the monitor or of an emulator. */
interface Port {
  label: 'Sink' | 'Source';
  start(route: number, control: AudioControlRoutesInfo): Promise<unknown>;
  stop(route: number): Promise<unknown>;
  setVolume(route: number, volume: number): Promise<unknown>;
  /** The field that names the route in answers. */
  named(route: number): Pick<AudioRouteResult, 'sinkRouteType' | 'sourceRouteType'>;
  /** What else stands in the answer to a stop, as clients expect it. */
  stopped: { route?: -1 };
}

function sinkOf({ id, pm, emulator }: RouteOwner): Port {
  const named: Port['named'] = (route) => ({ sinkRouteType: route });
  if (id === FunctionId.BusMonitor) {
    const module = pm as PersonalityModule;
    return {
      label: 'Sink',
      start: (route, control) => callSdk(sdk.vexaa2_sdk_monitor_audio_sink_start, module, route, control),
      stop: (route) => callSdk(sdk.vexaa2_sdk_monitor_audio_sink_stop, module, route),
      setVolume: (route, volume) => callSdk(sdk.vexaa2_sdk_monitor_audio_sink_volume, module, route, volume),
      named,
      stopped: {},
    };
  }
  const power = powerOf(emulator);
  return {
    label: 'Sink',
    start: (route, control) => callSdk(sdk.vexaa2_sdk_emulator_audio_sink_start, power, route, control),
    stop: (route) => callSdk(sdk.vexaa2_sdk_emulator_audio_sink_stop, power, route),
    setVolume: (route, volume) => callSdk(sdk.vexaa2_sdk_emulator_audio_sink_volume, power, route, volume),
    named,
    stopped: { route: -1 },
  };
}

export function sourceOf({ emulator }: RouteOwner): Port {
  const power = powerOf(emulator);
  return {
    label: 'Source',
    start: (route, control) => callSdk(sdk.vexaa2_sdk_emulator_audio_source_start, power, route, control),
    stop: (route) => callSdk(sdk.vexaa2_sdk_emulator_audio_source_stop, power, route),
    setVolume: (route, volume) => callSdk(sdk.vexaa2_sdk_emulator_audio_source_volume, power, route, volume),
    named: (route) => ({ sourceRouteType: route }),
    stopped: { route: -1 },
  };
}

/** Undefined where a request does not say which emulator it means: the SDK then refuses it, as it should. */
function powerOf(emulator: EmulatorRequest | undefined) {
  return emulator?.powerMode as PowerMode;
}

export async function controlRoute(port: Port, request: RouteRequest): Promise<RouteOutcome> {
  const { mode, control, routeType, runningRoute, volume } = request;
  console.log(`Audio ${port.label} control ${JSON.stringify(request)}`);
  const isRunning = request.routeStarted === true;
  if (mode !== ControlConstants.QEL_ANALYZER_CONTROL_START) {
    if (isRunning) return stop(port, runningRoute);
    return { rtn: SDKCodes.QEL_SDK_SUCCESS, ...port.named(routeType), route: -1, routeStarted: false };
  }
  if (isRunning) {
    const stopped = await stop(port, runningRoute);
    if (!hasSucceeded(stopped)) return stopped;
  }
  return start(port, routeType, control, volume);
}

async function start(
  port: Port,
  route: number,
  control: AudioControlRoutesInfo,
  volume: number,
): Promise<RouteOutcome> {
  try {
    await port.start(route, control);
  } catch (error) {
    const { code, isRefused } = failureOf(error);
    const failed = { ...(isRefused ? { rc: code } : { rtn: code }), ...port.named(route) };
    console.error(`Audio ${port.label} Start Error ${JSON.stringify(failed)}`);
    return failed;
  }
  // The route runs, whatever becomes of its volume.
  const rtnGain = route === RouteTypes.LINE_IN_OUT ? await setVolume(port, route, volume) : SDKCodes.QEL_SDK_SUCCESS;
  return { rtn: SDKCodes.QEL_SDK_SUCCESS, rtnGain, ...port.named(route), routeStarted: true };
}

async function stop(port: Port, route: number): Promise<RouteOutcome> {
  const stopped = { ...port.named(route), ...port.stopped, routeStarted: false };
  try {
    await port.stop(route);
    return { rtn: SDKCodes.QEL_SDK_SUCCESS, ...stopped };
  } catch (error) {
    const { code, isRefused } = failureOf(error);
    const failed = isRefused ? { rc: code, ...port.named(route) } : { rtn: code, ...stopped };
    console.error(`Audio ${port.label} Stop Error ${JSON.stringify(failed)}`);
    return failed;
  }
}

/** Answers with the SDK's code, 0 when the volume is set. */
async function setVolume(port: Port, route: number, volume: number): Promise<number> {
  try {
    await port.setVolume(route, volume);
    return SDKCodes.QEL_SDK_SUCCESS;
  } catch (error) {
    const code = codeOf(error);
    console.error(`Audio ${port.label} Gain failed ${code}`);
    return code;
  }
}
