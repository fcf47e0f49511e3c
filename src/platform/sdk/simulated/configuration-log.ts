import type { EmulatorLogTransaction } from '~/shared/sdk-records';
import type { EmulatorRun } from './emulator-state';
import { nodeOf, numberOnBus } from './network';
import type { SimulatedAnalyzer } from './state';

/** Transactions that nobody fetches are dropped, oldest first. */
const MOST_WAITING = 10_000;

type Transaction = Omit<EmulatorLogTransaction, 'logNum' | 'timeUs' | 'protocol' | 'nodeName' | 'nodeNum'>;

/** Notes what the emulated main node did, as long as its log is on. */
export function logTransaction(
  { network, names }: SimulatedAnalyzer,
  run: EmulatorRun,
  node: number,
  transaction: Transaction,
  atMs: number,
) {
  const { log } = run;
  if (run.node !== -1 || !log.isOn) return;
  const name = names.emulatorNode && nodeOf(network, node)?.name;
  log.waiting.push({
    logNum: ++log.written,
    timeUs: Math.round((atMs + run.findGainMs()) * 1000),
    protocol: 'I2C',
    nodeNum: numberOnBus(node),
    ...(name && { nodeName: name }),
    ...transaction,
  });
  if (log.waiting.length > MOST_WAITING) log.waiting.shift();
}
