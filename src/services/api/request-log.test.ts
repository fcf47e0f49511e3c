import { expect, it, vi } from 'vitest';
import { sanitizeLog } from './request-log';
import { startTestService } from './service.fake';

it.each([
  { value: 'a"b', shown: 'a\\x22b' },
  { value: 'two\r\nlines', shown: 'twolines' },
  { value: '\t/é€😀', shown: '\\x09\\x2f\\xe9\\x20ac\\xd83d\\xde00' },
  { value: '/a b/c.dat', isFilePath: true, shown: '/a b/c.dat' },
  { value: [0, null, [true, { toString: 1 }]], shown: '0\\x2c\\x2ctrue\\x2c\\x5bobject Object\\x5d' },
  { value: 'x'.repeat(2_000_000), shown: 'x'.repeat(10_000) },
])('writes $value as $shown', ({ value, isFilePath, shown }) => {
  expect(sanitizeLog('a key', value, isFilePath)).toBe(`a_key="${shown}"`);
});

it('logs what scripts ask for', async () => {
  const service = await startTestService();
  const api = await service.startApi();
  const REQUESTS: [path: string, body: object, ...lines: string[]][] = [
    ['/ui/load', {}, 'API ui/load received: [USER_INPUT] id="not specified"'],
    [
      '/ui/project',
      { projectPath: '/a.vexaproj', mode: null, activeFeatures: { monitor2: true } },
      'API ui/project received: [USER_INPUT] projectPath="/a.vexaproj" projectName="not specified" mode="null" vexaaVersion="not specified" monitor="not specified" monitor1="not specified" monitor2="true" emulator1="not specified" emulator2="not specified"',
    ],
    ['/common/connect', { serial: '1x' }, 'API common/connect received: [USER_INPUT] serial="1x"'],
    ['/common/disconnect', { serial: '1x' }],
    [
      '/common/network-position',
      { mainNodePos: [0, 1] },
      'API common/network-position received:   mainNodePos="0\\x2c1"   subNodePos="not specified"   monitorNodePos="not specified"',
    ],
    [
      '/emulator/node-regs-write',
      { pm: 3, registers: [{ width: 8 }] },
      'API emulator/node-regs-write received: [USER_INPUT] power="not specified" pm="3" nodeId="not specified" registers="\\x5b\\x7b\\x22width\\x22\\x3a8\\x7d\\x5d"',
    ],
    [
      '/emulator/network-discovery-status',
      { pm: 3 },
      'API emulator/network-discovery-status\nAPI emulator/network-discovery-status received: [USER_INPUT] power="not specified" pm="3"',
    ],
    [
      '/emulator/disconnect',
      { pm: 3 },
      'API emulator/disconnect received: [USER_INPUT] power="not specified" pm="3"',
      '[TEST API] POST /emulator/disconnect: {\n  "pm": 3\n}',
    ],
    [
      '/emulator/advanced-reg-access',
      { pm: 3 },
      '[TEST API] POST /emulator/advanced-reg-access: {\n  "pm": 3\n}',
      'API emulator/advanced-reg-access received: [USER_INPUT] power="not specified" pm="3" sequencePath="not specified" outPath="not specified"',
    ],
    ['/monitor/enable', { discovered: 3 }, `API monitor/enable called:   discovered: 'discovered="3"'`],
    [
      '/monitor/full_start',
      { pm: 3, mode: 1 },
      'API monitor/full_start called: [USER_INPUT] pm="3" partNum="not specified" cfgFile="not specified"',
    ],
  ];
  for (const [path, body, ...lines] of REQUESTS) {
    vi.mocked(console.log).mockClear();
    await api.ask(path, body);
    expect(vi.mocked(console.log).mock.calls.flat()).toEqual(lines);
  }
  api.http.close();
  await service.end();
});
