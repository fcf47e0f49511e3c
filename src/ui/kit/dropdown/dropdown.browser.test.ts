import { expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnDropdownOption } from '~/ui/kit/dropdown-option/dropdown-option';
import { CvnDropdown } from './dropdown';

const OPTIONS = ['a', 'b', 'c']
  .map((value) => `<cvn-dropdown-option value="${value}">Node ${value}</cvn-dropdown-option>`)
  .join('');

async function show(attributes = '', options = OPTIONS) {
  CvnDropdownOption.register();
  const dropdown = await draw(
    CvnDropdown,
    `<form style="width: 200px"><cvn-dropdown name="node" ${attributes}>${options}</cvn-dropdown></form>
    <button style="margin-top: 300px">Next</button>`,
  );
  const sent: unknown[] = [];
  dropdown.addEventListener('toggled', (event) => sent.push((event as CustomEvent).detail.isActive));
  dropdown.addEventListener('changed', (event) => sent.push((event as CustomEvent).detail));
  const part = (name: string) => dropdown.shadowRoot!.querySelector<HTMLElement>(name)!;
  return {
    dropdown,
    sent,
    part,
    field: part('button'),
    list: part('.list-container'),
    options: [...dropdown.querySelectorAll<CvnDropdownOption>('cvn-dropdown-option')],
    /** What the field shows, and what a form sends. */
    texts: async () => {
      await dropdown.updateComplete;
      return [part('.text').textContent, new FormData(document.querySelector('form')!).get('node')];
    },
  };
}

it('chooses one option and closes', async () => {
  const { dropdown, sent, field, options, texts } = await show();
  expect(await texts()).toEqual(['Select', '']);
  await userEvent.click(field);
  await userEvent.click(options[1]);
  expect(sent).toEqual([true, false, { value: 'b' }]);
  expect(await texts()).toEqual(['Node b', 'Node b']);
  expect(options.map((option) => option.isSelected)).toEqual([false, true, false]);
  expect(document.activeElement).toBe(dropdown);
});

it.each([
  { attributes: 'value="b"', value: 'b' },
  { attributes: 'value="b" clearable', value: undefined },
])('gives $value after the chosen option was chosen again with $attributes', async ({ attributes, value }) => {
  const { sent, field, options } = await show(attributes);
  await userEvent.click(field);
  await userEvent.click(options[1]);
  expect(sent).toEqual([true, false, { value }]);
});

it('chooses several, in the order of choice, and stays open', async () => {
  const { dropdown, sent, field, options, texts } = await show('multiple');
  await userEvent.click(field);
  for (const index of [2, 0]) await userEvent.click(options[index]);
  expect(sent).toEqual([true, { value: ['c'] }, { value: ['c', 'a'] }]);
  expect(await texts()).toEqual(['Node a, Node c', 'Node a, Node c']);
  for (const index of [2, 0]) await userEvent.click(options[index]);
  expect(dropdown.value).toBeUndefined();
  expect(dropdown.isExpanded).toBe(true);
});

it.each([
  { attributes: `multiple value='["a","c"]'`, value: ['a', 'c'], shown: 'Node a, Node c' },
  { attributes: 'multiple value="b"', value: ['b'], shown: 'Node b' },
  { attributes: 'multiple value="[b"', value: ['[b'], shown: '' },
  { attributes: 'value="gone"', value: 'gone', shown: '' },
  { attributes: 'value="a" selected-text="First"', value: 'a', shown: 'First' },
])('starts with $attributes and shows "$shown"', async ({ attributes, value, shown }) => {
  const { dropdown, texts } = await show(attributes);
  expect(dropdown.value).toEqual(value);
  expect(await texts()).toEqual([shown, shown]);
});

it('finds its option when that comes later or changes its text', async () => {
  const { dropdown, texts } = await show('value="d"');
  dropdown.insertAdjacentHTML('beforeend', '<cvn-dropdown-option value="d">Node d</cvn-dropdown-option>');
  await vi.waitFor(async () => expect(await texts()).toEqual(['Node d', 'Node d']));
  dropdown.lastElementChild!.previousElementSibling!.textContent = 'ignored';
  dropdown.querySelector('[value=d]')!.firstChild!.nodeValue = 'Main node';
  await vi.waitFor(async () => expect(await texts()).toEqual(['Main node', 'Main node']));
});

