import { LogLevels } from '~/shared/enums';
import { listenToExports } from '~/ui/bridge/exports';
import { report } from '~/ui/state/report';

/** Tells once what became of an export from the event database, whoever asked and whatever is shown. */
export function startEventExports() {
  return listenToExports((id, result, text) => {
    const isExported = result === 'Success';
    report(id, LogLevels.INFO, `Database content ${isExported ? 'exported' : 'could not be exported'}`);
    if (isExported && text) report(id, LogLevels.WARN, text, { notice: true });
  });
}
