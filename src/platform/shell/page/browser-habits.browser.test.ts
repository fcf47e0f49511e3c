import { beforeAll, expect, it } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { breakBrowserHabits } from './browser-habits';
import type { HostLink } from './host-link';

beforeAll(() => breakBrowserHabits({} as HostLink, { system: 'linux' } as Parameters<typeof breakBrowserHabits>[1]));

it('lets no file or link that is dropped replace the application, and text fields take texts', () => {
  document.body.innerHTML = '<p>Heading</p><input value="Doors"><input readonly>';
  const bareLink = new DataTransfer();
  bareLink.setData('text/uri-list', 'https://example.org/');
  const link = new DataTransfer();
  for (const type of ['text/uri-list', 'text/plain']) link.setData(type, 'https://example.org/');
  const file = new DataTransfer();
  file.items.add(new File([], 'bus.txt'));
  const isStopped = (dataTransfer: DataTransfer) =>
    [...document.body.children].map(
      (target) => !target.dispatchEvent(new DragEvent('drop', { dataTransfer, bubbles: true, cancelable: true })),
    );
  expect(isStopped(link)).toEqual([true, false, true]);
  expect(isStopped(bareLink)).toEqual([true, true, true]); // a field would not take it either
  expect(isStopped(file)).toEqual([true, true, true]);
});

it('selects all text of a field, and never that of the whole window', async () => {
  document.body.innerHTML = '<p>Heading</p><button>Save</button><input value="Doors">';
  const [button, field] = [document.querySelector('button')!, document.querySelector('input')!];
  button.focus();
  await userEvent.keyboard('{Control>}a{/Control}');
  expect(getSelection()!.toString()).toBe('');
  field.focus();
  await userEvent.keyboard('{Control>}a{/Control}x');
  expect(field.value).toBe('x');
});

it('leaves the editing keys to text fields on keyboards of every script', async () => {
  document.body.innerHTML = '<input value="Doors">';
  const field = document.querySelector('input')!;
  field.focus();
  const pressWithCtrl = async (key: string, latin: string) => {
    const pressed = { modifiers: 2, key, windowsVirtualKeyCode: latin.charCodeAt(0) };
    for (const type of ['rawKeyDown', 'keyUp'] as const)
      await cdp().send('Input.dispatchKeyEvent', { type, ...pressed });
  };
  await pressWithCtrl('ф', 'A');
  await pressWithCtrl('ч', 'X');
  expect(field.value).toBe('');
  await pressWithCtrl('я', 'Z');
  expect(field.value).toBe('Doors');
});
