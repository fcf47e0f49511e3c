import type { AudioStream } from '~/shared/audio';
import { FunctionId, RouteTypes } from '~/shared/enums';
import { TablePlaceholder } from './ChannelsDialog';
import { ChannelTable } from './ChannelTable';
import styles from './channels.module.css';

/** Most streams that the standalone recorder saves. */
export const MAX_SAVED_STREAMS = 8;

const SELECT = 0;
const LABELS = ['Select'];

/** Which streams the monitor saves to its SD card when it records without the application. */
export function StandaloneTable({
  streams,
  selected,
  onSelect,
}: {
  streams: readonly AudioStream[];
  selected: readonly number[];
  onSelect: (selected: readonly number[]) => void;
}) {
  if (streams.length === 0) return <TablePlaceholder message="No Selected Streams." />;
  const isFull = selected.length >= MAX_SAVED_STREAMS;
  const others = streams.map(({ streamId }) => streamId).filter((streamId) => !selected.includes(streamId));
  const isAll = others.length === 0;
  const header = {
    id: `bmsa-header-checkbox-${FunctionId.BusMonitor}`,
    isChecked: isAll,
    isIndeterminate: selected.length > 0 && !isAll,
    isDisabled: false,
    title: `${selected.length} of ${streams.length} channels used`,
    onChange: (isChecked: boolean) =>
      onSelect(isChecked && !isFull ? [...selected, ...others].slice(0, MAX_SAVED_STREAMS) : []),
  };
  return (
    <ChannelTable
      className={styles.standalone}
      tableId={`sink-info-grid-${FunctionId.BusMonitor}-${RouteTypes.BMSA}`}
      cellPrefix="bmsa-stream-name-cell"
      id={FunctionId.BusMonitor}
      rows={streams.map(({ streamId, name }) => {
        const isAssigned = selected.includes(streamId);
        const next = isAssigned ? selected.filter((each) => each !== streamId) : [...selected, streamId];
        const obstacle = isFull && !isAssigned ? `The recorder saves up to ${MAX_SAVED_STREAMS} streams` : undefined;
        return {
          streamId,
          name,
          cells: { [SELECT]: { isAssigned, obstacle, onToggle: obstacle ? undefined : () => onSelect(next) } },
        };
      })}
      channels={[SELECT]}
      labels={LABELS}
      columnWidth={100}
      headerBoxes={{ [SELECT]: header }}
    />
  );
}
