import { describe, expect, it } from 'vitest';
import { EventTableKind, FunctionId, MonitorEventMarker } from './enums';
import { mapEventToTableFormat, mapLogEventsToTableFormat } from './event-decoding';
import { newCaptureEnetEvent, newCaptureEvent, newCaptureMailboxEvent, newCaptureSpiEvent } from './event-markers';
import { newCaptureBusEvent, newCaptureEnetBusEvent, newCaptureMailboxBusEvent, newCaptureSpiBusEvent } from './events';
import type {
  EmulatorLogTransaction,
  RawEnetEvent,
  RawMailboxEvent,
  RawMonitorEvent,
  RawSpiEvent,
} from './sdk-records';

const { MONITOR_EVENT, SPI, ENET, MAILBOX } = EventTableKind;
const NOON = new Date(2025, 2, 5, 12).getTime();

describe('bus events', () => {
  const event: RawMonitorEvent = {
    marker: MonitorEventMarker.NO_MARKER,
    formatType: 2,
    timeMs: NOON + 0.25,
    timeUs: 250,
    standaloneTimeMs: -1,
    frameNum: 17,
    direction: 'down',
    access: 'write',
    nodeId: 3,
    nodeName: '',
    eventType: 'Remote Register Access',
    address: '0x12',
    dataValid: 1,
    numDataDigits: 2,
    data: 5,
    message: '',
  };
  const decode = (changes: Partial<RawMonitorEvent>) =>
    mapEventToTableFormat([{ ...event, ...changes }], MONITOR_EVENT)[0];

  it('become rows whose fields stand in the order of the export', () => {
    expect(JSON.stringify(decode({}))).toBe(
      JSON.stringify({
        formatType: 2,
        timestamp: '12:00:00.000250',
        standaloneTimestamp: 'N/A',
        frame: 17,
        direction: 'down',
        access: 'write',
        nodePosition: '3',
        nodeId: '3: Sub3',
        type: 'Remote Register Access',
        address: '0x12',
        data: '0x05',
        message: '',
      }),
    );
  });

  it.each([
    { timeMs: 5000.5, timeUs: 5_000_500, standaloneTimeMs: 0, timestamp: 5000.5 },
    { timeMs: undefined, timeUs: 250, standaloneTimeMs: 12, timestamp: -1 },
    { timeMs: undefined, timeUs: 3_723_004_005, timestamp: '01:02:03.004005' },
    { timeMs: undefined, timeUs: 86_400_000_000 + 999_999, timestamp: '00:00:00.999999' },
  ])('at $timeUs µs give the time $timestamp', ({ timestamp, ...times }) => {
    expect(decode(times).timestamp).toBe(timestamp);
  });

  it.each([
    { standaloneTimeMs: undefined, text: 'N/A' },
    { standaloneTimeMs: 0, text: '0' },
    { standaloneTimeMs: 1000, text: '1000' },
    { standaloneTimeMs: 12.5, text: '12.5' },
  ])('give the standalone time $text', ({ standaloneTimeMs, text }) => {
    expect(decode({ standaloneTimeMs }).standaloneTimestamp).toBe(text);
  });

  it.each<{ raw: Partial<RawMonitorEvent>; data: string }>([
    { raw: { data: 0xabc, numDataDigits: 2 }, data: '0xABC' },
    { raw: { data: 0xabc, numDataDigits: undefined }, data: '0xABC' },
    { raw: { data: [1, 255] }, data: '0x01,0xFF' },
    { raw: { data: 'abc' }, data: 'abc' },
    { raw: { data: 5, dataValid: 0 }, data: '--' },
    { raw: { data: undefined }, data: '--' },
  ])('write the data $data', ({ raw, data }) => {
    expect(decode(raw).data).toBe(data);
  });

  it.each([
    { nodeId: 255, nodeName: undefined, nodePosition: '-1', label: '-1: Main' },
    { nodeId: 128, nodeName: undefined, nodePosition: '128', label: '128: Broadcast' },
    { nodeId: 254, nodeName: '', nodePosition: '254', label: '254: Sub254' },
    { nodeId: 3, nodeName: 'Amp', nodePosition: '3', label: 'Amp' },
  ])('call node $nodeId "$label"', ({ nodeId, nodeName, nodePosition, label }) => {
    expect(decode({ nodeId, nodeName })).toMatchObject({ nodePosition, nodeId: label });
  });

  it('keep their times when a trigger marks them, and lose them when a capture begins', () => {
    const trigger = {
      ...newCaptureEvent,
      marker: MonitorEventMarker.TRIGGER_MARKER,
      timeMs: 5000,
      standaloneTimeMs: 12,
    };
    expect(decode(trigger)).toEqual({
      ...newCaptureBusEvent,
      message: 'Trigger detected',
      timestamp: 5000,
      standaloneTimestamp: '12',
    });
    expect(decode({ ...trigger, timeMs: NOON, standaloneTimeMs: -1 }).timestamp).toBe('12:00:00.000000');
    expect(decode({ marker: MonitorEventMarker.NEW_CAPTURE_MARKER })).toEqual({
      formatType: 0,
      timestamp: '',
      standaloneTimestamp: '',
      frame: '',
      direction: '',
      access: '',
      nodePosition: '',
      nodeId: '',
      type: '',
      address: '',
      data: '',
      message: 'Capture started',
    });
  });
});

