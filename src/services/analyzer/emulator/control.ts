import { randomUUID } from 'node:crypto';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { fetchNothingDuring } from '~/services/analyzer/job';
import { checkInTime, findJsonError } from '~/services/analyzer/network-file-check';
import { locate } from '~/services/analyzer/project-files';
import type { Hub, RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, callSdkForValue, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import type { EmulatorRequest } from '~/shared/emulator';
import { AnalyzerType, EmulatorType, type FunctionId } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorStartAnswer, EmulatorStartInfo } from '~/shared/sdk-records';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { emulatorEvents, startEventPoller } from './event-poller';
import { emulatorSpiOwner } from './spi-owner';
import { emulatorSpiResponder } from './spi-responder';
import { emulatorStatus, startStatusPoller } from './status-poller';

/** Everything that runs for an emulator. */
const JOBS = [emulatorStatus, emulatorEvents, emulatorSpiResponder, emulatorSpiOwner];

/** Those that run, with what everybody was told when they were started. */
export const startedEmulators = new Map<FunctionId, HubReports['VEXA_ANALYZER_EMULATOR_CONNECTED'][0]>();

/**
 * Called before an emulator is asked for something that takes a while. The returned function makes the mark for the answer:
 * that the emulator has ended since, or was started anew.
 */
export function followRun(id: FunctionId): () => { isOutdated?: true } {
  const run = startedEmulators.get(id);
  return () => (startedEmulators.get(id) === run ? {} : { isOutdated: true });
}

/** Starts and stops emulators, and with them what reports about them. */
export const emulatorControlHandlers = {
  async VEXA_ANALYZER_EMULATOR_CONNECT({ hub }, analyzerType, id, emulator, logEnabled, isRest) {
    const starting = startEmulator(analyzerType, emulator, logEnabled);
    const { isStarted, rc } = await fetchNothingDuring(starting, emulatorEvents.get(id));
    if (!isStarted) {
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_NOT_CONNECTED, { rc, id, isRest });
      return;
    }
    await endEarlierRun(hub, id);
    hub.emit(ipcMessage.DATABASE_CONTENT_LOG_DELETE, id);
    const start = { run: randomUUID(), rc, id, emulator, logEnabled };
    hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_CONNECTED, start);
    startedEmulators.set(id, start);
    startStatusPoller(id, emulator, hub);
    const hasDatInfo = typeof rc === 'object' && Boolean(rc.props?.datInfo);
    startEventPoller(id, { analyzerType, emulator, logEnabled, hasDatInfo }, hub);
  },

  async VEXA_ANALYZER_EMULATOR_DISCONNECT({ hub }, id, emulator, isRest) {
    startedEmulators.delete(id);
    const filesEnd = Promise.all(JOBS.map((jobs) => jobs.stop(id)));
    try {
      await callSdk(sdk.vexaa2_sdk_emulator_stop, emulator.powerMode);
      await filesEnd;
      const rc = SDKCodes.QEL_SDK_SUCCESS;
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_DISCONNECTED, { rc, id, isRest });
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_NOT_DISCONNECTED, { rc: codeOf(error), id, isRest });
    }
  },

  async VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH({ sender }, id, emulator) {
    try {
      await callSdk(sdk.vexaa2_sdk_emulator_main_enable_monitor_audio, emulator.powerMode);
      sender.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH_STARTED, id, SDKCodes.QEL_SDK_SUCCESS);
    } catch (error) {
      const { code, isRefused } = failureOf(error);
      const rc = isRefused ? code : SDKCodes.QEL_SDK_FAILED;
      sender.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH_NOT_STARTED, id, rc);
    }
  },

  async VEXA_ANALYZER_EMULATOR_IS_JSON_VALID({ sender }, cfgFilePath, id, pm, emulatedNode) {
    const check = () => sdk.vexaa2_sdk_is_valid_json_emulator(pm, emulatedNode, cfgFilePath);
    const answer = await checkInTime(cfgFilePath, check);
    const error = findJsonError(answer);
    const isReasonEmpty = answer?.errStr !== undefined && !answer.errStr;
    if (error === undefined) sender.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_TRUE, id);
    else sender.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_FALSE, id, isReasonEmpty ? 'Invalid JSON' : error);
  },

  VEXA_ANALYZER_EMULATOR_LOG_START: ({ hub }, id) => switchLog(hub, id, true),
  VEXA_ANALYZER_EMULATOR_LOG_STOP: ({ hub }, id) => switchLog(hub, id, false),
} satisfies Partial<RequestHandlers>;

