import { MonitorEventMarker, streamTypes } from '~/shared/enums';
import type { EventBlock, RawEnetEvent, RawMailboxEvent, RawMonitorEvent, RawSpiEvent } from '~/shared/sdk-records';
import { busTraffic, discoveryUs, type RegisterAccessOnBus, registerAccess } from './bus-traffic';
import type { BusNetwork } from './network';
import type { RecordedSession } from './sd-card';
import { Timeline } from './timeline';
import { enetTraffic, findTunnel, mailboxTraffic, type NodeNaming, spiTraffic } from './tunnel-traffic';

/** Tunnels are less busy than the bus itself, and each keeps its own time. */
const SHARE_OF_RATE = { spi: 0.1, enet: 0.13, mailbox: 0.07 };

export interface CaptureOptions {
  sessionId: number;
  /** The network was up before the capture began, so its discovery is not seen. */
  isRunningAlready: boolean;
  /** Bus events. */
  eventsPerSecond: number;
  nameOf: NodeNaming;
  /** Plays back what was recorded on the SD card. */
  recorded?: { session: RecordedSession; fromMs: number };
}

/** Everything that happens on the bus from the start of a monitor on. */
export class Capture {
  readonly #startMs = performance.now();
  /** Triggers of the recorded session that were handed out. */
  #triggersPassed = 0;
  readonly #bus: Timeline<RawMonitorEvent>;
  /** Only what the network has. */
  readonly #spi?: Timeline<RawSpiEvent>;
  readonly #enet?: Timeline<RawEnetEvent>;
  readonly #mailbox?: Timeline<RawMailboxEvent>;

  constructor(
    private readonly network: BusNetwork,
    private readonly options: CaptureOptions,
  ) {
    const { isRunningAlready, eventsPerSecond, nameOf } = options;
    this.#bus = new Timeline(busTraffic(network, isRunningAlready, nameOf), eventsPerSecond);

    const [spi, enet, mailbox] = [streamTypes.DATA, streamTypes.ETHERNET, streamTypes.MAILBOX].map((type) =>
      findTunnel(network, type),
    );
    const rateOf = (kind: keyof typeof SHARE_OF_RATE) => eventsPerSecond * SHARE_OF_RATE[kind];
    const startUs = isRunningAlready ? 0 : discoveryUs(network);
    if (spi) this.#spi = new Timeline(spiTraffic(spi, nameOf), rateOf('spi'), startUs);
    if (enet) this.#enet = new Timeline(enetTraffic(enet, nameOf), rateOf('enet'), startUs);
    if (mailbox) this.#mailbox = new Timeline(mailboxTraffic(mailbox, nameOf), rateOf('mailbox'), startUs);
  }

  get elapsedUs() {
    return Math.floor((performance.now() - this.#startMs) * 1000);
  }

  /** Position in the recorded session, 0 at its end. */
  get recordedMs() {
    if (!this.options.recorded) return 0;
    const { session, fromMs } = this.options.recorded;
    const positionMs = fromMs + Math.floor(this.elapsedUs / 1000);
    // The very start is no end.
    return positionMs < session.durationMs ? Math.max(1, positionMs) : 0;
  }

  /** An emulated main node is on the same bus. */
  report(access: RegisterAccessOnBus) {
    this.#bus.report(registerAccess(this.network, this.options.nameOf, access), this.elapsedUs);
  }

  busEvents(most: number): EventBlock<RawMonitorEvent>[] {
    if (!this.options.recorded) return this.#fetch(this.#bus, most, {});
    const endUs = (this.options.recorded.session.durationMs - this.options.recorded.fromMs) * 1000;
    return this.#fetch(this.#bus, most, {}, endUs).flatMap((block) => this.#asRecorded(block));
  }

  spiEvents(most: number) {
    return this.#fetch(this.#spi, most, { retcode: 0 });
  }

  enetEvents(most: number) {
    return this.#fetch(this.#enet, most, { retcode: 0 });
  }

  mailboxEvents(most: number) {
    return this.#fetch(this.#mailbox, most, { retcode: 0 });
  }

  #fetch<Event extends { timeUs: number; frameNum: number }>(
    timeline: Timeline<Event> | undefined,
    most: number,
    kind: Partial<EventBlock<Event>>,
    endUs = Number.POSITIVE_INFINITY,
  ): EventBlock<Event>[] {
    const nowUs = Math.min(this.elapsedUs, endUs);
    const events = timeline?.take(nowUs, most) ?? [];
    return timeline && events.length > 0
      ? [{ ...this.#block(events), pendingEvents: timeline.waiting(nowUs), ...kind }]
      : [];
  }

  #block<Event extends { timeUs: number; frameNum: number }>(events: Event[]): EventBlock<Event> {
    return {
      sessionID: this.options.sessionId,
      numEvents: events.length,
      pendingEvents: 0,
      marker: MonitorEventMarker.NO_MARKER,
      startTimeUs: events[0]?.timeUs ?? 0,
      startFrameNum: events[0]?.frameNum ?? 0,
      events,
    };
  }

  /** Adds the time in the session, and begins a block of its own wherever a trigger fired. */
  #asRecorded({ events = [] }: EventBlock<RawMonitorEvent>): EventBlock<RawMonitorEvent>[] {
    const { session, fromMs } = this.options.recorded!;
    const fromUs = fromMs * 1000;
    const pieces: { triggerUs?: number; events: RawMonitorEvent[] }[] = [
      { events: events.map((event) => ({ ...event, standaloneTimeUs: fromUs + event.timeUs })) },
    ];
    const lastUs = fromUs + events.at(-1)!.timeUs;
    const triggersUs = session.triggers.map(({ startMs }) => startMs * 1000).filter((timeUs) => timeUs >= fromUs);
    while (triggersUs[this.#triggersPassed]! <= lastUs) {
      const triggerUs = triggersUs[this.#triggersPassed++]!;
      const before = pieces.at(-1)!.events;
      const place = before.findIndex(({ standaloneTimeUs }) => standaloneTimeUs! >= triggerUs);
      pieces.push({ triggerUs, events: before.splice(place) });
    }
    return pieces
      .filter(({ triggerUs, events }) => triggerUs !== undefined || events.length > 0)
      .map(({ triggerUs, events }) => ({
        ...this.#block(events),
        standaloneTimeUs: triggerUs ?? events[0]!.standaloneTimeUs,
        ...(triggerUs !== undefined && { marker: MonitorEventMarker.TRIGGER_MARKER, startTimeUs: triggerUs - fromUs }),
      }));
  }
}
