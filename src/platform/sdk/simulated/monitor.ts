import { AnalyzerType, MonitorOperationModes, NetworkType, PersonalityModule, streamTypes } from '~/shared/enums';
import { getNodeNumber } from '~/shared/names';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import type { Flag, MonitorSlot } from '~/shared/sdk-records';
import { streamUse } from './audio-setup';
import { Capture, type CaptureOptions } from './capture';
import { catchUpAll } from './emulator-run';
import { Failed } from './failures';
import type { Functions } from './functions';
import { stopMonitorAudio } from './monitor-audio';
import { type BusNetwork, type BusStream, nameStream, nodeOf } from './network';
import { readNetworkFile } from './network-file';
import { SILENCE_DB } from './signal';
import type { SimulatedAnalyzer } from './state';
import { findTunnel } from './tunnel-traffic';

/** Time that the monitor needs to follow the bus. */
const LOCK_US = 200_000;

export const monitorFunctions = {
  async vexaa2_sdk_monitor_start_props(analyzer, pm, { position, mode }, networkFile) {
    const { monitor, card, type, device, emulators } = analyzer;
    if (!type[pm === PersonalityModule.PM1 ? 'pm1MonSupported' : 'pm2MonSupported']) {
      throw new Failed(SDKCodes.QEL_SDK_INVALID_PERSONALITY_MODULE);
    }
    const isEmulating = device.analyzerType !== AnalyzerType.VexaA_10 && emulators[pm].running;
    if (card.isEnabled || isEmulating) throw new Failed(SDKCodes.QEL_SDK_INCOMPATIBLE_FEATURES);
    const warning = await readNetwork(analyzer, networkFile);

    await stopMonitorAudio(analyzer);
    monitor.pm = pm;
    monitor.position = position;
    startCapture(analyzer, { isRunningAlready: mode !== MonitorOperationModes.QEL_ANALYZER_NORMAL });

    const { network } = analyzer;
    return {
      rc: warning ?? SDKCodes.QEL_SDK_SUCCESS,
      ...(warning && { warnMsg: getSdkErrStr(warning) }),
      hasProps: true,
      props: {
        hasSpiTunnels: findTunnel(network, streamTypes.DATA) !== undefined,
        hasEnetTunnels: findTunnel(network, streamTypes.ETHERNET) !== undefined,
        hasMboxTunnels: findTunnel(network, streamTypes.MAILBOX) !== undefined,
        nJsonDnStream: network.streams.filter(({ direction }) => direction === 'DOWN').length,
        nJsonUpStream: network.streams.filter(({ direction }) => direction === 'UP').length,
      },
    };
  },

  async vexaa2_sdk_monitor_stop(analyzer, pm) {
    const { monitor, device } = analyzer;
    const isElsewhere = device.analyzerType !== AnalyzerType.VexaA_10 && monitor.pm !== pm;
    if (!isElsewhere) await stopMonitor(analyzer);
  },

  vexaa2_sdk_monitor_status({ monitor, card }, pm) {
    const isRunning = monitor.pm === pm || card.connected !== undefined;
    const isLocked = isRunning && (monitor.capture?.elapsedUs ?? LOCK_US) >= LOCK_US;
    return {
      result: SDKCodes.QEL_SDK_SUCCESS,
      status: flag(isRunning),
      bias: flag(isRunning),
      locked: flag(isLocked),
      valid: flag(isLocked),
      upEn: flag(isLocked),
      dnEn: flag(isLocked),
      dataOnMonitorEn: flag(isLocked),
    };
  },

  async vexaa2_sdk_monitor_audio_level(analyzer, pm) {
    requireRunning(analyzer, pm);
    const { network, monitor } = analyzer;
    const slots = (direction: string) =>
      Promise.all(
        network.streams.filter((stream) => stream.direction === direction).map((stream) => slotOf(analyzer, stream)),
      );
    return { sessionID: monitor.captures, dnSlot: await slots('DOWN'), upSlot: await slots('UP') };
  },

  vexaa2_sdk_monitor_log_get(analyzer, pm, most) {
    requireRunning(analyzer, pm);
    catchUpAll(analyzer);
    return analyzer.monitor.capture?.busEvents(most) ?? [];
  },

  vexaa2_sdk_monitor_spi_log_get(analyzer, pm, most) {
    requireRunning(analyzer, pm);
    return analyzer.monitor.capture?.spiEvents(most) ?? [];
  },

  vexaa2_sdk_monitor_enet_log_get(analyzer, pm, most) {
    requireRunning(analyzer, pm);
    return analyzer.monitor.capture?.enetEvents(most) ?? [];
  },

  vexaa2_sdk_monitor_mbox_log_get(analyzer, pm, most) {
    requireRunning(analyzer, pm);
    return analyzer.monitor.capture?.mailboxEvents(most) ?? [];
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

export async function stopMonitor(analyzer: SimulatedAnalyzer) {
  analyzer.monitor.pm = undefined;
  analyzer.monitor.capture = undefined;
  await stopMonitorAudio(analyzer);
}

/** Every capture has its own number, which levels and events share. */
export function startCapture(
  { monitor, network, names, eventsPerSecond, emulators }: SimulatedAnalyzer,
  options: Pick<CaptureOptions, 'isRunningAlready' | 'recorded'>,
) {
  monitor.captures++;
  monitor.capture = new Capture(network, {
    ...options,
    sessionId: monitor.captures,
    eventsPerSecond,
    findEmulator: () => Object.values(emulators).find(({ running }) => running)?.running,
    nameOf: (nodeNumber) => (names.monitorNode ? nodeOf(network, nodeNumber)?.name : undefined),
  });
  monitor.recorder?.listenTo(monitor.capture.listener);
}

/** Puts the network of a file on the wire. A code that comes back is a warning. */
async function readNetwork(analyzer: SimulatedAnalyzer, networkFile: string): Promise<SDKCodes | undefined> {
  const { network, emulators, audioProps } = analyzer;
  if (!networkFile) {
    if (network.generation === NetworkType.Vexa_20) throw new Failed(SDKCodes.QEL_SDK_MISSING_NETWORK_CFG_FILE);
    return undefined;
  }
  const described = await readNetworkFile(networkFile, network.generation);
  const fit = checkSampleRate(described, audioProps.sampleRate);
  if (fit === SDKCodes.QEL_SDK_SAMPLING_RATE_MISMATCH) throw new Failed(fit);

  // An emulated node is part of the network that it was started in.
  if (!Object.values(emulators).some(({ running }) => running)) analyzer.network = described;
  return fit;
}

/** The monitor hears the streams at the analyzer's own rate. With a part of them it makes do. */
export function checkSampleRate({ streams }: BusNetwork, sampleRate: number): SDKCodes | undefined {
  const audio = streams.filter(({ type }) => type === streamTypes.AUDIO);
  const matching = audio.filter(({ sampleRateKHz }) => sampleRateKHz * 1000 === sampleRate);
  if (matching.length === audio.length) return undefined;
  return matching.length > 0
    ? SDKCodes.QEL_SDK_WARNING_SAMPLING_RATE_MISMATCH
    : SDKCodes.QEL_SDK_SAMPLING_RATE_MISMATCH;
}

function requireRunning({ monitor, card }: SimulatedAnalyzer, pm: PersonalityModule) {
  if (monitor.pm !== pm && !card.connected) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
}

async function slotOf({ monitor, card, names }: SimulatedAnalyzer, stream: BusStream): Promise<MonitorSlot> {
  const { handle, type, slot, slotsUsed, slotSize, source, destinations, sampleRateKHz } = stream;
  const participants = [source, ...destinations];
  // The monitor sits right before this sub node, and tells what the stream is to it.
  const next = monitor.position;
  const places = participants.map(getNodeNumber);
  const [first, last] = [Math.min(...places), Math.max(...places)];
  const isBetween = flag(first < next && next < last);
  return {
    id: handle,
    name: nameStream(stream, names.monitorStream),
    type,
    windowed: 1,
    slotUsed: slotsUsed,
    slotNum: slot,
    slotSize,
    streamUsed: streamUse(monitor.audio, handle),
    bmsaSaved: flag(card.streams.has(handle)),
    dataAvailable: 1,
    enabled: 1,
    contribute: flag(source === next),
    passThrough: isBetween,
    consume: flag(destinations.includes(next)),
    first: flag(next === first),
    middle: isBetween,
    last: flag(next === last),
    sampleRate: sampleRateKHz,
    sourceNode: source,
    destinationNodes: destinations,
    ...(type !== streamTypes.AUDIO && {
      tunnelMode: 'Full Duplex',
      numParticipants: participants.length,
      participantNodes: participants,
    }),
    // A session of the SD card can be connected without being played back.
    levelDB: (await monitor.capture?.listener.levelDb(stream)) ?? SILENCE_DB,
  };
}

function flag(isSet: boolean): Flag {
  return isSet ? 1 : 0;
}
