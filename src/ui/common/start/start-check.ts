import { AnalyzerType, type PersonalityModule } from '~/shared/enums';
import { getJsonSchema } from '~/shared/json-schemas';
import { getAnalyzerName } from '~/shared/names';
import type { ProjectFile } from '~/shared/project';
import { PartNumber } from '~/shared/transceivers';
import type { VersionWarning } from '~/ui/state/application/store';
import { type DeviceRecord, getConnectedModule, isProjectFor } from '~/ui/state/device/device-status';

/** Rules that decide whether a function of the analyzer may start. */

export interface Verdict {
  isDisabled: boolean;
  /** What the user has to put right, a line for each thing; empty while there is only an answer to wait for. */
  reason: string;
}

export interface Obstacle<State> {
  stands: (state: State) => boolean;
  reason: string | ((state: State) => string);
}

/** Tells only the first obstacle: list them in the order in which the user can put things right. */
export function checkObstacles<State>(obstacles: readonly Obstacle<State>[], state: State): Verdict {
  const obstacle = obstacles.find(({ stands }) => stands(state));
  if (!obstacle) return { isDisabled: false, reason: '' };
  const { reason } = obstacle;
  return { isDisabled: true, reason: typeof reason === 'string' ? reason : reason(state) };
}

export interface AnalyzerState {
  project: ProjectFile;
  device: DeviceRecord;
  versionWarning: VersionWarning;
}

/** What stands in the way of every function. `getModule` tells where on the analyzer it runs. */
export function analyzerObstacles<State extends AnalyzerState>(getModule: (state: State) => PersonalityModule) {
  return {
    notConnected: {
      stands: ({ device }) => device.isCommunicating || !device.isConnected,
      reason: 'Device is not connected',
    },
    otherAnalyzer: {
      stands: ({ project, device }) => device.isConnected && !isProjectFor(device, project),
      reason: ({ project }) =>
        `The Selected Analyzer in the project (${getAnalyzerName(project.analyzerType)}) does not match the connected device.`,
    },
    moduleTooOld: {
      stands: (state) => state.versionWarning.unsupportedPM.includes(getModule(state)),
      reason: 'Unsupported Personality Module Version',
    },
    /** The modules of the first generation are soldered on, and need not tell what they are. */
    noModule: {
      stands(state) {
        const { isConnected, analyzerType } = state.device;
        const part = getConnectedModule(state.device, getModule(state)).Transceiver;
        return isConnected && analyzerType !== AnalyzerType.VexaA_10 && part === PartNumber.UNKNOWN;
      },
      reason: 'The device does not have a valid Personality Module',
    },
  } satisfies Record<string, Obstacle<State>>;
}

/** For a network configuration file of another kind or of an old version. */
export function describeExpectedFile(type: 'MonNetworkDefinition' | 'EmuNetworkDefinition') {
  const { id, minVersion } = getJsonSchema(type);
  return `Unsupported network configuration json file detected. \nExpected JSON format id ${id} minimum version ${minVersion}. `;
}
