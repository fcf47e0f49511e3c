import { runService } from '~/node/supervisor';

void runService({
  supervisorTitle: 'Vexa Analyzer - RESTful API Manager',
  workerTitle: 'Vexa Analyzer - RESTful API Worker',
  serve: () => import('./server'),
});
