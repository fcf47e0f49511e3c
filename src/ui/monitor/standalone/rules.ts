import { isUnsupportedMode } from '../toolbar/mode';
import { getMonPartNumber, isTransceiverError } from '../toolbar/monitor-part';
import {
  cannotMonitor,
  FIRMWARE_TOO_OLD,
  isModuleTooOld,
  MODULE_CANNOT_MONITOR,
  MODULE_TOO_OLD,
  NOT_CONNECTED,
  type Verdict,
} from '../toolbar/start-check';
import type { ToolbarState } from '../toolbar/toolbar-state';

/** What the user may do with the recordings on the analyzer's SD card. */

type Recording = Pick<ToolbarState, 'connection' | 'standalone'>;

/**
 * Whether standalone recording can be switched on or off. Adds what is in its way to the reason why the monitor can't
 * start, as both are told in one place.
 */
export function checkEnableSwitch(state: ToolbarState, startReason: string): Verdict {
  const { device, connection, versionWarning, isEmulatorRunning } = state;
  const refuse = (reason: string) => ({ isDisabled: true, reason });
  const refuseAlso = (reason: string) => refuse(addLine(startReason, reason));

  if (device.isCommunicating || !device.isConnected) return refuse(startReason || NOT_CONNECTED);
  if (cannotMonitor(state)) return refuseAlso(MODULE_CANNOT_MONITOR);
  if (isModuleTooOld(state)) return refuseAlso(MODULE_TOO_OLD);
  if (versionWarning.fwVersionLessThanMonitor) return refuse(FIRMWARE_TOO_OLD);
  const isPlaying = connection.isConnected && !connection.play;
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

export function isBMSASessionsDisabled({ connection, standalone }: Recording) {
  return !standalone.enabled || !connection.isConnected || connection.isCommunicating || !connection.play;
}

/** Starting the playback, and choosing where it starts. */
export function isPlayButtonDisabled({ connection, standalone }: Recording) {
  const { sessionNum, timeError } = standalone.currSession;
  return isBMSASessionsDisabled({ connection, standalone }) || sessionNum === -1 || timeError;
}
