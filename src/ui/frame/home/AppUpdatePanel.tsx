import { useEffect } from 'react';
import { Divider, IconTextContainer } from '~/ui/common/layout';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { useAppState } from '~/ui/state/application/store';
import {
  type AppUpdateState,
  checkForAppUpdate,
  checkForAppUpdates,
  downloadAppUpdate,
  installAppUpdate,
  useAppUpdate,
} from './app-update';
import styles from './home.module.css';
import { UpdateState } from './update-state';
import { rendererUpdateTag } from './update-tag';

const { UpdateAvailable, UpdateDownloaded, UpdateDownloading } = UpdateState;

/** What is shown for each state; without a button the updater is at work. */
const VIEWS: Record<AppUpdateState, View> = {
  [UpdateState.Unknown]: {
    icon: 'info-m',
    message: 'Click the button below to check for application updates.',
    button: 'check',
  },
  [UpdateState.Checking]: { icon: 'cloud-m', message: 'Checking for application updates...' },
  [UpdateAvailable]: { icon: 'warning-m', message: 'Application update available.', button: 'download' },
  [UpdateDownloading]: { icon: 'download-m', message: 'Downloading the latest application update.' },
  [UpdateDownloaded]: {
    icon: 'warning-m',
    message: 'An application update has been downloaded. Restart to install the update.',
    button: 'install',
  },
  [UpdateState.UpdateNotAvailable]: { icon: 'check-round-m', message: 'Application is up to date.', button: 'check' },
  [UpdateState.Error]: {
    icon: 'warning-m',
    message: 'An error has occurred while trying to communicate with the update server.',
    button: 'check',
  },
};

interface View {
  icon: string;
  message: string;
  button?: keyof typeof BUTTONS;
}

const BUTTONS = {
  check: { kind: 'secondary', text: 'Check for Updates', action: checkForAppUpdate },
  download: { kind: 'primary', text: 'Download', action: downloadAppUpdate },
  install: { kind: 'primary', text: 'Restart to Install', action: installAppUpdate },
} as const;

/** Checks for a newer application, fetches it and installs it, each when the user asks for it. */
export function AppUpdatePanel() {
  const { appSemanticVersion, appVersion } = useAppState().versionInfo;
  const { isFeedSet, updateState, update, percent, problem } = useAppUpdate();
  useEffect(checkForAppUpdates, []);
  // A developer's own feed is known to the host alone, which tells what it has found there.
  if (!isFeedSet && updateState === UpdateState.Unknown) return null;

  const { icon, message, button } = VIEWS[updateState];
  const progress = percent === undefined ? '..' : ` (${Math.round(percent)}%)`;
  const installed = `${appSemanticVersion} | Build ${appVersion}`;
  const isNewer = [UpdateAvailable, UpdateDownloaded, UpdateDownloading].includes(updateState);
  return (
    <>
      <div className={styles.update}>
        <IconTextContainer className="cvn-subtitle-m" role="status">
          <CvnIcon2 name={icon} />
          {(updateState === UpdateState.Error && problem) || message}
          {updateState === UpdateDownloading && progress}
        </IconTextContainer>
        {isNewer && update && (
          <div>
            Current version: <b>{installed}</b>
          </div>
        )}
        <div className={styles.versionLine}>
          {isNewer && update
            ? rendererUpdateTag(updateState, update.version, 'Latest Analyzer Studio')
            : rendererUpdateTag(updateState, installed, 'Current Version')}
          {button ? (
            <CvnButton2 size="sm" kind={BUTTONS[button].kind} onClick={BUTTONS[button].action}>
              {BUTTONS[button].text}
            </CvnButton2>
          ) : (
            <CvnButton2 size="sm" kind="secondary" isProcessing isDisabled>
              Loading
            </CvnButton2>
          )}
        </div>
      </div>
      <Divider />
    </>
  );
}
