import { expect, it, vi } from 'vitest';
import { AnalyzerType, FunctionId, LogLevels, PersonalityModule } from '~/shared/enums';
import { host } from '~/ui/bridge/bridge.fake';
import { takeNotices } from './notices.fake';
import { processStatusUpdate } from './report';

const { ERROR, WARN, INFO, DEBUG } = LogLevels;

it.each([
  { level: ERROR, showToastie: false, kind: 'error', statusBar: true },
  { level: WARN, showToastie: true, kind: 'warning', statusBar: true },
  { level: WARN, showToastie: false, kind: undefined, statusBar: true },
  { level: INFO, showToastie: true, kind: 'info', statusBar: true },
  { level: INFO, showToastie: false, kind: undefined, statusBar: true },
  { level: DEBUG, showToastie: true, kind: undefined, statusBar: false },
])('level $level, notice wanted: $showToastie', ({ level, showToastie, kind, statusBar }) => {
  host.forget();
  const setStatusText = vi.fn();
  const { Emulator1 } = FunctionId;
  const { VexaA_20 } = AnalyzerType;
  processStatusUpdate(Emulator1, VexaA_20, PersonalityModule.PM1, level, 'stopped', { setStatusText }, showToastie);

  expect(takeNotices()).toEqual(kind ? [{ kind, message: 'stopped' }] : []);
  expect(setStatusText.mock.calls).toEqual(statusBar ? [['Emulator PM1 stopped']] : []);
  expect(host.sent('LOG_MESSAGE')).toEqual([[level, 'Emulator PM1 stopped']]);
});
