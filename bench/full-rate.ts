import { fork } from 'node:child_process';
import { once } from 'node:events';
import { resolve } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { io, type Socket } from 'socket.io-client';
import { defaultMonitorPMVexaA2 } from '~/shared/analyzers';
import { AnalyzerType, FunctionId, MonitorEventMarker, MonitorOperationModes, NetworkType } from '~/shared/enums';
import { NEW_EVENT_SESSION } from '~/shared/event-markers';
import type { ClientToHubEvents, HubToClientEvents } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import type { MonitorSettings } from '~/shared/project';
import type { Bench } from '../scripts/bench.mjs';
import { type Kind, serve, type Usage } from './full-rate/service';

/** Bus events that one answer of the analyzer holds at most. */
const FULL_ANSWER = 1024;

/** Events of every kind at the full rate, from the SDK layer to a client of the hub. */
const bench: Bench = async ({ seconds = 60 }) => {
  const service = fork(fileURLToPath(import.meta.url), {
    env: {
      ...process.env,
      BENCH_SERVICE: 'true',
      SIMULATED_BUS_EVENTS_PER_SECOND: 'full',
      VEXA_ANALYZER_PORT: '0',
    },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  });
  const port = await new Promise((listening) => {
    service.stdout!.on('data', (text: Buffer) => {
      const line = /listening on port (\d+)/.exec(text.toString());
      if (line) listening(line[1]);
    });
  });
  const client: Socket<HubToClientEvents, ClientToHubEvents> = io(`http://127.0.0.1:${port}`);
  const usage = async (): Promise<Usage> => {
    service.send('usage');
    while (true) {
      const [message] = await once(service, 'message');
      if ('handedOut' in message) return message; // the service also says how it stands
    }
  };

  const counts = countEvents(client);
  await startMonitor(client);
  while (counts.bus.rows.last === 0) await pause(10);

  const [before, startMs] = [await usage(), performance.now()];
  await pause(seconds * 1000);
  const [after, endMs] = [await usage(), performance.now()];
  // Whatever was handed out until now has to arrive.
  const missing = () => (Object.keys(counts) as Kind[]).filter((kind) => counts[kind].raw.last < after.handedOut[kind]);
  for (let waitedMs = 0; missing().length > 0 && waitedMs < 5000; waitedMs += 10) await pause(10);

  client.close();
  service.disconnect();
  const took = (endMs - startMs) / 1000;
  const busEvents = after.handedOut.bus - before.handedOut.bus;
  const all = Object.entries(counts) as [Kind, (typeof counts)[Kind]][];
  return [
    ...all.map(([kind, { rows, raw }]) => ({
      what: `${kind} events lost or doubled, of ${after.handedOut[kind]}`,
      ratio: (rows.faults + raw.faults + Math.max(0, after.handedOut[kind] - raw.last)) / after.handedOut[kind],
      atMost: 0,
    })),
    {
      what: 'bus events in an answer, of the most that fit',
      ratio: busEvents / ((after.busAnswers - before.busAnswers) * FULL_ANSWER),
      atLeast: 1,
    },
    {
      what: `time of the service at ${Math.round(busEvents / took)} bus events a second, of one core`,
      ratio: (after.cpuSeconds - before.cpuSeconds) / took,
      atMost: 1,
    },
  ];
};
export default bench;

/** This file is the program of the service too. */
if (process.env.BENCH_SERVICE) await serve();

/** Follows the numbers that the SDK layer gave the events. */
class Sequence {
  last = 0;
  faults = 0;

  follow(numbers: number[]) {
    for (const number of numbers) {
      if (number !== this.last + 1) this.faults += Math.max(1, Math.abs(number - this.last - 1));
      this.last = number;
    }
  }
}

function countEvents(client: Socket<HubToClientEvents, ClientToHubEvents>) {
  const count = (rowsKey: keyof HubToClientEvents, rawKey: keyof HubToClientEvents) => {
    const sequences = { rows: new Sequence(), raw: new Sequence() };
    client.on(rowsKey, ((_session: number, rows: { frame: number; message: string }[]) => {
      sequences.rows.follow(rows.filter(({ message }) => message !== NEW_EVENT_SESSION).map(({ frame }) => frame));
    }) as never);
    client.on(rawKey, ((events: { frameNum: number; marker: MonitorEventMarker }[]) => {
      const captured = events.filter(({ marker }) => marker !== MonitorEventMarker.NEW_CAPTURE_MARKER);
      sequences.raw.follow(captured.map(({ frameNum }) => frameNum));
    }) as never);
    return sequences;
  };
  return {
    bus: count(ipcMessage.VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED, ipcMessage.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW),
    SPI: count(
      ipcMessage.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RETRIEVED,
      ipcMessage.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW,
    ),
    Ethernet: count(
      ipcMessage.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RETRIEVED,
      ipcMessage.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW,
    ),
    mailbox: count(
      ipcMessage.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RETRIEVED,
      ipcMessage.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW,
    ),
  };
}

async function startMonitor(client: Socket<HubToClientEvents, ClientToHubEvents>) {
  const found = new Promise<void>((done) => {
    client.once(ipcMessage.VEXA_ANALYZER_DEVICE_FOUND, ({ devices }) => {
      const device = devices.find(({ analyzerType }) => analyzerType === AnalyzerType.VexaA_20)!;
      client.once(ipcMessage.VEXA_ANALYZER_DEVICE_CONNECTED, () => done());
      client.emit(ipcMessage.VEXA_ANALYZER_DEVICE_CONNECT, device);
    });
  });
  client.emit(ipcMessage.VEXA_ANALYZER_DEVICE_FIND);
  await found;
  const settings = {
    pm: defaultMonitorPMVexaA2,
    nextNodeId: 0,
    mode: MonitorOperationModes.QEL_ANALYZER_POST_DISCOVERY,
    networkCfgFileLocation: resolve('extras/vxsdk/examples/network.json'),
    projectBasePath: '',
  } as MonitorSettings;
  client.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_START, FunctionId.BusMonitor, settings, NetworkType.Vexa_20);
}
