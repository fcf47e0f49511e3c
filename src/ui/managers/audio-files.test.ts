import { afterAll, beforeEach, expect, it } from 'vitest';
import {
  AudioFunctionType,
  ControlConstants,
  FunctionId,
  LogLevels,
  PersonalityModule,
  RouteTypes,
} from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { makeStream, resetAudio, startEmulator, startMonitor } from '~/ui/audio/streams.fake';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { requestFile } from '~/ui/state/audio/file-request';
import { getAudioSide, updateAudioSide } from '~/ui/state/audio/store';
import { getUses, setUse } from '~/ui/state/audio/uses';
import { deviceStore } from '~/ui/state/device/store';
import { emulatorStore } from '~/ui/state/emulator/store';
import { startAudioFiles } from './audio-files';

const { BusMonitor, Emulator2 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;
const { PM2 } = PersonalityModule;

afterAll(startAudioFiles());

/** The monitor records, and emulator 2 plays the first half of a file. */
beforeEach(() => {
  resetAudio();
  startMonitor();
  startEmulator(Emulator2, []);
  requestFile(BusMonitor, SINK, true);
  requestFile(Emulator2, SOURCE, true);
  hub.emit('VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE', Emulator2, 50);
  hub.emit('VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE', BusMonitor, 70);
  takeNotices();
});

const isOn = (id: FunctionId, side: AudioFunctionType) => getAudioSide(id, side).file.isRunning;

it.each([
  {
    how: 'its end',
    end: () =>
      hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', {
        id: BusMonitor,
        pm: PM2,
        rc: { fileControl: STOP },
        audioFunctionId: SINK,
      }),
    text: 'Audio Controls - Record to file stopped',
  },
  {
    how: 'a refusal',
    end: () =>
      hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_NOT_STARTED', {
        id: BusMonitor,
        pm: PM2,
        rc: 1,
        audioFunctionId: SINK,
      }),
    text: 'Audio Controls - could not record to file',
    kind: 'error',
  },
  {
    how: 'a missing permission',
    end: () =>
      hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_NOT_STARTED', {
        id: BusMonitor,
        pm: PM2,
        audioFunctionId: SINK,
        rc: SDKCodes.QEL_SDK_INVALID_PERMISSION,
      }),
    text: 'Invalid permissions, to access audio input devices for example',
    kind: 'error',
  },
  {
    how: 'a full file',
    end: () => hub.emit('VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED', BusMonitor, 0),
    text: 'File Out stopped - Wav file reached max size',
    kind: 'warning',
  },
  {
    how: 'a full disk',
    end: () => hub.emit('VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED', BusMonitor, 1),
    text: 'File Out stopped - the file could not be written. Is the disk full?',
    kind: 'error',
  },
])('ends a recording with $how', ({ end, text, kind }) => {
  end();
  expect(isOn(BusMonitor, SINK)).toBe(false);
  expect(isOn(Emulator2, SOURCE)).toBe(true);
  expect(deviceStore.getState().statusText).toBe(`Bus Monitor PM2 ${text}`);
  expect(takeNotices()).toEqual(kind ? [{ kind, message: text }] : []);
});

it('follows a playback to the end of its file', () => {
  expect(emulatorStore.getState().fileInPlaybackProgress).toEqual([0, 50]);
  const sdkResponse = { logLevel: LogLevels.WARN, message: 'The file was converted' };
  const answer = { id: Emulator2, audioFunctionId: SOURCE };
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED', {
    ...answer,
    pm: PM2,
    rc: { fileControl: START, sdkResponse },
  });
  expect(takeNotices()).toEqual([{ kind: 'warning', message: 'The file was converted' }]);
  expect(isOn(Emulator2, SOURCE)).toBe(true);

  hub.emit('VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE', Emulator2, 99);
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED', { ...answer, rc: { fileControl: STOP } }, false);
  expect(deviceStore.getState().statusText).toBe('Emulator PM2 Audio Controls - Stream from file stopped');
  expect(isOn(Emulator2, SOURCE)).toBe(false);
  expect(emulatorStore.getState().fileInPlaybackProgress).toEqual([0, 0]);
});

it('stops a playback that fails on the analyzer too', () => {
  hub.forget();
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_ERROR', Emulator2, 'The file is gone');
  expect(isOn(Emulator2, SOURCE)).toBe(false);
  expect(hub.sent('VEXA_ANALYZER_AUDIO_DATA_CONTROL')).toMatchObject([[Emulator2, PM2, SOURCE, { enable: false }]]);
  expect(takeNotices()).toEqual([
    { kind: 'error', message: 'Unable to stream from selected audio file. The file is gone' },
  ]);
});

it('shows the recording of another program while it runs, and then what the user has chosen', () => {
  startEmulator(Emulator2, [makeStream(1), makeStream(2), makeStream(3)]);
  updateAudioSide(Emulator2, SINK, (audio) => {
    Object.assign(audio.file, { path: '/home/user/mine.wav' });
    setUse(audio, RouteTypes.FILE, 1, [0]);
  });
  const read = () => {
    const audio = getAudioSide(Emulator2, SINK);
    return [audio.file, getUses(audio, RouteTypes.FILE).map(({ streamId }) => streamId)];
  };
  const before = read();
  requestFile(Emulator2, SINK, true);
  const stream = (streamHandle: number, isChecked = true) => ({ isChecked, streamHandle, channel: 0 });
  const answer = { id: Emulator2, pm: PM2, audioFunctionId: SINK, askedBy: 'script' };
  hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', {
    ...answer,
    rc: { fileControl: START },
    fileStream: {
      fileStreamName: '/home/script/take.wav',
      sampleRate: 48_000,
      enable: true,
      repeat: false,
      selectedStreams: [stream(101, false), stream(102), stream(103)],
    },
  });
  const refusal = { id: Emulator2, pm: PM2, rc: SDKCodes.QEL_SDK_ROUTE_IN_USE, audioFunctionId: SINK };
  hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_NOT_STARTED', refusal); // the user came too late
  expect(read()).toEqual([{ path: '/home/script/take.wav', isRunning: true, isRepeated: false }, [2, 3]]);
  hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', { ...answer, rc: { fileControl: STOP } });
  expect(read()).toEqual(before);
});
