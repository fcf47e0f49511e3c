import { spawn, spawnSync } from 'node:child_process';
import { closeSync, existsSync, mkdirSync, openSync, read, writeSync } from 'node:fs';
import { statfs } from 'node:fs/promises';

/**
 * Makes a folder that never answers, like one on a server that was switched off: a mounted file system that nobody serves.
 * The answer ends it, and with it all that waits there. Undefined where this is not allowed.
 */
export function makeSilentFolder(path: string) {
  return mountFolder(path)?.end;
}

/** Makes a folder that takes a new file, until it falls silent. Then it answers again only when told to. */
export function makeFailingFolder(path: string) {
  const mounted = mountFolder(path);
  if (!mounted) return undefined;
  let isSilent = false;
  const goOn = serve(mounted.server, () => isSilent);
  /** Ends with an answer: who waits for one that was taken can't be killed, and `ps` then waits for him. */
  const fallSilent = async () => {
    if (isSilent) return;
    isSilent = true;
    await statfs(path).catch(() => {});
  };
  return {
    fallSilent,
    async end() {
      await fallSilent();
      mounted.end();
    },
    answerAgain() {
      isSilent = false;
      goOn();
    },
  };
}

function mountFolder(path: string) {
  if (!existsSync('/dev/fuse')) return undefined;
  mkdirSync(path);
  const server = openSync('/dev/fuse', 'r+');
  const options = ['-i', '-t', 'fuse', '-o', 'fd=3,rootmode=40000,user_id=0,group_id=0', 'none', path];
  const { status } = spawnSync('mount', options, { stdio: ['ignore', 'ignore', 'ignore', server] });
  if (status !== 0) {
    closeSync(server);
    return undefined;
  }
  const guard = unmountAfterOurEnd(path);
  const end = () => {
    closeSync(server); // before, or the unmounting waits for an answer too
    spawnSync('umount', ['--lazy', path], { timeout: 10_000 });
    guard.kill();
  };
  return { server, end };
}

/** `afterOurEnd` would not notice it: killed while it waits for its own answer, a process keeps all its files open. */
function unmountAfterOurEnd(path: string) {
  const command = 'while grep -q "^State:.[^Z]" "/proc/$1/status"; do sleep 1; done; umount --force --lazy "$2"';
  const guard = spawn('sh', ['-c', command, 'sh', String(process.pid), path], { stdio: 'ignore', detached: true });
  guard.unref();
  return guard;
}

/** What the kernel asks of a file system, as far as writing a new file needs it. */
const LOOKUP = 1;
const GETATTR = 3;
const WRITE = 16;
const STATFS = 17;
const RELEASE = 18;
const FLUSH = 25;
const INIT = 26;
const CREATE = 35;

const REQUEST_HEADER_BYTES = 40;
const ROOT = 1n;
const FILE = 2n;
const NOT_FOUND = -2;
const UNKNOWN_REQUEST = -38;

/** Stops with the next question for the free room, if it is to. Other programs ask that too. */
function serve(server: number, isToStop: () => boolean) {
  const request = Buffer.alloc(200_000);
  let sizeBytes: number | undefined;

  const attributes = (node: bigint) => {
    const record = Buffer.alloc(88);
    record.writeBigUInt64LE(node, 0);
    record.writeBigUInt64LE(BigInt(sizeBytes ?? 0), 8);
    record.writeUInt32LE(node === ROOT ? 0o40755 : 0o100644, 60);
    record.writeUInt32LE(1, 64);
    return record;
  };
  const entry = () => {
    const record = Buffer.alloc(40);
    record.writeBigUInt64LE(FILE, 0);
    return Buffer.concat([record, attributes(FILE)]);
  };
  const answers: Record<number, () => Buffer | number> = {
    [INIT]() {
      const record = Buffer.alloc(64);
      record.writeUInt32LE(7, 0);
      record.writeUInt32LE(31, 4);
      record.writeUInt32LE(128 * 1024, 20);
      return record;
    },
    [LOOKUP]: () => (sizeBytes === undefined ? NOT_FOUND : entry()),
    [GETATTR]: () => Buffer.concat([Buffer.alloc(16), attributes(request.readBigUInt64LE(16))]),
    [CREATE]() {
      sizeBytes = 0;
      return Buffer.concat([entry(), Buffer.alloc(16)]);
    },
    [WRITE]() {
      const record = Buffer.alloc(8);
      record.writeUInt32LE(request.readUInt32LE(REQUEST_HEADER_BYTES + 16), 0);
      sizeBytes = Number(request.readBigUInt64LE(REQUEST_HEADER_BYTES + 8)) + record.readUInt32LE(0);
      return record;
    },
    [FLUSH]: () => Buffer.alloc(0),
    [RELEASE]: () => Buffer.alloc(0),
  };

  const next = () =>
    read(server, request, 0, request.length, null, (error) => {
      if (!error) answerRequest();
    });
  const answerRequest = () => {
    const kind = request.readUInt32LE(4);
    const answer = answers[kind]?.() ?? UNKNOWN_REQUEST;
    const content = typeof answer === 'number' ? Buffer.alloc(0) : answer;
    const header = Buffer.alloc(16);
    header.writeUInt32LE(header.length + content.length, 0);
    header.writeInt32LE(typeof answer === 'number' ? answer : 0, 4);
    request.copy(header, 8, 8, 16);
    writeSync(server, Buffer.concat([header, content]));
    if (kind !== STATFS || !isToStop()) next();
  };
  next();
  return next;
}
