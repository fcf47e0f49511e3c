import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, codeOf, failureOf, statusOf } from '~/services/analyzer/sdk-call';
import type { ToneControlResult } from '~/shared/audio';
import type { EmulatorRequest } from '~/shared/emulator';
import { ControlConstants } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { AudioToneInfo } from '~/shared/sdk-records';
import { controlRoute, hasSucceeded, sourceOf } from './routes';

/**
 * Test tones, and loopbacks of sinks into sources. The service remembers neither: each request names the generator that
 * runs now, and its answer the one that runs afterwards.
 */

/** Generator id of a silent tone. */
const SILENT = -1;

/** The code alone stands for a call that the SDK refused. */
type ToneOutcome = ToneControlResult | number;

export const toneHandlers = {
  async VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE({ hub, sender }, id, mode, toneInfo, toneIdx, emulator) {
    const isStart = mode === ControlConstants.QEL_ANALYZER_CONTROL_START;
    const rc = await (isStart ? startTone(emulator, toneInfo) : stopTone(emulator, toneInfo.toneId));
    if (isDone(rc)) {
      const answer = { rc, toneIdx, id, toneInfo };
      hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED, answer);
    } else {
      console.error(`Audio Tone Source ${isStart ? 'Start' : 'Stop'} Error ${JSON.stringify(rc)}`);
      sender.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_NOT_STARTED, { rc, toneIdx, id });
    }
  },

  async VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATE({ hub, sender }, id, toneInfo, toneIdx, emulator) {
    const rc = await updateTone(emulator, toneInfo);
    if (rc === SDKCodes.QEL_SDK_SUCCESS) {
      const answer = { rc, toneIdx, id, toneInfo };
      hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATED, answer);
    } else {
      sender.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_NOT_UPDATED, { rc, toneIdx, id });
    }
  },

  async VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE({ hub, sender }, id, toneId, emulator) {
    console.log(`Stop Deleted Audio Tone Source ID ${toneId}`);
    const rc = await stopTone(emulator, toneId);
    if (isDone(rc)) hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETED, { rc, id, toneId });
    else sender.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_TONE_NOT_DELETED, { rc, id });
  },

  async VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK({ sender }, id, side, mode, control, ...args) {
    const [routeType, routeStarted, runningRoute, volume, emulator] = args;
    const request = { mode, control, routeType, routeStarted, runningRoute, volume };
    const rc = await controlRoute(sourceOf({ id, emulator }), request);
    if (hasSucceeded(rc)) {
      sender.emit(ipcMessage.VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED, { rc, id, audioFunctionId: side });
    } else {
      sender.emit(ipcMessage.VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED, { rc, id, audioFunctionId: side });
    }
  },
} satisfies Partial<RequestHandlers>;

function isDone(outcome: ToneOutcome): outcome is ToneControlResult {
  return typeof outcome === 'object' && outcome.rtn === SDKCodes.QEL_SDK_SUCCESS;
}

/** A tone that runs is replaced. */
async function startTone(emulator: EmulatorRequest, toneInfo: AudioToneInfo): Promise<ToneOutcome> {
  const stopped = await stopTone(emulator, toneInfo.toneId);
  if (typeof stopped === 'number') return stopped;
  try {
    const toneId = await callSdk(sdk.vexaa2_sdk_emulator_tone_start, emulator.powerMode, toneInfo);
    const rtnUpdate = await updateTone(emulator, { ...toneInfo, toneId });
    return { rtn: SDKCodes.QEL_SDK_SUCCESS, rtnUpdate, toneId };
  } catch (error) {
    const { code, isRefused, payload } = failureOf(error);
    return isRefused ? code : { rtn: code, toneId: payload as number };
  }
}

async function stopTone({ powerMode }: EmulatorRequest, toneId: number): Promise<ToneOutcome> {
  if (toneId === SILENT) return { rtn: SDKCodes.QEL_SDK_SUCCESS, toneId };
  try {
    const rtn = await statusOf(callSdk(sdk.vexaa2_sdk_emulator_tone_stop, powerMode, toneId));
    return { rtn, toneId: SILENT };
  } catch (error) {
    const code = codeOf(error);
    console.error(`Audio Tone Source Stop Failed ${code}`);
    return code;
  }
}

/** Answers with the SDK's code. */
async function updateTone({ powerMode }: EmulatorRequest, toneInfo: AudioToneInfo): Promise<number> {
  try {
    return await statusOf(callSdk(sdk.vexaa2_sdk_emulator_tone_update, powerMode, toneInfo));
  } catch (error) {
    const code = codeOf(error);
    console.error(`Audio Tone Source Update Failed ${code}`);
    return code;
  }
}
