/** What users call functions, modules, nodes and hardware. */

import { type AnalyzerRecord, getAnalyzerByType } from './analyzers';
import type { VersionInfo } from './device';
import { AnalyzerType, AudioFunctionType, EmulatorType, FunctionId, NetworkType, PersonalityModule } from './enums';
import { DataFunctionType, ToneTypes, ToneTypeValue } from './ui-constants';

const { BusMonitor, Emulator1, Emulator2, BusMonitor2, AllFunction } = FunctionId;

export const DataTunnelRole: Record<DataFunctionType, string> = {
  [DataFunctionType.Unknown]: 'Unknown',
  [DataFunctionType.Owner]: 'Tunnel Owner',
  [DataFunctionType.Responder]: 'Tunnel Responder',
  [DataFunctionType.Spectator]: 'Tunnel Spectator',
};

export function isMonitor(functionId: number): boolean {
  return functionId === BusMonitor || functionId === BusMonitor2;
}

export function isEmulator(functionId: number): boolean {
  return functionId === Emulator1 || functionId === Emulator2;
}

// ----------------------------------------------------------------------------------------------------------- functions

type Names = Partial<Record<number, string>>;

/** Stands in front of notices and log lines; left out there when "Unknown". */
export function getToastieFunctionIdName(functionId: number, analyzer: AnalyzerType, pm: PersonalityModule): string {
  const names: Names =
    analyzer === AnalyzerType.VexaA_20
      ? {
          [BusMonitor]: `Bus Monitor ${pm === PersonalityModule.PM1 ? 'PM1' : 'PM2'}`,
          [Emulator1]: 'Emulator PM1',
          [Emulator2]: 'Emulator PM2',
          [BusMonitor2]: 'Monitor PM2',
          [AllFunction]: '',
        }
      : {
          [BusMonitor]: 'Bus Monitor',
          [Emulator1]: 'Standard-Power Emulator',
          [Emulator2]: 'High-Power Emulator',
          [AllFunction]: '',
        };
  return names[functionId] ?? 'Unknown';
}

/** For the navigation. */
export function getSidebarIdName(functionId: number, analyzer: AnalyzerType, pm: PersonalityModule): string {
  const names: Names =
    analyzer === AnalyzerType.VexaA_20
      ? {
          [BusMonitor]: `Monitor PM${pm + 1}`,
          [Emulator1]: 'Emulator PM1',
          [Emulator2]: 'Emulator PM2',
          [BusMonitor2]: 'Monitor PM2',
        }
      : {
          [BusMonitor]: 'Monitor',
          [Emulator1]: 'Std-Pwr Emulator',
          [Emulator2]: 'Hi-Pwr Emulator',
          [BusMonitor2]: 'Monitor2',
        };
  return names[functionId] ?? 'Unknown';
}

/** For messages and the hints of buttons. */
export function getDeviceFullName(functionId: number, network: NetworkType): string {
  const names: Names =
    network === NetworkType.Vexa_20
      ? {
          [BusMonitor]: 'Bus Monitor Personality Module 1',
          [Emulator1]: 'Emulator Personality Module 1',
          [Emulator2]: 'Emulator Personality Module 2',
          [BusMonitor2]: 'Bus Monitor Personality Module 2',
        }
      : {
          [BusMonitor]: 'Bus Monitor',
          [Emulator1]: 'Standard-Power Emulator',
          [Emulator2]: 'High-Power Emulator',
          [BusMonitor2]: 'Unknown Monitor',
        };
  return names[functionId] ?? 'No Device!';
}

/** In front of a toolbar. */
export function getToolbarIdName(functionId: number, { pm: layout }: AnalyzerRecord, pm: PersonalityModule): string {
  const onSecondModule = functionId === Emulator2 || functionId === BusMonitor2 || pm === PersonalityModule.PM2;
  if (layout.pmVisible === 1 && onSecondModule) return 'Unknown';
  const names: Names =
    layout.pmVisible > 0
      ? {
          [BusMonitor]: `PM ${pm + 1}:`,
          [Emulator1]: 'PM 1:',
          [Emulator2]: 'PM 2:',
          [BusMonitor2]: `PM ${pm + 1}:`,
        }
      : { [BusMonitor]: '', [Emulator1]: 'Std-Power:', [Emulator2]: 'Hi-Power:', [BusMonitor2]: '' };
  return names[functionId] ?? 'Unknown';
}

// ------------------------------------------------------------------------------------------------------------ hardware

export function getAnalyzerName(analyzer: AnalyzerType): string {
  return getAnalyzerByType(analyzer).displayName;
}

export function getRevisionLetter(revision: number): string {
  const isLetter = Number.isInteger(revision) && revision >= 0 && revision < 26;
  return isLetter ? `REV ${String.fromCharCode('A'.charCodeAt(0) + revision)}` : `Unknown REV ${revision}`;
}