/** Everybody hears of it, also who joins later. */
function switchLog(hub: Hub, id: FunctionId, logEnabled: boolean) {
  emulatorEvents.get(id)?.setLogging(logEnabled);
  const start = startedEmulators.get(id);
  if (!start) return;
  start.logEnabled = logEnabled;
  hub.emit(ipcMessage[logEnabled ? 'VEXA_ANALYZER_EMULATOR_LOG_START' : 'VEXA_ANALYZER_EMULATOR_LOG_STOP'], id);
}

/** A second start ends all that went on in the emulator, and whoever shows it has to hear so. */
async function endEarlierRun(hub: Hub, id: FunctionId) {
  emulatorEvents.get(id)?.endFiles();
  const [isReceiving, isSending] = [emulatorSpiResponder, emulatorSpiOwner].map((jobs) => jobs.get(id)?.isRunning);
  await Promise.all([emulatorSpiResponder.stop(id), emulatorSpiOwner.stop(id)]);
  const stopped = { rc: SDKCodes.QEL_SDK_SUCCESS, id };
  if (isReceiving) hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOPPED, stopped);
  if (isSending) hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOPPED, stopped);
}

/** The analyzer has gone, and the emulators with it. */
export function stopEmulatorJobs() {
  startedEmulators.clear();
  for (const jobs of JOBS) jobs.stopAll();
  emulatorStatus.clear();
}

/** `rc` is the whole answer of the SDK, or the code with which it refused. */
async function startEmulator(
  analyzerType: AnalyzerType,
  emulator: EmulatorRequest,
  logEnabled: boolean,
): Promise<{ isStarted: boolean; rc: number | EmulatorStartAnswer }> {
  const info = emulatorInfo(analyzerType, emulator);
  const networkFile = locate(emulator.datFileLocation, emulator);
  const registerFile = locate(emulator.regsFileLocation, emulator);
  try {
    const rc = await (emulator.emulatorType === EmulatorType.MAIN
      ? callSdkForValue(sdk.vexaa2_sdk_emulator_main_start_props, analyzerType, info, networkFile, logEnabled ? 1 : 0)
      : callSdkForValue(sdk.vexaa2_sdk_emulator_sub_start_props, analyzerType, info, networkFile, registerFile));
    if (typeof rc === 'number') return { isStarted: rc === SDKCodes.QEL_SDK_SUCCESS, rc };
    if (rc.warnMsg) console.warn(`Emulator started with warnings: ${rc.warnMsg}`);
    return { isStarted: rc.rc === SDKCodes.QEL_SDK_SUCCESS || 'warnMsg' in rc, rc };
  } catch (error) {
    return { isStarted: false, rc: codeOf(error) };
  }
}

/** The two generations of analyzers choose the emulator by different fields; the other one is -1. */
function emulatorInfo(analyzerType: AnalyzerType, emulator: EmulatorRequest): EmulatorStartInfo {
  const { vexaTransceiver, powerMode, emulatorNodeNumber = -1 } = emulator;
  const isFirstGeneration = analyzerType === AnalyzerType.VexaA_10;
  return {
    device: getTransceiverFromPart(vexaTransceiver).deviceNum,
    power: isFirstGeneration ? powerMode : -1,
    pm: isFirstGeneration ? -1 : (powerMode as number),
    subNode: emulatorNodeNumber,
  };
}
