import { afterEach, beforeEach, expect, it } from 'vitest';
import type { MonitorStatusPayload } from '~/shared/sdk-records';
import { makeStream } from '~/ui/audio/streams.fake';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices, takeNoticeTexts } from '~/ui/notices/notices.fake';
import { deviceStore } from '~/ui/state/device/store';
import { defaultMonitorStatus } from '~/ui/state/monitor/defaults';
import { changeStandalone, isSaved } from '~/ui/state/monitor/standalone';
import { changeMonitorConnectedStatus, monitorStore } from '~/ui/state/monitor/store';
import { resetStore } from '~/ui/state/slices';
import { startMonitorStatusCheck } from './monitor-status';

const { getState } = monitorStore;
const HIDDEN = 'slots monitoring disabled!\nSet DATCTL';
const UPSTREAM = `warning: Warning: Upstream ${HIDDEN}.UPS = 1 on Main Vexa Transceiver`;
const DOWNSTREAM = `warning: Warning: Downstream ${HIDDEN}.DNS = 1 on Main Vexa Transceiver`;
const DATA = `warning: Warning: Data ${HIDDEN}.ENDSNIFF = 1 on Main Vexa Transceiver`;

let stop: () => void;
beforeEach(() => {
  resetStore(monitorStore);
  changeMonitorConnectedStatus({ isConnected: true });
  takeNotices();
  stop = startMonitorStatusCheck();
});
afterEach(() => stop());

function receive(status: Partial<MonitorStatusPayload> = {}) {
  const running = { result: 0, status: 1, bias: 1, locked: 1, valid: 1, upEn: 1, dnEn: 1, dataOnMonitorEn: 1 } as const;
  hub.emit('VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS', { ...running, ...status });
  return takeNoticeTexts();
}
/** The status bar, which is empty afterwards. */
function statusText() {
  const { statusText, setStatusText } = deviceStore.getState();
  setStatusText('');
  return statusText.replace('Bus Monitor PM2 ', '');
}

it('warns once in each capture of slots that the monitor cannot see', () => {
  expect(receive({ valid: 0, upEn: 0 })).toEqual([]);
  expect(receive({ upEn: 0, dnEn: 0 })).toEqual([UPSTREAM, DOWNSTREAM]);
  expect(receive({ dataOnMonitorEn: 0 })).toEqual([]);

  hub.emit('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_SESSION_ID', 4);
  expect(receive({ dataOnMonitorEn: 0 })).toEqual([DATA]);
  hub.emit('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_SESSION_ID', 4);
  expect(receive({ dataOnMonitorEn: 0 })).toEqual([]);
  expect(getState().monitorStatus).toMatchObject({ bias: true, locked: true, active: true });

  // The next one may have the same number: a new service counts from the start.
  for (const isConnected of [false, true]) changeMonitorConnectedStatus({ isConnected });
  hub.emit('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_SESSION_ID', 4);
  expect(receive({ dataOnMonitorEn: 0 })).toEqual([DATA]);
});

it('takes the standalone streams of each capture from the analyzer', () => {
  const stream = makeStream(1, {}, { bmsaSaved: true });
  changeStandalone({ streams: [2] });
  expect(isSaved(getState().standalone, stream)).toBe(false);
  hub.emit('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_SESSION_ID', 7);
  expect(isSaved(getState().standalone, stream)).toBe(true);
});

it.each([
  {
    failure: { result: 1, status: 0, bias: 0, locked: 0 } as const,
    text: 'Could not retrieve status',
    raised: [],
  },
  {
    failure: 10,
    text: 'Multiple errors retrieving status. Stop and start your monitor to continue',
    raised: ['error: Multiple errors retrieving status. Stop and start your monitor to continue'],
  },
])('$text', ({ failure, text, raised }) => {
  receive();
  expect(statusText()).toBe('Status retrieved');
  receive();
  expect(statusText()).toBe('');

  hub.emit('VEXA_ANALYZER_MONITOR_NOT_RETRIEVED_STATUS', failure);
  expect([statusText(), takeNoticeTexts()]).toEqual([text, raised]);
  expect(getState().monitorStatus).toEqual(defaultMonitorStatus);

  receive();
  expect(statusText()).toBe('Status retrieved');
});

it('shows nothing of a monitor that does not run', () => {
  changeMonitorConnectedStatus({ isConnected: false });
  expect(receive({ upEn: 0 })).toEqual([]);
  expect(getState().monitorStatus).toBe(defaultMonitorStatus);
  stop();
  expect(hub.listenerCount('VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS')).toBe(0);
});
