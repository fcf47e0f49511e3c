import { existsSync, readFileSync } from 'node:fs';
import { describe, expect, it, vi } from 'vitest';
import { AnalyzerType, PeriFileType, PowerMode } from '~/shared/enums';
import type { SpiTransaction } from '~/shared/sdk-records';
import { qn132, qn201, testBench } from './bench.fake';

const { STANDARD } = PowerMode;
const START = 0;
const { call, ask, connect, file, path, startMain, startSub, finishDiscovery } = testBench();

describe('SPI data tunnel', () => {
  const transaction: SpiTransaction = {
    transactionMode: 'atomic',
    ssPeri: 0,
    config: { ssStayAsserted: 0, writeMode: 'write-read' },
    numReadBytes: 4,
    numWriteBytes: 2,
    writeData: [1, 2],
  };

  it('brings back what a main node sends', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMain(qn132);
    expect((await ask('vexaa2_sdk_emulator_spi_info', STANDARD)).numSpi).toBe(0); // not found yet
    finishDiscovery();
    expect((await ask('vexaa2_sdk_emulator_spi_info', STANDARD)).spiInstances).toMatchObject([
      { tunnelEn: true, tunnelType: 'initiator', numDownSlots: 2 },
    ]);
    expect(await call('vexaa2_sdk_emulator_spi_initiator_transaction', STANDARD, 0, transaction)).toEqual([3]);
    await ask('vexaa2_sdk_emulator_spi_initiator_control', STANDARD, 0, START, 1);
    const send = (changes: Partial<SpiTransaction>) =>
      ask('vexaa2_sdk_emulator_spi_initiator_transaction', STANDARD, 0, { ...transaction, ...changes });
    expect((await send({})).readData).toEqual([1, 2, 0xff, 0xff]);
    expect((await send({ config: { ssStayAsserted: 0, writeMode: 'write' } })).bytesRead).toBe(0);
  });

  it('gives a responder every byte once, in bursts that last', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startSub({ ...qn132, subNode: 1 });
    finishDiscovery();
    await ask('vexaa2_sdk_emulator_spi_responder_control', STANDARD, 0, START, {});
    const received: number[] = [];
    const read = async () => {
      const { readData } = await ask('vexaa2_sdk_emulator_spi_responder_read', STANDARD, 0, 60);
      received.push(...readData);
      return readData.length;
    };
    const sizes: number[] = [];
    for (let i = 0; i < 50; i++) {
      vi.advanceTimersByTime(100);
      sizes.push(await read());
    }
    const second = [...Array(15).fill(40), ...Array(25).fill(0)];
    expect(sizes).toEqual([...second, ...second.slice(0, 10)]);
    expect(received).toEqual(received.map((_, i) => i % 256));
  });
});

describe('Ethernet tunnel', () => {
  it('drops what the filter table does not let through, and bridges the rest', async () => {
    await connect(AnalyzerType.VexaA_20);
    await startSub({ ...qn201, subNode: 4 });
    expect((await ask('vexaa2_sdk_emulator_enet_info', STANDARD)).tunnelEnabled).toBe(false);
    finishDiscovery();
    expect(await ask('vexaa2_sdk_emulator_enet_info', STANDARD)).toMatchObject({
      tunnelEnabled: true,
      tunnelLength: 8,
    });

    const statistics = () => ask('vexaa2_sdk_emulator_enet_mac_stats', STANDARD);
    const before = await statistics();
    await ask('vexaa2_sdk_emulator_enet_bridge_start', STANDARD);
    const own = { macAddr: '02:00:00:00:00:01', mask: '', acceptFrames: 0 as const, enabled: 1 as const, filterIdx: 0 };
    expect(await ask('vexaa2_sdk_emulator_enet_mac_addr_filter_table_write', STANDARD, [own])).toEqual([own]);
    const { addrFilters } = await ask('vexaa2_sdk_emulator_enet_mac_addr_filter_table_read', STANDARD);
    expect(addrFilters).toHaveLength(16);
    expect(addrFilters[0]).toEqual({ macAddr: '02:00:00:00:00:01', mask: '', acceptFrames: 0, enabled: 1 });

    vi.advanceTimersByTime(10_000);
    const after = await statistics();
    expect(after.numRxUnicastFrames).toBe(before.numRxUnicastFrames);
    expect(after.numRxDroppedFiltered - before.numRxDroppedFiltered).toBeGreaterThanOrEqual(140);
    expect(after.numRxBroadcastFrames).toBeGreaterThan(before.numRxBroadcastFrames);
    expect((await ask('vexaa2_sdk_emulator_enet_bridge_stats', STANDARD)).tunnelToEthernet).toEqual({
      framesReceived: after.numRxFrames - before.numRxFrames,
      framesForwarded: after.numRxFrames - before.numRxFrames,
      framesDropped: 0,
    });
  });

  it.each([{ macAddr: 'no address' }, { filterIdx: 16 }, { mask: 'FF' }])('refuses the row %o', async (wrong) => {
    await connect(AnalyzerType.VexaA_20);
    await startSub({ ...qn201, subNode: 4 });
    finishDiscovery();
    const row = { macAddr: '02-00-00-00-00-09', acceptFrames: 1 as const, enabled: 1 as const, filterIdx: 3, ...wrong };
    expect(await call('vexaa2_sdk_emulator_enet_mac_addr_filter_table_write', STANDARD, [row])).toEqual([2]);
  });
});

