import type { Verdict } from '~/ui/common/start/start-check';
import { isUnsupportedMode } from '~/ui/monitor/mode';
import { getMonPartNumber, isTransceiverError } from '~/ui/monitor/monitor-part';
import { cannotMonitor, firmwareTooOld, moduleTooOld, notConnected } from '~/ui/monitor/start-check';
import type { ToolbarState } from '~/ui/monitor/toolbar-state';
import { isStandaloneMode } from '~/ui/state/monitor/standalone';

/** What the user may do with the recordings on the analyzer's SD card. */

type Recording = Pick<ToolbarState, 'project' | 'connection' | 'standalone'>;

/**
 * Whether standalone recording can be switched on or off. Adds what is in its way to the reason why the monitor can't
 * start, as both are told in one place.
 */
export function checkEnableSwitch(state: ToolbarState, startReason: string): Verdict {
  const { connection, isEmulatorRunning } = state;
  const refuse = (reason: string) => ({ isDisabled: true, reason });
  const refuseAlso = (reason: string) => refuse(addLine(startReason, reason));

  if (notConnected.stands(state)) return refuse(startReason || notConnected.reason);
  if (cannotMonitor.stands(state)) return refuseAlso(cannotMonitor.reason);
  if (moduleTooOld.stands(state)) return refuseAlso(moduleTooOld.reason);
  if (firmwareTooOld.stands(state)) return refuse(firmwareTooOld.reason);
  const isPlaying = connection.isConnected && connection.isCapturing;
  if (isEmulatorRunning && !isPlaying) {
    return refuseAlso('Emulator is running. Standalone is not supported when emulator is enabled');
  }
  const isUnusable = isTransceiverError(getMonPartNumber(state), state) || isUnsupportedMode(state);
  return { isDisabled: isUnusable, reason: startReason };
}

function addLine(text: string, line: string) {
  if (text.split('\n').includes(line)) return text;
  return text ? `${text}\n${line}` : line;
}

export function areSessionsDisabled({ project, connection }: Omit<Recording, 'standalone'>) {
  return !isStandaloneMode(project) || !connection.isConnected || connection.isCommunicating || connection.isCapturing;
}

/** Starting the playback, and choosing where it starts. */
export function isPlayButtonDisabled(state: Recording) {
  const { sessionNum, timeError } = state.standalone.currSession;
  return areSessionsDisabled(state) || sessionNum === -1 || timeError;
}
