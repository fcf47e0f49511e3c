/*
 * Keeps the stream list of each route in the audio controls in line with the streams that its
 * function has. Changes of streams, controls, waiting state or project names lead to update, which
 * works out new lists from the current stores and writes those that differ in one go. Its own
 * write changes the controls and so calls it again; this ends because unchanged lists keep their
 * identity. Recordings add their function to a shared set, which lets a later update with new
 * streams compare the USB channels.
 */
import { produce } from 'immer';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { listenToHub } from '~/ui/bridge/listen';
import { AudioControlsStatus } from '~/ui/state/audio/controls-status';
import { functionStore } from '~/ui/state/audio/function-state';
import { getOfferedStreams, takeUsbChannels, updateRouteStreams } from '~/ui/state/audio/route-streams';
import { getAudioStreams, getStreamAliases } from '~/ui/state/audio/streams';
import { emulatorStore } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;
const { LINE_IN_OUT, SPDIF, USB, FILE, BMSA } = RouteTypes;

/**
 * The monitor has only a sink side, while emulators have both.
 */
const SIDES = [
  { id: BusMonitor, direction: SinkAudioData },
  { id: Emulator1, direction: SinkAudioData },
  { id: Emulator1, direction: SourceAudioData },
  { id: Emulator2, direction: SinkAudioData },
  { id: Emulator2, direction: SourceAudioData },
];

/** Offers the streams that there are on every route of their function, under the names that the user has given them. */
export function startRouteStreams() {
  /** Functions that have begun or ended a recording since their USB channels were last compared. */
  const recorders = new Set<FunctionId>();

  // hasNewStreams is false where only controls or names have changed; USB channels are not
  // compared then.
  function update(hasNewStreams: boolean) {
    const { awaitingUpdatedStreams } = functionStore.getState();
    const { projectState } = projectStore.getState();
    const { audioControls, setAudioControls } = monitorStore.getState();

    // A function that awaits newer streams is left out. The subscription to awaitingUpdatedStreams
    // runs this again when that state changes.
    const changes = SIDES.filter(({ id }) => !awaitingUpdatedStreams[id]).flatMap(({ id, direction }) => {
      const aliases = getStreamAliases(projectState, id, direction);
      const offered = getOfferedStreams(getAudioStreams(id, direction), aliases);
      const controls = new AudioControlsStatus(audioControls, id, direction);
      return [LINE_IN_OUT, SPDIF, USB, FILE, BMSA].flatMap((route) => {
        const listed = controls.getAllSelectedStreams(route);
        const isRecorder = hasNewStreams && route === USB && direction === SinkAudioData && recorders.has(id);
        const taken = isRecorder ? takeUsbChannels(listed, offered) : listed;
        // The function stays in the set until its channels really differ, since the first streams
        // after the start may not show the recording yet.
        if (taken !== listed) recorders.delete(id);
        const streams = updateRouteStreams(taken, route, offered);
        // Compared by identity: the helpers have to hand back the same array when there is nothing
        // to change. A copy would count as a change each time, and the subscription to
        // audioControls would then run without end.
        return streams === listed ? [] : [{ id, direction, route, streams }];
      });
    });
    // Ends the round that the write below sets off through the audioControls subscription.
    if (changes.length === 0) return;

    setAudioControls(
      produce((draft) => {
        for (const { id, direction, route, streams } of changes) {
          const list = new AudioControlsStatus(draft, id, direction).getAllSelectedStreams(route);
          // Replaces the contents in place, because the list is reached through a getter and
          // belongs to the draft; assigning a new array to the variable would change nothing in
          // the store.
          list.splice(0, list.length, ...streams);
        }
      }),
    );
  }

  const takeStreams = () => update(true);
  const keepComplete = () => update(false);
  // The recording only marks its function here. Its channels are compared when the next streams
  // arrive.
  const stops = [
    listenToHub({ VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED: ({ id }) => recorders.add(id) }),
    monitorStore.subscribe(({ audioStreams }) => audioStreams, takeStreams),
    monitorStore.subscribe(({ audioControls }) => audioControls, keepComplete), // a reset empties the lists
    emulatorStore.subscribe(({ emulatorAudioStreams }) => emulatorAudioStreams, takeStreams),
    functionStore.subscribe(({ awaitingUpdatedStreams }) => awaitingUpdatedStreams, takeStreams),
    projectStore.subscribe(({ projectState }) => projectState.audioTrafficStreams, keepComplete),
  ];
  // After this, no store or hub event reaches update any more, and the set of recorders goes with
  // the closure.
  return () => {
    for (const stop of stops) stop();
  };
}
