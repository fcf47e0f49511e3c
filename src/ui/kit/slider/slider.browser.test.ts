import { expect, it } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnSlider } from './slider';

/** A slider whose track is 100 px wide and begins at the window's edge, and the events that it sends. */
async function show(attributes: string) {
  const slider = await draw(
    CvnSlider,
    `<form style="position: absolute; left: 0; width: 100px"><cvn-slider ${attributes}></cvn-slider></form>`,
  );
  const events: unknown[] = [];
  for (const type of ['cvnInput', 'cvnChange']) {
    slider.addEventListener(type, (event) =>
      events.push([type.slice(3), ...Object.values((event as CustomEvent).detail)]),
    );
  }
  const part = (selector: string) => slider.shadowRoot!.querySelector<HTMLElement>(selector)!;
  return { slider, events, part };
}

const mouse = (target: EventTarget, type: string, clientX = 0) =>
  target.dispatchEvent(new MouseEvent(type, { clientX, bubbles: true, composed: true, cancelable: true }));

it('goes where the track is clicked', async () => {
  const { events, part } = await show('value="1"');
  mouse(part('.track-container'), 'click', 68);
  expect(events).toEqual([['Change', 7]]);
});

it('moves the nearer handle of a range, which never passes the other one', async () => {
  const { slider, events, part } = await show('type="range" value-lower="2" value-upper="6"');
  mouse(part('.track-container'), 'click', 40);
  mouse(part('.track-container'), 'click', 90);
  expect(events).toEqual([
    ['Change', 4, 6],
    ['Change', 4, 9],
  ]);
  slider.valueLower = 12;
  expect(slider.valueLower).toBe(9);
  mouse(part('.track-container'), 'click', 100);
  expect(events.at(-1)).toEqual(['Change', 9, 9]);
});

it('follows a dragged handle, and takes the click at its end for no click on the track', async () => {
  const { events, part } = await show('value="5"');
  part('.handle').dispatchEvent(new MouseEvent('mousedown', { button: 2, bubbles: true })); // asks for a menu
  mouse(document, 'mousemove', 60);
  mouse(part('.handle'), 'mousedown', 50);
  mouse(document, 'mousemove', 73);
  mouse(document, 'mouseup', 73);
  mouse(part('.track-container'), 'click', 20);
  mouse(document, 'mousemove', 10);
  expect(events).toEqual([
    ['Input', 7],
    ['Change', 7],
  ]);
  // Let go elsewhere, no click had followed; the next one counts.
  mouse(part('.track-container'), 'mousedown', 20);
  mouse(part('.track-container'), 'click', 20);
  expect(events.at(-1)).toEqual(['Change', 2]);
});

it('stays in the hand of the user when the screen repeats its old value', async () => {
  const { slider, events, part } = await show('value="5"');
  mouse(part('.handle'), 'mousedown', 50);
  mouse(document, 'mousemove', 73);
  slider.value = 5;
  mouse(document, 'mouseup', 73);
  expect(events.at(-1)).toEqual(['Change', 7]);
  slider.value = 5;
  expect(slider.value).toBe(5);
});

it.each([
  { key: '{ArrowRight}', value: 0.3 },
  { key: '{ArrowDown}', value: 0.1 },
  { key: '{Home}', value: 0 },
  { key: '{End}', value: 1 },
])('answers $key with $value', async ({ key, value }) => {
  const { events } = await show('value="0.2" max="1" step="0.1"');
  await userEvent.tab();
  await userEvent.keyboard(key);
  await userEvent.keyboard('x');
  expect(events).toEqual([['Change', value]]);
});

it.each([
  { pressed: '.handle', value: 3 },
  { pressed: '.track-container', value: 6 },
])('gives its handle the focus after a press on its $pressed, but no ring', async ({ pressed, value }) => {
  const { events, part } = await show('value="2"');
  await userEvent.click(part(pressed));
  expect(part('.handle').matches(':focus-visible')).toBe(false);
  await userEvent.keyboard('{ArrowRight}');
  expect(events.at(-1)).toEqual(['Change', value]);
});

it('is dragged, and not the text that is marked across it', async () => {
  const { events, part } = await show('value="2"');
  document.body.prepend('Before');
  document.body.append('Behind');
  getSelection()!.selectAllChildren(document.body);
  await userEvent.dragAndDrop(part('.handle'), part('.mark:last-child'));
  expect(events.at(-1)).toEqual(['Change', 10]);
});

it('follows a finger from its first step on', async () => {
  const { events, part } = await show('value="2"');
  const frame = window.frameElement!.getBoundingClientRect();
  const { x, y } = part('.handle').getBoundingClientRect();
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...steps: number[]) =>
    cdp().send('Input.dispatchTouchEvent', {
      type,
      touchPoints: steps.map((step) => ({ x: frame.x + x + 5 + step, y: frame.y + y + 5 })),
    });
  await touch('touchStart', 0);
  await touch('touchMove', 10);
  await touch('touchEnd');
  expect(events).toEqual([
    ['Input', 3],
    ['Change', 3],
  ]);
});

it('takes no input while it is disabled', async () => {
  const { events, part } = await show('value="5" disabled');
  mouse(part('.track-container'), 'click', 20);
  mouse(part('.handle'), 'mousedown', 50);
  mouse(document, 'mousemove', 70);
  await userEvent.tab();
  expect(events).toEqual([]);
  expect(document.activeElement).toBe(document.body);
});

it('takes numbers from its fields, and shows there what became of them', async () => {
  const { slider, events, part } = await show('type="range" value-lower="2" value-upper="6" actions-type="input"');
  const input = part('cvn-input-field').shadowRoot!.querySelector('input')!;
  for (const text of ['8', '7', '']) {
    await userEvent.fill(input, text);
    await userEvent.keyboard('{Enter}');
    await slider.updateComplete;
  }
  const own = events.filter(
    (event) => (event as unknown[]).length === 3 && typeof (event as unknown[])[1] === 'number',
  );
  expect(own).toEqual([
    ['Change', 6, 6],
    ['Change', 6, 6],
    ['Change', 0, 6],
  ]);
  expect(input.value).toBe('0');
});

it.each([
  { attributes: 'name="level" value="3"', sent: [['level', '3']] },
  {
    attributes: 'name="span" type="range" value-lower="2" value-upper="7"',
    sent: [
      ['span-lower', '2'],
      ['span-upper', '7'],
    ],
  },
  { attributes: 'value="3"', sent: [] },
  { attributes: 'name="level" disabled', sent: [] },
])('gives its form $sent for $attributes', async ({ attributes, sent }) => {
  await show(attributes);
  expect([...new FormData(document.querySelector('form')!)]).toEqual(sent);
});

it.each([
  { attributes: 'value="12"', value: 10 },
  { attributes: 'value="3.14159" decimal-places="2"', value: 3.14 },
])('starts at $value for $attributes', async ({ attributes, value }) => {
  expect((await show(attributes)).slider.value).toBe(value);
});
