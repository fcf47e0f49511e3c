import { describe, expect, it } from 'vitest';
import { Analyzers, getAnalyzerByType } from './analyzers';
import type { VersionInfo } from './device';
import { AnalyzerType, EmulatorType, FunctionId, NetworkType, PersonalityModule } from './enums';
import {
  getDeviceFullName,
  getHwString,
  getNodeListStr,
  getNodeNameWithJson,
  getPmString,
  getRevisionLetter,
  getShortNodeName,
  getSidebarIdName,
  getToastieFunctionIdName,
  getToneTypeFromString,
  getToolbarIdName,
} from './names';

const { VexaA_10, VexaA_20, VexaA_20_MINI } = AnalyzerType;
const { PM1, PM2 } = PersonalityModule;
const { BusMonitor, Emulator1, Emulator2, BusMonitor2, AllFunction } = FunctionId;

describe('function names', () => {
  it.each([
    [BusMonitor, VexaA_20, PM1, 'Bus Monitor PM1', 'Monitor PM1'],
    [BusMonitor, VexaA_20, PM2, 'Bus Monitor PM2', 'Monitor PM2'],
    [BusMonitor, VexaA_20_MINI, PM2, 'Bus Monitor', 'Monitor'],
    [Emulator1, VexaA_20, PM1, 'Emulator PM1', 'Emulator PM1'],
    [Emulator2, VexaA_10, PM1, 'High-Power Emulator', 'Hi-Pwr Emulator'],
    [BusMonitor2, VexaA_10, PM1, 'Unknown', 'Monitor2'],
    [AllFunction, VexaA_20, PM1, '', 'Unknown'],
    [AllFunction, VexaA_10, PM1, '', 'Unknown'],
    [9, VexaA_10, PM1, 'Unknown', 'Unknown'],
  ])('calls function %i on analyzer %i with module %i "%s" and "%s"', (id, analyzer, pm, notice, navigation) => {
    expect(getToastieFunctionIdName(id, analyzer, pm)).toBe(notice);
    expect(getSidebarIdName(id, analyzer, pm)).toBe(navigation);
  });

  it('names functions in full by the generation of the network', () => {
    expect(getDeviceFullName(Emulator2, NetworkType.Vexa_20)).toBe('Emulator Personality Module 2');
    expect(getDeviceFullName(Emulator2, NetworkType.Vexa_10)).toBe('High-Power Emulator');
    expect(getDeviceFullName(AllFunction, NetworkType.Vexa_20)).toBe('No Device!');
  });

  const oneSlot = { ...Analyzers[1]!, pm: { ...Analyzers[1]!.pm, pmVisible: 1 as const } };
  it.each([
    [BusMonitor, getAnalyzerByType(VexaA_20), PM1, 'PM 1:'],
    [BusMonitor2, getAnalyzerByType(VexaA_20), PM2, 'PM 2:'],
    [BusMonitor, getAnalyzerByType(VexaA_10), PM1, ''],
    [Emulator1, getAnalyzerByType(VexaA_10), PM1, 'Std-Power:'],
    [Emulator1, oneSlot, PM1, 'PM 1:'],
    [Emulator2, oneSlot, PM1, 'Unknown'],
    [BusMonitor, oneSlot, PM2, 'Unknown'],
  ])('puts the name of function %i before its toolbar', (id, analyzer, pm, name) => {
    expect(getToolbarIdName(id, analyzer, pm)).toBe(name);
  });
});

describe('hardware', () => {
  it.each([
    ['1', '3', 'Vexa Bus Analyzer REV 3'],
    ['2', '1.1.0', 'Vexa Analyzer Carrier REV B PCB REV B BOM REV A'],
    ['2', '4.0.2', 'Vexa Analyzer HP REV C PCB REV A BOM REV C'],
    ['2', '2.x.1', 'Vexa Analyzer HP REV A PCB x BOM REV B'],
    ['2', '1.0', '1.0'],
    ['1', 'Unknown', 'Unknown'],
  ])('of generation %s with the version %s is called "%s"', (generation, version, text) => {
    expect(getHwString(generation, version)).toBe(text);
  });

  it('has revisions A to Z', () => {
    expect([0, 25, 26, 255, -1].map(getRevisionLetter)).toEqual([
      'REV A',
      'REV Z',
      'Unknown REV 26',
      'Unknown REV 255',
      'Unknown REV -1',
    ]);
  });

  it('has modules', () => {
    const versions = {
      pm1Device: 'QN201',
      pm1PCBVersion: 0,
      pm1BOMVersion: 1,
      pm2Device: 'unknown',
      pm2PCBVersion: 255,
      pm2BOMVersion: 255,
    } as VersionInfo;
    expect(getPmString(1, versions)).toBe('PM1 QN201 PCB REV A BOM REV B');
    expect(getPmString(2, versions)).toBe('PM2 Unknown  ');
    expect(getPmString(3, versions)).toBe('Invalid PM   ');
  });
});

describe('nodes', () => {
  it('have short names', () => {
    expect([-1, 255, 128, 3, 254].map(getShortNodeName)).toEqual([
      '-1: Main',
      '-1: Main',
      '128: Broadcast',
      '3: Sub3',
      '254: Sub254',
    ]);
  });

  const { MAIN, SUB } = EmulatorType;
  it.each([
    [false, 128, 'Amp', [], MAIN, 'Broadcast'],
    [false, 255, 'Amp', [], MAIN, '-1: Main'],
    [false, 16, 'Amp', [], MAIN, '16: Sub16'],
    [false, 17, 'Amp', [], MAIN, '17: Unknown'],
    [true, 255, '', [], MAIN, '-1: Main'],
    [true, -1, 'Amp', [], MAIN, 'Amp'],
    [true, 1, 'Amp', ['Mic', 'Door'], MAIN, 'Door'],
    [true, 0, 'Amp', ['', 'Door'], MAIN, ''],
    [true, 2, 'Amp', ['Mic', 'Door'], SUB, '2: Sub2'],
    [true, 2, 'Amp', ['Mic'], SUB, 'Mic'],
    [true, 2, 'Amp', ['Mic'], MAIN, '2: Sub2'],
    [true, 254, 'Amp', ['Mic'], SUB, '254: Unknown'],
  ])('take names from the network file (%s) for node %i of %s, %j', (use, node, main, subs, role, name) => {
    expect(getNodeNameWithJson(use, node, main, subs, role)).toBe(name);
  });

  it.each([
    [[2, 255, 0], 'Main, Sub(s): 2, 0'],
    [[255, 3, 3], 'Main, Sub(s): 3, 3'],
    [[1], 'Sub(s): 1'],
    [[128], 'Unknown'],
    [[], 'None'],
    [[1, '2'], 'Unknown'],
    [undefined, 'Unknown'],
  ])('%j are listed as "%s"', (nodes, text) => {
    expect(getNodeListStr(nodes)).toBe(text);
  });
});

it('knows tones by the words of the screens and of files', () => {
  expect(['Sine Wave', 'Sine', 'Pink Noise', 'White Noise', 'Square'].map(getToneTypeFromString)).toEqual([
    0, 0, 2, 1, 0,
  ]);
});
