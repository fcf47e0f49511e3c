import { getAnalyzerByType } from '~/shared/analyzers';
import { clearStreamsUsed } from '~/shared/audio-streams';
import { AudioFunctionType, FunctionId, LogLevels, MonitorOperationModes } from '~/shared/enums';
import type { AnalyzerSession } from '~/shared/hub-reports';
import { getCardErrStr, getTextsOfSet } from '~/shared/sdk-codes';
import { isOfOther, listenToHub } from '~/ui/bridge/listen';
import { endAudio, resetSide, updateAudioSide } from '~/ui/state/audio/store';
import { deviceStore } from '~/ui/state/device/store';
import { clearEvents, MONITOR_TABLES } from '~/ui/state/events';
import { defaultSession } from '~/ui/state/monitor/defaults';
import { changeSession, changeStandalone, forgetCard } from '~/ui/state/monitor/standalone';
import { monitorStore } from '~/ui/state/monitor/store';
import { report } from '~/ui/state/report';
import { endMonitor } from './endings';
import { getTransceiverOn, toWholeNumber, updateMonitor } from './monitor-answers';
import { keepModeInProject } from './monitor-project';

const { BusMonitor } = FunctionId;
const { ERROR, WARN, INFO } = LogLevels;

const CARD_WARNINGS = {
  fullCard: 'Card Full. No more data can be recorded\n',
  maxSessionsReached: 'Maximum number of sessions reached in SD card',
};
const SESSION_WARNINGS = {
  powerOff: 'Power off detected in session\n',
  maxTriggersReached: 'Maximum number of triggers reached in session\n',
  maxDiscoveries: 'Maximum number of discoveries reached in session\n',
};

// The analyzer may take a card or a session without telling anything about it.
const UNREPORTED_CARD = {
  schema: -1,
  numSessions: 0,
  sessionsDuration: [],
  error: {
    undetectedCard: false,
    incorrectCardFormat: false,
    incompatibleCard: false,
    fullCard: false,
    maxSessionsReached: false,
  },
};
const UNREPORTED_SESSION = {
  error: { maxDiscoveries: false, maxTriggersReached: false, powerOff: false },
  triggers: [],
};

const NO_SESSIONS = { numSessions: 0, sessions: [] };

const { getState } = monitorStore;

/** Follows recording on the analyzer's SD card, and the playing back of what it holds. */
export function listenToStandalone() {
  return listenToHub({
    VEXA_ANALYZER_BMSA_ENABLED(_code, card) {
      if (card) warn(getTextsOfSet(CARD_WARNINGS, card.error));
      report(BusMonitor, INFO, 'Standalone enabled');
      keepModeInProject(MonitorOperationModes.QEL_ANALYZER_STANDALONE);
      // A script may ask for the mode once more while a session plays.
      takeCard(card, getState().monitorConnectedStatus.isCapturing);
    },
    VEXA_ANALYZER_BMSA_NOT_ENABLED({ bmsaErrors, askedBy }) {
      const reasons = bmsaErrors ? ` ${getCardErrStr(bmsaErrors)}` : '';
      if (!isOfOther(askedBy)) report(BusMonitor, ERROR, `Could not enable Bus Monitor Standalone!${reasons}`);
      if (isLive()) return;
      endMonitor();
      changeStandalone({ ...NO_SESSIONS, ...(bmsaErrors && { errors: bmsaErrors }) });
    },
    VEXA_ANALYZER_BMSA_DISABLED() {
      report(BusMonitor, INFO, 'Standalone disabled');
      leaveStandalone();
    },
    VEXA_ANALYZER_BMSA_NOT_DISABLED({ askedBy }) {
      if (!isOfOther(askedBy)) report(BusMonitor, ERROR, '- Could not disable standalone!');
      leaveStandalone();
    },

    VEXA_ANALYZER_BMSA_SESSION_CONNECTED(_code, sessionNum, session) {
      if (session) warn(getTextsOfSet(SESSION_WARNINGS, session.error));
      report(BusMonitor, INFO, 'Standalone Session Connected');
      takeCardSession({ sessionNum, session });
    },
    VEXA_ANALYZER_BMSA_SESSION_NOT_CONNECTED() {
      report(BusMonitor, ERROR, 'Could not connect to Standalone Session!');
      changeStandalone({ currSession: defaultSession });
    },
    VEXA_ANALYZER_BMSA_SESSION_DISCONNECTED() {
      report(BusMonitor, INFO, 'Standalone Session disconnected');
      endCardSession();
    },
    VEXA_ANALYZER_BMSA_SESSION_NOT_DISCONNECTED({ askedBy }) {
      if (!isOfOther(askedBy)) report(BusMonitor, ERROR, 'Standalone Session - Could not disconnect!');
      endCardSession();
    },

    VEXA_ANALYZER_BMSA_SD_CARD_CLEARED() {
      report(BusMonitor, INFO, 'SD Card Cleared', { notice: true });
      endCard();
    },
    VEXA_ANALYZER_BMSA_SD_CARD_NOT_CLEARED() {
      report(BusMonitor, ERROR, 'SD Card Failed to clear');
      endCard();
    },

    VEXA_ANALYZER_BMSA_CONTROL_STARTED() {
      report(BusMonitor, INFO, '- Capturing audio and event traffic data');
      updateMonitor({ isCapturing: true });
    },
    VEXA_ANALYZER_BMSA_CONTROL_NOT_STARTED() {
      report(BusMonitor, INFO, '- Unable to capture audio and event traffic data');
      if (!isLive()) updateMonitor({ isCapturing: false });
    },
    VEXA_ANALYZER_BMSA_CONTROL_STOPPED() {
      report(BusMonitor, INFO, '- Stopped capturing audio and event traffic data');
      endPlayback();
    },
    VEXA_ANALYZER_BMSA_CONTROL_NOT_STOPPED() {
      report(BusMonitor, INFO, '- Unable to stop capturing audio and event traffic data');
      endPlayback();
    },
  });
}

