import { FunctionId } from '~/shared/enums';
import { listenToHost } from '~/ui/bridge/listen';
import { report } from '~/ui/state/report';

/** Shows what the host has to tell. */
export function startHostNotices() {
  return listenToHost({
    HOST_NOTICE: (level, text) => report(FunctionId.AllFunction, level, text, { notice: true }),
  });
}
