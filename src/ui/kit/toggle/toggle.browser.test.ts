import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { CvnAccordion } from '~/ui/kit/accordion/accordion';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnToggle } from './toggle';

async function show(markup: string) {
  CvnAccordion.register();
  const toggle = await draw(CvnToggle, markup);
  const changes: boolean[] = [];
  toggle.addEventListener('changed', (event) => changes.push((event as CustomEvent).detail.checked));
  return { toggle, changes };
}

const part = (toggle: CvnToggle, selector: string) => toggle.shadowRoot!.querySelector<HTMLElement>(selector)!;

it('is turned by its switch, its label and the space key, and tells of each turn', async () => {
  const { toggle, changes } = await show('<cvn-toggle label="Bridging"></cvn-toggle>');
  part(toggle, 'input').click();
  part(toggle, 'cvn-label').click();
  await userEvent.keyboard('{Tab} ');
  expect(changes).toEqual([true, false, true]);
  await toggle.updateComplete;
  await expect.element(page.getByRole('switch', { name: 'Bridging' })).toBeChecked();
  toggle.isChecked = false;
  await toggle.updateComplete;
  expect(changes).toHaveLength(3);
  expect(part(toggle, 'input')).toMatchObject({ checked: false });
});

it('is one tab stop, in both directions, also as the last one of a slot', async () => {
  const { toggle } = await show(
    '<button id="a"></button><cvn-accordion open><div slot="content"><cvn-toggle label="On"></cvn-toggle></div></cvn-accordion><button id="b"></button>',
  );
  document.getElementById('a')!.focus();
  const stops: string[] = [];
  await userEvent.tab(); // the accordion's header
  for (const keys of ['{Tab}', '{Tab}', '{Shift>}{Tab}{/Shift}', '{Shift>}{Tab}{/Shift}']) {
    await userEvent.keyboard(keys);
    await toggle.updateComplete;
    stops.push(document.activeElement!.id || document.activeElement!.localName);
  }
  expect(stops).toEqual(['cvn-toggle', 'b', 'cvn-toggle', 'cvn-accordion']);
});

it('takes no input while it is disabled', async () => {
  const { toggle, changes } = await show('<cvn-toggle label="On" disabled checked></cvn-toggle>');
  part(toggle, 'cvn-label').click();
  part(toggle, 'input').click();
  await userEvent.keyboard('{Tab} ');
  expect(changes).toEqual([]);
  expect(document.activeElement).toBe(document.body);
  await expect.element(page.getByRole('switch')).toBeChecked();
});

it.each([
  { markup: '<cvn-toggle name="follow" checked></cvn-toggle>', sent: [['follow', 'on']] },
  { markup: '<cvn-toggle name="follow" checked value="7"></cvn-toggle>', sent: [['follow', '7']] },
  { markup: '<cvn-toggle name="follow"></cvn-toggle>', sent: [['follow', '']] },
  { markup: '<cvn-toggle name="follow" checked disabled></cvn-toggle>', sent: [] },
  { markup: '<cvn-toggle checked></cvn-toggle>', sent: [] },
])('gives its form $sent for $markup', async ({ markup, sent }) => {
  await show(`<form>${markup}</form>`);
  expect([...new FormData(document.querySelector('form')!)]).toEqual(sent);
});
