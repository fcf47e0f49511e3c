import type { FunctionId } from '~/shared/enums';

/** Thrown in a run that was stopped while it waited. It ends the run's work; nobody needs to catch it. */
class Stopped extends Error {}

/** An analyzer that gives no answer must not keep back the reset that would bring it round. */
const LONGEST_WAIT_MS = 10_000;

/** When others may go on: at the end of this work, however it ends, or when they have waited long enough: then with false. */
export function endOf(work: Promise<unknown>, longestMs = LONGEST_WAIT_MS) {
  return new Promise<boolean>((resolve) => {
    const timer = setTimeout(resolve, longestMs, false);
    const end = () => {
      clearTimeout(timer);
      resolve(true);
    };
    work.then(end, end);
  });
}

/** Under way: the work that `holdJobs` was called with. */
let hold: Promise<unknown> | undefined;

/**
 * Lets no poller or transfer go on until this work is done. While the analyzer restarts, or refuses to, nobody can tell
 * whether an answer still means anything: afterwards the jobs have been stopped, or they go on where they were.
 */
export async function holdJobs<Result>(work: () => Promise<Result>): Promise<Result> {
  const result = work();
  const latest = endOf(result).then(() => {
    if (hold === latest) hold = undefined;
  });
  hold = latest;
  return result;
}

/** The work of a job from one start to the next stop. */
export class Run {
  isOver = false;

  /**
   * What was waited for. Once the run has been stopped nothing behind this line happens any more, even when the job
   * has been started again since: late answers and timers are dropped here and nowhere else.
   */
  async wait<Value>(answer: Promise<Value> | Value): Promise<Value> {
    const [outcome] = await Promise.allSettled([answer]);
    while (hold) await hold;
    if (this.isOver) throw new Stopped();
    if (outcome.status === 'rejected') throw outcome.reason;
    return outcome.value;
  }

  pause(ms: number) {
    return this.wait(new Promise((resolve) => setTimeout(resolve, ms)));
  }

  /** Lets work of the run go on while its passes do. */
  aside(work: Promise<unknown>) {
    void follow(work);
  }

  /**
   * One pass after the other until the run is stopped. The pause counts from the end of a pass: a slow analyzer is asked
   * less often.
   */
  async repeat(pass: () => Promise<unknown>, pauseMs: number): Promise<never> {
    for (;;) {
      await this.wait(pass());
      await this.pause(pauseMs);
    }
  }
}

/** A poller or a transfer: something that is started, goes on by itself and can be stopped at any moment. */
export class Job {
  #run?: Run;

  get isRunning() {
    return this.#run !== undefined;
  }

  /** Begins the work at once; does nothing while the job runs. The job has stopped when the work is done. */
  start(work: (run: Run) => Promise<unknown>) {
    if (this.#run) return;
    const run = new Run();
    this.#run = run;
    void follow(work(run)).then(() => {
      if (this.#run === run) this.stop();
    });
  }

  stop() {
    if (this.#run) this.#run.isOver = true;
    this.#run = undefined;
  }
}

/** Like a request that can't be handled, an error in here must not end the worker and the hardware session with it. */
function follow(work: Promise<unknown>) {
  return work.catch((error: unknown) => {
    if (!(error instanceof Stopped)) console.error('A poller or transfer ended with an error:', error);
  });
}

/**
 * For a start of something that runs already. Its poller waits until the start has been answered: the first events of the
 * new run would be cleared away with those of the old one.
 */
export async function fetchNothingDuring<Answer>(start: Promise<Answer>, poller?: { isBeingRestarted: boolean }) {
  if (!poller) return start;
  poller.isBeingRestarted = true;
  try {
    return await start;
  } finally {
    poller.isBeingRestarted = false;
  }
}

/** One poller or transfer for each emulator. They stay when they are stopped, for the next start. */
export class JobsByFunction<One extends { stop(): unknown }> extends Map<FunctionId, One> {
  stop(id: FunctionId) {
    return this.get(id)?.stop() as ReturnType<One['stop']> | undefined;
  }

  stopAll() {
    for (const one of this.values()) one.stop();
  }
}
