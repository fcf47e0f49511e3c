import './global.css';
import { useState } from 'react';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { EventPanelLayout } from './EventPanelLayout';

function Screen() {
  const [isFiltering, setIsFiltering] = useState(false);
  const [clearCount, setClearCount] = useState(0);
  return (
    <div style={{ height: 400 }}>
      <EventPanelLayout
        title="Event Traffic"
        layoutKey="test"
        actions={[
          {
            type: 'button',
            id: 'clear',
            title: 'Clear',
            icon: 'delete-m',
            onClick: () => setClearCount(clearCount + 1),
          },
          {
            type: 'toggle',
            id: 'filter',
            title: 'Filter',
            icon: 'filter-m',
            active: isFiltering,
            badgeCount: isFiltering ? 3 : 0,
            onToggle: () => setIsFiltering(!isFiltering),
          },
        ]}
        table={<output aria-label="Table">{clearCount}</output>}
        sidePanel={<output aria-label="Filters">none</output>}
        showSidePanel={isFiltering}
        eventsDropped={clearCount > 0}
        eventCount={10_000}
        eventType="bus events"
      />
    </div>
  );
}

it('shows a table with its actions, its filters on demand, and what it has lost', async () => {
  await page.viewport(900, 500);
  await render(<Screen />);
  const table = page.getByLabelText('Table');
  const width = () => table.element().parentElement!.clientWidth;
  await expect.element(table).toBeVisible();
  expect(width()).toBeGreaterThan(850);
  expect(page.getByText('Buffer Limit Reached:').elements()).toEqual([]);

  await page.getByTitle('Clear').click();
  await expect.element(table).toHaveTextContent('1');
  const count = (10_000).toLocaleString();
  await expect.element(page.getByText(`Showing most recent ${count} bus events in memory.`)).toBeVisible();

  await page.getByTitle('Filter').click();
  await expect.element(page.getByLabelText('Filters')).toBeVisible();
  await expect.element(page.getByText('3', { exact: true })).toBeVisible();
  expect(width()).toBeLessThan(650);
});
