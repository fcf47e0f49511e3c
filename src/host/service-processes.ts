import { setTimeout as sleep } from 'node:timers/promises';
import { getErrorMessage } from '~/node/error-message';
import type { ServiceProcessMessage } from '~/node/supervisor';
import type { MessageBoxOptions, Shell } from '~/platform/shell/interface';
import { LogLevels } from '~/shared/enums';
import { holdQuit } from './hold-quit';
import { storeEvents } from './hub';
import type { HostLog } from './log';
import { type Service, type ServiceName, ServiceRun } from './service-run';

/** What dies right after its start is not started again at once. */
const SHORT_LIFE_MS = 2_000;
const REVIVAL_PAUSE_MS = 5_000;

/** A supervisor gives its worker ten seconds to end. */
const LONGEST_END_MS = 12_000;

const LONGEST_DEATH_MS = 2_000;

/** A worker that ended for good before it was ready. Another port would not help. */
export class ServiceFailure extends Error {}

/** Starts the services, brings back what dies, and ends them. */
export class ServiceProcesses {
  readonly #runs = new Set<ServiceRun>();
  /** Runs whose workers write a file for the user. */
  readonly #busy = new Set<ServiceRun>();
  #whenIdle = () => {};
  #isEnding = false;
  #lastRevivalMs = 0;

  constructor(
    private readonly shell: Pick<Shell, 'info' | 'messageBox' | 'quit'>,
    private readonly log: Pick<HostLog, 'write'>,
    private readonly notify: (level: LogLevels, text: string) => void,
    private readonly longestEndMs = LONGEST_END_MS,
    private readonly longestSilenceS?: number,
  ) {}

  /** Completes once the service is ready. Fails when its port is taken, and with a `ServiceFailure` when it can't run. */
  spawnService(service: Service, formerState = '') {
    const { name, restarts } = service;
    const { log, notify } = this;
    const run = new ServiceRun(service, formerState, log, this.longestSilenceS);
    const { supervisor } = run;
    this.#runs.add(run);
    let state: 'starting' | 'running' | 'abandoned' = 'starting';
    let workerState = '';

    return new Promise<void>((resolve, reject) => {
      supervisor.on('error', reject);
      supervisor.on('message', (message: ServiceProcessMessage) => {
        switch (message.type) {
          case 'READY':
            log.write('info', `${name} server: successfully started`);
            state = 'running';
            resolve();
            break;
          case 'PORT_TAKEN':
            if (state !== 'starting') break; // its supervisor tries again
            state = 'abandoned';
            run.quit();
            reject(new Error(portTakenText(name)));
            break;
          case 'NOTICE':
            notify(message.isProblem ? LogLevels.ERROR : LogLevels.INFO, message.text);
            break;
          case 'STATE':
            workerState = message.state;
            this.#setBusy(run, message.isBusy);
            break;
          case 'analyzer-online':
            console.log(`${name} is online (PID: ${message.pid})`);
            break;
          case 'analyzer-crashed':
            console.error(`${name} crashed:`, message);
            // What ends by itself before it is ready says why, and may be tried again.
            if (state === 'running' || (state === 'starting' && message.signal)) this.#tell(restartingBox(name));
            break;
          case 'analyzer-max-restart-reached':
            console.error(`${name} has reached max restart attempts:`, message);
            run.quit();
            break;
        }
      });
      void run.ended.then(() => {
        this.#runs.delete(run);
        this.#setBusy(run, false);
        reject(new ServiceFailure(run.lastWords ?? `The ${name} service ended before it was ready.`));
        if (state !== 'running' || this.#isEnding) return;
        if (restarts) void this.#tell(failedBox(name)).then(() => this.shell.quit());
        else void this.#revive(service, workerState);
      });
    });
  }

  #tell(box: MessageBoxOptions) {
    return this.shell.messageBox(null, box);
  }

