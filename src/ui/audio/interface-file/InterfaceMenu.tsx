import { AudioFunctionType } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { path } from '~/ui/bridge/bridge';
import {
  CvnDropdownGroup2,
  CvnDropdownMenu2,
  CvnDropdownMenuButton2,
  CvnDropdownOption2,
  CvnIcon2,
} from '~/ui/kit/react';
import styles from './InterfaceMenu.module.css';
import { type AudioTarget, applyAudioInterface, stopAudioInterfaces } from './requests';

/** What the menu can open. */
export type AudioDialog = 'saveFileAs' | 'applyFile' | 'summary' | 'channels';

/** Everything that can be done with the audio of a function as a whole. */
export function InterfaceMenu({
  target,
  file,
  applyStatus,
  isDisabled,
  openDialog,
}: {
  target: AudioTarget;
  /** As the project has it; empty for none. */
  file: string;
  applyStatus: SDKCodes;
  isDisabled: boolean;
  openDialog: (dialog: AudioDialog) => void;
}) {
  const { id, side } = target;
  const suffix = `${id}-${side}`;
  const buttonId = `audio-route-settings-button-${suffix}`;
  const isCombined = side === AudioFunctionType.SinkAndSource;
  return (
    <CvnDropdownMenuButton2 id={buttonId} kind="secondary" size="xs" isDisabled={isDisabled}>
      Options
      <CvnDropdownMenu2 slot="menu" triggerId={buttonId} alignment="right" className={styles.menu}>
        <CvnDropdownGroup2 size="sm" groupTitle={isMonitor(id) ? 'Audio Settings' : TITLES[side]}>
          <CvnDropdownOption2
            id={`audio-interface-select-button-${suffix}`}
            size="sm"
            isAction
            onSelection={() => openDialog('applyFile')}
          >
            <AudioInterfaceIcon applyStatus={applyStatus} />
            {file ? path.basename(file) : 'Add Audio Interfaces File'}
            <span slot="caption">{getCaption(file, applyStatus)}</span>
          </CvnDropdownOption2>
          <CvnDropdownOption2
            id={`audio-interface-apply-button-${suffix}`}
            size="sm"
            isAction
            isDisabled={file === ''}
            onSelection={() => void applyAudioInterface(target, file)}
          >
            <CvnIcon2 slot="left-icon" name="download-s" />
            Apply/ Reapply Audio Interfaces
          </CvnDropdownOption2>
          <CvnDropdownOption2
            id={`audio-interface-save-button-${suffix}`}
            size="sm"
            isAction
            onSelection={() => openDialog('saveFileAs')}
          >
            <CvnIcon2 slot="left-icon" name="save-s" />
            Save Audio file as
          </CvnDropdownOption2>
          <CvnDropdownOption2
            id={`audio-interface-stop-button-${suffix}`}
            size="sm"
            isAction
            onSelection={() => stopAudioInterfaces(target)}
          >
            <CvnIcon2 slot="left-icon" name="stop-s" />
            Stop Audio Interfaces
          </CvnDropdownOption2>
        </CvnDropdownGroup2>
        <CvnDropdownGroup2 size="sm" groupTitle="Channel Selection">
          <CvnDropdownOption2
            id={`stream-info-button-${id}`}
            size="sm"
            isAction
            isDisabled={isCombined}
            onSelection={() => openDialog('summary')}
          >
            <CvnIcon2 slot="left-icon" name="equalizer-s" />
            <span title="View and edit the used audio interface channels (Line/SPDIF/USB etc)">Channel Summary</span>
          </CvnDropdownOption2>
          <CvnDropdownOption2
            id={`edit-channels-button-${id}`}
            size="sm"
            isAction
            isDisabled={isCombined}
            onSelection={() => openDialog('channels')}
          >
            <CvnIcon2 slot="left-icon" name="edit-s" />
            <span title="Edit the used audio interface channels (Line/SPDIF/USB etc)">Edit Channels</span>
            {isCombined && <span slot="caption">Click the pencil icon in Sink or Source to edit their channels</span>}
          </CvnDropdownOption2>
        </CvnDropdownGroup2>
      </CvnDropdownMenu2>
    </CvnDropdownMenuButton2>
  );
}

function AudioInterfaceIcon({ applyStatus }: { applyStatus: SDKCodes }) {
  if (applyStatus === SDKCodes.QEL_SDK_SUCCESS) return <CvnIcon2 slot="left-icon" name="folder-open-s" />;
  return <CvnIcon2 slot="left-icon" name="warning-s" color="var(--theme-system-warning-default)" />;
}

/** By side; the monitor has only one. */
const TITLES = ['Audio Sink Settings', 'Audio Source Settings', 'Audio Sink and Source Settings'];

function getCaption(file: string, applyStatus: SDKCodes) {
  if (!file) return 'Select a file you want to upload';
  return applyStatus === SDKCodes.QEL_SDK_SUCCESS ? 'Edit or upload another audio file' : getSdkErrStr(applyStatus);
}
