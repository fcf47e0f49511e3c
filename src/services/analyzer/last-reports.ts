import { FunctionId } from '~/shared/enums';
import type { LastReport } from '~/shared/hub-reports';
import { LastReports, REGISTER_SEQUENCE } from '~/shared/last-reports';
import type { Hub } from './requests';

const reports = new LastReports();

/** Keeps what everybody is told, for clients that miss it. */
export function keepLastReports(hub: Hub) {
  const emit = hub.emit.bind(hub) as (...report: LastReport) => boolean;
  hub.emit = (...report: LastReport) => {
    reports.keep(report);
    return emit(...report);
  };
}

/** The last messages about the analyzer and these functions. */
export function listLastReports(running: FunctionId[]) {
  return reports.list(
    (id, matter) => id === FunctionId.AllFunction || running.includes(id) || matter === REGISTER_SEQUENCE,
  );
}
