import { useState } from 'react';
import { getAnalyzerByType } from '~/shared/analyzers';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnAccordion2, CvnButton2 } from '~/ui/kit/react';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { saveProject } from '~/ui/state/project/saving';
import { useProject } from '~/ui/state/project/store';
import { AdvancedSettingsSection } from './AdvancedSettingsSection';
import { MandatorySettingsSection } from './MandatorySettingsSection';
import styles from './project.module.css';
import { changeProject, createProject, findMissing, type ProjectChoices, readChoices } from './project-choices';

/** Makes a new project, or changes the open one. */
export function ProjectSettingsDialog() {
  const { projectState, setProjectState, isProjectNew, showProjectSettings, setShowProjectSettings } = useProject();
  const [wasShown, setWasShown] = useState(false);
  const [choices, setChoices] = useState(() => readChoices(defaultProjectState));
  const [isAdvancedOpen, setIsAdvancedOpen] = useState(false);
  const [isSaving, setIsSaving] = useState(false);

  if (showProjectSettings !== wasShown) {
    setWasShown(showProjectSettings);
    if (showProjectSettings) {
      const initial = readChoices(isProjectNew ? defaultProjectState : projectState);
      setChoices(initial);
      if (findMissing(initial)) setIsAdvancedOpen(false); // where it can be chosen
    }
  }

  const close = () => setShowProjectSettings(false);

  async function apply() {
    if (!isProjectNew) {
      setProjectState(changeProject(projectState, choices));
      close();
      return;
    }
    setIsSaving(true);
    const path = await saveProject('', createProject(choices)); // the user chooses the file
    setIsSaving(false);
    if (path) close();
  }

  const choose = (changes: Partial<ProjectChoices>) => setChoices((latest) => ({ ...latest, ...changes }));
  const section = { choices, choose };
  const mandatory = <MandatorySettingsSection {...section} isNew={isProjectNew} />;
  const missing = findMissing(choices);
  const hasSections = getAnalyzerByType(choices.analyzerType).hasJsonSupport;

  return (
    <CvnModalWrapper
      width="25em"
      height="40em"
      style={{ '--cvn-modal-content-padding': hasSections ? '0 24px' : undefined }}
    >
      <VexaModal isOpen={showProjectSettings} onModalCloseRequest={close}>
        <VexaModalHeader slot="modal-header" heading={isProjectNew ? 'New Project' : 'Project Settings'} />
        {hasSections ? (
          // One of the two is open. The Tab key passes the other one, which a focus inside would open.
          <>
            <CvnAccordion2 isOpen={!isAdvancedOpen} onAccordionChange={({ detail }) => setIsAdvancedOpen(!detail.open)}>
              <span slot="header">Mandatory Settings</span>
              <div slot="content" className={styles.section} inert={isAdvancedOpen}>
                {mandatory}
              </div>
            </CvnAccordion2>
            <CvnAccordion2
              size="md"
              isOpen={isAdvancedOpen}
              onAccordionChange={({ detail }) => setIsAdvancedOpen(detail.open)}
            >
              <span slot="header">Advanced Settings</span>
              <div slot="content" className={styles.section} inert={!isAdvancedOpen}>
                <AdvancedSettingsSection {...section} />
              </div>
            </CvnAccordion2>
          </>
        ) : (
          mandatory
        )}
        <VexaModalFooter slot="modal-footer">
          <span role="status" className={styles.missing}>
            {missing}
          </span>
          <CvnButton2 id="project-cancel-button" size="sm" kind="secondary" onClick={close}>
            Cancel
          </CvnButton2>
          <CvnButton2
            id="project-ok-button"
            size="sm"
            kind="primary"
            isDisabled={missing !== ''}
            isProcessing={isSaving}
            onClick={apply}
          >
            {isProjectNew ? 'Create Project' : 'Apply'}
          </CvnButton2>
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}
