import { getAnalyzerByType } from '~/shared/analyzers';
import { MonitorOperationModes } from '~/shared/enums';
import { getTransceiverFromPart, PartNumber, type TransceiverRecord } from '~/shared/transceivers';
import { updateMonitorSettings } from '~/ui/state/monitor/settings';
import { getConnectedPart, getMonPartNumber, isTransceiverError } from './monitor-part';
import type { ToolbarState } from './toolbar-state';

/** How the monitor attaches to the bus. */

const { QEL_ANALYZER_NORMAL, QEL_ANALYZER_POST_DISCOVERY, QEL_ANALYZER_STANDALONE } = MonitorOperationModes;

const MODES = [
  { mode: QEL_ANALYZER_NORMAL, value: 'normal', label: 'Normal', isSupported: () => true },
  {
    mode: QEL_ANALYZER_POST_DISCOVERY,
    value: 'hot-attach',
    label: 'Post-Discovery',
    isSupported: isHotAttachSupported,
  },
  { mode: QEL_ANALYZER_STANDALONE, value: 'bmsa', label: 'Standalone', isSupported: isStandaloneSupported },
];

/** A script may have left the project a mode that only another part has: then it must be possible to leave it. */
export function hasModes({ project }: ToolbarState, { standaloneEn, hotAttachEn }: TransceiverRecord) {
  return standaloneEn || hotAttachEn || project.monitorDevice.mode !== QEL_ANALYZER_NORMAL;
}

export function getModeOptions(state: ToolbarState) {
  const isFixed = state.connection.isConnected || !state.device.isConnected;
  return MODES.map(({ mode, value, label, isSupported }) => ({
    value,
    label,
    isDisabled: mode !== QEL_ANALYZER_NORMAL && (isFixed || !isSupported(state)),
  }));
}

/** The option of a mode; files may hold one that does not exist. */
export function getModeValue(mode: MonitorOperationModes) {
  return MODES.find((each) => each.mode === mode)?.value ?? 'normal';
}

/** Into the project; the monitor follows it. */
export function setMode(value: unknown) {
  updateMonitorSettings({ mode: MODES.find((each) => each.value === value)?.mode ?? QEL_ANALYZER_NORMAL });
}

function isHotAttachSupported(state: ToolbarState) {
  return getTransceiverFromPart(getMonPartNumber(state)).hotAttachEn;
}

function isStandaloneSupported(state: ToolbarState) {
  if (!state.device.isConnected) return getAnalyzerByType(state.project.analyzerType).routesSupported.standalone;
  return getTransceiverFromPart(getConnectedPart(state)).standaloneEn;
}

/** The connected part can't do what is chosen. Without a part nothing can be done at all. */
export function isUnsupportedMode(state: ToolbarState) {
  const part = getConnectedPart(state);
  if (!state.device.isConnected || part === PartNumber.UNKNOWN) return true;
  const { standaloneEn, hotAttachEn } = getTransceiverFromPart(part);
  const { mode } = state.project.monitorDevice;
  return (mode === QEL_ANALYZER_STANDALONE && !standaloneEn) || (mode === QEL_ANALYZER_POST_DISCOVERY && !hotAttachEn);
}

export function isModeDropDownDisabled(state: ToolbarState) {
  const { device, project, connection } = state;
  return (
    isTransceiverError(getMonPartNumber(state), state) ||
    connection.isConnected ||
    device.analyzerType !== project.analyzerType
  );
}
