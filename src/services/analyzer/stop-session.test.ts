import { devNull } from 'node:os';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type AnalyzerSdk, simulationControls as controls } from '~/platform/sdk';
import type { DeviceProps } from '~/shared/device';
import { AnalyzerType, FileType, FunctionId, NetworkType, PersonalityModule, ResetAction } from '~/shared/enums';
import type { HubRequests } from '~/shared/hub-events';
import type { MonitorSettings } from '~/shared/project';
import { answerAll, callsOf, emulatorBench, mainNode, pass } from './emulator/bench.fake';

vi.mock('~/services/analyzer/takes', () => import('~/services/analyzer/takes.fake'));

const { hub, send, sendForFile, connect: startEmulator } = emulatorBench();
const { BusMonitor, Emulator1 } = FunctionId;
const { PM1 } = PersonalityModule;
const { RESET_DEVICE, NO_RESET } = ResetAction;
const [{ device }] = controls.analyzers as [(typeof controls.analyzers)[0]];

/** What each poller asks the analyzer for, again and again. */
const POLLERS = {
  cpu: 'vexa_analyzer_device_cpu_usage',
  status: 'vexaa2_sdk_monitor_status',
  events: 'vexaa2_sdk_monitor_log_get',
  emulatorStatus: 'vexaa2_sdk_emulator_status',
  emulatorEvents: 'vexaa2_sdk_emulator_log_get',
  spi: 'vexaa2_sdk_emulator_spi_responder_read',
} as const;
type Poller = keyof typeof POLLERS;
const EMULATOR: Poller[] = ['emulatorStatus', 'emulatorEvents', 'spi'];
const ALL = Object.keys(POLLERS) as Poller[];

