import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { joinStops, onAnswersLost } from '~/ui/bridge/listen';
import { forgetAnalyzerVersions } from '~/ui/state/application/store';
import {
  DEFAULT_AUDIO_FILE,
  endAudio,
  FUNCTIONS_WITH_AUDIO,
  forgetAudioRequests,
  updateAudioSide,
} from '~/ui/state/audio/store';
import { getSides } from '~/ui/state/audio/streams';
import { forgetVerticalRoutes } from '~/ui/state/audio/vertical-route';
import { connectionStore } from '~/ui/state/device/connection';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { DEFAULT_RECEIVE_FILE, noTunnel } from '~/ui/state/emulator/data-tunnel-status';
import { defaultEthernetTunnel } from '~/ui/state/emulator/ethernet-tunnel';
import { forgetResults } from '~/ui/state/emulator/register-status';
import { defaultEmulatorStatus, endStatus } from '~/ui/state/emulator/status-record';
import {
  changeEmulatorConnectedStatus,
  changeEmulatorDataTunnels,
  changeEmulatorPeriProgram,
  changeEmulatorRegister,
  changeEmulatorStatus,
  changeEthernetTunnel,
  EMULATORS,
  isEmulatorRunning,
  setEmulatorLogging,
  setFileProgress,
  updateEmulatorDataTunnels,
  updateEmulatorRegister,
  updateEmulatorStatus,
} from '~/ui/state/emulator/store';
import { defaultMonitorStatus, unknownNetwork } from '~/ui/state/monitor/defaults';
import { forgetCard } from '~/ui/state/monitor/standalone';
import { changeMonitorConnectedStatus, monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';

const { BusMonitor } = FunctionId;

/**
 * What ends when. Whoever hears of an end only says so in the record (`isConnected: false`, or by calling `endMonitor` and
 * `endEmulator`); all that the window has to let go of with it stands here. It comes first among the managers, so that
 * the others find everything cleared. Events and the user's own work stay.
 */
export function startEndings() {
  return joinStops([
    deviceStore.subscribe(
      ({ deviceState }) => deviceState.isConnected,
      (isConnected) => {
        if (!isConnected) endAnalyzer();
      },
    ),
    onAnswersLost(endRequests),
    projectStore.subscribe(({ isProjectOpen }) => isProjectOpen, endProject),
  ]);
}

/** The analyzer is gone, or the service that drives it: with it goes all that ran there. */
function endAnalyzer() {
  endRequests();
  connectionStore.setState({ shownProperties: undefined });
  forgetAnalyzerVersions();
  endMonitor();
  forgetCard();
  for (const id of EMULATORS) {
    // Ending one also puts back its default part, which is right only for one that ran.
    if (isEmulatorRunning(id)) endEmulator(id);
    changeEmulatorStatus(id, { network: defaultEmulatorStatus[0]!.network });
    changeEmulatorPeriProgram(id, { inFileName: '' });
  }
}

/**
 * Nobody waits for an answer any more, as after a break of the connection to the hub. What an emulator does for a while goes on:
 * the hub keeps its outcome.
 */
function endRequests() {
  changeDevice({ isCommunicating: false });
  changeMonitorConnectedStatus({ isCommunicating: false });
  for (const id of EMULATORS) {
    changeEmulatorConnectedStatus(id, { request: undefined });
    updateEmulatorDataTunnels(id, ({ transfer }) => {
      transfer.request = undefined;
    });
  }
  forgetAudioRequests();
}

/**
 * A closed project takes along what was about its files, its networks and its analyzer. What users bring along to any project
 * stays: filters, register sequences, what they send through tunnels and to peripherals. What runs for the project is
 * stopped by `stopWithProject`.
 */
function endProject() {
  changeMonitorConnectedStatus(unknownNetwork);
  for (const id of EMULATORS) {
    updateEmulatorRegister(id, forgetResults);
    changeEmulatorDataTunnels(id, { outFileName: DEFAULT_RECEIVE_FILE });
    setEmulatorLogging(id, true);
  }
  for (const id of FUNCTIONS_WITH_AUDIO) {
    for (const side of getSides(id, AudioFunctionType.SinkAndSource)) {
      updateAudioSide(id, side, (audio) => {
        audio.file.path = DEFAULT_AUDIO_FILE;
        audio.fileChoice = undefined;
        audio.applyStatus = SDKCodes.QEL_SDK_SUCCESS;
      });
    }
  }
  forgetVerticalRoutes();
}

/**
 * The monitor has stopped, or could not be stopped: what it does then is not known, and a start puts it right. A start also
 * ends an earlier run. The event tables are emptied by the messages that empty them in the event database too (`events.ts`).
 */
export function endMonitor() {
  changeMonitorConnectedStatus({ isConnected: false, isCommunicating: false, isCapturing: false });
  monitorStore.getState().setMonitorStatus(defaultMonitorStatus);
  endAudio(BusMonitor);
}

/** What ends with a run of an emulator. */
export function endEmulator(id: FunctionId) {
  changeEmulatorConnectedStatus(id, { isConnected: false, request: undefined });
  endAudio(id);
  changeEmulatorDataTunnels(id, noTunnel);
  changeEthernetTunnel(id, defaultEthernetTunnel);
  changeEmulatorRegister(id, { isSequenceRunning: false }); // the sequence itself is the user's work
  changeEmulatorPeriProgram(id, { running: false });
  updateEmulatorStatus(id, endStatus);
  setFileProgress(id, 0);
}
