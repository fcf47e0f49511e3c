import type { ICellRendererParams } from 'ag-grid-community';
import type { CustomCellEditorProps } from 'ag-grid-react';
import { type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import type { FunctionId } from '~/shared/enums';
import { hex } from '~/shared/hex';
import { hasValue, type RegisterEntry, RegisterStates } from '~/shared/registers/model';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { compareValues } from '~/ui/common/grid/options';
import { isEmulatorReady, useEmulatorReady } from '~/ui/state/emulator/store';
import { notify } from '~/ui/state/report';
import styles from './value-column.module.css';

/** By `RegisterStates`. */
const REG_BACKGROUND_CLASS = [
  'reg-access-success',
  'reg-access-error',
  'reg-invalid-address',
  'reg-uninitialized',
  'reg-pending',
  'reg-unmodified',
  'reg-modified',
  'reg-access-error',
];

/** What is wrong with a text for the value of a register; empty when nothing is. */
export function checkHexValue({ name, width }: Pick<RegisterEntry, 'name' | 'width'>, text: string, remark = '') {
  if (!text) return 'Invalid register value. Value cannot be empty.';
  if (!/^(0x)?[\da-f]+$/i.test(text)) return `Invalid register value. Please enter a valid hex value.${remark}`;
  const largest = 2 ** width - 1;
  if (Number.parseInt(text, 16) <= largest) return '';
  return `Invalid register value. ${name} is ${width} bits wide, please enter a value up to ${hex(largest)}.`;
}

/** A register, or an access to one. */
type Valued = Omit<RegisterEntry, 'node'>;

interface ValueColumn<Row> {
  id: FunctionId;
  getElementId: (row: Row) => string;
  /** Asked while the emulator is ready. */
  isEditable: (row: Row) => boolean;
  /** What is wrong with a typed text; empty when nothing is. */
  check: (row: Row, text: string) => string;
  take: (row: Row, text: string) => void;
}

/** Values in the colour of their state. A click makes one a text field, which the table keeps while its rows change. */
export function valueColumn<Row extends Valued>(column: ValueColumn<Row>): DataGridColumn<Row> {
  const { id, getElementId, isEditable } = column;
  return {
    // Without a field, so that the cell is drawn again when only the state has changed.
    colId: 'value',
    headerName: 'Value',
    comparator: (_a, _b, one, other) => compareValues(getSortValue(one.data!), getSortValue(other.data!)),
    cellClass: styles.cell,
    cellRenderer: ({ data, node, api }: ICellRendererParams<Row, unknown>) =>
      data && (
        <Value
          id={id}
          elementId={getElementId(data)}
          register={data}
          edit={isEditable(data) && (() => api.startEditingCell({ rowIndex: node.rowIndex!, colKey: 'value' }))}
        />
      ),
    editable: ({ data }) => data !== undefined && isEditable(data) && isEmulatorReady(id),
    cellEditor: ValueField,
    cellEditorParams: column,
  };
}

interface ValueProperties {
  id: FunctionId;
  elementId: string;
  register: Valued;
  edit: false | (() => void);
}

function Value({ id, elementId, register, edit }: ValueProperties) {
  const isReady = useEmulatorReady(id);
  const className = `${styles.value} ${REG_BACKGROUND_CLASS[register.state] ?? ''}`;
  const text = describeValue(register);
  return edit && isReady ? (
    <button type="button" id={elementId} className={`${className} ${styles.editable}`} onClick={edit}>
      {text}
    </button>
  ) : (
    <span id={elementId} className={className}>
      {text}
    </span>
  );
}

function describeValue({ state, value, width }: Valued) {
  if (!hasValue({ state })) return state === RegisterStates.UNINITIALIZED ? '--' : 'ERROR';
  return width === 0 ? String(value) : hex(value, Math.ceil(width / 8) * 2);
}

/** Without a value there is still the reset value in the record, which nobody sees. */
function getSortValue(register: Valued) {
  return hasValue(register) ? register.value : describeValue(register);
}

function ValueField<Row extends Valued>({
  data,
  id,
  getElementId,
  check,
  take,
  stopEditing,
}: CustomCellEditorProps<Row> & ValueColumn<Row>) {
  const field = useRef<HTMLInputElement>(null);
  const isSettled = useRef(false);
  const [initial] = useState(() => (hasValue(data) ? describeValue(data) : ''));

  // The table takes the field away without a blur when the user presses in another cell.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, with the field
  useLayoutEffect(() => {
    const input = field.current!;
    input.focus();
    input.select();
    return () => leave(input);
  }, []);

  function leave({ value }: HTMLInputElement) {
    if (isSettled.current) return;
    isSettled.current = true;
    if (value !== initial && !check(data, value) && isEmulatorReady(id)) take(data, value);
  }

  function press({ key, currentTarget: { value } }: KeyboardEvent<HTMLInputElement>) {
    if (key !== 'Escape' && key !== 'Enter') return;
    if (key === 'Enter') {
      const problem = check(data, value);
      if (problem) {
        notify('error', id, problem);
        return;
      }
      take(data, value);
    }
    isSettled.current = true;
    stopEditing();
    // The keyboard goes on from here.
    requestAnimationFrame(() => document.getElementById(getElementId(data))?.focus());
  }

  return (
    <input
      ref={field}
      type="text"
      aria-label={`Value of ${data.name}`}
      className={styles.field}
      defaultValue={initial}
      onKeyDown={press}
      onBlur={({ target }) => {
        // The field stays open while the user looks something up in another window.
        if (document.activeElement === target) return;
        leave(target);
        stopEditing();
      }}
    />
  );
}
