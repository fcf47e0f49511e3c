import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { Hub, RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import { defaultMonitorPMVexaA1 } from '~/shared/analyzers';
import { ControlConstants, NetworkType, type PersonalityModule } from '~/shared/enums';
import type { AnalyzerSession } from '~/shared/hub-reports';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { StandaloneInfo, StandaloneSession } from '~/shared/sdk-records';
import { clearEvents, monitorEvents } from './event-poller';
import { noteCaptureStart } from './marked-events';
import { runningMonitor, startStatusPoller, stopStatusPoller } from './status-poller';

/** The analyzer records on its SD card by itself; the ordinary pollers play a recorded session back. */

const { QEL_ANALYZER_CONTROL_START, QEL_ANALYZER_CONTROL_STOP } = ControlConstants;
const DONE = SDKCodes.QEL_SDK_SUCCESS;
const NO_SESSION = -1;

/** While the mode is on: what everybody was told of the card, and of the session that is connected. */
let standalone: Omit<NonNullable<AnalyzerSession['standalone']>, 'isPlaying'> | undefined;

export function standaloneState(): AnalyzerSession['standalone'] {
  return standalone && { ...standalone, isPlaying: Boolean(standalone.connected) && monitorEvents.isPlayingBack };
}

export function forgetStandalone() {
  standalone = undefined;
}

export const standaloneHandlers = {
  VEXA_ANALYZER_BMSA_ENABLE: ({ hub }, pm, isRest = false) => enable(hub, pm, isRest),

  async VEXA_ANALYZER_BMSA_DISABLE({ hub }, pm, isRest = false) {
    // Without the mode the pollers belong to an ordinary capture, which goes on.
    if (!runningMonitor.start) {
      stopStatusPoller();
      monitorEvents.stop();
    }
    forgetStandalone();
    try {
      await callSdk(sdk.vexaa2_sdk_monitor_standalone_disable, pm);
      hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_DISABLED, DONE);
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_NOT_DISABLED, { rc: codeOf(error), isRest });
    }
  },

  async VEXA_ANALYZER_BMSA_SESSION_CONNECT({ hub }, pm, newSession, oldSession) {
    console.log(`Calling BMSAConnect with new ${newSession} old ${oldSession}`);
    let isOldLeft = false;
    try {
      if (oldSession !== NO_SESSION && oldSession !== newSession) {
        await disconnectSession(pm);
        isOldLeft = true;
      }
      console.log(`Connecting BMSA ${newSession}`);
      const answer: StandaloneSession | undefined = await callSdk(
        sdk.vexaa2_sdk_monitor_standalone_connect,
        pm,
        newSession,
      );
      const session = answer ?? 0;
      if (standalone && standalone.connected?.sessionNum !== newSession) clearEvents(hub);
      hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_CONNECTED, DONE, newSession, session);
      if (standalone) standalone.connected = { sessionNum: newSession, session };
    } catch (error) {
      if (isOldLeft) {
        if (standalone) standalone.connected = undefined;
        hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_DISCONNECTED, DONE); // for those who have not asked
      }
      hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_NOT_CONNECTED, { sdkRtn: codeOf(error) });
      return;
    }
    // Only analyzers of the first generation have an SD card, whatever module the request names.
    startStatusPoller(hub, defaultMonitorPMVexaA1, NetworkType.Vexa_10);
  },

  async VEXA_ANALYZER_BMSA_SESSION_DISCONNECT({ hub }, pm, isRest = false) {
    if (!runningMonitor.start) stopStatusPoller(); // else it belongs to an ordinary capture, which goes on
    if (standalone) standalone.connected = undefined;
    try {
      await disconnectSession(pm);
      hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_DISCONNECTED, DONE);
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_NOT_DISCONNECTED, { rc: codeOf(error), isRest });
    }
  },

  async VEXA_ANALYZER_BMSA_CONTROL_START({ hub, sender }, pm, timeMs) {
    const code = await controlCapture(pm, QEL_ANALYZER_CONTROL_START, timeMs);
    if (code !== DONE) {
      sender.emit(ipcMessage.VEXA_ANALYZER_BMSA_CONTROL_NOT_STARTED, code);
      return;
    }
    hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_CONTROL_STARTED, code);
    monitorEvents.isPlayingBack = true;
  },

  async VEXA_ANALYZER_BMSA_CONTROL_STOP({ hub }, pm) {
    monitorEvents.stop();
    const code = await controlCapture(pm, QEL_ANALYZER_CONTROL_STOP, 0);
    monitorEvents.isPlayingBack = false;
    if (code === DONE) hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_CONTROL_STOPPED, code);
    else hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_CONTROL_NOT_STOPPED, code);
  },

  async VEXA_ANALYZER_BMSA_SD_CARD_CLEAR({ hub, sender }, pm, isStandalone) {
    console.log('Erase SD Card');
    try {
      await callSdk(sdk.vexa_analyzer_monitor_reset, 0, 1);
    } catch (error) {
      sender.emit(ipcMessage.VEXA_ANALYZER_BMSA_SD_CARD_NOT_CLEARED, codeOf(error));
      return;
    }
    hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_SD_CARD_CLEARED, DONE);
    if (!isStandalone) return;

    forgetStandalone();
    stopStatusPoller();
    monitorEvents.stop();
    try {
      await callSdk(sdk.vexaa2_sdk_monitor_standalone_disable, pm);
      hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_DISCONNECTED, DONE);
    } catch (error) {
      const answer = { disconnectRc: codeOf(error), isRest: false };
      hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_NOT_DISCONNECTED, answer);
    }
  },

  async VEXA_ANALYZER_BMSA_SETUP({ sender }, pm, upStream, dnStream, numUpStreams, numDnStreams) {
    try {
      const streams = { upStream, dnStream, numUpStreams, numDnStreams };
      await callSdk(sdk.vexaa2_sdk_monitor_standalone_setup, pm, streams);
      console.log(`BMSA Streams setup succeeded ${DONE}`);
      sender.emit(ipcMessage.VEXA_ANALYZER_BMSA_SETUP_SUCCESS, DONE);
    } catch (error) {
      const { code, isRefused } = failureOf(error);
      if (isRefused) console.error(`BMSA setup failed ${code}`);
      else console.log(`BMSA Streams setup failed ${code}`);
      sender.emit(ipcMessage.VEXA_ANALYZER_BMSA_SETUP_FAILED, code);
    }
  },
} satisfies Partial<RequestHandlers>;

