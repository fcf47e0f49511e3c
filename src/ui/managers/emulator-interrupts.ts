import { LogLevels } from '~/shared/enums';
import { listenToHub } from '~/ui/bridge/listen';
import { getInterruptText } from '~/ui/state/emulator/emulator-status';
import { getEmulatorStatus } from '~/ui/state/emulator/store';
import { notify, report } from '~/ui/state/report';

/** Shows the interrupts that emulated main nodes receive. */
export function startEmulatorInterrupts() {
  return listenToHub({
    VEXA_ANALYZER_EMULATOR_IRQS_RETRIEVED({ emuIrqs, id, analyzerType, networkType }) {
      const status = getEmulatorStatus(id);
      for (const { type, nodeNum, count } of emuIrqs.irqs) {
        const text = getInterruptText(status, { code: type, node: nodeNum, count, network: networkType });
        if (text) notify('info', id, text, { analyzerType });
      }
    },
    VEXA_ANALYZER_EMULATOR_IRQS_NOT_RETRIEVED: ({ id, analyzerType }) =>
      report(id, LogLevels.ERROR, 'Could not retrieve interrupts!', { analyzerType }),
  });
}
