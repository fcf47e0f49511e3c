import { expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnInputField } from './input-field';

async function show(markup: string) {
  const field = await draw(CvnInputField, `${markup}<button>Next</button>`);
  const sent: string[] = [];
  for (const type of ['cvnInput', 'cvnChange', 'cvnFocus', 'cvnBlur']) {
    field.addEventListener(type, (event) => sent.push(`${type} ${(event as CustomEvent).detail.value}`));
  }
  const input = field.shadowRoot!.querySelector('input')!;
  return { field, sent, input };
}

async function enter(input: HTMLInputElement, text: string) {
  await userEvent.clear(input);
  await userEvent.type(input, text);
  await userEvent.tab();
}

it('reports typing, commit and focus in this order', async () => {
  const { field, sent, input } = await show('<cvn-input-field></cvn-input-field>');
  await userEvent.click(input);
  await userEvent.keyboard('ab{Enter}');
  await userEvent.tab();
  expect(sent).toEqual(['cvnFocus undefined', 'cvnInput a', 'cvnInput ab', 'cvnChange ab', 'cvnBlur undefined']);
  expect(field.value).toBe('ab');
});

it.each([
  { rules: 'min="0" max="10"', entered: '15', kept: '10' },
  { rules: 'min="0" max="10"', entered: '-3', kept: '0' },
  { rules: 'max="5"', entered: '-100', kept: '-100' },
  { rules: 'decimal-places="2"', entered: '3.14159', kept: '3.14' },
  { rules: 'decimal-places="2"', entered: '2.50', kept: '2.5' },
  { rules: 'decimal-places="0"', entered: '-2.5', kept: '-3' },
  { rules: 'max="10"', entered: '1x2', kept: '10' },
  { rules: 'min="4"', entered: '-', kept: '' },
])('keeps $kept of $entered with $rules', async ({ rules, entered, kept }) => {
  const { field, sent, input } = await show(`<cvn-input-field field-type="number" ${rules}></cvn-input-field>`);
  await enter(input, entered);
  expect([field.value, input.value]).toEqual([kept, kept]);
  if (kept) expect(sent.slice(-2)).toEqual([`cvnChange ${kept}`, 'cvnBlur undefined']);
});

it('corrects a number that it was given only when the user has been there, and without a change event', async () => {
  const { field, sent, input } = await show(
    '<cvn-input-field field-type="number" max="10" value="15"></cvn-input-field>',
  );
  expect(input.value).toBe('15');
  await userEvent.click(input);
  await userEvent.tab();
  expect(field.value).toBe('10');
  expect(sent).toEqual(['cvnFocus undefined', 'cvnBlur undefined']);
  field.value = '2.345';
  field.decimalPlaces = 1;
  expect([field.value, input.value]).toEqual(['2.3', '2.3']);
});

it('leaves text alone, whatever the rules for numbers say', async () => {
  const { field, input } = await show('<cvn-input-field max="10" decimal-places="0"></cvn-input-field>');
  await enter(input, '15.5 m');
  expect(field.value).toBe('15.5 m');
});

it('is cleared by its icon and keeps the focus', async () => {
  const { field, sent } = await show('<cvn-input-field clearable value="Front"></cvn-input-field>');
  const icon = () => field.shadowRoot!.querySelector('.clear-icon');
  await userEvent.click(icon()!);
  await field.updateComplete;
  expect(sent).toEqual(['cvnFocus undefined', 'cvnInput ', 'cvnChange ']);
  expect(icon()).toBeNull();
  expect(document.activeElement).toBe(field);

  field.value = 'Rear';
  field.isDisabled = true;
  await field.updateComplete;
  (icon() as HTMLElement).click();
  expect(field.value).toBe('Rear');
});

it('keeps what the user types when the screen repeats its old value, and takes a new one', async () => {
  const { field, input } = await show('<cvn-input-field value="Front"></cvn-input-field>');
  await userEvent.type(input, ' left');
  field.value = 'Front';
  await field.updateComplete;
  expect([field.value, input.value]).toEqual(['Front left', 'Front left']);
  field.value = 'Rear';
  expect(input.value).toBe('Rear');
  await userEvent.tab();
  field.value = 'Front';
  expect(input.value).toBe('Front');
});

it('shows an older value again once the screen has followed the typing', async () => {
  const { field, input } = await show('<cvn-input-field value="Front"></cvn-input-field>');
  field.addEventListener('cvnInput', () => {
    field.value = input.value;
  });
  await userEvent.type(input, ' left');
  field.value = 'Front';
  expect([field.value, input.value]).toEqual(['Front', 'Front']);
});

it('does not step a number with the wheel', async () => {
  const { input } = await show('<cvn-input-field field-type="number" value="4"></cvn-input-field>');
  const turn = () => {
    const wheel = new WheelEvent('wheel', { deltaY: 10, cancelable: true });
    input.dispatchEvent(wheel);
    return wheel.defaultPrevented;
  };
  expect(turn()).toBe(false);
  input.focus();
  expect(turn()).toBe(true);
});

it('marks an example at the first click, and sets the cursor at the second', async () => {
  const { input } = await show('<cvn-input-field example value="CTL"></cvn-input-field>');
  const selection = () => [input.selectionStart, input.selectionEnd];
  await userEvent.click(input);
  await expect.poll(selection).toEqual([0, 3]);
  await userEvent.click(input);
  await expect.poll(selection).toEqual([3, 3]);
});

it('takes part in a form, and is named by its label', async () => {
  const { field, input } = await show(
    '<form><cvn-input-field name="port" label="Port" value="80"></cvn-input-field></form>',
  );
  expect([...new FormData(document.querySelector('form')!)]).toEqual([['port', '80']]);
  expect(input.getAttribute('aria-labelledby')).toBe(field.shadowRoot!.querySelector('cvn-label')!.id);
  await userEvent.click(field.shadowRoot!.querySelector('cvn-label')!.shadowRoot!.querySelector('label')!);
  expect(document.activeElement).toBe(field);
});

it.each([
  { markup: '<cvn-input-field size="xs" width="120"></cvn-input-field>', width: 120, height: 24 },
  { markup: '<div style="width: 300px"><cvn-input-field full-width></cvn-input-field></div>', width: 300, height: 40 },
  { markup: '<cvn-input-field size="sm" status="error"></cvn-input-field>', width: 200, height: 32 },
])('measures $width by $height: $markup', async ({ markup, width, height }) => {
  const { field } = await show(markup);
  expect(field.shadowRoot!.querySelector('.input-wrapper')!.getBoundingClientRect()).toMatchObject({ width, height });
});

it('shows the end of a long path, also after a visit and in a narrower field', async () => {
  const { field, input } = await show(
    '<cvn-input-field end-in-view width="150" value="/home/someone/projects/doors/network.json"></cvn-input-field>',
  );
  const isEndInView = () => input.scrollLeft > 0 && input.scrollLeft + input.clientWidth > input.scrollWidth - 2;
  expect(isEndInView()).toBe(true);
  await userEvent.click(input);
  await userEvent.keyboard('{Home}');
  expect(input.scrollLeft).toBe(0);
  await userEvent.tab();
  await expect.poll(isEndInView).toBe(true);
  field.width = '100';
  await expect.poll(isEndInView).toBe(true);
});
