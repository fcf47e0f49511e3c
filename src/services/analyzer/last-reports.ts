import { FunctionId } from '~/shared/enums';
import type { LastReport } from '~/shared/hub-reports';
import { findMatter, REGISTER_SEQUENCE } from '~/shared/last-reports';
import { hubMessages } from '~/shared/messages';
import type { Hub } from './requests';

/** By function and matter; the newest stands last. */
const reports = new Map<string, { id: FunctionId; matter: string; report: LastReport }>();

/** Whose reports are over when it begins anew. */
const BEGINNINGS: Record<string, (answer: { id: FunctionId }) => FunctionId> = {
  [hubMessages.VEXA_ANALYZER_DEVICE_CONNECTED]: () => FunctionId.AllFunction,
  [hubMessages.VEXA_ANALYZER_MONITOR_FULL_STARTED]: () => FunctionId.BusMonitor,
  [hubMessages.VEXA_ANALYZER_BMSA_SESSION_CONNECTED]: () => FunctionId.BusMonitor,
  [hubMessages.VEXA_ANALYZER_EMULATOR_CONNECTED]: ({ id }) => id,
};

/** Keeps what everybody is told, for clients that miss it. */
export function keepLastReports(hub: Hub) {
  const emit = hub.emit.bind(hub) as (...report: LastReport) => boolean;
  hub.emit = (...report: LastReport) => {
    keep(report);
    return emit(...report);
  };
}

function keep(report: LastReport) {
  const begun = BEGINNINGS[report[0]]?.(report[1] as { id: FunctionId });
  if (begun !== undefined) for (const [key, { id }] of reports) if (id === begun) reports.delete(key);

  const found = findMatter(report);
  if (!found) return;
  const [id, matter] = found;
  const key = found.join();
  reports.delete(key);
  reports.set(key, { id, matter, report });
}

/** About the analyzer and these functions. */
export function listLastReports(running: FunctionId[]) {
  return [...reports.values()]
    .filter(({ id, matter }) => id === FunctionId.AllFunction || running.includes(id) || matter === REGISTER_SEQUENCE)
    .map(({ report }) => report);
}
