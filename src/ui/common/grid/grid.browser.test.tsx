import '~/ui/common/global.css';
import type { GridApi } from 'ag-grid-community';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CvnButton2 } from '~/ui/kit/react';
import type { DataGridColumn } from './columns';
import { DataGridTable } from './DataGridTable';
import type { DataGridTableProps } from './options';

interface Row {
  id: number;
  name: string;
  note?: string;
}

const rows: Row[] = [
  { id: 1, name: 'CTL' },
  { id: 2, name: 'STATUS', note: 'Set by the node' },
  { id: 3, name: 'MASK' },
];
const columns: DataGridColumn<Row>[] = [
  { field: 'id', headerName: 'Id', width: 100 },
  { field: 'name', headerName: 'Name', width: 100, cellTooltip: ({ note }) => note },
  { field: 'note', headerName: 'Note', flex: 1 },
];
const getRowId = ({ data }: { data: Row }) => String(data.id);

let grid: GridApi<Row>;
beforeEach(async () => {
  await page.viewport(800, 400);
  document.documentElement.className = 'light';
});

const table = (properties: Partial<DataGridTableProps<Row>> = {}) => (
  <div style={{ height: 300 }}>
    <DataGridTable
      rowData={rows}
      columnDefs={columns}
      getRowId={getRowId}
      onGridReady={({ api }) => {
        grid = api;
      }}
      {...properties}
    />
  </div>
);

async function show(properties?: Partial<DataGridTableProps<Row>>) {
  const screen = await render(table(properties));
  await expect.element(page.getByRole('gridcell').first()).toBeVisible();
  return screen;
}

const cell = (text: string) => page.getByRole('gridcell', { name: text, exact: true });
const header = (text: string) => page.getByRole('columnheader', { name: text, exact: true });
const headers = () => {
  const cells = page.getByRole('columnheader').elements() as HTMLElement[];
  return cells.sort((one, other) => one.offsetLeft - other.offsetLeft).map((each) => each.textContent.trim());
};
const selected = () => grid.getSelectedRows().map(({ id }) => id);

it('gives its checkboxes and scroll bars the colours of the theme', async () => {
  document.documentElement.className = 'dark';
  await show();
  expect(getComputedStyle(cell('CTL').element()).colorScheme).toBe('dark');
});

describe('selection', () => {
  it('follows clicks on rows that may be selected, and ends with a second one', async () => {
    const onSelectionChanged = vi.fn();
    const isRowSelectable = ({ data }: { data?: Row }) => data?.name !== 'MASK';
    await show({ suppressRowClickSelection: false, onSelectionChanged, isRowSelectable });
    await cell('CTL').click();
    await cell('STATUS').click();
    expect(selected()).toEqual([2]);
    await cell('MASK').click();
    expect(selected()).toEqual([2]);
    await cell('STATUS').click();
    expect(selected()).toEqual([]);
    expect(onSelectionChanged).toHaveBeenCalledTimes(3);
  });

  it('is off unless a table asks for it', async () => {
    await show();
    await cell('CTL').click();
    expect(selected()).toEqual([]);
  });

  it('stays with its row while others come and go', async () => {
    const { rerender } = await show({ suppressRowClickSelection: false });
    await cell('STATUS').click();
    await rerender(table({ suppressRowClickSelection: false, rowData: [...rows.slice(1), { id: 4, name: 'DATA' }] }));
    await expect.element(cell('DATA')).toBeVisible();
    expect(selected()).toEqual([2]);
  });
});

