import {
  defaultAudioStreamDbs,
  defaultEmulatorAudioStreams,
  defaultSinkSourceAudioStreams,
} from '~/shared/audio-streams';
import type { FunctionId } from '~/shared/enums';
import { audioLevelStore } from '~/ui/state/audio/function-state';
import { updateAudioChannels } from '~/ui/state/device/store';
import { defaultEmulatorConnectedStatus } from './connected-status';
import { defaultEthernetTunnelsAddressBridge } from './ethernet-tunnel-status';
import { defaultEmulatorStatus } from './status-record';
import {
  EMULATORS,
  emulatorStore,
  getEmulatorIndex,
  updateEmulatorDataTunnels,
  updateEmulatorEthernetAddressBridgeStatus,
  updateEmulatorPeriProgram,
  updateEmulatorRegister,
  updateEmulatorStatus,
} from './store';

const { setEmulatorAudioStreamDbs } = audioLevelStore.getState();
const { setEmulatorAudioStreams, setEmulatorConnectedStatus, setEthernetTunnelsAddressBridgeStatus } =
  emulatorStore.getState();

/**
 * Clears what only a running emulator has, except its audio controls. The configuration log stays to be read, and the
 * register access sequence is the user's work.
 */
export function resetEmulator(id: FunctionId) {
  const streams = { emulator: defaultSinkSourceAudioStreams };
  updateAudioChannels((channels) => channels.resetChannels(id));
  setEmulatorAudioStreams((latest) => latest.with(getEmulatorIndex(id), streams));
  setEmulatorAudioStreamDbs((latest) => latest.with(getEmulatorIndex(id), defaultAudioStreamDbs));
  updateEmulatorDataTunnels(id, (tunnels) => tunnels.reset());
  updateEmulatorEthernetAddressBridgeStatus(id, (tunnel) => tunnel.reset());
  updateEmulatorPeriProgram(id, (program) => program.setRunning(false));
  updateEmulatorRegister(id, (registers) => registers.setAccessListRunning(false));
  updateEmulatorStatus(id, (status) => status.reset());
}

/** When the analyzer is gone, or the service that drives it. */
export function forgetEmulators() {
  setEmulatorConnectedStatus(defaultEmulatorConnectedStatus);
  setEmulatorAudioStreams(defaultEmulatorAudioStreams);
  setEmulatorAudioStreamDbs(EMULATORS.map(() => defaultAudioStreamDbs));
  setEthernetTunnelsAddressBridgeStatus(defaultEthernetTunnelsAddressBridge);
  for (const id of EMULATORS) {
    updateAudioChannels((channels) => channels.resetChannels(id));
    updateEmulatorDataTunnels(id, (tunnels) => tunnels.reset());
    updateEmulatorPeriProgram(id, (program) => program.reset());
    updateEmulatorRegister(id, (registers) => registers.setAccessListRunning(false));
    updateEmulatorStatus(id, (status) => {
      status.setConnected(false);
      status.setNetwork(defaultEmulatorStatus[0]!.network);
    });
  }
}