it('opens a long list at the chosen option, or at the one that the keyboard goes to', async () => {
  const { field, list, options } = await show('value="b" max-visible-opts="1"');
  const isInView = (option: Element) => {
    const [view, shown] = [list, option].map((element) => element.getBoundingClientRect());
    return shown!.top >= view!.top && shown!.bottom <= view!.bottom;
  };
  await userEvent.click(field);
  await vi.waitFor(() => expect(isInView(options[1]!)).toBe(true));
  await userEvent.keyboard('{Escape}{ArrowUp}');
  await vi.waitFor(() => expect(document.activeElement).toBe(options[2]));
  await new Promise(requestAnimationFrame);
  expect(isInView(options[2]!)).toBe(true);
});

it('is worked by keyboard', async () => {
  const { dropdown, sent, options } = await show();
  options[0].isDisabled = true;
  const reached = () => document.activeElement!.textContent;
  await userEvent.tab();
  await userEvent.keyboard('{ArrowUp}');
  await vi.waitFor(() => expect(reached()).toBe('Node c'));
  await userEvent.keyboard('{ArrowDown}');
  expect(reached()).toBe('Node b');
  await userEvent.keyboard('{End}{Enter}');
  expect(sent).toEqual([true, false, { value: 'c' }]);
  expect(document.activeElement).toBe(dropdown);
  await userEvent.keyboard(' {ArrowDown}{Escape}');
  expect(sent.slice(3)).toEqual([true, false]);
  await userEvent.keyboard('{Enter}');
  await userEvent.keyboard('{Home}');
  await userEvent.tab();
  await userEvent.tab();
  expect(sent.slice(5)).toEqual([true, false]);
});

it('closes for a click outside, and only one is open at a time', async () => {
  const first = await show();
  const other = document.createElement('cvn-dropdown') as CvnDropdown;
  document.querySelector('form')!.prepend(other);
  await other.updateComplete;
  await userEvent.click(first.field);
  await userEvent.click(other.shadowRoot!.querySelector('button')!);
  expect([first.dropdown.isExpanded, other.isExpanded]).toEqual([false, true]);
  await userEvent.click(document.querySelector('body > button')!);
  expect(other.isExpanded).toBe(false);
  expect(first.sent).toEqual([true, false]);
});

it('opens at its label but not while it is disabled', async () => {
  const { dropdown, part, field } = await show('label="Node"');
  await userEvent.click(part('cvn-label'));
  expect(dropdown.isExpanded).toBe(true);
  await userEvent.keyboard('{Escape}');
  dropdown.isDisabled = true;
  await dropdown.updateComplete;
  part('cvn-label').click();
  field.click();
  expect(dropdown.isExpanded).toBe(false);
});

it('closes its list when it is disabled', async () => {
  const { dropdown, field } = await show();
  await userEvent.click(field);
  dropdown.isDisabled = true;
  await dropdown.updateComplete;
  expect(field.getAttribute('aria-expanded')).toBe('false');
});

it('places its list beside the field, as wide as it and as high as asked for', async () => {
  const { dropdown, field, list } = await show('max-visible-opts="3"');
  await userEvent.click(field);
  const { left, bottom } = field.getBoundingClientRect();
  await vi.waitFor(() =>
    expect(list.getBoundingClientRect()).toMatchObject({ x: left - 4, y: bottom + 4, width: 200 }),
  );
  expect(getComputedStyle(list).maxHeight).toBe('140px');

  dropdown.forcePlacement = 'top';
  await vi.waitFor(() => expect(list.getBoundingClientRect().bottom).toBe(field.getBoundingClientRect().top - 4));
});

it('keeps a wide list inside the window', async () => {
  const { dropdown, field, list, options } = await show();
  dropdown.parentElement!.style.cssText = 'position: absolute; right: 10px; width: 100px';
  options[0].textContent = 'A node with a name that is far too long for such a small field';
  await userEvent.click(field);
  await vi.waitFor(() =>
    expect(list.getBoundingClientRect().right).toBeCloseTo(field.getBoundingClientRect().right - 4, 0),
  );
});

it('lets its list grow to a share of the field', async () => {
  const { field, list, options } = await show('style="--cvn-dropdown-list-max-width: 150%"');
  options[0].textContent = 'A node with a name that is far too long for any list beside such a small field';
  await userEvent.click(field);
  await vi.waitFor(() => expect(list.getBoundingClientRect().width).toBe(300));
});
