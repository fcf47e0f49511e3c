import { beforeEach, expect, it, vi } from 'vitest';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnBadge } from './badge';

const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
beforeEach(() => errors.mockClear());

it.each([
  { attributes: 'number="999"', shown: '999' },
  { attributes: 'number="1200"', shown: '999+' },
  { attributes: 'number="5" max-number="5"', shown: '5' },
  { attributes: 'number="-3"', shown: '0', error: 'Number cannot be negative!' },
  { attributes: 'number="2.5"', shown: '3', error: 'The number can only be an integer. The number is rounded.' },
  { attributes: 'number="7" kind="dots"', shown: '' },
])('shows "$shown" for $attributes', async ({ attributes, shown, error }) => {
  const badge = await draw(CvnBadge, `<cvn-badge ${attributes}></cvn-badge>`);
  // biome-ignore lint/performance/useDomNodeTextContent: a dot hides its number
  expect(badge.shadowRoot!.querySelector<HTMLElement>('.badge')!.innerText).toBe(shown);
  expect(errors.mock.calls).toEqual(error ? [[error]] : []);
});
