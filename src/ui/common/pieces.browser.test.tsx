import './global.css';
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ConfirmationDialog } from './ConfirmationDialog';
import { RadioGroup } from './RadioGroup';
import { CvnButtonBadge, ToolbarButton } from './toolbar';
import { CVNPortalTooltip, MultiLineTooltip } from './tooltips';

const text = (length: number) => 'word '.repeat(length / 5 + 1).slice(0, length);

it.each([
  { name: 'a short text', longText: true, children: text(30), width: '', isClamped: true },
  { name: 'a long text', longText: true, children: text(31), width: '170px', isClamped: true },
  { name: 'a long text with a width', longText: true, children: text(31), own: '90px', width: '90px', isClamped: true },
  { name: 'a long text not marked as such', longText: false, children: text(200), width: '', isClamped: false },
  { name: 'elements', longText: true, children: <b>{text(200)}</b>, width: '', isClamped: false },
])('hangs $name on the body, as wide as it needs', async ({ longText, children, own, width, isClamped }) => {
  const style = own ? { '--tooltip-width': own } : undefined;
  const { rerender } = await render(
    <table>
      <tbody>
        <tr>
          <td id="cell">
            Cell
            <CVNPortalTooltip triggerId="cell" longText={longText} style={style}>
              {children}
            </CVNPortalTooltip>
          </td>
        </tr>
      </tbody>
    </table>,
  );
  const tooltip = document.querySelector<HTMLElement & { isFixedWidth: boolean; isOpen: boolean }>(
    'body > cvn-tooltip',
  )!;
  expect(tooltip.style.getPropertyValue('--tooltip-width')).toBe(width);
  expect(tooltip.isFixedWidth).toBe(width !== '');

  await page.getByText('Cell').hover();
  await expect.poll(() => tooltip.isOpen).toBe(true);
  expect(getComputedStyle(tooltip.firstElementChild ?? tooltip).webkitLineClamp).toBe(isClamped ? '10' : 'none');
  await rerender(null);
  expect(document.querySelector('cvn-tooltip')).toBeNull();
});

it('keeps the lines of a text, empty ones too', async () => {
  await render(<MultiLineTooltip triggerId="none" tooltipString={'First\n\nThird'} />);
  expect([...document.querySelectorAll('cvn-tooltip p')].map((line) => line.textContent)).toEqual([
    'First',
    '',
    'Third',
  ]);
});

it('counts at the corner of a button, from 1 on', async () => {
  const button = (count: number) => (
    <ToolbarButton>
      Filter
      <CvnButtonBadge badgeNumber={count} />
    </ToolbarButton>
  );
  const badge = () => document.querySelector('cvn-badge');
  const { rerender } = await render(button(0));
  expect(badge()).toBeNull();
  await rerender(button(1));
  const element = badge()!;
  const beyond = () => {
    const corner = element.getBoundingClientRect();
    const button = document.querySelector('cvn-button')!.getBoundingClientRect();
    return [corner.right - button.right, button.top - corner.top];
  };
  await expect.poll(beyond).toEqual([2, 2]);
});

it('chooses one of a few values, which the screen stores', async () => {
  const choose = vi.fn();
  const options = [
    { value: '1', label: 'One' },
    { value: '2', label: 'Two' },
    { value: '3', label: 'Three', isDisabled: true },
  ];
  await render(<RadioGroup id="numbers" value="none" options={options} onValueChanged={choose} />);
  expect(page.getByRole('radio', { checked: true }).elements()).toEqual([]);
  await page.getByText('Two').click();
  expect(choose).toHaveBeenLastCalledWith('2');
});

it('takes leaving a question for its secondary answer', async () => {
  const yes = vi.fn();
  const no = vi.fn();
  const question = (allowOverlayDismiss: boolean) => (
    <ConfirmationDialog
      open
      titleText="Erase"
      confirmationText="All recordings go."
      confirmationSubText="Sure?"
      primaryButtonText="Yes"
      secondaryButtonText="No"
      onPrimaryAction={yes}
      onSecondaryAction={no}
      allowOverlayDismiss={allowOverlayDismiss}
    />
  );
  const clickBeside = () => userEvent.click(document.body, { position: { x: 5, y: 5 }, force: true });
  const { rerender } = await render(question(false));
  await page.getByRole('button', { name: 'Yes' }).click();
  await clickBeside();
  expect([yes.mock.calls.length, no.mock.calls.length]).toEqual([1, 0]);
  await page.getByRole('button', { name: 'No' }).click();
  await userEvent.keyboard('{Escape}');
  await rerender(question(true));
  await clickBeside();
  expect([yes.mock.calls.length, no.mock.calls.length]).toEqual([1, 3]);
});
