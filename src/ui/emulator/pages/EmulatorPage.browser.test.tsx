import '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Page } from '~/shared/project';
import { PartNumber } from '~/shared/transceivers';
import { emulatorStore } from '~/ui/state/emulator/store';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { EmulatorPage } from './EmulatorPage';

beforeEach(() => {
  resetStore(emulatorStore, projectStore);
});

async function show(activePage: Page, vexaTransceiver: PartNumber) {
  const emulatorDevice = defaultProjectState.emulatorDevice.map((emulator) => ({ ...emulator, vexaTransceiver }));
  projectStore.setState({ projectState: { ...defaultProjectState, activePage, emulatorDevice } });
  await render(
    <div style={{ height: 700 }}>
      <EmulatorPage />
    </div>,
  );
}

it.each([
  { activePage: Page.EmulatorDevice1, toolbar: 'PM 1:', panel: 'Configuration Logger', name: 'emulator-device-2' },
  { activePage: Page.EmulatorDevice2, toolbar: 'PM 2:', panel: 'Configuration Logger', name: 'emulator-device-3' },
  { activePage: Page.EmulatorData2, toolbar: 'PM 2:', panel: 'Data', name: 'emulator-data-2' },
])('keeps the arrangement of $panel on page $activePage as $name', async ({ activePage, toolbar, panel, name }) => {
  await show(activePage, PartNumber.QN132);
  await expect.element(page.getByText(toolbar)).toBeVisible();
  await expect.element(page.getByText(panel, { exact: true }).first()).toBeVisible();
  await page
    .getByRole('button', { name: /maximize/i })
    .last()
    .click();
  await expect.poll(() => Object.keys(projectStore.getState().projectState.layout)).toEqual([name]);
});

it('shows the tunnel that the part has', async () => {
  await show(Page.EmulatorData1, PartNumber.QN201);
  await expect.element(page.getByText('Ethernet Tunnel Disabled')).toBeVisible();
  await expect.element(page.getByText('Data Tunnel - Controls')).not.toBeInTheDocument();
});
