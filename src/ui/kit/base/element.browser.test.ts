import { css, html } from 'lit';
import { afterEach, expect, it } from 'vitest';
import { draw } from './draw.fake';
import { event, flag, kitElement, number, optionalFlag, text } from './element';

class Inner extends kitElement({ tag: 'cvn-test-inner', styles: css``, members: {} }) {}

class Sample extends kitElement({
  tag: 'cvn-test-sample',
  styles: css``,
  uses: [Inner],
  members: {
    size: text('md'),
    maxNumber: number(10),
    isOpen: flag(false, { reflect: true }),
    isActive: optionalFlag(),
    value: text<unknown>(),
  },
  events: { changed: event<{ open: boolean }>(), quiet: event({ bubbles: false }) },
}) {
  drawings: string[] = [];
  outsideClicks = 0;
  override watchers = { isOpen: (open: boolean, before: boolean) => this.drawings.push(`watched ${before} ${open}`) };
  override connectedCallback() {
    super.connectedCallback();
    this.listen(document, 'click', () => {
      this.outsideClicks += 1;
    });
  }
  override render() {
    this.markHost({ open: this.isOpen }, { role: 'note', title: this.isOpen ? 'open' : undefined });
    this.drawings.push(`drawn ${this.isOpen} ${this.size}`);
    return html`<p>${this.size}</p>`;
  }
  sendBoth() {
    this.send('changed', { open: this.isOpen });
    this.send('quiet');
  }
}

afterEach(() => document.body.replaceChildren());

const show = (markup: string) => draw(Sample, markup);

it('keeps what was set before its tag was registered, and registers what it draws', async () => {
  document.body.innerHTML = '<cvn-test-sample size="xs" open></cvn-test-sample>';
  const element = document.querySelector('cvn-test-sample') as Sample;
  element.value = [1, 2];
  Sample.register();
  Sample.register();
  await element.updateComplete;
  expect(element).toMatchObject({ size: 'xs', isOpen: true, value: [1, 2] });
  expect(element.drawings).toEqual(['drawn true xs']);
  expect(customElements.get('cvn-test-inner')).toBe(Inner);
});

it('reads members from attributes', async () => {
  const element = await show('<cvn-test-sample max-number="12.5" open="false" active value="7"></cvn-test-sample>');
  expect(element).toMatchObject({ size: 'md', maxNumber: 12.5, isOpen: false, isActive: true, value: '7' });
  element.setAttribute('open', '');
  element.removeAttribute('max-number');
  expect(element).toMatchObject({ maxNumber: 10, isOpen: true });
  element.removeAttribute('open');
  expect(element.isOpen).toBe(false);
});

it('runs watchers before one drawing for all changes, and writes back only reflected members', async () => {
  const element = await show('<cvn-test-sample></cvn-test-sample>');
  element.drawings = [];
  element.isOpen = true;
  element.size = 'sm';
  expect(element.drawings).toEqual(['watched false true']);
  await element.updateComplete;
  expect(element.drawings).toEqual(['watched false true', 'drawn true sm']);
  expect(element.hasAttribute('open')).toBe(true);
  expect(element.hasAttribute('size')).toBe(false);
  element.size = undefined as unknown as string;
  expect(element.size).toBe('md');
});

it('keeps its own classes when the page writes the class attribute', async () => {
  const element = await show('<cvn-test-sample open class="wide"></cvn-test-sample>');
  expect(element.className).toBe('wide open');
  element.className = 'narrow';
  expect(element.className).toBe('narrow open');
  expect(element.title).toBe('open');
  element.isOpen = false;
  await element.updateComplete;
  expect(element.className).toBe('narrow');
  expect(element.hasAttribute('title')).toBe(false);
});

it('listens only while it is in the page', async () => {
  const element = await show('<cvn-test-sample></cvn-test-sample>');
  document.body.click();
  element.remove();
  document.body.click();
  expect(element.outsideClicks).toBe(1);
  document.body.append(element);
  document.body.click();
  expect(element.outsideClicks).toBe(2);
});

it('sends events that cross shadow roots and can be cancelled', async () => {
  const element = await show('<cvn-test-sample></cvn-test-sample>');
  const heard: CustomEvent[] = [];
  for (const type of ['changed', 'quiet'])
    document.body.addEventListener(type, (sent) => heard.push(sent as CustomEvent));
  element.sendBoth();
  expect(heard).toHaveLength(1);
  expect(heard[0]).toMatchObject({ detail: { open: false }, composed: true, cancelable: true });
});
