import type { AudioRoute } from '~/shared/sdk-records';
import type { AudioSetup } from './audio-setup';
import type { SimulatedAnalyzer } from './state';

/** For streams that are to be recorded and have no channel yet. One carries a single stream, of whichever function. */
export function takeUsbChannels(
  { monitor, emulators }: SimulatedAnalyzer,
  { ports: { USB = [] } }: AudioSetup,
  streams: readonly AudioRoute[],
): AudioRoute[] {
  const sinks = [monitor.audio, ...Object.values(emulators).flatMap(({ running }) => running?.sink ?? [])];
  const used = sinks.flatMap(({ ports, file }) => [...(ports.USB ?? []), ...(file?.usb ?? [])]);
  const taken = new Set(used.map(({ channelId }) => channelId));
  let channelId = -1;
  return streams
    .filter(({ streamId }) => USB.every((route) => route.streamId !== streamId))
    .map(({ streamId }) => {
      do channelId++;
      while (taken.has(channelId));
      return { streamId, channelId };
    });
}
