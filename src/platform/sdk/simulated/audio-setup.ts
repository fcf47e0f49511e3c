import { SDKCodes } from '~/shared/sdk-codes';
import type {
  AudioInterface,
  AudioRoute,
  AudioStreamUsedInfo,
  AudioToneInfo,
  InterfaceRoute,
  InterfaceStream,
  SinkInterface,
  SourceInterface,
} from '~/shared/sdk-records';
import { Failed } from './failures';

/** Ports that streams can be routed to or from, under their keys in interface files. */
const PORTS = ['Line', 'SPDIF', 'USB'] as const;
type Port = (typeof PORTS)[number];

export function portOf(route: number) {
  const port = PORTS[route];
  if (!port) throw new Failed(SDKCodes.QEL_SDK_UNKNOWN_ROUTE_TYPE);
  return port;
}

/** A recording of a sink or a playback into a source. */
export interface FileStream {
  path: string;
  streams: AudioRoute[];
  repeat: boolean;
  /** Recordings go by way of USB: the channels of those streams that have none there by themselves. */
  usb?: AudioRoute[];
}

/** What the analyzer does with the audio of the monitor, or of one side of an emulator. Streams go by handle. */
export interface AudioSetup {
  /** Only ports that run; the place in `PORTS` is the route number. */
  ports: Partial<Record<Port, AudioRoute[]>>;
  /** 0 to 100 */
  lineVolume: number;
  file?: FileStream;
  /** By tone id. Sources only, like the loopbacks. */
  tones: Map<number, AudioToneInfo>;
  /** `streamId` is the sink that is copied, `channelId` the source that gets it. */
  loopbacks: AudioRoute[];
}

export function newAudioSetup(): AudioSetup {
  return { ports: {}, lineVolume: 100, tones: new Map(), loopbacks: [] };
}

/** How others than the analyzer name a stream: the monitor by slot and direction, an emulator by row. */
export interface StreamNames {
  refer(handle: number): InterfaceStream | undefined;
  find(stream: InterfaceStream): number | undefined;
}

/** `opposite` names the streams at the other end of a loopback. */
export function streamUse(setup: AudioSetup, handle: number, opposite?: StreamNames): AudioStreamUsedInfo {
  const channels = (routes: readonly AudioRoute[] = []) => {
    const Channel = routes.filter(({ streamId }) => streamId === handle).map(({ channelId }) => channelId);
    return { ...times(Channel), Channel };
  };
  const StreamId = setup.loopbacks
    .filter(({ streamId, channelId }) => streamId === handle || channelId === handle)
    .flatMap(({ streamId, channelId }) => opposite?.refer(streamId === handle ? channelId : streamId)?.StreamId ?? []);
  const ToneId = [...setup.tones].filter(([, { streamId }]) => streamId.includes(handle)).map(([toneId]) => toneId);

  return {
    File: channels(setup.file?.streams),
    Line: channels(setup.ports.Line),
    Loopback: { ...times(StreamId), StreamId },
    SPDIF: channels(setup.ports.SPDIF),
    Tone: { ...times(ToneId), ToneId },
    USB: channels([...(setup.ports.USB ?? []), ...(setup.file?.usb ?? [])]),
  };
}

function times({ length }: readonly unknown[]) {
  return { TotalTimesUsed: length, TimesUsed: length };
}

const TONE_TYPES = ['Sine', 'White Noise', 'Pink Noise'];

/** An interface with nothing set up must come out with exactly these keys, all empty. */
export function sinkInterface(setup: AudioSetup, names: StreamNames): SinkInterface {
  return { ...portsOf(setup, names), FileSave: fileOf(setup, names) };
}

