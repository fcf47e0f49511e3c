/*
 * Turns the hub's answers about audio interface files into user reports and changes of the audio
 * store. A saved file updates the file locations, an applied one goes through takeInterface, and a
 * stopped one resets its sides. Answers to the user's own requests pass through settleInterface,
 * while those to others are mostly taken directly and with fewer notices. Levels and streams are
 * brought in before the interface itself, since the interface refers to these streams.
 * takeInterface and takeInterfaceChanges are also exported for callers that already hold an
 * applied interface.
 */
import type { AudioLevelsPayload } from '~/shared/audio';
import { AudioFunctionType, type FunctionId, LogLevels } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { fs, ipc, path } from '~/ui/bridge/bridge';
import { isOfOther, listenToHub } from '~/ui/bridge/listen';
import { CvnButton2 } from '~/ui/kit/react';
import { followAppliedInterface, takeAppliedInterface } from '~/ui/state/audio/applied-interface';
import { getAudioInterfaceFileLocation, setAudioInterfaceFileLocation } from '~/ui/state/audio/interface-file';
import { settleInterface } from '~/ui/state/audio/route-request';
import { changeAudioSide, resetSide, updateAudioSide } from '~/ui/state/audio/store';
import { getSides } from '~/ui/state/audio/streams';
import { projectStore } from '~/ui/state/project/store';
import { report } from '~/ui/state/report';
import { isFunctionEnding, isFunctionRunning } from '~/ui/state/running';
import { takeLevels } from './audio-levels';

const { ERROR, WARN, INFO } = LogLevels;
const { SinkAudioData } = AudioFunctionType;

type Applied = HubReports['VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED'][0];

/** Follows what becomes of audio interface files, whoever has them saved, applied or stopped. */
export function startAudioInterfaces() {
  // The return value ends the listening, so the caller has to keep it for as long as the answers
  // matter.
  return listenToHub({
    VEXA_ANALYZER_AUDIO_INTERFACE_SAVED({ rc, id, audioFunctionId, userPath, askedBy }) {
      // A SAVED answer can still carry a failing rc. It then ends like NOT_SAVED, and no file
      // location is touched.
      if (rc !== SDKCodes.QEL_SDK_SUCCESS) return reportFailure(id, 'saved', rc);
      const isOfUser = !isOfOther(askedBy);
      // The snapshot of a script must not become the file that the user saves to.
      const hasFile = (side: AudioFunctionType) =>
        getAudioInterfaceFileLocation(id, side, projectStore.getState().projectState) !== '';
      for (const side of getSides(id, audioFunctionId)) {
        // The user's own save replaces the location on each side. Another's save only fills the
        // sides without one: if the sink has a file and the source has none, userPath goes to the
        // source alone.
        if (isOfUser || !hasFile(side)) setAudioInterfaceFileLocation(id, side, userPath);
      }
      report(id, INFO, 'Audio Interfaces saved successfully', { notice: isOfUser });
    },
    VEXA_ANALYZER_AUDIO_INTERFACE_NOT_SAVED: ({ rc, id }) => reportFailure(id, 'saved', rc),

    VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED(answer) {
      const { rc, id, isAudioInterfaceEmpty } = answer;
      const isOfUser = !isOfOther(answer.askedBy); // the notices of a busy script would cover what he works with
      // With a failing rc, only the user who asked is told, as an error where the interface came
      // back empty and otherwise as a warning. The interface is still taken below, whatever rc
      // says.
      if (rc === SDKCodes.QEL_SDK_SUCCESS) {
        report(id, INFO, `Audio Interfaces applied - ${getSdkErrStr(rc)}`, { notice: isOfUser });
      } else if (isOfUser) {
        reportNotApplied(answer, isAudioInterfaceEmpty ? ERROR : WARN);
      }
      settle(answer, () => {
        if (isFunctionRunning(id)) takeInterface(answer); // else it has ended meanwhile, and begins afresh the next time
      });
    },
    // Nothing was applied, so no streams, levels or uses are taken here. The sides only get the rc
    // as their applyStatus, inside settleInterface, whoever has asked.
    VEXA_ANALYZER_AUDIO_INTERFACE_NOT_APPLIED(answer) {
      const { rc, id, audioFunctionId } = answer;
      reportNotApplied(answer, ERROR);
      settleInterface(id, () => {
        for (const side of getSides(id, audioFunctionId)) changeAudioSide(id, side, { applyStatus: rc });
      });
    },

    VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED(answer) {
      const { rc, id, audioFunctionId, audioLevels } = answer;
      const isStopped = rc === SDKCodes.QEL_SDK_SUCCESS;
      // A success is reported whoever asked for the stop, a failure only when it answers the user.
      if (isStopped) report(id, INFO, 'Audio Interfaces stopped successfully');
      else if (!isOfOther(answer.askedBy)) reportFailure(id, 'stopped', rc);
      settle(answer, () => {
        // Levels are taken even if the stop has failed. They come before the reset, so that
        // resetSide works on a side that has the newest streams.
        takeNewLevels(id, audioLevels);
        // After a failed stop the loop runs over an empty list, and the sides keep their routes
        // and status.
        for (const side of isStopped ? getSides(id, audioFunctionId) : []) {
          updateAudioSide(id, side, (audio) => {
            resetSide(audio);
            // Written after resetSide, so that the rc stands whatever the reset does to the
            // status.
            audio.applyStatus = rc;
          });
        }
      });
    },
    VEXA_ANALYZER_AUDIO_INTERFACE_NOT_STOPPED({ rc, id }) {
      reportFailure(id, 'stopped', rc);
      // Called without a callback: the request is over, but the answer brings nothing for the
      // store.
      settleInterface(id);
    },
  });
}

