import { EmulatorAccessor } from './accessor';

export interface EmulatorConnectedRecord {
  /** The emulator runs on the analyzer. */
  isConnected: boolean;
  /** The emulator may be started. */
  play: boolean;
  /** A start waits for its answer; it is outdated when another project has been opened since. */
  start?: 'pending' | 'outdated';
}

export const defaultEmulatorConnectedStatus: EmulatorConnectedRecord[] = [
  { isConnected: false, play: true },
  { isConnected: false, play: true },
];

/** Reads whether an emulator runs, or changes a working copy. */
export class EmulatorConnectedStatus extends EmulatorAccessor<EmulatorConnectedRecord> {
  isConnected() {
    return this.record.isConnected;
  }

  setConnected(connected: boolean) {
    this.record.isConnected = connected;
  }

  /** The answer to its start is not there yet. */
  isStarting() {
    return this.record.start !== undefined;
  }

  isPlayEnabled() {
    return this.record.play;
  }

  setPlay(enabled: boolean) {
    this.record.play = enabled;
  }
}
