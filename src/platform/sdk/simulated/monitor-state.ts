import type { PersonalityModule } from '~/shared/enums';
import { type AudioSetup, newAudioSetup } from './audio-setup';
import type { Capture } from './capture';
import type { Recorder } from './recorder';

export interface MonitorState {
  /** Module that the monitor runs on; absent while it is stopped. */
  pm?: PersonalityModule;
  /** The monitor sits right before the sub node of this number. */
  position: number;
  /** What is fetched from: the running monitor, or a session of the SD card that is played back. */
  capture?: Capture;
  /** Captures so far: every one gets its own number. */
  captures: number;
  audio: AudioSetup;
  recorder?: Recorder;
}

export function newMonitor(): MonitorState {
  return { position: 0, captures: 0, audio: newAudioSetup() };
}
