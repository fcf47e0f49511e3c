import type { AudioRoute, AudioToneInfo } from '~/shared/sdk-records';
import type { ToneTypeValue } from '~/shared/ui-constants';
import {
  type AudioLoopbackStreamInfo,
  type AudioStreamInfo,
  type AwaitedTone,
  defaultLoopbackStreams,
  defaultSingleTone,
  type ToneStream,
} from './controls-record';
import { UserStreams } from './user-streams';

/**
 * What an emulator feeds into its source streams by itself: test tones, and loopbacks of its sink streams. Rows go by
 * their position. Base of `AudioControlsStatus`.
 */
export abstract class TonesAndLoopbacks extends UserStreams {
  // -------------------------------------------------------------------------------------------------------------- tones

  getAllTones() {
    return this.record.testTones.tones;
  }

  addTone(tone = defaultSingleTone) {
    this.getAllTones().push(copyTone(tone));
    this.record.testTones.numTones += 1;
  }

  removeTone(position: number) {
    if (!this.findTone(position)) return;
    this.stopTone(position);
    this.getAllTones().splice(position, 1);
    this.record.testTones.numTones -= 1;
    for (const each of this.record.testTones.awaited) {
      if (each.position === position) each.position = -1;
      else if (each.position > position) each.position -= 1;
    }
  }

  /** Gives its streams free for other uses. */
  stopTone(position: number) {
    const tone = this.findTone(position);
    if (!tone) return;
    tone.toneId = -1;
    for (const { streamId } of tone.toneStream) this.removeUserSelectedStream(streamId);
  }

  setTestToneDefault() {
    Object.assign(this.record.testTones, { numTones: 0, tones: [copyTone(defaultSingleTone)] });
  }

  awaitTone(position: number) {
    this.record.testTones.awaited.push({ askedAt: position, position });
  }

  /** The present position of the tone that an answer is about; -1 when it was removed, or asked for anew, since then. */
  takeAwaitedTone(askedAt: number) {
    const { awaited } = this.record.testTones;
    const index = awaited.findIndex((each) => each.askedAt === askedAt);
    if (index === -1) return askedAt;
    const [{ position }] = awaited.splice(index, 1) as [AwaitedTone];
    return awaited.some((each) => each.position === position) ? -1 : position;
  }

  /** Gain in dB, frequency in Hz; without a generator the tone keeps the one it has. */
  updateTone(position: number, toneType: ToneTypeValue, gain: number, frequency: number, generatorId?: number) {
    this.changeTone(position, {
      tone: toneType,
      gain,
      gainTemp: String(gain),
      frequency,
      frequencyTemp: String(frequency),
      ...(generatorId !== undefined && { toneId: generatorId }),
    });
  }

  getToneType(position: number) {
    return this.findTone(position)?.tone ?? -1;
  }

  setToneType(position: number, tone: ToneTypeValue) {
    this.changeTone(position, { tone });
  }

  getToneGain(position: number) {
    return this.findTone(position)?.gain ?? -1;
  }

  setToneGain(position: number, gain: number) {
    this.changeTone(position, { gain });
  }

  getTempToneGain(position: number) {
    return this.findTone(position)?.gainTemp ?? '1';
  }

  setTempToneGain(position: number, gainTemp: string) {
    this.changeTone(position, { gainTemp });
  }

  /** 1, which no gain may be, when the text begins with no number. */
  getTempToneGainNum(position: number) {
    const gain = Number.parseFloat(this.getTempToneGain(position));
    return Number.isFinite(gain) ? gain : 1;
  }

  setToneGainError(position: number, gainError: boolean) {
    this.changeTone(position, { gainError });
  }

  getToneFrequency(position: number) {
    return this.findTone(position)?.frequency ?? -1;
  }

  setToneFrequency(position: number, frequency: number) {
    this.changeTone(position, { frequency });
  }

  getTempToneFrequency(position: number) {
    return this.findTone(position)?.frequencyTemp ?? '-1';
  }

  setTempToneFrequency(position: number, frequencyTemp: string) {
    this.changeTone(position, { frequencyTemp });
  }

  /** A whole number; -1 when the text begins with none. */
  getTempToneFrequencyNum(position: number) {
    const frequency = Number.parseInt(this.getTempToneFrequency(position), 10);
    return Number.isNaN(frequency) ? -1 : frequency;
  }

  setToneFrequencyError(position: number, frequencyError: boolean) {
    this.changeTone(position, { frequencyError });
  }

  setToneEnabled(position: number, enabled: boolean) {
    this.changeTone(position, { enabled });
  }

  getToneGeneratorId(position: number) {
    return this.findTone(position)?.toneId ?? -1;
  }

  setToneGeneratorId(position: number, toneId: number) {
    this.changeTone(position, { toneId });
  }

  getToneStream(position: number): AudioStreamInfo[] {
    return this.findTone(position)?.toneStream ?? [];
  }

