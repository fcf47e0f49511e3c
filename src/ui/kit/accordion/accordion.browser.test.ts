import { expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnAccordion } from './accordion';

const FIELD = '<div slot="content" style="height: 60px"><input></div>';

async function show(markup: string) {
  const accordion = await draw(CvnAccordion, markup);
  const changed = vi.fn();
  accordion.addEventListener('accordionChange', (event) => changed((event as CustomEvent).detail));
  const height = () => accordion.shadowRoot!.querySelector('.content')!.getBoundingClientRect().height;
  return { accordion, changed, height, button: accordion.shadowRoot!.querySelector('button')! };
}

it('opens and closes at its header, and then lets the content grow', async () => {
  const { accordion, changed, height, button } = await show(`<cvn-accordion>${FIELD}</cvn-accordion>`);
  expect(height()).toBe(0);
  await userEvent.click(button);
  expect(changed).toHaveBeenLastCalledWith({ open: true });
  await vi.waitFor(() => expect(height()).toBe(60));
  accordion.querySelector('div')!.style.height = '90px';
  await vi.waitFor(() => expect(height()).toBe(90));
  await userEvent.keyboard('{Enter}');
  expect(changed).toHaveBeenLastCalledWith({ open: false });
  await vi.waitFor(() => expect(height()).toBe(0));
});

it('ends as it was last switched, however quickly', async () => {
  const { accordion, changed, height } = await show(`<cvn-accordion>${FIELD}</cvn-accordion>`);
  accordion.isOpen = true;
  accordion.isOpen = false;
  await new Promise((resolve) => setTimeout(resolve, 450));
  expect(height()).toBe(0);
  accordion.isOpen = true;
  await vi.waitFor(() => expect(height()).toBe(60));
  expect(changed).not.toHaveBeenCalled();
});

it('closes gradually every time', async () => {
  const { accordion } = await show(`<cvn-accordion open>${FIELD}</cvn-accordion>`);
  const content = accordion.shadowRoot!.querySelector('.content')!;
  for (let round = 0; round < 5; round++) {
    const moves = new Promise((resolve) => content.addEventListener('transitionstart', resolve, { once: true }));
    accordion.isOpen = false;
    await moves;
    accordion.isOpen = true;
    await vi.waitFor(() => expect(content.getAttribute('style')).toContain('none'));
  }
});

it('shows its content at once when it starts open', async () => {
  const { height } = await show(`<cvn-accordion open>${FIELD}</cvn-accordion>`);
  expect(height()).toBe(60);
});

it('opens for a focus in its content, not for one on its header', async () => {
  const { accordion, changed } = await show(`<cvn-accordion>${FIELD}</cvn-accordion>`);
  await userEvent.tab();
  expect(accordion.isOpen).toBe(false);
  await userEvent.tab();
  expect(document.activeElement?.localName).toBe('input');
  expect(changed.mock.calls).toEqual([[{ open: true }]]);
});

it('keeps its event and its line to itself inside another accordion', async () => {
  const { accordion, changed } = await show(
    `<cvn-accordion open><div slot="content"><cvn-accordion>${FIELD}</cvn-accordion></div></cvn-accordion>`,
  );
  const inner = accordion.querySelector<CvnAccordion>('cvn-accordion')!;
  await userEvent.click(inner.shadowRoot!.querySelector('button')!);
  expect(inner.isOpen).toBe(true);
  expect(changed).not.toHaveBeenCalled();
  expect(getComputedStyle(inner).borderBottomWidth).toBe('0px');
});
