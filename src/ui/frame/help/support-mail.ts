import { VEXA_SUPPORT_EMAIL } from '~/shared/addresses';
import { APP_NAME } from '~/shared/constants';
import type { VersionInfo } from '~/shared/device';
import { AnalyzerType } from '~/shared/enums';
import { getHwString, getPmString } from '~/shared/names';

/** What the support has to know about the user's setup. */
export interface Setup {
  appPath: string;
  versions: VersionInfo;
  /** Of the connected analyzer. */
  analyzerType: AnalyzerType;
  serialNumber: string;
}

const subject = `${APP_NAME} Support`;

const writeBody = ({ appPath, versions, ...analyzer }: Setup) => `
------------------
User Information
------------------

Please enter the following information:
Title:
First Name:
Last Name:
Company:
Company Address:
Business Telephone:

---------------------
Problem Description
---------------------

Please describe your support request including
any pertinent information that will help us to better
diagnose your problem.  You may attach files to
this message if necessary.

---------------------
Install Information
---------------------

Product Name: ${APP_NAME}
Install path: ${appPath}
    App Version: ${versions.appVersion} (${versions.appBuildId})
    SDK Version: ${versions.sdkVersion}
    VexaA 1 FW Version: ${versions.appFw1Version}
    VexaA 2 FW Version: ${versions.appFw2Version}

---------------------
Hardware Information
---------------------
VexaA Version: ${versions.vexaaVersion}
Firmware Version: ${versions.fwVersion}
Hardware Information: ${describeHardware({ versions, ...analyzer })}
`;

function describeHardware({ versions, analyzerType, serialNumber }: Omit<Setup, 'appPath'>) {
  if (versions.hwVersion === 'Unknown') return versions.hwVersion;
  const lines = [getHwString(versions.vexaaVersion, versions.hwVersion), `Serial Number ${serialNumber}`];
  if (analyzerType === AnalyzerType.VexaA_20) lines.push(getPmString(1, versions), getPmString(2, versions));
  return lines.map((line) => `\n    ${line}`).join('');
}

/** Opens the mail in the user's mail program. */
export function getMailLink(setup: Setup) {
  return `mailto:${VEXA_SUPPORT_EMAIL}?subject=${subject}&body=${encode(writeBody(setup))}`;
}

/** Only what would end or garble a value: some mail programs show every other escaped character as it stands. */
function encode(value: string) {
  return value.replace(/[%&#\n]/g, encodeURIComponent);
}

/** To be pasted into a mail. */
export function getMailText(setup: Setup) {
  return `Mail to: ${VEXA_SUPPORT_EMAIL}\n\nSubject: ${subject}\n\n${writeBody(setup)}`;
}
