import { describe, expect, it, vi } from 'vitest';
import { AnalyzerType, ControlConstants, PersonalityModule, PortAudioFileType } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { testBench } from './bench.fake';

const { PM1 } = PersonalityModule;
const { call, ask, connect, path, fetchBus } = testBench();

describe('SD card', () => {
  it('plays a session back from a chosen time to its end, with its triggers', async () => {
    await connect(AnalyzerType.VexaA_10);
    await ask('vexaa2_sdk_monitor_standalone_enable', PM1);
    const { sessionsDuration } = await ask('vexaa2_sdk_monitor_standalone_info', PM1);
    const { triggers } = await ask('vexaa2_sdk_monitor_standalone_connect', PM1, 0);
    expect(await call('vexaa2_sdk_monitor_status', PM1)).toMatchObject([{ status: 1 }]);
    const [endMs, triggerMs] = [Number(sessionsDuration[0]), Number(triggers[0]!.Start)];

    await ask(
      'vexaa2_sdk_monitor_standalone_control',
      PM1,
      ControlConstants.QEL_ANALYZER_CONTROL_START,
      triggerMs - 2_000,
    );
    expect(Number(await ask('vexaa2_sdk_monitor_standalone_time', PM1))).toBe(triggerMs - 2_000);
    vi.advanceTimersByTime(4_000);
    const blocks = await ask('vexaa2_sdk_monitor_log_get', PM1, 1024);
    expect(blocks.map(({ marker, standaloneTimeUs }) => [marker, marker === 2 && standaloneTimeUs])).toEqual([
      [0, false],
      [2, triggerMs * 1_000],
    ]);
    expect(blocks[1]!.events![0]!.standaloneTimeUs).toBeGreaterThanOrEqual(triggerMs * 1_000);

    vi.advanceTimersByTime(endMs - triggerMs);
    expect(Number(await ask('vexaa2_sdk_monitor_standalone_time', PM1))).toBe(0);
    await fetchBus();
    vi.advanceTimersByTime(10_000);
    expect(await fetchBus()).toEqual([]);
  });

  it('does not end a session that has only just begun', async () => {
    await connect(AnalyzerType.VexaA_10);
    await ask('vexaa2_sdk_monitor_standalone_enable', PM1);
    await ask('vexaa2_sdk_monitor_standalone_connect', PM1, 1);
    await ask('vexaa2_sdk_monitor_standalone_control', PM1, ControlConstants.QEL_ANALYZER_CONTROL_START, 0);
    expect(Number(await ask('vexaa2_sdk_monitor_standalone_time', PM1))).toBeGreaterThan(0);
  });

  it('ends a recording with the playback that it was made of', async () => {
    await connect(AnalyzerType.VexaA_10);
    await ask('vexaa2_sdk_monitor_standalone_enable', PM1);
    await ask('vexaa2_sdk_monitor_standalone_connect', PM1, 0);
    const isHeard = async () => {
      const { dnSlot } = await ask('vexaa2_sdk_monitor_audio_level', PM1);
      return dnSlot!.some(({ levelDB }) => levelDB! > -80);
    };
    for (const take of ['first.wav', 'second.wav']) {
      expect(await isHeard()).toBe(false);
      await ask('vexaa2_sdk_monitor_standalone_control', PM1, ControlConstants.QEL_ANALYZER_CONTROL_START, 0);
      vi.advanceTimersByTime(2_000);
      expect(await isHeard()).toBe(true);
      const { dnSlot } = await ask('vexaa2_sdk_monitor_audio_level', PM1);
      const file = { fileName: path(take), fileType: PortAudioFileType.WAV, sampleRate: 48_000 };
      await ask('vexaa2_sdk_monitor_audio_file_out_start', PM1, file, { numStreams: 1, stream: [dnSlot![0]!.id] });
      await ask('vexaa2_sdk_monitor_standalone_control', PM1, ControlConstants.QEL_ANALYZER_CONTROL_STOP, 0);
      expect(await ask('vexaa2_sdk_monitor_audio_file_out_status', PM1)).toEqual({ active: 0 });
    }
  });

  it('is missing in the second generation', async () => {
    await connect(AnalyzerType.VexaA_20);
    expect(await call('vexaa2_sdk_monitor_standalone_enable', PM1)).toEqual([SDKCodes.QEL_SDK_UNSUPPORTED]);
    expect(await call('vexa_analyzer_monitor_reset', 0, 1)).toEqual([SDKCodes.QEL_SDK_UNSUPPORTED]);
  });

  it('is empty once erased', async () => {
    await connect(AnalyzerType.VexaA_10);
    await ask('vexa_analyzer_monitor_reset', 0, 1);
    await ask('vexaa2_sdk_monitor_standalone_enable', PM1);
    expect(await ask('vexaa2_sdk_monitor_standalone_info', PM1)).toMatchObject({
      numSessions: 0,
      sessionsDuration: [],
    });
  });
});
