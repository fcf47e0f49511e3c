/*
 * Records a monitor stream into `/dev/full`, a Linux device on which every write fails for lack of
 * space, and expects everybody to be told that the recording has stopped. The steps build on each
 * other: connect, start the monitor, take a stream's handle from the first levels, then record
 * that stream.
 */
import { existsSync } from 'node:fs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { FakeHub } from '~/services/analyzer/hub.fake';
import type { AudioStreamFileInfo } from '~/shared/audio';
import { AudioFunctionType, FunctionId, NetworkType, PersonalityModule } from '~/shared/enums';
import type { MonitorSettings } from '~/shared/project';

const hub = new FakeHub();
const { PM1 } = PersonalityModule;
const FULL = '/dev/full';

beforeEach(() => {
  for (const output of ['log', 'error'] as const) vi.spyOn(console, output).mockImplementation(() => {});
});
// Runs after a failed test as well, so the simulated analyzer isn't left connected.
afterEach(() => hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false }));

it.skipIf(!existsSync(FULL))('says that a recording has ended because it could not be written', async () => {
  await hub.request('VEXA_ANALYZER_DEVICE_CONNECT', controls.analyzers[1]!.device);
  const settings = { pm: PM1, nextNodeId: 0, mode: 0, networkCfgFileLocation: '' } as MonitorSettings;
  await hub.request('VEXA_ANALYZER_MONITOR_FULL_START', FunctionId.BusMonitor, settings, NetworkType.Vexa_10);
  // The handle to record isn't known in advance; it comes with the levels, which arrive some time
  // after the start.
  await vi.waitFor(() => expect(hub.of('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED')).not.toEqual([]));
  const [, , { streams }] = hub.of('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED')[0]!;
  const { streamHandle } = streams[0]!;
  const file = {
    fileStreamName: FULL,
    sampleRate: 48_000,
    enable: true,
    selectedStreams: [{ isChecked: true, streamHandle }],
  };
  const { SinkAudioData } = AudioFunctionType;
  await hub.request(
    'VEXA_ANALYZER_AUDIO_DATA_CONTROL',
    FunctionId.BusMonitor,
    PM1,
    SinkAudioData,
    file as AudioStreamFileInfo,
  );
  // The write fails only after the request was accepted, so the message is waited for. Comparing
  // the whole list also demands that it comes once.
  await vi.waitFor(() =>
    expect(hub.of('VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED')).toEqual([
      ['all', 'VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED', FunctionId.BusMonitor, 1],
    ]),
  );
});
