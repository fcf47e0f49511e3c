import '~/ui/kit/theme.css';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AnalyzerType, FunctionId, LogLevels, PersonalityModule } from '~/shared/enums';
import { processStatusUpdate } from './report';
import { ToastContainer } from './ToastContainer';

it('shows what happened to which function, in lines, with a button that works', async () => {
  document.documentElement.className = 'light';
  await render(<ToastContainer theme="light" />);
  let clicked = 0;
  const report = (id: FunctionId, level: LogLevels, message: string) =>
    processStatusUpdate(id, AnalyzerType.VexaA_20, PersonalityModule.PM1, level, message, undefined, true, [
      <button key="results" type="button" onClick={() => clicked++}>
        View Results
      </button>,
    ]);
  report(FunctionId.Emulator1, LogLevels.ERROR, 'Could not start.\nIs the bus powered?');
  report(FunctionId.AllFunction, LogLevels.INFO, 'Device connected.');
  report(FunctionId.BusMonitor, LogLevels.WARN, 'Slot monitoring is off.');

  const notices = page.getByRole('alert');
  await expect.poll(() => notices.elements().length).toBe(3);
  const [failure, connected] = notices.elements();
  expect(failure.textContent).toBe(' Emulator PM1 Could not start.\nIs the bus powered?View Results');
  expect(connected.textContent).toBe('  Device connected.');

  await page.getByText('View Results').first().click();
  expect(clicked).toBe(1);
});
