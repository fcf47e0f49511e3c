import { LogLevels, NetworkType } from '~/shared/enums';
import { NODE_DROPPED } from '~/shared/interrupts';
import { listenToHub } from '~/ui/bridge/listen';
import { getInterruptText } from '~/ui/state/emulator/emulator-status';
import { getEmulatorStatus, updateEmulatorStatus } from '~/ui/state/emulator/store';
import { notify, report } from '~/ui/state/report';

/**
 * Shows the interrupts that emulated main nodes receive. One that comes again while its notice still shows is counted there:
 * a troubled bus would otherwise bury the window under notices.
 */
export function startEmulatorInterrupts() {
  const notices = new Map<string, { count: number; renew: ReturnType<typeof notify> }>();

  return listenToHub({
    VEXA_ANALYZER_EMULATOR_IRQS_RETRIEVED({ emuIrqs, id, analyzerType, networkType }) {
      const status = getEmulatorStatus(id);
      for (const { type, nodeNum, count } of emuIrqs.irqs) {
        const describe = (times: number) =>
          getInterruptText(status, { code: type, node: nodeNum, count: times, network: networkType });
        const text = describe(count);
        if (!text) continue;
        if (networkType === NetworkType.Vexa_20 && type === NODE_DROPPED) {
          updateEmulatorStatus(id, ({ network }) => {
            network.lostNodes.push(text);
          });
        }
        const key = [id, type, nodeNum].join();
        const last = notices.get(key);
        if (last?.renew(describe(last.count + count))) last.count += count;
        else notices.set(key, { count, renew: notify('info', id, text, { analyzerType }) });
      }
    },
    VEXA_ANALYZER_EMULATOR_IRQS_NOT_RETRIEVED: ({ id, analyzerType }) =>
      report(id, LogLevels.ERROR, 'Could not retrieve interrupts!', { analyzerType }),
  });
}
