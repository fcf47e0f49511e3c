import { readFileSync } from 'node:fs';
import { describe, expect, it, vi } from 'vitest';
import { AnalyzerType, PersonalityModule } from '~/shared/enums';
import { testBench } from './bench.fake';

const { PM1 } = PersonalityModule;
const bench = testBench();
const { call, connect, path } = bench;

describe('test controls', () => {
  it('refuse, fail, answer and reorder by function', async () => {
    await connect(AnalyzerType.VexaA_10);
    bench.simulated.controls.recordCalls();
    bench.simulated.controls.refuse('vexa_analyzer_device_cpu_usage', 13, 1);
    await expect(call('vexa_analyzer_device_cpu_usage')).rejects.toBe(13);
    bench.simulated.controls.fail('vexa_analyzer_device_cpu_usage', 10);
    expect(await call('vexa_analyzer_device_cpu_usage')).toEqual([10]);
    bench.simulated.controls.fail('vexaa2_sdk_monitor_status', 5);
    expect(await call('vexaa2_sdk_monitor_status', PM1)).toEqual([{ result: 5 }]);
    bench.simulated.controls.answer('vexa_analyzer_device_cpu_usage', 99);
    expect(await call('vexa_analyzer_device_cpu_usage')).toEqual([0, 99]);
    expect(bench.simulated.controls.calls).toHaveLength(4);

    bench.simulated.controls.reset();
    const held = bench.simulated.controls.hold('vexa_analyzer_device_hw_version');
    const order: string[] = [];
    const both = ['first', 'second'].map((which) =>
      call('vexa_analyzer_device_hw_version').then(() => order.push(which)),
    );
    await vi.waitUntil(() => held.waiting === 2);
    held.release(1);
    held.release();
    await Promise.all(both);
    expect(order).toEqual(['second', 'first']);
  });

  it('never complete inside the call', async () => {
    await connect(AnalyzerType.VexaA_10);
    let isBack = false;
    const wasBack = new Promise((resolve) => {
      bench.simulated.sdk.vexa_analyzer_device_cpu_usage(() => resolve(isBack));
      isBack = true;
    });
    expect(await wasBack).toBe(true);
  });
});

it('writes a trace as detailed as its level asks for', async () => {
  const { sdk, controls } = bench.simulated;
  const lines = () => readFileSync(path('trace.log'), 'utf8').split('\n').slice(0, -1);
  const trace = async (level: number, append: number) => {
    sdk.vexaa2_sdk_device_sdk_trace(level, path('trace.log'), append);
    await connect(AnalyzerType.VexaA_10);
    controls.fail('vexa_analyzer_device_cpu_usage', 10);
    await call('vexa_analyzer_device_cpu_usage');
    await call('vexa_analyzer_device_disconnect');
  };
  await trace(1, 0);
  await expect.poll(lines).toEqual([expect.stringMatching(/vexa_analyzer_device_cpu_usage failed with 10$/)]);
  await trace(4, 1);
  await expect.poll(() => lines().at(-1)).toMatch(/vexa_analyzer_device_disconnect answered \[0\]$/);
  sdk.vexaa2_sdk_device_sdk_trace(0, path('trace.log'), 0);
  await expect.poll(lines).toEqual([]);
});
