import { expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnCheckbox } from './checkbox';

async function show(markup: string) {
  const checkbox = await draw(CvnCheckbox, markup);
  const changed = vi.fn();
  checkbox.addEventListener('changed', (event) => changed((event as CustomEvent).detail));
  return { checkbox, changed, native: checkbox.shadowRoot!.querySelector('input')! };
}

it('switches by mouse on any part and by keyboard', async () => {
  const { checkbox, changed, native } = await show('<cvn-checkbox label="Follow"></cvn-checkbox>');
  await userEvent.click(checkbox.shadowRoot!.querySelector('cvn-label')!);
  expect(changed.mock.calls).toEqual([[{ checked: true }]]);
  await userEvent.keyboard(' ');
  expect(changed.mock.calls).toEqual([[{ checked: true }], [{ checked: false }]]);
  expect([checkbox.isChecked, native.checked]).toEqual([false, false]);
  await userEvent.keyboard(' ');
  expect([checkbox.isChecked, native.checked]).toEqual([true, true]);
});

it('leaves the indeterminate state at a click', async () => {
  const { checkbox, changed, native } = await show('<cvn-checkbox indeterminate></cvn-checkbox>');
  expect(native.indeterminate).toBe(true);
  await userEvent.click(checkbox);
  expect(checkbox).toMatchObject({ isIndeterminate: false, isChecked: true });
  expect([native.indeterminate, native.checked]).toEqual([false, true]);
  expect(changed).toHaveBeenCalledWith({ checked: true });
});

it('is one stop for the Tab key, and shows its ring there only', async () => {
  const { checkbox } = await show('<cvn-checkbox></cvn-checkbox><input>');
  const box = checkbox.shadowRoot!.querySelector('.checkbox')!;
  await userEvent.tab();
  expect(document.activeElement).toBe(checkbox);
  expect(getComputedStyle(box).outlineStyle).toBe('solid');
  await userEvent.tab();
  expect(document.activeElement?.localName).toBe('input');
  await userEvent.click(checkbox);
  expect(getComputedStyle(box).outlineStyle).toBe('none');
});

it.each([
  { state: 'disabled', stop: 'input' },
  { state: 'readonly', stop: 'cvn-checkbox' },
])('takes no input while $state', async ({ state, stop }) => {
  const { checkbox, changed, native } = await show(`<cvn-checkbox ${state} checked></cvn-checkbox><input>`);
  const { x, y } = checkbox.getBoundingClientRect();
  expect(document.elementFromPoint(x + 8, y + 8)).not.toBe(checkbox);
  await userEvent.tab();
  expect(document.activeElement?.localName).toBe(stop);
  await userEvent.keyboard(' ');
  expect(changed).not.toHaveBeenCalled();
  expect([checkbox.isChecked, native.checked]).toEqual([true, true]);
});

it('takes part in a form', async () => {
  const { checkbox } = await show('<form><cvn-checkbox name="follow" checked></cvn-checkbox></form>');
  const sent = async () => {
    await checkbox.updateComplete;
    return new FormData(document.querySelector('form')!).get('follow');
  };
  expect(await sent()).toBe('on');
  checkbox.value = 7;
  expect(await sent()).toBe('7');
  checkbox.isChecked = false;
  expect(await sent()).toBe('');
  checkbox.isDisabled = true;
  expect(await sent()).toBeNull();
});

it('is named by its label, or else "Checkbox"', async () => {
  const { checkbox, native } = await show('<cvn-checkbox></cvn-checkbox>');
  expect(native.getAttribute('aria-label')).toBe('Checkbox');
  checkbox.label = 'Follow';
  await checkbox.updateComplete;
  const label = checkbox.shadowRoot!.querySelector('cvn-label')!;
  await vi.waitFor(() => expect(native.getAttribute('aria-labelledby')).toBe(label.id));
  expect(native.hasAttribute('aria-label')).toBe(false);
});
