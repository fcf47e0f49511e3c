import type { GridApi, ICellRendererParams } from 'ag-grid-community';
import { useEffect, useMemo, useRef } from 'react';
import type { FunctionId } from '~/shared/enums';
import { hex } from '~/shared/hex';
import { AdvancedRegisterAccessTypes } from '~/shared/registers/model';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { CvnButton2, CvnDropdown2, CvnDropdownOption2, CvnIcon2 } from '~/ui/kit/react';
import {
  type AccessStep,
  copyStep,
  type EmulatorRegStatusRecord,
  getStateBeforeRun,
  MAX_DELAY_MS,
  moveStep,
  typeStepValue,
} from '~/ui/state/emulator/register-status';
import { updateEmulatorRegister, useEmulatorReady, useEmulatorRegister } from '~/ui/state/emulator/store';
import styles from './AdvancedRegisterTable.module.css';
import { SelectableTable } from './SelectableTable';
import { textCell } from './text-cell';
import { checkHexValue, valueColumn } from './value-column';

const { READ, WRITE, DELAY } = AdvancedRegisterAccessTypes;

const ROW_HEIGHT = 30;

/** What became of a step in the last run. */
const RESULTS: Record<number, string> = { [-1]: '--', 0: 'SUCCESS', 1: 'ERROR', 2: 'INVALID ADDRESS' };

interface StepRow extends AccessStep {
  /** Its place in the sequence. */
  index: number;
}

/** The register access sequence, in the order in which it runs. */
export function AdvancedRegisterTable({ id }: { id: FunctionId }) {
  const isEmpty = useEmulatorRegister(id).steps.length === 0;
  if (!useEmulatorReady(id)) return <p className={styles.hint}>Registers Disabled</p>;
  if (isEmpty) {
    return (
      <p className={styles.help}>
        Select the node that you are targeting from the dropdown, then either choose the register group or search for
        the register that you are interested in. <br />
        <br />
        Click the <b>+</b> button next to a register or double-click on a register to create a programming sequence.
      </p>
    );
  }
  return <Steps id={id} />;
}

function Steps({ id }: { id: FunctionId }) {
  const { steps, selectedStep } = useEmulatorRegister(id);
  const columns = useMemo(() => getColumns(id), [id]);
  const grid = useRef<GridApi<StepRow>>(null);
  const rows = useMemo(() => steps.map((step, index) => ({ ...step, index })), [steps]);
  const shown = useRef(steps);

  // A step that was added at the end comes into view. Else nothing moves: the user may be about to click once more.
  useEffect(() => {
    const isAdded = steps.length > shown.current.length && steps.at(-2)?.stepId === shown.current.at(-1)?.stepId;
    shown.current = steps;
    if (isAdded) grid.current?.ensureIndexVisible(steps.length - 1, 'bottom');
  }, [steps]);

  return (
    <SelectableTable
      id={`advanced-register-table-${id}`}
      rowHeight={ROW_HEIGHT}
      columnDefs={columns}
      rowData={rows}
      getId={({ stepId }) => String(stepId)}
      selectedId={String(steps[selectedStep]?.stepId)}
      onSelect={(step) =>
        changeStep(id, step, (draft, index) => {
          draft.selectedStep = index;
        })
      }
      onGridReady={({ api }) => {
        grid.current = api;
      }}
    />
  );
}

/** Finds the step where it is now. */
type StepChange = (draft: EmulatorRegStatusRecord, index: number) => void;

function changeStep(id: FunctionId, { stepId }: AccessStep, change: StepChange) {
  updateEmulatorRegister(id, (draft) => {
    const index = draft.steps.findIndex((step) => step.stepId === stepId);
    if (index >= 0) change(draft, index);
  });
}

