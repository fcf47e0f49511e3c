import type { EmulatorLogRow } from '~/shared/events';
import { hex } from '~/shared/hex';
import { getLocalDate, getLocalTimestamp } from '~/shared/local-time';
import { type RegisterEntry, RegisterStateStrings } from '~/shared/registers/model';

interface LoggedAccess {
  /** "READ" or "WRITE", or the name of a delay. */
  access: string;
  nodeNum: number;
  nodeName: string;
  value: number;
  /** None when the analyzer gave no result. */
  status?: number;
  /** When the analyzer was asked, in ISO 8601. */
  now: string;
}

/** The analyzer logs only what an emulated main node does; for a sub node the window writes the rows itself. */
export function createRegisterLogRow(
  { functionId, name, address, width }: RegisterEntry,
  { access, nodeNum, nodeName, value, status, now }: LoggedAccess,
): EmulatorLogRow {
  const bytes = width / 8;
  return {
    functionId,
    logNum: 0,
    date: getLocalDate(new Date(now)),
    timestamp: getLocalTimestamp(new Date(now)),
    timeUs: 0,
    protocol: 'I2C',
    access,
    node: nodeName,
    nodePosition: hex(nodeNum, 2).slice(2),
    type: 'NODE',
    address: `${name} (${hex(address, 4)})`,
    periAddress: '0x0',
    bytes,
    data: hex(value, 2 * bytes),
    status: (status !== undefined && RegisterStateStrings[status]) || 'UNKNOWN',
  };
}
