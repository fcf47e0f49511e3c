import type { Run } from '~/services/analyzer/job';
import { codeOf } from '~/services/analyzer/sdk-call';
import { VEXAA_SDK_FILE_STOPPED } from '~/shared/constants';
import { AudioFunctionType, ControlConstants } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { FileOutStatus } from '~/shared/sdk-records';

/** What clients are told when a recording was stopped. The caller adds whose it was. */
export const endedRecording = {
  audioFunctionId: AudioFunctionType.SinkAudioData,
  rc: { rtn: SDKCodes.QEL_SDK_SUCCESS, fileControl: ControlConstants.QEL_ANALYZER_CONTROL_STOP },
};

interface Recorder {
  readStatus(): Promise<FileOutStatus>;
  stop(): Promise<void>;
  /** 0 when the file is full, else why it could not be written any more. */
  reportEnd(code: number): void;
}

/**
 * The SDK ends a recording by itself when its file is full, or can't be written. It still has to be stopped then, which
 * tells the two apart, and the clients be told.
 */
export class RecordingWatch {
  /** Another one for each recording. */
  #recording?: object;

  constructor(private readonly recorder: Recorder) {}

  get isRecording() {
    return this.#recording !== undefined;
  }

  /** Another recording has begun. */
  start() {
    this.#recording = {};
  }

  stop() {
    this.#recording = undefined;
  }

  async look(run: Run) {
    const recording = this.#recording;
    if (!recording) return;
    try {
      const { active } = await run.wait(this.recorder.readStatus());
      // The answer must not end a recording that has begun since.
      if (active !== VEXAA_SDK_FILE_STOPPED || this.#recording !== recording) return;
    } catch (error) {
      codeOf(error); // the next look follows soon
      return;
    }
    console.log('File Out internal stop detected');
    this.stop();
    run.aside(this.#end(run)); // nothing else waits for a slow disk
  }

  async #end(run: Run) {
    const ending = this.recorder.stop().then(() => SDKCodes.QEL_SDK_SUCCESS, codeOf);
    const code = await run.wait(ending);
    if (!this.isRecording) this.recorder.reportEnd(code); // else it would be taken for the end of the next one
  }
}
