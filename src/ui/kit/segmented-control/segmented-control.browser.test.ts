import { expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnSegmentedButton } from '~/ui/kit/segmented-button/segmented-button';
import { CvnSegmentedControl } from './segmented-control';

const segment = (value: string, attributes = '') =>
  `<cvn-segmented-button value="${value}" size="xs" ${attributes}>${value}</cvn-segmented-button>`;
const FIVE = ['a', 'b', 'c', 'd', 'e'].map((value) => segment(value, value === 'd' ? 'disabled' : '')).join('');

async function show(markup: string) {
  CvnSegmentedButton.register();
  const control = await draw(CvnSegmentedControl, markup);
  await settle(control);
  const changes: string[] = [];
  control.addEventListener('segmentChanged', (event) => changes.push((event as CustomEvent).detail.value));
  return { control, changes };
}

const segments = () => [...document.querySelectorAll<CvnSegmentedButton>('cvn-segmented-button')];
async function settle(control: CvnSegmentedControl) {
  await control.updateComplete;
  await new Promise((resolve) => setTimeout(resolve)); // slot changes come later
  await Promise.all(segments().map((each) => each.updateComplete));
}

/** For example "a|[b] c": b is pressed and the divider beside it hidden. */
function look(control: CvnSegmentedControl) {
  return [...control.children]
    .map((child) => {
      if (child.matches('.divider')) return child.matches('.hidden') ? ' ' : '|';
      const { value, isPressed } = child as CvnSegmentedButton;
      return isPressed ? `[${value}]` : value;
    })
    .join('');
}

it('presses the segment that was clicked and hides the dividers beside it', async () => {
  const { control, changes } = await show(`<cvn-segmented-control value="c">${FIVE}</cvn-segmented-control>`);
  expect(look(control)).toBe('a|b [c] d|e');
  await userEvent.click(segments()[4]);
  await userEvent.click(segments()[4]);
  await settle(control);
  expect(look(control)).toBe('a|b|c|d [e]');
  expect(changes).toEqual(['e']);
});

it('takes the first segment when none fits at the start, and none when a screen sets a foreign value', async () => {
  const { control, changes } = await show(`<cvn-segmented-control value="x">${FIVE}</cvn-segmented-control>`);
  expect(control.value).toBe('a');
  expect(look(control)).toBe('[a] b|c|d|e');
  control.value = 'y';
  await settle(control);
  expect(look(control)).toBe('a|b|c|d|e');
  expect(changes).toEqual([]);
});

it('keeps one divider between two segments when segments come and go', async () => {
  const { control } = await show(`<cvn-segmented-control value="a">${FIVE}</cvn-segmented-control>`);
  segments()[1].remove();
  segments()[3].remove();
  await settle(control);
  expect(look(control)).toBe('[a] c|d');
  control.insertAdjacentHTML('beforeend', segment('f'));
  await settle(control);
  expect(look(control)).toBe('[a] c|d|f');
});

it('moves the focus alone with the arrow keys and chooses with Enter', async () => {
  const { control, changes } = await show(`<cvn-segmented-control value="c">${FIVE}</cvn-segmented-control>`);
  await userEvent.tab();
  const stops: string[] = [];
  for (const key of ['{ArrowRight}', '{ArrowDown}', '{ArrowLeft}']) {
    await userEvent.keyboard(key);
    stops.push((document.activeElement as CvnSegmentedButton).value);
  }
  expect(stops).toEqual(['e', 'a', 'e']);
  expect(changes).toEqual([]);
  await userEvent.keyboard('{Enter}');
  expect(changes).toEqual(['e']);
  await settle(control);
  await userEvent.tab();
  expect(document.activeElement).toBe(document.body);
});
