import { afterEach, expect, it, vi } from 'vitest';
import { CvnIcon } from './icon';

afterEach(() => document.body.replaceChildren());

async function show(markup: string) {
  CvnIcon.register();
  document.body.innerHTML = markup;
  const icons = [...document.querySelectorAll<CvnIcon>('cvn-icon')];
  await Promise.all(icons.map((icon) => icon.updateComplete));
  return icons;
}

const picture = (icon: CvnIcon) => icon.shadowRoot!.querySelector('svg');

it('is as large as its picture, and empty without one', async () => {
  const [icon] = await show('<cvn-icon name="close-m"></cvn-icon>');
  expect(icon.getBoundingClientRect()).toMatchObject({ width: 24, height: 24 });
  icon.name = 'constructor';
  await icon.updateComplete;
  expect(picture(icon)).toBeNull();
  icon.name = 'close-s';
  await icon.updateComplete;
  expect(icon.getBoundingClientRect()).toMatchObject({ width: 16, height: 16 });
});

it('takes the colour around it, unless it has its own', async () => {
  const [plain, green] = await show(
    '<p style="color: rgb(255, 0, 0)"><cvn-icon name="close-m"></cvn-icon><cvn-icon name="close-m" color="rgb(0, 128, 0)"></cvn-icon></p>',
  );
  expect(getComputedStyle(picture(plain)!).color).toBe('rgb(255, 0, 0)');
  expect(getComputedStyle(picture(green)!).color).toBe('rgb(0, 128, 0)');
});

it('warns once of legacy icons, and only for the name it starts with', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const [changed] = await show('<cvn-icon name="close-m"></cvn-icon>');
  changed.name = 'pause-xs';
  await changed.updateComplete;
  expect(warn).not.toHaveBeenCalled();
  await show('<cvn-icon name="spinner"></cvn-icon><cvn-icon name="unit-volt"></cvn-icon>');
  expect(warn).toHaveBeenCalledOnce();
  warn.mockRestore();
});
