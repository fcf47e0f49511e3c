import { expect, it } from 'vitest';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnLabel } from './label';

const show = (markup: string) => draw(CvnLabel, markup);

/** Lets the label notice a change of its target, and draw. */
async function settle(label: CvnLabel) {
  await new Promise((resolve) => setTimeout(resolve));
  await label.updateComplete;
}

const shownText = (label: CvnLabel) => label.shadowRoot!.querySelector('.label-optional')?.textContent;
const captionColor = (label: CvnLabel) => getComputedStyle(label.shadowRoot!.querySelector('label')!).color;

it.each([
  { markup: '<cvn-label html-for="field">Port</cvn-label><input id="field">', optional: 'Optional' },
  { markup: '<cvn-label html-for="field">Port</cvn-label><input id="field" required>', optional: undefined },
  { markup: '<cvn-label html-for="field">Port</cvn-label><input id="field" is-required="true">', optional: undefined },
  { markup: '<cvn-label html-for="gone">Port</cvn-label>', optional: undefined },
  { markup: '<cvn-label required="false" optional-text="may stay empty">Port</cvn-label>', optional: 'may stay empty' },
  { markup: '<cvn-label html-for="field" required>Port</cvn-label><input id="field">', optional: undefined },
])('shows $optional for $markup', async ({ markup, optional }) => {
  expect(shownText(await show(markup))).toBe(optional);
});

it('names and describes its target, once, however often it is drawn', async () => {
  const label = await show(
    '<cvn-label html-for="field">Port<b slot="hint">1 to 65535</b></cvn-label><input id="field" aria-describedby="other">',
  );
  label.size = 'xs';
  await label.updateComplete;
  const field = document.getElementById('field')!;
  const hint = document.querySelector('b')!;
  expect(label.id).toMatch(/^cvn-label-[0-9a-z]{9}$/);
  expect(hint.id).toBe(`${label.id}-hint`);
  expect(field.getAttribute('aria-labelledby')).toBe(label.id);
  expect(field.getAttribute('aria-describedby')).toBe(`other ${hint.id}`);
  expect(field.getAttribute('aria-required')).toBe('false');
});

it('gives its target the focus when it is clicked', async () => {
  const label = await show('<cvn-label html-for="field">Port</cvn-label><input id="field">');
  label.shadowRoot!.querySelector('label')!.click();
  expect(document.activeElement?.id).toBe('field');
});

it('greys out with its target, and without one with its parent', async () => {
  const label = await show('<cvn-label variant="inline" html-for="field">Follow</cvn-label><input id="field">');
  const enabled = captionColor(label);
  document.getElementById('field')!.setAttribute('disabled', '');
  await settle(label);
  expect(captionColor(label)).not.toBe(enabled);

  const inner = await show('<div><cvn-label variant="inline">Follow</cvn-label></div>');
  expect(captionColor(inner)).toBe(enabled);
  inner.parentElement!.className = 'radio-disabled';
  await settle(inner);
  expect(captionColor(inner)).not.toBe(enabled);
});
