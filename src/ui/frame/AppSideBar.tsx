import { produce } from 'immer';
import { Fragment, type ReactNode } from 'react';
import { FunctionId } from '~/shared/enums';
import type { Page } from '~/shared/project';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { applicationStore } from '~/ui/state/application/store';
import { useEmulatorSettings } from '~/ui/state/emulator/settings';
import { projectStore, useProject } from '~/ui/state/project/store';
import styles from './AppSideBar.module.css';
import { getSections, homeLink, type PageLink } from './sidebar-links';

/** The way to every page of the functions in use, with the content beside it. */
export function AppSideBar({ children }: { children: ReactNode }) {
  const { projectState } = useProject();
  const emulators = [useEmulatorSettings(FunctionId.Emulator1), useEmulatorSettings(FunctionId.Emulator2)];
  return (
    <>
      <nav className={styles.sidebar} aria-label="Pages">
        <div className={styles.links}>
          <SidebarLink link={homeLink} />
          {getSections(projectState, emulators).map(({ heading, page, links }) => (
            <Fragment key={page}>
              <hr />
              <button type="button" className={styles.heading} onClick={() => showPage(page)}>
                {heading}
              </button>
              {links.map((link) => (
                <SidebarLink key={link.page} link={link} />
              ))}
            </Fragment>
          ))}
          {projectState.activeFeatures.emulator2 && <hr />}
        </div>
        <Buttons isExpanded={projectState.sidebarExpanded} />
      </nav>
      <div className={styles.content}>{children}</div>
    </>
  );
}

const ICONS = {
  home: { idle: 'home-m', active: 'home-active-m' },
  volume: { idle: 'volume-up-m', active: 'volume-up-active-m' },
  events: { idle: 'list-indefinite-m', active: 'list-indefinite-active-m' },
  tools: { idle: 'tools-m', active: 'tools-m' },
};

function SidebarLink({ link: { title, icon, page, uid } }: { link: PageLink }) {
  const isActive = useProject().projectState.activePage === page;
  return (
    <button
      type="button"
      className={styles.link}
      aria-current={isActive ? 'page' : undefined}
      onClick={() => showPage(page)}
    >
      {icon === 'exchange' ? <ExchangeIcon /> : <CvnIcon2 name={ICONS[icon][isActive ? 'active' : 'idle']} />}
      <span id={uid}>{title}</span>
    </button>
  );
}

function ExchangeIcon() {
  return (
    <svg width="24" height="24" fill="none" stroke="currentColor" strokeWidth="2" aria-hidden="true">
      <path d="M4 8h15m-4-4 4 4-4 4M20 16H5m4-4-4 4 4 4" />
    </svg>
  );
}

function showPage(page: Page) {
  projectStore.getState().setProjectState(
    produce((project) => {
      project.activePage = page;
    }),
  );
  window.dispatchEvent(new Event('resize')); // some views measure themselves only then
}

function Buttons({ isExpanded }: { isExpanded: boolean }) {
  const { setPreferencesOpen, setSupportOpen } = applicationStore.getState();
  return (
    <div className={`${styles.buttons} ${isExpanded ? styles.expanded : ''}`}>
      <CvnButton2 id="settings-button" size="sm" kind="ghost" isIconOnly onClick={() => setPreferencesOpen(true)}>
        <CvnIcon2 name="settings-m" role="img" aria-label="Settings" />
      </CvnButton2>
      <CVNPortalTooltip triggerId="settings-button" placement="right">
        Settings
      </CVNPortalTooltip>
      <CvnButton2 id="support-button" size="sm" kind="ghost" isIconOnly onClick={() => setSupportOpen(true)}>
        <CvnIcon2 name="mail-support-m" role="img" aria-label="Contact support" />
      </CvnButton2>
      <CVNPortalTooltip triggerId="support-button" placement="right">
        Contact support
      </CVNPortalTooltip>
    </div>
  );
}
