import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import type { FunctionId } from '~/shared/enums';
import type { Preferences } from '~/shared/preferences';
import { checkFolder, commonDialog, type FolderCheck } from '~/ui/bridge/dialogs';
import { listenToExports } from '~/ui/bridge/exports';
import { onAnswersLost } from '~/ui/bridge/listen';
import { CvnButton2 } from '~/ui/kit/react';
import { SCHEMA, savePreferences } from '~/ui/state/application/preferences';
import { applicationStore } from '~/ui/state/application/store';
import styles from './DataExportDialog.module.css';
import { Input } from './form';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from './modal';
import { RadioGroup } from './RadioGroup';
import { takeUnlessDropped, useLookAgain } from './use-look-again';

const NO_DIRECTORY = 'Export directory does not exist';

/**
 * Asks for format and folder of a file, which every later dialog offers again. `onExport` sends the request; the dialog
 * then waits for the result of a database export and closes itself when it succeeds.
 */
export function DataExportDialog({
  dialogKey,
  open,
  onClose,
  onExport,
  functionId,
}: {
  dialogKey: string;
  open: boolean;
  onClose: () => void;
  onExport: (preferences: Preferences) => void;
  functionId: FunctionId;
}) {
  const preferences = useStore(applicationStore, (state) => state.preferences);
  /** What the user has chosen since the last export, from any dialog. */
  const [choice, setChoice] = useState<{ format?: string; directory?: string }>({});
  const { format = preferences.fileExportFormat, directory = preferences.fileExportDirectory } = choice;
  const setDirectory = (chosen: string) => setChoice({ ...choice, directory: chosen });
  const [{ isUsable, problem }, setCheck] = useState<Partial<FolderCheck>>({});
  const [failure, setFailure] = useState<{ text: string; directory: string }>();
  const [isExporting, setIsExporting] = useState(false);
  /** A break has ended the waiting. The result may be lost, or still to come. */
  const [isCutOff, setIsCutOff] = useState(false);
  if (!open && isExporting) setIsExporting(false);

  const checkDirectory = useCallback(() => takeUnlessDropped(checkFolder('export', directory), setCheck), [directory]);
  useLookAgain(checkDirectory, open);
  // The reason of a failed export stays until there is another folder that is a good one.
  const isFailureShown = failure && (failure.directory === directory || !isUsable);
  const error = isFailureShown ? failure.text : isUsable === false && (problem ?? NO_DIRECTORY);

  const takeResult = useEffectEvent((exporter: FunctionId, result: string, text?: string | null) => {
    if (!isExporting || exporter !== functionId) return; // a script's, or that of another dialog
    const isExported = result === 'Success';
    setIsExporting(false);
    setFailure(isExported ? undefined : { text: text ?? '', directory });
    if (isExported) onClose();
  });
  useEffect(() => listenToExports((...result) => takeResult(...result)), []);
  useEffect(() => onAnswersLost(() => setIsCutOff(true)), []);

  async function browse() {
    const answer = await commonDialog('data-export-directory', {
      title: 'Select export directory',
      defaultPath: directory,
      properties: ['openDirectory'],
    });
    if (answer.path) setDirectory(answer.path);
  }

  function exportData() {
    const chosen = { ...preferences, schema: SCHEMA, fileExportFormat: format, fileExportDirectory: directory };
    applicationStore.getState().setPreferences(chosen);
    savePreferences(chosen);
    setChoice({});
    setFailure(undefined);
    setIsExporting(true);
    setIsCutOff(false);
    onExport(chosen);
  }

  function cancel() {
    setChoice({});
    setFailure(undefined);
    onClose();
  }

  if (!open) return null; // its panel is drawn with every change of its table
  return (
    <CvnModalWrapper width="600px" height="300px">
      <VexaModal density="medium" isOpen={open} onModalCloseRequest={onClose}>
        <VexaModalHeader slot="modal-header" density="medium" heading="Export Data" />
        <div id={`${dialogKey}-button`} className={styles.fields}>
          <span>Format</span>
          <RadioGroup
            id={`${dialogKey}-export-format`}
            value={format}
            onValueChanged={(chosen) => setChoice({ ...choice, format: chosen })}
            optionsContainerStyle={{ gap: '40px', margin: '10px 5px 5px 5px' }}
            options={['.json', '.csv'].map((value) => ({
              id: `${dialogKey}-export-format-${value.slice(1)}`,
              value,
              label: value,
            }))}
          />
          <label htmlFor={`${dialogKey}-export-directory`}>Export Directory</label>
          <div className={styles.directory}>
            <Input
              id={`${dialogKey}-export-directory`}
              value={directory}
              title={directory}
              onChange={({ target }) => setDirectory(target.value)}
            />
            <CvnButton2 id={`${dialogKey}-export-browse-button`} kind="tertiary" size="md" onClick={browse}>
              Browse...
            </CvnButton2>
          </div>
        </div>
        <VexaModalFooter slot="modal-footer">
          <span role="alert" className={styles.error}>
            {error}
          </span>
          <CvnButton2
            id={`${dialogKey}-export-button`}
            kind="primary"
            size="sm"
            isDisabled={!isUsable}
            isProcessing={isExporting && !isCutOff}
            onClick={exportData}
          >
            Export
          </CvnButton2>
          <CvnButton2 id={`${dialogKey}-export-cancel-button`} kind="secondary" size="sm" onClick={cancel}>
            Cancel
          </CvnButton2>
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}
