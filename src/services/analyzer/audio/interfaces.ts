import { join, resolve } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import { inTemporaryFolder } from '~/node/temporary-folder';
import { readUserText } from '~/node/user-files';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, callSdkForValue, codeOf, statusOf } from '~/services/analyzer/sdk-call';
import { spareTake } from '~/services/analyzer/takes';
import type { AudioLevelsPayload } from '~/shared/audio';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import type { AppliedAudioInterface, HubReports } from '~/shared/hub-reports';
import { ipcMessage } from '~/shared/messages';
import { getSideName, listSides } from '~/shared/names';
import { SDKCodes } from '~/shared/sdk-codes';
import type {
  AudioInterface,
  InterfaceApplyAnswer,
  InterfaceApplyBothAnswer,
  SinkInterface,
  SourceInterface,
} from '~/shared/sdk-records';
import { readEmulatorLevels } from './emulator-levels';
import { setFileWatch, suspendFileWatch } from './file-streams';
import { toMonitorPayload } from './levels';

/**
 * Audio interface files describe every audio connection of the monitor or of an emulator. The SDK writes and reads
 * them; the answers here bring what is set up afterwards, with fresh levels, so that the screens can follow at once.
 */

const { SinkAudioData, SourceAudioData, SinkAndSource } = AudioFunctionType;

/** What the SDK describes where nothing is set up. */
const emptySink: SinkInterface = { Line: {}, SPDIF: {}, USB: {}, FileSave: {} };
const emptySource: SourceInterface = { Line: {}, SPDIF: {}, USB: {}, FileStream: {}, Tone: [], Loopback: [] };

export const audioInterfaceHandlers = {
  async VEXA_ANALYZER_AUDIO_INTERFACE_SAVE({ hub }, id, pm, side, inFilename, outFilename, userPath) {
    logStart('save', id, side);
    const saving =
      id === FunctionId.BusMonitor
        ? callSdk(sdk.vexaa2_sdk_monitor_audio_interfaces_save, pm, inFilename)
        : callSdk(sdk.vexaa2_sdk_emulator_audio_interfaces_save, pm, oneSideOrBoth(side), inFilename, outFilename);
    try {
      await saving;
      console.log(`${id === FunctionId.BusMonitor ? 'Mon' : 'Emu'} audio Interface save return code: 0`);
      const answer = { rc: SDKCodes.QEL_SDK_SUCCESS, id, audioFunctionId: side, outFilename, userPath };
      hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_SAVED, answer);
    } catch (error) {
      const rc = codeOf(error);
      console.error(`Audio Interface save failed with rc: ${rc}`);
      hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_NOT_SAVED, { rc, id, audioFunctionId: side, outFilename });
    }
  },

  /** Ends of recordings and playbacks are watched again when the new interface has any. */
  async VEXA_ANALYZER_AUDIO_INTERFACE_APPLY({ hub }, id, pm, side, inFilename, outFilename) {
    logStart('apply', id, side);
    const resumeWatch = suspendFileWatch(id, listSides(side));
    const apply = (interfaceFile: string) => applyInterface(id, pm, side, [interfaceFile, outFilename]);
    const mayRecord = id === FunctionId.BusMonitor || side !== SourceAudioData;
    const applied = await (mayRecord ? spareTake(inFilename, apply) : apply(inFilename)).catch((error) => {
      console.error('Audio Interface not applied:', error);
      return SDKCodes.QEL_SDK_FAILED;
    });
    if (typeof applied === 'number') {
      resumeWatch();
      const nothing = { audioLevels: {}, isAudioInterfaceEmpty: true } as const;
      const refusal = { rc: applied, id, audioFunctionId: side, ...nothing, outFilename };
      hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_NOT_APPLIED, refusal);
      return;
    }

    const { rc, sink, source, isAudioInterfaceEmpty } = applied;
    const audioInterface: AppliedAudioInterface = sink && source ? { sink, source } : (sink ?? source)!;
    const audioLevels = (await readLevels(id, pm)) ?? {};
    const answer = { rc, id, audioInterface, audioFunctionId: side, isAudioInterfaceEmpty, audioLevels, outFilename };
    hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED, answer);
    const sides = [
      ...(hasFile(source?.FileStream) ? [SourceAudioData] : []),
      ...(hasFile(sink?.FileSave) ? [SinkAudioData] : []),
    ];
    if (sides.length > 0) setFileWatch(id, sides, true);
  },

  async VEXA_ANALYZER_AUDIO_INTERFACE_STOP({ hub }, id, pm, side) {
    logStart('stop', id, side);
    const resumeWatch = suspendFileWatch(id, listSides(side));
    const isMonitor = id === FunctionId.BusMonitor;
    const stopping = isMonitor
      ? callSdk(sdk.vexaa2_sdk_monitor_audio_interfaces_stop, pm)
      : callSdk(sdk.vexaa2_sdk_emulator_audio_interfaces_stop, pm, side);
    try {
      const rc = await statusOf(stopping);
      console.log(`${isMonitor ? 'Monitor' : 'Emulator'} Audio Interface Stop return code: ${rc}`);
      const audioLevels = await readLevels(id, pm);
      // Levels that can't be read don't undo a stop that went well.
      if (audioLevels || !isMonitor || rc === SDKCodes.QEL_SDK_SUCCESS) {
        const answer = { rc, id, audioFunctionId: side, audioLevels: audioLevels ?? {} };
        hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED, answer);
      } else {
        hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_NOT_STOPPED, { rc, id, audioFunctionId: side });
      }
    } catch (error) {
      const rc = codeOf(error);
      console.error(`Audio Interface stop failed ${rc}`);
      resumeWatch();
      hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_NOT_STOPPED, { rc, id, audioFunctionId: side });
    }
  },
} satisfies Partial<RequestHandlers>;

