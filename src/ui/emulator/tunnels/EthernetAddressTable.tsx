import type { ICellRendererParams } from 'ag-grid-community';
import { useMemo, useState } from 'react';
import type { EthernetAddressFilter, EthernetAddressFilterWrite } from '~/shared/emulator';
import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { isValidMacAddress } from '~/shared/validators';
import { socket } from '~/ui/bridge/bridge';
import { Checkbox } from '~/ui/common/form';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { CvnButton2, CvnIcon2, CvnInputField2 } from '~/ui/kit/react';
import { getEthernetTunnel, updateEthernetTunnel, useEthernetTunnel } from '~/ui/state/emulator/store';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import styles from './EthernetAddressTable.module.css';

const ROW_HEIGHT = 32;
const MASK_REQUIRED_ROW_COUNT = 2;

/** Of which frames the Ethernet tunnel takes note. Rows are edited here and written to the analyzer one by one. */
export function EthernetAddressTable({ id, rows }: { id: FunctionId; rows: readonly EthernetAddressFilter[] }) {
  const columns = useMemo(() => getColumns(id), [id]);
  const numbered = useMemo(() => rows.map((row, filterIdx) => ({ ...row, filterIdx })), [rows]);
  return (
    <DataGridTable<EthernetAddressFilterWrite>
      id={`emulator-enet-address-filter-table-${id}`}
      rowData={numbered}
      columnDefs={columns}
      rowHeight={ROW_HEIGHT}
      getRowId={({ data }) => String(data.filterIdx)}
    />
  );
}

interface Cell {
  id: FunctionId;
  index: number;
}

function getColumns(id: FunctionId): DataGridColumn<EthernetAddressFilterWrite>[] {
  const columns: DataGridColumn<EthernetAddressFilterWrite>[] = [
    { colId: 'filterIndex', headerName: 'Filter index', width: 120, field: 'filterIdx' },
    {
      colId: 'macAddr',
      headerName: 'MAC Address',
      flex: 1,
      minWidth: 180,
      cellRenderer: inRow((index) => <AddressInputField id={id} index={index} field="macAddr" />),
    },
    {
      colId: 'mask',
      headerName: 'Mask',
      flex: 1,
      minWidth: 180,
      cellRenderer: inRow((index) => <AddressInputField id={id} index={index} field="mask" />),
    },
    {
      colId: 'acceptFrames',
      headerName: 'Accepts frames',
      width: 140,
      cellRenderer: inRow((index) => <AddressBooleanField id={id} index={index} field="acceptFrames" />),
    },
    {
      colId: 'enabled',
      headerName: 'Enabled',
      width: 110,
      cellRenderer: inRow((index) => <AddressBooleanField id={id} index={index} field="enabled" />),
    },
    {
      colId: 'actions',
      headerName: '',
      width: 84,
      pinned: 'right', // in view also where the table is wider than its panel
      cellRenderer: inRow((index) => <WriteCloseColumn id={id} index={index} />),
    },
  ];
  return columns.map((column) => ({
    ...column,
    headerTooltip: column.headerName,
    sortable: false,
  }));
}

/** Cells follow the store by themselves, so that the table leaves a field alone in which the user types. */
function inRow(draw: (index: number) => React.ReactNode) {
  return ({ data }: ICellRendererParams<EthernetAddressFilterWrite>) => data && draw(data.filterIdx);
}

/** A row as the analyzer has it, and as the user wants it. */
function useRow({ id, index }: Cell) {
  const { filter, editedFilter, isBridging } = useEthernetTunnel(id);
  return { current: filter[index], pending: editedFilter[index], isBridging };
}

/** Changes a row, if it is still there: the table may have been read anew, and have fewer rows. */
function edit(id: FunctionId, index: number, changes: Partial<EthernetAddressFilter>) {
  updateEthernetTunnel(id, ({ editedFilter }) => {
    const row = editedFilter[index];
    if (row) Object.assign(row, changes);
  });
}

const HINTS = {
  macAddr: 'Invalid MAC Address - expected XX-XX-XX-XX-XX-XX',
  mask: 'Invalid Mask - expected format XX-XX-XX-XX-XX-XX',
};

function AddressInputField({ field, ...cell }: Cell & { field: 'macAddr' | 'mask' }) {
  const { current, pending, isBridging } = useRow(cell);
  const [currentText, pendingText] = [current?.[field] ?? '', pending?.[field] ?? ''];
  if (isBridging) return pendingText || <NoAddress />;
  return <AddressEditor {...cell} field={field} currentText={currentText} pendingText={pendingText} />;
}

