import { defaultEmulatorPartVexaA1Hi, defaultEmulatorPartVexaA1Std } from '~/shared/analyzers';
import { DEFAULT_LINE_FAULT, DEFAULT_POWER, DEFAULT_SAMPLE_RATE, DEFAULT_SUBNODES } from '~/shared/constants';
import type { DatInfo } from '~/shared/emulator';
import { DiscStatusValues } from '~/shared/enums';
import { StatusErrorCode } from '~/shared/interrupts';
import { NO_NODE } from '~/shared/names';
import { getTransceiverFromPart, PartNumber, type TransceiverRecord } from '~/shared/transceivers';

/** The node that an emulator plays, and the network as the analyzer reports it. */
export interface EmulatorStatusRecord {
  /** -1 for the main node. */
  nodeNum: number;
  hasDatInfo: boolean;
  /** The network file exists and could be read. */
  validDat: boolean;
  validJson: boolean;
  /** Why the network file is not valid. */
  jsonError: string;
  active: boolean;
  /** Bits; the one of value 2 warns of the supply voltage. */
  warning: number;
  warningMsg: string;
  network: EmulatorNetworkStatus;
  datInfo: DatInfoRecord;
  transceiver: TransceiverRecord;
  /** As the analyzer gave them at the start. */
  subNames: string[];
  mainName: string;
  /** Nodes go by their names instead of their numbers. */
  useDatNodeNames: boolean;
}

export interface EmulatorNetworkStatus {
  /** The warning that was shown last. */
  toldWarning: string;
  discoveryStatus: DiscStatusValues;
  /** The failure of the discovery has been shown. */
  faultShown: boolean;
  errorCode: StatusErrorCode;
  lineFaultCode: number;
  lineFaultNode: number;
  /** Interrupts told of them since the last status, in words. Soon found again, they may leave no trace in the next one. */
  lostNodes: string[];
  numDiscSubNodes: number;
  // The main node as the analyzer found it
  mainDevice: string;
  mainPwr: number | string;
}

/** Summary of the network file. */
export interface DatInfoRecord extends Omit<DatInfo, 'mainNodeAddress'> {
  mainAddress: number;
}

const defaultDatInfo: DatInfoRecord = {
  hostInfo: { interface: '', sampleRate: DEFAULT_SAMPLE_RATE, speed: 0 },
  discInfo: { mode: 0, discStartDelayMs: 0, reDiscWaitTimeMs: 0, overrideSelfDisc: 0, crossTalkFixEn: 0 },
  faultInfo: { lineFaultDiagEn: 0, reDiscoveryEn: 0, partialDiscoveryEn: 0, numAttempts: 0, discIntervalMs: 0 },
  mainAddress: 0,
  nodeCount: 0,
  mainInfo: { nodeName: '', vendor: 0, device: '', siRev: 0, powerSrc: '', powerCfg: '' },
  subInfo: [],
};

/** Shared: never change one in place. */
export const defaultEmulatorStatus: EmulatorStatusRecord[] = [
  newStatus(defaultEmulatorPartVexaA1Std),
  newStatus(defaultEmulatorPartVexaA1Hi),
];

function newStatus(part: PartNumber): EmulatorStatusRecord {
  const transceiver = getTransceiverFromPart(part);
  return {
    nodeNum: NO_NODE,
    hasDatInfo: false,
    validDat: false,
    validJson: true,
    jsonError: '',
    active: false,
    warning: 0,
    warningMsg: '',
    network: {
      toldWarning: '',
      discoveryStatus: DiscStatusValues.QEL_ANALYZER_DISCOVERY_NOT_STARTED,
      faultShown: false,
      errorCode: StatusErrorCode.NO_ERROR,
      lineFaultCode: DEFAULT_LINE_FAULT,
      lineFaultNode: 0,
      lostNodes: [],
      numDiscSubNodes: DEFAULT_SUBNODES,
      mainDevice: transceiver.displayName,
      mainPwr: DEFAULT_POWER,
    },
    datInfo: defaultDatInfo,
    transceiver,
    subNames: [],
    mainName: '',
    useDatNodeNames: false,
  };
}

/** Ends a run, in a working copy. What was last known of the network stays, but for the state of its discovery. */
export function endStatus(draft: EmulatorStatusRecord) {
  Object.assign(draft, {
    nodeNum: NO_NODE,
    active: false,
    warning: 0,
    warningMsg: '',
    transceiver: getTransceiverFromPart(PartNumber.QN110),
    hasDatInfo: false,
    useDatNodeNames: false,
    mainName: '',
    subNames: [],
    jsonError: '',
  } satisfies Partial<EmulatorStatusRecord>);
  Object.assign(draft.network, {
    discoveryStatus: DiscStatusValues.QEL_ANALYZER_DISCOVERY_NOT_STARTED,
    errorCode: StatusErrorCode.NO_ERROR,
    faultShown: false,
    lostNodes: [],
    toldWarning: '',
  });
}
