import type { AudioProps } from '~/shared/device';
import type { DeviceProjectInfo } from '~/shared/project';

/** Whether the project wants other audio properties than the analyzer has. They reach it only with a reset. */
export function checkAnyPendingChanges(project: DeviceProjectInfo, device: AudioProps) {
  return project.sampleRate !== device.sampleRateHz || project.usbResolution !== device.usbResolution;
}
