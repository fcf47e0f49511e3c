/*
 * Edits which input channels feed the source streams, with one row per stream and, unlike the sink
 * side, boxes in the headers that set a channel for many streams at once. SourceChannels holds the
 * unsaved edits and exists only while the dialog is open; useSourceRoute combines them with the
 * route into streams and obstacles. SourceTable writes changes back through setEdits, and only
 * Apply hands the resulting streams on. Tone, loopback and file show a message in place of the
 * table.
 */
import { useState } from 'react';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { CvnIcon2 } from '~/ui/kit/react';
import type { Route, StartedRoute } from '~/ui/state/audio/store';
import { getChannelLimit, isStartedRoute, ROUTES } from '~/ui/state/audio/uses';
import { ChannelBar, getPage } from './ChannelBar';
import { ChannelsDialog, type ChannelsProperties, TablePlaceholder } from './ChannelsDialog';
import { type ChannelRow, ChannelTable } from './ChannelTable';
import styles from './channels.module.css';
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
import { useSourceRoute } from './source-channels';

const { LINE_IN_OUT, USB, FILE } = RouteTypes;

const TABLE_LAYOUT = {
  LINE_SPDIF_CHANNEL_WIDTH: 168,
  USB_CHANNEL_WIDTH: 50,
  USB_CHANNELS_PER_PAGE: 6,
};

/** Where a source takes its audio from. */
type Feed = Route | 'tone' | 'loopback';

const FEEDS: { route: Feed; label: string }[] = [
  ...ROUTES,
  { route: 'tone', label: 'Tone' },
  { route: 'loopback', label: 'Loopback' },
];

/** What is set up in other places. */
const PLACES: Partial<Record<Feed, string>> = {
  [FILE]: 'File Channels cannot be reconfigured',
  tone: 'Test tones can only be configured in the Test Tone dialog',
  loopback: 'Loopbacks can only be configured in the Loopback dialog',
};

const LIMIT_REACHED = `Maximum number of streams reached (${MAX_TOTAL_STREAMS})`;

/** Says which channel of the analyzer's inputs each source stream of an emulator plays. */
export function SourceInfoDialog({ open, preselectRoute = LINE_IN_OUT, ...properties }: ChannelsProperties) {
  // Kept apart from the edits, so that route and hiding survive closing while unsaved edits don't.
  const [route, setRoute] = useState<Feed>(preselectRoute);
  const [isHiding, setHiding] = useState(false);
  return (
    open && (
      <SourceChannels route={route} setRoute={setRoute} isHiding={isHiding} setHiding={setHiding} {...properties} />
    )
  );
}

interface Choices {
  route: Feed;
  setRoute: (route: Feed) => void;
  /** Shows only streams without any use. */
  isHiding: boolean;
  setHiding: (isHiding: boolean) => void;
}

function SourceChannels({
  functionId: id,
  onClose,
  route,
  setRoute,
  isHiding,
  setHiding,
}: Choices & Pick<ChannelsProperties, 'functionId' | 'onClose'>) {
  const [edits, setEdits] = useState(NO_EDITS);
  const place = PLACES[route];
  // Tone, loopback and routes that aren't started still need a route here, since the hook below
  // can't be skipped.
  const carrier = isStartedRoute(route) ? route : LINE_IN_OUT;
  const sources = useSourceRoute(id, carrier, edits);
  const isDirty = edits.channels !== undefined;
  // One channel on one stream is enough for Apply; other streams may stay without any.
  const isEmpty = countChannels(sources.streams) === 0;
  const isOpen = !place && sources.isCarrying;

  return (
    <ChannelsDialog
      idPrefix="source-info"
      id={id}
      heading="Edit Source Channels"
      height="561px"
      routes={FEEDS}
      shownRoute={route}
      onRouteChange={(next) => {
        // The edits belong to the route being left and would otherwise be shown on, and applied
        // to, the next one.
        setEdits(NO_EDITS);
        setRoute(next);
      }}
      isDirty={isDirty}
      message={edits.isFull ? LIMIT_REACHED : 'Checking a channel assigns all available streams'}
      isError={edits.isFull}
      hint={
        isOpen &&
        isEmpty && (
          <span className={styles.hint}>
            <CvnIcon2 name="info-m" />
            At least one selection is required to enable Apply
          </span>
        )
      }
      primaryAnswer="Keep Editing"
      canApply={isOpen && isDirty && !isEmpty}
      onApply={() => {
        applyChannels(id, AudioFunctionType.SourceAudioData, carrier, sources.streams);
        // Keeps firstShown, so the page doesn't jump after Apply.
        setEdits({ ...edits, channels: undefined });
      }}
      onClose={onClose}
    >
      {place ? (
        <TablePlaceholder message={place} />
      ) : (
        <SourceTable
          key={route}
          id={id}
          route={carrier}
          sources={sources}
          edits={edits}
          setEdits={setEdits}
          isHiding={isHiding}
          setHiding={setHiding}
        />
      )}
    </ChannelsDialog>
  );
}

