import { ControlConstants, NetworkType } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { Failed } from './failures';
import type { Functions } from './functions';
import { startCapture, stopMonitor } from './monitor';
import type { SimulatedAnalyzer } from './state';

export const standaloneFunctions = {
  async vexa_analyzer_monitor_reset(analyzer, _mode, standalone = 0) {
    if (!standalone) return stopMonitor(analyzer);
    disconnect(analyzer);
    analyzer.card.sessions = [];
  },

  vexaa2_sdk_monitor_standalone_enable({ card, monitor, emulators, network }) {
    if (network.generation !== NetworkType.Vexa_10) throw new Failed(SDKCodes.QEL_SDK_UNSUPPORTED);
    const isBusy = monitor.pm !== undefined || Object.values(emulators).some(({ running }) => running);
    if (isBusy) throw new Failed(SDKCodes.QEL_SDK_INCOMPATIBLE_FEATURES);
    card.isEnabled = true;
  },

  vexaa2_sdk_monitor_standalone_disable(analyzer) {
    disconnect(analyzer);
    analyzer.card.isEnabled = false;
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

  vexaa2_sdk_monitor_standalone_connect(analyzer, _pm, number) {
    const { card } = analyzer;
    requireEnabled(card.isEnabled);
    const session = card.sessions[number];
    if (!session) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
    disconnect(analyzer);
    card.connected = session;
    return {
      error: { ...session.error },
      triggers: session.triggers.map(({ startMs, endMs }) => ({ Start: String(startMs), End: String(endMs) })),
    };
  },

  vexaa2_sdk_monitor_standalone_disconnect: disconnect,

  vexaa2_sdk_monitor_standalone_control(analyzer, _pm, control, timeMs) {
    const { card, monitor } = analyzer;
    if (!card.connected) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
    if (control === ControlConstants.QEL_ANALYZER_CONTROL_START) {
      const recorded = { session: card.connected, fromMs: timeMs };
      startCapture(analyzer, { isRunningAlready: timeMs > 0, recorded });
    } else {
      monitor.capture = undefined;
    }
  },

  vexaa2_sdk_monitor_standalone_time({ monitor }) {
    return String(monitor.capture?.recordedMs ?? 0);
  },

  vexaa2_sdk_monitor_standalone_setup({ card }, _pm, { upStream, dnStream }) {
    card.streams = new Set([...upStream, ...dnStream]);
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

function disconnect({ card, monitor }: SimulatedAnalyzer) {
  if (card.connected) monitor.capture = undefined;
  card.connected = undefined;
}

function requireEnabled(isEnabled: boolean) {
  if (!isEnabled) throw new Failed(SDKCodes.QEL_SDK_FEATURE_INACTIVE);
}
