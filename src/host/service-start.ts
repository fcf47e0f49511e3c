import { type ChildProcess, spawn } from 'node:child_process';
import type { Readable } from 'node:stream';
import { setTimeout as sleep } from 'node:timers/promises';
import { getErrorMessage } from '~/node/error-message';
import { missSigns } from '~/node/sign-of-life';
import { FORMER_STATE_VARIABLE, type QuitCommand, type ServiceProcessMessage } from '~/node/supervisor';
import type { MessageBoxOptions, Shell } from '~/platform/shell/interface';
import { LogLevels } from '~/shared/enums';
import type { HostLog } from './log';

export type ServiceName = 'Analyzer' | 'API' | 'Database';

export interface Service {
  name: ServiceName;
  /** The supervisor program. */
  program: string;
  /** Its supervisor starts a fresh worker after a crash. */
  restarts?: boolean;
  /** Any other service is started again by the host, whatever of it dies, and the user reads this about the gap. */
  gap?: string;
}

export type ServiceShell = Pick<Shell, 'info' | 'messageBox' | 'onBeforeQuit' | 'quit'>;

/** What dies right after its start is not started again at once. */
const SHORT_LIFE_MS = 2_000;
const REVIVAL_PAUSE_MS = 5_000;

/** A supervisor gives its worker ten seconds to end. */
const LONGEST_END_MS = 12_000;

const LONGEST_DEATH_MS = 2_000;

/** Where nobody can be asked, a quit waits this long for a file to be complete. */
const LONGEST_UNSEEN_WORK_MS = 30_000;

/** A worker that ended for good before it was ready. Another port would not help. */
export class ServiceFailure extends Error {}

/** Starts the services' supervisors and keeps track of every process below them. */
export class ServiceProcesses {
  private readonly processPIDs = new Map<ServiceName, number[]>();
  private readonly workerPIDs = new Map<ServiceName, number[]>();
  private readonly supervisors = new Set<ChildProcess>();
  /** Whose workers write a file for the user. */
  private readonly busy = new Set<ChildProcess>();
  private whenIdle = () => {};
  private isEnding = false;
  private lastRevivalMs = 0;

  constructor(
    private readonly shell: ServiceShell,
    private readonly log: Pick<HostLog, 'write'>,
    private readonly notify: (level: LogLevels, text: string) => void,
    private readonly longestEndMs = LONGEST_END_MS,
    private readonly longestSilenceS?: number,
  ) {}

