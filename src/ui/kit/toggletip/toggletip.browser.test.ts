import { expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnToggletip } from './toggletip';

async function show(markup: string) {
  const tip = await draw(CvnToggletip, `<button id="trigger">Help</button><p>Elsewhere</p>${markup}`);
  await settle(tip);
  const events: string[] = [];
  for (const type of ['cvnToggletipOpen', 'cvnToggletipClose'])
    tip.addEventListener(type, () => events.push(type.slice(12)));
  return { tip, events, part: (selector: string) => tip.shadowRoot!.querySelector<HTMLElement>(selector) };
}

async function settle(tip: CvnToggletip) {
  await tip.updateComplete;
  await new Promise((resolve) => setTimeout(resolve));
  await tip.updateComplete;
}

const TIP = '<cvn-toggletip trigger-id="trigger" toggle-title="Level" dismissible>More<b>Text</b></cvn-toggletip>';

it.each([
  { way: 'a click on the trigger', close: () => document.getElementById('trigger')!.click() },
  { way: 'a click elsewhere', close: () => document.querySelector('p')!.click() },
  { way: 'Escape', close: () => userEvent.keyboard('{Escape}') },
  {
    way: 'its button',
    close: () =>
      document.querySelector('cvn-toggletip')!.shadowRoot!.querySelector<HTMLElement>('.dismiss-btn')!.click(),
  },
])('is closed by $way, and tells of it', async ({ close }) => {
  const { tip, events } = await show(TIP);
  document.getElementById('trigger')!.click();
  document.querySelector('b')!.click();
  expect(tip.isOpen).toBe(true);
  await close();
  expect(tip.isOpen).toBe(false);
  expect(events).toEqual(['Open', 'Close']);
});

it('mirrors its state to the attribute, whoever sets it', async () => {
  const { tip, events } = await show(TIP);
  tip.isOpen = true;
  tip.isOpen = true;
  await settle(tip);
  expect(tip.hasAttribute('open')).toBe(true);
  expect(events).toEqual(['Open']);
});

it('shows the lower part only while it holds something', async () => {
  const { tip, part } = await show(
    '<cvn-toggletip open trigger-id="trigger" dismissible>Text<button slot="action">Next</button></cvn-toggletip>',
  );
  expect(part('.toggletip > .bottom')!.checkVisibility()).toBe(true);
  expect(part('.dismiss-btn')).toBeNull(); // there is no title beside which it could stand
  tip.querySelector('button')!.remove();
  await settle(tip);
  expect(part('.toggletip > .bottom')!.checkVisibility()).toBe(false);
});
