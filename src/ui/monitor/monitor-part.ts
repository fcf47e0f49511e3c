import { getAnalyzerByType } from '~/shared/analyzers';
import { type FunctionId, NetworkType, PersonalityModule } from '~/shared/enums';
import { getToolbarIdName } from '~/shared/names';
import { getNetworkType, getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { getConnectedModule } from '~/ui/state/device/device-status';
import type { ToolbarState } from './toolbar-state';

/** The module that carries the monitor, and the part on it. */

type Hardware = Pick<ToolbarState, 'project' | 'device'>;

export function getMonitorModule({ project }: Pick<ToolbarState, 'project'>) {
  return project.monitorDevice.pm === PersonalityModule.PM1 ? PersonalityModule.PM1 : PersonalityModule.PM2;
}

/** What the analyzer reports; unknown without one. */
export function getConnectedPart({ project, device }: Hardware) {
  return getConnectedModule(device, getMonitorModule({ project })).Transceiver;
}

/** Without an analyzer the one that the project is made for is taken for granted. */
export function getMonPartNumber({ project, device }: Hardware) {
  return device.isConnected
    ? getConnectedPart({ project, device })
    : getAnalyzerByType(project.analyzerType).defaultPart;
}

/** "PM 2: QN201"; empty where the monitor has no module of its own. */
export function getMonToolbarName(id: FunctionId, { project, device }: Hardware) {
  const analyzer = getAnalyzerByType(project.analyzerType);
  const place = getToolbarIdName(id, analyzer, project.monitorDevice.pm ?? analyzer.pm.defaultMonPm);
  const { partNumber, displayName } = getTransceiverFromPart(getConnectedPart({ project, device }));
  return place && device.isConnected && partNumber !== PartNumber.UNKNOWN ? `${place} ${displayName}` : place;
}

/** The part belongs to another generation of the bus than the analyzer. */
export function isTransceiverError(part: PartNumber, { device }: Pick<ToolbarState, 'device'>) {
  if (!device.isConnected) return false;
  const { pm, defaultPart } = getAnalyzerByType(device.analyzerType);
  const decidingPart = pm.hwPm === 0 ? defaultPart : getConnectedModule(device, pm.defaultMonPm).Transceiver;
  const networkType = getNetworkType(part);
  return networkType === NetworkType.Vexa_UNKNOWN || networkType !== getNetworkType(decidingPart);
}
