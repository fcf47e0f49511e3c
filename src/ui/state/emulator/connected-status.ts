export interface EmulatorConnectedRecord {
  /** The emulator runs on the analyzer. */
  isConnected: boolean;
  /** The emulator may be started. */
  play: boolean;
  /** What waits for its answer. A start is outdated when its project has ended since. */
  request?: 'start' | 'outdated start' | 'stop';
}

/** Shared: never change one in place. */
export const defaultEmulatorConnectedStatus: EmulatorConnectedRecord[] = [
  { isConnected: false, play: true },
  { isConnected: false, play: true },
];

export function isStarting({ request }: EmulatorConnectedRecord) {
  return request === 'start' || request === 'outdated start';
}
