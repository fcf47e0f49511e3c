import { produce } from 'immer';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { getActiveFilterCategoryCount } from '~/shared/event-filters';
import { isEmulator } from '~/shared/names';
import { AudioTableType } from '~/shared/ui-constants';
import { renderAction } from '~/ui/common/EventPanelLayout';
import { PanelTitle } from '~/ui/common/layout';
import { Panel } from '~/ui/common/panel';
import { getDirections } from '~/ui/state/audio/streams';
import { useMonitorAudioTraffic } from '~/ui/state/monitor/store';
import { AudioTrafficChips, useAudioTableType } from './AudioTrafficChips';
import styles from './AudioTrafficFilterPanel.module.css';
import { AudioTrafficBars } from './bars/AudioTrafficBars';
import { AudioFilters } from './filters/AudioFilters';
import { useAudioStreams, useTransceiver } from './function';
import { InterfaceControls } from './interface-file/InterfaceControls';
import type { Side } from './interface-file/requests';
import { AudioTrafficTable } from './table/AudioTrafficTable';
import { AudioControlToolbar } from './toolbar/AudioControlToolbar';

const { SinkAudioData, SourceAudioData, SinkAndSource } = AudioFunctionType;

/**
 * The audio streams of a function: where they come from and go to, and how loud they are. As level bars, the sinks and sources of
 * an emulator share the panel of its sinks.
 */
export function AudioTrafficFilterPanel({
  id,
  name,
  audioFunctionId,
}: {
  id: FunctionId;
  name: string;
  audioFunctionId: AudioFunctionType;
}) {
  const audioTableType = useAudioTableType(id);
  const isCombined = audioTableType === AudioTableType.VERTICAL && isEmulator(id);
  const side = { id, direction: isCombined ? SinkAndSource : audioFunctionId };
  const isDisabled = useIsFilterDisabled(side);
  const { audioTrafficState, setAudioTrafficState } = useMonitorAudioTraffic();
  const { audioFilterOpen, filters } = audioTrafficState[id].audioFilters[audioFunctionId];
  const { networkType } = useTransceiver(id);

  function toggleFilter() {
    setAudioTrafficState(
      produce((state) => {
        state[id].audioFilters[audioFunctionId].audioFilterOpen = !audioFilterOpen;
      }),
    );
  }

  return (
    <Panel flex>
      <Panel.Header className={styles.header}>
        <PanelTitle>{name}</PanelTitle>
        {audioFunctionId === SinkAudioData && <AudioTrafficChips id={id} />}
        <AudioControlToolbar id={id} audioFunctionId={audioFunctionId} />
        <div className={styles.interfaces}>
          <InterfaceControls side={side} audioFunctionId={audioFunctionId} isDisabled={isDisabled} />
          {renderAction({
            type: 'toggle',
            id: `audio-traffic-enable-filter-button-${id}-${audioFunctionId}`,
            title: 'Filter',
            icon: 'filter-m',
            disabled: isDisabled,
            active: audioFilterOpen,
            badgeCount: getActiveFilterCategoryCount(filters),
            onToggle: toggleFilter,
          })}
        </div>
      </Panel.Header>
      <div className={audioFilterOpen ? styles.divided : styles.single}>
        {audioTableType === AudioTableType.VERTICAL ? (
          <AudioTrafficBars id={id} />
        ) : (
          <AudioTrafficTable id={id} audioFunctionId={audioFunctionId} />
        )}
        {audioFilterOpen && <AudioFilters id={id} audioFunctionId={audioFunctionId} networkType={networkType} />}
      </div>
    </Panel>
  );
}

/** There is nothing to filter or to save yet. Filters that are open can always be closed. */
function useIsFilterDisabled({ id, direction }: Side) {
  const { audioFilters } = useMonitorAudioTraffic().audioTrafficState[id];
  const streams = [useAudioStreams(id, SinkAudioData), useAudioStreams(id, SourceAudioData)];
  return getDirections(id, direction).every(
    (each) => streams[each][0].streamId === -1 && !audioFilters[each].audioFilterOpen,
  );
}
