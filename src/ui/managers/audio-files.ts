import type { AudioStreamFileInfo } from '~/shared/audio';
import { AudioFunctionType, ControlConstants, type FunctionId, LogLevels, RouteTypes } from '~/shared/enums';
import { isEmulator } from '~/shared/names';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { isOfOther, listenToHub } from '~/ui/bridge/listen';
import { isOverdue, takeAnswer } from '~/ui/state/audio/awaited';
import { getFileChoice, restoreFileChoice } from '~/ui/state/audio/file-choice';
import { requestFile } from '~/ui/state/audio/file-request';
import { type RouteUse, updateAudioSide } from '~/ui/state/audio/store';
import { setFileProgress } from '~/ui/state/emulator/store';
import { report } from '~/ui/state/report';
import { isFunctionEnding, isFunctionRunning } from '~/ui/state/running';

const { ERROR, WARN, INFO } = LogLevels;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;
const { FILE } = RouteTypes;

/** Follows what is recorded into files and played from them. */
export function startAudioFiles() {
  return listenToHub({
    VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED({ id, pm, rc, fileStream, askedBy }) {
      const isOn = isStart(rc);
      takeFileAnswer(id, SinkAudioData);
      if (isOn && fileStream) takeFile(id, SinkAudioData, fileStream, isOfOther(askedBy));
      report(id, INFO, `Audio Controls - Record to file ${isOn ? 'started' : 'stopped'}`, { pm });
      setRunning(id, SinkAudioData, isOn);
    },
    VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_NOT_STARTED({ id, pm, rc }) {
      const isForbidden = rc === SDKCodes.QEL_SDK_INVALID_PERMISSION;
      report(id, ERROR, isForbidden ? getSdkErrStr(rc) : 'Audio Controls - could not record to file', { pm });
      takeRefusal(id, SinkAudioData);
    },
    VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED(id, code) {
      const isFull = code === SDKCodes.QEL_SDK_SUCCESS;
      const reason = isFull ? 'Wav file reached max size' : 'the file could not be written. Is the disk full?';
      report(id, isFull ? WARN : ERROR, `File Out stopped - ${reason}`, { notice: true });
      setRunning(id, SinkAudioData, false);
    },

    VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED({ id, pm, rc, audioFunctionId, fileStream, askedBy }) {
      const isOn = isStart(rc);
      takeFileAnswer(id, audioFunctionId);
      if (isOn && fileStream) takeFile(id, audioFunctionId, fileStream, isOfOther(askedBy));
      if (rc.sdkResponse) report(id, rc.sdkResponse.logLevel, rc.sdkResponse.message, { pm, notice: true });
      report(id, INFO, `Audio Controls - Stream from file ${isOn ? 'started' : 'stopped'}`, { pm });
      setRunning(id, audioFunctionId, isOn);
      setProgress(id, 0);
    },
    VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_NOT_STARTED({ id, pm, audioFunctionId }) {
      report(id, ERROR, 'Audio Controls - could not stream from file', { pm });
      setProgress(id, 0);
      takeRefusal(id, audioFunctionId);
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

/** The service may have given a recording another name. */
function takeFile(
  id: FunctionId,
  side: AudioFunctionType,
  { fileStreamName, repeat, selectedStreams }: AudioStreamFileInfo,
  isOther: boolean,
) {
  updateAudioSide(id, side, (audio) => {
    audio.fileChoice = isOther || isFunctionEnding(id) ? getFileChoice(audio) : undefined;
    Object.assign(audio.file, { path: fileStreamName, isRepeated: repeat });
    const chosen = selectedStreams.filter(({ isChecked }) => isChecked);
    const uses = chosen.flatMap(({ streamHandle, channel }): RouteUse | [] => {
      const stream = audio.streams.find((each) => each.streamHandle === streamHandle);
      return stream ? { route: FILE, streamId: stream.streamId, channels: channel === -1 ? [] : [channel] } : [];
    });
    audio.uses = [...audio.uses.filter(({ route }) => route !== FILE), ...uses];
  });
}

const takeFileAnswer = (id: FunctionId, side: AudioFunctionType) =>
  takeAnswer(id, side, ({ about }) => about === 'file');

/** Another program or an audio interface may have been faster: what it has begun since the request runs on. */
function takeRefusal(id: FunctionId, side: AudioFunctionType) {
  if (!isOverdue(takeFileAnswer(id, side))) setRunning(id, side, false);
}

/** The streams stay on the route, for another try or another file. */
function setRunning(id: FunctionId, side: AudioFunctionType, isRunning: boolean) {
  updateAudioSide(id, side, (audio) => {
    audio.file.isRunning = isRunning && isFunctionRunning(id); // it may have ended before the answer
    if (!audio.file.isRunning) restoreFileChoice(audio, side);
  });
}

/** Only emulators play files. */
function setProgress(id: FunctionId, percent: number) {
  if (isEmulator(id)) setFileProgress(id, percent);
}
