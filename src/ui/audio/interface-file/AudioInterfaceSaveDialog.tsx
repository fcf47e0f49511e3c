import { useEffect, useRef, useState } from 'react';
import { getSideName } from '~/shared/names';
import { path } from '~/ui/bridge/bridge';
import { checkFilePath, commonDialog, messageBox } from '~/ui/bridge/dialogs';
import { CvnInput } from '~/ui/common/form';
import { LinkButton } from '~/ui/common/layout';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { once } from '~/ui/common/once';
import { ToolbarErrorIcon } from '~/ui/common/toolbar';
import { takeUnlessDropped } from '~/ui/common/use-look-again';
import { CvnButton2, CvnTag2 } from '~/ui/kit/react';
import { locateTypedFile } from '~/ui/state/project/locate-file';
import styles from './AudioInterfaceSaveDialog.module.css';
import { readInterfaceFile } from './content';
import { type AudioTarget, applyAudioInterface, saveAudioInterface, setInterfaceFile } from './requests';

/** Saves the audio set-up to a file, or takes a file into the project and applies it. */
export type DialogType = 'saveFileAs' | 'applyFile';

interface FileState {
  /** Why the file can't be used; empty for no reason. */
  error: string;
  directoryExists: boolean;
  fileExists: boolean;
  /** An existing audio interface file. */
  isValid: boolean;
}

const UNKNOWN: FileState = { error: '', directoryExists: false, fileExists: false, isValid: false };

export function AudioInterfaceSaveDialog({
  target,
  dialogType,
  initialFile,
  onClose,
}: {
  target: AudioTarget;
  dialogType: DialogType;
  /** The project's file, as the user named it. */
  initialFile: string;
  onClose: () => void;
}) {
  const isSaving = dialogType === 'saveFileAs';
  const [file, setFile] = useState(initialFile);
  const { error, directoryExists, isValid } = useFileState(target, dialogType, file);
  /** What the user has chosen to replace already. */
  const [replaced, setReplaced] = useState('');
  /** The user may press Enter again before the file is saved. */
  const isBusy = useRef(false);

  async function browse() {
    const answer = await commonDialog(
      `${isSaving ? 'save' : 'select'}-audio-interface-file`,
      { title: 'Select audio interfaces file', filters: [{ name: 'Audio interfaces file', extensions: ['json'] }] },
      isSaving,
    );
    if (!answer.path) return;
    setFile(answer.path);
    setReplaced(answer.path);
  }

  async function save() {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      const found = await judge(target.id, dialogType, file); // the user may have typed faster than the file was looked at
      if (found.error || (found.fileExists && file !== replaced && !(await askToReplace(target, file)))) return;
      saveAudioInterface(target, file, found.fileExists);
      onClose();
    } finally {
      isBusy.current = false;
    }
  }

  /** Whatever is done, the dialog has done its part: answers come as notices. */
  const finish = (action: () => void) => () => {
    action();
    onClose();
  };
  const keep = () => setInterfaceFile(target, file);
  const isRemoved = !isSaving && file === '' && initialFile !== '';
  const heading = isSaving ? `Save ${getSideName(target.side)} file as` : 'Add Audio Interfaces';
  const isUsable = isValid && file !== '';
  return (
    <CvnModalWrapper width="400px" height="265px" className={styles.dialog}>
      <VexaModal isOpen density="medium" onModalCloseRequest={onClose}>
        <VexaModalHeader slot="modal-header" density="medium" heading={heading} />
        <div className={styles.fields}>
          <CvnInput
            size="sm"
            isFullWidth
            isRequired={isSaving}
            isAutoFocused
            label={`${isSaving ? 'Save' : 'Add'} your settings file`}
            value={file}
            title={file}
            onCvnInput={({ detail }) => setFile(detail.value)}
            onKeyDown={({ key, repeat }) => {
              if (isSaving && key === 'Enter' && !repeat) void save();
            }}
          />
          <div className={styles.browse}>
            <CvnButton2 kind="secondary" size="sm" onClick={() => void browse()}>
              Browse
            </CvnButton2>
            {error && <ToolbarErrorIcon />}
          </div>
        </div>
        <div className={styles.below}>
          <span>{isSaving ? 'Save' : 'Upload'} json file</span>
          {!isSaving && (
            <LinkButton type="button" className={styles.remove} onClick={() => setFile('')}>
              Remove Audio File
            </LinkButton>
          )}
        </div>
        <VexaModalFooter slot="modal-footer">
          {error && (
            <CvnTag2 size="sm" status="error">
              {error}
            </CvnTag2>
          )}
          {!isSaving && !error && isUsable && (
            <CvnTag2 size="sm" status="info">
              {getInfoString(target)}
            </CvnTag2>
          )}
          {isSaving && (
            <CvnButton2
              size="sm"
              kind="primary"
              isDisabled={!directoryExists || file === '' || error !== ''}
              onClick={once(save)}
            >
              Save
            </CvnButton2>
          )}
          {isRemoved && (
            <CvnButton2 size="sm" kind="primary" onClick={finish(keep)}>
              Update
            </CvnButton2>
          )}
          {!isSaving && !isRemoved && (
            <>
              <CvnButton2 size="sm" kind="secondary" isDisabled={!directoryExists || !isUsable} onClick={finish(keep)}>
                Add to Project
              </CvnButton2>
              <CvnButton2
                size="sm"
                kind="primary"
                isDisabled={!isUsable}
                onClick={finish(() => {
                  keep();
                  void applyAudioInterface(target, file);
                })}
              >
                Apply
              </CvnButton2>
            </>
          )}
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}

