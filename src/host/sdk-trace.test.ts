import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Server } from 'socket.io';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { hubMessages } from '~/shared/messages';
import { emitSdkTraceWithAppend } from './sdk-trace';

let folder: string;
let hub: Server;
let received: unknown[][];
beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'vexa-trace-'));
  received = [];
  const http = createServer();
  hub = new Server(http);
  hub.on('connection', (client) => {
    client.on(hubMessages.VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND, (...args) => received.push(args));
  });
  await new Promise<void>((resolve) => http.listen(0, '127.0.0.1', resolve));
  vi.stubEnv('VEXA_ANALYZER_PORT', String((http.address() as AddressInfo).port));
});
afterEach(async () => {
  await hub.close();
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

it('names the file of this port in a folder that it makes', async () => {
  const tracingLogDirectory = join(folder, 'a/b');
  const traceFile = join(tracingLogDirectory, `vexa-analyzer-studio-${process.env.VEXA_ANALYZER_PORT}-sdk.txt`);
  await emitSdkTraceWithAppend({ tracingLevel: 4, tracingLogDirectory }, 1);
  await emitSdkTraceWithAppend({ tracingLevel: 4, tracingLogDirectory }, 0);
  await vi.waitFor(() => expect(received).toHaveLength(2));
  expect(received).toEqual([
    [4, traceFile, 1],
    [4, traceFile, 0],
  ]);
  expect(existsSync(tracingLogDirectory)).toBe(true);
  await vi.waitFor(() => expect(hub.sockets.sockets.size).toBe(0));
});

it('fails when the folder cannot be made or the hub is out of reach', async () => {
  const settings = { tracingLevel: 4, tracingLogDirectory: folder };
  const impossible = join(import.meta.filename, 'none'); // below a file
  await expect(emitSdkTraceWithAppend({ ...settings, tracingLogDirectory: impossible }, 0)).rejects.toThrow(
    `${impossible} could not be created`,
  );
  vi.stubEnv('VEXA_ANALYZER_PORT', '1');
  await expect(emitSdkTraceWithAppend(settings, 0, 50)).rejects.toThrow('could not be reached');
});
