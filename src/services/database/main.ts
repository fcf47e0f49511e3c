import { runService } from '~/node/supervisor';

void runService({
  supervisorTitle: 'Vexa Analyzer - Database Manager',
  workerTitle: 'Vexa Analyzer - Database Worker',
  serve: () => import('./service'),
});
