import semver from 'semver';
import type { VersionInfo } from '~/shared/device';
import { getFirmwareImage } from '~/ui/frame/device/firmware-view';
import { UpdateState } from './update-state';

/** Compares the analyzer's firmware with the image that the application brings along for it. */
export function getFirmwareState(versions: VersionInfo) {
  const image = semver.parse(getFirmwareImage(versions).version);
  const installed = semver.parse(versions.fwVersion);
  if (!image || !installed) return UpdateState.Error;
  if (image.compare(installed) > 0) return UpdateState.UpdateAvailable;
  return image.raw === installed.raw ? UpdateState.UpdateNotAvailable : UpdateState.UpdateRollbackAvailable;
}
