import { RegisterStates } from '~/shared/registers/model';
import { SDKCodes } from '~/shared/sdk-codes';
import type { PeripheralAccess } from './bus-habits';
import type { Bus } from './bus-traffic';
import { logTransaction } from './configuration-log';
import { type EmulatorRun, type I2cDevice, takeTurn } from './emulator-state';
import { Failed } from './failures';
import { fitsIn } from './node-registers';
import { canReach } from './register-access';
import type { SimulatedAnalyzer } from './state';

const MEMORY_BYTES = 256;

/** Far more than any device has. What a request or a command file wants beyond it could fill the computer's memory. */
const LONGEST_READ = 65_536;

/** Answers with the bytes read, and not at all where the node before the device can't be reached. */
export function accessPeripheral(
  analyzer: SimulatedAnalyzer,
  run: EmulatorRun,
  { node, address, written, readLength, atMs: dueMs }: PeripheralAccess & { atMs?: number },
): number[] | undefined {
  const isPossible = readLength <= LONGEST_READ && written.every((byte) => fitsIn(8, byte));
  if (!isPossible) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
  const key = `${node}/${address}`;
  const device = run.peripherals.get(key) ?? { memory: newMemory(address), register: 0 };
  run.peripherals.set(key, device);
  const read = canReach(run, node) ? transfer(device, written, readLength) : undefined;

  const atMs = takeTurn(run, dueMs);
  const note = (access: 'Read' | 'Write', data: number[]) => {
    logTransaction(
      analyzer,
      run,
      node,
      {
        access: access.toUpperCase(),
        destination: 'PERIPHERAL',
        regAddr: 0,
        regName: '--',
        peripheralAddr: address,
        numBytes: data.length,
        data,
        retcode: read ? RegisterStates.ACCESS_SUCCESS : RegisterStates.ACCESS_ERROR,
      },
      atMs,
    );
    if (run.node !== -1 || node === -1) return; // nothing that a monitor sees
    const makeEvent = (bus: Bus) => bus.accessPeripheral(node, access, address, data, !read);
    analyzer.monitor.capture?.report(makeEvent, run.startedMs + atMs);
  };
  if (written.length > 0) note('Write', [...written]);
  if (readLength > 0) note('Read', read ?? []);
  return read;
}

/** As I2C devices usually do it: the first byte written chooses the register, reads and writes go on from there. */
function transfer(device: I2cDevice, written: readonly number[], readLength: number) {
  const [register = device.register, ...values] = written;
  device.register = register % MEMORY_BYTES;
  const next = () => {
    const at = device.register;
    device.register = (at + 1) % MEMORY_BYTES;
    return at;
  };
  for (const value of values) device.memory[next()] = value;
  return Array.from({ length: readLength }, () => device.memory[next()]!);
}

/** No two registers next to each other, and no two devices, read the same. */
function newMemory(address: number) {
  return Uint8Array.from({ length: MEMORY_BYTES }, (_, register) => address + 7 * register);
}
