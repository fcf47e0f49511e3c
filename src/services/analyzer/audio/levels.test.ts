import { expect, it } from 'vitest';
import { FunctionId, streamTypes } from '~/shared/enums';
import type { AudioStreamUsedInfo, EmulatorSlot, MonitorSlot } from '~/shared/sdk-records';
import {
  mapBusMonitorAudioLevelsToLevelsArray,
  mapBusMonitorAudioLevelsToTableFormat,
  mapEmulatorAudioLevelsToLevelsArray,
  mapEmulatorAudioLevelsToTableFormat,
} from './levels';

const streamUsed: AudioStreamUsedInfo = {
  File: { TotalTimesUsed: 0, TimesUsed: 0, Channel: [] },
  Line: { TotalTimesUsed: 0, TimesUsed: 0, Channel: [] },
  Loopback: { TotalTimesUsed: 0, TimesUsed: 0, StreamId: [] },
  SPDIF: { TotalTimesUsed: 0, TimesUsed: 0, Channel: [] },
  Tone: { TotalTimesUsed: 0, TimesUsed: 0, ToneId: [] },
  USB: { TotalTimesUsed: 0, TimesUsed: 0, Channel: [] },
};

const slot = (id: number, changes: Partial<MonitorSlot> = {}): MonitorSlot => ({
  id,
  name: `Stream ${id}`,
  type: streamTypes.AUDIO,
  windowed: 1,
  slotUsed: 1,
  slotNum: id,
  streamUsed,
  levelDB: -id,
  ...changes,
});

it('numbers the rows and levels of the monitor as projects keep them', () => {
  const levels = {
    sessionID: 1,
    dnSlot: [slot(10), slot(11, { windowed: 0 }), slot(12)],
    upSlot: [slot(13)],
  };
  expect(
    mapBusMonitorAudioLevelsToTableFormat(levels).map(({ streamId, streamHandle }) => [streamId, streamHandle]),
  ).toEqual([
    [0, 10],
    [2, 12],
    [2, 13],
  ]);
  expect(mapBusMonitorAudioLevelsToLevelsArray(levels)).toEqual([
    { streamId: 0, streamHandle: 10, level: -10 },
    { streamId: 2, streamHandle: 12, level: -12 },
    { streamId: 3, streamHandle: 13, level: -13 },
  ]);
});

it('shows tunnels outside the measuring window, without a level', () => {
  const levels = {
    sessionID: 1,
    dnSlot: [slot(1, { type: streamTypes.ETHERNET, windowed: 0 }), slot(2, { type: streamTypes.DATA, windowed: 0 })],
  };
  expect(mapBusMonitorAudioLevelsToTableFormat(levels)).toMatchObject([{ streamHandle: 1, direction: 'DOWN' }]);
  expect(mapBusMonitorAudioLevelsToLevelsArray(levels)).toEqual([]);
});

it('fills in what the monitor left out', () => {
  const [down, up] = mapBusMonitorAudioLevelsToTableFormat({ sessionID: 1, dnSlot: [slot(1)], upSlot: [slot(2)] });
  const missing = { i2sPort: -1, sampleRateKHz: 0, sourceNode: 254, destinationNodes: [], bmsaSaved: false };
  expect(down).toMatchObject({ ...missing, slotSize: undefined });
  expect(up).toMatchObject({ ...missing, slotSize: 0, direction: 'UP' });
  expect(mapBusMonitorAudioLevelsToTableFormat(undefined)).toEqual([]);
  expect(mapBusMonitorAudioLevelsToLevelsArray(undefined)).toEqual([]);
});

it('numbers sink and source of an emulator apart, and skips what could not be read', () => {
  const channel = (id: number, direction: EmulatorSlot['direction']): EmulatorSlot => ({
    id,
    name: '',
    streamUsed,
    direction,
    channelNum: 0,
    slotNum: id,
    slotSize: 32,
    sampleRateKHz: 48,
    channelLevelDB: -id,
  });
  const slots = [channel(5, 0), channel(6, 1), channel(7, 2)];
  const source = { rtn: 0, audioLevels: { numChannels: 3, slots } };
  const answers = [{ ...source, rtn: 1 }, source];

  const [sinkRows, sourceRows] = mapEmulatorAudioLevelsToTableFormat(answers, FunctionId.Emulator1);
  expect(sinkRows).toEqual({ stream: [] });
  expect(sourceRows.stream.map(({ streamId, direction }) => [streamId, direction])).toEqual([
    [0, 'DOWN'],
    [1, 'UP'],
    [2, 'UPDOWN'],
  ]);
  expect(mapEmulatorAudioLevelsToLevelsArray(answers)).toEqual([
    { streamId: 0, streamHandle: 5, level: -5 },
    { streamId: 1, streamHandle: 6, level: -6 },
    { streamId: 2, streamHandle: 7, level: -7 },
  ]);
  expect(mapEmulatorAudioLevelsToTableFormat(undefined, FunctionId.Emulator1)).toEqual([
    { stream: [] },
    { stream: [] },
  ]);
});
