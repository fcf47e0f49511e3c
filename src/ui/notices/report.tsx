import type { ReactNode } from 'react';
import { toast } from 'react-toastify';
import { type AnalyzerType, type FunctionId, LogLevels, type PersonalityModule } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { getToastieFunctionIdName } from '~/shared/names';
import { ipc } from '~/ui/bridge/bridge';
import { ToastieMessage } from './ToastieMessage';

/** The text of the status bar, as the device store keeps it. */
export interface StatusInfo {
  setStatusText: (text: string) => void;
}

/**
 * Reports what became of an action or a request: in the log, in the status bar when `statusInfo` is given, and as a
 * notice. Errors always raise one; warnings and information only with `showToastie`.
 */
export function processStatusUpdate(
  id: FunctionId,
  analyzerType: AnalyzerType,
  pm: PersonalityModule,
  level: LogLevels,
  message: string,
  statusInfo?: StatusInfo,
  showToastie = false,
  content?: ReactNode,
) {
  if (LogLevels[level] === undefined) return;
  const about = { id, analyzerType, pm, message };
  if (level === LogLevels.ERROR) toast.error(<ToastieMessage {...about} content={content} />);
  if (level === LogLevels.WARN && showToastie) toast.warning(<ToastieMessage {...about} content={content} />);
  if (level === LogLevels.INFO && showToastie) toast.info(<ToastieMessage {...about} />);

  const line = `${getToastieFunctionIdName(id, analyzerType, pm)} ${message}`;
  if (level <= LogLevels.INFO) statusInfo?.setStatusText(line);
  ipc.send(ipcMessage.LOG_MESSAGE, level, line);
}
