import { expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnButton } from './button';

async function show(markup: string) {
  const button = await draw(CvnButton, markup);
  const clicked = vi.fn();
  button.addEventListener('click', clicked);
  return { button, clicked, control: () => button.shadowRoot!.querySelector<HTMLElement>('.control')! };
}

it('is pressed by mouse and keyboard', async () => {
  const { button, clicked } = await show('<cvn-button>Start</cvn-button>');
  await userEvent.click(button);
  await userEvent.keyboard('{Enter} ');
  expect(clicked).toHaveBeenCalledTimes(3);
});

it('shows the focus ring for the keyboard only', async () => {
  const { button, control } = await show('<cvn-button>Start</cvn-button>');
  await userEvent.click(button);
  expect(getComputedStyle(control()).outlineStyle).toBe('none');
  control().blur();
  await userEvent.tab();
  expect(getComputedStyle(control())).toMatchObject({ outlineStyle: 'solid', outlineColor: 'rgb(177, 110, 224)' });
});

it.each(['disabled', 'processing', 'disabled href="#x"'])('takes no input while %s', async (state) => {
  const { button, clicked, control } = await show(`<cvn-button ${state}>Start</cvn-button><input>`);
  const { x, y, width, height } = button.getBoundingClientRect();
  expect(document.elementFromPoint(x + width / 2, y + height / 2)).not.toBe(button);
  button.click();
  control().click();
  await userEvent.tab();
  expect(document.activeElement?.localName).toBe('input');
  expect(clicked).not.toHaveBeenCalled();
});

it('keeps its size while it is processing', async () => {
  const { button } = await show('<cvn-button>Start the capture</cvn-button>');
  const before = button.getBoundingClientRect();
  button.isProcessing = true;
  await button.updateComplete;
  expect(button.getBoundingClientRect()).toEqual(before);
});

it('lets the spinner turn only while it shows', async () => {
  const { button } = await show('<cvn-button processing>Start the capture</cvn-button>');
  const spinner = button.shadowRoot!.querySelector('cvn-spinner')!;
  const turning = () => spinner.shadowRoot!.getAnimations();
  await expect.poll(turning).toHaveLength(1);
  button.isProcessing = false;
  await button.updateComplete;
  expect(turning()).toEqual([]);
});

it('sends the form around it once, when the form is complete', async () => {
  const { button } = await show(
    '<form><input required value="1"><cvn-button type="submit">Save</cvn-button><cvn-button>Other</cvn-button></form>',
  );
  const submitted = vi.fn((event: Event) => event.preventDefault());
  document.querySelector('form')!.addEventListener('submit', submitted);
  await userEvent.click(button);
  await userEvent.click(document.querySelector('cvn-button:last-child')!);
  expect(submitted).toHaveBeenCalledOnce();
  document.querySelector('input')!.value = '';
  await userEvent.click(button);
  expect(submitted).toHaveBeenCalledOnce();
});

it.each([
  { markup: '<cvn-button>A</cvn-button>', height: 40, color: 'rgb(255, 255, 255)', ground: 'rgb(0, 103, 185)' },
  {
    markup: '<cvn-button size="xs" kind="secondary">A</cvn-button>',
    height: 24,
    color: 'rgb(0, 103, 185)',
    ground: 'rgba(0, 0, 0, 0)',
  },
  {
    markup: '<cvn-button size="sm" danger inverse>A</cvn-button>',
    height: 32,
    color: 'rgb(255, 255, 255)',
    ground: 'rgb(200, 26, 40)',
  },
])('looks complete on a page without any style: $markup', async ({ markup, height, color, ground }) => {
  const { button, control } = await show(markup);
  expect(button.getBoundingClientRect().height).toBe(height);
  expect(getComputedStyle(control())).toMatchObject({ color, backgroundColor: ground });
});

it('tells whether it is pressed only when it can be', async () => {
  const { button, control } = await show('<cvn-button>Mute</cvn-button>');
  expect(control().hasAttribute('aria-pressed')).toBe(false);
  button.isActive = false;
  await button.updateComplete;
  expect(control().getAttribute('aria-pressed')).toBe('false');
});

it.each([
  { meanwhile: 'stays', focused: 'cvn-button' },
  { meanwhile: 'goes on', focused: 'input' },
])('gets the focus back after its work when the user $meanwhile', async ({ meanwhile, focused }) => {
  const { button } = await show('<cvn-button>Start</cvn-button><input>');
  await userEvent.tab();
  button.isDisabled = true;
  await expect.poll(() => document.activeElement).toBe(document.body);
  if (meanwhile === 'goes on') document.querySelector('input')!.focus();
  button.isDisabled = false;
  await button.updateComplete;
  expect(document.activeElement?.localName).toBe(focused);
});
