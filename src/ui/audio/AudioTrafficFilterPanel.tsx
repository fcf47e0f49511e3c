import { produce } from 'immer';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { getActiveFilterCategoryCount } from '~/shared/event-filters';
import { isEmulator } from '~/shared/names';
import { AudioTableType } from '~/shared/ui-constants';
import { renderAction } from '~/ui/common/EventPanelLayout';
import { PanelTitle } from '~/ui/common/layout';
import { Panel } from '~/ui/common/panel';
import { useStreamFilters } from '~/ui/state/audio/filters';
import { getSides } from '~/ui/state/audio/streams';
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
  const { streamFilters, setStreamFilters } = useStreamFilters();
  const { isOpen, filters } = streamFilters[id][side];
  const { networkType } = useTransceiver(id);

  function toggleFilter() {
    setStreamFilters(
      produce((state) => {
        state[id][side].isOpen = !isOpen;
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
            active: isOpen,
            badgeCount: getActiveFilterCategoryCount(filters),
            onToggle: toggleFilter,
          })}
        </div>
      </Panel.Header>
      <div className={isOpen ? styles.divided : styles.single}>
        {audioTableType === AudioTableType.VERTICAL ? (
          <AudioTrafficBars id={id} />
        ) : (
          <AudioTrafficTable id={id} side={side} />
        )}
        {isOpen && <AudioFilters id={id} side={side} networkType={networkType} />}
      </div>
    </Panel>
  );
}

/** There is nothing to filter or to save yet. Filters that are open can always be closed. */
function useIsFilterDisabled({ id, side }: AudioTarget) {
  const filters = useStreamFilters().streamFilters[id];
  const streams = [useAudioStreams(id, SinkAudioData), useAudioStreams(id, SourceAudioData)];
  return getSides(id, side).every((each) => streams[each].length === 0 && !filters[each].isOpen);
}
