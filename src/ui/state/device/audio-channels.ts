import { type FunctionId, RouteTypes } from '~/shared/enums';

/** Which channels of the analyzer's audio routes are taken, and by which function. One entry a route, in `RouteTypes` order. */
export interface AudioChannelsRecord {
  usedChannels: RouteChannels[];
}

export interface RouteChannels {
  routeType: RouteTypes;
  channels: { id: FunctionId; channelNum: number }[];
}

export const defaultAudioChannels: AudioChannelsRecord = {
  usedChannels: [RouteTypes.LINE_IN_OUT, RouteTypes.SPDIF, RouteTypes.USB, RouteTypes.FILE].map((routeType) => ({
    routeType,
    channels: [],
  })),
};

/** Reads an audio channel record, or changes a working copy. A route without an entry has no channels to take. */
export class AudioChannelsStatus {
  constructor(private readonly record: AudioChannelsRecord) {}

  resetChannelStates() {
    for (const route of this.record.usedChannels) route.channels = [];
  }

  resetRouteChannel(routeType: RouteTypes, id: FunctionId) {
    const route = this.route(routeType);
    if (route) route.channels = route.channels.filter((channel) => channel.id !== id);
  }

  resetChannels(id: FunctionId) {
    for (const { routeType } of this.record.usedChannels) this.resetRouteChannel(routeType, id);
  }

  /** Of every function. */
  getUsedChannels(routeType: RouteTypes) {
    return this.channels(routeType).map(({ channelNum }) => channelNum);
  }

  /** By another function. */
  isSameChannelUsed(routeType: RouteTypes, channel: number, id: FunctionId) {
    return this.channels(routeType).some((each) => each.channelNum === channel && each.id !== id);
  }

  /** By this function. */
  isChannelUsed(routeType: RouteTypes, channel: number, id: FunctionId) {
    return this.channels(routeType).some((each) => each.channelNum === channel && each.id === id);
  }

  setUsedChannels(routeType: RouteTypes, channel: number, id: FunctionId) {
    this.route(routeType)?.channels.push({ id, channelNum: channel });
  }

  /** The first entry with this number: two functions may hold the same channel. */
  removeChannel(routeType: RouteTypes, channel: number) {
    const channels = this.channels(routeType);
    const index = channels.findIndex(({ channelNum }) => channelNum === channel);
    if (index >= 0) channels.splice(index, 1);
  }

  removeChannels(routeType: RouteTypes, channels: readonly number[]) {
    for (const channel of channels) this.removeChannel(routeType, channel);
  }

  private route(routeType: RouteTypes) {
    return this.record.usedChannels[routeType];
  }

  private channels(routeType: RouteTypes) {
    return this.route(routeType)?.channels ?? [];
  }
}
