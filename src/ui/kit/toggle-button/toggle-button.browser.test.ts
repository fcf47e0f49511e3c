import { expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnToggleButton } from './toggle-button';

async function show(markup: string) {
  const button = await draw(CvnToggleButton, markup);
  const presses: boolean[] = [];
  button.addEventListener('toggled', (event) => presses.push((event as CustomEvent).detail.isActive));
  return { button, presses };
}

it('stays pressed until it is pressed again, by mouse or keyboard', async () => {
  const { button, presses } = await show('<cvn-toggle-button>Filter</cvn-toggle-button>');
  await userEvent.click(button);
  await userEvent.keyboard('{Enter}');
  await userEvent.keyboard(' ');
  expect(presses).toEqual([true, false, true]);
  button.isActive = false;
  await button.updateComplete;
  expect(button.shadowRoot!.querySelector('[aria-pressed=false]')).toBeTruthy();
  expect(presses).toHaveLength(3);
});

it.each(['disabled', 'loading'])('takes no presses while %s, and keeps its width', async (state) => {
  const { button, presses } = await show(
    '<div style="display: flex"><cvn-toggle-button>Filter</cvn-toggle-button></div>',
  );
  const { width } = button.getBoundingClientRect();
  button.setAttribute(state, '');
  await button.updateComplete;
  button.shadowRoot!.querySelector('button')!.click();
  await userEvent.keyboard('{Tab}{Enter}');
  expect(presses).toEqual([]);
  expect(button.getBoundingClientRect().width).toBe(width);
});
