/*
 * Edits which output channels the streams of a function take, route by route, and on a monitor
 * also which streams are saved standalone. The outer component keeps the route and the hide box,
 * while the inner one exists only when open and holds the unsaved work in edits and selection.
 * useSinkRoute turns the edits into streams, channels and obstacles. The tables report changes
 * back into that state, and nothing is handed on until Apply.
 */
import { type ReactNode, useState } from 'react';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import { useAudioStreams } from '~/ui/audio/function';
import type { StartedRoute } from '~/ui/state/audio/store';
import { isStartedRoute, ROUTES } from '~/ui/state/audio/uses';
import { isSaved, useStandaloneMode } from '~/ui/state/monitor/standalone';
import { useMonitorConnectedStatus, useStandalone } from '~/ui/state/monitor/store';
import { ChannelBar, getPage } from './ChannelBar';
import { ChannelsDialog, type ChannelsProperties, TablePlaceholder } from './ChannelsDialog';
import { type ChannelRow, ChannelTable } from './ChannelTable';
import {
  applyChannels,
  changeChannels,
  countChannels,
  type EditedStream,
  type Edits,
  MAX_TOTAL_STREAMS,
  NO_EDITS,
  STEREO,
  toggleChannel,
} from './edits';
import { MAX_SAVED_STREAMS, StandaloneTable } from './StandaloneTable';
import { applyStandaloneStreams, useSinkRoute } from './sink-channels';

const { LINE_IN_OUT, USB, FILE, BMSA } = RouteTypes;
const { SinkAudioData } = AudioFunctionType;

const TABLE_LAYOUT = {
  LINE_SPDIF_CHANNEL_WIDTH: 100,
  USB_CHANNEL_WIDTH: 36,
  USB_CHANNELS_PER_PAGE: 8,
};

const ROUTES_AND_STANDALONE = [...ROUTES, { route: BMSA, label: 'BMSA' }];

/** Says which channels of the analyzer's outputs the streams on them take, and what the monitor records standalone. */
export function SinkInfoDialog({ open, preselectRoute = LINE_IN_OUT, ...properties }: ChannelsProperties) {
  // Lives on when open turns false, as only SinkChannels is unmounted then. preselectRoute is just
  // the first value; a later change of it has no effect here.
  const [route, setRoute] = useState<RouteTypes>(preselectRoute);
  const [isHiding, setHiding] = useState(false);
  return (
    open && <SinkChannels route={route} setRoute={setRoute} isHiding={isHiding} setHiding={setHiding} {...properties} />
  );
}

interface Choices {
  route: RouteTypes;
  setRoute: (route: RouteTypes) => void;
  /** Shows only channels that nobody has. */
  isHiding: boolean;
  setHiding: (isHiding: boolean) => void;
}

function SinkChannels({
  functionId: id,
  onClose,
  route: wanted,
  setRoute,
  isHiding,
  setHiding,
}: Choices & Pick<ChannelsProperties, 'functionId' | 'onClose'>) {
  const [edits, setEdits] = useState(NO_EDITS);
  // Undefined until the user changes something, so that the saved streams show; an empty list is a
  // choice too, namely none.
  const [selection, setSelection] = useState<readonly number[]>();
  const offered = useAudioStreams(id, SinkAudioData);
  const { standalone } = useStandalone();
  const routes = useRoutes(id);
  // The choice may come from another function, which records standalone.
  const route = routes.some((each) => each.route === wanted) ? wanted : LINE_IN_OUT;
  const isStandalone = route === BMSA;
  // useSinkRoute is a hook and must run on every render, so routes without a table of channels
  // borrow the line route for it.
  const carrier = isStartedRoute(route) ? route : LINE_IN_OUT;
  const sinks = useSinkRoute(id, carrier, edits);
  // A false from includes stands, since ?? falls through only while there is no selection.
  // Starting from the offered streams drops chosen ones that have since gone.
  const selected = offered
    .filter((stream) => selection?.includes(stream.streamId) ?? isSaved(standalone, stream))
    .map(({ streamId }) => streamId);
  // Tells that something was touched, not that it differs: a stream selected and deselected again
  // in the standalone table still counts as a change.
  const isDirty = isStandalone ? selection !== undefined : edits.channels !== undefined;
  // Each stream needs a channel, so [0, 1] beside [] blocks Apply. The length is checked because
  // every is true for an empty list.
  const isComplete = sinks.streams.length > 0 && sinks.streams.every(({ channels }) => channels.length > 0);

  function startAfresh() {
    setEdits(NO_EDITS);
    setSelection(undefined);
  }

  function apply() {
    if (isStandalone) applyStandaloneStreams(selected);
    else applyChannels(id, SinkAudioData, carrier, sinks.streams);
    // Only the channels are dropped, which leaves nothing unsaved but keeps the page the user is
    // on.
    setEdits({ ...edits, channels: undefined });
    setSelection(undefined);
  }

  function getContainer(): ReactNode {
    if (route === FILE) return <TablePlaceholder message="File Channels cannot be reconfigured" />;
    if (!isStandalone)
      return (
        <SinkTable
          key={route}
          id={id}
          route={carrier}
          sinks={sinks}
          edits={edits}
          setEdits={setEdits}
          isHiding={isHiding}
          setHiding={setHiding}
        />
      );
    return (
      <StandaloneTable
        streams={offered}
        selected={selected}
        onSelect={(next) => {
          setSelection(next);
          // Set when the limit is reached, not just when it would be passed. The channels stay
          // untouched here, as isDirty goes by the selection on this route.
          setEdits({ ...edits, isFull: next.length >= MAX_SAVED_STREAMS });
        }}
      />
    );
  }

  const limit = isStandalone ? MAX_SAVED_STREAMS : MAX_TOTAL_STREAMS;
  const advice = isStandalone
    ? `Select up to ${MAX_SAVED_STREAMS} streams to be saved to the SD card in standalone sessions`
    : 'Checking a stream assigns all available channels';
  return (
    <ChannelsDialog
      idPrefix="sink-info"
      id={id}
      heading={isMonitor(id) ? 'Edit Channels' : 'Edit Sink Channels'}
      height="507px"
      routes={routes}
      shownRoute={route}
      onRouteChange={(next) => {
        startAfresh();
        setRoute(next);
      }}
      isDirty={isDirty}
      message={edits.isFull ? `Maximum number of streams reached (${limit})` : advice}
      isError={edits.isFull}
      primaryAnswer="Discard"
      canApply={offered.length > 0 && isDirty && (isStandalone || isComplete)}
      onApply={apply}
      onClose={onClose}
    >
      {getContainer()}
    </ChannelsDialog>
  );
}

