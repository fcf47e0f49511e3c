import { type AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { deviceStore } from '~/ui/state/device/store';
import { locateTypedFile } from '~/ui/state/project/locate-file';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { awaitAnswer } from './awaited';
import { getAudioSide, updateAudioSide } from './store';
import { getUses } from './uses';

/** Starts or stops what a function records into its file, or plays from it. `audio-files.ts` takes the answer. */
export function requestFile(id: FunctionId, side: AudioFunctionType, isRunning: boolean) {
  const path = locateTypedFile(getAudioSide(id, side).file.path);
  updateAudioSide(id, side, ({ file }) => {
    Object.assign(file, { path, isRunning });
  });
  awaitAnswer(id, side, { about: 'file' });

  const audio = getAudioSide(id, side);
  const selectedStreams = getUses(audio, RouteTypes.FILE).flatMap(({ streamId, channels: [channel = -1] }) => {
    const stream = audio.streams.find((each) => each.streamId === streamId);
    return stream ? [{ isChecked: true, streamHandle: stream.streamHandle, channel }] : [];
  });
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_DATA_CONTROL, id, getCurrentPM(id), side, {
    fileStreamName: path,
    sampleRate: deviceStore.getState().deviceState.audioProps.sampleRateHz,
    enable: isRunning,
    repeat: audio.file.isRepeated,
    selectedStreams,
  });
}
