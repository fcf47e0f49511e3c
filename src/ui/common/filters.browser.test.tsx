import './global.css';
import { useMemo, useState } from 'react';
import { beforeEach, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FunctionId, NetworkType } from '~/shared/enums';
import type { FilterArray } from '~/shared/event-filters';
import { createFilterHandlers, FilterControlsPanel } from './filters';

const second = { supportedNetworks: [NetworkType.Vexa_20] };
const entry = (text: string, more = {}) => ({ filterLabel: text, filterText: text, filterEnabled: false, ...more });
const defaults: FilterArray = [
  [entry('Node', { allowsRangeList: true })],
  [entry('Hidden', { ...second, filterEnabled: true }), entry('Read'), entry('Write')],
  [entry('Other generation', second)],
];

let state: { filters: FilterArray; accordionsOpen: boolean[] };
beforeEach(async () => {
  await page.viewport(320, 500);
  await render(<Screen />);
  await expect.element(page.getByText('Filters')).toBeVisible();
});

function Screen() {
  const [slice, setSlice] = useState({ filters: defaults, accordionsOpen: [true, false, false] });
  const handlers = useMemo(
    () =>
      createFilterHandlers(
        setSlice,
        (latest) => latest,
        () => defaults,
      ),
    [],
  );
  state = slice;
  return (
    <div style={{ height: 400 }}>
      <FilterControlsPanel
        id={FunctionId.BusMonitor}
        title="Filters"
        idPrefix="test"
        {...slice}
        {...handlers}
        categoryConfig={['Position', 'Access', 'Type'].map((label, category) => ({ label, category }))}
        eventFormat={NetworkType.Vexa_10}
      />
    </div>
  );
}

it('turns switches, texts and boxes into filters, and tells in each header what is on', async () => {
  const field = page.getByRole('textbox');
  await expect.element(field).toBeDisabled();
  await page.getByRole('switch', { name: 'Filter by Node' }).click();
  for (const typed of ['1-4', ',7']) {
    await field.click();
    await userEvent.keyboard(typed); // in the place of the example, and then behind the user's own text
    await userEvent.tab();
  }
  await expect.element(page.getByRole('button', { name: 'Position (Filter enabled)' })).toBeVisible();
  expect(state.filters[0][0]).toMatchObject({ filterEnabled: true, filterText: '1-4,7' });

  await page.getByRole('button', { name: 'Access' }).click();
  await page.getByText('Write').click();
  await expect.element(page.getByRole('button', { name: 'Access (1 of 2)' })).toBeVisible();
  expect(state.filters[1].map(({ filterEnabled }) => filterEnabled)).toEqual([true, false, true]);
  expect(page.getByText('Hidden').elements()).toEqual([]);
  expect(page.getByText('Type').elements()).toEqual([]);

  await page.getByText('Clear all').click();
  expect(state).toEqual({ filters: defaults, accordionsOpen: [true, true, false] });
  await expect.element(field).toHaveValue('Node');
});