function AddressEditor({
  id,
  index,
  field,
  currentText,
  pendingText,
}: Cell & { field: 'macAddr' | 'mask'; currentText: string; pendingText: string }) {
  /** While the user types. */
  const [typed, setTyped] = useState<string>();
  const text = typed ?? pendingText;
  if (!currentText && !text) return <NoAddress />;

  /** Takes the text from the field: who types fast leaves it before the last letters are drawn. */
  function keep(entered: string) {
    // A bridge that begins takes the field away, which the field reports as being left.
    if (entered !== pendingText && !getEthernetTunnel(id).isBridging) edit(id, index, { [field]: entered });
    setTyped(undefined);
  }

  const isValid = isValidMacAddress(text);
  const elementId = `emulator-enet-address-filter-${field}-${index}-${id}`;
  return (
    <div className={styles.cell}>
      <CvnInputField2
        id={elementId}
        className={styles.address}
        aria-label={`${field === 'macAddr' ? 'MAC Address' : 'Mask'} ${index}`}
        size="xs"
        isFullWidth
        status={isValid ? 'normal' : 'error'}
        value={text}
        onCvnInput={({ detail }) => setTyped(detail.value)}
        onCvnBlur={({ currentTarget }) => keep(currentTarget.value)}
      >
        {!isValid && <CvnIcon2 id={`${elementId}-warning`} slot="suffix" name="warning-s" />}
      </CvnInputField2>
      {!isValid && (
        <CVNPortalTooltip triggerId={`${elementId}-warning`} placement="right">
          {HINTS[field]}
        </CVNPortalTooltip>
      )}
      {isValid && currentText !== pendingText && <Changed />}
    </div>
  );
}

function AddressBooleanField({ field, ...cell }: Cell & { field: 'acceptFrames' | 'enabled' }) {
  const { current, pending, isBridging } = useRow(cell);
  const { id, index } = cell;
  return (
    <div className={styles.cell}>
      <Checkbox
        id={`emulator-enet-address-filter-${field}-${index}-${id}`}
        aria-label={`${field === 'enabled' ? 'Enabled' : 'Accepts frames'} ${index}`}
        checked={pending?.[field] === 1}
        disabled={isBridging}
        onChange={(isOn) => edit(id, index, { [field]: isOn ? 1 : 0 })}
      />
      {current?.[field] !== pending?.[field] && <Changed />}
    </div>
  );
}

const NoAddress = () => <span className={styles.secondary}>--</span>;
const Changed = () => <span className={styles.secondary}>*</span>;

const FIELDS = ['functionId', 'macAddr', 'mask', 'acceptFrames', 'enabled'] as const;

function WriteCloseColumn({ id, index }: Cell) {
  const { current, pending, isBridging } = useRow({ id, index });
  if (!pending || FIELDS.every((field) => current?.[field] === pending[field])) return null;

  function write() {
    const rows = [{ ...pending!, filterIdx: index }];
    socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE, getCurrentPM(id), id, rows);
  }

  return (
    <div className={styles.actions}>
      <CvnButton2
        id={`emulator-enet-address-filter-write-${index}-${id}`}
        kind="ghost"
        size="xs"
        isIconOnly
        title="Write"
        isDisabled={isBridging || hasRowError(pending, index)}
        onClick={write}
      >
        <CvnIcon2 name="check-s" role="img" aria-label={`Write filter ${index}`} />
      </CvnButton2>
      <CvnButton2
        id={`emulator-enet-address-filter-revert-${index}-${id}`}
        kind="ghost"
        size="xs"
        isIconOnly
        title="Revert"
        isDisabled={isBridging}
        onClick={() => edit(id, index, current!)}
      >
        <CvnIcon2 name="close-s" role="img" aria-label={`Revert filter ${index}`} />
      </CvnButton2>
    </div>
  );
}

function hasRowError({ macAddr, mask }: EthernetAddressFilter, index: number) {
  const isMaskGood = mask === '' ? !isMaskRequiredForRow(index) : isValidMacAddress(mask);
  return !(isValidMacAddress(macAddr) && isMaskGood);
}

function isMaskRequiredForRow(index: number) {
  return index < MASK_REQUIRED_ROW_COUNT;
}
