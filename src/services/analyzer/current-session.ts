import { defaultMonitorPMVexaA1 } from '~/shared/analyzers';
import { FunctionId } from '~/shared/enums';
import type { AnalyzerSession } from '~/shared/hub-reports';
import { ipcMessage } from '~/shared/messages';
import { describeAudio } from './audio/interfaces';
import { currentConnection } from './device/session';
import { startedEmulators } from './emulator/control';
import { moduleOf } from './emulator/module-of';
import { standaloneState } from './monitor/standalone';
import { runningMonitor } from './monitor/status-poller';
import type { RequestHandlers } from './requests';

/** For clients that join while the analyzer is at work: they have missed what everybody was told until then. */
export const currentSessionHandlers = {
  async VEXA_ANALYZER_DEVICE_SESSION({ sender }) {
    const audio = await Promise.all(
      functionsWithAudio().map(async ({ start, id, pm }) => ({ start, described: await describeAudio(id, pm) })),
    );
    // The client hears what begins and ends from now on, so this has to be what is true at the last moment.
    const started = new Set(functionsWithAudio().map(({ start }) => start));
    const session: AnalyzerSession = {
      device: currentConnection(),
      monitor: runningMonitor.start,
      standalone: standaloneState(),
      emulators: [...startedEmulators.values()],
      audio: audio.flatMap(({ start, described }) => (described && started.has(start) ? described : [])),
    };
    sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_SESSION_FOUND, session);
  },
} satisfies Partial<RequestHandlers>;

/** `start` is another record after every start. */
function functionsWithAudio(): { start: object; id: FunctionId; pm: number }[] {
  const { start } = runningMonitor;
  const playback = standaloneState()?.connected;
  return [
    ...(start ? [{ start, id: FunctionId.BusMonitor, pm: start.monitor.pm }] : []),
    ...(playback ? [{ start: playback, id: FunctionId.BusMonitor, pm: defaultMonitorPMVexaA1 }] : []),
    ...[...startedEmulators].map(([id, emulator]) => ({ start: emulator, id, pm: moduleOf(id) })),
  ];
}
