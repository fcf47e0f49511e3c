import { expect, it } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { FunctionId, PeriFileType } from '~/shared/enums';
import { callsOf, emulatorBench } from './bench.fake';

const { hub, send } = emulatorBench();
const id = FunctionId.Emulator2;

it('passes a transaction and its results on, or says why there are none', async () => {
  const transaction = { power: 1, nodeId: 0, periAddress: 0x50, numTransactions: 0, transactions: [] };
  controls.answer('vexa_analyzer_emulator_peri_transaction', { readBuffer: [1] });
  await send('VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION', transaction);
  controls.refuse('vexa_analyzer_emulator_peri_transaction', 8);
  await send('VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION', transaction);
  expect(callsOf('vexa_analyzer_emulator_peri_transaction')).toEqual(Array(2).fill([1, transaction]));
  expect(hub.sent).toEqual([
    ['all', 'VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_DONE', { rc: { rtn: 0, outTransaction: { readBuffer: [1] } } }],
    ['all', 'VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_NOT_DONE', { rc: 8 }],
  ]);
  expect(console.error).toHaveBeenCalledWith('I2C Peripheral Transaction failed 8');
});

it('lets the analyzer run a command file', async () => {
  controls.answer('vexaa2_sdk_peri_file', undefined);
  const run = () =>
    send('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START', id, PeriFileType.JSON, 3, '/in.json', '/out.json');
  await run();
  controls.fail('vexaa2_sdk_peri_file', 14);
  await run();
  expect(callsOf('vexaa2_sdk_peri_file')[0]).toEqual([1, 1, 3, '/in.json', '/out.json']);
  const input = { fileType: PeriFileType.JSON, inFile: '/in.json', outFile: '/out.json' };
  const now = expect.any(String);
  expect(hub.sent).toEqual([
    ['all', 'VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE', { rc: 0, id, now, input }],
    ['all', 'VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE', { rc: 14, id, now }],
  ]);
});
