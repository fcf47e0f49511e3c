import { expect, it } from 'vitest';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnProgressBar } from './progress-bar';

async function show(attributes: string) {
  const bar = await draw(
    CvnProgressBar,
    `<div style="width: 200px"><cvn-progress-bar ${attributes}></cvn-progress-bar></div>`,
  );
  const part = (selector: string) => bar.shadowRoot!.querySelector(selector);
  return { bar, text: part('.value')?.textContent, filled: part('.indicator')!.getBoundingClientRect().width };
}

it.each([
  { attributes: 'value="50" max-value="200"', text: '25%', filled: 50 },
  { attributes: 'value="150"', text: '100%', filled: 200 },
  { attributes: 'value="-5"', text: '0%', filled: 0 },
  { attributes: 'value="99.9"', text: '99%', filled: 199.8 },
  { attributes: 'value="29"', text: '29%', filled: 58 },
  { attributes: 'value="0.57" max-value="1"', text: '57%', filled: 114 },
  { attributes: 'value="0" max-value="0"', text: '0%', filled: 0 },
  { attributes: 'value="50" show-percentage="false"', text: undefined, filled: 100 },
])('shows $text for $attributes', async ({ attributes, text, filled }) => {
  const shown = await show(attributes);
  expect(shown.text).toBe(text);
  expect(shown.filled).toBeCloseTo(filled, 1);
});

it('announces its value unless it cannot be measured', async () => {
  const { bar } = await show('value="5" max-value="20"');
  expect([bar.getAttribute('aria-valuenow'), bar.getAttribute('aria-valuemax')]).toEqual(['5', '20']);
  bar.indeterminate = true;
  await bar.updateComplete;
  expect(bar.hasAttribute('aria-valuenow')).toBe(false);
});
