import { produce } from 'immer';
import { useMemo } from 'react';
import { useStore } from 'zustand';
import type { AudioSelectedStreamInfo, AudioStream, AudioStreamFileInfo } from '~/shared/audio';
import { getRouteMaxChannels } from '~/shared/audio-streams';
import { type AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { monitorStore } from '~/ui/state/monitor/store';
import { defaultAudioControls, defaultAudioRoute, defaultUsbRoute } from './controls-record';
import { TonesAndLoopbacks } from './tones';

const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;

/** A refused interface file stays marked after a reset; any other failure is over with it. */
const KEPT_APPLY_STATUS = [SDKCodes.QEL_SDK_WRONG_JSON_FORMAT, SDKCodes.QEL_SDK_INVALID_FILE];

/**
 * Reads the audio controls of a function in one direction, or changes a working copy:
 *
 *     getAudioControls(id, SinkAudioData).getGain();
 *     updateAudioControls(id, SinkAudioData, (controls) => controls.setGain(80));
 *     const controls = useAudioControls(id, SinkAudioData); // in a component; the same until something of them changes
 *
 * Lists are the record's own: inside an update a caller may change them.
 */
export class AudioControlsStatus extends TonesAndLoopbacks {
  // ------------------------------------------------------------------------------------------------- state of the routes

  /** Takes in what the analyzer answered to the start or stop of a route. */
  setRoutes(routeType: RouteTypes, routeStarted: boolean) {
    if (routeType === LINE_IN_OUT) {
      this.setRouteId(routeType);
      this.setRouteStarted(routeStarted, routeType);
    } else if (routeType === SPDIF) {
      this.setSpdifRouteId(routeType);
      this.setSpdifRouteStarted(routeStarted, routeType);
    } else if (routeType === USB) {
      this.setUsbRouteId(routeType);
      this.setUsbRouteStarted(routeStarted);
    }
  }

  getAudioId() {
    return this.record.line.audioId;
  }

  getSpdifAudioId() {
    return this.record.spdif.audioId;
  }

  /** Of the line route. */
  getRouteId() {
    return this.record.line.routeId;
  }

  setRouteId(routeId: number) {
    this.record.line.routeId = routeId;
  }

  setSpdifRouteId(routeId: number) {
    this.record.spdif.routeId = routeId;
  }

  setUsbRouteId(routeId: number) {
    this.record.usb.routeId = routeId;
  }

  getLineRouteStarted() {
    return this.record.line.routeStarted;
  }

  getSpdifRouteStarted() {
    return this.record.spdif.routeStarted;
  }

  getUsbRouteStarted() {
    return this.record.usb.routeStarted;
  }

  getLineRouteRunning() {
    return this.record.line.runningRoute;
  }

  getSpdifRouteRunning() {
    return this.record.spdif.runningRoute;
  }

  /** Of the line route. */
  setRouteStarted(routeStarted: boolean, routeType: number) {
    Object.assign(this.record.line, { routeStarted, runningRoute: routeType });
  }

  setSpdifRouteStarted(routeStarted: boolean, routeType: number) {
    Object.assign(this.record.spdif, { routeStarted, runningRoute: routeType });
  }

  setUsbRouteStarted(routeStarted: boolean) {
    this.record.usb.routeStarted = routeStarted;
  }

  getGain() {
    return this.record.analog.gain;
  }

  setGain(gain: number) {
    this.record.analog.gain = gain;
  }

  getMuted() {
    return this.record.analog.muted;
  }

  setMuted(muted: boolean) {
    this.record.analog.muted = muted;
  }

  // ------------------------------------------------------------------------------------------- streams of the routes

  getLineSelectedStreams() {
    return this.record.line.streams;
  }

  getSpdifSelectedStreams() {
    return this.record.spdif.streams;
  }

  getUsbSelectedStreams() {
    return this.record.usb.selectedStreams;
  }

  getFileSelectedStreams() {
    return this.record.fileStream.selectedStreams;
  }

  getBmsaSelectedStreams() {
    return this.record.bmsa.selectedStreams;
  }

  getAllSelectedStreams(routeType: RouteTypes) {
    if (routeType === LINE_IN_OUT) return this.getLineSelectedStreams();
    if (routeType === SPDIF) return this.getSpdifSelectedStreams();
    if (routeType === USB) return this.getUsbSelectedStreams();
    if (routeType === FILE) return this.getFileSelectedStreams();
    return this.getBmsaSelectedStreams();
  }

  getNumLineCheckedSelectedStreams() {
    return this.getLineSelectedStreams().filter(isChecked).length;
  }

  getNumUsbCheckedSelectedStreams() {
    return this.getUsbSelectedStreams().filter(isChecked).length;
  }

  getNumFileCheckedSelectedStreams() {
    return this.getFileCheckedSelectedStreams().length;
  }

  getFileCheckedSelectedStreams() {
    return this.getFileSelectedStreams().filter(isChecked);
  }

  /** Puts a stream on a route, with one more channel if given. */
  addStreams(routeType: RouteTypes, streamId: number, channel?: number) {
    const stream = this.findStream(routeType, streamId);
    if (!stream) return;
    stream.isChecked = true;
    if (channel === undefined) return;
    stream.channel = toChannel(channel);
    stream.allChannel.push(stream.channel);
  }

  /** Puts a stream on a route with exactly these channels. */
  updateStream(routeType: RouteTypes, streamId: number, channels: readonly number[]) {
    const stream = this.findStream(routeType, streamId);
    if (!stream) return;
    Object.assign(stream, { isChecked: true, channel: toChannel(channels[0]), allChannel: [...new Set(channels)] });
  }

  removeStreams(routeType: RouteTypes, streamId: number) {
    const stream = this.findStream(routeType, streamId);
    if (stream) Object.assign(stream, unselected());
  }

  getAllChannels(routeType: RouteTypes, streamId: number): number[] {
    const route = routeType === LINE_IN_OUT || routeType === SPDIF ? routeType : USB;
    return this.findStream(route, streamId)?.allChannel ?? [];
  }

  /** Selects exactly these streams for standalone recording. */
  addBmsaStreams(streamIds: readonly number[]) {
    for (const stream of this.getBmsaSelectedStreams()) {
      stream.isChecked = streamIds.includes(stream.streamId);
      stream.bmsaSaved = stream.isChecked;
    }
  }

  resetBmsaStreams() {
    this.record.bmsa = { selectedStreams: [] };
  }

  private findStream(routeType: RouteTypes, streamId: number) {
    const route = routeType === LINE_IN_OUT || routeType === SPDIF || routeType === USB ? routeType : FILE;
    return this.getAllSelectedStreams(route).find((stream) => stream.streamId === streamId);
  }

  /**
   * The lowest free channel for one more stream on the route; -1 when all are taken. Sources look only at their own
   * streams. Sinks share the outputs with other functions: they look at the channels that any has taken, and on USB
   * also at those that the analyzer reports in use.
   */
  getAvailableChannel(
    routeType: RouteTypes,
    maxChannels: number,
    usedChannels: readonly number[],
    monitorStreams: readonly AudioStream[] = [],
    emulatorStreams: readonly AudioStream[] = [],
  ) {
    if (this.isSource) {
      const entries = this.getUserSelectedStreams(routeType);
      // Both inputs of two channels serve any number of source streams.
      const isStereo = routeType === LINE_IN_OUT || routeType === SPDIF;
      if (entries.length === 0 || (isStereo && entries.length >= getRouteMaxChannels(routeType))) return 0;
      return findFreeChannel(
        maxChannels,
        entries.map(({ channel }) => channel),
      );
    }
    if (routeType !== USB) return findFreeChannel(maxChannels, usedChannels);
    const reported = [...monitorStreams, ...emulatorStreams].flatMap(({ streamUsed }) => streamUsed?.USB.Channel ?? []);
    return findFreeChannel(maxChannels, [...usedChannels, ...reported]);
  }

  // ---------------------------------------------------------------------------------------------------------------- file

  getFileStream() {
    return this.record.fileStream;
  }

  /** A copy to send: its streams have the channels that the user chose. */
  getDraftFileStream(): AudioStreamFileInfo {
    const chosen = this.getUserSelectedStreams(FILE);
    const selectedStreams = this.getFileSelectedStreams().map((stream) => ({
      ...stream,
      channel: chosen.find(({ streamId }) => streamId === stream.streamId)?.channel ?? -1,
    }));
    return { ...this.record.fileStream, selectedStreams };
  }

  getFileStreamPath() {
    return this.record.fileStream.fileStreamName;
  }

  setFileStreamPath(fileStreamName: string) {
    this.record.fileStream.fileStreamName = fileStreamName;
  }

  setFileStreamRepeat(repeat: boolean) {
    this.record.fileStream.repeat = repeat;
  }

  setFileStreamRate(sampleRateHz: number) {
    this.record.fileStream.sampleRate = sampleRateHz;
  }

  setHasCustomFilePath(isCustom: boolean) {
    this.record.fileStream.customPath = isCustom;
  }

  getFileEnable() {
    return this.record.fileStream.enable;
  }

  setFileEnable(enable: boolean) {
    this.record.fileStream.enable = enable;
  }

  // -------------------------------------------------------------------------------------------------------------- resets

  getAudioInterfaceApplyStatus() {
    return this.record.audioInterfaceApplyStatus;
  }

  setAudioInterfaceApplyStatus(status: SDKCodes) {
    this.record.audioInterfaceApplyStatus = status;
  }

  /** Everything but the apply status; the file stream keeps its file and sample rate. */
  resetCommonState() {
    const { fileStream, audioInterfaceApplyStatus } = this.record;
    const { fileStreamName, customPath, sampleRate } = fileStream;
    const fresh = structuredClone(defaultAudioControls);
    Object.assign(fresh.fileStream, { fileStreamName, customPath, sampleRate });
    Object.assign(this.record, fresh, { audioInterfaceApplyStatus });
  }

  reset() {
    this.partialReset(SDKCodes.QEL_SDK_SUCCESS);
  }

  partialReset(status: SDKCodes) {
    this.resetCommonState();
    this.setAudioInterfaceApplyStatus(status);
  }

  resetBasedOnInterfaceStatus() {
    const status = this.getAudioInterfaceApplyStatus();
    this.partialReset(KEPT_APPLY_STATUS.includes(status) ? status : SDKCodes.QEL_SDK_SUCCESS);
  }

  /** Undoes a route that the analyzer refused. A file keeps its streams, for another try with another file. */
  resetAllStreams(routeType: RouteTypes) {
    if (routeType === FILE) {
      this.setFileEnable(false);
      return;
    }
    const { line, spdif, usb } = this.record;
    if (routeType === LINE_IN_OUT) this.record.line = { ...defaultAudioRoute, streams: unselectAll(line.streams) };
    if (routeType === SPDIF) this.record.spdif = { ...defaultAudioRoute, streams: unselectAll(spdif.streams) };
    if (routeType === USB) {
      this.record.usb = { ...defaultUsbRoute, selectedStreams: unselectAll(usb.selectedStreams) };
    }
    this.removeSelectedStream(routeType);
  }

  /** Whether a reset is due. Any loopback row counts, also the empty one that is there from the start. */
  isAudioControlEnabled() {
    return (
      this.getAudioId() !== -1 ||
      this.getSpdifAudioId() !== -1 ||
      this.getNumFileCheckedSelectedStreams() > 0 ||
      this.getNumUsbCheckedSelectedStreams() > 0 ||
      this.record.testTones.numTones > 0 ||
      this.getNumLoopbackStreams() > 0
    );
  }
}

export function getAudioControls(id: FunctionId, direction: AudioFunctionType) {
  return new AudioControlsStatus(monitorStore.getState().audioControls, id, direction);
}

export function useAudioControls(id: FunctionId, direction: AudioFunctionType) {
  const record = useStore(monitorStore, ({ audioControls }) => audioControls[id]!.audioControls[direction]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer is about this record
  return useMemo(() => getAudioControls(id, direction), [record, id, direction]);
}

export function updateAudioControls(
  id: FunctionId,
  direction: AudioFunctionType,
  change: (controls: AudioControlsStatus) => void,
) {
  monitorStore.getState().setAudioControls(produce((draft) => change(new AudioControlsStatus(draft, id, direction))));
}

function isChecked(stream: AudioSelectedStreamInfo) {
  return stream.isChecked;
}

/** Texts that are no number arrive as NaN. */
function toChannel(channel = -1) {
  return Number.isNaN(channel) ? -1 : channel;
}

function unselected() {
  return { isChecked: false, channel: -1, allChannel: [] as number[] };
}

function unselectAll(streams: readonly AudioSelectedStreamInfo[]) {
  return streams.map((stream) => ({ ...stream, ...unselected() }));
}

function findFreeChannel(maxChannels: number, taken: readonly (number | undefined)[]) {
  for (let channel = 0; channel < maxChannels; channel++) if (!taken.includes(channel)) return channel;
  return -1;
}
