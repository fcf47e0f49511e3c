import { produce } from 'immer';
import type { DatNodeInfo, EmulatorRequest } from '~/shared/emulator';
import { EmulatorType, FunctionId, LogLevels } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorStartAnswer, NetworkFileInfo, NetworkFileNode } from '~/shared/sdk-records';
import { Transceivers } from '~/shared/transceivers';
import { isOfOther, joinStops, listenToHub } from '~/ui/bridge/listen';
import { isProjectFor } from '~/ui/state/device/device-status';
import { findSession } from '~/ui/state/device/requests';
import { deviceStore } from '~/ui/state/device/store';
import { isStarting } from '~/ui/state/emulator/connected-status';
import { applyEmulatorSettings, getEmulatorFullName, withStart } from '~/ui/state/emulator/settings';
import { stopEmulator } from '~/ui/state/emulator/start';
import type { DatInfoRecord } from '~/ui/state/emulator/status-record';
import {
  changeEmulatorConnectedStatus,
  changeEmulatorStatus,
  EMULATORS,
  getEmulatorConnectedStatus,
  getEmulatorStatus,
  isEmulatorRunning,
  setEmulatorLogging,
} from '~/ui/state/emulator/store';
import { projectStore } from '~/ui/state/project/store';
import { inTurn } from '~/ui/state/project/turns';
import { report } from '~/ui/state/report';
import { endEmulator } from './endings';
import { stopWithProject } from './project-functions';

const { ERROR, WARN, INFO } = LogLevels;

type Started = HubReports['VEXA_ANALYZER_EMULATOR_CONNECTED'][0];

/**
 * Follows the emulators from start to stop, whoever asked for it. What another client asked for in vain is told to
 * that client alone.
 */
export function startEmulatorConnection() {
  return joinStops([
    listenToHub({
      VEXA_ANALYZER_EMULATOR_CONNECTED(answer) {
        // The analyzer has gone meanwhile, or the answer has overtaken that of the connect.
        if (!deviceStore.getState().deviceState.isConnected) return findSession();
        const { rc, id } = answer;
        const isOutdated = getEmulatorConnectedStatus(id).request === 'outdated start';
        beginEmulator(answer);
        report(id, INFO, 'enabled');
        if (typeof rc === 'object' && rc.warnMsg) report(id, WARN, rc.warnMsg, { notice: true });
        report(id, INFO, ' - Capturing audio and log data');
        if (isOutdated) stopEmulator(id);
      },

      VEXA_ANALYZER_EMULATOR_NOT_CONNECTED({ rc, id }) {
        const isOtherRunning = EMULATORS.some((other) => other !== id && isEmulatorRunning(other));
        const hint = isOtherRunning ? ' Enabling both Emulators not currently supported.' : '';
        report(id, ERROR, `could not be enabled!${hint}${explainRefusal(rc)}`);
        changeEmulatorConnectedStatus(id, { request: undefined }); // an earlier run goes on
      },

      VEXA_ANALYZER_EMULATOR_DISCONNECTED({ id }) {
        report(id, INFO, 'disabled');
        endEmulator(id);
      },

      VEXA_ANALYZER_EMULATOR_NOT_DISCONNECTED({ id, askedBy }) {
        if (!isOfOther(askedBy)) report(id, ERROR, `Could not stop ${getEmulatorFullName(id)}!`);
        endEmulator(id);
      },

      VEXA_ANALYZER_EMULATOR_LOG_START: (id) => setEmulatorLogging(id, true),
      VEXA_ANALYZER_EMULATOR_LOG_STOP: (id) => setEmulatorLogging(id, false),

      /** What a script has prepared for the next start. */
      API_COMMON_BUS_CONFIG_PATH(powerMode, deviceNum, emulatorType, datFileLocation) {
        const emulatorNodeNumber = emulatorType === EmulatorType.MAIN ? -1 : 0;
        const vexaTransceiver = Transceivers.find((part) => part.deviceNum === deviceNum)?.partNumber;
        const settings = { powerMode, emulatorType, emulatorNodeNumber, datFileLocation, vexaTransceiver };
        inTurn(() => keepInProject(settings));
      },

      VEXA_ANALYZER_EMULATOR_DAT_INFO_OBTAINED(id, { mainNodeAddress, ...datInfo }) {
        if (getEmulatorStatus(id).hasDatInfo) return;
        changeEmulatorStatus(id, { datInfo: { ...datInfo, mainAddress: mainNodeAddress }, hasDatInfo: true });
      },

      VEXA_ANALYZER_EMULATOR_DAT_INFO_NOT_OBTAINED: (id, code) => report(id, ERROR, ` - Dat Info failed: ${code}!`),

      VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH_STARTED: (id) =>
        report(id, INFO, 'Enabled monitor audio for discovered network.', { notice: true }),

      VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH_NOT_STARTED: (id, code) =>
        report(id, ERROR, `- Enable monitor audio for existing network failed: ${code}!`),
    }),
    stopWithProject('emulator1', () => stopForProject(FunctionId.Emulator1)),
    stopWithProject('emulator2', () => stopForProject(FunctionId.Emulator2)),
  ]);
}

