import { expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnDropdownOption } from './dropdown-option';

async function show(markup: string) {
  const option = await draw(CvnDropdownOption, markup);
  const [selected, clicked] = [vi.fn(), vi.fn()];
  document.body.addEventListener('selection', (event) => selected((event as CustomEvent).detail), { once: true });
  document.body.addEventListener('click', clicked, { once: true });
  return { option, selected, clicked, part: (name: string) => option.shadowRoot!.querySelector(name) };
}

it.each([
  { markup: '<cvn-dropdown-option value="a">A</cvn-dropdown-option>', detail: { value: 'a', selected: true } },
  {
    markup: '<cvn-dropdown-option value="a" selected>A</cvn-dropdown-option>',
    detail: { value: 'a', selected: false },
  },
  { markup: '<cvn-dropdown-option value="a" multiple>A</cvn-dropdown-option>', detail: { value: 'a', selected: true } },
  { markup: '<cvn-dropdown-option disabled>A</cvn-dropdown-option>', detail: undefined },
])('reports $detail for $markup, and keeps the click', async ({ markup, detail }) => {
  const { option, selected, clicked } = await show(markup);
  const { left, top } = option.getBoundingClientRect();
  await userEvent.click(option, { position: { x: 12, y: 12 }, force: true }); // where a check box would be
  expect(document.elementFromPoint(left + 12, top + 12)).toBe(option);
  expect(selected.mock.calls).toEqual(detail ? [[detail]] : []);
  expect(clicked).not.toHaveBeenCalled();
});

it.each([
  { attributes: 'selected size="xs"', mark: 'check-s' },
  { attributes: 'selected', mark: 'check-m' },
  { attributes: 'selected action', mark: undefined },
])('marks a choice with $mark for $attributes', async ({ attributes, mark }) => {
  const { part } = await show(`<cvn-dropdown-option ${attributes}>A</cvn-dropdown-option>`);
  expect((part('cvn-icon') as { name?: string } | null)?.name).toBe(mark);
});

it('tells assistive technology what it is, and shows its whole text as a title', async () => {
  const { option } = await show(
    '<cvn-dropdown-option multiple selected> Main <b slot="caption">node</b><i slot="right-icon">x</i></cvn-dropdown-option>',
  );
  const attributes = (...names: string[]) => names.map((name) => option.getAttribute(name));
  expect(attributes('role', 'aria-selected', 'aria-checked', 'tabindex')).toEqual(['option', 'true', 'true', '0']);
  expect(option.title).toBe('Main node');
  option.firstChild!.nodeValue = 'Sub';
  await userEvent.hover(option);
  expect(option.title).toBe('Sub node');
});
