import './global.css';
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { isModified, projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { isMaximized, PanelLayout, toggleMaximize } from './PanelLayout';

const tabset = (component: string) => ({
  type: 'tabset',
  weight: 50,
  selected: 0,
  enableMaximize: true,
  children: [{ type: 'tab', name: component, component }],
});
const withNumber = (name: string) => ({ ...tabset(name), children: [{ ...tabset(name).children[0], id: 5 }] });
const config = { type: 'row', weight: 100, children: [tabset('Trace'), tabset('Levels')] };

beforeEach(async () => {
  await page.viewport(1008, 400);
  resetStore(projectStore);
  openProject('/a.vexaproj');
});

function openProject(projectPath: string, layout: Record<string, unknown> = {}) {
  const project = { ...projectStore.getState().projectState, layout };
  projectStore.setState({ isProjectOpen: true, projectPath, projectState: project, savedProject: project });
}

const pageOfPanels = () => (
  <div style={{ height: 300 }}>
    <PanelLayout
      name="monitor"
      config={structuredClone(config)}
      factory={(tab) => (
        <section aria-label={tab.getComponent()} style={{ height: '100%' }}>
          <button type="button" onClick={() => toggleMaximize(tab)}>
            {isMaximized(tab) ? 'Restore' : 'Maximize'} {tab.getComponent()}
          </button>
        </section>
      )}
    />
  </div>
);

async function show() {
  const screen = await render(pageOfPanels());
  await expect.element(panel('Trace')).toBeVisible();
  return screen;
}

const panel = (name: string) => page.getByRole('region', { name });
const widthOf = (name: string) => Math.round(panel(name).element().getBoundingClientRect().width);
const modified = () => isModified(projectStore.getState());

it('gives the project what the user does with a splitter, and nothing else', async () => {
  const { rerender } = await show();
  expect(widthOf('Trace')).toBe(500);
  await panel('Levels').click();
  await rerender(pageOfPanels());
  await page.viewport(1208, 400);
  await expect.poll(() => widthOf('Trace')).toBe(600);
  expect(modified()).toBe(false);

  const heard = vi.fn(() => widthOf('Trace'));
  window.addEventListener('resize', heard, { once: true });
  await userEvent.dragAndDrop(page.getByRole('separator'), panel('Levels'), { targetPosition: { x: 100, y: 50 } });
  await expect.poll(() => widthOf('Trace')).toBeGreaterThan(690);
  expect(heard).toHaveReturnedWith(600);
  expect(modified()).toBe(true);

  const moved = widthOf('Trace');
  const { layout } = JSON.parse(JSON.stringify(projectStore.getState().projectState));
  openProject('/b.vexaproj');
  await expect.poll(() => widthOf('Trace')).toBe(600);
  openProject('/a.vexaproj', layout);
  await expect.poll(() => widthOf('Trace')).toBe(moved);
  expect(modified()).toBe(false);
});

it.each([
  { name: 'left', button: 0, width: 600 },
  { name: 'middle', button: 1, width: 500 },
  { name: 'right', button: 2, width: 500 },
])('lets only the left button of the mouse move a splitter: $name', async ({ button, width }) => {
  await show();
  const splitter = page.getByRole('separator').element();
  const { x, y } = splitter.getBoundingClientRect();
  const send = (type: string, clientX: number) =>
    splitter.dispatchEvent(new PointerEvent(type, { pointerId: 1, button, clientX, clientY: y, bubbles: true }));
  send('pointerdown', x);
  send('pointermove', x + 100);
  send('pointerup', x + 100);
  await expect.poll(() => widthOf('Trace')).toBe(width);
});

it.each([
  { what: 'nothing that makes sense', arrangement: {} },
  { what: 'no tree', arrangement: { type: 'row', children: [{ type: 'column' }] } },
  { what: 'a panel of another version', arrangement: { type: 'row', children: [tabset('Trace'), tabset('Spectrum')] } },
  { what: 'a number as an id', arrangement: { type: 'row', children: [withNumber('Trace'), tabset('Levels')] } },
])('falls back to the page when a project stores $what', async ({ arrangement }) => {
  openProject('/old.vexaproj', { monitor: arrangement });
  await show();
  expect(widthOf('Trace')).toBe(500);
  expect(widthOf('Levels')).toBe(500);
});

it('leaves out panels of another version, and keeps the rest as the user has arranged it', async () => {
  const [wide, narrow] = [tabset('Trace'), tabset('Levels')].map((set, index) => ({ ...set, weight: 75 - 50 * index }));
  openProject('/newer.vexaproj', { monitor: { type: 'row', children: [wide, narrow, tabset('Spectrum')] } });
  await show();
  expect(widthOf('Trace')).toBeGreaterThan(2 * widthOf('Levels'));
  expect(widthOf('Trace') + widthOf('Levels')).toBe(1000);
  await expect.element(panel('Spectrum')).not.toBeInTheDocument();
});

it('lets a panel have the page for itself', async () => {
  await show();
  await page.getByText('Maximize Levels').click();
  await expect.element(page.getByText('Restore Levels')).toBeVisible();
  expect(widthOf('Levels')).toBe(1008);
  await page.getByText('Restore Levels').click();
  await expect.element(panel('Trace')).toBeVisible();
  expect(widthOf('Levels')).toBe(500);
});
