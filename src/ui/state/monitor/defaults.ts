import { defaultMonitorPartVexaA2 } from '~/shared/analyzers';
import { DEFAULT_SUBNODES } from '~/shared/constants';
import { PersonalityModule } from '~/shared/enums';
import type { BusEventStatistics } from '~/shared/events';
import { getTransceiverFromPart, type TransceiverRecord } from '~/shared/transceivers';

/** The records of the monitor store and the values it starts from. They are shared: never change one in place. */

/** What the analyzer reports of the bus while the monitor runs. */
export interface MonitorStatusRecord {
  bias: boolean;
  locked: boolean;
  active: boolean;
  /** The first valid report of this capture has been checked for slots that the monitor can't see. */
  areSlotsChecked: boolean;
}

export interface MonitorConnectedRecord {
  /** The monitor runs on the analyzer: capturing, or in standalone mode. */
  isConnected: boolean;
  /** The last capture, as the service calls it: what the event tables hold is from there. */
  run?: string;
  /** It records on the SD card or plays that back. The project may want another mode by now. */
  isStandalone: boolean;
  /** A request waits for its answer. */
  isCommunicating: boolean;
  /** Events come in: from the bus, or from a session of the SD card that is played back. */
  isCapturing: boolean;
  transceiver: TransceiverRecord;
  pm: PersonalityModule;
  /** The last capture was taken in front of this sub node. */
  position: number;
  // From the network configuration
  numSubNodes: number;
  subNames: string[];
  mainName: string;
  useJsonName: boolean;
}

/** The analyzer reports conditions as booleans; at the start they are numbers. */
type Condition = boolean | number;

/** Standalone recording on the analyzer's SD card. Times are in ms. */
export interface StandaloneRecord {
  errors: CardErrors;
  /** -1 until the card is reported. */
  schema: number;
  numSessions: number;
  /** Duration of each session. */
  sessions: number[];
  currSession: StandaloneSessionRecord;
  /** Ids of the streams that it is to save, from the choice of the user until the analyzer reports them. */
  streams?: readonly number[];
}

export interface CardErrors {
  undetectedCard: Condition;
  incorrectCardFormat: Condition;
  incompatibleCard: Condition;
  fullCard: Condition;
  maxSessionsReached: Condition;
}

export interface StandaloneSessionRecord {
  /** -1 for none. */
  sessionNum: number;
  enabled: boolean;
  /** Where a replay starts, then where it stands. */
  time: number;
  /** The time last entered lies outside the session. */
  timeError: boolean;
  errors: { maxDiscoveries: Condition; maxTriggersReached: Condition; powerOff: Condition };
  triggers: StandaloneTrigger[];
}

/** -1 for a time that is not known. */
export interface StandaloneTrigger {
  start: number;
  end: number;
}

export const defaultMonitorStatus: MonitorStatusRecord = {
  bias: false,
  locked: false,
  active: false,
  areSlotsChecked: false,
};

/** It may have as many sub nodes as any. */
export const unknownNetwork = { numSubNodes: DEFAULT_SUBNODES, subNames: [], mainName: '' };

export const defaultMonitorConnectedStatus: MonitorConnectedRecord = {
  isConnected: false,
  isStandalone: false,
  isCommunicating: false,
  isCapturing: false,
  transceiver: getTransceiverFromPart(defaultMonitorPartVexaA2),
  pm: PersonalityModule.PM2,
  position: 0,
  ...unknownNetwork,
  useJsonName: false,
};

export const defaultErrorEvents: BusEventStatistics = {
  EVENTFORMAT: 0,
  TRIGGERS: 0,
  NUMDISCOVERY: 0,
  NUMBROADCAST: 0,
  NUMREMOTEREGS: 0,
  NUMI2COD: 0,
  NUMIRQOD: 0,
  SCFMISSES: 0,
  SRFMISSES: 0,
  HDCNTERRS: 0,
  CRCERRS: 0,
  ICRCERRS: 0,
  IRQS: 0,
  IRQNODES: 0,
  NUMNODES: 0,
  NODELIST: [],
  NUMEVENTS: 0,
  UPSRFERRORS: 0,
  I2CERRORS: 0,
  I2CNACK: 0,
  IRQNACK: 0,
  RETRY: 0,
  SUBERROR: 0,
  INVALIDCMD: 0,
  UPHEADERCRC: 0,
  UPPAYLOADCRC: 0,
  UPINVALIDFRAME: 0,
  DNMISSEDFRAME: 0,
  DNHEADERCRC: 0,
  DNPAYLOADCRC: 0,
  DNINVALIDFRAME: 0,
  UPFRAMEINVALIDCRC: 0,
};

/** Every condition counts as given until the analyzer has reported the card. */
export const defaultCardErrors: CardErrors = {
  undetectedCard: 1,
  incorrectCardFormat: 1,
  incompatibleCard: 1,
  fullCard: 1,
  maxSessionsReached: 1,
};

const defaultTrigger: StandaloneTrigger = { start: -1, end: -1 };

export const defaultSession: StandaloneSessionRecord = {
  sessionNum: -1,
  enabled: false,
  time: 0,
  timeError: false,
  errors: { maxDiscoveries: 1, maxTriggersReached: 1, powerOff: 1 },
  triggers: [defaultTrigger],
};

export const defaultStandalone: StandaloneRecord = {
  errors: defaultCardErrors,
  schema: -1,
  numSessions: 0,
  sessions: [],
  currSession: defaultSession,
};