describe('rows of text that come and go', () => {
  const later = [...rows.slice(1), { id: 4, name: 'DATA', note: 'Longer than its cell' }, { id: 5, name: 'CTL' }];
  const inOrder = () => {
    const cells = [...document.querySelectorAll<HTMLElement>('.ag-cell[col-id=name]')];
    const top = (each: Element) => each.getBoundingClientRect().top;
    return cells.sort((one, other) => top(one) - top(other)).map(({ textContent }) => textContent);
  };

  it('use the elements again, and selection and tooltip go along with their row', async () => {
    const { rerender } = await show({ suppressRowClickSelection: false });
    const elements = [...document.querySelectorAll('.ag-row')];
    await cell('MASK').hover();
    await cell('STATUS').click();
    const anchor = () => {
      const tooltip = document.querySelector('cvn-tooltip') as (Element & { triggerId: string }) | null;
      return document.getElementById(tooltip?.triggerId ?? '')?.textContent;
    };
    await expect.poll(anchor).toBe('STATUS');
    await rerender(table({ suppressRowClickSelection: false, rowData: later }));
    expect(anchor()).toBe('STATUS');
    expect(inOrder()).toEqual(['STATUS', 'MASK', 'DATA', 'CTL']);
    expect([...document.querySelectorAll('.ag-row')].slice(0, 3)).toEqual(elements);
    expect(document.querySelector('.ag-row-selected')).toHaveTextContent('STATUS');
    await cell('CTL').hover();
    await rerender(table({ suppressRowClickSelection: false, rowData: later.toReversed() }));
    expect(cell('STATUS').element()).toHaveProperty('title', 'STATUS');
    expect(selected()).toEqual([2]);
    await rerender(table({ suppressRowClickSelection: false, rowData: rows.slice(0, 1) }));
    expect(selected()).toEqual([]);
  });

  it('are not called missing', async () => {
    const { rerender } = await render(table({ rowData: [] }));
    await expect.element(page.getByText('No Rows To Show')).toBeVisible();
    await rerender(table());
    await expect.element(cell('CTL')).toBeVisible();
    expect(document.body).not.toHaveTextContent('No Rows');
  });

  it('are sorted again', async () => {
    const { rerender } = await show();
    await header('Name').click();
    await expect.poll(inOrder).toEqual(['CTL', 'MASK', 'STATUS']);
    await rerender(table({ rowData: later.slice(0, 3) }));
    expect(inOrder()).toEqual(['DATA', 'MASK', 'STATUS']);
    await rerender(table({ rowData: later }));
    expect(inOrder()).toEqual(['CTL', 'DATA', 'MASK', 'STATUS']);
  });

  it('are sorted by the size of their numbers, whatever texts stand among these', async () => {
    const sizes = [9, '--', 30, '--', 4, 100, 20];
    const rowData = sizes.map((size, id) => ({ id, name: String(size) }));
    await show({
      rowData,
      columnDefs: [...columns, { headerName: 'Size', valueGetter: ({ data }) => sizes[data!.id] }],
    });
    await header('Size').click();
    await expect.poll(inOrder).toEqual(['--', '--', '4', '9', '20', '30', '100']);
  });
});

describe('columns', () => {
  it('are as the user left them, and new ones follow at the end', async () => {
    await show({ columnOrder: ['gone', 'name', 'id'], columnWidth: { name: 250, id: 0, note: 130 } });
    expect(headers()).toEqual(['Name', 'Id', 'Note']);
    expect(header('Note').element().clientWidth).toBeCloseTo(130, -1);
    expect(header('Name').element().clientWidth).toBeCloseTo(250, -1);
    expect(header('Id').element().clientWidth).toBeCloseTo(100, -1);
  });

  it('give way to others where room lacks, unless the user has chosen their width', async () => {
    const onColumnWidthChange = vi.fn();
    const [id, name, note] = columns as [DataGridColumn<Row>, DataGridColumn<Row>, DataGridColumn<Row>];
    const columnDefs = [{ ...id, width: 300, narrowest: 100 }, { ...name, width: 300, narrowest: 100 }, note];
    const width = (text: string) => header(text).element().getBoundingClientRect().width;
    await show({ columnDefs, columnWidth: { name: 280 }, onColumnWidthChange });
    expect(width('Id')).toBe(300);
    await page.viewport(520, 400);
    await expect.poll(() => width('Id')).toBeLessThan(200);
    expect(width('Name')).toBe(280);
    expect(header('Note').element().getBoundingClientRect().right).toBeLessThanOrEqual(520);

    const border = header('Name').element().querySelector('.ag-header-cell-resize')!;
    await userEvent.dragAndDrop(border, header('Id').element(), { targetPosition: { x: 150, y: 10 } });
    expect(onColumnWidthChange.mock.lastCall).toEqual([{ id: 0, name: expect.any(Number), note: 0 }]);
    await page.viewport(800, 400);
    await expect.poll(() => width('Id')).toBe(300);
  });

  it('leave nothing to scroll sideways where they fill the table', async () => {
    await show({ domLayout: 'autoHeight' });
    const { scrollWidth, clientWidth } = document.querySelector('.ag-grid-viewport')!;
    expect(scrollWidth).toBe(clientWidth);
  });

  it('report what the user does to them, and not what code does', async () => {
    const onColumnWidthChange = vi.fn();
    const onColumnOrderChange = vi.fn();
    await show({ onColumnWidthChange, onColumnOrderChange });
    grid.moveColumns(['note'], 0);
    grid.moveColumns(['note'], 2);
    grid.setColumnWidths([{ key: 'id', newWidth: 100 }]);
    expect(onColumnWidthChange).not.toHaveBeenCalled();
    expect(onColumnOrderChange).not.toHaveBeenCalled();

    const border = header('Id').element().querySelector('.ag-header-cell-resize')!;
    await userEvent.dragAndDrop(border, header('Name').element(), {
      sourcePosition: { x: 8, y: 10 }, // right of the line
      targetPosition: { x: 50, y: 10 },
    });
    expect(onColumnWidthChange).toHaveBeenCalledOnce();
    const [widths] = onColumnWidthChange.mock.lastCall!;
    expect(widths).toEqual({ id: expect.any(Number), name: 100, note: 0 }); // which goes on to take the rest
    expect(widths.id).toBeGreaterThan(130);

    await userEvent.dragAndDrop(header('Name').element(), header('Id').element(), { targetPosition: { x: 10, y: 10 } });
    expect(onColumnOrderChange).toHaveBeenCalledExactlyOnceWith(['name', 'id', 'note']);
    expect(header('Id').element().clientWidth).toBeGreaterThan(120);
  });
});