/** What is set up now, told as if it had just been applied. Undefined when the analyzer doesn't say. */
export async function describeAudio(
  id: FunctionId,
  pm: number,
): Promise<HubReports['VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED'][0] | undefined> {
  const isMonitor = id === FunctionId.BusMonitor;
  try {
    const written = await inTemporaryFolder(async (folder) => {
      const file = join(folder, 'interface.json');
      await (isMonitor
        ? callSdk(sdk.vexaa2_sdk_monitor_audio_interfaces_save, pm, file)
        : callSdk(sdk.vexaa2_sdk_emulator_audio_interfaces_save, pm, SinkAndSource, '', file));
      return readUserText(file);
    });
    const { 'Output/Sink': sink = {}, 'Input/Source': source = {} } = parseWithPaths(written);
    return {
      rc: SDKCodes.QEL_SDK_SUCCESS,
      id,
      audioFunctionId: isMonitor ? SinkAudioData : SinkAndSource,
      audioInterface: isMonitor ? sink : { sink, source },
      isAudioInterfaceEmpty: isEmpty(isMonitor ? { sink } : { sink, source }, isMonitor),
      audioLevels: (await readLevels(id, pm)) ?? {},
    };
  } catch (error) {
    console.error('Audio interface not read:', error);
    return undefined;
  }
}

function logStart(action: string, id: FunctionId, side: AudioFunctionType) {
  console.log(`Audio Interface ${action} from feature ${id} direction ${getSideName(side)} started`);
}

function oneSideOrBoth(side: AudioFunctionType): AudioFunctionType {
  return side === SinkAudioData || side === SourceAudioData ? side : SinkAndSource;
}

interface Applied {
  /** Not 0 when only a part could be applied. */
  rc: number;
  sink?: AudioInterface;
  source?: AudioInterface;
  isAudioInterfaceEmpty: boolean;
}

/** Answers with a code when nothing was applied. */
async function applyInterface(
  id: FunctionId,
  pm: number,
  side: AudioFunctionType,
  files: [interfaceFile: string, resultFile: string],
): Promise<Applied | number> {
  const isMonitor = id === FunctionId.BusMonitor;
  let answer: InterfaceApplyAnswer | InterfaceApplyBothAnswer;
  try {
    answer = isMonitor
      ? await callSdkForValue(sdk.vexaa2_sdk_monitor_audio_interfaces_apply, pm, ...files)
      : await callSdkForValue(sdk.vexaa2_sdk_emulator_audio_interfaces_apply, pm, oneSideOrBoth(side), ...files);
  } catch (error) {
    const code = codeOf(error);
    console.error(`Audio Interface apply failed ${code}`);
    return code;
  }

  const rc = Number(answer.rc ?? Number.NaN);
  if (!Number.isFinite(rc)) {
    console.error(`Invalid return code from SDK: ${answer.rc}`);
    return SDKCodes.QEL_SDK_FAILED;
  }
  console.log(`${isMonitor ? 'Monitor' : 'Emulator'} Audio Interface Apply return code: ${rc}`);
  try {
    const interfaces = parseInterfaces(answer, id, side);
    const isAudioInterfaceEmpty = isEmpty(interfaces, isMonitor);
    return rc !== SDKCodes.QEL_SDK_SUCCESS && isAudioInterfaceEmpty ? rc : { rc, ...interfaces, isAudioInterfaceEmpty };
  } catch (error) {
    console.error(`Failed to parse AudioInterfaces: ${error}`);
    return rc || SDKCodes.QEL_SDK_FAILED;
  }
}

type Interfaces = Pick<Applied, 'sink' | 'source'>;

function parseInterfaces(
  answer: InterfaceApplyAnswer | InterfaceApplyBothAnswer,
  id: FunctionId,
  side: AudioFunctionType,
): Interfaces {
  const isMonitor = id === FunctionId.BusMonitor;
  if (side === SinkAndSource && !isMonitor) {
    const { 'Output/Sink': sink, 'Input/Source': source } = answer as InterfaceApplyBothAnswer;
    return {
      sink: parseWithPaths(sink?.['Output/Sink'] ?? '{}'),
      source: parseWithPaths(source?.['Input/Source'] ?? '{}'),
    };
  }
  const parsed = parseWithPaths((answer as InterfaceApplyAnswer).AudioInterfaces!);
  return isMonitor || side === SinkAudioData ? { sink: parsed } : { source: parsed };
}

/** The SDK looks for recorded and played files from this process's folder. Clients don't know it: they get whole paths. */
function parseWithPaths(text: string) {
  return JSON.parse(text, (key, value) => (key === 'Location' && value ? resolve(value) : value));
}

/** Emulators also answer with records that have no member at all. */
function isEmpty({ sink, source }: Interfaces, isMonitor: boolean): boolean {
  const areAll = (sinkTemplate: object, sourceTemplate: object) =>
    (!sink || isDeepStrictEqual(sink, sinkTemplate)) && (!source || isDeepStrictEqual(source, sourceTemplate));
  return areAll(emptySink, emptySource) || (!isMonitor && areAll({}, {}));
}

function hasFile(file: object | undefined): boolean {
  return Object.keys(file ?? {}).length > 0;
}

/** Undefined when they can't be read. */
async function readLevels(id: FunctionId, pm: number): Promise<AudioLevelsPayload | undefined> {
  try {
    if (id !== FunctionId.BusMonitor) return await readEmulatorLevels(pm, id);
    return toMonitorPayload(await callSdk(sdk.vexaa2_sdk_monitor_audio_level, pm));
  } catch (error) {
    console.error('Audio levels not read:', error);
    return undefined;
  }
}
