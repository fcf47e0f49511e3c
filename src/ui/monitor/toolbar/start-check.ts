import { jsonSchemaNames } from '../../../shared/file-kinds';
import { getAnalyzerName } from '../../../shared/names';
import { getTransceiverFromPart, PartNumber, Transceivers } from '../../../shared/transceivers';
import { MIN_MONITOR_FW } from '../../../shared/ui-constants';
import { DeviceStatus } from '../../state/device/device-status';
import { isUnsupportedMode } from './mode';
import { getConnectedPart, getMonitorModule, isInvalidDevicePM, isProjectCompatibleError } from './monitor-part';
import { isNetworkConfigFilePathInvalid } from './network-file';
import type { ToolbarState } from './toolbar-state';

export interface Verdict {
  isDisabled: boolean;
  /** What the user has to put right, a line for each thing; empty while there is only an answer to wait for. */
  reason: string;
}

// What several controls have to say
export const NOT_CONNECTED = 'Device is not connected';
export const MODULE_CANNOT_MONITOR = 'The connected Personality Module does not support monitor';
export const MODULE_TOO_OLD = 'Unsupported Personality Module Version';
export const FIRMWARE_TOO_OLD = `Firmware version does not support monitoring. Update your firmware to at least version ${MIN_MONITOR_FW}`;

/** In the order in which the user can put things right. */
const OBSTACLES: { stands: (state: ToolbarState) => boolean; reason: string | ((state: ToolbarState) => string) }[] = [
  { stands: ({ device }) => device.isCommunicating || !device.isConnected, reason: NOT_CONNECTED },
  {
    stands: isProjectCompatibleError,
    reason: ({ project }) =>
      `The Selected Analyzer in the project (${getAnalyzerName(project.analyzerType)}) does not match the connected device.`,
  },
  { stands: ({ versionWarning }) => versionWarning.fwVersionLessThanMonitor, reason: FIRMWARE_TOO_OLD },
  {
    stands: ({ connection, standalone }) => connection.isCommunicating || (!standalone.enabled && !connection.play),
    reason: '',
  },
  { stands: cannotMonitor, reason: MODULE_CANNOT_MONITOR },
  { stands: isInvalidDevicePM, reason: 'The device does not have a valid Personality Module' },
  { stands: isModuleTooOld, reason: MODULE_TOO_OLD },
  { stands: isUnsupportedMode, reason: 'Selected mode is not supported' },

  { stands: ({ networkFile }) => networkFile.hasNamesError, reason: describeExpectedFile() },
  {
    stands: ({ networkFile }) => networkFile.hasRateError,
    reason: ({ networkFile }) => networkFile.errorText || 'JSON properties do not match current device',
  },

  {
    stands: ({ standalone, connection }) => standalone.enabled && !connection.isConnected,
    reason: 'Monitor is disabled. Toggle enable to start monitoring',
  },
  {
    stands: ({ standalone }) => standalone.enabled && standalone.currSession.sessionNum === -1,
    reason: 'Standalone session not selected',
  },
  {
    stands: ({ standalone }) => standalone.enabled && standalone.currSession.timeError,
    reason: 'Invalid standalone time',
  },

  {
    stands: (state) => getConnectedPart(state) === PartNumber.UNKNOWN,
    reason: 'No part number detected at Personality Module',
  },
  {
    stands: (state) => !Transceivers.some(({ partNumber }) => partNumber === getConnectedPart(state)),
    reason: 'Unknown part number detected at Personality Module',
  },
  { stands: isNetworkFileMissing, reason: 'Required network configuration JSON file is missing' },
  { stands: isNetworkConfigFilePathInvalid, reason: 'Invalid network configuration JSON file path' },
];

/** Whether the monitor may start, and if not the first thing in its way. */
export function checkStart(state: ToolbarState): Verdict {
  const obstacle = OBSTACLES.find(({ stands }) => stands(state));
  if (!obstacle) return { isDisabled: false, reason: '' };
  const { reason } = obstacle;
  return { isDisabled: true, reason: typeof reason === 'string' ? reason : reason(state) };
}

export function cannotMonitor({ project, device }: ToolbarState) {
  return !new DeviceStatus(device).isMonSupportedPM(getMonitorModule({ project }));
}

export function isModuleTooOld({ project, versionWarning }: ToolbarState) {
  return versionWarning.unsupportedPM.includes(getMonitorModule({ project }));
}

function isNetworkFileMissing(state: ToolbarState) {
  const { monitorCfgNeeded, supportsJsonNames } = getTransceiverFromPart(getConnectedPart(state));
  return monitorCfgNeeded && supportsJsonNames && !state.project.monitorDevice.networkCfgFileLocation;
}

function describeExpectedFile() {
  const unsupported = 'Unsupported network configuration json file detected. ';
  const kind = jsonSchemaNames.find(({ type }) => type === 'MonNetworkDefinition');
  return kind ? `${unsupported}\nExpected JSON format id ${kind.id} minimum version ${kind.minVersion}. ` : unsupported;
}
