import { MonitorEventMarker } from '~/shared/enums';
import { newCaptureEvent } from '~/shared/event-markers';
import type { EventBlock, RawMonitorEvent } from '~/shared/sdk-records';

/** Gives captured events their marker and the times by which they are shown and stored. */

const { NO_MARKER, TRIGGER_MARKER } = MonitorEventMarker;

/** The wall-clock time from which the events of a capture count theirs. */
let currDateTime = Date.now();

/** A capture begins now. */
export function noteCaptureStart() {
  currDateTime = Date.now();
}

/** The capture that an answer begins, when it holds enough events to tell. `lastSession` is -1 for none. */
export function newSessionOf([first]: readonly EventBlock<unknown>[], lastSession: number, leastEvents: number) {
  const isNew = first && (first.numEvents ?? 0) >= leastEvents && first.sessionID !== lastSession;
  return isNew ? first.sessionID : undefined;
}

/**
 * The bus events of an answer, with a record wherever a trigger fired. They get the time of day; those of a session of
 * the SD card count their time from the start of the capture, and have their time in the session besides.
 */
export function markBusEvents(
  blocks: readonly EventBlock<RawMonitorEvent>[],
  isStandalone: boolean,
): RawMonitorEvent[] {
  const baseMs = isStandalone ? 0 : currDateTime;
  const inRecording = (timeUs = 0) => (isStandalone ? timeUs / 1000 : -1);

  return blocks.flatMap(({ marker, startTimeUs, standaloneTimeUs, events }) => {
    const trigger: RawMonitorEvent[] = [];
    if (marker === TRIGGER_MARKER) {
      trigger.push({
        ...newCaptureEvent,
        marker,
        timeUs: startTimeUs,
        timeMs: baseMs + startTimeUs / 1000,
        standaloneTimeUs,
        standaloneTimeMs: inRecording(standaloneTimeUs),
      });
    }
    if (!events) return trigger;
    return [...trigger, ...events].map((event) => ({
      ...event,
      timeMs: baseMs + event.timeUs / 1000,
      standaloneTimeUs: isStandalone ? event.standaloneTimeUs : -1,
      standaloneTimeMs: inRecording(event.standaloneTimeUs),
      marker: event.marker ?? NO_MARKER,
    }));
  });
}

/** Tunnel events always have the time of day. No marker of their block is theirs: it would turn them into marker rows. */
export function markTunnelEvents<Event extends { timeUs: number }>(blocks: readonly EventBlock<Event>[]): Event[] {
  return blocks.flatMap(({ events = [] }) =>
    events.map((event) => ({ ...event, timeMs: currDateTime + (event.timeUs ?? 0) / 1000, marker: NO_MARKER })),
  );
}