  /** Completes once the service listens. Fails when its port is taken, and with a `ServiceFailure` when it can't run. */
  spawnService(service: Service, formerState = '') {
    const { name, program, restarts } = service;
    const { log, shell, notify, processPIDs, workerPIDs } = this;
    const supervisor = spawn(process.execPath, [program], {
      env: { ...process.env, [FORMER_STATE_VARIABLE]: formerState },
      stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
      detached: true, // an interrupt at the terminal is for the host alone, which still needs the services for a while
      windowsHide: true,
    });
    const { pid = 0 } = supervisor;
    if (pid) add(processPIDs, name, pid);

    let state: 'starting' | 'running' | 'quitting' = 'starting';
    let errorLines: string[] = [];
    let lastError = '';
    let workerState = '';

    const quit = () => {
      state = 'quitting';
      tellToQuit(supervisor);
    };
    const removeQuitHook = shell.onBeforeQuit(quit);
    this.supervisors.add(supervisor);
    supervisor.on('close', () => this.supervisors.delete(supervisor));

    const signs = missSigns(() => {
      log.write('error', `${name} server: has stopped reacting`);
      // A worker that was suspended together with its supervisor would outlive it.
      for (const worker of workerPIDs.get(name) ?? []) if (isAlive(worker)) process.kill(worker, 'SIGKILL');
      supervisor.kill('SIGKILL');
    }, this.longestSilenceS);
    // Not at its exit: a worker that hangs does not notice that its supervisor has gone.
    for (const event of ['error', 'close']) supervisor.on(event, signs.stop);

    return new Promise<void>((resolve, reject) => {
      const fail = () => {
        if (state === 'starting')
          reject(new ServiceFailure(lastError || `The ${name} service ended before it was ready.`));
      };

      supervisor.on('error', reject);
      supervisor.on('message', (message: ServiceProcessMessage) => {
        switch (message?.type) {
          case 'SIGN_OF_LIFE':
            signs.sign();
            break;
          case 'analyzer-online':
          case 'WORKER_PID':
            if (typeof message.pid === 'number') add(workerPIDs, name, message.pid);
            if (message.type === 'analyzer-online') console.log(`${name} is online (PID: ${message.pid})`);
            break;
          case 'WORKER_EXITED':
            remove(workerPIDs, name, message.pid);
            if (state === 'running' && !restarts) tellToQuit(supervisor); // it has nothing left to supervise
            break;
          case 'NOTICE':
            notify(message.isProblem ? LogLevels.ERROR : LogLevels.INFO, message.text);
            break;
          case 'STATE':
            workerState = message.state;
            this.setBusy(supervisor, message.isBusy);
            break;
          case 'analyzer-crashed':
            console.error(`${name} crashed:`, message);
            // At the start a taken port ends the worker too, but nobody kills it then.
            if (state === 'running' || (state === 'starting' && message.signal)) {
              void shell.messageBox(null, restartingBox(name));
            }
            break;
          case 'analyzer-max-restart-reached':
            console.error(`${name} has reached max restart attempts:`, message);
            if (state === 'running') void shell.messageBox(null, failedBox(name)).then(() => shell.quit());
            fail();
            break;
        }
      });

      readOutput(supervisor.stdout!, {
        onText: (text) => log.write('info', `${name} server: ${text}`),
        onLine(line) {
          if (!line.includes(`${name} server is listening on port`)) return;
          log.write('info', `${name} server: successfully started`);
          if (state === 'starting') state = 'running';
          resolve();
        },
      });

      readOutput(supervisor.stderr!, {
        onText(text) {
          log.write('warn', `${name} server (stderr): ${text}`);
          if (text.includes('died with code:')) log.write('error', `${name} server: stopped. Error: ${text}`);
        },
        onLine(line) {
          if (state !== 'starting') return;
          const taken = /Error: bind (?:EADDRINUSE|EACCES) (.*)/.exec(line);
          if (taken) {
            quit();
            removeQuitHook();
            reject(new Error(portTakenText(name, /:(\d+)\s*$/.exec(taken[1])?.[1])));
          } else if (line.includes('died with code:')) {
            // The supervisor writes this line behind everything that the worker had to say.
            lastError = errorLines.find((text) => text.includes('Error')) ?? errorLines.at(-1) ?? '';
            errorLines = [];
            if (!restarts) fail();
          } else if (line.trim()) {
            errorLines.push(line.trim());
          }
        },
      });

      supervisor.on('exit', (code, signal) => {
        log.write('info', `${name} process with PID ${pid} exited ${code || 'no code'}, ${signal || 'no signal'}`);
        remove(processPIDs, name, pid);
        if (processPIDs.get(name)?.length === 0) processPIDs.delete(name);
        if (state === 'running' && restarts) void shell.messageBox(null, failedBox(name)).then(() => shell.quit());
      });
      supervisor.on('close', () => {
        removeQuitHook();
        this.setBusy(supervisor, false);
        fail();
        if (state !== 'running' || restarts) return;
        void this.revive(service, workerState);
      });
    });
  }

  /** It goes on where it was. Tries until it works or the application ends. */
  private async revive(service: Service, formerState: string) {
    const name = `${service.name} service`;
    for (let isTold = false; ; isTold = true) {
      if (Date.now() - this.lastRevivalMs < SHORT_LIFE_MS) await sleep(REVIVAL_PAUSE_MS);
      if (this.isEnding) return;
      this.lastRevivalMs = Date.now();
      try {
        await this.spawnService(service, formerState);
        break;
      } catch (error) {
        if (!isTold) this.notify(LogLevels.ERROR, `The ${name} has stopped: ${getErrorMessage(error)}`);
      }
    }
    this.notify(LogLevels.WARN, [`The ${name} had stopped and was started again.`, service.gap].join(' '));
  }

