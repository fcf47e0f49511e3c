import { produce } from 'immer';
import {
  defaultAudioStreamDbs,
  defaultEmulatorAudioStreams,
  defaultSinkSourceAudioStreams,
} from '../../../shared/audio-streams';
import type { FunctionId } from '../../../shared/enums';
import { audioLevelStore } from '../audio/function-state';
import { AudioChannelsStatus } from '../device/audio-channels';
import { deviceStore } from '../device/store';
import { getEmulatorIndex } from './accessor';
import { defaultEmulatorConnectedStatus } from './connected-status';
import { DataTunnelsStatus } from './data-tunnel-status';
import { EmulatorStatus } from './emulator-status';
import { defaultEthernetTunnelsAddressBridge, EthernetTunnelsAddressBridgeStatus } from './ethernet-tunnel-status';
import { PeriProgramStatus } from './peripheral-status';
import { EmulatorRegStatus } from './register-status';
import { defaultEmulatorStatus } from './status-record';
import { EMULATORS, emulatorStore } from './store';

const { setAudioChannels } = deviceStore.getState();
const { setEmulatorAudioStreamDbs } = audioLevelStore.getState();
const {
  setDataTunnels,
  setEmulatorAudioStreams,
  setEmulatorConnectedStatus,
  setEmulatorRegStatus,
  setEmulatorStatus,
  setEthernetTunnelsAddressBridgeStatus,
  setPeriProgramStatus,
} = emulatorStore.getState();

/**
 * Clears what only a running emulator has, except its audio controls. The configuration log stays to be read, and the
 * register access sequence is the user's work: it goes only where `clearSequence` says so.
 */
export function resetEmulator(id: FunctionId) {
  const streams = { emulator: defaultSinkSourceAudioStreams };
  setAudioChannels(produce((draft) => new AudioChannelsStatus(draft).resetChannels(id)));
  setEmulatorAudioStreams((latest) => latest.with(getEmulatorIndex(id), streams));
  setEmulatorAudioStreamDbs((latest) => latest.with(getEmulatorIndex(id), defaultAudioStreamDbs));
  setDataTunnels(produce((draft) => new DataTunnelsStatus(draft, id).reset()));
  setEthernetTunnelsAddressBridgeStatus(produce((draft) => new EthernetTunnelsAddressBridgeStatus(draft, id).reset()));
  setEmulatorStatus(produce((draft) => new EmulatorStatus(draft, id).reset()));
}

export function clearSequence(id: FunctionId) {
  setEmulatorRegStatus(produce((draft) => new EmulatorRegStatus(draft, id).removeAllAdvancedRegisters()));
}

/** When the analyzer is gone, or the service that drives it. */
export function forgetEmulators() {
  setEmulatorConnectedStatus(defaultEmulatorConnectedStatus);
  setEmulatorAudioStreams(defaultEmulatorAudioStreams);
  setEmulatorAudioStreamDbs(EMULATORS.map(() => defaultAudioStreamDbs));
  setEthernetTunnelsAddressBridgeStatus(defaultEthernetTunnelsAddressBridge);
  for (const id of EMULATORS) {
    setAudioChannels(produce((draft) => new AudioChannelsStatus(draft).resetChannels(id)));
    setDataTunnels(produce((draft) => new DataTunnelsStatus(draft, id).reset()));
    setPeriProgramStatus(produce((draft) => new PeriProgramStatus(draft, id).reset()));
    setEmulatorRegStatus(produce((draft) => new EmulatorRegStatus(draft, id).setAccessListRunning(false)));
    setEmulatorStatus(
      produce((draft) => {
        const status = new EmulatorStatus(draft, id);
        status.setConnected(false);
        status.setNetwork(defaultEmulatorStatus[0]!.network);
      }),
    );
  }
}
