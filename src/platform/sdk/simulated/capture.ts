import { MonitorEventMarker, streamTypes } from '~/shared/enums';
import type { EventBlock, RawEnetEvent, RawMailboxEvent, RawMonitorEvent, RawSpiEvent } from '~/shared/sdk-records';
import { type Bus, type BusEvent, busOf, busTraffic, discoveryUs } from './bus-traffic';
import { followWall, simulatedMs } from './clock';
import { discovery, followCompleteness } from './discovery';
import type { EmulatorRun } from './emulator-state';
import type { BusNetwork } from './network';
import type { RecordedSession } from './sd-card';
import { Listener } from './signal';
import { FULL_RATE, frameAt, Timeline } from './timeline';
import { faultAt } from './trouble';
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
  /** The analyzer's own node on the bus, if it plays one at the moment. */
  findEmulator(): EmulatorRun | undefined;
  /** Plays back what was recorded on the SD card. */
  recorded?: { session: RecordedSession; fromMs: number };
}

/** Everything that happens on the bus from the start of a monitor on. */
export class Capture {
  readonly #startMs = simulatedMs();
  readonly #findGainMs = followWall();
  /** Triggers of the recorded session that were handed out. */
  #triggersPassed = 0;
  readonly #bus: Bus;
  readonly #trace: Timeline<RawMonitorEvent>;
  /** Only the tunnels that the network has. */
  readonly #spi?: Timeline<RawSpiEvent>;
  readonly #enet?: Timeline<RawEnetEvent>;
  readonly #mailbox?: Timeline<RawMailboxEvent>;
  readonly listener: Listener;

  constructor(
    private readonly network: BusNetwork,
    private readonly options: CaptureOptions,
  ) {
    const { isRunningAlready, eventsPerSecond, nameOf } = options;
    this.#bus = busOf(network, nameOf);
    const traffic = busTraffic(this.#bus, network, isRunningAlready, {
      isMainEmulated: () => this.#isMainEmulated,
      findFault: (found, timeUs) => this.findFault(found, timeUs),
    });
    const findOpening = this.#followNetwork();
    this.#trace = new Timeline(traffic, eventsPerSecond, (...times) =>
      this.#isMainEmulated ? findOpening(...times) : 0,
    );

    const findSoundOpening = this.#followNetwork();
    this.listener = new Listener(network, (clockMs) => {
      const atUs = (clockMs - this.#startMs) * 1000;
      return findSoundOpening(atUs, atUs) <= atUs;
    });

    const [spi, enet, mailbox] = [streamTypes.DATA, streamTypes.ETHERNET, streamTypes.MAILBOX].map((type) =>
      findTunnel(network, type),
    );
    const rateOf = (kind: keyof typeof SHARE_OF_RATE) => eventsPerSecond * SHARE_OF_RATE[kind];
    if (spi) this.#spi = new Timeline(spiTraffic(spi, nameOf), rateOf('spi'), this.#followNetwork());
    if (enet) this.#enet = new Timeline(enetTraffic(enet, nameOf), rateOf('enet'), this.#followNetwork());
    if (mailbox) {
      this.#mailbox = new Timeline(mailboxTraffic(mailbox, nameOf), rateOf('mailbox'), this.#followNetwork());
    }
  }

  get elapsedUs() {
    return Math.floor((simulatedMs() - this.#startMs) * 1000);
  }

  /** Position in the recorded session, 0 at its end. */
  get recordedMs() {
    if (!this.options.recorded) return 0;
    const { session, fromMs } = this.options.recorded;
    const positionMs = fromMs + Math.floor(this.elapsedUs / 1000);
    // The very start is no end.
    return positionMs < session.durationMs ? Math.max(1, positionMs) : 0;
  }

  get #emulator() {
    return this.options.recorded ? undefined : this.options.findEmulator();
  }

  get #isMainEmulated() {
    return this.#emulator?.node === -1;
  }

  /** What an emulated main node does on the bus, at a reading of the process's clock. */
  report(makeEvent: (bus: Bus) => BusEvent, atMs: number) {
    const timeUs = Math.round((atMs - this.#startMs) * 1000);
    if (timeUs >= 0 && !this.options.recorded) this.#trace.report(makeEvent(this.#bus), timeUs);
  }

  /** What keeps a main node that has found so many sub nodes from going on. */
  findFault(found: number, timeUs: number) {
    return faultAt(this.network.trouble.faults, found, timeUs / 1000 + this.#leadMs(this.#emulator));
  }

  /** Trouble counts its time from the start of an emulator, and without one from that of the capture. */
  #leadMs(emulator: EmulatorRun | undefined) {
    return emulator ? this.#startMs - emulator.startedMs : 0;
  }

  /** For one timeline: since when all nodes have taken part, or from when on they will. Until then streams are quiet. */
  #followNetwork() {
    const { isRunningAlready, eventsPerSecond } = this.options;
    const isFoundAtOnce = isRunningAlready || eventsPerSecond === FULL_RATE;
    const ownDiscoveryMs = isFoundAtOnce ? 0 : discoveryUs(this.network) / 1000;
    let emulator: EmulatorRun | undefined;
    let findOpening: ReturnType<typeof followCompleteness> | undefined;
    return (timeUs: number, nowUs: number) => {
      if (!findOpening || emulator !== this.#emulator) {
        emulator = this.#emulator;
        const { subs, trouble } = this.network;
        const stages = discovery(subs.length, emulator?.discoveryMs ?? ownDiscoveryMs, trouble.faults);
        findOpening = followCompleteness(stages);
      }
      const leadMs = this.#leadMs(emulator);
      return (findOpening(timeUs / 1000 + leadMs, nowUs / 1000 + leadMs) - leadMs) * 1000;
    };
  }

  busEvents(most: number): EventBlock<RawMonitorEvent>[] {
    // An emulated main node reports all that it does. Only the full rate needs more to fill its answers.
    if (this.#isMainEmulated && this.options.eventsPerSecond !== FULL_RATE) this.#trace.skip(this.elapsedUs);
    if (!this.options.recorded) return this.#fetch(this.#trace, most, {});
    const endUs = (this.options.recorded.session.durationMs - this.options.recorded.fromMs) * 1000;
    return this.#fetch(this.#trace, most, {}, endUs).flatMap((block) => this.#asRecorded(block));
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
    const gainUs = this.options.recorded ? 0 : Math.round(this.#findGainMs() * 1000);
    for (const event of gainUs > 0 ? events : []) {
      event.timeUs += gainUs;
      event.frameNum = frameAt(event.timeUs);
    }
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
  #asRecorded({ events = [], pendingEvents }: EventBlock<RawMonitorEvent>): EventBlock<RawMonitorEvent>[] {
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
        pendingEvents,
        standaloneTimeUs: triggerUs ?? events[0]!.standaloneTimeUs,
        ...(triggerUs !== undefined && { marker: MonitorEventMarker.TRIGGER_MARKER, startTimeUs: triggerUs - fromUs }),
      }));
  }
}
