import { describe, expect, it } from 'vitest';
import { Analyzers, getAnalyzerByType, unknownAnalyzer } from './analyzers';
import { AnalyzerType, NetworkType } from './enums';
import {
  getDeviceFamily,
  getDeviceNameFromPart,
  getDevicePartNumberFromName,
  getNetworkType,
  getTransceiverFromPart,
  PartNumber,
  supportsEmulatedData,
  Transceivers,
  unknownTransceiver,
} from './transceivers';

describe('transceivers', () => {
  it('stand at the place that their number says', () => {
    expect(Transceivers.map(({ partNumber }) => partNumber)).toEqual([...Transceivers.keys()]);
    expect(Transceivers.map(({ partNumber, displayName }) => PartNumber[partNumber] === displayName)).not.toContain(
      false,
    );
  });

  it('are described by their part number', () => {
    const { QN121, QN132, QN200, QN201 } = PartNumber;
    expect([QN121, QN132, QN200, QN201].map(getDeviceFamily)).toEqual(['QN12x', 'QN13x', 'QN20x', 'QN20x']);
    expect([QN121, QN132, QN200, QN201].map(supportsEmulatedData)).toEqual([false, true, false, true]);
    expect([QN121, QN200].map(getNetworkType)).toEqual([NetworkType.Vexa_10, NetworkType.Vexa_20]);
  });

  it.each([-1, 13, 99, '8' as unknown as number])('have a fallback for the part %j', (part) => {
    expect(getTransceiverFromPart(part)).toBe(unknownTransceiver);
    expect(getDeviceFamily(part)).toBe('QN13x');
    expect(getNetworkType(part)).toBe(NetworkType.Vexa_UNKNOWN);
    expect(getDeviceNameFromPart(part)).toBe('Unknown Part');
  });

  it('are found by their exact names', () => {
    expect(['QN133', 'qn133', '', 'UNKNOWN'].map(getDevicePartNumberFromName)).toEqual([9, 8, 8, 8]);
  });
});

describe('analyzers', () => {
  it('are found by type, also the one that is not offered', () => {
    expect(getAnalyzerByType(AnalyzerType.VexaA_20_MINI).displayName).toBe('Vexa Analyzer Mini');
    expect(Analyzers.filter(({ visible }) => visible).map(({ displayName }) => displayName)).toEqual([
      'Vexa Bus Analyzer',
      'Vexa Analyzer HP',
    ]);
    expect([0, 254].map(getAnalyzerByType)).toEqual([unknownAnalyzer, unknownAnalyzer]);
  });
});
