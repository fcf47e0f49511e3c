import { type ChildProcess, spawn } from 'node:child_process';
import { missSigns } from '~/node/sign-of-life';
import { FORMER_STATE_VARIABLE, type QuitCommand, type ServiceProcessMessage } from '~/node/supervisor';
import type { HostLog } from './log';

export type ServiceName = 'Analyzer' | 'API' | 'Database';

export interface Service {
  name: ServiceName;
  /** The supervisor program. */
  program: string;
  /** Its supervisor starts a fresh worker after a crash. */
  restarts?: boolean;
  /** What the user reads when the host has started the service again, as it does where the supervisor does not. */
  gap?: string;
}

/** One supervisor with its workers, from the start to the end. What it writes goes into the log. */
export class ServiceRun {
  readonly supervisor: ChildProcess;
  /**
   * Completes with the end of the output, not with the supervisor's exit: a worker that hangs does not notice that its
   * supervisor has gone, and holds the output open.
   */
  readonly ended: Promise<unknown>;
  readonly #workers = new Set<number>();
  #errors = '';

  constructor(
    readonly service: Service,
    formerState: string,
    private readonly log: Pick<HostLog, 'write'>,
    longestSilenceS?: number,
  ) {
    this.supervisor = spawn(process.execPath, [service.program], {
      env: { ...process.env, [FORMER_STATE_VARIABLE]: formerState },
      stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
      detached: true, // an interrupt at the terminal is for the host alone, which still needs the services for a while
      windowsHide: true,
    });
    this.ended = new Promise((resolve) => this.supervisor.once('close', resolve));
    this.#logOutput();
    this.#missSigns(longestSilenceS);
    this.supervisor.on('message', (message: ServiceProcessMessage) => this.#follow(message));
  }

  #logOutput() {
    const { supervisor, log } = this;
    const { name } = this.service;
    supervisor.stdout!.setEncoding('utf8').on('data', (text: string) => {
      log.write('info', `${name} server: ${text.trim()}`);
    });
    supervisor.stderr!.setEncoding('utf8').on('data', (text: string) => {
      log.write('warn', `${name} server (stderr): ${text.trim()}`);
      this.#errors = (this.#errors + text).slice(-MOST_ERROR_CHARACTERS);
    });
    supervisor.on('exit', (code, signal) => {
      const end = `exited ${code || 'no code'}, ${signal || 'no signal'}`;
      log.write('info', `${name} process with PID ${supervisor.pid} ${end}`);
    });
  }

  #missSigns(longestSilenceS?: number) {
    const signs = missSigns(() => {
      this.log.write('error', `${this.service.name} server: has stopped reacting`);
      this.kill();
    }, longestSilenceS);
    this.supervisor.on('message', ({ type }: ServiceProcessMessage) => type === 'SIGN_OF_LIFE' && signs.sign());
    for (const event of ['error', 'close']) this.supervisor.on(event, signs.stop);
  }

  #follow(message: ServiceProcessMessage) {
    switch (message.type) {
      case 'analyzer-online':
      case 'WORKER_PID':
        this.#workers.add(message.pid);
        break;
      case 'WORKER_EXITED':
        this.log.write('error', `${this.service.name} server: stopped. Error: ${message.death}`);
        this.#workers.delete(message.pid);
        if (!this.service.restarts) this.quit(); // nothing is left to supervise
        break;
    }
  }

  get pids() {
    const { pid } = this.supervisor;
    return { supervisor: pid && isAlive(pid) ? [pid] : [], workers: [...this.#workers].filter(isAlive) };
  }

  quit() {
    const command: QuitCommand = { cmd: 'quit', code: false };
    this.supervisor.send(command, () => {}); // it may have ended by itself
  }

  /** Ends suspended processes too, which no other signal reaches: such a worker would outlive its supervisor. */
  kill() {
    for (const pid of [...this.pids.workers, ...this.pids.supervisor]) process.kill(pid, 'SIGKILL');
  }

  /** What the last worker had to say before it died, in a line. */
  get lastWords() {
    const said = this.#errors.split(/^Worker \d+ died with .*$/m);
    if (said.length > 1) said.pop(); // the supervisor's own words
    const lines = said.at(-1)!.trim().split('\n');
    return lines.find((line) => line.includes('Error')) ?? (lines.at(-1) || undefined);
  }
}

const MOST_ERROR_CHARACTERS = 10_000;

/** Signal 0 is only a question. */
function isAlive(pid: number) {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}
