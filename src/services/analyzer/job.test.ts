import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SDKCodes } from '~/shared/sdk-codes';
import { Job, type Run } from './job';
import { codeOf, SdkFailure } from './sdk-call';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** A poller that asks every 100 ms and gets its answer 30 ms later. */
function poller() {
  const job = new Job();
  const asked: number[] = [];
  const answered: number[] = [];
  let question = 0;
  const pass = async (run: Run) => {
    const number = ++question;
    asked.push(number);
    await run.wait(new Promise((resolve) => setTimeout(resolve, 30)));
    answered.push(number);
  };
  return { job, asked, answered, start: () => job.start((run) => run.repeat(() => pass(run), 100)) };
}

it.each([
  { moment: 'while an answer is due', ms: 10 },
  { moment: 'while it waits for its next pass', ms: 50 },
])('leaves one loop when it is stopped and started again $moment', async ({ ms }) => {
  const { job, asked, answered, start } = poller();
  start();
  start(); // runs already
  await vi.advanceTimersByTimeAsync(ms);
  job.stop();
  start();
  await vi.advanceTimersByTimeAsync(130 * 9 + 10);
  expect(asked).toHaveLength(1 + 10);
  expect(answered).toHaveLength(ms < 30 ? 9 : 10); // the answer that came after the stop is dropped
  expect(job.isRunning).toBe(true);

  job.stop();
  await vi.advanceTimersByTimeAsync(1000);
  expect(asked).toHaveLength(11);
  expect(job.isRunning).toBe(false);
});

it.each([
  { stopped: false, reported: [[SDKCodes.QEL_SDK_NOT_CONNECTED]] },
  { stopped: true, reported: [] },
])('reports the failures of a run only (stopped: $stopped)', async ({ stopped, reported }) => {
  const log = vi.spyOn(console, 'error');
  const job = new Job();
  const report = vi.fn();
  const failure = new SdkFailure(SDKCodes.QEL_SDK_NOT_CONNECTED, false);
  const ask = () => new Promise((_resolve, reject) => setTimeout(() => reject(failure), 30));
  job.start((run) => run.wait(ask()).catch((error) => report(codeOf(error))));
  if (stopped) job.stop();
  await vi.advanceTimersByTimeAsync(30);
  expect(report.mock.calls).toEqual(reported);
  expect(job.isRunning).toBe(false); // its work is done
  expect(log).not.toHaveBeenCalled();
});

it('ends with its work, and an error in it is logged', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const job = new Job();
  job.start(async () => JSON.parse('{'));
  await vi.advanceTimersByTimeAsync(0);
  expect(job.isRunning).toBe(false);
  expect(log).toHaveBeenCalledOnce();
});
