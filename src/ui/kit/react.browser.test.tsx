import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { CvnButton } from './button/button';
import { CvnButton2, CvnDropdown2, CvnDropdownOption2, CvnInputField2 } from './react';

it('sets members as properties and passes the rest to the element', async () => {
  const reference = vi.fn();
  const { rerender } = await render(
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
  const button = document.querySelector<CvnButton>('cvn-button')!;
  await button.updateComplete;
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

  await rerender(<CvnButton2 className="narrow">Stop</CvnButton2>);
  await button.updateComplete;
  expect(button).toMatchObject({ kind: 'primary', isDisabled: false, textContent: 'Stop', className: 'narrow' });
});

it('hears clicks that go no further than the element', async () => {
  const clicked = vi.fn((event: MouseEvent) => event.stopPropagation());
  await render(<CvnButton2 onClick={clicked}>Start</CvnButton2>);
  document.querySelector<CvnButton>('cvn-button')!.click();
  expect(clicked).toHaveBeenCalledOnce();
});

function Screen({ nodes }: { nodes: string[] }) {
  const [chosen, setChosen] = useState<unknown>('sub 1');
  const [name, setName] = useState('Front');
  return (
    <>
      <CvnDropdown2 value={chosen} onChanged={({ detail }) => setChosen(detail.value)}>
        {nodes.map((node) => (
          <CvnDropdownOption2 key={node} value={node}>
            {node}
          </CvnDropdownOption2>
        ))}
      </CvnDropdown2>
      <CvnInputField2 value={name} onCvnChange={({ detail }) => setName(detail.value)} />
      <output>{`${name} of ${chosen}`}</output>
    </>
  );
}

it('lets a screen keep the values, and redraw at any time', async () => {
  const part = (element: string, name: string) => document.querySelector(element)!.shadowRoot!.querySelector(name)!;
  const output = () => document.querySelector('output')!.textContent;
  const { rerender } = await render(<Screen nodes={['main', 'sub 1']} />);
  await vi.waitFor(() => expect(part('cvn-dropdown', '.text').textContent).toBe('sub 1'));

  await userEvent.click(part('cvn-dropdown', 'button'));
  await rerender(<Screen nodes={['main', 'sub 2']} />);
  await userEvent.click(document.querySelector('cvn-dropdown-option:last-of-type')!);
  expect(output()).toBe('Front of sub 2');

  const field = part('cvn-input-field', 'input') as HTMLInputElement;
  await userEvent.type(field, ' left');
  await rerender(<Screen nodes={['main']} />);
  expect(field.value).toBe('Front left');
  await userEvent.tab();
  expect(output()).toBe('Front left of sub 2');
});

function ShortName() {
  const [name, setName] = useState('Rear');
  return <CvnInputField2 value={name} onCvnInput={({ detail }) => detail.value.length < 6 && setName(detail.value)} />;
}

it('shows what the screen has made of the typed text', async () => {
  await render(<ShortName />);
  const field = () => document.querySelector('cvn-input-field')!.shadowRoot!.querySelector('input')!;
  await vi.waitFor(() => expect(field().value).toBe('Rear'));
  await userEvent.type(field(), ' left');
  await vi.waitFor(() => expect(field().value).toBe('Rear '));
});
