import { expect, it, vi } from 'vitest';
import { AnalyzerType, FunctionId, NetworkType, PersonalityModule } from '~/shared/enums';
import type { MonitorSettings } from '~/shared/project';
import { analyzerClient, PAGE } from './analyzer-client';

const { getSocket, send, next, connect, disconnect, crash, isPageLetIn, isPageLetInLater } = analyzerClient();
const { BusMonitor } = FunctionId;
const { PM1 } = PersonalityModule;

async function startMonitor() {
  const settings = { pm: PM1, nextNodeId: 0, mode: 0, networkCfgFileLocation: '', projectBasePath: '' };
  const events = Promise.all([
    next('VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED'),
    next('VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW'),
  ]);
  const started = next('VEXA_ANALYZER_MONITOR_FULL_STARTED');
  send('VEXA_ANALYZER_MONITOR_FULL_START', BusMonitor, settings as MonitorSettings, NetworkType.Vexa_10);
  await started;
  return events;
}

it('takes a plain client from finding an analyzer to its events and back', async () => {
  const [{ rc, device }] = await connect(AnalyzerType.VexaA_10);
  expect(rc).toMatchObject({ rc: 0, versionResult: { analyzerBoxType: '1' } });

  const [[sessionId, rows], [raw]] = await startMonitor();
  expect(sessionId).toBeGreaterThan(0);
  expect(rows[0]!.message).toBe('Capture started');
  expect(rows.length).toBeGreaterThan(2);
  expect(raw.map(({ frameNum }) => frameNum).slice(1)).toEqual(rows.map(({ frame }) => frame).slice(1));
  await next('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED');

  const stopped = next('VEXA_ANALYZER_MONITOR_FULL_STOPPED');
  send('VEXA_ANALYZER_MONITOR_FULL_STOP', BusMonitor, PM1);
  expect(await stopped).toEqual([{ rc: 0, pm: PM1 }]);
  expect(await disconnect(device)).toEqual({ success: true, rc: 0 });
});

it("lets no page in but the application's own", async () => {
  for (const transport of ['websocket', 'polling'] as const) {
    expect(await isPageLetIn({ origin: PAGE }, transport)).toBe(true);
    expect(await isPageLetIn({ origin: 'null' }, transport)).toBe(false);
    expect(await isPageLetIn({ origin: 'http://elsewhere.example' }, transport)).toBe(false);
    expect(await isPageLetIn({ 'sec-fetch-site': 'cross-site' }, transport)).toBe(false);
  }
  expect(await isPageLetIn({ host: 'localhost:5006' }, 'websocket')).toBe(true);
  expect(await isPageLetIn({ host: 'elsewhere.example:5006' }, 'websocket')).toBe(false);
  const named = (host: string, origin: string) => isPageLetIn({ host, origin: `http://${origin}` }, 'websocket');
  expect(await named('localhost:5006', 'localhost:5006')).toBe(true); // as programs in Python do
  expect(await named('localhost:5006', 'localhost:3000')).toBe(false);
  expect(await named('elsewhere.example:5006', 'elsewhere.example:5006')).toBe(false);
  expect(await isPageLetInLater(PAGE)).toBe(true);
  expect(await isPageLetInLater('http://elsewhere.example')).toBe(false);
});

it('keeps its clients while the computer sleeps for weeks', async ({ onTestFinished }) => {
  await connect(AnalyzerType.VexaA_10);
  const { id } = getSocket();
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 3 * 7 * 24 * 60 * 60_000);
  onTestFinished(() => clock.mockRestore());
  const found = next('VEXA_ANALYZER_DEVICE_FOUND');
  send('VEXA_ANALYZER_DEVICE_FIND');
  await found;
  expect(getSocket().id).toBe(id);
});

it('comes back after a crash in the middle of a capture', async () => {
  await connect(AnalyzerType.VexaA_10);
  await startMonitor();
  await crash();
  expect(await connect(AnalyzerType.VexaA_10)).toMatchObject([{ rc: { rc: 0 } }]);
  expect(await startMonitor()).toHaveLength(2);
});