beforeEach(async () => {
  answerAll({
    vexaa2_sdk_device_connect_props: 0,
    vexa_analyzer_device_disconnect: undefined,
    vexa_analyzer_device_cpu_usage: 10,
    vexa_analyzer_device_flash_lock: undefined,
    vexaa2_sdk_device_reset: undefined,
    vexaa2_sdk_device_audio_props_set: false,
    vexaa2_sdk_device_all_props_set: false,
    vexaa2_sdk_monitor_start_props: 0,
    vexaa2_sdk_monitor_stop: undefined,
    vexa_analyzer_monitor_reset: undefined,
    vexaa2_sdk_monitor_status: { result: 0, status: 1 },
    vexaa2_sdk_monitor_log_get: [],
    vexaa2_sdk_monitor_audio_level: { sessionID: 1 },
    vexaa2_sdk_monitor_standalone_disable: undefined,
    vexaa2_sdk_monitor_standalone_disconnect: undefined,
    vexaa2_sdk_monitor_standalone_control: undefined,
    vexaa2_sdk_emulator_spi_responder_control: undefined,
    vexaa2_sdk_emulator_spi_responder_read: { bytesRead: 0, readData: [] },
  });
  await send('VEXA_ANALYZER_DEVICE_CONNECT', device);
  await send('VEXA_ANALYZER_MONITOR_FULL_START', BusMonitor, { pm: PM1 } as MonitorSettings, NetworkType.Vexa_10);
  await startEmulator(mainNode, { log: true });
  const file = { sdkPatternEn: 0, patternLength: 0, pattern: [], outFileName: devNull, fileType: FileType.BIN };
  await sendForFile('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START', Emulator1, mainNode, file);
});
afterEach(async () => {
  controls.reset(); // else these requests wait for an answer that a test has held back
  await send('VEXA_ANALYZER_DEVICE_RESET', device);
  await send('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
});

async function pollersThatGoOn() {
  controls.calls.length = 0;
  await pass(2500);
  return ALL.filter((poller) => callsOf(POLLERS[poller]).length > 0);
}

const { VexaA_10 } = AnalyzerType;
const props = {} as DeviceProps;
it.each<{ request: keyof HubRequests; args: unknown[]; silent: Poller[]; failing?: keyof AnalyzerSdk }>([
  { request: 'VEXA_ANALYZER_DEVICE_FIND', args: [], silent: [] },
  { request: 'VEXA_ANALYZER_MONITOR_FULL_STOP', args: [BusMonitor, PM1], silent: ['status', 'events'] },
  { request: 'VEXA_ANALYZER_MONITOR_RESET', args: [0], silent: ['status', 'events'] },
  // An ordinary capture has nothing to do with these two.
  { request: 'VEXA_ANALYZER_BMSA_DISABLE', args: [PM1], silent: [] },
  { request: 'VEXA_ANALYZER_BMSA_SESSION_DISCONNECT', args: [PM1], silent: [] },
  { request: 'VEXA_ANALYZER_BMSA_CONTROL_STOP', args: [PM1], silent: ['events'] },
  { request: 'VEXA_ANALYZER_BMSA_SD_CARD_CLEAR', args: [PM1, true], silent: ['status', 'events'] },
  { request: 'VEXA_ANALYZER_BMSA_SD_CARD_CLEAR', args: [PM1, false], silent: [] },
  { request: 'VEXA_ANALYZER_EMULATOR_DISCONNECT', args: [Emulator1, mainNode], silent: EMULATOR },
  { request: 'UPDATE_FIRMWARE_DOWNLOAD', args: [devNull], silent: ['cpu'] },
  { request: 'VEXA_ANALYZER_DEVICE_DISCONNECT', args: [{ unplugged: false, serial: 'other' }], silent: [] },
  { request: 'VEXA_ANALYZER_DEVICE_DISCONNECT', args: [], silent: ALL },
  { request: 'VEXA_ANALYZER_DEVICE_DISCONNECT', args: [], silent: ALL, failing: 'vexa_analyzer_device_disconnect' },
  { request: 'VEXA_ANALYZER_DEVICE_RESET', args: [device], silent: ALL },
  { request: 'VEXA_ANALYZER_DEVICE_RESET', args: [device], silent: [], failing: 'vexaa2_sdk_device_reset' },
  { request: 'VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET', args: [VexaA_10, 1, 16, RESET_DEVICE], silent: ALL },
  { request: 'VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET', args: [VexaA_10, 1, 16, NO_RESET], silent: [] },
  { request: 'VEXA_ANALYZER_DEVICE_ALL_PROPS_SET', args: [VexaA_10, props, RESET_DEVICE], silent: ALL },
  {
    request: 'VEXA_ANALYZER_DEVICE_ALL_PROPS_SET',
    args: [VexaA_10, props, RESET_DEVICE],
    silent: [],
    failing: 'vexaa2_sdk_device_all_props_set',
  },
])('$request $args (failing: $failing) silences $silent', async ({ request, args, silent, failing }) => {
  expect(await pollersThatGoOn()).toEqual(ALL);
  controls.answer('vexaa2_sdk_monitor_status', { result: 0, status: 0 }); // nothing starts the event poller again
  if (failing) controls.fail(failing, 3);
  await send(request, ...(args as never));
  hub.sent.length = 0;
  expect(await pollersThatGoOn()).toEqual(ALL.filter((poller) => !silent.includes(poller)));
  if (silent === ALL) expect(hub.sent).toEqual([]);
});

it.each([
  { request: 'VEXA_ANALYZER_DEVICE_DISCONNECT', args: [], call: 'vexa_analyzer_device_disconnect' },
  { request: 'VEXA_ANALYZER_DEVICE_RESET', args: [device], call: 'vexaa2_sdk_device_reset' },
] as const)('$request reports no trouble of the analyzer that is about to go', async ({ request, args, call }) => {
  const ending = controls.hold(call);
  await send(request, ...(args as never));
  hub.sent.length = 0;
  for (const name of Object.values(POLLERS)) controls.refuse(name, 8);
  await pass(2500);
  expect(hub.sent).toEqual([]);
  ending.release();
  await pass(2500);
  expect(hub.sent.map(([, key]) => key)).toEqual([
    'VEXA_ANALYZER_DEVICE_DISCONNECTED',
    ...(request.endsWith('RESET') ? ['VEXA_ANALYZER_DEVICE_RESETTING'] : []),
  ]);
});
