import { AudioFunctionType, type FunctionId } from '~/shared/enums';

/** Routes of the analyzer's audio outputs and inputs, as requests name them. */
export enum AudioSinkProps {
  CODEC = 0,
  SPDIF = 1,
  USB_ASIO = 2,
  LOOPBACK = 3,
}

/** Names by route. */
export const AudioDestination: readonly string[] = ['Line', 'SPDIF', 'USB', 'LOOPBACK'];

export interface AudioSinkInfo {
  id: AudioSinkProps;
  /** Bits 0 to 2 repeat the route, bit 3 hides an output, bit 6 marks the entry as active. */
  props: number;
  numChannels: number;
  /** The function uses this route. */
  inUse: boolean;
}

/** The analyzer's outputs and inputs as one function uses them. */
export interface AudioSinksRecord {
  sinks: AudioSinkInfo[];
  sources: AudioSinkInfo[];
}

const HIDDEN = 1 << 3;
const ACTIVE = 1 << 6;

const entry = (id: AudioSinkProps, numChannels: number): AudioSinkInfo => ({
  id,
  props: ACTIVE | id,
  numChannels,
  inUse: false,
});
const sinks = [entry(AudioSinkProps.CODEC, 2), entry(AudioSinkProps.SPDIF, 2), entry(AudioSinkProps.USB_ASIO, 32)];
const loopback = entry(AudioSinkProps.LOOPBACK, 32);
const ofEmulator: AudioSinksRecord = { sinks, sources: [...sinks, loopback] };

/** For the bus monitor, whose inputs nobody reads, and both emulators. Shared: never change it in place. */
export const defaultAudioSinks: AudioSinksRecord[] = [
  { sinks, sources: [...sinks, { ...loopback, props: ACTIVE | AudioSinkProps.USB_ASIO }] },
  ofEmulator,
  ofEmulator,
];

/** Reads which outputs and inputs a function uses, or changes a working copy. It takes the whole slice. */
export class AudioSinkStatus {
  private readonly record: AudioSinksRecord;

  constructor(
    private readonly audioSinks: readonly AudioSinksRecord[],
    id: FunctionId,
  ) {
    const record = audioSinks[id];
    if (!record) throw new Error(`Function ${id} has no audio outputs`);
    this.record = record;
  }

  getActiveSinks() {
    return this.record.sinks.filter((sink) => isActive(sink) && (sink.props & HIDDEN) === 0);
  }

  /** Line and S/PDIF only. */
  getActiveSources() {
    return this.record.sources.filter((source) => isActive(source) && source.id < AudioSinkProps.USB_ASIO);
  }

  setActiveInfoSink(route: number, inUse: boolean) {
    for (const sink of this.getActiveSinks()) if (sink.id === route) sink.inUse = inUse;
  }

  /** Makes this the only route in use. */
  setActiveInfo(direction: AudioFunctionType, route: number) {
    for (const info of this.getActive(direction)) info.inUse = info.id === route;
  }

  resetInfo(direction: AudioFunctionType) {
    for (const info of this.getActive(direction)) info.inUse = false;
  }

  /** The function that uses an output, -1 for none. The last one counts. */
  getActiveSinkControl(route: number): number {
    return this.audioSinks.findLastIndex(({ sinks }) => sinks.some(({ id, inUse }) => id === route && inUse));
  }

  private getActive(direction: AudioFunctionType) {
    return direction === AudioFunctionType.SinkAudioData ? this.getActiveSinks() : this.getActiveSources();
  }
}

function isActive({ props }: AudioSinkInfo) {
  return props >> 6 === 1;
}
