import { expect, it } from 'vitest';
import { getProcessRows } from './process-rows';

const application = { appName: 'Vexa Analyzer Studio', appVersion: '1.2.0' };

it('lists each service with its workers, the host first', () => {
  const processes = [
    { name: 'Analyzer', pid: 100 },
    { name: 'Recorder', pid: 200 },
  ];
  const rows = getProcessRows({
    ...application,
    mainProcessId: 99,
    processes,
    workerPIDs: { Analyzer: [101, 102], Recorder: [201], API: [301] },
  });
  expect(rows.map(({ process, description, id }) => `${id} ${process}: ${description}`)).toEqual([
    '99 Main Application: Manages windows and UI lifecycle',
    '100 Analyzer: HW communication and control via SDK',
    '101 Analyzer Worker: Worker process for SDK',
    '102 Analyzer Worker: Worker process for SDK',
    '200 Recorder: ',
    '201 Recorder Worker: ',
  ]);
});

it('lists nothing while the host has not answered', () => {
  expect(getProcessRows({ ...application, mainProcessId: -1, processes: [], workerPIDs: {} })).toEqual([]);
});
