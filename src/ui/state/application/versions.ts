import type { VersionInfo } from '~/shared/device';
import { PersonalityModule } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { Transceivers } from '~/shared/transceivers';
import { MIN_EMULATOR_FW, MIN_MONITOR_FW } from '~/shared/ui-constants';
import { ipc, myEnv, shellVersion, socket } from '~/ui/bridge/bridge';

let requests = 0;

/** Reads all versions, those of the analyzer only when one is connected. A request before the newest gets no answer. */
export async function getVersionInfo(appPath: string, deviceConnected: boolean): Promise<VersionInfo> {
  const request = ++requests;
  const versions = await new Promise<VersionInfo>((resolve) =>
    socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_VERSIONS, appPath, deviceConnected, (answer) => {
      if (request === requests) resolve(answer);
    }),
  );
  return { ...versions, appVersion: await getAppVersion() };
}

function getAppVersion() {
  return new Promise<string>((resolve) => {
    ipc.once(ipcMessage.APP_VERSION, (_event, version) => resolve(version));
    ipc.send(ipcMessage.APP_VERSION);
  });
}

// ------------------------------------------------------------------------------------------------------------- firmware

/** Firmware 5 belongs to application 1, and so on. */
const FIRMWARE_AHEAD_BY = 4;

/** The firmware is older than the application needs. */
export function fwVersionLtApp(versions: VersionInfo) {
  return isComparedWithApp(versions) && isLess(readVersion(versions.fwVersion, 2), fittingFirmware(versions));
}

/** The firmware needs a newer application. */
export function appVersionLtFw(versions: VersionInfo) {
  return isComparedWithApp(versions) && isLess(fittingFirmware(versions), readVersion(versions.fwVersion, 2));
}

/** The firmware is too old for the bus monitor. */
export function fwVersionLtMonitor({ fwVersion }: VersionInfo) {
  return isLess(readVersion(fwVersion, 3), readVersion(MIN_MONITOR_FW, 3));
}

/** The firmware is too old for the emulators. */
export function fwVersionLtEmulator({ fwVersion }: VersionInfo) {
  return isLess(readVersion(fwVersion, 3), readVersion(MIN_EMULATOR_FW, 3));
}

/** While the application is being developed it has the version of the shell that runs it, which says nothing. */
function isComparedWithApp({ appVersion }: VersionInfo) {
  return appVersion !== shellVersion;
}

function fittingFirmware({ appVersion }: VersionInfo) {
  const [major, minor] = readVersion(appVersion, 2);
  return [major! + FIRMWARE_AHEAD_BY, minor!];
}

/** The leading numbers of "1.2.627-latest"; NaN for a part without one. */
function readVersion(version: string, parts: number) {
  const texts = version.split('.');
  return Array.from({ length: parts }, (_, index) => Number(/^\d+/.exec(texts[index] ?? '')?.[0] ?? Number.NaN));
}

/** The first parts that differ decide. A part that is no number is neither less nor greater than any. */
function isLess(version: number[], other: number[]) {
  const place = version.findIndex((part, index) => part !== other[index]);
  return place >= 0 && version[place]! < other[place]!;
}

// -------------------------------------------------------------------------------------------------- personality modules

/** The modules of the analyzer that are too early revisions of their hardware. */
export function fwUnsupportedPM(versions: VersionInfo) {
  const { vexaaVersion, pm1Device, pm1PCBVersion, pm1BOMVersion, pm2Device, pm2PCBVersion, pm2BOMVersion } = versions;
  if (vexaaVersion !== '2' || pm1Device === 'Unknown') return [];
  const unsupported: PersonalityModule[] = [];
  if (!isSupportedPM(pm1Device, pm1PCBVersion, pm1BOMVersion)) unsupported.push(PersonalityModule.PM1);
  if (!isSupportedPM(pm2Device, pm2PCBVersion, pm2BOMVersion)) unsupported.push(PersonalityModule.PM2);
  return unsupported;
}

/** The module's transceiver goes by its display name. */
function isSupportedPM(name: string, pcbVersion: number, bomVersion: number) {
  const { unsupportedRevisions = [] } = Transceivers.find(({ displayName }) => displayName === name) ?? {};
  if (myEnv.SUPPORT_ALL_PMS === '1') return true;
  return !unsupportedRevisions.some(({ pcb = pcbVersion, bom = bomVersion }) => {
    return pcb === pcbVersion && bom === bomVersion;
  });
}
