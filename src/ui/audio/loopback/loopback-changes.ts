import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { type AudioControlsStatus, getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { getAudioStreams } from '~/ui/state/audio/streams';
import { requestLoopbacks } from '~/ui/state/audio/tone-request';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;

/** The mark that the sources of loopbacks carry for all other uses. */
export const CONTROLS_TAG = 'Loopback';

/**
 * Every change takes effect at once: where it completes, alters or removes a pair, the analyzer gets the whole set again.
 * Rows go by their position.
 */
function change(id: FunctionId, isRouteChanged: boolean, edit: (controls: AudioControlsStatus) => void) {
  updateAudioControls(id, SourceAudioData, edit);
  if (isRouteChanged) requestLoopbacks(id);
}

/** A copy has the same sink; a source takes one loopback only. */
export function addLoopback(id: FunctionId, copied?: number) {
  change(id, false, (controls) => {
    const { sinkStream, sinkId } = controls.getLoopbackStreams()[copied ?? -1] ?? { sinkStream: -1, sinkId: -1 };
    const numId = controls.getNumLoopbackStreams() + 1;
    controls.addLoopbackStream({ numId, sinkStream, sinkId, sourceStream: -1, sourceId: -1 });
  });
}

export function removeLoopback(id: FunctionId, position: number) {
  change(id, true, (controls) => controls.removeLoopbackStream(position + 1));
}

// "No Audio Stream", -1, clears the row on either side. The same stream again must not interrupt what is heard.

export function chooseSink(id: FunctionId, position: number, streamId: number) {
  const { sinkId, sourceId } = getRow(id, position);
  const stream = getAudioStreams(id, SinkAudioData).find((each) => each.streamId === streamId);
  if (streamId === -1 || !stream) clearRow(id, position);
  else if (streamId !== sinkId) {
    change(id, sourceId !== -1, (controls) =>
      controls.updateFromLoopbackStream(position, stream.streamHandle, streamId),
    );
  }
}

/** `text` is what the user knows the stream by. */
export function chooseSource(id: FunctionId, position: number, streamId: number, text: string) {
  const { sinkId, sourceId } = getRow(id, position);
  const stream = getAudioStreams(id, SourceAudioData).find((each) => each.streamId === streamId);
  if (streamId === -1 || !stream) clearRow(id, position);
  else if (streamId !== sourceId) {
    change(id, sinkId !== -1, (controls) => {
      controls.removeUserSelectedStream(sourceId);
      controls.updateToLoopbackStream(position, stream.streamHandle, streamId);
      controls.addUserSelectedStream(streamId, text, CONTROLS_TAG);
    });
  }
}

function clearRow(id: FunctionId, position: number) {
  const { sinkId, sourceId } = getRow(id, position);
  change(id, sinkId !== -1 && sourceId !== -1, (controls) => {
    controls.removeUserSelectedStream(sourceId);
    controls.updateFromLoopbackStream(position, -1, -1);
    controls.updateToLoopbackStream(position, -1, -1);
  });
}

function getRow(id: FunctionId, position: number) {
  return getAudioControls(id, SourceAudioData).getLoopbackStreams()[position]!;
}

/** There is always a row to begin with. */
export function restoreFirstRow(id: FunctionId) {
  if (getAudioControls(id, SourceAudioData).getNumLoopbackStreams() > 0) return;
  updateAudioControls(id, SourceAudioData, (controls) => controls.setLoopbackDefault());
}