/** `generation` is the version record's `vexaaVersion`. Versions look like "4.0.2" from the second generation on. */
export function getHwString(generation: string, hwVersion: string): string {
  if (hwVersion === 'Unknown') return hwVersion;
  if (generation === '1') return `Vexa Bus Analyzer REV ${hwVersion}`;
  const parts = hwVersion.split('.');
  if (parts.length !== 3) return hwVersion;

  const [board, pcb, bom] = parts as [string, string, string];
  const words = (part: string, name: (revision: number) => string) => (/^\d+$/.test(part) ? name(Number(part)) : part);
  return `${words(board, boardName)} PCB ${words(pcb, getRevisionLetter)} BOM ${words(bom, getRevisionLetter)}`.trim();
}

/** The first two boards went by another name, and the letters began anew after them. */
function boardName(revision: number): string {
  return revision < 2
    ? `Vexa Analyzer Carrier ${getRevisionLetter(revision)}`
    : `Vexa Analyzer HP ${getRevisionLetter(revision - 2)}`;
}

/** What sits on a personality module, by the module's number on the case. */
export function getPmString(module: number, versions: VersionInfo): string {
  const modules: Partial<Record<number, [device: string, pcb: number, bom: number]>> = {
    1: [versions.pm1Device, versions.pm1PCBVersion, versions.pm1BOMVersion],
    2: [versions.pm2Device, versions.pm2PCBVersion, versions.pm2BOMVersion],
  };
  const found = modules[module];
  if (!found) return 'Invalid PM   ';
  const [device, pcb, bom] = found;
  if (device.toUpperCase() === 'UNKNOWN') return `PM${module} Unknown  `;
  return `PM${module} ${device} PCB ${getRevisionLetter(pcb)} BOM ${getRevisionLetter(bom)}`;
}

// --------------------------------------------------------------------------------------------------------------- nodes

export const MAIN_NODE = -1;
/** For no node at all, and for one that nobody knows. */
export const NO_NODE = 254;
const BROADCAST = 128;
const LAST_SUB_NODE = 16;

/** Some answers of the analyzer call the main node 255. */
export function getNodeNumber(node: number): number {
  return node === 255 ? MAIN_NODE : node;
}

export function getShortNodeName(node: number): string {
  if (getNodeNumber(node) === MAIN_NODE) return '-1: Main';
  return node === BROADCAST ? '128: Broadcast' : `${node}: Sub${node}`;
}

/** The node's name from the network file, as far as names are wanted and there is one. */
export function getNodeNameWithJson(
  useNames: boolean,
  node: number,
  mainName: string,
  subNames: readonly string[],
  role?: EmulatorType,
): string {
  const number = getNodeNumber(node);
  if (number === BROADCAST) return 'Broadcast';
  if (number === MAIN_NODE) return (useNames && mainName) || getShortNodeName(number);
  if (number > LAST_SUB_NODE || (useNames && number < 0)) return `${number}: Unknown`;
  if (!useNames) return getShortNodeName(number);

  // An emulated sub node knows only its own name, wherever it sits on the bus.
  const [onlyName] = subNames;
  if (role === EmulatorType.SUB && subNames.length === 1 && onlyName) return onlyName;
  return subNames[number] ?? getShortNodeName(number);
}

export function getNodeListStr(nodes: unknown): string {
  if (!Array.isArray(nodes) || !nodes.every(Number.isFinite)) return 'Unknown';
  if (nodes.length === 0) return 'None';
  const numbers = nodes.map(getNodeNumber);
  const subNodes = numbers.filter((node) => node >= 0 && node <= LAST_SUB_NODE);
  const parts = [];
  if (numbers.includes(MAIN_NODE)) parts.push('Main');
  if (subNodes.length > 0) parts.push(`Sub(s): ${subNodes.join(', ')}`);
  return parts.join(', ') || 'Unknown';
}

// --------------------------------------------------------------------------------------------------------------- audio

/** Takes the text of the screens and that of audio interface files. */
export function getToneTypeFromString(text: string): ToneTypeValue {
  const tone = ToneTypes.find(({ str }) => str === text) ?? ToneTypes.find(({ jsonStr }) => jsonStr === text);
  return tone?.value ?? ToneTypeValue.SINE;
}

export function listSides(side: AudioFunctionType): AudioFunctionType[] {
  return side === AudioFunctionType.SinkAndSource
    ? [AudioFunctionType.SinkAudioData, AudioFunctionType.SourceAudioData]
    : [side];
}

export function getSideName(side: AudioFunctionType): string {
  if (side === AudioFunctionType.SinkAudioData) return 'sink';
  return side === AudioFunctionType.SourceAudioData ? 'source' : 'sink and source';
}
