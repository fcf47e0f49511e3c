import { useState } from 'react';
import { useStore } from 'zustand';
import { AudioFunctionType } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { SinkInfoDialog } from '~/ui/audio/channels/SinkInfoDialog';
import { SourceInfoDialog } from '~/ui/audio/channels/SourceInfoDialog';
import { StreamInfoDialog } from '~/ui/audio/summary/StreamInfoDialog';
import { ToolbarWarningIcon } from '~/ui/common/toolbar';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { getDirections } from '~/ui/state/audio/streams';
import { useMonitorAudioControls } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { AudioInterfaceSaveDialog } from './AudioInterfaceSaveDialog';
import { type AudioDialog, InterfaceMenu } from './InterfaceMenu';
import { applyAudioInterface, getInterfaceFile, hasInterfaceFile, type Side, saveAudioInterface } from './requests';

/** Saves the audio set-up of a function to a file and applies it again, and leads to all other settings of its audio. */
export function InterfaceControls({
  side,
  audioFunctionId,
  isDisabled,
}: {
  side: Side;
  /** Of the panel; `side` may go beyond it. */
  audioFunctionId: AudioFunctionType;
  isDisabled: boolean;
}) {
  const [dialog, setDialog] = useState<AudioDialog>();
  const file = useStore(projectStore, ({ projectState }) => getInterfaceFile(side, projectState));
  const applyStatus = useApplyStatus(side);
  const close = () => setDialog(undefined);

  async function save() {
    if (await hasInterfaceFile(side.id, file)) saveAudioInterface(side, file, true);
    else setDialog('saveFileAs');
  }

  const ChannelsDialog = audioFunctionId === AudioFunctionType.SourceAudioData ? SourceInfoDialog : SinkInfoDialog;
  const suffix = `${side.id}-${audioFunctionId}`;
  return (
    <>
      {applyStatus !== SDKCodes.QEL_SDK_SUCCESS && <ToolbarWarningIcon />}
      <span>Audio Interfaces</span>
      <InterfaceMenu side={side} file={file} applyStatus={applyStatus} isDisabled={isDisabled} openDialog={setDialog} />
      <CvnButton2
        id={`audio-interface-apply-shortcut-button-${suffix}`}
        kind="tertiary"
        size="xs"
        title="Apply/Reapply Audio Interfaces"
        isDisabled={isDisabled || file === ''}
        onClick={() => void applyAudioInterface(side, file)}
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
        onClick={() => void save()}
      >
        <CvnIcon2 name="save-m" role="img" aria-label="Audio Interface Save" />
      </CvnButton2>
      {/* A fresh dialog for every opening */}
      {(dialog === 'saveFileAs' || dialog === 'applyFile') && (
        <AudioInterfaceSaveDialog side={side} dialogType={dialog} initialFile={file} onClose={close} />
      )}
      {dialog === 'summary' && <StreamInfoDialog functionID={side.id} onClose={close} />}
      {dialog === 'channels' && <ChannelsDialog functionId={side.id} open onClose={close} />}
    </>
  );
}

/** How the last apply of a file ended; the first failure counts. */
function useApplyStatus({ id, direction }: Side) {
  const { audioControls } = useMonitorAudioControls();
  const statuses = getDirections(id, direction).map(
    (each) => audioControls[id].audioControls[each].audioInterfaceApplyStatus,
  );
  return statuses.find((status) => status !== SDKCodes.QEL_SDK_SUCCESS) ?? SDKCodes.QEL_SDK_SUCCESS;
}
