import { produce } from 'immer';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import type { AudioStream, SinkSourceStreams } from '~/shared/audio';
import { clearStreamsUsed, defaultAudioStreams, defaultSinkAudioStreams } from '~/shared/audio-streams';
import { AudioFunctionType, ControlConstants, FunctionId, PersonalityModule, RouteTypes } from '~/shared/enums';
import { hub } from '~/ui/bridge/bridge.fake';
import { AudioControlsStatus, updateAudioControls } from '~/ui/state/audio/controls-status';
import { audioLevelStore, functionStore } from '~/ui/state/audio/function-state';
import { emulatorStore } from '~/ui/state/emulator/store';
import { resetMonitorStreams } from '~/ui/state/monitor/reset';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { startAudioLevels } from './audio-levels';
import { startRouteStreams } from './audio-route-streams';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { PM1, PM2 } = PersonalityModule;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { LINE_IN_OUT: LINE, SPDIF, USB, FILE, BMSA } = RouteTypes;

const stops = [startAudioLevels(), startRouteStreams()];
afterAll(() => {
  for (const stop of stops) stop();
});
beforeEach(() => resetStore(projectStore, monitorStore, emulatorStore, functionStore, audioLevelStore));

type Use = Partial<Record<'Line' | 'USB' | 'File', number[]>>;
function stream(streamId: number, use: Use = {}): AudioStream {
  const [row] = clearStreamsUsed([{ ...defaultAudioStreams[0]!, streamUsed: {} as AudioStream['streamUsed'] }]);
  for (const [route, channels] of Object.entries(use)) row!.streamUsed![route as keyof Use].Channel = channels;
  return { ...row!, streamId, name: `DN ${streamId}`, streamHandle: 100 + streamId, direction: 'DOWN', busSlots: 7 };
}
const silence = (streams: AudioStream[]) =>
  streams.map(({ streamId, streamHandle }) => ({ streamId, streamHandle, level: -80 }));

const poll = (streams: AudioStream[], dbs = silence(streams), pm = PM2) =>
  hub.emit('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED', { streams, dbs }, pm);
const pollEmulator = (id: FunctionId, sinks: AudioStream[], sources: AudioStream[] = []) => {
  const streams: SinkSourceStreams = [{ stream: sinks }, { stream: sources }];
  hub.emit('VEXA_ANALYZER_EMULATOR_AUDIO_LEVELS_RETRIEVED', { streams, dbs: silence([...sinks, ...sources]) }, id);
};
const awaitStreams = (id: FunctionId, isAwaited: boolean) =>
  functionStore.getState().setAwaitingUpdatedStreams((latest) => ({ ...latest, [id]: isAwaited }));

const monitorStreams = () => monitorStore.getState().audioStreams.map(({ name }) => name);
const emulatorStreams = () =>
  emulatorStore
    .getState()
    .emulatorAudioStreams.map(({ emulator }) => emulator.map((side) => side.stream.map(({ name }) => name)));

describe('streams and levels', () => {
  it('of the monitor change in the stores only where they say something new', () => {
    poll([stream(1), stream(2)]);
    const { audioStreams, audioControls } = monitorStore.getState();
    const { monitorAudioStreamDbs } = audioLevelStore.getState();
    expect([audioStreams.length, monitorAudioStreamDbs.map(({ level }) => level)]).toEqual([2, [-80, -80]]);

    const onChange = vi.fn();
    const unsubscribe = [monitorStore.subscribe(onChange), audioLevelStore.subscribe(onChange)];
    poll([stream(1), stream(2)]);
    expect(onChange).not.toHaveBeenCalled();
    poll([stream(1), stream(2)], [{ streamId: 1, streamHandle: 101, level: -12 }]);
    expect(onChange).toHaveBeenCalledOnce();
    for (const stop of unsubscribe) stop();

    expect(monitorStore.getState()).toMatchObject({ audioStreams, audioControls });
    expect(audioLevelStore.getState().monitorAudioStreamDbs).toEqual([{ streamId: 1, streamHandle: 101, level: -12 }]);
    poll([]);
    expect(monitorStreams()).toEqual(['No data available']);
  });

  it('are there again in the next capture, also when nothing has changed on a silent bus', () => {
    poll([stream(1)]);
    resetMonitorStreams();
    poll([stream(1)]);
    expect(monitorStreams()).toEqual(['DN 1']);
  });

  it('up and down the bus have numbers of their own', () => {
    const up = (streamId: number, streamHandle: number) => ({ ...stream(streamId), streamHandle, direction: 'UP' });
    poll([stream(0), stream(2), up(2, 200), up(3, 201)]);
    const ids = monitorStore.getState().audioStreams.map(({ streamId, streamHandle }) => [streamId, streamHandle]);
    expect(ids).toEqual([
      [0, 100],
      [2, 102],
      [4, 200],
      [3, 201],
    ]);
  });

  it('of an emulator leave the other one alone', () => {
    pollEmulator(Emulator1, [stream(1)], [stream(2)]);
    const [first] = emulatorStore.getState().emulatorAudioStreams;
    pollEmulator(Emulator2, [], [stream(3)]);
    expect(emulatorStreams()).toEqual([
      [['DN 1'], ['DN 2']],
      [['No audio data available'], ['DN 3']],
    ]);
    expect(emulatorStore.getState().emulatorAudioStreams[0]).toBe(first);
    expect(audioLevelStore.getState().emulatorAudioStreamDbs.map((levels) => levels.length)).toEqual([2, 1]);

    pollEmulator(Emulator1, [], [stream(2)]);
    expect(emulatorStore.getState().emulatorAudioStreams[0]!.emulator[0].stream).toEqual(defaultSinkAudioStreams);
  });

  it('of another module are not those of the monitor, and none are taken while newer ones are awaited', () => {
    poll([stream(1)], [], PM1);
    awaitStreams(BusMonitor, true);
    awaitStreams(Emulator1, true);
    poll([stream(1)]);
    pollEmulator(Emulator1, [stream(1)]);
    pollEmulator(Emulator2, [stream(1)]);
    expect(monitorStreams()).toEqual(['No data available']);
    expect(emulatorStreams().map(([sinks]) => sinks)).toEqual([['No audio data available'], ['DN 1']]);
  });
});