function getColumns(id: FunctionId): DataGridColumn<StepRow>[] {
  const getCellId = ({ name, index }: StepRow, key: string) =>
    `emulator-device-config-advanced-register-cell-${name}-${key}-${index}-${id}`;
  const text = { sortable: false, cellRenderer: textCell(getCellId) };
  return [
    { ...text, field: 'name', headerName: 'Name', width: 140, cellTooltip: ({ name }) => name },
    {
      ...text,
      field: 'address',
      headerName: 'Address',
      width: 80,
      valueFormatter: ({ data, value }) => (data?.accessType === DELAY ? '--' : hex(value, 4)),
    },
    {
      ...valueColumn<StepRow>({
        id,
        getElementId: ({ name, index }) => `emulator-device-config-register-cell-${name}-value-${index}-${id}`,
        isEditable: ({ access, accessType }) => access !== 'R' && accessType !== READ,
        check: checkStepValue,
        take({ stepId, accessType }, text) {
          const value = Number.parseInt(text, accessType === DELAY ? 10 : 16);
          updateEmulatorRegister(id, (draft) => typeStepValue(draft, stepId, value));
        },
      }),
      width: 100, // for 32 bits
      sortable: false,
    },
    {
      colId: 'access',
      headerName: 'Access',
      width: 125,
      sortable: false,
      cellRenderer: ({ data }: StepParameters) =>
        data && <AdvancedRegisterAccessCell id={id} elementId={getCellId(data, 'access-dropdown')} step={data} />,
    },
    { ...text, field: 'node', headerName: 'Node', width: 100, cellTooltip: ({ node }) => node },
    {
      ...text,
      field: 'accessResult',
      headerName: 'Result',
      width: 75,
      cellClass: styles.result,
      valueFormatter: ({ value }) => RESULTS[value ?? -1] ?? 'UNKNOWN',
    },
    {
      colId: 'actions',
      headerName: 'Actions',
      flex: 1,
      minWidth: 110,
      sortable: false,
      resizable: false,
      cellRenderer: ({ data }: StepParameters) => data && <AdvancedRegisterTableActions id={id} step={data} />,
    },
  ];
}

type StepParameters = ICellRendererParams<StepRow>;

/** What is wrong with a typed value; empty when nothing is. */
function checkStepValue(step: AccessStep, text: string) {
  if (step.accessType !== DELAY || !text) return checkHexValue(step, text, ` Got ${text}.`);
  const delay = /^0x/i.test(text) ? Number.NaN : Number.parseInt(text, 10);
  if (delay >= 0 && delay <= MAX_DELAY_MS) return '';
  return `Invalid delay value. Values must be decimal numbers between 0 and ${MAX_DELAY_MS}. Got ${text}.`;
}

interface AccessCellProperties {
  id: FunctionId;
  elementId: string;
  step: StepRow;
}

function AdvancedRegisterAccessCell({ id, elementId, step }: AccessCellProperties) {
  const isReady = useEmulatorReady(id);
  if (step.accessType === DELAY) return ' -- ';
  if (step.access === 'R') {
    return (
      <span id={elementId} className={styles.readOnly}>
        Read Only
      </span>
    );
  }

  function choose(accessType: AdvancedRegisterAccessTypes) {
    changeStep(id, step, (draft, index) => {
      Object.assign(draft.steps[index]!, { accessType, state: getStateBeforeRun(accessType) });
      draft.selectedStep = index;
    });
  }
  return (
    <CvnDropdown2
      id={elementId}
      className={styles.access}
      size="xs"
      isDisabled={!isReady}
      value={String(step.accessType)}
      aria-label={`Access to ${step.name}`}
      onChanged={({ detail }) => choose(Number(detail.value))}
    >
      <CvnDropdownOption2 size="xs" value={String(READ)}>
        Read
      </CvnDropdownOption2>
      <CvnDropdownOption2 size="xs" value={String(WRITE)}>
        Write
      </CvnDropdownOption2>
    </CvnDropdown2>
  );
}

function AdvancedRegisterTableActions({ id, step }: { id: FunctionId; step: StepRow }) {
  const { steps, isSequenceRunning } = useEmulatorRegister(id);
  const isLocked = !useEmulatorReady(id) || isSequenceRunning;
  const actions: { title: string; key: string; icon: string; isDisabled?: boolean; change: StepChange }[] = [
    {
      title: 'Move item up',
      key: 'move-up',
      icon: 'arrow-up-s',
      isDisabled: isLocked || step.index === 0,
      change: (draft, index) => moveStep(draft, index, -1),
    },
    {
      title: 'Move item down',
      key: 'move-down',
      icon: 'arrow-down-s',
      isDisabled: isLocked || step.index === steps.length - 1,
      change: (draft, index) => moveStep(draft, index, 1),
    },
    {
      title: 'Duplicate item',
      key: 'copy',
      icon: 'copy-s',
      change: copyStep,
    },
    {
      title: 'Delete item',
      key: 'remove',
      icon: 'close-s',
      change: ({ steps: latest }, index) => latest.splice(index, 1),
    },
  ];
  return actions.map(({ title, key, icon, isDisabled, change }) => (
    <CvnButton2
      key={key}
      id={`emulator-device-config-register-${key}-button-${step.name}-${id}`}
      title={title}
      kind="ghost"
      size="xs"
      isIconOnly
      isDisabled={isDisabled}
      onClick={() => changeStep(id, step, change)}
    >
      <CvnIcon2 name={icon} role="img" aria-label={title} />
    </CvnButton2>
  ));
}
