import { useState } from 'react';
import { useStore } from 'zustand';
import { AudioFunctionType } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { SinkInfoDialog } from '~/ui/audio/channels/SinkInfoDialog';
import { SourceInfoDialog } from '~/ui/audio/channels/SourceInfoDialog';
import { StreamInfoDialog } from '~/ui/audio/summary/StreamInfoDialog';
import { once } from '~/ui/common/once';
import { ToolbarWarningIcon } from '~/ui/common/toolbar';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { audioStore } from '~/ui/state/audio/store';
import { getSides } from '~/ui/state/audio/streams';
import { projectStore } from '~/ui/state/project/store';
import { AudioInterfaceSaveDialog } from './AudioInterfaceSaveDialog';
import { type AudioDialog, InterfaceMenu } from './InterfaceMenu';
import {
  type AudioTarget,
  applyAudioInterface,
  getInterfaceFile,
  hasInterfaceFile,
  saveAudioInterface,
} from './requests';

/** Saves the audio set-up of a function to a file and applies it again, and leads to all other settings of its audio. */
export function InterfaceControls({
  target,
  side,
  isDisabled,
}: {
  target: AudioTarget;
  /** Of the panel; `target` may go beyond it. */
  side: AudioFunctionType;
  isDisabled: boolean;
}) {
  const [dialog, setDialog] = useState<AudioDialog>();
  const file = useStore(projectStore, ({ projectState }) => getInterfaceFile(target, projectState));
  const applyStatus = useApplyStatus(target);
  const close = () => setDialog(undefined);

  async function save() {
    if (await hasInterfaceFile(file)) saveAudioInterface(target, file, true);
    else setDialog('saveFileAs');
  }

  const ChannelsDialog = side === AudioFunctionType.SourceAudioData ? SourceInfoDialog : SinkInfoDialog;
  const suffix = `${target.id}-${side}`;
  return (
    <>
      {applyStatus !== SDKCodes.QEL_SDK_SUCCESS && <ToolbarWarningIcon />}
      <span>Audio Interfaces</span>
      <InterfaceMenu
        target={target}
        file={file}
        applyStatus={applyStatus}
        isDisabled={isDisabled}
        openDialog={setDialog}
      />
      <CvnButton2
        id={`audio-interface-apply-shortcut-button-${suffix}`}
        kind="tertiary"
        size="xs"
        title="Apply/Reapply Audio Interfaces"
        isDisabled={isDisabled || file === ''}
        onClick={once(() => applyAudioInterface(target, file))}
      >
        Apply file
      </CvnButton2>
      <CvnButton2
        id={`audio-interface-save-shortcut-button-${suffix}`}
        kind="ghost"
        size="sm"
        isIconOnly
        title="Audio Interface Save"
        isDisabled={isDisabled}
        onClick={once(save)}
      >
        <CvnIcon2 name="save-m" role="img" aria-label="Audio Interface Save" />
      </CvnButton2>
      {/* A fresh dialog for every opening */}
      {(dialog === 'saveFileAs' || dialog === 'applyFile') && (
        <AudioInterfaceSaveDialog target={target} dialogType={dialog} initialFile={file} onClose={close} />
      )}
      {dialog === 'summary' && <StreamInfoDialog functionID={target.id} onClose={close} />}
      {dialog === 'channels' && <ChannelsDialog functionId={target.id} open onClose={close} />}
    </>
  );
}

/** How the last apply of a file ended; the first failure counts. */
function useApplyStatus({ id, side }: AudioTarget) {
  return useStore(audioStore, ({ sides }) => {
    const statuses = getSides(id, side).map((each) => sides[id]![each]!.applyStatus);
    return statuses.find((status) => status !== SDKCodes.QEL_SDK_SUCCESS) ?? SDKCodes.QEL_SDK_SUCCESS;
  });
}
