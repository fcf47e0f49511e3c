import '~/ui/common/global.css';
import { useState } from 'react';
import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { StartStop } from './StartStop';

function Engine({ reason = '' }) {
  const [isStarted, setStarted] = useState(false);
  return (
    <StartStop
      name="engine"
      hints={{ start: '', stop: '' }}
      isStarted={isStarted}
      isStartDisabled={reason !== ''}
      reason={reason}
      onStart={() => setStarted(true)}
      onStop={() => setStarted(false)}
    />
  );
}

it('tells the keyboard too why it does nothing', async () => {
  await render(<Engine reason="No oil" />);
  // An earlier test may have left the mouse on the button.
  await userEvent.hover(document.documentElement, { position: { x: 400, y: 300 } });
  await expect.element(page.getByText('No oil')).not.toBeVisible();
  await userEvent.tab();
  await expect.element(page.getByText('No oil')).toBeVisible();
});

it('does one thing at a double click, and takes the keyboard', async () => {
  await render(<Engine />);
  const [start, stop] = ['Start engine', 'Stop engine'].map((name) => page.getByRole('button', { name }));
  await start!.dblClick();
  await stop!.dblClick();
  await expect.element(start!).toBeVisible();
  (start!.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await expect.element(stop!).toBeVisible();
});
