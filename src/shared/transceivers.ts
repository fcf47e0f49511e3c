/** The bus transceivers that a node, an emulator or a personality module can carry. */

import { EmulatorType, NetworkType, PowerMode } from './enums';
import { MonitorEventChipType } from './ui-constants';

/** A part's number is its place in `Transceivers`. */
export enum PartNumber {
  UNKNOWN = -1,
  QN110 = 0,
  QN111 = 1,
  QN112 = 2,
  QN113 = 3,
  QN114 = 4,
  QN120 = 5,
  QN130 = 6,
  QN131 = 7,
  QN132 = 8,
  QN133 = 9,
  QN121 = 10,
  QN200 = 11,
  QN201 = 12,
}

/** Parts of one family have the same registers. */
export type DeviceFamily = 'QN11x' | 'QN12x' | 'QN13x' | 'QN20x';

export interface TransceiverRecord {
  /** Also what the analyzer reports and what network files say. */
  displayName: string;
  partNumber: PartNumber;
  /** Written into register exports. */
  exportName: string;
  powerMode: PowerMode;
  /** Product id; scripts name a part by it. */
  deviceNum: number;
  /** Node roles that an emulator can play with this part. */
  emuTypeSupported: readonly EmulatorType[];
  /** Carries the SPI data tunnel. */
  dataTunnelEn: boolean;
  /** The monitor can attach to a network that runs already. */
  hotAttachEn: boolean;
  /** Records alone on the analyzer's SD card. */
  standaloneEn: boolean;
  /** Node and stream names can come from network files. */
  supportsJsonNames: boolean;
  /** The monitor can't start without a network file. */
  monitorCfgNeeded: boolean;
  /** Empty for an unknown part. */
  family: DeviceFamily | '';
  maxSubNodeCount: number;
  networkType: NetworkType;
  /** A file can be played into the emulator's sources. */
  fileInSupported: boolean;
  enetTunnelSupported: boolean;
  monEventSupported: readonly MonitorEventChipType[];
  streamAliasSupported: boolean;
  /** A module that matches every field of one entry is not supported. */
  unsupportedRevisions?: readonly { pcb?: number; bom?: number }[];
}

const VEXA_10_COMMON = {
  hotAttachEn: true,
  standaloneEn: true,
  supportsJsonNames: false,
  monitorCfgNeeded: false,
  maxSubNodeCount: 16,
  networkType: NetworkType.Vexa_10,
  fileInSupported: true,
  enetTunnelSupported: false,
  monEventSupported: [MonitorEventChipType.TRACE],
  streamAliasSupported: true,
} satisfies Partial<TransceiverRecord>;

const VEXA_20_COMMON = {
  dataTunnelEn: false,
  hotAttachEn: false,
  standaloneEn: false,
  supportsJsonNames: true,
  monitorCfgNeeded: true,
  maxSubNodeCount: 10,
  networkType: NetworkType.Vexa_20,
  fileInSupported: true,
  monEventSupported: [
    MonitorEventChipType.TRACE,
    MonitorEventChipType.SPI_TUNNEL,
    MonitorEventChipType.ENET_TUNNEL,
    MonitorEventChipType.MAILBOX,
  ],
  streamAliasSupported: false,
  unsupportedRevisions: [{ pcb: 0 }, { bom: 0 }],
} satisfies Partial<TransceiverRecord>;

const { STANDARD, HIGH } = PowerMode;
const { MAIN, SUB } = EmulatorType;

/** In the order of the part numbers, which is not the order of the families. */
export const Transceivers: readonly TransceiverRecord[] = [
  firstGeneration('QN110', 'QN11x', STANDARD, 0x61, [SUB], false),
  firstGeneration('QN111', 'QN11x', STANDARD, 0x62, [SUB], false),
  firstGeneration('QN112', 'QN11x', STANDARD, 0x63, [SUB], false),
  firstGeneration('QN113', 'QN11x', STANDARD, 0x64, [MAIN, SUB], false),
  firstGeneration('QN114', 'QN11x', STANDARD, 0x65, [MAIN], false),
  firstGeneration('QN120', 'QN12x', STANDARD, 0x71, [MAIN, SUB], false),
  firstGeneration('QN130', 'QN13x', HIGH, 0x72, [SUB], true),
  firstGeneration('QN131', 'QN13x', HIGH, 0x73, [SUB], true),
  firstGeneration('QN132', 'QN13x', STANDARD, 0x74, [MAIN, SUB], true),
  firstGeneration('QN133', 'QN13x', HIGH, 0x75, [MAIN, SUB], true),
  firstGeneration('QN121', 'QN12x', STANDARD, 0x76, [MAIN], false),
  secondGeneration('QN200', 0x91, false),
  secondGeneration('QN201', 0x92, true),
];

/** What every unknown part number gives. */
export const unknownTransceiver: TransceiverRecord = {
  displayName: 'UNKNOWN',
  partNumber: PartNumber.UNKNOWN,
  exportName: 'UNKNOWN',
  powerMode: STANDARD,
  deviceNum: 0,
  emuTypeSupported: [],
  dataTunnelEn: false,
  hotAttachEn: false,
  standaloneEn: false,
  supportsJsonNames: false,
  monitorCfgNeeded: false,
  family: '',
  maxSubNodeCount: 0,
  networkType: NetworkType.Vexa_UNKNOWN,
  fileInSupported: false,
  enetTunnelSupported: false,
  monEventSupported: [],
  streamAliasSupported: false,
};

export function getTransceiverFromPart(part: number | undefined): TransceiverRecord {
  return Transceivers.find(({ partNumber }) => partNumber === part) ?? unknownTransceiver;
}

/** Unknown parts are read with the registers of the QN13x family, so that there is always a table to show. */
export function getDeviceFamily(part: number | undefined): DeviceFamily {
  return getTransceiverFromPart(part).family || 'QN13x';
}

export function getNetworkType(part: number | undefined): NetworkType {
  return getTransceiverFromPart(part).networkType;
}

/** Whether the part carries a tunnel that an emulator can send data through. */
export function supportsEmulatedData(part: number | undefined): boolean {
  const { dataTunnelEn, enetTunnelSupported } = getTransceiverFromPart(part);
  return dataTunnelEn || enetTunnelSupported;
}

export function getDevicePartNumberFromName(name: string | undefined): PartNumber {
  return Transceivers.find(({ displayName }) => displayName === name)?.partNumber ?? PartNumber.QN132;
}

export function getDeviceNameFromPart(part: number | undefined): string {
  return Transceivers.find(({ partNumber }) => partNumber === part)?.displayName ?? 'Unknown Part';
}

type KnownPart = Exclude<keyof typeof PartNumber, 'UNKNOWN'>;

function firstGeneration(
  name: KnownPart,
  family: DeviceFamily,
  powerMode: PowerMode,
  deviceNum: number,
  emuTypeSupported: EmulatorType[],
  dataTunnelEn: boolean,
): TransceiverRecord {
  return { ...VEXA_10_COMMON, ...identity(name), family, powerMode, deviceNum, emuTypeSupported, dataTunnelEn };
}

function secondGeneration(name: KnownPart, deviceNum: number, enetTunnelSupported: boolean): TransceiverRecord {
  return {
    ...VEXA_20_COMMON,
    ...identity(name),
    family: 'QN20x',
    powerMode: STANDARD,
    deviceNum,
    emuTypeSupported: [MAIN, SUB],
    enetTunnelSupported,
  };
}

function identity(name: KnownPart) {
  return { displayName: name, partNumber: PartNumber[name], exportName: `QEL_VEXA_${name}` };
}
