import {
  type DataTunnelRow,
  defaultDataTunnels,
  type OwnerControl,
  progressOf,
  type TransferProgress,
} from '~/shared/emulator';
import { FileType, InOutType } from '~/shared/enums';
import type { SpiResponderControl } from '~/shared/sdk-records';
import { DataFunctionType } from '~/shared/ui-constants';
import { path, userDirectory } from '~/ui/bridge/bridge';

/** The SPI data tunnel of an emulated node: what the analyzer found, and what the user wants to do with it. */
export interface DataTunnelsRecord {
  role: DataFunctionType;
  dataTunnels: DataTunnelRow[];
  dataTunnelFilters: DataTrafficFilters;
  /** Hexadecimal: what a responder answers, and what an owner sends when it sends text. */
  bytes: string;
  /** Where a responder records, and where an owner keeps what it reads. */
  outFileName: string;
  /** The responder records. */
  working: boolean;
  /** What another client records into: it is shown in place of the user's own file, which stays as it is. */
  fileOfOther?: Pick<SpiResponderControl, 'outFileName' | 'fileType'>;
  /** Bytes reach the responder at the moment. */
  receiving: boolean;

  // Owner; -1 is the main node, numbers in texts are decimal
  targetNode: number;
  spiPeriSelect: string;
  transferMode: string;
  /** "write" or "write-read". */
  writeRead: string;
  /** The peripheral stays selected between transactions. */
  asserted: boolean;
  receiveType: InOutType;
  numReadBytes: string;
  /** As "0x01,0x02", one line a transaction. */
  receiveBytes: string;
  sendType: InOutType;
  inFileName: string;
  fileType: FileType;
  transfer: OwnerTransfer;
}

export type SpiOwnerSendState = 'Available' | 'Downloading' | 'Error';

/** What an owner sends at the moment, or sent last. */
export interface OwnerTransfer {
  sendState: SpiOwnerSendState;
  /** What the analyzer has been asked and has not answered yet. */
  request?: 'start' | 'stop';
  progress: TransferProgress;
}

export interface DataTrafficFilters {
  directionUp: boolean;
  directionDown: boolean;
  busSlotsEnable: boolean;
  busSlot: string;
  dataFilterOpen: boolean;
}

const defaultDataTrafficFilters: DataTrafficFilters = {
  directionUp: true,
  directionDown: true,
  busSlotsEnable: false,
  busSlot: '0',
  dataFilterOpen: false,
};

export const NO_PROGRESS = progressOf(0, 0);

const noTransfer: OwnerTransfer = {
  sendState: 'Available',
  progress: NO_PROGRESS,
};

export const DEFAULT_RECEIVE_FILE = path.join(userDirectory, 'output.dat');

const defaultDataTunnel: DataTunnelsRecord = {
  role: DataFunctionType.Unknown,
  dataTunnels: defaultDataTunnels,
  dataTunnelFilters: defaultDataTrafficFilters,
  bytes: '0x1,0x2,0x3,0x4,0x5,0x6,0x7,0x8',
  outFileName: DEFAULT_RECEIVE_FILE,
  working: false,
  receiving: false,
  targetNode: 0,
  spiPeriSelect: '0',
  transferMode: 'atomic',
  writeRead: 'write',
  asserted: false,
  receiveType: InOutType.TEXT,
  numReadBytes: '0',
  receiveBytes: '',
  sendType: InOutType.TEXT,
  inFileName: '',
  fileType: FileType.DAT,
  transfer: noTransfer,
};

/** Shared: never change one in place. */
export const defaultDataTunnelsState: DataTunnelsRecord[] = [defaultDataTunnel, defaultDataTunnel];

const ROLES: Partial<Record<string, DataFunctionType>> = {
  initiator: DataFunctionType.Owner,
  responder: DataFunctionType.Responder,
  spectator: DataFunctionType.Spectator,
};

/** Takes the role as the analyzer calls it. */
export function findRole(role: string) {
  return ROLES[role] ?? DataFunctionType.Unknown;
}

/** What ends with the emulator. The user's settings stay. */
export const noTunnel: Partial<DataTunnelsRecord> = {
  role: DataFunctionType.Unknown,
  dataTunnels: defaultDataTunnels,
  working: false,
  fileOfOther: undefined,
  receiving: false,
  transfer: noTransfer,
};

/** False for a list that holds only its placeholder. */
export function hasDataTunnels({ dataTunnels: [first] }: DataTunnelsRecord) {
  return first !== undefined && first.name !== defaultDataTunnels[0]!.name;
}

/** Counts those that hide something. */
export function countActiveFilters({ directionUp, directionDown, busSlotsEnable, busSlot }: DataTrafficFilters) {
  return Number(!directionUp || !directionDown) + Number(busSlotsEnable && busSlot !== '');
}

// -------------------------------------------------------------------------------------------- what the analyzer is asked

export function getResponderControl({ bytes, outFileName, fileType }: DataTunnelsRecord): SpiResponderControl {
  const pattern = bytes.split(',').map((byte) => Number.parseInt(byte, 16));
  return { sdkPatternEn: 0, patternLength: pattern.length, pattern, outFileName, fileType };
}

export function getOwnerControl(tunnel: DataTunnelsRecord): OwnerControl {
  const writeData = readTransaction(tunnel.bytes);
  return {
    nodeNum: tunnel.targetNode,
    outputType: tunnel.receiveType,
    outFileName: tunnel.outFileName,
    inFileName: tunnel.inFileName,
    inputType: tunnel.sendType,
    fileType: tunnel.fileType,
    transaction: {
      transactionMode: tunnel.transferMode.replaceAll('-extended', ''),
      ssPeri: toNumber(tunnel.spiPeriSelect),
      config: { ssStayAsserted: tunnel.asserted ? 1 : 0, writeMode: tunnel.writeRead },
      numReadBytes: toNumber(tunnel.numReadBytes),
      numWriteBytes: writeData.length,
      writeData,
    },
  };
}

/** Owners may also write bytes apart by blanks, or together. */
function readTransaction(bytes: string) {
  const words = bytes
    .toUpperCase()
    .replaceAll('0X', '')
    .split(/[\s,]+/);
  return words.flatMap((word) => {
    const digits = word.length % 2 === 0 ? word : `0${word}`;
    return (digits.match(/../g) ?? []).map((byte) => Number.parseInt(byte, 16));
  });
}

/** An empty field counts as 0. */
function toNumber(text: string) {
  return Number.parseInt(text, 10) || 0;
}