  /** Adds the stream to those of the tone. */
  setToneStream(position: number, stream: AudioStreamInfo) {
    const tone = this.findTone(position);
    if (!tone) return;
    tone.toneIdx = position;
    tone.toneStream.push(stream);
  }

  resetToneStream(position: number) {
    this.changeTone(position, { toneStream: [] });
  }

  getAllToneStreams() {
    return this.getAllTones().flatMap(({ toneStream }) => toneStream);
  }

  isStreamTones(streamId: number) {
    return this.getAllToneStreams().some((stream) => stream.streamId === streamId);
  }

  /** Some tone with this stream has been applied. */
  isToneEnabled(streamId: number) {
    return this.getAllTones().some(
      ({ enabled, toneStream }) => enabled && toneStream.some((stream) => stream.streamId === streamId),
    );
  }

  getToneInfo(position: number): AudioToneInfo['tone'][number] {
    const tone = this.findTone(position);
    if (!tone) return { type: -1, index: 0, amplitude: 0, frequency: 0 };
    return { type: tone.tone, index: 0, amplitude: Math.round(tone.gain * 100), frequency: tone.frequency };
  }

  /** The request that starts or updates the tone. */
  getToneRoutes(position: number): AudioToneInfo {
    const tone = this.findTone(position);
    if (!tone) return { numStreams: 0, streamId: [], numTones: 0, toneId: -1, tone: [] };
    const handles = tone.toneStream.filter(({ channel }) => channel !== -1).map(({ streamHandle }) => streamHandle);
    return {
      numStreams: handles.length,
      streamId: handles,
      numTones: 1,
      toneId: tone.toneId,
      tone: [this.getToneInfo(position)],
    };
  }

  private findTone(position: number): ToneStream | undefined {
    return this.getAllTones()[position];
  }

  private changeTone(position: number, changes: Partial<ToneStream>) {
    const tone = this.findTone(position);
    if (tone) Object.assign(tone, changes);
  }

  // ---------------------------------------------------------------------------------------------------------- loopbacks

  getLoopbackStreams() {
    return this.record.loopback.loopbackStreams;
  }

  /** Counts the empty row too. */
  getNumLoopbackStreams() {
    return this.getLoopbackStreams().length;
  }

  getLoopbackRouteStarted() {
    return this.record.loopback.routeStarted;
  }

  setLoopbackRouteStarted(started: boolean) {
    this.record.loopback.routeStarted = started;
  }

  addLoopbackStream(stream: AudioLoopbackStreamInfo) {
    this.getLoopbackStreams().push({ ...stream });
  }

  /** Takes the row's number, not its position; the rows after it move up. */
  removeLoopbackStream(numId: number) {
    const rows = this.getLoopbackStreams();
    const row = this.findLoopback(numId - 1);
    if (!row) return;
    this.removeUserSelectedStream(row.sourceId);
    rows.splice(numId - 1, 1);
    rows.forEach((each, position) => {
      each.numId = position + 1;
    });
  }

  /** After the analyzer has refused them. */
  resetLoopback(inUseId: string) {
    this.record.userSelectedStreams = this.record.userSelectedStreams.filter((entry) => entry.inUseId !== inUseId);
    this.setLoopbackDefault();
  }

  setLoopbackDefault() {
    this.record.loopback = { routeStarted: false, loopbackStreams: structuredClone(defaultLoopbackStreams) };
  }

  updateFromLoopbackStream(position: number, handle: number, streamId: number) {
    this.changeLoopback(position, { sinkStream: handle, sinkId: streamId });
  }

  updateToLoopbackStream(position: number, handle: number, streamId: number) {
    this.changeLoopback(position, { sourceStream: handle, sourceId: streamId });
  }

  /** Ids of the source streams that a loopback feeds. */
  getAllLoopbackSourceStreams() {
    return this.getLoopbackStreams()
      .filter(({ sourceStream }) => sourceStream !== -1)
      .map(({ sourceId }) => sourceId);
  }

  /** The request that starts them: the handles of each sink and of the source that it feeds. */
  getLoopbackRoutes(): AudioRoute[] {
    return this.getLoopbackStreams()
      .filter(({ sinkStream, sourceStream }) => sinkStream !== -1 && sourceStream !== -1)
      .map(({ sinkStream, sourceStream }) => ({ streamId: sinkStream, channelId: sourceStream }));
  }

  private findLoopback(position: number): AudioLoopbackStreamInfo | undefined {
    return this.getLoopbackStreams()[position];
  }

  private changeLoopback(position: number, changes: Partial<AudioLoopbackStreamInfo>) {
    const row = this.findLoopback(position);
    if (row) Object.assign(row, changes);
  }
}

/** Working copies must not change the default, nor share a list of streams. */
function copyTone(tone: ToneStream): ToneStream {
  return { ...tone, toneStream: [...tone.toneStream] };
}
