import type { EmulatorRequest } from '~/shared/emulator';
import { EmulatorType } from '~/shared/enums';
import { hex } from '~/shared/hex';
import type { HubReports } from '~/shared/hub-events';
import { getLocalDate, getLocalTimestamp } from '~/shared/local-time';
import { getShortNodeName } from '~/shared/names';
import { getRegisterDetail, NO_VALUE, RegisterStateStrings } from '~/shared/registers/model';
import type { RegisterAccess } from '~/shared/sdk-records';
import { PartNumber } from '~/shared/transceivers';
import type { StoredLogRow } from './tables';

/** Rows of the configuration log for register accesses that an emulator does not log itself. */

export type RegisterLog = HubReports['VEXA_ANALYZER_EMULATOR_LOG_REGISTER_READ'][0];
export type AccessLog = HubReports['VEXA_ANALYZER_EMULATOR_LOG_REGISTER_ACCESS'][0];

/** The rows for accesses of one kind to one node. */
export function toRegisterRows(log: RegisterLog, access: 'READ' | 'WRITE'): StoredLogRow[] {
  const node = nodeOf(log.emulator, log.nodeNum);
  return (log.rc.regInfo?.regInfo ?? []).map((register) => toRow(log, register, access, node));
}

/** The rows for a sequence; nothing where the analyzer refused it and answered with a bare code. */
export function toAccessRows(log: AccessLog): StoredLogRow[] | undefined {
  if (typeof log?.rc !== 'object' || !log.rc?.accessInfo) return undefined;
  const accesses = (log.rc.accessInfo.accessInfo ?? []) as RegisterAccess[];
  return accesses.map((register) =>
    toRow(log, register, register.accessType.toUpperCase(), getShortNodeName(register.nodeNum)),
  );
}

function toRow(
  { id, now, emulator }: RegisterLog | AccessLog,
  { regAddr, value, status }: Pick<RegisterAccess, 'regAddr' | 'value' | 'status'>,
  access: string,
  node: string,
): StoredLogRow {
  const instant = new Date(now);
  const { vexaTransceiver = PartNumber.QN132, emulatorType = EmulatorType.UNKNOWN } = emulator;
  const { name, address, width } = getRegisterDetail(regAddr, vexaTransceiver, emulatorType);
  return {
    functionId: id,
    date: getLocalDate(instant),
    timestamp: getLocalTimestamp(instant),
    timeUs: '--',
    logNum: '--',
    protocol: 'I2C',
    access,
    node,
    nodePosition: '--',
    type: 'NODE',
    address: `${name} (${hex(address, 4)})`,
    periAddress: '--',
    bytes: width,
    data: hex(value ?? NO_VALUE, 2),
    status: status === undefined ? 'UNKNOWN' : RegisterStateStrings[status],
  };
}

/** What the rows of plain accesses call a node; those of a sequence have its short name. */
function nodeOf({ emulatorType }: EmulatorRequest, nodeNum: number) {
  if (emulatorType === EmulatorType.MAIN) return 'Main (-1)';
  return emulatorType === EmulatorType.SUB ? `Sub (${nodeNum})` : 'Unknown';
}
