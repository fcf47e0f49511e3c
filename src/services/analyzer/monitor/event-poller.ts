import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { toMonitorPayload } from '~/services/analyzer/audio/levels';
import { endedRecording, RecordingWatch } from '~/services/analyzer/audio/recording-watch';
import { isDatabaseBehind } from '~/services/analyzer/database-feed';
import { Job, type Run } from '~/services/analyzer/job';
import type { Hub } from '~/services/analyzer/requests';
import { callSdk, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import { WAIT_AUDIO_LEVELS_MS, WAIT_EVENT_DATA_MS } from '~/shared/constants';
import { ControlConstants, EventTableKind, FunctionId, PersonalityModule } from '~/shared/enums';
import { mapEventToTableFormat } from '~/shared/event-decoding';
import { newCaptureEvent } from '~/shared/event-markers';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import { markBusEvents, newSessionOf } from './marked-events';
import { TunnelEvents, type TunnelFlags } from './tunnel-events';

/** The most that one call fetches. */
const QEL_ANALYZER_MONITOR_MAX_EVENTS = 1024;

/** Tables and event database hold one capture, or what was played of one session of the SD card. */
export function clearEvents(hub: Hub) {
  hub.emit(ipcMessage.DATABASE_CONTENT_EVENT_DELETE);
  hub.emit(ipcMessage.DATABASE_CONTENT_SPI_EVENT_DELETE);
  hub.emit(ipcMessage.DATABASE_CONTENT_ENET_EVENT_DELETE);
  hub.emit(ipcMessage.DATABASE_CONTENT_MAILBOX_EVENT_DELETE);
}

/** Fetches what the monitor captures, and its audio levels, for all clients. */
class EventPoller {
  /** The events belong to a session of the SD card. The poller need not run yet. */
  isPlayingBack = false;
  isBeingRestarted = false;
  /** Tells the clients when the analyzer ends a recording into a file by itself. */
  readonly fileOut = new RecordingWatch({
    readStatus: () => callSdk(sdk.vexaa2_sdk_monitor_audio_file_out_status, this.#pm),
    stop: () => callSdk(sdk.vexaa2_sdk_monitor_audio_file_out_stop, this.#pm),
    reportEnd: (code) => this.#hub.emit(ipcMessage.VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED, FunctionId.BusMonitor, code),
  });
  readonly #job = new Job();
  readonly #tunnels = new TunnelEvents();
  #hub!: Hub;
  #pm = PersonalityModule.PM1;
  /** The capture that the last bus events belonged to; -1 for none. */
  #sessionId = -1;
  /** Bus events that still wait in the analyzer; undefined when it gave no answer. */
  #numPending: number | undefined;
  /** What waits is fetched from the bus and from its tunnels in turn. */
  #isBusTurn = false;

  get isRunning() {
    return this.#job.isRunning;
  }

  /**
   * A poller that runs goes on with the new capture, so that no event gets lost in between. On another module it begins
   * anew: what the old one still answers belongs to nothing any more.
   */
  start(hub: Hub, pm: PersonalityModule, tunnels: TunnelFlags) {
    if (this.isRunning && pm !== this.#pm) this.stop();
    this.#hub = hub;
    this.#pm = pm;
    this.#tunnels.start(tunnels);
    this.#job.start((run) =>
      Promise.all([run.repeat(() => this.#readAudioLevels(run), WAIT_AUDIO_LEVELS_MS), this.#followEvents(run)]),
    );
  }

  /** The analyzer itself goes on. */
  stop() {
    this.#job.stop();
    this.isPlayingBack = false;
    this.#tunnels.stop();
    this.fileOut.stop();
    this.#sessionId = -1;
  }

  /** The monitor was started again, which has ended the recording of the capture before. */
  endRecording(hub: Hub) {
    if (!this.fileOut.isRecording) return;
    this.fileOut.stop();
    hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED, {
      ...endedRecording,
      id: FunctionId.BusMonitor,
      pm: this.#pm,
    });
  }

  async #readAudioLevels(run: Run) {
    try {
      const levels = await run.wait(callSdk(sdk.vexaa2_sdk_monitor_audio_level, this.#pm));
      this.#hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED, toMonitorPayload(levels), this.#pm);
      this.#hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_SESSION_ID, levels.sessionID);
    } catch (error) {
      codeOf(error); // the next levels are a quarter of a second away
    }
  }

  /** Fetches in the pause what one answer leaves behind, or a busy bus would get ever further ahead, and lose its end. */
  async #followEvents(run: Run) {
    for (;;) {
      await run.wait(this.#readEvents(run));
      const endMs = performance.now() + WAIT_EVENT_DATA_MS;
      const mayGoOn = () => !this.isBeingRestarted && performance.now() < endMs && !isDatabaseBehind();
      while (mayGoOn() && (await run.wait(this.#readMore(run))));
      await run.pause(Math.max(0, endMs - performance.now()));
    }
  }

  /** One more answer; false when nothing waits that is worth one. */
  async #readMore(run: Run) {
    const isBusWaiting = (this.#numPending ?? 0) >= QEL_ANALYZER_MONITOR_MAX_EVENTS;
    this.#isBusTurn = isBusWaiting && !this.#isBusTurn;
    if (!this.#isBusTurn) return (await this.#tunnels.fetchNext(run, this.#pm, this.#hub)) || isBusWaiting;
    await this.#readBusEvents(run);
    return true;
  }

  async #readEvents(run: Run) {
    if (this.isBeingRestarted) return;
    const isAtEnd = this.isPlayingBack && (await run.wait(this.#readStandaloneTime(run))) === 0;
    await run.wait(this.#readBusEvents(run));
    if (isAtEnd && !this.#numPending) {
      this.#endPlayback();
      return;
    }
    if (this.isBeingRestarted) return;
    await run.wait(this.#tunnels.fetch(run, this.#pm, this.#hub));
    if (this.#numPending !== undefined) await run.wait(this.fileOut.look(run));
  }

  async #readBusEvents(run: Run) {
    this.#numPending = undefined;
    try {
      const blocks = await run.wait(callSdk(sdk.vexaa2_sdk_monitor_log_get, this.#pm, QEL_ANALYZER_MONITOR_MAX_EVENTS));
      const events = markBusEvents(blocks, this.isPlayingBack);
      const newSession = newSessionOf(blocks, this.#sessionId, 2);
      if (newSession !== undefined) {
        this.#sessionId = newSession;
        events.unshift(newCaptureEvent);
      }
      if (events.length > 0) {
        const rows = mapEventToTableFormat(events, EventTableKind.MONITOR_EVENT);
        this.#hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED, this.#sessionId, rows);
        this.#hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW, events);
      }
      this.#numPending = blocks.at(-1)?.pendingEvents ?? 0;
    } catch (error) {
      codeOf(error); // what could not be fetched now is there for the next pass
    }
  }

  /** Only while a session of the SD card is played back; 0 once its end is reached. */
  async #readStandaloneTime(run: Run) {
    try {
      const answer = await run.wait(callSdk(sdk.vexaa2_sdk_monitor_standalone_time, this.#pm));
      const timeMs = Number.parseInt(String(answer), 10) || 0;
      if (timeMs !== 0) this.#hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_TIME_FOUND, timeMs);
      return timeMs;
    } catch (error) {
      const { code, isRefused } = failureOf(error);
      this.#job.stop(); // what is known of the capture stays: the status poller starts the next run
      const reported = isRefused ? code : SDKCodes.QEL_SDK_FAILED;
      this.#hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_EVENT_DATA_NOT_RETRIEVED, reported);
      return undefined;
    }
  }

  /** Only when everything was fetched: the last events of a session are often those that it was recorded for. */
  #endPlayback() {
    this.stop();
    this.#stopPlayback();
    this.#hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_TIME_FOUND, 0);
  }

  #stopPlayback() {
    const report = (code: number, ended: string) => {
      if (code === SDKCodes.QEL_SDK_SUCCESS) {
        this.#hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_CONTROL_STOPPED, code);
      } else {
        console.error(`Failed to stop monitor after end of ${ended} ${code}`);
        this.#hub.emit(ipcMessage.VEXA_ANALYZER_BMSA_CONTROL_NOT_STOPPED, code);
      }
    };
    const { QEL_ANALYZER_CONTROL_STOP } = ControlConstants;
    // Called directly, so that clients hear of a refusal before they hear that the time is 0.
    const refusal = sdk.vexaa2_sdk_monitor_standalone_control(
      (code) => report(code, 'session'),
      this.#pm,
      QEL_ANALYZER_CONTROL_STOP,
      0,
    );
    if (refusal !== SDKCodes.QEL_SDK_SUCCESS) report(refusal, 'standalone session');
  }
}

/** One monitor runs at a time. */
export const monitorEvents = new EventPoller();
