import { useState } from 'react';
import type { AudioStream } from '~/shared/audio';
import { type AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import type { AudioStreamUsedInfo } from '~/shared/sdk-records';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { useAudioLevel } from '~/ui/audio/level';
import { CVNPortalMultiTooltip } from '~/ui/common/tooltips';
import { useAudioSide } from '~/ui/state/audio/store';
import { findUse } from '~/ui/state/audio/uses';
import { useVerticalSelectedRoute } from '~/ui/state/audio/vertical-route';
import { useMonitorConnectedStatus } from '~/ui/state/monitor/store';
import { assignStream } from './bar-click';
import { buildTooltipString } from './bar-tooltip';
import styles from './Html5AudioTable.module.css';
import { LevelMeterVertical } from './LevelMeterVertical';

const { NONE, LINE, SPDIF, USB, FILE } = VerticalSelectedRoute;

/** One row of level bars. A click puts the stream on the selected route, or takes it off. */
export function Html5AudioTable({
  streams,
  id,
  side,
  filteredStreamIds,
  numRows,
  panelSide,
}: {
  streams: AudioStream[];
  id: FunctionId;
  side: AudioFunctionType;
  filteredStreamIds: readonly number[];
  numRows: number;
  panelSide: 'left' | 'right';
}) {
  const selectedRoute = useVerticalSelectedRoute(id);
  const audio = useAudioSide(id, side);
  return (
    <div className={styles.bars}>
      {streams.map((stream) => (
        <Bar
          key={stream.streamId}
          stream={stream}
          selectedRoute={selectedRoute}
          isFileSelected={findUse(audio, RouteTypes.FILE, stream.streamId) !== undefined}
          isFileRunning={audio.file.isRunning}
          isDimmed={filteredStreamIds.includes(stream.streamId)}
          numRows={numRows}
          panelSide={panelSide}
        />
      ))}
    </div>
  );
}

interface BarProperties {
  stream: AudioStream;
  selectedRoute: VerticalSelectedRoute;
  isFileSelected: boolean;
  isFileRunning: boolean;
  isDimmed: boolean;
  numRows: number;
  panelSide: 'left' | 'right';
}

function Bar({ stream, selectedRoute, isFileSelected, isFileRunning, isDimmed, numRows, panelSide }: BarProperties) {
  const [isDescribed, setIsDescribed] = useState(false);
  const { functionId, audioFunctionId, streamId, streamHandle, name, streamUsed } = stream;
  const id = `audio-controls-info-icon-${functionId}-${audioFunctionId}-${streamHandle}`;
  const hasRoute = selectedRoute !== NONE;
  const isOnRoute = hasRoute && isStreamInSelectedRoute(streamUsed, selectedRoute, isFileSelected);
  const looks = [styles.bar, hasRoute && styles.assignable, hasRoute && !isOnRoute && styles.grey];
  return (
    <div id={`audio-stream-td-${streamId}`} className={styles.cell} style={{ opacity: isDimmed ? 0.4 : 1 }}>
      <button
        type="button"
        id={id}
        className={looks.filter(Boolean).join(' ')}
        aria-label={name}
        aria-pressed={hasRoute ? isOnRoute : undefined}
        onClick={() => assignStream(stream, selectedRoute)}
        onPointerEnter={() => setIsDescribed(true)}
        onPointerLeave={() => setIsDescribed(false)}
        onFocus={() => setIsDescribed(true)}
        onBlur={() => setIsDescribed(false)}
      >
        <Meter stream={stream} numRows={numRows} isHighlighted={isOnRoute} />
      </button>
      {isDescribed && (
        <BarTooltip
          stream={stream}
          isFileSelected={isFileSelected}
          isFileRunning={isFileRunning}
          panelSide={panelSide}
          triggerId={id}
        />
      )}
    </div>
  );
}

/** Drawn apart from the bar, which stays as it is while the level changes. */
function Meter({ stream, ...looks }: { stream: AudioStream; numRows: number; isHighlighted: boolean }) {
  return <LevelMeterVertical level={useAudioLevel(stream.functionId, stream.streamHandle)} {...looks} />;
}

/** Drawn while it shows: there may be more than two hundred bars. */
function BarTooltip({
  stream,
  panelSide,
  triggerId,
  ...file
}: Pick<BarProperties, 'stream' | 'isFileSelected' | 'isFileRunning' | 'panelSide'> & { triggerId: string }) {
  const names = useMonitorConnectedStatus().monitorConnectedStatus;
  return (
    <CVNPortalMultiTooltip
      className={styles.tooltip}
      triggerId={triggerId}
      isOpen
      placement={panelSide === 'left' ? 'right' : 'left'}
      tooltipString={buildTooltipString(stream, { ...file, names, networkType: names.transceiver.networkType })}
    />
  );
}

/** The analyzer reports a file only while it runs. */
function isStreamInSelectedRoute(
  used: AudioStreamUsedInfo | undefined,
  route: VerticalSelectedRoute,
  isFileSelected: boolean,
) {
  if (route === FILE && isFileSelected) return true;
  const use = { [NONE]: undefined, [LINE]: used?.Line, [SPDIF]: used?.SPDIF, [USB]: used?.USB, [FILE]: used?.File };
  return (use[route]?.TimesUsed ?? 0) > 0;
}
