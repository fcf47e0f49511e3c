import { expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { breakBrowserHabits } from './browser-habits';
import type { HostLink } from './host-link';

it('selects all text of a field, and never that of the whole window', async () => {
  breakBrowserHabits({} as HostLink, { system: 'linux' } as Parameters<typeof breakBrowserHabits>[1]);
  document.body.innerHTML = '<p>Heading</p><button>Save</button><input value="Doors">';
  const [button, field] = [document.querySelector('button')!, document.querySelector('input')!];
  button.focus();
  await userEvent.keyboard('{Control>}a{/Control}');
  expect(getSelection()!.toString()).toBe('');
  field.focus();
  await userEvent.keyboard('{Control>}a{/Control}x');
  expect(field.value).toBe('x');
});
