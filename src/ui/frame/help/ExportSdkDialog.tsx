import { useCallback, useEffect, useState } from 'react';
import { FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { ipc } from '~/ui/bridge/bridge';
import { checkFolder, commonDialog, type FolderCheck } from '~/ui/bridge/dialogs';
import { listenToHost } from '~/ui/bridge/listen';
import { DialogControlContainer } from '~/ui/common/dialog';
import { Input } from '~/ui/common/form';
import { VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { once } from '~/ui/common/once';
import { takeUnlessDropped, useLookAgain } from '~/ui/common/use-look-again';
import { CvnButton2 } from '~/ui/kit/react';
import { savePreferences } from '~/ui/state/application/preferences';
import { applicationStore, useAppState } from '~/ui/state/application/store';
import { useMenuDialogs } from '~/ui/state/device/store';
import { report } from '~/ui/state/report';
import styles from './help.module.css';

/** Copies the SDK that users may build on into a folder of their choice. */
export function ExportSdkDialog() {
  const { preferences, setPreferences } = useAppState();
  const { exportSdk, setExportSdk } = useMenuDialogs();
  const [check, setCheck] = useState<Partial<FolderCheck>>({});
  const [isExporting, setIsExporting] = useState(false);
  /** Of the last export into this folder. */
  const [failure, setFailure] = useState('');
  const directory = preferences.sdkExportdirectory;

  const problem = check.isUsable === false ? (check.problem ?? 'Export directory does not exist') : failure;

  function setDirectory(path: string) {
    setPreferences((latest) => ({ ...latest, sdkExportdirectory: path }));
    setFailure('');
  }

  function close() {
    setExportSdk(false);
    setFailure('');
  }

  const checkDirectory = useCallback(() => {
    if (!exportSdk) return undefined;
    return takeUnlessDropped(checkFolder('export', directory), setCheck);
  }, [exportSdk, directory]);
  useLookAgain(checkDirectory);

  useEffect(
    () =>
      listenToHost({
        VEXA_ANALYZER_EXPORT_SDK_EXP() {
          setFailure('');
          setIsExporting(true);
        },
        VEXA_ANALYZER_EXPORT_SDK_RESP(error = '') {
          setIsExporting(false);
          setFailure(error);
          if (error) return;
          setExportSdk(false);
          const { sdkExportdirectory } = applicationStore.getState().preferences;
          report(FunctionId.AllFunction, LogLevels.INFO, `SDK exported to ${sdkExportdirectory}.`);
        },
      }),
    [setExportSdk],
  );

  async function browse() {
    const { path } = await commonDialog('export-sdk-directory', {
      title: 'Select export directory',
      defaultPath: directory,
      properties: ['openDirectory'],
    });
    if (!path) return;
    setDirectory(path);
    setCheck({ isUsable: true }); // it has just been chosen there
  }

  async function startExport() {
    savePreferences(preferences);
    const answer = await checkFolder('export', directory);
    setCheck(answer);
    // It may have been deleted, and the host would not answer.
    if (answer.isUsable) ipc.send(ipcMessage.VEXA_ANALYZER_EXPORT_SDK_MSG, directory);
  }

  return (
    <VexaModal isOpen={exportSdk} density="medium" onModalCloseRequest={close}>
      <VexaModalHeader slot="modal-header" density="medium" heading="Export User-Accessible SDK" />
      <DialogControlContainer>
        <label htmlFor="export-vxsdk-directory">Export Directory</label>
        <div className={styles.folder}>
          <Input
            id="export-vxsdk-directory"
            value={directory}
            title={directory}
            onChange={({ target }) => setDirectory(target.value)}
          />
          <CvnButton2 id="export-vxsdk-browse-button" kind="secondary" size="md" onClick={browse}>
            Browse...
          </CvnButton2>
        </div>
      </DialogControlContainer>
      <VexaModalFooter slot="modal-footer">
        <span className={problem ? styles.failure : undefined} role="status">
          {isExporting ? 'Exporting...' : problem}
        </span>
        <CvnButton2
          id="export-vxsdk-export-button"
          kind="primary"
          size="md"
          isDisabled={!check.isUsable || isExporting}
          onClick={once(startExport)}
        >
          Export
        </CvnButton2>
        <CvnButton2
          id="export-vxsdk-cancel-button"
          kind={check.isUsable ? 'tertiary' : 'primary'}
          size="md"
          onClick={close}
        >
          Cancel
        </CvnButton2>
      </VexaModalFooter>
    </VexaModal>
  );
}