  /** Holds a quit while a service writes a file for the user. False when the user would rather go on. */
  async finishWork() {
    const { shell, busy } = this;
    if (busy.size === 0) return true;
    const idle = new Promise<boolean>((resolve) => {
      this.whenIdle = () => resolve(true);
    });
    const inVain = sleep(LONGEST_UNSEEN_WORK_MS, true, { ref: false });
    if (shell.info.headless) return Promise.race([idle, inVain]);
    const box = shell.messageBox(null, {
      type: 'info',
      message: 'An export is still being written.',
      detail: 'The application closes as soon as the file is complete.',
      buttons: ['Quit now', 'Go on working'],
      cancelId: 1,
    });
    return Promise.race([idle, box.then(({ response }) => response === 0)]);
  }

  private setBusy(supervisor: ChildProcess, isBusy: boolean) {
    if (isBusy) this.busy.add(supervisor);
    else this.busy.delete(supervisor);
    if (this.busy.size === 0) this.whenIdle();
  }

  /** The last step of a quit: completes when no process below the host is left, or none that reacts. */
  async end() {
    this.isEnding = true;
    const ended = Promise.all(
      [...this.supervisors].map((supervisor) => {
        tellToQuit(supervisor);
        return new Promise((resolve) => supervisor.once('close', resolve));
      }),
    );
    const late = new AbortController();
    const isLate = sleep(this.longestEndMs, true, { signal: late.signal }).catch(() => false);
    await Promise.race([ended, isLate]);
    late.abort();
    if (!(await isLate)) return;
    for (const pid of [...this.processPIDs.values(), ...this.workerPIDs.values()].flat()) {
      if (isAlive(pid)) process.kill(pid, 'SIGKILL'); // suspended, as a rule: no other signal reaches it
    }
    // One that waits for a folder on a server that is switched off can't even be killed before that answers.
    await Promise.race([ended, sleep(LONGEST_DEATH_MS)]);
  }

  getBackendProcessInfo() {
    const { info } = this.shell;
    const names: ServiceName[] = ['Analyzer', 'API', 'Database'];
    return {
      appName: info.name,
      appVersion: info.version,
      mainProcessId: process.pid,
      processes: names.flatMap((name) =>
        (this.processPIDs.get(name) ?? []).filter(isAlive).map((pid) => ({ name, pid })),
      ),
      workerPIDs: Object.fromEntries([...this.workerPIDs].map(([name, pids]) => [name, pids.filter(isAlive)])),
    };
  }
}

function portTakenText(name: ServiceName, port = process.env[`VEXA_${name.toUpperCase()}_PORT`]) {
  return (
    `The ${name} service failed to start because port ${port} is already in use. ` +
    'The service will now attempt to start on another port. You may specify the first port to try by setting the ' +
    `VEXA_${name.toUpperCase()}_PORT environment variable using terminal.`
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

/** `onText` gets the pieces as they arrive, `onLine` whole lines, however they were cut. */
function readOutput(output: Readable, { onText, onLine }: { onText(text: string): void; onLine(line: string): void }) {
  let rest = '';
  output.setEncoding('utf8').on('data', (piece: string) => {
    onText(piece.trim());
    const lines = (rest + piece).split('\n');
    rest = lines.pop() ?? '';
    for (const line of lines) onLine(line);
  });
}

function tellToQuit(supervisor: ChildProcess) {
  const command: QuitCommand = { cmd: 'quit', code: false };
  supervisor.send(command, () => {}); // it may have ended by itself
}

function add(pids: Map<ServiceName, number[]>, name: ServiceName, pid: number) {
  const known = pids.get(name) ?? [];
  if (!known.includes(pid)) pids.set(name, [...known, pid]);
}

function remove(pids: Map<ServiceName, number[]>, name: ServiceName, pid: number) {
  const others = pids.get(name)?.filter((known) => known !== pid);
  if (others) pids.set(name, others);
}

/** Signal 0 is only a question. */
function isAlive(pid: number) {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}