/** The streams that can be put on a route, with the channels where they are. */
const listed = (route: RouteTypes, id = BusMonitor, direction = SINK) =>
  new AudioControlsStatus(monitorStore.getState().audioControls, id, direction)
    .getAllSelectedStreams(route)
    .map(({ name, isChecked, allChannel }) => (isChecked ? `${name} on ${allChannel}` : name));

describe('the streams on offer', () => {
  it('are those that there are, on every route, as the analyzer uses them', () => {
    poll([stream(2, { Line: [0, 1] }), stream(1, { File: [3], USB: [5] })]);
    expect([LINE, SPDIF, USB, FILE, BMSA].map((route) => listed(route))).toEqual([
      ['DN 1', 'DN 2 on 0,1'],
      ['DN 1', 'DN 2'],
      ['DN 1', 'DN 2'],
      ['DN 1 on 3', 'DN 2'],
      ['DN 1', 'DN 2'],
    ]);
    pollEmulator(Emulator2, [stream(1)], [stream(3), stream(4)]);
    expect([listed(USB, Emulator2), listed(USB, Emulator2, SOURCE), listed(USB, Emulator1)]).toEqual([
      ['DN 1'],
      ['DN 3', 'DN 4'],
      [],
    ]);
  });

  it('stay as the user has put them, under the names that the user gives them', () => {
    poll([stream(1), stream(2), stream(3)]);
    updateAudioControls(BusMonitor, SINK, (controls) => controls.addStreams(LINE, 2, 0));
    projectStore.getState().setProjectState(
      produce(({ audioTrafficStreams }) => {
        const alias = { streamId: 2, idAlias: 2, nameAlias: 'Radio' };
        audioTrafficStreams[BusMonitor]!.streamAliases[SINK]!.streamIdNames.push(alias);
      }),
    );
    expect(listed(LINE)).toEqual(['DN 1', 'Radio on 0', 'DN 3']);

    poll([stream(4), { ...stream(2), streamHandle: 900 }]); // the network has been discovered anew
    expect(listed(LINE)).toEqual(['Radio on 0', 'DN 4']);
    const [radio] = monitorStore.getState().audioControls[BusMonitor]!.audioControls[SINK]!.fileStream.selectedStreams;
    expect(radio!.streamHandle).toBe(900);
  });

  it('follow the USB channels that a recording takes and frees', () => {
    const record = (fileControl: ControlConstants) =>
      hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', {
        id: BusMonitor,
        pm: PM2,
        audioFunctionId: SINK,
        rc: { fileControl },
      });
    poll([stream(1), stream(2), stream(3)]);
    poll([stream(1), stream(2), stream(3, { USB: [7] })]);
    expect(listed(USB)).toEqual(['DN 1', 'DN 2', 'DN 3']);

    record(ControlConstants.QEL_ANALYZER_CONTROL_START);
    poll([stream(1, { File: [0], USB: [0] }), stream(2, { File: [1], USB: [1] }), stream(3)]);
    expect(listed(USB)).toEqual(['DN 1 on 0', 'DN 2 on 1', 'DN 3']);
    record(ControlConstants.QEL_ANALYZER_CONTROL_STOP);
    poll([stream(1), stream(2), stream(3)]);
    expect(listed(USB)).toEqual(['DN 1', 'DN 2', 'DN 3']);
  });

  it('are on offer again after a reset that leaves the streams', () => {
    poll([stream(1), stream(2, { Line: [0] })]);
    updateAudioControls(BusMonitor, SINK, (controls) => controls.reset());
    expect(listed(LINE)).toEqual(['DN 1', 'DN 2 on 0']);
  });

  it('wait with their function for newer streams', () => {
    awaitStreams(Emulator1, true);
    pollEmulator(Emulator2, [stream(1)]);
    emulatorStore.getState().setEmulatorAudioStreams((latest) => latest.with(0, latest[1]!));
    expect([listed(LINE, Emulator1), listed(LINE, Emulator2)]).toEqual([[], ['DN 1']]);
    awaitStreams(Emulator1, false);
    expect(listed(LINE, Emulator1)).toEqual(['DN 1']);
  });
});
