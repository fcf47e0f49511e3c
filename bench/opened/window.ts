import type { ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright';
import { WebSocket } from 'ws';
import { freePort } from '../../test/processes';
import { connect, startApplication } from '../start';

/** Starts the application, with a folder and a hub of its own, and ends it when `use` is done. */
export async function withApplication<Result>(
  settings: NodeJS.ProcessEnv,
  use: (opened: OpenedWindow, folder: string, hubPort: number) => Promise<Result>,
) {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const [hubPort, debuggingPort] = [await freePort(), await freePort()];
  const application = startApplication(folder, debuggingPort, { VEXA_ANALYZER_PORT: String(hubPort), ...settings });
  try {
    return await use(await OpenedWindow.open(debuggingPort, application), folder, hubPort);
  } finally {
    application.kill('SIGKILL'); // some work is unsaved, and nobody is there to answer
    await pause(2000); // services and browser notice it
    rmSync(folder, { recursive: true, maxRetries: 10 });
  }
}

/** The window of a running application: for Playwright, and for measuring. */
class OpenedWindow {
  /** Another one after each measuring. */
  page!: Page;

  private constructor(
    private readonly debuggingPort: number,
    private readonly application: ChildProcess,
  ) {}

  static async open(debuggingPort: number, application: ChildProcess) {
    const opened = new OpenedWindow(debuggingPort, application);
    await opened.#connect();
    // The window keeps this size, while one that Playwright sets goes with its connection.
    const browser = await opened.page.context().newCDPSession(opened.page);
    const { windowId } = await browser.send('Browser.getWindowForTarget');
    await browser.send('Browser.setWindowBounds', { windowId, bounds: { width: 1920, height: 1080 } });
    return opened;
  }

  /**
   * Playwright is away meanwhile: it has the browser copy every message of the hub, which costs the page up to a twentieth
   * of its time.
   */
  async measure<Result>(look: (counters: Counters) => Promise<Result>) {
    await this.page.context().browser()!.close(); // ends only the connection
    const counters = await connectCounters(this.debuggingPort);
    const result = await look(counters);
    counters.close();
    await this.#connect();
    return result;
  }

  async #connect() {
    const browser = await connect(this.debuggingPort, this.application);
    this.page = browser.contexts()[0]!.pages()[0]!;
    this.page.on('dialog', () => {}); // the host answers them
  }
}

type Counters = Awaited<ReturnType<typeof connectCounters>>;

async function connectCounters(debuggingPort: number) {
  const targets = await (await fetch(`http://127.0.0.1:${debuggingPort}/json/list`)).json();
  const socket = new WebSocket(targets.find(({ type }: { type: string }) => type === 'page').webSocketDebuggerUrl);
  await once(socket, 'open');

  let lastId = 0;
  const send = (method: string, params: object = {}) =>
    // biome-ignore lint/suspicious/noExplicitAny: each method has its own answer
    new Promise<any>((resolve) => {
      const id = ++lastId;
      socket.on('message', function take(message) {
        const answer = JSON.parse(String(message)); // or an event, which is nobody's answer
        if (answer.id !== id) return;
        socket.off('message', take);
        resolve(answer.result);
      });
      socket.send(JSON.stringify({ id, method, params }));
    });

  async function read(wanted: string): Promise<number> {
    const { metrics } = await send('Performance.getMetrics');
    return metrics.find(({ name }: { name: string }) => name === wanted).value;
  }

  await send('Performance.enable', { timeDomain: 'threadTicks' });
  return {
    /** The share of the time in which the page itself works, without what other programs take from it. */
    async busyShare(seconds: number) {
      const [before, startMs] = [await read('ThreadTime'), performance.now()];
      await pause(seconds * 1000);
      return ((await read('ThreadTime')) - before) / ((performance.now() - startMs) / 1000);
    },
    async usedHeap() {
      await send('HeapProfiler.collectGarbage');
      return read('JSHeapUsedSize');
    },
    close: () => socket.close(),
  };
}
