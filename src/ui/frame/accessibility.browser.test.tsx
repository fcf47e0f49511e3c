import '../bridge/bridge.fake';
import '../common/global.css';
import axe from 'axe-core';
import { flushSync } from 'react-dom';
import { createRoot, type Root } from 'react-dom/client';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { Page } from '../../shared/project';
import { applicationStore } from '../state/application/store';
import { defaultProjectState } from '../state/project/defaults';
import { projectStore } from '../state/project/store';
import { App } from './App';

let root: Root;
beforeAll(async () => {
  await page.viewport(1365, 768);
  document.documentElement.lang = 'en';
  document.title = 'Studio';
  document.documentElement.className = 'light';
  root = createRoot(document.body.appendChild(Object.assign(document.createElement('div'), { id: 'app' })));
  root.render(<App />);
});
afterAll(() => root.unmount());

const rules = {
  'color-contrast': { enabled: false }, // the colours are given
  'empty-table-header': { enabled: false }, // a column of signs that each say what they are
};

/** What assistive technology would stumble over, with the elements that it concerns. */
async function findObstacles() {
  await new Promise((resolve) => setTimeout(resolve, 300)); // tables draw their rows a little later
  const { violations } = await axe.run(document.getElementById('app')!, { rules });
  return violations.map(({ id, nodes }) => ({ id, nodes: nodes.map(({ html }) => html.slice(0, 200)) }));
}

const pages = Object.entries(Page).filter((entry): entry is [string, Page] => typeof entry[1] === 'number');

it.each(pages)('leaves nobody out on the page %s', async (_name, activePage) => {
  const activeFeatures = { monitor: true, emulator1: true, emulator2: true };
  const projectState = { ...defaultProjectState, activePage, activeFeatures };
  flushSync(() => projectStore.setState({ isProjectOpen: true, projectState, savedProject: projectState }));
  expect(await findObstacles()).toEqual([]);
});

it('leaves nobody out in the dialogs', async () => {
  flushSync(() => projectStore.setState({ showProjectSettings: true }));
  expect(await findObstacles()).toEqual([]);
  flushSync(() => projectStore.setState({ showProjectSettings: false }));
  flushSync(() => applicationStore.setState({ preferencesOpen: true }));
  expect(await findObstacles()).toEqual([]);
});
