/**
 * Every background service is one program that runs twice: the host starts it as a supervisor, and the supervisor
 * starts it once more as its worker, which does the service's work. Nobody outlives the process above it.
 */
import cluster, { type Worker } from 'node:cluster';
import { giveSigns, giveSignsFromThread, missSigns } from './sign-of-life';

/** A worker that is still busy this long after it was told to end hangs. */
const LONGEST_END_MS = 10_000;

export interface ServiceProgram {
  supervisorTitle: string;
  workerTitle: string;
  /** Absent for a service whose supervisor ends with its worker: the host then starts both again. */
  restart?: RestartPolicy;
  /** Seconds until a worker that gives no sign of life is taken for hung. */
  longestSilenceS?: number;
  /** For a worker that may be busy for minutes without a turn of its loop, and is healthy: what the user reads then. */
  busyNotice?: string;
  /** Loads the service; called in the worker only. */
  serve: () => Promise<unknown>;
}

export interface RestartPolicy {
  /** Counted over the whole run of the application, however far apart the crashes are. */
  maxRestarts: number;
  delayMs: number;
}

/** What a supervisor tells the host. */
export type ServiceProcessMessage =
  | { type: 'analyzer-online'; pid: number }
  | { type: 'WORKER_PID'; pid: number }
  | { type: 'analyzer-crashed'; code: number | null; signal: string | null; pid: number }
  /** `death`: in the words of the supervisor's own output. */
  | { type: 'WORKER_EXITED'; pid: number; death: string }
  | { type: 'analyzer-max-restart-reached'; maxRestarts: number }
  | SignOfLife
  | WorkerMessage;

/** From a worker to its supervisor, and from a supervisor to the host. */
interface SignOfLife {
  type: 'SIGN_OF_LIFE';
}

/** What a worker tells the host through its supervisor. */
export type WorkerMessage =
  | { type: 'READY' }
  /** Its last word: the host may try another port. */
  | { type: 'PORT_TAKEN' }
  /** For the user to read. */
  | { type: 'NOTICE'; text: string; isProblem: boolean }
  /** `isBusy`: it is at work that should not be cut off. `state`: what a successor needs should this worker die. */
  | { type: 'STATE'; isBusy: boolean; state: string };

/** The last state that a dead worker has reported, for the one that takes its place; else empty. */
export const FORMER_STATE_VARIABLE = 'VEXA_FORMER_STATE';

/** What the host tells a supervisor. */
export interface QuitCommand {
  cmd: 'quit';
  code: false;
}

/** Descriptor that takes the signs of life of a thread, which has no channel of its own. */
const SIGN_PIPE = 4;

export function runService(program: ServiceProgram) {
  const isSupervisor = cluster.isPrimary;
  const { busyNotice, longestSilenceS } = program;
  giveSigns(() => report({ type: 'SIGN_OF_LIFE' }), longestSilenceS);
  if (busyNotice && !isSupervisor) giveSignsFromThread(SIGN_PIPE, longestSilenceS);
  if (isSupervisor) return supervise(program);
  process.title = program.workerTitle;
  return program.serve();
}

function supervise({ supervisorTitle, workerTitle, restart, busyNotice, longestSilenceS }: ServiceProgram) {
  process.title = supervisorTitle;
  // The supervisor opens the worker's port on every system, so that a taken port reads the same everywhere.
  cluster.schedulingPolicy = cluster.SCHED_RR;
  cluster.setupPrimary({
    stdio: ['inherit', 'inherit', 'inherit', 'ipc', 'pipe'],
    windowsHide: true, // a console window of its own could be closed, and the service with it
  });
  let restartAttempts = 0;
  let worker: Worker | undefined;
  let isWorkerReady = false;
  let isEnding = false;

  process.on('message', (message: Partial<QuitCommand> | null) => {
    console.log(`Process ${process.pid} received message ${JSON.stringify(message)}`);
    if (message?.cmd === 'quit') end();
  });
  process.on('disconnect', end); // the host has gone without a word
  startWorker();

  /** The worker takes the end of its channel for the end of its supervisor, and ends in the ordinary way. */
  function end() {
    if (!worker) process.exit(0);
    if (isEnding) return;
    isEnding = true;
    // One that still starts fails loudly without its channel, and has nothing to lose.
    if (!isWorkerReady) worker.process.kill('SIGKILL');
    else if (worker.process.connected) worker.process.disconnect();
    setTimeout(() => worker?.process.kill('SIGKILL'), LONGEST_END_MS);
  }

  function startWorker() {
    worker = cluster.fork();
    isWorkerReady = false;
    const pid = worker.process.pid ?? 0;
    if (restart) console.log(`Started analyzer worker ${pid}`);
    worker.on('error', () => {}); // of a message that it did not live to get; its exit follows
    worker.on('online', () => {
      console.log(`Worker ${pid} is online`);
      report({ type: restart ? 'analyzer-online' : 'WORKER_PID', pid });
    });
    const life = missSigns(() => {
      console.error(`${workerTitle} has stopped reacting.`);
      worker?.process.kill('SIGKILL');
    }, longestSilenceS);
    const signs = worker.process.stdio[SIGN_PIPE]!;
    signs.on('data', life.sign);
    const loop = busyNotice
      ? missSigns(() => {
          // One that hangs gives no further sign: it is not just busy.
          signs.once('data', () => report({ type: 'NOTICE', text: busyNotice, isProblem: false }));
        }, longestSilenceS)
      : life;
    worker.on('message', (message: SignOfLife | WorkerMessage) => {
      if (message.type === 'READY') isWorkerReady = true;
      if (message.type === 'SIGN_OF_LIFE') loop.sign();
      else report(message);
    });
    worker.on('exit', (code: number | null, signal: string | null) => {
      life.stop();
      loop.stop();
      if (isEnding) process.exit(0);
      worker = undefined;
      const death = `Worker ${pid} died with ${describeEnd(code, signal)}`;
      console.error(death);
      if (restart) report({ type: 'analyzer-crashed', code, signal, pid });
      report({ type: 'WORKER_EXITED', pid, death });
      if (restart) startAgain(restart);
    });
  }

  function startAgain({ maxRestarts, delayMs }: RestartPolicy) {
    restartAttempts += 1;
    if (restartAttempts <= maxRestarts) {
      console.log(`Restarting analyzer worker... (attempt ${restartAttempts} of ${maxRestarts})`);
      setTimeout(startWorker, delayMs);
    } else {
      console.error(`Max restart attempts (${maxRestarts}) reached. Analyzer worker will not be restarted.`);
      report({ type: 'analyzer-max-restart-reached', maxRestarts });
    }
  }
}

function describeEnd(code: number | null, signal: string | null) {
  return `code: ${code || 'no code'} and signal: ${signal || 'no signal'}`;
}

/** To the process above this one. Started by hand, a service has nobody to report to. */
export function report(message: ServiceProcessMessage, onSent = () => {}) {
  if (process.connected) process.send!(message, undefined, undefined, onSent);
  else onSent();
}
