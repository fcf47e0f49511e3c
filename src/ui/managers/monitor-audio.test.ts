import { produce } from 'immer';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId, PersonalityModule, RouteTypes } from '~/shared/enums';
import { hub } from '~/ui/bridge/bridge.fake';
import { AudioControlsStatus } from '~/ui/state/audio/controls-status';
import { audioLevelStore, functionStore } from '~/ui/state/audio/function-state';
import { AudioSinkProps, AudioSinkStatus } from '~/ui/state/audio/sink-status';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { startMonitorConnection } from './monitor-connection';
import { startMonitorStatusCheck } from './monitor-status';

const { BusMonitor } = FunctionId;
const { SinkAudioData } = AudioFunctionType;
const { LINE_IN_OUT, BMSA } = RouteTypes;
const { getState } = monitorStore;

const read = () => new AudioControlsStatus(getState().audioControls, BusMonitor, SinkAudioData);
const usesLine = () => new AudioSinkStatus(functionStore.getState().audioSinks, BusMonitor).getActiveSinks()[0]!.inUse;
const levels = () => audioLevelStore.getState().monitorAudioStreamDbs.map(({ level }) => level);

const stops = [startMonitorStatusCheck(), startMonitorConnection()];
afterAll(() => {
  for (const stop of stops) stop();
});

/** The monitor runs, plays a stream on Line and records it standalone. */
beforeEach(() => {
  resetStore(projectStore, monitorStore, functionStore, audioLevelStore);
  getState().setMonitorConnectedStatus((status) => ({ ...status, isConnected: true, play: false }));
  getState().setAudioControls(
    produce((draft) => {
      const controls = new AudioControlsStatus(draft, BusMonitor, SinkAudioData);
      for (const route of [LINE_IN_OUT, BMSA]) {
        controls.getAllSelectedStreams(route).push({
          streamId: 4,
          name: 'Stream 4',
          streamHandle: 104,
          direction: 0,
          slotNum: 4,
          isChecked: true,
          channel: 0,
          allChannel: [0],
        });
      }
      controls.addBmsaStreams([4]);
      controls.setRoutes(LINE_IN_OUT, true);
      controls.setGain(30);
      controls.setFileStreamPath('/tmp/take.wav');
    }),
  );
  functionStore
    .getState()
    .setAudioSinks(
      produce((draft) => new AudioSinkStatus(draft, BusMonitor).setActiveInfoSink(AudioSinkProps.CODEC, true)),
    );
  audioLevelStore.getState().setMonitorAudioStreamDbs([{ streamId: 4, streamHandle: 104, level: -12 }]);
});

it('ends what the monitor played once another project has stopped it', () => {
  projectStore.getState().setIsProjectOpen(true);
  expect([read().getLineRouteStarted(), usesLine(), levels()]).toEqual([true, true, [-12]]);

  hub.emit('VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PersonalityModule.PM2 });
  expect([read().getLineRouteStarted(), usesLine(), levels()]).toEqual([false, false, [-80]]);
  expect([read().getGain(), read().getFileStreamPath()]).toEqual([100, '/tmp/take.wav']);
});

it('offers the same streams for standalone recording in a new capture, none chosen', () => {
  hub.emit('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_SESSION_ID', 7);
  expect(read().getBmsaSelectedStreams()).toMatchObject([{ streamId: 4, isChecked: false, bmsaSaved: false }]);
  expect(read().getLineRouteStarted()).toBe(true);
});

it('ends what was played back from the card with its capture', () => {
  hub.emit('VEXA_ANALYZER_BMSA_CONTROL_STOPPED', 0);
  expect([read().getLineRouteStarted(), read().getGain()]).toEqual([false, 100]);
});
