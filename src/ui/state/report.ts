import { createElement, type ReactNode } from 'react';
import { toast } from 'react-toastify';
import { AnalyzerType, type FunctionId, LogLevels, type PersonalityModule } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { getToastieFunctionIdName, isMonitor } from '~/shared/names';
import { ipc } from '~/ui/bridge/bridge';
import { ToastieMessage } from '~/ui/notices/ToastieMessage';
import { deviceStore } from './device/store';
import { monitorStore } from './monitor/store';
import { getCurrentPM } from './project/personality-module';
import { projectStore } from './project/store';
import { isFunctionRunning } from './running';

interface ReportOptions extends Place {
  /** Errors always raise a notice. */
  notice?: boolean;
  /** False leaves the text of the status bar as it is. */
  statusBar?: boolean;
  /** Follows the text in the notice. */
  content?: ReactNode;
}

/** Where the function runs, if an answer says so. */
interface Place {
  analyzerType?: AnalyzerType;
  pm?: PersonalityModule;
}

const { ERROR, WARN, INFO } = LogLevels;
const NOTICES: Partial<Record<LogLevels, 'error' | 'warning' | 'info'>> = {
  [ERROR]: 'error',
  [WARN]: 'warning',
  [INFO]: 'info',
};

/** Tells what became of an action or a request: in the log, in the status bar, and as a notice if wanted. */
export function report(
  id: FunctionId,
  level: LogLevels,
  message: string,
  { notice = false, statusBar = true, content, ...place }: ReportOptions = {},
) {
  if (LogLevels[level] === undefined) return; // the SDK names levels too
  const { analyzerType, pm } = locate(id, place);
  const kind = NOTICES[level];
  const isNoticed = notice || level === ERROR;
  if (kind && isNoticed) toast[kind](createElement(ToastieMessage, { id, analyzerType, pm, message, content }));
  const line = `${getToastieFunctionIdName(id, analyzerType, pm)} ${message}`;
  if (kind && statusBar) deviceStore.getState().setStatusText(line);
  ipc.send(ipcMessage.LOG_MESSAGE, level, line);
}

/**
 * Raises a notice, and leaves log and status bar alone. The answer gives it another text and its full time again, or tells
 * with false that it has gone.
 */
export function notify(kind: 'success' | 'info' | 'error', id: FunctionId, message: string, place: Place = {}) {
  const bodyOf = (text: string) => createElement(ToastieMessage, { id, message: text, ...locate(id, place) });
  const notice = toast[kind](bodyOf(message));
  return (text: string) => {
    const isShown = toast.isActive(notice);
    if (isShown) toast.update(notice, { render: bodyOf(text) });
    return isShown;
  };
}

/** Hundreds of notices block the window, and hundreds of lines fill it. */
const MOST_LINES = 20;

/** The first of many lines, and in place of the others how many they are. */
export function shorten(lines: readonly string[], describeRest: (count: number) => string) {
  const rest = lines.length - MOST_LINES;
  return rest > 0 ? [...lines.slice(0, MOST_LINES), describeRest(rest)] : lines;
}

function locate(id: FunctionId, place: Place) {
  const { analyzerType, pm } = findPlace(id);
  return { analyzerType: place.analyzerType ?? analyzerType, pm: place.pm ?? pm };
}

/** What runs may do so elsewhere than the project has it. Without a project, scripts still use the analyzer. */
function findPlace(id: FunctionId) {
  const { analyzerType } = deviceStore.getState().deviceState;
  const { isProjectOpen, projectState } = projectStore.getState();
  const isRunning = isFunctionRunning(id);
  if (analyzerType === AnalyzerType.VexaA_UNKNOWN || (isProjectOpen && !isRunning)) {
    return { analyzerType: projectState.analyzerType, pm: getCurrentPM(id) };
  }
  const isRunningMonitor = isRunning && isMonitor(id);
  return { analyzerType, pm: isRunningMonitor ? monitorStore.getState().monitorConnectedStatus.pm : getCurrentPM(id) };
}
