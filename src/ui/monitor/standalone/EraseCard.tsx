import { useState } from 'react';
import { ConfirmationDialog } from '~/ui/common/ConfirmationDialog';
import { ToolbarButton } from '~/ui/common/toolbar';
import { CvnIcon2 } from '~/ui/kit/react';
import type { ToolbarState } from '~/ui/monitor/toolbar-state';
import { isStandaloneMode } from '~/ui/state/monitor/standalone';
import { clearSDCard } from './playback';
import styles from './standalone.module.css';

const TITLE = 'Delete SD card content including all stored standalone sessions.';

/** Offered in every mode: the card can hold recordings of another project. */
export function EraseCard({ state: { project, device, connection } }: { state: ToolbarState }) {
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <ToolbarButton
        className={styles.erase}
        size="xs"
        kind="ghost"
        isIconOnly
        title={TITLE}
        isDisabled={!device.isConnected || (connection.isConnected && isStandaloneMode(project))}
        onClick={() => setIsAsking(true)}
      >
        <CvnIcon2 name="delete-s" role="img" aria-label={TITLE} />
      </ToolbarButton>
      <ConfirmationDialog
        open={isAsking}
        titleText="Erase SD Card"
        confirmationText="Are you sure you want to erase all contents in the SD Card?"
        confirmationSubText="This will remove all standalone sessions and is not recoverable"
        primaryButtonText="Yes"
        secondaryButtonText="No"
        onPrimaryAction={() => {
          clearSDCard();
          setIsAsking(false);
        }}
        onSecondaryAction={() => setIsAsking(false)}
      />
    </>
  );
}
