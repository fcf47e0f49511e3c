import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import type { AudioControlsState, FunctionAudioControls } from './controls-record';

/** Which streams the user has put to which use. Base of `AudioControlsStatus`. */
export abstract class UserStreams {
  protected readonly record: AudioControlsState;

  constructor(
    controls: readonly FunctionAudioControls[],
    id: FunctionId,
    private readonly direction: AudioFunctionType,
  ) {
    const record = controls[id]?.audioControls[direction];
    if (!record) throw new Error(`Function ${id} has no audio controls of direction ${direction}`);
    this.record = record;
  }

  getAudioFunctionId() {
    return this.direction;
  }

  protected get isSource() {
    return this.direction === AudioFunctionType.SourceAudioData;
  }

  /** Tones and loopbacks go without channel and route. */
  addUserSelectedStream(streamId: number, name: string, inUseId: string, channel?: number, routeType?: RouteTypes) {
    this.record.userSelectedStreams.push({ streamId, isChecked: true, name, inUseId, channel, control: routeType });
  }

  /** The first entry of the stream on the route; without a route the first one of a tone or loopback. */
  removeUserSelectedStream(streamId: number, routeType?: RouteTypes) {
    if (streamId === -1) return;
    const entries = this.record.userSelectedStreams;
    const index = entries.findIndex((entry) => entry.streamId === streamId && entry.control === routeType);
    if (index >= 0) entries.splice(index, 1);
  }

  /** All entries of the route. */
  removeSelectedStream(routeType: RouteTypes) {
    this.record.userSelectedStreams = this.record.userSelectedStreams.filter(({ control }) => control !== routeType);
  }

  getUserSelectedStreams(routeType: RouteTypes) {
    return this.record.userSelectedStreams.filter(({ isChecked, control }) => isChecked && control === routeType);
  }

  /** How many uses of the stream the screens count: a running recording takes the stream's USB channel along. */
  getNumSelectedControl(streamId: number) {
    const entries = this.entriesOf(streamId);
    const isOn = (routeType: RouteTypes) => entries.some(({ control }) => control === routeType);
    const isRecorded = this.record.fileStream.enable && isOn(RouteTypes.FILE) && !isOn(RouteTypes.USB);
    return isRecorded ? entries.length + 1 : entries.length;
  }

  // A source stream takes one use at a time, a sink stream any number.

  getUserStreamTitle(streamId: number) {
    const [entry] = this.entriesOf(streamId);
    return this.isSource && entry ? `Used by ${entry.inUseId}` : '';
  }

  isUserSelectedStreamDisabled(streamId: number) {
    return this.isSource && this.entriesOf(streamId).length > 0;
  }

  /** For the given use. */
  isStreamDisabled(streamId: number, inUseId: string) {
    return this.isSource && this.entriesOf(streamId).some((entry) => entry.inUseId !== inUseId);
  }

  private entriesOf(streamId: number) {
    return this.record.userSelectedStreams.filter((entry) => entry.streamId === streamId);
  }
}
