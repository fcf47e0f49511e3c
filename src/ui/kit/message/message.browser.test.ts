import { expect, it } from 'vitest';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnMessage } from './message';

it.each([
  { attributes: 'status="error"', icon: 'error-s', color: 'rgb(200, 26, 40)' },
  { attributes: 'status="error" icon-name="check-s"', icon: 'check-s', color: 'rgb(200, 26, 40)' },
  { attributes: 'status="success"', icon: 'check-circle-s', color: 'rgb(16, 24, 32)' },
  { attributes: 'status="other"', icon: undefined, color: 'rgb(16, 24, 32)' },
])('shows $attributes with the icon $icon', async ({ attributes, icon, color }) => {
  const message = await draw(CvnMessage, `<cvn-message ${attributes}>Text</cvn-message>`);
  expect(message.shadowRoot!.querySelector('cvn-icon')).toHaveProperty('name', icon);
  expect(getComputedStyle(message.shadowRoot!.querySelector('.message')!).color).toBe(color);
});
