import type { FunctionId } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { listenToHub } from './listen';

/** The event database answers each kind of export with a message of its own. */
const RESULTS = [
  'VEXA_ANALYZER_DBASE_EXPORT_EVENT_RESULT',
  'VEXA_ANALYZER_DBASE_EXPORT_SPI_EVENT_RESULT',
  'VEXA_ANALYZER_DBASE_EXPORT_ENET_EVENT_RESULT',
  'VEXA_ANALYZER_DBASE_EXPORT_MAILBOX_EVENT_RESULT',
  'VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT',
] as const;

export function listenToExports(take: (...result: HubReports[(typeof RESULTS)[number]]) => void) {
  return listenToHub(Object.fromEntries(RESULTS.map((key) => [key, take])));
}

/** By function: into which folder the window has asked for an export whose result is still to come. */
export const awaitedExports = new Map<FunctionId, string>();
