import { DiscStatusValues } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { type EmulatorRun, type EmulatorState, elapsedMs, takeTurn } from './emulator-state';
import { Failed } from './failures';
import type { Duty } from './main-node';
import { nodeOf } from './network';
import { accessPeripheral } from './peripheral-access';
import { accessRegister, canReach } from './register-access';
import type { SimulatedAnalyzer } from './state';

const STEP_MS = 0.35;

/** Whether each attempt at an access gets lost. */
const ATTEMPTS = { never: [false], 'at first': [true, false], always: [true] };

/** The emulator that a call is about, as it is now. */
export function runOf(analyzer: SimulatedAnalyzer, powerMode: number): EmulatorRun {
  const running = (analyzer.emulators as Record<number, EmulatorState>)[powerMode]?.running;
  if (!running) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
  catchUp(analyzer, running);
  return running;
}

/** What an emulated node has done until now shows elsewhere too. */
export function catchUpAll(analyzer: SimulatedAnalyzer) {
  for (const { running } of Object.values(analyzer.emulators)) if (running) catchUp(analyzer, running);
}

/** Does everything that is due: nothing runs in between the calls. */
export function catchUp(analyzer: SimulatedAnalyzer, run: EmulatorRun) {
  while (run.next.atMs <= elapsedMs(run)) {
    const duty = run.next;
    run.next = run.script.next().value;
    perform(analyzer, run, duty);
  }
}

function perform(analyzer: SimulatedAnalyzer, run: EmulatorRun, duty: Duty) {
  const { stage, found = [], accesses = [], lost = 'never', peripheral, interrupt } = duty;
  let atMs = takeTurn(run, duty.atMs);
  if (stage) run.stage = stage;
  // Frames have no way any more.
  if (stage?.status === DiscStatusValues.QEL_ANALYZER_DISCOVERY_FAILED) run.ethernet.stopBridge();

  if (interrupt) {
    const { nodeNum } = interrupt;
    countInterrupt(run, interrupt);
    const isOnBus = nodeNum !== -1 && canReach(run, nodeNum);
    if (isOnBus) analyzer.monitor.capture?.report((bus) => bus.interrupt(nodeNum), run.startedMs + atMs);
  }
  for (const [node, address, value] of found) nodeOf(analyzer.network, node)?.written.set(address, value);
  for (const [node, address, value] of accesses) {
    for (const isLost of ATTEMPTS[lost]) {
      accessRegister(analyzer, run, node, address, value, { atMs, isLost });
      atMs += STEP_MS;
    }
  }
  for (const [node, address] of found) nodeOf(analyzer.network, node)?.written.delete(address);
  if (peripheral) accessPeripheral(analyzer, run, { ...peripheral, atMs });
}

function countInterrupt({ interrupts }: EmulatorRun, { type, nodeNum }: NonNullable<Duty['interrupt']>) {
  const counted = interrupts.find((one) => one.type === type && one.nodeNum === nodeNum);
  if (counted) counted.count++;
  else interrupts.push({ type, nodeNum, count: 1 });
}