/** The mode is on only with a card that can be used. */
async function enable(hub: Hub, pm: PersonalityModule, isRest: boolean) {
  try {
    await callSdk(sdk.vexaa2_sdk_monitor_standalone_enable, pm);
  } catch (error) {
    hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_NOT_ENABLED, { rc: codeOf(error), isRest });
    return;
  }
  let card: StandaloneInfo | undefined;
  try {
    const reading = callSdk(sdk.vexaa2_sdk_monitor_standalone_info, pm);
    noteCaptureStart();
    card = await reading;
  } catch (error) {
    const rc = codeOf(error);
    switchOff(pm);
    hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_NOT_ENABLED, { rc, isRest });
    return;
  }
  if (isUnusable(card)) {
    switchOff(pm);
    hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_NOT_ENABLED, { rc: DONE, isRest, bmsaErrors: card?.error });
    return;
  }
  // Asked for once more, the mode leaves the session that is connected.
  standalone = { ...standalone, card: card ?? 0 };
  hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_ENABLED, DONE, standalone.card);
}

/** A full card is no obstacle: its sessions can be played back. */
function isUnusable(card: StandaloneInfo | undefined) {
  const { incompatibleCard, incorrectCardFormat, undetectedCard } = card?.error ?? {};
  return Boolean(incompatibleCard || incorrectCardFormat || undetectedCard);
}

/** After a failed enable. Nobody waits for it, and nothing can be done when it fails as well. */
function switchOff(pm: PersonalityModule) {
  forgetStandalone();
  callSdk(sdk.vexaa2_sdk_monitor_standalone_disable, pm).catch(codeOf);
}

function disconnectSession(pm: PersonalityModule) {
  console.log('Disconnecting BMSA session');
  return callSdk(sdk.vexaa2_sdk_monitor_standalone_disconnect, pm);
}

async function controlCapture(pm: PersonalityModule, control: ControlConstants, timeMs: number): Promise<number> {
  try {
    await callSdk(sdk.vexaa2_sdk_monitor_standalone_control, pm, control, timeMs);
    return DONE;
  } catch (error) {
    const { code, isRefused } = failureOf(error);
    return isRefused ? code : SDKCodes.QEL_SDK_FAILED;
  }
}
