import { PanelLayout, panel, row } from '~/ui/common/PanelLayout';
import styles from './home.module.css';
import { LatestUpdatesPanel } from './LatestUpdatesPanel';
import { RecentProjectsPanel } from './RecentProjectsPanel';
import { WelcomePanel } from './WelcomePanel';

const PANELS = { RecentProjectsPanel, LatestUpdatesPanel, WelcomePanel };

const LAYOUT = row(
  panel('Recent Projects', 'RecentProjectsPanel'),
  panel('Latest Updates', 'LatestUpdatesPanel'),
  panel('Welcome', 'WelcomePanel'),
);

/** Where the application starts, and where it is while no project is open. */
export function Home() {
  return (
    <PanelLayout
      name="home"
      heading="Welcome to the QEL Vexa Analyzer Studio"
      overflow="auto"
      config={LAYOUT}
      factory={(tab) => {
        const Panel = PANELS[tab.getComponent() as keyof typeof PANELS];
        return (
          Panel && (
            <div className={styles.panel}>
              <Panel />
            </div>
          )
        );
      }}
    />
  );
}