describe('tunnel events', () => {
  const common = { timeMs: NOON, timeUs: 2_000_007, frameNum: 4, tunnelName: 'Tunnel 1', nodeNum: 255, nodeName: '' };
  const spi: RawSpiEvent = {
    ...common,
    frameOffset: 1,
    tunnelNumber: 1,
    tunnelLength: 8,
    tunnelType: 'Owner',
    commandType: 'Write',
    targetSelect: 2,
    payloadLen: 2,
    payload: [1, 255],
  };
  const enet: RawEnetEvent = {
    ...common,
    tunnelLength: 64,
    tunnelMode: 'Full Duplex',
    commandStr: 'ENET Transmit',
    payloadLen: 2,
    payload: [1, 255],
    message: 'Error: CRC',
  };
  const mailbox: RawMailboxEvent = { ...common, commandType: 'ACK', header: 0xffffffff, payloadLen: 0, payload: [] };

  it('become rows', () => {
    const row = {
      timestamp: '12:00:00.000007',
      frame: 4,
      tunnelName: 'Tunnel 1',
      nodeNumber: '-1',
      nodeName: '-1: Main',
    };
    expect(mapEventToTableFormat([spi], SPI)).toMatchObject([
      {
        ...row,
        tunnelNumber: 1,
        tunnelLength: 8,
        source: 'Owner',
        command: 'Write',
        targetSelect: 2,
        dataLength: 2,
        data: '0x1,0xFF',
        message: '',
      },
    ]);
    expect(mapEventToTableFormat([enet], ENET)).toMatchObject([
      {
        ...row,
        tunnelLength: 64,
        tunnelMode: 'Full Duplex',
        commandStr: 'ENET Transmit',
        payloadLen: 2,
        data: '0x1,0xFF',
        message: 'Error: CRC',
      },
    ]);
    expect(mapEventToTableFormat([mailbox], MAILBOX)).toMatchObject([
      { ...row, commandType: 'ACK', header: 0xffffffff, payloadLen: 0, data: '--', message: '' },
    ]);
  });

  it.each<{ raw: Partial<RawEnetEvent>; data: string }>([
    { raw: { payloadLen: '--' }, data: '--' },
    { raw: { payload: undefined }, data: '--' },
    { raw: { payload: 'as text' }, data: 'as text' },
  ])('write the payload $data', ({ raw, data }) => {
    expect(mapEventToTableFormat([{ ...enet, ...raw }], ENET)[0].data).toBe(data);
  });

  it('know only the marker that begins a capture', () => {
    expect(mapEventToTableFormat([newCaptureSpiEvent], SPI)).toEqual([newCaptureSpiBusEvent]);
    expect(mapEventToTableFormat([newCaptureEnetEvent], ENET)).toEqual([newCaptureEnetBusEvent]);
    expect(mapEventToTableFormat([newCaptureMailboxEvent], MAILBOX)).toEqual([newCaptureMailboxBusEvent]);

    const triggered = { ...spi, marker: MonitorEventMarker.TRIGGER_MARKER };
    expect(mapEventToTableFormat([triggered], SPI)).toEqual(mapEventToTableFormat([spi], SPI));
  });

  it('without a time lie just before 1970', () => {
    const [{ timestamp }] = mapEventToTableFormat([{ ...enet, timeMs: undefined, timeUs: undefined as never }], ENET);
    expect(timestamp).toMatch(/:59\.999000$/);
  });
});

describe('configuration log', () => {
  const write: EmulatorLogTransaction = {
    logNum: 9,
    timeUs: 1_500_042,
    protocol: 'I2C',
    access: 'WRITE',
    nodeNum: 2,
    destination: 'NODE',
    regAddr: 224,
    regName: 'MMRPAGE',
    peripheralAddr: 0,
    numBytes: 1,
    data: [0x1f],
    retcode: 1,
  };
  const decode = (changes: Partial<EmulatorLogTransaction>) =>
    mapLogEventsToTableFormat({ transactions: [{ ...write, ...changes }] }, FunctionId.Emulator1, new Date(NOON))[0];

  it('counts its time from the start of the emulator', () => {
    expect(decode({})).toMatchObject({
      functionId: 1,
      logNum: 9,
      date: '2025-03-05',
      timestamp: '12:00:01.500042',
      timeUs: 1_500_042,
      protocol: 'I2C',
      access: 'WRITE',
      node: '2: Sub2',
      nodePosition: '2',
      type: 'NODE',
      address: 'MMRPAGE (0x00E0)',
      periAddress: '--',
      bytes: 1,
      data: '0x1F',
      status: 'ERROR',
    });
  });

  it.each<{ raw: Partial<EmulatorLogTransaction>; row: object }>([
    { raw: { nodeNum: undefined }, row: { node: '--', nodePosition: '--' } },
    { raw: { nodeNum: 255 }, row: { node: '-1: Main', nodePosition: '-1' } },
    { raw: { nodeNum: 254 }, row: { node: 'Unknown', nodePosition: '254' } },
    { raw: { nodeNum: 128 }, row: { node: 'Broadcast', nodePosition: '128' } },
    { raw: { nodeName: '' }, row: { node: '', nodePosition: '2' } },
    { raw: { data: [] }, row: { address: '--', periAddress: '--', data: '' } },
    { raw: { data: [1, 255] }, row: { data: '0x01, 0xFF' } },
    {
      raw: { destination: 'PERIPHERAL', peripheralAddr: 0x50, data: [] },
      row: { address: '-- (0x0050)', periAddress: '-- (0x0050)' },
    },
    { raw: { retcode: undefined }, row: { status: 'UNKNOWN' } },
    { raw: { retcode: 255 }, row: { status: '' } },
  ])('turns $raw into $row', ({ raw, row }) => {
    expect(decode(raw)).toMatchObject(row);
  });
});