describe('cells', () => {
  it('tell their whole text, or what their column has to add', async () => {
    await show();
    await cell('STATUS').hover();
    await expect.element(page.getByText('Set by the node').last()).toBeVisible();
    expect(document.querySelector('cvn-tooltip')?.textContent).toBe('Set by the node');
    await cell('CTL').hover();
    expect(cell('CTL').element()).toHaveProperty('title', 'CTL');
    expect(document.querySelector('cvn-tooltip')).toBeNull();
  });

  it('keep the caret of their fields, and what is typed there, while rows are renewed', async () => {
    const withField: DataGridColumn<Row>[] = [
      { field: 'name', cellRenderer: ({ value }: { value: string }) => <input aria-label={value} /> },
    ];
    const { rerender } = await show({ columnDefs: withField });
    const field = page.getByLabelText('MASK');
    await field.click();
    await userEvent.keyboard('15{ArrowLeft}0{Home}x');
    await rerender(table({ columnDefs: withField, rowData: rows.map((row) => ({ ...row })) }));
    await expect.element(field).toHaveValue('x105');
    await expect.element(field).toHaveFocus();
  });
});

describe('keyboard', () => {
  const manyRows = Array.from({ length: 1000 }, (_, id) => ({ id, name: `REG${id}` }));
  const withBoxes: DataGridColumn<Row>[] = [
    { field: 'id', headerName: 'Id', width: 100 },
    {
      field: 'name',
      headerName: 'Name',
      width: 200,
      cellRenderer: ({ value }: { value: string }) => (
        <>
          <input type="checkbox" aria-label={value} />
          <CvnButton2>Write {value}</CvnButton2>
        </>
      ),
    },
  ];

  /** As in a dialog: what an element of the kit shows in a slot is a part of its own for the Tab key. */
  function giveSlot(host: HTMLElement | null) {
    if (host && !host.shadowRoot) host.attachShadow({ mode: 'open' }).innerHTML = '<slot></slot>';
  }

  /** With something before and behind it. */
  async function showBetween(properties: Partial<DataGridTableProps<Row>>) {
    await render(
      <>
        <div ref={giveSlot}>
          <button type="button">Before</button>
          {table({ rowData: manyRows, ...properties })}
        </div>
        <button type="button">Behind</button>
      </>,
    );
    await expect.element(page.getByRole('gridcell').first()).toBeVisible();
    await page.getByText('Before').click();
  }

  /** What has the focus after each of some keys. */
  async function press(...keys: string[]) {
    const seen: string[] = [];
    for (const key of keys) {
      await userEvent.keyboard(key);
      const { ariaLabel, textContent } = document.activeElement!;
      seen.push(ariaLabel ?? textContent.trim());
    }
    return seen;
  }
  const BACK = '{Shift>}{Tab}{/Shift}';

  it('goes from the header through the controls in view and on behind the table', async () => {
    await showBetween({ columnDefs: withBoxes, rowHeight: 80 });
    const stops = ['Id', 'REG0', 'Write REG0', 'REG1', 'Write REG1', 'REG2', 'Write REG2'];
    expect(await press(...Array(8).fill('{Tab}'))).toEqual([...stops, 'Behind']);
    expect(await press(...Array(8).fill(BACK))).toEqual([...stops.toReversed(), 'Before']);
  });

  it('brings the same control of other rows, which Tab goes on from', async () => {
    await showBetween({ columnDefs: withBoxes, rowHeight: 80, headerHeight: 0 });
    await press('{Tab}', '{Tab}');
    expect(await press('{ArrowDown}', '{PageDown}', '{End}', '{ArrowUp}', '{Tab}', '{Tab}', '{Tab}')).toEqual([
      'Write REG1',
      'Write REG3',
      'Write REG999',
      'Write REG998',
      'REG999',
      'Write REG999',
      'Behind',
    ]);
  });

  it('has the next row ready for a key that follows at once', async () => {
    await showBetween({ columnDefs: withBoxes, rowHeight: 80, headerHeight: 0 });
    await press('{Tab}');
    for (const [key, box] of Object.entries({ ArrowDown: 'REG1', End: 'REG999' })) {
      document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
      expect(document.activeElement!.ariaLabel).toBe(box);
    }
  });

  it('selects rows from the header and from a click, and passes a table of text in one step', async () => {
    await showBetween({ suppressRowClickSelection: false });
    expect(await press('{Tab}', '{ArrowRight}', '{ArrowDown}', '{ArrowDown}')).toEqual(['Id', 'Name', 'Name', 'Name']);
    expect(selected()).toEqual([1]);
    await cell('REG4').click();
    await press('{ArrowDown}', '{ArrowDown}', '{ArrowUp}');
    expect(selected()).toEqual([5]);
    await press('{End}', '{ArrowDown}');
    expect(selected()).toEqual([999]);
    await expect.element(cell('REG999')).toBeVisible();
    expect(await press('{Tab}', BACK, '{Tab}')).toEqual(['Behind', 'Id', 'Behind']);
  });
});
