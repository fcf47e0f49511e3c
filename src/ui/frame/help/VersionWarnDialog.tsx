import { VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { useAppState } from '~/ui/state/application/store';
import styles from './help.module.css';

/** Tells what to update when analyzer and application don't fit together. The start of their functions stays refused. */
export function VersionWarnDialog() {
  const { versionInfo, versionWarning, setVersionWarning } = useAppState();
  const { open, unsupportedPM, fwVersionLessThanApp } = versionWarning;
  const { fwVersion, appVersion } = versionInfo;
  const [shortAppVersion] = appVersion.split('-');
  const close = () => setVersionWarning((warning) => ({ ...warning, open: false }));

  function explain() {
    if (unsupportedPM.length > 0) {
      return [
        'Your Analyzer hardware contains Personality Modules not supported by this tool. See the About menu for details of your hardware versions.',
      ];
    }
    if (fwVersionLessThanApp) {
      return [
        `Your Analyzer firmware version (${fwVersion}) is not compatible with your Vexa Analyzer Studio version (${shortAppVersion}).`,
        'Please update your firmware.',
      ];
    }
    return [
      `Your Vexa Analyzer Studio version (${shortAppVersion}) does not match your Analyzer firmware version (${fwVersion}).`,
      'Please update your application.',
    ];
  }

  return (
    <VexaModal isOpen={open} density="medium" onModalCloseRequest={close}>
      <VexaModalHeader slot="modal-header" density="medium" heading="Vexa Analyzer Studio Software Versions" />
      <div className={styles.warning}>
        <CvnIcon2 name="warning-m" />
        <div className={styles.text}>
          {explain().map((paragraph) => (
            <p key={paragraph}>{paragraph}</p>
          ))}
        </div>
      </div>
      <VexaModalFooter slot="modal-footer">
        <CvnButton2 kind="primary" size="md" onClick={close}>
          OK
        </CvnButton2>
      </VexaModalFooter>
    </VexaModal>
  );
}
