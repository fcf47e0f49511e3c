import semver from 'semver';
import type { VersionInfo } from '~/shared/device';
import { AnalyzerType, FunctionId, PersonalityModule } from '~/shared/enums';
import { getToastieFunctionIdName } from '~/shared/names';
import { FirmwareDownloadState } from '~/ui/state/device/firmware-update';

const { Available, Unavailable, Downloading, DownloadCommit, Downloaded, DownloadCanceled } = FirmwareDownloadState;

export interface FirmwareView {
  action: 'Update' | 'Re-apply' | 'Rollback';
  text: string;
  /** With a progress bar, whose title the text is then. */
  bar?: { message: string; status?: 'success' | 'error' };
}

/** The image that comes with the application for the connected generation of analyzer. */
export function getFirmwareImage(versions: VersionInfo) {
  const { vexaaVersion, appFw1Version, appFw1VersionPath, appFw2Version, appFw2VersionPath } = versions;
  if (vexaaVersion === '1') return { version: appFw1Version, path: appFw1VersionPath };
  if (vexaaVersion === '2') return { version: appFw2Version, path: appFw2VersionPath };
  return { version: 'Unknown', path: 'Unknown' };
}

/** What the dialog says. `running` tells for the monitor and each emulator whether it runs. */
export function getFirmwareView(
  state: FirmwareDownloadState,
  versions: VersionInfo,
  running: readonly boolean[],
  errorText: string,
): FirmwareView {
  const { version } = getFirmwareImage(versions);
  const action = 'Update';
  if (version === 'Unknown') return { action, text: 'Firmware image cannot be found' };
  switch (state) {
    case Available:
      return ask(versions.fwVersion, version);
    case Unavailable:
      return { action, text: refuse(versions.vexaaVersion, running) };
    case Downloading:
      return { action, text: 'Firmware is downloading', bar: { message: '' } };
    case DownloadCommit:
      return { action, text: 'Firmware downloaded', bar: { message: 'Verifying image and finalizing' } };
    case Downloaded: {
      const message = 'Reset the Analyzer Hardware to finalize the update';
      return { action, text: 'Firmware updated', bar: { message, status: 'success' } };
    }
    case DownloadCanceled:
      return { action, text: 'Firmware update cancelled', bar: { message: 'Please reset the Analyzer Hardware' } };
    case FirmwareDownloadState.Error:
      return { action, text: 'Firmware download failed', bar: { message: errorText, status: 'error' } };
  }
}

function ask(installed: string, image: string): FirmwareView {
  if (installed === image) {
    return { action: 'Re-apply', text: `Do you want to re-apply firmware version ${image}?` };
  }
  const isOlder = semver.valid(installed) && semver.valid(image) && !semver.gt(image, installed);
  const action = isOlder ? 'Rollback' : 'Update';
  const question = `Do you want to ${action.toLowerCase()} the firmware from version ${installed} to version ${image}?`;
  return { action, text: question };
}

function refuse(vexaaVersion: string, running: readonly boolean[]) {
  const analyzer = vexaaVersion === '2' ? AnalyzerType.VexaA_20 : AnalyzerType.VexaA_10;
  const all = [
    'Bus Monitor',
    getToastieFunctionIdName(FunctionId.Emulator1, analyzer, PersonalityModule.PM1),
    getToastieFunctionIdName(FunctionId.Emulator2, analyzer, PersonalityModule.PM2),
  ];
  const names = all.filter((_name, index) => running[index]);
  const last = names.pop();
  const list = names.length > 0 ? `${names.join(', ')} and ${last} are` : `${last} is`;
  return `Firmware cannot be updated. Ensure that ${list} disabled`;
}
