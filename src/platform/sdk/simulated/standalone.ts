import { ControlConstants, NetworkType } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { Failed } from './failures';
import type { Functions } from './functions';
import { startCapture, stopMonitor } from './monitor';
import { stopMonitorAudio } from './monitor-audio';
import type { SimulatedAnalyzer } from './state';

export const standaloneFunctions = {
  async vexa_analyzer_monitor_reset(analyzer, _mode, standalone = 0) {
    if (!standalone) return stopMonitor(analyzer);
    requireCard(analyzer);
    analyzer.card.sessions = [];
    await disconnect(analyzer);
  },

  vexaa2_sdk_monitor_standalone_enable(analyzer) {
    requireCard(analyzer);
    const { card, monitor, emulators } = analyzer;
    const isBusy = monitor.pm !== undefined || Object.values(emulators).some(({ running }) => running);
    if (isBusy) throw new Failed(SDKCodes.QEL_SDK_INCOMPATIBLE_FEATURES);
    card.isEnabled = true;
  },

  async vexaa2_sdk_monitor_standalone_disable(analyzer) {
    analyzer.card.isEnabled = false;
    await disconnect(analyzer);
  },

  vexaa2_sdk_monitor_standalone_info({ card }) {
    requireEnabled(card.isEnabled);
    return {
      schema: 1,
      numSessions: card.sessions.length,
      sessionsDuration: card.sessions.map(({ durationMs }) => String(durationMs)),
      error: { ...card.errors },
    };
  },

  async vexaa2_sdk_monitor_standalone_connect(analyzer, _pm, number) {
    const { card } = analyzer;
    requireEnabled(card.isEnabled);
    const session = card.sessions[number];
    if (!session) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
    await disconnect(analyzer);
    card.connected = session;
    return {
      error: { ...session.error },
      triggers: session.triggers.map(({ startMs, endMs }) => ({ Start: String(startMs), End: String(endMs) })),
    };
  },

  vexaa2_sdk_monitor_standalone_disconnect: disconnect,

  async vexaa2_sdk_monitor_standalone_control(analyzer, _pm, control, timeMs) {
    const { card } = analyzer;
    if (!card.connected) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
    if (control === ControlConstants.QEL_ANALYZER_CONTROL_START) {
      const recorded = { session: card.connected, fromMs: timeMs };
      startCapture(analyzer, { isRunningAlready: timeMs > 0, recorded });
    } else {
      await endPlayback(analyzer);
    }
  },

  vexaa2_sdk_monitor_standalone_time({ monitor }) {
    return String(monitor.capture?.recordedMs ?? 0);
  },

  vexaa2_sdk_monitor_standalone_setup({ card }, _pm, { upStream, dnStream }) {
    card.streams = new Set([...upStream, ...dnStream]);
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

async function disconnect(analyzer: SimulatedAnalyzer) {
  const wasConnected = analyzer.card.connected !== undefined;
  analyzer.card.connected = undefined;
  if (wasConnected) await endPlayback(analyzer);
}

/** Its routes and its recording end with it. */
async function endPlayback(analyzer: SimulatedAnalyzer) {
  analyzer.monitor.capture = undefined;
  await stopMonitorAudio(analyzer);
}

/** Only analyzers of the first generation have one. */
function requireCard({ network }: SimulatedAnalyzer) {
  if (network.generation !== NetworkType.Vexa_10) throw new Failed(SDKCodes.QEL_SDK_UNSUPPORTED);
}

function requireEnabled(isEnabled: boolean) {
  if (!isEnabled) throw new Failed(SDKCodes.QEL_SDK_FEATURE_INACTIVE);
}
