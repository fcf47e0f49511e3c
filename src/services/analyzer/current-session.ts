import { randomUUID } from 'node:crypto';
import { defaultMonitorPMVexaA1 } from '~/shared/analyzers';
import { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { describeAudio } from './audio/interfaces';
import { currentConnection } from './device/session';
import { startedEmulators } from './emulator/control';
import { moduleOf } from './emulator/module-of';
import { endOf } from './job';
import { listLastReports } from './last-reports';
import { standaloneState } from './monitor/standalone';
import { runningMonitor } from './monitor/status-poller';
import type { RequestHandlers } from './requests';

const serviceRun = randomUUID();

/** For clients that join while the analyzer is at work: they have missed what everybody was told until then. */
export const currentSessionHandlers = {
  async VEXA_ANALYZER_DEVICE_SESSION({ sender }) {
    const { start: monitor } = runningMonitor;
    const standalone = standaloneState();
    const functions = [
      ...(monitor ? [{ id: FunctionId.BusMonitor, pm: monitor.monitor.pm }] : []),
      ...(standalone?.connected ? [{ id: FunctionId.BusMonitor, pm: defaultMonitorPMVexaA1 }] : []),
      ...[...startedEmulators.keys()].map((id) => ({ id, pm: moduleOf(id) })),
    ];
    const audio = await Promise.all(
      functions.map(async ({ id, pm }) => {
        const describing = describeAudio(id, pm);
        return (await endOf(describing)) ? describing : undefined; // a silent analyzer keeps back nothing else
      }),
    );
    sender.emit(ipcMessage.VEXA_ANALYZER_DEVICE_SESSION_FOUND, {
      serviceRun,
      device: currentConnection(),
      monitor,
      standalone,
      emulators: [...startedEmulators.values()],
      audio: audio.filter((described) => described !== undefined),
      reports: listLastReports(functions.map(({ id }) => id)),
    });
  },
} satisfies Partial<RequestHandlers>;
