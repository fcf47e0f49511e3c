import { type RestartPolicy, runService } from '~/node/supervisor';

export function runAnalyzerService(restart: RestartPolicy) {
  return runService({
    supervisorTitle: 'Vexa Analyzer - Backend Analyzer Manager',
    workerTitle: 'Vexa Analyzer - Backend Analyzer Worker',
    restart,
    serve() {
      endOn('uncaughtException', 'Uncaught Exception in analyzer worker:');
      endOn('unhandledRejection', 'Unhandled Rejection in analyzer worker:');
      return import('./server'); // only now, so that a failure while loading is reported too
    },
  });
}

/** The state of the worker is unknown after such a failure: it ends, and the supervisor starts a fresh one. */
function endOn(failure: 'uncaughtException' | 'unhandledRejection', text: string) {
  process.on(failure, (reason: unknown) => {
    console.error(text, reason);
    process.exit(1);
  });
}
