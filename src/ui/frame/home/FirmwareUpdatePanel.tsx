import { useState } from 'react';
import { IconTextContainer } from '~/ui/common/layout';
import { FirmwareUpdateDialog } from '~/ui/frame/device/FirmwareUpdateDialog';
import { getFirmwareView } from '~/ui/frame/device/firmware-view';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { useAppState } from '~/ui/state/application/store';
import { useFirmwareUpdate, useUnfinishedUpdate } from '~/ui/state/device/firmware-update';
import { getFirmwareState } from './firmware-state';
import styles from './home.module.css';
import { UpdateState } from './update-state';
import { rendererUpdateTag } from './update-tag';

const VIEWS = {
  [UpdateState.UpdateAvailable]: {
    icon: 'warning-m',
    message: 'Firmware update is available!',
    action: 'Update Firmware',
  },
  [UpdateState.UpdateNotAvailable]: {
    icon: 'check-round-m',
    message: 'Firmware is up to date.',
    action: 'Re-apply Firmware',
  },
  [UpdateState.UpdateRollbackAvailable]: {
    icon: 'info-m',
    message: 'Firmware rollback available.',
    action: 'Rollback Firmware',
  },
  [UpdateState.Error]: {
    icon: 'warning-m',
    message: 'Connect to check the firmware version.',
    action: 'Update Firmware',
  },
};

/** Shown whatever version the analyzer still answers. */
const UNFINISHED = { icon: 'warning-m', message: 'The last firmware update was cut off. Repeat it.' };

/** By how a write has ended, if it has. */
const WRITE_ICONS = { success: 'check-round-m', error: 'warning-m', open: 'info-m' };

/** Compares the analyzer's firmware with what the application brings along, and leads to the dialog that writes it. */
export function FirmwareUpdatePanel() {
  const { versionInfo } = useAppState();
  const { fwVersion, appFw1Version, appFw2Version } = versionInfo;
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const state = getFirmwareState(versionInfo);
  const isAvailable = state === UpdateState.UpdateAvailable;
  const { action, ...view } = VIEWS[state];
  const isUnfinished = useUnfinishedUpdate() && state !== UpdateState.Error;
  const { icon, message } = useLatestWrite() ?? (isUnfinished ? UNFINISHED : view);
  if (isDialogOpen && state === UpdateState.Error) setIsDialogOpen(false); // the analyzer has gone

  const showInstalled = () => {
    if (state === UpdateState.Error && fwVersion === 'Unknown') return showVersion('Current version', fwVersion);
    if (isUnfinished) return rendererUpdateTag(UpdateState.UpdateAvailable, fwVersion, 'Current Version');
    const label = state === UpdateState.UpdateRollbackAvailable ? 'Available Version' : 'Latest Version';
    return rendererUpdateTag(state, fwVersion, label);
  };

  return (
    <div className={styles.update}>
      <IconTextContainer className="cvn-subtitle-m" role="status">
        <CvnIcon2 name={icon} />
        {message}
      </IconTextContainer>
      {isAvailable ? (
        showVersion('Current version', fwVersion)
      ) : (
        <>
          {showVersion('Latest Bus Analyzer', appFw1Version)}
          {showVersion('Latest Analyzer HP', appFw2Version)}
        </>
      )}
      <div className={styles.versionLine}>
        {isAvailable ? rendererUpdateTag(state, appFw1Version, 'Latest Bus Analyzer') : showInstalled()}
        {/* The same one in every state, so that it gets the focus back when an updated analyzer is connected again. */}
        <CvnButton2
          size="sm"
          kind="secondary"
          isDisabled={state === UpdateState.Error}
          onClick={() => setIsDialogOpen(true)}
        >
          {action}
        </CvnButton2>
      </div>
      {isAvailable && (
        <div className={styles.versionLine}>{rendererUpdateTag(state, appFw2Version, 'Latest Analyzer HP')}</div>
      )}
      <FirmwareUpdateDialog open={isDialogOpen} onClose={() => setIsDialogOpen(false)} />
    </div>
  );
}

const showVersion = (label: string, version: string) => (
  <div>
    {label}: <b>{version}</b>
  </div>
);

/** How the last write went. Until its next reset the analyzer answers the version that it has started with. */
function useLatestWrite() {
  const { versionInfo } = useAppState();
  const { downloadState, errorText } = useFirmwareUpdate();
  const { text, bar } = getFirmwareView(downloadState, versionInfo, [], errorText);
  return bar && { icon: WRITE_ICONS[bar.status ?? 'open'], message: bar.message ? `${text}. ${bar.message}` : text };
}
