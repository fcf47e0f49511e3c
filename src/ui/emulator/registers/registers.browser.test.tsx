import { hub } from '../../bridge/bridge.fake';
import '../../common/global.css';
import { beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DiscStatusValues, EmulatorType, FunctionId } from '../../../shared/enums';
import { PartNumber } from '../../../shared/transceivers';
import { deviceStore } from '../../state/device/store';
import { applyEmulatorSettings, updateEmulatorSettings } from '../../state/emulator/settings';
import {
  emulatorStore,
  updateEmulatorConnectedStatus,
  updateEmulatorRegister,
  updateEmulatorStatus,
} from '../../state/emulator/store';
import { projectStore } from '../../state/project/store';
import { resetStore } from '../../state/slices';
import { EmulatorDeviceRegisterViewPanel } from './EmulatorDeviceRegisterViewPanel';

const { Emulator1 } = FunctionId;

beforeEach(async () => {
  await page.viewport(1200, 500);
  document.documentElement.className = 'light';
  resetStore(deviceStore, emulatorStore, projectStore);
  hub.forget();
  deviceStore.setState(({ deviceState }) => ({ deviceState: { ...deviceState, isConnected: true } }));
  updateEmulatorSettings(Emulator1, { vexaTransceiver: PartNumber.QN132, emulatorType: EmulatorType.MAIN });
  applyEmulatorSettings(Emulator1);
  updateEmulatorConnectedStatus(Emulator1, (status) => status.setConnected(true));
  updateEmulatorStatus(Emulator1, (status) => {
    status.setNodeNum(-1);
    status.setDiscStatus(DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS);
  });
  updateEmulatorRegister(Emulator1, (registers) => registers.setNodeNum(-1));
  await render(
    <div style={{ height: 480 }}>
      <EmulatorDeviceRegisterViewPanel id={Emulator1} maximized={false} toggleMaximize={() => {}} />
    </div>,
  );
});

describe('the registers of the emulated node', () => {
  it('take a typed value, which waits to be written', async () => {
    const cell = page.getByRole('row', { name: 'BECCTL' }).getByRole('button', { name: '--' });
    await cell.click();
    await userEvent.keyboard('1f{Enter}');
    await expect.element(page.getByText('0x1F')).toBeVisible();
  });
});