  /** Starts a dead service again, which goes on where it was. Tries until it works or the application ends. */
  async #revive(service: Service, formerState: string) {
    const name = `${service.name} service`;
    for (let isTold = false; ; isTold = true) {
      if (Date.now() - this.#lastRevivalMs < SHORT_LIFE_MS) await sleep(REVIVAL_PAUSE_MS);
      if (this.#isEnding) return;
      this.#lastRevivalMs = Date.now();
      try {
        await this.spawnService(service, formerState);
        break;
      } catch (error) {
        if (!isTold) this.notify(LogLevels.ERROR, `The ${name} has stopped: ${getErrorMessage(error)}`);
      }
    }
    this.notify(LogLevels.WARN, [`The ${name} had stopped and was started again.`, service.gap].join(' '));
  }

  /** Holds a quit until all exports are written. False when the user would rather go on. */
  async finishExports() {
    if (this.#busy.size === 0) return true;
    const idle = new Promise<void>((resolve) => {
      this.#whenIdle = resolve;
    });
    return holdQuit(this.shell, idle, {
      message: 'An export is still being written.',
      detail: 'The application closes as soon as the file is complete.',
    });
  }

  /** Holds a quit until all events are stored. False when the user would rather go on. */
  finishStoring() {
    return holdQuit(this.shell, storeEvents(), {
      message: 'Recorded events are still being stored.',
      detail: 'The application closes as soon as the event database has them all. If you quit now, some are lost.',
    });
  }

  #setBusy(run: ServiceRun, isBusy: boolean) {
    if (isBusy) this.#busy.add(run);
    else this.#busy.delete(run);
    if (this.#busy.size === 0) this.#whenIdle();
  }

  /** The last step of a quit: completes when no process below the host is left, or none that reacts. */
  async end() {
    this.#isEnding = true;
    // The event database takes a hub that goes first for a dead one, and notes that events are missing.
    await this.#endRuns(({ service }) => service.name === 'Database');
    await this.#endRuns(() => true);
  }

  async #endRuns(isMeant: (run: ServiceRun) => boolean) {
    const runs = [...this.#runs].filter(isMeant);
    const ended = Promise.all(runs.map((run) => run.ended));
    for (const run of runs) run.quit();
    const late = new AbortController();
    const isLate = sleep(this.longestEndMs, true, { signal: late.signal }).catch(() => false);
    await Promise.race([ended, isLate]);
    late.abort();
    if (!(await isLate)) return;
    for (const run of runs) run.kill();
    // Not even a killed process ends while it waits for a folder on a server that is switched off.
    await Promise.race([ended, sleep(LONGEST_DEATH_MS)]);
  }

  getBackendProcessInfo() {
    const { info } = this.shell;
    const runs = [...this.#runs];
    const names: ServiceName[] = ['Analyzer', 'API', 'Database'];
    const pidsOf = (name: ServiceName, kind: 'supervisor' | 'workers') =>
      runs.filter(({ service }) => service.name === name).flatMap(({ pids }) => pids[kind]);
    return {
      appName: info.name,
      appVersion: info.version,
      mainProcessId: process.pid,
      processes: names.flatMap((name) => pidsOf(name, 'supervisor').map((pid) => ({ name, pid }))),
      workerPIDs: Object.fromEntries(runs.map(({ service: { name } }) => [name, pidsOf(name, 'workers')])),
    };
  }
}

function portTakenText(name: ServiceName) {
  const variable = `VEXA_${name.toUpperCase()}_PORT`;
  return (
    `The ${name} service failed to start because port ${process.env[variable]} is already in use. ` +
    'The service will now attempt to start on another port. You may specify the first port to try by setting the ' +
    `${variable} environment variable using terminal.`
  );
}

function restartingBox(name: ServiceName): MessageBoxOptions {
  return {
    type: 'warning',
    title: `Vexa ${name} Studio Backend Restarting`,
    message: `Vexa ${name} Studio backend has stopped responding. Please reset the connected device`,
  };
}

function failedBox(name: ServiceName): MessageBoxOptions {
  return {
    type: 'error',
    title: `Vexa ${name} Studio Backend Failed`,
    message: `Vexa ${name} Studio backend has failed to restart after multiple attempts. Please restart the application.`,
  };
}
