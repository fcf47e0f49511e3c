import { useCallback, useState } from 'react';
import { ipcMessage } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import { ipc } from '~/ui/bridge/bridge';
import { checkFolder } from '~/ui/bridge/dialogs';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { takeUnlessDropped, useLookAgain } from '~/ui/common/use-look-again';
import { CvnButton2, CvnSegmentedButton2, CvnSegmentedControl2, CvnTag2 } from '~/ui/kit/react';
import { activatePreferences, SCHEMA, savePreferences } from '~/ui/state/application/preferences';
import { applicationStore, useAppState, usePreferencesDialog } from '~/ui/state/application/store';
import { GeneralSettings } from './GeneralSettings';
import { LoggingSettings } from './LoggingSettings';
import styles from './settings.module.css';

const NOT_CLEARED = 'Failed to clear SDK log';

/** Edits a copy of the settings, which counts from Save on. */
export function PreferencesDialog() {
  const { preferences, setPreferences } = useAppState();
  const { preferencesOpen, setPreferencesOpen } = usePreferencesDialog();
  const { edited, edit, reset } = useCopy(preferences);
  const [tab, setTab] = useState('General');
  const [errorText, setErrorText] = useState('');
  const [clearedText, setClearedText] = useState('');
  /** Clearing the trace also puts the trace settings into effect as they are edited. */
  const [clearing, setClearing] = useState<Promise<unknown>>();
  const isDirty = Object.entries(edited).some(([name, value]) => value !== preferences[name as keyof Preferences]);

  const folder = edited.tracingLogDirectory;
  const lookAtFolder = useCallback(() => {
    if (!preferencesOpen) return undefined;
    return takeUnlessDropped(checkFolder('preferences', folder), (check) => {
      const problem = check.isUsable ? '' : (check.problem ?? 'Tracing log directory does not exist');
      setErrorText((shown) => (problem && shown === NOT_CLEARED ? shown : problem));
    });
  }, [preferencesOpen, folder]);
  useLookAgain(lookAtFolder);

  function save() {
    const saved = { ...edited, schema: SCHEMA };
    setPreferences(saved);
    savePreferences(saved);
    setClearing(undefined);
    setPreferencesOpen(false);
  }

  function cancel() {
    reset();
    const undo = () => activatePreferences(applicationStore.getState().preferences);
    void clearing?.then(undo, undo);
    setClearing(undefined);
    setClearedText('');
    setPreferencesOpen(false);
  }

  async function clearTrace() {
    const answer = ipc.invoke(ipcMessage.VEXAA2_SDK_CLEAR_SDK_TRACE, { ...edited, schema: SCHEMA });
    setClearing(answer);
    try {
      await answer;
      setErrorText('');
      setClearedText('SDK log cleared');
    } catch {
      setClearedText('');
      setErrorText(NOT_CLEARED);
    }
  }

  return (
    <CvnModalWrapper width="31rem" height="31rem">
      <VexaModal isOpen={preferencesOpen} onModalCloseRequest={cancel}>
        <VexaModalHeader slot="modal-header" heading="Settings" />
        <div className={styles.tabs}>
          <CvnSegmentedControl2 value={tab} onSegmentChanged={({ detail }) => setTab(detail.value)}>
            <CvnSegmentedButton2 size="sm" value="General">
              General
            </CvnSegmentedButton2>
            <CvnSegmentedButton2 size="sm" value="Logging">
              Logging
            </CvnSegmentedButton2>
          </CvnSegmentedControl2>
          {tab === 'General' && <GeneralSettings edited={edited} edit={edit} />}
          {tab === 'Logging' && <LoggingSettings edited={edited} edit={edit} onClearTrace={clearTrace} />}
        </div>
        <VexaModalFooter slot="modal-footer">
          {errorText ? (
            <CvnTag2 status="error">{errorText}</CvnTag2>
          ) : (
            clearedText && <CvnTag2 status="info">{clearedText}</CvnTag2>
          )}
          <CvnButton2 size="sm" kind="secondary" onClick={cancel}>
            {isDirty ? 'Cancel' : 'Close'}
          </CvnButton2>
          <CvnButton2 size="sm" kind="primary" isDisabled={!isDirty || errorText !== ''} onClick={save}>
            Save
          </CvnButton2>
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}

/** A copy to edit, made anew whenever the original changes. */
function useCopy(original: Preferences) {
  const [copy, setCopy] = useState({ of: original, edited: original });
  const edited = copy.of === original ? copy.edited : original;
  return {
    edited,
    edit: (changes: Partial<Preferences>) => setCopy({ of: original, edited: { ...edited, ...changes } }),
    reset: () => setCopy({ of: original, edited: original }),
  };
}
