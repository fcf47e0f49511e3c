import { type DataTunnelRow, defaultDataTunnels, type OwnerControl, type TransferProgress } from '~/shared/emulator';
import { FileType, InOutType } from '~/shared/enums';
import type { SpiResponderControl } from '~/shared/sdk-records';
import { DataFunctionType } from '~/shared/ui-constants';
import { path, userDirectory } from '~/ui/bridge/bridge';
import { EmulatorAccessor } from './accessor';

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
  /** One line a transaction. */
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
  /** The analyzer has been asked to stop. */
  isStopping: boolean;
  progress: TransferProgress;
}

export interface DataTrafficFilters {
  directionUp: boolean;
  directionDown: boolean;
  busSlotsEnable: boolean;
  busSlot: string;
  dataFilterOpen: boolean;
}

export const defaultDataTrafficFilters: DataTrafficFilters = {
  directionUp: true,
  directionDown: true,
  busSlotsEnable: false,
  busSlot: '0',
  dataFilterOpen: false,
};

export const NO_PROGRESS: TransferProgress = { total: 0, transferred: 0, percent: 0, remaining: 0 };

const noTransfer: OwnerTransfer = { sendState: 'Available', isStopping: false, progress: NO_PROGRESS };

const defaultDataTunnel: DataTunnelsRecord = {
  role: DataFunctionType.Unknown,
  dataTunnels: defaultDataTunnels,
  dataTunnelFilters: defaultDataTrafficFilters,
  bytes: '0x1,0x2,0x3,0x4,0x5,0x6,0x7,0x8',
  outFileName: path.join(userDirectory, 'output.dat'),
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

/** Reads the SPI data tunnel of an emulator, or changes a working copy. */
export class DataTunnelsStatus extends EmulatorAccessor<DataTunnelsRecord> {
  /** For reading. */
  getState() {
    return this.record;
  }

  getRole() {
    return this.record.role;
  }

  getDataTunnels() {
    return this.record.dataTunnels;
  }

  /** False for a list that holds only its placeholder. */
  hasDataTunnels() {
    const [first] = this.record.dataTunnels;
    return first !== undefined && first.name !== defaultDataTunnels[0]!.name;
  }

  /** Takes the role as the analyzer calls it. */
  setDataTunnels(role: string, dataTunnels: DataTunnelRow[]) {
    this.record.dataTunnels = dataTunnels;
    this.record.role = ROLES[role] ?? DataFunctionType.Unknown;
  }

  /** The user's settings stay. */
  reset() {
    this.setDataTunnels('unknown', defaultDataTunnels);
    this.setWorking(false);
    this.setTransfer(noTransfer);
  }

  getFilters() {
    return this.record.dataTunnelFilters;
  }

  getActiveFilterCount() {
    const { directionUp, directionDown, busSlotsEnable, busSlot } = this.record.dataTunnelFilters;
    return Number(!directionUp || !directionDown) + Number(busSlotsEnable && busSlot !== '');
  }

  // --------------------------------------------------------------------------------------------------- bytes and files

  setBytes(bytes: string) {
    this.record.bytes = bytes;
  }

  getNumBytes() {
    return this.record.bytes.split(',').length;
  }

  getByteAsArray() {
    return this.record.bytes.split(',').map((byte) => Number.parseInt(byte, 16));
  }

  /** Owners may also write bytes apart by blanks, or together. */
  getTransactionAsArray() {
    const words = this.record.bytes
      .toUpperCase()
      .replaceAll('0X', '')
      .split(/[\s,]+/);
    return words.flatMap((word) => {
      const digits = word.length % 2 === 0 ? word : `0${word}`;
      return (digits.match(/../g) ?? []).map((byte) => Number.parseInt(byte, 16));
    });
  }

  setOutFileName(fileName: string) {
    this.record.outFileName = fileName;
  }

  setInFileName(fileName: string) {
    this.record.inFileName = fileName;
  }

  setFileType(fileType: FileType) {
    this.record.fileType = fileType;
  }

  // --------------------------------------------------------------------------------------------------------- responder

  getWorking() {
    return this.record.working;
  }

  /** The analyzer tells only when bytes begin or cease to come in: each recording starts without. */
  setWorking(working: boolean) {
    this.record.working = working;
    this.record.receiving = false;
  }

  setReceiving(receiving: boolean) {
    this.record.receiving = receiving;
  }

  getResponderControl(): SpiResponderControl {
    return {
      sdkPatternEn: 0,
      patternLength: this.getNumBytes(),
      pattern: this.getByteAsArray(),
      outFileName: this.record.outFileName,
      fileType: this.record.fileType,
    };
  }

  // ------------------------------------------------------------------------------------------------------------- owner

  setTargetNode(targetNode: number) {
    this.record.targetNode = targetNode;
  }

  setSpiPeriSelect(spiPeriSelect: string) {
    this.record.spiPeriSelect = spiPeriSelect;
  }

  setTransferMode(transferMode: string) {
    this.record.transferMode = transferMode;
  }

  setWriteRead(writeRead: string) {
    this.record.writeRead = writeRead;
  }

  setAsserted(asserted: boolean) {
    this.record.asserted = asserted;
  }

  setReceiveType(receiveType: InOutType) {
    this.record.receiveType = receiveType;
  }

  setNumReadBytes(numReadBytes: string) {
    this.record.numReadBytes = numReadBytes;
  }

  getTransfer() {
    return this.record.transfer;
  }

  setTransfer(changes: Partial<OwnerTransfer>) {
    this.record.transfer = { ...this.record.transfer, ...changes };
  }

  setReceiveBytes(receiveBytes: string) {
    this.record.receiveBytes = receiveBytes;
  }

  addReceiveBytes(line: string) {
    if (line) this.record.receiveBytes += this.record.receiveBytes ? `\n${line}` : line;
  }

  setSendType(sendType: InOutType) {
    this.record.sendType = sendType;
  }

  getOwnerControl(): OwnerControl {
    const { record } = this;
    const writeData = this.getTransactionAsArray();
    return {
      nodeNum: record.targetNode,
      outputType: record.receiveType,
      outFileName: record.outFileName,
      inFileName: record.inFileName,
      inputType: record.sendType,
      fileType: record.fileType,
      transaction: {
        transactionMode: record.transferMode.replaceAll('-extended', ''),
        ssPeri: toNumber(record.spiPeriSelect),
        config: { ssStayAsserted: record.asserted ? 1 : 0, writeMode: record.writeRead },
        numReadBytes: toNumber(record.numReadBytes),
        numWriteBytes: writeData.length,
        writeData,
      },
    };
  }
}

/** An empty field counts as 0. */
function toNumber(text: string) {
  return Number.parseInt(text, 10) || 0;
}