/** An emulator has started, which ends its run before. */
export function beginEmulator({ run, rc, id, emulator, logEnabled = true }: Started) {
  if (getEmulatorConnectedStatus(id).request !== 'outdated start') {
    keepInProject(emulator);
    setEmulatorLogging(id, logEnabled);
  }
  endEmulator(id);
  applyEmulatorSettings(id, emulator);
  takeStatus(id, emulator, typeof rc === 'number' ? undefined : rc.props);
  changeEmulatorConnectedStatus(id, { run, isConnected: true, emulator });
}

/**
 * A script may have chosen other settings than the project. The files that it has not named stay, and a project for another
 * analyzer than the connected one stays as it is.
 */
function keepInProject({ datFileLocation, regsFileLocation, ...emulator }: EmulatorRequest) {
  const { deviceState } = deviceStore.getState();
  if (deviceState.isConnected && !isProjectFor(deviceState, projectStore.getState().projectState)) return;
  const start = {
    ...emulator,
    datFileLocation: datFileLocation || undefined,
    regsFileLocation: regsFileLocation || undefined,
  };
  projectStore.getState().setProjectState(
    produce(({ emulatorDevice }) => {
      const settings = emulatorDevice[emulator.powerMode];
      if (settings) Object.assign(settings, withStart(settings, start));
    }),
  );
}

/** The reason of a refusal, on a line of its own. The general code explains nothing. */
function explainRefusal(answer: number | EmulatorStartAnswer) {
  const code = typeof answer === 'number' ? answer : answer.rc;
  return code === SDKCodes.QEL_SDK_FAILED ? '' : `\n${getSdkErrStr(code)}`;
}

function takeStatus(
  id: FunctionId,
  { emulatorNodeNumber = -1 }: EmulatorRequest,
  props?: EmulatorStartAnswer['props'],
) {
  const { datInfo, nodeNames } = props ?? {};
  changeEmulatorStatus(id, {
    nodeNum: emulatorNodeNumber,
    useDatNodeNames: projectStore.getState().projectState.namePreferences.emulatorNode,
    ...(datInfo && datInfo.nodeCount > 0 && { datInfo: toDatInfoRecord(datInfo), hasDatInfo: true }),
    ...(nodeNames && { mainName: nodeNames.mainName || '' }),
    ...(Array.isArray(nodeNames?.subNames) && { subNames: nodeNames.subNames.map(String) }),
  });
}

function toDatInfoRecord(info: NetworkFileInfo): DatInfoRecord {
  return {
    hostInfo: info.hostInfo,
    discInfo: info.discoveryInfo,
    faultInfo: info.faultInfo,
    mainAddress: info.mainNodeAddress,
    nodeCount: info.nodeCount,
    mainInfo: toNodeInfo(info.mainInfo),
    subInfo: info.subNodes.map(toNodeInfo),
  };
}

function toNodeInfo({ nodeName = '', vendor, device, siRev, pwrSrc, powerCfg }: NetworkFileNode): DatNodeInfo {
  return { nodeName, vendor, device, siRev, powerSrc: pwrSrc, powerCfg };
}

/** One that is still starting ends as soon as it has started. */
function stopForProject(id: FunctionId) {
  if (isStarting(getEmulatorConnectedStatus(id))) changeEmulatorConnectedStatus(id, { request: 'outdated start' });
  if (isEmulatorRunning(id)) stopEmulator(id);
}