/** The monitor can record standalone while it does not yet do so. */
function useRoutes(id: FunctionId) {
  const { standaloneEn } = useMonitorConnectedStatus().monitorConnectedStatus.transceiver;
  const isStandalone = useStandaloneMode();
  // When this turns false while the standalone table is shown, SinkChannels falls back to the line
  // route.
  const hasStandalone = isMonitor(id) && standaloneEn && !isStandalone;
  return hasStandalone ? ROUTES_AND_STANDALONE : ROUTES;
}

function SinkTable({
  id,
  route,
  sinks,
  edits,
  setEdits,
  isHiding,
  setHiding,
}: Pick<Choices, 'isHiding' | 'setHiding'> & {
  id: FunctionId;
  route: StartedRoute;
  sinks: ReturnType<typeof useSinkRoute>;
  edits: Edits;
  setEdits: (edits: Edits) => void;
}) {
  const { streams, channels, findObstacle } = sinks;
  if (streams.length === 0) {
    return (
      <TablePlaceholder message={'No selected streams.\nSelect a stream in the Audio table before editing channels.'} />
    );
  }

  // With hiding on, a channel drops out of the table as soon as a stream takes it.
  const isUnused = (channel: number) =>
    streams.every((stream) => !findObstacle(stream, channel) && !stream.channels.includes(channel));
  const offered = isHiding ? channels.filter(isUnused) : channels;
  // Off USB the page is as large as the whole list, so start is 0 and there is nothing to turn.
  const page = getPage(edits, offered.length, route === USB ? TABLE_LAYOUT.USB_CHANNELS_PER_PAGE : channels.length);
  const shown = offered.slice(page.start, page.start + page.size);

  function toRow(stream: EditedStream): ChannelRow {
    const cells = shown.map((channel) => {
      const obstacle = findObstacle(stream, channel);
      // An obstacle leaves the cell without a handler; the button itself is only marked as
      // disabled and still takes clicks.
      const onToggle = obstacle ? undefined : () => setEdits(toggleChannel(edits, streams, stream, channel));
      return [channel, { isAssigned: stream.channels.includes(channel), obstacle, onToggle }];
    });
    return { ...stream, box: getBox(stream), cells: Object.fromEntries(cells) };
  }

  /** Takes all channels that there are, or gives all back. */
  function getBox(stream: EditedStream) {
    const { streamId, channels: held } = stream;
    const changeable = channels.filter((channel) => !findObstacle(stream, channel));
    const free = changeable.filter((channel) => !held.includes(channel));
    const room = MAX_TOTAL_STREAMS - countChannels(streams);
    // Compared with all channels, not just the changeable ones, so a single channel the stream
    // can't get keeps the box from being checked.
    const isAll = held.length === channels.length;
    return {
      id: `sink-info-stream-checkbox-${streamId}-${id}`,
      isChecked: isAll,
      isIndeterminate: held.length > 0 && !isAll,
      isDisabled: changeable.length === 0 || (held.length === 0 && room <= 0),
      title: `${held.length} of ${channels.length} channels used`,
      onChange(isChecked: boolean) {
        // Holding [0] of 8 channels, with 3 blocked and room for 4, gives [0, 1, 2, 4, 5]. When
        // nothing is free, a click on a partly filled box clears it, as there is nothing to add. A
        // negative room has to become 0, or slice would count from the end.
        const next = isChecked && free.length > 0 ? [...held, ...free.slice(0, Math.max(0, room))] : [];
        setEdits(changeChannels(edits, [{ streamId, channels: next }]));
      },
    };
  }

  // The bar stays when the channels are all filtered out, or hiding could not be turned off again.
  return (
    <>
      <ChannelBar
        idPrefix="sink-info"
        id={id}
        hidden="channels"
        isHiding={isHiding}
        setHiding={setHiding}
        page={route === USB && shown.length > 0 && page}
        onTurn={(firstShown) => setEdits({ ...edits, firstShown })}
      />
      {shown.length > 0 ? (
        <ChannelTable
          tableId={`sink-info-grid-${id}-${route}`}
          cellPrefix="sink-channel-cell"
          id={id}
          rows={streams.map(toRow)}
          channels={shown}
          labels={route === USB ? undefined : STEREO}
          columnWidth={route === USB ? TABLE_LAYOUT.USB_CHANNEL_WIDTH : TABLE_LAYOUT.LINE_SPDIF_CHANNEL_WIDTH}
        />
      ) : (
        <TablePlaceholder message="All channels filtered out" />
      )}
    </>
  );
}