/** `sinks` names the streams that loopbacks copy. */
export function sourceInterface(setup: AudioSetup, names: StreamNames, sinks: StreamNames): SourceInterface {
  return {
    ...portsOf(setup, names),
    FileStream: fileOf(setup, names, true),
    Tone: [...setup.tones].map(([ToneId, { streamId, tone }]) => ({
      ToneType: TONE_TYPES[tone[0]?.type ?? 0] ?? TONE_TYPES[0]!,
      Gain: tone[0]?.amplitude,
      Freq: tone[0]?.frequency,
      ToneId,
      StreamInfo: streamId.flatMap((handle) => names.refer(handle) ?? []),
    })),
    Loopback: setup.loopbacks.flatMap(({ streamId, channelId }) => {
      const [From, To] = [sinks.refer(streamId), names.refer(channelId)];
      return From && To ? { From, To } : [];
    }),
  };
}

function portsOf(setup: AudioSetup, names: StreamNames) {
  const port = (routes: readonly AudioRoute[] = []): InterfaceRoute => {
    const handles = [...new Set(routes.map(({ streamId }) => streamId))];
    const Streams = handles.flatMap((handle) => {
      const StreamInfo = names.refer(handle);
      const ChannelList = routes.filter(({ streamId }) => streamId === handle).map(({ channelId }) => channelId);
      return StreamInfo ? { StreamInfo, ChannelList } : [];
    });
    return Streams.length > 0 ? { Streams } : {};
  };
  const line = port(setup.ports.Line);
  return {
    Line: line.Streams ? { ...line, Volume: setup.lineVolume } : {},
    SPDIF: port(setup.ports.SPDIF),
    USB: port(setup.ports.USB),
  };
}

function fileOf({ file }: AudioSetup, names: StreamNames, isPlayback = false) {
  if (!file) return {};
  const Streams = file.streams.flatMap(({ streamId, channelId }) => {
    const stream = names.refer(streamId);
    return stream ? { ...stream, Channel: channelId } : [];
  });
  return { Streams, Location: file.path, ...(isPlayback && { Repeat: file.repeat }) };
}

/**
 * The setup that an interface describes. Streams that are not on the bus are left out and counted, so that the caller
 * can report a partial apply.
 */
export function readInterface(written: AudioInterface, names: StreamNames, sinks: StreamNames = names) {
  const setup = newAudioSetup();
  let missing = 0;
  const handlesOf = (streams: readonly (InterfaceStream | undefined)[] = [], from = names) =>
    streams.flatMap((stream) => {
      const handle = stream && from.find(stream);
      if (handle === undefined) missing++;
      return handle ?? [];
    });

  for (const port of PORTS) {
    const routes = (written[port]?.Streams ?? []).flatMap(({ StreamInfo, ChannelList }) =>
      handlesOf([StreamInfo]).flatMap((streamId) => (ChannelList ?? []).map((channelId) => ({ streamId, channelId }))),
    );
    if (routes.length > 0) setup.ports[port] = routes;
  }
  setup.lineVolume = written.Line?.Volume ?? setup.lineVolume;

  const file = written.FileSave ?? written.FileStream;
  const streams = (file?.Streams ?? []).flatMap((stream) =>
    handlesOf([stream]).map((streamId) => ({ streamId, channelId: stream.Channel ?? 0 })),
  );
  if (file?.Location && streams.length > 0) {
    setup.file = { path: file.Location, streams, repeat: Boolean(file.Repeat) };
  }

  for (const [index, { ToneType, Gain = 0, Freq = 20, StreamInfo }] of (written.Tone ?? []).entries()) {
    const streamId = handlesOf(StreamInfo);
    const type = Math.max(0, TONE_TYPES.indexOf(ToneType));
    const toneId = index + 1;
    const tone = [{ type, index: 0, amplitude: Gain, frequency: Freq }];
    if (streamId.length > 0)
      setup.tones.set(toneId, { numStreams: streamId.length, streamId, numTones: 1, toneId, tone });
  }

  for (const { From, To } of written.Loopback ?? []) {
    const [[streamId], [channelId]] = [handlesOf([From], sinks), handlesOf([To])];
    if (streamId !== undefined && channelId !== undefined) setup.loopbacks.push({ streamId, channelId });
  }
  return { setup, missing };
}