describe('I2C peripherals', () => {
  const startWithLog = async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMain(qn132, undefined, 1);
    finishDiscovery();
    await ask('vexaa2_sdk_emulator_log_get', STANDARD);
  };

  it('keep what is written into their registers, and show in the log', async () => {
    await startWithLog();
    const answer = await ask('vexa_analyzer_emulator_peri_transaction', STANDARD, {
      power: STANDARD,
      nodeId: 1,
      periAddress: 0x34,
      numTransactions: 2,
      transactions: [
        { numWriteBytes: 3, numReadBytes: 0, writeBuffer: [0x10, 0xaa, 0xbb] },
        { numWriteBytes: 1, numReadBytes: 2, writeBuffer: [0x10] },
      ],
    });
    expect(answer).toMatchObject({ transactions: [{ readBuffer: [] }, { readBuffer: [0xaa, 0xbb] }] });
    const { transactions } = await ask('vexaa2_sdk_emulator_log_get', STANDARD);
    expect(transactions.map(({ access, peripheralAddr, data }) => [access, peripheralAddr, data])).toEqual([
      ['WRITE', 0x34, [0x10, 0xaa, 0xbb]],
      ['WRITE', 0x34, [0x10]],
      ['READ', 0x34, [0xaa, 0xbb]],
    ]);
  });

  it.each([
    { what: 'to read more than there is room for', numReadBytes: 1e9, writeBuffer: [] },
    { what: 'what is no byte', numReadBytes: 0, writeBuffer: [0x10, 0x1aa] },
  ])('refuse $what', async ({ numReadBytes, writeBuffer }) => {
    await startWithLog();
    const [code] = await call('vexa_analyzer_emulator_peri_transaction', STANDARD, {
      power: STANDARD,
      nodeId: 1,
      periAddress: 0x34,
      numTransactions: 1,
      transactions: [{ numWriteBytes: writeBuffer.length, numReadBytes, writeBuffer }],
    });
    expect(code).toBe(2);
  });

  it.each([
    {
      fileType: PeriFileType.XML,
      input: `<periSequence>
        <step instr="write" address="0x34" data="0x10 0xAA 0xBB"/>
        <step instr="delay" data="0x5"/>
        <step instr="read" address="0x34" data="0x10" length="2"/>
        <step instr="read" address="0x99"/>
      </periSequence>`,
      output:
        /<step instr="read" address="0x34" data="0x10" length="2" read="0xAA 0xBB" status="0"\/>\s*<step instr="read" address="0x99" status="1"\/>/,
    },
    {
      fileType: PeriFileType.JSON,
      input: {
        schema: '2.0.0',
        periSequence: [
          { instr: 'write', address: '0x34', data: '10AABB' },
          { instr: 'read', address: '0x34', data: '10', length: '2' },
        ],
      },
      output: /"read": "0xAA 0xBB",\s*"status": 0/,
    },
  ])('run a command file (format $fileType) and write its results', async ({ fileType, input, output }) => {
    await startWithLog();
    const inputFile = file('commands', input);
    await ask('vexaa2_sdk_peri_file', STANDARD as number, fileType, 1, inputFile, path('results'));
    expect(readFileSync(path('results'), 'utf8')).toMatch(output);
    const other = file('other', 'neither <xml> nor {json}');
    const [code] = await call('vexaa2_sdk_peri_file', STANDARD as number, fileType, 1, other, path('results'));
    expect([14, 522]).toContain(code);
  });

  it.each([
    { what: 'its file is read', steps: [] },
    { what: 'it pauses', steps: [{ instr: 'delay', data: '50' }] },
  ])('see no more of a command file whose emulator stops while $what', async ({ steps }) => {
    await startWithLog();
    const write = { instr: 'write', address: '34', data: '10AA' };
    const commands = file('commands.json', { schema: '2.0.0', periSequence: [...steps, write] });
    const running = call('vexaa2_sdk_peri_file', STANDARD as number, PeriFileType.JSON, 1, commands, path('results'));
    if (steps.length > 0) await new Promise((resolve) => setTimeout(resolve, 20));
    await ask('vexaa2_sdk_emulator_stop', STANDARD);
    await startMain(qn132, undefined, 1);
    expect(await running).toEqual([3]);
    expect(existsSync(path('results'))).toBe(false);
  });
});
