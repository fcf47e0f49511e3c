import { expect, it } from 'vitest';
import { color } from './tokens';

it.each([
  [
    'action-default-strong-background-idle',
    'var(--cvn-color-action-default-strong-background-idle, var(--cvn-color-system-primary-default, var(--cvn-color-system-primary-medium, var(--cvn-color-blue-700, #0067B9))))',
  ],
  [
    'notification-success-default-icon',
    'var(--cvn-color-notification-success-default-icon, var(--cvn-color-system-success-default, var(--cvn-color-system-success-weak, var(--cvn-color-green-500, #2E9E6F))))',
  ],
  [
    'action-default-strong-background-disabled',
    'var(--cvn-color-action-default-strong-background-disabled, rgba(57.885, 142.035, 233.07, 0.56))',
  ],
])('leads %s down to a literal', (name, chain) => expect(color(name).cssText).toBe(chain));

it('refuses a colour that the kit does not have', () => {
  expect(() => color('action-default-medium-background-idle')).toThrow('action-default-medium-background-idle');
});
