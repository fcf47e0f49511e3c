import type { AudioFunctionType, FunctionId } from '../../shared/enums';
import { PanelTitle } from '../common/layout';
import { Panel } from '../common/panel';
import { useAudioStreams } from './function';
import { AudioTrafficTable } from './table/AudioTrafficTable';

/** The audio streams of a function: where they go, where they come from, how loud they are. */
export function AudioTrafficFilterPanel({
  id,
  name,
  audioFunctionId,
}: {
  id: FunctionId;
  name: string;
  audioFunctionId: AudioFunctionType;
}) {
  const streams = useAudioStreams(id, audioFunctionId);
  return (
    <Panel flex>
      <Panel.Header>
        <PanelTitle>{name}</PanelTitle>
      </Panel.Header>
      <Panel.Body>
        <AudioTrafficTable streams={streams} id={id} audioFunctionId={audioFunctionId} />
      </Panel.Body>
    </Panel>
  );
}
