import { afterEach, expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { CvnRadioButton } from '~/ui/kit/radio-button/radio-button';
import { CvnRadioGroup } from './radio-group';

afterEach(() => document.body.replaceChildren());

const RADIOS = `
  <div><cvn-radio-button value="a" label="A"></cvn-radio-button></div>
  <cvn-radio-button value="b" label="B"></cvn-radio-button>
  <cvn-radio-button value="c" label="C" disabled></cvn-radio-button>
  <cvn-radio-button value="d" label="D"></cvn-radio-button>`;

async function show(markup: string) {
  CvnRadioGroup.register();
  CvnRadioButton.register();
  document.body.innerHTML = markup;
  const group = document.querySelector<CvnRadioGroup>('cvn-radio-group')!;
  const radios = [...document.querySelectorAll<CvnRadioButton>('cvn-radio-button')];
  await settle(radios);
  const changes: unknown[] = [];
  group?.addEventListener('radioChanged', (event) => changes.push((event as CustomEvent).detail));
  return { group, radios, changes };
}

const settle = (radios: CvnRadioButton[]) => Promise.all(radios.map((radio) => radio.updateComplete));
const checked = (radios: CvnRadioButton[]) => radios.filter((radio) => radio.isChecked).map((radio) => radio.value);
const tabStops = (radios: CvnRadioButton[]) =>
  radios.filter((radio) => radio.tabIndex === 0).map((radio) => radio.value);

it('moves focus and choice together with the arrow keys, past disabled radios and round the ends', async () => {
  const { group, radios, changes } = await show(`<cvn-radio-group value="b">${RADIOS}</cvn-radio-group>`);
  await userEvent.tab();
  for (const key of ['{ArrowDown}', '{ArrowRight}', '{ArrowUp}', '{Enter}', '{ArrowLeft}'])
    await userEvent.keyboard(key);
  expect(changes).toEqual(['d', 'a', 'd', 'b']);
  await settle(radios);
  expect(document.activeElement).toBe(radios[1]);
  expect([checked(radios), tabStops(radios)]).toEqual([['b'], ['b']]);
  expect(group.value).toBe('b');
});

it('follows clicks and screens alike, and tells of changes only', async () => {
  const { group, radios, changes } = await show(`<cvn-radio-group value="a">${RADIOS}</cvn-radio-group>`);
  const clicks: unknown[] = [];
  group.addEventListener('radioButtonClicked', (event) => clicks.push((event as CustomEvent).detail));
  radios[3].click();
  radios[3].click();
  radios[2].click();
  expect(clicks).toEqual([
    { checked: true, value: 'd' },
    { checked: true, value: 'd' },
  ]);
  group.value = 'b';
  expect(changes).toEqual(['d', 'b']);
  expect(checked(radios)).toEqual(['b']);
  group.value = 'unheard of';
  await settle(radios);
  expect([checked(radios), tabStops(radios)]).toEqual([[], ['a']]);
});

it('chooses the radio that has the focus with the space key', async () => {
  const { radios } = await show(`<cvn-radio-group value="a">${RADIOS}</cvn-radio-group>`);
  radios[1].focus();
  await userEvent.keyboard(' ');
  expect(checked(radios)).toEqual(['b']);
});

it('gives its value to the form', async () => {
  const { group, radios } = await show(
    `<form><cvn-radio-group name="mode" value="a">${RADIOS}</cvn-radio-group></form>`,
  );
  radios[1].click();
  await group.updateComplete;
  expect([...new FormData(document.querySelector('form')!)]).toEqual([['mode', 'b']]);
});

it('numbers radios that have no value', async () => {
  const { radios } = await show('<cvn-radio-button></cvn-radio-button><cvn-radio-button></cvn-radio-button>');
  const [first, second] = radios.map((radio) => Number(radio.value!.match(/^cvn-rb-(\d+)$/)![1]));
  expect(second).toBe(first + 1);
});

it('can be reached with a disabled choice', async () => {
  const { radios } = await show(`<cvn-radio-group value="c">${RADIOS}</cvn-radio-group>`);
  expect([checked(radios), tabStops(radios)]).toEqual([['c'], ['a']]);
  radios[0].isDisabled = true;
  await settle(radios);
  expect(tabStops(radios)).toEqual(['b']);
});
