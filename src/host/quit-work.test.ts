/*
 * Checks how PageQuitWork settles the project and then the analyzer, with a fake shell in place of
 * a real window and a silence limit of 50 ms. setUp has already begun a quit when it returns, so a
 * test starts with the project request sent and plays the page's or the user's part from there.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { FakeShell } from '~/platform/shell/shell.fake';
import { QUIT_REFUSED, QUIT_WORK_DONE } from '~/shared/quit-work';
import { PageQuitWork } from './quit-work';
import { type RescueTools, rescueWindow } from './window-rescue';

/** Disconnects the analyzer where the page doesn't. */
const disconnect = vi.fn(async () => {});
// Without void, the mock would be returned, and Vitest calls a function returned from beforeEach
// as cleanup.
beforeEach(() => void disconnect.mockClear());

function setUp(hasUnsavedChanges = false) {
  const host = new FakeShell();
  const quitWork = new PageQuitWork(host.shell, { hasUnsavedChanges, isListening: true }, 50, disconnect);
  let isFinished = false;
  const finished = quitWork.finish(host.window).finally(() => {
    isFinished = true;
  });
  return { host, quitWork, finished, isFinished: () => isFinished };
}

it('waits until the project is settled, and then the analyzer disconnected', async () => {
  const { host, quitWork, finished, isFinished } = setUp();
  expect(quitWork.finish(host.window)).toBe(quitWork.finish(host.window));
  expect(host.sent).toEqual([['app-quit']]); // once, however often the user closes
  await host.call(QUIT_WORK_DONE, 'project');
  await vi.waitFor(() => expect(host.sent).toEqual([['app-quit'], ['app-quit-device']]));
  expect(isFinished()).toBe(false);
  await host.call(QUIT_WORK_DONE, 'device');
  expect(await finished).toBe(true);
  expect(disconnect).not.toHaveBeenCalled();
});

it('leaves the analyzer alone when the user would rather go on', async () => {
  const { host, finished } = setUp();
  // A refusal counts only while the project is being settled, and it ends the quit before the
  // device request.
  await host.call(QUIT_REFUSED);
  expect(await finished).toBe(false);
  expect(host.sent).toEqual([['app-quit']]);
});

it('has all the time while a question is open, and little for a silent page', async () => {
  const { quitWork, finished, isFinished } = setUp();
  // 120 ms is more than twice the silence limit, so the quit would have finished by now if an open
  // question did not stop the timer.
  await quitWork.during(() => new Promise((resolve) => setTimeout(resolve, 120)));
  expect(isFinished()).toBe(false);
  await finished;
});

it('leaves it to the user whether a busy page has to finish', async () => {
  const { host, finished, isFinished } = setUp(true);
  await vi.waitFor(() => expect(host.boxes.length).toBeGreaterThan(1)); // "Wait", then asked again
  expect(isFinished()).toBe(false);
  // Button 1 is "Quit without saving". It gives the page up, so the device request is skipped and
  // the host disconnects the analyzer itself.
  host.pressedButton = 1;
  await finished;
  expect(disconnect).toHaveBeenCalledOnce();
});

it('asks the page again when a quit without it has been called off', async () => {
  const { host, quitWork, finished } = setUp(true);
  quitWork.giveUp();
  await finished;
  // Until this clears the given-up state, finish would pass over the page without sending
  // anything.
  quitWork.callOff();
  host.sent.length = 0;
  void quitWork.finish(host.window);
  expect(host.sent).toEqual([['app-quit']]);
});

it('shows one box about a window that hangs, until it reacts again', () => {
  const { host, quitWork } = setUp();
  const open = new Set<string>();
  // This box stays open until its signal aborts, so the set holds just the messages on screen.
  host.shell.messageBox = (_window, { message, cancelId = 0 }, closing) =>
    new Promise((resolve) => {
      open.add(message);
      closing?.addEventListener('abort', () => {
        open.delete(message);
        resolve({ response: cancelId });
      });
    });
  rescueWindow(host.window, { quitWork, shell: host.shell } as unknown as RescueTools);
  host.fire('unresponsive');
  void quitWork.hangBox.ask({ message: 'Quit all the same?' });
  expect([...open]).toEqual(['Quit all the same?']);
  host.fire('responsive');
  expect([...open]).toEqual([]);
});

it('does not wait for a page that has gone', async () => {
  const { host, finished } = setUp();
  host.fire('pageGone');
  await finished;

  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(host.page, 'send').mockImplementation(() => {
    throw new Error('The page has gone.');
  });
  const page = { hasUnsavedChanges: true, isListening: true };
  // With a limit of 60 seconds, only the failed send can end the wait in time.
  await new PageQuitWork(host.shell, page, 60_000, disconnect).finish(host.window);
  // One call comes from each of the two quits in this test.
  expect(disconnect).toHaveBeenCalledTimes(2);
  expect(console.log).toHaveBeenCalledWith('Could not send APP_QUIT (window already closing):', 'The page has gone.');
});
