import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { callSdk, failureOf } from '~/services/analyzer/sdk-call';
import type { EmulatorLevelsPayload } from '~/shared/audio';
import { AudioDirection, type FunctionId } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorAudioLevels } from '~/shared/sdk-records';
import {
  type EmulatorLevelAnswer,
  mapEmulatorAudioLevelsToLevelsArray,
  mapEmulatorAudioLevelsToTableFormat,
} from './levels';

/**
 * Streams and levels of both sides. A side that can't be read is empty; only a refusal fails.
 * `pm` says which emulator: modules and power modes have the same numbers.
 */
export async function readEmulatorLevels(pm: number, id: FunctionId): Promise<EmulatorLevelsPayload> {
  const answers = await Promise.all([
    callAudioLevels(pm, AudioDirection.INPUT),
    callAudioLevels(pm, AudioDirection.OUTPUT),
  ]);
  return {
    streams: mapEmulatorAudioLevelsToTableFormat(answers, id),
    dbs: mapEmulatorAudioLevelsToLevelsArray(answers),
  };
}

async function callAudioLevels(pm: number, side: AudioDirection): Promise<EmulatorLevelAnswer> {
  try {
    const audioLevels: EmulatorAudioLevels = await callSdk(sdk.vexaa2_sdk_emulator_audio_level, pm, side);
    return { rtn: SDKCodes.QEL_SDK_SUCCESS, audioLevels };
  } catch (error) {
    const { code, isRefused } = failureOf(error);
    if (isRefused) throw error;
    return { rtn: code };
  }
}
