import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { Run } from '~/services/analyzer/job';
import type { Hub } from '~/services/analyzer/requests';
import { callSdk, failureOf, type SdkFailure } from '~/services/analyzer/sdk-call';
import { EventTableKind, type PersonalityModule } from '~/shared/enums';
import { mapEventToTableFormat } from '~/shared/event-decoding';
import { newCaptureEnetEvent, newCaptureMailboxEvent, newCaptureSpiEvent } from '~/shared/event-markers';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EventBlock, RawEnetEvent, RawMailboxEvent, RawSpiEvent } from '~/shared/sdk-records';
import { markTunnelEvents, newSessionOf } from './marked-events';
import { mockEnetSdkCall, mockMailboxSdkCall, USE_MOCK_ENET_DATA, USE_MOCK_MAILBOX_DATA } from './sample-events';

/** The most that one call fetches, of each kind. */
const MAX_TUNNEL_EVENTS = 24;

/** Which kinds of tunnels the monitored network has. */
export interface TunnelFlags {
  spi: boolean;
  enet: boolean;
  mailbox: boolean;
}

interface Kind<Event> {
  fetch(pm: PersonalityModule, lastSession: number): Promise<EventBlock<Event>[]>;
  /** A first block with fewer events says nothing of a new capture. */
  leastEvents: number;
  newCapture: Event;
  report(hub: Hub, sessionId: number, events: Event[]): void;
  reportFailure(hub: Hub, failure: SdkFailure): void;
}

const SPI: Kind<RawSpiEvent> = {
  fetch: (pm) => callSdk(sdk.vexaa2_sdk_monitor_spi_log_get, pm, MAX_TUNNEL_EVENTS),
  leastEvents: 2,
  newCapture: newCaptureSpiEvent,
  report(hub, sessionId, events) {
    const rows = mapEventToTableFormat(events, EventTableKind.SPI);
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RETRIEVED, sessionId, rows);
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW, events);
  },
  reportFailure(hub, { code, isRefused }) {
    const reported = isRefused ? code : SDKCodes.QEL_SDK_FAILED;
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_NOT_RETRIEVED, reported);
  },
};

const ENET: Kind<RawEnetEvent> = {
  fetch: (pm, lastSession) =>
    USE_MOCK_ENET_DATA
      ? mockEnetSdkCall(lastSession)
      : callSdk(sdk.vexaa2_sdk_monitor_enet_log_get, pm, MAX_TUNNEL_EVENTS),
  leastEvents: 1,
  newCapture: newCaptureEnetEvent,
  report(hub, sessionId, events) {
    const rows = mapEventToTableFormat(events, EventTableKind.ENET);
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RETRIEVED, sessionId, rows);
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW, events);
  },
  reportFailure: (hub, { code }) => hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_NOT_RETRIEVED, code),
};

const MAILBOX: Kind<RawMailboxEvent> = {
  fetch: (pm, lastSession) =>
    USE_MOCK_MAILBOX_DATA
      ? mockMailboxSdkCall(lastSession)
      : callSdk(sdk.vexaa2_sdk_monitor_mbox_log_get, pm, MAX_TUNNEL_EVENTS),
  leastEvents: 1,
  newCapture: newCaptureMailboxEvent,
  report(hub, sessionId, events) {
    const rows = mapEventToTableFormat(events, EventTableKind.MAILBOX);
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RETRIEVED, sessionId, rows);
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW, events);
  },
  reportFailure: (hub, { code }) => hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_NOT_RETRIEVED, code),
};

/** The tunnel half of the monitor's event poller. */
export class TunnelEvents {
  readonly #spi = new OneKind(SPI);
  readonly #enet = new OneKind(ENET);
  readonly #mailbox = new OneKind(MAILBOX);
  /** Who comes next in a pause stands first. */
  readonly #queue = [this.#spi, this.#enet, this.#mailbox];

  start({ spi, enet, mailbox }: TunnelFlags) {
    this.#spi.isFetched = spi;
    this.#enet.isFetched = enet;
    this.#mailbox.isFetched = mailbox;
  }

  /** The next capture counts as a new one. */
  stop() {
    for (const kind of [this.#spi, this.#enet, this.#mailbox]) {
      kind.isFetched = false;
      kind.sessionId = -1;
    }
  }

  async fetch(run: Run, pm: PersonalityModule, hub: Hub) {
    for (const kind of [this.#spi, this.#enet, this.#mailbox]) await kind.fetch(run, pm, hub);
  }

  /** One more answer of a tunnel that has events waiting; false when none has. */
  async fetchNext(run: Run, pm: PersonalityModule, hub: Hub) {
    const findWaiting = (least: number) => this.#queue.find(({ numPending }) => numPending >= least);
    const kind = findWaiting(MAX_TUNNEL_EVENTS) ?? findWaiting(1); // a few events take as long as many
    if (!kind) return false;
    this.#queue.splice(this.#queue.indexOf(kind), 1);
    this.#queue.push(kind);
    await kind.fetch(run, pm, hub);
    return true;
  }
}

class OneKind<Event extends { timeUs: number }> {
  isFetched = false;
  sessionId = -1;
  /** Events that still wait in the analyzer. */
  numPending = 0;

  constructor(private readonly kind: Kind<Event>) {}

  async fetch(run: Run, pm: PersonalityModule, hub: Hub) {
    this.numPending = 0;
    if (!this.isFetched) return;
    try {
      const blocks = await run.wait(this.kind.fetch(pm, this.sessionId));
      const events = markTunnelEvents(blocks);
      const newSession = newSessionOf(blocks, this.sessionId, this.kind.leastEvents);
      if (newSession !== undefined) {
        this.sessionId = newSession;
        events.unshift(this.kind.newCapture);
      }
      if (events.length > 0) this.kind.report(hub, this.sessionId, events);
      this.numPending = blocks.at(-1)?.pendingEvents ?? 0;
    } catch (error) {
      const failure = failureOf(error);
      this.isFetched = false; // until the next start: a tunnel that can't be read would fail ten times a second
      this.kind.reportFailure(hub, failure);
    }
  }
}
