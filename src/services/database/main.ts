import { runService } from '~/node/supervisor';

void runService({
  supervisorTitle: 'Vexa Analyzer - Database Manager',
  workerTitle: 'Vexa Analyzer - Database Worker',
  worksAtLength: true, // clears and compacts gigabytes
  serve: () => import('./service'),
});
