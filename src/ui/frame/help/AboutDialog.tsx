import { lazy, Suspense } from 'react';
import { AnalyzerType } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { getHwString, getPmString } from '~/shared/names';
import { engineVersion, ipc, myEnv, shellVersion } from '~/ui/bridge/bridge';
import { LinkButton } from '~/ui/common/layout';
import { CvnModalWrapper, VexaModal, VexaModalFooter } from '~/ui/common/modal';
import { CvnButton2, CvnTab2, CvnTabGroup2, CvnTabPanel2 } from '~/ui/kit/react';
import { useAppState } from '~/ui/state/application/store';
import { useDevice, useMenuDialogs } from '~/ui/state/device/store';
import icon from '../../../../assets/icons/icon.svg';
import styles from './help.module.css';

// With the grid for tables, which the window can do without until then.
const Processes = lazy(async () => ({ default: (await import('./Processes')).Processes }));

/** Versions of all parts, and the processes of the application. */
export function AboutDialog() {
  const { aboutOpen, setAboutOpen } = useMenuDialogs();
  const close = () => setAboutOpen(false);
  return (
    <CvnModalWrapper width="40rem">
      <VexaModal isOpen={aboutOpen} onModalCloseRequest={close} aria-label="About Vexa Analyzer Studio">
        <div slot="modal-header" className={styles.title}>
          <img src={icon} alt="" />
          <h2>About Vexa Analyzer Studio</h2>
        </div>
        {aboutOpen && (
          <CvnTabGroup2>
            <CvnTab2 panel="about">About</CvnTab2>
            <CvnTab2 panel="processes">Processes</CvnTab2>
            <CvnTabPanel2 slot="panel" name="about">
              <Versions />
            </CvnTabPanel2>
            <CvnTabPanel2 slot="panel" name="processes">
              <Suspense>
                <Processes />
              </Suspense>
            </CvnTabPanel2>
          </CvnTabGroup2>
        )}
        <VexaModalFooter slot="modal-footer">
          <small>© Quellon. All rights reserved.</small>
          <CvnButton2 kind="primary" onClick={close}>
            OK
          </CvnButton2>
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}

function Versions() {
  const { versionInfo, setSupportOpen } = useAppState();
  const { analyzerType } = useDevice().deviceState;
  const { appSemanticVersion, appVersion, appBuildId, sdkVersion, fwVersion, vexaaVersion, hwVersion } = versionInfo;
  const hasModules = analyzerType === AnalyzerType.VexaA_20;
  return (
    <div className={styles.about}>
      <dl className={styles.versions}>
        <dt>Version:</dt>
        <dd>{appSemanticVersion}</dd>
        <dt>Build:</dt>
        <dd>
          {appVersion} ({appBuildId})
        </dd>
        <dt>SDK:</dt>
        <dd>{sdkVersion}</dd>
        <dt>Firmware:</dt>
        <dd>{fwVersion}</dd>
        <dt>Hardware:</dt>
        <dd>{getHwString(vexaaVersion, hwVersion)}</dd>
        {hasModules && <dd>{getPmString(1, versionInfo)}</dd>}
        {hasModules && <dd>{getPmString(2, versionInfo)}</dd>}
        <dt>Ports:</dt>
        <dd>
          {myEnv.VEXA_ANALYZER_PORT}, {myEnv.VEXA_API_PORT}
        </dd>
        <dt>Node.js:</dt>
        <dd>{shellVersion}</dd>
        <dt>Chromium:</dt>
        <dd>{engineVersion}</dd>
      </dl>
      <div className={styles.links}>
        <LinkButton className="cvn-link-m" onClick={() => ipc.send(ipcMessage.HELP_OPEN_LICENSE_AGREEMENT)}>
          License Agreement
        </LinkButton>
        <LinkButton className="cvn-link-m" onClick={() => setSupportOpen(true)}>
          Contact Support
        </LinkButton>
      </div>
    </div>
  );
}
