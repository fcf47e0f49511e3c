import { defaultMacStatistics } from '~/shared/emulator';
import type { BridgeCounters, BridgeStatistics, MacAddressFilter, MacStatistics } from '~/shared/sdk-records';
import { simulatedMs } from './clock';

/** Frames that pass the emulated node, by the address that they go to. */
const TRAFFIC: { address: string; perSecond: number; isSent?: boolean; counter: keyof MacStatistics }[] = [
  { address: '02-00-00-00-00-01', perSecond: 14, counter: 'numRxUnicastFrames' },
  { address: '02-00-00-00-00-EE', perSecond: 0.3, counter: 'numRxUnicastFrames' },
  { address: '01-00-5E-00-00-FB', perSecond: 1.2, counter: 'numRxMulticastFrames' },
  { address: 'FF-FF-FF-FF-FF-FF', perSecond: 0.5, counter: 'numRxBroadcastFrames' },
  { address: '02-00-00-00-00-04', perSecond: 11, isSent: true, counter: 'numTxUnicastFrames' },
  { address: '01-00-5E-00-00-FB', perSecond: 0.8, isSent: true, counter: 'numTxMulticastFrames' },
  { address: 'FF-FF-FF-FF-FF-FF', perSecond: 0.2, isSent: true, counter: 'numTxBroadcastFrames' },
];

/** The transceiver's filter table has this many entries. */
const FILTERS = 16;

const filter = (macAddr: string, mask: string): MacAddressFilter => ({ macAddr, mask, acceptFrames: 1, enabled: 1 });

/** The emulated node's end of an Ethernet tunnel. Counters go on by time and follow the filter table. */
export class EthernetTunnel {
  readonly filters: MacAddressFilter[] = [
    filter('02-00-00-00-00-01', 'FF-FF-FF-FF-FF-FF'),
    filter('FF-FF-FF-FF-FF-FF', 'FF-FF-FF-FF-FF-FF'),
    filter('01-00-00-00-00-00', '01-00-00-00-00-00'),
    ...Array.from({ length: FILTERS - 3 }, () => ({
      macAddr: '00-00-00-00-00-00',
      mask: '',
      acceptFrames: 0 as const,
      enabled: 0 as const,
    })),
  ];
  readonly #startMs = simulatedMs();
  readonly #counted = TRAFFIC.map(() => 0);
  readonly #statistics: MacStatistics = { ...defaultMacStatistics };
  /** Counters at the start of the bridge; absent while there is none. */
  #bridgedFrom?: MacStatistics;

  get statistics(): MacStatistics {
    const seconds = (simulatedMs() - this.#startMs) / 1000;
    for (const [i, { address, perSecond, isSent, counter }] of TRAFFIC.entries()) {
      const passed = Math.floor(seconds * perSecond) - this.#counted[i]!;
      this.#counted[i]! += passed;
      if (isSent || this.#accepts(address)) {
        this.#statistics[isSent ? 'numTxFrames' : 'numRxFrames'] += passed;
        this.#statistics[counter] += passed;
      } else {
        this.#statistics.numRxDroppedFiltered += passed;
      }
    }
    return { ...this.#statistics };
  }

  /** A changed filter counts from here on, not for what has passed. */
  writeFilter(index: number, { macAddr, mask, acceptFrames, enabled }: MacAddressFilter) {
    this.#bringUpToDate();
    this.filters[index] = { macAddr, mask, acceptFrames, enabled };
  }

  startBridge() {
    this.#bridgedFrom = this.statistics;
  }

  stopBridge() {
    this.#bridgedFrom = undefined;
  }

  /** Frames that came through the tunnel go out to the Ethernet, and the other way round. */
  get bridgeStatistics(): BridgeStatistics | undefined {
    const from = this.#bridgedFrom;
    if (!from) return undefined;
    const now = this.statistics;
    return {
      ethernetToTunnel: allForwarded(now.numTxFrames - from.numTxFrames),
      tunnelToEthernet: allForwarded(now.numRxFrames - from.numRxFrames),
    };
  }

  #bringUpToDate() {
    void this.statistics;
  }

  /** The first entry that fits decides; what no entry names is dropped. */
  #accepts(address: string) {
    const fitting = this.filters.find(({ macAddr, mask, enabled }) => {
      const bits = mask ? bytesOf(mask) : [];
      const wanted = bytesOf(macAddr);
      return enabled && bytesOf(address).every((byte, i) => ((byte ^ wanted[i]!) & (bits[i] ?? 0xff)) === 0);
    });
    return fitting?.acceptFrames === 1;
  }
}

function allForwarded(frames: number): BridgeCounters {
  return { framesReceived: frames, framesForwarded: frames, framesDropped: 0 };
}

/** Six groups of two digits, however they are joined. */
function bytesOf(address: string): number[] {
  return address.split(/[-:\s]/).map((group) => Number.parseInt(group, 16));
}
