import { EmulatorAccessor } from './accessor';

export interface EmulatorConnectedRecord {
  /** The emulator runs on the analyzer. */
  isConnected: boolean;
  /** The emulator may be started. */
  play: boolean;
  /** What waits for its answer. A start is outdated when its project has ended since. */
  request?: 'start' | 'outdated start' | 'stop';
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

  isStarting() {
    return this.record.request === 'start' || this.isStartOutdated();
  }

  isStartOutdated() {
    return this.record.request === 'outdated start';
  }

  outdateStart() {
    if (this.isStarting()) this.record.request = 'outdated start';
  }

  isPlayEnabled() {
    return this.record.play;
  }

  setPlay(enabled: boolean) {
    this.record.play = enabled;
  }
}
