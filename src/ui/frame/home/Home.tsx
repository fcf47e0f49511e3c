import { type PanelArrangement, PanelLayout } from '~/ui/common/PanelLayout';
import styles from './home.module.css';
import { LatestUpdatesPanel } from './LatestUpdatesPanel';
import { RecentProjectsPanel } from './RecentProjectsPanel';
import { WelcomePanel } from './WelcomePanel';

const PANELS = { RecentProjectsPanel, LatestUpdatesPanel, WelcomePanel };

const column = (name: string, component: keyof typeof PANELS) => ({
  type: 'tabset',
  weight: 100,
  children: [{ type: 'tab', name, component }],
});

const config: PanelArrangement = {
  type: 'row',
  weight: 100,
  children: [
    column('Recent Projects', 'RecentProjectsPanel'),
    column('Latest Updates', 'LatestUpdatesPanel'),
    column('Welcome', 'WelcomePanel'),
  ],
};

/** Where the application starts, and where it is while no project is open. */
export function Home() {
  return (
    <PanelLayout
      name="home"
      heading="Welcome to the QEL Vexa Analyzer Studio"
      overflow="auto"
      config={config}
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