function SourceTable({
  id,
  route,
  sources,
  edits,
  setEdits,
  isHiding,
  setHiding,
}: Pick<Choices, 'isHiding' | 'setHiding'> & {
  id: FunctionId;
  route: StartedRoute;
  sources: ReturnType<typeof useSourceRoute>;
  edits: Edits;
  setEdits: (edits: Edits) => void;
}) {
  const { streams, isCarrying, findObstacle, isUsed } = sources;
  // Without isCarrying there are no rows even if there are streams, which leads to the placeholder
  // below.
  const rows = isCarrying ? streams.filter((stream) => !isHiding || !isUsed(stream)) : [];
  const isUsb = route === USB;
  const limit = getChannelLimit(route);
  const page = getPage(edits, limit, isUsb ? TABLE_LAYOUT.USB_CHANNELS_PER_PAGE : limit);
  // Channels are plain numbers from 0 here: with a limit of 16 and firstShown 12, a page of 6
  // starts at 10 and shows 10 to 15.
  const shown = Array.from({ length: page.size }, (_, index) => page.start + index);
  // Must not be negative, since it is an end for slice below, where -1 would mean all but the last
  // stream.
  const room = Math.max(0, MAX_TOTAL_STREAMS - countChannels(streams));

  function toRow(stream: EditedStream): ChannelRow {
    const cells = shown.map((channel) => {
      const isAssigned = stream.channels.includes(channel);
      const obstacle = findObstacle(stream, channel);
      // Depends on findObstacle alone. A cell that only the limit bars gets LIMIT_REACHED as its
      // obstacle, yet its click still reaches toggleChannel.
      const onToggle = obstacle ? undefined : () => setEdits(toggleChannel(edits, streams, stream, channel));
      return [
        channel,
        { isAssigned, obstacle: obstacle ?? (isAssigned || room > 0 ? undefined : LIMIT_REACHED), onToggle },
      ];
    });
    return { ...stream, cells: Object.fromEntries(cells) };
  }

  /** Gives the channel to all streams that can have it, or takes it from all; streams out of sight count too. */
  function getBox(channel: number) {
    const eligible = streams.filter((stream) => !findObstacle(stream, channel));
    const free = eligible.filter(({ channels }) => !channels.includes(channel));
    // Streams that hold the channel but are blocked from changing it count neither as free nor as
    // assigned.
    const assigned = eligible.length - free.length;
    const isMixed = assigned > 0 && free.length > 0;
    // Having no room disables the box only while no changeable stream has the channel; otherwise
    // the box can still take it away.
    return {
      id: `source-channel-checkbox-${channel}-${id}`,
      isChecked: assigned > 0 && !isMixed,
      isIndeterminate: isMixed,
      isDisabled: assigned === 0 && (eligible.length === 0 || room === 0),
      title: `${assigned} of ${streams.length} selected`,
      onChange(isChecked: boolean) {
        // With streams A [0], B [], C [1] and D [], channel 0 and room for 2, checking gives B [0]
        // and C [1, 0], and D goes without. A mixed box at the limit can't add any, so its click
        // takes the channel away instead.
        const changed =
          isChecked && !(isMixed && room === 0)
            ? free.slice(0, room).map(({ streamId, channels }) => ({ streamId, channels: [...channels, channel] }))
            : streams
                .filter(({ channels }) => channels.includes(channel))
                .map(({ streamId, channels }) => ({ streamId, channels: channels.filter((each) => each !== channel) }));
        setEdits(changeChannels(edits, changed));
      },
    };
  }

  // An empty table keeps its bar while hiding is on, as the box in it is the way back.
  return (
    <>
      {(isHiding || rows.length > 0) && (
        <ChannelBar
          idPrefix="source-info"
          id={id}
          hidden="streams"
          isHiding={isHiding}
          setHiding={setHiding}
          page={isUsb && rows.length > 0 && page}
          onTurn={(firstShown) => setEdits({ ...edits, firstShown })}
        />
      )}
      {rows.length > 0 ? (
        <ChannelTable
          className={styles.sources}
          tableId={`source-info-grid-${id}-${route}`}
          cellPrefix="source-channel-cell"
          id={id}
          rows={rows.map(toRow)}
          channels={shown}
          labels={isUsb ? undefined : STEREO}
          columnWidth={isUsb ? TABLE_LAYOUT.USB_CHANNEL_WIDTH : TABLE_LAYOUT.LINE_SPDIF_CHANNEL_WIDTH}
          headerBoxes={Object.fromEntries(shown.map((channel) => [channel, getBox(channel)]))}
        />
      ) : (
        <TablePlaceholder
          message={
            isHiding
              ? 'All streams filtered out'
              : 'No selected streams.\nSelect streams in the Audio table before editing channels.'
          }
        />
      )}
    </>
  );
}
