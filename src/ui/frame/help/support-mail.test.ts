import { expect, it } from 'vitest';
import { AnalyzerType } from '~/shared/enums';
import { defaultVersionInfo } from '~/ui/state/application/store';
import { getMailLink, getMailText, type Setup } from './support-mail';

const versions = {
  ...defaultVersionInfo,
  appVersion: '1.2.627',
  appBuildId: '20260804',
  vexaaVersion: '2',
  fwVersion: '5.2.1',
  hwVersion: '4.0.2',
  pm1Device: 'QN201',
  pm1PCBVersion: 1,
  pm1BOMVersion: 2,
};
const setup: Setup = {
  appPath: 'C:\\R&D #1\\100%',
  versions,
  analyzerType: AnalyzerType.VexaA_20,
  serialNumber: 'A-17',
};
const hardwareIn = (text: string) => text.slice(text.indexOf('Hardware Information: ')).trimEnd().split('\n');

it.each<{ name: string; changes: Partial<Setup>; hardware: string[] }>([
  {
    name: 'an analyzer with two modules',
    changes: {},
    hardware: [
      'Hardware Information: ',
      '    Vexa Analyzer HP REV C PCB REV A BOM REV C',
      '    Serial Number A-17',
      '    PM1 QN201 PCB REV B BOM REV C',
      '    PM2 Unknown',
    ],
  },
  {
    name: 'an analyzer of the first generation',
    changes: { versions: { ...versions, vexaaVersion: '1', hwVersion: 'D' }, analyzerType: AnalyzerType.VexaA_10 },
    hardware: ['Hardware Information: ', '    Vexa Bus Analyzer REV D', '    Serial Number A-17'],
  },
  {
    name: 'no analyzer',
    changes: { versions: defaultVersionInfo },
    hardware: ['Hardware Information: Unknown'],
  },
])('describes $name', ({ changes, hardware }) => {
  expect(hardwareIn(getMailText({ ...setup, ...changes }))).toEqual(hardware);
});

it('carries every character through the link to the mail program', () => {
  const link = getMailLink(setup);
  expect(link).toMatch(
    /^mailto:support@vexa\.example\?subject=Vexa Analyzer Studio Support&body=%0A-+%0AUser Information%0A/,
  );
  const { pathname, search, hash } = new URL(link);
  const [subject, body, ...more] = search.slice(1).split('&').map(decodeURIComponent);
  expect([hash, more]).toEqual(['', []]);
  expect(getMailText(setup)).toBe(
    `Mail to: ${pathname}\n\n${subject!.replace('subject=', 'Subject: ')}\n\n${body!.replace('body=', '')}`,
  );
  expect(body).toContain('\nInstall path: C:\\R&D #1\\100%\n    App Version: 1.2.627 (20260804)\n');
});
