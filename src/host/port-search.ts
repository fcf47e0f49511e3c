import { getErrorMessage } from '~/node/error-message';
import type { MessageBoxOptions } from '~/platform/shell/interface';
import { DEFAULT_ANALYZER_PORT, DEFAULT_API_PORT } from '~/shared/constants';
import { ServiceFailure } from './service-processes';
import type { Service } from './service-run';

const MOST_PORTS = 5;

export interface PortSearch {
  service: Service;
  variable: 'VEXA_ANALYZER_PORT' | 'VEXA_API_PORT';
  defaultPort: number;
  /** How messages to the user name the service and its port. */
  words: { attempt: string; name: string; port: string };
}

export const ANALYZER_PORT = {
  variable: 'VEXA_ANALYZER_PORT',
  defaultPort: DEFAULT_ANALYZER_PORT,
  words: { attempt: 'analyzer', name: 'Analyzer', port: 'analyzer port' },
} as const;

export const API_PORT = {
  variable: 'VEXA_API_PORT',
  defaultPort: DEFAULT_API_PORT,
  words: { attempt: 'API', name: 'API', port: 'API port' },
} as const;

export interface PortSearchTools {
  spawnService: (service: Service) => Promise<void>;
  /** Shows the user a box when there is time for it. */
  tell: (box: MessageBoxOptions) => void;
}

/**
 * Starts a service on the first free port from the one that the environment names. The variable holds the port in use
 * afterwards, for every process that is started from then on.
 */
export async function spawnOnFreePort(
  { service, variable, defaultPort, words }: PortSearch,
  { spawnService, tell }: PortSearchTools,
) {
  const first = readPort(process.env[variable]) ?? defaultPort;
  const last = first + MOST_PORTS - 1;
  for (let port = first; port <= last; port++) {
    console.log(`Trying to start ${words.attempt} on port ${port}.`);
    process.env[variable] = String(port);
    try {
      await spawnService(service);
    } catch (error) {
      if (error instanceof ServiceFailure) throw error;
      console.error(getErrorMessage(error));
      continue;
    }
    if (port !== first) {
      tell({
        type: 'info',
        buttons: ['Ok'],
        message: 'Information',
        detail:
          `The ${words.name} server tried to start on the port ${first}, but it was being used. ` +
          `The service instead started on ${port}. ${advice(words.port, variable)}`,
      });
    }
    return;
  }
  console.log(
    `Tried ${MOST_PORTS} different ports for the ${words.name} and all were being used. ` +
      `The ${words.name} is not able to start.`,
  );
  throw new Error(`Tried ports ${first} to ${last} but no ports were available. ${advice(words.port, variable)}`);
}

function advice(port: string, variable: string) {
  const guide = 'Read more about doing this in the User Guide, under "When a port is taken".';
  return `Please set the ${port} environment variable, ${variable}. ${guide}`;
}

function readPort(text: string | undefined) {
  const port = Number(text);
  return Number.isInteger(port) && port > 0 && port < 65_536 ? port : undefined;
}
