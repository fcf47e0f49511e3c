import type { AudioProps } from '~/shared/device';
import type { DeviceProjectInfo, ProjectFile } from '~/shared/project';
import { type DeviceRecord, isProjectFor } from './device-status';

/** Whether the project wants other audio properties than the analyzer has. They reach it only with a reset. */
export function checkAnyPendingChanges(project: DeviceProjectInfo, device: AudioProps) {
  return project.sampleRate !== device.sampleRateHz || project.usbResolution !== device.usbResolution;
}

/** What the analyzer has after its next reset: what the open project wants of it, or else what was saved for it. */
export function getWantedAudioProps(
  device: DeviceRecord,
  { isProjectOpen, projectState }: { isProjectOpen: boolean; projectState: ProjectFile },
): DeviceProjectInfo {
  if (isProjectOpen && isProjectFor(device, projectState)) return projectState.deviceProjectInfo;
  const { audioProps, savedAudioProps = audioProps } = device;
  return { sampleRate: savedAudioProps.sampleRateHz, usbResolution: savedAudioProps.usbResolution };
}
