/** The analyzer service, whose SDK layer numbers the events that it hands out, so that a client can tell any that are missing. */
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';

export interface Usage {
  cpuSeconds: number;
  /** Answers to the fetches of bus events so far. */
  busAnswers: number;
  /** Events so far, by kind. */
  handedOut: Record<Kind, number>;
}

export type Kind = keyof typeof FETCHES;

const FETCHES = {
  bus: 'vexaa2_sdk_monitor_log_get',
  SPI: 'vexaa2_sdk_monitor_spi_log_get',
  Ethernet: 'vexaa2_sdk_monitor_enet_log_get',
  mailbox: 'vexaa2_sdk_monitor_mbox_log_get',
} as const;

type Fetch = typeof sdk.vexaa2_sdk_monitor_log_get;

export async function serve() {
  const handedOut = { bus: 0, SPI: 0, Ethernet: 0, mailbox: 0 };
  let busAnswers = 0;
  const functions = sdk as unknown as Record<string, Fetch>;
  for (const [kind, name] of Object.entries(FETCHES) as [Kind, string][]) {
    const fetch = functions[name]!;
    functions[name] = (done, ...args) =>
      fetch(
        (status, blocks) => {
          if (kind === 'bus') busAnswers++;
          for (const event of blocks?.flatMap(({ events = [] }) => events) ?? []) event.frameNum = ++handedOut[kind];
          done(status, blocks);
        },
        ...args,
      );
  }
  process.on('message', () => {
    const { user, system } = process.cpuUsage();
    process.send!({ cpuSeconds: (user + system) / 1e6, busAnswers, handedOut } satisfies Usage);
  });
  process.on('disconnect', () => process.exit());
  await import('~/services/analyzer/server');
}
