import { AudioFunctionType, ControlConstants, type FunctionId, LogLevels } from '~/shared/enums';
import { isEmulator } from '~/shared/names';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { listenToHub } from '~/ui/bridge/listen';
import { requestFile } from '~/ui/state/audio/file-request';
import { updateAudioSide } from '~/ui/state/audio/store';
import { emulatorStore, getEmulatorIndex } from '~/ui/state/emulator/store';
import { report } from '~/ui/state/report';
import { isFunctionRunning } from '~/ui/state/running';

const { ERROR, WARN, INFO } = LogLevels;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

const { setFileInPlaybackProgress } = emulatorStore.getState();

/** Follows what is recorded into files and played from them. */
export function startAudioFiles() {
  return listenToHub({
    VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED({ id, pm, rc }) {
      const isOn = isStart(rc);
      report(id, INFO, `Audio Controls - Record to file ${isOn ? 'started' : 'stopped'}`, { pm });
      setRunning(id, SinkAudioData, isOn);
    },
    VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_NOT_STARTED({ id, pm, rc }) {
      const isForbidden = rc === SDKCodes.QEL_SDK_INVALID_PERMISSION;
      report(id, ERROR, isForbidden ? getSdkErrStr(rc) : 'Audio Controls - could not record to file', { pm });
      setRunning(id, SinkAudioData, false);
    },
    VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED(id, code) {
      const isFull = code === SDKCodes.QEL_SDK_SUCCESS;
      const reason = isFull ? 'Wav file reached max size' : 'the file could not be written. Is the disk full?';
      report(id, isFull ? WARN : ERROR, `File Out stopped - ${reason}`, { notice: true });
      setRunning(id, SinkAudioData, false);
    },

    VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED({ id, pm, rc, audioFunctionId }) {
      const isOn = isStart(rc);
      if (rc.sdkResponse) report(id, rc.sdkResponse.logLevel, rc.sdkResponse.message, { pm, notice: true });
      report(id, INFO, `Audio Controls - Stream from file ${isOn ? 'started' : 'stopped'}`, { pm });
      setRunning(id, audioFunctionId, isOn);
      setProgress(id, 0);
    },
    VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_NOT_STARTED({ id, pm, audioFunctionId }) {
      report(id, ERROR, 'Audio Controls - could not stream from file', { pm });
      setProgress(id, 0);
      setRunning(id, audioFunctionId, false);
    },
    VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_ERROR(id, error) {
      requestFile(id, SourceAudioData, false);
      report(id, ERROR, `Unable to stream from selected audio file. ${error}`);
    },
    VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE: setProgress,
  });
}

function isStart({ fileControl }: { fileControl: number }) {
  return fileControl === ControlConstants.QEL_ANALYZER_CONTROL_START;
}

/** The streams stay on the route, for another try or another file. */
function setRunning(id: FunctionId, side: AudioFunctionType, isRunning: boolean) {
  updateAudioSide(id, side, ({ file }) => {
    file.isRunning = isRunning && isFunctionRunning(id); // it may have ended before the answer
  });
}

/** Only emulators play files. */
function setProgress(id: FunctionId, percent: number) {
  if (isEmulator(id)) setFileInPlaybackProgress((latest) => latest.with(getEmulatorIndex(id), percent));
}
