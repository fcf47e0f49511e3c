import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { readEmulatorLevels } from '~/services/analyzer/audio/emulator-levels';
import { endedRecording, RecordingWatch } from '~/services/analyzer/audio/recording-watch';
import { Job, JobsByFunction, type Run } from '~/services/analyzer/job';
import type { Hub } from '~/services/analyzer/requests';
import { callSdk, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import { WAIT_AUDIO_DATA_MS, WAIT_AUDIO_LEVELS_MS, WAIT_EMULATOR_EVENTS_MS, WAIT_STATUS_MS } from '~/shared/constants';
import type { EmulatorRequest } from '~/shared/emulator';
import { AnalyzerType, AudioFunctionType, ControlConstants, EmulatorType, type FunctionId } from '~/shared/enums';
import { mapLogEventsToTableFormat } from '~/shared/event-decoding';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import { getNetworkType } from '~/shared/transceivers';
import { moduleOf } from './module-of';
import { reportNetworkFile } from './network-file-info';

const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;

export const emulatorEvents = new JobsByFunction<EventPoller>();

/** How an emulator was started. */
interface EmulatorStart {
  analyzerType?: AnalyzerType;
  emulator: EmulatorRequest;
  logEnabled: boolean;
  /** Everybody has been told already what stands in the network file. */
  hasDatInfo: boolean;
}

export function startEventPoller(id: FunctionId, start: EmulatorStart, hub: Hub) {
  const poller = emulatorEvents.get(id) ?? new EventPoller(id, start, hub);
  emulatorEvents.set(id, poller);
  poller.start(start);
}

/** Brings what an emulator produces by itself to the clients: configuration log, levels, interrupts, ends of files. */
class EventPoller {
  readonly fileOut = new RecordingWatch({
    readStatus: () => callSdk(sdk.vexaa2_sdk_emulator_audio_file_out_status, this.#power),
    stop: () => callSdk(sdk.vexaa2_sdk_emulator_audio_file_out_stop, this.#power),
    reportEnd: (code) => this.hub.emit(ipcMessage.VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED, this.id, code),
  });
  isBeingRestarted = false;
  readonly #job = new Job();
  readonly #power: number;
  #isLoggingEnabled = false;
  /** The emulator has been started with the log on or off, so that the log needs no request of its own. */
  #isNewlyConnected = true;
  /** The log counts its time from here. */
  #startTime = new Date();
  /** The playback whose end by itself is waited for: another one for each. */
  #fileIn?: object;

  constructor(
    private readonly id: FunctionId,
    private current: EmulatorStart,
    private readonly hub: Hub,
  ) {
    this.#power = moduleOf(id);
  }

  /** A poller that runs begins anew: the emulator's time starts again, and its files have ended. */
  start(start: EmulatorStart) {
    if (this.#job.isRunning) this.#leave();
    this.current = start;
    this.#isLoggingEnabled = start.logEnabled;
    this.#startTime = new Date();
    this.fileOut.stop();
    this.#job.start((run) => {
      const loops = [
        this.#followFileIn(run),
        run.repeat(() => this.#retrieveAudioLevels(run), WAIT_AUDIO_LEVELS_MS),
        this.#followLogAndFileOut(run),
        this.#followInterrupts(run),
      ];
      if (this.#isMain && !start.hasDatInfo) run.aside(reportNetworkFile(this.hub, this.id, this.#power));
      return Promise.all(loops);
    });
  }

  stop() {
    this.#leave();
    if (this.#isLoggingEnabled) this.setLogging(false);
  }

  #leave() {
    this.#job.stop();
    this.#isNewlyConnected = true;
    this.fileOut.stop();
    this.#fileIn = undefined;
  }

  /** The emulator was started again, which has ended its files. */
  endFiles() {
    if (this.fileOut.isRecording) {
      const ended = { ...endedRecording, id: this.id, pm: this.#power };
      this.hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED, ended);
    }
    if (this.#fileIn) this.#reportPlaybackEnd();
    this.fileOut.stop();
    this.stopFileIn();
  }

  setLogging(isLogging: boolean) {
    this.#isLoggingEnabled = isLogging;
    this.#emulatorLogControl(isLogging ? START : STOP).then(
      () => console.log(`Emulator LOG ${isLogging ? 'started' : 'stopped'} 0`),
      (error) => {
        if (codeOf(error) === SDKCodes.QEL_SDK_NOT_CONNECTED) return; // the log has gone with the analyzer
        console.error(`Emulator LOG failed to ${isLogging ? 'start' : 'stop'} ${codeOf(error)}`);
      },
    );
  }

  get isPlayingFile() {
    return this.#fileIn !== undefined;
  }

  startFileIn() {
    this.#fileIn = {};
  }

  stopFileIn() {
    this.#fileIn = undefined;
  }

  get #isMain() {
    return this.current.emulator.emulatorType === EmulatorType.MAIN;
  }

  /** Only a main node keeps a log. */
  async #emulatorLogControl(control: ControlConstants) {
    if (this.#isMain) await callSdk(sdk.vexaa2_sdk_emulator_log_control, this.#power, control);
  }

  async #retrieveAudioLevels(run: Run) {
    try {
      const levels = await run.wait(readEmulatorLevels(this.current.emulator.powerMode, this.id));
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_AUDIO_LEVELS_RETRIEVED, levels, this.id);
    } catch (error) {
      console.error(`Audio Levels failed ${codeOf(error)}`);
    }
  }

  async #followLogAndFileOut(run: Run) {
    const needsLogStart = this.#isLoggingEnabled && !this.#isNewlyConnected;
    if (this.#isLoggingEnabled) this.#isNewlyConnected = false;
    try {
      if (needsLogStart) await run.wait(this.#emulatorLogControl(START));
    } catch (error) {
      console.error(`Emulator Event Loop failed to start ${codeOf(error)}`);
      return;
    }
    await run.repeat(async () => {
      await this.#retrieveLogData(run);
      await this.fileOut.look(run);
    }, WAIT_EMULATOR_EVENTS_MS);
  }

  /** An analyzer that refuses to give its log has lost the emulator: the poller ends. */
  async #retrieveLogData(run: Run) {
    if (!this.#isMain || !this.#isLoggingEnabled || this.isBeingRestarted) return;
    const { id } = this;
    try {
      const log = await run.wait(callSdk(sdk.vexaa2_sdk_emulator_log_get, this.#power));
      if (!this.#isLoggingEnabled) return;
      const events = mapLogEventsToTableFormat(log, id, this.#startTime);
      if (events.length === 0) return;
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_LOG_TO_DATABASE, events);
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_LOG_DATA_RETRIEVED, { events, id });
    } catch (error) {
      const { code, isRefused } = failureOf(error);
      if (!isRefused) return;
      this.#job.stop();
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_LOG_DATA_NOT_RETRIEVED, { rc: code, id });
      throw error; // nothing of this pass may follow
    }
  }

  async #followInterrupts(run: Run) {
    for (;;) {
      const isRead = await this.#retrieveIrqs(run);
      await run.pause(isRead ? WAIT_STATUS_MS : 4 * WAIT_STATUS_MS);
    }
  }

  async #retrieveIrqs(run: Run): Promise<boolean> {
    if (!this.#isMain) return true;
    const { id } = this;
    const { analyzerType, emulator } = this.current;
    try {
      const emuIrqs = await run.wait(callSdk(sdk.vexaa2_sdk_emulator_interrupt_count, this.#power));
      if (emuIrqs.numIrqs > 0) {
        const networkType = getNetworkType(emulator.vexaTransceiver);
        this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_IRQS_RETRIEVED, { emuIrqs, id, analyzerType, networkType });
      }
      return true;
    } catch (error) {
      const answer = { rc: codeOf(error), id, analyzerType: analyzerType ?? AnalyzerType.VexaA_20 };
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_IRQS_NOT_RETRIEVED, answer);
      return false;
    }
  }

  /** Progress is shown as it goes on. While nothing plays, looking that often would only keep the processor awake. */
  async #followFileIn(run: Run) {
    for (;;) {
      await this.#checkFileInStatus(run);
      await run.pause(this.#fileIn ? WAIT_AUDIO_DATA_MS : WAIT_EMULATOR_EVENTS_MS);
    }
  }

  async #checkFileInStatus(run: Run) {
    const file = this.#fileIn;
    if (!file) return;
    const status = await run.wait(callSdk(sdk.vexaa2_sdk_emulator_audio_file_in_status, this.#power)).catch(skip);
    if (!status || this.#fileIn !== file) return;

    const { id } = this;
    const { state, elapsedSeconds, durationSeconds } = status;
    if (state === 'stopped') {
      console.log('File In internal stop detected');
      this.stopFileIn();
      callSdk(sdk.vexaa2_sdk_emulator_audio_file_in_stop, this.#power).catch((error) =>
        console.error(`File In stop failed ${codeOf(error)}`),
      );
      this.#reportPlaybackEnd();
      return;
    }
    const percent = durationSeconds > 0 ? Math.floor((elapsedSeconds * 100) / durationSeconds) : 0;
    this.hub.emit(ipcMessage.VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE, id, percent);
  }

  #reportPlaybackEnd() {
    const { id } = this;
    const ended = { id, rc: { fileControl: STOP }, audioFunctionId: AudioFunctionType.SourceAudioData };
    this.hub.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED, ended, false);
    this.hub.emit(ipcMessage.VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE, id, 0);
  }
}

/** One look at a file that fails doesn't matter: the next follows soon. */
function skip(error: unknown): undefined {
  failureOf(error);
}
