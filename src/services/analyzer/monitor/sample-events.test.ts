import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { NEW_EVENT_SESSION } from '~/shared/event-markers';

// The switches are read when the service loads.
vi.hoisted(() => Object.assign(process.env, { MOCK_ENET_DATA: 'true', MOCK_MAILBOX_DATA: 'True' }));

import { simulationControls as controls } from '~/platform/sdk';
import { FakeHub } from '~/services/analyzer/hub.fake';
import { FunctionId, NetworkType, PersonalityModule } from '~/shared/enums';
import type { MonitorSettings } from '~/shared/project';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

it('sends five Ethernet events with every tenth pass while its switch is exactly "true"', async () => {
  controls.answer('vexaa2_sdk_monitor_start_props', 0);
  controls.answer('vexaa2_sdk_monitor_status', { result: 0, status: 1 });
  controls.answer('vexaa2_sdk_monitor_mbox_log_get', []);
  controls.refuse('vexaa2_sdk_monitor_enet_log_get');
  const hub = new FakeHub();
  const monitor = { pm: PersonalityModule.PM1 } as MonitorSettings;
  void hub.request('VEXA_ANALYZER_MONITOR_FULL_START', FunctionId.BusMonitor, monitor, NetworkType.Vexa_20);
  await vi.advanceTimersByTimeAsync(4300); // 20 passes of 100 ms and 100 ms for the answer

  const batches = hub.of('VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW').map(([, , events]) => events);
  expect(batches.map((events) => events.map(({ frameNum }) => frameNum))).toEqual([
    [0, 10, 11, 12, 13, 14],
    [20, 21, 22, 23, 24],
  ]);
  expect(batches[0]![0]!.message).toBe(NEW_EVENT_SESSION);
  expect(hub.of('VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW')).toEqual([]);
});
