import type { Device } from '~/shared/device';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { empty } from './device-status';

/** What the connection controls know beside the device record. */
export const connectionStore = createSliceStore({
  /** On USB, by the last search; the placeholder stands for none. */
  foundDevices: [empty] as readonly Device[],
  /** What the answer is awaited for while the device store is communicating. The window begins with a search. */
  request: 'search' as 'search' | 'connection' | 'reset',
  /** Another instance of the application holds the analyzer that the user wanted to connect to. */
  isInUse: false,
  /** The analyzer's settings that are shown. */
  shownProperties: undefined as 'audio' | 'network' | undefined,
});

export const useDeviceConnection = sliceHook(connectionStore, 'foundDevices', 'request', 'isInUse');
export const useShownProperties = sliceHook(connectionStore, 'shownProperties');
