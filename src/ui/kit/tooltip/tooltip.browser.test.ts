import { expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnTooltip } from './tooltip';

const TRIGGER =
  '<button id="trigger" style="position: absolute; left: 300px; top: 100px; width: 100px; height: 40px">Start</button>';
const TEXT = '<div style="width: 36px; height: 14px"></div>'; // the bubble is then 60 by 30

async function show(markup: string) {
  const tooltip = await draw(CvnTooltip, markup);
  await settle();
  const trigger = document.getElementById('trigger')!;
  return { tooltip, trigger };
}

async function settle() {
  for (const tooltip of document.querySelectorAll<CvnTooltip>('cvn-tooltip')) await tooltip.updateComplete;
  await new Promise((resolve) => setTimeout(resolve, 20)); // places come a moment later
}

const box = (tooltip: CvnTooltip) => tooltip.shadowRoot!.querySelector('.wrapper')!;

it('shows while the pointer or the focus is on its trigger', async () => {
  const { tooltip, trigger } = await show(`${TRIGGER}<cvn-tooltip trigger-id="trigger">Text</cvn-tooltip>`);
  expect(box(tooltip).checkVisibility()).toBe(false);
  await userEvent.hover(trigger);
  expect(tooltip.isOpen).toBe(true);
  await userEvent.unhover(trigger);
  expect(tooltip.isOpen).toBe(false);
  await userEvent.tab();
  await settle();
  expect(box(tooltip).checkVisibility()).toBe(true);
  await userEvent.tab();
  expect(tooltip.isOpen).toBe(false);
});

it('shows at once when the pointer was on its trigger first', async () => {
  const { trigger } = await show(`${TRIGGER}<cvn-tooltip></cvn-tooltip>`);
  await userEvent.hover(trigger);
  const late = document.body.appendChild(new CvnTooltip());
  late.triggerId = 'trigger';
  await settle();
  expect(box(late).checkVisibility()).toBe(true);
  await userEvent.unhover(trigger);
  expect(late.isOpen).toBe(false);
});

it('stays closed when a closed dialog gives the focus back to its trigger', async () => {
  const { tooltip, trigger } = await show(`${TRIGGER}<cvn-tooltip trigger-id="trigger">Text</cvn-tooltip>`);
  document.addEventListener('keydown', () => trigger.focus(), { once: true });
  await userEvent.keyboard('{Escape}');
  expect(tooltip.isOpen).toBe(false);
});

it.each([
  { placement: 'bottom', x: 320, y: 149 },
  { placement: 'top-start', x: 291, y: 61 },
  { placement: 'bottom-end', x: 349, y: 149 },
  { placement: 'right', x: 409, y: 105 },
  { placement: 'left', x: 231, y: 105, strategy: 'fixed' },
])('stands at $x, $y when placed $placement', async ({ placement, x, y, strategy = 'absolute' }) => {
  const { tooltip } = await show(
    `${TRIGGER}<cvn-tooltip open trigger-id="trigger" placement="${placement}" strategy="${strategy}">${TEXT}</cvn-tooltip>`,
  );
  expect(box(tooltip).getBoundingClientRect()).toMatchObject({ x, y, width: 60, height: 30 });
});

it('finds its place inside a positioned shadow tree, with a trigger of the same tree', async () => {
  const host = document.body.appendChild(document.createElement('div'));
  host.attachShadow({ mode: 'open' }).innerHTML =
    '<div style="position: absolute; left: 70px; top: 50px; width: 600px; border: 3px solid"><slot></slot></div>';
  const inner = host.appendChild(document.createElement('div'));
  inner.attachShadow({
    mode: 'open',
  }).innerHTML = `${TRIGGER}<cvn-tooltip open trigger-id="trigger">${TEXT}</cvn-tooltip>`;
  CvnTooltip.register();
  await new Promise((resolve) => setTimeout(resolve, 20));
  const tooltip = inner.shadowRoot!.querySelector<CvnTooltip>('cvn-tooltip')!;
  expect(box(tooltip).getBoundingClientRect()).toMatchObject({ x: 393, y: 202 });
});

it.each([
  { kind: '', clicked: 'what it covers' },
  { kind: 'toggle', clicked: 'what it holds' },
])('lets the user click $clicked ($kind)', async ({ kind, clicked }) => {
  const { tooltip } = await show(
    `<main title="what it covers" style="position: fixed; inset: 0"></main>
    ${TRIGGER}<cvn-tooltip open ${kind} trigger-id="trigger"><button title="what it holds">More</button></cvn-tooltip>`,
  );
  const { x, y, width, height } = tooltip.querySelector('button')!.getBoundingClientRect();
  expect(document.elementFromPoint(x + width / 2, y + height / 2)).toHaveProperty('title', clicked);
});

it('opens and closes by clicks in toggle mode, and by Escape like all others', async () => {
  const { tooltip, trigger } = await show(
    `${TRIGGER}<cvn-tooltip toggle trigger-id="trigger">Text</cvn-tooltip><cvn-tooltip open>Other</cvn-tooltip>`,
  );
  trigger.focus();
  expect(tooltip.isOpen).toBe(false);
  trigger.click();
  expect(tooltip.isOpen).toBe(true);
  trigger.click();
  expect(tooltip.isOpen).toBe(false);
  trigger.click();
  await userEvent.keyboard('{Escape}');
  expect([...document.querySelectorAll<CvnTooltip>('cvn-tooltip')].map(({ isOpen }) => isOpen)).toEqual([false, false]);
});

it('leaves its trigger alone once it is gone, and serves a new one', async () => {
  const { tooltip, trigger } = await show(
    `${TRIGGER}<i id="other"></i><cvn-tooltip trigger-id="trigger">Text</cvn-tooltip>`,
  );
  tooltip.triggerId = 'other';
  await settle();
  trigger.focus();
  expect(tooltip.isOpen).toBe(false);
  document.getElementById('other')!.dispatchEvent(new PointerEvent('pointerenter'));
  expect(tooltip.isOpen).toBe(true);
  tooltip.remove();
  document.getElementById('other')!.dispatchEvent(new PointerEvent('pointerleave'));
  expect(tooltip.isOpen).toBe(true);
});