/** The user may still wait for the answer to his own request. */
function settle({ id, askedBy }: Pick<Applied, 'id' | 'askedBy'>, takeAnswer: () => void) {
  // Another's answer is taken at once and must not end the user's request, which may still be
  // open. His own goes through settleInterface, which gets takeAnswer to run.
  if (isOfOther(askedBy)) takeAnswer();
  else settleInterface(id, takeAnswer);
}

/**
 * The order counts: streams and levels first, then each side's part of the interface. The caller
 * has to make sure that the function is still running, as the APPLIED handler does.
 */
export function takeInterface(applied: Applied) {
  const { id, rc, audioLevels, askedBy } = applied;
  const isOfUser = !isOfOther(askedBy);
  takeNewLevels(id, audioLevels); // with the streams that the interface names
  for (const ofSide of separate(applied)) {
    // The flag is true only for an interface that the user asked for himself, and only while the
    // function is not about to end.
    takeAppliedInterface(ofSide, isOfUser && !isFunctionEnding(id));
    if (isOfUser) changeAudioSide(id, ofSide.side, { applyStatus: rc }); // others have other files
  }
}

/** For audio that the window knows already: it may have missed changes. */
export function takeInterfaceChanges(applied: Applied) {
  // Unlike takeInterface, this leaves applyStatus alone and does not ask who has applied the
  // interface.
  takeNewLevels(applied.id, applied.audioLevels);
  for (const ofSide of separate(applied)) followAppliedInterface(ofSide);
}

/**
 * Gives one entry for each side that getSides names. An interface with a 'sink' key holds two
 * parts, and each side gets its own; one without that key is a single interface and is handed over
 * whole.
 */
function separate({ id, audioFunctionId, audioInterface }: Applied) {
  return getSides(id, audioFunctionId).map((side) => {
    const name = side === SinkAudioData ? 'sink' : 'source';
    return { id, side, audioInterface: 'sink' in audioInterface ? audioInterface[name] : audioInterface };
  });
}

/** Nothing, when the analyzer could not read them. */
function takeNewLevels(id: FunctionId, levels: Partial<AudioLevelsPayload>) {
  // Both lists are needed, since takeLevels stores them together. An empty array is truthy and
  // therefore counts as read, so it does replace the former streams.
  if (levels.streams && levels.dbs) takeLevels(id, { streams: levels.streams, dbs: levels.dbs });
}

// ------------------------------------------------------------------------------------------------------------- reports

function reportFailure(id: FunctionId, what: 'saved' | 'stopped', rc: number) {
  report(id, ERROR, `Audio Interfaces not ${what} - ${getSdkErrStr(rc)}`);
}

type Answer = Pick<Applied, 'rc' | 'id' | 'audioFunctionId' | 'outFilename'>;

/** The analyzer may have written down what was wrong with each entry. */
function reportNotApplied({ rc, id, audioFunctionId: side, outFilename: file = '' }: Answer, level: LogLevels) {
  // The extension is tested first, so the file system is asked only about .json files. The
  // comparison heeds case: "result.JSON" gets no button. Without results, content is false and the
  // notice has just its message.
  const hasResults = path.extname(file) === '.json' && fs.exists(file); // a script may name any other file
  report(id, level, `Audio Interfaces not applied - ${getSdkErrStr(rc)}`, {
    notice: true,
    content: hasResults && (
      <CvnButton2
        id={`audio-interface-apply-toastie-button-${id}-${side}`}
        size="xs"
        kind="tertiary"
        title={file}
        onClick={(event) => {
          event.preventDefault();
          // The promise can be dropped here because openResults catches its own failures.
          void openResults(file);
        }}
      >
        View Results
      </CvnButton2>
    ),
  });
}

async function openResults(file: string) {
  try {
    // Opening can fail in two ways: the call answers with success false and an error, or the call
    // itself rejects. Both end in the console, so the notice stays as it is.
    const { success, error } = await ipc.invoke(ipcMessage.SHELL_OPEN_PATH, file);
    if (!success) console.error('Failed to open file:', error);
  } catch (error) {
    console.error('Error opening file:', error);
  }
}
