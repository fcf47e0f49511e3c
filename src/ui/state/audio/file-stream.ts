import type { AudioFunctionType, FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { getAudioControls, updateAudioControls } from './controls-status';

/** Starts or stops what a function records into its file, or plays from it. */
export function toggleEnable(id: FunctionId, direction: AudioFunctionType, enable: boolean) {
  const fileStream = getAudioControls(id, direction).getDraftFileStream();
  updateAudioControls(id, direction, (controls) => controls.setFileEnable(enable));
  const request = { ...fileStream, enable };
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_DATA_CONTROL, id, getCurrentPM(id), direction, request);
}
