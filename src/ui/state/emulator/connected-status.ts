import type { EmulatorRequest } from '~/shared/emulator';

export interface EmulatorConnectedRecord {
  /** The emulator runs on the analyzer. */
  isConnected: boolean;
  /** What the last run was started with. */
  emulator?: EmulatorRequest;
  /** The last run, as the service calls it: what the configuration log holds is from there. */
  run?: string;
  /** What waits for its answer. A start is outdated when its project has ended since. */
  request?: 'start' | 'outdated start' | 'stop';
}

/** Shared: never change one in place. */
export const defaultEmulatorConnectedStatus: EmulatorConnectedRecord[] = [
  { isConnected: false },
  { isConnected: false },
];

export function isStarting({ request }: EmulatorConnectedRecord) {
  return request === 'start' || request === 'outdated start';
}
