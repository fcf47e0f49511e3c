import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { type FunctionId, LogLevels } from '~/shared/enums';
import type { Preferences } from '~/shared/preferences';
import { checkFilePath, commonDialog } from '~/ui/bridge/dialogs';
import { listenToHub } from '~/ui/bridge/listen';
import { CvnButton2 } from '~/ui/kit/react';
import { SCHEMA, savePreferences } from '~/ui/state/application/preferences';
import { applicationStore } from '~/ui/state/application/store';
import { report } from '~/ui/state/report';
import styles from './DataExportDialog.module.css';
import { Input } from './form';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from './modal';
import { RadioGroup } from './RadioGroup';
import { useLookAgain } from './use-look-again';

const NO_DIRECTORY = 'Export directory does not exist';

const RESULTS = [
  'VEXA_ANALYZER_DBASE_EXPORT_EVENT_RESULT',
  'VEXA_ANALYZER_DBASE_EXPORT_SPI_EVENT_RESULT',
  'VEXA_ANALYZER_DBASE_EXPORT_ENET_EVENT_RESULT',
  'VEXA_ANALYZER_DBASE_EXPORT_MAILBOX_EVENT_RESULT',
  'VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT',
] as const;

const getPreferences = () => applicationStore.getState().preferences;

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
  const [format, setFormat] = useState(() => getPreferences().fileExportFormat);
  const [directory, setDirectory] = useState(() => getPreferences().fileExportDirectory);
  const [directoryExists, setDirectoryExists] = useState<boolean>();
  const [failure, setFailure] = useState<{ text: string; directory: string }>();
  const [isExporting, setIsExporting] = useState(false);
  if (!open && isExporting) setIsExporting(false);

  const checkDirectory = useCallback(() => {
    let isCurrent = true;
    checkFilePath('export', directory, true).then((answer) => {
      if (isCurrent) setDirectoryExists(answer.directoryExists);
    });
    return () => {
      isCurrent = false;
    };
  }, [directory]);
  useLookAgain(checkDirectory, open);
  // The reason of a failed export stays until there is another folder that is a good one.
  const isFailureShown = failure && (failure.directory === directory || !directoryExists);
  const error = isFailureShown ? failure.text : directoryExists === false && NO_DIRECTORY;

  const takeResult = useEffectEvent((exporter: FunctionId, result: string, text = '') => {
    if (exporter !== functionId) return;
    const isExported = result === 'Success';
    setIsExporting(false);
    setFailure(isExported ? undefined : { text, directory });
    if (isExported) onClose();
    report(functionId, LogLevels.INFO, `Database content ${isExported ? 'exported' : 'could not be exported'}`);
    if (isExported && text) report(functionId, LogLevels.WARN, text, { notice: true });
  });
  useEffect(() => {
    const handler = (...result: Parameters<typeof takeResult>) => takeResult(...result);
    return listenToHub(Object.fromEntries(RESULTS.map((key) => [key, handler])));
  }, []);

  async function browse() {
    const answer = await commonDialog('data-export-directory', {
      title: 'Select export directory',
      defaultPath: directory,
      properties: ['openDirectory'],
    });
    if (answer.path) setDirectory(answer.path);
  }

  function exportData() {
    const chosen = { ...getPreferences(), schema: SCHEMA, fileExportFormat: format, fileExportDirectory: directory };
    applicationStore.getState().setPreferences(chosen);
    savePreferences(chosen);
    setFailure(undefined);
    setIsExporting(true);
    onExport(chosen);
  }

  function cancel() {
    setFormat(getPreferences().fileExportFormat);
    setDirectory(getPreferences().fileExportDirectory);
    setFailure(undefined);
    onClose();
  }

  if (!open) return null; // its panel may be drawn ten times a second
  return (
    <CvnModalWrapper width="600px" height="300px">
      <VexaModal density="medium" isOpen={open} onModalCloseRequest={onClose}>
        <VexaModalHeader slot="modal-header" density="medium" heading="Export Data" />
        <div id={`${dialogKey}-button`} className={styles.fields}>
          <span>Format</span>
          <RadioGroup
            id={`${dialogKey}-export-format`}
            value={format}
            onValueChanged={setFormat}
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
            isDisabled={!directoryExists}
            isProcessing={isExporting}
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
