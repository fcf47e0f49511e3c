import { LogLevels } from '~/shared/enums';
import { awaitedExports, listenToExports } from '~/ui/bridge/exports';
import { joinStops, onAnswersLost } from '~/ui/bridge/listen';
import { report } from '~/ui/state/report';

/** Tells once what became of an export from the event database, whoever asked and whatever is shown. */
export function startEventExports() {
  return joinStops([
    listenToExports((id, result, text) => {
      awaitedExports.delete(id);
      const isExported = result === 'Success';
      report(id, LogLevels.INFO, `Database content ${isExported ? 'exported' : 'could not be exported'}`);
      if (isExported && text) report(id, LogLevels.WARN, text, { notice: true });
    }),
    onAnswersLost(() => {
      for (const [id, folder] of awaitedExports) {
        const text = `The connection was lost during the export. Check whether its file is in ${folder}.`;
        report(id, LogLevels.WARN, text, { notice: true });
      }
      awaitedExports.clear();
    }),
  ]);
}
