import type { ReactNode } from 'react';
import { FunctionId, type LogLevels, PersonalityModule } from '../../shared/enums';
import { processStatusUpdate } from '../notices/report';
import { deviceStore } from './device/store';
import { projectStore } from './project/store';

interface ReportOptions {
  /** Errors always raise a notice. */
  notice?: boolean;
  /** False leaves the text of the status bar as it is. */
  statusBar?: boolean;
  /** Follows the text in the notice. */
  content?: ReactNode;
}

/** Reports for a function of the open project: in the log, in the status bar, and as a notice if wanted. */
export function report(
  id: FunctionId,
  level: LogLevels,
  message: string,
  { notice = false, statusBar = true, content }: ReportOptions = {},
) {
  const { analyzerType } = projectStore.getState().projectState;
  const statusInfo = statusBar ? deviceStore.getState() : undefined;
  processStatusUpdate(id, analyzerType, getFunctionModule(id), level, message, statusInfo, notice, content);
}

/** The module that the project has the function on. */
function getFunctionModule(id: FunctionId) {
  if (id === FunctionId.BusMonitor) return projectStore.getState().projectState.monitorDevice.pm;
  return id === FunctionId.Emulator1 ? PersonalityModule.PM1 : PersonalityModule.PM2;
}
