import { produce } from 'immer';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { monitorStore } from '~/ui/state/monitor/store';
import { AudioControlsStatus } from './controls-status';
import { functionStore } from './function-state';
import { AudioSinkStatus } from './sink-status';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;

/**
 * Puts the audio controls of functions that no longer run back to the start, and frees the outputs and inputs that they
 * used. Their channels are a matter of `AudioChannelsStatus`.
 */
export function releaseAudio(ids: readonly FunctionId[], directions = [SinkAudioData, SourceAudioData]) {
  const { audioControls, setAudioControls } = monitorStore.getState();
  const used = ids
    .flatMap((id) => directions.map((direction) => ({ id, direction })))
    .filter(({ id, direction }) => new AudioControlsStatus(audioControls, id, direction).isAudioControlEnabled());
  if (used.length === 0) return;

  functionStore.getState().setAudioSinks(
    produce((draft) => {
      for (const { id, direction } of used) new AudioSinkStatus(draft, id).resetInfo(direction);
    }),
  );
  setAudioControls(
    produce((draft) => {
      for (const { id, direction } of used) {
        new AudioControlsStatus(draft, id, direction).resetBasedOnInterfaceStatus();
      }
    }),
  );
}
