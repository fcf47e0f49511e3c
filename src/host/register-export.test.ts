import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { EmulatorType, FunctionId, PowerMode } from '~/shared/enums';
import { defaultDelay, type RegisterEntry, RegisterStates } from '~/shared/registers/model';
import { PartNumber } from '~/shared/transceivers';
import { exportRegisters, type RegisterExport } from './register-export';

const folder = mkdtempSync(join(tmpdir(), 'vexa-registers-'));
afterAll(() => rmSync(folder, { recursive: true }));

const wide: RegisterEntry = {
  ...defaultDelay,
  name: 'MODE',
  description: 'Mode, and "more"',
  address: 26,
  width: 16,
  access: 'RW',
  reset: '0x0a0',
  value: 5,
  state: RegisterStates.MODIFIED,
};
const failed: RegisterEntry = { ...wide, name: 'BECNT', value: 255, state: RegisterStates.ACCESS_ERROR };
const unread: RegisterEntry = { ...wide, name: 'A,B', address: 0xabcde, width: 8, state: RegisterStates.UNINITIALIZED };

async function run(fileExportFormat: string, emulator: Partial<RegisterExport['emulator']> = {}) {
  const path = await exportRegisters({
    emulator: { powerMode: PowerMode.STANDARD, ...emulator },
    registers: [wide, unread, failed],
    functionId: FunctionId.Emulator1,
    projectName: 'My Bus',
    preferences: { fileExportFormat, fileExportDirectory: folder },
  });
  return { path, text: readFileSync(path, 'utf8') };
}

it('writes a CSV table under a line about the node', async () => {
  const { path, text } = await run('.csv', { emulatorType: EmulatorType.SUB, vexaTransceiver: PartNumber.QN110 });
  expect(path).toMatch(/export-regs-my-bus-\d{8}-\d{6}\.csv$/);
  expect(text.split('\n')).toEqual([
    'Node Type,Sub,Part Number,QEL_VEXA_QN110',
    'Reg Addr,Reg Name,Reg Value,Reset Value',
    '0x001A,MODE,0x0005,0x00A0',
    '0xABCDE,"A,B",--,0xA0',
    '0x001A,BECNT,--,0x00A0',
  ]);
});

it('writes JSON with every number as text', async () => {
  const content = JSON.parse((await run('.json')).text);
  expect(content).toMatchObject({ nodeType: 'main', partNumber: 'Unknown' });
  expect(content.registers[0]).toEqual({
    name: 'MODE',
    description: 'Mode, and "more"',
    address: '0x1a',
    value: '0x5',
    width: '0x10',
    reset: '0xa0',
    access: 'RW',
  });
  expect([content.registers[1].value, content.registers[2].value]).toEqual(['--', '--']);
});

it.each(['.json', '.csv'])('says why a %s file could not be written', async (fileExportFormat) => {
  const fileExportDirectory = join(folder, 'none');
  const preferences = { fileExportFormat, fileExportDirectory };
  const request = { emulator: { powerMode: 0 }, registers: [], functionId: 1, projectName: '', preferences };
  const text = `Error exporting ${fileExportFormat} file from registers. There is no ${fileExportDirectory}`;
  await expect(exportRegisters(request)).rejects.toThrow(new Error(text));
});