/** Judges the file anew with every change of its path. */
function useFileState({ id }: AudioTarget, dialogType: DialogType, file: string) {
  const [state, setState] = useState(UNKNOWN);
  useEffect(() => {
    if (file !== '') return takeUnlessDropped(judge(id, dialogType, file), setState);
    setState((latest) => ({ ...latest, error: '', isValid: false }));
    return undefined;
  }, [id, dialogType, file]);
  return state;
}

async function judge(id: AudioTarget['id'], dialogType: DialogType, file: string): Promise<FileState> {
  const isSaving = dialogType === 'saveFileAs';
  const place = locateTypedFile(file);
  const purpose = isSaving ? 'audio-interface-save' : 'audio-interface-select';
  const answer = await checkFilePath(purpose, place, false, id, undefined, ['.json']);
  const { directoryExists, isFile, fileExists, silence } = answer;
  const isInterface = fileExists && readInterfaceFile(place) !== undefined;
  const errors = [
    [path.extname(place) !== '.json', 'Incorrect File Extension. Enter a json file'],
    [silence !== undefined, silence],
    [!directoryExists, isSaving ? 'Export directory does not exist' : 'Directory does not exist'],
    [!isSaving && !fileExists, 'File does not exist'],
    [isSaving && fileExists && !isInterface, 'This file holds something else'],
    [!isSaving && !isInterface, 'Invalid JSON schema'],
  ] as const;
  const [, error = ''] = errors.find(([stands]) => stands) ?? [];
  return { error, directoryExists, fileExists, isValid: directoryExists && isFile && fileExists && isInterface };
}

/** Asks before a part of the file is replaced. What else it holds stays. */
async function askToReplace({ side }: AudioTarget, file: string) {
  const question = {
    type: 'warning',
    title: 'Replace File?',
    message: `“${path.basename(file)}” exists already. Its ${getSideName(side)} interfaces will be replaced.`,
    buttons: ['Replace', 'Cancel'],
    defaultId: 1,
    cancelId: 1,
  } as const;
  return (await messageBox('audio-interface-replace', question, true)) === 0;
}

function getInfoString({ side }: AudioTarget) {
  const name = getSideName(side);
  return `${name.charAt(0).toUpperCase()}${name.slice(1)} interfaces will be added/applied.`;
}