type Standalone = NonNullable<AnalyzerSession['standalone']>;

/**
 * The mode as the window finds it. While the same session is connected, its events stay, and the time that was chosen there.
 * Answers whether it is another one.
 */
export function takeStandalone({ card, connected, isPlaying }: Standalone) {
  const { sessionNum } = getState().standalone.currSession;
  const { isConnected, isCapturing } = getState().monitorConnectedStatus;
  if (!isConnected) keepModeInProject(MonitorOperationModes.QEL_ANALYZER_STANDALONE);
  takeCard(card, isPlaying);
  if (connected?.sessionNum === sessionNum) {
    if (isCapturing && !isPlaying) endPlayback();
    return false;
  }
  endCardSession();
  if (!connected) return false;
  clearEvents(...MONITOR_TABLES);
  takeCardSession(connected);
  return true;
}

function takeCard(card: Standalone['card'], isPlaying: boolean) {
  const { schema, numSessions, sessionsDuration = [], error } = card || UNREPORTED_CARD;
  // The answer does not name the module, and the project may be another one than that of the request.
  const pm = getAnalyzerByType(deviceStore.getState().deviceState.analyzerType).pm.defaultMonPm;
  updateMonitor({
    isConnected: true,
    isStandalone: true,
    isCapturing: isPlaying,
    pm,
    transceiver: getTransceiverOn(pm),
  });
  const sessions = numSessions ? sessionsDuration.map((duration) => toWholeNumber(duration, 0)) : [];
  changeStandalone({ schema, numSessions, sessions, errors: error });
}

function takeCardSession({ sessionNum, session }: NonNullable<Standalone['connected']>) {
  const { error, triggers = [] } = session || UNREPORTED_SESSION;
  changeSession({
    sessionNum,
    enabled: true,
    time: 0,
    timeError: false,
    errors: error,
    triggers: triggers.map(({ Start, End }) => ({ start: toWholeNumber(Start, -1), end: toWholeNumber(End, -1) })),
  });
}

function warn(texts: string[]) {
  if (texts.length > 0) report(BusMonitor, WARN, texts.join(''), { notice: true, statusBar: false });
}

function endCardSession() {
  changeStandalone({ currSession: defaultSession });
  if (!isLive()) endAudio(BusMonitor);
}

/** The streams stay on show, but nothing is done with them. */
function endPlayback() {
  if (isLive()) return;
  updateMonitor({ isCapturing: false });
  updateAudioSide(BusMonitor, AudioFunctionType.SinkAudioData, (audio) => {
    resetSide(audio);
    clearStreamsUsed(audio.streams);
  });
}

/** A live capture goes on, whatever scripts and other programs ask for about standalone mode and its sessions. */
function isLive() {
  const { isConnected, isStandalone } = getState().monitorConnectedStatus;
  return isConnected && !isStandalone;
}

export function leaveStandalone() {
  if (isLive()) return;
  endMonitor();
  changeStandalone({ ...NO_SESSIONS, currSession: defaultSession });
}

/** Clearing the card also ends standalone mode. */
function endCard() {
  if (!isLive()) endMonitor();
  forgetCard();
}
