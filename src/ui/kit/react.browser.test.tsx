import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { CvnButton } from './button/button';
import { CvnButton2 } from './react';

let root: ReturnType<typeof createRoot>;
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  root = createRoot(document.body.appendChild(document.createElement('div')));
});
afterEach(async () => {
  await act(() => root.unmount());
  document.body.replaceChildren();
});

async function show(screen: ReactNode) {
  await act(() => root.render(screen));
  const button = document.querySelector<CvnButton>('cvn-button')!;
  await button.updateComplete;
  return button;
}

it('sets members as properties and passes the rest to the element', async () => {
  const reference = vi.fn();
  const button = await show(
    <CvnButton2
      ref={reference}
      kind="ghost"
      isDisabled
      id="start"
      title="Start it"
      className="wide"
      style={{ margin: 3 }}
    >
      Start
    </CvnButton2>,
  );
  expect(button).toMatchObject({
    kind: 'ghost',
    isDisabled: true,
    id: 'start',
    title: 'Start it',
    textContent: 'Start',
  });
  expect(button.hasAttribute('kind')).toBe(false);
  expect(button.className).toBe('wide button-disabled');
  expect(button.style.margin).toBe('3px');
  expect(reference).toHaveBeenCalledWith(button);

  await show(<CvnButton2 className="narrow">Stop</CvnButton2>);
  expect(button).toMatchObject({ kind: 'primary', isDisabled: false, textContent: 'Stop', className: 'narrow' });
});

it('hears clicks that go no further than the element', async () => {
  const clicked = vi.fn((event: MouseEvent) => event.stopPropagation());
  const button = await show(<CvnButton2 onClick={clicked}>Start</CvnButton2>);
  button.click();
  expect(clicked).toHaveBeenCalledOnce();
});
