import '~/ui/bridge/bridge.fake';
import '~/ui/kit/theme.css';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FunctionId, LogLevels } from '~/shared/enums';
import { ToastContainer } from '~/ui/notices/ToastContainer';
import { report } from './report';

it('shows what happened to which function, in lines, with a button that works', async () => {
  document.documentElement.className = 'light';
  await render(<ToastContainer theme="light" />);
  let clicked = 0;
  const content = (
    <button type="button" onClick={() => clicked++}>
      View Results
    </button>
  );
  report(FunctionId.Emulator1, LogLevels.ERROR, 'Could not start.\nIs the bus powered?', { content });
  report(FunctionId.AllFunction, LogLevels.INFO, 'Device connected.', { notice: true });
  report(FunctionId.BusMonitor, LogLevels.WARN, 'Slot monitoring is off.', { notice: true });

  const notices = page.getByRole('alert');
  await expect.poll(() => notices.elements().length).toBe(3);
  const [failure, connected] = notices.elements();
  expect(failure.textContent).toBe(' Emulator PM1 Could not start.\nIs the bus powered?View Results');
  expect(connected.textContent).toBe('  Device connected.');

  await page.getByText('View Results').click();
  expect(clicked).toBe(1);
});

it('leaves the focus where it is when a notice is clicked', async () => {
  await render(
    <>
      <input aria-label="Name" />
      <ToastContainer theme="light" />
    </>,
  );
  report(FunctionId.AllFunction, LogLevels.INFO, 'Device found.', { notice: true });
  const field = page.getByLabelText('Name');
  await field.click();
  await page.getByText('Device found.').click();
  expect(document.activeElement).toBe(field.element());
});
