import { expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnDropdownOption } from '~/ui/kit/dropdown-option/dropdown-option';
import { CvnDropdownMenu } from './dropdown-menu';

const CHOICES = ['a', 'b', 'c'].map((value) => `<cvn-dropdown-option value="${value}">${value}</cvn-dropdown-option>`);

async function show(options: string, menuAttributes = '') {
  CvnDropdownOption.register();
  const menu = await draw(
    CvnDropdownMenu,
    `<button id="trigger" style="margin: 100px">Menu</button><button id="other">Other</button>
    <cvn-dropdown-menu trigger-id="trigger" ${menuAttributes}>${options}</cvn-dropdown-menu>`,
  );
  const sent: unknown[] = [];
  for (const type of ['menuOpen', 'menuClose', 'valueChange']) {
    menu.addEventListener(type, (event) => sent.push((event as CustomEvent).detail?.value ?? type));
  }
  return {
    menu,
    sent,
    trigger: document.getElementById('trigger')!,
    other: document.getElementById('other')!,
    all: [...menu.querySelectorAll<CvnDropdownOption>('cvn-dropdown-option')],
    list: menu.shadowRoot!.querySelector('.wrapper')!,
  };
}

const selected = (options: Element[]) =>
  options.filter((option) => option.hasAttribute('selected')).map((option) => option.textContent);

it('opens and closes at its trigger, and closes for clicks elsewhere', async () => {
  const { menu, sent, trigger, other, list } = await show(CHOICES.join(''));
  await userEvent.click(trigger);
  expect(menu.hasAttribute('open')).toBe(true);
  const { left, bottom } = trigger.getBoundingClientRect();
  await vi.waitFor(() =>
    expect(list.getBoundingClientRect()).toMatchObject({ x: left - 4, y: bottom + 4, width: 220 }),
  );
  await userEvent.click(trigger);
  await userEvent.click(trigger);
  other.addEventListener('click', (click) => click.stopPropagation());
  await userEvent.click(other);
  expect(sent).toEqual(['menuOpen', 'menuClose', 'menuOpen', 'menuClose']);
});

it.each(['disabled', 'aria-disabled="true"', 'processing'])('stays closed while its trigger is %s', async (state) => {
  const { menu, trigger } = await show(CHOICES.join(''));
  trigger.outerHTML = `<div id="trigger" ${state}>Menu</div>`;
  document.getElementById('trigger')!.click();
  expect(menu.isOpen).toBe(false);
});

it('turns above when there is no room below', async () => {
  const { trigger, list } = await show(CHOICES.join(''));
  trigger.style.cssText = 'position: fixed; bottom: 0; right: 20px';
  await userEvent.click(trigger);
  await vi.waitFor(() => expect(list.getBoundingClientRect().bottom).toBe(trigger.getBoundingClientRect().top - 4));
});

it('is walked through by keyboard, past disabled options', async () => {
  const { menu, sent, trigger, other, all } = await show(CHOICES.join(''));
  all[1].isDisabled = true; // as screens set it: without the attribute
  await userEvent.click(trigger);
  const reached: (string | null)[] = [];
  for (const key of ['{ArrowDown}', '{ArrowDown}', '{ArrowDown}', '{ArrowUp}', '{Home}', '{End}']) {
    await userEvent.keyboard(key);
    reached.push(document.activeElement!.textContent);
  }
  expect(reached).toEqual(['a', 'c', 'a', 'c', 'a', 'c']);
  await userEvent.keyboard('{Enter}');
  expect(sent).toEqual(['menuOpen', 'c', 'menuClose']);
  expect(document.activeElement).toBe(trigger);

  await userEvent.click(trigger);
  await userEvent.keyboard('{ArrowDown}{Escape}');
  expect(menu.isOpen).toBe(false);
  expect(document.activeElement).toBe(trigger);

  await userEvent.click(trigger);
  await userEvent.keyboard('{ArrowDown}{Tab}');
  expect([menu.isOpen, document.activeElement]).toEqual([true, all[2]]);
  other.focus();
  expect(menu.isOpen).toBe(false);
});

it('keeps one choice', async () => {
  const { menu, sent, trigger, all } = await show(CHOICES.join(''));
  for (const option of [all[0], all[1], all[1]]) {
    await userEvent.click(trigger);
    await userEvent.click(option);
  }
  expect(sent.filter((entry) => !String(entry).startsWith('menu'))).toEqual(['a', 'b', 'b']);
  expect(menu.isOpen).toBe(false);
  expect(selected(all)).toEqual(['b']);
});

it('keeps several choices, and stays open for them', async () => {
  const { menu, sent, trigger, all } = await show(CHOICES.join('').replaceAll('value', 'multiple value'));
  await userEvent.click(trigger);
  for (const index of [0, 1, 2, 1]) await userEvent.click(all[index]);
  expect(sent).toEqual(['menuOpen', ['a'], ['a', 'b'], ['a', 'b', 'c'], ['a', 'c']]);
  expect(menu.isOpen).toBe(true);
  expect(selected(all)).toEqual(['a', 'c']);
});

it('closes after a command and keeps its value', async () => {
  const { menu, sent, trigger, all } = await show('<cvn-dropdown-option>Save</cvn-dropdown-option>', 'value="a"');
  all[0].isAction = true;
  await userEvent.click(trigger);
  await userEvent.click(all[0]);
  expect(sent).toEqual(['menuOpen', 'menuClose']);
  expect(menu.value).toBe('a');
  expect(all[0].getAttribute('role')).toBe('menuitem');
});
