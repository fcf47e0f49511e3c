import { getTransceiverFromPart, PartNumber, Transceivers } from '~/shared/transceivers';
import { MIN_MONITOR_FW } from '~/shared/ui-constants';
import { analyzerObstacles, checkObstacles, describeExpectedFile, type Obstacle } from '~/ui/common/start/start-check';
import { getConnectedModule } from '~/ui/state/device/device-status';
import { isStandaloneMode } from '~/ui/state/monitor/standalone';
import { isUnsupportedMode } from './mode';
import { getConnectedPart, getMonitorModule } from './monitor-part';
import { isNetworkConfigFilePathInvalid } from './network-file';
import type { ToolbarState } from './toolbar-state';

// What several controls have to say
export const { notConnected, otherAnalyzer, noModule, moduleTooOld } =
  analyzerObstacles<ToolbarState>(getMonitorModule);
export const cannotMonitor = {
  stands: ({ project, device }) => !getConnectedModule(device, getMonitorModule({ project })).MonitorCapable,
  reason: 'The connected Personality Module does not support monitor',
} satisfies Obstacle<ToolbarState>;
export const firmwareTooOld = {
  stands: ({ versionWarning }) => versionWarning.fwVersionLessThanMonitor,
  reason: `Firmware version does not support monitoring. Update your firmware to at least version ${MIN_MONITOR_FW}`,
} satisfies Obstacle<ToolbarState>;

/** In the order in which the user can put things right. */
const OBSTACLES: Obstacle<ToolbarState>[] = [
  notConnected,
  otherAnalyzer,
  firmwareTooOld,
  {
    stands: ({ project, connection }) =>
      connection.isCommunicating || (!isStandaloneMode(project) && connection.isCapturing),
    reason: '',
  },
  cannotMonitor,
  noModule,
  moduleTooOld,
  { stands: isUnsupportedMode, reason: 'Selected mode is not supported' },

  { stands: ({ networkFile }) => networkFile.hasNamesError, reason: describeExpectedFile('MonNetworkDefinition') },
  {
    stands: ({ networkFile }) => networkFile.hasRateError,
    reason: ({ networkFile }) => networkFile.errorText || 'JSON properties do not match current device',
  },

  {
    stands: ({ project, connection }) => isStandaloneMode(project) && !connection.isConnected,
    reason: 'Monitor is disabled. Toggle enable to start monitoring',
  },
  {
    stands: ({ project, standalone }) => isStandaloneMode(project) && standalone.currSession.sessionNum === -1,
    reason: 'Standalone session not selected',
  },
  {
    stands: ({ project, standalone }) => isStandaloneMode(project) && standalone.currSession.timeError,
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
export function checkStart(state: ToolbarState) {
  return checkObstacles(OBSTACLES, state);
}

function isNetworkFileMissing(state: ToolbarState) {
  const { monitorCfgNeeded, supportsJsonNames } = getTransceiverFromPart(getConnectedPart(state));
  return monitorCfgNeeded && supportsJsonNames && !state.project.monitorDevice.networkCfgFileLocation;
}
