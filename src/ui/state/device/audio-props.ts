import type { AudioProps } from '~/shared/device';
import { AnalyzerType } from '~/shared/enums';
import type { DeviceProjectInfo } from '~/shared/project';
import { projectStore } from '~/ui/state/project/store';
import { deviceStore } from './store';

/** Whether the project wants other audio properties than the analyzer has. They reach it only with a reset. */
export function checkAnyPendingChanges(project: DeviceProjectInfo, device: AudioProps) {
  return project.sampleRate !== device.sampleRateHz || project.usbResolution !== device.usbResolution;
}

/** What the open project wants of the connected analyzer. Those of the first generation have no such properties. */
export function getWantedAudioProps(): DeviceProjectInfo | undefined {
  const { isConnected, analyzerType } = deviceStore.getState().deviceState;
  const { isProjectOpen, projectState } = projectStore.getState();
  return isConnected && isProjectOpen && analyzerType !== AnalyzerType.VexaA_10
    ? projectState.deviceProjectInfo
    : undefined;
}
