import type { ICellRendererParams } from 'ag-grid-community';
import { type ComponentProps, useMemo, useRef } from 'react';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { hex } from '~/shared/hex';
import type { RegisterEntry } from '~/shared/registers/model';
import { Checkbox } from '~/ui/common/form';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { findRegister, getGroupRegisters, isAllShown, typeValue } from '~/ui/state/emulator/register-status';
import { useEmulatorSettings } from '~/ui/state/emulator/settings';
import {
  changeEmulatorRegister,
  updateEmulatorRegister,
  useEmulatorReady,
  useEmulatorRegister,
} from '~/ui/state/emulator/store';
import styles from './RegisterTable.module.css';
import { SelectableTable } from './SelectableTable';
import { textCell } from './text-cell';
import { checkHexValue, valueColumn } from './value-column';

const ROW_HEIGHT = 24;

/** The registers of the emulated node, in the group that is shown. */
export function RegisterTable({ id, registers }: { id: FunctionId; registers: RegisterEntry[] }) {
  const columns = useMemo(() => getColumns(id), [id]);
  const { group, selectedAddress } = useEmulatorRegister(id);
  return (
    <SelectableTable
      id={`register-table-${id}`}
      rowHeight={ROW_HEIGHT}
      columnDefs={columns}
      subject={group}
      rowData={registers}
      getId={({ address }) => String(address)}
      selectedId={String(selectedAddress)}
      onSelect={({ address }) => changeEmulatorRegister(id, { selectedAddress: address })}
    />
  );
}

function getColumns(id: FunctionId): DataGridColumn<RegisterEntry>[] {
  const getCellId = ({ name }: RegisterEntry, key: string) =>
    `emulator-device-config-register-cell-${name}-${key}-${id}`;
  const fixed = { width: 60, sortable: false, resizable: false, cellClass: styles.control };
  const text = { resizable: false, cellRenderer: textCell(getCellId) };
  return [
    {
      ...fixed,
      field: 'favorite',
      headerName: '',
      cellRenderer: ({ data }: RowParameters) =>
        data && <FavoriteRegisterCell id={id} register={data} elementId={getCellId(data, 'favorite')} />,
    },
    {
      ...fixed,
      field: 'checked',
      headerComponent: () => <SelectAllCheckboxHeader id={id} />,
      cellRenderer: ({ data }: RowParameters) =>
        data && <CheckboxRegisterCell id={id} register={data} elementId={getCellId(data, 'checked')} />,
    },
    {
      ...text,
      field: 'name',
      headerName: 'Name',
      flex: 1,
      cellTooltip: ({ name }) => name,
      tooltipPlacement: 'right',
    },
    { ...text, field: 'address', headerName: 'Address', width: 90, valueFormatter: ({ value }) => hex(value, 4) },
    {
      ...valueColumn<RegisterEntry>({
        id,
        getElementId: (register) => getCellId(register, 'value'),
        isEditable: ({ access }) => access !== 'R',
        check: checkHexValue,
        take: ({ address }, text) =>
          updateEmulatorRegister(id, ({ model }) => typeValue(model, address, Number.parseInt(text, 16))),
      }),
      width: 100,
      resizable: false,
    },
  ];
}

type RowParameters = ICellRendererParams<RegisterEntry>;
interface CellProperties {
  id: FunctionId;
  elementId: string;
  register: RegisterEntry;
}

function FavoriteRegisterCell({ id, elementId, register: { address, favorite, name } }: CellProperties) {
  function toggle() {
    updateEmulatorRegister(id, ({ model }) => {
      findRegister(model, address)!.favorite = !favorite;
    });
  }
  return (
    <CvnButton2
      id={elementId}
      kind="ghost"
      size="xs"
      isIconOnly
      isActive={favorite}
      isDisabled={!useEmulatorReady(id)}
      onClick={toggle}
    >
      <CvnIcon2 name={favorite ? 'star-active-s' : 'star-s'} role="img" aria-label={`Favorite ${name}`} />
    </CvnButton2>
  );
}

function CheckboxRegisterCell({ id, elementId, register: { address, checked, name } }: CellProperties) {
  return (
    <TickBox
      id={elementId}
      aria-label={`Select ${name}`}
      checked={checked}
      disabled={!useEmulatorReady(id)}
      onTick={(isTicked) =>
        updateEmulatorRegister(id, ({ model }) => {
          findRegister(model, address)!.checked = isTicked;
        })
      }
    />
  );
}

/** Ticks the registers of the shown group, or none of them. */
function SelectAllCheckboxHeader({ id }: { id: FunctionId }) {
  const { emulatorType = EmulatorType.SUB } = useEmulatorSettings(id);
  const { model, group } = useEmulatorRegister(id);
  const areAllChecked = getGroupRegisters(model, group, emulatorType).every(({ checked }) => checked);
  return (
    <TickBox
      id={`emulator-device-config-register-cell-select-all-checkbox-${id}`}
      className={styles.all}
      title="Select/deselect all registers in the selected group"
      aria-label="Select all registers in the selected group"
      checked={areAllChecked}
      disabled={isAllShown(model, group)}
      onTick={(isTicked) =>
        updateEmulatorRegister(id, (draft) => {
          for (const register of getGroupRegisters(draft.model, draft.group, emulatorType)) register.checked = isTicked;
        })
      }
    />
  );
}

/** A press on it may end the typing of a value, which ticks a register. The click is meant for the box as it was before. */
function TickBox({
  checked,
  onTick,
  ...properties
}: ComponentProps<typeof Checkbox> & { checked: boolean; onTick: (isTicked: boolean) => void }) {
  const pressed = useRef<boolean>(undefined);
  return (
    <Checkbox
      {...properties}
      checked={checked}
      onPointerDownCapture={() => {
        pressed.current = checked;
      }}
      onKeyDownCapture={() => {
        pressed.current = undefined; // a press that led to no click says nothing about a key
      }}
      onChange={(isChecked) => {
        const wasChecked = pressed.current ?? !isChecked;
        pressed.current = undefined;
        onTick(!wasChecked);
      }}
    />
  );
}
