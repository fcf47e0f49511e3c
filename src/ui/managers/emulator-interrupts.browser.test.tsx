import '~/ui/kit/theme.css';
import { afterAll, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AnalyzerType, FunctionId, NetworkType } from '~/shared/enums';
import { hub } from '~/ui/bridge/bridge.fake';
import { ToastContainer } from '~/ui/notices/ToastContainer';
import { changeEmulatorStatus } from '~/ui/state/emulator/store';
import { startEmulatorInterrupts } from './emulator-interrupts';

afterAll(startEmulatorInterrupts());

it('counts an interrupt that comes again in the notice that still shows, and tells of it anew once that is closed', async () => {
  const { Emulator1 } = FunctionId;
  changeEmulatorStatus(Emulator1, { nodeNum: -1 });
  await render(<ToastContainer theme="light" />);
  const raise = (nodeNum: number, count: number) =>
    hub.emit('VEXA_ANALYZER_EMULATOR_IRQS_RETRIEVED', {
      id: Emulator1,
      analyzerType: AnalyzerType.VexaA_20,
      networkType: NetworkType.Vexa_20,
      emuIrqs: { irqs: [{ type: 7, nodeNum, count }] } as never,
    });
  const notices = () =>
    page
      .getByRole('alert')
      .elements()
      .map(({ textContent }) =>
        textContent
          .match(/node (\d).* occurred (\d+)/)
          ?.slice(1)
          .join(': '),
      );

  raise(0, 1);
  raise(1, 1);
  await expect.poll(notices).toEqual(['0: 1', '1: 1']);
  raise(0, 2);
  raise(0, 1);
  await expect.poll(notices).toEqual(['0: 4', '1: 1']);
  await page.getByRole('alert').first().click();
  raise(0, 1);
  await expect.poll(notices).toEqual(['1: 1', '0: 1']);
});
