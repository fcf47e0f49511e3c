import { runService } from '~/node/supervisor';

void runService({
  supervisorTitle: 'Vexa Analyzer - Database Manager',
  workerTitle: 'Vexa Analyzer - Database Worker',
  busyNotice: 'The event database is busy with its file. New events and exports wait for it.',
  serve: () => import('./service'),
});
