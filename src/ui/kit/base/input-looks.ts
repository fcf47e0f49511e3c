import { type CSSResult, unsafeCSS } from 'lit';
import { color } from './tokens';

/**
 * The colours of a field in every status, at rest, under the pointer and pressed. `box` gives the selector of its frame;
 * `data` and `hint` are the parts in it that hold the value and what stands in for one.
 */
export function inputLooks(parts: { box: (status: string) => string; data: string; hint: string }): CSSResult {
  const rules: string[] = [];
  for (const [status, statusClass] of Object.entries({ default: '', error: '.error', warning: '.warning' })) {
    for (const [state, pointer] of Object.entries({ idle: '', hover: ':hover', pressed: ':active' })) {
      const role = (part: string) => color(`input-${status}-${part}-${state}`);
      const box = parts.box(statusClass) + pointer;
      rules.push(
        `${box} { border-color: ${role('border')}; background: ${role('background')}; color: ${role('icon')}; }`,
        `${box} ${parts.hint} { color: ${role('hint')}; }`,
        `${box} ${parts.data} { color: ${role('data')}; }`,
      );
    }
  }
  return unsafeCSS(rules.join('\n'));
}
