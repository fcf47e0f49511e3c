import { afterEach, expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import '~/ui/kit/theme.css';
import { CvnButton } from '~/ui/kit/button/button';
import { CvnContainerHeader } from '~/ui/kit/container-header/container-header';
import { CvnModal } from './modal';

afterEach(() => document.body.replaceChildren());

const HEADER = '<cvn-container-header slot="modal-header" heading="Settings"></cvn-container-header>';
const BODY = '<p><input id="first"><input id="last"></p>';

/** Modals whose owners close them when asked, and the reasons that they were given. */
async function show(markup: string) {
  for (const tag of [CvnModal, CvnButton, CvnContainerHeader]) tag.register();
  document.body.innerHTML = markup;
  const modals = [...document.querySelectorAll<CvnModal>('cvn-modal')];
  const requests: string[] = [];
  for (const modal of modals) {
    modal.addEventListener('modalCloseRequest', (event) => {
      requests.push(`${modal.id} ${(event as CustomEvent).detail.reason}`.trim());
      modal.isOpen = false;
    });
  }
  await settle(...modals);
  return { modals, modal: modals[0], requests };
}

async function settle(...modals: CvnModal[]) {
  for (const modal of modals) await modal.updateComplete;
  await new Promise((resolve) => setTimeout(resolve));
}

const part = (modal: CvnModal, selector: string) => modal.shadowRoot!.querySelector<HTMLElement>(selector)!;
const overlay = (modal: CvnModal) =>
  part(modal, 'cvn-modal-overlay').shadowRoot!.querySelector<HTMLElement>('.overlay');

it('asks to be closed by Escape, its button and a click beside it, and by nothing else', async () => {
  const { modal, requests } = await show(`<cvn-modal>${HEADER}${BODY}</cvn-modal>`);
  await userEvent.keyboard('{Escape}');
  expect(requests).toEqual([]);
  const ways = [
    () => userEvent.keyboard('{Escape}'),
    () => part(modal, 'cvn-button').click(),
    () => overlay(modal)!.click(),
  ];
  for (const close of ways) {
    modal.isOpen = true;
    await settle(modal);
    part(modal, '.body').click();
    await close();
    await settle(modal);
    expect(overlay(modal)).toBeNull();
  }
  expect(requests).toEqual(['esc-key', 'close-icon', 'overlay']);

  modal.overlayDismiss = false;
  modal.isOpen = true;
  await settle(modal);
  overlay(modal)!.click();
  expect(requests).toHaveLength(3);
});

it('lets only the topmost of several modals answer', async () => {
  const { modals, requests } = await show(
    `<cvn-modal id="outer" open>${BODY}<cvn-modal id="inner">Sure?</cvn-modal></cvn-modal><cvn-modal id="other">Text</cvn-modal>`,
  );
  const [outer, inner, other] = modals;
  inner.isOpen = true;
  other.isOpen = true;
  await settle(...modals);
  await userEvent.keyboard('{Escape}');
  expect(requests).toEqual(['other esc-key']);
  overlay(inner)!.click();
  expect(requests).toEqual(['other esc-key', 'inner overlay']);
  expect(outer.isOpen).toBe(true);
});

it('lies over the modals that were open before it', async () => {
  const { modals } = await show(`<cvn-modal>New</cvn-modal><cvn-modal>Settings</cvn-modal>`);
  for (const modal of [...modals, ...modals.toReversed()]) {
    modal.isOpen = false;
    modal.isOpen = true;
    await settle(...modals);
    expect(document.elementFromPoint(innerWidth / 2, innerHeight / 2)).toBe(modal);
  }
});

it('leaves Escape to an open list inside it', async () => {
  const { requests } = await show(`<cvn-modal open>${BODY}</cvn-modal>`);
  const input = document.getElementById('first')!;
  input.addEventListener('keydown', (key) => key.preventDefault(), { once: true });
  input.focus();
  await userEvent.keyboard('{Escape}');
  expect(requests).toEqual([]);
});

it('holds the page in place until the last modal is gone', async () => {
  const { modals } = await show(
    '<div style="height: 5000px"></div><cvn-modal>One</cvn-modal><cvn-modal>Two</cvn-modal><cvn-modal>Three</cvn-modal>',
  );
  const [first, second, closed] = modals;
  window.scrollTo(0, 300);
  first.isOpen = true;
  second.isOpen = true;
  expect(document.body.className).toBe('modal-open');
  expect(document.body.style.top).toBe('-300px');
  first.isOpen = false;
  closed.remove();
  expect(document.body.className).toBe('modal-open');
  second.remove();
  expect(document.body.className).toBe('');
  expect(window.scrollY).toBe(300);
});

it('moves nothing that it stands beside, closed or open', async () => {
  const { modal } = await show(
    `<div style="display: flex; gap: 10px; width: max-content"><b>Save</b><cvn-modal>${BODY}</cvn-modal></div>`,
  );
  const getWidths = () => ['div', 'b'].map((each) => document.querySelector(each)!.getBoundingClientRect().width);
  for (const isOpen of [false, true]) {
    modal!.isOpen = isOpen;
    await settle(modal!);
    const [bar, button] = getWidths();
    expect(bar).toBe(button);
  }
});

it('keeps the focus inside and gives it back', async () => {
  const { modal } = await show(`<cvn-button>Open</cvn-button><cvn-modal aria-label="Ports">${BODY}</cvn-modal>`);
  const button = document.querySelector<CvnButton>('cvn-button')!;
  button.focus();
  modal.isOpen = true;
  await settle(modal);
  const dialog = part(modal, '[role=dialog]');
  expect(modal.shadowRoot!.activeElement).toBe(dialog);
  expect(dialog.ariaLabel).toBe('Ports');
  const stops: string[] = [];
  for (let presses = 0; presses < 4; presses++) {
    await userEvent.tab();
    stops.push(document.activeElement!.id || modal.shadowRoot!.activeElement!.id);
  }
  expect(stops).toEqual(['first', 'last', 'first', 'last']);
  await userEvent.tab({ shift: true });
  await userEvent.tab({ shift: true });
  expect(document.activeElement!.id).toBe('last');
  await userEvent.keyboard('{Escape}');
  expect(document.activeElement).toBe(button);
  modal.isOpen = true;
  await settle(modal);
  modal.remove();
  expect(document.activeElement).toBe(button);
});

it.each([
  { lost: 'first', next: 'middle' },
  { lost: 'last', next: 'first' },
  { lost: 'notice', next: 'other notice' },
])('lets Tab go on near the $lost control when that goes with the focus', async ({ lost, next }) => {
  const draw = (...ids: string[]) => ids.map((id) => `<button id="${id}"></button>`).join('');
  const footer = `<div slot="modal-footer">${draw('first', 'middle', 'last')}</div>`;
  await show(`<cvn-modal open>${footer}</cvn-modal>${draw('notice', 'other notice')}`);
  document.getElementById(lost)!.focus();
  document.activeElement!.remove();
  await userEvent.tab();
  await expect.poll(() => document.activeElement!.id).toBe(next);
});

it('shows the areas that are filled, also later', async () => {
  const { modal } = await show(`<cvn-modal open>${HEADER}</cvn-modal>`);
  const areas = () => ['.header', '.body', '.footer'].filter((area) => part(modal, area));
  expect(areas()).toEqual(['.header']);
  expect(part(modal, '[role=dialog]').ariaLabel).toBe('Settings');
  expect(getComputedStyle(part(modal, '.header')).borderBottomWidth).toBe('0px');
  modal.insertAdjacentHTML('beforeend', 'Text<div slot="modal-footer">OK</div>');
  await settle(modal);
  expect(areas()).toEqual(['.header', '.body', '.footer']);
  expect(getComputedStyle(part(modal, '.header')).borderBottomWidth).toBe('1px');
});
