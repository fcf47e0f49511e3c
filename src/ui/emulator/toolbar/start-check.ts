import { getAnalyzerByType } from '~/shared/analyzers';
import type { EmulatorRequest } from '~/shared/emulator';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { MIN_EMULATOR_FW } from '~/shared/ui-constants';
import {
  type AnalyzerState,
  analyzerObstacles,
  checkObstacles,
  describeExpectedFile,
  type Obstacle,
} from '~/ui/common/start/start-check';
import { canEmulate } from '~/ui/state/device/device-status';
import { usesNetworkFile } from '~/ui/state/emulator/settings';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import type { ChosenFile, NetworkFile } from './files';
import { isTransceiverError } from './node-choice';

/** All that decides whether an emulator may start. */
export interface StartState extends AnalyzerState {
  id: FunctionId;
  settings: EmulatorRequest;
  /** The emulator runs, or waits for the answer to its start. */
  isRunning: boolean;
  /** The monitor has the analyzer's SD card. */
  isStandalone: boolean;
  networkFile: Pick<NetworkFile, 'exists' | 'isUsable' | 'isValidJson' | 'error'>;
  registerFile: Pick<ChosenFile, 'exists' | 'isUsable'>;
}

const { notConnected, otherAnalyzer, moduleTooOld, noModule } = analyzerObstacles<StartState>(({ id }) =>
  getCurrentPM(id),
);

const isMain = ({ settings }: StartState) => settings.emulatorType === EmulatorType.MAIN;

const isNetworkFileUnusable = (state: StartState) => isMain(state) && !state.networkFile.isUsable;
const isRegisterFileUnusable = (state: StartState) =>
  !isMain(state) && Boolean(state.settings.regsFileLocation) && !state.registerFile.isUsable;

const NOT_FOUND =
  'The specified file could not be located. Please ensure the file path is correct and the file exists.';

/** In the order in which they are told. */
const OBSTACLES: Obstacle<StartState>[] = [
  {
    stands: (state) => getAnalyzer(state).emulatorSupported.length === 0,
    reason: (state) => `${getAnalyzer(state).displayName} does not support emulator`,
  },
  {
    stands: ({ isStandalone }) => isStandalone,
    reason: 'Monitor Standalone is running. You cannot run emulator and standalone',
  },
  moduleTooOld,
  {
    stands: ({ versionWarning }) => versionWarning.fwVersionLessThanEmulator,
    reason: `Firmware version does not support emulator.Update your firmware to at least ${MIN_EMULATOR_FW}`,
  },
  { stands: ({ isRunning }) => isRunning, reason: '' },
  notConnected,
  otherAnalyzer,
  noModule,
  {
    stands: ({ id, device, settings }) =>
      !canEmulate(device, getCurrentPM(id), settings.emulatorType ?? EmulatorType.SUB),
    reason: (state) => `The connected Personality Module does not support emulator ${isMain(state) ? 'main' : 'sub'}`,
  },
  {
    stands: ({ id, device, settings }) => isTransceiverError(settings.vexaTransceiver, id, device),
    reason: 'Transceiver does not match PM/analyzer',
  },
  {
    stands: ({ settings }) =>
      !getTransceiverFromPart(settings.vexaTransceiver).emuTypeSupported.some((role) => role === settings.emulatorType),
    reason: (state) => `Transceiver not supported for ${isMain(state) ? 'Emulator Main' : 'Emulator Sub'}`,
  },

  { stands: (state) => isMain(state) && !state.settings.datFileLocation, reason: 'Network config file not provided' },
  {
    stands: (state) => isNetworkFileUnusable(state) && state.networkFile.exists && !state.networkFile.isValidJson,
    reason: describeExpectedFile('EmuNetworkDefinition'),
  },
  {
    stands: (state) => isNetworkFileUnusable(state) && state.networkFile.exists,
    reason:
      'The network configuration file format is not supported for the selected emulation version. \n' +
      'For 1.0 devices, the file must be in JSON or DAT format. \n' +
      'For 2.0 devices: only JSON format is accepted.',
  },
  { stands: isNetworkFileUnusable, reason: NOT_FOUND },
  {
    stands: ({ settings, networkFile }) => usesNetworkFile(settings) && networkFile.error !== '',
    reason: ({ networkFile }) => networkFile.error,
  },

  {
    stands: (state) => isRegisterFileUnusable(state) && state.registerFile.exists,
    reason: 'The file format is not supported. Acceptable file types for the register writes file are: XML or JSON.',
  },
  { stands: isRegisterFileUnusable, reason: NOT_FOUND },
];

/** Whether the emulator may start, and if not the first thing in its way. */
export function checkStart(state: StartState) {
  return checkObstacles(OBSTACLES, state);
}

/** Without an analyzer the one that the project is made for is taken for granted. */
function getAnalyzer({ device, project }: StartState) {
  return getAnalyzerByType(device.isConnected ? device.analyzerType : project.analyzerType);
}
