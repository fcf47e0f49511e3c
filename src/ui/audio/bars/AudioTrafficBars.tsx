import type { ReactNode } from 'react';
import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import { applyAudioStreamFilters } from '~/ui/audio/filters/filter-streams';
import { useAudioStreams } from '~/ui/audio/function';
import { useStreamFilters } from '~/ui/state/audio/filters';
import styles from './AudioTrafficBars.module.css';
import { Html5AudioTable } from './Html5AudioTable';
import { VerticalPanelToolbar } from './VerticalPanelToolbar';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;

/** Bars beside each other, and rows of them below each other. */
const CHUNK_SIZE = 24;
const MAX_ROWS = 5;
/** By the number of rows, in percent of the panel. */
const HeightPercentages = [85, 45, 29, 22, 17];

interface PanelContent {
  heading: ReactNode;
  side: AudioFunctionType;
  streams: AudioStream[];
}

/** Every stream of a function as a level bar: up and down the bus, or the sinks and sources of an emulator. */
export function AudioTrafficBars({ id }: { id: FunctionId }) {
  const sinks = useAudioStreams(id, SinkAudioData);
  const sources = useAudioStreams(id, SourceAudioData);
  const { streamFilters } = useStreamFilters();
  if (isMonitor(id) && sinks.length === 0) return <NoAudioDataMarker />;

  const goingTo = (direction: string) => sinks.filter((stream) => stream.direction === direction);
  const panels: PanelContent[] = isMonitor(id)
    ? [
        { heading: 'Up Streams', side: SinkAudioData, streams: goingTo('UP') },
        { heading: 'Down Streams', side: SinkAudioData, streams: goingTo('DOWN') },
      ]
    : [
        {
          heading: <VerticalPanelToolbar heading="Sink Audio" id={id} side={SinkAudioData} />,
          side: SinkAudioData,
          streams: sinks,
        },
        {
          heading: <VerticalPanelToolbar heading="Source Audio" id={id} side={SourceAudioData} />,
          side: SourceAudioData,
          streams: sources,
        },
      ];
  // Each panel by itself: sinks and sources are numbered alike.
  const rejectedIds = panels.map(
    ({ streams }) => applyAudioStreamFilters(streams, id, SinkAudioData, streamFilters).filteredStreamIds,
  );
  const rowHeight = HeightPercentages[Math.max(...panels.map((panel) => getRowStarts(panel).length), 1) - 1];
  return (
    <div className={styles.panels}>
      {panels.map((panel, index) => (
        <section key={index === 0 ? 'left' : 'right'} className={styles.panel}>
          <div className={styles.heading}>{panel.heading}</div>
          <div className={styles.rows}>
            {!isMonitor(id) && panel.streams.length === 0 ? (
              <NoAudioDataMarker />
            ) : (
              getRowStarts(panel).map((first) => (
                <div key={first} className={styles.row} style={{ height: `${rowHeight}%` }}>
                  <Html5AudioTable
                    streams={panel.streams.slice(first, first + CHUNK_SIZE)}
                    id={id}
                    side={panel.side}
                    filteredStreamIds={rejectedIds[index]}
                    numRows={getRowStarts(panel).length}
                    panelSide={index === 0 ? 'left' : 'right'}
                  />
                  <span>{`Streams ${first}-${Math.min(first + CHUNK_SIZE, panel.streams.length) - 1}`}</span>
                </div>
              ))
            )}
          </div>
        </section>
      ))}
    </div>
  );
}

function NoAudioDataMarker() {
  return <div className={styles.noData}>No audio data available</div>;
}

/** Places in the panel, from 0; what no longer fits is left out. */
function getRowStarts({ streams }: PanelContent) {
  const numRows = Math.min(Math.ceil(streams.length / CHUNK_SIZE), MAX_ROWS);
  return Array.from({ length: numRows }, (_, row) => row * CHUNK_SIZE);
}
