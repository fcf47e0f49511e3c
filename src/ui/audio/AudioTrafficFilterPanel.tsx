import { produce } from 'immer';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { getActiveFilterCategoryCount } from '~/shared/event-filters';
import { isEmulator } from '~/shared/names';
import { AudioTableType } from '~/shared/ui-constants';
import { renderAction } from '~/ui/common/EventPanelLayout';
import { PanelTitle } from '~/ui/common/layout';
import { Panel } from '~/ui/common/panel';
import { getSides } from '~/ui/state/audio/streams';
import { useMonitorAudioTraffic } from '~/ui/state/monitor/store';
import { AudioTrafficChips, useAudioTableType } from './AudioTrafficChips';
import styles from './AudioTrafficFilterPanel.module.css';
import { AudioTrafficBars } from './bars/AudioTrafficBars';
import { AudioFilters } from './filters/AudioFilters';
import { useAudioStreams, useTransceiver } from './function';
import { InterfaceControls } from './interface-file/InterfaceControls';
import type { AudioTarget } from './interface-file/requests';
import { AudioTrafficTable } from './table/AudioTrafficTable';
import { AudioControlToolbar } from './toolbar/AudioControlToolbar';

const { SinkAudioData, SourceAudioData, SinkAndSource } = AudioFunctionType;

/**
 * The audio streams of a function: where they come from and go to, and how loud they are. As level bars, the sinks and sources of
 * an emulator share the panel of its sinks.
 */
export function AudioTrafficFilterPanel({ id, name, side }: { id: FunctionId; name: string; side: AudioFunctionType }) {
  const audioTableType = useAudioTableType(id);
  const isCombined = audioTableType === AudioTableType.VERTICAL && isEmulator(id);
  const target = { id, side: isCombined ? SinkAndSource : side };
  const isDisabled = useIsFilterDisabled(target);
  const { audioTrafficState, setAudioTrafficState } = useMonitorAudioTraffic();
  const { audioFilterOpen, filters } = audioTrafficState[id].audioFilters[side];
  const { networkType } = useTransceiver(id);

  function toggleFilter() {
    setAudioTrafficState(
      produce((state) => {
        state[id].audioFilters[side].audioFilterOpen = !audioFilterOpen;
      }),
    );
  }

  return (
    <Panel flex>
      <Panel.Header className={styles.header}>
        <PanelTitle>{name}</PanelTitle>
        {side === SinkAudioData && <AudioTrafficChips id={id} />}
        <AudioControlToolbar id={id} side={side} />
        <div className={styles.interfaces}>
          <InterfaceControls target={target} side={side} isDisabled={isDisabled} />
          {renderAction({
            type: 'toggle',
            id: `audio-traffic-enable-filter-button-${id}-${side}`,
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
          <AudioTrafficTable id={id} side={side} />
        )}
        {audioFilterOpen && <AudioFilters id={id} side={side} networkType={networkType} />}
      </div>
    </Panel>
  );
}

/** There is nothing to filter or to save yet. Filters that are open can always be closed. */
function useIsFilterDisabled({ id, side }: AudioTarget) {
  const { audioFilters } = useMonitorAudioTraffic().audioTrafficState[id];
  const streams = [useAudioStreams(id, SinkAudioData), useAudioStreams(id, SourceAudioData)];
  return getSides(id, side).every((each) => streams[each].length === 0 && !audioFilters[each].audioFilterOpen);
}
