import { afterEach, expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { CvnTab } from '~/ui/kit/tab/tab';
import { CvnTabPanel } from '~/ui/kit/tab-panel/tab-panel';
import { CvnTabGroup } from './tab-group';

afterEach(() => document.body.replaceChildren());

const PANELS = ['a', 'b', 'c', 'b'].map(
  (name) => `<cvn-tab-panel slot="panel" name="${name}">${name}<input></cvn-tab-panel>`,
);
const group = (tabs: string) => `<cvn-tab-group>${tabs}${PANELS.join('')}</cvn-tab-group>`;

async function show(markup: string) {
  document.body.innerHTML = markup;
  const selections: unknown[] = [];
  const element = document.querySelector<CvnTabGroup>('cvn-tab-group')!;
  element.addEventListener('tabSelected', (event) => selections.push((event as CustomEvent).detail));
  for (const tag of [CvnTab, CvnTabPanel, CvnTabGroup]) tag.register();
  await settle();
  return { selections, tabs: [...document.querySelectorAll<CvnTab>('cvn-tab')] };
}

async function settle() {
  const elements = [...document.querySelectorAll<CvnTab>('cvn-tab-group, cvn-tab, cvn-tab-panel')];
  for (const element of elements) await element.updateComplete;
}

/** What a user sees of the panels. */
async function shown() {
  await settle();
  return [...document.querySelectorAll<CvnTabPanel>('cvn-tab-panel')]
    .filter((panel) => panel.checkVisibility())
    .map((panel) => panel.name);
}

it.each([
  { tabs: '<cvn-tab panel="a">A</cvn-tab><cvn-tab panel="b">B</cvn-tab>', selected: 'a', panels: ['a'] },
  {
    tabs: '<cvn-tab panel="a">A</cvn-tab><cvn-tab panel="b" selected>B</cvn-tab><cvn-tab panel="c" selected>C</cvn-tab>',
    selected: 'b',
    panels: ['b', 'b'],
  },
  { tabs: '<cvn-tab panel="a" disabled>A</cvn-tab><cvn-tab panel="b">B</cvn-tab>', selected: 'a', panels: [] },
])('starts with $selected and shows $panels', async ({ tabs, selected, panels }) => {
  const { selections } = await show(group(tabs));
  expect(selections).toEqual([selected]);
  expect(await shown()).toEqual(panels);
});

const TABS =
  '<cvn-tab panel="a">A</cvn-tab><cvn-tab panel="b" disabled>B</cvn-tab><cvn-tab panel="c">C</cvn-tab><cvn-tab panel="none">D</cvn-tab>';

it('selects by click, also again, but no disabled tab', async () => {
  const { selections, tabs } = await show(group(TABS));
  for (const tab of [tabs[2], tabs[2], tabs[1]]) await userEvent.click(tab, { force: true });
  expect(selections).toEqual(['a', 'c', 'c']);
  expect(await shown()).toEqual(['c']);
});

it('selects with the arrow keys, past disabled tabs and round the ends, from the tabs only', async () => {
  const { selections, tabs } = await show(group(TABS));
  await userEvent.tab();
  for (const key of ['{ArrowRight}', '{ArrowDown}', '{ArrowRight}', '{ArrowLeft}']) await userEvent.keyboard(key);
  expect(selections).toEqual(['a', 'c', 'none', 'a', 'none']);
  expect(document.activeElement).toBe(tabs[3]);
  tabs[0].shadowRoot!.querySelector<HTMLElement>('.title-container')!.click();
  await settle();
  document.querySelector('input')!.focus();
  await userEvent.keyboard('{ArrowRight}');
  expect(await shown()).toEqual(['a']);
});

it('names panels that have no id', async () => {
  await show(group(TABS));
  const ids = [...document.querySelectorAll('cvn-tab-panel')].map(({ id }) =>
    Number(id.match(/^cvn-panel-id-(\d+)$/)![1]),
  );
  expect(ids).toEqual([0, 1, 2, 3].map((step) => ids[0] + step));
});
