/** The analyzer models: what each offers, and which modules and parts it assumes. */

import { AnalyzerType, PersonalityModule } from './enums';
import { PartNumber } from './transceivers';

export enum AnalyzerName {
  VexaA_10 = 'Vexa Bus Analyzer',
  VexaA_20 = 'Vexa Analyzer HP',
  VexaA_20_MINI = 'Vexa Analyzer Mini',
  VexaA_UNKNOWN = 'Unknown',
}

export interface AnalyzerRecord {
  displayName: AnalyzerName;
  analyzerType: AnalyzerType;
  /** Listed in the project settings. */
  visible: boolean;
  /** Connected hardware on which a project for this analyzer works. */
  compatibleHw: readonly AnalyzerType[];
  pm: {
    /** Removable modules; without any, the default part decides the generation of the network. */
    hwPm: number;
    /** Module slots that the project settings offer a function for: none, the first, or both. */
    pmVisible: 0 | 1 | 2;
    /** Function by slot: -1 the user chooses, 0 none, 1 the monitor, else an emulator. */
    pmFixed: readonly number[];
    /** The monitor's module where the user can't choose, and the one that decides the generation of the network. */
    defaultMonPm: PersonalityModule;
  };
  /** Assumed while no part is reported. */
  defaultPart: PartNumber;
  /** Labels of the emulators; none means that the analyzer has no emulator. */
  emulatorSupported: readonly string[];
  /** Labels of the monitors; none means that the analyzer has no monitor. */
  monitorSupported: readonly string[];
  /** Which device settings exist. */
  deviceProps: { display: boolean; hasEthernet: boolean; hasUSBResolution: boolean };
  /** Names can be taken from network files. */
  hasJsonSupport: boolean;
  routesSupported: { line: boolean; spdif: boolean; usb: boolean; file: boolean; standalone: boolean };
}

export const defaultMonitorPMVexaA1 = PersonalityModule.PM1;
export const defaultMonitorPMVexaA2 = PersonalityModule.PM2;

/** The monitor's transceiver until one has connected. */
export const defaultMonitorPartVexaA2 = PartNumber.QN201;
export const defaultEmulatorPartVexaA1Std = PartNumber.QN132;
export const defaultEmulatorPartVexaA1Hi = PartNumber.QN133;
export const defaultEmulatorPartVexaA2 = PartNumber.QN201;

const vexaa20CommonSettings: AnalyzerRecord = {
  displayName: AnalyzerName.VexaA_20,
  analyzerType: AnalyzerType.VexaA_20,
  visible: true,
  compatibleHw: [AnalyzerType.VexaA_20],
  pm: { hwPm: 2, pmVisible: 2, pmFixed: [-1, -1], defaultMonPm: defaultMonitorPMVexaA2 },
  defaultPart: PartNumber.QN201,
  emulatorSupported: ['Emulator PM1'],
  monitorSupported: ['Bus Monitor'],
  deviceProps: { display: true, hasEthernet: true, hasUSBResolution: true },
  hasJsonSupport: true,
  routesSupported: { line: true, spdif: true, usb: true, file: true, standalone: false },
};

export const Analyzers: readonly AnalyzerRecord[] = [
  {
    displayName: AnalyzerName.VexaA_10,
    analyzerType: AnalyzerType.VexaA_10,
    visible: true,
    compatibleHw: [AnalyzerType.VexaA_10],
    pm: { hwPm: 0, pmVisible: 0, pmFixed: [], defaultMonPm: defaultMonitorPMVexaA1 },
    defaultPart: PartNumber.QN132,
    emulatorSupported: ['Std-Power', 'High-Power'],
    monitorSupported: ['Bus Monitor'],
    deviceProps: { display: false, hasEthernet: false, hasUSBResolution: false },
    hasJsonSupport: false,
    routesSupported: { line: true, spdif: true, usb: true, file: true, standalone: true },
  },
  vexaa20CommonSettings,
  {
    ...vexaa20CommonSettings,
    displayName: AnalyzerName.VexaA_20_MINI,
    analyzerType: AnalyzerType.VexaA_20_MINI,
    visible: false,
    compatibleHw: [AnalyzerType.VexaA_20, AnalyzerType.VexaA_20_MINI],
    pm: { hwPm: 0, pmVisible: 2, pmFixed: [0, 1], defaultMonPm: defaultMonitorPMVexaA2 },
    emulatorSupported: [],
    routesSupported: { line: false, spdif: false, usb: true, file: true, standalone: false },
  },
];

/** What every unknown analyzer type gives. */
export const unknownAnalyzer: AnalyzerRecord = {
  displayName: AnalyzerName.VexaA_UNKNOWN,
  analyzerType: AnalyzerType.VexaA_UNKNOWN,
  visible: false,
  compatibleHw: [],
  pm: { hwPm: 0, pmVisible: 0, pmFixed: [], defaultMonPm: PersonalityModule.PM1 },
  defaultPart: PartNumber.UNKNOWN,
  emulatorSupported: [],
  monitorSupported: [],
  deviceProps: { display: false, hasEthernet: false, hasUSBResolution: false },
  hasJsonSupport: false,
  routesSupported: { line: false, spdif: false, usb: false, file: false, standalone: false },
};

export function getAnalyzerByType(type: number | undefined): AnalyzerRecord {
  return Analyzers.find(({ analyzerType }) => analyzerType === type) ?? unknownAnalyzer;
}
