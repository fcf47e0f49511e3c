import { randomUUID } from 'node:crypto';
import type Protocol from 'devtools-protocol/types/protocol';
import { decodeText, explainFileError, findFile, readUserFile, replaceFile } from '~/node/user-files';
import type { Page } from './interface';
import type { Session } from './protocol';
import { type BridgeSetup, type HostMessage, type PageCall, pack } from './wire';

export type AnswerPage = (sender: Page, channel: string, args: unknown[]) => unknown;

/** The bridge's script, and what it finds when it starts. */
export interface Bridge {
  source: string;
  setup: Omit<BridgeSetup, 'channel'>;
}

/** The host's end of the bridge: messages in both directions, and file calls for which the page waits. */
export class PageLink implements Page {
  /** Unknown to the page's own scripts until the bridge has taken it away from them. */
  readonly #channel = `host-${randomUUID()}`;
  #gone = false;

  constructor(
    private readonly session: Session,
    private readonly answer: AnswerPage,
  ) {}

  /** From the next page on, the bridge runs before the page's own scripts. */
  async install({ source, setup }: Bridge) {
    const { session } = this;
    const complete: BridgeSetup = { ...setup, channel: this.#channel };
    session.on('Runtime.bindingCalled', ({ name, payload }) => {
      if (name === this.#channel) void this.#take(JSON.parse(payload) as PageCall);
    });
    session.on('Fetch.requestPaused', (request) => void this.#answerFileCall(request));
    await Promise.all([
      session.send('Runtime.enable'), // else new pages don't get the binding
      session.send('Runtime.addBinding', { name: this.#channel }),
      session.send('Fetch.enable', { patterns: [{ urlPattern: setup.filesAddress }] }),
      session.send('Page.addScriptToEvaluateOnNewDocument', {
        source: `{const bridgeSetup=${JSON.stringify(complete)};\n${source}}`,
      }),
    ]);
  }

  send(channel: string, ...args: unknown[]) {
    if (this.#gone) throw new Error('The page has gone.');
    this.#post({ channel, args: pack(args) });
  }

  end() {
    this.#gone = true;
  }

  async #take({ id, channel, args }: PageCall) {
    try {
      const result = await this.answer(this, channel, Array.from(args));
      if (id) this.#post({ id, result });
    } catch (error) {
      if (id) this.#post({ id, failure: readFailure(error) });
      else console.error(`Message "${channel}" of the page failed:`, error);
    }
  }

  #post(message: HostMessage) {
    const expression = `globalThis[${JSON.stringify(this.#channel)}]?.(${JSON.stringify(message)})`;
    // A page that closes meanwhile needs no message any more.
    this.session.send('Runtime.evaluate', { expression, silent: true }).catch(() => {});
  }

  async #answerFileCall({ requestId, request }: Protocol.Fetch.RequestPausedEvent) {
    const parts = request.postDataEntries?.map((entry) => Buffer.from(entry.bytes ?? '', 'base64')) ?? [];
    const answer = await callFile(Buffer.concat(parts).toString()).then(
      (result) => ({ result }),
      (error) => ({ failure: readFailure(error) }),
    );
    const body = Buffer.from(JSON.stringify(answer)).toString('base64');
    await this.session.send('Fetch.fulfillRequest', { requestId, responseCode: 200, body }).catch(() => {});
  }
}

/** The page stands still meanwhile: a large file would hold it up, and so would a folder that does not answer. */
const MAX_READ_BYTES = 16 * 2 ** 20;
const LONGEST_WAIT_MS = 5_000;

const FILE_CALLS: Record<string, (path: string, ...args: never[]) => Promise<unknown>> = {
  exists: async (path) => (await findFile(path, LONGEST_WAIT_MS)) !== undefined,
  readFileContent: async (path, encoding?: BufferEncoding) => {
    const limits = { mostBytes: MAX_READ_BYTES, longestWaitMs: LONGEST_WAIT_MS };
    const content = await readUserFile(path, limits).catch((error) => {
      throw new Error(explainFileError(error, path), { cause: error });
    });
    return encoding ? decodeText(content, encoding) : { bytes: content.toString('base64') };
  },
  writeFileContent: (path, data: string | { bytes: string }, options?: { encoding?: BufferEncoding }) => {
    const content = typeof data === 'string' ? Buffer.from(data, options?.encoding) : Buffer.from(data.bytes, 'base64');
    return replaceFile(path, content, LONGEST_WAIT_MS);
  },
};

async function callFile(text: string) {
  const { name, args } = JSON.parse(text) as { name: string; args: [string, ...never[]] };
  return FILE_CALLS[name]!(...args);
}

function readFailure(error: unknown) {
  const { message, code } = error instanceof Error ? (error as NodeJS.ErrnoException) : { message: String(error) };
  return { message, code };
}
