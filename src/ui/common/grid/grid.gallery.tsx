import { useEffect, useState } from 'react';
import { CvnAccordion2, CvnButton2, CvnCheckbox2, CvnDropdown2, CvnDropdownOption2 } from '~/ui/kit/react';
import type { DataGridColumn } from './columns';
import { DataGridTable } from './DataGridTable';

interface Row {
  number: number;
  time: string;
  direction: string;
  address: string;
  data: string;
  message: string;
}

let made = 0;
function makeRow(): Row {
  const number = ++made;
  return {
    number,
    time: `12:00:${(number / 1000).toFixed(4).padStart(7, '0')}`,
    direction: number % 3 ? 'Down' : 'Up',
    address: `SYS_STATUS${number % 40} (0x${(number % 4096).toString(16).padStart(4, '0')})`,
    data: `0x${(number % 256).toString(16).toUpperCase().padStart(2, '0')}`,
    message: number % 7 ? '' : 'The node answered later than its slot allows, and the main node asked it once more',
  };
}
const makeRows = (count: number) => Array.from({ length: count }, makeRow);

const columns: DataGridColumn<Row>[] = [
  { field: 'number', headerName: 'Frame', width: 90 },
  { field: 'time', headerName: 'Time Stamp', width: 130, headerTooltip: 'Time of day' },
  { field: 'direction', headerName: 'Direction', width: 110 },
  {
    field: 'address',
    headerName: 'Reg Address',
    width: 150,
    cellTooltip: ({ address }) => (address.length > 19 ? address : undefined),
  },
  { field: 'data', headerName: 'Data', width: 90 },
  { field: 'message', headerName: 'Message', flex: 1, cellTooltip: ({ message }) => message },
];
const getRowId = ({ data }: { data: Row }) => String(data.number);
const fewRows = makeRows(60);

/** 1,024 rows leave and as many come, ten times a second. */
function Stream() {
  const [rows, setRows] = useState(() => makeRows(10_000));
  useEffect(() => {
    const timer = setInterval(() => setRows((latest) => latest.concat(makeRows(1024)).slice(-10_000)), 100);
    return () => clearInterval(timer);
  }, []);
  return (
    <div style={{ height: 'calc(100vh - 60px)' }}>
      <DataGridTable rowData={rows} columnDefs={columns} getRowId={getRowId} suppressRowClickSelection={false} />
    </div>
  );
}

const controlColumns: DataGridColumn<Row>[] = [
  {
    colId: 'select',
    headerName: 'Out Select',
    width: 160,
    sortable: false,
    cellRenderer: () => (
      <CvnAccordion2 size="xs">
        <span slot="header">Line, USB</span>
        <div slot="content">
          {['Line', 'SPDIF', 'USB', 'File'].map((route) => (
            <CvnCheckbox2 key={route} size="xs" label={route} />
          ))}
        </div>
      </CvnAccordion2>
    ),
  },
  { field: 'number', headerName: 'Stream', flex: 1 },
  { colId: 'on', headerName: 'On', width: 60, sortable: false, cellRenderer: () => <CvnCheckbox2 isChecked /> },
  {
    colId: 'route',
    headerName: 'Route',
    width: 200,
    cellRenderer: () => (
      <CvnDropdown2 size="xs" value="0">
        <CvnDropdownOption2 value="0">Line</CvnDropdownOption2>
        <CvnDropdownOption2 value="1">USB</CvnDropdownOption2>
      </CvnDropdown2>
    ),
  },
  { colId: 'act', headerName: '', width: 120, cellRenderer: () => <CvnButton2 size="xs">Write</CvnButton2> },
];

const isStream = new URLSearchParams(location.search).has('stream');

export const gallery = isStream
  ? { Stream }
  : {
      'Table with selection': () => (
        <div style={{ height: 260 }}>
          <DataGridTable rowData={fewRows} columnDefs={columns} getRowId={getRowId} suppressRowClickSelection={false} />
        </div>
      ),
      'Table with controls, lined, as high as its rows': () => (
        <DataGridTable
          rowData={fewRows.slice(0, 4)}
          columnDefs={controlColumns}
          rowHeight={40}
          domLayout="autoHeight"
          enableZebraTheme={false}
        />
      ),
      'Empty table': () => (
        <div style={{ height: 120 }}>
          <DataGridTable rowData={[]} columnDefs={columns} />
        </div>
      ),
    };
