import type { Run } from '~/services/analyzer/job';
import { codeOf } from '~/services/analyzer/sdk-call';
import { VEXAA_SDK_FILE_STOPPED } from '~/shared/constants';
import type { FileOutStatus } from '~/shared/sdk-records';

interface Recorder {
  readStatus(): Promise<FileOutStatus>;
  stop(): Promise<void>;
  reportEnd(): void;
}

/** The SDK ends a recording by itself when its file is full. It still has to be stopped then, and the clients be told. */
export class RecordingWatch {
  #recording?: { hasEnded: boolean };

  constructor(private readonly recorder: Recorder) {}

  /** Another recording has begun. */
  start() {
    this.#recording = { hasEnded: false };
  }

  stop() {
    this.#recording = undefined;
  }

  async look(run: Run) {
    const recording = this.#recording;
    if (!recording || recording.hasEnded) return;
    try {
      const { active } = await run.wait(this.recorder.readStatus());
      // The answer must not end a recording that has begun since.
      if (active !== VEXAA_SDK_FILE_STOPPED || this.#recording !== recording) return;
    } catch (error) {
      codeOf(error); // the next look follows soon
      return;
    }
    console.log('File Out internal stop detected');
    recording.hasEnded = true;
    this.recorder.stop().catch((error) => console.error('File Out not stopped:', error));
    this.recorder.reportEnd();
  }
}
