import { expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnChip } from './chip';

async function show(markup: string) {
  const chip = await draw(CvnChip, markup);
  const [changed, cleared, clicked] = [vi.fn(), vi.fn(), vi.fn()];
  chip.addEventListener('cvnChange', (event) => changed((event as CustomEvent).detail));
  chip.addEventListener('clear', cleared);
  chip.addEventListener('click', clicked);
  return { chip, changed, cleared, clicked, part: (name: string) => chip.shadowRoot!.querySelector<HTMLElement>(name) };
}

it('is selected and deselected by mouse and keyboard', async () => {
  const { chip, changed, part } = await show('<cvn-chip size="xs">Data</cvn-chip>');
  await userEvent.click(chip);
  await chip.updateComplete;
  expect(part('cvn-icon')).toHaveProperty('name', 'check-s');
  expect(part('.chip-action')!.getAttribute('aria-pressed')).toBe('true');
  expect(chip.matches('[selected].chip-selected')).toBe(true);
  await userEvent.keyboard(' ');
  expect(changed.mock.calls).toEqual([[{ selected: true }], [{ selected: false }]]);
});

it('offers clearing only while it is not selected, and stays so', async () => {
  const { chip, changed, cleared, clicked, part } = await show('<cvn-chip clearable>Data</cvn-chip>');
  await userEvent.click(part('.clear-btn')!);
  expect(cleared).toHaveBeenCalledOnce();
  expect([changed, clicked].map((heard) => heard.mock.calls.length)).toEqual([0, 0]);
  chip.isSelected = true;
  await chip.updateComplete;
  expect(part('.clear-btn')).toBeNull();
});

it('takes no input while it is disabled', async () => {
  const { chip, changed, cleared, part } = await show('<cvn-chip disabled clearable>Data</cvn-chip><input>');
  part('.chip-action')!.click();
  part('.clear-btn')!.click();
  await userEvent.tab();
  expect(document.activeElement?.localName).toBe('input');
  expect(getComputedStyle(chip).pointerEvents).toBe('none');
  expect([changed, cleared].map((heard) => heard.mock.calls.length)).toEqual([0, 0]);
});

it('cuts a text that is too long', async () => {
  const { chip, part } = await show('<cvn-chip max-width="80px" clearable>Standalone recording</cvn-chip>');
  expect(chip.getBoundingClientRect().width).toBe(80);
  expect(part('.text-wrapper')!.scrollWidth).toBeGreaterThan(part('.text-wrapper')!.clientWidth);
  expect(part('.clear-btn')!.getBoundingClientRect().right).toBeLessThan(chip.getBoundingClientRect().right);
});

it('leaves a largest width to the screen that has set one', async () => {
  const { chip } = await show('<cvn-chip style="max-width: 90px">Standalone recording</cvn-chip>');
  expect(chip.getBoundingClientRect().width).toBe(90);
});
