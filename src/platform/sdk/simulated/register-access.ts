import { EmulatorType, NetworkType } from '~/shared/enums';
import { findRegister, RegisterStates } from '~/shared/registers/model';
import { logTransaction } from './configuration-log';
import { type EmulatorRun, takeTurn } from './emulator-state';
import { nodeOf } from './network';
import { fitsIn, registerValue, writeRegister } from './node-registers';
import type { SimulatedAnalyzer } from './state';

/** A sub node only has its own registers, a main node those of the nodes that it has found. */
export function canReach(run: EmulatorRun, node: number) {
  return node === run.node || (run.node === -1 && node < run.stage.found);
}

/**
 * Reads a register, or writes `written` into it. What a main node does shows in its log and on the bus, also when it
 * gets lost there.
 */
export function accessRegister(
  analyzer: SimulatedAnalyzer,
  run: EmulatorRun,
  nodeNumber: number,
  address: number,
  written?: number,
  { atMs: dueMs, isLost = false }: { atMs?: number; isLost?: boolean } = {},
): { status: RegisterStates; value: number } {
  const { network } = analyzer;
  const node = nodeOf(network, nodeNumber);
  if (!node) return { status: RegisterStates.ACCESS_ERROR, value: written ?? 0 };

  const role = nodeNumber === -1 ? EmulatorType.MAIN : EmulatorType.SUB;
  const register = findRegister(address, node.part, role);
  const isWrite = written !== undefined;
  // Where no register lies, as wide as most of its generation.
  const width = register?.width ?? (network.generation === NetworkType.Vexa_20 ? 16 : 8);
  // Such a value can't be sent, so that neither the log nor a monitor has anything to show.
  if (isWrite && !fitsIn(width, written)) {
    return { status: register ? RegisterStates.ACCESS_ERROR : RegisterStates.ACCESS_INVALID_ADDRESS, value: written };
  }

  let status = RegisterStates.ACCESS_SUCCESS;
  let value = written ?? 0;
  if (isLost) status = RegisterStates.ACCESS_ERROR;
  else if (!register) status = RegisterStates.ACCESS_INVALID_ADDRESS;
  else if (isWrite && register.access === 'R') status = RegisterStates.ACCESS_ERROR;
  else if (isWrite) writeRegister(network, node, address, value);
  // Registers that can only be written read as 0.
  else if (register.access !== 'W') value = registerValue(network, nodeNumber, address) ?? 0;

  const atMs = takeTurn(run, dueMs);
  const numBytes = width / 8;
  logTransaction(
    analyzer,
    run,
    nodeNumber,
    {
      access: isWrite ? 'WRITE' : 'READ',
      destination: 'NODE',
      regAddr: address,
      regName: register?.name ?? '--',
      peripheralAddr: 0,
      numBytes,
      data: bytesOf(value, numBytes),
      retcode: status,
    },
    atMs,
  );
  // A running monitor sees what the main node does to its sub nodes.
  const isOnBus = run.node === -1 && nodeNumber !== -1 && register;
  if (isOnBus) {
    const access = { nodeId: nodeNumber, address, value, isWrite, isLost };
    analyzer.monitor.capture?.report((bus) => bus.accessRegister(access), run.startedMs + atMs);
  }
  return { status, value };
}

/** Highest byte first, as people read numbers. */
function bytesOf(value: number, count: number) {
  return Array.from({ length: count }, (_, i) => Math.floor(value / 256 ** (count - 1 - i)) % 256);
}
