import '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import axe from 'axe-core';
import { flushSync } from 'react-dom';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DiscStatusValues, EmulatorType, FunctionId } from '~/shared/enums';
import { defaultBusEvents } from '~/shared/events';
import { Page } from '~/shared/project';
import { applicationStore } from '~/ui/state/application/store';
import { deviceStore } from '~/ui/state/device/store';
import { applyEmulatorSettings, updateEmulatorSettings } from '~/ui/state/emulator/settings';
import { changeEmulatorConnectedStatus, updateEmulatorStatus } from '~/ui/state/emulator/store';
import { addEvents } from '~/ui/state/events';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { App } from './App';

const { Emulator1 } = FunctionId;

beforeEach(async () => {
  document.documentElement.lang = 'en';
  document.title = 'Studio';
  document.documentElement.className = 'light';
  const container = document.body.appendChild(Object.assign(document.createElement('div'), { id: 'app' }));
  await render(<App />, { container });
});

const rules = {
  'color-contrast': { enabled: false }, // the colours are given
  'empty-table-header': { enabled: false }, // a column of signs that each say what they are
};

/** What assistive technology would stumble over, with the elements that it concerns. */
async function findObstacles() {
  const isLoaded = () => document.querySelector('main')!.childElementCount > 0;
  await expect.poll(isLoaded, { timeout: 30_000 }).toBe(true);
  await new Promise((resolve) => setTimeout(resolve, 300)); // tables draw their rows a little later
  const { violations } = await axe.run(document.getElementById('app')!, { rules });
  return violations.map(({ id, nodes }) => ({ id, nodes: nodes.map(({ html }) => html.slice(0, 200)) }));
}

const pages = Object.entries(Page).filter((entry): entry is [string, Page] => typeof entry[1] === 'number');

/** An emulator whose network is found, and events and levels for the tables. */
function work() {
  deviceStore.setState(({ deviceState }) => ({ deviceState: { ...deviceState, isConnected: true } }));
  updateEmulatorSettings(Emulator1, { emulatorType: EmulatorType.MAIN });
  applyEmulatorSettings(Emulator1);
  changeEmulatorConnectedStatus(Emulator1, { isConnected: true });
  updateEmulatorStatus(Emulator1, (status) => {
    status.nodeNum = -1;
    Object.assign(status.network, {
      numDiscSubNodes: 2,
      discoveryStatus: DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS,
    });
  });
  addEvents('busEvents', [{ ...defaultBusEvents[0]!, message: 'Sub 2 raised IRQ' }]);
}

it.each(pages)('leaves nobody out on the page %s', async (_name, activePage) => {
  const activeFeatures = { monitor: true, emulator1: true, emulator2: true };
  const projectState = { ...defaultProjectState, activePage, activeFeatures };
  flushSync(() => projectStore.setState({ isProjectOpen: true, projectState, savedProject: projectState }));
  expect(await findObstacles()).toEqual([]);

  flushSync(work);
  const filters = page.getByRole('button', { name: 'Filter', exact: true });
  for (const filter of filters.elements() as HTMLButtonElement[]) filter.click();
  expect(await findObstacles()).toEqual([]);
});

it('leaves nobody out in the dialogs', async () => {
  flushSync(() => projectStore.setState({ showProjectSettings: true }));
  expect(await findObstacles()).toEqual([]);
  flushSync(() => projectStore.setState({ showProjectSettings: false }));
  flushSync(() => applicationStore.setState({ preferencesOpen: true }));
  expect(await findObstacles()).toEqual([]);
});
