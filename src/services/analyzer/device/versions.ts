import { join } from 'node:path';
import { listUserFolder } from '~/node/user-files';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { callSdk, callSdkForValue, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import { APP_VERSION } from '~/shared/constants';
import type { AnalyzerTypeInfo, HwVersionInfo, VersionInfo } from '~/shared/device';

const BuildId = '20260804';

const UNKNOWN = 'Unknown';
const UNKNOWN_FW_VERSION = '255.255.255';
const UNKNOWN_NUMBER = 255;

const unknownModules = {
  pm1Device: UNKNOWN,
  pm1PCBVersion: UNKNOWN_NUMBER,
  pm1BOMVersion: UNKNOWN_NUMBER,
  pm2Device: UNKNOWN,
  pm2PCBVersion: UNKNOWN_NUMBER,
  pm2BOMVersion: UNKNOWN_NUMBER,
};
const unknownVexaa2HwVersion: HwVersionInfo = { analyzerVersion: UNKNOWN, ...unknownModules };

export const unknownAnalyzerTypeObj: AnalyzerTypeInfo = {
  analyzerBoxType: UNKNOWN,
  pm1Device: UNKNOWN,
  pm2Device: UNKNOWN,
  pm1EmuMainSupported: 0,
  pm1EmuSubSupported: 0,
  pm1MonSupported: 0,
  pm2EmuMainSupported: 0,
  pm2EmuSubSupported: 0,
  pm2MonSupported: 0,
};

/** Fails only when the SDK refuses the call; so does `getAnalyzerType`. */
function getHwVersion(): Promise<HwVersionInfo> {
  return callSdk(sdk.vexa_analyzer_device_hw_version).catch(orUnlessRefused(unknownVexaa2HwVersion));
}

export function getAnalyzerType(): Promise<AnalyzerTypeInfo> {
  return callSdk(sdk.vexaa2_sdk_analyzer_type).catch(orUnlessRefused(unknownAnalyzerTypeObj));
}

function orUnlessRefused<Value>(unknown: Value) {
  return (error: unknown) => {
    if (failureOf(error).isRefused) throw error;
    return unknown;
  };
}

interface FirmwareImage {
  version: string;
  filePath: string;
}

const IMAGE_NAME = /^vexa_bus_analyzer_v(.*)\.bin$/;
const THREE_NUMBERS = /^\d+\.\d+\.\d+$/;
const { compare } = new Intl.Collator('en', { numeric: true, sensitivity: 'base' });

/** The newest firmware that comes with the application for a generation of analyzers. */
async function getAppFwVersion(appPath: string | undefined, generation: '1' | '2'): Promise<FirmwareImage | undefined> {
  if (!appPath) return undefined; // a relative folder would be looked for wherever the service was started
  const folder = join(appPath, `extras/firmware/vexaa${generation}`);
  const names = await listUserFolder(folder).catch(() => []);
  const newest = names
    .filter((name) => IMAGE_NAME.test(name))
    .sort(compare)
    .at(-1);
  const version = newest && IMAGE_NAME.exec(newest)![1]!;
  return version && THREE_NUMBERS.test(version) ? { version, filePath: join(folder, newest) } : undefined;
}

/** Never fails: what can't be read stays unknown. Without an analyzer only the application's own versions are read. */
export async function readVersions(appPath: string | undefined, isConnected = true): Promise<VersionInfo> {
  const [image1, image2] = await Promise.all([getAppFwVersion(appPath, '1'), getAppFwVersion(appPath, '2')]);
  const versions: VersionInfo = {
    appSemanticVersion: APP_VERSION,
    appVersion: UNKNOWN,
    appBuildId: BuildId,
    appFw1Version: image1?.version ?? UNKNOWN,
    appFw1VersionPath: image1?.filePath ?? UNKNOWN,
    appFw2Version: image2?.version ?? UNKNOWN,
    appFw2VersionPath: image2?.filePath ?? UNKNOWN,
    vexaaVersion: UNKNOWN,
    sdkVersion: sdk.vexa_analyzer_device_sdk_version_str(),
    fwVersion: UNKNOWN,
    hwVersion: UNKNOWN,
    ...unknownModules,
  };
  try {
    const [firmware, { analyzerVersion, ...modules }, { analyzerBoxType }] = await Promise.all([
      isConnected ? callSdkForValue(sdk.vexa_analyzer_device_fw_version) : UNKNOWN_FW_VERSION,
      isConnected ? getHwVersion() : unknownVexaa2HwVersion,
      isConnected ? getAnalyzerType() : unknownAnalyzerTypeObj,
    ]);
    return {
      ...versions,
      ...modules,
      vexaaVersion: analyzerBoxType,
      fwVersion: firmware === UNKNOWN_FW_VERSION ? UNKNOWN : firmware,
      hwVersion: analyzerVersion ?? UNKNOWN,
    };
  } catch (error) {
    console.error(`No versions: the analyzer refused with code ${codeOf(error)}`);
    return versions;
  }
}
