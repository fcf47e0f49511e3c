import { afterEach, expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import type { CvnButton } from '~/ui/kit/button/button';
import { CvnDropdownGroup } from '~/ui/kit/dropdown-group/dropdown-group';
import { CvnDropdownMenu } from '~/ui/kit/dropdown-menu/dropdown-menu';
import { CvnDropdownOption } from '~/ui/kit/dropdown-option/dropdown-option';
import { CvnDropdownMenuButton } from './dropdown-menu-button';

afterEach(() => document.body.replaceChildren());

async function show(attributes = '') {
  for (const element of [CvnDropdownMenuButton, CvnDropdownMenu, CvnDropdownGroup, CvnDropdownOption])
    element.register();
  document.body.innerHTML = `
    <cvn-dropdown-menu-button id="file" ${attributes}>File
      <cvn-dropdown-menu slot="menu" trigger-id="file">
        <cvn-dropdown-group group-title="Project">
          <cvn-dropdown-option action>Save</cvn-dropdown-option>
          <cvn-dropdown-option action disabled>Close</cvn-dropdown-option>
        </cvn-dropdown-group>
      </cvn-dropdown-menu>
    </cvn-dropdown-menu-button>
    <button style="margin-top: 300px">Other</button>`;
  const button = document.querySelector<CvnDropdownMenuButton>('cvn-dropdown-menu-button')!;
  await button.updateComplete;
  const toggled = vi.fn();
  button.addEventListener('toggled', (event) => toggled((event as CustomEvent).detail.isExpanded));
  const menu = button.querySelector<CvnDropdownMenu>('cvn-dropdown-menu')!;
  return { button, menu, toggled, control: button.shadowRoot!.querySelector<CvnButton>('cvn-button')! };
}

it.each([
  { way: 'the button', close: ({ control }: Awaited<ReturnType<typeof show>>) => userEvent.click(control) },
  { way: 'a command', close: () => userEvent.click(document.querySelector('cvn-dropdown-option')!) },
  {
    way: 'the title of a group',
    close: () => userEvent.click(document.querySelector('cvn-dropdown-group')!, { position: { x: 10, y: 4 } }),
  },
  { way: 'Escape', close: () => userEvent.keyboard('{Escape}') },
  { way: 'a click elsewhere', close: () => userEvent.click(document.querySelector('body > button')!) },
])('opens its menu and is closed by $way, with one event each', async ({ close }) => {
  const shown = await show();
  await userEvent.click(shown.control);
  expect(shown.menu.isOpen).toBe(true);
  await close(shown);
  expect(shown.menu.isOpen).toBe(false);
  expect(shown.toggled.mock.calls).toEqual([[true], [false]]);
  await shown.control.updateComplete;
  expect(shown.control.shadowRoot!.querySelector('[aria-expanded=false]')).toBeTruthy();
});

it('stays open for a click on a disabled option, and gets the focus back', async () => {
  const { button, menu } = await show();
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  await userEvent.click(button.querySelector('[disabled]')!, { force: true });
  expect(menu.isOpen).toBe(true);
  await userEvent.keyboard('{ArrowDown}{Enter}');
  expect(menu.isOpen).toBe(false);
  expect(document.activeElement).toBe(button);
});

it('takes its menu away when it is disabled', async () => {
  const { button, menu, control } = await show();
  await userEvent.click(control);
  button.isDisabled = true;
  expect(menu.isOpen).toBe(false);
});

it.each(['disabled', 'loading'])('does nothing while %s', async (state) => {
  const { button, menu, toggled } = await show(state);
  button.click();
  await button.toggleMenu();
  expect(menu.isOpen).toBe(false);
  expect(toggled).not.toHaveBeenCalled();
});
